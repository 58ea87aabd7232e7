using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The robot factory: a gate, a balcony in front of the skylights, and a robot's head on the roof that is seen from far off. The
/// game draws the gate's bars, the light in the windows, the lamps beside the gate and the dots in the pipe, where they lie here
/// (Factory.Door, Factory.Signs).
/// </summary>
static class FactoryHall
{
    /// <summary>Side of the sheet. The game has it as Factory.SHEET_SIZE, and half of it as HALF_W.</summary>
    public const int SIZE = 168;

    /// <summary>X of the walls' left and right end.</summary>
    const int LEFT = -63, RIGHT = 72;

    /// <summary>Heights above the ground at which the walls end and the roof lies. The skylights are between them.</summary>
    const int WALL = 99, ROOF = 114;

    /// <summary>Half the width of the gate, and its height (Factory.GATE_HALF and GATE_H).</summary>
    const int GATE_HALF = 27, GATE_HIGH = 61;

    public static readonly Sheet Hall = new("factory", SIZE, SIZE, frames: 1, foot: (SIZE / 2, 0), (c, _) =>
    {
        var p = Built();
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard, Ramp.Red);
        p.Streak(amount: .35f, Ramp.Copper, length: 12);
        p.Dust(amount: .25f, Ramp.Dust, splash: 6);
        p.Put(c);
    });

    /// <summary>The building as it was made, before any wear.</summary>
    public static Piece Built()
    {
        var p = new Piece(-SIZE / 2, 0, SIZE, SIZE, seed: 6);
        Chimneys(p);
        Tank(p);
        Head(p, 12, ROOF + 4);
        Walls(p);
        LeftBay(p);
        Furnace(p, V(54, 53));
        Gate(p);
        Sign(p, V(0, 87));
        Pipe(p);
        Skylights(p);
        Balcony(p);
        return p;
    }

    static void Chimneys(Piece p)
    {
        foreach (var (x, high) in ((int, int)[])[(-46, 48), (-29, 37)])
        {
            p.Panel(p.AddSmooth(Drum(x - 6, ROOF, 13, high - 2), Ramp.Ivory.Brighter(1)),
                new(TileWide: 30, TileHigh: 9, Radius: 7, Staggered: false));
            p.Coat(Drum(x - 6, ROOF + high - 17, 13, 8), Ramp.Red.Darker(.5f));
            p.AddSmooth(Drum(x - 8, ROOF + high - 5, 17, 5), Ramp.SteelDark.Brighter(.5f), relief: 2);
            p.AddSmooth(Drum(x - 8, ROOF + 6, 17, 3), Ramp.Steel);
        }
        p.Pipe(r: 2, Ramp.Copper, V(-40, ROOF + 17), V(-35, ROOF + 17));
        p.Ladder(-60, ROOF, tall: 30, Ramp.Steel);
    }

    /// <summary>The tank of coolant, with a radio tower behind it.</summary>
    static void Tank(Piece p)
    {
        p.Truss(V(72, ROOF), V(72, 146), deep: 5, Ramp.Steel);
        p.Wire(V(72, 146), V(72, 162), Ramp.Steel, Tone.Lit);
        foreach (int y in (int[])[150, 155]) p.Wire(V(68, y), V(76, y), Ramp.Steel, Tone.Base);
        var tank = p.AddSmooth(Pod(V(50, ROOF + 13), 15, 11, boxy: 3), Ramp.Teal.Brighter(.5f), relief: 2);
        p.Coat(tank.And(Box(30, ROOF + 10, 40, 6)), Ramp.Ivory.Brighter(.5f));
        foreach (int x in (int[])[40, 57]) p.AddSmooth(Box(x, ROOF, 4, 24), Ramp.Steel);
        p.Add(Chamfer(44, ROOF + 23, 12, 4, cut: 2), Ramp.SteelDark.Brighter(.5f));
    }

    /// <summary>The emblem on the roof: a robot worker's head, as large as a walker's cabin.</summary>
    static void Head(Piece p, int x, int y)
    {
        // Neck and ears.
        p.Ribs(p.Add(Box(x - 12, y - 5, 24, 8), Ramp.SteelDark), every: 4);
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Pod(V(x + side * 22, y + 14), 5, 8, boxy: 3), Ramp.Steel);
            p.Add(Pod(V(x + side * 24, y + 14), 3, 4, boxy: 3), Ramp.Red);
        }
        // The face: mouth, visor and two eyes.
        p.AddSmooth(Pod(V(x, y + 15), 21, 15, boxy: 3), Ramp.Ivory.Brighter(1), relief: 2);
        p.Add(Chamfer(x - 9, y + 1, 18, 5, cut: 0, cutBelow: 2), Ramp.Steel.Brighter(.5f));
        p.Vent(x - 6, y + 2, 12, 3);
        p.Add(Pod(V(x, y + 13), 15.5f, 8, boxy: 3.4f), Ramp.SteelDark.Brighter(.5f), relief: 2);
        p.Recess(Pod(V(x, y + 13), 13.5f, 6, boxy: 3.4f), Ramp.Glass.Darker(.5f), () =>
        {
            p.Wire(V(x - 12, y + 12), V(x - 6, y + 18), Ramp.Glass, Tone.Lit);
            foreach (int eye in (int[])[-7, 4])
                p.Mark(Chamfer(x + eye, y + 10, 4, 6, cut: 1, cutBelow: 1), Ramp.Cyan.Brighter(1));
        });
        // The helmet with its crest, its brim and a red lamp.
        p.AddSmooth(Pod(V(x, y + 25), 22, 11, boxy: 2.3f).And(Box(x - 30, y + 24, 60, 20)), Ramp.Hazard, relief: 2);
        p.AddSmooth(Pod(V(x, y + 26), 4, 11, boxy: 2.5f).And(Box(x - 5, y + 24, 10, 14)), Ramp.Hazard.Brighter(.5f), relief: 2);
        p.Add(Chamfer(x - 26, y + 21, 52, 4, cut: 2, cutBelow: 1), Ramp.Hazard.Brighter(.5f), relief: 3);
        p.AddSmooth(Box(x - 3, y + 36, 3, 3), Ramp.Steel);
        p.Light(V(x - 1.5f, y + 40.5f), radius: 2, Ramp.Alarm, lightScale: .6f);
    }

    /// <summary>Pale panels between pillars of concrete, on a teal plinth.</summary>
    static void Walls(Piece p)
    {
        p.Panel(p.Add(Box(LEFT, 0, RIGHT - LEFT, WALL), Ramp.Ivory.Brighter(1), relief: 2, bevel: 2),
            new(TileWide: 27, TileHigh: 22, Staggered: false));
        p.Panel(p.Add(Box(LEFT, 0, RIGHT - LEFT, 32), Ramp.Teal), new(TileWide: 27, TileHigh: 16, Staggered: false));
        p.AddSmooth(Box(LEFT, 32, RIGHT - LEFT, 3), Ramp.Red);
        foreach (int x in (int[])[LEFT - 2, RIGHT - 7])
            p.Concrete(p.Add(Poly(x - 2, 0, x, WALL, x + 9, WALL, x + 11, 0), Headquarters.Stone.Brighter(.5f), relief: 3,
                bevel: 2), new(TileWide: 20, TileHigh: 23));
        p.Add(Chamfer(LEFT - 5, 0, RIGHT - LEFT + 10, 5, cut: 2), Ramp.SteelDark.Brighter(.5f), bevel: 2);
    }

    /// <summary>The foreman's corner, with a porthole and a cupboard of fuses.</summary>
    static void LeftBay(Piece p)
    {
        p.Vent(-51, 70, 9, 9);
        p.Add(Ball(V(-46.5f, 46.5f), 8.5f), Ramp.Steel.Brighter(.5f), relief: 3, bevel: 2);
        p.Recess(Ball(V(-46.5f, 46.5f), 5.6f), Ramp.Glass, () => p.Wire(V(-50, 45), V(-46, 49), Ramp.Glass, Tone.High));
        p.Add(Chamfer(-52, 9, 9, 16, cut: 1, cutBelow: 1), Ramp.Olive.Brighter(.5f), relief: 2);
        p.Dot(-45, 17, Ramp.Rubber, Tone.Shadow);
        p.Mark(Box(-52, 20, 9, 2), Ramp.Hazard);
    }

    /// <summary>The furnace: a grate, and the glow of molten iron behind it.</summary>
    static void Furnace(Piece p, Vector2 at)
    {
        p.Masonry(p.Add(Chamfer(at.X - 14, at.Y - 15, 28, 30, cut: 4, cutBelow: 2), HeartRamps.Rust, relief: 3, bevel: 2),
            new(TileWide: 8, TileHigh: 4));
        p.Add(Pod(at, 12.5f, 11.5f, boxy: 4), Ramp.SteelDark.Brighter(.5f), relief: 2, bevel: 2);
        p.Recess(Pod(at, 10.5f, 9.5f, boxy: 4), Ramp.Red.Darker(1), () =>
        {
            p.Mark(Pod(at - V(0, 5), 9, 5, boxy: 3), Ramp.Red.Brighter(1));
            for (int x = -7; x <= 7; x += 5) p.AddSmooth(Box(at.X + x, at.Y - 10, 2, 20), Ramp.Rubber);
            p.AddSmooth(Box(at.X - 11, at.Y, 22, 2), Ramp.Rubber.Brighter(1));
        });
    }

    /// <summary>A frame of steel, thick enough for the bars that the game lets up into it.</summary>
    static void Gate(Piece p)
    {
        const int OUTER = GATE_HALF + 13;
        var frame = Poly(-OUTER, 0, -OUTER + 2, GATE_HIGH + 4, -OUTER + 10, GATE_HIGH + 12,
            OUTER - 10, GATE_HIGH + 12, OUTER - 2, GATE_HIGH + 4, OUTER, 0);
        p.Panel(p.Add(frame, Ramp.Steel.Brighter(.5f), relief: 5, bevel: 3), new(TileWide: 20, TileHigh: 31, Staggered: false));
        foreach (int side in (int[])[-1, 1])
        {
            p.Recess(Chamfer(side * 34 - 3, 8, 7, 48, cut: 2, cutBelow: 2), Ramp.SteelDark.Darker(1));
            p.Add(Chamfer(side * 35 - 6, 0, 12, 6, cut: 2), Ramp.SteelDark.Brighter(.5f), relief: 2);
        }
        p.HazardStripes(p.Add(Box(-GATE_HALF - 4, GATE_HIGH, 2 * GATE_HALF + 8, 6), Ramp.Steel, relief: 2));
        p.Recess(Box(-GATE_HALF, 0, 2 * GATE_HALF, GATE_HIGH), Ramp.SteelDark.Darker(1), deep: 5, () => Inside(p));
    }

    /// <summary>What the open gate shows: robots that hang from a rail and wait for their legs.</summary>
    static void Inside(Piece p)
    {
        p.Ribs(Box(-GATE_HALF, 8, 2 * GATE_HALF, 50), every: 9);
        p.Mark(Poly(-GATE_HALF, 0, -18, 8, 18, 8, GATE_HALF, 0), Ramp.SteelDark);
        p.AddSmooth(Box(-GATE_HALF, 53, 2 * GATE_HALF, 3), Ramp.Gunmetal.Brighter(1));
        foreach (int x in (int[])[-15, 14])
        {
            p.Mark(Box(x, 44, 2, 9), Ramp.Gunmetal.Brighter(1));
            p.AddSmooth(Pod(V(x + 1, 38), 7, 6, boxy: 3), Ramp.SteelDark.Brighter(.5f));
            p.Mark(Box(x - 3, 36, 8, 4), Ramp.Rubber);
            p.AddSmooth(Pod(V(x + 1, 26), 6, 6, boxy: 3), Ramp.SteelDark);
            foreach (int side in (int[])[-1, 1])
                p.AddSmooth(Capsule(V(x + 1 + side * 7, 29), V(x + 1 + side * 8, 20), 1.6f), Ramp.Gunmetal);
        }
        for (int x = -22; x < GATE_HALF; x += 8) p.Dot(x, 2, Ramp.Hazard, Tone.Lit);
    }

    /// <summary>The board that the energy runs to: a cog with a core.</summary>
    static void Sign(Piece p, Vector2 at)
    {
        p.Add(Chamfer(at.X - 29, at.Y - 11, 58, 21, cut: 4, cutBelow: 4), Ramp.Steel.Brighter(.5f), relief: 3, bevel: 2);
        p.Recess(Chamfer(at.X - 25, at.Y - 8, 50, 15, cut: 3, cutBelow: 3), Ramp.Rubber.Darker(.5f), deep: 1);
        for (int i = 0; i < 8; i++) p.Mark(Box(at.X - 1.5f, at.Y + 5, 3, 3.4f).Turned(at, i * MathF.PI / 4), Ramp.SteelLight);
        p.Mark(Ring(at, 7, 3.6f), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Ball(at, 2.8f), Ramp.Energy.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 3; i++)
                p.Wire(at + V(side * 12, 3 - i * 3), at + V(side * (20 - i * 2), 3 - i * 3), Ramp.Cyan, 2 - i % 2);
    }

    /// <summary>The pipe that leads energy from the annex up the right wall to the sign.</summary>
    static void Pipe(Piece p)
    {
        Vector2[] way = [V(82, 13.5f), V(69, 13.5f), V(69, 75), V(18, 75), V(18, 80)];
        p.Pipe(r: 2.6f, Ramp.Gunmetal, way);
        for (int i = 1; i < way.Length; i++) p.Wire(way[i - 1], way[i], Ramp.Rubber, Tone.Shadow);
        foreach (var at in (Vector2[])[V(69, 30), V(69, 56), V(50, 75), V(34, 75)])
            p.Add(Pod(at, 3.4f, 3.4f, boxy: 4), Ramp.Copper.Brighter(.5f), relief: 2);
    }

    static void Skylights(Piece p)
    {
        p.Add(Box(-72, WALL, 149, ROOF - WALL), Ramp.SteelDark.Brighter(.5f), relief: 3);
        for (int i = 0; i < 6; i++) p.Window(Chamfer(-67 + 24 * i, 102, 18, 9, cut: 1.5f), Ramp.Glass, paneWidth: 8);
        p.Panel(p.Add(Chamfer(-77, ROOF - 2, 159, 7, cut: 2, cutBelow: 3), Ramp.Steel.Brighter(.5f), relief: 5),
            new(TileWide: 26, TileHigh: 30, Staggered: false));
        foreach (int x in (int[])[-75, 58]) p.HazardStripes(Box(x, ROOF, 22, 4));
        p.Mark(Box(-78, ROOF + 4, 161, 1), Ramp.SteelLight.Brighter(1));
    }

    /// <summary>
    /// People live up there, in front of the skylights. Once the biome is safe, the game lets them out onto this floor.
    /// Factory.Init repeats where it lies in the sheet.
    /// </summary>
    static void Balcony(Piece p)
    {
        for (int x = -58; x < 66; x += 29)
            p.Add(Poly(x, WALL - 4, x + 6, WALL - 4, x, WALL - 12), Ramp.SteelDark.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-70, WALL - 5, 140, 5, cut: 0, cutBelow: 2), Ramp.Steel.Brighter(.5f), relief: 5);
        p.Mark(Box(-71, WALL - 1, 142, 1), Ramp.SteelLight.Brighter(1));
        p.Railing(V(-69, WALL), V(69, WALL), Ramp.SteelLight, tall: 6);
    }
}
