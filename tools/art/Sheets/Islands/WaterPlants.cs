using static Tarnwel.Art.Form;
using static Tarnwel.Art.ShoreRamps;

namespace Tarnwel.Art;

/// <summary>
/// What stands in the water at the foot of the islands' shore, floats on it or hangs into it; three variants of each. The ground
/// line is 32 rows above a standing plant's foot. No plant rises far above that line, or it would hide the walkers' legs.
/// </summary>
static class WaterPlants
{
    /// <summary>Frames of one gust.</summary>
    const int Gust = 16;

    /// <summary>Rows of a standing plant below the water line: SINK in the game's WaterPlants.</summary>
    const int Sink = 10;

    /// <summary>A stalk, as the place at a share of its length.</summary>
    delegate Vector2 Stalk(float share);

    public static readonly Sheet[] All =
    [
        .. Swaying("reed", 52, 66, Reed), .. Swaying("cattail", 40, 60, Cattail), .. Swaying("bulrush", 44, 50, Bulrush),
        .. Swaying("umbrella", 44, 54, Umbrella), .. Swaying("horsetail", 30, 46, Horsetails), .. Swaying("bells", 34, 44, Bells),
        .. Swaying("mangrove", 56, 60, Mangrove),
        .. Still("flat_pads", 40, 11, Pads), .. Still("flat_duckweed", 40, 7, Duckweed),
        .. Still("over_roots", 40, 30, Roots), .. Still("over_snag", 52, 28, Snag),
    ];

    /// <param name="paint">Gets the moment in the gust as an angle, and the number of the variant.</param>
    static IEnumerable<Sheet> Swaying(string name, int wide, int high, Action<Canvas, float, int> paint) =>
        Enumerable.Range(0, 3).Select(v => new Sheet($"water_plant_{name}_{"abc"[v]}", wide, high, Gust, foot: (wide / 2, 0),
            (c, frame) => paint(c, frame * MathF.Tau / Gust, v), outlined: false));

    /// <summary>The three variants of a plant that the wind doesn't move.</summary>
    static IEnumerable<Sheet> Still(string name, int wide, int high, Action<Canvas, int> paint) =>
        Enumerable.Range(0, 3).Select(v => new Sheet($"water_{name}_{"abc"[v]}", wide, high, frames: 1, foot: (wide / 2, 0),
            (c, _) => paint(c, v), outlined: false));

    /// <summary>Stalks of a clump, those far back first: the middle ones are tallest, the outer ones lean away.</summary>
    /// <param name="depth">Rows from the water line down to the root of the nearest stalk.</param>
    /// <param name="fan">Pixels by which the outermost tips lean away.</param>
    /// <param name="moment">The moment in the gust as an angle.</param>
    /// <returns>Each stalk with its tone, and with a random number from 0 to 1 for its own looks.</returns>
    static IEnumerable<(Stalk At, int Tone, float Luck)> Clump(int count, float half, float depth, float high, float fan,
        float moment, int seed)
    {
        for (int i = 0; i < count; i++)
        {
            // Steps of the golden ratio spread any number of stalks evenly.
            float side = (i * .618f + Noise.Roll(0, 1, seed)) % 1 * 2 - 1, back = 1 - i / (count - 1f),
                luck = Noise.Roll(i, 2, seed);
            var root = V(side * half * .85f, Sink - depth + back * depth * .8f);
            float tall = (high - root.Y) * (1 - .3f * side * side) * (.68f + .32f * luck);
            float Lean(float t) => t * t * (side * fan + tall / 30 * (.6f + 1.3f * MathF.Sin(moment - t - side * .9f)));
            yield return (t => root + V(Lean(t), tall * t), back > .6f ? 2 : back > .25f ? 3 : 4, luck);
        }
    }

    static void Draw(Canvas c, Stalk at, Ramp ramp, int tone, float from = 0, float to = 1, bool thick = false)
    {
        for (float t = from; t <= to; t += .01f)
        {
            var p = at(t);
            int wet = p.Y < Sink + 3 ? 1 : 0;
            if (thick) c.Dot(p.X + 1, p.Y, ramp, Math.Max(tone - 1 - wet, 1));
            c.Dot(p.X, p.Y, ramp, Math.Max(tone - wet, 1));
        }
    }

    /// <summary>A blade that rises from a point and droops at its end.</summary>
    static void Blade(Canvas c, Vector2 from, float aside, float up, Ramp ramp, int tone) =>
        Draw(c, t => from + V(aside * t, up * t * (2 - 1.3f * t)), ramp, tone);

