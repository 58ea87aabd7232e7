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
        Still("tumbler", 76, 96, Doll), Live("tumbler", -18, 86, 20, 14, (c, f) => Stir.Bird(c, V(-8, 89), f)),
        Still("bowlingpin", 70, 120, Pin),
        Live("bowlingpin", -20, 36, 30, 14, (c, f) =>
            c.Stamp(V(-14, 41), f is 2 or 5 ? Ramp.Copper.Thin : Ramp.Amber, "33.33.33", "3...3.3.", "33.33.33")),
        Still("bolt", 78, 92, Bolt), Still("auger", 96, 120, Auger),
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

    static void Pin(Canvas c)
    {
        var p = Bench(c, 6);
        var pin = new Lathe(0, 11, 36, 21, 62, 14, 84, 7, 104, 11, 114, 8, 118, 1) { Axis = -10 };
        p.Panel(p.Add(pin.Body, White, .5f, 0, 0), new(60, 30));
        foreach (int y in (int[])[76, 86]) p.Coat(pin.Part(y, y + 5), Red, -.5f);
        p.Recess(Chamfer(-18, 38, 16, 9, 1, 1), Ramp.Deep, 0, 1);
        p.Add(Ball(V(18, 14), 16), Blue, 0, 3, 0);
        foreach (var hole in (Vector2[])[V(14, 21), V(21, 22), V(19, 13)]) p.Recess(Ball(hole, 2.2f).Flat(), Ramp.Deep, -1, 1);
        Age(p, White, Red);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (-35, -14, 30, 7));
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

    /// <summary>It grips at its origin and reaches up.</summary>
    static Piece Spanner()
    {
        var p = new Piece(-14, -14, 28, 66, 3);
        p.Add(Ball(V(0, 0), 11).Less(Poly(-5, -14, -5, 2, 5, 2, 5, -14)).Flat(), Red, .5f, 2, 2);
        p.Add(Chamfer(-3.5f, 8, 7, 40, 3), Red, .5f, 2, 2);
        p.Recess(Chamfer(-1, 14, 2, 24, 0), Red, -1, 1);
        p.Chip(.5f, Ramp.Steel, Red);
        return p;
    }

    static void Auger(Canvas c)
    {
        var p = Bench(c, 8);
        p.Add(Drum(-6, -8, 12, 102), Ramp.Steel, .5f, 0, 0);
        for (int y = 0; y < 80; y += 17)
        {
            p.Add(Poly(-23, y + 14, 23, y + 5, 23, y + 9, -23, y + 18).Less(Box(-6, -9, 12, 120)), Ramp.Steel, -.5f, 0, 0);
            p.Add(Poly(-24, y - 3, 0, y - 2, 24, y + 5, 24, y + 9, 0, y + 6, -24, y + 1).AsDrum(0, 30), Ramp.Light, .5f, 4);
        }
        p.Panel(p.Add(Chamfer(-15, 90, 30, 22, 4, 4).AsDrum(0, 20), Yellow, .5f, 4), new(40, 11));
        p.Vent(-8, 101, 16, 7);
        p.Cable(V(15, 102), V(30, 60), 12);
        Age(p, Yellow, Ramp.Light, Ramp.Steel);
        p.Put(c, V(-10, 0), -.2f);
        Piece.Bury(c, Ramp.Dust, (-48, -12, 48, 15));
    }
}
