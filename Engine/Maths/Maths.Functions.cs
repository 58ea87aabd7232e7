namespace Tarnwel.Engine;

// Angles in radians, powers and logarithms. All are computed in double precision by short series, whose error is far below the last
// digit of the float that is returned.
public static partial class Maths
{
    const double HALF_PI = 1.5707963267948966;
    const double LN_2 = 0.6931471805599453;
    const double INVERSE_LN_2 = 1.4426950408889634;

    // π/2 and ln 2, each split into its first 33 bits (TOP) and the rest, so that whole multiples of TOP are exact.
    const double HALF_PI_TOP = 1.5707963267341256, HALF_PI_REST = 6.077100506506192e-11;
    const double LN_2_TOP = 0.6931471803691238, LN_2_REST = 1.9082149292705877e-10;

    public static float Sin(float a)
    {
        int quarter = ToQuarter(a, out double rest);
        double v = (quarter & 1) == 0 ? SinOf(rest) : CosOf(rest);
        return (float)((quarter & 2) == 0 ? v : -v);
    }

    public static float Cos(float a)
    {
        int quarter = ToQuarter(a, out double rest) + 1;
        double v = (quarter & 1) == 0 ? SinOf(rest) : CosOf(rest);
        return (float)((quarter & 2) == 0 ? v : -v);
    }

    public static float Tan(float a)
    {
        int quarter = ToQuarter(a, out double rest);
        double sin = SinOf(rest), cos = CosOf(rest);
        return (float)((quarter & 1) == 0 ? sin / cos : -cos / sin);
    }

    public static float Asin(float v) => (float)AngleOf(v, Math.Sqrt((1.0 - v) * (1.0 + v)));
    public static float Acos(float v) => (float)AngleOf(Math.Sqrt((1.0 - v) * (1.0 + v)), v);
    public static float Atan(float v) => (float)AngleOf(v, 1);
    public static float Atan2(float y, float x) => (float)AngleOf(y, x);
    public static float Sqrt(float x) => MathF.Sqrt(x);
    public static float Exp(float x) => (float)ExpOf(x);
    public static float Log(float x) => (float)LogOf(x);

    public static float Pow(float x, float y)
    {
        if (y == 0 || x == 1) return 1;
        if (float.IsNaN(x) || float.IsNaN(y)) return float.NaN;
        double size = ExpOf(y * LogOf(Math.Abs(x)));
        if (x > 0 || (x == 0 && !float.IsNegative(x))) return (float)size;
        if (x == -1 && float.IsInfinity(y)) return 1;
        if (MathF.Floor(y) != y) return x == 0 || float.IsInfinity(x) ? (float)size : float.NaN;
        bool odd = Math.Abs(y) < 1 << 24 && ((int)y & 1) != 0;
        return (float)(odd ? -size : size);
    }

    /// <summary>
    /// Returns the number of the quarter turn that an angle is nearest to. What is left lies between −π/4 and π/4.
    /// </summary>
    static int ToQuarter(float angle, out double rest)
    {
        if (!(Math.Abs(angle) < 1e6f)) return ToQuarterFar(angle, out rest);
        double quarter = Math.Round(angle / HALF_PI);
        rest = angle - quarter * HALF_PI_TOP - quarter * HALF_PI_REST;
        return (int)quarter;
    }

    // The first 256 bits of 2/π.
    static readonly ulong[] QUARTERS_PER_RADIAN =
    [
        0xa2f9836e4e441529, 0xfc2757d1f534ddc0, 0xdb6295993c439041, 0xfe5163abdebbc561,
    ];

    /// <summary>
    /// Like ToQuarter, but for angles so large that a double would lose the turn. Multiplies the 24 binary digits of the angle by
    /// only those digits of 2/π that matter once whole turns are taken away.
    /// </summary>
    static int ToQuarterFar(float angle, out double rest)
    {
        rest = double.NaN;
        if (!float.IsFinite(angle)) return 0;
        uint bits = BitConverter.SingleToUInt32Bits(Math.Abs(angle));
        uint digits = (bits & 0x7fffff) | 0x800000;

        // The angle is digits × 2^(exponent − 150), so the first exponent − 152 digits of 2/π give only whole turns.
        int skip = (int)(bits >> 23) - 150 - 2;
        // 104 digits of 2/π, since their product with the angle's 24 just fits into 128.
        var window = new UInt128(DigitsFrom(skip), DigitsFrom(skip + 64)) >> 24;
        var turns = (window * digits) << 24;
        // The highest two digits count the quarter turns; the next 63 are the share of one more, so they are divided by 2^63.
        int quarter = (int)(uint)(turns >> 126);
        double share = (long)(ulong)((turns << 2) >> 65) / 9223372036854775808.0;
        if (share >= 0.5)
        {
            share -= 1;
            quarter++;
        }
        rest = share * HALF_PI;
        if (angle > 0) return quarter;
        rest = -rest;
        return -quarter;
    }

