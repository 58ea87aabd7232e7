using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>Things far too large, and what is left of statues: nobody remembers for whom.</summary>
static class GiantRelics
{
    static Ramp Stone => MegapolisRamps.Concrete;

    public static readonly Sheet[] All =
    [
        Still("anchor", 120, 114, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), -.32f), ramp, shift, Join.Deep);
            On(DesertForms.Horn(V(-2, 8), V(-38, 6), V(-46, 44), 7, 3), Ramp.SteelDark);
            On(DesertForms.Horn(V(2, 8), V(38, 6), V(46, 44), 7, 3), Ramp.SteelDark);
            On(Slab(V(-56, 38), V(-44, 58), V(-34, 38)), Ramp.SteelDark);
            On(Slab(V(56, 38), V(44, 58), V(34, 38)), Ramp.SteelDark);
            On(Capsule(V(0, 4), V(0, 88), 6, 5), Ramp.SteelDark);
            On(Capsule(V(-24, 78), V(24, 78), 4), Ramp.SteelDark);
            On(Ring(V(0, 99), 11, 6), Ramp.SteelDark);
            c.Become((x, y, ramp) => ramp == Ramp.SteelDark && Noise.At(x * .1f + 9, y * .1f, 401) > .62f ? Ramp.Copper : ramp);
            for (int i = 0; i < 7; i++) c.Paint(Ring(V(28 + i * 3.6f, 84 - i * 12), 5, i % 2 == 0 ? 2.4f : 3.6f), Ramp.Copper, -1, Join.Deep);
            Sand(c, -60, -24, 56, 22);
            Stones(c, 20, 58, 7, 3, 3);
        }),

        Still("bell", 92, 84, c =>
        {
            var bell = new Form(V(-40, 0), V(40, 74), p =>
            {
                float t = p.Y / 70, half = 21 + 17 * MathF.Pow(1 - Math.Clamp(t, 0, 1), 2.6f) + (t > .8f ? -(t - .8f) * 70 : 0);
                return t is < 0 or > 1 || MathF.Abs(p.X) > half ? null : Vector3.Normalize(new(p.X / half, .15f, MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / half / half)) + .01f));
            });
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), .28f).Moved(4, 0), ramp, shift, Join.Deep);
            On(Ring(V(0, 73), 7, 3), Ramp.SteelDark);
            On(bell, Ramp.Copper);
            foreach (int y in (int[])[10, 14, 48, 52]) On(bell.And(Box(-50, y, 100, 1.4f)), Ramp.Hazard, -1);
            c.Paint(Slab(V(12, 0), V(20, 22), V(15, 30), V(26, 44), V(21, 24), V(27, 0)), Ramp.Hose, 0, Join.Deep);
            c.Become((x, y, ramp) => ramp == Ramp.Copper && Noise.At(x * .12f + 9, y * .07f, 411) > .58f ? Ramp.Teal : ramp);
            Sand(c, -46, -28, 40, 14);
        }),

        Still("bolt", 78, 92, c =>
        {
            void On(Form form, int shift = 0) => c.Paint(form.Turned(V(0, 0), .2f).Moved(6, 0), Ramp.Light, shift, Join.Deep);
            On(Drum(-13, 0, 26, 64));
            for (int y = 2; y < 48; y += 6) On(Slab(V(-15, y), V(15, y + 3), V(15, y + 6), V(-15, y + 3)), -1);
            On(Drum(-27, 62, 54, 20));
            foreach (int x in (int[])[-11, 11]) c.Seam(V(x - 9, 63), V(x - 12, 81));
            Rust(c, 421, .5f);
            Sand(c, -39, -12, 36, 14);
        }),

        Still("blade", 210, 88, c =>
        {
            c.Paint(Slab(V(-102, 12), V(-96, 26), V(-40, 44), V(40, 66), V(102, 84), V(60, 58), V(-30, 20)), Ramp.Ivory, 0, Join.Deep);
            c.Line(V(-92, 20), V(88, 77), Ramp.Ivory, 1);
            c.Paint(Slab(V(46, 66), V(62, 72), V(58, 57), V(44, 53)), Ramp.Valve, 0, Join.None);
            c.Paint(Ball(V(-98, 19), 9), Ramp.Steel, 0, Join.Deep);
            c.Paint(Ball(V(-98, 19), 5), Ramp.Hose, 0, Join.None);
            Rust(c, 431, .28f);
            Sand(c, -105, -62, 20, 19);
            Stones(c, -8, 40, 15, 9, 3);
        }),

        Still("stele", 60, 170, c =>
        {
            c.Paint(Slab(V(-26, 0), V(-22, 14), V(22, 14), V(26, 0)), Stone, 0, Join.Deep);
            c.Paint(Slab(V(-13, 14), V(-4, 142), V(12, 156), V(15, 14)), Stone, 0, Join.Deep);
            c.Paint(Slab(V(4, 14), V(5, 148), V(12, 156), V(15, 14)), Stone, -1, Join.None);
            c.Paint(Slab(V(-2, 145), V(0, 166), V(10, 154)), Ramp.Light, 0, Join.Deep);
            c.Paint(DesertForms.Horn(V(-9, 40), V(-4, 110), V(0, 150), 1.6f, .8f), Ramp.Copper, 0, Join.None);
            Cracks(c, 471, V(4, 84), V(-2, 44));
            Sand(c, -30, -16, 20, 8);
            Tufts(c, 5, 18, 24);
        }),

        Still("eye", 110, 64, c =>
        {
            c.Paint(Pod(V(0, 24), 53, 36, 2.2f).And(Box(-60, 0, 120, 64)), Ramp.Steel, 0, Join.Deep);
            c.Paint(Pod(V(0, 26), 40, 25, 2), Ramp.Ivory, 1, Join.Deep);
            c.Paint(Ball(V(0, 26), 18), Ramp.Teal, 0, Join.Deep);
            for (int i = 0; i < 14; i++) c.Line(V(0, 26) + V(MathF.Cos(i * .449f), MathF.Sin(i * .449f)) * 10, V(0, 26) + V(MathF.Cos(i * .449f), MathF.Sin(i * .449f)) * 16, Ramp.Teal, 1 + i % 2 * 2);
            c.Paint(Ball(V(0, 26), 8), Ramp.Hose, -1, Join.None);
            Rust(c, 481, .26f);
            Sand(c, -55, -38, 0, 14);
            Stones(c, 26, 54, 8, 2, 3);
        }),
        Live("eye", -14, 10, 44, 40, (c, f) => { c.Light(V(1 + (f is > 2 and < 6 ? 3 : 0), 27), 3, Ramp.Cyan, .8f); c.Dot(-5, 33, Ramp.Cyan, 4); }),

        Still("giant", 260, 130, c =>
        {
            Ramp hull = Ramp.Olive, dark = Ramp.SteelDark;
            c.Paint(Capsule(V(24, 20), V(66, 74), 15, 13), hull, -1, Join.Deep);
            c.Paint(Capsule(V(66, 74), V(108, 12), 13, 11), hull, -1, Join.Deep);
            c.Paint(Pod(V(-24, 44), 62, 42, 3), hull, 0, Join.Deep);
            c.Paint(Pod(V(-24, 50), 34, 22, 4), Ramp.Ivory, 0, Join.Deep);
            for (int i = 0; i < 5; i++) c.Line(V(-44, 40 + i * 5), V(-6, 40 + i * 5), dark, 1);
            c.Paint(Pod(V(-88, 84), 30, 27, 3), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Pod(V(-94, 84), 19, 11, 4), Ramp.Hose, 0, Join.Deep);
            c.Line(V(-82, 110), V(-76, 126), Ramp.Steel, 3);
            c.Paint(Ball(V(6, 74), 17), dark, 1, Join.Deep);
            c.Paint(Capsule(V(6, 74), V(42, 34), 12, 11), hull, 0, Join.Deep);
            c.Paint(Capsule(V(42, 34), V(8, 12), 11, 10), hull, 0, Join.Deep);
            for (int i = 0; i < 4; i++) c.Paint(Capsule(V(2 - i * 6, 14), V(-8 - i * 7, 5), 4), dark, 1, Join.Deep);
            c.Paint(Pod(V(113, 9), 16, 9, 4), dark, 1, Join.Deep);
            Rust(c, 491, .42f);
            Moss(c, 492);
            Sand(c, -130, -92, -6, 26);
            Sand(c, 52, 92, 130, 9);
            Tufts(c, 8, -40, 44, 60);
        }),
        Live("giant", -116, 72, 46, 24, (c, f) => c.Paint(Ball(V(-98, 84), 4, f is 4 ? 1 : f is 3 or 5 ? 2.2f : 4), Ramp.Cyan, -1, Join.None)),

        Still("gear", 128, 104, c =>
        {
            Cog(c, V(-6, 34), 56, 16, Ramp.Steel, .1f);
            Rust(c, 501, .52f);
            Sand(c, -64, -20, 62, 18);
            Stones(c, 30, 62, 7, 3, 3);
        }),
        Live("gear", 20, 56, 44, 44, (c, f) => Cog(c, V(43, 76), 17, 9, Ramp.Hazard, f / 8f * MathF.Tau / 9)),

        Still("propeller", 120, 118, c =>
        {
            for (int i = 0; i < 4; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 2 + .5f);
                Vector2 d = V(cos, sin), s = V(-sin, cos), hub = V(0, 50);
                c.Paint(WinterFrost.Smooth(hub + d * 6 - s * 5, hub + d * 34 - s * 15, hub + d * 56 - s * 4, hub + d * 52 + s * 13, hub + d * 22 + s * 12, hub + d * 6 + s * 6).And(Box(-70, 0, 140, 120)), Ramp.Copper, i % 2, Join.Deep);
            }
            c.Paint(Ball(V(0, 50), 13), Ramp.Hazard, -1, Join.Deep);
            c.Paint(Ball(V(0, 50), 6), Ramp.Hose, 0, Join.Soft);
            c.Become((x, y, ramp) => ramp == Ramp.Copper && Noise.At(x * .08f + 9, y * .08f, 511) > .6f ? Ramp.Teal : ramp);
            Sand(c, -60, -20, 60, 16);
        }),

        Still("bulb", 84, 116, c =>
        {
            var glass = Ball(V(2, 74), 37, 38).Or(Slab(V(-14, 26), V(-30, 52), V(34, 52), V(18, 26)));
            c.Paint(glass, Ramp.Glass, -1, Join.Deep);
            c.Paint(Slab(V(12, 110), V(8, 92), V(20, 84), V(18, 66), V(42, 72), V(42, 112)).And(glass), Ramp.Hose, 0, Join.Deep);
            c.Paint(DesertForms.Horn(V(-24, 62), V(-32, 82), V(-16, 100), 1.8f, 1.2f), Ramp.Glass, 2, Join.None);
            for (int i = 0; i < 5; i++) c.Paint(Roll(-15, 6 + i * 5, 34, 6), Ramp.Steel, i % 2, Join.Deep);
            c.Paint(Ball(V(2, 5), 9, 5), Ramp.SteelDark, 0, Join.Deep);
            c.Line(V(-4, 32), V(-10, 66), Ramp.Light, 3);
            c.Line(V(8, 32), V(13, 62), Ramp.Light, 3);
            Sand(c, -42, -24, 34, 13);
        }),
        Live("bulb", -14, 60, 32, 16, (c, f) =>
        {
            bool on = f is not (2 or 3 or 6);
            for (int i = 0; i < 6; i++) c.Line(V(-10 + i * 4, 66 + i % 2 * 4), V(-6 + i * 4, 70 - i % 2 * 4), on ? Ramp.Amber : Ramp.Copper, on ? 4 : 1);
            if (on) c.Lamps.Add(new(V(2, 68), Ramp.Amber[Ramp.Base], 1, .9f, 18));
        }),

        Still("globe", 104, 112, c =>
        {
            c.Paint(Slab(V(-30, 0), V(-8, 16), V(8, 16), V(30, 0)), Ramp.SteelDark, 1, Join.Deep);
            c.Paint(Ring(V(0, 60), 50, 46), Ramp.Hazard, -1, Join.Deep);
            c.Paint(Ball(V(0, 60), 41), Ramp.Teal, 0, Join.Deep);
            c.Become((x, y, ramp) =>
            {
                if (ramp != Ramp.Teal) return ramp;
                float land = Noise.At(x * .055f + 20, y * .06f, 521);
                return land > .64f ? Ramp.Hose : land > .5f ? Ramp.Dust : ramp;
            });
            for (int i = -2; i <= 2; i++) c.Line(V(-MathF.Sqrt(1681 - i * i * 196), 60 + i * 14), V(MathF.Sqrt(1681 - i * i * 196) - 1, 60 + i * 14), Ramp.Teal, 1);
            Rust(c, 522, .2f);
            Sand(c, -52, -24, 30, 10);
        }),
        Live("globe", -8, 94, 30, 18, (c, f) => Stir.Bird(c, V(2, 102), f)),

        Still("bowlingpin", 70, 120, c =>
        {
            void On(Form form, Ramp ramp) => c.Paint(form.Turned(V(0, 0), -.16f).Moved(-6, 0), ramp, 0, Join.Deep);
            var pin = new Form(V(-22, 0), V(22, 116), p =>
            {
                float t = p.Y / 114, half = t < .45f ? 13 + 9 * MathF.Sin(t / .45f * 2.4f) : t < .72f ? float.Lerp(19, 8.6f, Noise.Ease((t - .45f) / .27f)) : 11.4f * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow((t - .85f) / .15f, 2) * (t > .85f ? 1 : .4f)));
                return t is < 0 or > 1 || MathF.Abs(p.X) > half ? null : Vector3.Normalize(new(p.X / half, .1f, MathF.Sqrt(Math.Max(0, 1 - p.X * p.X / half / half)) + .01f));
            });
            On(pin, Ramp.Ivory);
            On(pin.And(Box(-30, 78, 60, 4)), Ramp.Valve);
            On(pin.And(Box(-30, 86, 60, 3)), Ramp.Valve);
            c.Paint(Pod(V(-8, 62), 10, 5, 4), Ramp.SteelDark, 0, Join.Deep);
            Cracks(c, 531, V(-4, 40), V(8, 96));
            Sand(c, -35, -16, 32, 11);
        }),
        Live("bowlingpin", -22, 54, 30, 14, (c, f) => c.Stamp(V(-14, 60), f is 2 or 5 ? Ramp.Copper : Ramp.Amber, "33.33.33", "3...3.3.", "33.33.33")),

        Still("tumbler", 76, 96, c =>
        {
            void On(Form form, Ramp ramp, int shift = 0) => c.Paint(form.Turned(V(0, 0), .14f).Moved(2, 0), ramp, shift, Join.Deep);
            On(Ball(V(0, 32), 32), Ramp.Valve);
            On(Ball(V(-27, 44), 7), Ramp.Valve);
            On(Ball(V(27, 44), 7), Ramp.Valve);
            On(Ball(V(0, 70), 21), Ramp.Valve);
            On(Ball(V(2, 69), 14, 13), Ramp.Face, -1);
            foreach (int x in (int[])[-6, 4]) c.Stamp(V(x - 7, 69), Ramp.Hose, "22", "22", "22");
            c.Line(V(-9, 63), V(-4, 62), Ramp.Valve, 2);
            foreach (int y in (int[])[24, 36, 48]) On(Ball(V(2, y), 2.4f), Ramp.Hazard);
            Rust(c, 541, .3f);
            Sand(c, -38, -26, 26, 11);
        }),
        Live("tumbler", -26, 82, 34, 14, (c, f) => Stir.Bird(c, V(-10, 89), f)),

        Still("helmet", 104, 84, c =>
        {
            c.Paint(Pod(V(0, 40), 49, 42, 2.4f).And(Box(-60, 0, 120, 90)), Ramp.Ivory, 0, Join.Deep);
            c.Paint(Box(-46, 0, 92, 9), Ramp.Steel, 0, Join.Deep);
            var visor = Pod(V(8, 42), 35, 25, 2.8f);
            c.Paint(visor, Ramp.Hazard, -1, Join.Deep);
            c.Paint(Slab(V(12, 70), V(16, 52), V(6, 44), V(18, 34), V(14, 14), V(50, 14), V(50, 70)).And(visor), Ramp.Hose, 0, Join.Deep);
            c.Paint(DesertForms.Horn(V(-17, 34), V(-19, 52), V(-6, 60), 1.8f, 1), Ramp.Hazard, 2, Join.None);
            c.Paint(Ball(V(-45, 40), 8), Ramp.Valve, 0, Join.Deep);
            c.Line(V(-36, 74), V(-30, 83), Ramp.Steel, 3);
            Cracks(c, 551, V(-30, 62));
            Sand(c, -52, -38, 26, 14);
            Tufts(c, 6, 26, 38);
        }),
        Live("helmet", 10, 16, 34, 44, (c, f) => { for (int i = 0; i < 4; i++) c.Light(V(22 + Noise.Hash(i, 1) * 14 + Stir.Sway(f, i * .3f) * 2, 22 + i * 8 + Stir.Sway(f, i * .2f) * 2), 1, Ramp.Green, .3f); }),

        Still("shell", 130, 84, c =>
        {
            for (int i = 0; i < 9; i++)
            {
                float r = 40 - i * 4.1f;
                c.Paint(Pod(V(-22 + i * 10.4f, 38 - i * 2.6f), r * .62f, r, 2.2f).And(Box(-70, 0, 140, 90)), i % 2 == 0 ? DesertRamps.Bone : DesertRamps.Wool, 0, Join.Deep);
            }
            c.Paint(Pod(V(-34, 26), 22, 26, 2.2f).And(Box(-70, 0, 140, 90)), Ramp.Flesh, 1, Join.Deep);
            c.Paint(Pod(V(-36, 23), 15, 20, 2.2f).And(Box(-70, 0, 140, 90)), Ramp.Hose, 0, Join.Soft);
            c.Line(V(-32, 45), V(-32, 60), Ramp.Bark, 2);
            Sand(c, -65, -48, 8, 8);
            Sand(c, 8, 50, 65, 8);
        }),
    ];

    static void Cog(Canvas c, Vector2 at, float r, int teeth, Ramp ramp, float turn)
    {
        for (int i = 0; i < teeth; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / teeth);
            Vector2 d = V(cos, sin), s = V(-sin, cos) * r * .1f;
            c.Paint(Slab(at + d * r * .84f - s * 1.2f, at + d * r - s * .8f, at + d * r + s * .8f, at + d * r * .84f + s * 1.2f), ramp, 0, Join.Deep);
        }
        c.Paint(Ring(at, r * .88f, r * .58f).Flat(), ramp, 0, Join.Deep);
        for (int i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 5);
            c.Paint(Capsule(at, at + V(cos, sin) * r * .64f, r * .08f), ramp, 0, Join.Soft);
        }
        c.Paint(Ball(at, r * .22f), ramp, 0, Join.Deep);
        c.Paint(Ball(at, r * .1f), Ramp.Hose, 0, Join.None);
    }

    /// <summary>Lines that run down from a blow, dark with a light lip.</summary>
    public static void Cracks(Canvas c, int seed, params Vector2[] from)
    {
        foreach (var start in from)
        {
            var at = start;
            for (int i = 0; i < 6; i++)
            {
                var next = at + V((Noise.Hash(i, (int)start.X, seed) - .5f) * 9, -2 - Noise.Hash(i, (int)start.Y, seed) * 5);
                c.Seam(at, next);
                at = next;
            }
        }
    }

    /// <summary>Green where the rain stays: on stone and metal that look up.</summary>
    public static void Moss(Canvas c, int seed) => c.Become((x, y, ramp) =>
        (ramp == Stone || ramp == Ramp.Olive) && Noise.At(x * .09f + 30, y * .12f, seed) > .7f ? IslandsRamps.Turf : ramp);
}
