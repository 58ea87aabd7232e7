namespace Tarnwel;

// Squashed acid fruits feed the boost.
public partial class Protagonist
{
    /// <summary>Seconds of power that an acid fruit has left.</summary>
    public float acidFruitT;

    /// <summary>Rises in acid rain and after a fruit, from 0 to 1.</summary>
    float acidK;

    /// <summary>How much acid is in the flame, from 0 to 1.</summary>
    public float AcidBoost => Smooth01(acidK);

    /// <summary>The walker has squashed a fruit.</summary>
    [Unbuilt] public void AcidFruit(float seconds) { }
    [Unbuilt] void AcidTick(float dt) { }
    [Unbuilt] void AcidSteam(float dt) { }
}
