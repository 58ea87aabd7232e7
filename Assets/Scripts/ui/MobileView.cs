namespace Tarnwel;

/// <summary>How finely the picture is drawn on a phone.</summary>
public static class MobileView
{
    /// <summary>The drawn picture's size as a share of the screen's.</summary>
    [Unbuilt] public static float Scale => 1;
    [Unbuilt] public static void Tick() { }
}
