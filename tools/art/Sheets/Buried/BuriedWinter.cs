using static Tarnwel.Art.BuriedKit;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>What the sea held when it froze, and what has sunk to its bed.</summary>
static class BuriedWinter
{
    public static readonly Sheet Finds = Finds("winter",
        new(Opacity: .9f, Crumbled: 0, c => Whale(c, V(12, -42))),
        new(Opacity: 1, Crumbled: 0, c => Shoal(c, count: 12)),
        new(Opacity: 1, Crumbled: 0, c => Diver(c, V(4, -40))),
        new(Opacity: .9f, Crumbled: 0, Anchor),
        new(Opacity: .95f, Crumbled: 0, Boat),
        new(Opacity: .9f, Crumbled: 0, Shock),
        new(Opacity: .9f, Crumbled: 0, Jellyfish),
        new(Opacity: .8f, Crumbled: 0, Kelp),
        new(Opacity: 1, Crumbled: 0, Ray),
        new(Opacity: .9f, Crumbled: 0, Submarine),
        new(Opacity: .7f, Crumbled: 0, Wedge),
        new(Opacity: .9f, Crumbled: 0, c => { Breath(c, -22, count: 9); Breath(c, -2, count: 12); Breath(c, 21, count: 7); }),
        new(Opacity: 1, Crumbled: 0, c => Shoal(c, count: 5)));

    /// <summary>Fish that froze in their shoal. One has turned round.</summary>
    static void Shoal(Canvas c, int count)
    {
        for (int fish = 0; fish < count; fish++)
        {
            var at = V(-44 + fish % 4 * 21 + fish / 4 * 8 + Noise.Roll(fish, 1, seed: 321) * 6,
                -30 - fish / 4 * 9 - Noise.Roll(fish, 2, seed: 321) * 5);
            if (fish == count - 2) c.ToneRows(at, Glacier, "...33....", ".344443.3", "403333333", ".2223333.", "...22....");
            else c.ToneRows(at, Glacier, "....33...", "3.344443.", "333333304", "3.333322.", "....22...");
        }
    }

    /// <summary>Paints a diver who was looking for something.</summary>
    static void Diver(Canvas c, Vector2 at)
    {
        // The legs, the body, an arm, the helmet with its window, and the air hose.
        c.Paint(Capsule(at + V(-8, -2), at + V(-26, -9), 3.6f, 2), Glacier, Relief.Strong);
        c.Paint(Capsule(at + V(-8, -5), at + V(-24, -17), 3.6f, 2), Glacier, Relief.Strong);
        c.Paint(Capsule(at, at + V(-8, -3), 6), Glacier.Brighter(1), Relief.Strong);
        c.Paint(Capsule(at + V(2, -2), at + V(17, -8), 2.4f), Glacier, Relief.Strong);
        c.Paint(Ball(at + V(10, 4), 7), Glacier.Brighter(1), Relief.Strong);
        c.Paint(Ball(at + V(13, 4), 3), Glacier.Darker(2));
        c.Line(at + V(4, 9), at + V(-30, 24), Glacier, Tone.Base, sag: 4);
    }

    static void Whale(Canvas c, Vector2 at)
    {
        Form Limb(params Vector2[] points) => WinterFrost.SmoothForm([.. points.Select(p => at + p)]);
        var body = Limb(V(-64, 2), V(-40, 7), V(-14, 12), V(18, 13), V(42, 8), V(50, 0), V(40, -9), V(14, -11), V(-16, -7),
            V(-42, 0));
        // The tail, the body, its paler throat with three furrows.
        c.Paint(Limb(V(-62, 3), V(-74, 11), V(-85, 12), V(-77, 4), V(-82, -5), V(-72, -3)), Glacier);
        c.Paint(body, Glacier);
        c.Paint(body.And(Limb(V(56, 0), V(30, -2), V(8, -5), V(-20, -6), V(0, -20), V(50, -16))), Glacier.Brighter(1),
            Relief.None);
        for (int i = 0; i < 3; i++) c.Line(at + V(44 - i * 3, -4 - i * 2), at + V(4 + i * 4, -7 - i), Glacier, Tone.Base);
        // Mouth, eye and flipper.
        c.Line(at + V(48, 0), at + V(31, -2), Glacier, Tone.Outline);
        c.ToneRows(at + V(27, 1), Glacier, "04", "00");
        c.Paint(Limb(V(14, -5), V(21, -8), V(9, -20), V(1, -20)), Glacier);
    }

