namespace Tarnwel;

/// <summary>A plate like the achievements', for windows of any size: two opposite corners are cut, and two lines run around it.</summary>
public static class FramedPlate
{
    /// <summary>Pixels of the plate's picture: its side, the border that isn't stretched, and the cut of its corners.</summary>
    const int SIDE = 17, BORDER = 7, CUT = 4;

    /// <summary>Units of the interface for a pixel of the frame.</summary>
    const int TEXEL = 2;

    static readonly Color32 RIM = new(11, 17, 27), LINE = new(74, 166, 192), INNER = new(28, 44, 66), FACE = new(16, 25, 38);

    [Lasting(Because.ASSET)] static Sprite plate;

    static Sprite Plate => plate = plate.Alive()
        ?? Sprite.Whole(Texture.Painted("framed_plate", SIDE, SIDE, Tone), new(0.5f), pixelsPerUnit: 100f / TEXEL, new(BORDER));

    public static void Dress(UiObject panel)
    {
        var image = panel.Get<Image>();
        (image.Sprite, image.Kind, image.Color) = (Plate, ImageKind.Sliced, Color.White);
    }

    /// <summary>Returns a pixel's colour, which depends on how far inside the edge it lies.</summary>
    static Color32 Tone(int x, int y)
    {
        int right = SIDE - 1 - x, top = SIDE - 1 - y, side = Math.Min(Math.Min(x, right), Math.Min(y, top));
        // Two corners are cut; the others lose only one pixel.
        int corner = Math.Min(Math.Min(x + top, right + y) - CUT, Math.Min(x + y, right + top) - 1);
        return Math.Min(side, corner) switch { < 0 => default, 0 => RIM, 1 => LINE, 2 => INNER, _ => FACE };
    }
}
