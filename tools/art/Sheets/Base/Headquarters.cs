using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Home: a hangar of concrete, a pale storey to live in, a teal command bridge on top. Old, but looked after.</summary>
static partial class Headquarters
{
    /// <summary>Side of the sheet. The game has it as Hq.TOP_Y, and half of it as HALF_W.</summary>
    public const int Size = 216;

    public static Ramp Stone => Ramp.Rock.Stained(Ramp.Ivory);

    public static readonly Sheet Sheet = new("hq", Size, Size, frames: 1, foot: (Size / 2, 0), (c, _) =>
    {
        var p = Built();
        Garden(p, Ramp.Leaf);
        p.Chip(amount: .3f, HeartRamps.Rust, Ramp.Teal, Ramp.Hazard, Ramp.Red);
        p.Streak(amount: .3f, Ramp.Copper);
        p.Dust(amount: .25f, Ramp.Dust, splash: 7);
        DullGroundFloor(p);
        p.Put(c);
    });

    /// <summary>The building as it was made, before any wear.</summary>
    public static Piece Built()
    {
        var p = new Piece(-Size / 2, 0, Size, Size, seed: 4);
        Roof(p);
        Bridge(p);
        Storey(p);
        Hangar(p);
        Gate(p);
        Decks(p);
        return p;
    }

    static void Roof(Piece p)
    {
        // The mast with its beacon, and a pipe.
        p.Wire(V(-73, 190), V(-30, 182), Ramp.Rubber, Tone.Base, sag: 4);
        p.Truss(V(-73, 142), V(-73, 180), deep: 6, Ramp.Steel);
        p.Add(Box(-79, 179, 12, 3), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Drum(-75, 182, 3, 14), Ramp.Ivory.Brighter(1));
        p.Coat(Box(-75, 186, 3, 4), Ramp.Red.Darker(1));
        p.Light(V(-73.5f, 197.5f), radius: 2, Ramp.Cyan);
        p.Wire(V(-77, 179), V(-82, 193), Ramp.Steel, Tone.Lit);
        p.Pipe(r: 3, Ramp.Steel, V(-57, 140), V(-57, 166), V(-44, 166));

        // The dish on its stand.
        p.Add(Poly(52, 142, 57, 172, 65, 172, 70, 142), Ramp.SteelDark.Brighter(.5f), relief: 2, bevel: 2);
        p.Piston(V(66, 152), V(73, 176), barrel: 12, radius: 2, Ramp.Hazard);
        var hub = V(67, 181);
        p.Add(Ball(V(67, 189), 23, 14).And(Box(40, 170, 54, 18)).Turned(hub, -.62f), Ramp.Ivory.Brighter(.5f), relief: 2);
        p.AddSmooth(Ball(V(67, 188), 23, 4).Carved(q => MathF.Pow(q.X - 67, 2) / 40).Turned(hub, -.62f), Ramp.Ivory.Brighter(1));
        foreach (var foot in (Vector2[])[V(57, 196), V(71, 186), V(85, 177)]) p.Wire(foot, V(81, 200), Ramp.Steel, Tone.Base);
        p.Mark(Ball(V(81, 200), 2.4f), Ramp.Red.Brighter(1));
        p.PivotPin(V(61, 174), 4);
    }

