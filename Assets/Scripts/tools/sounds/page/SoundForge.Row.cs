namespace Tarnwel;

// One sound's row: titles, variants, and what can be done with all of them.
public sealed partial class SoundForge
{
    /// <summary>Opacity of the focused row's colour, and of a bookmark's.</summary>
    const float FOCUS_A = 0.12f, FLAG_ROW_A = 0.09f;

    /// <summary>Left edge of the first variant, and the distance to the next.</summary>
    const float VARIANTS_X = 24, VARIANT_W = 100;

    void Row(UiObject box, Entry e)
    {
        var row = Cover(Panel(box, "row", SettingsMenu.CLEAR, stops: true));
        if (knobsOpen != null && knobsOpen != e.id) row.Add<UiGroup>().Alpha = 0.5f;
        OnPress(row, () => ToggleFocus(e));
        Quiet(row);
        var view = rows[e.id] = new() { Box = row };
        Veils(row, e, view);
        Put(Text(row, e.title + (e.loop ? "   петля" : ""), 15, SettingsMenu.TEXT, TextAlign.TopLeft), VARIANTS_X, -5, 840, 18);
        Put(Text(row, e.where, 7, SettingsMenu.MUTED, TextAlign.TopLeft), VARIANTS_X, -23, 840, 14);

        float right = ReachControl(row, e, VolumeControl(row, e));
        if (PulseSet(e) > 0) right = PulseControl(row, e, right);
        Variants(row, e);
        Toolbar(row, e, right - 4, view);
        Orders(row, e);
        Signs(row, e, view);
        PaintRow(e);
    }

    /// <summary>
    /// Adds what lies over the whole row: the focus, and the stripes of a row that is cut or has no accepted variant.
    /// </summary>
    void Veils(UiObject row, Entry e, RowView view)
    {
        view.Focus = Cover(Panel(row, "focus", colors[0].WithAlpha(FOCUS_A), stops: false));
        SettingsMenu.Fill(Panel(view.Focus, "bar", colors[0], stops: false), Vector2.Zero, new(0, 1), Vector2.Zero, new(3, 0));
        view.Focus.Active = focus == e.id;

        view.Cut = Cover(Striped(row, "cut", CutStripes, 0.5f));
        view.Warn = Striped(row, "warn", WarnStripes, 1);
        SettingsMenu.Fill(view.Warn, Vector2.Zero, new(0, 1), Vector2.Zero, new(WARN_W, 0));
        SettingsMenu.Fill(Panel(row, "line", SettingsMenu.LINE, stops: false), Vector2.Zero, new(1, 0), Vector2.Zero, new(0, 1));
    }

    static UiObject Striped(UiObject row, string name, Sprite stripes, float alpha)
    {
        var veil = Panel(row, name, Color.White.WithAlpha(alpha), stops: false);
        var image = veil.Get<Image>();
        (image.Sprite, image.Kind, image.PixelsPerUnitFactor) = (stripes, ImageKind.Tiled, alpha);
        return veil;
    }

    void Variants(UiObject row, Entry e)
    {
        var living = Order(e).Where(v => Alive(e, v)).ToList();
        var ordered = Enumerable.Range(1, Span(e)).Where(v => Ordered(e, v)).ToList();
        int columns = living.Count + ordered.Count;
        bool scrolls = columns > (int)((row.Rect.W - 2 * VARIANTS_X) / VARIANT_W);
        var into = scrolls ? HScroll(row, columns) : row;
        float x = scrolls ? 4 : VARIANTS_X;
        for (int i = 0; i < columns; i++, x += VARIANT_W)
            if (i < living.Count) Variant(into, e, living[i], i + 1, x);
            else Placeholder(into, e, ordered[i - living.Count], i + 1, x);
    }

    /// <summary>Adds the row's buttons from right to left, beginning at x "at".</summary>
    void Toolbar(UiObject row, Entry e, float at, RowView view)
    {
        view.KnobButton = StripIcon(row, ICON_KNOBS, "ручки звучания выбранного варианта", () => ToggleKnobs(e), ref at);
        view.PulseButton = StripIcon(row, ICON_PULSE,
            "петля из удара: выбранный звук строки ровной чередой, частота — ударов в секунду", () => TogglePulse(e), ref at);
        at -= 7;
        for (int i = FLAGS.Length - 1; i >= 0; i--)
        {
            string flag = FLAGS[i];
            view.Flags[i] = StripIcon(row, ICON_FLAG, FLAG_TIPS[i], () => ToggleFlag(e, flag), ref at);
        }
        at -= 12;
        view.CutButton = StripIcon(row, ICON_X, "", () => ToggleRowCut(e), ref at);
        view.DropButton = StripIcon(row, ICON_DROP, "всю строку удалить", () => RowTool(e, DROP), ref at);
        for (int i = REGENS.Length - 1; i >= 0; i--)
        {
            string state = REGENS[i];
            view.Regens[i] = StripIcon(row, REGEN_ICONS[i], REGEN_ROW_TIPS[i], () => RowTool(e, state), ref at);
        }
        OnMenu(view.Regens[^1], _ => LiveRow(e));
        at -= 9;
        view.LoopButton = StripIcon(row, ICON_LOOP, "", () => ToggleLoop(e), ref at);
        Quiet(view.LoopButton);
        view.RandButton = StripIcon(row, ICON_DICE, "", () => ToggleRand(e), ref at);
        Quiet(StripWide(row, ICON_NEXT, "Следующий", "играть следующий", () => PlayNext(e), ref at));
    }

