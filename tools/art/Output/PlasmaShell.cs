using Tarnwel.Tools;

namespace Tarnwel.Art;

/// <summary>
/// The fire around a pod that enters the air, as planes of bytes which the game colours (its ShuttlePlasmaData has the layout): a
/// white bow of shocked air in front of the nose, two streams along the sides, and a tail in which they meet and tear into
/// tongues.
/// </summary>
static class PlasmaShell
{
    const int Frames = ShuttlePlasmaData.Frames;

    /// <summary>Size of a frame.</summary>
    const int Wide = ShuttlePlasmaData.W, High = ShuttlePlasmaData.H;

    /// <summary>Rows of a frame that lie below the pod's foot.</summary>
    const int Below = ShuttlePlasmaData.Below;

    /// <summary>The heat that a byte of 255 stands for.</summary>
    const float Brightest = ShuttlePlasmaData.TMax;

    /// <summary>Pixels of the way from the nose that a byte counts as one.</summary>
    const float Step = ShuttlePlasmaData.PStep;

    /// <summary>Distance from the middle at which the fire ends, as a multiple of its half width.</summary>
    const float Rim = 1.08f;

    /// <summary>Pixels from the pod's foot, which goes first as it falls, down to the bow.</summary>
    const float Bow = 8;

    /// <summary>Pixels from the pod's foot up to the end of the tail.</summary>
    const float Tip = 258;

    /// <summary>Pixels after which the pattern repeats: it moves up by as many in one round of the loop.</summary>
    const float Repeat = 300;

    public static void Make()
    {
        // A plane of heat for each frame, one with the way from the nose, and one with the pod's pixels.
        var planes = new byte[(Frames + 2) * Wide * High];
        var pod = SeedPod.Pod[0];
        Parallel.For(0, Wide * High, i =>
        {
            int column = i % Wide, row = High - 1 - i / Wide - Below, podColumn = column - Wide / 2 + pod.Width / 2;
            float x = column + .5f - Wide / 2f, y = row + .5f;
            for (int frame = 0; frame < Frames; frame++)
                planes[frame * Wide * High + i] = (byte)(Math.Clamp(Heat(x, y, frame / (float)Frames) / Brightest, 0, 1) * 255);
            planes[Frames * Wide * High + i] = (byte)((y + Below + .3f * MathF.Abs(x)) / Step);
            bool inside = podColumn >= 0 && podColumn < pod.Width && row >= 0 && row < pod.Height;
            if (inside && pod.Cell(podColumn, row, out _) != null) planes[(Frames + 1) * Wide * High + i] = 1;
        });
        string path = Path.Combine(Project.Made, "Sprites", "shuttle_plasma.bytes");
        if (!File.Exists(path) || !planes.AsSpan().SequenceEqual(File.ReadAllBytes(path))) File.WriteAllBytes(path, planes);
    }

    /// <summary>How hot the air is at a point: 0 for cold, up to <see cref="Brightest"/>.</summary>
    /// <param name="x">Pixels to the right of the pod's middle.</param>
    /// <param name="y">Pixels above the pod's foot.</param>
    /// <param name="t">The share of the loop that is over.</param>
    static float Heat(float x, float y, float t)
    {
        if (y < -Bow || y > Tip) return 0;
        float tail = Math.Clamp((y - 50) / (Tip - 50), 0, 1);

        // Noise that flows up: "cells" hills until the pattern repeats, and "scale" hills for each pixel sideways.
        float Flow(float scale, int cells, int seed) => Noise.At((y / Repeat - t) * cells + cells, x * scale + 50, seed, cells);
        float sway = (Noise.At((y / Repeat - t) * 5 + 5, 0, seed: 1, period: 5) - .5f) * 14 * tail;
        float half = 32 * MathF.Sqrt(1 - MathF.Exp(-(y + Bow) / 30)) * (1 - MathF.Pow(tail, 1.15f) * .93f);
        float across = MathF.Abs(x - sway) / half
            * (1 + (Flow(scale: .12f, cells: 11, seed: 2) - .5f) * Math.Min(.5f, (y + Bow) / 160));
        if (across > Rim) return 0;

        float edge = Math.Clamp((Rim - across) / .24f, 0, 1),
            threads = .6f * Flow(scale: .3f, cells: 6, seed: 3) + .4f * Flow(scale: .55f, cells: 13, seed: 4);
        float bow = 1.3f * MathF.Exp(-MathF.Pow(Math.Max(0, y + 3 - .028f * x * x) / 13, 2));
        float streams = Bump(across, .78f - .75f * MathF.Sqrt(tail), .2f + .2f * tail) * (.98f - .62f * tail)
            * (.62f + .6f * threads);
        float wake = Bump(y, middle: 92, y < 92 ? 26 : 80) * Bump(across, middle: 0, width: .55f) * (.7f + .5f * threads);
        float veil = (.1f + .3f * Math.Clamp((y - 45) / 30, 0, 1)) * (.4f + threads);
        float heat = Math.Max(Math.Max(bow, streams), Math.Max(wake, veil)) * edge;
        return heat - tail * tail * (1 - threads) * .75f;
    }

    static float Bump(float v, float middle, float width) => MathF.Exp(-MathF.Pow((v - middle) / width, 2));
}
