namespace Tarnwel.Engine;

/// <summary>Why a draw call couldn't take what came next.</summary>
enum BatchBreak { Material, Texture, Values, Mask, Mesh, Haze, Solid }

/// <summary>How often each reason ended a draw call in the frame before.</summary>
static class BatchBreaks
{
    static readonly int[] running = new int[7], last = new int[7];

    public static void Count(BatchBreak why) => running[(int)why]++;

    public static void NextFrame()
    {
        running.CopyTo(last, 0);
        Array.Clear(running);
    }

    public static string Text => string.Join(", ", Enum.GetValues<BatchBreak>().Where(b => last[(int)b] > 0).Select(b => $"{b} {last[(int)b]}"));
}
