namespace Tarnwel;

// The boost: its gauge, its heat, and the acid that feeds it.
public partial class Protagonist
{
    public bool Boosting { get; set; }

    /// <summary>The gauge, from 0 to 1.</summary>
    public float BoostLeft { get; set; } = 1;

    /// <summary>Overheated.</summary>
    public bool BoostLocked { get; set; }

    public float Heat => 1 - BoostLeft;

    /// <summary>Seconds of power that an acid fruit has left.</summary>
    public float acidFruitT;

    /// <summary>How much acid is in the flame, from 0 to 1.</summary>
    [Unbuilt] public float AcidBoost => 0;

    /// <summary>The walker has squashed a fruit.</summary>
    [Unbuilt] public void AcidFruit(float seconds) { }
}
