/*
 * Lays its controls out from left to right: BuildBar hands a running x to helpers that place a
 * widget and return its right edge, so the order of calls is the order on screen. The filters and
 * the wave button change a field and then call SaveAndRebuild; they don't repaint themselves,
 * because their looks are chosen from those fields while the bar is built. A changed filter also
 * clears the shared "shown". The focus colour works differently: SetFocusColor repaints the first
 * swatch and the living rows in place.
 */
namespace Tarnwel;

// The bar above the list: folding, filters and the rows' colours.
public sealed partial class SoundForge
{
    /// <summary>Side of a button, and the gap after it.</summary>
    const float TOP_BUTTON = 22, TOP_GAP = 9;

    /// <summary>Side of a colour's swatch, and the distance to the next.</summary>
    const float SWATCH = 16, SWATCH_STEP = 22;

    /// <summary>The first swatch sets the colour of the selected row; the others filter by the three flags.</summary>
    readonly Image[] swatches = new Image[4];

    /// <summary>Fills the bar above the page; returns its width.</summary>
    public float BuildBar(UiObject bar)
    {
        BusControl(bar);
        float x = PlaylistTopButton(bar) + TOP_GAP;
        x = TopIcon(bar, x, y: 0, ICON_OPEN_ALL, "развернуть все разделы", () => FoldAll(shut: false)) + 4;
        x = TopIcon(bar, x, y: 0, ICON_SHUT_ALL, "свернуть все разделы", () => FoldAll(shut: true)) + TOP_GAP;
        x = TopIcon(bar, x, y: 0, ICON_WAVE, waves ? "спрятать волны" : "показывать волну звука", FlipWaves) + TOP_GAP;
        x = TOP_GAP + FilterCheck(bar, x, onlyOpen, "Нерешённые", () => Flip(ref onlyOpen),
            "прятать строки, где уже есть принятый вариант");
        x = TOP_GAP + FilterCheck(bar, x, onlyNew, "Новые", () => Flip(ref onlyNew),
            "показывать только строки, где есть непрослушанные New");
        x = TOP_GAP + FilterCheck(bar, x, onlyUnliked, "Не лайкнутые", () => Flip(ref onlyUnliked),
            "прятать строки, на которых стоит лайк");
        x = TopIcon(bar, x, y: 0, ICON_REGEN, "перегенерировать всё, кроме принятых и New", AskRegenAll) + TOP_GAP;
        // The layout begins at 0, so the last swatch's right edge is also the bar's width.
        return Colors(bar, x);
    }

    /// <summary>Shows or hides the waves in the rows. Unlike a changed filter, this keeps all rows that are shown.</summary>
    void FlipWaves()
    {
        waves = !waves;
        SaveAndRebuild();
    }

    /// <summary>
    /// Takes the filter by reference, so one method serves all three checks. Clearing "shown" is
    /// what sets it apart from FlipWaves.
    /// </summary>
    void Flip(ref bool filter)
    {
        filter = !filter;
        shown = null;
        SaveAndRebuild();
    }

    float PlaylistTopButton(UiObject bar)
    {
        var button = SettingsMenu.SmallButton(bar, "Мой плейлист", TogglePlaylistWindow);
        var caption = IndentCaption(button, size: 11, x: 28);
        var icon = AddIcon(button, ICON_PLAYLIST, size: 13, SettingsMenu.TEXT);
        SettingsMenu.At(icon, LEFT, MIDDLE, new(14, 0), new(18, 18));
        CenterOnce(caption);
        CenterOnce(icon);
        // Measured only after IndentCaption has set the font size. The 38 is the indent of 28 plus
        // 10 at the right: a caption of 70.2 gives 71 + 38 = 109.
        float width = MathF.Ceiling(caption.PreferredWidth) + 38;
        Put(button, x: 0, y: -6, width, TOP_BUTTON);
        return width;
    }

