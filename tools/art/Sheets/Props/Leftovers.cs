using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What people left behind in yards and fields.</summary>
static class Leftovers
{
    public static readonly Sheet[] All =
    [
        Still("haybales", 128, 56, Bales),
        Still("drums", 120, 58, c => Casks(c, size: 17, high: 28, Blue, White)),
        Still("barrels", 96, 48, c => Casks(c, size: 13, high: 22, Yellow, Khaki)),
        Live("barrels", left: 20, low: 0, wide: 28, high: 10, (c, f) =>
        {
            // What runs out of the barrel that has rolled off, with two bubbles.
            c.Paint(Pod(V(36, 1), 10, 2, boxy: 2), Ramp.Green.Darker(2), Relief.None);
            c.Dot(30 + f, 2 + f % 3, Ramp.Green, Tone.Lit);
            c.Dot(42 - f, 3 + (f + 1) % 3, Ramp.Green, Tone.High);
        }),
        Still("forklift", 92, 66, Forklift),
        Still("tirestack", 96, 70, Tyres),
        Still("well", 72, 70, Well),
        Live("well", left: -12, low: 22, wide: 24, high: 22, (c, f) =>
        {
            float x = Stir.Sway(f) * 1.6f;
            c.Line(V(0, 42), V(x, 33), Wire, Tone.Lit);
            c.Paint(Poly(x - 4, 25, x - 5, 33, x + 5, 33, x + 4, 25).AsDrum(x, 5), Ramp.SteelLight, Relief.Strong);
        }),
        Still("camp", 140, 58, Camp),
        Live("camp", left: 32, low: 2, wide: 26, high: 14, (c, f) => Stir.Flame(c, f, V(45, 4), size: 5)),
        Still("cairn", 62, 70, Cairn),
        Live("cairn", left: -6, low: 58, wide: 30, high: 14,
            (c, f) => Stir.Flag(c, f, V(1, 68), wide: 18, high: 6, Ramp.RedCloth, seed: 4)),
    ];

    static void Bales(Canvas c)
    {
        var p = Blank(c, seed: 2);
        var hay = Yellow.Stained(Board);
        // Three rolls of hay from the end, wound to a spiral, and one from the side, with a fork stuck in it.
        const float LayerThick = 4.5f;   // pixels from one winding to the next
        foreach (var at in (Vector2[])[V(-42, 14), V(-9, 14), V(-25, 39)])
        {
            float Winding(Vector2 q) => (q - at).Length() + MathF.Atan2(q.Y - at.Y, q.X - at.X) * LayerThick / MathF.Tau;
            p.Add(Ball(at, 17, 16).Carved(q => MathF.Abs(MathF.Sin(Winding(q) * MathF.PI / LayerThick)) * 1.1f),
                hay.Brighter(.5f), relief: 3);
        }
        p.Planks(p.Add(Pod(V(34, 13), 22, 15, boxy: 5).AsRoll(13, 18), hay.Brighter(.5f), relief: 2),
            new(TileWide: 9, TileHigh: 2));
        foreach (int x in (int[])[24, 42]) p.Mark(Box(x, 0, 1, 28), Red);
        p.Add(Rod(V(34, 26), V(48, 54), 1), Board.Brighter(.5f));
        p.Put(c);
        Piece.Bury(c, hay, (Left: -64, Crest: -50, Right: -10, High: 5), (-4, 14, 64, 6));
        TuftsAt(c, seed: 3, -56, 58);
    }

