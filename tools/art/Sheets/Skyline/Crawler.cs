using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>A town on tracks, which used to follow the water. One track broke, and the town has stayed there, tilted.</summary>
static class Crawler
{
    /// <summary>Height of the deck on which the town stands.</summary>
    const int DECK = 84;

    /// <summary>The town; the numbers at the end are two drifts of sand in front of it.</summary>
    public static readonly Sheet Sheet = FarKit.Far("bdrop_crawler", 460, 210, Town, Tracks,
        (Left: -228, Crest: -176, Right: -104, High: 13), (88, 168, 228, 24));

    static void Town(Canvas c) => FarKit.Aged(460, 220, p =>
    {
        Sail(p, -172, 186);
        // The three homes in the back stand higher than the deck.
        foreach (var (x, wide, aboveDeck, tall, stone, roof) in ((int, int, int, int, Ramp, Ramp)[])
            [
                (-66, 34, 40, 62, Plaster, Denim), (-20, 30, 44, 36, Terracotta, Ochre), (36, 36, 34, 44, Plaster, Terracotta),
                (-140, 34, 0, 30, Ochre, Terracotta), (-102, 40, 0, 48, Plaster, Denim), (-58, 44, 0, 40, Terracotta, Ochre),
                (-12, 46, 0, 50, Ochre, Terracotta), (36, 44, 0, 36, Plaster, Denim), (82, 38, 0, 50, Terracotta, Denim),
                (122, 34, 0, 28, Plaster, Ochre),
            ])
            Home(p, x, wide, DECK + aboveDeck, tall, stone, roof);
        // Two chimneys.
        foreach (var (x, tall) in ((int, int)[])[(152, 74), (172, 58)])
        {
            p.AddSmooth(Drum(x - 7, DECK, 14, tall), Iron.Brighter(0.5f), relief: 3);
            p.Add(Box(x - 8, DECK + tall - 12, 16, 5), Terracotta);
        }
        Hull(p);
    }).Put(c, V(0, 2), turn: -0.065f);

    /// <summary>A clay home. Its roof is a dome if it is Denim, a gable if Terracotta, and else flat.</summary>
    static void Home(Piece p, int x, int wide, int low, int tall, Ramp stone, Ramp roof)
    {
        int left = x - wide / 2, top = low + tall;
        if (roof == Denim)
            p.Ribs(p.AddSmooth(Ball(V(x, top), wide * 0.36f, wide * 0.42f).And(Box(left, top, wide, 30)), roof, relief: 2),
                every: 6);
        else if (roof == Terracotta)
            p.Add(Poly(left - 3, top, x - 4, top + 15, x + 4, top + 15, left + wide + 3, top), roof, relief: 3, bevel: 2);
        p.Add(Box(left, low, wide, tall), stone.Darker(0.5f), relief: 4, bevel: 2);
        p.Add(Box(left - 2, top - 3, wide + 4, 4), (roof == Ochre ? Ochre : Plaster).Brighter(0.5f), relief: 3);
        for (int y = top - 15; y > low + 3; y -= 17)
            for (int k = left + 6; k < left + wide - 7; k += 11)
            {
                if (Noise.Hash(k, y) < 0.25f) continue;
                p.Recess(Box(k, y, 5, 7), Indoors);
                if (Noise.Hash(k, y, seed: 1) > 0.84f) FarKit.Lamp(p, k + 1, y + 1, wide: 3, high: 5);
            }
    }

    /// <summary>The ship-like hull with its railing, a gate in the middle, and a hole at the right end.</summary>
    static void Hull(Piece p)
    {
        var hull = Poly(-204, 34, -212, 60, -194, DECK, 194, DECK, 214, 58, 196, 34);
        p.Add(hull.Carved(q => -(q.Y - 66) * (q.Y - 66) / 60), Precast.Brighter(0.5f), relief: 5, bevel: 2);
        new FarSkin(Strakes: 4, SheetLength: 52, Seed: 23) { Round = false, Bare = 0.15f, Wounds = [(150, 54, 34)] }.Cover(p, hull);
        p.Add(Box(-198, DECK - 4, 398, 6), Terracotta, relief: 4, bevel: 2);
        for (int x = -180; x < 190; x += 30) p.AddSmooth(Box(x, DECK + 2, 2, 7), Iron);
        p.Wire(V(-196, DECK + 8), V(194, DECK + 8), Iron, Tone.Base);
        p.Recess(Chamfer(-30, 38, 44, 34, cut: 10), Indoors.Darker(1), deep: 5);
        p.Break(Bite(V(208, 74), 17, 20, seed: 5));
    }

    /// <summary>A sail, which drove the town when its fuel had run out.</summary>
    static void Sail(Piece p, int x, int top)
    {
        p.AddSmooth(Rod(V(x, DECK), V(x, top), 2), Lumber);
        p.AddSmooth(Rod(V(x - 22, top - 8), V(x + 34, top - 14), 1.5f), Lumber.Brighter(0.5f));
        var cloth = Poly(x - 20, top - 10, x - 14, top - 50, x - 20, top - 76, x + 34, top - 70, x + 26, top - 44,
            x + 32, top - 15);
        p.Ribs(p.Add(cloth.Carved(q => -(q.X - x) * (q.X - x) / 50), Plaster.Brighter(0.5f), relief: 3, bevel: 2), every: 13);
        p.Mark(Box(x - 18, top - 46, 46, 9).And(cloth), Terracotta);
        p.Break(Bite(V(x + 28, top - 66), 15, 17, seed: 3));
        p.Break(Bite(V(x + 4, top - 28), 6, 8, seed: 8));
    }

    /// <summary>Two whole tracks, the one that broke, and a plank for those who walk.</summary>
    static void Tracks(Piece p)
    {
        foreach (int x in (int[])[-136, -22]) Track(p, V(x, 23), turn: 0);
        Track(p, V(128, 10), turn: -0.3f);
        p.AddSmooth(Rod(V(96, 48), V(112, 18), 5), Iron.Brighter(0.5f), relief: 3);
        p.Add(Poly(-30, 46, -24, 50, 22, 4, 22, -2, 12, -2), Lumber, relief: 3, bevel: 2);
    }

    static void Track(Piece p, Vector2 at, float turn)
    {
        Form Placed(Form form) => form.Turned(at, turn);
        p.Ribs(p.Add(Placed(Capsule(at - V(34, 0), at + V(34, 0), 23).Flat()), Iron, relief: 5, bevel: 3), every: 6);
        p.Recess(Placed(Capsule(at - V(34, 0), at + V(34, 0), 17).Flat()), Indoors.Darker(0.5f), deep: 3);
        for (int k = -34; k <= 34; k += 34)
        {
            p.Add(Placed(Ball(at + V(k, 0), 14).Flat()), Ochre.Darker(1), relief: 2, bevel: 2);
            p.AddSmooth(Placed(Ball(at + V(k, 0), 5)), Iron.Brighter(0.5f));
        }
    }
}
