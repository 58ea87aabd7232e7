using System.Globalization;

namespace Tarnwel;

// The playlist's window: two columns of cards, one card for each category.
public sealed partial class SoundForge
{
    /// <summary>The block of a sound: its greatest and least width with the gap after it, its height, and that gap.</summary>
    const float PL_BLOCK_MAX = 176, PL_BLOCK_MIN = 120, PL_BLOCK_H = 38, PL_GAP = 4;

    /// <summary>Height of a card's heading, and the margin around the blocks below it.</summary>
    const float PL_HEAD_H = 26, PL_CARD_PAD = 6;

    /// <summary>Space between two cards, and from the list's edge to the first one.</summary>
    const float PL_SPACE = 10, PL_X0 = 8;

    /// <summary>Space above the first card of a column and below the last.</summary>
    const float PL_EDGE = 4;

    /// <summary>The parts of a sound's block that change their looks.</summary>
    /// <param name="Copied">A stripe, shown while the sound is in the clipboard.</param>
    sealed record ItemView(Label PlayIcon, UiObject Copied);

    /// <summary>The place of a sound's block: its left edge, and the depth of its top below the list's.</summary>
    readonly record struct PlSlot(int Id, int Category, float X, float Depth);

    /// <summary>Place of a category's card (Category 0: sounds without one): its column, and its depths below the list's top.</summary>
    readonly record struct PlZone(int Category, int Col, float X, float W, float Top, float HeadBottom, float Bottom);

    readonly Dictionary<int, ItemView> plItems = [];
    readonly List<PlSlot> plSlots = [];
    readonly List<PlZone> plZones = [];

    /// <summary>Left edges of the two columns.</summary>
    readonly float[] plColX = new float[2];

    /// <summary>Width of a sound's block with the gap after it.</summary>
    float plBlockW = PL_BLOCK_MAX;

    /// <summary>The shade, the window on it, and the list in the window.</summary>
    UiObject plWin, plPanel, plContent;
    ScrollView plScroll;

    /// <summary>The field for a category's new name, which gets the focus once the list has been built.</summary>
    TextField plFocusInput;

    /// <summary>
    /// Whether one of the list's own widgets has changed it, so that it is built again once no mouse button is held.
    /// </summary>
    bool plRebuild;

    void TogglePlaylistWindow()
    {
        if (DismissPlaylist()) return;
        CloseCtx();
        Silence();
        SoundPlaylist.TakeOthers();
        plWin = Cover(SettingsMenu.Panel(menu.Overlay, "plShade", SettingsMenu.VeilTint));
        plWin.Get<Image>().CatchesPointer = true;
        plWin.Add<ShadeClose>().Init(ClosePlaylistWindow);
        plPanel = SettingsMenu.Panel(plWin, "plPanel", new(0.07f, 0.09f, 0.12f, 0.99f));
        FitPlaylist();
        plPanel.Add<EatClicks>();
        Frame(plPanel);
        PlaylistBar(plPanel);
        PlaylistView(plPanel);
        RebuildPlaylist();
    }

    /// <summary>
    /// Makes the playlist's window a little smaller than the settings window, or than the screen if that is closed. Returns
    /// whether its size has changed.
    /// </summary>
    bool FitPlaylist()
    {
        bool framed = menu.Window.Lives();
        var size = framed ? menu.Window.Rect.Size - new Vector2(40) : plWin.Rect.Size - new Vector2(100);
        if (size == plPanel.Size) return false;
        Put(plPanel, MIDDLE, framed ? menu.Window.Place.X : 0, framed ? menu.Window.Place.Y : 0, size.X, size.Y);
        return true;
    }

