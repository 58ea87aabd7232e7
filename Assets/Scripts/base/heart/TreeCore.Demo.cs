namespace Tarnwel;

// What launch keys, test stands and the inspector ask of the tree.
public partial class TreeCore
{
    [Lasting("ключ запуска")] public static bool DebugForced;
    [Unbuilt] public static bool DebugOn => false;
    [Unbuilt] public string DebugReport() => "";
    [Unbuilt] public string LiftReport() => "";

    /// <summary>Grows a level at once.</summary>
    [Unbuilt] public void Boost() { }
    [Unbuilt] public void Showcase(int level) { }

    /// <summary>Breaks the dome, so that a thief comes.</summary>
    [Unbuilt] public void StealShowcase(int level) { }

    /// <summary>Lets its remains lie beside the base.</summary>
    [Unbuilt] public void LostDemo(int level) { }
    [Unbuilt] public void Parch() { }
    [Unbuilt] public void WeedNow() { }

    /// <summary>Goes on to the release, so many seconds before its hour, or at the start of the day for −1.</summary>
    [Unbuilt] public void BurstOxygen(float toNoon, float unpaid) { }

    [Unbuilt] public bool InspectHasDome => false;

    [Unbuilt]
    public bool InspectDomeBounds(out Rect bounds)
    {
        bounds = default;
        return false;
    }

    [Unbuilt]
    public bool InspectTreeBounds(out Rect bounds)
    {
        bounds = default;
        return false;
    }
}
