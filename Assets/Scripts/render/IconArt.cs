namespace Tarnwel;

/// <summary>Icons drawn in code. They are white; the code that shows one tints it.</summary>
public static partial class IconArt
{
    /// <summary>Width and height of an icon in pixels.</summary>
    const int SIZE = 128;

    /// <summary>Width and height in pixels of the blocks that are filled at once where no edge is near.</summary>
    const int BLOCK = 8;

    /// <summary>Width of a line, as a share of the icon's width.</summary>
    const float STROKE = 0.1f;

    /// <summary>Half the width of a shape's soft edge, as a share of the icon's width.</summary>
    const float FEATHER = 0.0125f;

    [Lasting(Because.CACHE)] static readonly Dictionary<string, Sprite> cache = [];

    /// <summary>Icons that were asked for in a size of their own, by key and side in pixels.</summary>
    [Lasting(Because.CACHE)] static readonly Dictionary<(string, int), Sprite> small = [];

    /// <summary>The icon for a key. It is drawn when it is first asked for; later calls get the same picture.</summary>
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
