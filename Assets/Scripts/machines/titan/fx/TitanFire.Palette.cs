namespace Tarnwel;

// The colours of a fire, by its heat.
public sealed partial class TitanFire
{
    /// <summary>Number of colours, from no heat to white hot.</summary>
    const int COLOURS = 31;

    /// <summary>Heat below which a pixel isn't drawn.</summary>
    const int INVISIBLE = 3;

    /// <summary>Steps of each colour channel.</summary>
    const int LEVELS = 12;

    /// <summary>Colours at some heats, as shares of the way from barely visible to white hot.</summary>
    static readonly (float at, Color color)[] glow =
    [
        (0,     new(0.3f,  0.05f, 0.04f)),
        (0.18f, new(0.55f, 0.09f, 0.04f)),
        (0.36f, new(0.85f, 0.22f, 0.05f)),
        (0.55f, new(1,     0.48f, 0.1f)),
        (0.75f, new(1,     0.75f, 0.22f)),
        (0.9f,  new(1,     0.92f, 0.55f)),
        (1,     new(1,     0.98f, 0.85f)),
    ];
    static readonly Color32[] palette = [.. Enumerable.Range(0, COLOURS).Select(HeatColor)];

    /// <summary>Returns a colour for each heat, from nothing to white hot.</summary>
    public static Color32[] Palette() => palette;

    static Color32 HeatColor(int heat)
    {
        if (heat < INVISIBLE) return default;
        float f = (heat - INVISIBLE) / (float)(COLOURS - 1 - INVISIBLE);
        int above = Math.Max(1, Array.FindIndex(glow, stop => stop.at >= f));
        var ((from, cool), (to, hot)) = (glow[above - 1], glow[above]);
        var color = Color.Lerp(cool, hot, Maths.Share(from, to, f));
        return new(Level(color.R), Level(color.G), Level(color.B), 255);
    }

    /// <summary>Rounds a channel to a few steps, which keep the colours apart, as in a drawn flame.</summary>
    static byte Level(float channel) => (byte)(Maths.Round(channel * LEVELS) / LEVELS * 255);
}