    UiObject StripIcon(UiObject row, string icon, string tip, Action click, ref float at)
    {
        var button = Put(IconButton(row, icon, 11, click), TOP_RIGHT, at, -6, 16, 16);
        button.Add<HoverLight>();
        Tip(button, tip);
        at -= 19;
        return button;
    }

    UiObject StripWide(UiObject row, string icon, string label, string tip, Action click, ref float at)
    {
        var button = SettingsMenu.SmallButton(row, label, click);
        var caption = Inset(button, 9, 28);
        var ink = Put(Ink(button, icon, 11, SettingsMenu.TEXT), LEFT, 11, 0, 14, 14);
        CenterOnce(caption);
        CenterOnce(ink);
        float width = MathF.Ceiling(caption.PreferredWidth) + 36;
        Put(button, TOP_RIGHT, at, -6, width, 16);
        button.Add<HoverLight>();
        Tip(button, tip);
        at -= width + 3;
        return button;
    }

    /// <summary>Adds the column of icons that order further variants.</summary>
    void Orders(UiObject row, Entry e)
    {
        bool chosen = HasMark(e);
        string similar = chosen ? "добавить похожий" : "добавить похожий: сначала выберите вариант галочкой";
        OrderIcon(row, ICON_WANT, similar, () => AddSlot(e, WANT), 0).Get<Button>().Interactable = chosen;
        OrderIcon(row, ICON_WANT_NEW, "добавить неожиданный", () => AddSlot(e, WANT_NEW), 1);
        OrderIcon(row, ICON_FREE, "добавить freesound", () => AddSlot(e, WANT_FREE), 2);
        OrderIcon(row, ICON_SN, "добавить Sonniss", () => AddSlot(e, WANT_SN), 3);
    }

    UiObject OrderIcon(UiObject row, string icon, string tip, Action click, int slot)
    {
        var button = Put(IconButton(row, icon, 9, click), TOP_RIGHT, -12, -25 - 13 * slot, 11, 11);
        button.Add<HoverLight>();
        Tip(button, tip);
        return button;
    }

    /// <summary>Adds the signs at the left edge: the like, and whether a variant is accepted, missing or new.</summary>
    void Signs(UiObject row, Entry e, RowView view)
    {
        var like = Put(SettingsMenu.SmallButton(row, "", () => ToggleLike(e)), 2, -5, 18, 18);
        like.Get<Image>().Color = SettingsMenu.CLEAR;
        like.Get<Outline>().Enabled = false;
        view.LikeArt = new("like", like);
        view.LikeArt.Stretch(2);

        var warn = Put(Ink(row, ICON_WARN, 10, SettingsMenu.AMBER), 2, -54, 18, 19);
        warn.CatchesPointer = true;
        Tip(view.WarnIcon = warn.Box, "нет отметки");

        var play = view.PlayIcon = Put(SettingsMenu.Panel(row, "play", Color.White), 2, -54, 18, 19);
        var ink = Cover(Ink(play, ICON_PLAY, 10, MARK_NEW));
        play.Add<PressDip>().Init(ink.Box);
        var button = play.Add<Button>();
        button.Tints = Tints.Standard with
        {
            Normal = Color.Clear, Selected = Color.Clear,
            Highlighted = Color.Black.WithAlpha(0.35f), Pressed = Color.Black.WithAlpha(0.6f), FadeSeconds = 0.06f,
        };
        button.Clicked += () =>
        {
            if (MarkedVariant(e) is > 0 and var v) Play(e, v);
        };

        view.NewIcon = Put(SettingsMenu.Panel(row, "new", MARK_NEW), 6, -33.5f, 10, 10);
        view.NewIcon.Get<Image>().Sprite = Dot();
        Tip(view.NewIcon, "есть непрослушанный звук");
        OnPress(view.NewIcon, () => MarkRowHeard(e));
    }
}
