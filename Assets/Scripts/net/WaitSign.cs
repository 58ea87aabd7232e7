namespace Tarnwel;

/// <summary>Two little robots, "me" and "you", that show which player waits for the other.</summary>
public static class WaitSign
{
    /// <summary>The left half is "me", the right half "you".</summary>
    public static readonly string[] GLYPH =
    [
        ".###...###.",
        "##..#.#..##",
        "#####.#####",
        ".###...###.",
        "####...####",
        "####...####",
        ".###...###.",
        ".#.#...#.#.",
        ".#.#...#.#.",
    ];

    /// <summary>A picture of w × h pixels with one half in white, its top left at (ox, oy) from the top.</summary>
    [Unbuilt] public static Color32[] Pixels(bool second, int w, int h, int ox, int oy) => new Color32[w * h];
    [Unbuilt] public static Color Me(float t, float a) => default;
    [Unbuilt] public static Color You(float t, float a) => default;
}
