using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What the people of the desert made to live in it.</summary>
static class SandWorks
{
    public static readonly Sheet[] All =
    [
        Still("windmill", 110, 150, Windmill),
        Live("windmill", left: -55, low: 42, wide: 110, high: 108, Sails),
        Still("vaporator", 70, 130, Vaporator),
        Live("vaporator", left: -14, low: 4, wide: 28, high: 20, (c, f) =>
        {
            Stir.Blink(c, f, V(-5, 15), size: 1.6f, Ramp.Cyan);
            Stir.Blink(c, f, V(3, 15), size: 1.6f, Ramp.Green, "00111100");
        }),
        Still("sundial", 130, 88, Sundial),
        Live("sundial", left: 26, low: 80, wide: 24, high: 14, (c, f) => Stir.Bird(c, V(36, 84), f)),
        Still("bunker_scope", 150, 70, Lookout), JawTrap.Still,
    ];

    /// <summary>Ages a piece, puts it down, and heaps sand against its foot.</summary>
    /// <param name="paints">Colours that flake off and leave rust.</param>
    static void Finish(Canvas c, Piece p, params Ramp[] paints)
    {
        p.Chip(amount: .46f, Rusty, paints);
        p.Streak(amount: .4f, DesertRamps.Clay);
        p.Dust(amount: .3f, DesertRamps.Sand, splash: 9);
        p.Put(c);
        float half = c.Width / 2 - 2;
        Piece.Bury(c, DesertRamps.Sand, (Left: -half, Crest: -half * .5f, Right: 4, High: 10), (0, half * .6f, half, 7));
    }

    static void Windmill(Canvas c)
    {
        var (p, tins) = (Blank(c, seed: 5), new Tiling(TileWide: 14, TileHigh: 15, Radius: 27));
        // The tower, patched with tin of other colours.
        var tower = p.Add(Poly(-27, 0, -15, 92, 15, 92, 27, 0).AsDrum(x: 0, r: 27), Sandstone);
        foreach (var (x, y, paint) in ((int, int, Ramp)[])
            [(-12, 40, Blue), (8, 54, White), (14, 22, Red), (-6, 68, Khaki), (-18, 10, White)])
            p.Coat(tins.Touching(Box(x, y, 1, 1)), paint);
        p.Panel(tower, tins);
        // Door, gallery and cap.
        p.Recess(Chamfer(-7, 0, 15, 26, cut: 5), DesertRamps.Umber.Darker(1), deep: 3);
        p.Add(Box(-30, 46, 60, 3), Board.Brighter(.5f), relief: 4);
        p.Railing(V(-29, 49), V(28, 49), Board);
        p.Masonry(p.AddSmooth(new RoundBody((At: 90, Radius: 20), (104, 15), (114, 2)).Body, Patina.Brighter(.5f), relief: 4),
            new(TileWide: 8, TileHigh: 40, Radius: 20, Staggered: false));
        Finish(c, p, Blue, Red, White);
    }

    /// <summary>Four sails, so that a quarter of a turn closes the loop.</summary>
    static void Sails(Canvas c, int frame)
    {
        var p = new Piece(-54, -54, 108, 108);
        for (int i = 0; i < 4; i++)
        {
            float turn = -(i + frame / 8f) * MathF.PI / 2;
            p.Add(Poly(12, 0, 49, 0, 47, 14, 30, 12, 14, 8).Turned(default, turn), White.Brighter(1), relief: 0);
            p.Coat(Box(36, 0, 6, 16).Turned(default, turn), Red.Darker(.5f));
            p.Mark(Box(0, -1, 51, 2).Turned(default, turn), Board.Brighter(.5f));
        }
        p.PivotPin(default, 5);
        p.Put(c, V(0, 95));
    }

    static void Vaporator(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // An aerial, and nets on both sides that catch the dew.
        p.Mark(Drum(-1, 100, 2, 30), Ramp.SteelLight.Brighter(.5f));
        foreach (int side in (int[])[-1, 1])
        {
            p.Mark(Poly(side * 4, 108, side * 32, 118, side * 26, 98, side * 4, 84), Ramp.Shine);
            foreach (var tip in (Vector2[])[V(32, 118), V(26, 98)])
                p.Mark(Rod(V(0, tip.Y - 12), V(side * tip.X, tip.Y), .8f), Ramp.SteelLight.NoOutline);
        }
        // The pipe into the jug, the mast with its cooling fins, and the machine.
        p.Pipe(r: 1.5f, Ramp.Copper, V(6, 62), V(21, 62), V(21, 20));
        p.Panel(p.AddSmooth(new RoundBody((At: 24, Radius: 11), (60, 9), (76, 5), (108, 3)).Body, White.Brighter(.5f)),
            new(TileWide: 30, TileHigh: 18));
        for (int y = 44; y < 76; y += 5)
            p.AddSmooth(Pod(V(0, y), 15 - Math.Abs(y - 57) * .3f, 1.6f, boxy: 3), Ramp.Copper.Brighter(.5f), relief: 2);
        p.Panel(p.Add(Chamfer(-16, 0, 31, 27, cut: 5).AsDrum(x: 0, r: 24), Blue.Brighter(.5f), relief: 2),
            new(TileWide: 40, TileHigh: 27));
        p.Recess(Box(-9, 11, 16, 8), Ramp.Deep, deep: 1);
        p.AddSmooth(new RoundBody((At: 0, Radius: 4), (9, 7.5f), (16, 3), (19, 4)) { Axis = 22 }.Body, Brick.Brighter(.5f));
        Finish(c, p, White, Blue);
    }

