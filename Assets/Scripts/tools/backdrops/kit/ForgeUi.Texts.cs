namespace Tarnwel;

/// <summary>Texts, and signs from the icon font.</summary>
public static partial class ForgeUi
{
    const string CUT = "…";

    [Lasting(Because.ASSET)] static Font mono;

    /// <summary>
    /// A font with letters of equal width, for names of sheets and for numbers. The interface's font if the system has none.
    /// </summary>
    public static Font Mono => mono = mono.Alive() ?? FindMono();

    static Font FindMono()
    {
        var found = Font.OfSystem("Consolas", "Lucida Console", "Courier New");
        return found.Lives() && found != Font.Standard ? found : Fonts.Ui;
    }

    /// <summary>Adds a text that runs on beyond its rectangle.</summary>
    public static Label Label(
        UiObject parent, string text, int size, Color color, TextAlign align, Font font = null, bool bold = false)
    {
        var label = SettingsMenu.PlainText(parent, text, size, color, align, bold);
        if (font != null) label.Font = font;
        return label;
    }

    /// <summary>Adds a text in a rectangle whose top left corner is "at". Its capital letters stand in the middle of the height.</summary>
    public static Label Line(
        UiObject parent, string text, Vector2 at, float width, float height, int size, Color color, Font font = null,
        bool bold = false, TextAlign align = TextAlign.Left)
    {
        var label = Label(parent, text, size, color, align, font, bold);
        Top(label.Box, at, new(width, height));
        Center(label);
        return label;
    }

    /// <summary>Adds a sign whose middle is at (x, y) from the parent's top left corner.</summary>
    public static Label GlyphAt(UiObject parent, string glyph, float x, float y, int size, Color color)
    {
        const float ROOM = 4;
        var sign = Sign(parent, glyph, size, color);
        SettingsMenu.At(sign, TOP_LEFT, MIDDLE, new(x, y), new(size + ROOM));
        return sign;
    }

    static Label Sign(UiObject parent, string glyph, int size, Color color) => SettingsMenu.Glyph(parent, glyph, size, color);

    /// <summary>Returns how wide a string would be in a label's font and size.</summary>
    public static float Width(Label t, string s) => t.WidthOf(s);

    /// <summary>Shows as much of a string as fits into a width.</summary>
    /// <param name="keepNumber">Whether a number at the string's end stays, as it may be all that tells two names apart.</param>
    public static void Ellipsize(Label t, string s, float width, bool keepNumber = false)
    {
        s ??= "";
        if (Width(t, s) <= width)
        {
            t.Text = s;
            return;
        }
        int low = 0, high = keepNumber ? s.AsSpan().TrimEnd(" 0123456789").Length : s.Length;
        string end = CUT + s[high..];
        while (low < high)
        {
            int mid = (low + high + 1) / 2;
            if (Width(t, s[..mid] + end) <= width) low = mid;
            else high = mid - 1;
        }
        t.Text = s[..low] + end;
    }

    /// <summary>Returns the form of a word that goes with a number: 1 фон, 2 фона, 5 фонов.</summary>
    public static string Plural(int n, string one, string few, string many)
    {
        int last = n % 10, two = n % 100;
        if (last == 1 && two != 11) return one;
        return last is >= 2 and <= 4 && two is not (>= 12 and <= 14) ? few : many;
    }
}
