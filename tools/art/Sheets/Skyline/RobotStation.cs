using static Tarnwel.Art.FarRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The yard from which robots were sent out. The greatest of them was never finished: it sits in its berth, and its head still
/// hangs from the crane, with one eye alight.
/// </summary>
static class RobotStation
{
    /// <summary>Height of the crane's beam.</summary>
    const int BEAM = 196;

    /// <summary>Radians by which the hanging head is turned.</summary>
    const float ASKEW = -0.16f;

    // The tuples after the painter's name are drifts of sand that half bury the place.
    public static readonly Sheet Sheet = FarKit.Far("bdrop_robot_station", 480, 240, Paint,
        (Left: -236, Crest: -186, Right: -112, High: 9), (-60, 10, 84, 5), (104, 196, 238, 10));

    /// <summary>The same place where it snows: snow on all that it can lie on, and icicles on the crane.</summary>
    public static readonly Sheet Winter = new("bdrop_robot_station_winter", 480, 240, frames: 1, foot: (240, 0), (c, _) =>
    {
        FarKit.Aged(480, 240, Paint, WinterRamps.Concrete).Put(c, relief: 0);
        WinterFrost.Icicles(c, V(-108, BEAM), V(-24, BEAM), length: 16, seed: 41);
        WinterFrost.Icicles(c, V(32, BEAM), V(118, BEAM), length: 20, seed: 42);
        // The crane, the berth, the barracks, the arm on its trestles; then the giant's shoulders, knees and head.
        (float Left, float LeftY, float Right, float RightY, float Thick)[] loads =
        [
            (-148, BEAM + 18, 122, BEAM + 18, 8), (-92, 124, -30, 124, 6), (30, 124, 80, 124, 7),
            (-208, 58, -136, 58, 8), (134, 58, 206, 58, 8), (126, 37, 200, 30, 6), (-74, 114, -40, 114, 7),
            (22, 116, 48, 106, 5), (-51, 56, -16, 56, 6), (16, 56, 51, 56, 6),
            (-24, 173, 32, 174, 9),
        ];
        foreach (var (left, leftY, right, rightY, thick) in loads)
            WinterFrost.LaySnow(c, V(left, leftY), V(right, rightY), thick, (int)left);
        Piece.Bury(c, WinterRamps.Drift, (Left: -238, Crest: -186, Right: -104, High: 18), (-84, 10, 96, 9), (96, 192, 238, 20));
        c.SoftOutline();
    }, outlined: false);

    static void Paint(Piece p)
    {
        Barracks(p, -228, emptyNiche: 3);
        Barracks(p, 120, emptyNiche: 1);
        Berth(p);
        Giant(p);
        Crane(p);
        Head(p, V(5, 152));
        Arm(p);
    }

    /// <summary>A row of niches. In all but one of them a robot still waits to be woken.</summary>
    /// <param name="emptyNiche">Number of the empty niche, from 0.</param>
    static void Barracks(Piece p, int left, int emptyNiche)
    {
        const int NICHES = 6, WIDE = 18, TALL = 54;
        p.Concrete(p.Add(Box(left, 0, NICHES * WIDE, TALL), Precast.Darker(0.5f), relief: 3, bevel: 2),
            new(TileWide: WIDE * 2, TileHigh: 27));
        p.Add(Box(left - 3, TALL - 2, NICHES * WIDE + 6, 6), Terracotta.Darker(0.5f), relief: 3, bevel: 2);
        for (int i = 0; i < NICHES; i++)
        {
            int x = left + i * WIDE + WIDE / 2;
            p.Recess(Chamfer(x - 6, 4, 13, 36, cut: 5), Indoors.Darker(0.5f), deep: 3, () =>
            {
                if (i != emptyNiche) Sleeper(p, x);
            });
        }
        p.Break(Bite(V(left < 0 ? left : left + NICHES * WIDE, TALL), 22, 20, seed: NICHES + emptyNiche));
    }

