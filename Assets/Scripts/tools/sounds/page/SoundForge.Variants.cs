namespace Tarnwel;

// The variants of a row, side by side.
public sealed partial class SoundForge
{
    /// <summary>Width and height of a variant's buttons.</summary>
    const float BTN = 17, BTN_H = 19;

    /// <summary>Left edge and width of a variant's name, and the size of the dot in front of it.</summary>
    const float LABEL_X = 13.5f, LABEL_W = 81.5f, DOT_SIZE = 6.5f;

    /// <summary>Upper edge and width of a variant's block in the row, and the height of its wave.</summary>
    const float BLOCK_Y = -36, BLOCK_W = 98, WAVE_H = 24;

    static IEnumerable<int> All(int count) => Enumerable.Range(1, count);

    /// <summary>The variants that weren't deleted, by their numbers.</summary>
    IEnumerable<int> Living(Entry sound) => All(Count(sound)).Where(variant => Alive(sound, variant));
    List<string> LivingKeys(Entry sound) => [.. Living(sound).Select(variant => Key(sound, variant))];

    /// <summary>The numbers of all variants in the order of the page, those included that were deleted.</summary>
    IEnumerable<int> Order(Entry sound) => sound.order?.Count == Count(sound) ? sound.order : All(Count(sound));

    /// <summary>Whether a variant's mark is an order for one more variant, whether or not that exists by now.</summary>
    bool Wanted(Entry sound, int variant) => IsWant(marks[Key(sound, variant)]);

    /// <summary>Whether a variant was ordered and doesn't exist yet.</summary>
    bool Ordered(Entry sound, int variant) => Wanted(sound, variant) && (variant > Count(sound) || !Alive(sound, variant));

    /// <summary>
    /// Orders another variant. It takes the number of a deleted one or, without such, the next. kind: a mark such as WANT_NEW,
    /// which says what it is to be like or where it is to come from.
    /// </summary>
    void AddSlot(Entry sound, string kind)
    {
        int free = All(Count(sound)).FirstOrDefault(variant => !Alive(sound, variant) && !Wanted(sound, variant));
        marks[Key(sound, free > 0 ? free : Span(sound) + 1)] = kind;
        SaveAndRebuild();
    }

    /// <summary>Withdraws the wish for one more variant.</summary>
    void CancelSlot(Entry sound, int variant)
    {
        if (marks.Remove(Key(sound, variant))) SaveAndRebuild();
    }

    /// <summary>
    /// The accepted variant to which the knobs belong: the one that was clicked last, else the one with the lowest number; 0 for
    /// none.
    /// </summary>
    int ChosenVariant(Entry sound) => Living(sound).Where(variant => marks[Key(sound, variant)] == OK)
        .OrderByDescending(variant => Key(sound, variant) == knobsClicked).FirstOrDefault();

    string NameOf(Entry sound, int variant) => Item(sound.names, variant, missing: null) ?? Item(catalog.variants, variant, "");

    /// <summary>Units by which strips of variants are scrolled, by the sound's id. Their rows are often built again.</summary>
    readonly Dictionary<string, float> strips = [];

    /// <summary>
    /// Adds a strip that scrolls sideways, for variants that don't fit into the row; returns the parent for them.
    /// </summary>
    UiObject HScroll(UiObject row, Entry sound, int columns)
    {
        // The strip begins a little to the left: the first variant stands 4 units into it, and so at VARIANTS_X.
        const float BAR_H = 3, STRIP_X = VARIANTS_X - 4;
        float width = columns * VARIANT_W + 8, height = RowH, view = row.Rect.W - 2 * VARIANTS_X;
        var frame = Put(new UiObject("frame", row), STRIP_X, y: 0, view, height);
        frame.Add<ClipMask>();
        var content = Put(new UiObject("content", frame), x: 0, y: 0, width, height);

        var rail = Put(SettingsMenu.Panel(row, "hscroll", SettingsMenu.RAIL), STRIP_X, 4 - height, view, BAR_H);
        var handle = Panel(rail, "handle", SettingsMenu.THUMB, stops: false);
        float share = Maths.Clamp01(view / width);

        // Scrolls to a share of the way, 0 to 1.
        void Slide(float to)
        {
            float left = to * (1 - share);
            SettingsMenu.Fill(handle, new(left, 0), new(left + share, 1), Vector2.Zero, Vector2.Zero);
            strips[sound.id] = to * (width - view);
            content.Place = new(-strips[sound.id], 0);
        }
        // The pointer holds the thumb by its middle.
        var bar = rail.Add<TrimBar>();
        bar.Init(rail, pointer => Slide(Maths.Clamp01((pointer - share / 2) / (1 - share))));
        Slide(Maths.Clamp01(strips.GetValueOrDefault(sound.id) / (width - view)));
        return content;
    }

