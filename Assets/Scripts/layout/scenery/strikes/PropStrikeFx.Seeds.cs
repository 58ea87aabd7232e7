using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// The spore stalk's bulbs swell, burst, and puff a cloud over the hero's hull; the blight shoots seeds at it from its big pods.
// All places count from the prop's foot, heroX too.
public static partial class PropStrikeFx
{
    /// <summary>All spores, and how many of them come from the top bulb.</summary>
    const int SPORES = 96, TOP_SPORES = 60;

    /// <summary>Number of seeds that the blight shoots.</summary>
    const int SEEDS = 30;

    /// <summary>Seconds until the bulbs burst.</summary>
    const float BULBS_BURST = 0.4f;

    /// <summary>Seconds for which spores hang in the air around the hull.</summary>
    const float SPORE_DRIFT = 0.9f;

    /// <summary>Gravity on the seeds, in pixels per second squared.</summary>
    const float SEED_FALL = -520;

    static readonly Color32 PALE_SPORE = new(232, 200, 236);
    static readonly Vector2[] BIG_PODS = [.. BlightPods.Where(pod => pod.Z > 2).Select(pod => new Vector2(pod.X, pod.Y))];

    static void Spores(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 12, from: 0.05f, to: BULBS_BURST), 0);
        float swell = Ease.Smooth(t / 0.38f) * (1 - Ease.Smooth((t - BULBS_BURST) / 0.15f));
        float flicker = 0.8f + 0.2f * Maths.Sin(40 * t);
        foreach (var bulb in SporeBulbs) pen.Glow(bulb.X, bulb.Y, bulb.Z + 3, Vein[3], flicker * swell * 0.55f);
        for (int n = 0; n < SPORES; n++) Spore(t, heroX, pen, new(seed, n));
        for (int side = -1; side <= 1; side++) SporeCloud(t, heroX, pen, side);
    }

    /// <summary>Draws one of three clouds that drift from the top bulb to the hull.</summary>
    /// <param name="side">The cloud's place there: −1 left, 0 in the middle, 1 right.</param>
    static void SporeCloud(float t, float heroX, Pen pen, int side)
    {
        if (!During(t, BULBS_BURST + 0.04f * (side + 1), SPORE_DRIFT, out float share)) return;
        var top = SporeBulbs[0];
        float way = Ease.OutCubic(1.6f * share);
        float x = Maths.Lerp(top.X, heroX + 14 * side, way), y = Maths.Lerp(top.Y, HIT_Y + 6 - 8 * share, way);
        pen.Glow(x, y, 6 + 8 * share, Vein[2], (1 - share) * 0.45f);
    }

    /// <summary>Draws a spore, which flies from its bulb to the hull and then drifts down.</summary>
    static void Spore(float t, float heroX, Pen pen, Luck luck)
    {
        int n = luck.Particle;
        float age = t - BULBS_BURST - 0.06f * luck[0], flight = luck.Between(0.32f, 0.58f, roll: 4), drift = age - flight;
        if (age < 0 || drift > SPORE_DRIFT) return;
        var bulb = SporeBulbs[n < TOP_SPORES ? 0 : (n - TOP_SPORES) % (SporeBulbs.Length - 1) + 1];
        Vector2 outward = Maths.Direction(2 * Maths.PI * luck[1]), from = new Vector2(bulb.X, bulb.Y) + bulb.Z * outward;
        Vector2 goal = new(heroX + luck.Across(56, roll: 2), HULL_LO + 34 * luck[3]);
        var at = drift < 0
            ? Maths.Bezier(from, from + 16 * outward, goal, Ease.OutCubic(age / flight))
            : goal + new Vector2(2 * Maths.Sin(5 * drift + n), -10 * drift);
        float alpha = 1 - Ease.InCubic(drift / SPORE_DRIFT);
        pen.Dot(at.X, at.Y, (n % 3) switch { 0 => Vein[2], 1 => Vein[3], _ => PALE_SPORE }, alpha);
        if (n % 3 == 1) pen.Dot(at.X + 1, at.Y, Vein[3], alpha);
    }

    static void Blight(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 12, from: 0, to: 0.36f), 0);
        float glow = Ease.Smooth(t / 0.34f) * (1 - Ease.Smooth((t - 0.42f) / 0.18f)) * 0.7f;
        foreach (var pod in BlightPods) pen.Glow(pod.X, pod.Y, pod.Z + 2.5f, Vein[4], glow);
        for (int n = 0; n < SEEDS; n++) DrawSeed(t, heroX, pen, new(seed, n));
    }

    /// <summary>Draws one of the blight's seeds: it flies, splashes, and every other one drips.</summary>
    static void DrawSeed(float t, float heroX, Pen pen, Luck luck)
    {
        float starts = luck.Between(0.34f, 0.46f, roll: 1), flight = luck.Between(0.2f, 0.34f, roll: 2), lands = starts + flight;
        var pod = luck.Among(BIG_PODS, roll: 0);
        var goal = new Vector2(heroX + luck.Across(44, roll: 3), HULL_LO + luck.Between(2, 28, roll: 4));
        if (During(t, starts, flight, out _)) FlyingSeed(pen, pod, goal, flight, t - starts);
        int n = luck.Particle;
        pen.Bits(luck.Seed, first: 200 + 4 * n, n: 4, goal, t, t0: lands, spread: 70, up: 60, life: 0.26f, SAP, SEED_FALL);
        if (n % 2 == 0 && During(t, lands, 0.5f, out float drip)) pen.Dot(goal.X, goal.Y - 14 * drip, Vein[2], 1 - drip);
    }

    /// <summary>Draws a seed in the air: four pixels in a square, and a faint one behind it.</summary>
    static void FlyingSeed(Pen pen, Vector2 pod, Vector2 goal, float flight, float age)
    {
        Vector2 speed = Aim(pod, goal, SEED_FALL, flight), at = Fly(pod, speed, SEED_FALL, age);
        bool falls = speed.Y + SEED_FALL * age < 0;
        for (int i = 0; i < 4; i++) pen.Dot(at.X + i % 2, at.Y + i / 2, Vein[3 + i / 2 - i % 2]);
        pen.Dot(at.X, falls ? at.Y + 2 : at.Y - 1, Vein[2], 0.7f);
    }
}
