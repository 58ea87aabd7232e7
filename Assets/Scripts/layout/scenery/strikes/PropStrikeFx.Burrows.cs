using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// Eyes blink in the burrow nearest to the hero; then a shade, a skull with a dark rag of a body, leaps out, bites his hull, and
// dives back. Places are in pixels from the prop.
public static partial class PropStrikeFx
{
    /// <summary>The frames of a shade's sheet, in order. It leaps with its legs pulled in (Leap) or stretched (Reach).</summary>
    enum Pose { Leap, Reach, Open, Bite, Tug }

    const string SHADE = "burrow_shade";

    /// <summary>
    /// Seconds after the strike began at which the shade leaps, is at the hull, snaps, lets go, and is underground again.
    /// </summary>
    const float LEAPS = 0.22f, GAPES = 0.38f, SNAPS = 0.41f, LETS_GO = 0.47f, DIVED = 0.66f;

    /// <summary>Pixels that a shade dives below the ground.</summary>
    const float DIVE = 26;

    /// <summary>Pixels from a shade's middle forward to its teeth.</summary>
    const float JAWS = 20;

    /// <summary>Pixels by which its jaws close over the hull's edge.</summary>
    const float BITES_IN = 6;

    /// <summary>Pixels from the hull's underside up to the middle of a shade that bites.</summary>
    const float BITES_AT = 12;

    /// <summary>Height of a shade's middle from which its claws are out of the ground.</summary>
    const float CLEAR = 16;

    static void Burrows(float t, float heroX, Pen pen, int seed)
    {
        var hole = Nearest(BurrowHoles, heroX).Value;
        int way = Maths.Side(heroX - hole.X);
        Vector2 atHull = new(heroX - (HULL_W + JAWS - BITES_IN) * way, HULL_LO + BITES_AT);
        Vector2 teeth = new(atHull.X + JAWS * way, atHull.Y + 1), mouth = new(hole.X, 2);

        bool peeps = t is < 0.06f or >= 0.1f and < LEAPS or >= 0.7f and < 0.76f;
        if (peeps) Eyes(pen, hole);
        pen.Bits(seed, first: 400, n: 12, mouth, t, t0: LEAPS, spread: 70, up: 90, life: 0.34f, EARTH, lit: true);
        pen.Bits(seed, first: 430, n: 8, mouth, t, t0: 0.6f, spread: 50, up: 60, life: 0.28f, EARTH, lit: true);

        if (During(t, LEAPS, GAPES - LEAPS, out float share))
            Shade(pen, Jump(new(hole.X, -DIVE / 2), atHull, share, arc: 14), way, share < 0.5f ? Pose.Leap : Pose.Reach);
        else if (During(t, LETS_GO, DIVED - LETS_GO, out share))
            Shade(pen, Jump(atHull, new(hole.X, -DIVE), share, arc: 12), -way, share < 0.5f ? Pose.Reach : Pose.Leap);
        else if (t is >= GAPES and < LETS_GO)
        {
            bool tugs = Maths.FloorInt(60 * t) / 2 % 2 == 1;
            Shade(pen, atHull, way, t < SNAPS ? Pose.Open : tugs ? Pose.Tug : Pose.Bite);
            if (During(t, SNAPS, seconds: 0.09f, out float flash)) pen.Star(teeth.X, teeth.Y, flash < 0.4f ? 5 : 3, 1 - flash);
        }
        pen.Bits(seed, first: 420, n: 8, teeth, t, t0: SNAPS, spread: 60, up: 50, life: 0.24f, [Vein[4], White]);
    }

    /// <summary>Draws two glowing eyes in a burrow.</summary>
    static void Eyes(Pen pen, Vector2 hole)
    {
        float y = Math.Max(2, MathF.Floor(0.45f * hole.Y));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Glow(hole.X + 3 * side, y, r: 3, Vein[2], a: 0.6f);
            pen.Dot(hole.X + 3 * side, y, White);
            pen.Dot(hole.X + 2 * side, y, Vein[4]);
        }
    }

    /// <summary>Returns the place on the way of a leap that bends upward by "arc" pixels.</summary>
    static Vector2 Jump(Vector2 from, Vector2 to, float share, float arc) =>
        new(Maths.Smooth(from.X, to.X, share), Maths.Lerp(from.Y, to.Y, share) + arc * Maths.Sin(Maths.PI * share));

    /// <summary>Draws a shade with its middle at a place, looking to a side.</summary>
    static void Shade(Pen pen, Vector2 at, int way, Pose pose) =>
        pen.Picture(Tex.Pick(Tex.Frames(SHADE), (int)pose), at.X, at.Y, way, buried: at.Y < CLEAR);
}
