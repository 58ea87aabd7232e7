using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.PlatformPlan;

namespace Tarnwel.Art;

// What hangs under the deck: a tank, nacelles, the warlords' case, the shuttle's shaft, the rocket's pedestal.
static partial class SkyHarbour
{
    /// <summary>A ball wrapped in crumpled foil, with the strap that holds it.</summary>
    static void Tank(Piece p, int x)
    {
        var ball = p.AddSmooth(Ball(V(x, -31), 19), Foil, relief: 4);
        p.Brighten(ball.Less(Ball(V(x - 1, -29), 19)), .5f);
        foreach (var (cellX, cellY) in Piece.Cells(ball))
            if (Noise.At(cellX * .3f + cellY * .2f, cellY * .35f, seed: 4) is > .68f and var n)
                p.Brighten(Box(cellX, cellY, 1, 1), n > .85f ? .5f : -.5f);
        p.AddSmooth(Drum(x - 2, -51, 4, 46), BlueSteel.Brighter(1));
    }

    /// <summary>
    /// The case of the conveyor belt on which warlords are kept, with the chute up to the deck. The game paints what is in it.
    /// </summary>
    static void Armoury(Piece p)
    {
        p.HazardStripes(p.Add(Box(Chute - 14, -22, 28, 18), BlueSteel.Brighter(.5f), relief: 2), every: 6);
        p.Recess(Box(Chute - 10, -22, 21, 18), BlueSteel.Darker(1.5f));
        p.Panel(p.Add(Chamfer(640, -75, 140, 59, cut: 9, cutBelow: 9), Ramp.Teal, relief: 4, bevel: 2),
            new(TileWide: 35, TileHigh: 70));
        p.Add(Chamfer(648, -70, 124, 51, cut: 3, cutBelow: 3), Bronze.Brighter(.5f));
        p.Recess(Box(651, -67, 118, 45), BlueSteel.Darker(1.5f), () =>
        {
            for (int x = 655; x < 760; x += 22) p.Recess(Chamfer(x + 3, -63, 17, 37, cut: 4), Brine.Darker(1.5f));
        });
        foreach (int x in (int[])[644, 776])
            for (int y = -58; y < -26; y += 13) p.Light(V(x, y), radius: 1, Ramp.Cyan, lightScale: .1f);
    }

    /// <summary>The sleeve from which an engine slides.</summary>
    /// <param name="mouth">X of its open end, from which it reaches inwards: to the right if "way" is 1, to the left if −1.</param>
    static void Nacelle(Piece p, int mouth, int way)
    {
        (float At, float Radius)[] outline = [(0, 19), (24, 24), (80, 27), (170, 27), (205, 22), (222, 12)];
        var knots = outline.Select(knot => (At: mouth + way * knot.At, knot.Radius)).OrderBy(knot => knot.At);
        var hull = new RoundBody([.. knots]) { Axis = -28, Lying = true };
        float X(float inwards) => mouth + way * inwards;
        Form Ring(float a, float b, float thicker = 0) => hull.Part(Math.Min(X(a), X(b)), Math.Max(X(a), X(b)), thicker);
        // A fin that hangs below it, with a lamp at its lower end.
        p.Add(Poly(X(58), -50, X(30), -104, X(46), -104, X(128), -50), Red.Brighter(.5f), bevel: 2);
        p.Brighten(Poly(X(58), -50, X(30), -104, X(38), -104, X(76), -50), -.5f);
        p.Coat(Box(Math.Min(X(0), X(130)), -90, 130, 5), Enamel.Brighter(1), onlyOn: Red);
        p.Rivets(V(X(78), -57), V(X(44), -100), every: 5);
        p.Add(Capsule(V(X(18), -105), V(X(54), -105), 3), Enamel.Brighter(1));
        p.Light(V(X(16), -105), radius: 2, way > 0 ? Ramp.Alarm : Ramp.Green);
        // The hull with its plates, stripes and bands.
        p.AddRound(hull, Enamel.Brighter(1), relief: 4);
        for (int i = 0; i < 5; i++)
        {
            float from = Math.Min(X(60 + i * 32), X(92 + i * 32));
            p.PlateRing(hull, from, from + 32, i % 2 == 0 ? -.45f : -.7f, .45f);
        }
        p.Coat(Ring(28, 50).Or(Ring(54, 57)), Red.Darker(.5f));
        p.Ribs(p.Add(Ring(0, 20, .5f), BlueSteel.Brighter(.5f), relief: 2), every: 4, lying: true);
        p.AddSmooth(Ring(18, 23, 1.5f), Bronze.Brighter(.5f), relief: 2);
        p.AddSmooth(Ring(186, 194, 1.5f), BlueSteel.Brighter(.5f), relief: 2);
        if (way > 0) for (int x = 108; x < 180; x += 16) p.Porthole(V(X(x), -28), 3.5f);
        // An open panel with pipes behind it.
        p.Recess(Chamfer(X(140) - 36, -54, 72, 13, cut: 5), BlueSteel.Darker(1), () =>
        {
            foreach (int y in (int[])[-46, -51]) p.Pipe(r: 1.5f, Bronze, V(X(100), y), V(X(180), y));
        });
        p.Ribs(p.Add(Chamfer(X(160) - 20, -64, 40, 11, cut: 0, cutBelow: 4), BlueSteel.Brighter(1)), every: 3);
        p.Vent((int)X(76) - 9, -19, 18, 7);
        p.Stencil(way > 0 ? "1" : "2", (int)X(76) - 4, -39, size: 3, Ramp.Teal.Darker(1));
    }

