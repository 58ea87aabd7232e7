using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The hive among the props: a swarm pours out of its glowing holes, circles the hero's hull, stings, and goes home.
public static partial class PropStrikeFx
{
    /// <summary>Number of insects in the swarm, and of the flashes with which they sting.</summary>
    const int INSECTS = 36, STINGS = 7;

    /// <summary>
    /// Draws the moment t, in seconds since the strike began, around a hull that is heroX pixels from the hive.
    /// </summary>
    static void Hive(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 16, from: 0, to: 0.32f), 0);
        // The holes light up within 0.28 seconds, and are dark again from 0.75 on.
        float glow = Ease.Smooth(t / 0.28f) * (1 - Ease.Smooth((t - 0.5f) * 4)) * 0.8f;
        foreach (var hole in HiveHoles) pen.Glow(hole.X, hole.Y, 3.2f, Vein[3], glow);
        for (int n = 0; n < INSECTS; n++) Insect(t, new(heroX, HIT_Y), pen, new(seed, n));
        for (int n = 0; n < STINGS; n++) Sting(t, heroX, pen, new(seed, 100 + n));
    }

    /// <summary>Draws a short flash somewhere on the hull.</summary>
    static void Sting(float t, float heroX, Pen pen, Luck luck)
    {
        if (!During(t, luck.Between(0.52f, 0.85f, roll: 0), seconds: 0.1f, out float share)) return;
        float x = heroX + luck.Across(44, roll: 1), y = HULL_LO + luck.Between(2, 26, roll: 2);
        pen.Star(x, y, arm: share > 0.5f ? 1 : 2, 1 - share);
    }

    /// <summary>Draws an insect: two dark dots and a wing.</summary>
    /// <param name="hull">Middle of the hero's hull, from the hive's foot.</param>
    static void Insect(float t, Vector2 hull, Pen pen, Luck luck)
    {
        // The times at which it leaves its hole, is at the hull, turns home, and is there.
        float starts = luck.Between(0.12f, 0.4f, roll: 1), arrives = starts + luck.Between(0.22f, 0.34f, roll: 2);
        float leaves = luck.Between(0.95f, 1.2f, roll: 3), home = leaves + luck.Between(0.28f, 0.42f, roll: 4);
        if (t < starts || t >= home) return;

        // Its orbit around the hull: radii, and the angle in radians at which it arrives and by which it turns per second.
        Vector2 radii = new(luck.Between(18, 28, roll: 5), luck.Between(10, 18, roll: 6));
        float angle = 2 * Maths.PI * luck[7], spin = luck.Between(7, 12, roll: 8) * (luck[9] >= 0.5f ? -1 : 1);
        var onOrbit = hull + radii * Maths.Direction(angle + spin * (Math.Clamp(t, arrives, leaves) - arrives));

        var hole = luck.Among(HiveHoles, roll: 0);
        // A point halfway between hole and orbit, as high as the higher of them: the paths bend around it.
        Vector2 over = new((hole.X + onOrbit.X) / 2, Math.Max(hole.Y, onOrbit.Y)), at = onOrbit;
        if (t < arrives)
        {
            var bend = over + new Vector2(luck.Across(30, roll: 10), luck.Between(14, 34, roll: 11));
            at = Maths.Bezier(hole, bend, onOrbit, Ease.Smooth(Fade(t, starts, arrives)));
        }
        else if (t >= leaves) at = Maths.Bezier(onOrbit, over + new Vector2(0, 18), hole, Ease.Smooth(Fade(t, leaves, home)));

        int n = luck.Particle, face = Maths.Cos(angle + spin * t) > 0 ? 1 : -1;
        float x = at.X + Buzz(37 * t + n), y = at.Y + Buzz(29 * t + 1.7f * n);
        bool wingAhead = Maths.Repeat(18 * t + luck[12], 1) < 0.5f;
        pen.Dot(x, y, Bug, lit: true);
        pen.Dot(x - face, y, Bug, lit: true);
        pen.Dot(wingAhead ? x + face : x, y + 1, n % 3 == 0 ? Wing : Vein[4]);
    }

    /// <summary>Returns the pixel by which an insect trembles now and then.</summary>
    static int Buzz(float phase) => Maths.Sin(phase) > 0.6f ? 1 : 0;
}
