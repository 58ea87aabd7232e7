using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Forms that are given by a formula.</summary>
static class Turnery
{
    /// <summary>The normal of a surface that leans to the right by x and upwards by y.</summary>
    public static Vector3 Leaning(float x, float y) =>
        Vector3.Normalize(new(x, y, MathF.Sqrt(Math.Max(.04f, 1 - x * x - y * y))));

    /// <summary>A body turned on a lathe around the upright axis at x.</summary>
    /// <param name="widest">The largest radius that the body may have; nothing is painted beyond it.</param>
    /// <param name="radius">The body's radius at a height y.</param>
    public static Form Lathed(float x, float low, float top, float widest, Func<float, float> radius) =>
        new(V(x - widest, low), V(x + widest, top), q =>
        {
            float r = radius(q.Y), across = q.X - x;
            if (q.Y < low || q.Y > top || !(MathF.Abs(across) < r)) return null;
            float slope = radius(Math.Max(low, q.Y - .5f)) - radius(Math.Min(top, q.Y + .5f));
            return Vector3.Normalize(Leaning(across / r, 0) with { Y = Math.Clamp(slope * .6f, -.8f, .7f) });
        });
}
