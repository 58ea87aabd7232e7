namespace Tarnwel;

// The variants of a row, side by side.
public sealed partial class SoundForge
{
    /// <summary>Width and height of a variant's buttons.</summary>
    const float BTN = 17, BTN_H = 19;

    /// <summary>Left edge and width of a variant's name, which has a dot in front of it.</summary>
    const float LABEL_X = 13.5f, LABEL_W = 81.5f, DOT_SIZE = 6.5f;

    const float WAVE_H = 24;

    static IEnumerable<int> All(int count) => Enumerable.Range(1, count);

    /// <summary>The variants as they stand on the page.</summary>
    IEnumerable<int> Order(Entry e) => e.order?.Count == Count(e) ? e.order : All(Count(e));

    bool Wanted(Entry e, int v) => IsWant(marks[Key(e, v)]);

    /// <summary>Whether a variant was ordered and doesn't exist yet.</summary>
    bool Ordered(Entry e, int v) => Wanted(e, v) && (v > Count(e) || !Alive(e, v));

    /// <summary>Asks for another variant.</summary>
    void AddSlot(Entry e, string kind)
    {
        int free = All(Count(e)).FirstOrDefault(v => !Alive(e, v) && !Wanted(e, v));
        marks[Key(e, free > 0 ? free : Span(e) + 1)] = kind;
        SaveLayout();
    }

    void CancelSlot(Entry e, int v)
    {
        if (marks.Remove(Key(e, v))) SaveLayout();
    }

    /// <summary>The accepted variant, to which the knobs belong; 0 for none.</summary>
    int ChosenVariant(Entry e) => All(Count(e)).FirstOrDefault(v => Alive(e, v) && marks[Key(e, v)] == OK);

    string NameOf(Entry e, int v) => Item(e.names, v, missing: null) ?? Item(catalog.variants, v, "");

    /// <summary>
    /// Adds a strip that scrolls sideways, for variants that don't fit into the row; returns the parent for them.
    /// </summary>
    UiObject HScroll(UiObject row, int columns)
    {
        const float BAR_H = 3;
        float width = columns * VARIANT_W + 8, height = RowH, view = row.Rect.W - 2 * VARIANTS_X;
        var places = Put(new UiObject("places", row), 20, 0, view, height);
        places.Add<ClipMask>();
        var content = Put(new UiObject("content", places), 0, 0, width, height);

        var rail = Put(SettingsMenu.Panel(row, "hscroll", SettingsMenu.RAIL), 20, 4 - height, view, BAR_H);
        var handle = Panel(rail, "handle", SettingsMenu.THUMB, stops: false);
        float share = Maths.Clamp01(view / width);
        void Slide(float k)
        {
            SettingsMenu.Fill(handle, new(k * (1 - share), 0), new(k * (1 - share) + share, 1), Vector2.Zero, Vector2.Zero);
            content.Place = new(-k * (width - view), 0);
        }
        // The pointer holds the thumb by its middle.
        var bar = rail.Add<TrimBar>();
        bar.Init(rail, k => Slide(Maths.Clamp01((k - share / 2) / (1 - share))));
        Slide(0);
        return content;
    }

