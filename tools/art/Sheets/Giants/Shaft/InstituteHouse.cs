using static Tarnwel.Art.Form;
using static Tarnwel.Art.InstituteHall;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The institute's offices, its tower with the titan's face, and the terrace for the game's code pad.</summary>
static class InstituteHouse
{
    public static void Build(Piece p)
    {
        Offices(p);
        Observatory(p);
        Terrace(p);
        Tower(p);
        Porch(p);
    }

    static void Offices(Piece p)
    {
        // On the roof: a tank with its pipe.
        p.AddSmooth(Drum(-62, 150, 26, 22).Or(Ball(V(-49, 172), 13, 5)), Primer.Brighter(.5f), relief: 2);
        p.Pipe(r: 1.5f, Ramp.Steel, V(-36, 164), V(-20, 164), V(-20, 150));
        // The block, with a row of windows in each storey.
        p.Concrete(p.Add(Box(-116, 0, 146, 150), Stone.Stained(Primer), relief: 5, bevel: 2), new(TileWide: 36, TileHigh: 28));
        // In each storey the broken panes are at another place.
        for (int y = 46; y < 140; y += 28)
        {
            p.Window(Box(-106, y + 5, 126, 12), Ramp.Glass, paneWidth: 8, () => Smash(p, V(-100 + y * 37 % 110, y + 10), r: 22));
            // One lit window in each storey but the second; the higher it is, the further right.
            int storey = y / 28;
            if (storey != 2) p.Window(Box(-133 + storey * 27, y + 5, 26, 12), Ramp.WindowLight, paneWidth: 8);
            p.Add(Box(-120, y + 21, 150, 5), Pale.Brighter(.5f), relief: 4);
        }
        p.Railing(V(-118, 156), V(24, 156), Ramp.Steel);
        Moss(p, V(-116, 155), V(-50, 155), hangs: 40);
    }

    static void Tower(Piece p)
    {
        var badge = V(106, 166);
        // Mast and wall.
        p.Truss(V(52, 250), V(52, 284), deep: 6, Ramp.Steel);
        var wall = p.Add(Plate(rim: 4, 14, 0, 28, 252, 150, 252, 186, 222, 198, 0), Stone.Brighter(1), relief: 7);
        p.Concrete(wall, new(TileWide: 43, TileHigh: 32));
        p.Coat(wall.And(Box(0, 96, 200, 5)), Ramp.Red.Darker(1));
        // The round badge, which has teeth like a cogwheel.
        p.Recess(Ball(badge, 58).Flat(), Hull.Darker(.5f), deep: 5,
            () => p.Panel(Ball(badge, 58), new(TileWide: 29, TileHigh: 29, Staggered: false)));
        for (int i = 0; i < 12; i++)
            p.Add(Chamfer(99, 222, 14, 11, cut: 3).Turned(badge, i * MathF.Tau / 12), Ramp.Copper, relief: 2);
        p.Add(Ring(badge, 60, 53).Flat(), Ramp.Copper, relief: 4, bevel: 2);
        Face(p);
        for (int x = 50; x < 170; x += 18) p.Window(Box(x, 50, 6, 38), x is 68 or 122 or 140 ? Ramp.WindowLight : Ramp.Glass);
        Moss(p, V(28, 251), V(76, 251), hangs: 34);
        p.Crack(V(168, 226), V(180, 150));
    }

