namespace Tarnwel;

/// <summary>Stones that fly from a falling wall.</summary>
public sealed partial class Gravel : Component
{
    /// <summary>The more, the higher the tier; they start up to "top" above the ground.</summary>
    [Unbuilt] public static void Burst(Vector2 at, int order, int level, float top, float halfW) { }
}
