namespace Tarnwel;

/// <summary>
/// The music player in the settings window: the packs of tracks, which are its albums, at the left, and beside them the one that
/// is open. It is built with the page; what changes afterwards is painted by <see cref="MusicBoardLive"/>.
/// </summary>
public static partial class MusicBoard
{
    const string WHY = "звук и музыка живут весь запуск";

    /// <summary>The board's least and greatest width.</summary>
    const float MIN_W = 680, MAX_W = 980;

    /// <summary>Width that the board leaves free beside it.</summary>
    const float BESIDE = 36;

    /// <summary>Pixels: height of the head and of the strip below it, and width of the column of packs.</summary>
    const float HEAD_H = 104, STRIP_H = 42, SIDE_W = 214;

    /// <summary>Room between the board's edge and what is on it.</summary>
    const float PAD = 18;

    /// <summary>The y at which the packs and the album begin; below 0, as y is counted up from the board's upper edge.</summary>
    const float BODY_Y = -HEAD_H - STRIP_H;

    /// <summary>Id of the pack that is shown; null to show that of the playing track.</summary>
    [Lasting(WHY)] static string picked;

    /// <summary>Whether the list will scroll to the playing track.</summary>
    [Lasting(WHY)] static bool wantJump;

    /// <summary>The page's y, below 0, at which the playing track's row begins; NaN if it isn't listed.</summary>
    [Lasting(WHY)] static float jumpY = float.NaN;

    /// <summary>What has been typed for each pack that is being edited. The page may be rebuilt in the middle of a word.</summary>
    [Lasting(WHY)] static readonly Dictionary<string, Draft> editing = [];

    /// <summary>Packs whose description is shown whole.</summary>
    [Lasting(WHY)] static readonly HashSet<string> unfolded = [];

    /// <summary>Called when the page is opened: it then shows the playing track.</summary>
    public static void Entering() => (picked, wantJump) = (null, true);

    /// <summary>Builds the board below y; returns the y below the board.</summary>
    public static float Build(SettingsMenu window, UiObject parent, float y)
    {
        MusicLibrary.Ensure();
        if (MusicLibrary.Packs.Length == 0) return y;
        var pack = PickedPack();
        float w = Math.Clamp(parent.Rect.W - BESIDE, MIN_W, MAX_W);
        var board = Box(parent, "player", PAPER, radius: 12);
        var live = board.Add<MusicBoardLive>();

        Head(window, board, live, w);
        Rule(board, x: 0, -HEAD_H, w);
        Switches(window, board, live);
        Rule(board, x: 0, BODY_Y, w);
        float packsEnd = PackCards(window, board, live, pack), albumEnd = Album(window, board, live, pack, w);
        float tracksEnd = Tracks(window, board, live, pack, albumEnd, w);

        float top = y - 10, height = PAD - Math.Min(packsEnd, tracksEnd);
        int playing = Array.IndexOf(pack.Tracks, Current());
        jumpY = wantJump && playing >= 0 ? top + RowTop(albumEnd, playing) : float.NaN;
        Place(Panel(board, "split", LINE), SIDE_W, BODY_Y, w: 1, height + BODY_Y);
        Place(board, x: 12, top, w, height);
        live.Paint();
        return top - height - 14;
    }

    /// <summary>Returns whether the list must scroll, and to which y of the page. Returns true only once.</summary>
    public static bool TakeJump(out float y)
    {
        y = jumpY;
        bool jump = wantJump && !float.IsNaN(y);
        (wantJump, jumpY) = (false, float.NaN);
        return jump;
    }

    /// <summary>The track that is heard or paused; null between two tracks.</summary>
    internal static MusicLibrary.Track Current()
    {
        int index = Soundtrack.NowPlaying;
        return index >= 0 && index < MusicLibrary.All.Count ? MusicLibrary.All[index] : null;
    }

    internal static MusicLibrary.Pack PickedPack()
    {
        picked ??= Current()?.Pack?.Id;
        foreach (var pack in MusicLibrary.Packs)
            if (pack.Id == picked) return pack;
        picked = MusicLibrary.Packs[0].Id;
        return MusicLibrary.Packs[0];
    }

    /// <summary>Changes the rounds of a track's loop, also while it plays. With 0 only its full version plays.</summary>
    static void StepRounds(MusicLibrary.Track t, int by)
    {
        if (t is not { HasLoop: true }) return;
        int rounds = Math.Clamp(t.Rounds + by, 0, MusicLibrary.Track.MaxRounds);
        if (rounds == t.Rounds) return;
        t.Rounds = rounds;
        MusicLibrary.Save();
        if (t == Current()) Soundtrack.ReplanCurrent();
    }

    /// <summary>Marks a track as liked (1) or disliked (−1); a mark that it has already is taken away.</summary>
    static void Mark(MusicLibrary.Track t, int mark)
    {
        if (t == null) return;
        t.Mark = t.Mark == mark ? 0 : mark;
        MusicLibrary.Save();
    }

    /// <summary>Takes a track out of the queue, or puts it back.</summary>
    static void ToggleQueued(MusicLibrary.Track t)
    {
        if (t == null) return;
        t.On = !t.On;
        MusicLibrary.Save();
    }
}
