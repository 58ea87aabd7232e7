using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The dead forest. What stands in front is painted whole; what stands in the fog is little more than an outline.</summary>
static class DeadWood
{
    public static readonly Sheet[] All =
    [
        Of("forest_tree", 460, 290, 10, (c, i) => Tree(c, i, 250 - i * 7 % 50, 15, Ramp.Bark, true)),
        Of("forest_shrub", 320, 120, 5, (c, i) => Shrub(c, i, 96, Ramp.Bark)),
        Of("forest_far", 440, 330, 10, (c, i) => Tree(c, i + 20, 300 - i * 11 % 70, 11, Ramp.Rock, false), false),
        Of("forest_far2", 440, 330, 10, (c, i) => Tree(c, i + 40, 290 - i * 13 % 90, 9, Ramp.Rock, false), false),
        Of("forest_farshrub", 320, 130, 8, (c, i) => Shrub(c, i + 60, 110, Ramp.Rock), false),
        Of("forest_mid", 160, 200, 24, Middle, false),
        Of("forest_mid_fog", 160, 200, 24, (c, i) => { Middle(c, i); c.Become(Ramp.Ivory); Flat(c); }, false),
    ];

    static Sheet Of(string name, int w, int h, int frames, Action<Canvas, int> paint, bool outlined = true) =>
        new(name, w, h, frames, (w / 2, 2), paint, outlined: outlined);

    /// <summary>All in the palest tone: the game tints it.</summary>
    static void Flat(Canvas c)
    {
        for (int x = -80; x < 80; x++)
            for (int y = -2; y < 198; y++)
                if (c.Has(V(x, y))) c.Dot(x, y, Ramp.Ivory, 4);
    }

    static void Middle(Canvas c, int i)
    {
        if (i < 8) Spruce(c, i, 120 + i * 23 % 70);
        else if (i < 16) Rock(c, i);
        else Shrub(c, i + 80, 44, Ramp.Bark, 26);
    }

    static void Tree(Canvas c, int seed, float high, float thick, Ramp ramp, bool near)
    {
        float lean = (Noise.Hash(seed, 1, 1101) - .5f) * .26f;
        for (int i = 0; near && i < 6; i++)
        {
            float x = -34 + i * 13.6f;
            c.Paint(DesertForms.Horn(V(x * .12f, 16), V(x * .5f, 7), V(x, -1), thick * .5f, 1), ramp, i % 2 - 1, Join.Deep);
        }
        Limb(c, V(0, -1), MathF.PI / 2 + lean, high * .36f, thick, seed, 0, ramp, near);
        if (!near) return;
        for (int i = 0; i < 5; i++) c.Seam(V(-thick * .5f + i * thick * .26f, 8 + i * 5), V(-thick * .4f + i * thick * .24f, 34 + i * 8));
        if (seed % 3 != 1) return;
        c.Paint(Ball(V(1, 54), thick * .4f, thick * .62f), Ramp.Hose, 0, Join.Deep);
        foreach (int x in (int[])[-2, 2]) c.Dot(x, 55, Ramp.Hazard, 3);
    }

    /// <summary>A limb bends, thins and forks; its last twigs are single lines.</summary>
    static void Limb(Canvas c, Vector2 from, float angle, float length, float thick, int seed, int depth, Ramp ramp, bool near)
    {
        float Chance(int k) => Noise.Hash(seed * 31 + depth * 7 + (int)from.X, k + (int)from.Y, 1102);
        float bent = angle + (Chance(1) - .5f) * .5f;
        Vector2 bend = from + V(MathF.Cos(angle), MathF.Sin(angle)) * length * .5f, tip = bend + V(MathF.Cos(bent), MathF.Sin(bent)) * length * .5f;
        if (thick < 1.5f)
        {
            c.Line(from, bend, near ? Relic.Wire : ramp, 2);
            c.Line(bend, tip, near ? Relic.Wire : ramp, 2);
        }
        else c.Paint(DesertForms.Horn(from, bend, tip, thick, thick * .62f), ramp, near ? 0 : -1, near ? Join.Deep : Join.None);
        if (depth > 5 || length < 7) return;
        int forks = depth == 0 ? 3 : 2;
        for (int i = 0; i < forks; i++)
        {
            float spread = (i - (forks - 1) / 2f) * (forks == 3 ? .62f : .86f) + (Chance(i + 3) - .5f) * .4f;
            float turned = bent + spread, upright = float.Lerp(turned, MathF.PI / 2, .12f);
            Limb(c, tip, upright, length * (.62f + Chance(i + 6) * .2f), thick * .6f, seed + i * 5, depth + 1, ramp, near);
        }
        if (depth is > 0 and < 4 && Chance(9) > .5f) Limb(c, bend, angle + (Chance(10) > .5f ? .9f : -.9f), length * .4f, thick * .34f, seed + 3, depth + 2, ramp, near);
    }

    static void Shrub(Canvas c, int seed, float high, Ramp ramp, float half = 46)
    {
        for (int i = 0; i < 9; i++)
        {
            float x = (i / 8f - .5f) * half, angle = MathF.PI / 2 - x / half * 1.5f + (Noise.Hash(i, seed, 1111) - .5f) * .3f;
            Limb(c, V(x * .5f, -1), angle, high * (.26f + Noise.Hash(i, seed, 1112) * .14f), 2.6f, seed + i * 11, 3, ramp, ramp == Ramp.Bark);
        }
    }

    /// <summary>A spruce that has lost most of its needles.</summary>
    static void Spruce(Canvas c, int seed, float high)
    {
        c.Paint(Capsule(V(0, -2), V(0, high - 6), 3, .8f), Ramp.Bark, -1, Join.None);
        for (float y = high - 4; y > 18; y -= 5)
            foreach (int side in (int[])[-1, 1])
            {
                float reach = (high - y) * .3f * (.5f + Noise.Hash((int)y, side + seed * 3, 1121)) + 3;
                if (Noise.Hash((int)y, side + seed * 5, 1122) < .16f) continue;
                var tip = V(side * Math.Min(reach, 70), y - reach * .36f);
                c.Line(V(0, y), tip, Ramp.Bark, 2);
                for (float t = .25f; t < 1; t += .13f)
                    c.Line(V(0, y) + (tip - V(0, y)) * t, V(0, y) + (tip - V(0, y)) * t - V(-side, 2 + Noise.Hash((int)y, (int)(t * 50), seed) * 4), Ramp.Olive, side < 0 ? 2 : 1);
            }
    }

    static void Rock(Canvas c, int seed)
    {
        for (int i = 0; i < 4; i++)
        {
            float s = 12 + Noise.Hash(i, seed, 1131) * 17;
            Cave.Boulder(c, V((Noise.Hash(i, seed, 1132) - .5f) * 76, s * .4f), s * 1.3f, s, seed * 4 + i);
        }
    }
}
