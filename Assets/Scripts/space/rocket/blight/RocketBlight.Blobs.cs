namespace Tarnwel;

// Takes the picture of the growth apart into the patches that come out one by one.
public sealed partial class RocketBlight
{
    /// <summary>Layer of a pixel without growth.</summary>
    const int NONE = -1;

    /// <summary>Random seed of the drips.</summary>
    const int DRIP_SEED = 41;

    /// <summary>A patch of growth: pixels of one layer that touch each other.</summary>
    sealed class Blob
    {
        /// <summary>The blob's pixels in the order in which they come out, each with its seconds after the hit.</summary>
        public List<(float Delay, int Index)> Pixels;

        /// <summary>Number of pixels that have come out.</summary>
        public int Out;

        /// <summary>
        /// Number of the ribbon that left the blob, counted from the lowest, which the rocket meets first. PollenRibbons counts from
        /// the highest.
        /// </summary>
        public int Layer;

        /// <summary>The blob's highest row, a column in that row, and its lowest row.</summary>
        public int Top, Col, Low;

        /// <summary>Seconds on <see cref="clock"/> at which the blob's ribbon struck; negative before.</summary>
        public float Hit = -1;

        /// <summary>Seconds on <see cref="clock"/> at which the blob last glinted.</summary>
        public float Glint;

        /// <summary>Colour of the flash at the blob's top when the ribbon strikes.</summary>
        public Color Flash;
    }

    readonly List<Blob> blobs = [];

    /// <summary>Returns for each pixel the first frame that has it, or NONE.</summary>
    int[] Layers(Sprite[] frames)
    {
        int[] layers = Array.ConvertAll(src, pixel => pixel.A == 0 ? NONE : Ribbons - 1);
        for (int k = Ribbons - 2; k >= 0; k--)
        {
            var earlier = Tex.Pixels(frames[k], out _, out _);
            for (int i = 0; i < layers.Length; i++)
                if (layers[i] != NONE && earlier[i].A != 0) layers[i] = k;
        }
        return layers;
    }

    /// <summary>Finds all blobs, and plans when each of their pixels comes out.</summary>
    void FindBlobs(int[] layers)
    {
        var dice = new Random(DRIP_SEED);
        // Seconds by which each column starts late, so that the growth runs down like drips.
        float[] lag = [.. Enumerable.Range(0, W).Select(_ => DRIP_COL * dice.NextSingle())];
        for (int start = 0; start < layers.Length; start++)
        {
            if (layers[start] == NONE) continue;
            int layer = layers[start];
            var members = TakePatch(layers, start);
            int peak = members.MaxBy(static i => i / W), top = peak / W;
            blobs.Add(new()
            {
                Layer = layer, Top = top, Col = peak % W, Low = start / W,
                Pixels = [.. members.Select(i => (lag[i % W] + (top - i / W) * DRIP_ROW, i)).Order()],
            });
        }
    }

    /// <summary>Returns all pixels that hang together with this one, corners included, and wipes them from the layers.</summary>
    static List<int> TakePatch(int[] layers, int start)
    {
        int layer = layers[start];
        List<int> patch = [start];
        layers[start] = NONE;
        for (int n = 0; n < patch.Count; n++)
        {
            var (row, column) = Math.DivRem(patch[n], W);
            for (int y = Math.Max(row - 1, 0); y <= Math.Min(row + 1, H - 1); y++)
            for (int x = Math.Max(column - 1, 0); x <= Math.Min(column + 1, W - 1); x++)
            {
                if (layers[y * W + x] != layer) continue;
                layers[y * W + x] = NONE;
                patch.Add(y * W + x);
            }
        }
        return patch;
    }
}
