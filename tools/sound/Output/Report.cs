using System.Globalization;
using Tarnwel.Sound.Clips;
using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Output;

/// <summary>What can be measured about a finished take, before its file gets its gain, and what is wrong with it.</summary>
sealed record Report(Family Family, Clip Clip, Take Take)
{
    /// <summary>Highest sample in decibels: 0 at full scale, below 0 for less.</summary>
    public double Peak { get; } = 20 * Math.Log10(Take.Channels.Max(c => c.Peak()));

    /// <summary>Loudness in LUFS.</summary>
    public double Loud { get; } = Loudness.Of(Take.Channels);

    /// <summary>How far the samples' average is from 0.</summary>
    public double Offset { get; } = Take.Channels.Max(c => Math.Abs(c.Data.Average(x => (double)x)));

    /// <summary>
    /// How sharply a loop bends where its end meets its start, against the usual around there: 1 is smooth, over 4 can be heard.
    /// 0 for a clip that isn't a loop.
    /// </summary>
    public double Seam { get; } = Take.Loop ? Take.Channels.Max(Joint) : 0;

    public IEnumerable<string> Faults()
    {
        if (Peak > -1) yield return "peak";
        if (Math.Abs(Loud - Family.Loudness) > 1) yield return "loudness";
        if (Offset > 0.001) yield return "offset";
        if (Seam > 4) yield return "seam";
        if (!Take.Loop && Take.Channels.Any(c => Math.Abs(c.Data[0]) > 0.002)) yield return "start";
        if (!Take.Loop && Take.Channels.Any(c => Math.Abs(c.Data[^1]) > 0.002)) yield return "end";
    }

    public Row Row => new(Take.Name, Family.Name, Take.Channels[0].Seconds, Take.Loop, Clip.GainDb);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Take.Name,-24}{Take.Channels[0].Seconds,7:0.00} s {Peak,7:0.0} dB {Loud,7:0.0} LUFS   " +
        $"offset {Offset:0.00000}   seam {Seam,4:0.0}   {string.Join(' ', Faults())}");

    static double Joint(Signal loop)
    {
        const int around = 200;
        var line = loop.Data[^around..].Concat(loop.Data[..around]).ToArray();
        var bends = Enumerable.Range(1, line.Length - 2).Select(i => Math.Abs(line[i - 1] - 2 * line[i] + line[i + 1])).ToArray();
        return Math.Max(bends[around - 2], bends[around - 1]) / (Math.Sqrt(bends.Average(b => b * b)) + 1e-5);
    }
}
