using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// Brushes for the ruin that lies over a building of the base. It covers the whole picture in its last frame, and repairmen
/// take it away plate by plate.
/// </summary>
static class Neglect
{
    /// <summary>Frames of an overlay: the first is clear, the last shows the whole ruin.</summary>
    public const int Frames = 9;

    /// <param name="plates">The patches, each of which is mended in one go; lower ones tend to come first.</param>
    public static Sheet Overlay(string name, int wide, int high, Tiling plates, Action<Canvas> paint)
    {
        var ruin = new Sheet(name, wide, high, frames: 1, foot: (wide / 2, 0), (c, _) => paint(c));
        var steps = new Lazy<Dictionary<(int Column, int Row), int>>(() => Steps(ruin[0], wide, high, plates));
        return new(name, wide, high, Frames, foot: (wide / 2, 0), (c, frame) => c.Take(ruin[0],
            (x, y) => steps.Value.TryGetValue(plates.PlateAt(x, y), out int first) && frame >= first), outlined: false);
    }

    /// <summary>Returns the first frame that shows each plate. Every frame adds about as many pixels of ruin.</summary>
    static Dictionary<(int Column, int Row), int> Steps(Canvas ruin, int wide, int high, Tiling plates)
    {
        var painted = Enumerable.Range(0, wide * high).Select(i => (X: i % wide - wide / 2, Y: i / wide))
            .Where(p => ruin.Has(V(p.X, p.Y))).ToLookup(p => plates.PlateAt(p.X, p.Y));
        int total = painted.Sum(plate => plate.Count()), sum = 0;
        var first = new Dictionary<(int Column, int Row), int>();
        foreach (var plate in painted.OrderByDescending(plate => MendedAt(plate.Key)))
        {
            first[plate.Key] = 1 + (Frames - 1) * sum / total;
            sum += plate.Count();
        }
        return first;

        float MendedAt((int Column, int Row) plate) =>
            .55f * Noise.Hash(plate.Column, plate.Row, seed: 31) + .45f * plate.Row * plates.TileHigh / high;
    }

    /// <summary>Takes away the light of all lamps, and darkens their pixels except within a form.</summary>
    public static void LightsOut(Canvas c, Form? except = null)
    {
        c.Lamps.Clear();
        c.Repaint((x, y, ramp) =>
            ramp.Kind != Kind.Lamp || except?.NormalAt(V(x + .5f, y + .5f)) != null ? ramp : HeartRamps.Unlit);
    }

    /// <summary>A hole where plates have fallen off, with rusty bars behind it.</summary>
    public static void Breach(this Piece p, Vector2 at, float rx, float ry, int seed) =>
        p.Recess(Bite(at, rx, ry, seed: seed), Ramp.Deep.Darker(.5f), deep: 3, () =>
        {
            for (float x = at.X - rx + 3; x < at.X + rx; x += 7)
                p.AddSmooth(Box(x, at.Y - 2 * ry, 2, 4 * ry), HeartRamps.Rust.Brighter(.5f));
            if (rx > 8) p.Wire(at + V(-rx, ry * .4f), at + V(rx, ry * .6f), Ramp.Red, Tone.Base, sag: ry * .7f);
        });

    public static void Plank(this Piece p, Vector2 a, Vector2 b)
    {
        p.Add(Rod(a, b, 2).Flat(), Ramp.Bark.Brighter(1), relief: 2);
        foreach (float t in (float[])[.1f, .9f])
            p.Dot(float.Lerp(a.X, b.X, t), float.Lerp(a.Y, b.Y, t), Ramp.Rubber, Tone.Shadow);
    }

    /// <summary>A dry creeper that hangs from an edge.</summary>
    public static void Creeper(this Piece p, int x, int top, int length)
    {
        for (int y = 0; y < length; y++)
        {
            float sway = MathF.Round(MathF.Sin(y * .3f + x) * 1.2f);
            p.Dot(x + sway, top - y, Ramp.Olive.NoOutline, Tone.Shadow);
            if (y % 3 == 1 && Noise.Hash(x, y, seed: 33) > y * .7f / length)
                p.Mark(Box(x + sway + (y % 2 == 0 ? 1 : -2), top - y - 1, 2, 2),
                    HeartRamps.Straw.NoOutline.Brighter(y % 2 * -.5f));
        }
    }
}
