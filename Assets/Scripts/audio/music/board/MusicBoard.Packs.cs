namespace Tarnwel;

// The albums (packs of music): their cards at the left, and the head of the one that is open.
public static partial class MusicBoard
{
    /// <summary>Height of a pack's card, and the distance from one card's top to the next.</summary>
    const float CARD_H = 48, CARD_STEP = 52;

    /// <summary>Width and height of the album's cover.</summary>
    const float COVER = 96;

    /// <summary>Distance from the cover's top down to the album's description.</summary>
    const float DESCRIPTION_DOWN = 54;

    /// <summary>The x at which the album's texts begin, and how much narrower than the board their lines are.</summary>
    const float TEXT_X = 344, TEXT_FREE = 400;

    /// <summary>The texts of a pack as they stand in the fields.</summary>
    sealed class Draft(MusicLibrary.Pack pack)
    {
        public string Name = pack.Name, Author = pack.Author, Description = pack.Description;
    }

    /// <summary>Adds the packs' cards; returns the y below the last one.</summary>
    static float PackCards(SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Pack shown)
    {
        Caption(board, "Альбомы", size: 11, MUTED, PAD, BODY_Y - 22, w: 160, h: 16);
        float y = BODY_Y - 38;
        foreach (var pack in MusicLibrary.Packs)
        {
            PackCard(window, board, live, pack, pack == shown, y);
            y -= CARD_STEP;
        }
        return y;
    }

    static void PackCard(SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Pack pack, bool shown, float y)
    {
        var card = Box(board, "album", CLEAR, radius: 8);
        Place(card, x: 8, y, w: 198, CARD_H);
        var feel = Clickable(card, window, tip: null, () =>
        {
            picked = pack.Id;
            window.MusicRebuild();
        }, paintSelf: false);
        // MARK_W: room for the mark that stands in front of the name while the album plays.
        const float NAME_W = 144, MARK_W = 20;
        var name = Caption(card, "", size: 13, pack.On ? IVORY : OFF, x: 10, cy: -16, NAME_W, h: 18);
        ForgeUi.Ellipsize(name, pack.Name, NAME_W - MARK_W);
        var now = Glyph(card, I_NOW, size: 13, BLUE, x: 8, cy: -16, w: 18, h: 18);
        var state = Caption(card, "", size: 11, MUTED, x: 10, cy: -34, w: 144, h: 16);
        var power = Icon(window, card, I_POWER, size: 12, pack.On ? "выключить альбом" : "включить альбом", () =>
        {
            pack.On = !pack.On;
            MusicLibrary.Save();
            window.MusicRebuild();
        }, cx: 176, cy: -24, side: 28, ring: true);
        live.Packs.Add(new(pack, card.Get<Image>(), feel, shown, name, state, now, power));
    }

    /// <summary>Tells in words how many tracks a pack has.</summary>
    static string Count(MusicLibrary.Pack pack) =>
        TextPool.Of($"{pack.Tracks.Length} {ForgeUi.Plural(pack.Tracks.Length, "трек", "трека", "треков")}");

    /// <summary>Tells in words how many tracks of a pack are in the queue.</summary>
    static string Queued(MusicLibrary.Pack pack) => TextPool.Of($"{pack.Tracks.Count(static track => track.Active)} в очереди");

    /// <summary>Returns the line below a pack's name on its card.</summary>
    internal static string StateOf(MusicLibrary.Pack pack) =>
        TextPool.Of($"{Count(pack)} · {(pack.On ? Queued(pack) : "выключен")}");

    /// <summary>Returns the line below the name of the open album.</summary>
    internal static string About(MusicLibrary.Pack pack)
    {
        string author = string.IsNullOrEmpty(pack.Author) ? "" : TextPool.Of($"{pack.Author}  ·  ");
        return TextPool.Of($"{author}{Count(pack)}  ·  {Queued(pack)}");
    }

