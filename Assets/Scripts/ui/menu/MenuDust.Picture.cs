namespace Tarnwel;

// The picture is as coarse as the menu's own pixels, so drawing it costs little on any screen.
public sealed partial class MenuDust
{
    /// <summary>Opacity up to which a pixel isn't drawn.</summary>
    const float FAINT = 0.004f;

    Texture tex;

    /// <summary>The picture's width and height.</summary>
    int tw, th;

    /// <summary>For each pixel: the colour multiplied by the opacity, and the opacity.</summary>
    Vector4[] acc = [];

    /// <summary>Indices of the pixels that anything has been drawn on, so that only these are cleared.</summary>
    int[] touched = [];
    int touchedCount;

    void Clear()
    {
        int pixel = ReleaseMenu.PixelOf(Display.Height);
        int w = (Display.Width + pixel - 1) / pixel, h = (Display.Height + pixel - 1) / pixel;
        if (tex.Lives() && (w, h) == (tw, th))
        {
            var pixels = tex.Pixels;
            foreach (int i in touched.AsSpan(0, touchedCount)) (acc[i], pixels[i]) = (default, default);
        }
        else
        {
            tex.Discard();
            (tw, th, acc, touched) = (w, h, new Vector4[w * h], new int[w * h]);
            view.Texture = tex = new(w, h);
        }
        touchedCount = 0;
    }

    /// <summary>Shares a dot out among the four pixels that it lies between.</summary>
    void Splat(Vector2 at, Color colour, float strength)
    {
        int x = Maths.FloorInt(at.X), y = Maths.FloorInt(at.Y);
        float right = at.X - x, up = at.Y - y;
        Lay(x, y, colour, strength * (1 - right) * (1 - up));
        Lay(x + 1, y, colour, strength * right * (1 - up));
        Lay(x, y + 1, colour, strength * (1 - right) * up);
        Lay(x + 1, y + 1, colour, strength * right * up);
    }

    void Lay(int x, int y, Color colour, float strength)
    {
        if (x < 0 || y < 0 || x >= tw || y >= th || strength <= 0) return;
        strength = Math.Min(strength, 1);
        ref var pixel = ref acc[y * tw + x];
        if (pixel.W == 0) touched[touchedCount++] = y * tw + x;
        pixel = new Vector4(colour.R, colour.G, colour.B, 1) * strength + (1 - strength) * pixel;
    }

    /// <summary>Turns the collected light into the picture that is shown.</summary>
    void ShowPicture()
    {
        var pixels = tex.Pixels;
        foreach (int i in touched.AsSpan(0, touchedCount))
        {
            float cover = acc[i].W;
            pixels[i] = cover <= FAINT ? default : new Color(acc[i].X / cover, acc[i].Y / cover, acc[i].Z / cover, cover);
        }
        tex.Apply();
    }

    protected override void OnGone() => tex.Discard();
}