    void Variant(UiObject into, Entry e, int v, int pos, float x)
    {
        string key = Key(e, v);
        void Menu(Vector2 at) => ShowVariantMenu(e, v, at);
        void Knobs() => OpenKnobsFor(e, key);
        if (knobsOpen == e.id && v == ChosenVariant(e)) KnobTab(into, x - 3);
        var view = blocks[key] = new();
        var block = Put(new UiObject("block", into), x - 3, -36, 98, 39);

        var plate = Cover(SettingsMenu.Panel(block, "plate", Color.White));
        plate.Add<HoverPlate>().Init(Rounded(plate));
        OnMenu(plate, Menu);
        OnPress(plate, Knobs);

        view.Dot = Marker(block, 3, -7, SettingsMenu.CLEAR);
        var outline = view.Dot.Object.Add<Outline>();
        (outline.Color, outline.Offset, outline.UsesAlpha) = (MARK_NEW, new(1.5f, -1.5f), false);

        var label = view.Label = Text(block, pos + SUB_SEP + NameOf(e, v), 7, SettingsMenu.MUTED, TextAlign.TopLeft);
        Put(label, LABEL_X, -4, LABEL_W, 13);
        label.CatchesPointer = true;
        label.Object.Add<HoverBright>().Init(label);
        OnMenu(label.Box, Menu);
        OnPress(label.Box, Knobs);

        if (IsNew(e, v)) fresh.Add(key);
        if (waves) Wave(into, e, v, key, x);
        if (SoundLive.Busy(key) || cutting == key) Bar(label);
        Buttons(block, e, v, key, view, Menu);
        if (playing == key && voice.Playing) MarkPlaying(key);
        Paint(key);
        if (KindOf(e, v) != "empty") return;
        Dim(view.Play);
        Dim(view.Accept);
    }

    void Buttons(UiObject block, Entry e, int v, string key, VariantView view, Action<Vector2> menu)
    {
        UiObject Add(string icon, int slot, Action click)
        {
            var button = Put(IconButton(block, icon, 11, click), 3 + slot * (BTN + 1), -18, BTN, BTN_H);
            OnMenu(button, menu);
            return button;
        }
        view.Play = Add(ICON_PLAY, 0, () => Play(e, v));
        view.PlayInk = CaptionOf(view.Play);
        Quiet(view.Play);
        var clock = Cover(Text(view.Play, "", 8, SettingsMenu.ACCENT, TextAlign.Center));
        view.Play.Add<PlayClock>().Init(clock, voice, () => playing == key, () => PlaySpan(key));
        view.Accept = Add(ICON_OK, 1, () => Toggle(e, key, OK));
        Tip(view.Accept, "принят");
        view.Cycle = Add(ICON_MORE, 2, () => CycleDrop(e, key));
        view.Heart = FavHeart.Make(view.Cycle, on: true);
        view.Regen = Add(ICON_REGEN, 3, () =>
        {
            marks.Remove(key);
            PaintMarks(e);
            Save();
        });
    }

    /// <summary>Joins the chosen variant to its knobs below the row.</summary>
    void KnobTab(UiObject into, float x)
    {
        var tab = Put(Panel(into, "tab", KNOB_TAB, stops: false), x, -36, 98, waves ? 74 : 44);
        Rounded(tab);
        Put(Panel(into, "tabFoot", KNOB_TAB, stops: false), x, waves ? -100 : -70, 98, 10);
    }

    static Image Marker(UiObject into, float x, float y, Color color)
    {
        var marker = Put(Panel(into, "marker", color, stops: false), x, y, DOT_SIZE, DOT_SIZE).Get<Image>();
        marker.Sprite = Dot();
        return marker;
    }

    void Placeholder(UiObject into, Entry e, int v, int pos, float x)
    {
        string waits = marks[Key(e, v)] switch
        {
            WANT_NEW => "ждёт: неожиданный",
            WANT_FREE => "ждёт: freesound",
            WANT_SN => "ждёт: Sonniss",
            _ => "ждёт: похожий",
        };
        Marker(into, x, -43, MARK_PENDING);
        Put(Text(into, pos + SUB_SEP + waits, 7, SettingsMenu.MUTED, TextAlign.TopLeft), x + 10.5f, -40, 85.5f, 13);
        Tip(Put(IconButton(into, ICON_X, 11, () => CancelSlot(e, v)), x, -54, BTN, BTN_H), "передумал: не генерировать");
    }

