using static Tarnwel.Art.Form;
using static Tarnwel.Art.Relic;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Statues, ruins of statues, and a giant machine's hand.</summary>
static class Monuments
{
    public static readonly Sheet[] All =
    [
        Still("glass_statue", 90, 150, GlassDancer),
        Still("statue", 90, 170, Cosmonaut),
        Still("legs", 100, 134, Legs),
        Live("legs", left: -30, low: 116, wide: 20, high: 16, (c, f) => Stir.Bird(c, V(-19, 121), f)),
        Still("hand", 130, 150, Hand),
        Live("hand", left: -10, low: 140, wide: 20, high: 14, (c, f) => Stir.Bird(c, V(1, 143), f)),
    ];

    static Form Limb(params (float X, float Y, float Radius)[] knots) =>
        Union([.. knots.Zip(knots[1..], (a, b) => Capsule(V(a.X, a.Y), V(b.X, b.Y), a.Radius, b.Radius))]);

    static void Pedestal(Piece p, int half, int high, Ramp stone)
    {
        p.Masonry(p.Add(Poly(-half, 0, -half + 3, high, half - 3, high, half, 0), stone), new(TileWide: 19, TileHigh: 10));
        p.Masonry(p.Add(Chamfer(-half - 5, 0, 2 * half + 10, 7, cut: 2), stone.Brighter(.5f)), new(TileWide: 24, TileHigh: 9));
        p.Add(Chamfer(-half - 2, high - 5, 2 * half + 4, 5, cut: 0, cutBelow: 2), stone.Brighter(.5f), relief: 3);
        p.Break(Bite(V(half + 2, high - 2), 8, 7, seed: high));
    }

    /// <summary>A winged woman whom the heat has begun to melt. She holds up a sun.</summary>
    static void GlassDancer(Canvas c)
    {
        var (p, glass) = (Blank(c, seed: 2), DesertRamps.GreenGlass);
        Pedestal(p, 27, 24, Sandstone);
        // Six feathers of the wing.
        for (int i = 0; i < 6; i++)
        {
            var tip = V(-41 + i * i * .7f, 76 + i * 13);
            p.Add(Bedrock.Faceted(Slab(V(-3, 92), Vector2.Lerp(V(-3, 96), tip, .6f) - V(5, 5), tip, V(-6, 108)), 9, i),
                glass.Brighter(i % 2 - .5f));
        }
        // The gown, then the body, the raised arm, the bent one, hair and face.
        var gown = Poly(-5, 90, -10, 76, -12, 52, -24, 28, -25, 23, 22, 23, 16, 34, 14, 58, 10, 76, 6, 90);
        p.AddSmooth(gown.Carved(q => MathF.Sin((q.X - 2) * 46 / (118 - q.Y) + q.Y * .07f) * 1.4f - q.X * q.X / 40),
            glass.Brighter(.5f), relief: 2);
        p.AddSmooth(Limb((X: 0, Y: 86, Radius: 5), (2, 100, 7.4f), (2, 105, 5), (3, 114, 2.4f)), glass.Brighter(.5f));
        p.AddSmooth(Limb((7, 105, 3), (17, 114, 2.4f), (21, 129, 1.7f)), glass.Brighter(.5f));
        p.AddSmooth(Limb((-3, 104, 3), (-2, 91, 2.4f), (9, 88, 1.7f)), glass.Brighter(1), relief: 2);
        p.AddSmooth(Limb((1, 121, 5.6f), (-5, 116, 3.6f), (-10, 113, 1)), glass.Darker(.5f));
        p.AddSmooth(Ball(V(4, 119), 4.4f, 5.6f).Or(Poly(7, 121, 10, 118, 7, 116)), glass.Brighter(1));
        p.AddSmooth(Box(-5, 86, 11, 2), Yellow.Brighter(.5f));
        // The sun in her hand.
        for (int ray = 0; ray < 10; ray++)
            p.Mark(Poly(20, 138, 22, 149, 24, 138).Turned(V(22, 138), ray * MathF.Tau / 10), Yellow.NoOutline.Brighter(.5f));
        p.AddSmooth(Ball(V(22, 138), 6), Yellow.Brighter(.5f));
        // What has dripped off the gown; cracks and glints.
        foreach (var (x, low) in ((int, int)[])[(-21, 10), (-15, 17), (2, 13), (12, 5), (17, 16)])
            p.AddSmooth(Capsule(V(x, 24), V(x, low), 1.4f, 2.2f), glass.Brighter(.5f));
        p.Crack(V(9, 70), V(-6, 48));
        foreach (var at in (Vector2[])[V(-1, 101), V(-7, 70), V(-28, 118)])
            p.Mark(Box(at.X - 2, at.Y, 5, 1).Or(Box(at.X, at.Y - 2, 1, 5)), glass.Brighter(2));
        p.Put(c);
        Piece.Bury(c, DesertRamps.Sand, (Left: -45, Crest: -30, Right: -4, High: 10), (14, 34, 45, 6));
    }

