namespace Tarnwel;

/// <summary>All bodies as big as a titan.</summary>
public static class TitanBody
{
    [Unbuilt] public static void Add(ITitanBody b) { }
    [Unbuilt] public static void Remove(ITitanBody b) { }

    /// <summary>The nearest that lives.</summary>
    [Unbuilt] public static ITitanBody Nearest(float x) => null;
}
