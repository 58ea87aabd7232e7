/*
 * Paints the things left in the forest and lists them in All as a still picture, joined for some
 * names by a Live part that redraws whatever moves from a frame number. Still painters mostly
 * build a Piece, layer shapes on it from back to front, put it on the canvas, and then add grass
 * straight on the canvas so that it covers the feet. The two parts of a prop are painted apart, so
 * their positions must agree: Caps, RopeTop and Axle are shared for that, while other pairs repeat
 * the same numbers by hand.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What holidaymakers have left in the forest.</summary>
static class WoodsRelics
{
    /// <summary>The glowing mushrooms: where they stand, how high they are, and half the width of their caps.</summary>
    static readonly (int X, int High, int Cap)[] Caps = [(-21, 12, 6), (13, 19, 7), (-10, 22, 8), (24, 9, 4), (2, 11, 6)];

    /// <summary>Where the rope of the tyre hangs from its bough, and the axle of the swingboat.</summary>
    static readonly Vector2 RopeTop = V(9, 62), Axle = V(0, 58);

    /// <summary>
    /// A Live entry has the name of the Still entry it belongs to. Both use the same coordinates,
    /// with x = 0 in the middle and y = 0 at the ground, so moving something in one often means
    /// moving it in the other.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Still("stump", 52, 34, Stump),
        Still("glowcaps", 58, 34, Glowcaps),
        Live("glowcaps", left: -30, low: 4, wide: 62, high: 30, (c, f) =>
        {
            // Uses the same Caps as Glowcaps, so a mushroom that is moved there keeps its spots.
            // The position x shifts the phase, so the mushrooms don't breathe in step.
            foreach (var (x, high, cap) in Caps)
            {
                // Three spots on each cap, which glow and fade.
                float breath = Stir.Sway(f, x * .04f);
                // The i * .3f lets the right spot light first and go out last. With breath at -.2
                // the sums are -.5, -.2 and .1, so only the right spot is bright.
                for (int i = -1; i <= 1; i++)
                    c.Dot(x + i * cap * .55f, high + 2 - Math.Abs(i), Ramp.Cyan, breath + i * .3f > 0 ? Tone.High : Tone.Base);
                // Only the caps wider than 6, those at 13 and -10, cast light around them.
                if (cap > 6) c.Light(V(x, high - 2), radius: 1.5f, Ramp.Cyan, lightScale: .35f, .7f + .3f * breath);
            }
        }),
        Still("tipi", 68, 60, Hut),
        Still("pullup", 60, 48, Bars),
        Still("climbdome", 66, 30, Dome),
        Still("easel", 38, 27, Easel),
        Still("feeder", 40, 46, Feeder),
        Still("garland", 120, 60, Picnic),
        Live("garland", left: -56, low: 26, wide: 114, high: 30, (c, f) =>
        {
            // The bulbs hang on the cable that Picnic paints. The eighth is broken.
            for (int i = 1; i < 12; i++)
            {
                // Must follow the Cable call in Picnic: the same ends, and 48 is four times its
                // sag of 12. Bulb 6 has t = .5 and hangs at (-.5, 40), which is 12 below the 52 at
                // the ends; 52 itself is 2 below the cable.
                float t = i / 12f;
                Ramp ramp = (i % 3) switch { 0 => Ramp.Amber, 1 => Ramp.Cyan, _ => Ramp.Green };
                var at = V(-56 + t * 111, 52 - 48 * t * (1 - t));
                // The dark bulbs move one place to the left every two frames: 4 and 8 at frame 0,
                // then 3, 7 and 11 at frame 2. The pattern repeats after 8 frames.
                if ((i + f / 2) % 4 != 0 && i != 8) c.Light(at, radius: 1.6f, ramp, lightScale: .5f);
                else c.Paint(Ball(at, 1.5f), Ramp.Steel, Relief.None);
            }
        }),
        Still("hammock", 92, 40, c => Trunks(c, apart: 42, high: 36)),
        Live("hammock", left: -44, low: 4, wide: 88, high: 32, Hammock),
        Still("tireswing", 56, 70, SwingTree),
        Live("tireswing", left: -12, low: 4, wide: 40, high: 60, (c, f) =>
        {
            // Rounded, so that the tyre moves by whole pixels and its ribs keep their shape. Only
            // x changes; the hub stays at height 15.
            float aside = MathF.Round(Stir.Sway(f) * 5);
            var hub = V(RopeTop.X + aside, 15);
            // The rope ends 9 above the hub, just inside the tyre's outer radius of 9.5, and the
            // tyre is put over it afterwards.
            c.Line(RopeTop, hub + V(0, 9), Board, Tone.Lit);
            var p = new Piece(-12, -12, 24, 24, seed: 3);
            p.Ribs(p.AddSmooth(Ring(default, 9.5f, 4.6f), Ramp.Rubber.Brighter(1.5f), relief: 2), every: 3);
            p.Put(c, hub);
        }),
        Still("sweep", 84, 30, Trestle),
        Live("sweep", left: -42, low: 2, wide: 84, high: 40, (c, f) =>
        {
            // The board of a seesaw, with painted seats and handles.
            var p = new Piece(-42, -8, 84, 24, seed: 4);
            p.Planks(p.Add(Box(-39, 0, 78, 4), Board.Brighter(1), relief: 2), new(TileWide: 22, TileHigh: 9));
            foreach (int side in (int[])[-1, 1])
            {
                // The seats run from 25 to 39 on each side, flush with the ends of the board.
                p.Coat(Box(side * 32 - 7, 0, 14, 4), (side < 0 ? Red : Blue).Brighter(.5f));
                p.Bar(r: 1, Ramp.SteelLight, side * 22, 3, side * 22, 9, side * 22 + 3, 9);
            }
            // Added before Put, so that the hand tilts along with the board and its handle.
            LastHold(p);
            // The piece is drawn around its own origin, which lands here one pixel above the pin
            // at (0, 14) in Trestle.
            p.Put(c, V(0, 15), Stir.Sway(f) * .15f);
        }),
        Still("swingboat", 80, 66, BoatFrame),
        Live("swingboat", left: -44, low: 3, wide: 88, high: 57, (c, f) =>
        {
            // Drawn with the axle at the origin, so everything hangs at negative heights and
            // swings around Axle. At rest the keel is at 58 - 50 = 8 above the ground.
            var p = new Piece(-34, -58, 68, 62, seed: 5);
            foreach (int side in (int[])[-1, 1]) p.Bar(r: 1, Ramp.SteelLight, 0, 0, side * 17, -36);
            var hull = Poly(-30, -32, -17, -50, 17, -50, 30, -32, 19, -37, -19, -37);
            p.Planks(p.Add(hull, Red.Brighter(.5f), relief: 3), new(TileWide: 50, TileHigh: 4));
            p.Coat(Box(-30, -42, 60, 3).And(hull), White.Brighter(.5f));
            p.AddSmooth(Ball(V(-29, -31), 2.6f).Or(Ball(V(29, -31), 2.6f)), Yellow.Brighter(1), relief: 2);
            p.Chip(amount: .34f, Rusty, Red, White);
            p.Put(c, Axle, Stir.Sway(f) * .26f);
        }),
    ];

    /// <summary>A stump with an axe in it, and split logs.</summary>
    static void Stump(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // The stump, with two rings on its cut.
        p.Boards(Poly(-23, 0, -17, 3, -15, 15, 8, 15, 10, 4, 16, 0, 8, 0, 4, 3, -2, 0, -8, 3, -13, 0).AsDrum(x: -4, r: 15),
            WoodRamps.Rind, brighter: .5f, upright: true);
        p.AddSmooth(Pod(V(-3.5f, 15), 12, 4, boxy: 2), WoodRamps.Heartwood.Brighter(.5f), relief: 2);
        // Each ring is a flat oval less a smaller one, 1.2 narrower and 1 lower in its radii. For
        // r = 8 that is 8 by 2.72 less 6.8 by 1.72.
        foreach (int r in (int[])[8, 4])
            p.Brighten(Pod(V(-3.5f, 15), r, r * .34f, boxy: 2).Less(Pod(V(-3.5f, 15), r - 1.2f, r * .34f - 1, boxy: 2)), by: -1);
        // The axe.
        p.AddSmooth(Rod(V(-1, 16), V(6, 33), 1.3f), Board.Brighter(1), relief: 2);
        // The head comes after the handle, to cover its lower end.
        p.Add(Poly(-9, 13, -11, 19, -1, 21, 2, 17, -2, 15), Ramp.SteelLight.Brighter(1), relief: 2);
        p.AddSmooth(Poly(-3, 15, -4, 21, 1, 22, 3, 17), Red.Brighter(.5f));
        foreach (var (x, y) in ((int, int)[])[(14, 3), (21, 3), (18, 8)])
        {
            p.AddSmooth(Ball(V(x, y), 3.6f), WoodRamps.Rind.Brighter(.5f), relief: 2);
            p.Mark(Ball(V(x, y), 2.4f).Flat(), WoodRamps.Heartwood.Brighter(1));
        }
        p.Put(c);
        TuftsAt(c, seed: 2, -22);
    }

    /// <summary>
    /// Paints stems, gills and caps without the glowing spots, which the Live entry adds. A later
    /// entry of Caps covers an earlier one where they overlap.
    /// </summary>
    static void Glowcaps(Canvas c)
    {
        foreach (var (x, high, cap) in Caps)
        {
            // The stem leans: its foot is 2 to the right of the cap's middle. Above(0) cuts off
            // what would reach below the ground.
            c.Grow(Limb((X: x + 2, Y: 0, Radius: cap * .36f), (x + 1, high * .5f, cap * .22f), (x, high, cap * .24f)).Above(0),
                WoodRamps.MushroomGills);
            c.Grow(Egg(x, high - 1, cap, 1.8f), ((Skin)WoodRamps.MushroomGills).Rings(step: 2));
            // The dome is cut off at the height of the gills' middle, so their lower half still
            // shows, and it is 1 wider than they are. A cap of 6 at height 12 reaches about 15.8,
            // which leaves room for the spots at 13 and 14.
            c.Grow(Egg(x, high - 1, cap + 1, cap * .8f).Above(high - 1), ((Skin)Patina).Lightened(.1f));
        }
        TuftsAt(c, seed: 3, -3, 18);
    }

    /// <summary>A tent of branches, with an old blanket for a door.</summary>
    static void Hut(Canvas c)
    {
        var p = Blank(c, seed: 4);
        // Goes first, so that the gaps between the sticks look dark.
        p.Mark(Poly(-29, 0, 0, 48, 27, 0), Ramp.Deep);
        (float Foot, float Top, float Y)[] sticks =
            [(-31, 7, 54), (29, -6, 52), (-24, 5, 57), (22, -3, 56), (-18, 4, 51), (16, 0, 53)];
        for (int i = 0; i < sticks.Length; i++)
        {
            // The radius runs 2.4, 2.1, 1.8 and starts again. Most sticks lean past the middle and
            // cross near the top: the first passes x = 0 at a height of about 44, where the cord
            // is tied.
            var stick = Rod(V(sticks[i].Foot, -2), V(sticks[i].Top, sticks[i].Y), 2.4f - i % 3 * .3f);
            p.AddSmooth(stick, (i % 2 == 0 ? WoodRamps.Rind : WoodRamps.Birch).Brighter(.5f), relief: 2);
        }
        var blanket = Poly(-27, 3, -4, 42, 4, 42, -3, 20, -7, 3);
        p.Ribs(p.Add(blanket, Red.Brighter(.5f), relief: 3), every: 5);
        // Stripes at 8, 19 and 30. Each box is wider than the blanket, and And trims it to the
        // slanting edge.
        for (int y = 8; y < 40; y += 11) p.Coat(Box(-30, y, 40, 3).And(blanket), Yellow);
        // The cord that ties the branches together, and a green bundle beside the door.
        foreach (int y in (int[])[40, 43]) p.AddSmooth(Capsule(V(-5, y), V(6, y + 1), 1.2f), Board.Brighter(1.5f));
        p.AddSmooth(Ball(V(13, 3), 6, 4), Ramp.Leaf.Stained(Khaki));
        p.Put(c);
        TuftsAt(c, seed: 4, -30, 28);
    }

    /// <summary>Bars of two heights for gymnasts, with a towel and rings.</summary>
    static void Bars(Canvas c)
    {
        var p = Blank(c, seed: 5);
        // The middle post carries both bars, so it has the height of the tall one. Each bar sits 4
        // below the top of its outer post.
        foreach (var (x, high) in ((int, int)[])[(-25, 28), (-3, 46), (25, 46)])
        {
            p.Planks(p.Add(Box(x - 2.5f, 0, 5, high), Board.Brighter(.5f), relief: 2), new(TileWide: 9, TileHigh: 40));
            p.AddSmooth(Box(x - 3.5f, high - 1, 7, 3), Blue.Brighter(.5f));
        }
        p.Bar(r: 1.3f, Ramp.SteelLight, -3, 42, 25, 42);
        p.Bar(r: 1.3f, Ramp.SteelLight, -25, 24, -3, 24);
        // The rings.
        foreach (var (x, low) in ((int, int)[])[(7, 23), (17, 26)])
        {
            // The cords start just under the high bar at 42 and end inside the top of the ring,
            // which hides the join.
            p.Wire(V(x, 41), V(x, low + 3), White, Tone.Base);
            p.AddSmooth(Ring(V(x, low), 3.6f, 1.8f), Yellow.Brighter(1));
        }
        // The towel.
        p.Ribs(p.Add(Poly(-19, 26, -19, 9, -9, 11, -9, 26), Red.Brighter(.5f), relief: 2), every: 4);
        p.Coat(Box(-19, 12, 10, 2), White.Brighter(.5f));
        p.PutInSand(c, 10);
    }

    /// <summary>A climbing dome with a slide.</summary>
    static void Dome(Canvas c)
    {
        var p = Blank(c, seed: 6);
        // A joint of the dome, counted from the right: on its outline (ring 0), which is 27 pixels high and as many to each side,
        // or on an arc farther in (ring 1), which is 15 pixels high and has .62 of the outline's width.
        Vector2 Node(int ring, float i) =>
            OnCircle(default, 1, MathF.PI * i / 6) * V(27, 1) * (ring == 0 ? V(1, 27) : V(.62f, 15)) - V(5, 0);
        // Six bays need seven outer joints but have one inner joint each, half a step on. In bay
        // 2, a is about (8.5, 23.4), b is (-5, 27) and inner about (-.7, 14.5). Five wires link
        // the six inner joints, hence i < 5.
        for (int i = 0; i < 6; i++)
        {
            Vector2 a = Node(ring: 0, i), b = Node(ring: 0, i + 1), inner = Node(ring: 1, i + .5f);
            p.Wire(a, inner, Ramp.SteelLight, Tone.Base);
            p.Wire(b, inner, Ramp.SteelLight, tone: 2.5f);
            if (i < 5) p.Wire(inner, Node(ring: 1, i + 1.5f), Ramp.SteelLight, Tone.Lit);
            p.Bar(r: 1.4f, i % 2 == 0 ? Yellow : Patina, a.X, a.Y, b.X, b.Y);
        }
        // A loop of its own, since the bar of the next bay would otherwise cover the pin. Up to
        // and including 6, for the foot on the left.
        for (int i = 0; i <= 6; i++) p.PivotPin(Node(ring: 0, i), 1.4f);
        p.Add(Poly(3, 27, 10, 27, 24, 3, 32, 3, 32, 0, 20, 0), Red.Brighter(.5f), relief: 3);
        p.Wire(V(9, 26), V(24, 2), White, Tone.High);
        p.PutInSand(c, -26);
        // Kite paints on the canvas itself, so it has to wait until the dome is there.
        Kite(c, V(-17, 19));
    }

    /// <summary>A kite that was caught in the climbing dome.</summary>
    static void Kite(Canvas c, Vector2 at)
    {
        // The string goes on the canvas before the sail is put, which then covers its upper end.
        c.Line(at - V(1, 9), at + V(-11, -17), White, Tone.Lit, sag: 3);
        foreach (var (x, y) in ((int, int)[])[(-5, -13), (-9, -16)]) c.ToneRows(at + V(x - 1, y), Red, "4.3", ".4.", "3.2");
        var p = Blank(c, seed: 12);
        var sail = Poly(at.X + 2, at.Y + 11, at.X + 8, at.Y + 3, at.X - 2, at.Y - 10, at.X - 8, at.Y + 1);
        p.AddSmooth(sail, Blue.Brighter(1.5f), relief: 2);
        // The sail is split at (0, 2) from its middle. Yellow takes the upper right and lower left
        // parts, and the blue below stays visible in the other two.
        p.Coat(Poly(at.X + 2, at.Y + 11, at.X + 8, at.Y + 3, at.X, at.Y + 2).And(sail), Yellow.Brighter(1));
        p.Coat(Poly(at.X, at.Y + 2, at.X - 2, at.Y - 10, at.X - 8, at.Y + 1).And(sail), Yellow.Brighter(.5f));
        p.Put(c);
    }

    /// <summary>An easel with a painting of the living forest.</summary>
    static void Easel(Canvas c)
    {
        var p = Blank(c, seed: 7);
        foreach (int side in (int[])[-1, 1]) p.AddSmooth(Rod(V(side * 12, -1), V(side * 2, 26), 1), Board.Brighter(.5f));
        p.Add(Box(-14, 6, 28, 17), White.Brighter(1), relief: 3);
        // Leaves a white edge of 2 on all sides. The order is that of a painter: sky, sun, meadow,
        // trees.
        p.Coat(Box(-12, 8, 24, 13), Blue.Brighter(1));
        p.Coat(Ball(V(6, 17), 2.4f), Yellow.Brighter(1));
        p.Coat(Box(-12, 8, 24, 4), Ramp.Leaf.Brighter(1));
        foreach (var (x, r) in ((int, float)[])[(-7, 3.4f), (0, 2.4f)])
        {
            p.Coat(Box(x, 10, 1, 4), Board);
            p.Coat(Ball(V(x + .5f, 15), r), Ramp.Leaf.Brighter(.5f));
        }
        p.AddSmooth(Box(-13, 4, 26, 2), Board.Brighter(1), relief: 2);
        p.Put(c);
        TuftsAt(c, seed: 3, -15);
    }

    /// <summary>
    /// Builds the house from the inside out, so that each layer hides the rough edges of the one
    /// before, and weathers it as a whole before the fresh grass is added.
    /// </summary>
    static void Feeder(Canvas c)
    {
        var p = Blank(c, seed: 8);
        p.AddSmooth(Rod(V(1, -2), V(0, 26), 2.2f), WoodRamps.Birch.Brighter(.5f));
        p.Bar(r: 1, Board, -9, 25, 0, 15, 9, 25);
        // The house: its dark inside, food for the birds, corner posts, floor and roof.
        p.Mark(Box(-11, 27, 22, 9), Ramp.Deep);
        // Reaches from 25 to 31, but the floor painted later covers it up to 28, which leaves a
        // low heap.
        p.Mark(Pod(V(-2, 28), 8, 3, boxy: 2), Yellow.Brighter(.5f));
        foreach (int x in (int[])[-12, 10]) p.AddSmooth(Box(x, 27, 2, 10), Board.Brighter(1));
        p.Boards(Box(-15, 24, 30, 4), Board, brighter: 1);
        p.Tin(Poly(-19, 34, -1, 45, 1, 45, 19, 34, 19, 37, 1, 46, -1, 46, -19, 37).Or(Poly(-18, 35, 0, 45, 18, 35)), Red);
        p.Weather().Put(c);
        TuftsAt(c, seed: 5, -5, 7);
    }

    /// <summary>A table laid for two, under a string of lights.</summary>
    static void Picnic(Canvas c)
    {
        Trunks(c, apart: 56, high: 56);
        // The lights of the garland repeat these ends and this sag; change them together.
        Cable(c, V(-56, 54), V(55, 54), sag: 12);
        var p = Blank(c, seed: 9);
        // Legs, bench and table top.
        foreach (int side in (int[])[-1, 1]) p.AddSmooth(Rod(V(side * 19, -2), V(side * 10, 17), 1.6f), Board);
        p.Boards(Box(-30, 8, 60, 3), Board, brighter: .5f);
        p.Boards(Box(-23, 17, 46, 3), Board, brighter: 1);
        // Mug, teapot and mug.
        p.AddSmooth(Box(-14, 19, 5, 5), Red.Brighter(1));
        p.AddSmooth(Drum(2, 19, 8, 6).Or(Ball(V(6, 26), 1.6f)), Blue.Brighter(1));
        p.Bar(r: .8f, Blue, 10, 21, 13, 24);
        p.AddSmooth(Box(14, 19, 4, 4), White.Brighter(1));
        p.Put(c);
        TuftsAt(c, seed: 6, -38, 36);
    }

    /// <summary>Two dead birches, "apart" pixels to each side of the middle.</summary>
    static void Trunks(Canvas c, int apart, int high)
    {
        foreach (int side in (int[])[-1, 1])
        {
            // The seeds 4 and 6 make the two trees differ. The limb starts at -4, below the
            // ground, and its top leans in by 1.
            var tree = new TreeBrush(c, WoodRamps.Birch, 5 + side) { TwigLength = 6 };
            tree.BareLimb(tree.Bark(), seamless: 0, (side * apart, -4, 3.6f), (side * apart, high * .5f, 2.6f),
                (side * (apart - 1), high, 2));
        }
        TuftsAt(c, seed: 7, 5 - apart, apart - 6);
    }

    /// <summary>Striped cloth with a pillow, and a book that fell out of a hand.</summary>
    static void Hammock(Canvas c, int frame)
    {
        int low = (int)MathF.Round(9 + Stir.Sway(frame) * 1.4f);
        // A parabola through low in the middle and 31 at x = -40 and 40, whatever low is, so the
        // ends stay tied while the cloth sways. With low at 9, x = 20 gives 9 + .25 * 22 = 14.5.
        float Sag(float x) => low + x * x / 1600 * (31 - low);
        // Before the cloth, which covers the pillow's underside.
        c.Paint(Pod(V(-22, Sag(-22) + 7), 7, 3.4f, boxy: 2.4f), White.Brighter(1), Relief.Soft);
        for (int x = -40; x <= 40; x++)
        {
            // From 8 in the middle down to 1 at the ends. The 42 in the stripes below keeps the
            // division positive; without it, rounding towards zero would make a stripe of double
            // width around 0. The top edge is tested before the shadow, so the thin ends come out
            // bright.
            float thick = 7 * (1 - x * x / 1600f) + 1;
            for (int k = 0; k < thick; k++)
                c.Dot(x, Sag(x) + k, (x + 42) / 6 % 2 == 0 ? Red : Yellow,
                    k > thick - 2 ? Tone.High : k < 2 ? Tone.Shadow : 2 + (x + k & 1));
            // A fringe one pixel below the cloth, left out near the ends.
            if (x % 4 == 0 && Math.Abs(x) < 32) c.Dot(x, Sag(x) - 1, White, Tone.Lit);
        }
        // All corners use Sag(8), so the book rides up and down with the cloth without changing
        // shape.
        c.Paint(Poly(6, Sag(8) + 7, 10, Sag(8) + 11, 15, Sag(8) + 8, 11, Sag(8) + 6), Blue.Brighter(1), Relief.Soft);
    }

    /// <summary>
    /// The trunk follows the bough to cover where it begins, and the knot comes last, around
    /// RopeTop, where the moving rope starts.
    /// </summary>
    static void SwingTree(Canvas c)
    {
        var tree = new TreeBrush(c, WoodRamps.Rind, seed: 7) { TwigLength = 8 };
        tree.Bough(tree.Bark(bare: 70), seamless: 0, (-19, 44, 5), (-4, 60, 3.6f), (10, 63, 2.6f), (23, 66, 1.2f));
        tree.BareLimb(tree.Bark(bare: 50), seamless: 0, (-16, -6, 9), (-18, 24, 6.4f), (-20, 50, 5), (-23, 66, 3));
        tree.Roots(r: 4, x: -12.5f);
        c.Paint(Box(RopeTop.X - 1, RopeTop.Y - 2, 3, 6), Board.Brighter(1), Relief.None);
        TuftsAt(c, seed: 8, 14);
    }

    /// <summary>A robot's arm that never let go of the handle.</summary>
    static void LastHold(Piece p)
    {
        // Given in the coordinates of the board, whose right handle stands at x = 22. The fingers
        // span 20 to 25 and close over it, so the handle must be drawn first.
        p.Wire(V(36, 6), V(41, 3), Red, Tone.Lit, sag: 1);
        p.Add(Capsule(V(28, 8), V(36, 6), 1.8f), Ramp.Steel.Brighter(.5f), relief: 2);
        p.AddSmooth(Box(28, 5, 3, 7), Yellow.Brighter(1), relief: 2);
        p.AddSmooth(Ball(V(25, 8), 3.4f), White.Brighter(.5f));
        foreach (int y in (int[])[5, 7, 9]) p.AddSmooth(Box(20, y, 5, 2), White.Brighter(1.5f));
    }

    /// <summary>The trestle of the seesaw, and a tyre below each end.</summary>
    static void Trestle(Canvas c)
    {
        var p = Blank(c, seed: 10);
        // Set just below the ground line and nearly under the middles of the seats, which are at
        // -32 and 32.
        foreach (int x in (int[])[-33, 33])
            p.Ribs(p.AddSmooth(Ring(V(x, -1), 7, 3.4f), Ramp.Rubber.Brighter(1.5f), relief: 2), every: 3);
        p.Add(Poly(-11, 0, -4, 14, 4, 14, 11, 0, 5, 0, 0, 9, -5, 0), Patina.Brighter(.5f), relief: 2);
        p.PivotPin(V(0, 14), 3);
        p.PutInSand(c, 16);
    }

    static void BoatFrame(Canvas c)
    {
        var p = Blank(c, seed: 11);
        foreach (int side in (int[])[-1, 1])
        {
            p.Bar(r: 2, Patina, side * 36, 0, side * 5, 60);
            p.Bar(r: 1.2f, Patina, side * 27, 18, side * 36, 0);
            p.AddSmooth(Box(side * 34 - 4, 0, 8, 4), Cement.Brighter(.5f));
        }
        p.Add(Capsule(V(-10, 60), V(10, 60), 3), Yellow.Brighter(.5f), relief: 2);
        // The boat turns around this same Axle, 2 below the middle of the crossbar.
        p.PivotPin(Axle, 2);
        p.PutInSand(c, -30);
    }
}