    static void Sleeper(Piece p, int x)
    {
        p.Mark(Box(x - 3, 4, 2, 9), Iron.Brighter(0.5f));
        p.Mark(Box(x + 2, 4, 2, 9), Iron.Brighter(0.5f));
        p.Add(Chamfer(x - 4, 11, 9, 11, cut: 2), Precast.Darker(0.5f));
        p.Add(Chamfer(x - 3, 23, 7, 7, cut: 2), Plaster.Darker(0.5f));
        p.Mark(Box(x - 1, 26, 4, 1), Indoors);
    }

    static void Berth(Piece p)
    {
        p.Concrete(p.Add(Box(-104, 0, 208, 124), Precast.Darker(1), relief: 3, bevel: 3), new(TileWide: 52, TileHigh: 31));
        p.Recess(Chamfer(-84, 0, 168, 114, cut: 24), Indoors.Darker(1), deep: 6);
        for (int y = 30; y < 110; y += 27) p.Mark(Box(-84, y, 168, 2).And(Chamfer(-84, 0, 168, 114, cut: 24)), Iron.Darker(0.5f));
        p.Break(Bite(V(100, 122), 26, 22, seed: 8));
    }

    /// <summary>A giant robot with one hand on its knee. The other arm still lies on its trestles.</summary>
    static void Giant(Piece p)
    {
        // The chest.
        var chest = p.Add(Poly(-38, 44, -50, 84, -44, 108, -22, 116, 22, 116, 44, 108, 50, 84, 38, 44), Plaster.Brighter(0.5f),
            relief: 5, bevel: 4);
        new FarSkin(Strakes: 5, SheetLength: 24, Seed: 9) { Upright = true, Round = false, Bare = 0.1f, Wounds = [(34, 62, 18)] }
            .Cover(p, chest);
        p.Add(Chamfer(-26, 78, 52, 24, cut: 6, cutBelow: 6), Terracotta, relief: 3, bevel: 2);
        p.Recess(Ball(V(0, 90), 8), Indoors, () => p.Mark(Ball(V(0, 89), 4), Mirror.Darker(0.5f)));
        // The neck.
        p.Add(Chamfer(-17, 112, 34, 9, cut: 3), Iron, relief: 2, bevel: 2);
        p.Recess(Box(-11, 116, 22, 5), Indoors.Darker(1), deep: 1);
        // The shoulder without an arm, and the other one with its upper arm.
        p.Recess(Ball(V(52, 98), 10), Indoors, deep: 3);
        p.AddSmooth(Capsule(V(-60, 92), V(-70, 58), 9, 8), Iron.Brighter(1), relief: 3);
        p.Add(Ball(V(-57, 100), 17), Terracotta, relief: 4, bevel: 2);
        // Thigh, knee and foot of each leg.
        foreach (int side in (int[])[-1, 1])
        {
            p.Ribs(p.Add(Chamfer(side * 33 - 14, 0, 28, 40, cut: 4), Plaster.Darker(0.5f), relief: 4, bevel: 3), every: 14);
            p.Add(Chamfer(side * 33 - 18, 32, 36, 24, cut: 8, cutBelow: 5), Plaster.Brighter(1), relief: 5, bevel: 3);
            p.Add(Ball(V(side * 33, 44), 7).Flat(), Iron.Brighter(0.5f), relief: 2, bevel: 2);
            p.Add(Chamfer(side * 36 - 21, 0, 42, 11, cut: 6), Iron.Brighter(0.5f), relief: 4, bevel: 2);
        }
        // Forearm and hand, which rests on the knee.
        p.AddSmooth(Capsule(V(-70, 58), V(-44, 58), 9, 8), Plaster.Brighter(1), relief: 4);
        for (int i = 0; i < 4; i++)
            p.AddSmooth(Capsule(V(-44 + i * 5, 60), V(-42 + i * 5, 50), 2.6f), Iron.Brighter(1), relief: 2);
    }

