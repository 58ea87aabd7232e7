using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The two cities among the hills of the wastes, each with the disaster that ended it.</summary>
static class DeadCities
{
    const int SHADE = 1, WALL = 2, LIT = 3, RIM = 4;

    public static readonly Sheet[] All =
    [
        City("bdrop_city1", 420, 260, FallenGiant, (-205, -130, -60, 11), (70, 130, 208, 15)),
        City("bdrop_city2", 400, 250, UpperTown, (-198, -150, -70, 12), (60, 165, 199, 17)),
    ];

    static Sheet City(string name, int w, int h, Action<Canvas> paint,
        params (float Left, float Crest, float Right, float High)[] drifts) =>
        new(name, w, h, 1, (w / 2, 0), (c, _) =>
        {
            paint(c);
            Piece.Bury(c, FarRamps.Behind, drifts);
        }, outlined: false);

    /// <summary>Low blocks behind everything, paler than what stands before them.</summary>
    static void Suburb(Canvas c, int from, int to, int tall, int seed)
    {
        for (int x = from, i = 0; x < to; i++)
        {
            int wide = 14 + 7 * (int)(4 * Noise.Hash(i, 0, seed));
            float near = 1 - MathF.Abs((x - from) / (float)(to - from) * 2 - 1);
            int high = (int)(tall * (0.25f + 0.5f * near + 0.4f * Noise.Hash(i, 1, seed)));
            new DeadTower(x, wide, high, seed + i) { Stone = FarRamps.Behind, Ruin = 0.35f, Torn = i % 2 * 2 - 1 }.Paint(c);
            x += wide + (int)(9 * Noise.Hash(i, 2, seed));
        }
    }

    /// <summary>The second highest tower has fallen against the highest, and stuck in it.</summary>
    static void FallenGiant(Canvas c)
    {
        Suburb(c, -200, 190, 92, 40);
        new DeadTower(92, 42, 150, 3) { Ruin = 0.6f, Torn = -1, Hole = (20, 84, 15) }.Paint(c);
        new DeadTower(-6, 70, 246, 5) { Ruin = 0.55f, Hole = (8, 172, 24) }.Paint(c);
        new DeadTower(-112, 49, 196, 7) { Lean = 0.42f, Ruin = 0.35f }.Paint(c);
        new DeadTower(-168, 35, 84, 8) { Ruin = 0.7f, Torn = 1 }.Paint(c);
        new DeadTower(146, 42, 70, 9) { Ruin = 0.8f }.Paint(c);
        Road(c, -206, 128, 44, 13);
        Heap(c, -60, 96, 17, 21);
    }

    /// <summary>A town that stood on a plate high above the other. A third of it has come down.</summary>
    static void UpperTown(Canvas c)
    {
        const int DECK = 112, EDGE = 66;
        const float SLOPE = 0.86f;
        Suburb(c, -190, 150, 62, 60);
        foreach (int x in (int[])[-132, -46, 40]) Pillar(c, x, DECK);
        foreach (var (x, wide, tall, seed) in ((int, int, int, int)[])
            [(-158, 21, 40, 1), (-132, 28, 76, 2), (-98, 35, 124, 3), (-56, 21, 58, 4), (-30, 42, 96, 5), (16, 28, 64, 6)])
            new DeadTower(x, wide, tall, seed + 70) { Low = DECK + 12, Ruin = 0.25f + 0.05f * seed, Torn = 1 }.Paint(c);
        Deck(c, -178, EDGE, DECK, 0);

        foreach (var (x, wide, tall, seed) in ((int, int, int, int)[])[(84, 28, 46, 7), (122, 21, 30, 8)])
            new DeadTower(x, wide, tall, seed + 70) { Low = 112 - (int)((x - 72) * SLOPE), Drop = SLOPE, Ruin = 0.75f }.Paint(c);
        Deck(c, 74, 192, 102, SLOPE);
        for (int i = 0; i < 4; i++) c.Line(V(EDGE - i * 9, DECK + 2), V(84 + i * 13, 96 - i * 11), FarRamps.Slab, 0, 12 + 5 * i);
        Heap(c, 110, 196, 22, 31);
    }

