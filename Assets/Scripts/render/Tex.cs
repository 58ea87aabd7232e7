using System.Globalization;

namespace Tarnwel;

/// <summary>The game's sheets by name. They stay in memory, missing ones noted; only the giants' sheets go with their world.</summary>
public static partial class Tex
{
    /// <summary>
    /// Frames by the name of their sheet. The value is null for a missing sheet, and an empty array once its absence was logged.
    /// </summary>
    [Lasting(Because.ASSET)] internal static readonly Dictionary<string, Sprite[]> cache = [];

    /// <summary>The frames of a sheet in their order. If it is missing, an empty array and an error in the log.</summary>
    public static Sprite[] Frames(string name)
    {
        if (cache.TryGetValue(name, out var known) && known != null) return known;
        if (Maybe(name) is { } found) return found;
        Log.Error("Нет спрайта Sprites/" + name);
        return cache[name] = [];
    }

    /// <summary>The frames of a sheet; null if it is missing.</summary>
    public static Sprite[] Maybe(string name)
    {
        if (cache.TryGetValue(name, out var known)) return known is { Length: > 0 } ? known : null;
        var frames = Assets.LoadAll<Sprite>("Sprites/" + name);
        if (frames.Length == 0) return cache[name] = null;
        Missed(name);
        return cache[name] = InOrder(frames);
    }

    /// <summary>One frame of a sheet; null if it is missing.</summary>
    public static Sprite Maybe(string name, int frame) =>
        Maybe(name) is { } frames && frame < frames.Length ? frames[frame] : null;

    /// <summary>
    /// All frames of a long sheet, which goes on in sheets with 2, 3 and so on behind its name; null if it is missing.
    /// </summary>
    public static Sprite[] Tape(string name)
    {
        string key = name + "*";
        if (cache.TryGetValue(key, out var tape)) return tape;
        tape = Maybe(name);
        for (int i = 2; tape != null && Maybe(name + i) is { } more; i++) tape = [.. tape, .. more];
        return cache[key] = tape;
    }

    /// <summary>The first frame of a sheet; null if there is none.</summary>
    public static Sprite One(string name) => Frames(name) is [var first, ..] ? first : null;

    /// <summary>The frame with this number, or the nearest that there is; null for an empty sheet.</summary>
    public static Sprite Pick(Sprite[] frames, int number) =>
        frames is { Length: > 0 } ? frames[Math.Clamp(number, 0, frames.Length - 1)] : null;

    /// <summary>The frame at a progress from 0 to 1 through the sheet.</summary>
    public static Sprite PickShare(Sprite[] frames, float progress) =>
        Pick(frames, Maths.RoundInt(((frames?.Length ?? 0) - 1) * progress));

    /// <summary>The whole picture of a sheet, not cut into frames.</summary>
    public static Texture Raw(string name) => Assets.Load<Texture>("Sprites/" + name);

    /// <summary>The number of a frame in its sheet; −1 for none.</summary>
    public static int FrameOf(Sprite sprite) => sprite.Lives() ? FrameIndex(sprite.Name) : -1;

    /// <summary>The number behind the last underscore of a sprite's name; 0 if there is none.</summary>
    public static int FrameIndex(string spriteName)
    {
        int mark = spriteName.LastIndexOf('_');
        return mark >= 0 && int.TryParse(spriteName.AsSpan(mark + 1), CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    static Sprite[] InOrder(IEnumerable<Sprite> frames) => [.. frames.OrderBy(f => FrameIndex(f.Name))];

    /// <summary>Reports a sheet that exists but wasn't loaded in advance: loading it only now can hold up a frame.</summary>
    static void Missed(string name)
    {
        FreezeTrap.Loaded(name);
        if (warmed && World.CamTrace) Log.Info($"ход: лист «{name}» подгружен на ходу, кадр {Time.Frame}");
    }
}
