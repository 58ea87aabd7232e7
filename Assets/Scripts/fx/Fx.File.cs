using System.Globalization;

namespace Tarnwel;

// The file that keeps the effects' numbers and colours (knobs) that were changed in the effect designer.
public static partial class Fx
{
    const string FILE = "effects.json";

    [Serializable]
    sealed class Book
    {
        public List<Row> knobs;
    }

    /// <summary>
    /// A changed knob. now: what it was set to. code: its value in the code at that time; if that has changed since, the row is
    /// dropped.
    /// </summary>
    [Serializable]
    sealed class Row
    {
        public string key, now, code;
    }

    /// <summary>
    /// True while two play over the network, with all knobs as the code has them. Writing the file then would lose what it holds.
    /// </summary>
    [Lasting(Because.LINK)] public static bool SetAside { get; private set; }

    static string FilePath => Path.Combine(GameConfig.Folder, FILE);

    /// <summary>The file that is read: FilePath in the project, the shipped one in an installed game.</summary>
    static string ReadPath => GameConfig.Pick(FILE);

    /// <summary>
    /// Sets the knobs to what the file says. While two play over the network, all stay as the code has them, since some decide
    /// what happens in play, such as how far a spit splashes.
    /// </summary>
    public static void Load()
    {
        // The knobs note the code's values when they are first listed, which must come before the file changes any.
        _ = All;
        SetAside = Lockstep.Pair;
        if (SetAside)
        {
            ResetAll();
            return;
        }
        try
        {
            foreach (var knob in All)
                if (!knob.Moved) knob.Saved = knob.Now;
            if (!File.Exists(ReadPath) || Json.Read<Book>(File.ReadAllText(ReadPath)) is not { knobs: { } rows }) return;
            int applied = 0, dropped = 0;
            foreach (var row in rows)
            {
                if (All.FirstOrDefault(k => k.Key == row?.key) is not { } knob) continue;
                bool fits = Fits(knob, row);
                if (fits) knob.Now = Parse(knob, row.now);
                if (fits) knob.Saved = knob.Now;
                if (fits) applied++;
                else dropped++;
            }
            Log.Info($"Fx: поднято правок {applied}{(dropped > 0 ? ", отпало " + dropped : "")} из {ReadPath}");
        }
        catch (Exception error)
        {
            Log.Error($"Fx: не прочитать {ReadPath}: {error.Message}");
            PlayerFiles.KeepAtNextWrite(FilePath);
        }
    }

    /// <summary>Called when a game over the network ends: this machine's own knobs hold again.</summary>
    public static void TakeBack()
    {
        if (SetAside) Load();
    }

    /// <summary>Whether a row was made for the knob's present value in the code, and holds a number that can be used.</summary>
    static bool Fits(Knob knob, Row row) =>
        // Texts of colours are rounded, so what is compared has gone through a text on both sides.
        Same(Parse(knob, row.code), Parse(knob, Text(knob.Code))) && Parse(knob, row.now) is not float.NaN;

    /// <summary>
    /// Writes the knobs that were turned here. Others stay in the file as another copy of the game may have left them. Returns
    /// false if the disk doesn't take it.
    /// </summary>
    public static bool Save()
    {
        if (SetAside)
        {
            Log.Info("Fx: запись пропущена — в игре вдвоём числа эффектов как в коде");
            return true;
        }
        try
        {
            var there = RowsInFile();
            var rows = All.Select(knob =>
                there != null && Same(knob.Now, knob.Saved) ? there.FindLast(row => row?.key == knob.Key && Fits(knob, row))
                : knob.Moved ? new Row { key = knob.Key, now = Text(knob.Now), code = Text(knob.Code) }
                : null);
            var book = new Book { knobs = [.. rows.Where(row => row != null)] };
            PlayerFiles.Write(FilePath, Json.Write(book, pretty: true));
            foreach (var knob in All) knob.Saved = knob.Now;
            Log.Info($"Fx: записано правок {book.knobs.Count} в {FilePath}");
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Fx: не записать {FilePath}: {error.Message}");
            return false;
        }
    }

    /// <summary>
    /// Returns the rows of the file that is read and written; null if there is none, or if it can't be read. An installed game
    /// doesn't read the file that it writes.
    /// </summary>
    static List<Row> RowsInFile() => GameConfig.Project == null ? null : PlayerFiles.ReadToJoin<Book>(FilePath)?.knobs;

    static string Text(object value) =>
        value is Color color ? "#" + Maths.HexOf(color) : Convert.ToString(value, CultureInfo.InvariantCulture);

    /// <summary>Reads a knob's value. Returns white or 0 for a text that can't be read, and NaN for an infinite number.</summary>
    static object Parse(Knob knob, string text)
    {
        if (knob.IsColor) return Maths.TryParseColor(text, out var color) ? color : Color.White;
        if (knob.IsInt) return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int whole) ? whole : 0;
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return 0f;
        return float.IsFinite(number) ? number : float.NaN;
    }
}