    /// <summary>Adds a variant's block: its name, its buttons, and its wave if waves are shown.</summary>
    /// <param name="pos">The number that is shown in front of the name.</param>
    void Variant(UiObject into, Entry sound, int variant, int pos, float x)
    {
        string key = Key(sound, variant);
        void Menu(Vector2 at) => ShowVariantMenu(sound, variant, at);
        void Knobs() => OpenKnobsFor(sound, key);
        if (knobsOpen == sound.id && variant == ChosenVariant(sound)) KnobTab(into, x - 3);
        var view = blocks[key] = new();
        var block = Put(new UiObject("block", into), x - 3, BLOCK_Y, BLOCK_W, h: 39);

        var plate = Cover(SettingsMenu.Panel(block, "plate", Color.White));
        plate.Add<HoverPlate>().Init(Rounded(plate));
        OnRightClick(plate, Menu);
        MakeClickable(plate, Knobs);

        view.Dot = Marker(block, x: 3, y: -7, SettingsMenu.CLEAR);
        var outline = view.Dot.Object.Add<Outline>();
        (outline.Color, outline.Offset, outline.UsesAlpha) = (MARK_NEW, new(1.5f, -1.5f), false);

        string name = pos + SUB_SEP + NameOf(sound, variant);
        var label = view.Label = Text(block, name, size: 7, SettingsMenu.MUTED, TextAlign.TopLeft);
        Put(label, LABEL_X, y: -4, LABEL_W, h: 13);
        Shorten(label, LABEL_W);
        if (label.Text != name) Tip(label.Box, NameOf(sound, variant));
        label.CatchesPointer = true;
        label.Object.Add<HoverBright>().Init(label);
        OnRightClick(label.Box, Menu);
        MakeClickable(label.Box, Knobs);

        if (IsNew(sound, variant)) fresh.Add(key);
        if (waves) Wave(into, sound, variant, key, x);
        if (SoundLive.Busy(key) || cutting == key) Bar(label);
        AddButtons(block, sound, variant, key, view, Menu);
        if (IsPlaying(key)) MarkPlaying(key);
        Paint(key);
        if (KindOf(sound, variant) != "empty") return;
        Dim(view.Play);
        Dim(view.Accept);
    }

    /// <summary>
    /// Adds a variant's buttons: play; accept; favourite or drop; and, when it is to be made again, take that order back.
    /// </summary>
    void AddButtons(UiObject block, Entry sound, int variant, string key, VariantView view, Action<Vector2> menu)
    {
        UiObject Add(string icon, int slot, Action click)
        {
            var button = Put(IconButton(block, icon, size: 11, click), 3 + slot * (BTN + 1), y: -18, BTN, BTN_H);
            OnRightClick(button, menu);
            return button;
        }
        view.Play = Add(ICON_PLAY, slot: 0, () => Play(sound, variant));
        view.PlayIcon = CaptionOf(view.Play);
        NoClickSound(view.Play);
        var clock = Cover(Text(view.Play, "", size: 8, SettingsMenu.ACCENT, TextAlign.Center));
        view.Play.Add<PlayClock>().Init(clock, voice, () => playing == key, () => PlaySpan(key));
        view.Accept = Add(ICON_OK, slot: 1, () => Toggle(sound, key, OK));
        Tip(view.Accept, "принят");
        view.FavOrDrop = Add(ICON_MORE, slot: 2, () => CycleDrop(sound, key));
        view.Heart = FavHeart.Make(view.FavOrDrop, on: true);
        view.Regen = Add(ICON_REGEN, slot: 3, () =>
        {
            marks.Remove(key);
            PaintMarks(sound);
            Save();
        });
    }

    /// <summary>Joins the chosen variant to its knobs below the row.</summary>
    void KnobTab(UiObject into, float x)
    {
        var tab = Put(Panel(into, "tab", KNOB_TAB, stops: false), x, BLOCK_Y, BLOCK_W, waves ? 74 : 44);
        Rounded(tab);
        Put(Panel(into, "tabFoot", KNOB_TAB, stops: false), x, waves ? -100 : -70, BLOCK_W, h: 10);
    }

    static Image Marker(UiObject into, float x, float y, Color color)
    {
        var marker = Put(Panel(into, "marker", color, stops: false), x, y, DOT_SIZE, DOT_SIZE).Get<Image>();
        marker.Sprite = Dot();
        return marker;
    }

