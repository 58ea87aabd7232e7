namespace Tarnwel;

// One sound's row: titles, variants, and what can be done with all of them.
public sealed partial class SoundForge
{
    /// <summary>Opacity of the focused row's colour, and of a bookmark's.</summary>
    const float FOCUS_A = 0.12f, FLAG_ROW_A = 0.09f;

    /// <summary>Usual and least size of a row's title.</summary>
    const int TITLE_SIZE = 15, LEAST_TITLE = 6;

    /// <summary>Left edge of the first variant, and the distance to the next.</summary>
    const float VARIANTS_X = 24, VARIANT_W = 100;

    /// <summary>Fills the box of a sound's row.</summary>
    void Row(UiObject box, Entry sound)
    {
        var row = Cover(Panel(box, "row", SettingsMenu.CLEAR, stops: true));
        if (knobsShown && knobsOpen != sound.id) row.Add<UiGroup>().Alpha = 0.5f;
        MakeClickable(row, () => ToggleFocus(sound));
        NoClickSound(row);
        var view = rows[sound.id] = new() { Box = row };
        AddVeils(row, sound, view);
        var title = Text(row, sound.title + (sound.loop ? "   петля" : ""), TITLE_SIZE, SettingsMenu.TEXT, TextAlign.TopLeft);
        Put(Text(row, sound.where, size: 7, SettingsMenu.MUTED, TextAlign.TopLeft), VARIANTS_X, y: -23, w: 840, h: 14);

        float right = ReachControl(row, sound, VolumeControl(row, sound));
        if (PulseSet(sound) > 0) right = PulseControl(row, sound, right);
        Variants(row, sound);
        float titleEnd = row.Rect.W + AddToolbar(row, sound, right - 4, view);
        Put(title, VARIANTS_X, y: -5, titleEnd - VARIANTS_X, h: 18);
        // A long one grows smaller instead of running under the buttons.
        (title.BestFit, title.BestFitMin, title.BestFitMax, title.Wraps) = (true, LEAST_TITLE, TITLE_SIZE, false);
        Orders(row, sound, view);
        AddSigns(row, sound, view);
        PaintRow(sound);
    }

    /// <summary>
    /// Adds what lies over the whole row: the focus, and the stripes of a row that is crossed out or has no accepted variant.
    /// </summary>
    void AddVeils(UiObject row, Entry sound, RowView view)
    {
        view.Focus = Cover(Panel(row, "focus", colors[0].WithAlpha(FOCUS_A), stops: false));
        SettingsMenu.Fill(Panel(view.Focus, "bar", colors[0], stops: false), Vector2.Zero, new(0, 1), Vector2.Zero, new(3, 0));
        view.Focus.Active = focus == sound.id;

        view.CrossedOut = Cover(Striped(row, "cut", CutStripes, alpha: 0.5f));
        view.Warn = Striped(row, "warn", WarnStripes, alpha: 1);
        SettingsMenu.Fill(view.Warn, Vector2.Zero, new(0, 1), Vector2.Zero, new(WARN_W, 0));
        SettingsMenu.Fill(Panel(row, "line", SettingsMenu.LINE, stops: false), Vector2.Zero, new(1, 0), Vector2.Zero, new(0, 1));
    }

    /// <summary>Adds stripes. Fainter ones are drawn wider, too: at half the opacity twice as wide.</summary>
    static UiObject Striped(UiObject row, string name, Sprite stripes, float alpha)
    {
        var veil = Panel(row, name, Color.White.WithAlpha(alpha), stops: false);
        var image = veil.Get<Image>();
        (image.Sprite, image.Kind, image.PixelsPerUnitFactor) = (stripes, ImageKind.Tiled, alpha);
        return veil;
    }

    /// <summary>Adds the sound's variants from left to right, and behind them those that were ordered.</summary>
    void Variants(UiObject row, Entry sound)
    {
        var living = Order(sound).Where(variant => Alive(sound, variant)).ToList();
        var ordered = Enumerable.Range(1, Span(sound)).Where(variant => Ordered(sound, variant)).ToList();
        int columns = living.Count + ordered.Count;
        bool scrolls = columns > (int)((row.Rect.W - 2 * VARIANTS_X) / VARIANT_W);
        var into = scrolls ? HScroll(row, sound, columns) : row;
        float x = scrolls ? 4 : VARIANTS_X;
        for (int i = 0; i < columns; i++, x += VARIANT_W)
            if (i < living.Count) Variant(into, sound, living[i], i + 1, x);
            else Placeholder(into, sound, ordered[i - living.Count], i + 1, x);
    }

