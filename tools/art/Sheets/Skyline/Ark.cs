using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The ship that was to carry everybody away. Its back broke on the cradle, and the last buses still stand in line at its
/// gangway; somebody lives in one of them.
/// </summary>
static class Ark
{
    public static readonly Sheet Sheet = FarKit.Far("bdrop_ark", 532, 220, Bow, Stern,
        (Left: -258, Crest: -196, Right: -112, High: 26), (-90, -30, 52, 15), (176, 226, 258, 9));

    /// <summary>The ark's bow, which has sunk into the sand.</summary>
    static void Bow(Canvas c) => FarKit.Aged(480, 150, p =>
    {
        Garden(p);
        var hull = Poly(6, 0, -140, 0, -182, 16, -206, 50, -220, 92, -204, 92, -178, 76, -120, 68, 2, 68);
        Hull(p, hull, strakes: 6, seed: 21, (-92, 30, 30), (2, 40, 34));
        p.Add(Poly(-206, 66, -212, 84, -178, 70, -120, 62, 2, 62, 2, 55, -120, 55, -176, 60), Terracotta.Darker(0.5f), relief: 2,
            bevel: 2);
        // The hole for the anchor's chain, and the portholes.
        p.Add(Ball(V(-176, 44), 8).Flat(), Iron, relief: 2, bevel: 2);
        p.Recess(Ball(V(-176, 44), 5), Indoors.Darker(1));
        for (int x = -150; x < -20; x += 13) p.Recess(Ball(V(x, 47), 2.4f), Indoors, deep: 1);
        p.Break(Bite(V(8, 38), 20, 46, seed: 6));
    }).Put(c, V(-30, 14), turn: 0.13f);

    /// <summary>The ship's glasshouse, in which plants were to fly along. One tree had already been planted.</summary>
    static void Garden(Piece p)
    {
        foreach (var (x, y) in Piece.Cells(Pod(V(-90, 64), 44, 34, boxy: 2.3f).And(Box(-140, 66, 100, 60))))
        {
            bool rib = (x + 90) % 14 == 0 || y % 13 == 0,
                gone = Noise.At(x * 0.06f, y * 0.07f, seed: 4) + (x + 90) * 0.006f > 0.62f;
            if (rib) p.Dot(x, y, Iron, Tone.Base);
            else if (!gone) p.Dot(x, y, Mirror, x < -104 ? Tone.Lit : Tone.Base);
        }
        p.Mark(Horn(V(-74, 66), V(-78, 92), V(-62, 112), 4, 2), Lumber.Darker(0.5f));
        foreach (var (bend, tip) in ((Vector2, Vector2)[])
            [(V(-84, 106), V(-92, 122)), (V(-66, 116), V(-70, 130)), (V(-54, 108), V(-42, 118))])
            p.Mark(Horn(V(-73, 96), bend, tip, 2, 1), Lumber.Darker(0.5f));
    }

    static void Stern(Piece p)
    {
        // Bare frames where the hull has broken off.
        for (int x = -20; x < 12; x += 11) p.AddSmooth(Horn(V(x, 4), V(x - 10, 40), V(x + 2, 76 - x), 3, 2), Iron, relief: 2);
        Houses(p);
        // The three engines.
        foreach (int y in (int[])[56, 84, 111])
            p.AddSmooth(new RoundBody((At: 226, Radius: 8), (238, 8), (255, 14)) { Axis = y, Lying = true }.Body,
                Iron.Darker(0.5f), relief: 3);
        var hull = Poly(14, 30, 188, 30, 220, 44, 238, 84, 240, 132, 222, 130, 190, 116, 100, 107, 4, 108);
        Hull(p, hull, strakes: 8, seed: 11, (146, 62, 26));
        // A red stripe, portholes and the number.
        p.Add(Poly(8, 98, 8, 90, 100, 89, 192, 97, 238, 112, 239, 122, 190, 106, 100, 98), Terracotta, relief: 2, bevel: 2);
        for (int x = 70; x < 216; x += 13)
            p.Recess(Ball(V(x, 80 + Math.Max(0, x - 150) / 9), 2.4f), x % 4 == 0 ? Mirror : Indoors, deep: 1);
        p.Stencil("07", 178, 52, size: 5, Plaster.Brighter(0.5f));
        Decks(p);
        foreach (int x in (int[])[72, 132, 194]) Block(p, x);
        Queue(p);
    }

