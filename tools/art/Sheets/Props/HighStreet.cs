/*
 * Draws the ruins of a high street and the things that still move on them. All pairs a still
 * drawing with a live one under the same name. The still one is a method that builds a Piece from
 * back to front and then puts it on the canvas; the live one is a lambda that gets the canvas and
 * a frame number f. The two share only coordinates, with y running up from the ground, so a shape
 * moved in one must be moved by hand in the other, and the live box must still hold the motion.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What stood along a high street: a diner, a kiosk, mailboxes, a market.</summary>
static class HighStreet
{
    /// <summary>Colours of the countdown before a film, on a dusty screen.</summary>
    static readonly Ramp Picture = Ramp.Lamp(0x8C8C94, 0xA4A4A8, 0xBCBCB8, 0x585864);

    public static readonly Sheet[] All =
    [
        Still("cafe", 176, 96, Diner),
        Live("cafe", left: -42, low: 84, wide: 22, high: 13, (c, f) =>
        {
            // Steam above the cup on the roof, in three shining tubes. The last one flickers.
            for (int i = 0; i < 3; i++)
                for (int y = 0; y < 11 && (i != 2 || f % 3 == 0); y++)
                    c.Dot(-39 + i * 8 + Stir.Sway(f, y * -.1f) * 1.5f, 85 + y, Ramp.Amber, Tone.Base);
        }),
        Still("kiosk", 88, 72, Kiosk),
        Live("kiosk", left: -9, low: 23, wide: 41, high: 15, (c, f) =>
        {
            Stir.Hang(c, f, V(22, 36), wide: 8, high: 13, White.NoOutline, seed: 2);
            Stir.Blink(c, f, V(-6, 34), size: 1.6f, Ramp.Amber, "11011101");
        }),
        Still("library", 88, 72, Bookcase),
        Live("library", left: 19, low: 12, wide: 24, high: 14, (c, f) =>
        {
            // An open book on the heap, whose page turns over.
            c.Paint(Poly(30, 14, 30, 16, 41, 17, 41, 15).Or(Poly(30, 14, 30, 16, 21, 17, 21, 15)), White.Brighter(1),
                Relief.None);
            // The page swings about the spine at (30, 16). Its angle runs from .2 radians at f =
            // 0, nearly flat to the right, to 2.86 at f = 7, nearly flat to the left. The tip
            // rises to 25 at most, under the box's top of 26.
            c.Line(V(30, 16), OnCircle(V(30, 16), 9, .2f + f * .38f), White.NoOutline, Tone.High, sag: -1);
        }),
        Still("market", 190, 76, Market),
        Live("market", left: -23, low: 55, wide: 93, high: 15, (c, f) =>
        {
            for (int i = 0; i < 7; i++)
            {
                // The sine follows the sagging string that Market draws: pin 0 is at y = 67.6, pin
                // 3 at 62.0 and pin 6 at 68.9. A new sag there needs new numbers here. The lowest
                // pennant, 7 high, just reaches the box's low edge at 55.
                var pin = V(-20 + i * 14, 70 - MathF.Sin(i * .45f + .3f) * 8);
                Stir.Hang(c, f, pin, wide: 5, high: 7, (i % 2 == 0 ? Yellow : Red).NoOutline, seed: i);
            }
        }),
        Still("mailbox", 74, 42, Mailboxes),
        Live("mailbox", left: 27, low: 18, wide: 11, high: 10,
            (c, f) => Stir.Flag(c, f, V(28, 25), wide: 9, high: 5, White.NoOutline, seed: 4)),
        Still("manhole", 60, 24, Manhole),
        Live("manhole", left: -7, low: 4, wide: 17, high: 26, (c, f) => Stir.Smoke(c, f, V(3, 6), rise: 22)),
        Still("drivein", 200, 120, DriveIn),
        Live("drivein", left: -67, low: 55, wide: 76, high: 54, (c, f) =>
        {
            Stir.Static(c, f, left: -66, low: 56, w: 74, h: 52, Picture);
            c.Paint(Ball(V(-40, 84), 15).Less(Ball(V(-40, 84), 13.5f)).Flat(), Picture.Brighter(2), Relief.None);
            // An eighth of a turn per frame brings the hand back to its start at f = 8. The minus
            // makes it run clockwise, as y points up.
            c.Line(V(-40, 84), OnCircle(V(-40, 84), 14, -f * MathF.Tau / 8), Picture, Tone.High);
        }),
    ];

    static void Diner(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // On the roof: a cup and saucer, and a chimney.
        p.Trestle(-31, low: 48, high: 60, foot: 12, top: 8, Rusty);
        p.AddSmooth(Ring(V(-13, 74), 7, 4), White.Brighter(.5f));
        // The box ends at y = 83 and cuts off the top of the ball, which leaves a cup with a flat
        // rim. The live steam starts at 85, just above it. The handle's ring goes in first so that
        // the cup hides its inner side.
        p.AddSmooth(Ball(V(-31, 82), 18, 21).And(Box(-60, 61, 60, 22)), White.Brighter(.5f));
        p.Coat(Box(-50, 74, 36, 4), Red);
        p.AddSmooth(Pod(V(-31, 61), 23, 2.4f, boxy: 2), Red.Brighter(.5f), relief: 2);
        p.Add(Drum(34, 48, 7, 16).Or(Poly(30, 63, 37, 68, 45, 63)), Ramp.Steel.Brighter(.5f));
        // The body of the diner with windows, a board over one of them, and a door.
        var car = p.Add(Pod(V(0, 22), 84, 30, boxy: 7).AsRoll(20, 70), White.Brighter(.5f), relief: 2);
        p.Ribs(car.And(Box(-90, 4, 180, 14)), every: 3, lying: true);
        p.Coat(Box(-90, 0, 180, 19), Patina, onlyOn: White);
        // The windows leave a gap from x = -20 to 14, where the door goes. The crooked board that
        // follows lies over the second one.
        foreach (int x in (int[])[-72, -44, 14]) p.Window(Chamfer(x, 24, 24, 15, cut: 3), Ramp.Glass, paneWidth: 12);
        p.Boards(Box(-47, 27, 30, 5).Turned(V(-32, 30), .3f), Board);
        p.Add(Box(-13, 0, 22, 41), Red.Brighter(.5f), relief: 2);
        p.Hollow(Box(-10, 0, 16, 38));
        // The torn end, with a counter inside and the wall's bare ribs.
        p.Hollow(Bite(V(68, 38), 25, 20, seed: 3).And(car), () =>
        {
            p.Add(Box(42, 25, 50, 3), Red.Brighter(.5f));
            for (int x = 50; x < 90; x += 11) p.Bar(r: 1.2f, Rusty, x, 20, x, 52);
        });
        // Hollow leaves an inside to look into, while Break takes the piece itself away. It comes
        // after the hole so that wall, counter and ribs all end at the same torn edge.
        p.Break(Bite(V(82, 52), 24, 17, seed: 5));
        p.Stripe(p.Add(Poly(-82, 41, -77, 49, 38, 49, 46, 36, 12, 41), White.Brighter(1), relief: 4), Red, wide: 7);
        p.Rubble(58, 84, size: 8, White);
        p.PutInSand(c, -66, 40);
    }

    static void Kiosk(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Drum, counter with papers, and a torn poster beside it.
        p.Panel(p.Add(Drum(-32, 0, 64, 48), Patina.Brighter(.5f)), new(TileWide: 16, TileHigh: 18, Radius: 32, Staggered: false));
        p.Hollow(Box(-20, 19, 36, 24), () => p.Tin(Poly(-20, 44, -20, 39, 16, 31, 16, 44), White, brighter: 0));
        // Heights run 6, 8, 6, 8, 6 and colours red, white, yellow, red, white. The papers stand
        // at y = 19, the top of the counter that is added next.
        for (int i = 0; i < 5; i++)
            p.Add(Box(-18 + i * 6, 19, 5, 6 + i % 2 * 2), (i % 3 == 0 ? Red : i == 2 ? Yellow : White).Brighter(.5f));
        p.Add(Box(-24, 16, 44, 3), Board.Brighter(1), relief: 3);
        p.Add(Poly(-30, 24, -30, 40, -24, 40, -23, 28), Yellow.Brighter(.5f));
        // The roof, and newspapers on the ground.
        p.Masonry(p.Mark(new RoundBody((At: 48, Radius: 36), (55, 24), (62, 9), (70, 1)).Body, Red.Brighter(.5f)),
            new(TileWide: 7, TileHigh: 4, Radius: 36));
        p.Add(Drum(-39, 46, 78, 4), White.Brighter(.5f), relief: 4);
        p.Break(Bite(V(36, 52), 12, 9, seed: 3));
        foreach (int y in (int[])[0, 5]) p.Ribs(p.Add(Box(28 - y / 2, y, 14, 5), White.Brighter(.5f)), every: 2, lying: true);
        p.PutInSand(c, -26);
    }

    static void Bookcase(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The shelves pick a cover with a hash times 6, so that factor must follow the length of
        // this array. The heap takes the first four by index.
        Ramp[] covers = [Red, Blue, Yellow, Khaki, White, Patina];
        // The case with three shelves, each with a last book that leans.
        p.Boards(Poly(-38, 0, -38, 56, -12, 68, 14, 56, 14, 0), Board, brighter: .5f, upright: true);
        p.Add(Ball(V(-12, 60), 3.4f), Yellow.Brighter(.5f));
        for (int shelf = 0; shelf < 3; shelf++)
        {
            // The product is taken before the remainder, so the shelves hold 11, 8 and 10 books.
            // Eleven books of width 4 fill the 44 exactly; on the others the last book leans into
            // free space.
            int bottom = 7 + shelf * 16, books = 11 - shelf * 3 % 5;
            p.Hollow(Box(-34, bottom, 44, 14), () =>
            {
                for (int i = 0; i < books; i++)
                {
                    var foot = V(-34 + i * 4, bottom);
                    p.Add(Box(foot.X, foot.Y, 4, 8 + Noise.Hash(i, shelf) * 4).Turned(foot, i == books - 1 ? -.5f : 0),
                        covers[(int)(Noise.Hash(i, shelf, seed: 2) * 6)], relief: 0);
                    p.Brighten(Box(foot.X + 1, foot.Y + 6, 2, 1), 1.5f);
                }
            });
        }
        // The roof, and a heap of books.
        p.Bar(r: 2.4f, Patina, -41, 55, -12, 69, 18, 55);
        for (int i = 0; i < 4; i++)
        {
            // The x offsets are 0, 2, 1 and 0, which makes the heap uneven. Books are 4 thick but
            // rise by 3.6, so no gap shows between them. The top ends at 14.8, where the live
            // sheet lays its open book.
            p.Add(Box(20 + i * 5 % 3, i * 3.6f, 19, 4), covers[i].Brighter(.5f));
            p.Mark(Box(23 + i * 5 % 3, i * 3.6f + 1, 16, 2), White.Brighter(1));
        }
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -30);
    }

    static void Market(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The string for the pennants.
        p.Wire(V(-30, 73), V(78, 72), Board, Tone.Shadow, sag: 9);
        p.Bar(r: 1.3f, Board, 82, 0, 78, 73);
        p.Bar(r: 1.3f, Board, -30, 40, -30, 74);
        // The last number, sunk, is how far the right end of a stall has dropped. It also picks
        // the goods: 0 gives four mushroom-coloured balls, 5 gives four jugs, and 26 gives none,
        // as the loop needs less than 10.
        foreach (var (x, paint, sunk) in ((int, Ramp, int)[])[(-62, Red, 0), (-2, Blue, 5), (58, Yellow, 26)])
        {
            p.Tin(Poly(x - 22, 0, x - 22, 46, x + 22, 46 - sunk, x + 22, 0), Board, brighter: -1);
            p.Bar(r: 1.4f, Board, x - 23, 0, x - 23, 48);
            p.Bar(r: 1.4f, Board, x + 23, 0, x + 23, 46 - sunk);
            void Jug(int at) =>
                p.AddSmooth(new RoundBody((At: 17, Radius: 2), (22, 4), (28, 1.5f), (31, 2.5f)) { Axis = at }.Body,
                    Sandstone.Brighter(.5f));

            // Goods on the counters, but for the stall that has sunk deepest.
            for (int i = 0; i < 4 && sunk < 10; i++)
                if (sunk == 0) p.AddSmooth(Ball(V(x - 14 + i * 9, 21), 5, 4.4f), WoodRamps.MushroomCap.Brighter(.5f));
                else Jug(x - 15 + i * 10);
            p.Boards(Box(x - 25, 0, 50, 18).Turned(V(x - 25, 0), -sunk * .008f), Board);
            var awning = Poly(x - 29, 44, x - 22, 58, x + 22, 58 - sunk, x + 29, 44 - sunk);
            // Eight scallops follow the slanting hem. For the yellow stall, with sunk = 26, the
            // first is centred at y = 42.4 and the last at 19.6. Their radius of 3.6 is half the
            // step, so neighbours just touch.
            for (int i = 0; i < 8; i++) awning = awning.Or(Ball(V(x - 25 + i * 7.2f, 44 - sunk * (i + .5f) / 8), 3.6f).Flat());
            p.Stripe(p.Add(awning, White.Brighter(1), relief: 5), paint, wide: 7);
        }
        p.Break(Poly(-6, 36, 1, 52, 6, 44, 12, 48, 13, 36).And(Box(-10, 43, 30, 20)));
        p.Crate(-40, 0, size: 14, Khaki);
        p.PutInSand(c, -78, 30, 74);
    }

    static void Mailboxes(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Posts, three boxes, a letter that looks out, and a yellow box that has come off.
        p.Bar(r: 2, Board, -22, 0, -24, 20);
        p.Bar(r: 2, Board, 16, 0, 19, 16);
        // The rail falls by 6 from left to right, and the feet of the boxes, at 22, 21 and 19, go
        // down with it. Tilt it differently and they float or sink.
        p.Bar(r: 1.6f, Board, -34, 22, 30, 16);
        foreach (var (x, y, tall, paint) in ((int, int, int, Ramp)[])
            [(-27, 22, 15, Red), (-11, 21, 19, Blue), (5, 19, 13, White)])
        {
            p.Add(Arch(x, y, half: 7, high: tall), paint.Brighter(.5f), relief: 2, bevel: 2);
            p.Recess(Box(x - 4, y + tall - 7, 8, 2), Ramp.Deep);
            p.Stencil($"{tall % 9}", x - 1, y + 1, size: 1, Ramp.Deep);
        }
        p.Add(Box(-14, 31, 6, 4).Turned(V(-11, 33), .3f), White.Brighter(1.5f));
        p.AddSmooth(Pod(V(22, 23), 8, 5, boxy: 4), Yellow.Brighter(.5f));
        p.Bar(r: .8f, Red, 18, 24, 18, 35, 22, 34, 18, 32);
        // Letters on the ground.
        for (int i = 0; i < 4; i++)
            p.Add(Box(-12 + i * 6, 0, 8, 4).Turned(V(-8 + i * 6, 2), i % 3 * .4f - .4f), White.Brighter(1));
        p.PutInSand(c, -26);
    }

    static void Manhole(Canvas c)
    {
        var p = Blank(c, seed: 2);
        // The lid, the rim with the hole, and a ladder out of it.
        var lid = p.Add(Ball(V(-19, 12), 9, 11).Turned(V(-19, 12), -.3f).Flat(), Rusty.Brighter(.5f), relief: 2, bevel: 2);
        p.Masonry(lid.And(Ball(V(-19, 12), 6, 8)), new(TileWide: 3, TileHigh: 3));
        p.PouredConcrete(Poly(-24, 0, -17, 7, 12, 7, 19, 0));
        p.Add(Ball(V(-3, 6), 13, 3.4f).Flat(), Ramp.Steel.Brighter(1));
        p.Recess(Ball(V(-3, 6.5f), 10.5f, 2.2f).Flat(), Ramp.Deep);
        // Whole-number division moves the rungs to x = -10, -9 and -8, a quarter of a unit per
        // unit of height. The rails lean by the same 4 in 16, and cover the ends of the rungs
        // because they come later.
        foreach (int y in (int[])[9, 13, 17]) p.AddSmooth(Box(-12 + y / 4, y, 8, 1), Yellow.Brighter(.5f));
        foreach (int x in (int[])[-12, -5]) p.Bar(r: .9f, Yellow, x + 1, 6, x + 5, 22);
        // A lantern, and a traffic cone.
        p.AddSmooth(Box(8, 7, 6, 2).Or(Box(9, 14, 4, 1)), Ramp.Steel.Brighter(1));
        p.Wire(V(9, 15), V(13, 15), Ramp.Steel, Tone.Lit, sag: -2);
        p.Coat(p.Add(Poly(15, 0, 15, 2, 18, 2, 21, 17, 23, 17, 26, 2, 29, 2, 29, 0).AsDrum(22, 6), Red.Brighter(1))
            .And(Box(10, 8, 30, 4)), White);
        // The light is thrown on the canvas and not on the piece, so the lantern has to be there
        // already.
        p.Put(c);
        c.Light(V(11, 11), radius: 2.2f, Ramp.Amber, lightScale: .4f);
    }

    static void DriveIn(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // What stands behind the screen.
        foreach (int x in (int[])[-56, -8, 40]) p.Trestle(x, low: 0, high: 112, foot: 9, top: 5, Rusty);
        foreach (int y in (int[])[62, 84, 106]) p.Bar(r: 1.2f, Rusty, -60, y, 56, y);
        // The screen, which has lost a corner.
        var screen = Blank(c, seed: 2);
        screen.Add(Chamfer(-72, 48, 128, 68, cut: 5), Blue, relief: 3, bevel: 2);
        screen.Plates(Box(-68, 53, 120, 58), White, brighter: .5f, wide: 20, high: 15);
        // The tiling repeats the 20 by 15 grid of the plates, so whole plates fall out and the
        // edge follows their seams; keep both sizes alike. Since the screen is a Piece of its own,
        // the cut spares the frame in p, which shows through the gap.
        screen.Break(new Tiling(TileWide: 20, TileHigh: 15).Touching(Bite(V(56, 104), 26, 26, seed: 4)));
        // Loudspeakers on posts.
        foreach (int x in (int[])[-84, -30]) p.Bar(r: 1, Ramp.Steel, x, 0, x, 17, x + 3, 17, x + 3, 14);
        // Somebody's aerial, two seats, and the open car.
        p.Bar(r: 1, Ramp.SteelLight, 44, 19, 50, 29);
        p.Add(Ball(V(70, 21), 4, 6).Or(Ball(V(60, 21), 4, 6)), Sandstone);
        p.Plates(Poly(18, 6, 19, 17, 46, 20, 74, 19, 97, 27, 95, 6).AsRoll(12, 16), Red, brighter: .5f, wide: 26, high: 40);
        p.Bar(r: .8f, Ramp.SteelLight, 20, 13, 94, 15);
        foreach (int x in (int[])[33, 80]) Tyre(p, x, 6, r: 7, White);
        // This goes down first so that the screen lies over its frame. The car and the aerial are
        // in p too, but they end near y = 30 and the screen starts at 48.
        p.PutInSand(c);
        screen.PutInSand(c, -60, 8, 92);
    }
}
