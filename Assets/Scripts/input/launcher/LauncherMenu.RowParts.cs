using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The looks of each kind of row.
public sealed partial class LauncherMenu
{
    /// <summary>Heights of a row, and of a section's heading or the combination.</summary>
    const float ROW = 22, SEC = 24;

    /// <summary>Widths of a mark, of the text at the right, and of the plus button's room.</summary>
    const float MARK_W = 18, SUB_W = 160, PLUS_W = 22;

    /// <summary>How far a section's rows stand to the right, and where the text after a mark begins.</summary>
    const float INDENT = 14, AFTER_MARK = 30;
    const float BUTTON_MARGIN = 2;

    Row AddRow(Row row)
    {
        row.box = Pin(Clickable(content, "row", () => Click(row)), 0, 0, W, row.Height);
        switch (row.kind)
        {
            case Kind.Command: DressCommand(row); break;
            case Kind.Section: DressSection(row); break;
            case Kind.Key: DressKey(row); break;
            default: DressCombo(row); break;
        }
        return row;
    }

    void Click(Row row)
    {
        if (closing) return;
        (pick, tool) = (Math.Max(0, shown.IndexOf(row)), NO_TOOL);
        Act(row);
    }

    /// <summary>Places a text in its row.</summary>
    /// <param name="x">Distance from the row's left edge.</param>
    static Label Strip(Row row, Label text, float x, float width)
    {
        Pin(text.Box, x, 0, width, row.Height);
        return text;
    }

    static Label RowText(Row row, string words, int size, Color color, TextAlign align = TextAlign.Left) =>
        PlainText(row.box, words, size, color, align, bold: row.kind == Kind.Section);

    /// <summary>Cuts off text that doesn't fit into its strip.</summary>
    static Label Cut(Label text)
    {
        (text.Wraps, text.Overflows) = (true, false);
        return text;
    }

    void DressCommand(Row row)
    {
        Strip(row, Glyph(row.box, full ? I_BACK : I_OPEN, MARK_FONT, ACCENT), PAD, MARK_W);
        row.main = Strip(row, RowText(row, row.name, FONT, ACCENT), AFTER_MARK, W - AFTER_MARK - PAD);
    }

    static void DressSection(Row row)
    {
        bool icon = row.icon.Length > 0;
        float wider = icon ? 4 : 0, x = AFTER_MARK + wider;
        row.mark = Strip(row, Glyph(row.box, row.icon, icon ? HEAD_ICON : MARK_FONT, MUTED), PAD, MARK_W + wider);
        row.main = Strip(row, RowText(row, row.name, FONT, ACCENT), x, W - x - PAD);
        Pin(Panel(row.box, "line", ACCENT), PAD, 0, W - 2 * PAD, 1);
    }

    void PaintFold(Row section)
    {
        bool open = section.open || Searching;
        if (section.icon.Length > 0) section.mark.Color = open ? ACCENT : MUTED;
        else section.mark.Text = open ? I_DOWN : I_RIGHT;
    }

    /// <summary>
    /// Dresses the row of a launch key. In the full menu its name stands on the left and the key on the right, in the short one
    /// the other way round.
    /// </summary>
    void DressKey(Row row)
    {
        float x = row.section != null ? PAD + INDENT : PAD, subX = W - PAD - PLUS_W - SUB_W;
        var (main, sub) = full && row.name.Length > 0 ? (row.name, row.keys) : (row.keys, row.name);
        // A remembered combination has no name and may be long: it takes the room of both texts.
        float end = sub.Length > 0 || row.HasValue ? subX - PAD : subX + SUB_W;
        row.main = Strip(row, Cut(RowText(row, main, FONT, TEXT)), x, end - x);
        row.sub = Strip(row, Cut(RowText(row, sub, SUB_FONT, MUTED, TextAlign.Right)), subX, SUB_W);
        if (row.HasValue) PaintValue(row);

        row.plusBox = RowButton(row, "plus", "+", W - PLUS_W - PAD + BUTTON_MARGIN, MARK_W, () => ComboAdd(row));
        row.plusLight = row.plusBox.Add<Outline>();
        (row.plusLight.Color, row.plusLight.Enabled, row.plusBox.Active) = (ACCENT, false, false);
    }

    static void PaintValue(Row row) => (row.sub.Text, row.sub.Color) = ($"◂ {row.Value} ▸", ACCENT);

    /// <summary>Dresses the row of the combination: a click starts the game with all keys collected in it.</summary>
    void DressCombo(Row row)
    {
        Panel(row.box, "frame", ACCENT.WithAlpha(0.1f)).Stretch();
        Strip(row, RowText(row, "▶", MARK_FONT, ACCENT, TextAlign.Center), PAD, MARK_W);
        row.main = Strip(row, Cut(RowText(row, "", FONT, TEXT)), AFTER_MARK, W - AFTER_MARK - PLUS_W - PAD);
        RowButton(row, "drop", "×", W - PLUS_W - PAD, PLUS_W, ComboDrop);
    }

    static UiObject RowButton(Row row, string name, string sign, float x, float width, Action click)
    {
        var button = Pin(Clickable(row.box, name, click), x, BUTTON_MARGIN, width, row.Height - 2 * BUTTON_MARGIN);
        PlainText(button, sign, FONT, MUTED, TextAlign.Center).Box.Stretch();
        return button;
    }
}
