using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>Immediate-mode drawing for <see cref="Component.OnOverlay"/>: screen pixels from the top left, y down.</summary>
public static class Overlay
{
    const int TEXT_MARGIN = 4, TEXT_SIZE = 12;

    static readonly Color BOX = new(0.07f, 0.08f, 0.1f, 0.85f), RIM = new(1, 1, 1, 0.14f);
    static readonly Color BUTTON = new(0.2f, 0.22f, 0.27f, 0.95f), BUTTON_UNDER_POINTER = new(0.3f, 0.34f, 0.42f, 0.95f);
    static readonly Comparison<Piece> backToFront =
        (a, b) => a.Depth != b.Depth ? b.Depth.CompareTo(a.Depth) : a.Number.CompareTo(b.Number);

    /// <summary>One thing to draw. Its shape is used again in later frames, which saves allocating its corners.</summary>
    record struct Piece(int Depth, int Number, UiShape Shape);

    static readonly List<Piece> pieces = [];
    static readonly Stack<UiShape> spare = [];
    static readonly TextLayout layout = new();
    static readonly UiBatch batch = new();

    /// <summary>
    /// In this frame: whether somebody has used the press and the wheel, and whether the pointer lies on a box or a button.
    /// </summary>
    static bool pointerUsed, wheelUsed, underPointer;

    /// <summary>Depth of what is drawn next; lower numbers are in front.</summary>
    public static int Depth { get; set; }

    /// <summary>Turns the positions of what is drawn next into screen pixels.</summary>
    public static Matrix4x4 View { get; set; } = Matrix4x4.Identity;

    /// <summary>Colour by which all that is drawn next is multiplied.</summary>
    public static Color Tint { get; set; } = Color.White;

    /// <summary>True if the pointer lay on a box or a button in the last frame.</summary>
    internal static bool HasPointer { get; private set; }

    /// <summary>The part of <see cref="View"/> that matters in two dimensions.</summary>
    static Matrix3x2 Flat => new(View.M11, View.M12, View.M21, View.M22, View.M41, View.M42);

    public static void Fill(Rect area, Color color) => Add(Texture.White, area, new(0, 0, 1, 1), color);

    public static void Picture(Rect area, Texture texture, Color? tint = null, bool mirrored = false) =>
        Add(texture, area, mirrored ? new(1, 0, -1, 1) : new(0, 0, 1, 1), tint ?? Color.White);

    public static void Text(Rect area, string text, int size = TEXT_SIZE, TextAlign align = TextAlign.TopLeft,
        Color? color = null, Font? font = null, bool wraps = true)
    {
        font = font.Alive() ?? Font.Standard;
        if (font == null || string.IsNullOrEmpty(text)) return;
        Matrix3x2 flat = Flat;
        bool upright = flat.M12 == 0 && flat.M21 == 0 && flat.M11 > 0 && flat.M22 > 0;
        float scale = upright ? flat.M11 : 1;
        // The text is laid out with y up, so the area hangs below 0.
        layout.Lay(text, new(font, size, new(0, -area.H, area.W, area.H), align, Wraps: wraps, Scale: scale));
        UiShape shape = Begin();
        layout.AddTo(shape, font.Sheet, Linear(color ?? Color.White), 1 / scale);
        foreach (ref UiVertex corner in shape.Corners)
            corner.Position = new(area.X + corner.Position.X, area.Y - corner.Position.Y);
        Finish(shape);
        if (!upright) return;
        Vector2 start = Vector2.Transform(new(area.X, area.Y), flat);
        Vector2 toPixel = new Vector2(MathF.Round(start.X), MathF.Round(start.Y)) - start;
        foreach (ref UiVertex corner in shape.Corners) corner.Position += toPixel;
    }

    public static void Box(Rect area, string text = "") => Plate(area, text, BOX);

