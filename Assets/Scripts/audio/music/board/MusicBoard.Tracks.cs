namespace Tarnwel;

// The tracks of the album.
public static partial class MusicBoard
{
    const float LIST_X = SIDE_W + 8;

    /// <summary>Height of a row, and the distance from one row's top to the next.</summary>
    const float ROW_H = 32, ROW_STEP = 34;

    /// <summary>
    /// Distance of each column from a row's right side. Middles of buttons: rounds of the loop, like, dislike, whether the track is
    /// in the queue. Left edges of texts: the track's length, and the parts that it has, an intro and a loop.
    /// </summary>
    const float C_LOOP = 196, C_LIKE = 162, C_DISLIKE = 128, C_POWER = 94, C_TIME = 60, C_PARTS = 336;

    /// <summary>Returns the y of a row's upper edge. Above row 0 the list has a line of headings.</summary>
    static float RowTop(float list, int row) => list - ROW_STEP * (row + 1);

    /// <summary>Adds the list of tracks; returns the y below the last row.</summary>
    static float Tracks(SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Pack pack, float y, float w)
    {
        float width = w - SIDE_W - 16;
        Rule(board, LIST_X, y, width);
        Caption(board, "#", size: 11, MUTED, LIST_X + 12, y - 18, w: 20, h: 16);
        Caption(board, "Название", size: 11, MUTED, LIST_X + 44, y - 18, w: 200, h: 16);
        Caption(board, "Части", size: 11, MUTED, LIST_X + width - C_PARTS, y - 18, w: 90, h: 16);
        for (int i = 0; i < pack.Tracks.Length; i++) TrackRow(window, board, live, pack.Tracks[i], i, RowTop(y, i), width);
        return RowTop(y, pack.Tracks.Length);
    }

    /// <param name="i">The track's place in its album, from 0.</param>
    /// <param name="y">The row's upper edge.</param>
    static void TrackRow(
        SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Track track, int i, float y, float w)
    {
        const float CY = -ROW_H / 2, SIDE = 28;
        int index = MusicLibrary.All.IndexOf(track);
        var box = Box(board, "track", CLEAR, radius: 8);
        Place(box, LIST_X, y, w, ROW_H);
        var row = new MusicBoardLive.Row
        {
            Index = index, Track = track, Body = box.Get<Image>(),
            Feel = Clickable(box, window, tip: null, () => Soundtrack.PlayTrack(index), paintSelf: false),
            WaveSize = new(w - C_PARTS - 12, ROW_H - 6),
        };

        var wave = new UiObject("wave", box);
        Place(wave, x: 0, y: -3, row.WaveSize.X, row.WaveSize.Y);
        row.Wave = wave.Add<RawImage>();
        (row.Wave.Color, row.Wave.CatchesPointer) = (ROW_WAVE, false);

        row.Number = Caption(box, $"{i + 1}", size: 12, MUTED, x: 12, CY, w: 24, h: 18);
        row.Now = Glyph(box, I_NOW, size: 15, BLUE, x: 20, CY, w: 22, h: 20);
        row.Title = Title(box, track.Title, ListPx, IVORY, x: 44, CY, w - C_PARTS - 56, ROW_H);
        var shadow = row.Title.Object.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (Color.Black.WithAlpha(0.9f), new(1, -1));
        string parts = !track.HasLoop ? "целиком" : string.IsNullOrEmpty(track.Intro) ? "петля" : "вступление + петля";
        Caption(box, parts, size: 11, MUTED, w - C_PARTS, CY, w: 132, h: 16);

        void Like() => Mark(track, mark: 1);
        void Dislike() => Mark(track, mark: -1);
        void FlipPower() => ToggleQueued(track);
        void MoreRounds() => StepRounds(track, by: 1);
        void FewerRounds() => StepRounds(track, by: -1);
        if (track.HasLoop)
        {
            const string TIP = "кругов петли: левая — больше, правая — меньше";
            row.Loop = Icon(window, box, I_LOOP, size: 14, TIP, MoreRounds, w - C_LOOP, CY, SIDE, right: FewerRounds);
            row.Rounds = Caption((UiObject)row.Loop.Object.Parent, "", size: 9, OFF, x: 15, cy: -3, w: 12, h: 11);
        }
        row.Like = Icon(window, box, I_LIKE, size: 14, "лайк", Like, w - C_LIKE, CY, SIDE, LIKE_FILL);
        row.Dislike = Icon(window, box, I_DISLIKE, size: 14, "дизлайк", Dislike, w - C_DISLIKE, CY, SIDE, DISLIKE_FILL);
        row.Power = Icon(window, box, I_POWER, size: 13, "в очереди", FlipPower, w - C_POWER, CY, SIDE, ring: true);
        row.Length = Caption(box, "", size: 12, MUTED, w - C_TIME, CY, w: 48, h: 18, TextAlign.Right);
        live.Tracks.Add(row);
    }
}
