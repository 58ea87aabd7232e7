using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The hangar with its gate, and the decks above it. Gate, lamps and balconies lie where the game expects them (Hq.GATE_HALF and
// GATE_HEIGHT, Hq.GATE_LAMP_X0 and the constants after it, Hq.FLOODS, Hq.BALCONIES).
static partial class Headquarters
{
    static void Hangar(Piece p)
    {
        p.Concrete(p.Add(Poly(-100, 0, -88, 92, 88, 92, 100, 0), Stone.Brighter(.5f), bevel: 3), new(TileWide: 30, TileHigh: 23));
        p.Brighten(Box(-100, 76, 200, 16), -.5f);
        p.Crack(V(86, 80), V(92, 52));
        p.Recess(Chamfer(-88, 8, 36, 64, cut: 6), Ramp.SteelDark.Darker(.5f), deep: 5,
            () => p.Ribs(Box(-88, 8, 36, 64), every: 4));
        // On the left, a tank in its niche.
        p.Pipe(r: 2, Ramp.Copper, V(-73, 56), V(-73, 66), V(-48, 66));
        p.AddSmooth(Drum(-86, 14, 26, 36).Or(Ball(V(-73, 50), 13, 8)), Ramp.Olive, relief: 5);
        p.Stencil("02", -79, 32, size: 1, Ramp.SteelDark.Darker(.5f));
        foreach (int y in (int[])[19, 46]) p.AddSmooth(Drum(-87, y, 28, 3), Ramp.Steel.Brighter(.5f));
        p.Add(Poly(-88, 6, -85, 15, -61, 15, -58, 6), Ramp.SteelDark.Brighter(.5f));
        p.Pipe(r: 3, Ramp.Steel, V(-88, 27), V(-101, 27), V(-101, 0));
        p.AddSmooth(Ring(V(-94, 27), 4.5f, 2.4f), Ramp.Copper.Brighter(.5f), relief: 2);

        // On the right, the small office with its windows and its awning.
        p.Stencil("01", 59, 52, size: 4, Ramp.SteelDark.Brighter(.5f));
        p.Add(Box(53, 4, 50, 38), Ramp.Olive.Brighter(.5f), relief: 3);
        p.Panel(Box(53, 4, 50, 38), new(TileWide: 26, TileHigh: 21, Staggered: false));
        p.Recess(Chamfer(57, 6, 14, 26, cut: 3), Ramp.Steel, () => p.Window(Box(61, 21, 6, 5), Ramp.WindowLight));
        p.Window(Box(78, 22, 19, 10), Ramp.WindowLight, paneWidth: 9);
        p.Vent(80, 10, 15, 7);
        p.Ribs(p.Add(Poly(51, 39, 51, 47, 99, 47, 106, 39), Ramp.Red, relief: 5), every: 4);
        p.Add(Chamfer(-106, 0, 212, 6, cut: 2), Ramp.SteelDark.Brighter(.5f), bevel: 2);
    }

    /// <summary>
    /// Dulls the ground floor, so that one first sees the walkers that stand and fight in front of it. The office's wide window
    /// stays as it is.
    /// </summary>
    public static void DullGroundFloor(Piece p) => p.Dull(Box(-Size / 2, 0, Size, 76).Less(Box(77, 21, 21, 12)));

    static void Gate(Piece p)
    {
        // The frame of the gate.
        var porch = p.Add(Poly(-52, 0, -49, 66, -38, 78, 38, 78, 49, 66, 52, 0), Ramp.Steel.Brighter(.5f), relief: 5, bevel: 3);
        p.Panel(porch, new(TileWide: 26, TileHigh: 33, Staggered: false));
        p.Add(Box(-40, 0, 80, 58), Ramp.SteelDark.Brighter(.5f), relief: 0);
        p.HazardStripes(Box(-40, 0, 4, 58));
        p.Recess(Box(-36, 0, 72, 58), Ramp.Rubber, deep: 6, () => Hall(p));
        // Above and beside it: the shutter's slot, pistons, vents, and a sign with a leaf.
        p.Add(Box(-40, 57, 80, 6), Ramp.SteelDark, relief: 2);
        for (int i = 0; i < 9; i++) p.Mark(Box(-32 + 8 * i, 59, 4, 1), Ramp.Rubber.Darker(1));
        foreach (int s in (int[])[-1, 1])
        {
            p.Piston(V(s * 45, 12), V(s * 45, 58), barrel: 24, radius: 2.6f, Ramp.Steel);
            p.Add(Chamfer(s * 47 - 7, 0, 14, 9, cut: 3), Ramp.Steel.Brighter(.5f), relief: 2, bevel: 2);
            p.Vent(s * 24 - 9, 67, 18, 5);
        }
        p.Add(Chamfer(-10, 63, 20, 13, cut: 2, cutBelow: 2), Ramp.Ivory.Brighter(1), relief: 2);
        var leaves = Ball(V(0, 72), 2.2f, 3.8f).Turned(V(0, 68), -.9f).Or(Ball(V(-1, 71), 1.8f, 3).Turned(V(-1, 68), .9f));
        p.Coat(leaves.Or(Box(-1, 65, 1, 4)), Ramp.Leaf.Darker(1));
    }

    /// <summary>
    /// What the open gate shows; the game draws the shutter. Dark and plain, since the hero stands in front of it.
    /// </summary>
    static void Hall(Piece p)
    {
        // The far wall, the floor, and the frames at the sides.
        p.Ribs(p.Mark(Chamfer(-24, 9, 48, 37, cut: 6), Ramp.SteelDark.Darker(.5f)), every: 6);
        p.Mark(Poly(-36, 0, -24, 9, 24, 9, 36, 0), Ramp.SteelDark.Brighter(.5f));
        foreach (int s in (int[])[-1, 1])
        {
            p.Wire(V(s * 22, 0), V(s * 14, 8), Ramp.Hazard, Tone.Shadow);
            p.Add(Poly(s * 33, 3, s * 33, 50, s * 26, 57, s * 23, 54, s * 29, 48, s * 29, 6), Ramp.SteelDark);
        }
        // Light falls from the lamps below the ceiling; a trolley with a hook hangs from a girder.
        p.Coat(Poly(-12, 46, -22, 14, 22, 14, 12, 46), Ramp.SteelDark.Stained(Ramp.Copper));
        for (int x = -13; x < 13; x += 9) p.Mark(Box(x, 48, 8, 1), Ramp.Amber);
        p.AddSmooth(Box(-24, 40, 48, 2), Ramp.SteelDark);
        p.AddSmooth(Box(12, 38, 6, 4), Ramp.Hazard.Darker(1));
        p.Wire(V(15, 37), V(15, 29), Ramp.Rubber, Tone.Shadow);
        p.Mark(Ring(V(15, 26), 3, 1.5f).Less(Box(11, 26, 4, 3)), Ramp.Steel);
    }

    /// <summary>Green that has grown over the edge of the deck.</summary>
    public static void Garden(Piece p, Ramp leaves)
    {
        const int left = -76, seed = 3;
        // The first 15 tufts lie on the edge. The others hang below it in five strands.
        for (int i = 0; i < 46; i++)
        {
            int strand = i % 5;
            // Pixels from the edge down to the tuft; below 0 for those that lie on it.
            float drop = i < 15 ? -Noise.Roll(i, 1, seed) * 5 : (i - 15) / 5 * (.6f + 3.4f * Noise.Roll(strand, 2, seed));
            var at = V(left + strand * 3.4f + Noise.Roll(i, 3, seed) * 2, 99 - drop);
            p.AddSmooth(Ball(at, i < 15 ? 2.6f : 1.5f), leaves.Brighter(i < 15 ? .5f : 0));
        }
    }

    static void Decks(Piece p)
    {
        // Brackets and cables below the lower deck, and the deck.
        foreach (int x in (int[])[-84, -66, -32, 32, 66, 84])
            p.Add(Poly(x - 3, 92, x - 2, 80, x + 2, 80, x + 3, 92), Ramp.SteelDark.Brighter(.5f), relief: 3);
        p.Cable(V(-84, 88), V(-55, 86), sag: 9);
        p.Cable(V(-32, 88), V(0, 86), sag: 4, Ramp.Red);
        p.Panel(p.Add(Chamfer(-100, 90, 200, 9, cut: 0, cutBelow: 5), Ramp.Steel.Brighter(.5f), relief: 7),
            new(TileWide: 25, TileHigh: 90, Staggered: false));
        foreach (int x in (int[])[-100, 76]) p.HazardStripes(Box(x, 93, 24, 5));
        p.AddSmooth(Box(-102, 97, 204, 2), Ramp.SteelLight.Brighter(1));
        // Three hanging lamps.
        foreach (var (x, y) in ((int, int)[])[(-55, 80), (0, 78), (55, 80)])
        {
            p.AddSmooth(Box(x - 1, y + 4, 2, 86 - y), Ramp.SteelDark);
            p.Light(V(x, y + 1), radius: 1, Ramp.Amber, lightScale: .75f);
            p.Mark(Chamfer(x - 4, y - 1, 8, 3, cut: 0, cutBelow: 1.5f), Ramp.Amber.Brighter(2));
            p.Add(Chamfer(x - 6, y + 1, 12, 5, cut: 3), Ramp.SteelDark, relief: 0);
        }
        p.Ladder(57, 99, tall: 36, Ramp.Steel);
        // The upper deck with its lights.
        p.Add(Chamfer(-82, 133, 164, 9, cut: 0, cutBelow: 5), Ramp.Steel, relief: 5);
        p.AddSmooth(Box(-83, 140, 166, 2), Ramp.SteelLight.Brighter(1));
        p.Mark(Box(-61, 137, 116, 1), Ramp.Amber.Darker(.5f));
        for (int i = 0; i < 5; i++) p.Light(V(-59.5f + 28 * i, 137.5f), radius: 1.5f, Ramp.Cyan, lightScale: .12f);
        p.Railing(V(-81, 142), V(-54, 142), Ramp.SteelLight);
        p.Railing(V(53, 142), V(80, 142), Ramp.SteelLight);
        foreach (int s in (int[])[-1, 1]) p.Railing(V(s * 24, 99), V(s * 100, 99), Ramp.Steel);
    }
}
