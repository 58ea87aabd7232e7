namespace Tarnwel;

// What the planner says of its work.
public sealed partial class World
{
    [Unbuilt] public void LogGaps() { }
    [Unbuilt] public void LogCrystals(int wanted) { }

    /// <summary>Names of things that every world must have and this one hasn't.</summary>
    [Unbuilt] public List<string> Checklist() => [];

    [Unbuilt] public List<Layout.Trouble> ChecklistTroubles(List<string> miss) => [];

    /// <summary>How far the first crystal lies from the next one.</summary>
    [Unbuilt] public string StarterGap() => "";

    [Unbuilt]
    public List<Layout.Trouble> LogLayout(out List<Layout.Window> keys)
    {
        keys = [];
        return [];
    }

    /// <summary>What takes the ground there. Layer 0 is what never moves, 1 what may, −1 both.</summary>
    [Unbuilt] public string CrystalWhy(float x, float ring, float half, int layer = -1) => "";

    /// <summary>The whole ground by what takes it.</summary>
    [Unbuilt] public List<(float lo, float hi, string why)> CrystalMap(int layer) => [];

    /// <summary>Ground where crystal could lie and doesn't.</summary>
    [Unbuilt] public List<(float lo, float hi)> InspectorMisses() => [];
}