    /// <summary>
    /// 64 binary digits of 2/π, starting at a place after the point. A negative place gives the zeros before the point.
    /// </summary>
    static ulong DigitsFrom(int place)
    {
        if (place < 0) return QUARTERS_PER_RADIAN[0] >> -place;
        int word = place >> 6, shift = place & 63;
        ulong digits = QUARTERS_PER_RADIAN[word] << shift;
        return shift == 0 ? digits : digits | (QUARTERS_PER_RADIAN[word + 1] >> (64 - shift));
    }

    static double SinOf(double a)
    {
        double s = a * a;
        return a * (1 - s * (1.0 / 6) * (1 - s * (1.0 / 20) * (1 - s * (1.0 / 42)
            * (1 - s * (1.0 / 72) * (1 - s * (1.0 / 110) * (1 - s * (1.0 / 156)))))));
    }

    static double CosOf(double a)
    {
        double s = a * a;
        return 1 - s * (1.0 / 2) * (1 - s * (1.0 / 12) * (1 - s * (1.0 / 30)
            * (1 - s * (1.0 / 56) * (1 - s * (1.0 / 90) * (1 - s * (1.0 / 132) * (1 - s * (1.0 / 182)))))));
    }

    // The angles whose tangents are 0, 1/8, 2/8 … 1.
    static readonly double[] EIGHTHS =
    [
        0, 0.12435499454676144, 0.24497866312686414, 0.35877067027057225, 0.4636476090008061,
        0.5585993153435624, 0.6435011087932844, 0.7188299996216245, 0.7853981633974483,
    ];

    /// <summary>The angle from the positive x axis to a point, −π to π; NaN if a coordinate is NaN.</summary>
    static double AngleOf(double y, double x)
    {
        if (double.IsNaN(x) || double.IsNaN(y)) return double.NaN;
        double up = Math.Abs(y), along = Math.Abs(x);
        if (double.IsInfinity(up) && double.IsInfinity(along)) up = along = 1;
        bool steep = up > along;
        double low = steep ? along : up, high = steep ? up : along;
        double angle = high == 0 || double.IsInfinity(high) ? 0 : AngleOfShare(low / high);
        if (steep) angle = HALF_PI - angle;
        if (double.IsNegative(x)) angle = 2 * HALF_PI - angle;
        return double.IsNegative(y) ? -angle : angle;
    }

    /// <summary>
    /// The angle whose tangent is a number from 0 to 1: that of the nearest eighth, and a series for the small rest.
    /// </summary>
    static double AngleOfShare(double share)
    {
        int eighth = (int)(share * 8 + 0.5);
        double near = eighth * 0.125, t = (share - near) / (1 + share * near), s = t * t;
        return EIGHTHS[eighth] + t * (1 - s * (1.0 / 3 - s * (1.0 / 5 - s * (1.0 / 7 - s * (1.0 / 9)))));
    }

    static double ExpOf(double x)
    {
        if (double.IsNaN(x)) return x;
        if (x > 200) return double.PositiveInfinity;
        if (x < -200) return 0;
        double doublings = Math.Round(x * INVERSE_LN_2);
        double r = x - doublings * LN_2_TOP - doublings * LN_2_REST;
        double series = 1 + r * (1 + r * (1.0 / 2) * (1 + r * (1.0 / 3) * (1 + r * (1.0 / 4) * (1 + r * (1.0 / 5)
            * (1 + r * (1.0 / 6) * (1 + r * (1.0 / 7) * (1 + r * (1.0 / 8)
            * (1 + r * (1.0 / 9) * (1 + r * (1.0 / 10) * (1 + r * (1.0 / 11)))))))))));
        return series * BitConverter.Int64BitsToDouble(((long)doublings + 1023) << 52);
    }

    /// <summary>
    /// The natural logarithm. x was a float, so as a double it is never too small for the normal form of the exponent.
    /// </summary>
    static double LogOf(double x)
    {
        if (!(x > 0)) return x == 0 ? double.NegativeInfinity : double.NaN;
        if (double.IsInfinity(x)) return x;
        long bits = BitConverter.DoubleToInt64Bits(x);
        int doublings = (int)(bits >> 52) - 1023;
        double digits = BitConverter.Int64BitsToDouble((bits & 0xfffffffffffff) | 0x3ff0000000000000);
        if (digits > 1.4142135623730951)
        {
            digits /= 2;
            doublings++;
        }
        double t = (digits - 1) / (digits + 1), s = t * t;
        double series = 1 + s * (1.0 / 3 + s * (1.0 / 5 + s * (1.0 / 7
            + s * (1.0 / 9 + s * (1.0 / 11 + s * (1.0 / 13 + s * (1.0 / 15 + s * (1.0 / 17))))))));
        return doublings * LN_2 + 2 * t * series;
    }
}
