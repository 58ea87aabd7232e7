using System.Runtime.InteropServices;

namespace Tarnwel;

// The noise is the pattern of the smoke's billows: a heap of balls, the lower ones in front. It is as wide as the smoke's field
// and three times as high, repeats in both directions, and is made on another thread.
public partial class WarlordSmoke
{
    /// <summary>Height of the noise, as a multiple of the field's height.</summary>
    const int NOISE_FIELDS = 3;

    /// <summary>Usual pixels between the large balls; a small one lies on each.</summary>
    const int BALLS_APART = 20;

    /// <summary>Steps from a ball's dark underside to its lit top.</summary>
    const int SHADES = 32;

    /// <summary>Noise that was made beforehand. It has nothing to do with <see cref="Warm"/>, the smoke's glow.</summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<(int W, int H, int Seed), Task<byte[]>> warm = [];

    /// <summary>The noise as textures on the graphics card, shared by all smokes that use it.</summary>
    [Lasting(Because.ASSET)]
    static readonly Dictionary<(int W, int H, int Seed), Texture> warmPictures = [];

    /// <summary>
    /// Starts making the noise for a field of this size in the background, and keeps it for the whole run. Does nothing without a
    /// window.
    /// </summary>
    public static void Prewarm(int w, int h, int seed)
    {
        if (App.Batch) return;
        lock (warm) warm[(w, h, seed)] = NoiseTask(w, h, seed);
    }

    /// <summary>Returns the noise that was made beforehand, or starts making it in the background.</summary>
    static Task<byte[]> NoiseTask(int w, int h, int seed, int apart = BALLS_APART)
    {
        lock (warm) return warm.GetValueOrDefault((w, h, seed)) ?? Task.Run(() => MakeNoise(w, h, seed, apart));
    }

    /// <summary>
    /// Returns the noise as a texture. One that <see cref="Prewarm"/> has made is shared; any other is destroyed with its smoke.
    /// </summary>
    Texture NoisePicture()
    {
        var key = (w, h, seed);
        if (warmPictures.GetValueOrDefault(key).Alive() is { } known) return known;
        var made = new Texture(w, NOISE_FIELDS * h, PixelKind.FloatOne) { Name = "smoke_noise" };
        made.TakeOver(noise.Result, made.Width, made.Height);
        made.Apply(dropCopy: true);
        bool lasts;
        lock (warm) lasts = warm.ContainsKey(key);
        if (lasts) warmPictures[key] = made;
        else OwnedAssets.Hold(Object, made);
        return made;
    }

    /// <summary>
    /// Makes the noise, as bytes that the texture can take over. The whole part of each number is a shade. Its fraction tells how
    /// deep in a ball the place lies: from 0 at the edge to almost 1 in the middle.
    /// </summary>
    static byte[] MakeNoise(int w, int h, int seed, int apart)
    {
        var chance = new Random(seed);
        int rows = NOISE_FIELDS * h;
        var values = new float[w * rows];
        Array.Fill(values, SHADES / 2);

        void Add(int x, int y, float size) =>
            AddBall(values, w, x + chance.Next(apart), y + chance.Next(apart), radius: apart * size);
        for (int y = rows - apart; y >= 0; y -= apart)
            for (int x = 0; x < w; x += apart)
            {
                Add(x, y, chance.Vary(0.7f, 1.05f));
                Add(x, y, chance.Vary(0.3f, 0.5f));
            }
        return MemoryMarshal.AsBytes<float>(values).ToArray();
    }

    static void AddBall(float[] values, int w, int x, int y, float radius)
    {
        const float NEARLY_ONE = 0.99f;
        int rows = values.Length / w, reach = (int)radius;
        for (int dy = -reach; dy <= reach; dy++)
            for (int dx = -reach; dx <= reach; dx++)
            {
                float deep = 1 - (dx * dx + dy * dy) / (radius * radius);
                if (deep <= 0) continue;
                ref float here = ref values[(y + dy + rows) % rows * w + (x + dx + w) % w];
                // From −1, dark, to 1, lit: light falls from above, and a little from the left.
                float lit = (0.9f * dy - 0.4f * dx) / radius;
                here = (int)((lit + 1) / 2 * SHADES) + Math.Max(here - (int)here, NEARLY_ONE * deep);
            }
    }
}
