using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>
/// The yard in which the colossus was built, with x = 0 at its left end. From the left: the hall with a first colossus,
/// never finished; a crane; the gantry under which the game puts the second one, at x = 890 (World.COLOSSUS_IN); the gate. The
/// map grows by the yard's width.
/// </summary>
static class ColossusYard
{
    const int Wide = 1400, High = 432;

    /// <summary>The gantry: the middles of its two towers, and the height of the girder that they carry.</summary>
    const int WestTower = 668, EastTower = 1240, Girder = 372;

    static readonly Ramp concrete = MegapolisRamps.Concrete, steel = MegapolisRamps.Facade,
        redLead = Primer.Stained(MegapolisRamps.Brick);

    /// <summary>The whole yard as the game shows it.</summary>
    public static readonly Sheet Yard = WarSheet.Centred("yard_mock", 1, (0, 0, Wide, High), (c, _) =>
    {
        Stand(c, 470, Wide, Fence);
        YardHall.Paint(c);
        Stand(c, 400, 700, Crane);
        // A spare shin hangs from the crane.
        ColossusLegs.SpareShin.PaintAt(c, V(612, 208), turn: .62f, Finish.Far);
        Stand(c, WestTower - 60, EastTower + 60, Gantry);
        Stand(c, 470, 660, Stores);
        Stand(c, 1280, Wide, Gate);
    });

    /// <summary>Builds, ages and sets down what stands between two x.</summary>
    public static void Stand(Canvas c, int left, int right, Action<Piece> build)
    {
        var (p, layer) = (new Piece(left, 0, right - left, High, seed: left), c.Layer());
        build(p);
        p.Chip(amount: .4f, Rust, Ramp.Hazard, Ramp.Red, Pale);
        p.Streak(amount: .4f, Rust, length: 24);
        p.Put(layer, relief: 0);
        layer.Outline();
        c.Lay(layer);
    }

    /// <summary>Dark and plain, for the heroes walk in front of it.</summary>
    static void Fence(Piece p)
    {
        p.Concrete(p.Add(Box(470, 0, 840, 66), MegapolisRamps.Asphalt.Brighter(.5f)),
            new(TileWide: 60, TileHigh: 66, Staggered: false));
        for (int x = 478; x < 1300; x += 60)
        {
            p.Add(Box(x - 3, 0, 7, 72), concrete.Darker(1), relief: 2);
            p.Wire(V(x, 72), V(x, 82), steel, Tone.Base);
            if (x < 1250) p.Wire(V(x, 81), V(x + 60, 81), steel, Tone.Base, sag: 3);
        }
    }

    static void Crane(Piece p)
    {
        var yellow = Ramp.Hazard.Stained(Rust);
        p.Truss(V(520, 20), V(520, 396), deep: 18, yellow);
        p.Truss(V(410, 338), V(640, 338), deep: 12, yellow);
        foreach (int x in (int[])[509, 528]) p.Add(Box(x, 20, 4, 376), yellow, relief: 2);
        for (int y = 56; y < 400; y += 56) p.Add(Box(509, y, 23, 4), yellow.Brighter(.5f), relief: 2);
        foreach (int y in (int[])[330, 343]) p.Add(Box(408, y, 234, 3), yellow.Brighter(.5f), relief: 2);
        // Stays, the counterweight and the cabin.
        foreach (int x in (int[])[420, 630]) p.Wire(V(520, 396), V(x, 345), steel, Tone.Base);
        p.Concrete(p.Add(Box(412, 308, 36, 25), concrete, relief: 2), new(TileWide: 12, TileHigh: 25));
        p.Add(Chamfer(526, 304, 30, 26, cut: 2, cutBelow: 6), yellow.Brighter(.5f), relief: 2);
        p.Window(Box(538, 314, 15, 11), Ramp.Glass, paneWidth: 7);
        // Trolley, ropes and hook.
        p.Add(Box(598, 326, 20, 6), Iron.Brighter(.5f));
        foreach (int x in (int[])[604, 611]) p.Wire(V(x, 326), V(x, 268), steel, tone: 2.5f);
        p.HazardStripes(p.Add(Chamfer(600, 256, 16, 14, cut: 2, cutBelow: 4), Iron), every: 6);
        foreach (int x in (int[])[596, 620]) p.Wire(V(608, 256), V(x, 222), steel, Tone.Lit);
        p.Add(Chamfer(496, 0, 48, 22, cut: 8), concrete.Darker(.5f), relief: 2);
    }

