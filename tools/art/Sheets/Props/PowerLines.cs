using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What carried power and messages across the land.</summary>
static class PowerLines
{
    public static readonly Sheet[] All =
    [
        Still("substation", 190, 96, Substation),
        Live("substation", left: 28, low: 4, wide: 26, high: 24, (c, f) => Stir.Sparks(c, f, V(40, 12))),
        Still("solar", 180, 56, SolarField),
        Still("radar", 110, 130, RadarHut),
        Live("radar", left: -55, low: 78, wide: 110, high: 54, RadarDish),
        Still("floodlight", 70, 190, Floodlight),
        Live("floodlight", left: -30, low: 146, wide: 60, high: 40, (c, f) =>
        {
            c.Light(Lantern(1), radius: 4, Ramp.Amber, lightScale: 1);
            if (f is 0 or 2 or 3) c.Light(Lantern(6), radius: 4, Ramp.Amber, lightScale: .8f);
        }),
    ];

    static void Insulator(Piece p, float x, float y, int discs)
    {
        for (int i = 0; i < discs; i++)
            p.AddSmooth(Pod(V(x, y + 1.5f + i * 3), 3.6f - i * .2f, 1.6f, boxy: 2.4f), Brick.Brighter(1));
    }

    static void Substation(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The gantry, bent on the right.
        p.Truss(V(-86, 0), V(-86, 90), deep: 7, Ramp.SteelLight);
        p.Truss(V(86, 0), V(82, 62), deep: 7, Ramp.SteelLight);
        p.Truss(V(-88, 90), V(20, 90), deep: 7, Ramp.SteelLight);
        p.Truss(V(20, 90), V(82, 62), deep: 7, Ramp.SteelLight);
        // Two transformers, each with an oil tank, three insulators, cooling ribs and a warning sign.
        foreach (int x in (int[])[-46, 22])
        {
            p.Add(Pod(V(x + 22, 52), 9, 6, boxy: 3), Khaki.Brighter(.5f));
            for (int i = -1; i <= 1; i++)
            {
                Insulator(p, x + i * 11 - 3, 44, discs: 5);
                bool torn = (x, i) is (22, 1);
                if (!torn) p.Wire(V(x + i * 11 - 3, 59), V(x + i * 14, 86), Ramp.Rubber, Tone.Base, sag: 3);
            }
            p.Panel(p.Add(Chamfer(x - 24, 6, 50, 38, cut: 3), (x < 0 ? Khaki : Blue).Brighter(.5f), relief: 2),
                new(TileWide: 50, TileHigh: 32));
            p.Ribs(p.Add(Box(x - 28, 11, 24, 26), x < 0 ? Khaki : Blue, relief: 3), every: 3);
            p.Add(Poly(x + 4, 22, x + 11, 35, x + 18, 22), Yellow.Brighter(.5f));
            p.Mark(Box(x + 10, 24, 2, 6), Ramp.Rubber);
        }
        // The wire that has come off.
        p.Cable(V(30, 59), V(56, 30), sag: -6);
        p.Cable(V(56, 30), V(41, 12), sag: 4);
        p.Concrete(p.Add(Chamfer(-80, 0, 140, 6, cut: 2), Cement.Brighter(.5f)), new(TileWide: 35, TileHigh: 20));
        Age(p, Khaki, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -95, Crest: -76, Right: -40, High: 8), (44, 76, 95, 9));
    }

    /// <summary>
    /// A row of panels, the last of them torn off its post. The little machine that kept them clean stopped halfway.
    /// </summary>
    static void SolarField(Canvas c)
    {
        var posts = Blank(c, seed: 1);
        foreach (int x in (int[])[-62, -14, 34])
        {
            posts.Add(Poly(x - 9, 0, x - 2, 26, x + 2, 26, x + 9, 0).Less(Poly(x - 5, 0, x, 18, x + 5, 0)),
                Ramp.SteelDark.Brighter(1), relief: 2);
            posts.Add(Chamfer(x - 12, 0, 24, 5, cut: 2), Cement, relief: 2);
        }
        posts.Bar(r: 1.6f, Ramp.SteelDark, -78, 24, 44, 24);
        posts.Put(c);
        foreach (var (x, y, turn, panel) in ((int, int, float, int)[])
            [(-62, 34, 0, 1), (-14, 34, 0, 2), (34, 33, -0.05f, 3), (57, 12, -0.5f, 4)])
        {
            var p = new Piece(-24, -18, 48, 36, seed: panel);
            p.Add(Box(-23, -16, 46, 32), White.Darker(0.5f), relief: 2, bevel: 2);
            p.Masonry(p.Mark(Box(-21, -14, 42, 28), Blue.Darker(1)), new(TileWide: 7, TileHigh: 7, Staggered: false));
            foreach (var (left, low) in Piece.Cells(Box(-21, -14, 42, 28)))
                // Sand that has piled up on the glass.
                if (low + 14 < 12 * Noise.At(left * 0.12f, panel, seed: 5))
                    p.Coat(Box(left, low, 1, 1), Blue.Stained(Ramp.Dust).Brighter(0.5f));
            // A slanting streak of mirrored sky.
            p.Brighten(Poly(-16, -14, -4, 14, 3, 14, -9, -14), 0.5f);
            // The last two have lost a corner, and the second is cracked.
            if (panel > 2) p.Break(Bite(V(panel == 3 ? 20 : -18, 13), 13, 12, seed: panel));
            if (panel == 2) p.Crack(V(-19, 9), V(15, -9));
            p.Put(c, V(x, y), turn, slant: .3f);
        }
        var cleaner = new Piece(-12, -4, 24, 16, seed: 9);
        cleaner.Ribs(cleaner.Add(Box(-10, -2, 20, 4), Khaki, relief: 2), every: 2);
        cleaner.Add(Chamfer(-7, 1, 14, 7, cut: 3), Yellow, relief: 2);
        cleaner.Mark(Box(1, 4, 4, 2), Ramp.Deep);
        cleaner.Put(c, V(-30, 46));
        Piece.Bury(c, Ramp.Dust, (Left: -88, Crest: -60, Right: -24, High: 6), (28, 66, 90, 9));
    }

    static void RadarHut(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // The mast that carries the dish.
        Lookouts.Trestle(p, foot: 22, top: 8, high: 76, fields: 4, Ramp.Steel);
        p.Ribs(p.Add(Drum(-11, 74, 22, 8), Khaki.Brighter(.5f), relief: 2), every: 4);
        // The hut with door and window, and a barrel beside it.
        p.Panel(p.Add(Chamfer(-38, 0, 68, 34, cut: 5), Khaki.Brighter(.5f), relief: 3), new(TileWide: 23, TileHigh: 34));
        p.Recess(Chamfer(-30, 2, 14, 24, cut: 2), Ramp.Deep.Darker(.5f), deep: 3);
        p.Window(Box(-6, 16, 22, 8), Ramp.Glass);
        p.Ribs(p.Add(Drum(33, 0, 14, 20), Red.Brighter(.5f), relief: 2), every: 7, lying: true);
        Age(p, Khaki, Red, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -55, Crest: -38, Right: -8, High: 8), (10, 34, 55, 6));
    }

    static void RadarDish(Canvas c, int frame)
    {
        var p = new Piece(-55, 78, 110, 54);
        var (sin, cos) = MathF.SinCos((frame + .5f) * MathF.PI / 8);
        // Half the width of the turning dish, and x of the receiver in front of it.
        float half = 7 + 41 * MathF.Abs(cos), feed = sin * 28;
        p.Add(Drum(-3, 80, 6, 14), Ramp.Steel.Brighter(.5f));
        var dish = Pod(V(0, 106), half, 17, boxy: 2.8f).Flat();
        p.Add(dish, White.Brighter(.5f), bevel: 2);
        p.Recess(Pod(V(0, 106), half - 3, 14, boxy: 2.8f).Carved(q => q.X * q.X / half * .5f), White, () =>
            p.Masonry(dish, new(TileWide: half / 3.5f + 1, TileHigh: 7, Staggered: false)));
        p.Add(Rod(V(0, 88), V(feed, 100), 1).Or(Box(feed - 2, 99, 5, 6)), Red.Brighter(.5f));
        p.Put(c);
        if (frame is 0 or 4) c.Light(V(0, 125), radius: 1.5f, Ramp.Alarm, lightScale: .6f);
    }

    /// <summary>Middle of a lantern: 0 to 3 are the lower row, 4 to 6 the upper one.</summary>
    static Vector2 Lantern(int i) => V(-21 + i % 4 * 14, 158 + i / 4 * 17);

    static void Floodlight(Canvas c)
    {
        var p = Blank(c, seed: 3);
        Lookouts.Trestle(p, foot: 13, top: 5, high: 146, fields: 9, Ramp.SteelLight);
        // The frame with two rows of lanterns; some have lost their glass.
        p.Add(Box(-30, 148, 60, 38).Less(Box(-28, 150, 56, 15)).Less(Box(-28, 167, 56, 17)), Blue.Brighter(.5f));
        for (int i = 0; i < 7; i++)
        {
            p.AddSmooth(Ring(Lantern(i), 7, 4), White.Brighter(.5f), relief: 2);
            p.Recess(Ball(Lantern(i), 4.6f), (i % 3 == 0 ? Ramp.Deep : Ramp.Glass).Brighter(.5f), deep: 1);
        }
        // One lantern hangs by its cable.
        p.Cable(V(21, 182), V(30, 128), sag: 0);
        p.Add(Ball(V(29, 124), 4, 6), White.Brighter(.5f));
        p.Add(Box(-22, 143, 44, 3), Ramp.Steel.Brighter(.5f), relief: 3);
        p.Hatch(-7, 12, 14, 18, Yellow);
        Age(p, White, Blue, Ramp.SteelLight);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -35, Crest: -12, Right: 30, High: 8));
    }
}
