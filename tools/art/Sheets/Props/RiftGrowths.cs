using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.NightRamps;

namespace Tarnwel.Art;

/// <summary>What grows around the caves. Places of holes, pods and crystals are those that the game's strikes start from.</summary>
static class RiftGrowths
{
    static readonly (int X, int Y)[] Holes = [(-2, 78), (-2, 50), (-28, 44), (26, 50), (-10, 26), (18, 22), (-42, 18), (42, 22)];
    static readonly (int X, int Y, int R)[] Pods =
    [
        (-41, 32, 3), (-30, 42, 3), (49, 34, 4), (31, 45, 2), (20, 36, 4), (-53, 14, 3), (-45, 17, 2),
        (-33, 15, 3), (-16, 25, 3), (20, 28, 4), (9, 19, 3), (30, 25, 4), (44, 21, 2),
    ];
    static readonly (int X, int Y)[] Crystals =
    [
        (36, 121), (-28, 121), (29, 119), (-33, 118), (-18, 115), (22, 115), (-6, 112), (-12, 110), (1, 72), (6, 73), (-5, 49), (1, 48),
    ];

    public static readonly Sheet[] All =
    [
        Still("blight", 124, 92, c =>
        {
            Mound(c, 0, 58, 48, 801);
            foreach (var (x, tip, high) in ((int, int, int)[])[(-14, -24, 78), (6, 12, 88), (26, 40, 66)])
                c.Paint(DesertForms.Horn(V(x, 20), V(x, high * .7f), V(tip, high), 9, 2.4f), Shell, 0, Join.Deep);
            Veins(c, 802, 9, 50, 40);
            foreach (var (x, y, r) in Pods) c.Paint(Ball(V(x, y), r + 2), Gore, 0, Join.Deep);
        }),
        Live("blight", -62, 4, 124, 50, (c, f) =>
        {
            for (int i = 0; i < Pods.Length; i++) c.Light(V(Pods[i].X, Pods[i].Y), Math.Max(1, Pods[i].R - 1 + Stir.Sway(f, i * .17f) * .8f), Ramp.Maw, .3f);
        }),

        Still("burrows", 140, 48, c =>
        {
            Mound(c, 0, 68, 26, 811);
            foreach (var (x, y, r) in ((int, int, int)[])[(-40, 9, 15), (8, 11, 18), (46, 7, 12)])
            {
                c.Paint(Ball(V(x, y + 3), r + 4, r * .9f).And(Box(-80, 0, 160, 60)), Ramp.Soil, 0, Join.Deep);
                c.Paint(Ball(V(x, y), r, r * .72f).And(Box(-80, 0, 160, 60)), Ramp.Hose, -1, Join.Deep);
                for (int i = -2; i <= 2; i++) c.Paint(Slab(V(x + i * r * .36f - 1.6f, y + r * .7f), V(x + i * r * .36f + 1.6f, y + r * .7f), V(x + i * r * .3f, y + r * .3f)), Ramp.Ivory, 0, Join.None);
            }
            for (int i = 0; i < 5; i++) c.Paint(DesertForms.Horn(V(-62 + i * 31, 6), V(-60 + i * 31, 20), V(-54 + i * 30, 26 + i % 2 * 12), 3, .8f), Root, 0, Join.Deep);
        }),
        Live("burrows", -50, 4, 108, 16, (c, f) =>
        {
            foreach (var (x, y, off) in ((int, int, int)[])[(-40, 9, 0), (8, 11, 3), (46, 7, 5)])
                if ((f + off) % 8 is > 1 and < 7) { c.Stamp(V(x - 4 + (f + off) % 8 / 4, y), Ramp.Maw, "33...33"); }
        }),

        Still("hive", 116, 96, c =>
        {
            Mound(c, 0, 54, 84, 821, 1.4f);
            for (int y = 12; y < 88; y += 12) c.Paint(Pod(V((Noise.Hash(y, 0, 822) - .5f) * 6, y), 52 - y * .44f, 5, 2).And(Box(-60, 0, 120, 96)), Shell, 0, Join.Soft);
            foreach (var (x, y) in Holes)
            {
                c.Paint(Ball(V(x, y), 8.4f, 7.4f), Gore, 0, Join.Deep);
                c.Paint(Ball(V(x, y), 5.4f, 4.6f), Ramp.Hose, -1, Join.None);
            }
        }),
        Live("hive", -56, 12, 112, 80, (c, f) =>
        {
            for (int i = 0; i < Holes.Length; i++)
            {
                if (Stir.Sway(f, i * .23f) > -.3f) c.Paint(Ball(V(Holes[i].X, Holes[i].Y), 2.6f, 2), Ramp.Maw, -1, Join.None);
                var (sin, cos) = MathF.SinCos(f / 8f * MathF.Tau + i * 2);
                if (i % 2 == 0) c.Dot(Holes[i].X + cos * 11, Holes[i].Y + sin * 6, Ramp.Maw, 3);
            }
        }),

        Still("infectedtree", 104, 132, c =>
        {
            c.Paint(DesertForms.Horn(V(4, 0), V(-9, 40), V(2, 84), 12, 7), Root, 0, Join.Deep);
            foreach (var (bx, by, tx, ty, w) in ((int, int, int, int, float)[])[(14, 100, 38, 124, 5), (-12, 98, -36, 122, 5), (6, 106, 20, 116, 4), (-2, 104, -12, 114, 4), (-18, 84, -42, 92, 3.4f), (20, 84, 44, 100, 3.4f)])
                c.Paint(DesertForms.Horn(V(1, 74), V(bx, by), V(tx, ty), w, .9f), Root, 0, Join.Deep);
            foreach (int x in (int[])[-34, -16, 22, 40]) c.Paint(DesertForms.Horn(V(2, 10), V(x * .6f, 9), V(x, 0), 5, 1.4f), Root, 0, Join.Deep);
            c.Paint(Ball(V(2, 72), 8, 9), Gore, 0, Join.Deep);
            c.Paint(Ball(V(-2, 48), 7, 6), Gore, 0, Join.Deep);
            Veins(c, 831, 4, 10, 60);
        }),
        Live("infectedtree", -40, 42, 84, 88, (c, f) =>
        {
            for (int i = 0; i < Crystals.Length; i++)
            {
                int glow = Stir.Sway(f, i * .29f) > .2f ? 4 : 3;
                c.Stamp(V(Crystals[i].X - 1, Crystals[i].Y - 3), Ramp.Maw, $".{glow}.", $"{glow}{glow}3", $"3{glow}2", ".2.");
            }
        }),

        Still("meteor", 110, 70, c =>
        {
            Sand(c, -55, -40, 10, 14, Ramp.Soil);
            Sand(c, 0, 44, 55, 12, Ramp.Soil);
            var rock = WinterFrost.Smooth(V(-42, 0), V(-37, 16), V(-28, 32), V(-10, 40), V(8, 43), V(24, 38), V(35, 20), V(44, 0));
            c.Paint(rock with { At = p => rock.At(p) == null ? null : Vector3.Normalize(new(p.X / 46 + Noise.At(p.X * .16f, p.Y * .16f, 841) - .5f, (p.Y - 20) / 30 + Noise.At(p.X * .16f, p.Y * .16f, 842) - .5f, .7f)) }, Shell, -1, Join.Deep);
            foreach (var (x, y, r) in ((int, int, int)[])[(-20, 22, 6), (4, 30, 5), (18, 14, 8), (-4, 11, 4)]) c.Paint(Ball(V(x, y), r, r * .8f), Ramp.Hose, 0, Join.Soft);
            foreach (var (x, tip, high) in ((int, int, int)[])[(-12, -20, 60), (6, 8, 68), (20, 32, 56)]) c.Paint(Slab(V(x - 4, 34), V(tip, high), V(x + 5, 34)), Ramp.Flesh, 0, Join.Deep);
        }),
        Live("meteor", -30, 4, 64, 66, (c, f) =>
        {
            int glow = Stir.Sway(f) > 0 ? 3 : 2;
            foreach (var (a, b) in ((Vector2, Vector2)[])[(V(-26, 8), V(-12, 18)), (V(-12, 18), V(-6, 34)), (V(-12, 18), V(8, 20)), (V(8, 20), V(24, 30)), (V(8, 20), V(12, 4))]) c.Line(a, b, Ramp.Maw, glow);
            foreach (var (x, y) in ((int, int)[])[(-19, 56), (8, 64), (31, 52)]) c.Light(V(x, y), 1.4f, Ramp.Maw, .6f);
        }),

        Still("obelisk", 86, 156, c =>
        {
            c.Paint(Slab(V(-14, 0), V(-13, 60), V(-10, 122), V(-2, 142), V(8, 120), V(13, 58), V(15, 0)), Shell, 0, Join.Deep);
            c.Paint(Slab(V(3, 0), V(3, 122), V(-2, 142), V(8, 120), V(13, 58), V(15, 0)), Shell, -1, Join.None);
            for (int i = 0; i < 7; i++) c.Paint(DesertForms.Horn(V(-14 + i * 4.6f, 4), V(-24 + i * 8, 18), V(-40 + i * 13, 0), 4.6f, 1), Root, 0, Join.Deep);
            c.Paint(DesertForms.Horn(V(-20, 4), V(22, 44), V(-8, 84), 3.4f, 1.2f), Gore, 0, Join.Deep);
            foreach (var (x, y) in ((int, int)[])[(-26, 130), (22, 138), (28, 104)]) c.Paint(Slab(V(x - 4, y), V(x, y + 8), V(x + 4, y), V(x, y - 7)), Shell, 0, Join.Deep);
        }),
        Live("obelisk", -14, 40, 30, 108, (c, f) =>
        {
            for (int i = 0; i < 6; i++)
                if ((i + f) % 8 < 5) c.Stamp(V(-6, 56 + i * 12), Ramp.Maw, i % 3 == 0 ? "3.3" : i % 3 == 1 ? "333" : ".3.", i % 2 == 0 ? "333" : "3.3", i % 3 == 2 ? "333" : "..3");
            c.Light(V(-2, 140), 2 + Stir.Sway(f) * .7f, Ramp.Maw, .9f);
        }),

        Still("sporestalk", 84, 156, c =>
        {
            c.Paint(DesertForms.Horn(V(-4, 0), V(-16, 70), V(12, 132), 9, 5), Slime, -1, Join.Deep);
            c.Paint(DesertForms.Horn(V(-7, 40), V(-14, 60), V(-28, 66), 4, 2), Slime, -1, Join.Deep);
            c.Paint(DesertForms.Horn(V(-2, 62), V(14, 72), V(29, 82), 4, 2), Slime, -1, Join.Deep);
            foreach (var (x, y, r) in ((int, int, int)[])[(12, 139, 13), (-28, 69, 8), (29, 85, 8)]) c.Paint(Ball(V(x, y), r), Gore, 1, Join.Deep);
            foreach (int x in (int[])[-30, -16, 12, 28]) c.Paint(DesertForms.Horn(V(-4, 8), V(x * .5f, 10), V(x, 0), 5, 1.2f), Root, 0, Join.Deep);
        }),
        Live("sporestalk", -42, 50, 84, 106, (c, f) =>
        {
            foreach (var (x, y, r) in ((int, int, int)[])[(12, 139, 9), (-28, 69, 5), (29, 85, 5)])
            {
                for (int i = 0; i < 5; i++) c.Light(V(x + MathF.Cos(i * 1.26f) * r * .7f, y + MathF.Sin(i * 1.26f) * r * .7f), 1.2f, Ramp.Maw, .2f);
                float t = (f / 8f + r * .13f) % 1;
                c.Dot(x + MathF.Sin(t * 9) * 4, y - r - t * 18, Ramp.Maw, 3);
            }
        }),

        Still("thorns", 128, 66, c =>
        {
            for (int i = 0; i < 11; i++)
            {
                float x = -54 + i * 10.6f, high = 24 + Noise.Hash(i, 1, 861) * 34, lean = (Noise.Hash(i, 2, 861) - .5f) * 50;
                var (root, bend, tip) = (V(x, 0), V(x + lean * .2f, high), V(Math.Clamp(x + lean, -60, 60), high * .8f));
                c.Paint(DesertForms.Horn(root, bend, tip, 4.4f, .8f), Root, i % 2, Join.Deep);
                for (int k = 2; k < 9; k += 2)
                {
                    var at = Vector2.Lerp(Vector2.Lerp(root, bend, k / 10f), Vector2.Lerp(bend, tip, k / 10f), k / 10f);
                    c.Paint(Slab(at - V(2, 1), at + V(k % 4 == 0 ? -7 : 7, 6), at + V(2, -1)), Ramp.Ivory, -1, Join.None);
                }
            }
            Stones(c, -60, 60, 6, 3, 6);
        }),
        Live("thorns", -60, 4, 120, 50, (c, f) => { for (int i = 0; i < 9; i++) if (Stir.Sway(f, i * .31f) > 0) c.Light(V(-50 + i * 12.5f, 10 + Noise.Hash(i, 3, 862) * 34), 1.2f, Ramp.Maw, .3f); }),

        Still("web", 120, 110, c =>
        {
            foreach (var (x, tx) in ((int, int)[])[(-50, -44), (50, 42)]) c.Paint(DesertForms.Horn(V(x, 0), V(x * 1.1f, 60), V(tx, 108), 5, 1.6f), Root, 0, Join.Deep);
            c.Paint(DesertForms.Horn(V(-44, 104), V(0, 116), V(42, 104), 2.4f, 1.8f), Root, 0, Join.Deep);
            var hub = V(0, 60);
            for (int i = 0; i < 12; i++)
            {
                Vector2 D(int k) => V(MathF.Cos(k * .5236f) * 47, MathF.Sin(k * .5236f) * 46);
                c.Line(hub, hub + D(i), Silk, 3);
                for (int r = 1; r < 6; r++) c.Line(hub + D(i) * r / 5.4f, hub + D(i + 1) * r / 5.4f, Silk, 2 + r % 2, 1.4f);
            }
            c.Paint(Pod(V(-18, 38), 6, 11, 2), Ramp.Ivory, -1, Join.Deep);
            for (int y = 30; y < 48; y += 3) c.Seam(V(-24, y), V(-13, y + 2));
        }),
        Live("web", -24, 40, 48, 42, (c, f) =>
        {
            var at = V(Stir.Sway(f) * 1.5f, 60 + Stir.Sway(f, .25f));
            for (int i = 0; i < 8; i++)
            {
                int side = i < 4 ? -1 : 1;
                var knee = at + V(side * (10 + i % 4), 9 - i % 4 * 5);
                c.Line(at, knee, Ramp.Hose, 3);
                c.Line(knee, knee + V(side * 4, -7 + i % 4), Ramp.Hose, 3);
            }
            c.Paint(Ball(at, 6, 7), Shell, 0, Join.Deep);
            c.Stamp(at + V(-3, 2), Ramp.Maw, "3.3.3", ".3.3.");
        }),
    ];

