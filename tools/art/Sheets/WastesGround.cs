using static Tarnwel.Art.Form;
using static Tarnwel.Art.WastesRamps;

namespace Tarnwel.Art;

/// <summary>
/// The wastes' ground: dry mud, and right below it the road of those who lived here. Under that lie older beds, bent and broken,
/// in which only the grain tells one from the next.
/// </summary>
static class WastesGround
{
    const int Wide = Ground.Wide, Depth = Ground.Depth;

    /// <summary>Pixels from the ground's top row down to the road, and to the older beds below it.</summary>
    const int Road = 15, Old = 24;

    public static readonly Sheet CrossSection = new("ground", Wide, Depth, frames: 1, foot: (0, Depth), (c, _) =>
    {
        Beds(c);
        Gravel(c, middle: 640, half: 96, deep: 15, seed: 160);
        Gravel(c, middle: 1345, half: 62, deep: 11, seed: 161);
        Drain(c, V(214, -31));
        Drain(c, V(1668, -30));
        Cable(c, left: 70, right: 452, sag: 1.5f);
        Cable(c, left: 470, right: 560, sag: 4);
        Pave(c, left: 40, right: 455);
        Pave(c, left: 872, right: 1150);
        Pave(c, left: 1560, right: 1790);
        Mud(c);
    }, tile: true);

    /// <summary>What a bed is made of, by which one knows it.</summary>
    enum Grain { Plain, Columns, Leaves, Ash }

    /// <summary>The old beds: how deep each begins, where nothing has moved it.</summary>
    static readonly (int From, Ramp Ramp, int Tone, Grain Grain)[] Strata =
    [
        (0, Clay, 3, Grain.Leaves), (26, Clay, 2, Grain.Columns), (43, Tar, 0, Grain.Ash), (46, Ochre, 2, Grain.Leaves),
        (60, Marl, 2, Grain.Columns), (76, Marl, 1, Grain.Leaves), (94, Deep, 2, Grain.Leaves), (112, Deep, 1, Grain.Plain),
    ];

    /// <summary>
    /// Where the land broke. X: where the break is at the top. Sunk: pixels by which all to the right of it sank; below 0 it
    /// rose. Lean: pixels by which the break leads to the right for each one of depth.
    /// </summary>
    static readonly (int X, int Sunk, float Lean)[] Faults =
        [(250, 6, .5f), (800, -9, -.4f), (1270, 8, .6f), (1640, -5, -.5f)];

    static void Beds(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
            for (int y = -Depth; y < 0; y++)
            {
                float deep = -y - .5f;
                float edge = Old + (Ground.Hill(x, hills: 7, 0, seed: 141) - .5f) * 4;
                if (deep < edge)
                    c.Dot(x, y, Loess, deep > edge - 1 ? Tone.Shadow : Streak(x, deep, hills: 12, seed: 142) > .8f ? Tone.Lit
                        : Tone.Base);
                else Bed(c, x, y, DepthBefore(x, deep));
            }
    }

    /// <summary>How deep a point lay before the beds were bent and broken.</summary>
    static float DepthBefore(float x, float deep)
    {
        float was = deep + (Ground.Hill(x, hills: 2, 0, seed: 143) - .5f) * 24
            + (Ground.Hill(x, hills: 9, 0, seed: 144) - .5f) * 4;
        foreach (var (at, sunk, lean) in Faults)
            if (x > at + deep * lean) was -= sunk;
        return was;
    }

    /// <summary>Paints a pixel of the old beds.</summary>
    /// <param name="was">How deep it lay before they were bent and broken.</param>
    static void Bed(Canvas c, int x, int y, float was)
    {
        int i = Strata.Length - 1;
        while (i > 0 && was < Strata[i].From) i--;
        var (from, ramp, tone, grain) = Strata[i];
        float down = was - from;
        c.Dot(x, y, ramp, tone + grain switch
        {
            Grain.Columns => Column(x, down, i),
            Grain.Leaves => Streak(x, was, hills: 9, seed: 145) switch { > .72f => 1, < .2f when tone > 1 => -1, _ => 0 },
            Grain.Ash => down < 2 ? 0 : 1,
            _ => 0,
        });
    }

    /// <summary>Long thin streaks that follow a bed.</summary>
    static float Streak(float x, float deep, int hills, int seed) => Ground.Hill(x, hills, MathF.Floor(deep / 2) * 5.3f, seed);

    /// <summary>
    /// Clay that shrank as it dried: cracks lead down from its upper edge, some further than others. Returns the tones by which a
    /// pixel is brighter than its bed.
    /// </summary>
    static int Column(float x, float down, int seed)
    {
        // Cracks are about 12 pixels apart. The point lies to the right of crack i.
        const int Spacing = 12, Cracks = Wide / Spacing;
        float CrackX(int i) => i * Spacing + Noise.Hash((i + Cracks) % Cracks, 1, seed) * 9;
        int i = (int)(x / Spacing);
        if (x < CrackX(i)) i--;
        int wrapped = (i + Cracks) % Cracks;
        float length = 2 + MathF.Pow(Noise.Roll(wrapped, 2, seed), 2) * 15;
        float off = x - CrackX(i) - MathF.Floor(Noise.Hash(wrapped, (int)down / 5, seed + 9) * 2);
        return down < length && off is >= 0 and < 1 ? -1 : down < 1 + Noise.Roll(wrapped, 3, seed) * 3 ? 1 : 0;
    }

