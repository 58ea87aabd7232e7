namespace Tarnwel;

/// <summary>
/// The parts that the designers' windows are made of: dark glass, icon buttons, fields, sliders, menus. Sizes are in canvas
/// units. A thing that is placed by its top left corner has x to the right and y upward, so what lies lower has a smaller y.
/// </summary>
public static partial class ForgeUi
{
    static readonly Vector2 TOP_LEFT = new(0, 1), TOP_RIGHT = new(1, 1), BOTTOM_LEFT = new(0, 0),
        BOTTOM_RIGHT = new(1, 0), MIDDLE = new(0.5f);

    /// <summary>Returns how many screen pixels a canvas unit takes where a thing stands.</summary>
    public static float ScaleOf(UiObject part) => Math.Max(part.Lives() ? part.Canvas?.ScaleFactor ?? 1 : 1, 0.01f);

    /// <summary>Adds an empty rectangle, placed by its top left corner.</summary>
    public static UiObject Box(UiObject parent, string name, Vector2 at, Vector2 size)
    {
        var box = new UiObject(name, parent);
        Top(box, at, size);
        return box;
    }

    /// <summary>Places a thing by its top left corner, measured from its parent's.</summary>
    public static void Top(UiObject r, Vector2 at, Vector2 size) => SettingsMenu.At(r, TOP_LEFT, TOP_LEFT, at, size);

    /// <summary>Stretches a thing over its parent but for these margins; negative ones reach outside.</summary>
    public static void Fill(UiObject thing, float left, float top, float right, float bottom) =>
        SettingsMenu.Fill(thing, Vector2.Zero, Vector2.One, new(left, bottom), new(-right, -top));

    /// <summary>Puts a text's capitals into the middle of its height.</summary>
    public static void Center(Label t) => SettingsMenu.CenterCaps(t);

    /// <summary>Adds a rectangle of one colour that leaves the pointer to what is behind it.</summary>
    public static Image Plain(UiObject parent, string name, Color color)
    {
        var image = new UiObject(name, parent).Add<Image>();
        (image.Color, image.CatchesPointer) = (color, false);
        return image;
    }

    /// <summary>Adds a line across the parent. Its y counts up from the parent's top, so it is negative.</summary>
    public static Image HLine(UiObject parent, float y)
    {
        var line = Plain(parent, "line", LINE);
        StretchAcross(line.Box, y - 1, y, inset: 1);
        return line;
    }

    /// <summary>Stretches a thing across the parent's whole width, between two heights measured from the parent's top.</summary>
    static void StretchAcross(UiObject r, float low, float high, float inset) =>
        SettingsMenu.Fill(r, TOP_LEFT, TOP_RIGHT, new(inset, low), new(-inset, high));

    /// <summary>Makes a thing a clear rectangle that stops the pointer.</summary>
    static Image CatchPointer(UiObject box)
    {
        var image = box.GetOrAdd<Image>();
        (image.Color, image.CatchesPointer) = (Color.Clear, true);
        return image;
    }
}
