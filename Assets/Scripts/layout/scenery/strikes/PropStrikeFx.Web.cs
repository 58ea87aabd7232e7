using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The web spits a ball of silk from its hub, which bursts on the hull and runs down it.
public static partial class PropStrikeFx
{
    /// <summary>Seconds until the ball leaves, and for which it flies.</summary>
    const float SPIT_AT = 0.36f, SPIT_TIME = 0.2f;

    /// <summary>Gravity on the ball, in pixels per second squared.</summary>
    const float SPIT_FALL = -300;

    const int TRAIL_DOTS = 14, STRANDS = 16, CLUMPS = 6;

    static Color32 Silk => PropStrikeKit.Silk;

    static void Web(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(0, Jolt(t, 18, 0, 0.35f));
        pen.Glow(WebHub.X, WebHub.Y, 3.5f, SilkHi, Ease.Smooth((t - 0.05f) / 0.28f) * (1 - Fade(t, SPIT_AT, 0.45f)) * 0.8f);

        Vector2 goal = new(hx, HIT_Y + 2), speed = Aim(WebHub, goal, SPIT_FALL, SPIT_TIME);
        if (During(t, SPIT_AT, SPIT_TIME, out _)) SilkBall(pen, Fly(WebHub, speed, SPIT_FALL, t - SPIT_AT));
        for (int n = 0; n < TRAIL_DOTS; n++)
        {
            float flown = 0.014f * n;
            if (!During(t, SPIT_AT + flown, 0.24f, out float age)) continue;
            var (r, p) = (new Luck(seed, 1200 + n), Fly(WebHub, speed, SPIT_FALL, flown));
            pen.Dot(p.X + r.Within(0, 3), p.Y + r.Within(1, 3), SilkHi, 1 - age);
        }
        SilkSplash(t - SPIT_AT - SPIT_TIME, goal, pen, seed);
    }

    static void SilkBall(Pen pen, Vector2 at)
    {
        for (int i = -2; i <= 2; i++)
            for (int j = -2; j <= 2; j++)
                if (Math.Abs(i) + Math.Abs(j) <= 3) pen.Dot(at.X + j, at.Y + i, i < 0 || j > 0 ? Silk : SilkHi);
    }

    /// <param name="t">Seconds since the ball has hit.</param>
    static void SilkSplash(float t, Vector2 at, Pen pen, int seed)
    {
        for (int n = 0; n < STRANDS; n++)
        {
            var r = new Luck(seed, 1000 + n);
            if (!During(t, 0, r.Between(0, 0.4f, 0.6f), out float age)) continue;
            var p = Fly(at, Maths.Direction(2 * Maths.PI * r[1]) * r.Between(2, 50, 120), g: -380, t);
            var along = n % 2 == 0 ? Vector2.UnitX : Vector2.UnitY;
            for (int i = 0; i < 3; i++)
                pen.Dot(p.X + along.X * i, p.Y + along.Y * i, i == 0 ? SilkHi : Silk, 1 - Ease.InCubic(age));
        }
        if (During(t, 0, 0.7f, out float slid))
            for (int n = 0; n < CLUMPS; n++)
            {
                var r = new Luck(seed, 1100 + n);
                float x = at.X + r.Within(0, 30), y = HULL_LO + r.Between(1, 8, 24) - 10 * slid;
                for (int i = 0; i < 4; i++) pen.Dot(x + i % 2, y + i / 2, i < 2 ? Silk : SilkHi, 1 - slid);
            }
        if (During(t, 0, 0.14f, out float flash)) pen.Star(at.X, at.Y, 3, 1 - flash, SilkHi, Silk);
    }
}
