using static Tarnwel.Art.GrazerRamps;
using static Tarnwel.Art.HerdPen;
using static Tarnwel.Art.Mass;

namespace Tarnwel.Art;

/// <summary>The herds' dens, open to the right. Animals vanish at DenData's MouthX, the mouth's inner end.</summary>
static class Burrows
{
    /// <summary>What a biome's dens are made of, and what lies or grows on them.</summary>
    /// <param name="Ending">What the game adds to the names of that biome's sheets.</param>
    internal sealed record Land(string Ending, Ramp Earth, Ramp Stone, Ramp Cover);

    static readonly Land Desert = new("_desert", Clay, Clay, Fawn);
    static readonly Land[] Lands = [new("", Rind, Heartwood, Lichen), Desert, new("_winter", Rind, Slate, Wool)];
    static readonly Action<HerdPen, Land>[] Looks = [Bank, Dolmen, Log];

    /// <summary>Lands without fallen trees and standing stones: most herds there live in what people or the sea have left.</summary>
    static readonly Land
        Shore = new("_islands", Rind, IslandsRamps.SeaRock, IslandsRamps.Turf),
        Street = new("_megapolis", MegapolisRamps.Asphalt, MegapolisRamps.Concrete, Lichen);

    static readonly Sheet[] Dens =
    [
        .. Lands.SelectMany(land => Looks.Select((look, i) => Den(i, land, look))),
        Den(0, Shore, Bank), Den(1, Shore, FoundDens.Boat), Den(2, Shore, FoundDens.Shell),
        Den(0, Street, FoundDens.CellarWindow), Den(1, Street, FoundDens.Tyres), Den(2, Street, FoundDens.Pipe),
    ];

    static readonly Sheet Grot = new("den_grot", 88, 54, frames: 1, foot: (44, 0), (c, _) => Grotto(new(c), Desert));

    static Sheet Den(int i, Land land, Action<HerdPen, Land> look) =>
        new($"den_{i + 1}{land.Ending}", 68, 34, frames: 1, foot: (34, 0), (c, _) => look(new(c), land));

    /// <summary>A bank of earth under turf, its doorway held by a root.</summary>
    static void Bank(HerdPen p, Land land)
    {
        p.Grow(Egg(5, 0, 25, 30).Melt(Egg(-12, 0, 18, 14), over: 8), Coat(land.Earth).Spots(step: 7, radius: 1.2f));
        p.Soft(Limb((X: -28, Y: 4, Radius: 2), (-20, 13, 3), (-10, 23, 3.6f), (4, 28, 3.6f), (18, 26, 2.4f)),
            Coat(land.Cover, bright: .3f).Fur(length: 5, shag: 1.6f));
        Mouth(p, 13, half: 12, high: 23);
        p.Grow(Limb((-5, 0, 3), (0, 8, 2.2f), (2, 18, 2), (12, 24, 2.2f), (23, 19, 1.8f), (27, 8, 1.5f), (29, 0, 1.8f)),
            Coat(Hazel).Bark(2.5f));
        p.Grow(Limb((1, 15, 1.4f), (-6, 12, 1.1f), (-11, 13, .6f)), Coat(Hazel), seamless: 3);
        p.Stroke(Hazel, Tone.Base, (14, 22), (15, 19), (14, 17));
        Stones(p, land, (-22, 4), (-13, 3));
        Flower(p, -12, 26);
    }

    /// <summary>A slab on standing stones.</summary>
    static void Dolmen(HerdPen p, Land land)
    {
        var stone = Coat(land.Stone, bright: .15f).Veins(step: 13);
        p.Grow(Egg(-6, 0, 24, 22), Coat(land.Earth).Spots(step: 7, radius: 1.2f));
        Mouth(p, 12, half: 15, high: 28);
        // Two standing stones, and the slab with moss on it.
        p.Grow(Shape((24, -2), (23, 12), (22, 25), (28, 25), (30, 11), (30, -2)), stone.Far());
        p.Grow(Shape((-10, -2), (-11, 10), (-8, 23), (0, 24), (2, 12), (1, -2)), stone);
        p.Grow(Shape((-17, 20), (-14, 27), (4, 30), (26, 31), (30, 27), (27, 24), (6, 23)), stone.Lightened(.15f));
        p.Soft(Limb((-15, 25, 1.8f), (-7, 28.6f, 2.2f), (8, 30.4f, 1.4f)),
            Coat(land.Cover, bright: .3f).Fur(length: 4, shag: 1.4f));
        Stones(p, land, (-16, 7), (-25, 4.6f), (-7, 3));
        Flower(p, -23, 12);
    }

