namespace Tarnwel;

/// <summary>A player's walker.</summary>
[Serializable]
public sealed class HeroSave
{
    public float x = 120;

    /// <summary>Grams of energy in the backpack.</summary>
    public float energy;
    public int facing = 1;

    /// <summary>
    /// True if the walker was a wreck, which breaks anew after loading. One that the base was rebuilding is saved as whole, and
    /// so is that of a hero who has died.
    /// </summary>
    public bool down;

    /// <summary>The title of the backpack's shape.</summary>
    public string pack;

    /// <summary>Memory planks (collected finds) in the backpack.</summary>
    public int planks;

    /// <summary>The kind of walker.</summary>
    public string kind;

    /// <summary>
    /// What the player has done so far: pixels driven in the walker, those of them on boost, grams given away by beam, and pixels
    /// gone without the walker; −1 in older files.
    /// </summary>
    [AnySize] public float walked = -1, boosted = -1, given = -1, astroWalked = -1;

    /// <summary>Which of these four the player has learned, one bit each in the same order; −1 in older files.</summary>
    public int learned = -1;
}
