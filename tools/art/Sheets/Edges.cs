using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What closes the map at its ends, a picture for each side. The inner end lies low, so that the hero still stands in front of
/// it; from there it rises until nobody gets over it. Both sides are painted by the same steps and lit from the same side.
/// </summary>
static class Edges
{
    /// <summary>Measures from the inner edge outwards, whatever the side.</summary>
    readonly record struct Way(int Side, int Wide)
    {
        /// <summary>The x of a place that lies "d" pixels outwards from the inner edge.</summary>
        public float X(float d) => Side * (d - Wide / 2f);
        public Vector2 At(float d, float y) => V(X(d), y);

        /// <summary>The left and the right end of a stretch.</summary>
        public (int Left, int Right) Span(float a, float b) => ((int)Math.Min(X(a), X(b)), (int)Math.Max(X(a), X(b)));
    }

    public static readonly Sheet[]
        Rocks = Both("edge_rocks", 336, 196, Rockfall),
        Crags = Both("edge_crags", 336, 216, Spires),
        Dunes = Both("edge_dunes", 484, 188, Sands),
        Winter = Both("edge_winter", 336, 190, Glacier),
        Islands = Both("edge_islands", 336, 190, Stacks),
        Megapolis = Both("edge_megapolis", 336, 230, Ruins);

