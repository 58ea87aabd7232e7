namespace Tarnwel;

// Where the parts of a body end their flight. This is worked out when they are thrown, since the shader knows no walls.
public sealed partial class Demise
{
    /// <summary>Each wall that stops creatures when the body dies. X: its middle. Y: height of its top.</summary>
    [Lasting(Because.SCRATCH)] static readonly List<Vector2> walls = [];

    /// <summary>Height of the ground under the body. The heights of all its parts count from there.</summary>
    [Lasting(Because.SCRATCH)] static float ground;

    static void FindWalls()
    {
        walls.Clear();
        if (!World.I.Lives()) return;
        foreach (var wall in World.I.Walls)
            if (wall.Lives() && wall.Solid) walls.Add(new(wall.X, wall.TopY));
    }

    /// <summary>
    /// Returns where the flight of a part ends. X: place of the wall that it will hit. Y: 1 if there is such a wall, else 0.
    /// Z: height of the ground where it lands, from the ground under the body.
    /// </summary>
    /// <param name="from">Where the part is thrown; Y counts from the ground under the body.</param>
    /// <param name="v">Its velocity then, in pixels per second.</param>
    static Vector4 EndOf(Vector2 from, Vector2 v) => new(Bounce(from, v), GroundAt(from.X + v.X * FallTime(from, v)), 0);

    /// <summary>
    /// Height of the ground at x, compared to that under the body. It is lower where the body died on a bank and x is in the sea.
    /// </summary>
    static float GroundAt(float x) => Water.Floor(x) - ground;

    /// <summary>Seconds until a part that is thrown lands.</summary>
    static float FallTime(Vector2 from, Vector2 v) =>
        (v.Y + Maths.Sqrt(Math.Max(v.Y * v.Y + Math.Max(from.Y, 0) * 2 * GRAVITY, 0))) / GRAVITY;

    /// <summary>
    /// The wall that a thrown part will hit before it lands: x of the wall's face, and 1; (0, 0) if there is none.
    /// </summary>
    static Vector2 Bounce(Vector2 from, Vector2 v)
    {
        if (walls.Count == 0 || Math.Abs(v.X) < 0.5f) return default;
        float lands = FallTime(from, v) + 0.05f, dir = v.X >= 0 ? 1 : -1, nearest = float.PositiveInfinity;
        Vector2 found = default;
        foreach (var wall in walls)
        {
            float face = wall.X - dir * Wall.HALF_W, far = dir * (face - from.X), t = far / Math.Abs(v.X);
            if (far < 0 || far >= nearest || t > lands) continue;
            bool over = from.Y + v.Y * t - GRAVITY / 2 * t * t >= wall.Y;
            if (over) continue;
            (nearest, found) = (far, new(face, 1));
        }
        return found;
    }
}