    void PlaylistBar(UiObject panel)
    {
        void ShutAll(bool shut)
        {
            SoundPlaylist.ShutAll(shut);
            RebuildPlaylist();
        }
        var title = Text(panel, "Мой плейлист", size: 18, SettingsMenu.ACCENT, TextAlign.Left, bold: true);
        Put(title, x: 16, y: -8, w: 400, h: 30);
        float x = MathF.Ceiling(title.PreferredWidth) + 32;
        x = TopIcon(panel, x, y: -6, ICON_OPEN_ALL, "развернуть все категории", () => ShutAll(shut: false)) + PL_GAP;
        x = TopIcon(panel, x, y: -6, ICON_SHUT_ALL, "свернуть все категории", () => ShutAll(shut: true)) + PL_GAP;
        UiObject loop = null;
        loop = Put(IconButton(panel, ICON_LOOP, size: 13, () =>
        {
            plLoopAll = !plLoopAll;
            PaintSwitch(loop, plLoopAll);
            if (playing?.StartsWith(PLAYLIST, StringComparison.Ordinal) == true) Stop();
            RebuildPlaylist();
        }), x, y: -12, TOP_BUTTON, TOP_BUTTON);
        PaintSwitch(loop, plLoopAll);
        var close = Put(SettingsMenu.SmallButton(panel, "Закрыть", ClosePlaylistWindow), TOP_RIGHT, x: -14, y: -10, w: 96, h: 26);
        var add = SettingsMenu.SmallButton(panel, "Новая категория", AddPlaylistCategory);
        Put(add, TOP_RIGHT, x: -118, y: -10, w: 140, h: 26);
        CaptionOf(close).FontSize = CaptionOf(add).FontSize = 11;
    }

    void PlaylistView(UiObject panel)
    {
        var view = Panel(panel, "plView", SettingsMenu.CLEAR, stops: true);
        SettingsMenu.Fill(view, Vector2.Zero, Vector2.One, new(10, 10), new(-26, -48));
        view.Add<ClipMask>();
        plContent = SettingsMenu.Column(view, "plContent", top: 0, pad: 0);
        var bar = SettingsMenu.Panel(panel, "plBar", SettingsMenu.RAIL);
        SettingsMenu.Fill(bar, new(1, 0), Vector2.One, new(-20, 10), new(-10, -48));
        var handle = Cover(SettingsMenu.Panel(bar, "handle", SettingsMenu.THUMB));
        var scrollbar = bar.Add<Scrollbar>();
        (scrollbar.Handle, scrollbar.HidesWhenAllFits, scrollbar.Tinted) = (handle, true, false);
        plScroll = panel.Add<SmoothScroll>();
        (plScroll.Viewport, plScroll.Content, plScroll.Bar, plScroll.WheelStep) = (view, plContent, scrollbar, 30);
    }

    void ClosePlaylistWindow()
    {
        Silence();
        EndPlaylistDrag();
        plWin.DiscardNow();
        (plWin, plPanel, plContent, plScroll) = (null, null, null, null);
        playlistKnobs = plEditCat = -1;
        plRebuild = false;
    }

    /// <summary>Closes the playlist; true when it was open.</summary>
    bool DismissPlaylist()
    {
        bool open = plWin.Lives();
        if (open) ClosePlaylistWindow();
        return open;
    }

    void RebuildPlaylist()
    {
        plRebuild = false;
        if (!plContent.Lives()) return;
        foreach (var old in plContent.Children.ToArray()) old.DiscardNow();
        plItems.Clear();
        plContent.Size = plContent.Size with { Y = PlaylistFill(plContent) };
        if (!plFocusInput.Lives()) return;
        plFocusInput.Focus();
        plFocusInput.SelectAll();
        plFocusInput = null;
    }

    /// <summary>Builds all cards, each in the shorter column unless it has a column already. Returns the list's height.</summary>
    float PlaylistFill(UiObject parent)
    {
        // A window that isn't laid out yet has no width.
        const float LEAST_LIST_W = 200, USUAL_LIST_W = 900;
        // Blocks side by side in a column, where they are neither too wide nor too narrow for that.
        const int BLOCKS_A_ROW = 4;
        plSlots.Clear();
        plZones.Clear();
        var items = SoundPlaylist.Items.FindAll(i => !i.temp);
        float width = parent.Rect.W > LEAST_LIST_W ? parent.Rect.W : USUAL_LIST_W;
        float colW = Math.Max(PL_BLOCK_MIN + 2 * PL_CARD_PAD, (width - 2 * PL_X0 - PL_SPACE) / 2);
        plBlockW = Math.Clamp((colW - 2 * PL_CARD_PAD + PL_GAP) / BLOCKS_A_ROW, PL_BLOCK_MIN, PL_BLOCK_MAX);
        (plColX[0], plColX[1]) = (PL_X0, PL_X0 + colW + PL_SPACE);

        // Heights at which the columns end so far: 0 at the list's top, and negative below it.
        var colY = new float[2];
        PlaylistZone(parent, cat: null, items.FindAll(i => SoundPlaylist.FindCategory(i.cat) == null), colY, colW);
        bool placed = false;
        foreach (var cat in SoundPlaylist.Cats)
        {
            if (cat.col is not (0 or 1))
            {
                cat.col = colY[0] >= colY[1] ? 0 : 1;
                placed = true;
            }
            PlaylistZone(parent, cat, items.FindAll(i => i.cat == cat.id), colY, colW);
        }
        if (placed) SoundPlaylist.Save();
        return PL_EDGE - Math.Min(colY[0], colY[1]);
    }

