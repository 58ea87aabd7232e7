namespace Tarnwel;

/// <summary>A place for a wall, built or not.</summary>
[Serializable]
public sealed class WallSave
{
    /// <summary>Side of the base, −1 or 1.</summary>
    public int side;

    /// <summary>Number of the place, counted outwards from the base: 0 is the first, −1 a wall of the tutorial's pen.</summary>
    public int slot;

    /// <summary>Tiers of the wall that stand.</summary>
    public int level;

    /// <summary>True if the next tier is paid for, but not finished.</summary>
    public bool pending;

    /// <summary>paid: grams paid for the next tier. hp: hit points. progress: how much of a pending tier is built, 0 to 1.</summary>
    public float paid, hp, progress;

    /// <summary>The tier whose rubble lies here, from 1 on; 0 for none, and always while a wall stands.</summary>
    public int ruin;
}
