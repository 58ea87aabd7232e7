using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// Eyes blink in the nearest burrow; then a shade leaps out, bites the hull, and dives back.
public static partial class PropStrikeFx
{
    /// <summary>The pictures of a shade; in the leap it pulls its legs in and stretches them by turns.</summary>
    enum Pose { Leap, Reach, Open, Bite, Tug }

    const string SHADE = "burrow_shade";

    /// <summary>
    /// Seconds after the strike began at which the shade leaps, is at the hull, snaps, lets go, and is underground again.
    /// </summary>
    const float LEAPS = 0.22f, GAPES = 0.38f, SNAPS = 0.41f, LETS_GO = 0.47f, DIVED = 0.66f;

    /// <summary>Pixels that a shade dives below the ground, and from its middle forward to its teeth.</summary>
    const float DIVE = 26, JAWS = 20;

    /// <summary>Height of a shade's middle from which its claws are out of the ground.</summary>
    const float CLEAR = 16;

    static void Burrows(float t, float hx, Pen pen, int seed)
    {
        var hole = Nearest(BurrowHoles, hx).Value;
        int way = Maths.Side(hx - hole.X);
        float x = hx - (HULL_W + JAWS - 6) * way, y = HULL_LO + 12;
        Vector2 teeth = new(x + JAWS * way, y + 1), mouth = new(hole.X, 2);

        if (t is < 0.06f or >= 0.1f and < LEAPS or >= 0.7f and < 0.76f)
        {
            float eyeY = Math.Max(2, MathF.Floor(0.45f * hole.Y));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Glow(hole.X + 3 * side, eyeY, 3, V[2], 0.6f);
                pen.Dot(hole.X + 3 * side, eyeY, White);
                pen.Dot(hole.X + 2 * side, eyeY, V[4]);
            }
        }
        pen.Bits(seed, 400, 12, mouth, t, LEAPS, spread: 70, up: 90, life: 0.34f, EARTH, lit: true);
        pen.Bits(seed, 430, 8, mouth, t, 0.6f, spread: 50, up: 60, life: 0.28f, EARTH, lit: true);

        if (During(t, LEAPS, GAPES - LEAPS, out float q))
            Shade(pen, Maths.Smooth(hole.X, x, q), Maths.Lerp(-DIVE / 2, y, q) + 14 * Maths.Sin(Maths.PI * q), way,
                q < 0.5f ? Pose.Leap : Pose.Reach);
        else if (During(t, LETS_GO, DIVED - LETS_GO, out q))
            Shade(pen, Maths.Smooth(x, hole.X, q), Maths.Lerp(y, -DIVE, q) + 12 * Maths.Sin(Maths.PI * q), -way,
                q < 0.5f ? Pose.Reach : Pose.Leap);
        else if (t is >= GAPES and < LETS_GO)
        {
            bool tugs = Maths.FloorInt(60 * t) / 2 % 2 == 1;
            Shade(pen, x, y, way, t < SNAPS ? Pose.Open : tugs ? Pose.Tug : Pose.Bite);
            if (During(t, SNAPS, 0.09f, out float flash)) pen.Star(teeth.X, teeth.Y, flash < 0.4f ? 5 : 3, 1 - flash);
        }
        pen.Bits(seed, 420, 8, teeth, t, SNAPS, spread: 60, up: 50, life: 0.24f, [V[4], White]);
    }

    /// <summary>Draws a shade with its middle at x and y, looking to a side.</summary>
    static void Shade(Pen pen, float x, float y, int way, Pose pose) =>
        pen.Picture(Tex.Pick(Tex.Frames(SHADE), (int)pose), x, y, way, buried: y < CLEAR);
}
