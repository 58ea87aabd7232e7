namespace Tarnwel;

public static partial class CheatIcons
{
    /// <summary>Icons and digits for the marks of one size, as rows of text.</summary>
    public sealed class MarkSet
    {
        /// <summary>Number that stands for the set in the log.</summary>
        public readonly float Grid;

        /// <summary>X of the icon's left edge and of the number's middle, in the mark's pixels.</summary>
        public readonly float Left, DigitX;

        /// <summary>Blank pixels between two digits, as text.</summary>
        readonly string gap;
        readonly string[] loupePlus, loupeMinus, clock;
        readonly Dictionary<char, string[]> digits = [];

        /// <summary>Width in pixels of an icon with a number of two digits.</summary>
        public readonly float Width;

        public MarkSet(float grid, float left, float digitX, string gap, string digitSheet, string loupes, string clockSheet)
        {
            (Grid, Left, DigitX, this.gap) = (grid, left, digitX, gap);
            var glyphs = Cut(digitSheet);
            for (int i = 0; i < glyphs.Length; i++) digits["0123456789."[i]] = glyphs[i];
            (loupePlus, loupeMinus, clock) = (Cut(loupes)[0], Cut(loupes)[1], Cut(clockSheet)[0]);
            Width = DigitX + (gap.Length + 2 * digits.Values.Max(rows => rows[0].Length)) / 2f - Left;
        }

        static string[][] Cut(string sheet)
        {
            string[][] rows = [.. sheet.Split('\n').Select(row => row.TrimEnd().Split(' '))];
            return [.. rows[0].Select((_, glyph) => rows.Select(row => row[glyph]).ToArray())];
        }

        public string[] Icon(MarkIcon icon) => icon switch
        {
            MarkIcon.LoupePlus => loupePlus,
            MarkIcon.Clock => clock,
            MarkIcon.None => null,
            _ => loupeMinus,
        };

        /// <summary>Writes a number with gaps between its digits. A point stands close to the digit before it.</summary>
        public string[] Number(string number)
        {
            string[] rows = [.. digits['0'].Select(_ => "")];
            foreach (char c in number)
                if (digits.TryGetValue(c, out var glyph))
                    for (int i = 0; i < rows.Length; i++) rows[i] += (rows[i] != "" && c != '.' ? gap : "") + glyph[i];
            return rows;
        }
    }
}
