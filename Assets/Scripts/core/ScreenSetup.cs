namespace Tarnwel;

/// <summary>Keeps the display as the settings want it.</summary>
public static class ScreenSetup
{
    [Unbuilt] public static bool Full => false;
    [Unbuilt] public static int PhoneHz => 60;
    [Unbuilt] public static void Tick() { }
    [Unbuilt] public static void FlipWhileBooting() { }
    [Unbuilt] public static void MaximizeSoon() { }
}
