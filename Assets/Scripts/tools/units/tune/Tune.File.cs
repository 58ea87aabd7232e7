using System.Globalization;
using System.Text;

namespace Tarnwel;

// The tuned points, one a line: a name, x, y, an angle in degrees, and factors on width and height.
public sealed partial class Tune
{
    const int NUMBERS = 5;

    /// <summary>The shortest line: a name, x, y and the angle.</summary>
    const int LEAST_FIELDS = 4;
    static readonly char[] BLANKS = [' ', '\t'];

    [Lasting(Because.TOOL)] static bool loaded;

    /// <summary>Message about the file, shown in the window.</summary>
    [Lasting(Because.TOOL)] static string note = "";

    static string FilePath => Path.Combine(GameConfig.Folder, "tune", Target + ".txt");

    static void Load()
    {
        loaded = true;
        if (!File.Exists(FilePath)) return;
        try
        {
            foreach (string line in File.ReadAllLines(FilePath)) Take(line.Split(BLANKS, StringSplitOptions.RemoveEmptyEntries));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Ручная настройка: не прочитать {FilePath}: {error.Message}");
        }
    }

    /// <summary>Reads a line. A name may have several words; then all five numbers must follow it.</summary>
    static void Take(string[] fields)
    {
        if (fields.Length < LEAST_FIELDS || fields[0].StartsWith('#')) return;
        int words = Math.Max(1, fields.Length - NUMBERS);
        values[string.Join(' ', fields[..words])] = new(Num(0, 0), Num(1, 0), Num(2, 0), Num(3, 1), Num(4, 1));

        float Num(int i, float def)
        {
            if (words + i >= fields.Length) return def;
            bool read = float.TryParse(fields[words + i], CultureInfo.InvariantCulture, out float number);
            return read && float.IsFinite(number) ? number : def;
        }
    }

    static void Save()
    {
        var text = new StringBuilder($"# Ручная настройка координат: {Target} — точка x y угол ширина высота " +
            "(пиксели от оси и подошвы, лицом вправо; градусы; во сколько раз)").AppendLine();
        // Some points are only asked for in a state that this run hasn't seen.
        foreach (string key in keys.Concat(values.Keys.Except(keys)))
        {
            var (x, y, a, w, h) = Now(key);
            text.AppendLine(CultureInfo.InvariantCulture, $"{key} {x:0.##} {y:0.##} {a:0.##} {w:0.##} {h:0.##}");
        }
        try
        {
            SafeFile.Write(FilePath, text.ToString());
            note = $"сохранено: settings/tune/{Target}.txt";
            Log.Info("Ручная настройка: " + note);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            note = "не записать: " + error.Message;
            Log.Error("Ручная настройка: " + note);
        }
    }
}