    /// <summary>Paints a cosmonaut who greets the sky with the arm that is left to him.</summary>
    static void Cosmonaut(Canvas c)
    {
        var p = Blank(c, seed: 7);
        Pedestal(p, 27, 42, Cement);
        // A grating in the pedestal, and the pack on his back.
        p.Ribs(p.Add(Box(-13, 16, 24, 14), Ramp.Copper), every: 3, lying: true);
        p.Add(Chamfer(-23, 98, 15, 33, cut: 4, cutBelow: 3), Patina.Darker(.5f), bevel: 2);
        // Legs with boots.
        foreach (var (hip, knee, foot) in ((int, int, int)[])[(-6, -9, -14), (5, 12, 11)])
        {
            p.AddSmooth(Limb((hip, 94, 8), (knee, 72, 6.4f), (foot, 50, 5)), Patina, relief: 2);
            p.Ribs(Box(knee - 7, 67, 14, 9), every: 3, lying: true);
            p.Add(Poly(foot - 6, 42, foot - 6, 55, foot + 6, 55, foot + 6, 49, foot + 12, 46, foot + 12, 42), Patina, bevel: 2);
        }
        // The arm that greets, the trunk with belt, box and hose, and the stump of the other arm.
        p.AddSmooth(Limb((11, 123, 6.4f), (24, 135, 5), (28, 153, 4)), Patina);
        p.AddSmooth(Pod(V(29, 160), 4.4f, 7, boxy: 3).Or(Capsule(V(27, 156), V(22, 161), 1.6f)), Patina.Brighter(.5f));
        p.AddSmooth(Pod(V(0, 110), 15, 20, boxy: 3), Patina, relief: 2);
        p.AddSmooth(Drum(-14, 93, 28, 4), Patina.Brighter(.5f), relief: 2);
        p.Add(Chamfer(-2, 106, 13, 11, cut: 2, cutBelow: 2), Patina.Brighter(.5f), relief: 2);
        p.Cable(V(0, 107), V(-17, 103), sag: 5, Patina);
        p.AddSmooth(Limb((-12, 123, 6.4f), (-18, 110, 5.4f)), Patina, relief: 2);
        p.Break(Bite(V(-25, 104), 7, 6, seed: 2), Rusty);
        // The helmet; the lost arm lies below.
        p.AddSmooth(Ball(V(1, 139), 12), Patina.Brighter(.5f), relief: 2);
        p.AddSmooth(Drum(-9, 127, 20, 3), Patina.Brighter(.5f), relief: 2);
        p.Recess(Pod(V(5, 140), 7.5f, 6, boxy: 2.6f), Yellow, deep: 1);
        p.AddSmooth(Limb((28, 6, 4.6f), (38, 9, 4)), Patina);
        p.Streak(amount: .6f, Patina, length: 22);
        p.Chip(amount: .3f, Ramp.Copper, Patina);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -45, Crest: -28, Right: 6, High: 9));
    }

    /// <summary>A pedestal on which only a king's shins in laced sandals are left.</summary>
    static void Legs(Canvas c)
    {
        var p = Blank(c, seed: 9);
        Pedestal(p, 43, 26, Cement);
        foreach (var (x, top) in ((int, int)[])[(14, 88), (-22, 124)])
        {
            // The shin, the sandal with its laces, and the edge where it broke off.
            var leg = Limb((x, 36, 7), (x, 48, 6.4f), (x - 3, 74, 11.5f), (x, 94, 9), (x + 2, 101, 10), (x, 134, 14));
            p.AddSmooth(leg, White, relief: 3);
            p.Add(Poly(x - 9, 29, x - 7, 42, x + 6, 42, x + 14, 36, x + 24, 33, x + 25, 29).AsRoll(30, 16), White, relief: 0);
            p.Add(Box(x - 10, 26, 36, 3), Sandstone.Brighter(.5f));
            for (int y = 38; y < 72; y += 9)
                foreach (int way in (int[])[-1, 1])
                    p.AddSmooth(Rod(V(x - 14, y - way * 5), V(x + 12, y + way * 5), 1).And(leg), Sandstone.Brighter(.5f));
            p.Add(Box(x + 13, 29, 3, 8), Sandstone.Brighter(.5f));
            p.Break(Poly(
                x - 17, top - 5, x - 6, top - 2, x + 4, top - 3, x + 8, top - 12, x + 17, top - 15, x + 17, 150, x - 17, 150));
            p.Crack(V(x + 5, top - 8), V(x - 1, top - 34));
            HouseKit.Rebar(p, V(x - 6, top - 3), V(-1, 8), count: 2);
        }
        p.Streak(amount: .5f, Ramp.Soil);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -50, Crest: -30, Right: 10, High: 11));
    }

    /// <summary>A machine's hand that reaches out of the sand: white plates on dark joints, one finger torn off.</summary>
    static void Hand(Canvas c)
    {
        var p = Blank(c, seed: 5);
        void Finger(params (float X, float Y, float Radius)[] joints)
        {
            foreach (var (x, y, r) in joints[..^1]) p.AddSmooth(Ball(V(x, y), r - .5f), Ramp.Steel);
            foreach (var (a, b) in joints.Zip(joints[1..]))
            {
                Vector2 from = V(a.X, a.Y), to = V(b.X, b.Y), along = Vector2.Normalize(to - from);
                var plate = Rod(from + along * 3, to - along * 3, a.Radius);
                p.Add(b == joints[^1] ? plate.Or(Ball(to - along * 3, a.Radius)) : plate, White, relief: 2);
            }
        }
        // What moves the hand, and the cuff.
        foreach (int x in (int[])[-14, -2, 11]) p.Piston(V(x, 8), V(x * 1.1f, 46), barrel: 22, radius: 4, Ramp.Steel);
        p.Panel(p.Add(Poly(-28, -8, -24, 24, -6, 26, 4, 18, 22, 22, 26, -8).AsDrum(0, 27), Blue.Brighter(.5f), relief: 3),
            new(TileWide: 20, TileHigh: 30, Radius: 28));
        // Thumb and fingers. Only wires are left of the last.
        Finger((-20, 52, 8), (-42, 66, 7), (-50, 88, 6));
        Finger((-20, 86, 6.4f), (-27, 108, 6), (-28, 124, 5.4f), (-24, 136, 5));
        Finger((-4, 90, 6.6f), (-5, 114, 6.2f), (-3, 131, 5.6f), (1, 141, 5));
        Finger((12, 88, 6.4f), (18, 110, 6), (27, 122, 5.4f), (38, 124, 5));
        p.AddSmooth(Ball(V(26, 80), 5.6f), Ramp.Steel);
        foreach (var (x, y, ramp) in ((int, int, Ramp)[])[(44, 70, Ramp.Red), (40, 88, Ramp.Hazard)])
            p.Cable(V(28, 84), V(x, y), sag: -5, ramp);
        // The palm with its lens, and the finger that fell.
        var palm = p.Add(Poly(-18, 40, -28, 56, -27, 83, -4, 88, 19, 85, 31, 74, 27, 52, 17, 40).AsDrum(0, 44), White, relief: 3,
            bevel: 3);
        p.Panel(palm, new(TileWide: 30, TileHigh: 32));
        p.AddSmooth(Ring(V(1, 63), 12, 8), Ramp.Steel.Brighter(.5f), relief: 2);
        p.Recess(Ball(V(1, 63), 8), Ramp.Glass.Darker(.5f));
        p.Add(Rod(V(34, 4), V(56, 12), 5.5f).Or(Ball(V(56, 12), 5.5f)), White);
        Age(p, White, Blue);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust, (Left: -62, Crest: -24, Right: 20, High: 15), (0, 26, 64, 8));
    }
}
