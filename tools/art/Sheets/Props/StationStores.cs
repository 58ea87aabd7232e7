using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The stores of the robots' assembly station.</summary>
static class StationStores
{
    public static readonly Sheet[] All =
    [
        Still("rs_heads", 120, 76, Heads),
        Live("rs_heads", left: -50, low: 16, wide: 104, high: 46, (c, f) =>
        {
            // The visors light up in turn.
            for (int i = 0; i < 8; i++)
                if (i != 5 && (i * 3 + f) % 8 < 3) c.ToneRows(HeadAt(i) + V(-2, -1), Ramp.Cyan, "33..33", "22..22");
        }),
        Still("rs_rack", 150, 92, Rack),
        Live("rs_rack", left: -8, low: 80, wide: 16, high: 14,
            (c, f) => Stir.Blink(c, f, V(0, 87), size: 1.8f, Ramp.Green, "11101110")),
        Still("rs_spools", 110, 60, Spools),
        Live("rs_spools", left: 12, low: 0, wide: 44, high: 14, (c, f) => Stir.Sparks(c, f, V(40, 6))),
        Still("rs_hopper", 104, 96, Hopper),
        Live("rs_hopper", left: -14, low: 6, wide: 28, high: 20, (c, f) =>
        {
            // Scrap that falls from the outlet into the crate.
            for (int i = 0; i < 3; i++) c.ToneRows(V(-6 + i * 4, 22 - (f * 3 / 2 + i * 5) % 12), Ramp.Copper, "43", "32");
        }),
        Still("rs_dummy", 70, 82, Dummy),
        // Its eyes, which blink once.
        Live("rs_dummy", left: -10, low: 62, wide: 22, high: 12,
            (c, f) => c.ToneRows(V(-3, 67), Ramp.Amber, f == 4 ? ["22..22"] : ["33..33", "22..22"])),
    ];

    /// <summary>Where head i lies on the shelves. Place 5 is empty.</summary>
    static Vector2 HeadAt(int i) => V(-39 + i % 4 * 26, 21 + i / 4 * 32);

    /// <summary>A robot's head with a dark visor. Every third kind has an aerial, and odd kinds are boxier.</summary>
    public static void Head(Piece p, Vector2 at, Ramp paint, int kind)
    {
        if (kind % 3 == 0) p.Mark(Box(at.X - 5, at.Y, 1, 15).Or(Ball(at + V(-4.5f, 15), 1.6f)), Red.Brighter(.5f));
        p.Add(Box(at.X - 4, at.Y - 10, 8, 4), Ramp.Steel);
        p.AddSmooth(Pod(at, 10, 8, kind % 2 == 0 ? 2.4f : 4), paint.Brighter(.5f), relief: 2);
        p.Recess(Pod(at + V(1, 0), 6.6f, 3.6f, boxy: 4).Flat(), Ramp.Deep.Darker(1), deep: 1);
        p.PivotPin(at - V(9, 1), 2.4f);
    }

    static void Shelving(Piece p, int[] posts, int high, params int[] boards)
    {
        foreach (var (a, b) in posts.Zip(posts[1..])) p.Wire(V(a, 4), V(b, high - 6), Ramp.Steel, Tone.Shadow);
        foreach (int y in boards) p.Add(Box(posts[0], y, posts[^1] - posts[0], 4), Yellow, relief: 3);
        foreach (int x in posts)
        {
            p.Add(Box(x - 2, 0, 5, high).Or(Box(x - 4, 0, 9, 2)), Blue, relief: 2);
            for (int y = 5; y < high - 2; y += 4) p.Brighten(Box(x, y, 1, 2), -1.5f);
        }
    }

    static void Heads(Canvas c)
    {
        var p = Blank(c, seed: 2);
        Shelving(p, [-55, 54], high: 74, 7, 39, 69);
        for (int i = 0; i < 8; i++)
            if (i != 5) Head(p, HeadAt(i), (i % 3) switch { 0 => White, 1 => Yellow, _ => Patina }, i);
        p.Cable(V(-14, 69), V(-9, 52), sag: 4, Ramp.Red);
        PutWellKept(c, p);
    }

    static void Rack(Canvas c)
    {
        var p = Blank(c, seed: 5);
        Shelving(p, [-70, 0, 69], high: 86, 5, 33, 61);
        // Two undercarriages on tracks.
        foreach (var (x, y) in ((int, int)[])[(-35, 9), (34, 37)])
        {
            p.Add(Chamfer(x - 15, y + 12, 30, 8, cut: 3), (x < 0 ? White : Red).Brighter(.5f));
            p.Ribs(p.Add(Pod(V(x, y + 7), 26, 7, boxy: 4), Ramp.Rubber.Brighter(1)), every: 3);
            for (int wheel = -18; wheel <= 18; wheel += 12) p.PivotPin(V(x + wheel, y + 7), 4.4f);
        }
        // Three arms, bent at the elbow.
        foreach (int x in (int[])[-54, -38, -20])
        {
            p.AddSmooth(Rod(V(x, 58), V(x + 6, 49), 2).Or(Rod(V(x + 6, 49), V(x, 40), 2.6f)),
                (x == -38 ? Yellow : White).Brighter(.5f));
            p.PivotPin(V(x + 6, 49), 2.6f);
            p.Add(Chamfer(x - 4, 37, 12, 4, cut: 2), Ramp.Steel.Brighter(.5f));
        }
        // Wheels on the lowest board, crates on the highest.
        for (int i = 0; i < 3; i++)
        {
            p.AddSmooth(Ring(V(16 + i * 17, 18), 9, 3), Ramp.Rubber.Brighter(1), relief: 2);
            p.PivotPin(V(16 + i * 17, 18), 4);
            p.Planks(p.Add(Box(-62 + i * 43, 65, 26 - i * 3, 17 - i % 2 * 6), Board.Brighter(.5f)),
                new(TileWide: 40, TileHigh: 6));
        }
        PutWellKept(c, p);
    }

