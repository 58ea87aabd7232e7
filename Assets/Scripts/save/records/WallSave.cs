namespace Tarnwel;

/// <summary>A place for a wall, built or not.</summary>
[Serializable]
public sealed class WallSave
{
    public int side, slot, level;
    public bool pending;
    public float paid, hp, progress;

    /// <summary>The tier whose rubble lies here.</summary>
    public int ruin;
}
