namespace Tarnwel;

/// <summary>
/// The orbital platform's width, and the middles of what stands on it, in pixels from its left end. The art tool paints it by
/// these numbers.
/// </summary>
public static class PlatformPlan
{
    public const int Width = 1241;

    /// <summary>The garden's dome, the shuttle's shaft, the chute through which warlords come up, and the rocket's pad.</summary>
    public const int Dome = 341, Shaft = 518, Chute = 754, Pad = 981;
}
