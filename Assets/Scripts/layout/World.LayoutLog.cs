namespace Tarnwel;

// What the planner says of its work.
public sealed partial class World
{
    [Unbuilt] public void LogGaps() { }

    /// <summary>Names of things that every world must have and this one hasn't.</summary>
    [Unbuilt] public List<string> Checklist() => [];

    [Unbuilt] public List<Layout.Trouble> ChecklistTroubles(List<string> miss) => [];

    [Unbuilt]
    public List<Layout.Trouble> LogLayout(out List<Layout.Window> keys)
    {
        keys = [];
        return [];
    }
}