    /// <summary>A stack of barrels: three below, two on them, and one that has rolled off.</summary>
    /// <param name="size">Pixels from one barrel's middle to the next one's are 1.4 times this; a barrel is nearly as wide.</param>
    /// <param name="high">Height of one barrel.</param>
    static void Casks(Canvas c, int size, int high, Ramp most, Ramp other)
    {
        var p = Blank(c, seed: size);
        float step = size * 1.4f, r = size * .68f;
        for (int i = 0; i < 5; i++)
        {
            float x = (i % 3 - 1.7f + i / 3 * .5f) * step, y = i / 3 * high;
            var paint = i % 3 == 1 ? other : most;
            p.AddSmooth(Drum(x - r, y, 2 * r, high), paint.Brighter(.5f), relief: 2);
            // Its hoops, and a red diamond on every other barrel.
            foreach (float share in (float[])[0, .32f, .64f, .94f])
                p.AddSmooth(Drum(x - r - .6f, y + high * share, 2 * r + 1.2f, 1.6f), paint.Brighter(.5f));
            if (i % 2 == 0)
                p.Coat(Poly(x - 4, y + high / 2f, x, y + high / 2f + 4, x + 4, y + high / 2f, x, y + high / 2f - 4),
                    Red.Darker(.5f));
        }
        // The one that has rolled off, and its dark mouth.
        p.Ribs(p.Add(Rod(V(step * .9f, r), V(step * .9f + high * .8f, r - 1), r), most, relief: 2), high / 3);
        p.Add(Ball(V(step * .9f + high * .8f, r - 1), 3, r).Flat(), Ramp.Deep);
        Age(p, most, other);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -size * 3.4f, Crest: -size * 2, Right: 0, High: 7));
    }

    static void Forklift(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Seat, and the cage above the driver.
        p.Add(Chamfer(-24, 26, 5, 15, cut: 2).Or(Box(-24, 26, 13, 4)), Board);
        p.Pipe(r: 1.3f, Ramp.Steel, V(-28, 26), V(-27, 54), V(0, 54), V(10, 26));
        // The body with its counterweight.
        var body = p.Add(Poly(-42, 7, -44, 24, -38, 31, -26, 31, -25, 25, -6, 25, -3, 16, 3, 16, 6, 28, 15, 25, 15, 7),
            Red.Brighter(.5f), relief: 2, bevel: 2);
        p.Panel(body, new(TileWide: 22, TileHigh: 40));
        p.HazardStripes(Box(-44, 9, 10, 8), every: 6);
        // The mast, and the fork with a crate on it.
        p.Ribs(p.Add(Box(16, 2, 6, 62), Ramp.Steel.Brighter(.5f), relief: 2), every: 3);
        p.Add(Box(22, 30, 23, 2).Or(Box(22, 30, 2, 15)), Ramp.SteelLight.Brighter(.5f));
        p.Planks(p.Add(Box(25, 32, 18, 15), Board.Brighter(.5f)), new(TileWide: 30, TileHigh: 5));
        foreach (int x in (int[])[-27, 6]) Tyre(p, x, 8, r: 9, White);
        Age(p, Red, Ramp.Steel);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -46, Crest: -32, Right: -4, High: 7), (6, 26, 46, 6));
    }

    static void Tyres(Canvas c)
    {
        var p = Blank(c, seed: 3);
        foreach (var (x, layer) in ((int, int)[])
            [(-28, 0), (5, 0), (-26, 1), (3, 1), (-28, 2), (6, 2), (-12, 3), (-9, 4), (-13, 5)])
        {
            // The tyre at x = -26 is painted white, the one in layer 4 red.
            var rubber = x == -26 ? White : layer == 4 ? Red : Ramp.SteelDark;
            p.AddSmooth(Pod(V(x, 5.5f + layer * 11), 17, 6, boxy: 3.4f), rubber.Brighter(.5f), relief: 2);
            p.Masonry(Box(x - 15, 2 + layer * 11, 30, 7), new(TileWide: 4, TileHigh: 4));
        }
        p.AddSmooth(Ring(V(33, 13), 14, 7), Ramp.SteelDark.Brighter(.5f), relief: 3);
        p.Dust(amount: .35f, Ramp.Dust, splash: 8);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -48, Crest: -32, Right: 6, High: 7));
        TuftsAt(c, seed: 3, 18, 33);
    }

    static void Well(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Posts, the windlass and its crank.
        foreach (int x in (int[])[-22, 18])
            p.Planks(p.Add(Box(x, 18, 4, 36), Board.Brighter(.5f)), new(TileWide: 9, TileHigh: 90));
        p.Ribs(p.Add(Rod(V(-18, 43), V(18, 43), 3), Board.Brighter(.5f)), every: 3);
        p.Pipe(r: .9f, Ramp.Steel, V(22, 43), V(27, 43), V(27, 35), V(33, 35));
        // The ring of stones.
        p.Masonry(p.Add(Drum(-25, 0, 50, 20), Cement.Brighter(.5f)), new(TileWide: 9, TileHigh: 5, Radius: 25));
        p.Masonry(p.Add(Drum(-27, 19, 54, 4), Cement.Brighter(1), relief: 3), new(TileWide: 12, TileHigh: 9, Radius: 27));
        // The tiled roof, with a hole in it.
        p.Masonry(p.Add(Poly(-33, 50, -22, 67, 22, 67, 33, 50), Red.Brighter(.5f), relief: 4), new(TileWide: 6, TileHigh: 4));
        p.Break(new Tiling(TileWide: 6, TileHigh: 4).Touching(Bite(V(26, 64), 7, 5)));
        Age(p, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -36, Crest: -24, Right: 0, High: 6));
    }

    static void Camp(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // The tent: guy ropes, a patched side, the open front and its pole.
        p.Wire(V(-54, 46), V(-69, 0), Board, tone: 1.5f);
        p.Wire(V(-6, 50), V(34, 0), Board, tone: 1.5f);
        var side = Poly(-54, 46, -30, 42, -6, 50, -24, 0, -64, 0);
        p.Add(side.Carved(q => MathF.Sin((q.X + q.Y * -.3f) * .3f) * (50 - q.Y) / 40), Khaki.Brighter(.5f));
        p.Add(Box(-50, 16, 10, 9), Red, relief: 0);
        p.Add(Poly(-26, 0, -6, 50, 22, 0), Khaki.Brighter(1), relief: 0);
        p.Recess(Poly(-17, 0, -12, 16, -6, 40, 2, 14, 12, 0), Ramp.Deep.Darker(.5f));
        p.Add(Box(-7, 0, 2, 55), Board.Brighter(.5f));
        // A pot on a tripod above the fireplace.
        foreach (int foot in (int[])[32, 58]) p.Add(Rod(V(foot, 0), V(45, 34), 1), Board.Brighter(.5f));
        p.Wire(V(45, 32), V(45, 22), Ramp.Steel, Tone.Shadow);
        p.Mark(Pod(V(45, 19), 5, 4, boxy: 3), Ramp.Steel.Brighter(.5f));
        p.Rubble(36, 56, size: 4, Ramp.Rock);
        // A canister.
        p.Add(Chamfer(58, 0, 10, 14, cut: 3), Blue.Brighter(.5f));
        p.Dust(amount: .2f, Ramp.Dust, splash: 8);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -70, Crest: -52, Right: -20, High: 7));
    }

    static void Cairn(Canvas c)
    {
        var p = Blank(c, seed: 9);
        p.Mark(Box(0, 40, 1, 29), Board.Brighter(.5f));
        for (int course = 0; course < 7; course++)
        {
            int stones = 3 - (course + 1) / 3;
            float half = 26 - course * 3.2f, each = half / stones;
            for (int i = 0; i < stones; i++)
            {
                var stone = Bite(V(-half + each * (2 * i + 1), 4 + course * 7), each * 1.2f, 5.6f, seed: course * 3 + i);
                p.Add(stone, ((course + i) % 3 == 0 ? Sandstone : (course + i) % 3 == 1 ? Cement : Ramp.Rock).Brighter(.5f),
                    relief: 2, bevel: 2);
            }
        }
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -31, Crest: -18, Right: 4, High: 5));
        TuftsAt(c, seed: 2, 24);
    }
}