    static void Bridge(Piece p)
    {
        // Flag, aerial and ventilator.
        p.Wire(V(-12, 196), V(-12, 213), Ramp.Steel, Tone.Lit);
        p.Add(Poly(-11, 213, -3, 213, 3, 210, -4, 208, -11, 207), Ramp.RedCloth.Brighter(.5f), relief: 0);
        p.Wire(V(16, 190), V(16, 206), Ramp.Steel, Tone.Base);
        p.Ribs(p.Add(Chamfer(-20, 188, 30, 10, cut: 3), Ramp.Steel.Brighter(.5f)), every: 3);
        // The teal dome, the drum below it, and the window with seats, screens and one of the crew.
        var dome = p.AddSmooth(Pod(V(-3, 168), 44, 24, boxy: 2.3f).And(Box(-60, 170, 120, 30)), Ramp.Teal, relief: 2);
        p.Panel(dome, new(TileWide: 19, TileHigh: 13, Radius: 48, Staggered: false));
        p.Coat(dome.And(Box(12, 170, 7, 30)), Ramp.Ivory.Brighter(.5f));
        p.Panel(p.AddSmooth(Drum(-42, 142, 78, 14), Ramp.Teal, relief: 2), new(TileWide: 16, TileHigh: 20, Radius: 43));
        p.Add(Poly(-42, 153, -49, 172, 43, 172, 36, 153), Ramp.SteelDark.Brighter(.5f), relief: 3);
        p.Window(Poly(-40, 156, -45, 169, 39, 169, 34, 156), Ramp.WindowLight, paneWidth: 11, () =>
        {
            foreach (int x in (int[])[-31, -7, 18]) p.Mark(Chamfer(x, 156, 8, 5, cut: 2), Ramp.WindowLight.Darker(1));
            foreach (int x in (int[])[-29, 20]) p.Mark(Box(x, 158, 3, 2), Ramp.Cyan.Brighter(.5f));
            p.Mark(Ball(V(8, 162), 2.4f).Or(Chamfer(5, 155, 7, 5, cut: 2)).Flat(), Ramp.WindowLight.Darker(1));
        });
        p.Add(Chamfer(-52, 170, 98, 5, cut: 2), Ramp.Ivory.Brighter(1), relief: 2);
    }

    static void Storey(Piece p)
    {
        // The wall, which curves away at both ends, with two lit windows: a plant in the left one, a blind in the right one.
        var wall = Box(-70, 99, 140, 37).Carved(q => -MathF.Pow(Math.Max(0, MathF.Abs(q.X) - 54), 2) / 22);
        p.Panel(p.Add(wall, Ramp.Ivory.Brighter(1)), new(TileWide: 28, TileHigh: 33, Staggered: false));
        p.Coat(Box(-70, 108, 140, 3), Ramp.Red.Darker(.5f));
        foreach (int x in (int[])[-54, 29])
            p.Window(Chamfer(x, 114, 25, 12, cut: 2.5f, cutBelow: 2.5f), Ramp.WindowLight, paneWidth: 12, () =>
        {
            p.Mark(Box(x + 4, 114, 4, 3), Ramp.WindowLight.Darker(1));
            if (x > 0) p.Ribs(p.Mark(Box(x + 13, 119, 12, 7), Ramp.WindowLight), every: 2, lying: true);
            else p.Mark(Ball(V(x + 6, 119), 3), Ramp.Leaf);
        });
        // In the middle, a round lamp; at the sides, two tanks, from which the game lets steam rise (Hq.PODS).
        p.Add(Box(-22, 99, 44, 36), Ramp.SteelDark.Brighter(.5f), relief: 4, bevel: 2);
        foreach (int y in (int[])[110, 116, 122])
            p.AddSmooth(Rod(V(-20, y), V(20, y), 1.6f), Ramp.Copper.Brighter(.5f), relief: 2);
        p.AddSmooth(Ring(V(0, 116), 15, 10), Ramp.SteelLight.Brighter(.5f), relief: 3);
        for (int i = 0; i < 4; i++) p.Add(Box(-2, 126, 4, 6).Turned(V(0, 116), (i + .5f) * MathF.PI / 2), Ramp.Steel);
        p.Light(V(0, 116), radius: 9, Ramp.Energy, lightScale: .8f);
        p.Brighten(Ball(V(0, 116), 9).Less(Ball(V(-1, 117), 7)), -1);
        foreach (int s in (int[])[-1, 1])
        {
            p.Pipe(r: 2, Ramp.Copper, V(s * 68, 126), V(s * 78, 126), V(s * 78, 102));
            p.Ribs(p.AddSmooth(Drum(s * 90 - 6, 97, 12, 9), Ramp.Steel.Brighter(.5f)), every: 2, lying: true);
            p.AddSmooth(Drum(s * 90 - 8, 106, 16, 3), Ramp.SteelLight.Brighter(.5f), relief: 2);
        }
    }
}