    static void Gantry(Piece p)
    {
        foreach (var (x, side) in ((int, int)[])[(WestTower, 1), (EastTower, -1)]) Tower(p, x, side);
        p.Truss(V(WestTower - 40, Girder + 26), V(EastTower + 40, Girder + 26), deep: 22, redLead);
        var girder = p.Add(Box(WestTower - 46, Girder, EastTower - WestTower + 92, 16), redLead.Brighter(.5f), relief: 3,
            bevel: 2);
        p.Panel(girder, new(TileWide: 48, TileHigh: 16, Staggered: false));
        p.Railing(V(WestTower - 44, Girder + 38), V(EastTower + 44, Girder + 38), steel);
        p.Add(Chamfer(920, Girder + 2, 62, 34, cut: 3, cutBelow: 3), Pale.Darker(.5f), relief: 3);
        p.Stencil("808", 930, Girder + 9, size: 4, Ramp.Red.Darker(1));
        Moss(p, V(720, Girder + 15), V(810, Girder + 15), hangs: 34);
        Moss(p, V(1130, Girder + 15), V(1180, Girder + 15), hangs: 22);
        foreach (var (x, drop) in ((int, int)[])[(850, 20), (1090, 44)]) Hoist(p, x, drop);
    }

    /// <summary>A leg of the gantry. side: where the machine stands from there, −1 for left and 1 for right.</summary>
    static void Tower(Piece p, int x, int side)
    {
        p.Truss(V(x, 26), V(x, Girder), deep: 30, steel);
        foreach (int post in (int[])[x - 19, x + 12])
            p.Panel(p.Add(Box(post, 26, 7, Girder - 26), redLead, relief: 2), new(TileWide: 7, TileHigh: 44, Staggered: false));
        p.Ladder(x - 3, 26, Girder - 26, Ramp.SteelLight);
        p.AddSmooth(Rod(V(x + side * 16, Girder - 48), V(x + side * 62, Girder), 3), redLead, relief: 2);
        foreach (int y in (int[])[110, 196, 282])
        {
            p.Add(Box(x - 28, y, 56, 4), Ramp.Steel, relief: 3);
            p.Railing(V(x - 27, y + 4), V(x + 27, y + 4), Ramp.Hazard);
        }
        // A floodlight, which is out, and a slack cable between two platforms.
        p.Add(Poly(x + side * 19, 300, x + side * 19, 308, x + side * 32, 310, x + side * 34, 297), Iron.Brighter(.5f));
        p.Cable(V(x + side * 26, 196), V(x + side * 19, 110), sag: 26, Ramp.Rubber);
        var footing = p.Add(Chamfer(x - 30, 0, 60, 28, cut: 9), concrete.Darker(.5f), relief: 2, bevel: 2);
        p.HazardStripes(footing.And(Box(x - 30, 8, 60, 8)), every: 12);
    }

    static void Hoist(Piece p, int x, int drop)
    {
        p.Wire(V(x, Girder - 10), V(x, Girder - 10 - drop), Ramp.SteelLight, Tone.Base);
        p.Mark(Ring(V(x, Girder - 14 - drop), 5, 2.6f).Less(Box(x + 1, Girder - 14 - drop, 6, 4)), Ramp.SteelLight);
        p.Add(Chamfer(x - 14, Girder - 13, 28, 14, cut: 1, cutBelow: 4), Ramp.Hazard.Darker(.5f), relief: 2);
        foreach (int wheel in (int[])[x - 8, x + 8]) p.PivotPin(V(wheel, Girder + 2), 4);
    }

    /// <summary>Spare coils for the gun, and a stack of plates.</summary>
    static void Stores(Piece p)
    {
        foreach (var at in (Vector2[])[V(566, 20), V(606, 20), V(586, 54)])
        {
            p.AddSmooth(Ring(at, 20, 16), Ramp.Steel.Darker(.5f), relief: 2);
            p.AddSmooth(Ring(at, 16, 9), Ramp.Copper.Darker(1));
        }
        for (int i = 0; i < 4; i++) p.Add(Box(472 + i * 3 % 5, i * 4, 40, 3), (i == 2 ? Primer : Hull).Darker(.5f));
    }

    static void Gate(Piece p)
    {
        // The gatehouse with a loudspeaker on its roof.
        p.Masonry(p.Add(Box(1300, 0, 74, 78), MegapolisRamps.Brick.Darker(.5f), relief: 2), new(TileWide: 10, TileHigh: 5));
        p.Add(Chamfer(1294, 78, 88, 7, cut: 2), concrete, relief: 5);
        p.Window(Box(1334, 44, 32, 18), Ramp.Glass, paneWidth: 10);
        p.Recess(Box(1308, 0, 16, 30), steel.Darker(.5f));
        p.Add(Box(1306, 85, 3, 26), steel);
        p.Add(Poly(1309, 104, 1309, 110, 1320, 114, 1320, 100), Pale);
        Moss(p, V(1330, 84), V(1382, 84), hangs: 20);
        // The barrier, which stands open.
        var boom = p.AddSmooth(Rod(V(1384, 22), V(1395, 128), 2), Pale.Brighter(.5f));
        for (int y = 34; y < 128; y += 20) p.Coat(boom.And(Box(1370, y, 30, 10)), Ramp.Red);
        p.Add(Chamfer(1378, 0, 13, 27, cut: 3), Ramp.Hazard.Darker(.5f), relief: 2);
    }
}
