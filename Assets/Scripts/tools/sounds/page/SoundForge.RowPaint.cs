namespace Tarnwel;

// How a row shows its state. A row that isn't on the page is passed over.
public sealed partial class SoundForge
{
    /// <summary>Pixels from the row's left edge over which the warning stripes fade out.</summary>
    const int WARN_W = 360;

    [Lasting(Because.ASSET)] static Sprite cutStripes, warnStripes;

    static Sprite CutStripes => cutStripes = cutStripes.Alive() ?? PaintCutStripes();
    static Sprite WarnStripes => warnStripes = warnStripes.Alive() ?? PaintWarnStripes();

    /// <summary>Red and black stripes, four pixels wide.</summary>
    static Sprite PaintCutStripes()
    {
        var red = new Color(0.85f, 0.12f, 0.1f);
        var picture = Texture.Painted("cutStripes", 8, 8, (x, y) => ((x + y) & 4) == 0 ? red : Color.Black);
        return Sprite.Whole(picture, MIDDLE, pixelsPerUnit: 100);
    }

    /// <summary>Amber stripes, six pixels wide, that fade out to the right.</summary>
    static Sprite PaintWarnStripes()
    {
        const float STRONGEST = 0.025f;
        var picture = Texture.Painted("warnStripes", WARN_W, 12, static (x, y) =>
            SettingsMenu.AMBER.WithAlpha((x + y) % 12 < 6 ? (1 - x / (float)WARN_W) * STRONGEST : 0));
        return Sprite.Whole(picture, MIDDLE, pixelsPerUnit: 100);
    }

    void PaintRow(Entry sound)
    {
        PaintFlag(sound);
        PaintRowCut(sound);
        PaintRegenRow(sound);
        PaintLoop(sound);
        PaintRandBtns(sound);
        PaintLike(sound);
        PaintKnobButton(sound);
        PaintPulseButton(sound);
        PaintWarn(sound);
    }

    /// <summary>Repaints what depends on the marks of a sound's variants: accepted, refused, or to be made again.</summary>
    void PaintMarks(Entry sound)
    {
        if (RowOf(sound) != null)
            for (int variant = 1; variant <= Count(sound); variant++) Paint(Key(sound, variant));
        PaintWarn(sound);
        PaintRegenRow(sound);
        PaintKnobButton(sound);
    }

    /// <summary>Shows a warning in place of the play icon until a variant of the sound is accepted.</summary>
    void PaintWarn(Entry sound)
    {
        headsDirty = true;
        if (RowOf(sound) is not { } row) return;
        bool resolved = HasMark(sound);
        Show(row.WarnIcon, !resolved);
        Show(row.Warn, !resolved);
        Show(row.PlayIcon, resolved);
        Show(row.NewIcon, HasNew(sound));
        row.SimilarButton.Get<Button>().Interactable = resolved;
        Tip(row.SimilarButton, resolved ? "добавить похожий" : "добавить похожий: сначала выберите вариант галочкой");
    }

    /// <summary>Shows the sound's bookmark, one of three colours or none.</summary>
    void PaintFlag(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        int chosen = Array.IndexOf(FLAGS, flags.GetValueOrDefault(sound.id));
        // The first of the colours is that of the focused row.
        row.Box.Get<Image>().Color = chosen < 0 ? SettingsMenu.CLEAR : Brighter(colors[chosen + 1]).WithAlpha(FLAG_ROW_A);
        for (int i = 0; i < FLAGS.Length; i++)
            if (i == chosen) Paint(row.Flags[i], colors[i + 1], FLAG_ON_INK);
            else Paint(row.Flags[i], SettingsMenu.PANEL2, colors[i + 1]);
    }

    static Color Brighter(Color c) => new(Maths.Clamp01(c.R * 1.15f), Maths.Clamp01(c.G * 1.15f), Maths.Clamp01(c.B * 1.15f));

    /// <summary>
    /// Paints the buttons that order a sound's variants to be made again, or drop them. An order is lit while all variants that
    /// are neither accepted nor dropped have it, and "drop" while all that aren't accepted are dropped.
    /// </summary>
    void PaintRegenRow(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        for (int i = 0; i < REGENS.Length; i++)
            Paint(row.Regens[i], RowLit(sound, REGENS[i]) ? REGEN_COLORS[i] : SettingsMenu.PANEL2, SettingsMenu.TEXT);
        Paint(row.DropButton, RowLit(sound, DROP) ? DROP_COLOR : SettingsMenu.PANEL2, SettingsMenu.TEXT);
    }

    /// <summary>Shows whether the sound is crossed out.</summary>
    void PaintRowCut(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        bool cut = rowCuts.Contains(sound.id);
        Paint(row.CrossOutButton, cut ? DROP_COLOR : SettingsMenu.PANEL2, SettingsMenu.TEXT);
        Show(row.CrossedOut, cut);
    }

    void PaintLoop(Entry sound)
    {
        if (RowOf(sound) is { } row) PaintSwitch(row.LoopButton, loopRows.Contains(sound.id));
    }

    /// <summary>Paints a button that is switched on or off. While it is on, it stays bright.</summary>
    static void PaintSwitch(UiObject button, bool on)
    {
        Paint(button, on ? LIT : SettingsMenu.PANEL2, on ? SettingsMenu.ACCENT : SettingsMenu.TEXT);
        if (button.Get<HoverLight>() is { } light) light.Lit = on;
    }

    /// <summary>Shows whether repeats of the sound take a random pitch instead of climbing or sinking step by step.</summary>
    void PaintRandBtns(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        bool on = WalkOf(sound.id).rand;
        Paint(row.RandButton, on ? OK_COLOR : SettingsMenu.PANEL2, on ? Color.White : SettingsMenu.TEXT);
    }

    void PaintLike(Entry sound)
    {
        if (RowOf(sound) is not { } row) return;
        foreach (var old in row.LikeArt.Children.ToArray()) old.DiscardNow();
        bool on = likes.Contains(sound.id);
        CheatIcons.Like(row.LikeArt, on ? LIKE_ON : LIKE_OFF);
        var art = row.LikeArt.GetAll<Image>().Take(1).ToArray<Graphic>();
        ((UiObject)row.LikeArt.Parent).GetOrAdd<HoverTint>().Init(art, on ? LIKE_ON : LIKE_OFF, on ? LIKE_ON : LIKE_HOVER);
    }
}
