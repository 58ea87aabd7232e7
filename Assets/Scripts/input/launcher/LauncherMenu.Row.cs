namespace Tarnwel;

public sealed partial class LauncherMenu
{
    /// <summary>
    /// Kinds of rows. The command swaps the short and the full menu; the combination holds the keys collected so far.
    /// </summary>
    enum Kind { Command, Section, Key, Combo }

    sealed class Row(Kind kind)
    {
        public readonly Kind kind = kind;
        public string keys = "", name = "", note = "", icon = "";

        /// <summary>The heading above a key row; null at the top level.</summary>
        public Row section;
        public bool open = true;

        /// <summary>Values that the row offers for a key that takes one; null for the numbers from 1 on.</summary>
        public List<string> options;

        /// <summary>Index of the chosen value.</summary>
        public int value;

        public UiObject box;

        /// <summary>The button that adds the row's key to the combination.</summary>
        public UiObject plusBox;

        /// <summary>main: the row's first text. sub: the smaller text at a key row's right. mark: a section's icon or fold arrow.</summary>
        public Label main, sub, mark;
        public Outline plusLight;

        /// <summary>Canvas units from the top of the list.</summary>
        public float top;

        public float Height => kind is Kind.Section or Kind.Combo ? SEC : ROW;

        /// <summary>Whether the row's launch key takes a value, as those that end with "=" do.</summary>
        public bool HasValue => kind == Kind.Key && keys.EndsWith('=');
        public string Value => options != null ? options[Math.Clamp(value, 0, options.Count - 1)] : $"{value + 1}";

        /// <summary>The launch keys of this row.</summary>
        public string RowLine => HasValue ? keys + Value : keys;

        /// <param name="query">In lower case.</param>
        public bool Matches(string query) => $"{keys} {name} {note}".ToLowerInvariant().Contains(query);

        public void StepValue(int step) =>
            value = options != null ? Maths.Repeat(value + step, options.Count) : Math.Max(0, value + step);
    }
}
