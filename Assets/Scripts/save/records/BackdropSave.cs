namespace Tarnwel;

/// <summary>A ruined house behind the ground.</summary>
[Serializable]
public sealed class BackdropSave
{
    /// <summary>The kind of building, <see cref="Backdrop.Kind"/>.</summary>
    public string sheet;

    public float x;

    /// <summary>Seed from which the house is planned; the same one gives the same house again.</summary>
    [AnySize] public int seed;

    /// <summary>
    /// depth: row of the house in its block, 0 for the front one. scale, plan: the versions <see cref="Backdrop.SCALE"/> and
    /// <see cref="Backdrop.PLAN"/> by which the house was planned; it is planned again if they differ from today's.
    /// </summary>
    public int depth, scale, plan;

    /// <summary>
    /// Bit i is set if the i-th piece of the house's rubble lies there; −1 in older files. Rubble keeps off what stood in front of
    /// the house when that was built, which may be gone by now.
    /// </summary>
    [AnySize] public int rubble = -1;
}