    /// <summary>A sundial, whose ground has given way on the right, under the hours of the afternoon.</summary>
    static void Sundial(Canvas c)
    {
        var dial = Blank(c, seed: 8);
        // The stone disc with its hours.
        dial.Masonry(dial.Add(Drum(-58, -8, 116, 30), Sandstone.Darker(.5f)), new(TileWide: 18, TileHigh: 8, Radius: 58));
        dial.Add(Ball(V(0, 23), 60, 14).Flat(), DesertRamps.Bone, relief: 3, bevel: 2);
        dial.Brighten(Ball(V(0, 23), 52, 11).Less(Ball(V(0, 23), 50.5f, 10)), by: -1);
        for (int hour = 0; hour < 16; hour++)
        {
            // Each hour is a sixteenth of a turn, on a circle that is seen from low down.
            var way = V(MathF.Cos(hour * .393f), MathF.Sin(hour * .393f) * .21f);
            dial.Wire(V(0, 23) + way * 40, V(0, 23) + way * (hour % 4 == 0 ? 50 : 46), Brick, Tone.Shadow);
        }
        dial.Break(Bite(V(-58, 24), 11, 12, seed: 3));
        dial.Crack(V(-44, 20), V(-30, 2));
        dial.Dust(amount: .3f, DesertRamps.Sand, splash: 9);
        // The part that has sunk, behind the rest.
        var afternoon = dial.Break(Poly(26, -20, 22, 8, 27, 17, 21, 24, 27, 44, 90, 44, 90, -20));
        afternoon.Put(c, V(1, -4), turn: -.09f);

        dial.Put(c);
        var p = Blank(c, seed: 5);
        // The pointer, seen from an edge, with a round hole in it.
        p.Mark(Poly(-28, 21, 43, 84, 38, 64, 26, 49, 19, 21).Less(Ball(V(10, 38), 8)), Ramp.Copper.Darker(.5f));
        p.Add(Poly(-32, 22, 40, 85, 34, 66, 22, 50, 17, 22).Less(Ball(V(7, 38), 8)), Ramp.Copper.Brighter(.5f), relief: 4,
            bevel: 2);
        for (int x = -18; x < 16; x += 8) p.PivotPin(V(x, 25), 1.4f);
        p.Chip(amount: .75f, Patina, Ramp.Copper);
        p.Streak(amount: .7f, Patina, length: 16);
        Finish(c, p);
    }

    /// <summary>A lookout that held until a shell came through the roof. The white rag on its periscope is still there.</summary>
    static void Lookout(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The periscope with its rag, and a surfboard for the sand.
        p.Pipe(r: 3, Ramp.SteelLight, V(22, 30), V(22, 62), V(34, 62));
        p.Add(Ball(V(37, 62), 2, 4), Ramp.Glass.Brighter(.5f));
        p.Add(Poly(20, 58, 5, 56, 1, 49, 6, 50, 7, 44, 12, 49, 20, 51).Carved(q => MathF.Sin(q.X * .7f + q.Y * .3f)),
            White.Brighter(.5f), relief: 2);
        p.Add(Ball(V(-34, 46), 3.5f, 11).Turned(V(-26, 38), .35f).Flat(), Red.Brighter(.5f), relief: 2, bevel: 2);
        // The dome with its hatch, slit and ladder.
        p.Concrete(p.AddSmooth(Ball(V(0, -4), 67, 44), Cement.Brighter(.5f), relief: 2),
            new(TileWide: 26, TileHigh: 15, Radius: 66));
        p.Ribs(p.Add(Drum(-25, 36, 25, 6), Ramp.Steel.Brighter(.5f), relief: 3), every: 4);
        p.Recess(Chamfer(6, 17, 42, 8, cut: 2, cutBelow: 2), DesertRamps.Umber.Darker(1), deep: 3);
        p.Add(Poly(2, 25, 6, 29, 47, 27, 52, 23), Cement.Brighter(1), relief: 3);
        p.Ladder(-14, 4, tall: 33, Rusty);
        ShellHole(p, V(-38, 20));
        p.Stencil("6", 14, 5, size: 2, Red);
        // Sandbags.
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 4 - row; i++)
                p.AddSmooth(Pod(V(40 + i * 10 + row * 5, 3 + row * 5), 6, 3.4f, boxy: 2.6f),
                    Board.Brighter(.5f + (i + row) % 2 * .5f));
        Finish(c, p, Red);
        Piece.Bury(c, DesertRamps.Sand, (Left: -75, Crest: -58, Right: -22, High: 15));
    }

    /// <summary>The hole that a shell has left, with soot around it, iron in it, and cracks.</summary>
    static void ShellHole(Piece p, Vector2 at)
    {
        p.Coat(Bite(at, 17, 14, seed: 8), Cement.Stained(Ramp.Rubber));
        p.Recess(Bite(at, 10, 8, seed: 4), Ramp.Deep.Darker(.5f), deep: 3);
        HouseKit.Rebar(p, at + V(-7, -4), V(9, 5), count: 3);
        p.Crack(at + V(8, 4), at + V(20, 14));
        p.Crack(at + V(4, -6), at + V(12, -18));
    }
}
