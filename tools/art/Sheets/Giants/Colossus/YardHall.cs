using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The assembly hall. In the dark of its door hangs the first colossus: bare ribs, one leg, and a blind head.</summary>
static class YardHall
{
    /// <summary>The hall's left and right wall, and the height at which its roof begins.</summary>
    const int Left = 4, Right = 476, Eaves = 292;

    const int DoorLeft = 56, DoorRight = 424, DoorTop = 244;

    /// <summary>Width of a tooth of the saw-tooth roof, of its slope, and the height of both.</summary>
    const int Tooth = 118, Slope = 104, ToothHeight = 44;

    static readonly Ramp concrete = MegapolisRamps.Concrete, steel = MegapolisRamps.Facade;

    public static void Paint(Canvas c)
    {
        ColossusYard.Stand(c, 0, Right, Inside);
        var leg = ColossusLegs.Leg;
        ColossusLegs.Paint(c, leg.Reach(leg.Hip + V(130, -8), new WarFoot(leg.Ankle + V(140, 0))), Finish.Far);
        ColossusHead.Skull.PaintAt(c, V(252, 138), turn: -.2f, Finish.Far | Finish.Unlit, shadow: 8);
        ColossusYard.Stand(c, 0, Right + 8, Front);
    }

    static void Inside(Piece p)
    {
        p.Panel(p.Mark(Box(DoorLeft, 0, DoorRight - DoorLeft, DoorTop), Ramp.Rubber.Darker(.5f)),
            new(TileWide: 46, TileHigh: 61, Staggered: false));

        // The ribs stand in a row below the spine, which hangs from the ceiling.
        for (int x = 84; x < 250; x += 22)
            p.AddSmooth(Ring(V(x + 34, 160), 56, 51).And(Box(x - 30, 100, 46, 120)), Rust.Darker(.5f), relief: 2);
        p.AddSmooth(Barrel(from: 70, to: 262, y: 206, r: 5), steel.Darker(.5f), relief: 3);
        p.AddSmooth(Barrel(from: 84, to: 250, y: 110, r: 3), steel.Darker(.5f), relief: 3);
        foreach (int x in (int[])[96, 236]) p.Wire(V(x, DoorTop), V(x, 210), steel, Tone.Base);

        // Wires hold the head; one trestle stands below it, one below the ribs.
        foreach (var (x, end) in ((int, int)[])[(282, 180), (330, 118)]) p.Wire(V(x, DoorTop), V(x, end), steel, tone: 2.5f);
        foreach (int x in (int[])[226, 290])
            foreach (int side in (int[])[-1, 1]) p.Truss(V(x + side * 16, 0), V(x, x < 250 ? 108 : 84), deep: 6, steel);
        p.Cable(V(250, 130), V(384, 2), sag: 34, Ramp.Red.Stained(Ramp.Rubber));
    }

    static void Front(Piece p)
    {
        var door = Chamfer(DoorLeft, -1, DoorRight - DoorLeft, DoorTop, cut: 26);
        // The saw-tooth roof with its windows.
        for (int x = Left; x < Right; x += Tooth)
        {
            int top = Eaves + ToothHeight;
            p.Ribs(p.Add(Poly(x, Eaves, x + Slope, top, x + Tooth, top, x + Tooth, Eaves), steel, relief: 2), every: 4);
            p.AddSmooth(Rod(V(x, Eaves + 1), V(x + Slope + 2, top + 1), 2), Primer, relief: 3);
            p.Window(Box(x + 82, Eaves + 8, 30, 20), Ramp.Glass, paneWidth: 9);
        }
        // The wall, and a frame around the door, whose posts are striped up to a height of 48.
        var wall = p.Add(Box(Left, 0, Right - Left, Eaves).Less(door), MegapolisRamps.Brick.Darker(.5f), relief: 6);
        p.Masonry(wall, new(TileWide: 12, TileHigh: 5));
        p.Concrete(p.Add(Chamfer(DoorLeft - 14, -1, DoorRight - DoorLeft + 28, DoorTop + 14, cut: 33).Less(door), concrete,
            relief: 4, bevel: 2), new(TileWide: 40, TileHigh: 36));
        p.HazardStripes(Box(DoorLeft - 14, 0, DoorRight - DoorLeft + 28, 48).Less(door), every: 14);
        p.Add(Box(0, Eaves - 4, Right + 4, 8), concrete, relief: 6);
        // The hall's number.
        p.Add(Chamfer(212, DoorTop + 8, 56, 34, cut: 3, cutBelow: 3), Pale.Darker(.5f), relief: 3);
        p.Stencil("01", 222, DoorTop + 13, size: 5, Ramp.Red.Darker(1));
        foreach (int x in (int[])[14, 448])
            foreach (int y in (int[])[90, 170]) p.Window(Box(x, y, 18, 52), Ramp.Glass, paneWidth: 8);
        p.Pipe(r: 2, Ramp.Copper, V(471, 0), V(471, Eaves - 8));
        p.Crack(V(350, Eaves - 4), V(372, DoorTop + 4));
        Moss(p, V(30, Eaves + 2), V(150, Eaves + 2), hangs: 44);
        Moss(p, V(380, Eaves + 2), V(450, Eaves + 2), hangs: 26);
    }
}