    /// <summary>A slightly bulging hull, plated in strakes from end to end.</summary>
    static void Hull(Piece p, Form outline, int strakes, int seed, params (float X, float Y, float Size)[] wounds)
    {
        float middle = (outline.Min.Y + outline.Max.Y) / 2 + 6, deep = outline.Max.Y - outline.Min.Y;
        p.Add(outline.Carved(q => -(q.Y - middle) * (q.Y - middle) / deep), Denim.Stained(Precast).Brighter(0.5f), relief: 4,
            bevel: 2);
        new FarSkin(strakes, SheetLength: 40, seed) { Round = false, Bare = 0.12f, Wounds = wounds }.Cover(p, outline);
    }

    /// <summary>Paints the break, through which one looks into the cabins: rows of berths in which nobody ever lay.</summary>
    static void Decks(Piece p)
    {
        var cut = Poly(2, 36, 0, 106, 50, 106, 58, 84, 46, 62, 52, 36);
        p.Recess(cut, Indoors.Darker(1), deep: 4, () =>
        {
            for (int deck = 0; deck < 5; deck++)
            {
                int y = 38 + deck * 14;
                p.AddSmooth(Box(-4, y, 70, 3), Plaster);
                for (int x = 8 + deck % 2 * 5; x < 54; x += 12)
                    p.AddSmooth(Box(x, y + 3, 8, 4), (deck % 2 == 0 ? Ochre : Plaster).Darker(1));
            }
        });
        for (int deck = 0; deck < 6; deck++)
        {
            int torn = 4 + (int)(24 * Noise.Roll(deck, 3));
            p.Break(Poly(-4, 27 + deck * 14, -4, 41 + deck * 14, torn, 41 + deck * 14, torn + 5, 34 + deck * 14,
                torn - 3, 27 + deck * 14));
        }
    }

    /// <summary>Tiers of cabins, and the bridge on top of them.</summary>
    static void Houses(Piece p)
    {
        // Three tiers with their windows.
        foreach (var (left, right, low, high) in ((int, int, int, int)[])
            [(66, 206, 102, 128), (84, 186, 128, 145), (104, 164, 145, 161)])
        {
            p.Add(Box(left, low, right - left, high - low), Plaster.Darker(0.5f), relief: 3, bevel: 2);
            for (int x = left + 6; x < right - 8; x += 11)
                if (Noise.Hash(x, low) > 0.15f) p.Recess(Box(x, high - 11, 6, 6), Indoors, deep: 1);
            p.Add(Box(left - 4, high - 2, right - left + 8, 3), Plaster.Brighter(0.5f), relief: 2);
        }
        // The funnel.
        p.Ribs(p.Add(Poly(166, 144, 170, 182, 188, 182, 190, 144), Terracotta, relief: 3, bevel: 2), every: 40);
        p.Add(Box(168, 170, 21, 6), Plaster);
        // A dish on its foot.
        p.AddSmooth(Poly(118, 160, 123, 178, 128, 178, 134, 160), Iron);
        p.AddSmooth(Ball(V(124, 183), 11, 8).Less(Ball(V(130, 189), 12, 9)), Plaster, relief: 2);
        p.Break(Bite(V(68, 126), 17, 16, seed: 4));
    }

    /// <summary>One of the blocks on which the stern stands.</summary>
    static void Block(Piece p, int x)
    {
        var block = p.Add(Poly(x - 20, 0, x - 14, 26, x - 20, 46, x - 10, 46, x - 4, 34, x + 4, 34, x + 10, 46, x + 20, 46,
            x + 14, 26, x + 20, 0), Precast, relief: 5, bevel: 3);
        p.Concrete(block, new(TileWide: 20, TileHigh: 13));
    }

    /// <summary>The door in the hull with its gangway, and the buses that brought people.</summary>
    static void Queue(Piece p)
    {
        p.Recess(Chamfer(98, 50, 13, 19, cut: 4), Indoors.Darker(1), deep: 3);
        p.Add(Poly(98, 46, 98, 51, 112, 51, 168, 3, 168, -2, 160, -2, 108, 46), Ochre.Darker(0.5f), relief: 3, bevel: 2);
        foreach (var (x, paint) in ((int, Ramp)[])[(172, Terracotta), (203, Ochre), (233, Denim)])
        {
            p.Add(Chamfer(x, 2, 26, 14, cut: 3), paint, relief: 3, bevel: 2);
            for (int k = 3; k < 22; k += 5) p.Recess(Box(x + k, 9, 4, 4), Indoors, deep: 1);
            foreach (int wheel in (int[])[6, 20]) p.Mark(Ball(V(x + wheel, 2), 3), Iron.Darker(1));
        }
        for (int x = 211; x < 222; x += 5) FarKit.Lamp(p, x, 10, wide: 3, high: 2);
    }
}
