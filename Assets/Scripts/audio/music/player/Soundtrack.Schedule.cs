namespace Tarnwel;

// Which clips a track is made of, and when each of them starts. All moments are seconds on Audio.Clock, or UNSET.
public sealed partial class Soundtrack
{
    /// <summary>Share of a track's last segment that the fade at its end takes at most.</summary>
    const double FADE_SHARE = 0.6;

    /// <summary>Seconds that a voice is given to get ready when its segment is due at once.</summary>
    const double SHORT_LEAD = 0.12;

    /// <summary>One clip in a track.</summary>
    /// <param name="Last">Whether the track ends with it.</param>
    /// <param name="Fade">Whether it fades out.</param>
    /// <param name="Start">Seconds after the track's start.</param>
    readonly record struct Seg(AudioClip Clip, bool Last, bool Fade, double Start)
    {
        public double Length => (double)Clip.Frames / Clip.Rate;
        public double End => Start + Length;
    }

    readonly AudioSource[] voices = new AudioSource[2];

    /// <summary>For each voice, the moment at which its clip starts, and the second of the clip from which it plays.</summary>
    readonly double[] starts = [UNSET, UNSET], offsets = new double[2];

    /// <summary>Segments that no voice has yet.</summary>
    readonly Queue<(Seg Seg, double Offset)> plan = new();

    /// <summary>Index of the voice that takes the next segment.</summary>
    int voice;

    /// <summary>When the next segment is due: at the end of the one before, or GAP seconds later if that ends a track.</summary>
    double nextAt = UNSET;

    /// <summary>Index of the track planned last, which may not be heard yet; −1 for none. NowPlaying is the one that is heard.</summary>
    int playing = -1;

    /// <summary>The planned track's segments, and its length in seconds.</summary>
    List<Seg> pendingSegs = [];
    double pendingLength;

    /// <summary>
    /// titleAt: when the planned track starts. titleTrack: its index. titleHist: its place in the history; −1 if it wasn't taken
    /// from there.
    /// </summary>
    double titleAt = UNSET;
    int titleTrack = -1, titleHist = -1;

    /// <summary>Segments of the track that is heard.</summary>
    List<Seg> curSegs = [];

    /// <summary>Length in seconds of the track that is heard, and when it started.</summary>
    double trackLength, trackStart = UNSET;

    /// <summary>When the track ends (infinity until its last segment has a voice), and when its fade-out begins and ends.</summary>
    double playEndAt = double.PositiveInfinity, fadeStart = UNSET, fadeEnd = UNSET;

    /// <summary>Whether a clip of the track that is heard, or else of the one planned last, couldn't be read.</summary>
    bool Unreadable => (NowPlaying >= 0 ? curSegs : pendingSegs).Exists(static seg => seg.Clip.State == ClipState.Failed);

    /// <summary>Returns the segments of a track; none if its full version is missing.</summary>
    static List<Seg> SegmentsOf(MusicLibrary.Track track)
    {
        var segs = new List<Seg>();
        void Add(AudioClip clip, bool last = false, bool fade = false) => segs.Add(new(clip, last, fade, LengthOf(segs)));

        if (MusicClips.Load(track.PathOf(track.Single)) is not { } single) return segs;
        var loop = track.Loops ? MusicClips.Load(track.PathOf(track.Loop)) : null;
        if (loop != null)
        {
            if (MusicClips.Load(track.PathOf(track.Intro)) is { } intro) Add(intro);
            // The loop is heard Rounds times in any case. Where no full version follows, the last round is added below.
            for (int round = track.EndsWithSingle ? 0 : 1; round < track.Rounds; round++) Add(loop);
        }
        bool fades = loop != null && !track.EndsWithSingle;
        Add(fades ? loop : single, last: true, fades);
        return segs;
    }

    static double LengthOf(List<Seg> segs) => segs.Count == 0 ? 0 : segs[^1].End;

    /// <summary>Chooses the next track and puts its segments into the plan.</summary>
    void PlanTrack()
    {
        bool asked = forced >= 0;
        int track = ChooseTrack(cursor);
        offButAsked = asked && !MusicLibrary.TrackOn(track);
        if (track < 0 || SegmentsOf(MusicLibrary.All[track]) is not [_, ..] segs) return;
        (playing, titleTrack, titleHist, titleAt) = (track, track, drawnAt, nextAt);
        (pendingSegs, pendingLength) = (segs, LengthOf(segs));
        // The track before has ended by now.
        NowPlaying = -1;
        ForgetEnd();
        foreach (var seg in segs) plan.Enqueue((seg, 0));
    }

    /// <summary>Hands the next segment to the free voice, which starts it when it is due.</summary>
    void QueueNext()
    {
        // After a long stall, such as a flight's loading, the segment's moment has gone by: all that follows comes later too.
        if (nextAt < Audio.Clock) Postpone(Audio.Clock + SHORT_LEAD - nextAt);
        if (plan.Count == 0) PlanTrack();
        if (!plan.TryDequeue(out var next)) return;

        var (seg, offset) = next;
        (starts[voice], offsets[voice], deferred[voice]) = (nextAt, offset, false);
        voices[voice].Clip = seg.Clip;
        voices[voice].PlayAt(nextAt, offset);
        voice = 1 - voice;

        double span = seg.Length - offset;
        nextAt += span;
        if (seg.Fade) (fadeStart, fadeEnd) = (nextAt - Math.Min(FADE_OUT, FADE_SHARE * span), nextAt);
        if (seg.Last) (playEndAt, nextAt) = (nextAt, nextAt + GAP);
    }

    /// <summary>Puts off all that is still to come, and counts the heard track's time as if it had begun later.</summary>
    void Postpone(double seconds)
    {
        (nextAt, titleAt, trackStart) = (nextAt + seconds, titleAt + seconds, trackStart + seconds);
        (fadeStart, fadeEnd, playEndAt) = (fadeStart + seconds, fadeEnd + seconds, playEndAt + seconds);
    }

    void ForgetEnd() => (playEndAt, fadeStart, fadeEnd) = (double.PositiveInfinity, UNSET, UNSET);

    void StopVoices()
    {
        foreach (var source in voices) source.Stop();
        Array.Fill(starts, UNSET);
        Array.Clear(deferred);
        plan.Clear();
        ForgetEnd();
    }

    void Silence()
    {
        StopVoices();
        playing = NowPlaying = -1;
        nextAt = titleAt = trackStart = UNSET;
    }
}