    static void Spools(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Two spools that stand on each other: their wire, then their boards.
        p.Ribs(p.Mark(Drum(-49, 4, 32, 30), Ramp.Copper.Brighter(.5f)), every: 2, lying: true);
        p.Ribs(p.Mark(Drum(-42, 38, 18, 15), Red.Brighter(.5f)), every: 2, lying: true);
        foreach (var (y, half) in ((int, int)[])[(0, 21), (33, 21), (37, 13), (53, 13)])
            p.Add(Drum(-33 - half, y, 2 * half, 4), Board.Brighter(1), relief: 2);
        // A large one on its rim, seen from the side.
        p.Add(Ball(V(16, 26), 26).Flat(), Board.Brighter(.5f), relief: 3, bevel: 2);
        p.Planks(Ball(V(16, 26), 23), new(TileWide: 7, TileHigh: 90, Staggered: false));
        p.Add(Ball(V(16, 26), 9).Flat(), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Recess(Ball(V(16, 26), 4).Flat(), Ramp.Deep.Darker(1), deep: 1);
        for (int bolt = 0; bolt < 6; bolt++)
            p.PivotPin(OnCircle(V(16, 26), 17, bolt * MathF.PI / 3), 1.8f);
        p.Cable(V(-20, 20), V(40, 6), sag: 9, Ramp.Copper);
        PutWellKept(c, p);
    }

    static void Hopper(Canvas c)
    {
        var p = Blank(c, seed: 3);
        foreach (int x in (int[])[-38, 38]) p.Truss(V(x, 0), V(x, 60), deep: 6, Blue);
        // Scrap, heaped over the edge.
        for (int i = 0; i < 8; i++)
            p.AddSmooth(Ring(V(-34 + i * 9.6f, 83 + i * 5 % 7), 6.4f, 2.4f), i % 3 == 0 ? Ramp.Copper : Ramp.SteelLight,
                relief: 2);
        // The funnel and the bin on it.
        p.Panel(p.Add(Poly(-44, 60, -9, 30, 9, 30, 44, 60).AsDrum(0, 70), Khaki.Darker(.5f)), new(TileWide: 30, TileHigh: 40));
        p.Panel(p.Add(Box(-46, 58, 92, 24), Khaki.Brighter(.5f), relief: 3), new(TileWide: 31, TileHigh: 40));
        p.Stencil("12", -38, 64, size: 2, White.Brighter(.5f));
        p.HazardStripes(p.Add(Box(-49, 80, 98, 4), Yellow, relief: 3));
        // The outlet with its valve wheel, and a crate below.
        p.Add(Drum(-10, 24, 20, 7), Ramp.Steel.Brighter(.5f), relief: 2);
        p.AddSmooth(Ring(V(15, 30), 5, 3), Red.Brighter(.5f));
        p.Planks(p.Add(Box(-15, 0, 30, 11), Board.Brighter(.5f)), new(TileWide: 40, TileHigh: 4));
        p.Ladder(24, 0, tall: 82, Yellow);
        PutWellKept(c, p);
    }

    static void Dummy(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Stand and post.
        p.HazardStripes(p.Add(Chamfer(-22, 0, 44, 5, cut: 2), Cement));
        p.Ribs(p.Add(Drum(-4, 5, 8, 24), Ramp.SteelLight.Brighter(.5f)), every: 3, lying: true);
        // Loose wires at the right shoulder, the arm on the left, and the lost one on the ground.
        p.Cable(V(14, 52), V(24, 36), sag: 3, Ramp.Red);
        p.AddSmooth(Rod(V(-15, 52), V(-25, 42), 3).Or(Rod(V(-25, 42), V(-23, 28), 3.6f)), Yellow);
        p.AddSmooth(Rod(V(16, 7), V(31, 3), 3.4f), Yellow);
        // The trunk with a crash mark on it, and the head.
        p.Panel(p.Add(Poly(-9, 28, -15, 48, -13, 58, 13, 58, 15, 48, 9, 28).AsDrum(0, 18), Yellow.Brighter(.5f), relief: 2),
            new(TileWide: 40, TileHigh: 12));
        foreach (var at in (Vector2[])[V(-15, 53), V(15, 53), V(-25, 42)]) p.PivotPin(at, 3.6f);
        p.AddSmooth(Ball(V(0, 46), 7).Flat(), White.Brighter(1));
        p.Coat(Box(0, 46, 8, 8).Or(Box(-8, 38, 8, 8)), Ramp.Rubber, onlyOn: White);
        Head(p, V(-1, 68), White, kind: 2);
        PutWellKept(c, p);
    }
}