    /// <summary>The plate: a bright rim, ribs below it, and torn pipes at its end.</summary>
    static void Deck(Canvas c, int from, int to, int low, float slope)
    {
        for (int x = from; x < to; x++)
        {
            int y = low - (int)((x - from) * slope), deep = Math.Min(6 + Math.Min(x - from, to - x) / 6, 12);
            int ragged = (int)(3 * Noise.Hash(x / 3, 0, low));
            for (int k = -deep + (to - x < 12 ? ragged : 0); k < 12; k++)
                c.Dot(x, y + k, FarRamps.Slab, k == 11 ? RIM : k > 7 ? LIT : k == 7 ? 0 : Under(x - from, k));
        }
        for (int i = 0; i < 5; i++)
        {
            var end = V(to - i * 5, low - (to - from) * slope);
            c.Line(end, end - V(4 - i * 2, 12 + 16 * Noise.Hash(i, low)), FarRamps.Slab, 0, i);
        }
    }

    /// <summary>The side of the plate has ribs and round windows; below it hang the bellies of its tanks.</summary>
    static int Under(int x, int k) =>
        x % 14 < 2 ? WALL : k < 0 ? x % 14 is > 4 and < 11 ? SHADE : 0 : k is > 2 and < 6 && x % 14 is > 6 and < 10 ? 0 : SHADE;

    /// <summary>Carries the plate: wide above and below, with a lift shaft in it.</summary>
    static void Pillar(Canvas c, int middle, int tall)
    {
        for (int y = 0; y < tall; y++)
        {
            float t = y / (float)tall * 2 - 1, half = 8 + 15 * t * t * t * t;
            for (int x = (int)-half; x < half; x++)
                c.Dot(middle + x, y, FarRamps.Slab,
                    x < 2 - half ? RIM : x < -half / 3 ? LIT : x is >= 0 and < 3 && y % 9 > 2 ? 0 : x > half / 3 ? SHADE : WALL);
        }
    }

    /// <summary>A road on stilts before the houses. It ends in the air.</summary>
    static void Road(Canvas c, int from, int to, int high, int seed)
    {
        for (int x = from; x < to; x++)
        {
            if (x is > -70 and < -38) continue;
            int y = high + (int)(5 * MathF.Sin(x * 0.014f));
            for (int k = 0; k < 6; k++) c.Dot(x, y + k, FarRamps.Slab, k == 5 ? RIM : k == 4 ? WALL : k == 3 ? 0 : SHADE);
            if (x % 5 == 0) c.Dot(x, y + 6, FarRamps.Slab, SHADE);
            if ((x - from) % 46 is < 6 and var u)
                for (int k = 0; k < y; k++) c.Dot(x, k, FarRamps.Slab, u == 0 ? LIT : u > 3 ? 0 : SHADE);
        }
        foreach (int x in (int[])[-71, -38, to - 1])
            for (int i = 0; i < 4; i++)
                c.Line(V(x - i, high), V(x - i + 3 * (Noise.Hash(i, x, seed) - 0.5f), high - 5 - 9 * Noise.Hash(i, x, seed + 1)),
                    FarRamps.Slab, 0);
    }

    /// <summary>What came down: slabs that lie across each other.</summary>
    static void Heap(Canvas c, int from, int to, int tall, int seed)
    {
        for (int i = 0; i < 26; i++)
        {
            float t = Noise.Hash(i, 0, seed), near = 1 - MathF.Abs(t * 2 - 1);
            float turn = (Noise.Hash(i, 1, seed) - 0.5f) * 1.8f;
            Vector2 at = V(from + t * (to - from), tall * near * (1 - i / 26f));
            var along = Toward(turn) * (5 + 9 * Noise.Hash(i, 2, seed));
            c.Paint(Capsule(at - along, at + along, 2.4f), FarRamps.Slab, i % 3 - 1, Join.Deep);
        }
    }
}
