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
        Live("tumbler", -18, 86, 20, 14, (c, f) => Stir.Bird(c, V(-8, 89), f)),
        Still("bowlingpin", 70, 120, Pin),
        Live("bowlingpin", -20, 36, 30, 14, (c, f) =>
            c.Stamp(V(-14, 41), f is 2 or 5 ? Ramp.Copper.Thin : Ramp.Amber, "33.33.33", "3...3.3.", "33.33.33")),
        Still("bolt", 78, 92, Bolt),
        Still("auger", 96, 120, Auger),
    ];

    static void Doll(Canvas c)
    {
        var p = Bench(c, 3);
        p.Panel(p.Add(Ball(V(0, 28), 30), Red, .5f, 0, 0), new(60, 28));
        foreach (int side in (int[])[-1, 1]) p.Add(Ball(V(side * 25, 46), 9), Red, .5f, 3, 0);
        p.Add(Ball(V(0, 70), 20), Red, .5f, 4, 0);
        p.Add(Ball(V(2, 69), 14.5f).Carved(q => -(q - V(2, 69)).LengthSquared() / 60), DesertRamps.Bone, 1, 1, 0);
        p.Coat(Ball(V(-6, 83), 10, 8).Or(Ball(V(11, 84), 9, 8)), Yellow, -.5f, DesertRamps.Bone);
        foreach (int x in (int[])[-4, 8])
        {
            p.Add(Ball(V(x, 70), 3, 3.6f).Flat(), x < 0 ? Blue : Ramp.Deep, 0, 0, 0);
            p.Coat(Ball(V(x * 1.4f - 1, 63), 2.6f), Red, 0);
        }
        p.Add(Box(-4, 69, 2, 3), Ramp.Hose, 0, 0, 0);
        p.Add(Ball(V(2, 60), 2.4f, 1.2f), Red, 0, 0, 0);
        p.Crack(V(10, 68), V(13, 56));
        p.Add(Poly(-10, 53, -10, 43, 12, 53, 12, 43), White, 1, 2);
        p.Recess(Bite(V(12, 22), 10, 10, 2), Ramp.Deep, -.5f, 2);
        p.Chip(.4f, White, Red);
        p.Streak(.4f, Ramp.Soil);
        p.Put(c, default, .1f);
        Piece.Bury(c, Ramp.Dust, (-38, -18, 16, 9), (0, 22, 38, 6));
    }

    /// <summary>The ball has split it, and somebody has moved into what is left.</summary>
    static void Pin(Canvas c)
    {
        var p = Bench(c, 6);
        var pin = new Lathe(-4, 12, 36, 21, 62, 14, 84, 7, 104, 11, 114, 8, 118, 1) { Axis = -10 };
        p.Add(pin.Body, White, .5f, 0, 0);
        foreach (int y in (int[])[76, 86]) p.Coat(pin.Part(y, y + 5), Red, -.5f);
        // Where the lacquer is off, the staves that it is glued from show.
        foreach (var off in (Form[])[Bite(V(8, 34), 12, 20, 3), Bite(V(-28, 16), 10, 13, 5), Bite(V(-3, 104), 6, 8, 2)])
        {
            var bare = off.And(pin.Body);
            p.Coat(bare, Board, -.5f);
            p.Planks(bare, new(5, 200));
        }
        p.Crack(V(8, 48), V(-4, 72));
        p.Crack(V(-4, 20), V(8, 2));
        p.Pipe(1.6f, Ramp.Steel, V(-21, 60), V(-30, 60), V(-30, 76));
        p.Add(Poly(-34, 75, -30, 80, -26, 75), Rusty, 0, 1);
        p.Recess(Chamfer(-18, 38, 16, 9, 1, 1), Ramp.Deep, 0, 1);
        p.Add(Box(-19, 36, 18, 2), Board, .5f, 2);
        p.Recess(Chamfer(-15, 0, 11, 20, 4), Ramp.Deep, 0, 2, () => p.Boards(Box(-15, 0, 5, 20), Red, 0, true));
        p.Add(Ball(V(18, 13), 16.5f), Blue, 0, 4, 0);
        foreach (var hole in (Vector2[])[V(13, 21), V(20, 23), V(18, 14)]) p.Recess(Ball(hole, 2.4f).Flat(), Ramp.Deep, -1, 1);
        p.Crack(V(24, 24), V(31, 8));
        p.Streak(.5f, Rusty, 15);
        p.Dust(.3f, Ramp.Dust, 9);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (-35, -26, -14, 6), (-4, 14, 35, 8));
    }

    /// <summary>A hexagon seen from an edge: three flats, of which the left one has the light.</summary>
    static void Nut(Piece p, float y, float half, float high)
    {
        foreach (var (from, to, shift) in ((float, float, float)[])[(-1, -.45f, 1), (.45f, 1, -1), (-.45f, .45f, 0)])
            p.Add(Chamfer(half * from, y, half * (to - from), high, 2.5f, 2.5f), Ramp.Light, shift, 0, 2);
        p.Add(Box(-half + 3, y + high - 1, 2 * half - 6, 1), Ramp.Light, 1, 0, 0);
    }

    /// <summary>Somebody has tried to undo it, with a spanner as long as a man and a rope on its end.</summary>
    static void Bolt(Canvas c)
    {
        var p = Bench(c, 4);
        p.Add(Drum(-12, -8, 24, 78), Ramp.SteelDark, 0, 0, 0);
        for (int y = -8; y < 66; y += 5) p.Add(Thread(y), Ramp.Steel, .5f, 1, 0);
        Nut(p, 14, 23, 17);
        p.Add(Drum(-28, 63, 56, 4), Ramp.Copper, 0, 5, 0);
        Nut(p, 67, 24, 19);
        p.Break(Bite(V(25, 86), 9, 8, 2));
        p.Stencil("88", -7, 74, 2, Ramp.Steel, -1);
        p.Chip(.62f, Rusty, Ramp.Light);
        p.Chip(.75f, Rusty, Ramp.Steel);
        p.Streak(.6f, Ramp.Copper, 16);
        p.Dust(.4f, Ramp.Dust, 12);
        p.Put(c, V(-2, 0), -.16f);
        Spanner().Put(c, V(-14, 21), .5f);
        c.Line(V(-35, 60), V(-35, 2), HeartRamps.Straw.Thin, 3);
        c.Line(V(-34, 60), V(-34, 44), HeartRamps.Straw.Thin, 1);
        Piece.Bury(c, Ramp.Dust, (-39, -20, 8, 9), (0, 18, 39, 12));
    }

    /// <summary>One turn of a screw's thread: a slanted ridge around the shaft.</summary>
    static Form Thread(float y) => new(V(-14, y - 4), V(14, y + 5), at =>
    {
        float across = at.X / 14, off = (at.Y - y - at.X * .12f + 2 * MathF.Sqrt(Math.Max(0, 1 - across * across))) / 2;
        return MathF.Abs(across) > 1 || MathF.Abs(off) > 1 ? null
            : Vector3.Normalize(new(across, off, MathF.Sqrt(1.1f - off * off)));
    });

    /// <summary>A spanner that grips at its origin and reaches up.</summary>
    static Piece Spanner()
    {
        var p = new Piece(-14, -14, 28, 66, 3);
        p.Add(Ball(V(0, 0), 11).Less(Poly(-5, -14, -5, 2, 5, 2, 5, -14)).Flat(), Red, .5f, 2, 2);
        p.Add(Chamfer(-3.5f, 8, 7, 40, 3), Red, .5f, 2, 2);
        p.Recess(Chamfer(-1, 14, 2, 24, 0), Red, -1, 1);
        p.Chip(.5f, Ramp.Steel, Red);
        return p;
    }

    /// <summary>An auger that struck rock: its lowest turn is bent, and the stone that stopped it has come up with it.</summary>
    static void Auger(Canvas c)
    {
        var p = Bench(c, 8);
        for (int y = -2; y < 84; y += 17)
        {
            var turn = Ball(V(0, y), y < 0 ? 20 : 26, 5.5f).Flat().Turned(V(0, y), -.1f);
            p.Add(turn.Moved(0, -3), Ramp.Steel, -1, 5, 0);
            p.Add(turn, Ramp.Light, .5f, 0, 1);
            p.Tone(turn.And(Box(4, y - 9, 30, 18)), -.5f);
            p.Add(Drum(-6, y, 12, 19), Ramp.Steel, .5f, 2, 0);
        }
        p.Break(Bite(V(26, 37), 9, 8, 2));
        p.Add(Bite(V(4, 21), 9, 6, 4), Ramp.Soil, .5f, 2, 2);
        p.Add(Bite(V(-12, 38), 8, 5, 7), Ramp.Soil, 0, 2, 2);
        p.Panel(p.Add(Chamfer(-16, 90, 32, 23, 4, 4).AsDrum(0, 20), Yellow, .5f, 4, 2), new(40, 11));
        p.Hazard(Box(-16, 91, 32, 5), 8);
        p.Vent(-8, 101, 16, 8);
        p.Cable(V(15, 102), V(30, 60), 12);
        p.Chip(.6f, Rusty, Ramp.Light, Ramp.Steel);
        Age(p, Yellow);
        p.Put(c, V(-10, 0), -.2f);
        var rock = Bench(c, 3);
        rock.Stone(Poly(4, -4, 8, 17, 20, 25, 33, 20, 40, 6, 42, -4), Ramp.Rock, .5f);
        rock.Crack(V(20, 25), V(25, 2));
        rock.Put(c);
        Piece.Bury(c, Ramp.Dust, (-48, -22, 14, 15), (10, 34, 48, 7));
    }
}
