using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Tall thin things through which one sees the sky: pylons, masts, lamps.</summary>
static class TowerRelics
{
    /// <summary>
    /// Points of the moving parts count from the prop's foot, but for pylon and mast from where PropKitData puts these parts: at the
    /// end of a torn wire and at the ring on the top.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("pylon", 176, 132, Pylon),
        Live("pylon", left: -9, low: -14, wide: 20, high: 20, (c, f) => Stir.Sparks(c, f, V(0, 0))),
        Still("mast", 92, 300, Mast),
        Live("mast", left: -12, low: -14, wide: 60, high: 40, (c, f) =>
        {
            Stir.Flag(c, f, V(1, 10), wide: 34, high: 9, Ramp.RedCloth, seed: 3);
            Stir.Blink(c, f, V(0, -6), size: 2.4f, Ramp.Alarm, "11000000");
        }),
        Still("windpump", 84, 160, Windpump),
        Live("windpump", left: -30, low: 92, wide: 68, high: 68, (c, f) =>
        {
            Stir.Rotor(c, f, V(4, 126), r: 31, blades: 12, Ramp.SteelLight, broad: .17f);
            c.Paint(Ring(V(4, 126), 21, 19.6f), Ramp.Steel, Relief.None);
        }),
        Still("poles", 220, 112, Poles),
        Live("poles", left: -50, low: 100, wide: 34, high: 18, (c, f) => Stir.Bird(c, V(-34, 108), f)),
        Still("lamps", 150, 108, Lamps),
        Live("lamps", left: 14, low: 82, wide: 24, high: 12,
            (c, f) => { if (f is not (3 or 5)) c.Light(V(25, 89), radius: 2.6f, Ramp.Amber, lightScale: 1); }),
    ];

    /// <summary>A string of glass discs that hangs from a point.</summary>
    static void Discs(Piece p, Vector2 from, int count)
    {
        for (int i = 0; i < count; i++)
            p.AddSmooth(Pod(from - V(0, 2 + i * 3), 3.4f, 1.5f, boxy: 2.4f), i % 2 == 0 ? Blue : White);
    }

    /// <summary>A pylon that has buckled. Its head has come down on its own wires.</summary>
    static void Pylon(Canvas c)
    {
        var p = Blank(c, seed: 21);
        // The lower half, which still stands.
        p.Trestle(-38, low: 0, high: 74, foot: 24, top: 12, Ramp.SteelLight);
        // The upper half, which hangs from the knee with its head on the ground. "across" points up, at right angles to it.
        Vector2 knee = V(-32, 80), head = V(70, 20), along = Vector2.Normalize(head - knee), across = V(-along.Y, along.X);
        p.Truss(knee, head, deep: 14, Ramp.SteelLight);
        foreach (int side in (int[])[-1, 1])
            p.Add(Rod(knee + across * 11 * side, head + across * 4 * side, 2), (side > 0 ? Ramp.SteelLight : Rusty).Brighter(.5f),
                relief: 2);
        for (int i = 1; i < 6; i++)
        {
            var at = Vector2.Lerp(knee, head, i / 6f);
            p.AddSmooth(Rod(at + across * (11 - i), at - across * (11 - i), 1.2f), Ramp.SteelLight);
        }
        // Three arms with their insulators and torn wires.
        foreach (var (t, arm) in ((float, int)[])[(.3f, 34), (.62f, 40), (.9f, 24)])
        {
            var root = Vector2.Lerp(knee, head, t);
            var tip = root + across * arm;
            p.Add(Poly(root.X - 7, root.Y + 3, tip.X - 1, tip.Y + 2, tip.X + 2, tip.Y, root.X + 8, root.Y - 3)
                .Less(Poly(root.X - 2, root.Y + 6, tip.X - 2, tip.Y - 4, root.X + 4, root.Y + 3)), Ramp.SteelLight, relief: 2);
            Discs(p, tip, count: 4);
            // The arm next to the head has lost its wire.
            if (t < .8f) p.Cable(tip - V(0, 13), V(tip.X + 38 * t + 14, 2), sag: 5);
        }
        // A splinter at the knee, a wire, the feet, and a warning sign.
        p.Add(Rod(V(-51, 74), V(-22, 88), 2.4f), Rusty, relief: 2);
        p.Cable(V(-78, 43), V(-50, 74), sag: 7);
        foreach (int x in (int[])[-62, -14]) p.PouredConcrete(Chamfer(x - 8, 0, 16, 8, cut: 2));
        p.Add(Chamfer(-46, 20, 14, 12, cut: 1), Yellow.Brighter(.5f), relief: 2);
        p.Mark(Poly(-41, 30, -37, 26, -39, 26, -37, 22, -42, 27, -39, 27), Ramp.Rubber);
        p.Rubble(48, 84, size: 7, Cement);
        Age(p, Ramp.SteelLight, Yellow);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -84, Crest: -56, Right: -20, High: 7), (40, 70, 86, 6));
    }

    /// <summary>A mooring mast for airships, with half of its gallery torn off.</summary>
    static void Mast(Canvas c)
    {
        var p = Blank(c, seed: 22);
        // Ropes, and the lattice with its stripes.
        foreach (int side in (int[])[-1, 1]) p.Cable(V(side * 42, 4), V(side * 7, 196), sag: 5);
        p.Trestle(0, low: 20, high: 232, foot: 18, top: 7, Ramp.SteelLight);
        for (int y = 44; y < 230; y += 56) p.Coat(Box(-24, y, 48, 28), Red.Brighter(.5f));
        p.Ladder(-3, 24, tall: 206, Ramp.Steel);
        // The lift has stopped halfway.
        p.Plates(Chamfer(-10, 118, 20, 25, cut: 3), Yellow, brighter: .5f, wide: 20, high: 12);
        p.Window(Box(-6, 129, 12, 8), Ramp.Glass, paneWidth: 6);
        p.Cable(V(0, 143), V(0, 230), sag: 0);
        // The gallery and the cabin on it, with the ring for the ship's nose.
        p.Add(Poly(-24, 232, 24, 232, 14, 222, -14, 222), Ramp.Steel, relief: 3);
        p.Add(Box(-27, 232, 54, 4), Ramp.SteelLight.Brighter(.5f), relief: 3);
        p.Railing(V(-26, 236), V(26, 236), Yellow);
        p.Plates(Drum(-12, 236, 24, 17), White, brighter: .5f, wide: 12, high: 17);
        p.Window(Box(-8, 241, 16, 6), Ramp.Glass, paneWidth: 8);
        p.Ribs(p.Add(Poly(-15, 253, -6, 268, 6, 268, 15, 253).AsDrum(0, 15), Red.Brighter(.5f), relief: 3), every: 5);
        p.Add(Ring(V(0, 273), 6, 3.4f), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Box(-1, 278, 2, 18), Ramp.Steel.Brighter(.5f));
        // The part that has been torn off, and its railing, which hangs down.
        p.Break(Poly(15, 250, 13, 237, 18, 234, 14, 228, 40, 222, 40, 250));
        p.Wire(V(14, 233), V(25, 214), Ramp.SteelLight, Tone.Base);
        p.Wire(V(25, 214), V(22, 204), Yellow, Tone.Lit);
        // The foot with its door.
        p.PouredConcrete(Poly(-30, 0, -25, 18, 25, 18, 30, 0));
        p.Hollow(Arch(0, 0));
        p.HazardStripes(p.Add(Box(-26, 16, 52, 4), Yellow.Brighter(.5f), relief: 2));
        Age(p, Ramp.SteelLight, White, Red, Yellow);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -46, Crest: -30, Right: -6, High: 8), (12, 34, 46, 5));

        static Form Arch(float x, float y) => Joinery.Arch(x, y, 6, 14);
    }

    static void Windpump(Canvas c)
    {
        var p = Blank(c, seed: 23);
        // Pipe, tower and platform.
        p.Pipe(r: 1.6f, Ramp.Copper, V(0, 0), V(0, 116));
        p.Trestle(0, low: 0, high: 116, foot: 24, top: 4, Board);
        p.Add(Box(-13, 96, 26, 3), Board.Brighter(.5f), relief: 3);
        p.Railing(V(-13, 99), V(12, 99), Board, tall: 6);
        p.Ladder(-16, 4, tall: 60, Ramp.Steel);
        // The tail that turns it into the wind, and the gearbox.
        p.Ribs(p.Add(Poly(-4, 128, -30, 140, -38, 138, -34, 128, -38, 117, -30, 115, -4, 124), Red.Brighter(.5f), relief: 2),
            every: 6, lying: true);
        p.Coat(Ball(V(-27, 128), 5), White);
        p.Add(Drum(-6, 118, 14, 12), Ramp.Steel.Brighter(.5f), relief: 2);
        // The water butt.
        p.Planks(p.Add(Drum(15, 0, 24, 22), Board.Brighter(.5f), relief: 2), new(TileWide: 5, TileHigh: 60));
        foreach (int y in (int[])[4, 16]) p.AddSmooth(Drum(14.5f, y, 25, 2), Ramp.Steel.Brighter(.5f));
        p.Recess(Ball(V(27, 22), 10, 1.8f), Ramp.Glass, deep: 1);
        p.Pipe(r: 1.4f, Ramp.Copper, V(0, 30), V(20, 30), V(20, 25));
        Age(p, Red, White, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -42, Crest: -24, Right: 8, High: 6));
        TuftsAt(c, seed: 9, 12, -30);
    }

    /// <summary>Four poles: two stand, one carries the transformer, and the last is held up by its wires.</summary>
    static void Poles(Canvas c)
    {
        (Vector2 Foot, Vector2 Top)[] poles = [(V(-92, 0), V(-88, 98)), (V(-30, 0), V(-30, 104)), (V(28, 0), V(36, 90)),
            (V(66, 0), V(94, 58))];
        var p = Blank(c, seed: 24);
        for (int i = 0; i < poles.Length; i++)
        {
            var (foot, top) = poles[i];
            Vector2 up = Vector2.Normalize(top - foot), arm = V(up.Y, -up.X);
            p.Add(Rod(foot - up * 4, top + up * 4, 3), Board.Brighter(.5f), relief: 2);
            // Two crossarms, "down" pixels below the top and twice "half" long; the last pole has only the upper one.
            foreach (var (down, half) in ((int, int)[])[(0, 15), (12, 11)])
            {
                if (i == 3 && down > 0) continue;
                var middle = top - up * down;
                p.Add(Rod(middle - arm * half, middle + arm * half, 1.7f), Board.Brighter(1), relief: 2);
                foreach (int side in (int[])[-1, 1])
                {
                    p.Wire(middle - up * 8, middle + arm * (half - 4) * side, Ramp.Steel, Tone.Base);
                    p.AddSmooth(Pod(middle + arm * (half - 2) * side + up * 4, 2.2f, 3, boxy: 2.4f),
                        ((i + side) % 3 == 0 ? Patina : Blue).Brighter(1));
                }
            }
            // Rungs to climb by.
            for (int k = 14; k < 34; k += 5) p.Wire(foot + up * k - arm * 4, foot + up * k + arm * 4, Ramp.Steel, Tone.Lit);
        }
        for (int i = 0; i < 3; i++)
            foreach (int side in (int[])[-1, 1])
                p.Cable(WireEnd(i, side), WireEnd(i + 1, side), sag: 6 + i * 3 + side);
        p.Cable(WireEnd(0, -1), V(-106, 60), sag: 2);
        p.Cable(WireEnd(3, 1), V(107, 2), sag: 3);
        // The transformer, with two insulators on top.
        p.Ribs(p.Add(Drum(38, 50, 18, 24), Khaki.Brighter(.5f), relief: 3), every: 4);
        p.Add(Drum(37, 73, 20, 3), Khaki.Brighter(1));
        foreach (int x in (int[])[42, 51]) p.AddSmooth(Pod(V(x, 79), 2, 3.4f, boxy: 2.4f), Brick.Brighter(1));
        // A sign that points the way.
        p.Boards(Box(-41, 34, 22, 12), White, brighter: .5f);
        p.Mark(Poly(-37, 38, -30, 38, -30, 36, -25, 40, -30, 44, -30, 42, -37, 42), Red);
        Age(p, Khaki, White);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -110, Crest: -92, Right: -66, High: 5), (40, 68, 104, 8));
        TuftsAt(c, seed: 4, -38, -22, 22);

        // The top of the insulator at one end of a pole's upper crossarm.
        Vector2 WireEnd(int i, int side)
        {
            var up = Vector2.Normalize(poles[i].Top - poles[i].Foot);
            return poles[i].Top + V(up.Y, -up.X) * 13 * side + up * 7;
        }
    }

    /// <summary>Three street lamps: one is upright, one leans, and one is broken.</summary>
    static void Lamps(Canvas c)
    {
        var p = Blank(c, seed: 25);
        Lamp(p, -52, lean: 0, high: 96, whole: true);
        Lamp(p, 2, lean: 5, high: 90, whole: true);
        Lamp(p, 54, lean: 3, high: 62, whole: false);
        // A banner that has come off at one corner.
        p.Add(Poly(-49, 76, -33, 74, -33, 48, -38, 53, -41, 47, -45, 52, -49, 48), Red.Brighter(.5f), relief: 2);
        p.Mark(Ball(V(-41, 64), 4.4f), Yellow.Brighter(.5f));
        // The head of the third hangs by its wire.
        p.Cable(V(57, 62), V(68, 34), sag: 0);
        p.Add(Pod(V(68, 30), 4, 7, boxy: 2.6f), Patina, relief: 2);
        Age(p, Patina, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -74, Crest: -52, Right: -30, High: 5), (38, 58, 74, 6));
    }

    static void Lamp(Piece p, float x, float lean, float high, bool whole)
    {
        var top = V(x + lean, high);
        // Post, foot and collar; then the arm with its shade.
        p.Add(Rod(V(x, 2), top, 2.2f), Patina.Brighter(.5f), relief: 2);
        p.Add(Drum(x - 6, 0, 12, 9), Patina.Brighter(.5f), relief: 2);
        p.Add(Drum(x - 4, 9, 8, 9), Patina.Brighter(1));
        p.AddSmooth(Ball(V(x + lean * .6f, high * .6f), 3.4f, 2), Patina.Brighter(1));
        if (!whole) return;
        p.Add(Horn(top, top + V(3, 9), top + V(16, 6), 1.7f, 1.4f), Patina.Brighter(.5f));
        p.AddSmooth(Ring(top + V(5, -2), 4, 2.6f).And(Box(top.X, top.Y - 8, 20, 10)), Patina.NoOutline.Brighter(.5f));
        p.Add(Poly(top.X + 9, top.Y + 1, top.X + 14, top.Y + 7, top.X + 22, top.Y + 7, top.X + 27, top.Y + 1), Patina, relief: 2);
        p.Mark(Box(top.X + 11, top.Y - 1, 14, 2), White.Brighter(1));
    }
}