    /// <summary>The lying drum through which the shuttle's shaft runs, with a shutter and the loader's screen.</summary>
    static void Bay(Piece p)
    {
        var hull = new RoundBody((At: 416, Radius: 14), (422, 25), (440, 32), (520, 32.5f), (604, 32), (622, 25), (628, 14))
        {
            Axis = -36, Lying = true,
        };
        p.AddRound(hull, Enamel.Brighter(1), relief: 4);
        p.Coat(hull.Stripe(-1, -.45f), Ramp.Teal.Brighter(.5f));
        for (int x = 436; x < 610; x += 34) p.PlateRing(hull, x, x + 34, .66f, -.7f);
        foreach (int x in (int[])[428, 610]) p.AddSmooth(hull.Part(x, x + 5, thicker: 1), BlueSteel.Brighter(.5f), relief: 2);
        // The shutter and the loader's screen.
        p.Add(Chamfer(440, -51, 30, 31, cut: 3, cutBelow: 3), BlueSteel.Brighter(.5f), relief: 2);
        Shutter(p, V(455, -48));
        p.Add(Chamfer(555, -45, 46, 26, cut: 2, cutBelow: 2), BlueSteel.Brighter(.5f), relief: 2);
        LoaderScreen.Plates(p, V(578, -42), open: 0);
        // The shaft: rings, two rails and arrows that point down.
        p.Recess(Box(Shaft - 31, -127, 62, 123), BlueSteel.Darker(1), deep: 4, () =>
        {
            p.Mark(Drum(Shaft - 31, -127, 62, 123).Carved(q => MathF.Pow(q.X - Shaft, 2) / 50), BlueSteel.Darker(.5f));
            for (int y = -120; y < 0; y += 18) p.AddSmooth(Drum(Shaft - 31, y, 62, 3), BlueSteel.Darker(.5f));
            foreach (int x in (int[])[Shaft - 22, Shaft + 19])
                p.Ribs(p.AddSmooth(Box(x, -127, 3, 123), BlueSteel.Brighter(1)), every: 2, lying: true);
            for (int i = 0; i < 4; i++)
                p.Mark(DownArrow(Shaft, -48 - i * 18), Ramp.Energy.Brighter(i * .5f - 1));
        });
        foreach (int s in (int[])[-1, 1]) ShaftWall(p, s);
    }