    /// <summary>Threads: as thin as they are, an outline would make a wall of them.</summary>
    static Ramp Silk => IslandsRamps.Foam;

    /// <summary>A lump that has swollen out of the ground.</summary>
    static void Mound(Canvas c, float x, float half, float high, int seed, float steep = 1)
    {
        c.Paint(new(V(x - half, 0), V(x + half, high * 1.1f), p =>
        {
            var d = V((p.X - x) / half, p.Y / high);
            float lump = Noise.At(p.X * .1f + 20, p.Y * .1f, seed) - .5f;
            if (p.Y < 0 || MathF.Pow(MathF.Abs(d.X), 2 / steep) + d.Y * d.Y + lump * .3f > 1) return null;
            return Vector3.Normalize(new(d.X + lump * 1.6f, d.Y * .7f + (Noise.At(p.X * .1f, p.Y * .1f + 9, seed) - .5f) * 1.6f, .75f));
        }), Shell, 0, Join.Deep);
    }

    static void Veins(Canvas c, int seed, int count, float half, float high)
    {
        for (int i = 0; i < count; i++)
        {
            var at = V((Noise.Hash(i, 1, seed) - .5f) * half * 1.6f, 2);
            for (int k = 0; k < 7; k++)
            {
                var next = at + V((Noise.Hash(i, k + 2, seed) - .5f) * 9, high / 8);
                if (c.Has(at)) c.Line(at, next, Gore, 2 + k % 2);
                at = next;
            }
        }
    }
}