    /// <summary>An anchor with its chain.</summary>
    static void Anchor(Canvas c)
    {
        IslandsShore.Anchor(c, V(26, -52), size: 17, lean: .4f, Glacier);
        for (int i = 0; i < 15; i++) c.Paint(Ring(V(17 - i * 6, -34 + i * i * .1f), 3.6f, 1.8f), Glacier);
    }

    /// <summary>A capsized rowing boat with both oars.</summary>
    static void Boat(Canvas c)
    {
        c.Paint(Capsule(V(-22, -52), V(-46, -30), 1), Glacier.Brighter(1));
        c.Paint(Capsule(V(26, -52), V(48, -33), 1), Glacier.Brighter(1));
        c.Paint(WinterFrost.SmoothForm(V(-44, -56), V(-34, -45), V(-8, -37), V(20, -38), V(40, -47), V(46, -57), V(0, -54)),
            Glacier, Relief.Strong);
        c.Line(V(-36, -50), V(41, -51), Glacier, Tone.Shadow);
        c.Line(V(-24, -44), V(33, -45), Glacier, Tone.Shadow);
        c.Line(V(-40, -54), V(43, -55), Glacier, Tone.Lit);
    }

    /// <summary>Cracks that spread from a blow on the ice.</summary>
    static void Shock(Canvas c)
    {
        for (int i = 0; i < 7; i++)
            ForkingLine(c, V((i - 3) * 2, -13), way: -.45f - i * .37f, length: 26 + 22 * Noise.Roll(i, 1, seed: 323), thick: 1,
                seed: 60 + i, Glacier, Tone.High, forks: 1);
    }

    static void Jellyfish(Canvas c)
    {
        foreach (var (x, y, r) in ((int, int, int)[])[(-22, -40, 11), (14, -34, 7), (32, -50, 9)])
        {
            for (int i = -2; i <= 2; i++)
                for (float t = 0; t < r * 2.2f - Math.Abs(i) * 3; t++)
                    c.Dot(x + i * r * .32f + 1.6f * MathF.Sin(t * .45f + i + x), y - t, Glacier, t > r ? Tone.Base : Tone.Lit);
            c.Paint(Ball(V(x, y - r * .3f), r, r * .95f).And(Box(x - r, y - r * .3f, r * 2, r * 2)), Glacier.Brighter(1));
        }
    }

    /// <summary>
    /// A wood below the sea: the far stems are dark, the near ones have broad blades and the bladders that hold them up.
    /// </summary>
    static void Kelp(Canvas c)
    {
        foreach (var (x, high, near) in ((float, float, bool)[])
            [(-37, 30, false), (-9, 38, false), (24, 27, false), (43, 20, false), (-26, 42, true), (7, 33, true), (33, 44, true)])
        {
            int brighter = near ? 1 : -2;
            // A point of the stem, "up" pixels above its root.
            Vector2 Stem(float up) => V(x + 4 * MathF.Sin(up * .09f + x) * (up / high), up - 74);
            for (float up = 5; up < high; up += 6)
            {
                int side = (int)(up / 6) % 2 == 0 ? 1 : -1;
                Vector2 from = Stem(up), bend = from + V(5 * side, 3.5f), tip = from + V(11 * side, near ? 1.5f : 3);
                c.Paint(Capsule(from, bend, .8f, 1.9f), Needle.Brighter(brighter), near ? Relief.Soft : Relief.None);
                c.Paint(Capsule(bend, tip, 1.9f, .5f), Needle.Brighter(brighter), Relief.None);
                if (near) c.Paint(Ball(from + V(2 * side, .5f), 1.5f), Needle.Brighter(2), Relief.Strong);
            }
            for (float up = 0; up < high; up += .5f)
            {
                c.Dot(Stem(up).X, Stem(up).Y, Needle, near ? Tone.Lit : Tone.Shadow);
                if (near) c.Dot(Stem(up).X + 1, Stem(up).Y, Needle, Tone.Shadow);
            }
        }
        // A fish between the stems.
        c.ToneRows(V(-9, -50), Glacier, "....33..", "3.34443.", "33333304", "3.3322..");
    }

