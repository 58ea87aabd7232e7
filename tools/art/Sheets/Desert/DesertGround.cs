using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The desert's ground and the ridge before it, as tiles of the same measures as those of the wastes.</summary>
static class DesertGround
{
    const int Wide = Stage.Width, Depth = Ground.Depth;

    public static readonly Sheet
        Cut = new("ground_desert", Wide, Depth, 1, (0, Depth), (c, _) => { Beds(c); Relics(c); Crust(c); }, true),
        Ridge = new("foreground_desert", Wide, Ground.Hidden + 74, 1, (0, Ground.Hidden), (c, _) => Crest(c), true);

    /// <summary>Old dunes turned to stone: beds with slanting layers in them, each cut off by the next.</summary>
    static void Beds(Canvas c)
    {
        (float From, Ramp Ramp, int Tone)[] beds =
            [(0, Ramp.Desert.Sand, 3), (4, Ramp.Desert.Sand, 2), (8, Ramp.Desert.Clay, 0), (9, Ramp.Desert.Clay, 2), (24, Ramp.Desert.Clay, 1), (38, Ramp.Desert.Umber, 2), (56, Ramp.Desert.Umber, 1)];
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                float sway = Math.Max(0, -y - 8) * .3f, d = -y - .5f + (Ground.Roll(x, 5, 0, 141) - .5f) * sway + (Ground.Roll(x, 40, 0, 142) - .5f) * 2;
                int i = beds.Length - 1;
                while (i > 0 && d < beds[i].From) i--;
                var (from, ramp, tone) = beds[i];
                float high = d - from, layer = x + (i % 2 == 0 ? 1 : -1) * MathF.Sqrt(high + 1) * 11, grain = Ground.Roll((layer + Wide) % Wide, 92, i, 143);
                bool gap = Ground.Roll(x, 30, y * .2f, 146) < .3f;
                c.Dot(x, y, ramp, y == -1 ? 4 : i < 3 ? tone : high < 1 ? tone - 1 : gap ? tone : grain > .8f ? tone + 1 : grain < .16f ? tone - 1 : tone);
            }
    }

    static void Relics(Canvas c)
    {
        // The backbone of something that swam here.
        for (int i = 0; i < 13; i++)
        {
            var at = V(146 + i * 9, -34 - 5 * MathF.Sin(i * .5f));
            float size = 1 - i / 18f;
            c.Paint(Capsule(at, at + V(5, 8) * size, 1.2f), Ramp.Desert.Bone, -1);
            if (i is > 1 and < 9) c.Paint(DesertForms.Horn(at, at + V(-5, -9) * size, at + V(2, -19) * size, 1.4f, .7f), Ramp.Desert.Bone, -1);
            c.Paint(Pod(at, 4 * size, 3.2f * size, 3), Ramp.Desert.Bone, -1, Join.Deep);
        }
        // A machine that broke apart.
        Ground.Cog(c, V(528, -38), 12, Ramp.Copper);
        c.Paint(Capsule(V(546, -30), V(572, -46), 3), Ramp.Steel, -1, Join.Deep);
        c.Paint(Ball(V(546, -30), 4.4f), Ramp.Copper, -1, Join.Deep);
        Strike(c, V(304, -6), 3);
        Strike(c, V(608, -6), 4);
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
                c.Line(to, twig, Ramp.Desert.Melt, 3);
                c.Line(twig, twig + V(side * 2, -6), Ramp.Desert.Melt, 2);
            }
            c.Paint(Capsule(at, to, thick), Ramp.Desert.Melt, 0, Join.Deep);
            at = to;
        }
    }

    static void Crust(Canvas c)
    {
        for (int i = 0; i < 26; i++)
        {
            float x = Noise.Hash(i, 5, 144) * Wide, r = .8f + Noise.Hash(i, 6, 144) * 1.6f;
            if (i % 3 == 0) c.Paint(Pod(V(x, -1 - i % 3), r * 1.8f, r, 2.6f), Ramp.Desert.Sand, -1);
            else Ground.Tuft(c, V(x, 0), 4 + r * 3, i, Ramp.Bark, 2);
        }
    }

    /// <summary>Dunes before the eye, nearly black, with the ribs of a beast.</summary>
    static void Crest(Canvas c)
    {
        DesertDecor.Cage(c, V(30, 10), 7, 14, 60, 3.4f, Ramp.Desert.Dusk);
        new Dunes(34, 2, 50, .16f, 6, 152).Paint(c, Ramp.Desert.Dusk);
        new Dunes(20, 3, 60, .12f, 6, 158).Paint(c, Ramp.Desert.Dusk);
        Ground.Under(c, Ramp.Desert.Dusk);
    }
}
