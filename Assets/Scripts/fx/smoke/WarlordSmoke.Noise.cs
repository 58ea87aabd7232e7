namespace Tarnwel;

// The pattern that breaks the smoke up. It is three fields high, tiles both ways, and is made on another thread.
public partial class WarlordSmoke
{
    const int NOISE_FIELDS = 3;

    [Lasting(Because.CACHE)]
    static readonly Dictionary<(int W, int H, int Seed), Task<float[]>> warm = [];

    /// <summary>The same noise on the graphics card, for all smokes that use it.</summary>
    [Lasting(Because.ASSET)]
    static readonly Dictionary<(int W, int H, int Seed), Texture> warmPictures = [];

    /// <summary>Starts making the noise for such a field in the background, and keeps it for the whole run.</summary>
    public static void Prewarm(int w, int h, int seed)
    {
        lock (warm) warm[(w, h, seed)] = NoiseTask(w, h, seed);
    }

    /// <summary>Waits for it, if need be.</summary>
    public static float[] Noise(int w, int h, int seed) => NoiseTask(w, h, seed).Result;

    static Task<float[]> NoiseTask(int w, int h, int seed)
    {
        lock (warm) return warm.GetValueOrDefault((w, h, seed)) ?? Task.Run(() => MakeNoise(w, h, seed));
    }

    /// <summary>What was warmed is shared; any other goes with its smoke.</summary>
    Texture NoisePicture()
    {
        var key = (w, h, seed);
        if (warmPictures.GetValueOrDefault(key).Alive() is { } known) return known;
        var made = new Texture(w, NOISE_FIELDS * h, PixelKind.FloatOne) { Name = "smoke_noise" };
        noise.Result.CopyTo(made.Floats);
        made.Apply(dropCopy: true);
        bool lasts;
        lock (warm) lasts = warm.ContainsKey(key);
        if (lasts) warmPictures[key] = made;
        else OwnedAssets.Hold(Object, made);
        return made;
    }

    static float[] MakeNoise(int w, int h, int seed)
    {
        var values = new float[w * NOISE_FIELDS * h];
        Octave(values, w, NOISE_FIELDS * h, cell: 11, weight: 0.6f, seed + 4);
        Octave(values, w, NOISE_FIELDS * h, cell: 4, weight: 0.4f, seed + 5);
        return values;
    }

    static void Octave(float[] values, int w, int rows, int cell, float weight, int seed)
    {
        var chance = new Random(seed);
        int across = Math.Max(1, w / cell), up = Math.Max(1, rows / cell);
        var lattice = new float[across * up];
        for (int i = 0; i < lattice.Length; i++) lattice[i] = chance.NextSingle();
        for (int y = 0; y < rows; y++)
        {
            var (low, high, ty) = Between(y, rows, up);
            for (int x = 0; x < w; x++)
            {
                var (left, right, tx) = Between(x, w, across);
                float below = Maths.Lerp(lattice[low * across + left], lattice[low * across + right], tx);
                float above = Maths.Lerp(lattice[high * across + left], lattice[high * across + right], tx);
                values[y * w + x] += Maths.Lerp(below, above, ty) * weight;
            }
        }
    }

    /// <summary>The two lattice points around a pixel, and how much of the second it gets.</summary>
    static (int, int, float) Between(int pixel, int pixels, int points)
    {
        float at = (float)pixel / pixels * points;
        int first = (int)at;
        return (first % points, (first + 1) % points, Ease.Smooth(at - first));
    }
}
