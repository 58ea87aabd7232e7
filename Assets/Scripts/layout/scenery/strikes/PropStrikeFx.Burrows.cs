using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// Eyes blink in the nearest burrow; then a shade leaps out, bites the hull, and dives back.
public static partial class PropStrikeFx
{
    enum Pose { Leap, Open, Bite }

    /// <summary>When it leaps, is at the hull, snaps, lets go, and is underground again.</summary>
    const float LEAPS = 0.22f, GAPES = 0.38f, SNAPS = 0.41f, LETS_GO = 0.47f, DIVED = 0.66f;

    /// <summary>Pixels: the height of a hole whose shade has its plain size, and how deep a shade dives.</summary>
    const float PLAIN_HOLE = 9, DIVE = 12;

    static Color32 Shadow => PropStrikeKit.Shadow;

    static void Burrows(float t, float hx, Pen pen, int seed)
    {
        var hole = Nearest(BurrowHoles, hx).Value;
        int way = Maths.Side(hx - hole.X);
        float size = hole.Y / PLAIN_HOLE, x = hx - (HULL_W + 3) * way, y = HULL_LO + 10;
        Vector2 teeth = new(x + (7 * size + 2) * way, y + 1), mouth = new(hole.X, 2);

        if (t is < 0.06f or >= 0.1f and < LEAPS or >= 0.7f and < 0.76f)
        {
            float eyeY = Math.Max(2, MathF.Floor(0.45f * hole.Y));
            pen.Dot(hole.X - 2, eyeY, White);
            pen.Dot(hole.X + 2, eyeY, V[4]);
        }
        pen.Bits(seed, 400, 6, mouth, t, LEAPS, spread: 50, up: 70, life: 0.3f, EARTH, lit: true);
        pen.Bits(seed, 410, 4, mouth, t, 0.63f, spread: 40, up: 50, life: 0.25f, EARTH.AsSpan(..2), lit: true);

        bool eyes = t is not (>= 0.29f and < 0.31f or >= 0.53f and < 0.56f);
        if (During(t, LEAPS, GAPES - LEAPS, out float q))
            Shade(pen, Maths.Smooth(hole.X, x, q), q * y + 14 * Maths.Sin(Maths.PI * q), way, Pose.Leap, size, eyes);
        else if (During(t, LETS_GO, DIVED - LETS_GO, out q))
            Shade(pen, Maths.Smooth(x, hole.X, q), Maths.Lerp(y, -DIVE, q) + 12 * Maths.Sin(Maths.PI * q), -way, Pose.Leap, size, eyes);
        else if (t is >= GAPES and < LETS_GO)
        {
            bool tugs = t is >= SNAPS and < 0.44f && Maths.FloorInt(60 * t) % 2 == 1;
            Shade(pen, tugs ? x + way : x, y, way, t < SNAPS ? Pose.Open : Pose.Bite, size, eyes: true);
            if (During(t, SNAPS, 0.09f, out float flash)) pen.Star(teeth.X, teeth.Y, flash < 0.4f ? 3 : 2, 1 - flash);
        }
        pen.Bits(seed, 420, 4, teeth, t, SNAPS, spread: 50, up: 40, life: 0.2f, [V[4], White]);
    }

    /// <summary>A black blob with ears and a tail, that looks the way f: long in a leap, round in a bite.</summary>
    static void Shade(Pen pen, float cx, float cy, int f, Pose mode, float s, bool eyes)
    {
        var half = new Vector2(8, 5) * s * mode switch { Pose.Leap => new(1.3f, 0.75f), Pose.Open => new(1, 1.12f), _ => new Vector2(0.9f, 1.15f) };
        int x = Maths.FloorInt(cx + 0.5f), y = Maths.FloorInt(cy + 0.5f), reach = Maths.CeilInt(half.X), high = Maths.CeilInt(half.Y);
        ShadeBody(pen, x, y, f, half, gape: mode == Pose.Open ? (int)(0.6f * half.X) : 0);

        if (mode == Pose.Bite)
            for (int i = 0; i < 3; i++) Mark(reach - i, 0, i == 1 ? Shadow : Tooth);

        // Ears, tail, legs.
        Mark(-0.35f * half.X, high, Shadow);
        Mark(-0.35f * half.X, high + 1, Shadow);
        Mark(-0.05f * half.X, high, Shadow);
        for (int i = 0; i < 3; i++) Mark(-reach - 1 - i, i / 2, Shadow, 0.58f - 0.22f * i);
        if (mode == Pose.Leap)
        {
            Mark(0.5f * half.X, -high, Shadow);
            Mark(-0.6f * half.X, -high, Shadow);
        }
        if (!eyes) return;
        int eyeAhead = (int)(0.45f * half.X), eyeUp = Math.Max(1, (int)(0.3f * half.Y));
        Mark(eyeAhead, eyeUp, White);
        Mark(eyeAhead - 2, eyeUp, V[4]);

        void Mark(float ahead, int up, Color32 color, float alpha = 1) => pen.Dot(x + f * (int)ahead, y + up, color, alpha);
    }

    /// <param name="gape">Pixels by which the mouth cuts into it.</param>
    static void ShadeBody(Pen pen, int x, int y, int f, Vector2 half, int gape)
    {
        int reach = Maths.CeilInt(half.X), high = Maths.CeilInt(half.Y);
        for (int i = -high; i <= high; i++)
            for (int j = -reach; j <= reach; j++)
            {
                if (!Inside(j, i)) continue;
                if (!InMouth(j, i)) pen.Dot(x + j, y + i, Inside(j, i + 1) ? Shadow : ShadowRim);
                else if (!InMouth(j, i + 1) || !InMouth(j, i - 1)) pen.Dot(x + j, y + i, (x + j + y + i) % 2 == 0 ? Tooth : Shadow);
            }

        bool Inside(int dx, int dy) => (new Vector2(dx, dy) / half).LengthSquared() <= 1;
        bool InMouth(int dx, int dy) => reach - dx * f is var deep && deep < gape && Math.Abs(dy) <= deep / 2;
    }
}
