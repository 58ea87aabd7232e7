namespace Tarnwel;

/// <summary>Dresses a plain rectangle with stepped corners, a light edge and a dark one.</summary>
public sealed partial class UiSkin : Component
{
    public enum Shape { Track, Fill, Knob, Rail, Thumb }

    [Unbuilt] public static UiSkin Dress(UiObject go, Shape shape, Color color) => null;
    [Unbuilt] public void Paint(Color color) { }
}
