using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// The half of an <see cref="AudioSource"/> that the audio thread works with. A frame is one sample for each ear.
/// </summary>
sealed class Voice
{
    /// <summary>Frames in which a sound that is cut off fades out.</summary>
    const int FADE = 96;

    /// <summary>Frames of a clip that are played per frame of output, at most.</summary>
    const float FASTEST = 16;

    /// <summary>Part of a frame by which the times of scheduled starts are rounded, up or down.</summary>
    const double SLACK = 1.0 / 2048;

    /// <summary>Frames of the clip that each frame of output is worked out from.</summary>
    const int CURVE = 4;

    // Buffers of the audio thread: frames from the clip, and the sound that one voice makes of them.
    static readonly Vector2[] source = new Vector2[(int)(Mixer.PIECE * FASTEST) + CURVE];
    static readonly Vector2[] own = new Vector2[Mixer.PIECE];

    // Written by the main thread at any time. Pitch: factor on the clip's speed. Pan: from −1, left, to 1, right.
    internal volatile float Volume = 1, Pitch = 1, Pan;
    internal volatile bool Loop, IgnoresPause;
    internal volatile IAudioFilter? Filter;

    // Written by the audio thread: number of the last order that was carried out, and of the start whose sound has ended.
    internal volatile int Obeyed;
    internal volatile int Ended;
    double place;

    IFrames? clip;

    /// <summary>
    /// Times on the mixer's clock, in frames. startAt is negative for a sound that starts as soon as it can, endAt infinite for
    /// one that nothing cuts off.
    /// </summary>
    double startAt, endAt;

    /// <summary>Number of the order that started the clip.</summary>
    int startOrder;
    bool paused;

    /// <summary>True once the sound that was started last has begun to play.</summary>
    bool begun;

    /// <summary>Volume of the last frame, left and right.</summary>
    Vector2 gain;

    internal bool Active => clip is not null;

    /// <summary>True while this voice is in the mixer's list.</summary>
    internal bool Listed { get; set; }

    /// <summary>Position in the clip, in frames.</summary>
    internal double Place => Volatile.Read(ref place);

    /// <summary>The first frame that the sound at this position is worked out from: the one before it.</summary>
    int CurveStart => (int)place - 1;

    /// <param name="output">where to fade out what is cut off; empty when nobody listens</param>
    internal void Obey(in VoiceOrder order, Span<Vector2> output)
    {
        switch (order.Act)
        {
            case VoiceAct.Start:
                FadeOut(output);
                clip?.Release();
                (clip, startOrder, startAt, endAt) = (order.Clip, order.Number, order.At, double.PositiveInfinity);
                (place, paused, begun) = (order.Place, false, false);
                if (!output.IsEmpty) clip!.Prepare(CurveStart);
                break;
            case VoiceAct.EndAt: endAt = order.At; break;
            case VoiceAct.Stop:
                FadeOut(output);
                clip?.Release();
                clip = null;
                break;
            case VoiceAct.Pause:
                FadeOut(output);
                paused = true;
                break;
            case VoiceAct.Resume: paused = false; break;
            case VoiceAct.Seek:
                FadeOut(output);
                place = order.Place;
                break;
        }
        Obeyed = order.Number;
    }

    /// <summary>Ends the sound at once, without a fade, and tells the main thread.</summary>
    internal void End()
    {
        clip?.Release();
        clip = null;
        place = 0;
        Ended = startOrder;
    }

    /// <summary>Fades the sound out within a few frames: cut off in the middle of a wave, it would click.</summary>
    internal void FadeOut(Span<Vector2> output)
    {
        if (clip is not null && begun && gain != default && !output.IsEmpty)
        {
            double before = place;
            Add(output[..Math.Min(FADE, output.Length)], StepOf(clip), default);
            place = before;
        }
        gain = default;
    }

    /// <summary>Frames of the clip per frame of output.</summary>
    double StepOf(IFrames data)
    {
        double step = Pitch * (double)data.Rate / Mixer.RATE;
        return step > 0 ? Math.Min(step, FASTEST) : 0;
    }

