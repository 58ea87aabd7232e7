using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// A swarm pours out of the hive's holes, circles the hull, stings, and goes home.
public static partial class PropStrikeFx
{
    const int INSECTS = 36, STINGS = 7;

    static void Hive(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, 16, 0, 0.32f), 0);
        float glow = Ease.Smooth(t / 0.28f) * (1 - Ease.Smooth((t - 0.5f) * 4)) * 0.8f;
        foreach (var hole in HiveHoles) pen.Glow(hole.X, hole.Y, 3.2f, V[3], glow);
        for (int n = 0; n < INSECTS; n++) Insect(t, new(hx, HIT_Y), pen, new(seed, n));
        for (int n = 0; n < STINGS; n++)
        {
            var r = new Luck(seed, 100 + n);
            if (During(t, r.Between(0, 0.52f, 0.85f), 0.1f, out float u))
                pen.Star(hx + r.Within(1, 44), HULL_LO + r.Between(2, 2, 26), u > 0.5f ? 1 : 2, 1 - u);
        }
    }

    /// <param name="r">The insect's random numbers. Each question has a number: r[0] is the hole from which it comes.</param>
    static void Insect(float t, Vector2 hull, Pen pen, Luck r)
    {
        float starts = r.Between(1, 0.12f, 0.4f), arrives = starts + r.Between(2, 0.22f, 0.34f);
        float leaves = r.Between(3, 0.95f, 1.2f), home = leaves + r.Between(4, 0.28f, 0.42f);
        if (t < starts || t >= home) return;

        float angle = 2 * Maths.PI * r[7], spin = r.Between(8, 7, 12) * (r[9] >= 0.5f ? -1 : 1);
        Vector2 hole = r.Among(0, HiveHoles), radii = new(r.Between(5, 18, 28), r.Between(6, 10, 18));
        var p = hull + radii * Maths.Direction(angle + spin * (Math.Clamp(t, arrives, leaves) - arrives));
        Vector2 over = new((hole.X + p.X) / 2, Math.Max(hole.Y, p.Y));
        if (t < arrives)
        {
            var bend = over + new Vector2(r.Within(10, 30), r.Between(11, 14, 34));
            p = Maths.Bezier(hole, bend, p, Ease.Smooth(Fade(t, starts, arrives)));
        }
        else if (t >= leaves) p = Maths.Bezier(p, over + new Vector2(0, 18), hole, Ease.Smooth(Fade(t, leaves, home)));

        int n = r.Particle, face = Maths.Cos(angle + spin * t) > 0 ? 1 : -1;
        float x = p.X + Buzz(37 * t + n), y = p.Y + Buzz(29 * t + 1.7f * n);
        bool wingAhead = Maths.Repeat(18 * t + r[12], 1) < 0.5f;
        pen.Dot(x, y, Bug, lit: true);
        pen.Dot(x - face, y, Bug, lit: true);
        pen.Dot(wingAhead ? x + face : x, y + 1, n % 3 == 0 ? Wing : V[4]);
    }

    static int Buzz(float phase) => Maths.Sin(phase) > 0.6f ? 1 : 0;
}
