using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A round body along an axis that starts at a foot: a hull, a kiln, a bottle. On its skin, U runs along the axis in pixels, and
/// V across it from -1 to 1: upwards on a body that lies, to the left on an upright one.
/// </summary>
/// <param name="tilt">Radians by which the axis is raised from lying to the right; see <see cref="Upright"/>.</param>
/// <param name="bow">How far the body's rings bow towards the foot, as a share of their radius.</param>
/// <param name="ribs">The body's radius at places along the axis, in their order; it changes smoothly between them.</param>
sealed class Spindle(Vector2 foot, float tilt, float bow, params (float At, float Radius)[] ribs)
{
    public const float Upright = MathF.PI / 2;

    /// <summary>A place along the axis that lies beyond the end of every spindle.</summary>
    public const float PastEnd = 999;

    readonly Vector2 along = Toward(tilt), across = V(-MathF.Sin(tilt), MathF.Cos(tilt));

    /// <summary>All of the body.</summary>
    public Form Body => Patch(-PastEnd, PastEnd);

    /// <summary>The body's radius at a place along the axis, in pixels from its foot.</summary>
    public float Radius(float x)
    {
        int i = 0, last = ribs.Length - 1;
        while (i < last - 1 && x > ribs[i + 1].At) i++;
        // A cubic curve from rib to rib, whose slope at each one is that of the line between its two neighbours.
        float span = ribs[i + 1].At - ribs[i].At, t = Math.Clamp((x - ribs[i].At) / span, 0, 1);
        return float.Lerp(ribs[i].Radius, ribs[i + 1].Radius, Noise.Ease(t))
            + span * t * (1 - t) * (SlopeAt(i) * (1 - t) - SlopeAt(i + 1) * t);

        float SlopeAt(int k) => Slope(ribs[Math.Max(0, k - 1)], ribs[Math.Min(last, k + 1)]);
        float Slope((float At, float Radius) a, (float At, float Radius) b) => (b.Radius - a.Radius) / (b.At - a.At);
    }

    /// <summary>The point of the sheet at which a place on the skin lies.</summary>
    public Vector2 At(float u, float v) =>
        foot + along * (u - bow * Radius(u) * MathF.Sqrt(Math.Max(0, 1 - v * v))) + across * v * Radius(u);

    /// <summary>The place on the skin that lies at a point of the sheet.</summary>
    public (float U, float V) OnSkin(Vector2 p)
    {
        float x = Vector2.Dot(p - foot, along), r = Math.Max(.1f, Radius(x)), v = Vector2.Dot(p - foot, across) / r;
        return (x + bow * r * MathF.Sqrt(Math.Max(0, 1 - v * v)), v);
    }

    /// <summary>The part of the skin between two places along the axis (U) and two across it (V).</summary>
    public Form Patch(float from, float to, float low = -1, float high = 1)
    {
        float wide = ribs.Max(rib => rib.Radius) * 1.1f;
        float start = Math.Max(ribs[0].At, from) - wide * bow, end = Math.Min(ribs[^1].At, to);
        return Box(foot.X + start, foot.Y - wide, end - start, 2 * wide).Turned(foot, tilt) with { NormalAt = Facing };

        Vector3? Facing(Vector2 p)
        {
            var (u, v) = OnSkin(p);
            float x = Vector2.Dot(p - foot, along);
            if (u < Math.Max(from, ribs[0].At) || u >= to || x > ribs[^1].At || v < low || v > high) return null;
            return Vector3.Normalize(new(across * v - along * (Radius(x + .5f) - Radius(x - .5f)), MathF.Sqrt(1 - v * v)));
        }
    }

    /// <summary>The open end, or any cut across the body, at a place along its axis.</summary>
    /// <param name="share">Size of the form as a share of the whole cut's.</param>
    public Form Mouth(float u, float share = 1) =>
        Ball(foot + V(u, 0), Radius(u) * bow * share, Radius(u) * share).Turned(foot, tilt);

    /// <summary>Finds the plate on which a point lies: its number along the axis, and its row.</summary>
    /// <param name="length">Length of a plate in pixels.</param>
    /// <param name="strakes">Rows of plates from edge to edge.</param>
    /// <param name="stagger">How strongly the rows are shifted against each other: at 1 by about half a plate.</param>
    public Func<Vector2, (int, int)> Plates(float length, float strakes, float stagger = 1) => p =>
    {
        var (u, v) = OnSkin(p);
        int row = (int)MathF.Floor(MathF.Asin(Math.Clamp(v, -1, 1)) / MathF.PI * strakes);
        return ((int)MathF.Floor(u / length + stagger * ((row & 1) * .5f + Noise.Roll(row) * .3f)), row);
    };

    /// <summary>Finds the brick on which a point lies: its number across the axis, and that of its course.</summary>
    /// <param name="course">Height of a course in pixels along the axis.</param>
    /// <param name="round">Bricks of a course that are seen from the front.</param>
    public Func<Vector2, (int, int)> Bricks(float course, float round) => p =>
    {
        var (u, v) = OnSkin(p);
        int row = (int)MathF.Floor(u / course);
        return ((int)MathF.Floor(MathF.Asin(Math.Clamp(v, -1, 1)) / MathF.PI * round + (row & 1) * .5f), row);
    };
}
