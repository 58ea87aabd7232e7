namespace Tarnwel;

// Everything stands on a grid of menu pixels, each of them a square of whole pixels of the screen.
public sealed partial class ReleaseMenu
{
    /// <summary>Approximate height of every screen in menu pixels.</summary>
    const int SCREEN_ROWS = 360;

    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    /// <summary>Pixels of the screen per menu pixel.</summary>
    int px = 2;

    /// <summary>Returns the pixels of the screen per menu pixel.</summary>
    internal static int PixelOf(float screenHeight) => Math.Max(1, Maths.RoundInt(screenHeight / SCREEN_ROWS));

    /// <summary>Like PixelOf, but smaller if a tall page wouldn't fit into a low window otherwise.</summary>
    /// <param name="rows">Height of the page in menu pixels.</param>
    static int PixelOf(int screenHeight, int rows) => Math.Clamp(screenHeight / rows, 1, PixelOf(screenHeight));

    /// <summary>
    /// Places a box by its middle, in menu pixels from its parent's middle. The place isn't rounded: odd sizes bring half pixels,
    /// which the canvas settles for all pictures alike, while rounding here would make rows of marks uneven.
    /// </summary>
    void Place(UiObject r, float x, float y)
    {
        (r.AnchorMin, r.AnchorMax, r.Pivot) = (MIDDLE, MIDDLE, MIDDLE);
        r.Place = new(x * px, y * px);
    }

    /// <summary>Places a box by its middle and sizes it, in menu pixels.</summary>
    void Box(UiObject r, float x, float y, float w, float h)
    {
        Place(r, x, y);
        r.Size = new(w * px, h * px);
    }

    /// <summary>Stacks items in a column around the middle. Their height and the gap are menu pixels.</summary>
    void Column(List<Item> items, int h, int gap)
    {
        float top = (h * items.Count + gap * (items.Count - 1)) / 2f - h / 2f;
        for (int i = 0; i < items.Count; i++)
        {
            var item = items[i];
            Box(item.Rect, 0, Maths.Round(top - i * (h + gap)), item.Size.W, item.Size.H);
            Dress(item);
        }
    }

    /// <summary>Sizes an item's plate, whose glow reaches beyond the item, and its icon, which has its picture's size.</summary>
    void Dress(Item item)
    {
        Box(item.Plate.Box, 0, 0, item.Size.W + 2 * GLOW, item.Size.H + 2 * GLOW);
        item.Icon.Box.Size = new(IconW(item) * px, IconH(item) * px);
    }

    /// <summary>Size of an item's icon; the usual one if its picture is missing.</summary>
    static float IconW(Item item) => item.Icon.Sprite.Lives() ? item.Icon.Sprite.Rect.W : 32;
    static float IconH(Item item) => item.Icon.Sprite.Lives() ? item.Icon.Sprite.Rect.H : 30;

    static UiObject NewRect(UiObject parent, string name) => new(name, parent) { Size = Vector2.Zero };

    static Image NewImage(UiObject parent, string name, Color col, Sprite sprite = null)
    {
        var image = NewRect(parent, name).Add<Image>();
        (image.Color, image.Sprite, image.CatchesPointer) = (col, sprite, false);
        return image;
    }

    static void Stretch(UiObject r) => r.Stretch();

    static Label NewText(UiObject parent, string name, Font font, TextAlign align)
    {
        var text = NewRect(parent, name).Add<Label>();
        (text.Font, text.Align, text.AlignByGlyphs) = (font, align, true);
        (text.Wraps, text.Overflows, text.CatchesPointer) = (false, true, false);
        return text;
    }

    Item NewItem(UiObject parent, Kind kind, string icon, int w, int h)
    {
        var rect = NewRect(parent, kind.ToString());
        // Outlines to the left and to the right; a slot has some that go up, too.
        var trail = new Image[TRAIL * (kind == Kind.Slot ? 3 : 2)];
        for (int i = 0; i < trail.Length; i++)
        {
            trail[i] = NewImage(rect, "trail", ACCENT, RimSprite(w, h));
            trail[i].Enabled = false;
        }
        return new()
        {
            Kind = kind,
            Rect = rect,
            Size = (w, h),
            Trail = trail,
            Plate = NewImage(rect, "plate", Color.White, PlateSprite(w, h, chosen: false)),
            Icon = NewImage(rect, "icon", DIM, Tex.One(icon)),
        };
    }
}
