namespace Tarnwel;

/// <summary>Shows the zoom for a moment after it has changed.</summary>
public sealed partial class ZoomNudgeView : Component
{
    [Unbuilt] public static void Show() { }
}
