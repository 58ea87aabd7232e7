using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// A dome full of green water. Something large and friendly swims in it, with its young. The game has the places at which the
/// couriers (drones that bring pets) sleep on the wings, people come out on the balconies, and a pet sinks in through the hatch
/// on top; it also repeats the dome's size (PetLab).
/// </summary>
static class LabDome
{
    const int GateFrames = 16;

    /// <summary>Height at which the dome begins, on the roof of the lower storey.</summary>
    const int Foot = 61;
    static readonly Vector2 Centre = V(0, Foot);
    static readonly Form Dome = Ball(Centre, 78).Only(q => q.Y > Foot);

    public static Form Doorway => Chamfer(-30, 0, 60, 71, cut: 14);

    public static readonly Sheet Lab = new("lab_dome", 224, 152, frames: 1, foot: (112, 0), (c, _) =>
    {
        var p = new Piece(-112, 0, 224, 152, seed: 31);
        Water(p);
        LabLife.Axolotl(p, V(2, 104), size: 1, beat: 0);
        LabLife.Axolotl(p, V(-52, 83), size: .36f, beat: 1);
        Frame(p);
        Hatch(p);
        Pump(p);
        Mast(p);
        foreach (int side in (int[])[-1, 1]) Wing(p, side);
        Porch(p);
        p.Chip(amount: .2f, Ramp.Steel, Hull);
        p.Streak(amount: .22f, Rust, length: 9);
        Gate(p, open: 0);
        p.Put(c);
    });

    /// <summary>The two leaves of the gate, from shut to open.</summary>
    public static readonly Sheet Leaves = new("lab_gate", 60, 71, GateFrames, foot: (30, 0), (c, frame) =>
    {
        var p = new Piece(-30, 0, 60, 71, seed: 31);
        Gate(p, frame / (GateFrames - 1f));
        p.Put(c, relief: 0);
    }, outlined: false);

    static void Water(Piece p)
    {
        // The water, with rays of light and the ribs of the dome.
        SetTones(p, Dome, GreenGlow, (q, n) => Dither.Step((int)q.X, (int)q.Y,
            .7f + n.Z * n.Z * 1.3f + (q.Y - Foot) / 70 + (MathF.Sin(Bearing(q - V(0, 170)) * 26) > .4f ? .35f : 0), steps: 2));
        foreach (int r in (int[])[20, 48, 66]) p.Brighten(Ball(Centre, r, 77).Less(Ball(Centre, r - 1, 77)).And(Dome), -.5f);
        // Weeds along the bottom, higher towards the sides.
        for (int i = 0; i < 22; i++)
        {
            float x = -72 + i * 6.8f, tall = 10 + Noise.Roll(i) * (8 + MathF.Abs(x) * .6f);
            LabLife.Weed(p, Dome, V(x, Foot), tall, seed: i);
        }
        // Bubbles.
        foreach (var (x, y, r) in ((int, int, float)[])[(52, 84, 1.6f), (55, 91, 2.2f), (51, 98, 1.6f), (-20, 120, 1.6f)])
            SetTones(p, Ring(V(x, y), r + .5f, r - .7f), GreenGlow, (_, _) => 4);
        p.AddLight(V(0, 96), GreenGlow, lightScale: 1.7f);
    }

    static void Frame(Piece p)
    {
        // A reflection on the glass, then the frame with its bolts.
        SetTones(p, Ring(Centre, 70, 67.5f).Only(q => Bearing(q - Centre) is > 2.48f and < 2.7f or > 2.75f and < 2.81f),
            GreenGlow, (_, _) => 4);
        p.Clad(p.Mark(Ring(Centre, 78, 73).And(Dome), Hull.Brighter(.5f)), q => ((int)(Bearing(q - Centre) / .26f), 0), flat: 0);
        for (int i = 1; i < 12; i++) p.Mark(Ball(OnCircle(Centre, 75, i * MathF.PI / 12), 2.4f), Brass.Brighter(.5f));
    }

