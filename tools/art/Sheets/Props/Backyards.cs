/*
 * Paints eight weathered props of a backyard, each as a still sheet and as a small live sheet of
 * the same name that is laid over it. A still painter takes a Piece from Blank, adds its parts
 * roughly from back to front, so that later ones hide the joints of earlier ones, and last puts
 * the piece on the canvas. Sand or tufts drawn on the canvas itself must follow that step. The
 * live painters get a frame number and draw only what moves, in the coordinates of the still
 * picture. No state is shared, so positions common to both pictures must be changed in both places
 * by hand.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What stood behind the houses: beehives, birdhouses, a coop, a clothes line …</summary>
static class Backyards
{
    /// <summary>
    /// Still and live sheets come in pairs, and the live rectangle must hold all that moves. The
    /// kennel's eyes, six pixels wide, start at x = -11 and go one pixel to the right every four
    /// frames, within a window from x = -12 to -3.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("apiary", 120, 48, Apiary),
        Live("apiary", left: -34, low: 18, wide: 70, high: 28,
            (c, f) => Stir.Motes(c, f, V(0, 32), wide: 84, high: 22, Ramp.Hazard.NoOutline, count: 12)),
        Still("birdhouses", 78, 104, Birdhouses),
        Live("birdhouses", left: 18, low: 54, wide: 18, high: 12, (c, f) => Stir.Bird(c, V(27, 57), f)),
        Still("coop", 98, 66, Coop),
        Live("coop", left: 18, low: -1, wide: 25, high: 21, TinHen),
        Still("doghouse", 60, 44, Kennel),
        Live("doghouse", left: -12, low: 10, wide: 9, high: 3, (c, f) =>
        {
            // Two eyes in the dark, which blink once.
            if (f != 6) c.ToneRows(V(-11 + f / 4, 11), Ramp.Amber, "43..43");
        }),
        Still("flowers", 90, 36, Flowerbed),
        Live("flowers", left: -39, low: 8, wide: 77, high: 29, Blossoms),
        Still("laundry", 140, 66, ClothesLine),
        Live("laundry", left: -53, low: 10, wide: 100, high: 47, Washing),
        Still("stove", 86, 112, Stove),
        Live("stove", left: -8, low: 26, wide: 18, high: 94, (c, f) =>
        {
            // The flame stands in the fire hole that Stove cuts at x = -3 from y = 26 up. The
            // window, 94 high from y = 26, reaches y = 120 to take in the smoke too.
            Stir.Flame(c, f, V(-3, 29), size: 5);
            // The chimney's cap ends at y = 95, so the smoke starts one pixel above it and rises
            // to about 118.
            Stir.Smoke(c, f, V(-3, 96), rise: 22);
        }),
        Still("workbench", 92, 48, Workbench),
        Live("workbench", left: -4, low: 18, wide: 17, high: 13, (c, f) => Stir.Sparks(c, f, V(3, 26))),
    ];

    static void Apiary(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Two hives of boxes, and one of straw on a tub.
        foreach (var (x, boxes, paint) in ((int, int, Ramp)[])[(-43, 2, Blue), (-12, 3, Yellow)])
        {
            p.Bar(r: 1.4f, Board, x - 9, 0, x - 7, 8, x + 7, 8, x + 9, 0);
            // Boxes are ten high and stand on legs that end at y = 8; every second one sits a
            // pixel askew. The roof's height follows from their number: with two boxes its eaves
            // are at 28 and its ridge at 36.
            for (int i = 0; i < boxes; i++) p.Boards(Box(x - 11 + i % 2, 8 + i * 10, 22, 10), i == 1 ? White : paint);
            p.Recess(Box(x - 5, 10, 10, 2), Ramp.Deep);
            p.Tin(Poly(x - 15, 8 + boxes * 10, x, 16 + boxes * 10, x + 15, 8 + boxes * 10), Red, brighter: 0);
        }
        p.Boards(Drum(8, 0, 20, 9), Board, brighter: 0, upright: true);
        // Six coils of straw, 3.4 apart but 4.8 high, so they overlap without gaps. The half width
        // shrinks with the square of i, from 12 through 10.8 to 4.5, which rounds the hive into a
        // dome.
        for (int i = 0; i < 6; i++)
            p.AddSmooth(Pod(V(18, 11 + i * 3.4f), 12 - i * i * .3f, 2.4f, boxy: 2.6f), HeartRamps.Straw.Brighter(.5f));
        p.Recess(Arch(18, 9, half: 2.5f, high: 6), Ramp.Deep);
        // A frame of honeycomb.
        p.Add(Box(34, -2, 20, 17).Turned(V(44, 6), -.4f), Patina.Brighter(.5f), relief: 2);
        // Turned about the same point and by the same angle as the frame, or the comb would sit
        // crooked in it.
        p.Recess(Box(37, 1, 14, 11).Turned(V(44, 6), -.4f), Yellow.Brighter(.5f),
            () => p.Masonry(Box(30, 0, 30, 20), new(TileWide: 3, TileHigh: 3)));
        p.PutInSand(c, 44);
        TuftsAt(c, seed: 3, -53, -27, 3);
    }

    /// <summary>
    /// The right branch passes y = 54.7 at x = 27, and with its thickness reaches about 56.5. The
    /// live bird sits there at y = 57, so the two must move together.
    /// </summary>
    static void Birdhouses(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Drawn first, so that the front of the lowest house covers the cord's left end.
        p.Cord(Board, -10, 28, -26, 30);
        // The dead tree, and five houses.
        p.Bar(r: 1.8f, WoodRamps.Rind, 0, 36, 12, 52, 34, 56);
        p.Bar(r: 2, WoodRamps.Rind, -2, 40, -18, 50, -23, 60);
        p.AddSmooth(Horn(V(2, -2), V(-8, 44), V(4, 84), 6, 2.4f), WoodRamps.Rind.Brighter(.5f));
        foreach (var (x, y, half, paint) in ((int, int, int, Ramp)[])
            [(4, 78, 9, Red), (-24, 58, 8, Blue), (15, 26, 7, Yellow), (-4, 47, 6, White), (-24, 16, 6, Patina)])
        {
            p.Boards(Poly(x - half + 1, y, x - half, y + 13, x, y + 20, x + half, y + 13, x + half - 1, y), paint, brighter: .5f,
                upright: true);
            p.Recess(Ball(V(x, y + 10), 2.7f).Flat(), Ramp.Deep);
            p.Add(Box(x - 1, y + 4, 3, 1), Board.Brighter(1.5f));
            // The roof juts out three pixels beyond the walls on both sides and lies one above
            // their peak: the house at (15, 26) has walls from 8 to 22 and a roof from 5 to 25.
            p.Bar(r: 1.5f, Rusty, x - half - 3, y + 12, x, y + 21, x + half + 3, y + 12);
        }
        p.Bar(r: 1.3f, Board, -24, 0, -24, 15);
        p.PutInSand(c, 6);
        TuftsAt(c, seed: 5, -30, 24);
    }

    static void Coop(Canvas c)
    {
        var p = Blank(c, seed: 8);
        // The run, fenced with wire.
        for (int x = 2; x < 44; x += 5) p.Wire(V(x, 0), V(x + 2, 27 - x * .2f), Ramp.Steel, Tone.Base);
        for (int y = 4; y < 22; y += 5) p.Wire(V(0, y + 3), V(45, y), Ramp.Steel, Tone.Base, sag: 1);
        // This rail falls from 28 to 20 just as the upright wires get shorter, and covers most of
        // their upper ends.
        p.Bar(r: 1.4f, Board, 0, 28, 46, 20, 44, 0);
        // The house on its legs, and the ramp.
        foreach (int x in (int[])[-38, -4]) p.Bar(r: 2, Board, x, 0, x, 20);
        p.Boards(Poly(-42, 18, -43, 44, -21, 60, 1, 44, 0, 18), Red, brighter: .5f, upright: true);
        p.Add(Box(-44, 16, 46, 3), White.Brighter(.5f), relief: 3);
        p.Hollow(Arch(-11, 19, half: 6, high: 17));
        p.Window(Ball(V(-29, 39), 4).Flat(), Ramp.Glass, paneWidth: 3);
        p.Break(Poly(-37, 19, -37, 30, -34, 27, -32, 31, -32, 19));
        p.Bar(r: 2.4f, White, -46, 43, -21, 62, 5, 43);
        // Must follow the doorway, as the ramp's upper edge at y = 20 overlaps the opening, which
        // begins at 19.
        p.Ribs(p.Add(Poly(-12, 20, -4, 20, 18, 0, 10, 0), Board.Brighter(1), relief: 2), every: 3, lying: true);
        p.PutInSand(c, -26);
    }

    /// <summary>A wind-up hen that pecks.</summary>
    static void TinHen(Canvas c, int frame)
    {
        // Two pecks: down in frames 2 and 3, up in 4, down again in 5. Neck, comb, beak and eye
        // are all placed from this point.
        var head = frame is 2 or 3 or 5 ? V(38, 3) : V(35, 15);
        // Feet, and the key that winds it up.
        c.Line(V(29, 0), V(29, 4), Ramp.Hazard.NoOutline, Tone.Base);
        c.Line(V(27, 12), V(27, 15), Wire, Tone.Lit);
        // The key seems to turn because its width changes: 1, 3, then 5 pixels, over and over.
        c.Line(V(27 - frame % 3, 15), V(27 + frame % 3, 15), Ramp.Hazard.NoOutline, Tone.Lit);
        // Painted after the feet and the key's shaft, whose ends it hides.
        c.Paint(Union(Ball(V(29, 8), 6, 4.4f), Capsule(V(32, 8), head, 2.6f, 2), Capsule(V(25, 8), V(21, 14), 3, 1)),
            White.Brighter(1), Relief.None);
        c.ToneRows(head + V(-1, 2), Red, "33");
        c.Dot(head.X + 2, head.Y - 1, Ramp.Hazard, Tone.Lit);
        c.Dot(head.X, head.Y, Ramp.Rubber, Tone.Shadow);
    }

    static void Kennel(Canvas c)
    {
        var p = Blank(c, seed: 2);
        p.Boards(Poly(-25, 0, -24, 24, -7, 37, 10, 23, 9, 0), Blue);
        p.Add(Arch(-8, 0, half: 10, high: 23), White.Brighter(.5f));
        // Two pixels smaller than the white arch, which leaves that much as a door frame. The live
        // eyes lie within this opening, x = -16 to 0.
        p.Hollow(Arch(-8, 0, half: 8, high: 21));
        p.Bar(r: 2.4f, Red, -27, 23, -7, 39, 14, 21);
        // A bone as its sign, the chain and the bowl.
        p.Add(Capsule(V(-11, 28), V(-3, 28), 1).Or(Box(-13, 26, 2, 4)).Or(Box(-3, 26, 2, 4)), White.Brighter(1.5f));
        p.Cable(V(8, 13), V(19, 2), sag: 4, Ramp.Steel);
        p.Add(Poly(16, 0, 18, 5, 27, 5, 29, 0).AsDrum(22, 7), Yellow.Brighter(.5f));
        p.PutInSand(c, -24);
    }

    static void Flowerbed(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // The plants come before the tyres, whose upper edges then hide their feet.
        foreach (var (x, y) in ((int, int)[])[(-29, 8), (-2, 16), (27, 8)]) p.Plant(x, y, size: 12, Ramp.Leaf.Stained(Khaki));
        // Old tyres, painted.
        foreach (var (x, y, paint) in ((int, int, Ramp)[])[(-29, 0, Yellow), (27, 0, White), (-1, 0, Blue), (-2, 8, Red)])
        {
            p.AddSmooth(Pod(V(x, y + 4), 14, 4.8f, boxy: 3.4f), paint.Brighter(.5f), relief: 2);
            // Six slanted treads, four pixels apart; the negative amount darkens them.
            for (int i = -11; i < 11; i += 4) p.Brighten(
                Poly(x + i, y + 1, x + i + 2, y + 4, x + i, y + 7, x + i + 1, y + 7, x + i + 3, y + 4, x + i + 1, y + 1),
                -1);
        }
        // Lists the four paints of the tyres; a tyre in another colour needs its ramp added here
        // to wear like them.
        p.Chip(amount: .5f, Ramp.Rubber, Yellow, White, Blue, Red);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, 36);
    }

    static void Blossoms(Canvas c, int frame)
    {
        // Flowers with an even "top" are white, the others red.
        foreach (var (x, low, top) in ((int, int, int)[])
            [(-35, 9, 20), (-25, 9, 25), (-8, 17, 29), (3, 17, 33), (24, 9, 23), (33, 9, 18)])
        {
            // Only the head sways while the foot stays in the tyre. Rounding keeps the petals,
            // stem and centre on the same whole pixels, and the x term shifts the sway along the
            // row.
            var head = Vector2.Round(V(x + Stir.Sway(frame, x * .02f) * 1.4f, top));
            c.Line(V(x, low), head, IslandsRamps.Reed, Tone.Base);
            // Moving a flower's top by one pixel therefore changes its colour: 20 is white, 23
            // red.
            c.ToneRows(head - V(2, 1), (top % 2 == 0 ? White : Ramp.RedCloth).NoOutline, ".4.3.", "43332", ".332.", ".2.2.");
            c.Dot(head.X, head.Y + 1, Ramp.Hazard.NoOutline, Tone.High);
        }
    }

    static void ClothesLine(Canvas c)
    {
        // Washing hangs its cloths at y = 55, 51 and 50 and the suit's collar at 50 to follow this
        // sag; a change here needs new heights there.
        var p = Blank(c, seed: 6);
        // The line, its posts, and a basket.
        p.Wire(V(-60, 60), V(58, 54), White, Tone.Shadow, sag: 7);
        p.Bar(r: 1.7f, Blue, -58, 0, -61, 61, -67, 61, -54, 62);
        p.Bar(r: 1.7f, Blue, 64, 0, 57, 55, 50, 53, 64, 57);
        p.Mark(Ball(V(36, 9), 9, 4), White.Brighter(1));
        p.Blocks(Poly(26, 0, 23, 10, 49, 10, 46, 0), HeartRamps.Straw, brighter: .5f, wide: 4, high: 3);
        p.PutInSand(c, -52, 60);
    }

    /// <summary>The washing: cloths, and a space suit among them.</summary>
    static void Washing(Canvas c, int frame)
    {
        Stir.Hang(c, frame, V(-50, 55), wide: 24, high: 32, White.NoOutline, seed: 1);
        Stir.Hang(c, frame, V(-21, 51), wide: 5, high: 11, Red.NoOutline, seed: 2);
        Stir.Hang(c, frame, V(28, 50), wide: 17, high: 20, Blue.NoOutline, seed: 4);
        float wind = Stir.Sway(frame) * 2.4f;
        var suit = new Piece(-20, 0, 50, 56);
        // The suit, whose middle is at x = 6: arms, legs, body and collar.
        foreach (int side in (int[])[-1, 1])
        {
            // The shoulder and elbow keep still and only the hand takes the wind. In the legs
            // below, the foot moves 1.6 times as far as the knee, so the suit swings from its top.
            suit.Bar(r: 2.4f, Yellow, 6 + side * 6, 47, 6 + side * 10, 41, 6 + side * 11 + wind, 32);
            suit.Bar(r: 3, Yellow, 6 + side * 3, 34, 6 + side * 4 + wind, 23, 6 + side * 4 + wind * 1.6f, 15);
        }
        suit.Mark(Pod(V(6, 41), 7, 9, boxy: 3), Yellow.Brighter(.5f));
        suit.Add(Box(3, 40, 6, 4), White.Brighter(1));
        suit.Add(Drum(1, 48, 10, 2), Ramp.Steel.Brighter(1));
        suit.Put(c);
    }

    static void Stove(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // A post, the chimney, and the white stove, with bricks where it has chipped.
        p.Bar(r: 2.4f, Ramp.Deep, 38, 0, 30, 38, 20, 62);
        p.Blocks(Box(-11, 60, 16, 32), Brick);
        p.Blocks(Box(-13, 90, 20, 5), Brick, brighter: 0);
        var body = p.Add(Poly(-36, 0, -36, 40, -24, 40, -24, 54, -12, 68, 6, 68, 18, 54, 18, 40, 24, 40, 24, 0),
            White.Brighter(.5f), relief: 3);
        // Cutting each scar to the body keeps bricks out of the air: the first reaches to about x
        // = 31, but the stove ends at 24.
        foreach (var scar in (Form[])[Bite(V(18, 14), 13, 13, seed: 2), Bite(V(-14, 62), 9, 7, seed: 4)])
            p.Recess(scar.And(body), Brick.Brighter(.5f), deep: 1, () => p.Masonry(scar, new(TileWide: 8, TileHigh: 4)));
        // Soot above the fire, the shelf and its painted tiles.
        p.Coat(Poly(-12, 38, -6, 56, -2, 48, 2, 58, 7, 38), Ramp.Soil);
        // Cut after the soot, whose lower edge at y = 38 vanishes in the hole, which goes up to
        // 43.
        p.Hollow(Arch(-3, 26, half: 11, high: 17));
        p.Add(Box(-38, 22, 64, 4), Board.Brighter(.5f), relief: 3);
        for (int x = -33; x < -17; x += 6) p.Coat(Poly(x, 33, x + 3, 37, x + 6, 33, x + 3, 29), Blue.Brighter(.5f));
        // Firewood, and a kettle.
        p.Hollow(Arch(-14, 0, half: 10, high: 16), () =>
        {
            // Four logs below and three above, the upper row two pixels further right: x = -21,
            // -16, -11, -6 at y = 3, then -19, -14, -9 at y = 7.
            for (int i = 0; i < 7; i++)
                p.Add(Ball(V(-21 + i % 4 * 5 + i / 4 * 2, 3 + i / 4 * 4), 2.4f).Flat(), Board.Brighter(1));
        });
        p.AddSmooth(Ball(V(-30, 44), 5, 4).Or(Box(-34, 47, 8, 2)), Ramp.SteelDark.Brighter(1));
        p.Rubble(22, 40, size: 6, Brick);
        p.Put(c);
        HeapSandAt(c, Ramp.Dust, -36);
    }

    /// <summary>A workbench with a robot's head that was being mended.</summary>
    static void Workbench(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // The board with tools on it.
        p.Boards(Poly(-36, 20, -36, 47, -8, 47, -6, 41, 2, 42, 6, 20), Khaki, brighter: 0, upright: true);
        p.Bar(r: 1, Ramp.SteelLight, -30, 28, -30, 39, -32, 42, -30, 39, -28, 42);
        p.Bar(r: 1, Yellow, -22, 29, -22, 41);
        p.Add(Box(-25, 40, 7, 3).Or(Poly(-15, 42, -10, 42, -12, 26, -15, 26)), Ramp.SteelLight.Brighter(1));
        // Legs, drawers and a crate.
        foreach (int x in (int[])[-38, 30]) p.Add(Box(x, 0, 4, 18), Board);
        p.Add(Box(-34, 1, 24, 16), Red, relief: 2);
        foreach (int y in (int[])[2, 9]) p.Hatch(-32, y, 20, 6);
        p.Crate(8, 0, size: 13, Board);
        // Its top at y = 22 covers the foot of the tool board and carries the robot's head and the
        // vice.
        p.Boards(Box(-42, 17, 80, 5), Board, brighter: 1);
        // The robot's head, and a vice.
        p.AddSmooth(Pod(V(14, 29), 9, 7, boxy: 3), White.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(10, 27, 11, 5, cut: 1, cutBelow: 1), Ramp.Deep);
        p.Dot(13, 29, Ramp.Cyan, Tone.Base);
        // The live sparks fly at (3, 26), close to this cable, and must move with it.
        p.Cable(V(6, 28), V(-4, 23), sag: 2, Red);
        p.Add(Box(31, 22, 10, 4).Or(Box(31, 26, 3, 5)).Or(Box(37, 26, 3, 5)), Blue.Brighter(.5f));
        p.Bar(r: .8f, Ramp.SteelLight, 40, 24, 44, 24, 44, 18);
        p.PutInSand(c, 30);
    }
}
