/*
 * Draws the scenery around the shaft's mouth: the rim with its two towers, the gas tanks and the
 * cabin. HatchSheets.Cut gives each public method a new Piece, then weathers, stores and outlines
 * the result, so no state is kept here. Coordinates count from the shaft's middle and the ground,
 * and must stay within the bounds that Cut is given. Headframe mirrors Tower for both sides, while
 * Tanks and Cabin have the sign of their side written into their numbers. Later shapes cover
 * earlier ones, so the order of calls is the depth.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>What stands behind the lids of the titan's shaft. The middle stays clear for the deck with the titan.</summary>
static class HatchYard
{
    /// <summary>The far rim of the mouth, and the two towers whose cables lift the deck.</summary>
    public static void Headframe(Piece p)
    {
        p.Panel(p.AddSmooth(Box(-84, 0, 168, 13), Iron.Darker(.5f)), new(TileWide: 28, TileHigh: 13));
        p.HazardStripes(p.AddSmooth(Box(-84, 13, 168, 3), Ramp.Steel, relief: 2));
        for (int x = -56; x <= 56; x += 28) p.Recess(Box(x - 3, 6, 6, 2), Ramp.Energy, deep: 0);
        foreach (int side in (int[])[-1, 1]) Tower(p, side);
    }

    /// <summary>
    /// Distances from the middle are multiplied by side, -1 or 1, which puts the wheel at x = -80
    /// or 80.
    /// </summary>
    static void Tower(Piece p, int side)
    {
        var wheel = V(side * 80, 126);
        // The cable, which hangs from the wheel.
        foreach (int x in (int[])[65, 67])
            p.Wire(V(side * x, 16), V(side * x, 126), Ramp.SteelDark.NoOutline, x == 65 ? Tone.Shadow : Tone.Lit);
        // Both ends are tucked away: the foot reaches up to 56 and the head down to 104.
        p.Truss(V(side * 86, 40), V(side * 86, 112), deep: 14, Rust);
        // The wheel.
        p.AddSmooth(Ring(wheel, 16, 12.5f), Ramp.Hazard.Darker(.5f), relief: 2);
        // Spokes reach 13, just past the ring's inner radius of 12.5, so no gap shows.
        for (int i = 0; i < 6; i++)
            p.Mark(Rod(wheel, OnCircle(wheel, 13, i * MathF.Tau / 6 + .3f), 1.1f), Iron.Brighter(.5f));
        // Head and foot of the tower.
        var head = p.Add(Plate(rim: 2, side * 76, 104, side * 75, 124, side * 82, 131, side * 97, 116, side * 97, 104),
            Hull.Brighter(.5f), relief: 3);
        // The box spans both towers; And trims it to this head.
        p.Coat(head.And(Box(-104, 107, 208, 3)), Pale.Brighter(.5f));
        // The head covers the wheel's middle, so the hub must follow it.
        Hub(p, wheel, 5.5f);
        var foot = p.Add(Plate(rim: 3, side * 72, 0, side * 76, 56, side * 96, 56, side * 102, 0), Hull, relief: 3);
        p.Panel(foot, new(TileWide: 40, TileHigh: 19));
        p.Stencil("0", side * 86 - 3, 41, size: 2, Pale.Brighter(1));
        // Moss grows from -96 to -86 on the left, but from 76 to 96 on the right.
        Moss(p, V(side * 86 - 10, 56), V(side * 86 + (side < 0 ? 0 : 10), 56), hangs: side < 0 ? 8 : 4);
    }

    /// <summary>The welders' gas tanks, on the left.</summary>
    public static void Tanks(Piece p)
    {
        p.Pipe(r: 2, Ramp.Copper, V(-94, 48), V(-116, 48), V(-116, 76), V(-156, 76), V(-156, 56));
        foreach (var (x, high, paint) in ((int, int, Ramp)[])[(-134, 62, Pale), (-160, 50, Primer)])
        {
            // The dome is centred on the drum's upper end: at 56 for the tank of 62, with its top
            // at 64.
            var tank = p.AddSmooth(Drum(x - 11, 6, 22, high - 12).Or(Ball(V(x, high - 6), 11, 8)), paint.Brighter(.5f),
                relief: 3);
            p.Coat(tank.And(Box(x - 11, high - 20, 22, 4)), (paint == Pale ? Ramp.Red : Pale).Darker(.5f));
            p.AddSmooth(Drum(x - 12, 18, 24, 3), Iron.Brighter(.5f));
            p.AddSmooth(Drum(x - 3, high + 1, 6, 3), Iron.Brighter(.5f));
        }
        // Joins the taller tank's cap, which ends at 62 + 1 + 3 = 66, to the pipe at 76.
        p.Mark(Drum(-136, 66, 4, 10), Ramp.Copper);
        p.Add(Chamfer(-176, 0, 58, 7, cut: 2), Iron, relief: 2);
        p.Railing(V(-116, 0), V(-100, 0), Ramp.Steel, tall: 9);
    }

    /// <summary>The cabin on stilts, on the right, for whoever runs the lift.</summary>
    public static void Cabin(Piece p)
    {
        // Stilts and ladder end at 42, inside the floor slab (41 to 44) that is added last.
        foreach (int x in (int[])[122, 160]) p.Truss(V(x, 0), V(x, 42), deep: 7, Rust);
        p.Cable(V(93, 78), V(114, 68), sag: 6);
        p.Ladder(138, 0, tall: 42, Ramp.Steel);
        p.Mark(Box(161, 68, 1, 13), Ramp.SteelLight.Brighter(.5f));
        var hut = p.Add(Plate(rim: 2, 120, 44, 115, 66, 166, 66, 166, 44), Pale.Brighter(.5f), relief: 3);
        p.Coat(hut.And(Box(110, 44, 60, 6)), Hull);
        // The left edge leans 2 in 9, close to the hut's front with 5 in 22.
        p.Window(Poly(122, 53, 120, 62, 146, 62, 146, 53), Ramp.Glass, paneWidth: 8);
        p.Vent(152, 53, 10, 8);
        p.Add(Chamfer(111, 66, 58, 4, cut: 2), Hull.Brighter(.5f), relief: 3);
        p.Add(Box(114, 41, 58, 3), Iron.Brighter(.5f), relief: 2);
    }
}