    /// <summary>Adds a mark for a variant that was ordered and doesn't exist yet.</summary>
    void Placeholder(UiObject into, Entry sound, int variant, int pos, float x)
    {
        string waits = marks[Key(sound, variant)] switch
        {
            WANT_NEW => "ждёт: неожиданный",
            WANT_FREE => "ждёт: freesound",
            WANT_SN => "ждёт: Sonniss",
            _ => "ждёт: похожий",
        };
        Marker(into, x, y: -43, MARK_PENDING);
        var name = Text(into, pos + SUB_SEP + waits, size: 7, SettingsMenu.MUTED, TextAlign.TopLeft);
        Put(name, x + 10.5f, y: -40, w: 85.5f, h: 13);
        var cancel = Put(IconButton(into, ICON_X, size: 11, () => CancelSlot(sound, variant)), x, y: -54, BTN, BTN_H);
        Tip(cancel, "передумал: не генерировать");
    }

    /// <summary>Draws a variant's wave. If its whole recording is at hand, a click on the wave opens the cutting of it.</summary>
    void Wave(UiObject into, Entry sound, int variant, string key, float x)
    {
        string peaks = Item(sound.peaks, variant, missing: null);
        if (string.IsNullOrEmpty(peaks)) return;
        bool cut = trims.ContainsKey(key);
        var picture = Put(new UiObject("wave", into), x - 2, y: -76, w: 94, WAVE_H).Add<RawImage>();
        picture.CatchesPointer = cut;
        var ink = cut ? FREE_INK : WAVE_INK;
        var head = PlayHead(picture.Box, width: 1, alpha: 0.75f);
        var wave = picture.Object.Add<WaveView>();
        wave.Init(picture, peaks, ink, head, voice, () => playing == key, slider: null, () => PlaySpan(key));
        if (!cut) return;
        Tip(picture.Box, "обрезка записи: двигать границы");
        MakeClickable(picture.Box, () => OpenTrim(key));
    }

    /// <summary>Adds the line that runs over a wave while it plays.</summary>
    static UiObject PlayHead(UiObject wave, float width, float alpha)
    {
        var head = Panel(wave, "head", Color.White.WithAlpha(alpha), stops: false);
        SettingsMenu.Fill(head, Vector2.Zero, new(0, 1), Vector2.Zero, new(width, 0));
        head.Active = false;
        return head;
    }

    /// <summary>Shows a moving stripe in place of a variant's name, until its new recording or cut is ready.</summary>
    static void Bar(Label label)
    {
        label.Text = "";
        var bar = Put(Panel(label.Box, "live", SONNISS_INK.WithAlpha(0.18f), stops: false), LEFT, x: 0, y: -1, LABEL_W - 6, h: 3);
        bar.Add<LiveBar>().Stripe = Put(Panel(bar, "run", SONNISS_INK, stops: false), LEFT, x: 0, y: 0, w: 0, h: 3);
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
        (view.PlayIcon.Text, view.Play.Get<Image>().Color) = ("", Color.Black);
    }

    void UnmarkPlaying()
    {
        if (BlockOf(playing) is { } view) (view.PlayIcon.Text, view.Play.Get<Image>().Color) = (ICON_PLAY, SettingsMenu.PANEL2);
        UnmarkItem();
    }

    /// <summary>Shows what has been decided about a variant.</summary>
    void Paint(string key)
    {
        if (BlockOf(key) is not { } view) return;
        var (id, variant) = Split(key);
        var sound = EntryOf(id);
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
        Paint(view.FavOrDrop, drop ? DROP_COLOR : SettingsMenu.PANEL2, SettingsMenu.TEXT);
        (CaptionOf(view.FavOrDrop).Text, CaptionOf(view.FavOrDrop).Enabled) = (drop ? ICON_DROP : ICON_MORE, !heart);
        Show((UiObject)view.Heart.Object, heart);
        PaintDot(view, sound, variant, key);
    }

    /// <summary>
    /// Paints the dot in front of a variant's name: for a decision that the shipped game doesn't follow yet, for a variant that
    /// it plays, and for a new recording that nobody has heard. Without a dot, the name begins where the dot would be.
    /// </summary>
    void PaintDot(VariantView view, Entry sound, int variant, string key)
    {
        const float DOT_ROOM = 10.5f;
        bool pending = IsPending(sound, variant), applied = InGame(sound, variant), isNew = fresh.Contains(key);
        view.Dot.Color = pending ? MARK_PENDING : applied ? MARK_APPLIED : isNew ? MARK_NEW : SettingsMenu.CLEAR;
        view.Dot.Object.Get<Outline>().Enabled = isNew && (pending || applied);
        float room = pending || applied || isNew ? 0 : DOT_ROOM;
        Put(view.Label, LABEL_X - room, y: -4, LABEL_W + 4 + room, h: 13);
        bool library = KindOf(sound, variant) == "sonniss", cut = trims.ContainsKey(key);
        view.Label.Color = library ? SONNISS_INK : cut ? FREE_INK : SettingsMenu.MUTED;
    }
}
