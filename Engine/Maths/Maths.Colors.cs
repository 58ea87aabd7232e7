using System.Globalization;

namespace Tarnwel.Engine;

public static partial class Maths
{
    /// <summary>Converts a brightness as pictures store it (sRGB) to an amount of light.</summary>
    public static float ToLinear(float gamma) => gamma <= 0.04045f ? gamma / 12.92f : Pow((gamma + 0.055f) / 1.055f, 2.4f);
    public static float ToGamma(float linear) => linear <= 0.0031308f ? linear * 12.92f : 1.055f * Pow(linear, 1 / 2.4f) - 0.055f;
    public static Color ToLinear(Color c) => new(ToLinear(c.R), ToLinear(c.G), ToLinear(c.B), c.A);
    public static Color ToGamma(Color c) => new(ToGamma(c.R), ToGamma(c.G), ToGamma(c.B), c.A);

    /// <summary>Hue, saturation and value, each from 0 to 1. Grey has hue and saturation 0.</summary>
    public static (float H, float S, float V) ToHsv(Color c)
    {
        float top = Math.Max(c.R, Math.Max(c.G, c.B)), span = top - Math.Min(c.R, Math.Min(c.G, c.B));
        if (span <= 0) return (0, 0, top);
        float sixths = top == c.R ? (c.G - c.B) / span : top == c.G ? 2 + (c.B - c.R) / span : 4 + (c.R - c.G) / span;
        return (Repeat(sixths / 6, 1), span / top, top);
    }

    public static Color FromHsv(float h, float s, float v)
    {
        float sixths = Repeat(h, 1) * 6, rest = sixths - MathF.Floor(sixths);
        float low = v * (1 - s), falling = v * (1 - s * rest), rising = v * (1 - s * (1 - rest));
        return (int)sixths switch
        {
            0 => new(v, rising, low),
            1 => new(falling, v, low),
            2 => new(low, v, rising),
            3 => new(low, falling, v),
            4 => new(rising, low, v),
            _ => new(v, low, falling),
        };
    }

    /// <summary>Reads #RGB, #RGBA, #RRGGBB or #RRGGBBAA.</summary>
    public static bool TryParseColor(string? text, out Color color)
    {
        color = default;
        if (text is not { Length: 4 or 5 or 7 or 9 } || text[0] != '#') return false;
        const NumberStyles HEX = NumberStyles.AllowHexSpecifier;
        if (!uint.TryParse(text.AsSpan(1), HEX, CultureInfo.InvariantCulture, out uint digits)) return false;
        if (text.Length is 4 or 7) digits = text.Length == 4 ? digits << 4 | 0xf : digits << 8 | 0xff;
        color = text.Length <= 5
            ? new Color32(Twice(digits >> 12), Twice(digits >> 8), Twice(digits >> 4), Twice(digits))
            : new Color32((byte)(digits >> 24), (byte)(digits >> 16), (byte)(digits >> 8), (byte)digits);
        return true;
    }

    /// <summary>The two equal hexadecimal digits that a single one stands for: F means FF.</summary>
    static byte Twice(uint digit) => (byte)((digit & 15) * 17);

    /// <summary>RRGGBBAA in capitals, without the #.</summary>
    public static string HexOf(Color color)
    {
        Color32 c = color;
        return $"{c.R:X2}{c.G:X2}{c.B:X2}{c.A:X2}";
    }
}
