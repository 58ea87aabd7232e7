namespace Tarnwel;

/// <summary>Icons drawn in code. They are white; the code that shows one tints it.</summary>
public static partial class IconArt
{
    /// <summary>Pixels a side, and of the blocks that are filled at once where no edge is near.</summary>
    const int SIZE = 128, BLOCK = 8;
    const float STROKE = 0.1f;

    /// <summary>Half the width of the soft edge.</summary>
    const float FEATHER = 0.0125f;

    [Lasting(Because.CACHE)] static readonly Dictionary<string, Sprite> cache = [];
    [Lasting(Because.CACHE)] static readonly Dictionary<(string, int), Sprite> small = [];

    /// <summary>The first drawing asked for under a key stays its picture.</summary>
    public static Sprite Get(string key, Action<Ink> draw) =>
        cache.TryGetValue(key, out var known) ? known : cache[key] = Drawn(draw).Bake();

    /// <summary>Like the other Get, but sharp at exactly this size in pixels.</summary>
    public static Sprite Get(string key, Action<Ink> draw, int side) =>
        small.TryGetValue((key, side), out var known) ? known : small[(key, side)] = Drawn(draw).BakeSmall(side);

    static Ink Drawn(Action<Ink> draw)
    {
        var ink = new Ink();
        draw(ink);
        return ink;
    }
}
