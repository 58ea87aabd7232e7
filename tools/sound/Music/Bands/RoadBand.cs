using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Music.Timbre;

namespace Tarnwel.Sound.Music;

/// <summary>Instruments of Tracks/Roads, music for travellers: guitar, dulcimer, squeezebox, flute, fiddle and frame drum.</summary>
public static class RoadBand
{
    public static readonly Space Camp = new(Size: 1.1, Decay: 1.6, Dull: 4400, Delay: 0.022);

    // Name, level, side (−1 left to 1 right) and the share of the sound that the room gets.
    public static readonly Instrument
        Guitar = new("guitar", 0.21, -0.35, 0.3, PlayGuitar),
        Strummed = Guitar with { Name = "strummed", Level = 0.12, Side = -0.45 },
        Picked = Guitar with { Name = "picked", Level = 0.3, Side = 0.15 },
        Dulcimer = new("dulcimer", 0.33, 0.3, 0.45, PlayDulcimer),
        Squeezebox = new("squeezebox", 0.24, 0.1, 0.35, PlaySqueezebox),
        Bellows = Squeezebox with { Name = "bellows", Level = 0.06, Side = 0.45 },
        Flute = new("flute", 0.21, -0.05, 0.5, PlayFlute),
        Fiddle = new("fiddle", 0.23, 0.15, 0.4, PlayFiddle),
        GutBass = new("gut", 0.31, 0, 0.06, (_, hz, s, f) =>
            Plucked(hz, s, fall: 0.12, fade: 3, power: 1.5, place: 0.25, partials: 6) * f),
        FrameDrum = new("skin", 0.6, 0.05, 0.25, PlaySkin),
        Slap = new("slap", 0.65, 0.25, 0.3, PlaySlap),
        Jingles = new("jingles", 0.42, 0.55, 0.3, (r, _, _, f) =>
            (Puff(r, 6200, rise: 0.004, fade: 0.22, q: 9) + Puff(r, 7900, rise: 0.008, fade: 0.16, q: 9)) * (1.6 * f));

    /// <summary>
    /// A string plucked at "place", a share of its length. High partials are weaker, by "power", and die sooner.
    /// </summary>
    /// <param name="fall">Seconds in which the string is damped after the note's end.</param>
    /// <param name="fade">Seconds in which the lowest partial would die away by itself.</param>
    static Signal Plucked(double hz, double seconds, double fall, double fade, double power, double place, int partials)
    {
        double Gain(int n) => Math.Sin(Math.PI * n * place) / Math.Sin(Math.PI * place) * Math.Pow(n, -power);
        double Fade(int n) => fade / (1 + 0.3 * (n - 1) + n * hz / 5000);
        // A stiff string's partials lie a little sharp.
        var all = Enumerable.Range(1, partials).Select(n => (n * (1 + 4e-5 * n * n), Gain(n), Fade(n)));
        return Chime(seconds + fall, hz, [.. all]) * Envelope(seconds, rise: 0.002, fall);
    }

    static Signal PlayGuitar(Rng r, double hz, double seconds, double force) =>
        Plucked(hz, seconds, fall: 0.2, fade: 3.6, power: 2.1 - 0.6 * force, place: r.Near(0.17, 0.1), partials: 14)
            .Mix(Chime(0.15, 105, (1, 0.2, 0.1), (2, 0.12, 0.07)))
            .Mix(Puff(r, 2400, rise: 0.001, fade: 0.012), at: 0, gain: 0.25) * force;

    /// <summary>Two wires to a note, under a light hammer. They ring equally long after short and long notes.</summary>
    static Signal PlayDulcimer(Rng r, double hz, double seconds, double force)
    {
        Signal Wire(double pitch) => Plucked(pitch, 0.7, fall: 0.9, fade: 3, power: 2.2 - 0.5 * force, place: 0.12, partials: 10);
        return Wire(hz).Mix(Wire(hz * 1.0025), at: 0, gain: 0.5).Mix(Puff(r, 3000, rise: 0.001, fade: 0.01), at: 0, gain: 0.4)
            * (0.65 * force);
    }

    /// <summary>Two reeds, tuned apart so that they beat.</summary>
    static Signal PlaySqueezebox(Rng r, double hz, double seconds, double force)
    {
        double Reed(int n, double open) => (n % 2 == 1 ? 1 : 0.6) * Math.Pow(n, -0.8) * Formant(n * hz, 700, open);
        float[] soft = Waveform(hz, n => Reed(n, open: 900)), pressed = Waveform(hz, n => Reed(n, open: 2200));
        var push = Curve.Soft((0, 0.2), (seconds * 0.5, force), (seconds, 0.3));
        var reeds = Sustained(r, seconds + 0.07, soft, pressed, push, hz)
            .Mix(Sustained(r, seconds + 0.07, soft, pressed, push, hz + 2.2), at: 0, gain: 0.4);
        return reeds * (Envelope(seconds, rise: 0.035, fall: 0.07) * (push * 0.3 + 0.8) * force);
    }

    static Signal PlayFlute(Rng r, double hz, double seconds, double force)
    {
        float[] soft = Waveform(hz, n => Math.Pow(n, -3.2)), blown = Waveform(hz, n => (n % 2 == 1 ? 1.4 : 1) * Math.Pow(n, -1.7));
        var pitch = Curve.Soft((0, 0.992), (0.05, 1)) * Vibrato(r, 5, depth: 0.005) * hz;
        var breath = Curve.Wave(5, 0.12) + Curve.Soft((0, 0.8), (0.12, 0.4), (seconds + 0.13, 0.7));
        var tone = Sustained(r, seconds + 0.1, soft, blown, breath, pitch)
            .Mix(Puff(r, hz * 2, rise: 0.015, fade: 0.45, q: 4), at: 0, gain: 0.8);
        return tone * (Envelope(seconds, rise: 0.04, fall: 0.1) * force);
    }

    static Signal PlayFiddle(Rng r, double hz, double seconds, double force)
    {
        double Wood(double at) => Formant(at, 480, 220) + 0.6 * Formant(at, 1100, 300) + 0.7 * Formant(at, 2500, 600);
        float[] light = Waveform(hz, n => Wood(n * hz) * Math.Pow(n, -1.5)),
            hard = Waveform(hz, n => Wood(n * hz) * Math.Pow(n, -0.9));
        var pitch = Curve.Soft((0, 0.99), (0.04, 1)) * Vibrato(r, 5.8, depth: 0.007) * r.Near(hz, 0.001);
        var bow = Curve.Soft((0, 1), (0.15, 0.4), (seconds + 0.16, 0.7));
        return Sustained(r, seconds + 0.08, light, hard, bow, pitch).Mix(Puff(r, 2600, rise: 0.01, fade: 0.08), at: 0, gain: 0.3)
            * (Envelope(seconds, rise: 0.03, fall: 0.08) * force);
    }

    /// <summary>A round skin's partials are out of tune with each other.</summary>
    static Signal PlaySkin(Rng r, double hz, double seconds, double force) =>
        (Chime(0.6, r.Near(73, 0.015), (1, 1, 0.42), (1.59, 0.55, 0.25), (2.14, 0.4, 0.18), (2.65, 0.3, 0.12))
            + Puff(r, 800, rise: 0.001, fade: 0.03)) * force;

    /// <summary>Fingers on the drum's rim.</summary>
    static Signal PlaySlap(Rng r, double hz, double seconds, double force) =>
        (Chime(0.15, r.Near(440, 0.03), (1, 0.5, 0.09), (1.6, 0.4, 0.06)) + Puff(r, 2200, rise: 0.001, fade: 0.05)) * force;
}
