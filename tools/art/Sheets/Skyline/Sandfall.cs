using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Sand runs over a cliff as water would, year after year. It has broken the bridge of those who lived in the rock.
/// </summary>
static class Sandfall
{
    /// <summary>Pixels after which a falling streak comes again; it falls that far in one round of the frames.</summary>
    const int ROUND = 36, FRAMES = 6;

    /// <summary>Heights from which the sand falls: the top of the cliff, and a ledge in it.</summary>
    const int LIP = 152, LEDGE = 66;

    public static readonly Sheet Sheet = new("bdrop_sandfall", 392, 230, FRAMES, foot: (196, 0), Paint, outlined: false);

    static void Paint(Canvas c, int frame)
    {
        // The rock over which the sand falls, in two steps.
        new FarCliff(Left: -96, Right: 104, Top: 166, Seed: 3) { Shade = 1 }.Paint(c);
        Fall(c, frame, middle: 2, high: LIP, low: LEDGE - 8, half: 21, spread: 27);
        Fall(c, frame, middle: 2, high: LEDGE, low: 0, half: 34, spread: 40);
        // The cliffs in front of it, with what people have cut into them.
        new FarCliff(Left: -186, Right: -52, Top: 196, Seed: 11).Paint(c);
        new FarCliff(Left: 60, Right: 184, Top: 218, Seed: 24).Paint(c);
        Bridge(c, from: -58, to: -22, way: 1);
        Bridge(c, from: 66, to: 34, way: -1);
        Temple(c, 122, 46);
        foreach (var (x, y) in ((int, int)[])
            [(-142, 120), (-128, 126), (-112, 118), (-146, 92), (-96, 100), (92, 150), (104, 158), (150, 148)])
            Door(c, x, y, 5, 9);
        // A thin fall on the left, and heaps at the feet of the cliffs.
        Fall(c, frame, middle: -78, high: 148, low: 0, half: 2, spread: 4);
        Cone(c, middle: 2, half: 104, tall: 40);
        Cone(c, middle: -80, half: 50, tall: 17);
        Cone(c, middle: 150, half: 52, tall: 13);
        Dust(c, frame);
    }

    /// <summary>Streaks that fall side by side, each at its own place in the round; the edges are thin, the right one is dark.</summary>
    /// <param name="half">Half the fall's width where it begins.</param>
    /// <param name="spread">Half its width where it ends.</param>
    static void Fall(Canvas c, int frame, int middle, int high, int low, int half, int spread)
    {
        for (int x = -spread; x <= spread; x++)
        {
            float bend = 0.16f * MathF.Abs(x) + 3 * Noise.At(x * 0.2f, 1, seed: half);
            for (int y = low; y < high - bend; y++)
            {
                float down = (high - y) / (float)(high - low),
                    wide = float.Lerp(half, spread, MathF.Sqrt(down)) + Noise.At(y * 0.15f, 0, seed: half);
                float across = x / wide;
                if (MathF.Abs(across) > 1) continue;
                int strand = (int)((across + 1) * half * 0.8f);
                // Share of a falling streak that has already passed this pixel.
                float passed = (y + ROUND * (frame / (float)FRAMES + Noise.Roll(strand, 1, seed: half))) % ROUND / ROUND;
                int tone = passed < 0.2f + 0.5f * Noise.Roll(strand, 2) ? 4 : 3;
                if (Noise.Roll(strand, 3) < 0.25f) tone = passed < 0.5f ? 2 : 3;
                if (high - bend - y < 2) tone = 5;
                else if (across > 0.6f) tone--;
                if (MathF.Abs(across) < 0.9f || passed < 0.5f) c.Dot(middle + x, y, FallingSand, tone);
            }
        }
    }

    /// <summary>What the fall has heaped up: the light lies on its left, and the sand slides down its sides.</summary>
    static void Cone(Canvas c, int middle, int half, int tall)
    {
        for (int x = -half; x < half; x++)
        {
            float t = 1 - MathF.Abs(x) / half, top = tall * (0.35f * t + 0.65f * t * t) + 2 * Noise.At(x * 0.1f, 1, seed: tall);
            for (int y = 0; y < top; y++)
            {
                float slide = Noise.At((x + (x < 0 ? y : -y) * 0.9f) * 0.16f, y * 0.05f, seed: tall);
                bool shaded = x > 5 * MathF.Sin(y * 0.3f) + 3;
                c.Dot(middle + x, y, FallingSand, (shaded ? 1 : 3) + (slide > 0.62f ? 1 : 0) + (y + 1 >= top && !shaded ? 1 : 0));
            }
        }
    }

