using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The titan's hunched trunk, with the ion pack and the mortar on its back.</summary>
static class TitanTrunk
{
    /// <summary>The trunk bows about this point.</summary>
    public static readonly Vector2 Pelvis = V(-12, 84);

    /// <summary>The foot of the mast with the flag.</summary>
    public static readonly Vector2 MastFoot = V(-11, 160);

    /// <summary>
    /// Height below which nothing is seen of the mortar's tubes, which slide in and out there. When they are fully out, their
    /// lower ends lie up to 4 pixels above it.
    /// </summary>
    public const int TubeFoot = 124;

    /// <summary>The direction in which the mortar shoots.</summary>
    public static readonly Vector2 Aim = V(.454f, .891f);

    /// <summary>Radians by which that direction leans to the right.</summary>
    const float AimLean = .47f;

    /// <summary>The mouths of the mortar's tubes when they are fully out.</summary>
    static readonly Vector2[] holes = [V(-38, 155), V(-46, 149), V(-54, 144), V(-34, 149), V(-42, 144), V(-50, 138)];

    /// <summary>The ion pack's nozzles, where the game lights the jets (TitanJets.NOZZLES). Their slopes are in degrees.</summary>
    static readonly (Vector2 Mouth, float Slope)[] nozzles =
        [(V(-76, 101.5f), 25), (V(-66.5f, 94), 41.5f), (V(-52.5f, 87), 56.5f)];

    public static readonly WarPart
        Torso = new(Pelvis, (Left: -82, Low: 68, Wide: 140, High: 106), PaintTorso),
        Tubes = new(Pelvis, (-70, 116, 52, 52), PaintTubes),
        Cradle = new(Pelvis, (-70, 116, 38, 22), PaintCradle);

    static void PaintTorso(Piece p)
    {
        // Two exhausts.
        foreach (var (x, top) in ((int, int)[])[(-22, 171), (-30, 166)])
        {
            p.AddSmooth(Drum(x - 3, 140, 6, top - 140), Ramp.Copper);
            p.AddSmooth(Drum(x - 4, top - 5, 8, 5), Iron);
        }
        Waist(p);
        IonPack(p);
        // The chest; a hose runs into the hollow of its neck.
        var chest = p.Add(Plate(rim: 4, -40, 112, -36, 146, -16, 167, 10, 169, 28, 162, 30, 134, 50, 126, 50, 113, 32, 100, -26,
            100), Hull.Darker(.5f), relief: 4);
        Seam(p, chest, V(-6, 150), V(-6, 169));
        Moss(p, V(-17, 167), V(6, 169), hangs: 5);
        p.Panel(chest.And(Box(-40, 100, 92, 46)), new(TileWide: 22, TileHigh: 15));
        Hub(p, TitanArms.Shoulder + V(0, 4), 13);
        p.Recess(Ball(V(30, 140), 9, 13).Flat(), Ramp.Rubber, () => p.Ribs(Box(20, 126, 20, 30), every: 3, lying: true));
        // The collar, with a plant that has taken root on it.
        p.Add(Plate(rim: 2, 8, 171, 22, 170, 40, 161, 38, 157, 26, 158, 20, 148, 20, 128, 8, 128), Iron.Brighter(.5f), relief: 3);
        p.Rivets(V(13, 166), V(13, 150), every: 4);
        p.Brighten(Rod(V(10, 169), V(22, 168), .6f).Or(Rod(V(22, 168), V(37, 161), .6f)), by: 1);
        foreach (var leaf in (Form[])[Box(25, 161, 1, 3), Box(22, 163, 3, 2), Box(26, 164, 3, 2)]) p.Mark(leaf, Sprout);
    }

    static void Waist(Piece p)
    {
        p.Ribs(p.AddSmooth(Drum(-18, 86, 42, 22), Ramp.Rubber.Brighter(1)), every: 3, lying: true);
        p.Add(Plate(rim: 2, -26, 92, 28, 92, 27, 80, 14, 73, -4, 73, -24, 78), Iron.Brighter(.5f), relief: 2);
        p.Add(Plate(rim: 2, 6, 91, 24, 91, 23, 78, 17, 71, 10, 74), Iron, relief: 2);
        Hose(p, r: 2, Iron, V(-38, 100), V(-38, 80), V(-22, 86));
    }

    /// <summary>The jet pack. Its empty slot is for a gauge that only developers see (TitanJets.BAR_BACK).</summary>
    static void IonPack(Piece p)
    {
        foreach (var (mouth, slope) in nozzles)
        {
            var inward = WarPart.Rotate(V(1, 0), float.DegreesToRadians(slope));
            p.AddSmooth(Rod(mouth + inward * 20, mouth + inward * 8, 3), Iron.Brighter(.5f));
            p.AddSmooth(Rod(mouth + inward * 9, mouth + inward * 2, 4.2f), Ramp.Copper);
            p.AddSmooth(Rod(mouth + inward * 3, mouth, 5.2f), Ramp.Steel);
        }
        p.Add(Plate(rim: 2, -60, 130, -34, 134, -32, 98, -50, 96, -60, 101, -64, 110), Ramp.Steel);
        p.Light(V(-48, 105), radius: 1, Ramp.Energy, lightScale: .4f);
        p.Recess(Chamfer(-56, 101, 16, 9, cut: 2, cutBelow: 2), Ramp.Rubber, deep: 1, () =>
        {
            for (int x = -55; x < -42; x += 5) p.Mark(Barrel(from: x, to: x + 4, y: 105.5f, r: 3.5f), Ramp.Energy);
        });
        p.Recess(Box(-56, 112, 15, 4), Ramp.Rubber.Darker(1), deep: 1);
    }

    static void PaintTubes(Piece p)
    {
        foreach (var hole in holes)
        {
            p.AddSmooth(Rod(hole - Aim * (hole.Y - TubeFoot), hole, 4), Ramp.Steel.Brighter(.5f), relief: 2);
            p.AddSmooth(Ball(hole, 4.8f, 3.6f).Flat().Turned(hole, -AimLean), Ramp.SteelLight.Brighter(1.5f));
            p.Mark(Ball(hole, 3.4f, 2.3f).Flat().Turned(hole, -AimLean), Ramp.Rubber.Darker(1));
            p.Mark(Box(hole.X - 1, hole.Y - 1, 2, 1), Ramp.WindowLight.Brighter(1));
        }
    }

    static void PaintCradle(Piece p)
    {
        var cradle = p.Add(Plate(rim: 2, -67, 135, -61, 135, -40, 126, -36, 118, -58, 118, -68, 125), Hull.Brighter(.5f),
            relief: 2);
        p.HazardStripes(cradle.Less(cradle.Moved(-1, -4)).And(Box(-66, 123, 30, 20)), every: 6);
        p.Rivets(V(-62, 126), V(-52, 122), every: 4);
    }
}
