using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Toys and screws of giants.</summary>
static class Playthings
{
    public static readonly Sheet[] All =
    [
        Still("tumbler", 76, 96, Doll),
        Live("tumbler", left: -18, low: 86, wide: 20, high: 14, (c, f) => Stir.Bird(c, V(-8, 89), f)),
        Still("bowlingpin", 70, 120, Pin),
        // A shining sign in the window, which flickers.
        Live("bowlingpin", left: -20, low: 36, wide: 30, high: 14, (c, f) =>
            c.ToneRows(V(-14, 41), f is 2 or 5 ? Ramp.Copper.NoOutline : Ramp.Amber, "33.33.33", "3...3.3.", "33.33.33")),
        Still("bolt", 78, 92, Bolt),
        Still("auger", 96, 120, Auger),
    ];

    static void Doll(Canvas c)
    {
        var p = Blank(c, seed: 3);
        // Belly, arms and head.
        p.Panel(p.Mark(Ball(V(0, 28), 30), Red.Brighter(.5f)), new(TileWide: 60, TileHigh: 28));
        foreach (int side in (int[])[-1, 1]) p.AddSmooth(Ball(V(side * 25, 46), 9), Red.Brighter(.5f), relief: 3);
        p.AddSmooth(Ball(V(0, 70), 20), Red.Brighter(.5f), relief: 4);
        // The face: hair, an eye that is left, an empty socket, red cheeks.
        p.AddSmooth(Ball(V(2, 69), 14.5f).Carved(q => -(q - V(2, 69)).LengthSquared() / 60), DesertRamps.Bone.Brighter(1));
        p.Coat(Ball(V(-6, 83), 10, 8).Or(Ball(V(11, 84), 9, 8)), Yellow.Darker(.5f), onlyOn: DesertRamps.Bone);
        foreach (int x in (int[])[-4, 8])
        {
            p.Mark(Ball(V(x, 70), 3, 3.6f).Flat(), x < 0 ? Blue : Ramp.Deep);
            p.Coat(Ball(V(x * 1.4f - 1, 63), 2.6f), Red);
        }
        p.Mark(Box(-4, 69, 2, 3), Ramp.Rubber);
        p.Mark(Ball(V(2, 60), 2.4f, 1.2f), Red);
        p.Crack(V(10, 68), V(13, 56));
        // A bow tie, and a hole in the belly.
        p.Add(Poly(-10, 53, -10, 43, 12, 53, 12, 43), White.Brighter(1), relief: 2);
        p.Recess(Bite(V(12, 22), 10, 10, seed: 2), Ramp.Deep.Darker(.5f));
        p.Chip(amount: .4f, White, Red);
        p.Streak(amount: .4f, Ramp.Soil);
        p.Put(c, default, turn: .1f);
        Piece.Bury(c, Ramp.Dust, (Left: -38, Crest: -18, Right: 16, High: 9), (0, 22, 38, 6));
    }