    /// <summary>Fresh water bubbles up in a glass column, and runs over into the dome.</summary>
    static void Pump(Piece p)
    {
        p.Pipe(r: 2.4f, Ramp.Copper, V(-98, 92), V(-98, 107), V(-62, 107));
        p.Add(Drum(-107, 60, 18, 6), Ramp.Steel);
        SetTones(p, Drum(-105, 66, 14, 24), GreenGlow, (q, n) => q.Y > 84 ? .6f : 2.2f - n.X * .8f);
        LabLife.Bubbles(p, V(-100, 69), count: 3);
        foreach (int x in (int[])[-107, -92]) p.Mark(Box(x, 66, 2, 24), Ramp.Steel.Brighter(.5f));
        p.Add(Drum(-107, 89, 18, 5), Hull.Brighter(.5f), relief: 2);
    }

    /// <summary>The mast whose lamp calls the couriers home. Lanterns hang on its cable.</summary>
    static void Mast(Piece p)
    {
        p.Wire(V(98, 128), V(25, 143), Ramp.SteelDark, Tone.Shadow, sag: 9);
        foreach (var (x, y, glass) in ((int, int, Ramp)[])[(88, 121, Gold), (76, 118, Ramp.Green), (64, 120, Gold)])
        {
            p.Wire(V(x, y), V(x, y + 5), Ramp.SteelDark, Tone.Shadow);
            SetTones(p, Ball(V(x + .5f, y), 3), glass, (_, n) => n.X < -.1f && n.Y > .1f ? 4 : 2.4f - n.X);
            p.AddLight(V(x, y), glass, lightScale: .3f);
        }
        p.Truss(V(98, 62), V(98, 128), deep: 6, Ramp.Steel);
        p.Add(Drum(93, 60, 11, 5), Ramp.Steel);
        p.Add(Poly(94, 128, 96, 133, 101, 133, 103, 128), Hull.Brighter(.5f));
        p.Light(V(98.5f, 136), radius: 2.4f, Ramp.Green, lightScale: .4f);
    }

    static void Hatch(Piece p)
    {
        p.Panel(p.AddSmooth(Drum(-25, 132, 50, 15), Hull.Brighter(.5f), relief: 2), new(TileWide: 12, TileHigh: 30, Radius: 25));
        p.Add(Drum(-25, 131, 50, 3), Ramp.Steel, relief: 2);
        p.HazardStripes(p.Add(Box(-25, 146, 50, 5), Ramp.Steel, relief: 2));
        foreach (int x in (int[])[-14, 0, 14]) p.Light(V(x, 139), radius: 1.6f, Ramp.Green, lightScale: .2f);
    }

    /// <summary>A side wing. Its lower storey is dark and plain, since heroes walk in front of it. One window is lit.</summary>
    static void Wing(Piece p, int side)
    {
        int left = side < 0 ? -111 : 30, rail = side < 0 ? -98 : 42;
        p.Panel(p.Add(Chamfer(left + 3, 0, 75, 30, cut: 0), BlackTile.Darker(.5f), relief: 2), new(TileWide: 25, TileHigh: 30));
        p.Panel(p.Add(Chamfer(left, 27, 81, 34, cut: 9, cutBelow: 4), BlackTile.Brighter(.5f), relief: 4, bevel: 2),
            new(TileWide: 27, TileHigh: 40));
        // The gallery with its door and window.
        p.Recess(Chamfer(rail, 30, 56, 21, cut: 4), BlackTile.Darker(1), deep: 4, () =>
        {
            p.Add(Box(side * 54 - 5, 30, 10, 15), BlackTile);
            if (side < 0) p.Window(Box(-92, 36, 26, 10), Ramp.WindowLight, paneWidth: 12, () => Sleeper(p, -83, 36));
            else p.Window(Box(66, 36, 26, 10), BlackTile, paneWidth: 12);
        });
        // Leaves that climb up the left wing's corner.
        if (side < 0)
            for (int i = 7; i >= 0; i--) Foliage(p, V(-102 - i % 2 * 2 - i / 3, 55 - i * 5), 6 - i * .45f, brighter: -.5f);
        p.Add(Box(rail - 1, 26, 58, 4), Ramp.SteelDark, relief: 4);
        p.Railing(V(rail, 30), V(rail + 55, 30), Ramp.SteelDark);
        // A platform on the roof.
        p.Add(Poly(side * 64 - 19, 62, side * 64 - 12, 55, side * 64 + 12, 55, side * 64 + 19, 62), Ramp.SteelDark, relief: 3);
        p.HazardStripes(p.Add(Box(side * 64 - 21, 61, 42, 4), Ramp.Steel, relief: 2), every: 6);
        if (side < 0) Tanks(p);
        else Flap(p);
    }

