using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.SmelterRamps;
using static Tarnwel.Art.Turnery;
using static Tarnwel.SmelterHallData;

namespace Tarnwel.Art;

// What stands around the kiln. All of it keeps within the ground that the planner gives it (World.SMELTER_FOOT).
static partial class SmelterHall
{
    /// <summary>A riveted tower in which air is heated, and the pipe that leads it down into the kiln.</summary>
    static void Stove(Piece p)
    {
        const int X = -227;
        var knee = V(-196, 124);
        // The pipe around its bend, with two flanges.
        var bend = Ring(knee, 27, 16).And(Box(knee.X, knee.Y - 6, 30, 40));
        p.AddSmooth(bend.Or(Rod(V(X, 145.5f), V(knee.X, 145.5f), 5.5f)), Ramp.Copper.Brighter(.5f));
        foreach (float turn in (float[])[1.6f, .9f])
            p.AddSmooth(Rod(knee + Toward(turn - .05f) * 21.5f, knee + Toward(turn + .05f) * 21.5f, 6.8f), Iron.Brighter(1));
        // The tower: chimney, drum with its band, and a flame as its sign.
        p.AddSmooth(Drum(X - 4, 156, 8, 16), Iron.Brighter(.5f));
        p.AddSmooth(Lathed(X, low: 172, top: 178, widest: 9, y => 9 - (y - 172) * 1.4f), Ramp.Copper.Brighter(.5f), relief: 2);
        var tower = p.AddSmooth(Drum(X - 18, 50, 36, 92).Or(Ball(V(X, 142), 18)), Iron.Brighter(.5f), relief: 3);
        p.Panel(tower, new(TileWide: 200, TileHigh: 20));
        p.Coat(tower.And(Box(X - 20, 111, 40, 18)), Firebrick);
        var flame = Ball(V(X, 118), 5).Or(Poly(X - 5, 119, X + 2, 128, X + 2, 123, X + 5, 119));
        p.Coat(flame.Less(Ball(V(X, 115), 2, 4)), Kiln.Darker(.5f));
        foreach (int y in (int[])[76, 96, 136]) p.Rivets(V(X - 16, y), V(X + 16, y), every: 4);
        // The brick base with the fire in it.
        p.Masonry(p.AddSmooth(Lathed(X, low: 0, top: 56, widest: 23, y => 22 - y * .04f), Kiln, relief: 2),
            new(TileWide: 11, TileHigh: 5));
        p.AddSmooth(Drum(X - 21, 54, 42, 5), Firebrick.Brighter(.5f), relief: 3);
        p.Add(Capsule(V(X, 0), V(X, 26), 13).Flat(), Firebrick.Brighter(.5f), relief: 2);
        p.Window(Capsule(V(X, 18), V(X, 26), 9).And(Box(X - 14, 13, 30, 30)).Flat(), MegapolisRamps.Ember, paneWidth: 3);
        // The ladder to a gallery.
        p.Ladder(X + 5, 59, tall: 42, Ramp.SteelLight);
        p.AddSmooth(Drum(X - 22, 100, 44, 3), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Lantern(V(X - 16, 94), .7f);
        p.Railing(V(X - 21, 103), V(X + 21, 103), Ramp.Steel, tall: 5);
    }

    static void Yard(Piece p)
    {
        // The low wall, the pillar at its end, and a lamp that hangs over the yard.
        p.Masonry(p.Add(Box(68, Floor, 240, 14), Kiln.Stained(Soot)), new(TileWide: 11, TileHigh: 5));
        p.Add(Box(68, 22, 240, 3), Firebrick.Stained(Soot).Brighter(.5f), relief: 2);
        p.Masonry(p.Add(Box(302, Floor, 18, 40), Kiln.Brighter(.5f), relief: 2, bevel: 2), new(TileWide: 11, TileHigh: 5));
        p.Add(Chamfer(300, 47, 22, 5, cut: 2), Firebrick.Brighter(.5f), relief: 2);
        p.AddSmooth(Drum(309, 52, 4, 36).Or(Ring(V(302, 88), 11, 8).And(Box(290, 88, 24, 12))), Iron.Brighter(.5f));
        p.Lantern(V(292, 84), 1);
        // Ingots in a heap.
        for (int row = 0; row < 3; row++)
            for (int i = row; i < 3; i++)
                p.Add(Chamfer(271 + i * 10 - row * 5, 25 + row * 5, 10, 5, cut: 2), Ramp.SteelLight.Brighter(1));
    }

    static void Deck(Piece p)
    {
        // The platform, the gate's sill, the dock where the engine is put together, and the pedestals on which miners (robots)
        // wait to be melted.
        p.Concrete(p.Add(Chamfer(-249, 0, 571, Floor, cut: 3), Ramp.Rock), new(TileWide: 36, TileHigh: 30));
        p.Add(Box(54, 0, 22, Floor), Iron.Brighter(.5f));
        p.HazardStripes(Box(56, 2, 14, 4));
        p.Add(Chamfer(DOCK - 78, 2, 156, 10, cut: 3), Iron.Brighter(.5f), relief: 2);
        p.Add(Chamfer(DOCK - 46, 4, 92, 8, cut: 0, cutBelow: 4), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.HazardStripes(Box(DOCK - 40, 6, 80, 4));
        foreach (int x in ARM_BX) p.PivotPin(V(DOCK + x, 11), 4);
        foreach (int x in PAD)
        {
            p.Ribs(p.AddSmooth(Drum(x - 9, 0, 18, 7), RobotRamps.Miner.Brighter(.5f), relief: 2), every: 4);
            p.AddSmooth(Drum(x - 11, 7, 22, 3), Ramp.Ivory.Brighter(1));
        }
        // Below each mast the display on which the price is shown.
        for (int i = 0; i < MAST.Length; i++) p.Display(MAST[i] + PIPS_DX[i] - 5, 3, wide: 11, high: 4, Ramp.SteelLight);
    }
}
