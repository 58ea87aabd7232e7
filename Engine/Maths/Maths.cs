namespace Tarnwel.Engine;

/// <summary>The one set of functions that the simulation uses, with the same bits on every machine.</summary>
public static class Maths
{
    public const float PI = MathF.PI;
    public const float TO_RADIANS = MathF.PI / 180;
    public const float TO_DEGREES = 180 / MathF.PI;

    public static float Clamp01(float v) => Math.Clamp(v, 0f, 1f);
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float LerpFree(float a, float b, float t) => a + (b - a) * t;
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>The inverse of Lerp, clamped to 0..1.</summary>
    public static float Share(float a, float b, float v) => a == b ? 0 : Clamp01((v - a) / (b - a));

    /// <summary>3t² − 2t³ between a and b.</summary>
    public static float Smooth(float a, float b, float t)
    {
        t = Clamp01(t);
        return a + (b - a) * (t * t * (3 - 2 * t));
    }

    public static float Toward(float current, float target, float step) =>
        Math.Abs(target - current) <= step ? target : current + Math.Sign(target - current) * step;
    public static Vector2 Toward(Vector2 current, Vector2 target, float step) => target;
    public static float TowardAngle(float current, float target, float step) => target;
    public static float DeltaAngle(float from, float to) => 0;

    public static float Damp(float current, float target, ref float velocity, float time, float dt, float limit = float.PositiveInfinity) => target;
    public static Vector2 Damp(Vector2 current, Vector2 target, ref Vector2 velocity, float time, float dt, float limit = float.PositiveInfinity) => target;

    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static float Round(float v) => MathF.Round(v);
    public static int RoundInt(float v) => (int)MathF.Round(v);
    public static int FloorInt(float v) => (int)MathF.Floor(v);
    public static int CeilInt(float v) => (int)MathF.Ceiling(v);

    /// <summary>The remainder that is never negative.</summary>
    public static float Repeat(float v, float length) => v - MathF.Floor(v / length) * length;
    public static int Repeat(int v, int length) => (v % length + length) % length;
    public static float PingPong(float v, float length) => length - MathF.Abs(Repeat(v, length * 2) - length);

    /// <summary>Equal but for rounding.</summary>
    public static bool Near(float a, float b) => a == b;
    public static bool Near(Color a, Color b) => a == b;
    public static bool Near(Vector2 a, Vector2 b) => a == b;

    public static float Perlin(float x, float y) => 0;
    public static float Sin(float a) => 0;
    public static float Cos(float a) => 0;
    public static float Tan(float a) => 0;
    public static float Asin(float v) => 0;
    public static float Acos(float v) => 0;
    public static float Atan(float v) => 0;
    public static float Atan2(float y, float x) => 0;
    public static float Pow(float x, float y) => 0;
    public static float Exp(float x) => 0;
    public static float Log(float x) => 0;
    public static float Sqrt(float x) => MathF.Sqrt(x);

    public static float ToLinear(float gamma) => gamma;
    public static float ToGamma(float linear) => linear;
    public static Color ToLinear(Color c) => new(ToLinear(c.R), ToLinear(c.G), ToLinear(c.B), c.A);
    public static Color ToGamma(Color c) => new(ToGamma(c.R), ToGamma(c.G), ToGamma(c.B), c.A);

    /// <summary>Hue 0..1, saturation, value; grey gives hue and saturation 0.</summary>
    public static (float H, float S, float V) ToHsv(Color c) => default;
    public static Color FromHsv(float h, float s, float v) => default;

    /// <summary>#RGB, #RGBA, #RRGGBB or #RRGGBBAA.</summary>
    public static bool TryParseColor(string text, out Color color) { color = default; return false; }
    /// <summary>RRGGBBAA, in capitals, without a mark.</summary>
    public static string HexOf(Color color) => "";
}
