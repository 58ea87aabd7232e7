namespace Tarnwel;

// Which track comes next, and which have been played.
public sealed partial class Soundtrack
{
    /// <summary>Maximum number of tracks in the history.</summary>
    const int HISTORY = 100;

    [Lasting(Because.PROGRAM)] static readonly List<int> history = [];

    /// <summary>Place in the history of the track that is heard, or was heard last; −1 before the first.</summary>
    [Lasting(Because.PROGRAM)] static int cursor = -1;

    /// <summary>Shuffled tracks that are still to be played.</summary>
    readonly List<int> deck = [];

    /// <summary>
    /// Track that begins as soon as the present one has faded out: one that the listener picked, or whatever "next" has drawn; −1
    /// for none.
    /// </summary>
    int forced = -1;

    /// <summary>That track's place in the history, if it is taken from there; otherwise −1.</summary>
    int forcedAt = -1;

    /// <summary>
    /// Whether the listener asked for the track planned last although it is switched off. It then plays to its end.
    /// </summary>
    bool offButAsked;

    /// <summary>
    /// Track that was chosen last; −1 for none. It outlives the world, so that the next one doesn't begin with the same track.
    /// </summary>
    [Lasting(Because.PROGRAM)] static int lastTrack = -1;

    /// <summary>Place in the history of the track that was chosen last; −1 if it wasn't taken from there.</summary>
    int drawnAt = -1;

    /// <summary>
    /// The track that comes next, if that is settled, and its place in the history: one that waits until the present one has faded
    /// out, or one that is planned but not heard yet. Each is −1 if there is none.
    /// </summary>
    (int Track, int At) Coming => forced >= 0 ? (forced, forcedAt) : IsSet(titleAt) ? (titleTrack, titleHist) : (-1, -1);

    static bool Exists(int track) => track >= 0 && track < TrackCount;

    static bool InRotation(int track) => MusicLibrary.TrackOn(track) && MusicClips.Has(track);

    /// <summary>Whether a track may be played. While the game is paused, that includes tracks that are switched off.</summary>
    static bool Playable(int track) => Exists(track) && MusicClips.Has(track) && (MusicLibrary.TrackOn(track) || GamePaused);

    static bool AnyInRotation() => NextInOrder(-1) >= 0;

    /// <summary>
    /// Chooses the next track: the one that the listener wants, else the one that followed in the history, else a new one; −1 if
    /// there is none.
    /// </summary>
    /// <param name="after">Place in the history after which a track is looked for.</param>
    int ChooseTrack(int after)
    {
        int track = forced;
        drawnAt = forced >= 0 ? forcedAt : history.FindIndex(Math.Clamp(after + 1, 0, history.Count), Playable);
        forced = forcedAt = -1;
        if (track < 0) track = drawnAt >= 0 ? history[drawnAt] : MusicLibrary.Shuffle ? NextFromDeck() : NextInOrder(lastTrack);
        if (track < 0) return track;
        lastTrack = track;
        // One that the listener picked may still be in the deck, and would soon come again.
        deck.Remove(track);
        return track;
    }

    static int NextInOrder(int after)
    {
        for (int step = 1; step <= TrackCount; step++)
            if (InRotation((after + step) % TrackCount)) return (after + step) % TrackCount;
        return -1;
    }

    int NextFromDeck()
    {
        for (int pass = 0; pass < 2; pass++)
        {
            if (deck.Count == 0) Shuffle();
            while (deck.Count > 0)
            {
                int track = deck[0];
                deck.RemoveAt(0);
                if (InRotation(track)) return track;
            }
        }
        return -1;
    }

    void Shuffle()
    {
        for (int track = 0; track < TrackCount; track++)
            if (InRotation(track)) deck.Add(track);
        SharedRandom.Shuffle(deck);
        // The new deck doesn't begin with the track that was chosen last.
        if (deck.Count >= 2 && deck[0] == lastTrack) (deck[0], deck[1]) = (deck[1], deck[0]);
    }

    /// <summary>Notes in the history which track is heard now.</summary>
    /// <param name="at">The track's place, if it was taken from the history; otherwise −1.</param>
    static void Remember(int track, int at)
    {
        bool Holds(int place) => place >= 0 && place < history.Count && history[place] == track;
        if (Holds(at)) cursor = at;
        if (Holds(cursor)) return;
        history.RemoveRange(cursor + 1, history.Count - cursor - 1);
        history.Add(track);
        if (history.Count > HISTORY) history.RemoveAt(0);
        cursor = history.Count - 1;
    }
}
