using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The two cities among the hills of the wastes, each with the disaster that ended it, and with those who stayed.
/// Two drifts of sand lie over the feet of each: their left end, crest, right end and height.
/// </summary>
static class DeadCities
{
    public static readonly Sheet[] All =
    [
        FarKit.Far("bdrop_city1", 420, 260, FallenTower.Towers, FallenTower.Village,
            (Left: -205, Crest: -150, Right: -84, High: 13), (70, 130, 208, 15)),
        FarKit.Far("bdrop_city2", 412, 250, UpperTown.Towers, UpperTown.Plate, (Left: -198, Crest: -150, Right: -70, High: 12),
            (60, 165, 199, 17)),
    ];

    /// <summary>Low blocks behind everything, paler than what stands in front of them.</summary>
    public static void Suburb(Canvas c, int from, int to, int tall, int seed)
    {
        for (int x = from, i = 0; x < to; i++)
        {
            int wide = 14 + 7 * (int)(4 * Noise.Roll(i, 0, seed));
            // 1 in the middle of the suburb, 0 at its ends.
            float central = 1 - MathF.Abs((x - from) / (float)(to - from) * 2 - 1);
            int high = (int)(tall * (0.25f + 0.5f * central + 0.4f * Noise.Roll(i, 1, seed)));
            new DeadTower(x, wide, high, seed + i) { Stone = HazySlab, Ruin = 0.35f, TornSide = i % 2 * 2 - 1 }.Paint(c);
            x += wide + (int)(9 * Noise.Roll(i, 2, seed));
        }
    }

    /// <summary>A shed of whatever was found, with its roof in the colour of some old car.</summary>
    public static void Hut(Piece p, float x, float y, int wide, Ramp roof)
    {
        p.Add(Box(x, y, wide, 9), Lumber.Brighter(0.5f), relief: 2);
        p.Recess(Box(x + wide / 2 - 1, y + 1, 4, 5), Indoors, deep: 1);
        if (Noise.Hash((int)x, (int)y) > 0.35f) FarKit.Lamp(p, x + wide / 2, y + 2, wide: 2, high: 3);
        p.Add(Poly(x - 3, y + 7, x + 1, y + 12, x + wide, y + 14, x + wide + 3, y + 9), roof.Brighter(0.5f), relief: 2);
    }

    /// <summary>A heap of rubble: slabs that lie across each other.</summary>
    public static void Heap(Piece p, int from, int to, int tall, int seed)
    {
        for (int i = 0; i < 24; i++)
        {
            float t = Noise.Roll(i, 0, seed), central = 1 - MathF.Abs(t * 2 - 1), half = 6 + 10 * Noise.Roll(i, 2, seed);
            var at = V(from + t * (to - from), tall * central * (1 - i / 26f));
            var slab = Box(at.X - half, at.Y - 3, 2 * half, 6).Turned(at, (Noise.Roll(i, 1, seed) - 0.5f) * 1.6f);
            p.Add(slab, (i % 3 == 0 ? Plaster : Precast).Darker(0.5f), relief: 2);
        }
    }
}
