namespace Tarnwel;

// Squashed acid fruits feed the boost.
public partial class Protagonist
{
    /// <summary>Seconds of power that an acid fruit has left.</summary>
    public float acidFruitT;

    /// <summary>How much acid is in the flame, from 0 to 1.</summary>
    [Unbuilt] public float AcidBoost => 0;

    /// <summary>The walker has squashed a fruit.</summary>
    [Unbuilt] public void AcidFruit(float seconds) { }
    [Unbuilt] void AcidTick(float dt) { }
    [Unbuilt] void AcidSteam(float dt) { }
}
