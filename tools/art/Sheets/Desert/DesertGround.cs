using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The desert's ground and the ridge before it, as tiles of the same measures as those of the wastes.</summary>
static class DesertGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    public static readonly Sheet
        Cut = new("ground_desert", Wide, Depth, 1, (0, Depth), (c, _) => { Beds(c); Relics(c); Crust(c); }, true),
        Ridge = new("foreground_desert", Wide, Ground.Tall, 1, (0, Ground.Hidden), (c, _) => Crest(c), true);

    /// <summary>Old dunes turned to stone: beds with slanting layers in them, each cut off by the next.</summary>
    static void Beds(Canvas c)
    {
        (float From, Ramp Ramp, int Tone)[] beds =
        [
            (0, DesertRamps.Sand, 3), (4, DesertRamps.Sand, 2), (8, DesertRamps.Clay, 0), (9, DesertRamps.Clay, 2),
            (28, DesertRamps.Clay, 1), (48, DesertRamps.Umber, 2), (74, DesertRamps.Umber, 1),
        ];
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                float sway = Math.Max(0, -y - 8) * .3f;
                float deep = -y - .5f + (Ground.Roll(x, 5, 0, 141) - .5f) * sway + (Ground.Roll(x, 40, 0, 142) - .5f) * 2;
                int i = beds.Length - 1;
                while (i > 0 && deep < beds[i].From) i--;
                var (from, ramp, tone) = beds[i];
                c.Dot(x, y, ramp, y == -1 ? 4 : i < 3 ? tone : tone + Layer(x, y, i, deep - from));
            }

        // By how many tones a bed's slanting layers are brighter or darker than the bed.
        static int Layer(int x, int y, int bed, float high)
        {
            float along = x + (bed % 2 == 0 ? 1 : -1) * MathF.Sqrt(high + 1) * 11;
            float grain = Ground.Roll((along + Wide) % Wide, 92, bed, 143);
            bool gap = Ground.Roll(x, 30, y * .2f, 146) < .3f;
            return high < 1 ? -1 : gap ? 0 : grain > .8f ? 1 : grain < .16f ? -1 : 0;
        }
    }

    static void Relics(Canvas c)
    {
        Spine(c, V(146, -34), 13);
        Spine(c, V(1190, -62), 17);
        // A machine that broke apart.
        Ground.Cog(c, V(528, -38), 12, Ramp.Copper);
        c.Paint(Capsule(V(546, -30), V(572, -46), 3), Ramp.Steel, -1, Join.Deep);
        c.Paint(Ball(V(546, -30), 4.4f), Ramp.Copper, -1, Join.Deep);
        foreach (var (x, y, size) in ((int, int, int)[])[(736, -40, 12), (764, -52, 7), (1560, -38, 9)])
            IslandsGround.Shell(c, V(x, y), size, DesertRamps.Bone);
        foreach (var (x, lean) in ((int, float)[])[(1006, .5f), (1030, -.2f), (1051, 1.2f), (1682, .3f)]) Jar(c, V(x, -40 - lean * 6), lean);
        int seed = 3;
        foreach (int x in (int[])[304, 608, 902, 1120, 1444, 1822]) Strike(c, V(x, -6), seed++);
    }

    /// <summary>Somebody's oil, or wine.</summary>
    public static void Jar(Canvas c, Vector2 at, float lean)
    {
        c.Paint(Pod(at, 7, 10, 2.2f).Turned(at, lean), DesertRamps.Clay, 1, Join.Deep);
        c.Paint(Box(at.X - 3, at.Y + 8, 6, 6).Turned(at, lean), DesertRamps.Clay, 1);
        c.Paint(Box(at.X - 5, at.Y + 13, 10, 2).Turned(at, lean), DesertRamps.Clay, 2);
    }

    /// <summary>The backbone of something that swam here.</summary>
    static void Spine(Canvas c, Vector2 from, int bones)
    {
        for (int i = 0; i < bones; i++)
        {
            var at = from + V(i * 9, -5 * MathF.Sin(i * .5f));
            float size = 1 - i / (bones + 5f);
            c.Paint(Capsule(at, at + V(5, 8) * size, 1.2f), DesertRamps.Bone, -1);
            if (i is > 1 and < 9) c.Paint(Horn(at, at + V(-5, -9) * size, at + V(2, -19) * size, 1.4f, .7f), DesertRamps.Bone, -1);
            c.Paint(Pod(at, 4 * size, 3.2f * size, 3), DesertRamps.Bone, -1, Join.Deep);
        }
    }

    /// <summary>Where lightning struck, its way through the sand has set as glass.</summary>
    static void Strike(Canvas c, Vector2 at, int seed)
    {
        for (int i = 0; i < 8; i++)
        {
            var to = at + V((i % 2 == 0 ? -1 : 1) * (2 + 3 * Noise.Hash(seed, i, 145)), -5 - 3 * Noise.Hash(seed, i, 147));
            float thick = 2.2f - i * .22f, side = i % 2 == 0 ? -1 : 1;
            if (i is > 0 and < 6)
            {
                var twig = to + V(side * (9 - i), -4 - i % 3 * 2);
                c.Line(to, twig, DesertRamps.Melt, 3);
                c.Line(twig, twig + V(side * 2, -6), DesertRamps.Melt, 2);
            }
            c.Paint(Capsule(at, to, thick), DesertRamps.Melt, 0, Join.Deep);
            at = to;
        }
    }

    static void Crust(Canvas c)
    {
        for (int i = 0; i < 30; i++)
        {
            float x = Noise.Hash(i, 5, 144) * Wide, r = .8f + Noise.Hash(i, 6, 144) * 1.6f;
            c.Paint(Pod(V(x, -3 - r - i % 2), r * 1.8f, r, 2.6f), DesertRamps.Sand, -1);
        }
    }

    /// <summary>Dunes before the eye, nearly black, with the ribs of a beast.</summary>
    static void Crest(Canvas c)
    {
        DesertDecor.Cage(c, V(30, 10), 7, 14, 60, 3.4f, DesertRamps.Dusk);
        DesertDecor.Cage(c, V(980, 6), 4, 17, 46, 3, DesertRamps.Dusk);
        DesertDecor.Cage(c, V(1500, 12), 9, 12, 58, 2.8f, DesertRamps.Dusk);
        new Dunes(34, 2, 50, .16f, 6, 152).Paint(c, DesertRamps.Dusk);
        new Dunes(20, 3, 60, .12f, 6, 158).Paint(c, DesertRamps.Dusk);
        Ground.Under(c, DesertRamps.Dusk, DesertRamps.Below, Ramp.Base);
        for (int x = 0; x < Wide; x++)
            for (int deep = -1; deep < 22; deep++)
                if (Dither.Step(x, deep, 1 - (deep + 8 * Ground.Roll(x, 7, 0, 161)) / 24, 1) > .5f) c.Dot(x, -1 - deep, DesertRamps.Dusk, 3);
    }
}
