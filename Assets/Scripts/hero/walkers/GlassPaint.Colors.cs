namespace Tarnwel;

// How a pixel of glass takes another colour.
public static partial class GlassPaint
{
    /// <summary>Lightness from which a pixel is a highlight and keeps its colour.</summary>
    const double LIGHT = 0.75;

    /// <summary>Lightness below which a pixel of a cabin belongs to the dark rims of its panes.</summary>
    const double PANEL = 0.3;

    /// <summary>Factors that make painted glass a little paler: of its saturation, and towards white.</summary>
    const double SOFT_S = 0.8, SOFT_L = 0.11;

    /// <summary>From this difference in lightness to Seat.GLASS[0] on, the new colour doesn't change how light a pixel is.</summary>
    const double NEAR = 0.55;
    const double DARKEST = 0.04, LIGHTEST = 0.97;

    /// <summary>Returns a pixel of glass, as it is drawn on the sheet, in another colour.</summary>
    /// <param name="helmet">False for a cabin, whose highlights and dark rims are left as they are.</param>
    public static Color32 Repaint(Color32 c, Color32 target, bool helmet)
    {
        // h, l and s are the pixel's hue, lightness and saturation; 0 marks those of glass as it is drawn, t the new colour's.
        var (h, l, s) = Hls(c);
        if (!helmet && l is >= LIGHT or < PANEL) return c;
        var (h0, l0, s0) = Hls(Seat.GLASS[0]);
        var (ht, lt, st) = Hls(target);
        double near = Math.Max(0, 1 - Math.Abs(l - l0) / NEAR);
        double light = Math.Clamp(l + near * (lt - l0), DARKEST, LIGHTEST);
        double full = Math.Min(1, s * st / s0);
        return Rgb(Wrap(ht + h - h0), light + (1 - light) * SOFT_L, full * SOFT_S) with { A = c.A };
    }

    /// <summary>Returns a colour's hue, lightness and saturation, all from 0 to 1.</summary>
    public static (double H, double L, double S) Hls(Color32 c)
    {
        double r = c.R / 255.0, g = c.G / 255.0, b = c.B / 255.0;
        double max = Math.Max(r, Math.Max(g, b)), min = Math.Min(r, Math.Min(g, b)), span = max - min, l = (max + min) / 2;
        if (span == 0) return (0, l, 0);
        double s = l <= 0.5 ? span / (max + min) : span / (2 - max - min);
        double h = r == max ? (g - b) / span : g == max ? 2 + (b - r) / span : 4 + (r - g) / span;
        return (Wrap(h / 6), l, s);
    }

    public static Color32 Rgb(double h, double l, double s)
    {
        double m2 = l <= 0.5 ? l * (1 + s) : l + s - l * s, m1 = 2 * l - m2;
        return new(Byte(Channel(m1, m2, h + 1 / 3.0)), Byte(Channel(m1, m2, h)), Byte(Channel(m1, m2, h - 1 / 3.0)));
    }

    /// <summary>Returns the strength of red, green or blue: m1 at its weakest, m2 at its strongest.</summary>
    /// <param name="hue">The colour's hue, turned so that this channel is strongest around 1/3.</param>
    static double Channel(double m1, double m2, double hue)
    {
        hue = Wrap(hue);
        if (hue < 1 / 6.0) return m1 + (m2 - m1) * hue * 6;
        if (hue < 0.5) return m2;
        return hue < 2 / 3.0 ? m1 + (m2 - m1) * (2 / 3.0 - hue) * 6 : m1;
    }

    static double Wrap(double turn) => turn - Math.Floor(turn);
    static byte Byte(double v) => (byte)Math.Clamp(Math.Round(v * 255), 0, 255);
}
