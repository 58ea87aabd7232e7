namespace Tarnwel;

/// <summary>A sheet with a pixel grid and the outlines of well-known things, laid over the world.</summary>
public sealed partial class ScaleSheet : Component
{
    [Unbuilt] public static bool Shown => false;
    [Unbuilt] public static void Toggle() { }
}