    static Sheet[] Both(string name, int wide, int high, Action<Canvas, Way> paint)
    {
        return [End(name + "_l", side: -1), End(name + "_r", side: 1)];
        Sheet End(string full, int side) =>
            new(full, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) => paint(c, new(side, wide)));
    }

    /// <summary>Share of the full height: 0 near the inner edge, 1 where nobody gets over.</summary>
    static float Rise(float d) => Noise.Ease(Math.Clamp((d - 74) / 150, 0, 1));

    /// <summary>A slope that came down, stone upon stone, with the machine that it caught.</summary>
    static void Rockfall(Canvas c, Way way)
    {
        c.Paint(new(V(-way.Wide / 2, 0), V(way.Wide / 2, 190), p =>
        {
            float d = way.Side * p.X + way.Wide / 2f, stir = Noise.At(p.X * .06f, p.Y * .06f, seed: 301) - .5f;
            return p.Y > Rise(d) * (154 + stir * 26) - 4 ? null : Vector3.Normalize(new(-.4f + stir, stir - .3f, .8f));
        }), Ramp.Rock.Darker(1), Relief.None);
        const int stones = 130;
        // From the top down, so that the lower stones lie in front. The higher a stone, the further outwards it lies.
        for (int i = stones; i > 0; i--)
        {
            float up = i / (float)stones, first = 20 + 190 * MathF.Sqrt(up),
                d = first + Noise.Roll(i, 1, seed: 302) * (way.Wide + 10 - first);
            float size = (5 + Rise(d) * 11) * (.7f + 1.4f * MathF.Pow(Noise.Roll(i, 2, seed: 302), 3));
            Cave.Boulder(c, way.At(d, Math.Max(size * .3f, up * 168 - size * .5f)),
                size * (1.1f + .5f * Noise.Roll(i, 3, seed: 302)), size, i);
            if (i == 30) Truck(c, way.At(186, 44), way.Side);   // the last stones lie in front of it
        }
    }

    /// <summary>A buried truck. Only its nose and one wheel look out.</summary>
    static void Truck(Canvas c, Vector2 at, int side)
    {
        c.Paint(Slab(at + V(-side * 34, 4), at + V(-side * 30, 26), at + V(side * 6, 34), at + V(side * 12, 4)),
            Ramp.Red.Darker(1), Relief.Strong);
        c.Paint(Slab(at + V(-side * 25, 15), at + V(-side * 23, 24), at + V(-side * 4, 29), at + V(-side * 2, 17)),
            Ramp.Rubber.Darker(1));
        c.Paint(Ball(at + V(-side * 22, 4), 9), Ramp.Rubber, Relief.Strong);
        c.Paint(Ball(at + V(-side * 22, 4), 4), Ramp.SteelDark);
    }

    /// <summary>Needles of rock, mostly higher towards the outside, and boulders at their feet.</summary>
    static void Spires(Canvas c, Way way)
    {
        (int From, int To, int Top, int Seed)[] needles =
            [(262, 352, 206, 41), (206, 240, 176, 42), (158, 186, 128, 43), (232, 262, 140, 45), (112, 130, 74, 44)];
        foreach (var (from, to, top, seed) in needles)
        {
            var (left, right) = way.Span(from, to);
            Wastes.Mesa(c, left, right, top, seed);
        }
        for (int i = 0; i < 13; i++)
        {
            float d = 14 + i * 25 + Noise.Roll(i, 1, seed: 305) * 12, size = 5 + Noise.Roll(i, 2, seed: 305) * 8 + Rise(d) * 6;
            Cave.Boulder(c, way.At(d, size * .3f), size * 1.3f, size, i);
        }
    }

    /// <summary>Dunes that have come to rest against a wall of sandstone.</summary>
    static void Sands(Canvas c, Way way)
    {
        (int From, int Crest, int To, int High)[] dunes =
            [(250, 430, 700, 182), (150, 330, 520, 132), (60, 214, 380, 78), (0, 96, 240, 36)];
        foreach (var (from, crest, to, high) in dunes)
        {
            var (left, right) = way.Side < 0 ? (to, from) : (from, to);
            c.Paint(DesertForms.Drift(way.X(left), way.X(crest), way.X(right), high), DesertRamps.Sand, Relief.None);
        }
    }

    /// <summary>The front of a glacier, with snow blown against its foot.</summary>
    static void Glacier(Canvas c, Way way)
    {
        foreach (var (from, to, top, seed) in ((int, int, int, int)[])[(200, 420, 180, 51), (140, 300, 120, 52),
            (96, 210, 66, 53)])
        {
            var (left, right) = way.Span(from, to);
            WinterPlanes.Cliff(c, left, right, top, seed);
        }
        foreach (var (from, to, high, seed) in ((int, int, int, int)[])[(150, 330, 44, 61), (60, 210, 28, 62), (6, 120, 14, 63)])
        {
            var (left, right) = way.Span(from, to);
            WinterFrost.Heap(c, left, right, high, seed);
        }
    }

    /// <summary>Worn rocks, close together.</summary>
    static void Stacks(Canvas c, Way way)
    {
        (int Middle, int Half, int Top, int Seed)[] rocks =
        [
            (300, 56, 179, 71), (226, 30, 140, 72), (262, 40, 96, 73), (178, 22, 84, 74),
            (140, 20, 46, 75), (206, 34, 50, 76), (96, 16, 22, 77), (50, 13, 12, 78),
        ];
        foreach (var (middle, half, top, seed) in rocks) IslandsPlanes.Stack(c, way.X(middle), half, sea: 0, top, seed);
    }

    /// <summary>Broken towers behind the rubble of others.</summary>
    static void Ruins(Canvas c, Way way)
    {
        var grain = new Grain(Bay: 5, Storey: 7);
        foreach (var (from, to, high, seed) in ((int, int, int, int)[])[(250, 340, 190, 81), (196, 262, 126, 82),
            (150, 206, 70, 83)])
        {
            var (left, right) = way.Span(from, to);
            MegapolisTowers.Pair(c, left, grain, seed, wide: right - left, high, off: 5);
        }
        for (int i = 0; i < 90; i++)
        {
            float d = 10 + Noise.Roll(i, 1, seed: 306) * (way.Wide - 10), high = 5 + Rise(d) * 46,
                size = 3 + Noise.Roll(i, 2, seed: 306) * 5 + Rise(d) * 3;
            var stuff = i % 4 == 0 ? MegapolisRamps.Brick : MegapolisRamps.Concrete;
            MegapolisGround.Chunk(c, way.At(d, (1 - i / 90f) * high), size, stuff, brighter: 0);
        }
    }
}
