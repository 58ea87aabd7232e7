namespace Tarnwel;

// Everything stands on a grid of menu pixels, each of them a square of whole pixels of the screen.
public sealed partial class ReleaseMenu
{
    const int SCREEN_ROWS = 360;

    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    /// <summary>Pixels of the screen for one of the menu's.</summary>
    int px = 2;

    internal static int PixelOf(float screenHeight) => Math.Max(1, Maths.RoundInt(screenHeight / SCREEN_ROWS));

    /// <summary>In a low window a tall page has smaller pixels than the others, so that all of it is seen.</summary>
    /// <param name="rows">Menu pixels that the page is high.</param>
    static int PixelOf(int screenHeight, int rows) => Math.Clamp(screenHeight / rows, 1, PixelOf(screenHeight));

    /// <summary>
    /// Menu pixels from the parent's middle. Odd sizes bring halves of the screen's pixels, which the canvas settles for all
    /// pictures alike; rounded here, rows of marks would come out uneven.
    /// </summary>
    void Place(UiObject r, float x, float y)
    {
        (r.AnchorMin, r.AnchorMax, r.Pivot) = (MIDDLE, MIDDLE, MIDDLE);
        r.Place = new(x * px, y * px);
    }

    /// <summary>Sized and placed in menu pixels.</summary>
    void Box(UiObject r, float x, float y, float w, float h)
    {
        Place(r, x, y);
        r.Size = new(w * px, h * px);
    }

    /// <summary>Stacks items around the middle.</summary>
    void Column(List<Item> items, int h, int gap)
    {
        float top = (h * items.Count + gap * (items.Count - 1)) / 2f - h / 2f;
        for (int i = 0; i < items.Count; i++)
        {
            var it = items[i];
            Box(it.Rect, 0, Maths.Round(top - i * (h + gap)), it.Size.W, it.Size.H);
            Dress(it);
        }
    }

    /// <summary>The plate fills the item and the icon has its sheet's size.</summary>
    void Dress(Item it)
    {
        Box(it.Plate.Box, 0, 0, it.Size.W + 2 * GLOW, it.Size.H + 2 * GLOW);
        it.Icon.Box.Size = new(IconW(it) * px, IconH(it) * px);
    }

    static float IconW(Item it) => it.Icon.Sprite.Lives() ? it.Icon.Sprite.Rect.W : 32;
    static float IconH(Item it) => it.Icon.Sprite.Lives() ? it.Icon.Sprite.Rect.H : 30;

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
            Plate = NewImage(rect, "plate", Color.White, PlateSprite(w, h, false)),
            Icon = NewImage(rect, "icon", DIM, Tex.One(icon)),
        };
    }
}
