namespace Tarnwel;

/// <summary>A blinking dot that tells a run under test from others.</summary>
public sealed partial class CheckMark : Component
{
    [Unbuilt] public static void Show() { }
}