    void Wave(UiObject into, Entry e, int v, string key, float x)
    {
        string peaks = Item(e.peaks, v, missing: null);
        if (string.IsNullOrEmpty(peaks)) return;
        bool cut = trims.ContainsKey(key);
        var picture = Put(new UiObject("wave", into), x - 2, -76, 94, WAVE_H).Add<RawImage>();
        picture.CatchesPointer = cut;
        var ink = cut ? FREE_INK : WAVE_INK;
        var head = PlayHead(picture.Box, width: 1, alpha: 0.75f);
        var wave = picture.Object.Add<WaveView>();
        wave.Init(picture, peaks, ink, head, voice, () => playing == key, slider: null, () => PlaySpan(key));
        if (!cut) return;
        Tip(picture.Box, "обрезка записи: двигать границы");
        OnPress(picture.Box, () => OpenTrim(key));
    }

    static UiObject PlayHead(UiObject wave, float width, float alpha)
    {
        var head = Panel(wave, "head", Color.White.WithAlpha(alpha), stops: false);
        SettingsMenu.Fill(head, Vector2.Zero, new(0, 1), Vector2.Zero, new(width, 0));
        head.Active = false;
        return head;
    }

    /// <summary>Shows a moving stripe in place of a variant's name.</summary>
    static void Bar(Label label)
    {
        label.Text = "";
        var bar = Put(Panel(label.Box, "live", SONNISS_INK.WithAlpha(0.18f), stops: false), LEFT, 0, -1, LABEL_W - 6, 3);
        bar.Add<LiveBar>().Stripe = Put(Panel(bar, "run", SONNISS_INK, stops: false), LEFT, 0, 0, 0, 3);
    }

    /// <summary>Makes a button faint and dead: a variant without a sound can't be played or accepted.</summary>
    static void Dim(UiObject button)
    {
        var group = button.Add<UiGroup>();
        (group.Alpha, group.Interactable) = (0.3f, false);
    }

    void MarkPlaying(string key)
    {
        if (BlockOf(key) is not { } view) return;
        (view.PlayInk.Text, view.Play.Get<Image>().Color) = ("", Color.Black);
    }

    void UnmarkPlaying()
    {
        if (BlockOf(playing) is { } view) (view.PlayInk.Text, view.Play.Get<Image>().Color) = (ICON_PLAY, SettingsMenu.PANEL2);
        UnmarkItem();
    }

    /// <summary>Shows what has been decided about a variant.</summary>
    void Paint(string key)
    {
        if (BlockOf(key) is not { } view) return;
        var (id, v) = Split(key);
        var e = EntryOf(id);
        string state = marks[key];
        Paint(view.Accept, state == OK ? OK_COLOR : SettingsMenu.PANEL2, SettingsMenu.TEXT);
        int regen = Array.IndexOf(REGENS, state);
        Show(view.Regen, regen >= 0);
        if (regen >= 0)
        {
            Paint(view.Regen, REGEN_COLORS[regen], SettingsMenu.TEXT);
            CaptionOf(view.Regen).Text = REGEN_ICONS[regen];
        }
        bool drop = state == DROP, heart = favs.Contains(key) && !drop;
        Paint(view.Cycle, drop ? DROP_COLOR : SettingsMenu.PANEL2, SettingsMenu.TEXT);
        (CaptionOf(view.Cycle).Text, CaptionOf(view.Cycle).Enabled) = (drop ? ICON_DROP : ICON_MORE, !heart);
        Show((UiObject)view.Heart.Object, heart);
        PaintDot(view, e, v, key);
    }

    void PaintDot(VariantView view, Entry e, int v, string key)
    {
        bool pending = IsPending(e, v), applied = InGame(e, v), isNew = fresh.Contains(key), shows = pending || applied || isNew;
        view.Dot.Color = pending ? MARK_PENDING : applied ? MARK_APPLIED : isNew ? MARK_NEW : SettingsMenu.CLEAR;
        view.Dot.Object.Get<Outline>().Enabled = isNew && (pending || applied);
        Put(view.Label, shows ? LABEL_X : LABEL_X - 10.5f, -4, shows ? LABEL_W + 4 : LABEL_W + 14.5f, 13);
        view.Label.Color = KindOf(e, v) == "sonniss" ? SONNISS_INK : trims.ContainsKey(key) ? FREE_INK : SettingsMenu.MUTED;
    }
}
