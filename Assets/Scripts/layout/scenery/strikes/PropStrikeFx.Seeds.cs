using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The spore stalk puffs a cloud over the hull; the blight shoots seeds at it from its big pods.
public static partial class PropStrikeFx
{
    /// <summary>All spores, and how many of them come from the top bulb.</summary>
    const int SPORES = 96, TOP_SPORES = 60;

    /// <summary>Number of seeds that the blight shoots.</summary>
    const int SEEDS = 30;

    /// <summary>Seconds until the bulbs burst, and for which their spores then hang in the air.</summary>
    const float BULBS_BURST = 0.4f, SPORE_DRIFT = 0.9f;

    /// <summary>Gravity on the seeds, in pixels per second squared.</summary>
    const float SEED_FALL = -520;

    static readonly Color32 PALE_SPORE = new(232, 200, 236);
    static readonly Vector2[] BIG_PODS = [.. BlightPods.Where(pod => pod.Z > 2).Select(pod => new Vector2(pod.X, pod.Y))];

    static void Spores(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, 12, 0.05f, BULBS_BURST), 0);
        float swell = Ease.Smooth(t / 0.38f) * (1 - Ease.Smooth((t - BULBS_BURST) / 0.15f));
        float flicker = 0.8f + 0.2f * Maths.Sin(40 * t);
        foreach (var bulb in SporeBulbs) pen.Glow(bulb.X, bulb.Y, bulb.Z + 3, V[3], flicker * swell * 0.55f);
        for (int n = 0; n < SPORES; n++) Spore(t, hx, pen, new(seed, n));

        var top = SporeBulbs[0];
        for (int side = -1; side <= 1; side++)
        {
            if (!During(t, BULBS_BURST + 0.04f * (side + 1), SPORE_DRIFT, out float u)) continue;
            float way = Ease.OutCubic(1.6f * u);
            float x = Maths.Lerp(top.X, hx + 14 * side, way), y = Maths.Lerp(top.Y, HIT_Y + 6 - 8 * u, way);
            pen.Glow(x, y, 6 + 8 * u, V[2], (1 - u) * 0.45f);
        }
    }

    /// <param name="r">The spore's random numbers. Each question has a number: r[0] is how late it starts.</param>
    static void Spore(float t, float hx, Pen pen, Luck r)
    {
        int n = r.Particle;
        float age = t - BULBS_BURST - 0.06f * r[0], flight = r.Between(4, 0.32f, 0.58f), drift = age - flight;
        if (age < 0 || drift > SPORE_DRIFT) return;
        var bulb = SporeBulbs[n < TOP_SPORES ? 0 : (n - TOP_SPORES) % (SporeBulbs.Length - 1) + 1];
        Vector2 outward = Maths.Direction(2 * Maths.PI * r[1]), from = new Vector2(bulb.X, bulb.Y) + bulb.Z * outward;
        Vector2 goal = new(hx + r.Within(2, 56), HULL_LO + 34 * r[3]);
        var p = drift < 0 ? Maths.Bezier(from, from + 16 * outward, goal, Ease.OutCubic(age / flight))
            : goal + new Vector2(2 * Maths.Sin(5 * drift + n), -10 * drift);
        float alpha = 1 - Ease.InCubic(drift / SPORE_DRIFT);
        pen.Dot(p.X, p.Y, (n % 3) switch { 0 => V[2], 1 => V[3], _ => PALE_SPORE }, alpha);
        if (n % 3 == 1) pen.Dot(p.X + 1, p.Y, V[3], alpha);
    }

    static void Blight(float t, float hx, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, 12, 0, 0.36f), 0);
        float glow = Ease.Smooth(t / 0.34f) * (1 - Ease.Smooth((t - 0.42f) / 0.18f)) * 0.7f;
        foreach (var pod in BlightPods) pen.Glow(pod.X, pod.Y, pod.Z + 2.5f, V[4], glow);
        for (int n = 0; n < SEEDS; n++) Pip(t, hx, pen, new(seed, n));
    }

    /// <summary>One of the blight's seeds: it flies, splashes, and every other one drips.</summary>
    static void Pip(float t, float hx, Pen pen, Luck r)
    {
        float starts = r.Between(1, 0.34f, 0.46f), flight = r.Between(2, 0.2f, 0.34f), lands = starts + flight;
        Vector2 pod = r.Among(0, BIG_PODS), goal = new(hx + r.Within(3, 44), HULL_LO + r.Between(4, 2, 28));
        if (During(t, starts, flight, out _))
        {
            Vector2 speed = Aim(pod, goal, SEED_FALL, flight), p = Fly(pod, speed, SEED_FALL, t - starts);
            bool falls = speed.Y + SEED_FALL * (t - starts) < 0;
            for (int i = 0; i < 4; i++) pen.Dot(p.X + i % 2, p.Y + i / 2, V[3 + i / 2 - i % 2]);
            pen.Dot(p.X, falls ? p.Y + 2 : p.Y - 1, V[2], 0.7f);
        }
        pen.Bits(r.Seed, 200 + 4 * r.Particle, 4, goal, t, lands, spread: 70, up: 60, life: 0.26f, SAP, SEED_FALL);
        if (r.Particle % 2 == 0 && During(t, lands, 0.5f, out float u)) pen.Dot(goal.X, goal.Y - 14 * u, V[2], 1 - u);
    }
}