    /// <summary>A pet that dozes on the sill, beside a plant.</summary>
    static void Sleeper(Piece p, int x, int y)
    {
        var ears = Poly(x + 2, y + 4, x + 2.5f, y + 7, x + 4, y + 5, x + 5.5f, y + 7, x + 6.5f, y + 4);
        p.Mark(Ball(V(x, y), 5, 4).Or(Ball(V(x + 4, y + 3), 2.6f, 2.2f)).Or(ears), Rust.Darker(1));
        p.Mark(Box(x - 13, y, 4, 3), Rust.Darker(.5f));
        p.Mark(Ball(V(x - 11, y + 5), 3, 2.6f).Flat(), Ramp.Leaf.Darker(.5f));
    }

    /// <summary>Two tanks of green water, and the pipe that leads up from them.</summary>
    static void Tanks(Piece p)
    {
        p.Pipe(r: 2.5f, Ramp.Copper, V(-76, 10), V(-58, 10), V(-58, 24));
        foreach (int x in (int[])[-102, -87])
        {
            SetTones(p, Drum(x, 3, 12, 17), GreenGlow, (q, n) => q.Y > 15 + x % 3 ? 1 : 2.4f - n.X);
            foreach (int y in (int[])[0, 19]) p.Add(Drum(x - 1, y, 14, 3), Ramp.Steel.Brighter(.5f));
        }
    }

    /// <summary>The pets' own door, out of which two green eyes look, with a bowl in front of it.</summary>
    static void Flap(Piece p)
    {
        p.Add(RoundArch(78, 0, half: 10, tall: 19), Ramp.SteelDark.Brighter(.5f), relief: 2);
        p.Recess(RoundArch(78, 0, half: 7, tall: 16), Gloom.Darker(1));
        foreach (int x in (int[])[76, 80]) p.Mark(Box(x - 1, 7, 2, 2), Ramp.Green);
        p.Add(Poly(91, 0, 93, 4, 100, 4, 102, 0), Brass.Darker(.5f));
        p.Vent(44, 10, 18, 9);
    }

    /// <summary>Arches that shrink towards green water.</summary>
    static void Passage(Piece p)
    {
        for (int depth = 1; depth < 4; depth++)
            p.Add(Chamfer(-30 + depth * 5, depth * 2, 60 - depth * 10, 71 - depth * 9, cut: 12), Frost.Brighter(depth * .5f - 2));
        LabLife.Water(p, Chamfer(-11, 8, 22, 36, cut: 8), 8, 36);
    }

    public static void Porch(Piece p)
    {
        var arch = p.Add(Chamfer(-39, 0, 78, 80, cut: 18), Hull.Brighter(.5f), relief: 5, bevel: 2);
        p.Panel(arch, new(TileWide: 39, TileHigh: 20, Staggered: false));
        p.Coat(Chamfer(-33, 0, 66, 74, cut: 15), Ramp.Leaf);
        foreach (int x in (int[])[-35, 35]) p.Light(V(x, 46), radius: 1.5f, Ramp.Amber, lightScale: .4f);
    }

    /// <summary>The gate, from shut (0) to open (1): two leaves that share a paw print.</summary>
    public static void Gate(Piece p, float open) => p.Recess(Doorway, Gloom.Darker(1), deep: 4, () =>
    {
        Passage(p);
        foreach (int side in (int[])[-1, 1])
        {
            float edge = side * MathF.Round(open * 30), left = side < 0 ? edge - 30 : edge;
            var leaf = p.Add(Box(left, 0, 30, 71), Frost);
            p.Ribs(Box(left, 2, 30, 14), every: 4, lying: true);
            p.Coat(Ring(V(edge, 42), 20, 18).And(leaf), Hull.Brighter(.5f));
            var paw = Union(Ball(V(0, 37), 6, 6), Ball(V(side * 4.5f, 34), 4.5f, 4), Ball(V(side * 4, 50), 3, 4.4f),
                Ball(V(side * 10.5f, 44), 2.8f, 3.8f));
            p.Coat(paw.Moved(edge, 0).And(leaf), Hull.Brighter(1));
        }
    });
}
