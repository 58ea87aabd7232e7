namespace Tarnwel;

// Photographs the world piece by piece, with one texel for each of its pixels.
public sealed partial class LayoutScreen
{
    /// <summary>
    /// What is photographed, in pixels: its height, the part of that below the ground, and the room beyond the world's ends.
    /// </summary>
    const float HEIGHT = 1300, BELOW = 40, BEYOND = 150;

    /// <summary>Width of the picture called Idle, and the least width of all pieces but the last.</summary>
    const int IDLE_W = 16, LEAST_CHUNK = 256;

    const string DUMP_KEY = "--layoutdump=";

    /// <summary>The part of the world that the picture covers.</summary>
    public static Rect Frame => new(-World.SpanHalf - BEYOND, -BELOW, 2 * (World.SpanHalf + BEYOND), HEIGHT);

    /// <summary>Part of the world that each extra camera photographs, into the target of the same index.</summary>
    [Lasting(Because.STAND)] public static Rect[] Chunks;
    [Lasting(Because.STAND)] public static RenderTexture[] Targets;

    /// <summary>Target of the world's own camera while this screen is open.</summary>
    [Lasting(Because.STAND)] public static RenderTexture Idle;

    static void MakeTargets()
    {
        var chunks = CutFrame(Frame, Math.Clamp(World.CAVE_STEP, LEAST_CHUNK, Texture.MaxSize));
        if (!Idle.Lives()) Idle = Target("LayoutIdle", IDLE_W, HEIGHT);
        if (Chunks != null && chunks.SequenceEqual(Chunks)) return;
        foreach (var old in Targets ?? []) old.Discard();
        Chunks = chunks;
        Targets = [.. chunks.Select(static (chunk, i) => Target("LayoutStrip" + i, chunk.W, chunk.H))];
    }

    /// <summary>Cuts a frame into pieces of a width, from left to right. The last one may be narrower.</summary>
    internal static Rect[] CutFrame(Rect frame, float width)
    {
        var chunks = new List<Rect>();
        for (float x = frame.X; x < frame.Right - 0.5f; x += width)
            chunks.Add(frame with { X = x, W = Math.Min(width, frame.Right - x) });
        return [.. chunks];
    }

    static RenderTexture Target(string name, float w, float h) =>
        new(Maths.RoundInt(w), Maths.RoundInt(h), depth: true) { Name = name };

    /// <summary>Writes the pictures and ends the program, if a launch key asks for that.</summary>
    static void DumpIfAsked()
    {
        if (App.Args.LastOrDefault(static key => key.StartsWith(DUMP_KEY, StringComparison.Ordinal)) is not { } key) return;
        string path = key[DUMP_KEY.Length..];
        if (path.EndsWith(".png", StringComparison.OrdinalIgnoreCase)) path = path[..^4];
        int code = 0;
        try
        {
            for (int i = 0; i < Targets.Length; i++) SafeFile.Write($"{path}_{i}.png", Targets[i].ToPng());
            Log.Info($"Разметчик: снимок полосы кусками {Targets.Length} → {path}_N.png");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"Разметчик: снимок не записан в {path}_N.png: {e.Message}");
            code = 1;
        }
        App.Quit(code);
    }
}
