namespace Tarnwel;

/// <summary>The menu's own pixel arrow.</summary>
public static partial class MenuCursor
{
    /// <param name="hot">It points at something that can be pressed.</param>
    [Unbuilt] public static void Show(bool hot, Color edge, Color hotEdge, Color fill) { }
    [Unbuilt] public static void Hide() { }
}
