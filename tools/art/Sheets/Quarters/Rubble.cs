using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What lies around ruined houses.</summary>
static class Rubble
{
    static Ramp Stone => MegapolisRamps.Concrete;

    public static readonly Sheet[] All =
    [
        Chunk("l0", 52, 40, 1), Chunk("l1", 60, 34, 2), Chunk("m0", 32, 24, 3), Chunk("m1", 36, 20, 4), Chunk("m2", 28, 26, 5),
        Chunk("s0", 14, 10, 6), Chunk("s1", 18, 9, 7), Chunk("s2", 12, 12, 8),
        .. Two("slab", 74, 36, (c, i) => { c.Paint(Slab(V(-35, 0), V(-33, 7), V(i == 0 ? 26 : 10, 33), V(34, 28), V(30, 18), V(-8, 0)), Stone, 0, Join.Deep); Iron(c, V(30, 26), 3); }),
        .. Two("beam", 66, 34, (c, i) => { c.Paint(Capsule(V(-29, 4), V(26, i == 0 ? 27 : 14), 3.6f).Flat(), i == 0 ? Ramp.Copper : Stone, 0, Join.Deep); Iron(c, V(26, i == 0 ? 27 : 14), 2); }),
        .. Two("comb", 50, 38, (c, i) =>
        {
            c.Paint(Slab(V(-22, 0), V(-18, 24 + i * 8), V(-6, 34), V(14, 30 - i * 8), V(23, 12), V(20, 0)), Ramp.Rock, 0, Join.Deep);
            c.Paint(Slab(V(-10, 8), V(-10, 18), V(-4, 24), V(6, 22), V(8, 12), V(2, 5)), Ramp.Hose, 0, Join.Deep);
        }),
        .. Two("pipe", 44, 22, (c, i) => { c.Paint(Relic.Roll(-20, 0, 36, 14 + i * 4), i == 0 ? Ramp.Copper : Ramp.Steel, 0, Join.Deep); c.Paint(Ball(V(16, 7 + i * 2), 3, 7 + i * 2), Ramp.Hose, 0, Join.Deep); }),
        Of("cable", 48, 12, c => { for (int i = 0; i < 3; i++) c.Line(V(-22 + i * 5, 8 - i), V(6 + i * 7, 9), Relic.Wire, 1 + i, 3 - i * .5f); }),
        Of("crate", 26, 24, c => { c.Paint(Box(-11, 0, 22, 20), Ramp.Bark, 0, Join.Deep); c.Line(V(-9, 2), V(8, 17), Ramp.Bark, 1); c.Seam(V(-11, 10), V(10, 10)); }),
        Of("barrel", 20, 26, c => { c.Paint(Drum(-8, 0, 16, 22), Ramp.Valve, -1, Join.Deep); c.Seam(V(-8, 7), V(7, 7)); c.Seam(V(-8, 15), V(7, 15)); }),
        Of("glass", 24, 10, c => { for (int i = 0; i < 4; i++) c.Paint(Slab(V(-10 + i * 5, 0), V(-8 + i * 5, 4 + i * 3 % 5), V(-5 + i * 5, 0)), Ramp.Glass, i % 2, Join.None); }),
        Of("dish", 40, 28, c => { c.Paint(Ball(V(0, 12), 17, 9).Turned(V(0, 12), .5f), Ramp.Light, 0, Join.Deep); c.Line(V(0, 12), V(9, 23), Ramp.Steel, 3); }),
        Of("head", 30, 30, c => { c.Paint(Ball(V(0, 12), 12, 13), Stone, 0, Join.Deep); c.Paint(Capsule(V(-6, 15), V(-3, 15), 1.6f), Ramp.Hose, 0, Join.None); c.Paint(Capsule(V(4, 15), V(7, 15), 1.6f), Ramp.Hose, 0, Join.None); c.Seam(V(-4, 6), V(5, 6)); }),
        Of("chair", 24, 30, c => { c.Line(V(-8, 0), V(-6, 12), Ramp.Steel, 3); c.Line(V(7, 0), V(5, 12), Ramp.Steel, 3); c.Paint(Box(-8, 11, 16, 4), Ramp.Cloth, -1, Join.Deep); c.Paint(Slab(V(-9, 14), V(-11, 27), V(-7, 27), V(-5, 14)), Ramp.Cloth, -1, Join.Deep); }),
        .. from size in (int[])[0, 1, 2]
           from kind in (int[])[0, 1]
           select Of($"mound_{size}_{kind}", 76 + size * 44, 20 + size * 13, c => Mound(c, 36 + size * 22, 15 + size * 12, size * 2 + kind)),
    ];

    static Sheet Of(string name, int w, int h, Action<Canvas> paint) => new("rub_" + name, w, h, 1, (w / 2, 0), (c, _) => paint(c), half: w % 2 != 0);
    static IEnumerable<Sheet> Two(string name, int w, int h, Action<Canvas, int> paint) => ((int[])[0, 1]).Select(i => Of($"{name}_{i}", w, h, c => paint(c, i)));

    static Sheet Chunk(string name, int w, int h, int seed) => Of("chunk_" + name, w, h, c => Broken(c, w - 4, h - 3, seed));

    static void Broken(Canvas c, float w, float h, int seed)
    {
        float N(int i) => .7f + Noise.Hash(i, seed, 1061) * .3f;
        c.Paint(Slab(V(-w / 2, 0), V(-w / 2 * N(1), h * .6f * N(2)), V(-w * .2f, h * N(3)), V(w * .22f, h * N(4)), V(w / 2 * N(5), h * .5f), V(w / 2, 0)), Stone, 0, Join.Deep);
        c.Paint(Slab(V(w * .05f, 0), V(w * .22f, h * N(4)), V(w / 2 * N(5), h * .5f), V(w / 2, 0)), Stone, -1, Join.None);
        if (w > 20) Iron(c, V(w * .2f, h * .8f), 2);
    }

    /// <summary>The ends of its reinforcement.</summary>
    static void Iron(Canvas c, Vector2 at, int count)
    {
        for (int i = 0; i < count; i++) c.Line(at - V(0, i * 4), at + V(5, 3 - i * 5), Ramp.Copper, 2);
    }

    static void Mound(Canvas c, float half, float high, int seed)
    {
        for (int i = 0; i < 22 + high; i++)
        {
            float x = (Noise.Hash(i, 1, 1071 + seed) * 2 - 1) * half * .92f, top = high * (1 - MathF.Pow(MathF.Abs(x) / half, 1.6f)), s = 2.4f + Noise.Hash(i, 2, 1071 + seed) * high * .16f;
            MegapolisGround.Chunk(c, V(x * .94f, Math.Max(s, top * (1 - i / (22 + high)))), s, i % 5 == 0 ? MegapolisRamps.Brick : i % 3 == 0 ? Ramp.Rock : Stone, 0);
        }
    }
}
