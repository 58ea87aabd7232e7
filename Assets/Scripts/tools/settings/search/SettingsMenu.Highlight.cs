/*
 * Lights the searched letters of a text in two ways: colour tags in the text itself, and plates
 * behind it. MarkedText drives both from one array of flags, which Lit fills by searching the
 * normalized text. Flags, shown text and laid out characters share one index, so every replacement
 * on the way must keep the text's length.
 */
using System.Text;

namespace Tarnwel;

// Texts in which the letters that were searched for stand out.
public sealed partial class SettingsMenu
{
    /// <summary>Returns a flag for each character: whether it belongs to what was searched for.</summary>
    public static bool[] Lit(string title, string[] words)
    {
        string norm = Norm(title);
        bool[] lit = new bool[norm.Length];
        // Words must be normalized and not empty: an empty one would match without moving on, and
        // the loop would never end. Matches don't overlap: "ана" in "банана" lights characters 1
        // to 3 only.
        foreach (string word in words)
            for (int at = 0; (at = norm.IndexOf(word, at, StringComparison.Ordinal)) >= 0; at += word.Length)
                lit.AsSpan(at, word.Length).Fill(true);
        return lit;
    }

    /// <summary>The title with colour tags around its lit letters, and without any of its own.</summary>
    public static string Mark(string title, bool[] lit)
    {
        string open = $"<color={ColorField.Hex(ColorField.ToColor(GameConfig.I.game.searchMarkColor))}>";
        var marked = new StringBuilder();
        string plain = Plain(title);
        for (int i = 0; i < plain.Length; i++)
        {
            bool was = i > 0 && lit[i - 1];
            // A tag is written only where the flag changes, so flags 0110 give one pair around the
            // middle two letters.
            if (lit[i] != was) marked.Append(was ? "</color>" : open);
            marked.Append(plain[i]);
        }
        if (lit is [.., true]) marked.Append("</color>");
        return marked.ToString();
    }

    /// <summary>
    /// Keeps a "&lt;" in the text from being read as a tag.
    /// </summary>
    static string Plain(string text) => text.Replace('<', '‹');

    /// <summary>Adds a text in which what was searched for is lit; returns its height.</summary>
    static float MarkedText(UiObject parent, string text, string[] words, int size, Color color, Vector2 at,
        float width, bool wrap)
    {
        bool[] lit = Lit(text, words);
        var marks = new UiObject("marks", parent);
        var label = Label(parent, Mark(text, lit), size, color, TextAlign.TopLeft);
        label.Wraps = wrap;
        float height = wrap ? MathF.Ceiling(label.HeightOf(Plain(text), width)) : size + 5;
        At(marks, TOP_LEFT, TOP_LEFT, at, new(width, height));
        At(label, TOP_LEFT, TOP_LEFT, at, new(width, height));
        if (lit.Contains(true)) MarkBacks(label, text, lit, marks);
        return height;
    }

    /// <summary>Adds plates behind the lit letters, on whole pixels.</summary>
    static void MarkBacks(Label t, string text, bool[] lit, UiObject into)
    {
        // Measured without tags, since these would shift the indexes against the flags.
        measured.Lay(Plain(text), t.Settings);
        var color = ColorField.ToColor(GameConfig.I.game.searchMarkBack);
        // The layout is in pixels; dividing by this turns it back into canvas units.
        float pixels = Math.Max(t.PixelsPerUnit, 0.01f), margin = Math.Max(1, Maths.Round(pixels));
        int count = Math.Min(lit.Length, measured.Characters.Count);
        for (int i = 0; i < count; i++)
        {
            if (!lit[i]) continue;
            int first = i, line = LineOf(measured.Lines, i);
            while (i + 1 < count && lit[i + 1] && LineOf(measured.Lines, i + 1) == line) i++;
            float left = Maths.Round(measured.Characters[first].X);
            float right = Maths.Round(measured.Characters[i].X + measured.Characters[i].Width);
            if (right <= left) continue;
            var plate = Panel(into, "mark", color);
            plate.Get<Image>().CatchesPointer = false;
            At(plate, TOP_LEFT, TOP_LEFT, new Vector2(left - margin, Maths.Round(measured.Lines[line].Top)) / pixels,
                new Vector2(right - left + 2 * margin, Maths.Round(measured.Lines[line].Height)) / pixels);
        }
    }

    static int LineOf(IReadOnlyList<LaidLine> lines, int character)
    {
        int line = 0;
        while (line + 1 < lines.Count && lines[line + 1].First <= character) line++;
        return line;
    }
}
