namespace Tarnwel;

// The plan of the large things: each side is a row that fills the bands between the caves.
public sealed partial class World
{
    /// <summary>Silhouettes that the plan has measured.</summary>
    public Layout.Bulk seqGlass, seqDunes;

    /// <summary>Puts everything in an order that fits; false when there is none.</summary>
    [Unbuilt]
    public bool SequencePlan(Layout.Bulk wreck, Layout.Bulk wood, Layout.Bulk glass, Layout.Bulk dunes, out float derelictX,
        out float forestX, out float glassX, out float dunesX, out float shaftX)
    {
        derelictX = forestX = glassX = dunesX = shaftX = float.NaN;
        return false;
    }

    /// <summary>The ground that a thing takes; a workshop has its number.</summary>
    [Unbuilt] public float Width(Big kind, int f, Layout.Bulk wreck, Layout.Bulk wood) => 0;

    /// <summary>Where it stands when its near end lies so far from the base.</summary>
    [Unbuilt] public float Center(Big kind, int f, int side, float near, Layout.Bulk wreck, Layout.Bulk wood) => 0;

    /// <summary>A row in words, for the log.</summary>
    [Unbuilt] public static string Describe(List<(Big kind, int f, float near, float far)> row) => "";

    [Unbuilt] public Layout.Bulk DunesBulk() => null;
}
