using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Music.Timbre;

namespace Tarnwel.Sound.Music;

/// <summary>Instruments of Weightless, from the album Orbit: voices without words, organ pipes, bells of glass.</summary>
public static class OrbitBand
{
    public static readonly Space Vault = new(Size: 1.9, Decay: 5, Dull: 4600, Delay: 0.06);

    // Name, level, side (−1 left to 1 right) and the share of the sound that the room gets.
    public static readonly Instrument
        Choir = new("choir", 0.085, 0, 0.9, (r, hz, s, f) => Sing(r, hz, s, f, rise: 0.8, singers: 3), Wide: true),
        Soprano = new("soprano", 0.2, 0.1, 0.9, (r, hz, s, f) => Sing(r, hz, s, f, rise: 0.22, singers: 1)),
        Organ = new("organ", 0.055, -0.3, 0.8, PlayOrgan),
        Pedal = Organ with { Name = "pedal", Level = 0.17, Side = 0, Wet = 0.2 },
        Glass = new("glass", 0.24, 0.4, 1, PlayGlass);

    /// <summary>The mouths open from "oo" to "ah" and close again; no two singers are quite in tune.</summary>
    static Signal Sing(Rng r, double hz, double seconds, double force, double rise, int singers)
    {
        static double Throat(double at, double first, double second) =>
            Formant(at, first, 130) + 0.5 * Formant(at, second, 140) + 0.16 * Formant(at, 2800, 260) + 0.02;
        float[] Vowel(double first, double second) => Waveform(hz, n => Throat(n * hz, first, second) / n);
        var mouth = Curve.Soft((0, 0), (seconds * 0.5, force), (seconds + rise, 0));
        Curve[] pitches =
            [.. Enumerable.Range(0, singers).Select(_ => Vibrato(r, 5.1, depth: 0.007) * r.Near(hz, 0.002 * (singers - 1)))];
        return Sustained(r, seconds + rise, Vowel(340, 750), Vowel(720, 1150), mouth, pitches)
            * (Envelope(seconds, rise, rise) * force);
    }

    /// <summary>Flute pipes in octaves and a fifth.</summary>
    static Signal PlayOrgan(Rng r, double hz, double seconds, double force)
    {
        float[] stops = Waveform(hz, n => n switch { 1 => 1, 2 => 0.6, 3 => 0.25, 4 => 0.3, 6 or 8 => 0.08, _ => 0 });
        return Sustained(r, seconds + 0.3, stops, stops, brightness: 0, hz) * (Envelope(seconds, rise: 0.2, fall: 0.3) * force);
    }

    /// <summary>A glass chime, whose lowest partial is split in two that beat slowly.</summary>
    static Signal PlayGlass(Rng r, double hz, double seconds, double force) =>
        Chime(seconds: 4, hz, (1, 0.7, 4.5), (1.002, 0.35, 4), (2.76, 0.18 * force, 1.2), (5.4, 0.07 * force, 0.4))
            * (Envelope(3, rise: 0.004, fall: 1) * force);
}