    /// <summary>Adds a category's card at the end of its column; null stands for the sounds without a category.</summary>
    void PlaylistZone(UiObject parent, SoundPlaylist.Category cat, List<SoundPlaylist.Item> items, float[] colY, float colW)
    {
        const float EMPTY = PL_BLOCK_H / 2;
        int col = cat?.col ?? 0, id = cat?.id ?? 0;
        float x = plColX[col], top = colY[col] - (colY[col] < 0 ? PL_SPACE : PL_EDGE);
        var card = Panel(parent, "plCard" + id, PL_CARD, stops: false);
        Rounded(card);
        float head = PlaylistHead(parent, cat, items.Count, x, colW, top), y = head;
        int perRow = Math.Max(1, (int)((colW - 2 * PL_CARD_PAD + PL_GAP) / plBlockW));
        if (cat?.shut != true)
        {
            if (items.Count == 0) y -= EMPTY;
            foreach (var row in items.Chunk(perRow))
                y = PlaylistRow(parent, row, id, x + PL_CARD_PAD, colW - 2 * PL_CARD_PAD, y - PL_GAP);
        }
        y -= PL_CARD_PAD;
        Put(card, x, top, colW, top - y);
        plZones.Add(new(id, col, x, colW, Top: -top, HeadBottom: -head, Bottom: -y));
        colY[col] = y;
    }

    /// <summary>Adds a row of blocks, with the open knobs of one of them below it. Returns the height at which it ends.</summary>
    float PlaylistRow(UiObject parent, SoundPlaylist.Item[] row, int cat, float x, float w, float top)
    {
        for (int i = 0; i < row.Length; i++)
        {
            PlaylistBlock(parent, row[i], x + plBlockW * i, top);
            plSlots.Add(new(row[i].id, cat, x + plBlockW * i, Depth: -top));
        }
        float y = top - PL_BLOCK_H;
        return Array.Find(row, i => i.id == playlistKnobs) is { } open ? PlaylistKnobPanel(parent, open, x, w, y - PL_GAP) : y;
    }

    /// <summary>Adds a card's heading, or the field for its new name. Returns the height at which it ends.</summary>
    float PlaylistHead(UiObject parent, SoundPlaylist.Category cat, int count, float x, float w, float top)
    {
        const float MARGIN = 10, NAME_X = 26, COUNT_W = 40;
        var head = Put(Panel(parent, "plHead", PL_CARD_HEAD, stops: cat != null), x, top, w, PL_HEAD_H);
        Rounded(head);
        if (cat != null && plEditCat == cat.id)
        {
            plFocusInput = SettingsMenu.TextInput(head, cat.name, size: 13);
            Put(plFocusInput, LEFT, NAME_X, y: 0, Math.Min(w - 40, 260), h: 22);
            plFocusInput.Ended += text => FinishCategoryName(cat.id, text);
            return top - PL_HEAD_H;
        }
        var name = Text(head, cat?.name ?? "Без категорий", size: 13, SettingsMenu.ACCENT, TextAlign.Left, bold: true);
        float nameX = cat == null ? MARGIN : NAME_X;
        Shorten(name, w - nameX - COUNT_W - 8);
        float width = name.PreferredWidth + 4;
        Put(name, LEFT, nameX, y: 0, width, h: 18);
        var number = Text(head, count.ToString(CultureInfo.InvariantCulture), size: 10, SettingsMenu.MUTED, TextAlign.Left);
        Put(number, LEFT, nameX + width + 4, y: 0, COUNT_W, h: 18);
        if (cat != null) CategoryHandles(head, cat, name);
        return top - PL_HEAD_H;
    }

