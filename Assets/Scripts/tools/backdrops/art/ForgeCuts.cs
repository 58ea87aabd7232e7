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
    public static void Resize(string sheet, float left, int width, int height)
    {
        string made = LineOf(Made, sheet);
        if (FieldsOf(sheet) is not [_, _, _, _, var oldPivotX, var pivotY, ..]) return;
        float pivotX = float.Parse(oldPivotX, CultureInfo.InvariantCulture) + left;
        string line = string.Create(CultureInfo.InvariantCulture, $"{sheet,-34} 1 {width,5} {height,5} {pivotX,5} {pivotY,5}");
        bool asMade = made != null && Words(made).SequenceEqual(Words(line));
        Write(sheet, asMade ? null : line);
    }

    /// <summary>
    /// Called when an artist's file has changed outside the game. A sheet of one frame is cut at its new size, and its pivot
    /// stays as far from its middle.
    /// </summary>
    public static void Fit(string sheet, int width, int height)
    {
        if (FieldsOf(sheet) is not [_, "1", var oldWidth, var oldHeight, ..]) return;
        int before = int.Parse(oldWidth, CultureInfo.InvariantCulture);
        if ((before, int.Parse(oldHeight, CultureInfo.InvariantCulture)) == (width, height)) return;
        Resize(sheet, (width - before) / 2f, width, height);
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

    /// <summary>Returns the words of a sheet's line; null for a picture that no list names: the game shows that whole.</summary>
    static string[] FieldsOf(string sheet) => (LineOf(Own, sheet) ?? LineOf(Made, sheet)) is { } line ? Words(line) : null;

    static string LineOf(string list, string sheet) =>
        File.Exists(list) ? File.ReadLines(list).FirstOrDefault(line => NameOf(line) == sheet) : null;

    static string NameOf(string line) => Words(line) is [var name, ..] ? name : "";
    static string[] Words(string line) => line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