    static void Reed(Canvas c, float moment, int v)
    {
        foreach (var (at, tone, luck) in
            Clump(count: 11 + v, half: 16, depth: 10, high: 46 - 3 * (v & 1), fan: 3, moment, seed: 10 + v))
        {
            Draw(c, at, IslandsRamps.Reed, tone - (luck > .5f ? 0 : 1));
            for (int leaf = 0; leaf < 2; leaf++)
                Blade(c, at(.35f + .25f * leaf + .1f * luck), aside: ((leaf == 0) == (luck > .4f) ? -1 : 1) * 6,
                    up: 8, Rush, tone);
            if (luck < .35f) continue;
            Draw(c, t => at(t) + V(MathF.Pow((t - .82f) / .18f, 2) * 2.5f, 0), Plume, tone, from: .82f, thick: true);
        }
    }

    static void Cattail(Canvas c, float moment, int v)
    {
        float half = v == 1 ? 12 : 10;
        foreach (var (at, tone, _) in Clump(count: 9, half, depth: 6, high: 36, fan: 7, moment, seed: 20 + v))
        {
            Draw(c, at, Rush, tone);
            Draw(c, at, Rush, tone, to: .6f, thick: true);
        }
        foreach (var (at, _, _) in Clump(count: 3 + v % 2, half: half * .8f, depth: 6, high: 46, fan: 3, moment, seed: 30 + v))
        {
            Draw(c, at, IslandsRamps.Reed, Tone.Lit);
            Draw(c, t => at(t) + V(-1, 0), Velvet, Tone.High, from: .76f, to: .9f);
            Draw(c, at, Velvet, Tone.Lit, from: .74f, to: .92f, thick: true);
        }
    }

    static void Bulrush(Canvas c, float moment, int v)
    {
        foreach (var (at, tone, luck) in
            Clump(count: 15 + 2 * v, half: v == 1 ? 13 : 10, depth: 6.5f, high: 42, fan: 8, moment, seed: 40 + v))
        {
            Draw(c, at, Rush, tone);
            if (luck < .4f) continue;
            c.ToneRows(at(.9f) + V(0, -1), Velvet, ".43", "32.");
        }
    }

    static void Umbrella(Canvas c, float moment, int v)
    {
        foreach (var (at, tone, _) in Clump(count: 5 + v % 2, half: 9, depth: 5, high: 39, fan: 6, moment, seed: 50 + v))
        {
            Draw(c, at, Rush, tone - 1);
            for (int ray = -3; ray <= 3; ray++)
                Blade(c, at(1), ray * 2.4f, 5.5f - Math.Abs(ray) * 1.7f, Rush, ray < 1 ? Tone.High : Tone.Lit);
            c.Dot(at(1).X, at(1).Y + 1, Pollen, Tone.Lit);
        }
    }

    static void Horsetails(Canvas c, float moment, int v)
    {
        foreach (var (at, tone, _) in Clump(count: 5 + v, half: 8.5f, depth: 5, high: 42, fan: 2, moment, seed: 60 + v))
        {
            Draw(c, at, Horsetail, tone, to: .9f, thick: true);
            for (float t = .3f; t < .9f; t += .15f)
            {
                c.Line(at(t), at(t) + V(1, 0), Horsetail, Tone.Shadow);
                foreach (int side in (int[])[-1, 1])
                    c.Line(at(t) + V(.5f + side * 1.5f, 1), at(t) + V(.5f + side * (5 - 3 * t), 3), Horsetail, tone);
            }
            Draw(c, at, Plume, Tone.Lit, from: .9f, thick: true);
        }
    }

    static void Bells(Canvas c, float moment, int v)
    {
        for (int leaf = -3; leaf <= 3; leaf++)
            Blade(c, V(leaf * 1.4f, 6), aside: leaf * 2.8f, up: 21 - Math.Abs(leaf) * 3, Rush, 3 + leaf % 2);
        foreach (var (at, _, luck) in Clump(count: 3 + v % 2, half: 6, depth: 4.5f, high: 41, fan: 5, moment, seed: 70 + v))
        {
            Draw(c, at, Rush, Tone.Lit);
            for (int bell = 0; bell < 3; bell++)
                c.ToneRows(at(1 - .17f * bell) + V((bell % 2 == 0) == (luck > .5f) ? 0 : -4, -4), v == 2 ? Lily : Bell,
                    ".43.", "4332", "4332", "3..2");
        }
    }