    /// <summary>Adds the row's buttons from right to left, beginning at x "at"; returns the x at which there is room again.</summary>
    float AddToolbar(UiObject row, Entry sound, float at, RowView view)
    {
        view.KnobButton = StripIcon(row, ICON_KNOBS, "ручки звучания выбранного варианта", () => ToggleKnobs(sound), ref at);
        view.PulseButton = StripIcon(row, ICON_PULSE,
            "петля из удара: выбранный звук строки ровной чередой, частота — ударов в секунду", () => TogglePulse(sound), ref at);
        at -= 7;
        for (int i = FLAGS.Length - 1; i >= 0; i--)
        {
            string flag = FLAGS[i];
            view.Flags[i] = StripIcon(row, ICON_FLAG, FLAG_TIPS[i], () => ToggleFlag(sound, flag), ref at);
        }
        at -= 12;
        view.CrossOutButton = StripIcon(row, ICON_X, "", () => ToggleRowCut(sound), ref at);
        view.DropButton = StripIcon(row, ICON_DROP, "всю строку удалить", () => RowTool(sound, DROP), ref at);
        for (int i = REGENS.Length - 1; i >= 0; i--)
        {
            string state = REGENS[i];
            view.Regens[i] = StripIcon(row, REGEN_ICONS[i], REGEN_ROW_TIPS[i], () => RowTool(sound, state), ref at);
        }
        OnRightClick(view.Regens[^1], _ => LiveRow(sound));
        at -= 9;
        view.LoopButton = StripIcon(row, ICON_LOOP, "", () => ToggleLoop(sound), ref at);
        NoClickSound(view.LoopButton);
        view.RandButton = StripIcon(row, ICON_DICE, "", () => ToggleRand(sound), ref at);
        const string NEXT_TIP = "играть следующий";
        void Next() => PlayNext(sound);
        // Beside the control of a pulse there is no room for the word.
        NoClickSound(PulseSet(sound) > 0 ? StripIcon(row, ICON_NEXT, NEXT_TIP, Next, ref at)
            : StripWide(row, ICON_NEXT, "Следующий", NEXT_TIP, Next, ref at));
        return at;
    }

    /// <summary>Adds a small button that ends at x "at", and moves "at" on to the left.</summary>
    UiObject StripIcon(UiObject row, string icon, string tip, Action click, ref float at)
    {
        var button = Put(IconButton(row, icon, size: 11, click), TOP_RIGHT, at, y: -6, w: 16, h: 16);
        button.Add<HoverLight>();
        Tip(button, tip);
        at -= 19;
        return button;
    }

    /// <summary>Like StripIcon, but for a button with words.</summary>
    UiObject StripWide(UiObject row, string icon, string label, string tip, Action click, ref float at)
    {
        var button = SettingsMenu.SmallButton(row, label, click);
        var caption = IndentCaption(button, size: 9, x: 28);
        var ink = Put(AddIcon(button, icon, size: 11, SettingsMenu.TEXT), LEFT, x: 11, y: 0, w: 14, h: 14);
        CenterOnce(caption);
        CenterOnce(ink);
        float width = MathF.Ceiling(caption.PreferredWidth) + 36;
        Put(button, TOP_RIGHT, at, y: -6, width, h: 16);
        button.Add<HoverLight>();
        Tip(button, tip);
        at -= width + 3;
        return button;
    }

    /// <summary>Adds the column of icons that order further variants.</summary>
    void Orders(UiObject row, Entry sound, RowView view)
    {
        view.SimilarButton = OrderIcon(row, ICON_WANT, "", () => AddSlot(sound, WANT), slot: 0);
        OrderIcon(row, ICON_WANT_NEW, "добавить неожиданный", () => AddSlot(sound, WANT_NEW), slot: 1);
        OrderIcon(row, ICON_FREE, "добавить freesound", () => AddSlot(sound, WANT_FREE), slot: 2);
        OrderIcon(row, ICON_SN, "добавить Sonniss", () => AddSlot(sound, WANT_SN), slot: 3);
    }

    UiObject OrderIcon(UiObject row, string icon, string tip, Action click, int slot)
    {
        var button = Put(IconButton(row, icon, size: 9, click), TOP_RIGHT, x: -12, -25 - 13 * slot, w: 11, h: 11);
        button.Add<HoverLight>();
        Tip(button, tip);
        return button;
    }

    /// <summary>
    /// Adds the signs at the left edge: the like, a warning until a variant is accepted, then a button that plays it, and a dot
    /// while some variant hasn't been heard.
    /// </summary>
    void AddSigns(UiObject row, Entry sound, RowView view)
    {
        var like = Put(SettingsMenu.SmallButton(row, "", () => ToggleLike(sound)), x: 2, y: -5, w: 18, h: 18);
        like.Get<Image>().Color = SettingsMenu.CLEAR;
        like.Get<Outline>().Enabled = false;
        view.LikeArt = new("like", like);
        view.LikeArt.Stretch(margin: 2);

        var warn = Put(AddIcon(row, ICON_WARN, size: 10, SettingsMenu.AMBER), x: 2, y: -54, w: 18, h: 19);
        warn.CatchesPointer = true;
        Tip(view.WarnIcon = warn.Box, "нет отметки");

        var play = view.PlayIcon = Put(SettingsMenu.Panel(row, "play", Color.White), x: 2, y: -54, w: 18, h: 19);
        var ink = Cover(AddIcon(play, ICON_PLAY, size: 10, MARK_NEW));
        play.Add<PressDip>().Init(ink.Box);
        var button = play.Add<Button>();
        button.Tints = Tints.Standard with
        {
            Normal = Color.Clear, Selected = Color.Clear,
            Highlighted = Color.Black.WithAlpha(0.35f), Pressed = Color.Black.WithAlpha(0.6f), FadeSeconds = 0.06f,
        };
        button.Clicked += () =>
        {
            if (MarkedVariant(sound) is > 0 and var variant) Play(sound, variant);
        };

        view.NewIcon = Put(SettingsMenu.Panel(row, "new", MARK_NEW), x: 6, y: -33.5f, w: 10, h: 10);
        view.NewIcon.Get<Image>().Sprite = Dot();
        Tip(view.NewIcon, "есть непрослушанный звук");
        MakeClickable(view.NewIcon, () => MarkRowHeard(sound));
    }
}
