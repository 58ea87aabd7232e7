namespace Tarnwel;

// Pausing the music, and going to another place in a track.
public sealed partial class Soundtrack
{
    /// <summary>Minimum seconds of the track, and of its segment, that are still to come after a seek.</summary>
    const double TRACK_LEFT = 0.6, SEGMENT_LEFT = 0.1;

    /// <summary>
    /// For each voice, whether the music was paused before its start, so that the start has to be scheduled again.
    /// </summary>
    readonly bool[] deferred = new bool[2];

    /// <summary>Whether the music stands still.</summary>
    bool held;

    /// <summary>Audio.Clock at which it was paused. After a seek in the pause: at which it would have started.</summary>
    double heldAt = UNSET;

    bool CanSeek => NowPlaying >= 0 && curSegs.Count > 0 && IsOn;

    /// <summary>Seeks to t seconds from the start of the playing track.</summary>
    public static void SeekTo(float t)
    {
        if (Player is { CanSeek: true } player) player.Seek(t);
    }

    /// <summary>
    /// Plans the playing track again after its number of rounds has changed, and goes on from the same second. If the round that
    /// is heard was taken away, the last one that is left goes on from the same place. So does an ending that a new round has put
    /// off.
    /// </summary>
    public static void ReplanCurrent()
    {
        if (Player is not { CanSeek: true } player || SegmentsOf(MusicLibrary.All[NowPlaying]) is not [_, ..] segs) return;
        double at = Elapsed;
        var heard = player.curSegs.FindLast(seg => seg.Start <= at);
        int same = segs.FindLastIndex(seg => seg.Clip == heard.Clip && seg.Start <= heard.Start);
        if (same < 0) same = segs.FindIndex(seg => seg.Clip == heard.Clip);
        if (same >= 0) at += segs[same].Start - heard.Start;
        (player.curSegs, player.trackLength) = (segs, LengthOf(segs));
        player.Seek(at);
    }

    /// <summary>Pauses the music until <see cref="Release"/>.</summary>
    void Hold()
    {
        (held, heldAt) = (true, Audio.Clock);
        for (int i = 0; i < voices.Length; i++)
        {
            deferred[i] = starts[i] > heldAt;
            if (deferred[i]) voices[i].Stop();
            else voices[i].Pause();
        }
    }

    void Release()
    {
        held = false;
        double shift = Audio.Clock - heldAt;
        for (int i = 0; i < voices.Length; i++)
        {
            if (deferred[i]) voices[i].PlayAt(starts[i] += shift, offsets[i]);
            else voices[i].Resume();
            deferred[i] = false;
        }
        Postpone(shift);
    }

    void Seek(double t)
    {
        t = t > 0 ? Math.Min(t, Math.Max(0, trackLength - TRACK_LEFT)) : 0;
        int first = 0;
        while (first < curSegs.Count - 1 && curSegs[first].End <= t) first++;

        StopVoices();
        var seg = curSegs[first];
        plan.Enqueue((seg, Math.Clamp(t - seg.Start, 0, Math.Max(0, seg.Length - SEGMENT_LEFT))));
        for (int i = first + 1; i < curSegs.Count; i++) plan.Enqueue((curSegs[i], 0));
        double start = nextAt = Audio.Clock + SHORT_LEAD;
        trackStart = start - t;
        QueueNext();
        if (!held) return;
        // The music goes on standing still, and starts as soon as it is released.
        Hold();
        heldAt = start;
    }
}
