using System.Globalization;

namespace Tarnwel;

/// <summary>
/// The list that tells the game how an artist's sheets are cut into frames. Each replaces a sheet that the art tool has made, a
/// "made" one. If their sizes differ, the new one needs a line here, or the game would cut it at the old size.
/// </summary>
static class ForgeCuts
{
    const string LIST = "sheets.txt";

    static string Own => Path.Combine(GameConfig.Project, ForgeArt.DIR, LIST);
    static string Made => Path.Combine(ForgeArt.MadeFolder, LIST);

    /// <summary>
    /// Gives a sheet of one frame its new size in the list. left: pixels that were added at its left, by which its pivot moves.
    /// </summary>
    public static void Resize(string sheet, int left, int width, int height)
    {
        string made = LineOf(Made, sheet);
        // A picture that no list names is shown whole.
        string[] fields = (LineOf(Own, sheet) ?? made)?.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (fields is not [_, _, _, _, var oldPivotX, var pivotY, ..]) return;
        float pivotX = float.Parse(oldPivotX, CultureInfo.InvariantCulture) + left;
        string line = string.Create(CultureInfo.InvariantCulture, $"{sheet,-34} 1 {width,5} {height,5} {pivotX,5} {pivotY,5}");
        bool asMade = made != null && Words(made).SequenceEqual(Words(line));
        Write(sheet, asMade ? null : line);
    }

    /// <summary>Called when an artist's file is deleted: the made picture in its place is cut as the made list says.</summary>
    public static void Forget(string sheet)
    {
        if (LineOf(Own, sheet) != null) Write(sheet, line: null);
    }

    /// <summary>Replaces a sheet's line; null takes it away.</summary>
    static void Write(string sheet, string line)
    {
        string[] others = File.Exists(Own) ? [.. File.ReadLines(Own).Where(known => NameOf(known) != sheet)] : [];
        SafeFile.Write(Own, string.Concat((line == null ? others : [.. others, line]).Select(static known => known + "\n")));
    }

    static string LineOf(string list, string sheet) =>
        File.Exists(list) ? File.ReadLines(list).FirstOrDefault(line => NameOf(line) == sheet) : null;

    static string NameOf(string line) => Words(line) is [var name, ..] ? name : "";
    static string[] Words(string line) => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
