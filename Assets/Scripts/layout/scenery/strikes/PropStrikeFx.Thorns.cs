using static Tarnwel.PropStrikeKit;

namespace Tarnwel;

// Pebbles hop on the trembling ground; then a row of thorns shoots up under the hero's hull, the middle one first, and sinks
// back.
public static partial class PropStrikeFx
{
    const int PEBBLES = 12, THORNS = 7;

    /// <summary>How strongly thorns and shards overshoot when they shoot out of the ground.</summary>
    const float SPRING = 2;

    /// <summary>Draws the moment t, in seconds since the strike began, under a hull that is heroX pixels from the prop.</summary>
    static void Thorns(float t, float heroX, Pen pen, int seed)
    {
        pen.Shake = new(Jolt(t, hz: 14, from: 0.18f, to: 0.36f), 0);
        for (int n = 0; n < PEBBLES; n++)
        {
            var luck = new Luck(seed, n);
            if (!During(t, luck.Between(0.02f, 0.32f, roll: 0), 0.14f, out float hop)) continue;
            float height = luck.Between(2, 5, roll: 2) * 4 * hop * (1 - hop);
            pen.Dot(heroX + luck.Across(48, roll: 1), height, Dirt[3 - n % 2], lit: true);
        }
        for (int n = 0; n < THORNS; n++) GrowThorn(n, t, heroX, pen, seed);
    }

    /// <summary>Draws the thorn n, counted from the left, as high as it has grown, and the earth that it throws up.</summary>
    static void GrowThorn(int n, float t, float heroX, Pen pen, int seed)
    {
        var luck = new Luck(seed, 50 + n);
        int place = n - THORNS / 2, fromMiddle = Math.Abs(place);
        float starts = 0.38f + 0.02f * fromMiddle, sinks = luck.Between(0.64f, 0.68f, roll: 2);
        if (t < starts) return;
        float x = MathF.Floor(heroX + 6 * place + luck.Across(3, roll: 0) + 0.5f);
        float full = (1 - fromMiddle / (THORNS / 2f)) * 18 + luck.Between(14, 19, roll: 1);
        float grown = t < sinks ? Ease.OutBack((t - starts) / 0.07f, SPRING) : 1 - Ease.InCubic((t - sinks) / 0.22f);
        Thorn(pen, x, full * grown, t < sinks ? White : Vein[4]);
        var earth = EARTH.AsSpan(..2);
        pen.Bits(seed, first: 300 + 3 * n, n: 3, new(x, 1), t, t0: starts, spread: 40, up: 50, life: 0.25f, earth, lit: true);
    }

    /// <summary>Draws a thin thorn that is thicker below and has two barbs.</summary>
    static void Thorn(Pen pen, float x, float height, Color32 tip)
    {
        // Only a thorn with more rows than this has barbs.
        const int BARBED = 10;
        int rows = Maths.RoundInt(height);
        for (int y = 0; y < rows; y++)
        {
            pen.Dot(x, y, y == rows - 1 ? tip : y == rows - 2 ? Vein[3] : Skin[3]);
            if (y < 0.45f * height) pen.Dot(x + 1, y, y < rows - 2 ? Skin[1] : Vein[2]);
        }
        if (rows <= BARBED) return;
        pen.Dot(x - 1, MathF.Floor(0.55f * rows), Skin[3]);
        pen.Dot(x + 2, MathF.Floor(0.35f * rows), Skin[1]);
    }
}
