/*
 * Draws the debris around houses and gathers it in All, with a sheet for each variant. Every kind
 * goes through Of, which names the sheet, runs the drawing, lays sand over it last and leaves the
 * outline to HouseKit.Loose. Two calls Of twice and hands the drawing an index, from which it
 * works out angles, sizes or materials. Chunk and Mound get their irregular shapes from noise fed
 * with sizes and indices, so changing a size also changes the shape.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.HouseKit;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What lies around ruined houses: pieces of themselves, and of what was in them.</summary>
static class Rubble
{
    /// <summary>
    /// Static fields are set in the order they stand in. Stone comes before All so that it is ready
    /// even if a sheet is drawn while All is being filled.
    /// </summary>
    static readonly Ramp Stone = Precast.Stained(DriftSand);

    public static readonly Sheet[] All =
    [
        Chunk("l0", 52, 40), Chunk("l1", 60, 34), Chunk("m0", 32, 24), Chunk("m1", 36, 20), Chunk("m2", 28, 26),
        Chunk("s0", 14, 10), Chunk("s1", 18, 9), Chunk("s2", 12, 12),
        .. Two("slab", 74, 36, (p, i) =>
        {
            p.Rubble(4, 26, size: 13, Terracotta.Stained(DriftSand));
            // The second slab lies flatter: its upper corner is at (16, 23) instead of (22, 31).
            // The start of the bars below moves with i as well, to stay at the broken edge.
            p.Concrete(
                p.Add(Poly(-35, 0, -34, 7, 22 - i * 6, 31 - i * 8, 26, 25 - i * 6, -20, 0), Stone.Brighter(.5f), relief: 3,
                    bevel: 2),
                new(TileWide: 24, TileHigh: 40));
            Rebar(p, V(23 - i * 3, 29 - i * 7), V(8, 3), count: 2);
        }),
        .. Two("beam", 66, 34, (p, i) =>
        {
            // One of rusty iron, and one of concrete.
            var (foot, head) = (V(-29, 2), V(24, i == 0 ? 27 : 14));
            p.Rubble(8, 24, size: i == 0 ? 16 : 9, Stone);
            p.Add(Rod(foot, head, 3.6f).Flat(), (i == 0 ? Terracotta.Stained(Iron) : Stone).Brighter(.5f), relief: 2);
            // The groove is 1.6 to each side of the middle and the beam 3.6, which leaves a flange
            // of 2 pixels along both edges.
            if (i == 0) p.Recess(Rod(foot, head, 1.6f).Flat(), Iron.Brighter(.5f), deep: 1);
            else Rebar(p, head + V(0, 2), V(6, 2), count: 2);
        }),
        .. Two("comb", 50, 38, (p, i) =>
        {
            // A six-sided cell of a honeycomb house.
            var cell = Hexagon(0, -5, half: 13, high: 38, point: 8).Turned(V(0, 12), .9f - i * 1.4f);
            // The hole has to turn by the same angle and around the same point as the cell, or the
            // rim would be uneven. The angle is .9 for the first and −.5 for the second, so they
            // lean to opposite sides.
            p.Add(cell.Less(Hexagon(0, 1, half: 8, high: 26, point: 5).Turned(V(0, 12), .9f - i * 1.4f)), Plaster, bevel: 2);
            p.Break(Bite(V(i * 26 - 13, 28), 7, 7, seed: i), Terracotta);
            p.Rubble(-18, 18, size: 7, Stone);
        }),
        .. Two("pipe", 44, 22, (p, i) =>
        {
            // The radius is also the height of the axis, so the pipe rests on the ground at either
            // size, 7 or 9.
            float r = 7 + i * 2;
            p.Masonry(p.Mark(Rod(V(-20, r), V(15, r), r), i == 0 ? Terracotta : Stone), new(TileWide: 14, TileHigh: 40));
            p.Add(Ball(V(15, r), 5, r + 1).Flat(), (i == 0 ? Terracotta : Stone).Brighter(.5f));
            p.Recess(Ball(V(15.5f, r), 3, r - 2).Flat(), Indoors, deep: 1);
        }),
        Of("cable", 48, 12, p =>
        {
            // The rings' centres are only 2 pixels above the ground, so the foot of the sheet cuts
            // off most of their lower halves and arcs are left.
            for (int i = 0; i < 3; i++) p.Mark(Ring(V(-8 + i * 5, 2), 8 - i, 6.6f - i), Iron.NoOutline);
            p.Wire(V(-22, 1), V(22, 3), Iron, Tone.Shadow, sag: 2);
        }),
        Of("crate", 26, 24, p =>
        {
            p.Planks(p.Add(Box(-11, 0, 22, 20), Lumber), new(TileWide: 40, TileHigh: 5));
            p.Add(Rod(V(-9, 2), V(9, 18), 1.5f).Flat().Or(Box(-11, 0, 3, 20)).Or(Box(8, 0, 3, 20)), Lumber.Brighter(.5f));
        }),
        Of("barrel", 20, 26, p =>
        {
            p.Mark(Drum(-8, 0, 16, 22), Denim);
            foreach (int y in (int[])[6, 14, 21]) p.AddSmooth(Drum(-9, y, 18, 2), Denim.Brighter(.5f));
            p.Chip(amount: .6f, Terracotta, Denim);
        }),
        Of("glass", 24, 10, p =>
        {
            // The remainder makes the heights uneven: 4, 7, 5 and 8 pixels.
            for (int i = 0; i < 4; i++)
                p.Add(Poly(-10 + i * 5, 0, -8 + i * 5, 4 + i * 3 % 5, -5 + i * 5, 0), Mirror.NoOutline.Brighter(i % 2),
                    relief: 0);
        }),
        Of("dish", 40, 28, p => RoofStuff.Dish(p, V(0, 11), 16, way: 1)),
        Of("head", 30, 30, p =>
        {
            // The head of a statue: face, hair, eyes, nose and mouth.
            p.Mark(Pod(V(0, 12), 11, 14, boxy: 2.4f), Plaster);
            // The second ball, lower and further right, cuts the face out of the hair and leaves a
            // crescent over the crown and the left side. Eyes, nose and mouth centre near x = 2
            // too, so the head looks aside.
            p.Ribs(p.Add(Ball(V(-1, 17), 13, 11).Less(Ball(V(2, 10), 11, 11)), Stone.Brighter(.5f), relief: 2), every: 3);
            foreach (int x in (int[])[-3, 6]) p.Recess(Ball(V(x, 14), 2.6f, 1.3f).Flat(), Plaster.Darker(1), deep: 1);
            p.Add(Poly(1, 15, 0, 8, 4, 8), Plaster.Brighter(.5f), relief: 2);
            p.Brighten(Box(-1, 4, 6, 1), -1);
            p.Crack(V(-6, 22), V(-8, 4));
        }),
        Of("chair", 24, 30, p =>
        {
            foreach (int side in (int[])[-1, 1]) p.Wire(V(side * 8, 0), V(side * 5, 11), Iron, Tone.Shadow);
            p.AddSmooth(Capsule(V(-6, 13), V(-8, 25), 2.4f).Or(Capsule(V(-6, 12), V(7, 12), 2.4f)), Terracotta);
        }),
        .. from size in (int[])[0, 1, 2]
           from kind in (int[])[0, 1]
           select Of($"mound_{size}_{kind}", 76 + size * 44, 20 + size * 13, p => Mound(p, 36 + size * 22, 13 + size * 11, kind)),
    ];

    static Sheet Of(string name, int wide, int high, Action<Piece> build) => Loose("rub_" + name, wide, high, p =>
    {
        build(p);
        p.Dust(amount: .3f, DriftSand, splash: 5);
    });

    /// <summary>Makes two variants of a thing; build gets 0 for the first and 1 for the second.</summary>
    static IEnumerable<Sheet> Two(string name, int wide, int high, Action<Piece, int> build) =>
        ((int[])[0, 1]).Select(i => Of($"{name}_{i}", wide, high, p => build(p, i)));

    /// <summary>A piece of wall that lies askew, plastered on one side of its bricks.</summary>
    static Sheet Chunk(string name, int wide, int high) => Of("chunk_" + name, wide, high, p =>
    {
        // The block starts a fifth of the height below the ground, so it seems sunk in. Its tilt,
        // at most .35 radians to either side, comes from the size, so two chunks of equal size
        // would lie alike.
        var block = Box(-wide * .36f, -high * .2f, wide * .72f, high * .85f)
            .Turned(V(0, high * .3f), Noise.Hash(wide, high) * .7f - .35f);
        p.Add(block, Stone, bevel: wide > 20 ? 2 : 1);
        // The small chunks, 12 to 18 wide, stay plain blocks; bricks, broken corner and bars are
        // for those from 28 up.
        if (wide <= 20) return;
        // Limiting the patch to the block keeps bricks from being drawn beside the wall.
        var bare = Bite(V(wide * .26f, high * .5f), wide * .3f, high * .45f, seed: wide).And(block);
        p.Recess(bare, Terracotta.Stained(DriftSand).Brighter(.5f), deep: 1,
            () => p.Masonry(bare, new(TileWide: 7, TileHigh: 3)));
        p.Break(Bite(V(wide * .36f, high * .7f), wide * .16f, high * .2f, seed: high));
        Rebar(p, V(-wide * .15f, high * .55f), V(1, high * .25f), count: 2);
    });

    /// <summary>A heap of rubble, most of it under blown sand.</summary>
    static void Mound(Piece p, float half, float high, int kind)
    {
        // Height of the heap's surface at x: highest near the middle, uneven through noise, and 1
        // at the edges. It expects x within half, which the form below checks before it calls
        // this.
        float Top(float x) => high * Noise.Ease(1 - MathF.Abs(x) / half) * (.75f + .25f * Noise.At(x * .07f, kind, seed: 5)) + 1;
        var heap = new Form(V(-half, 0), V(half, high + 2), at => MathF.Abs(at.X) < half && at.Y < Top(at.X) ? Vector3.UnitZ
            : null);
        // The bar comes before the sand, which buries its foot. It leans left for kind 0 and right
        // for kind 1, and its tip is above the heap.
        p.Add(Rod(V(0, high * .4f), V(kind * 24 - 12, high + 3), 2).Flat(), Stone.Brighter(.5f));
        p.Add(heap.Carved(q => Top(q.X) * .8f - q.Y * .3f + Noise.At(q.X * .15f, q.Y * .3f) * 1.5f), DriftSand, relief: 0);
        // The number of pieces grows with the heap: 12, 20 and 27 for halves of 36, 58 and 80.
        for (int i = 0; i < half / 3; i++)
        {
            float x = (Noise.Hash(i, kind, seed: 7) * 2 - 1) * half * .65f,
                size = 2 + Noise.Hash(i, kind, seed: 8) * Top(x) * .22f;
            // Keeps a piece's centre below the surface, and at least a pixel above the ground
            // where the heap is thin.
            var at = V(x, Math.Max(1, Top(x) * Noise.Hash(i, kind, seed: 9) - 1));
            var ramp = i % 4 == 0 ? Terracotta.Stained(DriftSand) : i % 4 == 1 ? Plaster : Stone;
            p.Add(Box(at.X - size, at.Y - size * .6f, size * 2, size * 1.2f).Turned(at, Noise.Roll(i, 3) - .5f), ramp);
        }
    }
}
