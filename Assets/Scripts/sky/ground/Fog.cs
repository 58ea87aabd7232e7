namespace Tarnwel;

/// <summary>Fog over the ground.</summary>
public sealed partial class Fog : Component
{
    public static Fog I;

    /// <summary>No fog comes by itself.</summary>
    [Lasting("ключ запуска")] public static bool Off;

    public bool On, Red, Frost;

    [Unbuilt] public static void Create() { }
    [Unbuilt] public static void PlaceFor(World w) { }
    [Unbuilt] public void Begin(bool red) { }
    [Unbuilt] public void End() { }
}