    void CategoryHandles(UiObject head, SoundPlaylist.Category cat, Label name)
    {
        var arrow = AddIcon(head, ICON_OPEN, size: 13, SettingsMenu.ACCENT);
        SettingsMenu.At(arrow, LEFT, MIDDLE, new(12, 0), new(18, 18));
        arrow.Object.Add<ArrowSpin>().Init("pc|" + cat.id, cat.shut);
        head.Add<HoverTint>().Init([name, arrow], SettingsMenu.ACCENT, Color.White);
        MakeClickable(head, () =>
        {
            if (plCatDragId >= 0) return;
            SoundPlaylist.ToggleCategory(cat.id);
            RebuildPlaylist();
        });
        OnRightClick(head, at => ShowCategoryMenu(cat.id, at));
        var drag = head.Add<PlaylistDrag>();
        (drag.Begin, drag.Move, drag.End) = (e => BeginCategoryDrag(cat, e), MoveCategoryDrag, EndCategoryDragAt);
    }

    void PlaylistBlock(UiObject parent, SoundPlaylist.Item it, float x, float top)
    {
        void Menu(Vector2 at) => ShowPlaylistMenu(it, at);
        void Listen() => PlayPlaylist(it);
        var block = Put(new UiObject("playlist" + it.id, parent), x, top, plBlockW - PL_GAP, PL_BLOCK_H);
        var drag = block.Add<PlaylistDrag>();
        (drag.Begin, drag.Move, drag.End) = (e => BeginPlaylistDrag(it, e), MovePlaylistDrag, EndPlaylistDragAt);

        var plate = Cover(SettingsMenu.Panel(block, "plate", Color.White));
        plate.Add<HoverPlate>().Init(Rounded(plate));
        var copied = Put(Panel(block, "buf", SettingsMenu.ACCENT, stops: false), Vector2.Zero, x: 0, y: 6, w: 2, h: 26);
        copied.Active = SoundPlaylist.Clipboard == it.id;
        var name = Put(Text(block, it.name, size: 12, SettingsMenu.TEXT, TextAlign.TopLeft), x: 36, y: -4, plBlockW - 42, h: 16);
        name.CatchesPointer = true;
        Shorten(name, plBlockW - 42);
        if (name.Text != it.name) Tip(name.Box, it.name);
        name.Object.Add<HoverBright>().Init(name);
        var length = Text(block, OneDecimal(it.dur) + " с", size: 8, SettingsMenu.MUTED, TextAlign.TopLeft);
        Put(length, x: 36, y: -21, plBlockW - 42, h: 12);
        var play = Put(IconButton(block, ICON_PLAY, size: 11, Listen), LEFT, x: 8, y: 0, w: 22, h: 22);
        NoClickSound(play);
        foreach (var part in new[] { plate, name.Box })
        {
            MakeClickable(part, Listen);
            NoClickSound(part);
        }
        foreach (var part in new[] { plate, name.Box, play }) OnRightClick(part, Menu);
        plItems[it.id] = new(CaptionOf(play), copied);
        if (playing == PlaylistKey(it) && voice.Playing) MarkItem(it.id, ICON_PAUSE, SettingsMenu.ACCENT);
    }

    void MarkItem(int id, string icon, Color ink)
    {
        if (plItems.GetValueOrDefault(id)?.PlayIcon is { } label && label.Lives()) (label.Text, label.Color) = (icon, ink);
    }

    void UnmarkItem()
    {
        if (!playing.StartsWith(PLAYLIST, StringComparison.Ordinal)) return;
        int id = Split(playing).variant;
        MarkItem(id, ICON_PLAY, SettingsMenu.TEXT);
    }

    /// <summary>Adds a sound's knobs. Returns the height at which they end.</summary>
    float PlaylistKnobPanel(UiObject parent, SoundPlaylist.Item it, float x, float w, float y)
    {
        var panel = Put(SettingsMenu.Panel(parent, "knobs", new(0.06f, 0.08f, 0.1f, 0.9f)), x, y, w, KNOBS_H);
        Frame(panel);
        string title = $"Звучание — «{it.name}»" + (plLoopAll ? LOOP_NOTE : "");
        Put(Text(panel, title, size: 12, SettingsMenu.ACCENT, TextAlign.Left), x: 10, y: -4, w: 560, h: 20);
        KnobTool(panel, ICON_ZERO, "обнулить ручки", () => AskPlaylistKnobsZero(it), slot: 0);
        KnobGrid(panel, w, PlaylistKey(it), plLoopAll, (i, value) => TurnPlaylistKnob(it, i, value));
        PaintKnobs(PlaylistKey(it));
        return y - KNOBS_H - 6;
    }
}
