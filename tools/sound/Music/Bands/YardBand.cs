/*
 * Pairs each instrument's mix settings with a function that makes one note from random numbers,
 * pitch, seconds and force. Ensemble calls it through the instrument, keeps the result for equal
 * notes, and divides the stepped force out again when it sets the gain. So every function here
 * must multiply its sound by force. Mallets and Shimmer copy the fields declared before them, and
 * must stay below those.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Music.Timbre;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Instruments of Tracks/Yard, music of a working day: bars of wood and steel, a plucked bass, a whistle, a crate.
/// </summary>
public static class YardBand
{
    public static readonly Space Porch = new(Size: 0.9, Decay: 1.1, Dull: 4200, Delay: 0.016);

    // Name, level, side (−1 left to 1 right) and the share of the sound that the room gets.
    public static readonly Instrument
        Marimba = new("marimba", 0.6, 0.1, 0.3, PlayMarimba),
        Mallets = Marimba with { Name = "mallets", Level = 0.3, Side = -0.45 },
        Kalimba = new("kalimba", 0.39, 0.25, 0.35, PlayKalimba),
        Vibes = new("vibes", 0.34, 0.15, 0.4, PlayVibes),
        Shimmer = Vibes with { Name = "shimmer", Level = 0.125, Side = -0.35 },
        Whistle = new("whistle", 0.22, -0.1, 0.45, PlayWhistle),
        UprightBass = new("upright", 0.33, 0, 0.06, PlayUpright),
        Crate = new("crate", 0.8, 0, 0.15, PlayCrate),
        Woodblock = new("woodblock", 0.6, 0.5, 0.3, (r, _, _, f) =>
            Chime(0.12, r.Near(880, 0.01), (1, 1, 0.07), (2.3, 0.4, 0.03)) * f),
        Shaker = new("shaker", 0.55, -0.55, 0.15, (r, _, _, f) => Puff(r, 5600, rise: 0.014, fade: 0.08, q: 1.6) * f);

    /// <summary>A wooden bar, whose overtones are tuned two octaves and more above it.</summary>
    static Signal PlayMarimba(Rng r, double hz, double seconds, double force)
    {
        // The note's length is ignored: a bar rings by its pitch alone, 1.5 s at 220 Hz but 0.75 s
        // at 880 Hz.
        double fade = 1.5 * Math.Sqrt(220 / hz);
        // Overtones scale with force here and again with the whole bar, so a soft stroke is
        // duller, not just quieter.
        var bar = Chime(fade * 1.2, hz, (1, 1, fade), (4, 0.45 * force, fade * 0.25), (9.9, 0.16 * force, fade * 0.08));
        return bar.Mix(Puff(r, hz * 2, rise: 0.001, fade: 0.02), at: 0, gain: 0.5) * force;
    }

    /// <summary>Steel tongues on a hollow box.</summary>
    static Signal PlayKalimba(Rng r, double hz, double seconds, double force)
    {
        // Even a 0.2 s note is held for 0.6 s; with the fall of 0.4 s, which the chime's length
        // must include, it lasts 1 s.
        double held = Math.Max(seconds, 0.6);
        var tongue = Chime(held + 0.4, hz, (1, 1, 2.2), (2, 0.14, 0.8), (3, 0.06, 0.4), (6.27, 0.3 * force, 0.12));
        return tongue.Mix(Puff(r, 320, rise: 0.001, fade: 0.04, q: 2), at: 0, gain: 1.2)
            * (Envelope(held, rise: 0.001, fall: 0.4) * force);
    }

    /// <summary>Metal bars over turning fans.</summary>
    static Signal PlayVibes(Rng r, double hz, double seconds, double force) =>
        Chime(seconds + 0.35, hz, (1, 1, 5), (4, 0.3 * force, 1.3), (10, 0.06 * force, 0.3))
            * (Envelope(seconds, rise: 0.002, fall: 0.35) * (Curve.Wave(4.4, 0.2, phase: 0.25) + 0.8) * force);

    static Signal PlayWhistle(Rng r, double hz, double seconds, double force)
    {
        float[] lips = Waveform(hz, n => n == 1 ? 1 : n <= 3 ? 0.04 : 0);
        // The pitch starts 3.5% flat and slides up within 0.06 s: 880 Hz begins near 849 Hz.
        var pitch = Curve.Soft((0, 0.965), (0.06, 1)) * Vibrato(r, 5.6, depth: 0.009) * hz;
        // Dull and bright are the same wave, so the brightness cancels out.
        var tone = Sustained(r, seconds + 0.06, lips, lips, brightness: 0, pitch)
            .Mix(Puff(r, hz, rise: 0.02, fade: 0.3, q: 9), at: 0, gain: 0.9);
        // A 1 s note reaches zero at 0.98 s, before its 1.06 s tone is cut off.
        return tone * (Envelope(seconds * 0.92, rise: 0.035, fall: 0.06) * force);
    }

    /// <summary>
    /// Pitch and length don't shape this sound: it stays near 84 Hz.
    /// </summary>
    static Signal PlayCrate(Rng r, double hz, double seconds, double force) =>
        (Chime(0.3, r.Near(84, 0.02), (1, 1, 0.2), (2.1, 0.5, 0.1)) + Puff(r, 500, rise: 0.001, fade: 0.04)) * force;

    /// <summary>
    /// Higher partials die sooner, from 2.6 s down to 0.2 s, so a pluck starts bright and mellows.
    /// </summary>
    static Signal PlayUpright(Rng r, double hz, double seconds, double force) =>
        Chime(
            seconds + 0.1, hz, (1, 1, 2.6), (2, 0.7, 1.4), (3, 0.4 * force, 0.7), (4, 0.25 * force, 0.4), (5, 0.15 * force, 0.2))
            .Mix(Puff(r, 700, rise: 0.002, fade: 0.03), at: 0, gain: 0.4) * (Envelope(seconds, rise: 0.004, fall: 0.1) * force);
}
