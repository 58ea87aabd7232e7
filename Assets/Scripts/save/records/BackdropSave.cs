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
}