    /// <summary>Rolls of dust around the place where the sand comes down.</summary>
    static void Dust(Canvas c, int frame)
    {
        for (int i = 0; i < 15; i++)
        {
            float age = (frame / (float)FRAMES + i * 0.37f) % 1, side = i % 2 * 2 - 1;
            var at = V(2 + side * (10 + 34 * age + 5 * Noise.Roll(i)), 32 - 14 * age + 12 * Noise.Roll(i, 1) * age);
            float size = 7 * MathF.Sin(MathF.PI * (0.1f + 0.9f * age));
            c.Paint(Ball(at, size, size * 0.7f), FallingSand.Brighter(1), Relief.None);
        }
    }

    /// <summary>
    /// One end of the bridge, with the arch that still carries it. The way leads to the right, or with −1 to the left.
    /// </summary>
    static void Bridge(Canvas c, int from, int to, int way)
    {
        const int ROAD = 108;
        for (int x = from; x != to; x += way)
        {
            float toEnd = MathF.Abs(to - x), arch = 26 * MathF.Pow(1 - toEnd / MathF.Abs(to - from), 0.5f);
            int low = ROAD - 32 + (int)arch + (int)(3 * Noise.Roll(x / 2, 0, seed: 5));
            if (toEnd < 7) low = Math.Max(low, ROAD - 2 - (int)toEnd);
            for (int y = low; y < ROAD; y++)
            {
                // Stones 8 pixels long and 6 high, of which every other course is shifted by half a stone.
                bool joint = (x + y / 6 % 2 * 4) % 8 == 0 || y % 6 == 0;
                c.Dot(x, y, Sandstone, y >= ROAD - 2 ? Tone.Edge : y < low + 3 ? Tone.Shadow : joint ? Tone.Base : Tone.Lit);
            }
            // The posts of the parapet.
            if (x % 6 < 3 && toEnd > 5)
                for (int y = 0; y < 5; y++) c.Dot(x, ROAD + y, Sandstone, y == 4 ? Tone.High : Tone.Base);
        }
    }

    /// <summary>A temple cut into the rock: steps, four columns, and a gable with a blue disc over a dark door.</summary>
    static void Temple(Canvas c, int x, int low)
    {
        c.Paint(Box(x - 29, low, 58, 60), Sandstone.Darker(2), Relief.Strong);
        for (int i = 0; i < 3; i++)
            c.Paint(Box(x - 30 + i * 2, low - 6 + i * 3, 60 - i * 4, 3), Sandstone.Brighter(2 - i), Relief.Soft);
        Door(c, x, low + 3, 13, 31);
        foreach (int at in (int[])[-24, -13, 13, 24])
        {
            c.Paint(Drum(x + at - 3, low + 3, 6, 38), Sandstone.Brighter(1), Relief.Strong);
            c.Paint(Box(x + at - 4, low + 38, 8, 3), Sandstone.Brighter(2), Relief.None);
        }
        c.Paint(Box(x - 30, low + 41, 60, 6), Sandstone.Brighter(1), Relief.Strong);
        c.Paint(Slab(V(x - 31, low + 47), V(x, low + 64), V(x + 31, low + 47)), Sandstone.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(x, low + 53), 4), Denim.Brighter(1), Relief.Strong);
    }

    static void Door(Canvas c, int x, int y, int wide, int high)
    {
        c.Paint(Box(x - wide / 2f - 1, y - 1, wide + 2, 1), Sandstone.Brighter(2), Relief.None);
        c.Paint(Box(x - wide / 2f, y, wide, high), Indoors.Darker(2), Relief.None);
        c.Paint(Box(x - wide / 2f - 1, y + high, wide + 2, 1), Sandstone.Darker(2), Relief.None);
    }
}
