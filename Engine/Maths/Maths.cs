namespace Tarnwel.Engine;

/// <summary>
/// The mathematical functions of the simulation. Their results have equal bits on every machine: they use only additions,
/// multiplications, divisions and roots, which every processor rounds alike as long as no two are fused into one step, and
/// nothing of the system's own maths library.
/// </summary>
public static partial class Maths
{
    public const float PI = MathF.PI;
    public const float TO_RADIANS = MathF.PI / 180;
    public const float TO_DEGREES = 180 / MathF.PI;

    /// <summary>Radians: points that are turned by this angle, one after the other, spread evenly around a circle.</summary>
    public const float GOLDEN_ANGLE = 2.39996f;

    public static float Clamp01(float v) => Math.Clamp(v, 0f, 1f);
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static float LerpUnclamped(float a, float b, float t) => a + (b - a) * t;
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);

    /// <summary>−1 below zero, otherwise 1: left or right, never neither.</summary>
    public static int Side(float v) => v < 0 ? -1 : 1;

    /// <summary>The vector of length 1 at an angle, counter-clockwise from the right where y runs up.</summary>
    public static Vector2 Direction(float radians) => new(Cos(radians), Sin(radians));

    /// <summary>Turns a vector counter-clockwise.</summary>
    public static Vector2 Rotate(Vector2 v, float radians)
    {
        float sin = Sin(radians), cos = Cos(radians);
        return new(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>
    /// The joint between two links of an arm or a leg that reaches "reach" far from a point in the direction "way", a vector of
    /// length 1. If that is farther than both links together, the joint lies on the way.
    /// </summary>
    /// <param name="side">1 bends the joint to the left of the way, −1 to the right.</param>
    public static Vector2 Elbow(Vector2 from, Vector2 way, float reach, float upper, float lower, int side)
    {
        float along = (upper * upper - lower * lower + reach * reach) / (2 * reach);
        float aside = MathF.Sqrt(Math.Max(0, upper * upper - along * along));
        return from + way * along + new Vector2(-way.Y, way.X) * (side * aside);
    }

    /// <summary>A point of the curve from a to b that is drawn toward the point "pull"; t from 0 to 1.</summary>
    public static Vector2 Bezier(Vector2 a, Vector2 pull, Vector2 b, float t) =>
        a * ((1 - t) * (1 - t)) + pull * (2 * t * (1 - t)) + b * (t * t);

    /// <summary>A point of the curve from a to b that leaves a toward pullA and reaches b from pullB; t from 0 to 1.</summary>
    public static Vector2 Bezier(Vector2 a, Vector2 pullA, Vector2 pullB, Vector2 b, float t)
    {
        float u = 1 - t;
        return a * (u * u * u) + pullA * (3 * u * u * t) + pullB * (3 * u * t * t) + b * (t * t * t);
    }

    /// <summary>The inverse of Lerp, clamped to 0..1; 0 if a equals b.</summary>
    public static float Share(float a, float b, float v) => a == b ? 0 : Clamp01((v - a) / (b - a));

    /// <summary>Goes from a to b with a slow start and a slow end: 3t² − 2t³.</summary>
    public static float Smooth(float a, float b, float t)
    {
        t = Clamp01(t);
        return a + (b - a) * (t * t * (3 - 2 * t));
    }

    /// <summary>Moves a value toward a target by one step at most, and never past it.</summary>
    public static float Toward(float current, float target, float step)
    {
        if (Math.Abs(target - current) <= step) return target;
        return target > current ? current + step : current - step;
    }

    public static Vector2 Toward(Vector2 current, Vector2 target, float step)
    {
        var way = target - current;
        float length = LengthOf(way);
        return length <= step || length == 0 ? target : current + way * (step / length);
    }

    /// <summary>Turns an angle in degrees toward a target by one step at most, by the shorter way round.</summary>
    public static float TowardAngle(float current, float target, float step)
    {
        float way = DeltaAngle(current, target);
        return Math.Abs(way) <= step ? target : Toward(current, current + way, step);
    }

    /// <summary>The angle from one direction to another by the shorter way round, in degrees: above −180 and up to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float way = Repeat(to - from, 360);
        return way > 180 ? way - 360 : way;
    }

    /// <summary>Follows a target like a spring that never swings over; the caller keeps the velocity.</summary>
    /// <param name="time">seconds after which 41% of the way is left; after three times as many, 2% are</param>
    /// <param name="limit">the highest speed</param>
    public static float Damp(
        float current, float target, ref float velocity, float time, float dt, float limit = float.PositiveInfinity)
    {
        if (dt <= 0) return current;
        var (omega, fade) = DampFactors(ref time, dt);
        float most = limit * time;
        float away = Math.Clamp(current - target, -most, most);
        float push = (velocity + omega * away) * dt;
        float next = current - away + (away + push) * fade;
        velocity = (velocity - omega * push) * fade;
        if (target > current != next > target) return next;
        velocity = 0;
        return target;
    }

    public static Vector2 Damp(
        Vector2 current, Vector2 target, ref Vector2 velocity, float time, float dt, float limit = float.PositiveInfinity)
    {
        if (dt <= 0) return current;
        var (omega, fade) = DampFactors(ref time, dt);
        var away = current - target;
        float length = LengthOf(away), most = limit * time;
        if (length > most) away *= most / length;
        var push = (velocity + away * omega) * dt;
        var next = current - away + (away + push) * fade;
        velocity = (velocity - push * omega) * fade;
        var ahead = target - current;
        var past = next - target;
        if (ahead.X * past.X + ahead.Y * past.Y <= 0) return next;
        velocity = default;
        return target;
    }

    /// <summary>
    /// The spring's frequency, and the factor by which its pull has faded after dt seconds: nearly e^(−omega × dt).
    /// </summary>
    static (float Omega, float Fade) DampFactors(ref float time, float dt)
    {
        time = Math.Max(time, 0.0001f);
        float omega = 2 / time, x = omega * dt;
        return (omega, 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x));
    }

    // Vector2.Length may add in another order on another processor.
    static float LengthOf(Vector2 v) => MathF.Sqrt(v.X * v.X + v.Y * v.Y);

    /// <summary>Rounds to the nearest whole number; a half goes to the even one.</summary>
    public static float Round(float v) => MathF.Round(v);
    public static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
    public static Vector2 Round(float x, float y) => new(MathF.Round(x), MathF.Round(y));
    public static Vector2 Floor(Vector2 v) => new(MathF.Floor(v.X), MathF.Floor(v.Y));
    public static int RoundInt(float v) => (int)MathF.Round(v);
    public static int FloorInt(float v) => (int)MathF.Floor(v);
    public static int CeilInt(float v) => (int)MathF.Ceiling(v);

    /// <summary>The remainder of v / length, never negative and always below the length.</summary>
    public static float Repeat(float v, float length)
    {
        float rest = v - MathF.Floor(v / length) * length;
        return rest < 0 || rest >= length ? 0 : rest;
    }

    public static int Repeat(int v, int length)
    {
        int rest = v % length;
        return rest < 0 ? rest + length : rest;
    }

    /// <summary>A value that runs from 0 up to the length and back down again while v grows.</summary>
    public static float PingPong(float v, float length) => length - MathF.Abs(Repeat(v, length * 2) - length);

    /// <summary>Whether two values differ by rounding errors at most.</summary>
    public static bool Near(float a, float b) =>
        a == b || Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    public static bool Near(Vector2 a, Vector2 b)
    {
        var d = a - b;
        return d.X * d.X + d.Y * d.Y < 1e-10f;
    }

    public static bool Near(Color a, Color b)
    {
        var d = a - b;
        return d.R * d.R + d.G * d.G + d.B * d.B + d.A * d.A < 1e-10f;
    }

    /// <summary>Smooth noise from 0 to 1, mostly near 0.5. It is exactly 0.5 where x and y are both whole numbers.</summary>
    public static float Perlin(float x, float y)
    {
        float left = MathF.Floor(x), bottom = MathF.Floor(y);
        int column = (int)left, row = (int)bottom;
        float u = x - left, v = y - bottom;
        float across = Fade(u), up = Fade(v);
        float low = LerpUnclamped(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), across);
        float high = LerpUnclamped(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), across);

        // The slopes together reach √½ at most; the factor √½ brings that down to 0.5.
        return Clamp01(0.5f + DIAGONAL * LerpUnclamped(low, high, up));
    }

    /// <summary>
    /// A number from 0 to 1 that looks random but depends only on x. To let it depend on several numbers, add them up with
    /// different factors.
    /// </summary>
    public static float Hash01(float x) => Repeat(Sin(x) * 43758.547f, 1);

    /// <summary>Stirs the bits of a number into a random-looking one from 0 to 1.</summary>
    public static float HashBits(uint bits)
    {
        bits = MixBits(bits);
        return (bits >> 16 ^ bits & 0xFFFF) / 65535f;
    }

    /// <summary>Like <see cref="HashBits"/>, but always below 1 and in steps that are 256 times finer.</summary>
    public static float HashFine(uint bits)
    {
        bits = unchecked((bits ^ bits >> 13) * 1540483477);
        return (bits & 0xFFFFFF ^ bits >> 15) / 16777216f;
    }

    /// <summary>Scrambles bits, so that neighbouring numbers give results that have nothing in common.</summary>
    public static uint MixBits(uint bits) => unchecked((bits ^ bits >> 13) * 1274126177);

    /// <summary>Goes from 0 to 1 with a slow start and a slow end, both softer than those of Smooth.</summary>
    internal static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>√½: both parts of a direction of length 1 that points diagonally.</summary>
    const float DIAGONAL = 0.70710678f;
    static ReadOnlySpan<float> SlopesX => [1, -1, 0,  0, DIAGONAL,  DIAGONAL, -DIAGONAL, -DIAGONAL];
    static ReadOnlySpan<float> SlopesY => [0,  0, 1, -1, DIAGONAL, -DIAGONAL,  DIAGONAL, -DIAGONAL];

    /// <summary>
    /// How far a point lies from a corner of the grid, measured along the corner's own direction: one of eight, chosen by a hash.
    /// Column and row name the corner; x and y are the point's distances from it.
    /// </summary>
    static float Slope(int column, int row, float x, float y)
    {
        uint hash = MixBits((uint)column * 374761393u + (uint)row * 668265263u);
        int way = (int)(hash >> 29);
        return x * SlopesX[way] + y * SlopesY[way];
    }
}
