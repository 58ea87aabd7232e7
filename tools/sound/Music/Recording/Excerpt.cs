using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>A clip of music: its name, and its samples as loud as its file has them.</summary>
/// <param name="LostPeak">the highest sample, in dB, of what should ring on after its end but isn't in the clip that follows</param>
sealed record Excerpt(string Name, Stereo Sound, double LostPeak = double.NegativeInfinity)
{
    /// <summary>Loudness in LUFS of every full version in its file.</summary>
    public const double Level = -27;

    /// <summary>Seconds in which a full version fades out at its end, as does each round of a loop without an intro.</summary>
    const double BreakFade = 0.12;

    /// <summary>A full version is cut off where the samples of its left channel stay below this; 1 is full scale.</summary>
    const float Quiet = 1e-4f;

    public static IEnumerable<string> NamesOf(Piece piece)
    {
        yield return piece.Name;
        if (piece.Intro.Length > 0) yield return piece.Name + "_intro";
        if (piece.Loop.Length > 0) yield return piece.Name + "_loop";
    }

    /// <summary>All clips of a piece, with one gain.</summary>
    public static IEnumerable<Excerpt> Of(Piece piece)
    {
        var ensemble = new Ensemble(piece);
        var whole = ensemble.Play(piece.Whole);
        float gain = (float)Math.Pow(10, (Level - Loudness.Of([whole.Left, whole.Right])) / 20);
        int end = Array.FindLastIndex(whole.Left.Data, x => Math.Abs(x * gain) > Quiet);
        yield return new(piece.Name, whole.Each(s => Faded(Part(s, 0, end, gain))));
        if (piece.Loop.Length == 0) yield break;

        // An intro and its loop end alike, so the loop's start holds what rings on from either. A lone loop fades at its end.
        var (loop, tail) = Split(piece.Loop);
        if (piece.Intro.Length == 0)
        {
            yield return new(piece.Name + "_loop", loop.Each(Faded), PeakDb(tail));
            yield break;
        }
        var (intro, introTail) = Split(piece.Intro);
        yield return new(piece.Name + "_intro", intro, PeakDb(introTail + tail * -1));
        Ensemble.Add(loop.Left, tail.Left, at: 0, gain: 1);
        Ensemble.Add(loop.Right, tail.Right, at: 0, gain: 1);
        yield return new(piece.Name + "_loop", loop);

        (Stereo Bars, Stereo Tail) Split(Passage[] passages)
        {
            var (all, length) = (ensemble.Play(passages), ensemble.LengthOf(passages));
            return (all.Each(s => Part(s, 0, length, gain)), all.Each(s => Part(s, length, s.Length, gain)));
        }
    }

    /// <summary>The highest sample, in dB: 0 at full scale, −∞ for silence.</summary>
    public static double PeakDb(Stereo sound)
    {
        float highest = 0;
        foreach (var side in (Signal[])[sound.Left, sound.Right])
            foreach (float x in side.Data) highest = Math.Abs(x) > highest ? Math.Abs(x) : highest;
        return 20 * Math.Log10(highest);
    }

    static Signal Part(Signal sound, int from, int to, float gain)
    {
        var part = new Signal(to - from);
        float[] source = sound.Data, data = part.Data;
        for (int i = 0; i < data.Length; i++) data[i] = source[from + i] * gain;
        return part;
    }

    /// <summary>Fades out the end of this very sound, and returns it.</summary>
    static Signal Faded(Signal sound)
    {
        int fade = Signal.Samples(BreakFade);
        for (int i = 0; i < fade; i++) sound.Data[^(i + 1)] *= (float)i / fade;
        return sound;
    }
}