    /// <summary>Starts a button's caption x pixels from its left edge.</summary>
    static Label IndentCaption(UiObject button, int size, float x)
    {
        var caption = CaptionOf(button);
        (caption.FontSize, caption.Align) = (size, TextAlign.Left);
        SettingsMenu.Fill(caption, Vector2.Zero, Vector2.One, new(x, 0), Vector2.Zero);
        return caption;
    }

    float TopIcon(UiObject parent, float x, float y, string icon, string tip, Action click)
    {
        var button = Put(IconButton(parent, icon, size: 13, click), x, y - 6, TOP_BUTTON, TOP_BUTTON);
        Tip(button, tip);
        // The gap is left to the caller, who adds 4 or TOP_GAP.
        return x + TOP_BUTTON;
    }

    /// <summary>
    /// Box and caption both toggle. With x = 100 and a caption 60 wide, the text starts at 128,
    /// gets 66, and 194 is returned.
    /// </summary>
    float FilterCheck(UiObject parent, float x, bool on, string caption, Action toggle, string tip)
    {
        var check = Put(IconButton(parent, on ? ICON_CHECKED : ICON_UNCHECKED, size: 14, toggle), x, y: -6, TOP_BUTTON, TOP_BUTTON);
        CaptionOf(check).Color = on ? FILTER_ON : SettingsMenu.MUTED;
        Tip(check, tip);
        var text = Text(parent, caption, size: 11, on ? FILTER_ON : SettingsMenu.TEXT, TextAlign.Left);
        float width = text.PreferredWidth + 6;
        Put(text, x + 28, y: -6, width, TOP_BUTTON);
        text.CatchesPointer = true;
        MakeClickable(text.Box, toggle);
        return x + 28 + width;
    }

    float Colors(UiObject parent, float x)
    {
        const float Y = -9;
        for (int i = 0; i < swatches.Length; i++)
        {
            var swatch = Put(SettingsMenu.Panel(parent, "swatch", colors[i]), x + SWATCH_STEP * i, Y, SWATCH, SWATCH);
            swatches[i] = swatch.Get<Image>();
            Frame(swatch);
            Tip(swatch, COLOR_TIPS[i]);
            // Flags are shifted by one against swatches: swatch 1 filters by FLAGS[0], swatch 3 by
            // FLAGS[2].
            if (i > 0) FlagFilter(swatch, FLAGS[i - 1]);
            else ColorField.Attach(menu, swatch, new(x, Y - 20), () => colors[0], () => COLOR_DEFAULTS[0], SetFocusColor, Save);
        }
        // Three steps and one swatch, x + 82, without a gap behind the last. The 3 must follow the
        // length of swatches.
        return x + SWATCH_STEP * 3 + SWATCH;
    }

    void FlagFilter(UiObject swatch, string flag)
    {
        MakeClickable(swatch, () =>
        {
            // Remove returns false for a flag that wasn't set, which then gets added. Several
            // flags can be on together.
            if (!flagFilters.Remove(flag)) flagFilters.Add(flag);
            shown = null;
            SaveAndRebuild();
        });
        if (flagFilters.Contains(flag))
        {
            var outline = swatch.Get<Outline>();
            (outline.Color, outline.Offset) = (SettingsMenu.TEXT, new(2, -2));
        }
        else if (flagFilters.Count > 0) swatch.Get<Image>().Color = swatch.Get<Image>().Color.WithAlpha(0.35f);
    }

    void SetFocusColor(Color c)
    {
        // Kept opaque, since PaintFocus applies the tint's own alpha. Saving isn't done here:
        // Colors passes Save to the colour field separately.
        colors[0] = c.WithAlpha(1);
        if (swatches[0].Lives()) swatches[0].Color = colors[0];
        foreach (var (_, row) in rows)
            if (row.Focus.Lives()) PaintFocus(row.Focus);
    }

    /// <summary>
    /// Needs a child named "bar", which gets the full colour while the mark itself is tinted with
    /// FOCUS_A.
    /// </summary>
    void PaintFocus(UiObject mark)
    {
        mark.Get<Image>().Color = colors[0].WithAlpha(FOCUS_A);
        mark.Find("bar").Get<Image>().Color = colors[0];
    }
}