    /// <summary>A manta that banks, seen from below: its pale belly, its gills, and the horns beside its mouth.</summary>
    static void Ray(Canvas c)
    {
        var middle = V(0, -48);
        Vector2 At(float x, float y)
        {
            const float Bank = .28f;
            return middle + V(x * MathF.Cos(Bank) - y * MathF.Sin(Bank), x * MathF.Sin(Bank) + y * MathF.Cos(Bank));
        }
        // The tail.
        for (float t = 0; t < 34; t += .5f)
        {
            var tail = At(5 * MathF.Sin(t * .12f), -13 - t);
            c.Dot(tail.X, tail.Y, Glacier, t < 12 ? Tone.Lit : Tone.Base);
            if (t < 12) c.Dot(tail.X + 1, tail.Y, Glacier, Tone.Shadow);
        }
        foreach (int side in (int[])[-1, 1])
        {
            // A horn and a wing.
            c.Paint(Capsule(At(5 * side, 10), At(4 * side, 17), 2, 1), Glacier);
            c.Paint(WinterFrost.SmoothForm(At(0, 12), At(10 * side, 11), At(27 * side, 7), At(47 * side, -6), At(45 * side, -8),
                At(28 * side, -5), At(14 * side, -9), At(0, -14)), Glacier.Brighter(side < 0 ? 0 : -1), Relief.None);
        }
        // The belly and the mouth.
        c.Paint(WinterFrost.SmoothForm(At(-7, 11), At(7, 11), At(15, 3), At(9, -7), At(0, -13), At(-9, -7), At(-15, 3)),
            Glacier.Brighter(1), Relief.None);
        c.Line(At(-5, 9), At(5, 9), Glacier, Tone.Outline);
        // The gills and the eyes.
        foreach (int side in (int[])[-1, 1])
        {
            for (int gill = 0; gill < 4; gill++)
                c.Line(At(4 * side, 4 - gill * 3), At((9 - gill) * side, 5 - gill * 3), Glacier, Tone.Shadow);
            c.Dot(At(9 * side, 11).X, At(9 * side, 11).Y, Glacier, Tone.Outline);
        }
    }

    /// <summary>A submarine, frozen in. One of its windows is lit.</summary>
    static void Submarine(Canvas c)
    {
        c.Paint(Box(-6, -44, 22, 13), Concrete.Darker(1), Relief.Strong);
        c.Paint(Capsule(V(9, -34), V(9, -22), 1.2f), Concrete);
        c.Paint(Box(8, -23, 6, 3), Concrete);
        c.Paint(Capsule(V(-42, -52), V(40, -52), 6, 10), Concrete.Darker(1), Relief.Strong);
        c.Paint(Slab(V(-46, -52), V(-58, -40), V(-54, -52), V(-58, -64)), Concrete.Darker(1), Relief.Strong);
        for (int x = -20; x < 40; x += 17)
        {
            c.Paint(Ball(V(x, -50), 3.6f), Concrete.Brighter(1));
            c.Paint(Ball(V(x, -50), 2.2f).Flat(), x == 14 ? Ramp.Amber : Permafrost.Darker(2), Relief.None);
        }
        c.Seam(V(-34, -55), V(46, -56));
        // The frozen sea bed on which it lies.
        for (int i = 0; i < 6; i++) c.Paint(Pod(V(-40 + i * 17, -63 - i % 2 * 2), 11, 4, boxy: 2.6f), Permafrost.Darker(1));
    }

    /// <summary>Older ice, pushed under the younger.</summary>
    static void Wedge(Canvas c)
    {
        for (float x = -64; x < 60; x++)
        {
            float t = (x + 64) / 124, low = 14 + 34 * MathF.Sin(MathF.PI * MathF.Pow(t, .7f))
                + MathF.Floor(Noise.At(x * .13f + 40, 0, seed: 324) * 4) * 2;
            // Slanting layers, with a pale line every 13 pixels.
            for (float y = 14; y < low; y++)
                c.Dot(x, -y, Glacier, y > low - 1.5f ? Tone.Base : (int)(y + x * .4f + 90) % 13 == 0 ? Tone.High : Tone.Lit);
        }
    }

    /// <summary>A column of bubbles that froze on their way up.</summary>
    static void Breath(Canvas c, int x, int count)
    {
        for (int i = 0; i < count; i++)
        {
            var at = V(x + Noise.Hash(i, x, seed: 325) * 6, -19 - i * 4 - Noise.Hash(i, x, seed: 326) * 3);
            if (i % 4 == 1) c.Paint(Ring(at, 2.6f, 1.4f), Glacier.Brighter(1), Relief.None);
            else c.Dot(at.X, at.Y, Glacier, Tone.High);
        }
    }
}
