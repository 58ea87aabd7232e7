using System.Globalization;

namespace Tarnwel.Engine;

/// <summary>How a sheet is cut into equal frames; the pivot is in pixels from a frame's lower left corner.</summary>
internal readonly record struct SheetCut(int Frames, int Width, int Height, float PivotX, float PivotY)
{
    /// <summary>Frames lie in rows from the left, the top row first. A damaged line never cuts outside the picture.</summary>
    public IEnumerable<RectInt> Frame(int pictureWidth, int pictureHeight)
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
        float[] n = [.. words.Skip(1).Select(w => float.TryParse(w, CultureInfo.InvariantCulture, out float v) ? v : float.NaN)];
        if (n is [>= 1, >= 1, >= 1, var x, var y] && !float.IsNaN(x + y))
            byName.TryAdd(words[0], new((int)n[0], (int)n[1], (int)n[2], x, y));
        else Log.Error($"The list of sheets has a line that can't be read: {line.Trim()}");
    }

    public SheetCut For(string name, int width, int height) =>
        byName.TryGetValue(name, out var cut) ? cut : new(1, width, height, width / 2f, 0);
}
