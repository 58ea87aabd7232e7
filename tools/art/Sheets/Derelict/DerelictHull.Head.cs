using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The head is the only part that has stayed whole. Players can enter it: the game has a cryo cabin behind its gate.
static partial class DerelictHull
{
    static Piece Head()
    {
        var p = Blank(-750, -250, seed: 4);
        Tower(p);
        Decks(p, Bow, from: 280, to: 425);
        // v is a plate's row, u its number from the nose: the rows are torn off at 9, 10 or 11 plates.
        Skin(p, Bow, waterline: .02f,
            kept: (u, v) => u < (v switch { > 3 => 11, 3 => 10, 2 => 9, 1 or 0 => 9, -1 => 10, _ => 11 }));
        Scorch(p);
        Bridge(p);
        Cheek(p);
        Age(p);
        p.Stencil("07", -490, 112, size: 5, BlackTile);
        Porch(p);
        return p;
    }

    /// <summary>The fall through the air has drawn tongues of soot back from the nose.</summary>
    static void Scorch(Piece p)
    {
        Form Tongues(float reach) => Bow.Body.Only(
            q => Bow.OnSkin(q) is var (u, v) && u < reach * (.5f + .7f * Noise.At(v * 7, 4) + .2f * Noise.At(v * 40, 4)));
        p.Coat(Tongues(110), Hull.Stained(BlackTile), onlyOn: Hull);
        p.Coat(Tongues(60), BlackTile.Brighter(.5f));
        p.Add(Bow.Patch(22, 26), BlackTile.Brighter(1), relief: 2);
    }

    /// <summary>A thruster pod, a row of cabin windows, and a conduit along the back.</summary>
    static void Cheek(Piece p)
    {
        // Every sixth window is missing, and one is lit.
        for (int u = 190; u < 340; u += 9)
            if (u % 54 != 10) p.Mark(Bow.Patch(u, u + 5, .73f, .78f), (u == 253 ? ColdLight : BlackTile).Darker(.5f));
        p.Pipe(r: 2, Ramp.Steel, Bow.At(176, .9f), Bow.At(290, .88f), Bow.At(400, .88f));
        var pod = new Spindle(Bow.At(150, .3f), tilt: .2f, bow: .25f, (At: 0, Radius: 2), (6, 9), (24, 14), (70, 13), (84, 10));
        p.Clad(p.AddSmooth(pod.Body, Hull, relief: 7), pod.Plates(22, 4));
        p.Coat(pod.Patch(0, 18), RedPaint);
        p.Add(pod.Patch(70, 99), BlackTile.Brighter(1), relief: 0);
        p.Add(pod.Mouth(84).Flat(), Gloom.Darker(.5f));
        for (int u = 32; u < 60; u += 5) p.Mark(pod.Patch(u, u + 2, -.2f, .5f), BlackTile);
    }

    static void Tower(Piece p)
    {
        // The mast with its red lamp, and a slack cable.
        p.Truss(V(-424, 200), V(-412, 262), deep: 6, BlackTile);
        p.Wire(V(-412, 262), V(-384, 250), BlackTile, Tone.Base);
        p.Light(V(-412, 264), radius: 1.5f, Ramp.Alarm, lightScale: .3f);
        p.Cable(V(-412, 258), V(-446, 208), sag: 5);
        // The dish.
        p.Add(Rod(V(-388, 190), V(-378, 218), 2.5f), BlackTile.Brighter(1));
        p.Add(Ball(V(-374, 226), 22, 11).Only(q => q.Y < 228).Turned(V(-374, 226), -.6f), Hull);
        p.Add(Ball(V(-374, 228), 22, 4).Flat().Turned(V(-374, 226), -.6f), ShipGrey, relief: 0);
        p.Wire(V(-372, 228), V(-361, 244), BlackTile, Tone.Base);
        // A deckhouse behind the bridge, which has sunk to one side: its walls, a dome, a hatch, a row of windows.
        var pivot = V(-470, 170);
        p.Panel(p.Add(Poly(-530, 160, -496, 196, -396, 196, -380, 160).Turned(pivot, .16f), Hull, relief: 3, bevel: 3),
            new(TileWide: 34, TileHigh: 40));
        p.Clad(p.Add(Ball(V(-468, 196), 19).Only(q => q.Y > 196).Turned(pivot, .16f), Frost.Brighter(.5f), relief: 0),
            q => ((int)(Bearing(q - V(-472, 186)) * 2.4f), (int)(q.Y - q.X * .16f) / 8));
        p.Break(Bite(V(-462, 212), 8, 8, seed: 1));
        p.Add(Chamfer(-442, 196, 34, 11, cut: 4).Turned(pivot, .16f), BlackTile.Brighter(1), relief: 2, bevel: 2);
        p.Add(Box(-502, 193, 110, 4).Turned(pivot, .16f), RedPaint, relief: 4);
        for (int x = -494; x < -404; x += 12) p.Add(Box(x, 183, 9, 6).Turned(pivot, .16f), Frost.Darker(.5f), relief: 0);
    }

    /// <summary>The bridge: a visor of glass around the bow.</summary>
    static void Bridge(Piece p)
    {
        Form Visor(float rim) => Bow.Patch(70 - rim, 180, .56f - rim * .012f, .86f + rim * .012f).Only(
            q => Bow.OnSkin(q) is var (u, v) && u < 104 + rim + v * 70);
        p.Add(Visor(4), BlackTile.Brighter(.5f), relief: 3);
        // In each 40 pixels two slanting gleams, a broad and a thin one.
        SetTones(p, Visor(0), Frost, (q, n) => (q.X - q.Y + 2000) % 40 is < 5 or > 8 and < 10 ? 3.5f : n.Y * 4 - 1);
        p.Mark(Visor(0).And(Bite(Bow.At(128, .68f), 15, 11, seed: 3)).Flat(), Gloom.Darker(1));
        p.Light(Bow.At(127, .63f), radius: 1, Ramp.Alarm, lightScale: .3f);
        for (int u = 80; u < 170; u += 13) p.Mark(Bow.Patch(u, u + 2).And(Visor(0)), BlackTile.Brighter(1));
        p.Mark(Bow.Patch(0, Spindle.PastEnd, .71f, .735f).And(Visor(0)), BlackTile.Brighter(1));
    }

    static void Porch(Piece p)
    {
        p.Panel(p.Add(Chamfer(GateLeft - 15, 0, GateWide + 30, GateHigh + 16, cut: 14), Ramp.Steel, relief: 6, bevel: 2),
            new(TileWide: 60, TileHigh: 23));
        p.HazardStripes(Chamfer(GateLeft - 5, 0, GateWide + 10, GateHigh + 5, cut: 10), every: 12);
        p.Chip(amount: .45f, Rust, Ramp.Hazard, Ramp.Steel);
        p.Add(Chamfer(GateLeft + 19, GateHigh + 6, 25, 9, cut: 2, cutBelow: 2), BlackTile, relief: 2);
        foreach (int x in (int[])[25, 31, 37])
            p.Light(V(GateLeft + x + .5f, GateHigh + 10.5f), radius: 1.6f, ColdLight, lightScale: .55f);
        p.Recess(Chamfer(GateLeft, 0, GateWide, GateHigh, cut: 8), Gloom.Darker(1), deep: 4);
        p.Ladder(GateLeft + 84, 0, tall: 110, Ramp.Steel);
    }
}
