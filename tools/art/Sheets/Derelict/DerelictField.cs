/*
 * Paints debris frame by frame, each picture following wholly from its frame number. A remainder
 * of that number picks the kind of wreckage, and the number itself feeds the sizes and noise
 * seeds. Giant and Scrap share the painters for hull, mast and frames, at different scales. Both
 * add the heap after the wreckage, so that it covers the feet, many of which start below the
 * ground line.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// Parts that the crashed ship lost on its way down. They lie in the fog behind the wreck, so outlines count more than surfaces.
/// </summary>
static class DerelictField
{
    /// <summary>
    /// Masks reads Junk under the same frame number, so the two need equal frame counts, and equal
    /// size and foot to line up.
    /// </summary>
    public static readonly Sheet
        Distant = new("derelict_far", 240, 280, frames: 10, foot: (120, 2), (c, i) => Giant(i).Put(c), outlined: false),
        Junk = new("derelict_junk", 160, 170, frames: 27, foot: (80, 2), (c, i) => Scrap(i).Put(c), outlined: false),
        Masks = new("derelict_junk_fog", 160, 170, frames: 27, foot: (80, 2), (c, i) => c.PaintMaskOf(Junk[i]), outlined: false);

    static Piece Giant(int i)
    {
        var p = new Piece(-120, 0, 240, 276, seed: i);
        float lean = (Noise.Roll(i, 3) - .5f) * .5f;
        switch (i % 3)
        {
            case 0: Section(p, lean, tall: 170 + i * 8, r: 40, seed: i); break;
            case 1: Mast(p, lean, tall: 250 - i * 6); break;
            default: HullFrames(p, tall: 200, seed: i); break;
        }
        Heap(p, half: 116, high: 44, seed: i);
        return p;
    }

    static Piece Scrap(int i)
    {
        var p = new Piece(-80, 0, 160, 166, seed: i);
        float lean = (Noise.Roll(i, 5) - .5f) * .8f;
        switch (i % 5)
        {
            case 0: Tanks(p, i); break;
            case 1: Section(p, lean, tall: 84 + i * 2, r: 22, seed: i); break;
            case 2: Mast(p, lean * .6f, tall: 100 + i * 2); break;
            case 3: Crates(p, i); break;
            default: HullFrames(p, tall: 120, seed: i); break;
        }
        Heap(p, half: 74, high: 24, seed: i);
        // Comes after the heap, so the rust can run over that as well.
        p.Streak(amount: .3f, Rust, length: 16);
        return p;
    }

    /// <summary>A length of hull that has stuck in the ground, torn open at the top.</summary>
    static void Section(Piece p, float lean, float tall, float r, int seed)
    {
        // The foot moves sideways by half the lean, against the tilt, which keeps a leaning hull
        // near the middle of the frame.
        var body = new Spindle(V(lean * tall * .5f, -14), tilt: Spindle.Upright + lean, bow: .2f, (At: 0, Radius: r * .8f),
            (tall * .5f, r), (tall, r * .95f));
        // Stringers and a ring, which are bare at the top, then the plates that are left, and a red stripe on them.
        var plates = body.Plates(length: r * .6f, strakes: 7);
        // Five stringers, at −.9 to .9 across. They start at half height, where plates may begin
        // to be missing, so no gap shows.
        for (float v = -.9f; v < 1; v += .45f)
            p.Add(Rod(body.At(tall * .5f, v), body.At(tall * (.88f + Noise.Hash((int)(v * 9), seed) * .12f), v), r / 20),
                BlackTile.Brighter(1));
        p.Add(body.Patch(tall * .84f, tall * .84f + r / 9), BlackTile.Brighter(1));
        // Tests where a plate's row begins, so plates stay or go whole, and each strake ends at
        // its own height. With tall 170 and r 40, rows are 24 long; at a hash of 0 the limit is
        // 85, and row 3, from 72, is the last kept.
        p.Clad(p.Add(body.Body.Only(q => plates(q) is var (u, v) && u * r * .6f < tall * (.5f + .25f * Noise.Hash(v, seed))),
            ShipGrey), plates);
        p.Coat(body.Patch(tall * .36f, tall * .44f), RedPaint.Stained(ShipGrey), onlyOn: ShipGrey);
    }

    /// <summary>A mast with the rest of a dish.</summary>
    static void Mast(Piece p, float lean, float tall)
    {
        // With lean .2 and tall 200, the foot is at x 16 and the top at −24.
        Vector2 foot = V(lean * tall * .4f, 0), top = foot + V(-lean * tall, tall * .86f);
        p.Cable(top, V(foot.X + tall * .3f, 10), tall * .1f);
        p.Truss(foot, top, tall / 16, ShipGrey);
        // Keeps the lower half of the ellipse: a bowl whose lowest point touches the mast's top.
        // Bowl and feed rod must turn by the same angle.
        var dish = Ball(top + V(0, tall * .08f), tall * .15f, tall * .08f).Only(q => q.Y < top.Y + tall * .08f);
        p.Add(dish.Turned(top, lean < 0 ? -.6f : .6f), ShipGrey.Brighter(.5f));
        p.Add(Rod(top, OnCircle(top, tall * .16f, Spindle.Upright + (lean < 0 ? -.6f : .6f)), 1), ShipGrey);
    }

    /// <summary>Bare frames, with the stringer that still joins them.</summary>
    static void HullFrames(Piece p, float tall, int seed)
    {
        p.Add(Rod(V(-tall * .36f, tall * .5f), V(tall * .26f, tall * .36f), tall / 70), ShipGrey.Darker(.5f));
        for (int k = 0; k < 4; k++)
        {
            float x = (k - 1.5f) * tall * .2f, high = tall * (1 - k * .12f - Noise.Hash(k, seed) * .14f);
            p.Add(Horn(V(x, -4), V(x - tall * .2f, high * .7f), V(x + tall * .14f, high), tall / 28, tall / 70).Flat(), ShipGrey,
                relief: 2);
        }
    }

    static void Tanks(Piece p, int seed)
    {
        foreach (var (x, r) in ((int, float)[])[(-22, 34 + seed % 4 * 2), (32, 24)])
        {
            var at = V(x, r * .9f);
            // Adding 99 keeps the dividend positive; a cast rounds towards zero and would make the
            // plate there twice as wide.
            p.Clad(p.AddSmooth(Ball(at, r), ShipGrey, relief: 3), q => ((int)((q.X - x + 99) / 18), (int)(q.Y / 22)));
            p.Add(Rod(OnCircle(at, r - 2, 1.2f), OnCircle(at, r + 9, 1.2f), 4), BlackTile.Brighter(1));
        }
        p.Break(Bite(V(-44, 58), 14, 13, seed: seed), Rust);
    }

    static void Crates(Piece p, int seed)
    {
        // The third crate lies on the other two; its turn is .2 for even seeds and −.1 for odd
        // ones.
        foreach (var (x, y, turn) in ((int, int, float)[])[(-62, -2, .04f), (2, -4, -.1f), (-36, 28, .2f - seed % 2 * .3f)])
            p.Ribs(p.Add(Chamfer(x, y, 58, 32, cut: 2).Turned(V(x + 29, y), turn), y > 0 ? RedPaint.Stained(ShipGrey) : ShipGrey,
                relief: 3, bevel: 2), every: 6);
    }

    static void Heap(Piece p, float half, float high, int seed)
    {
        // A parabola that is 0 at both ends, roughened in steps 7 pixels wide.
        float Top(float x) => high * (1 - x * x / (half * half)) * (.5f + .5f * Noise.At(MathF.Floor(x / 7) * .5f, seed));
        p.Add(Box(-half, 0, 2 * half, high).Only(q => q.Y < Top(q.X)), BlackTile.Brighter(1), relief: 0);
    }
}
