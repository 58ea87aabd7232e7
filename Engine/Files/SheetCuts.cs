using System.Globalization;

namespace Tarnwel.Engine;

/// <summary>How a sheet is cut into equal frames; the pivot is in pixels from a frame's lower left corner.</summary>
internal readonly record struct SheetCut(int Frames, int Width, int Height, float PivotX, float PivotY)
{
    /// <summary>
    /// The frames' rectangles in a picture: in rows from the left, the top row first. A damaged line never cuts outside the
    /// picture.
    /// </summary>
    public IEnumerable<RectInt> FramesOf(int pictureWidth, int pictureHeight)
    {
        int across = pictureWidth / Width;
        for (int i = 0; i < Frames && across > 0; i++)
        {
            int bottom = pictureHeight - (i / across + 1) * Height;
            if (bottom >= 0) yield return new(i % across * Width, bottom, Width, Height);
        }
    }
}

/// <summary>The lists that say how sheets are cut: a line for each, its name first. See Assets/Resources/README.md.</summary>
internal sealed class SheetCuts
{
    readonly Dictionary<string, SheetCut> byName = [];

    /// <param name="lists">texts; a line in an earlier one wins</param>
    public SheetCuts(IEnumerable<string> lists)
    {
        foreach (string text in lists)
            foreach (string line in text.Split('\n'))
                Take(line);
    }

    void Take(string line)
    {
        string[] words = line.Split('#')[0].Split((char[])[' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) return;
        float[] numbers = [.. words.Skip(1).Select(Number)];
        if (numbers is [>= 1 and var frames, >= 1 and var width, >= 1 and var height, var x, var y] && !float.IsNaN(x + y))
            byName.TryAdd(words[0], new((int)frames, (int)width, (int)height, x, y));
        else Log.Error($"The list of sheets has a line that can't be read: {line.Trim()}");
    }

    static float Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out float number) ? number : float.NaN;

    /// <summary>
    /// How a sheet is cut. One that no list names is a single frame, with its pivot in the middle of the lower edge.
    /// </summary>
    public SheetCut For(string name, int width, int height) =>
        byName.TryGetValue(name, out var cut) ? cut : new(1, width, height, width / 2f, 0);
}
