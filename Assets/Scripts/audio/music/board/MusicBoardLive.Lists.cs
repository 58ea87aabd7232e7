using static Tarnwel.MusicBoard;

namespace Tarnwel;

public sealed partial class MusicBoardLive
{
    /// <summary>The card of an album, which is called a pack in the code.</summary>
    /// <param name="Shown">Whether its tracks are listed beside the cards.</param>
    /// <param name="State">Tells how many tracks the album has, and how many of them are in the queue.</param>
    /// <param name="Now">Mark of the album that plays.</param>
    /// <param name="Power">Button that shows and switches whether the album is on.</param>
    internal sealed record PackCard(
        MusicLibrary.Pack Pack, Image Body, RowFeel Feel, bool Shown, Label Name, Label State, Label Now, Label Power);

    internal sealed class Row
    {
        /// <summary>The track's number in the library.</summary>
        public int Index;
        public MusicLibrary.Track Track;
        public Image Body;
        public RowFeel Feel;

        /// <summary>Now: marks the track that plays, instead of its number. Power: whether it is in the queue.</summary>
        public Label Number, Now, Title, Like, Dislike, Power, Length;

        /// <summary>The loop's button and its number of rounds; null for a track without a loop.</summary>
        public Label Loop, Rounds;
        public RawImage Wave;
        public Vector2 WaveSize;

        /// <summary>The rounds and the scale for which the waveform was drawn; null before that.</summary>
        public (int Rounds, float Scale)? Drawn;
    }

    internal readonly List<PackCard> Packs = [];
    internal readonly List<Row> Tracks = [];

    void PaintPacks()
    {
        foreach (var card in Packs)
        {
            bool plays = cur != null && card.Pack == cur.Pack;
            card.Body.Color = card.Feel.Over_(card.Shown ? PICKED : CLEAR);
            PaintPower(card.Power, known: true, card.Pack.On);
            card.State.Text = StateOf(card.Pack);
            if (card.Shown && About != null) ShowFitting(About, MusicBoard.About(card.Pack), ref aboutNow);
            card.Now.Enabled = plays;
            card.Now.Color = BLUE.WithAlpha(glow);
            // The name moves to the right to make room for the mark.
            card.Name.Box.OffsetMin = card.Name.Box.OffsetMin with { X = plays ? 30 : 10 };
        }
    }

    void PaintTracks()
    {
        foreach (var row in Tracks) Paint(row);
    }

    void Paint(Row row)
    {
        var track = row.Track;
        bool now = cur != null && Soundtrack.NowPlaying == row.Index;
        if (row.Drawn != (track.Rounds, scale))
        {
            row.Drawn = (track.Rounds, scale);
            Show(row.Wave, RowWave(track, row.WaveSize, scale));
            row.Length.Text = Clock(PlayLength(track));
        }
        row.Body.Color = row.Feel.Over_(now ? ROW_NOW : CLEAR);
        (row.Number.Enabled, row.Now.Enabled) = (!now, now);
        row.Now.Color = BLUE.WithAlpha(glow);
        (row.Title.BestFitMax, row.Title.Bold) = (ListPx, now);
        row.Title.Color = now ? BLUE : track.Active ? IVORY : OFF;
        if (row.Loop != null)
        {
            row.Loop.Color = row.Rounds.Color = track.Loops ? BLUE : OFF;
            row.Rounds.Text = track.Loops ? TextPool.Of($"{track.Rounds}") : "";
        }
        PaintMark(row.Like, track.Mark >= 1, GOOD, DIM);
        PaintMark(row.Dislike, track.Mark < 0, BAD, DIM);
        PaintPower(row.Power, track.Pack.On, track.On);
    }
}
