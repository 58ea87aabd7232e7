/*
 * Draws the titan's arms and gun as loose parts, in the coordinates of the upright titan, with y
 * counted up from its feet. Each part joins a pivot, a box and a paint method; TitanPainter places
 * the pivots by the pose, and WreckSheets lays out some of the same parts as debris. Gun, near
 * forearm, fist and far fingers pivot on the near elbow, so that one offset and one turn carry
 * them together. The far arm's other parts follow FarArm, which is solved like a leg.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The titan's arms, and the cannon that it carries in both hands.</summary>
static class TitanArms
{
    /// <summary>
    /// Pivots and shapes both use these points. They stand above the parts because static fields
    /// are set in the order of the text; further down, the pivots would still be (0, 0).
    /// </summary>
    public static readonly Vector2 Shoulder = V(-9, 131), Elbow = V(-23, 104);

    /// <summary>The far arm: shoulder, elbow and wrist.</summary>
    public static readonly WarLeg FarArm = new(V(30, 120), V(36, 94), V(64, 92), ToBall: default, Bends: -1);

    /// <summary>
    /// Each box leaves a margin around its drawing: the gun's spans x -4 to 124, its shapes 0 to
    /// 122.
    /// </summary>
    public static readonly WarPart
        Pauldron = new(Shoulder, (Left: -40, Low: 108, Wide: 62, High: 54), PaintPauldron, wear: .3f),
        UpperArm = new(Shoulder, (-40, 92, 46, 50), PaintUpperArm),
        Forearm = new(Elbow, (-40, 84, 76, 36), PaintForearm),
        Fist = new(Elbow, (10, 86, 26, 24), PaintFist),
        Gun = new(Elbow, (-4, 80, 128, 42), PaintGun),
        FarFingers = new(Elbow, (64, 88, 20, 16), PaintFarFingers),
        FarUpperArm = new(FarArm.Hip, (18, 82, 30, 50), p => p.Add(Capsule(FarArm.Hip, FarArm.Knee, 10, 8), Iron.Brighter(.5f))),
        FarForearm = new(FarArm.Knee, (26, 80, 42, 24), PaintFarForearm),
        FarHand = new(FarArm.Ankle, (60, 84, 26, 16),
            p => p.Add(Plate(rim: 2, 62, 98, 83, 98, 80, 88, 63, 86), Ramp.SteelLight.Brighter(.5f)));

    static void PaintFarForearm(Piece p)
    {
        p.Add(Plate(rim: 2, 34, 102, 64, 98, 64, 84, 50, 82, 32, 86), Hull.Brighter(1));
        Hub(p, FarArm.Knee, 7.5f);
    }

    static void PaintFarFingers(Piece p)
    {
        // The fingers are apart from the hand because they go over the gun, and are left out once
        // the hand is offered.
        for (int i = 0; i < 4; i++) p.Add(Chamfer(66 + i * 4, 91, 4, i is 1 or 2 ? 10 : 9, cut: 1, cutBelow: 1), Ramp.SteelLight);
    }

    static void PaintPauldron(Piece p)
    {
        // Two plates below, the shell with its yellow edge on top.
        p.Add(Plate(rim: 2, -30, 122, 0, 126, -2, 116, -16, 110, -29, 112), Iron.Brighter(.5f));
        p.Add(Plate(rim: 2, -33, 128, 9, 134, 7, 122, -12, 115, -33, 117), Hull.Brighter(.5f), relief: 2);
        var shell = p.Add(Plate(rim: 3, -35, 124, -31, 143, -19, 155, 4, 159, 13, 151, 15, 131, 7, 126, -14, 121),
            Hull.Brighter(1), relief: 3);
        // The yellow edge is what a copy of the shell, moved 1 left and 4 up, leaves bare. The box
        // cuts off the sliver that would run up the right side above y 134.
        p.Coat(shell.Less(shell.Moved(-1, 4)).And(Box(-40, 110, 60, 24)), Ramp.Hazard.Darker(.5f));
        Crease(p, shell, V(-36, 140), V(16, 150));
        // A number that looks the same in a mirror: the game mirrors the arm when the titan turns.
        p.Stencil("00", -20, 130, size: 2, Pale.Brighter(1));
        Patch(p, 1, 135, 10, 12, Primer);
        foreach (int i in (int[])[0, 1, 2]) Bolt(p, V(-19 + 6 * i, 148 + i));
    }

    static void PaintUpperArm(Piece p)
    {
        // This part is turned towards the moved elbow but not stretched; its round end of radius 8
        // lies under the forearm's equally large hub, which hides small gaps.
        p.AddSmooth(Capsule(Shoulder, Elbow, 10, 8), Iron.Brighter(.5f), relief: 2);
        p.Piston(V(-25, 124), V(-33, 104), barrel: 10, radius: 2.4f, Iron);
    }

    static void PaintForearm(Piece p)
    {
        p.AddSmooth(Barrel(from: 4, to: 16, y: 99, r: 6), Iron);
        var cuff = p.Add(Plate(rim: 3, -22, 108, -6, 108, -2, 111, 10, 110, 10, 89, -6, 88, -22, 95), Ramp.Hazard, relief: 2);
        p.HazardStripes(cuff.And(Box(2, 80, 8, 40)));
        p.Rivets(V(-11, 103), V(-2, 103), every: 3);
        p.Recess(Box(-11, 95, 9, 2), Ramp.Rubber, deep: 1);
        Hub(p, Elbow, 8);
    }

    static void PaintFist(Piece p)
    {
        p.Add(Plate(rim: 2, 13, 105, 24, 107, 25, 90, 14, 91), Ramp.SteelLight, relief: 2);
        for (int i = 0; i < 4; i++)
            p.Add(Chamfer(23, 90 + i * 4, i is 1 or 2 ? 10 : 9, 4, cut: 1, cutBelow: 1), Ramp.SteelLight.Brighter(.5f));
    }

    static void PaintGun(Piece p)
    {
        // The barrel with its jacket, and a thin tube below it.
        p.AddSmooth(Barrel(from: 50, to: 96, y: 97, r: 2), Ramp.SteelLight.Brighter(.5f));
        // Barrel and jacket start at x 50 and 54, behind the case's front at 57, which is painted
        // later and covers the joint.
        p.AddSmooth(Barrel(from: 50, to: 112, y: 106, r: 6), Iron.Brighter(.5f), relief: 2);
        p.AddSmooth(Barrel(from: 54, to: 86, y: 106, r: 7), Iron.Brighter(.5f), relief: 2);
        for (int x = 60; x < 84; x += 5) p.Recess(Box(x, 105, 2, 5), Ramp.Energy, deep: 0);
        // The muzzle.
        p.Add(Chamfer(86, 94, 5, 20, cut: 1, cutBelow: 1), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Ribs(p.AddSmooth(Barrel(from: 95, to: 101, y: 106, r: 7), Ramp.Copper), every: 2);
        p.Add(Plate(rim: 2, 105, 112, 109, 115, 122, 115, 122, 96, 109, 96, 105, 100), Ramp.Steel.Brighter(.5f), relief: 2);
        foreach (int x in (int[])[110, 114, 118]) p.Recess(Box(x, 101, 2, 10), Ramp.Rubber.Darker(1), deep: 1);
        // The case behind the barrel, a lamp below it, the magazine, and the port with a cartridge in it.
        p.Add(Plate(rim: 2, 0, 109, 28, 109, 33, 114, 53, 114, 57, 110, 57, 94, 0, 94), Iron, relief: 2);
        p.Rivets(V(40, 109), V(53, 109), every: 4);
        p.Wire(V(88, 94), V(88, 90), Ramp.Rubber, Tone.Base);
        p.Light(V(88.5f, 86), radius: 2.4f, Ramp.Amber, lightScale: .9f);
        p.Add(Plate(rim: 1, 37, 95, 54, 95, 52, 82, 39, 82), Iron.Brighter(.5f), relief: 2);
        // Three cartridges, centred at y 86, 89 and 92, inside the magazine's 82 to 95.
        for (int y = 85; y < 93; y += 3) p.Mark(Barrel(from: 41, to: 50, y: y + 1, r: 1), Ramp.Copper.Brighter(1));
        p.Recess(Box(41, 99, 11, 5), Ramp.Rubber.Darker(1), deep: 1,
            () => p.Mark(Barrel(from: 42, to: 50, y: 101, r: 1), Ramp.Copper.Brighter(1)));
    }
}