    /// <summary>A huge bowling pin, split by the ball. Somebody lives in it.</summary>
    static void Pin(Canvas c)
    {
        var p = Blank(c, seed: 6);
        var pin = new RoundBody((At: -4, Radius: 12), (36, 21), (62, 14), (84, 7), (104, 11), (114, 8), (118, 1)) { Axis = -10 };
        p.Mark(pin.Body, White.Brighter(.5f));
        foreach (int y in (int[])[76, 86]) p.Coat(pin.Part(y, y + 5), Red.Darker(.5f));
        // Where the lacquer is off, the staves that it is glued from show.
        foreach (var off in (Form[])
            [Bite(V(8, 34), 12, 20, seed: 3), Bite(V(-28, 16), 10, 13, seed: 5), Bite(V(-3, 104), 6, 8, seed: 2)])
        {
            var bare = off.And(pin.Body);
            p.Coat(bare, Board.Darker(.5f));
            p.Planks(bare, new(TileWide: 5, TileHigh: 200));
        }
        p.Crack(V(8, 48), V(-4, 72));
        p.Crack(V(-4, 20), V(8, 2));
        // The stovepipe, a window and the door; then the ball.
        p.Pipe(r: 1.6f, Ramp.Steel, V(-21, 60), V(-30, 60), V(-30, 76));
        p.Add(Poly(-34, 75, -30, 80, -26, 75), Rusty);
        p.Recess(Chamfer(-18, 38, 16, 9, cut: 1, cutBelow: 1), Ramp.Deep, deep: 1);
        p.Add(Box(-19, 36, 18, 2), Board.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-15, 0, 11, 20, cut: 4), Ramp.Deep, () => p.Boards(Box(-15, 0, 5, 20), Red, brighter: 0, upright: true));
        p.AddSmooth(Ball(V(18, 13), 16.5f), Blue, relief: 4);
        foreach (var hole in (Vector2[])[V(13, 21), V(20, 23), V(18, 14)])
            p.Recess(Ball(hole, 2.4f).Flat(), Ramp.Deep.Darker(1), deep: 1);
        p.Crack(V(24, 24), V(31, 8));
        p.Streak(amount: .5f, Rusty, length: 15);
        p.Dust(amount: .3f, Ramp.Dust, splash: 9);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -35, Crest: -26, Right: -14, High: 6), (-4, 14, 35, 8));
    }

    /// <summary>A hexagon seen from an edge: three flats, of which the left one has the light.</summary>
    static void Nut(Piece p, float y, float half, float high)
    {
        foreach (var (from, to, brighter) in ((float, float, float)[])[(-1, -.45f, 1), (.45f, 1, -1), (-.45f, .45f, 0)])
            p.Add(Chamfer(half * from, y, half * (to - from), high, cut: 2.5f, cutBelow: 2.5f),
                Ramp.SteelLight.Brighter(brighter), relief: 0, bevel: 2);
        p.Mark(Box(-half + 3, y + high - 1, 2 * half - 6, 1), Ramp.SteelLight.Brighter(1));
    }

    /// <summary>A huge bolt, with a spanner as long as a man on it. A rope hangs from the spanner's end.</summary>
    static void Bolt(Canvas c)
    {
        var p = Blank(c, seed: 4);
        p.Mark(Drum(-12, -8, 24, 78), Ramp.SteelDark);
        for (int y = -8; y < 66; y += 5) p.AddSmooth(Thread(y), Ramp.Steel.Brighter(.5f));
        Nut(p, y: 14, half: 23, high: 17);
        p.AddSmooth(Drum(-28, 63, 56, 4), Ramp.Copper, relief: 5);
        Nut(p, y: 67, half: 24, high: 19);
        p.Break(Bite(V(25, 86), 9, 8, seed: 2));
        p.Stencil("88", -7, 74, size: 2, Ramp.Steel.Darker(1));
        p.Chip(amount: .62f, Rusty, Ramp.SteelLight);
        p.Chip(amount: .75f, Rusty, Ramp.Steel);
        p.Streak(amount: .6f, Ramp.Copper, length: 16);
        p.Dust(amount: .4f, Ramp.Dust, splash: 12);
        p.Put(c, V(-2, 0), turn: -.16f);
        Spanner().Put(c, V(-14, 21), turn: .5f);
        c.Line(V(-35, 60), V(-35, 2), HeartRamps.Straw.NoOutline, Tone.Lit);
        c.Line(V(-34, 60), V(-34, 44), HeartRamps.Straw.NoOutline, Tone.Shadow);
        Piece.Bury(c, Ramp.Dust, (Left: -39, Crest: -20, Right: 8, High: 9), (0, 18, 39, 12));
    }

    /// <summary>One turn of a screw's thread: a slanted ridge around the shaft.</summary>
    static Form Thread(float y) => new(V(-14, y - 4), V(14, y + 5), at =>
    {
        float across = at.X / 14, off = (at.Y - y - at.X * .12f + 2 * MathF.Sqrt(Math.Max(0, 1 - across * across))) / 2;
        if (MathF.Abs(across) > 1 || MathF.Abs(off) > 1) return null;
        return Vector3.Normalize(new(across, off, MathF.Sqrt(1.1f - off * off)));
    });

    /// <summary>A spanner that grips at its origin and reaches up.</summary>
    static Piece Spanner()
    {
        var p = new Piece(-14, -14, 28, 66, seed: 3);
        p.Add(Ball(V(0, 0), 11).Less(Poly(-5, -14, -5, 2, 5, 2, 5, -14)).Flat(), Red.Brighter(.5f), relief: 2, bevel: 2);
        p.Add(Chamfer(-3.5f, 8, 7, 40, cut: 3), Red.Brighter(.5f), relief: 2, bevel: 2);
        p.Recess(Chamfer(-1, 14, 2, 24, cut: 0), Red.Darker(1), deep: 1);
        p.Chip(amount: .5f, Ramp.Steel, Red);
        return p;
    }

    /// <summary>An auger that struck rock: its lowest turn is worn small, and the stone that stopped it came up too.</summary>
    static void Auger(Canvas c)
    {
        var p = Blank(c, seed: 8);
        for (int y = -2; y < 84; y += 17)
        {
            var turn = Ball(V(0, y), y < 0 ? 20 : 26, 5.5f).Flat().Turned(V(0, y), -.1f);
            p.AddSmooth(turn.Moved(0, -3), Ramp.Steel.Darker(1), relief: 5);
            p.Add(turn, Ramp.SteelLight.Brighter(.5f), relief: 0);
            p.Brighten(turn.And(Box(4, y - 9, 30, 18)), -.5f);
            p.AddSmooth(Drum(-6, y, 12, 19), Ramp.Steel.Brighter(.5f), relief: 2);
        }
        p.Break(Bite(V(26, 37), 9, 8, seed: 2));
        p.Add(Bite(V(4, 21), 9, 6, seed: 4), Ramp.Soil.Brighter(.5f), relief: 2, bevel: 2);
        p.Add(Bite(V(-12, 38), 8, 5, seed: 7), Ramp.Soil, relief: 2, bevel: 2);
        // The motor on top, and a cable that hangs from it.
        p.Panel(p.Add(Chamfer(-16, 90, 32, 23, cut: 4, cutBelow: 4).AsDrum(0, 20), Yellow.Brighter(.5f), relief: 4, bevel: 2),
            new(TileWide: 40, TileHigh: 11));
        p.HazardStripes(Box(-16, 91, 32, 5), every: 8);
        p.Vent(-8, 101, 16, 8);
        p.Cable(V(15, 102), V(30, 60), sag: 12);
        p.Chip(amount: .6f, Rusty, Ramp.SteelLight, Ramp.Steel);
        Age(p, Yellow);
        p.Put(c, V(-10, 0), turn: -.2f);
        var rock = Blank(c, seed: 3);
        rock.Stone(Poly(4, -4, 8, 17, 20, 25, 33, 20, 40, 6, 42, -4), Ramp.Rock.Brighter(.5f));
        rock.Crack(V(20, 25), V(25, 2));
        rock.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -48, Crest: -22, Right: 14, High: 15), (10, 34, 48, 7));
    }
}
