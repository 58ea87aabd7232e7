namespace Tarnwel;

/// <summary>Keeps an icon sharp where it has few pixels: it is drawn for exactly that size, and placed on whole pixels.</summary>
public sealed class SharpIcon : Component
{
    /// <summary>Side in pixels from which the large picture is sharp enough.</summary>
    const int ENOUGH = 22;

    /// <summary>Distance from a whole pixel that doesn't count, in pixels.</summary>
    const float OFF_PIXEL = 1e-3f;

    string key;
    Action<IconArt.Ink> draw;
    Image image;

    /// <summary>Side in pixels of the picture that is shown; 0 for the large one.</summary>
    int side;

    public void Init(string icon, Action<IconArt.Ink> drawing) => (key, draw, image) = (icon, drawing, Object.Get<Image>());

    protected override void OnLate()
    {
        // A button that is repainted detaches its old icon, which lives on until the end of the frame.
        if (Object.Parent is not UiObject { Rect: var slot }) return;
        float scale = Math.Abs(Object.WorldScale.X), pixels = scale * Math.Min(slot.W, slot.H);
        if (pixels < 1) return;
        // With an even side, the middle of the drawing lies between two pixels, as its strokes want it.
        int wanted = pixels < ENOUGH ? 2 * Maths.CeilInt(pixels / 2) : 0;
        if (wanted != side) Show(wanted);
        if (side < 1) return;
        if (!Maths.Near(image.Box.Size.X, side / scale)) image.Box.Size = new(side / scale);
        LieOnPixels(image, home: default);
    }

    void Show(int pixels)
    {
        side = pixels;
        image.Sprite = side > 0 ? IconArt.Get(key, draw, side) : IconArt.Get(key, draw);
        if (side == 0) image.Box.Stretch();
        else SettingsMenu.At(image.Box, new(0.5f), new(0.5f), Vector2.Zero, Vector2.Zero);
    }

    /// <summary>
    /// Moves an image by less than a pixel from where it belongs, so that its lower left corner lies on a whole one.
    /// </summary>
    /// <param name="home">
    /// The Place where it belongs. In a list that glides slowly, small steps from where it is now would add up.
    /// </param>
    public static void LieOnPixels(Image image, Vector2 home)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        image.Box.Corners(corners);
        var own = corners[0] - image.Object.WorldScale * (image.Box.Place - home);
        var off = Maths.Round(own.X, own.Y) - corners[0];
        if (off.LengthSquared() > OFF_PIXEL * OFF_PIXEL) image.Object.Position += off;
    }
}