    static void Mangrove(Canvas c, float moment, int v)
    {
        float lean = (v - 1) * 4, sway = MathF.Round(.8f * MathF.Sin(moment));
        Vector2 knee = V(0, 19), fork = V(lean, 26);
        // Five roots that arch into the water.
        for (int i = -2; i <= 2; i++)
        {
            float foot = i * 8 + 4 * Noise.Hash(i + 2, v, seed: 80) - 2;
            Draw(c, t => V(foot * MathF.Sin(t * MathF.PI / 2), knee.Y - Math.Abs(i) - 16 * t * t), Root, 3 + (i < 0 ? 1 : 0),
                thick: true);
        }
        c.Paint(Capsule(knee, fork, 2), Root);
        // Boughs with their leaves.
        Vector2[] tufts = [V(-13, 30), V(13, 31), V(-6, 36), V(6, 37), V(0, 31)];
        for (int i = 0; i < tufts.Length; i++)
        {
            var at = tufts[i] + V(lean + (i < 2 ? 0 : sway), MathF.Round(3 * Noise.Hash(i, v, seed: 81)));
            c.Paint(Capsule(fork, at, 1), Root);
            c.Paint(Pod(at, 8, 4.6f, boxy: 2), Crown, Relief.Strong);
            for (int leaf = 0; leaf < 12; leaf++)
            {
                var off = V(16 * Noise.Hash(leaf, i, seed: 82 + v) - 8, 9 * Noise.Hash(leaf, i, seed: 85 + v) - 4.5f);
                c.Line(at + off, at + off + V(1, 0), Crown, off.Y > 0 ? Tone.High : Tone.Base);
            }
        }
    }

    static void Pads(Canvas c, int v)
    {
        for (int i = 0; i < 3 + v % 2; i++)
        {
            float x = (i - 1 - v % 2 * .5f) * 9, y = i % 2 * 3 + 1, half = 4 + 2.5f * Noise.Hash(i, v, seed: 90);
            c.Line(V(x - half + 1, y - 1), V(x + half - 1, y - 1), Pad, Tone.Shadow);
            c.Line(V(x - half, y), V(x + half - 3, y), Pad, Tone.Lit);
            c.Line(V(x - half + 1, y + 1), V(x + half, y + 1), Pad, Tone.Lit);
            c.Line(V(x - half + 2, y + 2), V(x + half - 2, y + 2), Pad, Tone.High);
        }
        if (v == 1) return;
        c.ToneRows(V(v - 4, 5), v == 0 ? Lily : Bell, "...4...", ".4.4.3.", "4443332", ".33322.");
        c.Dot(v - 1, 7, Pollen, Tone.Lit);
    }

    static void Duckweed(Canvas c, int v)
    {
        for (int y = 0; y < 6; y++)
            for (int x = -18; x < 18; x++)
            {
                float thick = 1 - x * x / 330f - (y - 2.5f) * (y - 2.5f) / 11 + Noise.At(x * .22f + 9, y * .8f, 95 + v) - .75f;
                if (thick > .6f * Noise.Hash(x, y, seed: 96 + v))
                    c.Dot(x, y, Pad, 2 + (int)(2.99f * Noise.Hash(x >> 1, y, seed: 97 + v)));
            }
    }

    /// <summary>Roots that come out from under the turf, fork, and dip into the water.</summary>
    static void Roots(Canvas c, int v)
    {
        for (int i = 0; i < 4 + v % 2; i++)
        {
            float top = (i - 2) * 2.5f, foot = (i - 1.7f) * 6.5f, end = 3 + 6 * Noise.Hash(i, v, seed: 100);
            Vector2 At(float t) => V(top + (foot - top) * t + 2 * MathF.Sin(t * 7 + i * 2 + v), 23 - (23 - end) * t);
            for (float t = 0; t < 1; t += .1f)
                c.Paint(Capsule(At(t), At(t + .1f), 1.7f - t), Root.Brighter(t > .7f ? -1 : 0), Relief.None);
            Blade(c, At(.4f), aside: i % 2 * 10 - 5, up: -9, Root, Tone.Base);
        }
        c.Paint(Pod(V(0, 24), 8, 2.4f, boxy: 2), IslandsRamps.Turf);
    }

    /// <summary>A bleached trunk that the sea has left leaning on the shore.</summary>
    static void Snag(Canvas c, int v)
    {
        Vector2 low = V(8, 4), bend = V(-3 + v, 11 + v), high = V(-19, 16 + 2 * v);
        c.Paint(Capsule(bend, bend + V(5 + 2 * v, 10 - v), 1.2f), Driftwood.Darker(1));
        c.Paint(Capsule(low, low + V(12, 6 + 2 * v), 1.3f), Driftwood.Darker(1));
        c.Paint(Capsule(bend, high, 2.2f), Driftwood, Relief.Strong);
        c.Paint(Capsule(low, bend, 3.1f), Driftwood, Relief.None);
        c.Line(low + V(-2, 2), bend + V(-6, 2), Driftwood, Tone.Shadow);
        c.Line(low + V(-4, -2), low + V(3, -2), Pad, Tone.Base);
        for (int weed = 0; weed < 3; weed++)
            c.Line(bend + V(weed * 3 - 8, -weed), bend + V(weed * 3 - 8, -7 - v), Pad, 2 + weed % 2);
    }
}
