using System.Collections;

namespace Tarnwel;

// The picture is cut out and made small on the graphics card, and comes back when the card has time.
public static partial class SaveShot
{
    /// <summary>Size of the picture in pixels.</summary>
    const int W = 424, H = 240;

    /// <summary>Width of the picture divided by its height.</summary>
    const float ASPECT = 1.7666667f;

    /// <summary>Brightness, 0 to 255, up to which a pixel counts as black.</summary>
    const int BLACK = 16;

    /// <param name="done">Gets the picture some frames later; null if it couldn't be taken, or if the screen was black.</param>
    static IEnumerator Grab(Action<Color32[]> done)
    {
        TakingPicture = true;
        yield return Wait.EndOfFrame;
        // "using", since the game may end before the pixels are there. A change of the scene doesn't stop this.
        using var shot = Shoot();
        TakingPicture = false;
        while (shot is { Done: false }) yield return null;
        done(shot is { Failed: false } && !Array.TrueForAll(shot.Pixels, IsBlack) ? Opaque(shot.Pixels) : null);
    }

    static ReadBack Shoot()
    {
        try
        {
            return ReadBack.Supported ? Shrink(Display.Width, Display.Height) : null;
        }
        catch (Exception e)
        {
            Log.Warn("Снимок записи: кадр не снят — " + e.Message);
            return null;
        }
    }

    static bool IsBlack(Color32 pixel) => Math.Max(pixel.R, Math.Max(pixel.G, pixel.B)) <= BLACK;

    static Color32[] Opaque(Color32[] pixels)
    {
        foreach (ref var pixel in pixels.AsSpan()) pixel.A = 255;
        return pixels;
    }

    /// <summary>Cuts the picture out of the screen and makes it small; null if the window is smaller than the picture.</summary>
    static ReadBack Shrink(int w, int h)
    {
        if (w < W || h < H) return null;
        var screen = Temp(w, h);
        Display.CaptureInto(screen);
        var cut = Cut(w, h);
        var now = Scaled(screen, cut.W, cut.H, new((float)cut.X / w, (float)cut.Y / h, (float)cut.W / w, (float)cut.H / h));
        // By halves, so that no pixel is skipped.
        while (now.Height >= 2 * H && now.Width >= 2 * W) now = Scaled(now, now.Width / 2, now.Height / 2);
        now = Scaled(now, W, H);
        var pixels = now.ReadLater();
        RenderTexture.GiveBack(now);
        return pixels;
    }

    /// <summary>The middle of the screen in the picture's proportions.</summary>
    internal static RectInt Cut(int w, int h)
    {
        bool wide = (float)w / h > ASPECT;
        int cw = wide ? Maths.RoundInt(h * ASPECT) : w, ch = wide ? h : Maths.RoundInt(w / ASPECT);
        return new((w - cw) / 2, (h - ch) / 2, cw, ch);
    }

    /// <summary>Returns a scaled copy of a borrowed picture, and gives that picture back.</summary>
    /// <param name="part">The part to copy, as shares of the picture; null for all of it.</param>
    static RenderTexture Scaled(RenderTexture from, int w, int h, Rect? part = null)
    {
        from.Filter = part == null ? Filtering.Smooth : Filtering.Point;
        var to = Temp(w, h);
        var list = new CommandList();
        list.Blit(from, to, part: part);
        list.Run();
        RenderTexture.GiveBack(from);
        return to;
    }

    static RenderTexture Temp(int w, int h) => RenderTexture.Borrow(w, h, PixelKind.Data);
}
