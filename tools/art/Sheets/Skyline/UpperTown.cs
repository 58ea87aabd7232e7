using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The rich lived on a plate high above the others, until a third of it came down. The huts below it were hung
/// up later.
/// </summary>
static class UpperTown
{
    /// <summary>Height at which the middle of the plate's thickness lies, its left end, and the edge at which it has broken.</summary>
    const int DECK = 112, LEFT = -178, EDGE = 66;

    /// <summary>Pixels by which the fallen part drops for each one to the right, from the torn edge to the ground.</summary>
    const float SLOPE = 0.86f;

    /// <summary>The point around which the broken part of the plate has tipped down.</summary>
    static readonly Vector2 Torn = V(78, 108);

    public static void Towers(Canvas c)
    {
        DeadCities.Suburb(c, from: -190, to: 150, tall: 60, seed: 60);
        // Towers on the plate; one with a higher seed is also more ruined.
        foreach (var (x, wide, tall, seed, stone) in ((int, int, int, int, Ramp)[])
            [(-162, 28, 44, 1, Precast), (-134, 28, 82, 2, Plaster), (-98, 35, 124, 3, Precast), (26, 28, 66, 6, Terracotta)])
            new DeadTower(x, wide, tall, seed + 70) { Low = DECK + 8, Ruin = 0.25f + 0.05f * seed, TornSide = 1,
                Stone = stone }.Paint(c);
        // Two on the part that has come down, which slopes.
        foreach (var (x, wide, tall, seed) in ((int, int, int, int)[])[(84, 28, 46, 7), (122, 21, 30, 8)])
            new DeadTower(x, wide, tall, seed + 70) { Low = 108 - (int)((x - 72) * SLOPE), Drop = SLOPE, Ruin = 0.75f,
                Stone = Plaster }.Paint(c);
    }

    public static void Plate(Piece p)
    {
        TownHall(p, -20);
        // The plate on its pillars, and the part of it that has come down.
        foreach (int x in (int[])[-132, -46, 40]) Pillar(p, x);
        Deck(p, Box(LEFT, DECK - 10, EDGE - LEFT, 20), Box(LEFT - 4, DECK + 6, EDGE - LEFT + 4, 5));
        float turn = -MathF.Atan(SLOPE);
        Deck(p, Box(Torn.X, Torn.Y - 12, 150, 16).Turned(Torn, turn), Box(Torn.X, Torn.Y, 150, 5).Turned(Torn, turn));
        p.Break(Bite(V(EDGE + 3, DECK), 13, 17, seed: 5));
        // Ropes that still join the two.
        for (int i = 0; i < 4; i++)
            p.Wire(V(EDGE - 4 - i * 7, DECK - 8), V(86 + i * 12, 94 - i * 10), Iron, 1 + i % 2, sag: 5 + 3 * i);
        // Homes that hang below the plate.
        foreach (var (x, drop, roof) in ((int, int, Ramp)[])
            [(-104, 18, Terracotta), (-84, 30, Denim), (-18, 24, Ochre), (2, 38, Terracotta), (-170, 26, Ochre)])
            Nest(p, x, DECK - 10 - drop, roof);
        DeadCities.Heap(p, from: 100, to: 196, tall: 24, seed: 31);
    }

    /// <summary>A dome with a clock in front of it.</summary>
    static void TownHall(Piece p, int x)
    {
        p.Concrete(p.Add(Box(x - 34, DECK, 68, 46), Plaster.Darker(0.5f), relief: 3, bevel: 2), new(TileWide: 17, TileHigh: 23));
        for (int k = x - 28; k < x + 26; k += 11) p.Recess(Landmark.PointedArch(k + 4, DECK + 12, half: 6, tall: 22), Indoors);
        p.Add(Box(x - 37, DECK + 44, 74, 5), Plaster.Brighter(0.5f), relief: 3, bevel: 2);
        // The dome, broken on the right.
        p.Ribs(p.AddSmooth(Ball(V(x, DECK + 58), 29, 32).And(Box(x - 30, DECK + 49, 60, 50)), Denim, relief: 3), every: 8);
        p.Break(Bite(V(x + 24, DECK + 78), 15, 16, seed: 6));
        // The clock, and the spire.
        p.Add(Chamfer(x - 13, DECK + 42, 26, 32, cut: 9), Plaster, relief: 3, bevel: 2);
        p.Add(Ball(V(x, DECK + 58), 9).Flat(), Plaster.Brighter(1));
        p.Wire(V(x, DECK + 58), V(x - 5, DECK + 62), Indoors, Tone.Outline);
        p.Wire(V(x, DECK + 58), V(x + 1, DECK + 65), Indoors, Tone.Outline);
        p.AddSmooth(new RoundBody((At: DECK + 88, Radius: 6), (DECK + 98, 6), (DECK + 116, 1)) { Axis = x }.Body, Ochre,
            relief: 2);
    }

    /// <summary>A pillar of the plate: wide above and below, with a lift shaft in it.</summary>
    static void Pillar(Piece p, int x)
    {
        var pillar = new RoundBody((At: 0, Radius: 22), (24, 11), (56, 8), (84, 11), (DECK, 27)) { Axis = x };
        p.AddSmooth(pillar.Body, Precast, relief: 4);
        p.Recess(Box(x - 2, 10, 4, 78), Indoors, deep: 1);
        p.AddSmooth(pillar.Part(22, 27, thicker: 1), Plaster, relief: 2);
        p.AddSmooth(pillar.Part(84, 89, thicker: 1), Plaster, relief: 2);
    }

    static void Deck(Piece p, Form side, Form rim)
    {
        p.Ribs(p.Add(side, Precast.Darker(0.5f), relief: 6, bevel: 2), every: 21);
        p.Add(rim, Plaster.Brighter(0.5f), relief: 3, bevel: 2);
    }

    /// <summary>A hut on ropes, with a ladder to the ground.</summary>
    static void Nest(Piece p, int x, int y, Ramp roof)
    {
        foreach (int rope in (int[])[0, 13]) p.Wire(V(x + rope, y), V(x + rope, DECK - 10), Iron, Tone.Shadow);
        p.Wire(V(x + 6, y), V(x + 6, 0), Lumber, Tone.Shadow);
        p.Add(Box(x - 2, y - 2, 18, 3), Lumber);
        DeadCities.Hut(p, x, y, 13, roof);
    }
}
