namespace Tarnwel.Engine;

/// <summary>Immediate-mode drawing for <see cref="Component.OnOverlay"/>: screen pixels from the top left, y down.</summary>
public static class Overlay
{
    /// <summary>Lower ones are drawn in front.</summary>
    public static int Depth { get; set; }
    public static Matrix4x4 View { get; set; } = Matrix4x4.Identity;
    public static Color Tint { get; set; } = Color.White;

    public static void Fill(Rect area, Color color) { }
    public static void Picture(Rect area, Texture texture, Color? tint = null, bool mirrored = false) { }
    public static void Picture(Rect area, Sprite sprite, Color? tint = null, bool mirrored = false) { }
    public static void Text(Rect area, string text, int size = 12, TextAlign align = TextAlign.TopLeft, Color? color = null) { }
    public static void Box(Rect area, string text = "") { }
    public static bool Button(Rect area, string text) => false;
    public static Vector2 Measure(string text, int size = 12) => default;

    /// <summary>The pointer in this space, and its events of this frame until someone uses them up.</summary>
    public static Vector2 Pointer => default;
    public static bool PointerDown => false;
    public static float Wheel => 0;
    public static void UsePointer() { }
    public static void UseWheel() { }
}
