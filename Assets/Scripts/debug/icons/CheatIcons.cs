namespace Tarnwel;

/// <summary>
/// The icons of the developer tools. Each paints itself into a slot in a colour; an owner who wants another colour empties
/// the slot and paints again. Those whose key begins with "l_" are Lucide's; its licence lies beside its font.
/// </summary>
public static partial class CheatIcons
{
    /// <summary>Makes an image that lets the pointer through to what is behind it.</summary>
    public static UiObject Rect(UiObject parent, string name, Color color)
    {
        var made = new UiObject(name, parent);
        var image = made.Add<Image>();
        (image.Color, image.CatchesPointer) = (color, false);
        return made;
    }

    /// <summary>Adds a layer of an icon. What is drawn first under a key stays the picture for that key.</summary>
    public static void Put(UiObject at, Color col, string key, Action<IconArt.Ink> draw)
    {
        var art = Picture(at, "art", IconArt.Get(key, draw), col);
        art.Stretch();
        art.Add<SharpIcon>().Init(key, draw);
    }

    static UiObject Picture(UiObject at, string name, Sprite sprite, Color col)
    {
        var made = Rect(at, name, col);
        var image = made.Get<Image>();
        (image.Sprite, image.KeepAspect) = (sprite, true);
        return made;
    }

    /// <summary>An icon that shows a frame of a sheet, dimmed unless its button is lit.</summary>
    public static Action<UiObject, Color> Frame(string sheet, int frame) =>
        (at, col) => Portrait(Tex.Pick(Tex.Frames(sheet), frame))(at, col);

    /// <summary>
    /// Shows a single drawing as an icon; nothing if it is missing. Of one that is long and flat, or tall and narrow, only the
    /// middle is shown, so that it can be recognised.
    /// </summary>
    public static Action<UiObject, Color> Portrait(Sprite sprite) => (at, col) =>
    {
        // DIMMED: opacity while the button isn't lit. LONGEST: greatest ratio of the longer side to the shorter.
        const float DIMMED = 0.7f, LONGEST = 2;
        // The longer side as a share of the slot. A portrait is more detailed than an icon and reaches into the button's margins.
        const float SIZE = 1.4f;
        if (sprite == null) return;
        var ink = Tex.InkOf(sprite);
        var size = new Vector2(Math.Min(ink.W, LONGEST * ink.H), Math.Min(ink.H, LONGEST * ink.W));
        var from = sprite.Rect.Min + new Vector2(ink.X, ink.Y) + Maths.Round((ink.W - size.X) / 2, (ink.H - size.Y) / 2);
        var half = SIZE / 2 * size / Math.Max(Math.Max(size.X, size.Y), 1);
        var shown = new Sprite(sprite, new(from.X, from.Y, size.X, size.Y), new(0.5f));
        var picture = Picture(at, "sprite", shown, Color.White.WithAlpha(col == ACCENT ? 1 : DIMMED));
        SettingsMenu.Fill(picture, new Vector2(0.5f) - half, new Vector2(0.5f) + half, default, default);
    };

    /// <summary>
    /// Shows a drawing with this size and middle, as shares of the slot, whatever empty room its sheet leaves around it.
    /// </summary>
    static void Inked(UiObject at, string name, Sprite sprite, Color col, float size, Vector2 middle)
    {
        var ink = Tex.InkOf(sprite);
        float scale = size / Math.Max(Math.Max(ink.W, ink.H), 1);
        var low = middle - new Vector2(ink.X + ink.W / 2f, ink.Y + ink.H / 2f) * scale;
        SettingsMenu.Fill(Picture(at, name, sprite, col), low, low + sprite.Rect.Size * scale, default, default);
    }

    /// <summary>Returns an icon of an arrow to the right, turned counter-clockwise by this many quarter turns.</summary>
    public static Action<UiObject, Color> Arrow(int dir) => (at, col) => Put(at, col, "arrow" + dir, ink => ink
        .Fill([0.34f, 0.14f, 0.88f, 0.5f, 0.34f, 0.86f])
        .Fill([0.12f, 0.4f, 0.4f, 0.4f, 0.4f, 0.6f, 0.12f, 0.6f])
        .Turn(dir / 4f));

    /// <summary>Writes a word in place of an icon, over the whole button. No button has one at present.</summary>
    public static void Caption(UiObject at, Color col, string text, float scale)
    {
        var label = SettingsMenu.Pixel(at, text, 16, col, TextAlign.Center);
        label.Object.Name = "caption";
        OverButton(label.Box, at);
        if (!Maths.Near(scale, 1)) label.Object.Scale = new(scale);
    }

    static void OverButton(UiObject mark, UiObject slot)
    {
        var margin = slot.Parent is UiObject button ? MARGIN * button.Rect.Size : default;
        SettingsMenu.Fill(mark, Vector2.Zero, Vector2.One, -margin, margin);
    }
}
