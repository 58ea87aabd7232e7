using static Tarnwel.Art.Form;
using static Tarnwel.Art.DesertRamps;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>What the dunes give back for a while.</summary>
static class DesertRelics
{
    public static readonly Sheet[] All =
    [
        Still("bones", 190, 96, c =>
        {
            DesertDecor.Cage(c, V(-60, 0), 10, 13, 76, 4, Bone);
            for (int i = 0; i < 13; i++) c.Paint(Ball(V(-74 + i * 12, 7 + MathF.Sin(i * .3f) * 4), 6, 5), Bone, 0, Join.Deep);
            Dune(c, -95, -40, 60, 13);
            Dune(c, 20, 70, 95, 10);
        }),
        Still("spine", 300, 84, c =>
        {
            for (int i = 0; i < 22; i++)
            {
                var at = V(-134 + i * 12.6f, 22 + 34 * MathF.Sin(i / 21f * MathF.PI * 1.5f + .2f));
                c.Paint(Slab(at + V(-3, 4), at + V(-9, 20), at + V(3, 5)), Bone, -1, Join.Deep);
                c.Paint(Pod(at, 7.6f, 7, 3), Bone, 0, Join.Deep);
            }
            Dune(c, -150, -110, -60, 12);
            Dune(c, 16, 92, 150, 34);
        }),
        Still("coral", 140, 92, c =>
        {
            for (int i = 0; i < 11; i++)
            {
                float x = -54 + i * 10.8f, h = 40 + Noise.Hash(i, 1, 1211) * 44;
                Ramp ramp = i % 3 == 0 ? Bone : i % 3 == 1 ? Ramp.Flesh : Clay;
                c.Paint(DesertForms.Horn(V(x * .5f, 0), V(x, h * .5f), V(x * 1.08f, h), 5, 2.4f), ramp, 0, Join.Deep);
                foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(V(x * .9f, h * .56f), V(x * .9f + s * 8, h * .8f), 2.6f, 2), ramp, 0, Join.Deep);
            }
            Dune(c, -70, -20, 70, 12);
        }),
        Still("worm_trap", 150, 96, c =>
        {
            foreach (int s in (int[])[-1, 1])
            {
                c.Paint(DesertForms.Horn(V(s * 30, 0), V(s * 84, 40), V(s * 26, 88), 7, 4), Ramp.Steel, 0, Join.Deep);
                for (int i = 0; i < 6; i++) c.Paint(Slab(V(s * (54 - i * 3), 26 + i * 10), V(s * (40 - i * 3), 30 + i * 10), V(s * (54 - i * 3), 33 + i * 10)), Ramp.Light, 0, Join.Deep);
            }
            c.Paint(Drum(-12, 0, 24, 26), Ramp.Valve, 0, Join.Deep);
            c.Paint(Pod(V(0, 28), 15, 5, 3), Ramp.SteelDark, 0, Join.Deep);
            Rust(c, 1251, .4f);
            Dune(c, -75, -40, 10, 12);
            Dune(c, 0, 44, 75, 10);
        }),
        Still("antlion", 168, 64, c =>
        {
            Dune(c, -84, -44, 0, 26);
            Dune(c, -10, 50, 84, 22);
            c.Paint(Pod(V(-2, 8), 26, 11, 2), Umber, 0, Join.Deep);
            foreach (int s in (int[])[-1, 1])
            {
                c.Paint(DesertForms.Horn(V(s * 9, 6), V(s * 40, 34), V(s * 8, 60), 5, 1), NightRamps.Shell, 1, Join.Deep);
                for (int i = 0; i < 3; i++) c.Paint(Slab(V(s * (25 - i), 26 + i * 9), V(s * (15 - i), 31 + i * 9), V(s * (25 - i), 32 + i * 9)), Ramp.Ivory, 0, Join.None);
            }
            Dune(c, -40, -8, 40, 8);
        }),
        Still("bunker_scope", 150, 70, c =>
        {
            c.Paint(Pod(V(0, 6), 60, 34, 2.6f).And(Box(-75, 0, 150, 70)), MegapolisRamps.Concrete, 0, Join.Deep);
            c.Paint(Box(-34, 16, 44, 7), Ramp.Hose, 0, Join.Deep);
            c.Paint(Capsule(V(26, 30), V(26, 62), 3), Ramp.Steel, 0, Join.Deep);
            c.Paint(Slab(V(22, 56), V(22, 67), V(42, 66), V(42, 57)), Ramp.Steel, 0, Join.Deep);
            c.Paint(Ball(V(42, 61), 3, 4), Ramp.Glass, 1, Join.Deep);
            GiantRelics.Cracks(c, 1261, V(-24, 38));
            Dune(c, -75, -36, 40, 18);
            Dune(c, 10, 50, 75, 10);
        }),

