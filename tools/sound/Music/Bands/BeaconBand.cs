using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Music.Timbre;

namespace Tarnwel.Sound.Music;

/// <summary>The circuits of an old transmitter: a sequencer with its echo, warm generators, a key that taps.</summary>
public static class BeaconBand
{
    public static readonly Space Ether = new(Size: 1.4, Decay: 2, Dull: 4200, Delay: 0.05);

    // Name, level, side (−1 left to 1 right), the share of the sound that the room gets, and the sound of a note from random
    // numbers, its pitch in hertz, its seconds and its force.
    public static readonly Instrument
        Sequencer = new("sequencer", 0.3, -0.4, 0.25, (r, hz, s, f) => Closing(r, hz, s, f, fade: 0.35)),
        Repeater = Sequencer with { Name = "repeater", Side = 0.7, Wet = 0.5 },
        Carrier = new("carrier", 0.21, 0.05, 0.5, PlayCarrier),
        Valves = new("valves", 0.07, 0, 0.5, PlayValves, Wide: true),
        Mains = new("mains", 0.3, 0, 0.03, (r, hz, s, f) => Closing(r, hz, s, f, fade: 1.2)),
        Morse = new("morse", 0.09, 0.55, 0.8, (_, hz, s, f) =>
            Chime(s + 0.01, hz, (1, 1, 20)) * (Envelope(s * 0.6, rise: 0.005, fall: 0.01) * f)),
        Kick = new("kick", 0.6, 0, 0.03, (_, _, _, f) =>
            Osc.Sine(0.35, Curve.Hit(0.0001, 0.12) * 110 + 52) * (Curve.Hit(0.002, 0.33) * f)),
        Relay = new("relay", 1, -0.1, 0.5, (r, _, _, f) => Puff(r, 1500, rise: 0.002, fade: 0.16, q: 1.3) * f),
        Crackle = new("crackle", 0.6, 0.35, 0.1, (r, _, _, f) => Puff(r, 6500, rise: 0.001, fade: 0.05, q: 2) * f);

    /// <summary>A saw whose filter snaps shut.</summary>
    static Signal Closing(Rng r, double hz, double seconds, double force, double fade)
    {
        float[] shut = Waveform(hz, n => Math.Pow(n, -2.4)),
            open = Waveform(hz, n => (0.3 + Formant(n, middle: 3 + 5 * force, width: 2)) / n / (1 + n * n / 150.0));
        return Sustained(r, seconds + 0.08, shut, open, Curve.Hit(0.002, 0.45), hz)
            * (Envelope(seconds, rise: 0.003, fall: 0.08) * Curve.Hit(0.003, fade * 2) * force);
    }

    /// <summary>A hollow square wave and its slightly flat twin.</summary>
    static Signal PlayCarrier(Rng r, double hz, double seconds, double force)
    {
        float[] dull = Waveform(hz, n => n % 2 * Math.Pow(n, -2.2)), bright = Waveform(hz, n => (n % 2 + 0.2) * Math.Pow(n, -1.3));
        var pitch = Curve.Soft((0, 0.975), (0.07, 1)) * Vibrato(r, 5, depth: 0.005) * hz;
        var tone = Sustained(r, seconds + 0.2, dull, bright, Curve.Soft((0, 0.2), (0.12, 1), (1.2, 0.4)), pitch);
        return tone.Mix(Sustained(r, seconds + 0.2, dull, dull, brightness: 0, pitch * 0.996), at: 0, gain: 0.35)
            * (Envelope(seconds, rise: 0.02, fall: 0.2) * force);
    }

    static Signal PlayValves(Rng r, double hz, double seconds, double force)
    {
        float[] dull = Waveform(hz, n => Math.Pow(n, -2)), bright = Waveform(hz, n => Formant(n * hz, 0, 1600) / n);
        var sweep = Curve.Soft((0, 0), (seconds * 0.6, 1), (seconds + 0.6, 0.2));
        return Sustained(r, seconds + 0.6, dull, bright, sweep, hz * r.Near(1.004, 0.001), hz * r.Near(0.996, 0.001), hz)
            * (Envelope(seconds, rise: 0.5, fall: 0.6) * force);
    }
}
