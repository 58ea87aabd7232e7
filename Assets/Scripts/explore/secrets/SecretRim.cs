namespace Tarnwel;

/// <summary>Gives a room's picture a dark edge along its walls and its roof, but not along its floor.</summary>
public static class SecretRim
{
    /// <summary>Factor on the brightness of the pixels that touch the dark rim from inside.</summary>
    const float SOFT = 0.66f;

    /// <summary>Stands for the steps to a pixel that can't be reached.</summary>
    const int FAR = int.MaxValue;

    static readonly Color32 INK = new(10, 8, 14);

    [Lasting(Because.CACHE)] static readonly Dictionary<(Sprite, int), Sprite> cache = [];

    /// <summary>Returns the picture with a rim as wide as the settings ask for.</summary>
    public static Sprite Get(Sprite src) => Get(src, Maths.RoundInt(GameConfig.I.light.secretRim));

    /// <summary>Returns the picture with a rim of this width; the picture itself when that is below 1.</summary>
    public static Sprite Get(Sprite src, int width)
    {
        if (width < 1 || !src.Lives()) return src;
        if (!cache.TryGetValue((src, width), out var rimmed) || !rimmed.Lives()) cache[(src, width)] = rimmed = Make(src, width);
        return rimmed;
    }

    static Sprite Make(Sprite src, int width)
    {
        if (Tex.Pixels(src, out int w, out int h) is not { } read)
        {
            Log.Error($"SecretRim: лист {src.Name} не читаемый — окантовки не будет (ProjectSetup)");
            return src;
        }
        Color32[] pixels = [.. read];
        int[] depth = Depths(pixels, w, h, width);
        for (int i = 0; i < pixels.Length; i++)
        {
            var c = pixels[i];
            if (depth[i] < width) pixels[i] = INK;
            else if (depth[i] == width) pixels[i] = new((byte)(c.R * SOFT), (byte)(c.G * SOFT), (byte)(c.B * SOFT), c.A);
        }
        return Sprite.Whole(Texture.Painted(src.Name + "_rim", w, h, pixels), src.Pivot, src.PixelsPerUnit);
    }

    /// <summary>Returns for each pixel of the picture the steps from its edge, as far as the rim reaches.</summary>
    static int[] Depths(Color32[] pixels, int w, int h, int reach)
    {
        // Clear pixels that are connected with an end of the picture lie outside the room.
        int[] outside = Spread(w, h, FAR, i => pixels[i].A == 0, i => i < w || Open(i));

        // The rim begins where the outside or the picture's end is beside a pixel or above it; the floor below has no rim.
        return Spread(w, h, reach, i => pixels[i].A > 0,
            i => Open(i) || outside[i - 1] != FAR || outside[i + 1] != FAR || outside[i + w] != FAR);

        bool Open(int i) => i % w == 0 || i % w == w - 1 || i / w == h - 1;
    }

    /// <summary>Returns for each pixel the steps from the nearest start, on a way of pixels that let pass.</summary>
    static int[] Spread(int w, int h, int reach, Func<int, bool> passes, Func<int, bool> starts)
    {
        int[] steps = new int[w * h];
        Array.Fill(steps, FAR);
        var front = new Queue<int>();
        for (int i = 0; i < steps.Length; i++)
            if (passes(i) && starts(i)) Reach(i, taken: 0);
        while (front.TryDequeue(out int i))
        {
            if (steps[i] >= reach) continue;
            if (i % w > 0) Reach(i - 1, steps[i] + 1);
            if (i % w < w - 1) Reach(i + 1, steps[i] + 1);
            if (i >= w) Reach(i - w, steps[i] + 1);
            if (i / w < h - 1) Reach(i + w, steps[i] + 1);
        }
        return steps;

        void Reach(int i, int taken)
        {
            if (steps[i] != FAR || !passes(i)) return;
            steps[i] = taken;
            front.Enqueue(i);
        }
    }
}
