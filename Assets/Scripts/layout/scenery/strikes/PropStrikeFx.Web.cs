using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The web spits a ball of silk from its hub, which bursts on the hero's hull and runs down it.
public static partial class PropStrikeFx
{
    /// <summary>Seconds until the ball leaves, and for which it flies.</summary>
    const float SPIT_AT = 0.36f, SPIT_TIME = 0.2f;

    /// <summary>Gravity on the ball, in pixels per second squared.</summary>
    const float SPIT_FALL = -300;

    const int TRAIL_DOTS = 14, STRANDS = 16, CLUMPS = 6;

    // Without this the bare name would mean a namespace.
    static Color32 Silk => PropStrikeKit.Silk;

    /// <summary>Draws the moment t, in seconds since the strike began, against a hull that is heroX pixels from the web.</summary>
    static void Web(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(0, Jolt(t, hz: 18, from: 0, to: 0.35f));
        float glow = Ease.Smooth((t - 0.05f) / 0.28f) * (1 - Fade(t, SPIT_AT, 0.45f)) * 0.8f;
        pen.Glow(WebHub.X, WebHub.Y, r: 3.5f, SilkHi, glow);

        Vector2 goal = new(heroX, HIT_Y + 2), speed = Aim(WebHub, goal, SPIT_FALL, SPIT_TIME);
        if (During(t, SPIT_AT, SPIT_TIME, out _)) SilkBall(pen, Fly(WebHub, speed, SPIT_FALL, t - SPIT_AT));
        for (int n = 0; n < TRAIL_DOTS; n++)
        {
            float flown = 0.014f * n;
            if (!During(t, SPIT_AT + flown, seconds: 0.24f, out float share)) continue;
            var luck = new Luck(seed, Particle: 1200 + n);
            var at = Fly(WebHub, speed, SPIT_FALL, flown);
            pen.Dot(at.X + luck.Across(3, roll: 0), at.Y + luck.Across(3, roll: 1), SilkHi, 1 - share);
        }
        SilkSplash(t - SPIT_AT - SPIT_TIME, goal, pen, seed);
    }

    /// <summary>Draws the ball: five pixels wide, with cut corners, lit from the upper left.</summary>
    static void SilkBall(Pen pen, Vector2 at)
    {
        for (int up = -2; up <= 2; up++)
            for (int right = -2; right <= 2; right++)
                if (Math.Abs(up) + Math.Abs(right) <= 3) pen.Dot(at.X + right, at.Y + up, up < 0 || right > 0 ? Silk : SilkHi);
    }

    /// <summary>Draws threads that fly off, clumps that slide down the hull, and a flash.</summary>
    /// <param name="since">Seconds since the ball has hit.</param>
    static void SilkSplash(float since, Vector2 at, Pen pen, int seed)
    {
        for (int n = 0; n < STRANDS; n++) Strand(since, at, pen, new(seed, Particle: 1000 + n));
        if (During(since, from: 0, seconds: 0.7f, out float slid))
            for (int n = 0; n < CLUMPS; n++) Clump(slid, at.X, pen, new(seed, Particle: 1100 + n));
        if (During(since, from: 0, seconds: 0.14f, out float flash)) pen.Star(at.X, at.Y, arm: 3, 1 - flash, SilkHi, Silk);
    }

    /// <summary>Draws a flying thread of three pixels, level or upright.</summary>
    static void Strand(float since, Vector2 hit, Pen pen, Luck luck)
    {
        if (!During(since, from: 0, luck.Between(0.4f, 0.6f, roll: 0), out float share)) return;
        var at = Fly(hit, Maths.Direction(2 * Maths.PI * luck[1]) * luck.Between(50, 120, roll: 2), g: -380, since);
        var along = luck.Particle % 2 == 0 ? Vector2.UnitX : Vector2.UnitY;
        for (int i = 0; i < 3; i++, at += along) pen.Dot(at.X, at.Y, i == 0 ? SilkHi : Silk, 1 - Ease.InCubic(share));
    }

    /// <summary>Draws a clump of four pixels.</summary>
    /// <param name="slid">Share of its way down the hull.</param>
    static void Clump(float slid, float hitX, Pen pen, Luck luck)
    {
        float x = hitX + luck.Across(30, roll: 0), y = HULL_LO + luck.Between(8, 24, roll: 1) - 10 * slid;
        for (int i = 0; i < 4; i++) pen.Dot(x + i % 2, y + i / 2, i < 2 ? Silk : SilkHi, 1 - slid);
    }
}
