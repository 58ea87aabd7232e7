/*
 * Paints a bus, a heap of cars and an excavator as still sheets, with small animated sheets for a
 * sign and a lamp. Each painter fills one or more pieces from back to front, wears them down and
 * puts them onto the canvas. Sand is buried over the canvas last, so it stays level where a wreck
 * is tilted. The animated sheets use coordinates of the finished prop and have to follow when a
 * painter's shift or turn changes.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Vehicles that were left on the roads.</summary>
static class RoadWrecks
{
    public static readonly Sheet[] All =
    [
        Still("bus", 164, 74, Bus),
        // The sign over the driver's window flickers.
        Live("bus", left: 60, low: 42, wide: 18, high: 10,
            (c, f) => c.ToneRows(V(64, 45), f is 3 or 6 ? Ramp.Copper.NoOutline : Ramp.Amber, "33.3.3", ".3.333", ".3...3")),
        Still("cars", 142, 96, CarHeap),
        Still("excavator", 190, 120, Excavator),
        Live("excavator", left: -34, low: 68, wide: 14, high: 12,
            (c, f) => Stir.Blink(c, f, V(-26, 74), size: 2.4f, Ramp.Amber, "11100000")),
    ];

    static void Bus(Canvas c)
    {
        // Both pieces cover the same rectangle, so their coordinates agree: the inside goes into
        // frame, the outside into p. What is later broken out of p lets frame show.
        Piece frame = new(-82, -6, 164, 80, seed: 1), p = new(-82, -6, 164, 80, seed: 11);
        // Dark inside, seats, and the frame where the skin is gone.
        frame.Mark(Box(-74, 8, 148, 19), Ramp.Deep);
        frame.Mark(Box(-40, 26, 114, 24), Ramp.Deep.Darker(.5f));
        // Seats stand at -68, -49, -30, -11, 8 and 27. The step of 19 is that of the panes below,
        // so each seat is 5 to the right of its pane's left edge.
        for (int x = -68; x < 40; x += 19)
            frame.Add(Chamfer(x, 20, 5, 17, cut: 2).Or(Box(x, 20, 12, 4)), Ramp.RedCloth.Stained(Rusty));
        foreach (var (x, top) in ((int, int)[])[(-76, 40), (-62, 54), (-48, 54)])
            frame.AddSmooth(Box(x, 9, 2, top - 9), Rusty.Brighter(.5f), relief: 2);
        frame.AddSmooth(Rod(V(-40, 54), V(-64, 54), 1).Or(Rod(V(-64, 54), V(-73, 48), 1)).Or(Box(-76, 17, 40, 2)),
            Rusty.Brighter(.5f));

        // The hull is round at its roof, at its floor and at its front end.
        static float Bulge(Vector2 q)
        {
            // The clamps keep the middle flat: between heights 16 and 46 and left of 68 the result
            // is 0. Beyond that it falls with the square of the distance: the point (76, 55) gets
            // -9 from the roof and -4 from the front, -13 in all.
            float roof = MathF.Pow(Math.Max(0, q.Y - 46), 2) / 9, floor = MathF.Pow(Math.Max(0, 16 - q.Y), 2) / 18;
            return -roof - floor - MathF.Pow(Math.Max(0, q.X - 68), 2) / 16;
        }
        var hull = Pod(V(0, 26), 79, 30, boxy: 7).And(Box(-80, 8, 160, 50)).Carved(Bulge);
        // The skin and its stripes.
        p.Panel(p.Add(hull, Ramp.Ivory.Brighter(1)), new(TileWide: 38, TileHigh: 28, Staggered: false));
        p.Coat(Box(-80, 0, 160, 26), Ramp.Teal.Darker(.5f));
        p.Coat(Box(-80, 21, 160, 2), Ramp.Ivory);
        p.AddSmooth(Box(-78, 26, 157, 2), Ramp.SteelLight.Brighter(1));
        // Windows.
        for (int i = 0; i < 6; i++)
        {
            var pane = Chamfer(-73 + i * 19, 32, 15, 14, cut: 2, cutBelow: 1);
            p.Window(pane, Ramp.Glass, paneWidth: 20);
            // Panes 3 and 5 stay whole. From the others a triangle in the lower left corner is
            // left as a shard, and the seats in frame show through the rest.
            if (i is not (3 or 5)) p.Break(pane.Less(Poly(-73 + i * 19, 32, -73 + i * 19, 39, -67 + i * 19, 32)));
        }
        // The door, the driver's window, and the front end.
        p.Recess(Box(43, 9, 16, 38), Ramp.Deep.Darker(1), deep: 3, () =>
        {
            foreach (int y in (int[])[10, 15]) p.Add(Box(43, y, 16, 2), Ramp.Steel);
            p.Add(Box(43, 9, 7, 38), Ramp.Ivory.Brighter(.5f), relief: 2);
            p.Window(Box(45, 28, 3, 14), Ramp.Glass);
        });
        p.Window(Poly(63, 30, 63, 39, 77, 39, 77, 28), Ramp.Glass, paneWidth: 20);
        // The live sheet lights its pixels here, but at V(64, 45), which allows for the shift and
        // turn that Put gives this recess. Change them together.
        p.Recess(Box(63, 40, 13, 6), Ramp.Rubber.Darker(1), deep: 1);
        p.Add(Ball(V(77, 20), 2.6f, 3.4f), Ramp.Hazard.Brighter(.5f));
        p.Add(Chamfer(64, 8, 17, 4, cut: 1, cutBelow: 1), Ramp.SteelLight.Brighter(.5f), relief: 2);
        // Wheels; the one on the left is a bare hub.
        foreach (int x in (int[])[-44, 27])
        {
            p.AddSmooth(Ring(V(x, 9), 14, 11).And(Box(-80, 8, 160, 20)), Ramp.Teal.Brighter(.5f));
            p.Mark(Ball(V(x, 9), 11.5f).And(Box(-80, 8, 160, 20)), Ramp.Rubber.Darker(2));
        }
        p.AddSmooth(Ring(V(27, 8), 10, 4), Ramp.Rubber.Brighter(1));
        p.AddSmooth(Ball(V(27, 8), 5.5f), Ramp.Ivory);
        p.PivotPin(V(27, 8), 2.5f);
        p.PivotPin(V(-44, 10), 5);
        // Luggage on the roof.
        p.Add(Chamfer(-8, 56, 19, 9, cut: 2), Ramp.Bark.Brighter(.5f));
        foreach (int x in (int[])[-4, 5]) p.Coat(Box(x, 56, 2, 9), Ramp.Hazard.Darker(1));
        p.Add(Chamfer(13, 56, 14, 6, cut: 1), Ramp.Red);
        p.Railing(V(-24, 56), V(40, 56), Ramp.Steel, tall: 4);
        // The gap begins beyond the hull's rear and above its roof, so it is open to the outside.
        // It comes after skin, stripes and windows because it has to cut through them all.
        p.Break(Poly(-83, 20, -70, 23, -66, 15, -60, 22, -59, 30, -50, 29, -47, 44, -41, 48, -43, 52, -35, 58, -83, 60), Rusty);
        p.Chip(amount: .38f, Ramp.Copper, Ramp.Teal, Ramp.Ivory);
        p.Streak(amount: .45f, Ramp.Copper, length: 11);
        p.Dust(amount: .3f, Ramp.Dust, splash: 13);
        // The frame goes first, and both get the same shift and turn; otherwise the ribs would not
        // fit the gap in the skin.
        foreach (var part in (Piece[])[frame, p]) part.Put(c, V(1, -1), turn: .055f);
        Piece.Bury(c, Ramp.Dust, (Left: -82, Crest: -60, Right: -2, High: 13), (40, 66, 82, 6));
        TuftsAt(c, seed: 5, -8, 46);
    }

    static void CarHeap(Canvas c)
    {
        // Rows run from the ground up, and later cars lie over earlier ones. The seed is x + 50,
        // so moving a car sideways can also change its windows and tyres.
        foreach (var (x, y, turn, paint) in ((int, int, float, Ramp)[])
            [(-33, 0, 0, Blue), (34, -1, .05f, Yellow), (28, 26, -.14f, White), (-28, 25, .12f, Khaki), (2, 48, .1f, Red)])
            Car(paint, seed: x + 50, way: x > 0 ? -1 : 1).Put(c, V(x, y), turn, relief: 3);
        Piece.Bury(c, Ramp.Dust, (Left: -71, Crest: -46, Right: -6, High: 9), (10, 50, 71, 7));
    }

    /// <param name="way">1 for a car that looks right, −1 for one that looks left.</param>
    static Piece Car(Ramp paint, int seed, int way)
    {
        var p = new Piece(-38, 0, 76, 34, seed: seed);
        // Takes x and y in turn and multiplies each x by way, so one outline serves both
        // directions: with way -1 the point (-34, 5) becomes (34, 5).
        Form Side(params float[] xy) => Poly([.. xy.Select((v, i) => i % 2 == 0 ? v * way : v)]);
        // Body and windows.
        p.Add(Side(-34, 5, -35, 16, -24, 19, -16, 30, 8, 30, 16, 20, 32, 17, 35, 12, 34, 5).AsRoll(14, 22), paint.Brighter(.5f));
        foreach (var pane in (Form[])[Side(-20, 20, -14, 27, -5, 27, -5, 20), Side(-2, 20, -2, 27, 7, 27, 12, 20)])
            p.Recess(pane, (seed % 2 == 0 ? Ramp.Glass : Ramp.Deep).Darker(.5f), deep: 1);
        // Doors, trim and headlamp.
        p.Masonry(Box(-34, 6, 68, 13), new(TileWide: 19, TileHigh: 40));
        p.Mark(Box(-33, 14, 66, 1), Ramp.SteelLight.Brighter(1));
        p.Add(Ball(V(way * 33, 14), 2.4f), Ramp.Hazard.Brighter(1));
        // Bumpers and wheels.
        foreach (int side in (int[])[-1, 1])
        {
            p.Add(Box(side * 33 - 4, 6, 8, 3), Ramp.SteelLight.Brighter(.5f));
            p.Mark(Ball(V(side * 20, 5), 8).And(Box(-40, 5, 80, 9)), Ramp.Rubber.Darker(2));
            // A tyre is missing where seed + side divides by 3: seed 17 lacks the right one (18),
            // seeds 22 and 52 the left one (21 and 51). A seed that itself divides by 3, such as
            // 84, keeps both.
            if ((seed + side) % 3 != 0) p.Mark(Ring(V(side * 20, 6), 6.4f, 2), Ramp.Rubber.Brighter(1));
            p.PivotPin(V(side * 20, 6), 3);
        }
        p.Chip(amount: .75f, Rusty, paint);
        Age(p);
        return p;
    }

    /// <summary>
    /// One piece holds everything: boom and shovel first, then the track, then engine house and
    /// cabin, which hide the boom's foot. It is put without a shift, so the live lamp at (-26, 74)
    /// sits just above the cabin's roof.
    /// </summary>
    static void Excavator(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Boom, arm and what moves them.
        p.Add(Poly(-12, 34, -20, 48, 14, 100, 30, 108, 60, 112, 60, 104, 30, 94), Yellow, relief: 2, bevel: 2);
        p.Add(Poly(52, 118, 62, 118, 82, 42, 75, 40, 52, 100), Yellow.Brighter(.5f), relief: 2);
        p.Piston(V(-2, 34), V(22, 90), barrel: 32, radius: 2.6f, Ramp.Steel);
        p.Piston(V(14, 106), V(54, 116), barrel: 22, radius: 2.4f, Ramp.Steel);
        p.Cable(V(-8, 70), V(16, 102), sag: -5);
        // The shovel.
        for (int x = 52; x < 68; x += 5) p.Add(Poly(x, 12, x - 8, 0, x + 4, 10), Ramp.SteelLight.Brighter(.5f));
        p.Ribs(p.Add(Poly(72, 44, 86, 40, 93, 24, 86, 10, 56, 6, 68, 22), Ramp.Steel, relief: 2, bevel: 2), every: 7);
        foreach (var pin in (Vector2[])[V(58, 106), V(78, 41)]) p.PivotPin(pin, 3.4f);
        // The track.
        p.Ribs(p.Add(Pod(V(-40, 11), 50, 11, boxy: 5), Ramp.Rubber.Brighter(1)), every: 4);
        p.Recess(Pod(V(-40, 11), 46, 7.5f, boxy: 5).Flat(), Ramp.Deep);
        // Six wheels from -78 to -3. The larger end wheels are found by their x, so a new start or
        // step needs new numbers in this test too.
        for (int x = -78; x < 4; x += 15) p.PivotPin(V(x, 11), x is -78 or -3 ? 7 : 4.6f);
        // Engine house with its exhaust, and the cabin.
        p.Pipe(r: 2, Ramp.Steel, V(-68, 50), V(-68, 64), V(-72, 66));
        p.Panel(p.Add(Poly(-90, 26, -92, 44, -84, 53, -44, 53, -44, 26), Yellow, relief: 3, bevel: 2),
            new(TileWide: 24, TileHigh: 40));
        p.Vent(-68, 38, 16, 11);
        p.HazardStripes(Box(-92, 27, 18, 8));
        p.Panel(p.Add(Poly(-46, 26, -46, 70, -20, 70, -10, 48, -10, 26), White, relief: 3), new(TileWide: 40, TileHigh: 22));
        p.Window(Poly(-41, 46, -41, 65, -23, 65, -15, 46), Ramp.Glass, paneWidth: 10, () =>
            p.Mark(Bite(V(-18, 50), 8, 10), Ramp.Rubber.Darker(1)));
        p.Add(Box(-49, 69, 32, 3).Or(Box(-88, 23, 82, 4)), Ramp.Steel.Brighter(.5f), relief: 3);
        Age(p, Yellow, White, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -95, Crest: -76, Right: -30, High: 9), (10, 44, 90, 14));
    }
}