    /// <summary>
    /// Frames of output until the clip ends. An end that falls exactly on a frame isn't
    /// rounded up: the next piece plays that one.
    /// </summary>
    int FramesLeft(double step) =>
        step <= 0 ? int.MaxValue : (int)Math.Min(int.MaxValue, Math.Ceiling((clip!.Frames - place) / step - SLACK));

    /// <param name="sum">where to add the sound; empty when nobody listens</param>
    internal void Play(Span<Vector2> sum, int frames, long clock)
    {
        if (paused || startAt >= clock + frames) return;
        // A long clip that is still being read waits for its first samples, unless it is to start at a certain time.
        if (!begun && startAt < 0 && !sum.IsEmpty && !clip!.Prepare(CurveStart)) return;
        double step = StepOf(clip!);
        int from = begun ? 0 : Begin(step, clock);
        // If the fade doesn't fit into this piece any more, the sound plays on, and is cut off at the start of the next one.
        bool cut = endAt + FADE < clock + frames, over = false;
        int to = cut ? (int)Math.Max(from, Math.Ceiling(endAt) - clock) : frames;
        if (!Loop && FramesLeft(step) is int left && left <= to - from)
        {
            to = from + Math.Max(0, left);
            (cut, over) = (false, true);
        }
        if (!sum.IsEmpty) Add(sum[from..to], step, GainNow());
        else place += step * (to - from);
        if (cut && !sum.IsEmpty) FadeOut(sum[to..]);
        if (cut || over) End();
        else if (Loop && place >= clip!.Frames) place %= clip.Frames;
    }

    /// <summary>
    /// Begins the sound and returns the first frame of this piece that it is heard in. A start between two frames keeps its
    /// fraction of a frame, so that clips of music join without a seam.
    /// </summary>
    int Begin(double step, long clock)
    {
        begun = true;
        // A sound whose end has come during a pause is never heard, so nothing of it fades out.
        gain = endAt > clock ? GainNow() : default;
        if (startAt < 0) return 0;
        double first = Math.Ceiling(startAt);
        if (first < clock) return 0;
        place += (first - startAt) * step;
        return (int)(first - clock);
    }

    Vector2 GainNow()
    {
        float volume = Volume, pan = Pan;
        // A volume that is NaN counts as 0, and so does a pan: one bad voice must not silence all the others.
        if (!(volume > 0)) return default;
        volume = Math.Min(volume, 1);
        return new(pan > 0 ? volume * (1 - Math.Min(pan, 1)) : volume, pan < 0 ? volume * (1 + Math.Max(pan, -1)) : volume);
    }

    /// <summary>Adds the next frames to the sum, while their gain slides to a new value.</summary>
    void Add(Span<Vector2> sum, double step, Vector2 newGain)
    {
        if (sum.IsEmpty) return;
        int first = (int)place, needed = (int)(place - first + step * (sum.Length - 1)) + CURVE;
        clip!.Read(CurveStart, source.AsSpan(0, needed), Loop);
        double at = place - first;
        var change = (newGain - gain) / sum.Length;
        var sound = own.AsSpan(0, sum.Length);
        for (int i = 0; i < sound.Length; i++)
        {
            int whole = (int)at;
            gain += change;
            float part = (float)(at - whole);
            sound[i] = Between(source[whole], source[whole + 1], source[whole + 2], source[whole + 3], part) * gain;
            at += step;
        }
        gain = newGain;
        place = first + at;
        RunFilter(sound);
        for (int i = 0; i < sound.Length; i++) sum[i] += sound[i];
    }

    /// <summary>A smooth curve through four frames, from the second to the third.</summary>
    static Vector2 Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        b + (c - a + (2 * a - 5 * b + 4 * c - d + (3 * (b - c) + d - a) * t) * t) * (0.5f * t);

    void RunFilter(Span<Vector2> sound)
    {
        if (Filter is not { } filter) return;
        try
        {
            filter.Filter(MemoryMarshal.Cast<Vector2, float>(sound), 2);
        }
        catch (Exception error)
        {
            // An error that leaves the audio thread would end the program.
            Filter = null;
            Log.Exception(error);
        }
    }
}