    /// <summary>Adds the head of the open album; returns the y below it.</summary>
    static float Album(SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Pack pack, float w)
    {
        const float TOP = BODY_Y - PAD;
        Cover(board, pack, TOP);
        if (editing.TryGetValue(pack.Id, out var draft)) return EditedAlbum(window, board, pack, draft, w, TOP);

        Icon(window, board, I_EDIT, size: 14, "править", () =>
        {
            editing[pack.Id] = new(pack);
            window.MusicRebuild();
        }, w - 32, TOP - 14, side: 30).Color = MUTED;
        Title(board, pack.Name, size: 24, IVORY, TEXT_X, TOP - 14, w - TEXT_FREE, h: 30);
        live.About = Caption(board, "", size: 12, MUTED, TEXT_X, TOP - 40, w - TEXT_FREE, h: 18);
        return Math.Min(TOP - COVER, Description(window, board, pack, TOP - DESCRIPTION_DOWN, w - TEXT_FREE)) - 14;
    }

    static void Cover(UiObject board, MusicLibrary.Pack pack, float top)
    {
        var frame = Box(board, "cover", new(0.11f, 0.16f, 0.2f), radius: 8);
        Place(frame, SIDE_W + PAD, top, COVER, COVER);
        if (Assets.Load<Texture>($"Music/{pack.Id}/cover") is not { } picture)
        {
            SettingsMenu.Glyph(frame, I_DISC, size: 40, BLUE).Box.Stretch();
            return;
        }
        frame.Add<ShapeMask>();
        var art = new UiObject("art", frame);
        art.Stretch();
        var image = art.Add<RawImage>();
        (image.Texture, image.CatchesPointer) = (picture, false);
        // Shows the middle square of the picture.
        float aspect = picture.Width / (float)Math.Max(picture.Height, 1);
        image.ShownPart = aspect >= 1 ? new((1 - 1 / aspect) / 2, 0, 1 / aspect, 1) : new(0, (1 - aspect) / 2, 1, aspect);
    }

    static float EditedAlbum(SettingsMenu window, UiObject board, MusicLibrary.Pack pack, Draft draft, float w, float top)
    {
        float width = w - TEXT_FREE;
        Field(board, draft.Name, TEXT_X, top, width, h: 26).Changed += text => draft.Name = text;
        Field(board, draft.Author, TEXT_X, top - 32, width, h: 26).Changed += text => draft.Author = text;
        Field(board, draft.Description, TEXT_X, top - 64, width, h: 120, lines: true).Changed += text => draft.Description = text;
        Icon(window, board, I_DONE, size: 14, "готово", () =>
        {
            if (!string.IsNullOrWhiteSpace(draft.Name)) pack.Name = draft.Name;
            (pack.Author, pack.Description) = (draft.Author, draft.Description);
            MusicLibrary.Save();
            editing.Remove(pack.Id);
            window.MusicRebuild();
        }, w - 32, top - 14, side: 30).Color = MUTED;
        return top - 198;
    }

    /// <summary>
    /// Adds an album's description. Folded, it ends level with the cover; a click shows all of it. Returns the y below it.
    /// </summary>
    static float Description(SettingsMenu window, UiObject board, MusicLibrary.Pack pack, float y, float w)
    {
        const float FOLDED_H = COVER - DESCRIPTION_DOWN;
        string all = (pack.Description ?? "").Replace("\r", ""), plain = all;
        var text = SettingsMenu.PlainText(board, "", 12, SOFT, TextAlign.TopLeft);
        (text.Wraps, text.CatchesPointer) = (true, true);
        bool whole = unfolded.Contains(pack.Id), cut = false;
        if (!whole) plain = Fit(text, all, w, FOLDED_H, out cut);
        var links = new List<Link>();
        text.Text = Linkify(plain, links, all);
        float height = whole ? text.HeightOf(text.Text, w) + 4 : FOLDED_H;
        Place(text.Box, TEXT_X, y, w, height);

        var clicks = text.Object.Add<LinkText>();
        clicks.Init(text, links);
        if (!whole && !cut) return y - height;
        text.Object.Add<HoverTip>().Init(whole ? "свернуть" : "развернуть", window.Hint);
        clicks.OnMiss = () =>
        {
            if (!unfolded.Remove(pack.Id)) unfolded.Add(pack.Id);
            window.MusicRebuild();
        };
        return y - height;
    }
}
