namespace Tarnwel;

/// <summary>A player's walker.</summary>
[Serializable]
public sealed class HeroSave
{
    public float x = 120;
    public float energy;
    public int facing = 1;
    public bool down;

    /// <summary>The title of the backpack's shape.</summary>
    public string pack;

    public int planks;
    public string kind;

    /// <summary>What the player has done so far, −1 in files that don't know it.</summary>
    [AnySize] public float walked = -1, boosted = -1, given = -1, astroWalked = -1;

    /// <summary>Bits: walking, boosting, giving, going on foot.</summary>
    public int learned = -1;
}
