using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The desert's ground and the ridge in front of it, as tiles of the same measures as those of the wastes.</summary>
static class DesertGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    public static readonly Sheet
        CrossSection = new("ground_desert", Wide, Depth, frames: 1, foot: (0, Depth), (c, _) => { Beds(c); Pebbles(c); },
            tile: true),
        Ridge = new("foreground_desert", Wide, Ground.Tall, frames: 1, foot: (0, Ground.Hidden), (c, _) => Crest(c), tile: true);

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
                // Pixels by which the beds rise and fall at this depth.
                float sway = Math.Max(0, -y - 8) * .3f;
                float deep = -y - .5f + (Ground.Hill(x, hills: 5, 0, seed: 141) - .5f) * sway
                    + (Ground.Hill(x, hills: 40, 0, seed: 142) - .5f) * 2;
                int i = beds.Length - 1;
                while (i > 0 && deep < beds[i].From) i--;
                var (from, ramp, tone) = beds[i];
                // The three thin beds on top have no layers.
                c.Dot(x, y, ramp, y == -1 ? Tone.High : i < 3 ? tone : tone + Layer(x, y, i, deep - from));
            }

        // Tones by which a bed's slanting layers are brighter or darker than the bed. Its upper edge is where deep is 0.
        static int Layer(int x, int y, int bed, float deep)
        {
            // The layers slant to the left in one bed and to the right in the next.
            float along = x + (bed % 2 == 0 ? 1 : -1) * MathF.Sqrt(deep + 1) * 11;
            float grain = Ground.Hill((along + Wide) % Wide, hills: 92, bed, seed: 143);
            bool gap = Ground.Hill(x, hills: 30, y * .2f, seed: 146) < .3f;
            return deep < 1 ? -1 : gap ? 0 : grain > .8f ? 1 : grain < .16f ? -1 : 0;
        }
    }

    public static void Jar(Canvas c, Vector2 at, float lean)
    {
        c.Paint(Pod(at, 7, 10, boxy: 2.2f).Turned(at, lean), DesertRamps.Clay.Brighter(1), Relief.Strong);
        c.Paint(Box(at.X - 3, at.Y + 8, 6, 6).Turned(at, lean), DesertRamps.Clay.Brighter(1));
        c.Paint(Box(at.X - 5, at.Y + 13, 10, 2).Turned(at, lean), DesertRamps.Clay.Brighter(2));
    }

    static void Pebbles(Canvas c)
    {
        for (int i = 0; i < 30; i++)
        {
            float x = Noise.Roll(i, 5, seed: 144) * Wide, r = .8f + Noise.Roll(i, 6, seed: 144) * 1.6f;
            c.Paint(Pod(V(x, -3 - r - i % 2), r * 1.8f, r, boxy: 2.6f), DesertRamps.Sand.Darker(1));
        }
    }

    /// <summary>Dunes close to the viewer, nearly black, and in one place the ribs of a beast.</summary>
    static void Crest(Canvas c)
    {
        var top = WinterFrost.Waves(Wide, height: 21, swing: 11, waves: 9, seed: 152);
        DesertDecor.RibCage(c, V(980, top(1020) - 5), count: 6, gap: 15, height: 31, thick: 2.8f, DesertRamps.Dusk);
        WinterFrost.Drifts(c, top, DesertRamps.Dusk, brighter: -1);
        Ground.Under(c, DesertRamps.Dusk, Tone.Shadow);
        for (int x = 0; x < Wide; x++)
        {
            c.Dot(x, top(x + .5f), DesertRamps.Dusk, top(x + 3) > top(x - 3) ? Tone.High : Tone.Lit);
            // The wind's ripples lie in patches.
            for (int deep = 3; deep < 15; deep++)
                if ((deep + Ground.Hill(x, hills: 8, 0, seed: 161) * 9) % 4 < 1
                    && Ground.Hill(x, hills: 24, deep * .3f, seed: 162) > .62f)
                    c.Dot(x, top(x) - deep, DesertRamps.Dusk, Tone.Lit);
        }
    }
}
