using System.Collections.Concurrent;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>How a part of a machine is painted. Far: in the shade of the machine's far side. Unlit: with its lamps out.</summary>
[Flags]
enum Finish { Plain = 0, Far = 1, Unlit = 2 }

/// <summary>A rigid part of a war machine, drawn where it is while the machine stands: at rest no pixel is turned.</summary>
/// <param name="pivot">The joint on which it turns.</param>
/// <param name="bench">The rectangle that it is drawn in.</param>
/// <param name="wear">How far paint has flaked and rust has run, 0 to 1; 0 also leaves out dust and faded paint.</param>
sealed class WarPart(Vector2 pivot, (int Left, int Low, int Wide, int High) bench, Action<Piece> build, float wear = .42f)
{
    /// <summary>Steps per radian in which a part can be turned; each step is painted once.</summary>
    const float Steps = 96;

    /// <summary>The part's pixels around its pivot, and the picture that they were read from.</summary>
    sealed record Stamp((short X, short Y, Ramp Ramp, byte Tone)[] Cells, Canvas Picture);

    readonly ConcurrentDictionary<(int, Finish), Stamp> stamps = [];

    readonly Lazy<Piece> piece = new(() =>
    {
        var p = new Piece(bench.Left, bench.Low, bench.Wide, bench.High, seed: bench.Wide + bench.Low);
        build(p);
        if (wear == 0) return p;
        p.Chip(wear, Rust, Hull, Pale, Ramp.Hazard, Ramp.Red);
        p.Streak(wear, Ramp.Copper, length: 6 + bench.High / 9);
        Weather(p, Box(bench.Left, bench.Low, bench.Wide, bench.High), bench.Wide);
        p.Dust(amount: 0, Ramp.Dust, splash: Math.Min(12, bench.High / 4));
        return p;
    });

    /// <summary>
    /// Paints the part with its pivot on a joint, with an outline of its own and a shadow on what is behind it.
    /// </summary>
    /// <param name="turn">Radians, counter-clockwise.</param>
    /// <param name="shadow">Pixels by which the shadow lies lower than the part; half as many to its right; 0 for none.</param>
    /// <param name="floor">The lowest row in which the part is painted; 0 is the ground.</param>
    public void PaintAt(Canvas c, Vector2 joint, float turn = 0, Finish finish = Finish.Plain, int shadow = 3, int floor = 0)
    {
        var stamp = stamps.GetOrAdd(((int)MathF.Round(turn * Steps), finish), key => Cast(key.Item1 / Steps, key.Item2));
        int left = (int)MathF.Round(joint.X), low = (int)MathF.Round(joint.Y);
        if (shadow > 0)
            foreach (var (x, y, _, _) in stamp.Cells) c.Brighten(left + x + shadow / 2, low + y - shadow, by: -1);
        foreach (var (x, y, ramp, tone) in stamp.Cells)
            if (low + y >= floor) c.Dot(left + x, low + y, ramp, tone);
        c.Lamps.AddRange(stamp.Picture.Lamps.Select(lamp => lamp with { At = lamp.At + V(left, low) }));
    }

    /// <summary>Paints the part where it was drawn, but moved as far as the body has moved from its resting place.</summary>
    public void PaintMoved(Canvas c, Vector2 by, float turn = 0, Finish finish = Finish.Plain, int shadow = 3) =>
        PaintAt(c, pivot + by, turn, finish, shadow);

    /// <summary>Turns a vector by some radians counter-clockwise.</summary>
    public static Vector2 Rotate(Vector2 v, float turn) => Vector2.Transform(v, Matrix3x2.CreateRotation(turn));

    /// <summary>Draws the part turned by some radians counter-clockwise, so that PaintAt has only to copy its pixels.</summary>
    Stamp Cast(float turn, Finish finish)
    {
        Vector2 low = V(bench.Left, bench.Low) - pivot, high = low + V(bench.Wide, bench.High);
        Vector2[] corners = [.. new[] { low, high, V(low.X, high.Y), V(high.X, low.Y) }.Select(p => Rotate(p, turn))];
        Vector2 min = Vector2.Round(corners.Aggregate(Vector2.Min)) - V(3, 3), size = corners.Aggregate(Vector2.Max) - min;
        var layer = new Canvas((int)size.X + 4, (int)size.Y + 4, -(int)min.X, -(int)min.Y);
        piece.Value.Put(layer, -Rotate(pivot, turn), turn, slant: 0, relief: 0);
        layer.Repaint((_, _, ramp) => Finished(ramp, finish));
        if (finish.HasFlag(Finish.Unlit)) layer.Lamps.Clear();
        layer.Outline();

        var cells = new List<(short, short, Ramp, byte)>();
        for (int row = 0; row < layer.Height; row++)
            for (int column = 0; column < layer.Width; column++)
                if (layer.Cell(column, row, out int tone) is { } ramp)
                    cells.Add(((short)(column + min.X), (short)(row + min.Y), ramp, (byte)tone));
        return new([.. cells], layer);
    }

    static Ramp Finished(Ramp ramp, Finish finish) => ramp.Kind switch
    {
        Kind.Lamp when finish.HasFlag(Finish.Unlit) => WalkerRamps.Unlit,
        Kind.Lit when finish.HasFlag(Finish.Far) => ramp.Stained(Ramp.Violet.HalfDarker).HalfDarker,
        _ => ramp,
    };

    /// <summary>Faded and darkened blotches in old paint.</summary>
    static void Weather(Piece p, Form all, int seed)
    {
        Form Where(Func<Vector2, bool> test) => all with { NormalAt = q => test(q) ? Vector3.UnitZ : null };
        float Blotch(Vector2 q) =>
            Noise.At(q.X * .09f, q.Y * .05f, seed) * .72f + Noise.At(q.X * .42f, q.Y * .2f, seed + 1) * .28f;
        p.Coat(Where(q => Blotch(q) < .3f), Hull.Stained(Hull.Stained(Ramp.Olive.HalfDarker)), onlyOn: Hull);
        p.Coat(Where(q => Blotch(q) < .33f), Pale.Stained(Pale.Stained(Ramp.Dust)), onlyOn: Pale);
    }
}
