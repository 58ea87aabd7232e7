using static Tarnwel.Art.Form;
using static Tarnwel.Art.MeadowRamps;

namespace Tarnwel.Art;

/// <summary>
/// The meadow's tufts, its fringe of turf, and the ash that they leave. All stand in front of the walkers, so they stay low.
/// </summary>
static class MeadowGrass
{
    /// <summary>
    /// Blades, half the width at the root, height, and how far the fan opens. The last is the little tuft of the meadow's rim.
    /// </summary>
    static readonly (int Blades, float Half, float High, float Spread)[] tufts =
    [
        (5, 4, 9, .8f), (4, 4, 8, 1), (5, 5, 10, .6f), (4, 3, 7, .9f), (5, 5, 8, 1.1f), (5, 4, 12, .7f),
        (4, 3, 11, 1), (6, 6, 10, .9f), (4, 4, 13, .5f), (6, 5, 15, .9f), (5, 4, 16, .6f), (3, 2, 6, 1.1f),
    ];

    public static readonly Sheet[] Sheets =
    [
        .. tufts.SelectMany((_, i) => MeadowPen.Sheets($"base{i + 1}", wide: 28, high: (int)tufts[i].High + 1, sink: 2,
            seed: 100 + i, pen => Tuft(pen, i))),
        .. Enumerable.Range(1, 12).SelectMany(n => MeadowPen.Sheets($"fringe{n}", wide: 12, high: 5, sink: 4, seed: 200 + n,
            Fringe, sways: false)),
        .. Enumerable.Range(1, 6).Select(n => new Sheet($"decor_lawn_ash{n}", 12, 5, frames: 1, foot: (6, 0),
            (c, _) => Cinders(c, n), outlined: false)),
    ];

    /// <summary>Dark blades behind light ones.</summary>
    static void Tuft(MeadowPen pen, int kind)
    {
        var (blades, half, high, spread) = tufts[kind];
        pen.Roots(half, deep: 2);
        pen.Fan(first: 20, count: blades - 1, middle: 1, half, high: high * .85f, spread, DarkGreen, broad: .5f);
        pen.Fan(first: 0, count: blades, middle: 0, half, high, spread, kind % 3 == 1 ? FreshGreen : Ramp.Leaf, broad: .45f);
    }

    /// <summary>
    /// Turf for eight pixels of ground, and a pixel more at each end that overlaps the next piece: short blades above, ragged
    /// locks over the edge of the ground.
    /// </summary>
    static void Fringe(MeadowPen pen)
    {
        for (int x = -5; x < 5; x++)
        {
            bool end = x is -5 or 4;
            int deep = end ? 1 : 2 + (int)(Noise.At(x * .55f, 0, pen.Seed) * 2.9f);
            for (int y = 1; y <= deep; y++)
                pen.Dot(V(x, -y), y == deep && !end ? Turf : y == 1 ? Ramp.Leaf : DarkGreen, y == deep ? Tone.Shadow : Tone.Base);
            int high = end ? 1 : 1 + (int)(pen.Chance(x, 1) * (x % 2 == 0 ? 4 : 2) * (1 - .5f * (pen.Wilt ?? 0)));
            for (int y = 0; y < high; y++)
                pen.Dot(V(x, y), Ramp.Leaf, y == high - 1 && high > 2 ? Tone.High : y > 0 || pen.Chance(x, 2) < .5f ? Tone.Lit
                    : Tone.Base);
        }
    }

    /// <summary>Scorched ground that runs on into the next piece, with flakes and stubs on it. The game sinks it by 3 pixels.</summary>
    static void Cinders(Canvas c, int seed)
    {
        for (int x = -6; x < 6; x++)
        {
            int low = Noise.Roll(x, 2, seed) < .45f ? 1 : 2;
            for (int y = low; y < 3; y++) c.Dot(x, y, Ash, y == 2 && Noise.Roll(x, 1, seed) > .6f ? Tone.Lit : Tone.Base);
            if (Math.Abs(x) > 4 || Noise.Roll(x, 3, seed) < .72f) continue;
            c.Dot(x, 3, Ash, Tone.Shadow);
            if (Noise.Roll(x, 4, seed) > .5f) c.Dot(x, 4, Ash, Tone.High);
        }
    }
}
