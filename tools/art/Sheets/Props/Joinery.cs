using static Tarnwel.Art.Form;
using static Tarnwel.Art.RelicRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The parts that most props are knocked together from. A way is a row of points: x, y, x, y … "brighter" is the number of
/// tones by which a part is brighter than its ramp; "wide" and "high" are the size of a single plate or block on it.
/// </summary>
static class Joinery
{
    /// <summary>The straight pieces of a way.</summary>
    static IEnumerable<(Vector2 From, Vector2 To)> Runs(float[] way) =>
        Enumerable.Range(0, way.Length / 2 - 1).Select(i => (V(way[2 * i], way[2 * i + 1]), V(way[2 * i + 2], way[2 * i + 3])));

    /// <summary>The upper half of an ellipse that stands at a point.</summary>
    public static Form Dome(float x, float y, float rx, float ry) => Ball(V(x, y), rx, ry).And(Box(x - rx, y, 2 * rx, ry));

    /// <summary>An opening with a round head. x, y: the middle of its foot. half: half its width.</summary>
    public static Form Arch(float x, float y, float half, float high) =>
        Box(x - half, y, 2 * half, high - half + 1).Or(Dome(x, y + high - half, half, half)).Flat();

    /// <summary>A round bar along a way. The thinnest have no outline.</summary>
    public static Form Bar(this Piece p, float r, Ramp ramp, params float[] way) => p.AddSmooth(
        Union([.. Runs(way).Select(run => Capsule(run.From, run.To, r))]), (r < 1.2f ? ramp.NoOutline : ramp).Brighter(.5f));

    public static void Cord(this Piece p, Ramp ramp, params float[] way)
    {
        foreach (var (from, to) in Runs(way)) p.Wire(from, to, ramp, tone: 1.5f);
    }

    public static Form Boards(this Piece p, Form form, Ramp ramp, float brighter = .5f, bool upright = false)
    {
        p.Planks(p.Add(form, ramp.Brighter(brighter), relief: 2),
            upright ? new(TileWide: 5, TileHigh: 200) : new(TileWide: 46, TileHigh: 5));
        return form;
    }

    public static Form Plates(this Piece p, Form form, Ramp ramp, float brighter = .5f, float wide = 22, float high = 16)
    {
        p.Panel(p.Add(form, ramp.Brighter(brighter), relief: 2), new(TileWide: wide, TileHigh: high));
        return form;
    }

    public static Form Blocks(this Piece p, Form form, Ramp ramp, float brighter = .5f, float wide = 8, float high = 4)
    {
        p.Masonry(p.Add(form, ramp.Brighter(brighter), relief: 2), new(TileWide: wide, TileHigh: high));
        return form;
    }

    /// <summary>Makes the form of concrete.</summary>
    public static Form PouredConcrete(this Piece p, Form form, float brighter = .5f)
    {
        p.Concrete(p.Add(form, Cement.Brighter(brighter), relief: 3), new(TileWide: 34, TileHigh: 22));
        return form;
    }

    /// <summary>Corrugated sheet; its eaves throw a deep shadow.</summary>
    public static void Tin(this Piece p, Form form, Ramp ramp, float brighter = .5f) =>
        p.Ribs(p.Add(form, ramp.Brighter(brighter), relief: 4), every: 4);

    /// <summary>An opening into a dark inside.</summary>
    public static void Hollow(this Piece p, Form form, Action? inside = null) => p.Recess(form, Ramp.Deep, deep: 3, inside);

    /// <summary>Upright stripes of paint over a form.</summary>
    public static void Stripe(this Piece p, Form form, Ramp ramp, int wide)
    {
        for (float x = form.Min.X; x < form.Max.X; x += 2 * wide)
            p.Coat(Box(x, form.Min.Y, wide, 300).And(form), ramp.Darker(.5f));
    }

    /// <summary>A wheel with spokes.</summary>
    public static void Spoked(this Piece p, Vector2 hub, float r, Ramp ramp, int spokes = 6, float turn = 0)
    {
        for (int i = 0; i < spokes; i++) p.Wire(hub, OnCircle(hub, r - 1, turn + i * MathF.Tau / spokes), ramp, Tone.Base);
        p.AddSmooth(Ring(hub, r, r - 1.6f - r / 12), ramp.Brighter(.5f));
        p.PivotPin(hub, 1.4f + r / 9);
    }

    /// <summary>A wooden crate. x, y: its lower left corner.</summary>
    public static void Crate(this Piece p, float x, float y, float size, Ramp ramp)
    {
        p.Boards(Box(x, y, size, size), ramp, brighter: 0);
        p.Wire(V(x + 1, y + 1), V(x + size - 2, y + size - 2), ramp, Tone.Lit);
        p.AddSmooth(Box(x, y, size, size).Less(Box(x + 2, y + 2, size - 4, size - 4)), ramp.Brighter(.5f));
    }

