namespace Tarnwel;

/// <summary>A ruined house behind the ground.</summary>
[Serializable]
public sealed class BackdropSave
{
    /// <summary>The kind of building.</summary>
    public string sheet;

    public float x;
    [AnySize] public int seed;

    /// <summary>
    /// depth: row of the house in its block, 0 for the front one. scale, plan: <see cref="Backdrop.SCALE"/> and
    /// <see cref="Backdrop.PLAN"/> of the game that planned it.
    /// </summary>
    public int depth, scale, plan;
}