    /// <summary>A gantry, whose two legs stand on either side of the berth.</summary>
    static void Crane(Piece p)
    {
        // The legs.
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Poly(side * 128, 0, side * 108, BEAM, side * 90, BEAM, side * 102, 0), Ochre.Darker(1), relief: 4, bevel: 3);
            p.Add(Chamfer(side * 115 - 22, 0, 44, 14, cut: 5), Iron, relief: 3, bevel: 2);
            for (int y = 36; y < BEAM - 20; y += 36) p.Add(Box(side * (118 - y / 9) - 12, y, 24, 4), Iron);
        }
        // The beam, the trolley that holds the head, and the driver's cabin.
        p.Ribs(p.Add(Box(-142, BEAM, 272, 17), Ochre.Darker(0.5f), relief: 5, bevel: 3), every: 17);
        p.Add(Box(-146, BEAM + 15, 280, 4), Iron.Brighter(0.5f), relief: 2);
        p.Add(Chamfer(-20, BEAM - 9, 50, 13, cut: 0, cutBelow: 4), Iron.Brighter(0.5f), relief: 4, bevel: 2);
        p.Add(Chamfer(-138, BEAM - 26, 26, 27, cut: 0, cutBelow: 5), Terracotta, relief: 4, bevel: 2);
        p.Recess(Box(-133, BEAM - 16, 16, 9), Mirror.Darker(1));
        p.Break(Bite(V(136, BEAM + 12), 18, 18, seed: 4));
    }

    /// <summary>The giant's head, which hangs askew from the crane, above the neck for which it was made.</summary>
    static void Head(Piece p, Vector2 at)
    {
        // Ropes up to the crane.
        foreach (int x in (int[])[-20, 18])
            for (int i = 0; i < 2; i++) p.Wire(at + V(x + i, 10), V(at.X + x * 0.7f + i, BEAM - 8), Iron, 1 + i);
        var skull = Pod(at, 31, 24, boxy: 3.2f).Turned(at, ASKEW);
        // Loose wires below the chin.
        for (int i = 0; i < 5; i++) p.Wire(at + V(i * 7 - 17, -20), at + V(i * 8 - 22, -29 - 4 * (i % 3)), Iron, 1 + i % 2);
        p.Add(skull, Plaster.Brighter(0.5f), relief: 3, bevel: 2);
        new FarSkin(Strakes: 5, SheetLength: 22, Seed: 16) { Upright = true, Bare = 0.05f, Wounds = [(at.X + 24, at.Y + 16, 14)] }
            .Cover(p, skull);
        // Ears.
        foreach (int side in (int[])[-1, 1])
            p.Add(Chamfer(at.X + side * 32 - 5, at.Y - 9, 10, 18, cut: 3, cutBelow: 3).Turned(at, ASKEW), Terracotta, relief: 3,
                bevel: 2);
        // The visor with two eyes, one of them dim.
        p.Recess(Chamfer(at.X - 23, at.Y - 8, 46, 14, cut: 5, cutBelow: 5).Turned(at, ASKEW), Indoors.Darker(0.5f), deep: 3,
            () =>
        {
            foreach (int side in (int[])[-1, 1])
                p.Mark(Ball(at + V(side * 11, -1 - side * 2), 4), Mirror.Brighter(side < 0 ? 0 : -1));
            FarKit.Lamp(p, at.X - 12, at.Y, wide: 3, high: 2);
        });
    }

    /// <summary>The giant's other arm, which lies on trestles.</summary>
    static void Arm(Piece p)
    {
        foreach (int x in (int[])[146, 190]) p.Add(Poly(x - 8, 0, x - 3, 16, x + 3, 16, x + 8, 0), Iron, relief: 2);
        p.AddSmooth(Capsule(V(140, 24), V(170, 23), 9, 8), Iron.Brighter(0.5f), relief: 4);
        p.AddSmooth(Capsule(V(172, 23), V(200, 22), 10, 8), Plaster, relief: 4);
        p.Add(Ball(V(138, 25), 13), Terracotta, relief: 4, bevel: 2);
        for (int i = 0; i < 3; i++)
            p.AddSmooth(Capsule(V(206, 27 - i * 5), V(218, 25 - i * 6), 2.6f), Iron.Brighter(1), relief: 2);
    }
}