    /// <summary>An arrow that points down from (x, y), the middle of its upper edge.</summary>
    static Form DownArrow(float x, float y) => Poly(-8, 0, 0, -6, 8, 0, 8, -4, 0, -10, -8, -4).Moved(x, y);

    /// <summary>A plate with two arrows, shut in its niche.</summary>
    static void Shutter(Piece p, Vector2 foot) => p.Recess(Box(foot.X - 12, foot.Y, 24, 25), BlueSteel.Darker(1.5f), deep: 1,
        () =>
    {
        p.Add(Box(foot.X - 12, foot.Y, 24, 25), Enamel.Brighter(.5f));
        foreach (int y in (int[])[21, 13])
            p.Coat(DownArrow(foot.X, foot.Y + y), Red.Darker(.5f));
    });

    static void ShaftWall(Piece p, int side)
    {
        p.AddSmooth(Rod(V(Shaft + side * 70, -66), V(Shaft + side * 38, -112), 2), BlueSteel.Brighter(.5f));
        p.Add(SeedPod.Sided(side, 31, -4, 39, -4, 39, -116, 45, -124, 45, -134, 36, -144, 31, -136).Moved(Shaft, 0),
            BlueSteel.Brighter(1), relief: 3, bevel: 2);
        for (int y = -20; y > -120; y -= 18) p.Light(V(Shaft + side * 35, y), radius: 1, Ramp.Amber, lightScale: .2f);
    }

    static void Pedestal(Piece p)
    {
        var cone = new RoundBody((At: -84, Radius: 34), (-62, 52), (-40, 88), (-22, 134), (-12, 146)) { Axis = Pad };
        var core = new RoundBody((At: -116, Radius: 16), (-104, 25), (-84, 27)) { Axis = Pad };
        // The spike below, then the glowing core behind its bars.
        p.AddRound(new RoundBody((At: -145, Radius: .8f), (-132, 3), (-124, 12), (-116, 21)) { Axis = Pad },
            BlueSteel.Brighter(1.5f));
        p.Light(V(Pad, -98), radius: 1, Ramp.Energy, lightScale: 1.1f);
        p.AddRound(core, Ramp.Energy.Brighter(1));
        foreach (float share in (float[])[-.9f, -.4f, .4f, .9f])
            p.Mark(core.Stripe(share - .1f, share + .1f), BlueSteel.Brighter(.5f));
        p.Add(Drum(Pad - 24, -118, 48, 5), Bronze.Brighter(.5f), relief: 2);
        // The cone that carries the pad.
        p.AddRound(cone, BlueSteel.Brighter(1), relief: 4);
        foreach (float share in (float[])[-.82f, -.5f, -.17f, .17f, .5f, .82f])
            p.AddSmooth(cone.Stripe(share - .035f, share + .035f), Enamel.Brighter(1), relief: 2);
        p.Underlight(cone);
        p.Add(Drum(Pad - 39, -88, 78, 7), Bronze.Brighter(.5f), relief: 3);
        Gallery(p);
    }

    /// <summary>A ring of lit windows around the pedestal, from which one can look down at the planet.</summary>
    static void Gallery(Piece p)
    {
        var ring = new RoundBody((At: -54, Radius: 84), (-50, 90), (-38, 94), (-33, 92)) { Axis = Pad };
        p.AddRound(ring, Enamel.Brighter(1), relief: 5);
        p.Coat(ring.Part(-54, -49), Ramp.Teal.Brighter(.5f));
        p.Recess(ring.Part(-46, -38, thicker: -4).Flat(), Ramp.WindowLight.Brighter(.5f), () =>
        {
            p.Brighten(ring.Stripe(-.7f, .5f, from: -46, to: -42), .5f);
            for (int i = -8; i <= 8; i++)
                p.Mark(Box(Pad + MathF.Round(90 * MathF.Sin(i * .16f)), -46, 1, 8), BlueSteel.Darker(.5f));
        });
    }
}