    /// <summary>A keg, 14 wide and 19 high. x, y: the middle of its foot.</summary>
    public static void Keg(this Piece p, float x, float y, Ramp ramp)
    {
        p.AddSmooth(Drum(x - 7, y, 14, 19), ramp.Brighter(.5f), relief: 2);
        foreach (int hoop in (int[])[5, 12, 18]) p.AddSmooth(Drum(x - 7.5f, y + hoop, 15, 1), ramp.Brighter(1));
    }

    /// <summary>A caterpillar track on the ground. from, to: x of its outer wheels' hubs. r: half its height.</summary>
    public static void Tracks(this Piece p, float from, float to, float r)
    {
        p.Ribs(p.Add(Capsule(V(from, r), V(to, r), r).Flat(), Ramp.SteelDark.Brighter(.5f), relief: 2), every: 3);
        p.Recess(Capsule(V(from, r), V(to, r), r - 3).Flat(), Ramp.Deep);
        for (int i = 0, n = (int)((to - from) / (r * 1.5f)); i <= n; i++)
        {
            p.Add(Ball(V(float.Lerp(from, to, i / (float)n), r), r - 3.6f).Flat(), Rusty.Brighter(.5f));
            p.PivotPin(V(float.Lerp(from, to, i / (float)n), r), r / 4);
        }
    }

    /// <summary>Two legs that lean together, braced crosswise.</summary>
    /// <param name="high">Height at which the upper end lies; low is that of the lower one.</param>
    /// <param name="foot">Pixels from x to each leg at its lower end; top is that at the upper one.</param>
    public static void Trestle(this Piece p, float x, float low, float high, float foot, float top, Ramp ramp)
    {
        int fields = Math.Max(1, (int)((high - low) / (foot + top + 4)));
        Vector2 At(int side, float field) =>
            V(x + side * float.Lerp(foot, top, field / fields), float.Lerp(low, high, field / fields));
        for (int i = 0; i < fields; i++)
        {
            p.Wire(At(1, i), At(-1, i + 1), ramp, Tone.Shadow);
            p.Wire(At(-1, i), At(1, i + 1), ramp, tone: 1.5f);
            p.Wire(At(-1, i + 1), At(1, i + 1), ramp, Tone.Base);
        }
        foreach (int side in (int[])[-1, 1]) p.AddSmooth(Rod(At(side, 0), At(side, fields), 1.3f), ramp);
    }

    /// <summary>A rosette of leaves.</summary>
    public static void Plant(this Piece p, float x, float y, float size, Ramp ramp)
    {
        foreach (float angle in (float[])[.35f, 2.8f, .95f, 2.2f, 1.55f])
            p.AddSmooth(Ball(V(x + size / 2, y), size / 2, 1 + size / 9).Turned(V(x, y), angle),
                ramp.Brighter(angle is > 1 and < 2.5f ? .5f : 0));
    }

    /// <summary>A boulder with facets.</summary>
    public static Form Stone(this Piece p, Form outline, Toned ramp) => p.Add(outline.Carved(q =>
        Noise.At(q.X * .09f, q.Y * .045f, seed: 7) * 15 + Noise.At(q.X * .04f, q.Y * .25f, seed: 3) * 3), ramp, relief: 3,
            bevel: 2);

    /// <summary>Ages a piece in all the usual paints, puts it down and heaps sand against it at these places.</summary>
    public static void PutInSand(this Piece p, Canvas c, params float[] drifts)
    {
        p.Weather().Put(c);
        HeapSandAt(c, Ramp.Dust, drifts);
    }

    /// <summary>Makes the piece look old, with flaked paint, rust and dust, and returns it.</summary>
    public static Piece Weather(this Piece p)
    {
        p.Chip(amount: .42f, Rusty, White, Red, Blue, Yellow, Khaki, Patina);
        p.Streak(amount: .36f, Rusty, length: 12);
        p.Dust(amount: .2f, Ramp.Dust, splash: 7);
        return p;
    }

    /// <summary>Cuts off what lies below the ground, and heaps sand up with its crests at these places, inside the picture.</summary>
    public static void HeapSandAt(Canvas c, Ramp sand, params float[] crests)
    {
        float edge = c.Width / 2 - 3, reach = 14 + c.Width * .1f;
        Piece.Bury(c, sand, [.. crests.Select(Heap)]);

        (float Left, float Crest, float Right, float High) Heap(float x)
        {
            float high = 2 + reach * (.1f + .12f * Noise.Hash((int)x, c.Width));
            return (Math.Max(-edge, x - reach * 1.2f), x, Math.Min(edge, x + reach), high);
        }
    }
}
