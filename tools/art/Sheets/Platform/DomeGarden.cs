using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The garden under the platform's dome. DomeLounge.Spec.cs has the places of treetop, lamp and bench.</summary>
static class DomeGarden
{
    /// <summary>Pixels of the platform's plan: x of the dome's middle, height of its floor, x of the tree and the bench.</summary>
    const int Middle = PlatformPlan.Dome, Floor = 7, TreeX = 331, BenchX = 365;

    /// <summary>Seen from within, the glass is dark, and the lamp warms the air around the bench.</summary>
    public static readonly Sheet Inside = new("secret_dome_in", 122, 72, frames: 1, foot: (61, 0), (c, _) =>
    {
        var p = new Piece(Middle - 61, 0, 122, 72, seed: 5);
        var centre = V(Middle, 6);
        var sky = Ball(centre, 59).And(Box(0, Floor, 999, 99)).Flat();
        p.Mark(sky, Dusk.Darker(1));
        for (int i = 0; i < 5; i++) p.Brighten(sky.And(Ball(V(362 - i * 2, 12), 24 + i * 13, 22 + i * 8)), .5f);
        // Stars.
        foreach (var (x, y) in Piece.Cells(sky))
            if (y > 36 && Noise.Hash(x, y, seed: 2) > .985f) p.Dot(x, y, Brine, Noise.Hash(x, y) > .5f ? Tone.High : Tone.Lit);
        Ribs(p, centre, sky);
        // Bushes at the back, as dark shapes.
        for (int x = 286; x < 400; x += 7) p.Mark(Ball(V(x, Floor), 6, 4 + 6 * Noise.Roll(x, 4)).And(sky).Flat(), Dusk);
        Plant(p);
        Vines(p);
        // The dome's rim and cap, and the floor.
        p.Mark(Ring(centre, 60, 57.5f).And(Box(0, Floor, 999, 99)), Enamel.Brighter(.5f));
        p.Add(Chamfer(Middle - 11, 62, 22, 7, cut: 4), Bronze.Brighter(1), relief: 0);
        p.Planks(p.Add(Box(Middle - 60, 1, 120, 6), Bronze.Brighter(.5f), relief: 0), new(TileWide: 14, TileHigh: 3));
        p.Mark(Box(Middle - 60, Floor - 1, 120, 1), Ramp.Leaf);
        p.Put(c, V(-Middle, 0));
    });

    /// <summary>All that grows and stands under the dome.</summary>
    public static void Plant(Piece p)
    {
        Tree(p, TreeX);
        Bench(p, BenchX);
        foreach (int x in (int[])[291, 295, 322, 340, 345, 383, 387, 393]) Flower(p, x);
    }

    static void Ribs(Piece p, Vector2 centre, Form sky)
    {
        foreach (float r in (float[])[18, 40, 53]) p.Brighten(Ball(centre, r, 60).Less(Ball(centre, r - 1, 60)).And(sky), by: 1);
        foreach (int y in (int[])[30, 50]) p.Brighten(Box(0, y, 999, 1).And(sky), by: 1);
    }

    static void Vines(Piece p)
    {
        foreach (var (x, top, length) in ((int, int, int)[])
            [(297, 44, 9), (302, 49, 7), (376, 52, 9), (383, 46, 13), (389, 39, 8)])
            for (int i = 0; i < length; i++) p.Dot(x + i / 2 % 2, top - i, Ramp.Leaf, i % 3 == 0 ? Tone.Lit : Tone.Base);
    }

    static void Flower(Piece p, int x)
    {
        float top = Floor + 4 + (int)(4 * Noise.Roll(x, 9));
        p.Wire(V(x, Floor), V(x, top), Ramp.Leaf, Tone.Base);
        p.Mark(Box(x - 1, top, 3, 1).Or(Box(x, top - 1, 1, 3)),
            ((x % 3) switch { 0 => Red, 1 => Enamel, _ => Foil }).Brighter(1.5f));
        p.Dot(x, top, Ramp.Amber, Tone.High);
    }

    /// <summary>The tree, with grass and two bushes along the whole floor.</summary>
    static void Tree(Piece p, int x)
    {
        // Grass.
        for (int at = 284; at < 398; at++)
            p.Wire(V(at, 7), V(at, 7 + 4 * Noise.Roll(at) * Noise.At(at * .2f)), Ramp.Leaf, 2 + at % 2);
        p.Mark(Capsule(V(x, 7), V(x + 2, 22), 4, 2.4f).Or(Capsule(V(x + 2, 22), V(x - 6, 38), 2.4f, 1.4f))
            .Or(Capsule(V(x + 2, 24), V(x + 11, 38), 2, 1)), Ramp.Bark.Darker(.5f));
        // Clumps of leaves with a ragged edge.
        (int X, int Y, int R)[] clumps =
            [(4, 52, 9), (-9, 48, 9), (15, 46, 8), (-16, 40, 7), (2, 42, 9), (18, 39, 6), (-7, 38, 6)];
        foreach (var (dx, y, r) in clumps)
        {
            var clump = Ball(V(x + dx, y), r + 1.5f, r * .8f);
            p.AddSmooth(clump with { NormalAt = q => clump.NormalAt(q + Jitter(q)) }, Ramp.Leaf.Brighter(.5f));
        }
        foreach (int bush in (int[])[290, 388]) p.Mark(Ball(V(bush, 9), 6, 6), Ramp.Leaf.Brighter(.5f));

        static Vector2 Jitter(Vector2 q) => V(Shift(q, seed: 1), Shift(q, seed: 2));
        static float Shift(Vector2 q, int seed) => 3 * Noise.Hash((int)q.X / 2, (int)q.Y / 2, seed) - 1.5f;
    }

    /// <summary>A bench under a lamp.</summary>
    static void Bench(Piece p, int x)
    {
        p.Mark(Box(x + 14, 7, 2, 28).Or(Ring(V(x + 8, 35), 8, 6).And(Box(x, 35, 20, 9))).Flat(),
            BlueSteel.NoOutline.Brighter(.5f));
        p.Floodlight(x, 35, Ramp.Amber, lightScale: .7f);
        foreach (int leg in (int[])[-11, 9]) p.Mark(Box(x + leg, 7, 2, 12), BlueSteel.NoOutline.Darker(.5f));
        foreach (int y in (int[])[10, 14, 17]) p.AddSmooth(Box(x - 13, y, 26, 2), Bronze.NoOutline.Brighter(y == 10 ? 1 : .5f));
    }
}
