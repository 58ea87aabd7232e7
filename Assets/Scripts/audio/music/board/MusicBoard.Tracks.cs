namespace Tarnwel;

// The tracks of the album.
public static partial class MusicBoard
{
    /// <summary>The x at which the list begins.</summary>
    const float LIST_X = SIDE_W + 8;

    /// <summary>Height of a row, and the distance from one row's top to the next.</summary>
    const float ROW_H = 32, ROW_STEP = 34;

    /// <summary>
    /// Distance of each column from a row's right side: four buttons, the track's length, and the list of its parts.
    /// </summary>
    const float C_LOOP = 196, C_LIKE = 162, C_DISLIKE = 128, C_POWER = 94, C_TIME = 50, C_PARTS = 336;

    static float RowTop(float list, int row) => list - ROW_STEP * (row + 1);

    /// <summary>Adds the list of tracks; returns the y below the last row.</summary>
    static float Tracks(SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Pack pack, float y, float w)
    {
        float width = w - SIDE_W - 16;
        Rule(board, LIST_X, y, width);
        Caption(board, "#", 11, MUTED, LIST_X + 12, y - 18, 20, 16);
        Caption(board, "Название", 11, MUTED, LIST_X + 44, y - 18, 200, 16);
        Caption(board, "Части", 11, MUTED, LIST_X + width - C_PARTS, y - 18, 90, 16);
        for (int i = 0; i < pack.Tracks.Length; i++) TrackRow(window, board, live, pack.Tracks[i], i, RowTop(y, i), width);
        return RowTop(y, pack.Tracks.Length);
    }

    static void TrackRow(
        SettingsMenu window, UiObject board, MusicBoardLive live, MusicLibrary.Track track, int i, float y, float w)
    {
        const float CY = -ROW_H / 2;
        int index = MusicLibrary.All.IndexOf(track);
        var box = Box(board, "track", CLEAR, 8);
        Place(box, LIST_X, y, w, ROW_H);
        var row = new MusicBoardLive.Row
        {
            Index = index, Track = track, Body = box.Get<Image>(),
            Feel = Clickable(box, window, tip: null, () => Soundtrack.PlayTrack(index), self: false),
            WaveSize = new(w - C_PARTS - 12, ROW_H - 6),
        };

        var wave = new UiObject("wave", box);
        Place(wave, 0, -3, row.WaveSize.X, row.WaveSize.Y);
        row.Wave = wave.Add<RawImage>();
        (row.Wave.Color, row.Wave.CatchesPointer) = (ROW_WAVE, false);

        row.Number = Caption(box, $"{i + 1}", 12, MUTED, 12, CY, 24, 18);
        row.Now = Glyph(box, I_NOW, 15, BLUE, 20, CY, 22, 20);
        row.Title = Title(box, track.Title, ListPx, IVORY, 44, CY, w - C_PARTS - 56, ROW_H);
        var shadow = row.Title.Object.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (Color.Black.WithAlpha(0.9f), new(1, -1));
        string parts = !track.HasLoop ? "целиком" : string.IsNullOrEmpty(track.Intro) ? "петля" : "вступление + петля";
        Caption(box, parts, 11, MUTED, w - C_PARTS, CY, 132, 16);

        if (track.HasLoop)
        {
            row.Loop = Icon(window, box, I_LOOP, 14, "кругов петли: левая — больше, правая — меньше",
                () => StepRounds(track, 1), w - C_LOOP, CY, 28, right: () => StepRounds(track, -1));
            row.Rounds = Caption((UiObject)row.Loop.Object.Parent, "", 9, OFF, 15, -3, 12, 11);
        }
        row.Like = Icon(window, box, I_LIKE, 14, "лайк", () => Mark(track, 1), w - C_LIKE, CY, 28, LIKE_FILL);
        row.Dislike = Icon(window, box, I_DISLIKE, 14, "дизлайк", () => Mark(track, -1), w - C_DISLIKE, CY, 28, DISLIKE_FILL);
        row.Power = Icon(window, box, I_POWER, 13, "в очереди", () => FlipQueue(track), w - C_POWER, CY, 28, ring: true);
        row.Length = Caption(box, "", 12, MUTED, w - C_TIME - 10, CY, 48, 18, TextAlign.Right);
        live.Tracks.Add(row);
    }
}