    static void Face(Piece p)
    {
        // Visor with the eye, jaw, cheeks, and the brow with its red stripe.
        p.Mark(Box(76, 150, 60, 30), Ramp.Rubber.Darker(1));
        Lens(p, V(106, 166), 8, .8f);
        p.Add(Plate(rim: 3, 86, 153, 126, 153, 122, 128, 90, 128), Ramp.Steel.Brighter(.5f), relief: 3);
        for (int x = 95; x < 120; x += 5) p.Recess(Box(x, 134, 2, 13), Ramp.Rubber.Darker(1), deep: 1);
        foreach (int s in (int[])[-1, 1])
            p.Add(Plate(rim: 3, s * 36, 180, s * 25, 180, s * 25, 160, s * 15, 150, s * 17, 128, s * 34, 140).Moved(106, 0),
                Pale.Brighter(1), relief: 4);
        var brow = p.Add(CastPlate(rim: 6, 68, 180, 76, 200, 92, 209, 120, 209, 136, 200, 144, 180, 106, 170),
            Pale.Brighter(1.5f), relief: 4);
        p.Coat(brow.And(Box(102, 160, 8, 60)), Ramp.Red.Darker(1.5f));
    }

    static void Porch(Piece p)
    {
        p.Recess(Box(-56, 0, 232, 34), Iron.Darker(.5f), deep: 5);
        foreach (int x in (int[])[68, 107]) p.Window(Box(x, 2, 24, 24), Ramp.WindowLight, paneWidth: 11);
        for (int x = -58; x < 180; x += 39) p.AddSmooth(Drum(x, 0, 6, 34), Pale.Brighter(.5f), relief: 3);
        p.Coat(p.Add(Chamfer(-68, 34, 256, 9, cut: 0, cutBelow: 4), Pale.Brighter(1), relief: 5).And(Box(-70, 38, 260, 2)),
            Ramp.Red.Darker(1));
    }

    static void Observatory(Piece p)
    {
        p.Concrete(p.Add(Box(190, 0, 104, 108), Stone.Stained(Primer), relief: 2, bevel: 2), new(TileWide: 35, TileHigh: 27));
        // Windows, and the dome with its telescope.
        p.Window(Box(206, 76, 76, 12), Ramp.Glass, paneWidth: 8);
        p.Panel(p.AddSmooth(Ball(V(246, 112), 42).And(Box(200, 112, 100, 50)), Pale.Brighter(1), relief: 2),
            new(TileWide: 300, TileHigh: 14));
        p.Recess(Box(258, 114, 12, 44).And(Ball(V(246, 112), 41)), Ramp.Rubber);
        p.AddSmooth(Rod(V(263, 126), V(290, 156), 4), Ramp.Steel.Brighter(.5f), relief: 2);
        p.AddSmooth(Rod(V(287, 153), V(293, 159), 5), Ramp.Copper);
        p.Add(Box(190, 106, 110, 6), Hull.Brighter(.5f), relief: 4);
    }

    /// <summary>
    /// A dark board stands behind the pad, so that its glyphs are read against any sky. The game has the pad's place as
    /// TitanInstitute.PAD_X and PAD_Y; that x counts from the ruin's left edge, 430 pixels left of 0 here.
    /// </summary>
    static void Terrace(Piece p)
    {
        // The board behind the pad, and the terrace.
        p.Add(Chamfer(306, 56, 46, 38, cut: 6), Hull.Brighter(.5f), relief: 2, bevel: 2);
        p.Recess(Chamfer(310, 56, 38, 34, cut: 4), Hull.Stained(Iron).Darker(1));
        p.Cable(V(294, 98), V(312, 93), sag: 5);
        p.Concrete(p.Add(Poly(200, 0, 200, 52, 366, 52, 428, 0), Stone.Brighter(.5f), relief: 4, bevel: 2),
            new(TileWide: 42, TileHigh: 26));
        p.HazardStripes(p.Add(Box(200, 51, 168, 5), Ramp.Steel.Brighter(.5f), relief: 4).And(Box(304, 51, 50, 5)));
        foreach (int x in (int[])[218, 256]) p.Vent(x, 22, 26, 14);
        p.Pipe(r: 2, Ramp.Copper, V(328, 49), V(328, 12), V(296, 12), V(296, 0));
        p.Railing(V(202, 56), V(300, 56), Ramp.Steel);
        p.Railing(V(366, 53), V(422, 6), Ramp.Steel);
    }
}