    /// <summary>The old road on its bed of broken stone. Some slabs have sunk, and both ends hang down and crumble.</summary>
    static void Pave(Canvas c, int left, int right)
    {
        for (int x = left, n = 0; x < right; n++)
        {
            // way: 1 for the slab at the left end, −1 for that at the right end, 0 for the others.
            int wide = 34 + (int)(Noise.Hash(n, left, seed: 146) * 34), way = x == left ? 1 : x + wide >= right ? -1 : 0;
            // Pixels by which the slab's top rises for each one to the right.
            float slope = way != 0 ? way * .16f : (Noise.Hash(n, left, seed: 147) - .5f) * .07f;
            if (way != 0) wide = 30;
            for (int i = 0; i < wide; i++)
            {
                // An outer slab hangs on the one beside it.
                float top = MathF.Round(-Road + (way == 0 ? i - wide / 2f : way > 0 ? i - wide : i) * slope);
                for (int down = 0; down < 9; down++)
                {
                    float grit = Noise.Hash((x + i) / 2, down / 2, seed: 148);
                    if (down < 5)
                        c.Dot(x + i, top - down, Tar,
                            i == 0 ? Tone.Outline : down switch { 0 => Tone.Lit, 4 => Tone.Shadow, _ => Tone.Base });
                    else if (grit > .15f * (down - 4)) c.Dot(x + i, top - down, Loess, grit > .7f ? Tone.Lit : Tone.Shadow);
                }
            }
            x += wide;
        }
        // Crumbs of the road beyond both ends.
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 3; i++)
            {
                var at = V((side < 0 ? left : right) + side * (5 + i * 11), -Road - 6 - i % 2 * 3);
                c.Paint(Box(at.X - 4 + i, at.Y - 2, 8 - 2 * i, 4).Turned(at, side * (.5f - i * .7f)), Tar);
            }
    }

    /// <summary>A drain below the road. What came out of it has coloured the clay.</summary>
    static void Drain(Canvas c, Vector2 at)
    {
        for (int d = 0; d < 44; d++)
            for (float i = -4 + d * .08f; i < 4 - d * .08f; i++)
                c.Brighten((int)(at.X + i + Noise.At(d * .2f, at.X, seed: 151) * 5 - 2), (int)at.Y - d, by: -1);
        c.Paint(Ball(at, 7), Tar.Brighter(1));
        c.Paint(Ball(at, 4.4f), Deep.Darker(1), Relief.None);
        c.Paint(Box(at.X - 4, at.Y - 4, 8, 2), Ochre, Relief.None);
    }

    /// <summary>Cables that once led along the road. They hang through its gaps.</summary>
    static void Cable(Canvas c, int left, int right, float sag)
    {
        c.Line(V(left, -Road - 9), V(right, -Road - 9), Tar, Tone.Shadow, sag: sag);
        c.Line(V(left, -Road - 8), V(right, -Road - 8), Tar, Tone.Lit, sag: sag);
    }

    /// <summary>The bed of a stream that ran here before the road: pebbles, packed by the water, the large ones lowest.</summary>
    static void Gravel(Canvas c, int middle, int half, int deep, int seed)
    {
        float DeepAt(float x) => deep * (1 - MathF.Pow(MathF.Abs(x) / half, 2.5f));
        for (int x = -half; x < half; x++)
            for (int d = 0; d < DeepAt(x) + Noise.Roll(x / 3, 2, seed) * 2; d++) c.Dot(middle + x, -Old - d, Clay, Tone.Shadow);
        for (int row = 0; row * 3.2f < deep; row++)
            for (float x = -half; x < half; x += 4 + row * .8f)
            {
                float luck = Noise.Hash((int)x, row, seed), r = (1.2f + row * .3f) * (.7f + .6f * luck);
                float down = row * 3.2f + 1 + r + luck * 2;
                if (down + r >= DeepAt(x)) continue;
                c.Paint(Pod(V(middle + x + luck * 5, -Old - down), r * 1.5f, r, boxy: 2.4f), Clay.Brighter(luck > .7f ? 1 : 0),
                    Relief.None);
            }
    }

    /// <summary>Dry mud: a pale crust, uneven below, with cracks of every length. Its top row has none.</summary>
    static void Mud(Canvas c)
    {
        for (int x = 0; x < Wide; x++)
        {
            float thick = 4 + Ground.Hill(x, hills: 26, 0, seed: 153) * 4;
            for (int y = 1; y <= thick; y++)
                c.Dot(x, -y, Ramp.Dust, y == 1 ? Tone.High : y > thick - 1 ? Tone.Shadow : y < 4 ? Tone.Lit : Tone.Base);
        }
        for (int x = 5, n = 0; x < Wide - 6; n++)
        {
            // Where a puddle dried last (1) the cracks are close and deep; elsewhere (0) there is hardly one.
            float puddle = Ground.Hill(x, hills: 4, 0, seed: 154);
            int deep = 3 + (int)(Noise.Roll(n, 1, seed: 152) * 14 * puddle * puddle);
            int lean = (int)(Noise.Roll(n, 2, seed: 152) * 3) - 1;
            for (int y = 2; y < deep; y++)
            {
                int at = x + lean * y / 4;
                c.Dot(at, -y, y < 6 ? Ramp.Dust : Loess, y < 4 ? Tone.Shadow : Tone.Outline);
                if (y < 4 && puddle > .5f) c.Dot(at + 1, -y, Ramp.Dust, Tone.High);
            }
            x += puddle > .58f ? 7 + (int)(Noise.Roll(n, 3, seed: 152) * 12) : 30 + (int)(Noise.Roll(n, 3, seed: 152) * 50);
        }
    }
}