        Still("hourglass", 84, 118, c =>
        {
            foreach (int y in (int[])[0, 104]) c.Paint(Pod(V(0, y + 6), 38, 7, 4), Ramp.Copper, 0, Join.Deep);
            foreach (int x in (int[])[-34, 30]) c.Paint(Drum(x, 10, 5, 96), Ramp.Copper, 0, Join.Deep);
            c.Paint(Slab(V(-26, 12), V(-26, 34), V(-5, 57), V(-26, 82), V(-26, 104), V(26, 104), V(26, 82), V(5, 57), V(26, 34), V(26, 12)), Ramp.Glass, -1, Join.Deep);
            c.Paint(Slab(V(-22, 13), V(-15, 24), V(0, 34), V(15, 24), V(22, 13)), Ramp.Hazard, 0, Join.Soft);
            c.Paint(Slab(V(-18, 84), V(-2, 62), V(2, 62), V(18, 84)), Ramp.Hazard, 0, Join.Soft);
            Rust(c, 1271, .2f);
            Dune(c, -42, -30, 16, 9);
        }),
        Live("hourglass", -6, -22, 12, 40, (c, f) => { for (int i = 0; i < 9; i++) c.Dot(i % 2, 12 - (i * 4 + f * 2) % 32, Ramp.Amber, 3 + i % 2); }),

        Still("vaporator", 70, 130, c =>
        {
            c.Paint(Drum(-7, 0, 14, 100), Ramp.Ivory, -1, Join.Deep);
            for (int i = 0; i < 4; i++) c.Paint(Pod(V(0, 44 + i * 17), 20 - i * 2, 4, 3), Ramp.Light, 0, Join.Deep);
            c.Paint(Drum(-14, 0, 28, 22), Ramp.Teal, 0, Join.Deep);
            c.Line(V(0, 100), V(0, 126), Ramp.Steel, 3);
            Rust(c, 1281, .4f);
            Dune(c, -35, -18, 30, 8);
        }),
        Live("vaporator", -14, 4, 28, 20, (c, f) => { Stir.Blink(c, f, V(-6, 14), 1.6f, Ramp.Cyan); Stir.Blink(c, f, V(4, 14), 1.6f, Ramp.Green, "00111100"); }),

        Still("windmill", 110, 150, c =>
        {
            c.Paint(Slab(V(-24, 0), V(-14, 92), V(14, 92), V(24, 0)), Wool, 0, Join.Deep);
            for (int y = 12; y < 90; y += 12) c.Seam(V(-22, y), V(22, y));
            c.Paint(Slab(V(-18, 90), V(0, 112), V(18, 90)), Ramp.Valve, -1, Join.Deep);
            c.Paint(Slab(V(-8, 0), V(-8, 22), V(0, 28), V(8, 22), V(8, 0)), Ramp.Hose, 0, Join.Deep);
            Pane(c, -6, 48, 12, 12, 5);
            Dune(c, -55, -26, 40, 10);
        }),
        Live("windmill", -55, 42, 110, 108, (c, f) => Stir.Rotor(c, f, V(0, 95), 50, 5, Ramp.Cloth, .24f)),

        Still("sundial", 130, 88, c =>
        {
            c.Paint(Pod(V(0, 9), 60, 10, 3), Salt, -1, Join.Deep);
            for (int i = 0; i < 9; i++) c.Paint(Box(-52 + i * 12.4f, 10, 4, 5), Clay, 0, Join.None);
            c.Paint(Slab(V(-22, 15), V(28, 84), V(20, 15)), Ramp.Copper, 0, Join.Deep);
            c.Paint(Slab(V(-4, 20), V(18, 50), V(14, 20)), Ramp.Hose, 0, Join.Soft);
            Dune(c, -65, -46, 0, 7);
        }),
        Live("sundial", 10, 78, 36, 12, (c, f) => Stir.Bird(c, V(27, 82), f)),
    ];

    static void Dune(Canvas c, float left, float crest, float right, float height) => Relic.Sand(c, left, crest, right, height, DesertRamps.Sand);
}