    /// <summary>Draws a button. Returns true in the frame in which the pointer goes down on it.</summary>
    public static bool Button(Rect area, string text)
    {
        bool over = area.Contains(Pointer);
        Plate(area, text, over ? BUTTON_UNDER_POINTER : BUTTON);
        if (!over || !PointerDown) return false;
        UsePointer();
        return true;
    }

    public static Vector2 Measure(string text, int size = TEXT_SIZE, Font? font = null)
    {
        var settings = new TextSettings(font, size, default, Wraps: false);
        return new(TextLayout.Width(text, settings), TextLayout.Height(text, settings));
    }

    /// <summary>Position of the pointer in the units that <see cref="View"/> turns into pixels; NaN without a mouse.</summary>
    public static Vector2 Pointer
    {
        get
        {
            if (Mouse.Current is not { } mouse || !Matrix3x2.Invert(Flat, out Matrix3x2 back)) return new(float.NaN);
            return Vector2.Transform(new(mouse.Position.X, Display.Height - mouse.Position.Y), back);
        }
    }

    /// <summary>True in the frame of a press, until someone calls <see cref="UsePointer"/>.</summary>
    public static bool PointerDown => !pointerUsed && Mouse.Current is { Left.Down: true };

    /// <summary>Whether the left button is held, even after <see cref="UsePointer"/>.</summary>
    public static bool PointerHeld => Mouse.Current is { Left.Held: true };

    /// <summary>Notches by which the wheel turned in this frame; up is negative here.</summary>
    public static float Wheel => wheelUsed || Mouse.Current is not { } mouse ? 0 : -mouse.Wheel.Y;

    /// <summary>Hide a press, or the turn of the wheel, from what asks for it later in this frame.</summary>
    public static void UsePointer() => pointerUsed = true;
    public static void UseWheel() => wheelUsed = true;

    /// <summary>Calls <see cref="Component.OnOverlay"/> everywhere and draws what was added there.</summary>
    internal static void Draw()
    {
        underPointer = pointerUsed = wheelUsed = false;
        Pass.Overlay.Call();
        HasPointer = underPointer;
        (Depth, View, Tint) = (0, Matrix4x4.Identity, Color.White);
        if (pieces.Count == 0) return;
        pieces.Sort(backToFront);
        batch.Clear();
        // Turns positions from the top left with y down into the screen's own, with y up.
        var toScreen = new Matrix3x2(1, 0, 0, -1, 0, Display.Height);
        foreach (ref readonly Piece piece in CollectionsMarshal.AsSpan(pieces))
        {
            batch.Add(piece.Shape, toScreen, Vector4.One, material: null);
            spare.Push(piece.Shape);
        }
        pieces.Clear();
        batch.Draw();
    }

    static void Plate(Rect area, string text, Color color)
    {
        underPointer |= area.Contains(Pointer);
        Fill(area, color);
        Fill(area with { H = 1 }, RIM);
        Fill(area with { Y = area.Top - 1, H = 1 }, RIM);
        Text(area.Grown(-TEXT_MARGIN), text, TEXT_SIZE, TextAlign.Center);
    }

    static void Add(Texture texture, Rect area, Rect uv, Color color)
    {
        if (!texture.Lives()) return;
        UiShape shape = Begin();
        shape.Texture = texture;

        // The picture's upper edge belongs to the smaller y here.
        Vector2 left = new(area.X, area.Y), right = new(area.Right, area.Y), down = new(0, area.H);
        shape.Add(left, right, right + down, left + down, uv, Linear(color));
        Finish(shape);
    }

    static Vector4 Linear(Color color) => Maths.ToLinear(color * Tint);

    static UiShape Begin()
    {
        UiShape shape = spare.Count > 0 ? spare.Pop() : new();
        shape.Clear();
        return shape;
    }

    static void Finish(UiShape shape)
    {
        Matrix3x2 flat = Flat;
        if (!flat.IsIdentity)
            foreach (ref UiVertex corner in shape.Corners) corner.Position = Vector2.Transform(corner.Position, flat);
        pieces.Add(new(Depth, pieces.Count, shape));
    }
}
