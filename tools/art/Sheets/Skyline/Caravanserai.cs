using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// An inn for a thousand camels. The town in its yard has grown over the wall; one of the two minarets has lost its top.
/// </summary>
static class Caravanserai
{
    /// <summary>The inn. Sand has drifted against both ends of its wall.</summary>
    public static readonly Sheet Sheet = FarKit.Far("bdrop_caravanserai", 440, 180, Paint,
        (Left: -215, Crest: -160, Right: -90, High: 9),
        (110, 170, 215, 11));

    static void Paint(Piece p)
    {
        foreach (var (x, w, tall, seed) in ((int, int, int, int)[])
            [(-172, 44, 84, 1), (-124, 52, 104, 2), (-82, 40, 78, 3), (66, 46, 96, 4), (112, 40, 76, 5), (154, 50, 90, 6)])
            House(p, x, w, tall, seed);
        Minaret(p, -62, 172);
        Minaret(p, 62, 134);
        p.Break(Bite(V(64, 136), 16, 18, seed: 4));

        // The wall with towers, battlements and blind arches.
        p.Concrete(p.Add(Box(-212, 0, 424, 50), Ochre.Darker(0.5f), relief: 4, bevel: 2), new(TileWide: 53, TileHigh: 25));
        for (int x = -204; x < 210; x += 34) p.AddSmooth(Drum(x - 8, 0, 16, 52), Ochre, relief: 3);
        for (int x = -212; x < 208; x += 11) p.Add(Box(x, 50, 6, 6), Ochre);
        for (int x = -187; x < 200; x += 34) p.Recess(Landmark.PointedArch(x, 10, half: 12, tall: 26), Indoors, deep: 3);
        p.Break(Bite(V(203, 52), 24, 22, seed: 3));

        // The gate: a blue frame with studs, then arch within arch.
        p.Add(Box(-50, 0, 100, 112), Plaster, relief: 6, bevel: 3);
        p.Add(Box(-43, 0, 86, 104), Denim);
        for (int y = 6; y < 100; y += 12)
            foreach (int side in (int[])[-1, 1]) p.Mark(Ball(V(side * 37.5f, y), 3).Flat(), Ochre.Brighter(0.5f));
        p.Add(Box(-32, 0, 64, 94), Plaster.Brighter(0.5f), relief: 2);
        p.Recess(Landmark.PointedArch(0, 0, half: 50, tall: 86), Terracotta.Darker(0.5f), deep: 7, () =>
        {
            for (int i = 0; i < 5; i++)
                p.Add(Landmark.PointedArch(0, -6 - i * 3, 44 - i * 5, 82 - i * 4), Plaster.Brighter(i % 2 == 0 ? -1 : -0.5f),
                    relief: 2);
            p.Recess(Landmark.PointedArch(0, -4, half: 22, tall: 50), Indoors.Darker(1), deep: 3);
        });
        // The dome over the gate.
        p.Ribs(p.AddSmooth(new RoundBody((At: 112, Radius: 30), (122, 32), (146, 17), (164, 1)).Body, Denim, relief: 3),
            every: 7);
        p.Add(Box(-31, 110, 62, 4), Ochre.Brighter(0.5f), relief: 2);

        foreach (var (x, cloth, seed) in ((int, Ramp, int)[])[(-150, Terracotta, 1), (-100, Denim, 2), (98, Terracotta, 3)])
            Awning(p, x, cloth, seed);
    }

    /// <summary>A clay house with a tower that catches the wind if its seed is even, else with a small dome.</summary>
    static void House(Piece p, int x, int wide, int tall, int seed)
    {
        int left = x - wide / 2;
        if (seed % 2 == 0)
        {
            p.Add(Box(x - 9, tall, 18, 34), Plaster.Darker(0.5f), relief: 2, bevel: 2);
            // Slits that let the wind in.
            foreach (int slit in (int[])[-6, -1, 4]) p.Recess(Box(x + slit, tall + 12, 3, 16), Indoors, deep: 1);
            p.Add(Box(x - 11, tall + 32, 22, 4), Plaster, relief: 2);
        }
        else p.AddSmooth(Ball(V(x, tall), wide * 0.38f).And(Box(left, tall, wide, 40)), seed == 5 ? Terracotta : Denim,
            relief: 2);
        p.Concrete(p.Add(Box(left, 0, wide, tall), (seed % 3 == 0 ? Terracotta : Plaster).Darker(0.5f), relief: 4, bevel: 2),
            new(TileWide: wide, TileHigh: 26));
        p.Add(Box(left - 1, tall - 3, wide + 2, 4), Plaster, relief: 2);
        for (int k = left + 7; k < left + wide - 8; k += 13)
            if (Noise.Hash(k, seed) > 0.2f)
            {
                p.Recess(Landmark.PointedArch(k + 2, tall - 22, half: 6, tall: 12), Indoors);
                if (Noise.Hash(k, seed, seed: 1) > 0.7f) FarKit.Lamp(p, k, tall - 21, wide: 4, high: 6);
            }
        // The ends of the roof beams.
        for (int k = left + 5; k < left + wide - 3; k += 8) p.AddSmooth(Box(k, tall - 8, 2, 2), Lumber.Darker(0.5f));
    }

    static void Minaret(Piece p, int x, int tall)
    {
        p.Masonry(p.Add(Poly(x - 9, 0, x - 6, tall - 20, x + 6, tall - 20, x + 9, 0), Plaster, relief: 4, bevel: 3),
            new(TileWide: 18, TileHigh: 7));
        p.Brighten(Poly(x + 2, 0, x + 2, tall - 20, x + 9, tall - 20, x + 9, 0), -0.5f);
        foreach (int y in (int[])[70, 96]) p.Add(Box(x - 8, y, 16, 5), Denim);
        p.Add(Poly(x - 7, tall - 30, x - 11, tall - 22, x + 11, tall - 22, x + 7, tall - 30), Ochre.Brighter(0.5f), relief: 3);
        p.Recess(Box(x - 4, tall - 20, 8, 7), Indoors, deep: 1);
        p.AddSmooth(Ball(V(x, tall - 12), 7, 10).And(Box(x - 8, tall - 12, 16, 12)), Denim);
    }

    /// <summary>Cloth on two poles, under which travellers camp.</summary>
    static void Awning(Piece p, int x, Ramp cloth, int seed)
    {
        foreach (int side in (int[])[-20, 18]) p.AddSmooth(Box(x + side, 0, 2, 24 + seed), Lumber.Darker(0.5f), relief: 2);
        var awning = p.Add(Poly(x - 24, 18, x - 18, 28 + seed, x, 23 + seed, x + 20, 29, x + 25, 17, x, 13), cloth.Brighter(0.5f),
            relief: 4, bevel: 2);
        p.Ribs(awning, every: 8);
    }
}
