/*
 * Draws the props of a dried-up coast, pairing a still painter for the body with a live sheet for
 * the parts that move over it. A still painter builds a Piece back to front, so later shapes cover
 * earlier ones, and cuts or recolours it on the way. Only then does it lay the piece on the canvas
 * and add sand at its foot. The live painters share no data with the still ones. They agree only
 * through repeated coordinates, so moving a mast, rod or hole means moving its flag, line or drip
 * as well.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Joinery;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Boats, a pier and other things of a coast that has dried up.</summary>
static class Seaside
{
    /// <summary>
    /// Live positions are canvas positions, after any turn or shift that the still painter gives
    /// its piece. For the pier nothing is turned, so the line hangs from (100, 60), the very point
    /// where the rod's bar ends.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("boat", 150, 88, Launch),
        Live("boat", left: 13, low: 77, wide: 18, high: 12,
            (c, f) => Stir.Flag(c, f, V(14, 85), wide: 16, high: 6, Red.NoOutline, seed: 3)),
        Still("buoy", 70, 92, Buoy),
        Live("buoy", left: 12, low: 77, wide: 8, high: 8,
            (c, f) => Stir.Blink(c, f, V(16, 81), size: 2.6f, Ramp.Alarm, "11000000")),
        Still("pier", 210, 64, Pier),
        Live("pier", left: 92, low: 13, wide: 20, high: 49, (c, f) => Stir.Dangle(c, f, V(100, 60), length: 34, swing: 3, p =>
            p.Add(Poly(-3, 0, 2, 0, 2, -6, 7, -8, 7, -11, -3, -11), Khaki.Brighter(.5f)))),
        Still("sailboat", 120, 150, Yacht),
        Live("sailboat", left: -33, low: 48, wide: 72, high: 102, (c, f) =>
        {
            Stir.Flag(c, f, V(20, 146), wide: 18, high: 5, Red.NoOutline, seed: 2);
            // The sheet's rectangle has to hold the whole cloth: it hangs from 66 and is 18 high,
            // so it ends at 48, which is the sheet's low edge.
            Stir.Hang(c, f, V(-30, 66), wide: 7, high: 18, White.NoOutline, seed: 3);
        }),
        Still("lifeguard", 78, 96, Lifeguard),
        Live("lifeguard", left: 18, low: 83, wide: 19, high: 13,
            (c, f) => Stir.Flag(c, f, V(19, 93), wide: 17, high: 8, Yellow.NoOutline, seed: 5)),
        Still("diving", 100, 138, DivingTower),
        Live("diving", left: 3, low: 117, wide: 48, high: 17, (c, f) =>
        {
            // The springboard, and a bird on its tip.
            var tip = V(46, 122 + MathF.Round(Stir.Sway(f) * 1.6f));
            // The tip is rounded to whole pixels before the board and the bird use it, so both
            // move in the same steps. A sway of 1 gives 1.6, rounded to 2, and a tip at 124.
            c.Paint(Capsule(V(6, 123), tip, 1.3f), Blue.Brighter(1), Relief.None);
            Stir.Bird(c, tip + V(-4, 1), f);
        }),
        Still("stilthouse", 140, 120, StiltHouse),
        Live("stilthouse", left: 49, low: 65, wide: 14, high: 19, (c, f) =>
            Stir.Dangle(c, f, V(56, 82), length: 9, swing: 2, p => p.Light(V(0, -3), radius: 2, Ramp.Amber, lightScale: .5f))),
        Still("aquarium", 130, 84, Aquarium),
        Live("aquarium", left: -38, low: 8, wide: 102, high: 30, (c, f) =>
        {
            // The body keeps its height and shifts by whole pixels. The tail's two outer points
            // rise by one pixel on odd frames, from 31 and 25 to 32 and 26, while its root stays
            // at 28, which makes it flick.
            var fish = V(-24 + MathF.Round(Stir.Sway(f) * 3), 28);
            c.Paint(Ball(fish, 5, 3).Or(Poly(fish.X - 3, 28, fish.X - 9, 31 + f % 2, fish.X - 9, 25 + f % 2)),
                WoodRamps.MushroomCap.Brighter(1), Relief.None);
            c.Dot(fish.X + 2, 29, Ramp.Rubber, Tone.Shadow);
            // Bubbles start at 27 and rise 8, to 35, which keeps them just under the surface that
            // the still painter draws at 36.
            Stir.Bubbles(c, f, V(-14, 27), wide: 5, rise: 8, Ramp.Rim);
            Stir.Drip(c, f, V(61, 33), fall: 30);
        }),
    ];

    /// <summary>
    /// Centred on x, y in the piece's own coordinates, so the ring tilts with whatever it hangs on.
    /// Call it after drawing what lies behind it.
    /// </summary>
    static void LifeRing(Piece p, float x, float y)
    {
        var ring = p.AddSmooth(Ring(V(x, y), 6.4f, 3), White.Brighter(1), relief: 2);
        // Two crossed bars, cut down to the ring, leave four red patches: top, bottom, left and
        // right.
        p.Coat(Box(x - 2, y - 7, 4, 14).Or(Box(x - 7, y - 2, 14, 4)).And(ring), Red.Darker(.5f));
    }

    /// <summary>A motor boat.</summary>
    static void Launch(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // Mast and cabin.
        p.Bar(r: 1.5f, Board, 23, 30, 23, 83, 23, 46, 54, 62);
        p.Cord(Ramp.Steel, 70, 44, 23, 80, -24, 62);
        // The box reaches from 60 to 69 but the funnel ends at 66, so the dark band is its top six
        // pixels.
        p.Coat(p.Add(Drum(-48, 30, 10, 36), Yellow.Brighter(.5f)).And(Box(-50, 60, 20, 9)), Ramp.SteelDark);
        p.Boards(Poly(-34, 28, -33, 60, 2, 60, 0, 28), White, brighter: .5f, upright: true);
        foreach (int x in (int[])[-29, -14]) p.Window(Box(x, 46, 11, 9), Ramp.Glass, paneWidth: 20);
        p.Add(Chamfer(-38, 59, 45, 4, cut: 2), Red.Brighter(.5f), relief: 3);
        // The hull with its hole, ribs in it, and tyres as fenders.
        var hull = p.Boards(Poly(-68, 33, -20, 29, 30, 33, 72, 45, 62, 16, 44, -2, -50, -2, -64, 12).AsRoll(30, 50), Blue);
        p.Coat(hull.And(Box(-80, -4, 160, 16)), Red.Darker(.5f));
        // The hole takes whole tiles that the bite touches, which gives it stepped edges like
        // broken planks. Cutting it with the hull keeps those tiles from reaching past the
        // outline.
        p.Hollow(new Tiling(TileWide: 9, TileHigh: 5).Touching(Bite(V(22, 16), 15, 8, seed: 2)).And(hull), () =>
        {
            for (int x = 4; x < 44; x += 8) p.Bar(r: 1.4f, Board, x, 2, x + 3, 30);
        });
        // Follows the upper edge of the hull's outline point by point; change the two together.
        p.Bar(r: 1.7f, White, -68, 33, -20, 29, 30, 33, 71, 45);
        p.Stencil("12", 50, 27, size: 1, White.Brighter(1));
        foreach (int x in (int[])[-50, -12]) p.AddSmooth(Ring(V(x, 21), 5.5f, 2.4f), Ramp.Rubber.Brighter(1), relief: 2);
        LifeRing(p, -22, 38);
        // The turn moves the mast's top from (23, 83) to about (14, 85), where the live flag is
        // fixed. The sand goes straight onto the canvas afterwards, so it stays level and covers
        // the tilted foot.
        p.Weather().Put(c, V(0, 0), turn: .11f);
        HeapSandAt(c, Ramp.Dust, -46, 10, 40);
    }

    static void Buoy(Canvas c)
    {
        // Built upright around x = 0 and tilted only at the end. The bounds run from −8 to 92,
        // with room for the float's bottom at −4 and the cap's tip at 88.
        var p = new Piece(-34, -8, 68, 100, seed: 4);
        // The lattice with its lamp.
        p.Mark(new RoundBody((At: 40, Radius: 7), (44, 5), (51, 4), (54, 1)).Body, Yellow.Brighter(.5f));
        // The legs start at 28, below the float's top at 31, so that the float, added later, hides
        // their feet.
        p.Trestle(0, low: 28, high: 72, foot: 15, top: 6, Red);
        p.Stencil("7", -3, 57, size: 2, Ramp.Deep);
        p.Add(Drum(-10, 71, 20, 3).Or(Drum(-4, 73, 8, 10)).Or(Poly(-6, 83, 0, 88, 6, 83)), Ramp.Steel.Brighter(.5f));
        // The float, with mussels below its waterline.
        var hull = new RoundBody((At: -4, Radius: 8), (8, 23), (22, 26), (31, 16));
        p.Panel(p.AddSmooth(hull.Body, Red.Brighter(.5f), relief: 2), new(TileWide: 16, TileHigh: 40, Radius: 26));
        p.Coat(hull.Part(14, 22), White.Brighter(.5f));
        p.AddSmooth(hull.Part(11, 14, thicker: 2), Ramp.Rubber.Brighter(1), relief: 2);
        for (int i = 0; i < 14; i++) p.AddSmooth(Ball(V(-17 + i * 2.7f, 2 + Noise.Roll(i) * 8), 1.6f), DesertRamps.Bone);
        // Turn and shift together carry the lamp's (0, 80) to about (16, 81), where the live sheet
        // blinks.
        p.Weather().Put(c, V(-5, 4), turn: -.27f);
        HeapSandAt(c, Ramp.Dust, 14, -16);
    }

    /// <summary>An angler's rod still stands at its end, and has caught a boot.</summary>
    static void Pier(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // Posts, green up to the old waterline.
        for (int x = -58; x < 80; x += 33)
        {
            // Braces to the next post, but neither across the gap in the deck nor from the last post.
            if (x is not (-25 or 74)) p.Bar(r: 1.2f, Ramp.Soil, x, 8, x + 33, 34, x + 33, 8, x, 34);
            // Drawn after its braces to cover their near ends; the next post covers the far ones,
            // along with the upright stretch of bar between the two diagonals.
            p.Boards(Drum(x - 3, 0, 7, 46), Board, brighter: 0, upright: true);
            // The remainder keeps the sign of x, so the five posts from −58 to 74 give −2, −1, 0,
            // 1 and 2, and the green ends at heights 15 to 19.
            p.Coat(Box(x - 3, 0, 7, 17 + x % 4), Khaki.Darker(.5f));
            p.Ribs(p.Add(Drum(x - 4, 41, 9, 3), DesertRamps.Bone), every: 2, lying: true);
        }
        // The deck, whose end has broken down.
        p.Blocks(Box(-64, 33, 46, 5).Or(Box(2, 33, 82, 5)), Board, brighter: 1, wide: 7, high: 11);
        // Turned about a point near the deck's broken edge, so the far end drops from 35 to about
        // 6. The loose board below swings the other way, down into the gap.
        p.Blocks(Box(-104, 33, 46, 5).Turned(V(-62, 35), .75f), Board, brighter: 1, wide: 7, high: 200);
        p.Add(Box(-18, 33, 22, 4).Turned(V(-18, 35), -1.1f), Board.Brighter(.5f));
        // The angler's rod, his bucket, and a rope.
        p.Bar(r: .8f, Yellow, 64, 38, 84, 54, 100, 60);
        p.Add(Poly(50, 38, 48, 47, 58, 47, 56, 38).AsDrum(53, 5), Blue.Brighter(1));
        p.Cable(V(8, 44), V(41, 44), sag: 5, DesertRamps.Bone);
        LifeRing(p, -25, 24);
        p.PutInSand(c, -84, -8, 60);
    }

    static void Yacht(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The torn sail.
        var sail = p.Add(Poly(15, 138, 3, 62, -44, 66, -24, 92).Carved(q => MathF.Sin(q.X * .16f - q.Y * .1f) * 3),
            DesertRamps.Bone.Brighter(.5f), relief: 0);
        // Tiles far wider than the sail leave only level seams, 13 apart.
        p.Masonry(sail, new(TileWide: 200, TileHigh: 13));
        p.Coat(Poly(-40, 100, 30, 92, 30, 102, -40, 110), Red.Darker(.5f));
        p.Stencil("4", -2, 108, size: 2, Blue);
        // Tear the sail before adding ropes and boom: they cross the same area and would be torn
        // with it.
        p.Break(Poly(-46, 60, -30, 80, -24, 72, -16, 86, -12, 70, -8, 60));
        // Ropes, mast and boom.
        p.Cord(Ramp.Steel, -52, 48, -44, 66, 18, 142, 55, 36);
        // One bar through four points: along the boom to the mast, down to the mast's foot, then
        // up to its top. The point (4, 60) lies on the mast's line, so the way back up hides the
        // way down.
        p.Bar(r: 1.5f, Board, -44, 67, 4, 60, 1, 42, 19, 147);
        // The keel, and two poles that hold the boat up.
        p.Add(Poly(-16, 26, -20, 0, 0, 0, 14, 22), Ramp.Steel);
        p.Bar(r: 1.6f, Board, 40, 0, 30, 22);
        p.Bar(r: 1.6f, Board, -48, 0, -36, 32);
        // The cabin, and the hull.
        p.Add(Poly(-26, 42, -22, 52, 12, 47, 22, 37), Board.Brighter(1));
        foreach (int x in (int[])[-16, -6, 4]) p.Recess(Ball(V(x, 45 - x * .14f), 2.2f).Flat(), Ramp.Glass);
        var hull = p.Boards(Poly(-55, 48, 57, 35, 40, 22, 10, 17, -24, 22, -48, 34).AsRoll(40, 30), Patina);
        // The paint line falls 12 across the hull, nearly as much as the deck's 13, so the boat
        // looks heeled as a whole.
        p.Coat(Poly(-56, 36, 57, 24, 57, 0, -56, 0).And(hull), Red);
        p.Bar(r: 1.2f, Board, -55, 48, 57, 35);
        p.PutInSand(c, -10, 40);
    }

    static void Lifeguard(Canvas c)
    {
        var p = Blank(c, seed: 8);
        p.Bar(r: .9f, Ramp.SteelLight, 18, 70, 18, 95);
        p.Trestle(-4, low: 0, high: 42, foot: 25, top: 17, White);
        p.Ladder(22, 0, tall: 44, Board);
        // The cabin on its trestle.
        p.Stripe(p.Boards(Poly(-22, 44, -26, 74, 14, 76, 12, 44), White, brighter: 1, upright: true), Red, wide: 5);
        p.Hollow(Poly(-19, 58, -21, 70, 9, 71, 8, 58), () => p.Add(Pod(V(0, 60), 4, 2, boxy: 3), Ramp.SteelLight.Brighter(1)));
        p.Add(Poly(-33, 73, -28, 80, 18, 83, 25, 76), Blue.Brighter(.5f), relief: 4);
        p.Break(Bite(V(-32, 78), 8, 7, seed: 2));
        p.Boards(Box(-30, 40, 62, 4), Board, brighter: 1);
        p.Railing(V(13, 44), V(31, 44), White, tall: 10);
        // A life ring, and a surfboard that leans at the side.
        LifeRing(p, -18, 33);
        // The board leans, but its stripe is a level box cut to the board after the turn. Its
        // lower end reaches below 0, to be buried in the sand.
        p.Coat(p.AddSmooth(Ball(V(-31, 13), 4, 17).Turned(V(-31, 0), -.15f), Yellow.Brighter(.5f),
            relief: 2).And(Box(-40, 16, 20, 3)), Red);
        p.PutInSand(c, 4);
    }

    static void DivingTower(Canvas c)
    {
        var p = Blank(c, seed: 4);
        p.Ladder(-45, 0, tall: 124, Rusty);
        // The tower with its three platforms.
        var tower = Poly(-42, 0, -38, 60, -38, 121, 10, 121, 10, 118, -14, 110, -25, 96, -26, 84, 22, 84, 22, 81, -10, 73,
            -24, 60, -23, 46, 6, 46, 6, 38, -12, 34, -16, 0);
        p.PouredConcrete(tower, brighter: 1);
        foreach (var (y, end) in ((int, int)[])[(121, 4), (84, 18), (46, -4)])
        {
            // The strip is wider than the platforms; onlyOn limits the blue to concrete and spares
            // the ladder.
            p.Coat(Box(-44, y - 3, 70, 3), Blue.Brighter(.5f), onlyOn: Cement);
            // The top rail starts at the tower's left edge, the lower two at −24, where the shaft
            // leaves the platform free. The top one stops at 4, short of the springboard that the
            // live sheet starts at 6.
            p.Railing(V(y > 100 ? -38 : -24, y), V(end, y), White, tall: 10);
        }
        // A number, and the lowest platform, whose end has broken off.
        p.Stencil("10", -35, 104, size: 2, Red);
        p.Break(Bite(V(7, 42), 6, 8, seed: 1));
        HouseKit.Rebar(p, V(1, 44), V(12, -3), count: 3);
        // The empty basin with its ladder, and in it what has broken off.
        p.Blocks(Poly(-8, 0, -8, 14, 22, 14, 26, 8, 34, 14, 48, 14, 48, 0), Blue, brighter: 1, wide: 5, high: 5);
        p.Bar(r: 1, Ramp.SteelLight, 38, 2, 38, 21, 41, 23, 44, 21, 44, 14);
        p.PouredConcrete(Box(8, 2, 22, 6).Turned(V(18, 6), .6f));
        p.PutInSand(c, -28, 18);
    }

    static void StiltHouse(Canvas c)
    {
        var p = Blank(c, seed: 9);
        // Posts and braces, green up to the old waterline.
        p.Bar(r: 1.2f, Ramp.Soil, -44, 12, -14, 46, 18, 10, 44, 46);
        // Feet spread in proportion to x, so outer posts lean more: 44 stands on 49.3, but 16 on
        // 17.9.
        foreach (int x in (int[])[-44, -14, 16, 44]) p.Bar(r: 2.2f, Board, x * 1.12f, 0, x, 48);
        // Spans the full width, so it must come before the ladder and the boat, which also reach
        // below 20 and would turn green too.
        p.Coat(Box(-60, 0, 120, 20), Khaki.Darker(.5f));
        // The hut.
        p.Boards(Poly(-44, 50, -46, 88, 26, 88, 26, 50), Patina, brighter: .5f, upright: true);
        p.Window(Box(-36, 63, 16, 13), Ramp.WindowLight);
        p.Boards(Box(-19, 60, 7, 17).Turned(V(-19, 77), .25f), Red, brighter: .5f, upright: true);
        p.Hollow(Box(2, 50, 16, 29));
        p.Bar(r: 1.4f, Board, 48, 50, 48, 84);
        // The thatched roof.
        var thatch = p.Add(Poly(-60, 80, -36, 114, 20, 117, 62, 82, 20, 84, -20, 82).Carved(q => -q.X * q.X / 190 - q.Y * .3f),
            HeartRamps.Straw.Stained(Board).Brighter(.5f), relief: 5);
        p.Planks(thatch, new(TileWide: 3, TileHigh: 11));
        p.Hollow(Bite(V(14, 102), 12, 8, seed: 2), () => p.Bar(r: 1.2f, Board, 6, 90, 4, 114, 16, 114, 20, 90));
        p.Bar(r: 1.6f, Board, -42, 117, -36, 113, 20, 116, 27, 118);
        // Platform, ladder, and a boat tied to it.
        p.Boards(Box(-52, 46, 108, 5), Board, brighter: 1);
        p.Railing(V(26, 51), V(54, 51), Board, tall: 11);
        p.Ladder(30, 14, tall: 34, Board);
        p.Cord(DesertRamps.Bone, -50, 46, -64, 12);
        p.Boards(Poly(-68, 13, -26, 8, -6, 12, -16, -2, -58, -2).AsRoll(12, 20), Red);
        p.PutInSand(c, -16, 50);
    }

    /// <summary>A broken aquarium. It still holds water up to the hole, and one fish.</summary>
    static void Aquarium(Canvas c)
    {
        var p = Blank(c, seed: 7);
        // Runs past the glass at the top and right, so the pane is open there and not merely
        // pierced. Its lowest corner, (60, 34), also fixes where the frame starts and where the
        // live sheet drips.
        var hole = Poly(60, 80, 18, 80, 30, 62, 24, 54, 42, 50, 44, 40, 60, 34);
        // The glass, the water, and its surface.
        p.Mark(Box(-58, 16, 116, 60).Less(hole), Ramp.Shine.Darker(1));
        p.Mark(Box(-58, 16, 116, 20), Blue.Stained(Patina).Brighter(.5f));
        p.Wire(V(-57, 36), V(57, 36), HeartRamps.Shard, Tone.Lit);
        // A sunken castle, and weeds.
        foreach (var (x, top) in ((int, int)[])[(4, 52), (16, 42), (-7, 40)])
        {
            p.Blocks(Drum(x - 5, 16, 11, top - 16), Sandstone, brighter: .5f, wide: 5, high: 4);
            p.Add(Poly(x - 7, top, x, top + 10, x + 8, top).AsDrum(x, 7), Red.Brighter(.5f), relief: 2);
        }
        p.Hollow(Arch(4, 18, half: 3, high: 10));
        // Heights vary by remainder, which is negative for negative x: −48 gives 13, −40 gives 16
        // and 38 gives 19.
        foreach (int x in (int[])[-48, -40, 38]) p.Plant(x, 18, 16 + x % 5, Ramp.Leaf.Stained(Khaki));
        // Cracks and gleams in the glass, the frame and the base.
        foreach (var end in (Vector2[])[V(-6, 70), V(10, 60), V(28, 40)]) p.Wire(V(26, 56), end, HeartRamps.Shard, Tone.High);
        foreach (int x in (int[])[-50, -46]) p.Wire(V(x, 46), V(x + 22, 72), HeartRamps.Shard, tone: 3.5f);
        // One bar around the tank from the hole's lower corner to its upper edge, left open across
        // the hole; the last stretch, up to (34, 82), is bent out of line.
        p.Bar(r: 2, Ramp.Copper, 59, 34, 59, 16, -59, 16, -59, 77, 14, 77, 34, 82);
        p.Blocks(Chamfer(-63, 0, 126, 16, cut: 3), Blue, brighter: 0, wide: 9, high: 8);
        p.PutInSand(c, -40);
    }
}
