using static Tarnwel.ShuttlePlasmaData;

namespace Tarnwel;

// Paints the flicker in a few bands of colour. How bright each pixel burns comes from the data file.
public sealed partial class ShuttlePlasma
{
    /// <summary>The band of a pixel that doesn't burn.</summary>
    const int EMPTY = -1;

    /// <summary>Maximum number of passes that remove single pixels.</summary>
    const int SPECK_PASSES = 2;

    /// <summary>Highest alpha of the flames in front of the pod.</summary>
    const byte COAT = (byte)(CoatA * 255 + 0.5f);

    /// <summary>Each pixel's band, and room for the next pass over them.</summary>
    int[] band = new int[PLANE], band2 = new int[PLANE];

    /// <summary>
    /// Paints a frame of the flicker, from the front at which it is going out to the one up to which it is lit.
    /// </summary>
    void Paint(int frame, float heat)
    {
        var (head, tail) = Fronts;
        float scale = (0.5f + 0.5f * heat) * TMax / 255;
        for (int i = 0; i < PLANE; i++)
        {
            float way = DistanceFromNose(i), alight = Maths.Clamp01((head - way) / GrowSoft) * Maths.Clamp01((way - tail) / GrowSoft);
            band[i] = BandOf(scale * data[frame * PLANE + i] * alight);
        }
        for (int pass = 0; pass < SPECK_PASSES && RemoveSpecks(band, band2, W); pass++) (band, band2) = (band2, band);

        var px = tex.Pixels;
        for (int i = 0; i < PLANE; i++)
        {
            var color = band[i] == EMPTY ? default : RampColors[band[i]];
            // The data has its top row first, the texture its bottom row.
            px[(H - 1 - i / W) * W + i % W] = color.A > COAT && OnPod(i) ? color with { A = COAT } : color;
        }
        tex.Apply();
    }

    /// <summary>Returns the band for a brightness: 0 is the hottest.</summary>
    static int BandOf(float brightness)
    {
        if (brightness < Ramp[^1]) return EMPTY;
        int found = 0;
        while (brightness < Ramp[found]) found++;
        return found;
    }

    /// <summary>
    /// Gives each pixel that is unlike its four neighbours the band that most of them have. Returns false when there was none.
    /// </summary>
    internal static bool RemoveSpecks(int[] from, int[] to, int width)
    {
        bool changed = false;
        for (int i = 0; i < from.Length; i++)
        {
            // The pixels above, below and beside this one. At the picture's edges they are taken from the other side.
            int x = i % width, row = i - x;
            ReadOnlySpan<int> around =
            [
                from[(i + from.Length - width) % from.Length], from[(i + width) % from.Length],
                from[row + (x + width - 1) % width], from[row + (x + 1) % width],
            ];
            to[i] = around.Contains(from[i]) ? from[i] : Commonest(around);
            changed |= to[i] != from[i];
        }
        return changed;
    }

    /// <summary>Returns the most common band; of equally common ones that with the lowest number.</summary>
    static int Commonest(ReadOnlySpan<int> bands)
    {
        int best = EMPTY;
        for (int next = 0; next < Ramp.Length; next++)
            if (bands.Count(next) > bands.Count(best)) best = next;
        return best;
    }
}