    /// <summary>The hollow foot of a fallen tree.</summary>
    static void Log(HerdPen p, Land land)
    {
        var bark = Coat(Rind, bright: .25f).Bark();
        // A stub of a bough, the trunk, moss on its back.
        p.Grow(Limb((-13, 18, 3.4f), (-17, 26, 2.2f), (-21, 30, 1.2f)), bark);
        p.Grow(Limb((-21, 7, 9), (-4, 11, 13), (13, 14, 15.5f)), bark, seamless: 3);
        p.Soft(Limb((-26, 13, 1.6f), (-12, 21, 2.6f), (4, 27, 2.8f), (11, 29, 2)),
            Coat(land.Cover, bright: .3f).Fur(length: 5, shag: 1.6f));
        // The cut end, hollow inside.
        p.Grow(Egg(15, 13, 15, 17), Coat(Hazel, bright: .4f).Spots(step: 5, radius: .8f));
        p.Mark(Egg(15, 12, 12.6f, 15), Coat(Cocoa, bright: 0));
        Mouth(p, 14, half: 11, high: 24);
        // Mushrooms.
        foreach (var (x, y) in ((int, int)[])[(-11, 9), (-7, 13)]) p.Set(x, y, Honey, ".4443.", "433322", ".+++..");
        Stones(p, land, (-27, 3), (-2, 2.6f));
    }

    /// <summary>Beds of sandstone that the wind has undercut, with a drift of sand against their left side.</summary>
    static void Grotto(HerdPen p, Land land)
    {
        p.Grow(Shape((-34, -2), (-28, 24), (-14, 42), (30, 44), (40, 34), (37, 16), (42, -2)),
            Coat(land.Stone, bright: 0).Veins(step: 14));
        Mouth(p, 14, half: 21, high: 39);
        (float From, float To, float Y)[] beds =
            [(-34, -10, 5), (-31, -8, 14), (-26, -8, 23), (-22, -2, 32), (-14, 36, 41), (-4, 22, 46)];
        foreach (var (from, to, y) in beds)
            p.Grow(Shape((from - 3, y - 4), (from - 1, y + 3), (from + 8, y + 4.4f), (to + 3, y + 4), (to + 5, y), (to, y - 4)),
                Coat(y % 2 == 0 ? land.Stone : land.Cover, bright: .1f).Veins(step: 17));
        p.Soft(Shape((-43, -2), (-38, 6), (-30, 13), (-22, 7), (-8, -2)), Coat(land.Cover, bright: .4f));
        Stones(p, land, (-9, 3.6f), (38, 3.6f));
        Flower(p, -19, 37);
    }

    /// <summary>An arch of shadow that is darkest at its inner end, with straw on the floor.</summary>
    internal static void Mouth(HerdPen p, int x, int half, int high)
    {
        p.Mark(Egg(x, 0, half + 1, high + 1), new((_, _) => new(Cocoa, .05f)));
        p.Mark(Egg(x - 2, 0, half - 1, high - 1.5f), new((_, _) => new(Coal, .05f)));
        p.Set(x - 3, 0, Hazel, "....1...2..2.", ".1.112122.232", "1111212223332");
    }

    internal static void Stones(HerdPen p, Land land, params (float X, float Size)[] stones)
    {
        foreach (var (x, size) in stones) p.Grow(Egg(x, size * .4f, size * 1.15f, size), Coat(land.Stone));
    }

    internal static void Flower(HerdPen p, int x, int y) => p.Set(x, y, Honey, ".w.", "w3w", ".w.", ".v.");
}
