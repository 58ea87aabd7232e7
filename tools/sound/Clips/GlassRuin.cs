/*
 * Builds the glassworks' sounds from the motors, steel, hiss and grit of Matter. Family pairs each
 * clip's name and level with a recipe that takes an Rng, and the longer recipes scatter single
 * events over a continuous bed. Sizzle and Bubbles are layers that the melting plug and the puddle
 * share. Clink is public because the oracle's breaking glass is made of it too.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The glassworks: wind in its bottles, a ratchet, sunlight on glass and sand, and the plug that melts.</summary>
public static class GlassRuin
{
    /// <summary>Seconds after which the wind in the bottles repeats itself.</summary>
    const double Round = 12;

    public static Family Family => new Family("glassworks", loudness: -24)
        .Add("bg_glassworks", decibels: -18, Bottles)
        .Add("glass_mirror_turn", -11, Ratchet, variations: 2)
        .Add("glass_ray_lens", -11, r =>
            (EnergyTone(A5, fade: 1.3, glint: 0.9) + EnergyTone(D6, fade: 1.1).After(0.09) * 0.6).In(Space.Hall, 0.25))
        .Add("glass_ray_ground", -15, r => Sizzle(r, 0.8, Curve.Hit(0.02, 0.8)).In(Space.Air, 0.1), variations: 2)
        .Add("glass_plug_melt", -7, Melt)
        .Add("glass_puddle_spread", -11, GlassPuddleSpread);

    /// <summary>A small piece of glass that is struck.</summary>
    public static Signal Clink(Rng r, double hz, double fade) => Steel(r, hz, fade, hard: 0.9).HighPass(hz * 0.8).Normalized();

    static Signal Sizzle(Rng r, double seconds, Curve level) =>
        Hiss(r, seconds, hz: 3800, level) * 0.5 + Grit(r, seconds, perSecond: 160, low: 2000, high: 7000, level);

    static Signal Bubbles(Rng r, double seconds, int count)
    {
        // Bubbles start before seconds is over and last 0.14 s, so the spare 0.3 s holds the last
        // one whole.
        var sound = Signal.Silence(seconds + 0.3);
        for (int i = 0; i < count; i++)
            sound.Mix(Bubble(r.Pitch(120, 380), seconds: 0.14), at: r.Range(0.01, seconds), gain: r.Range(0.2, 0.5));
        return sound;
    }

    /// <summary>The wind blows over three necks, and glass floats that hang on strings knock together.</summary>
    static Signal Bottles(Rng r)
    {
        var air = Noise.Pink(r, Round, loop: true);
        var sound = air.BandPass(500, q: 0.7) * 0.15;
        // A q of 60 passes so narrow a band that the wind rings at the note's pitch. Each neck
        // swells on a wander of its own, though all filter the same air.
        foreach (double note in (double[])[D4 / 2, A4 / 2, E4])
            sound += air.BandPass(note, q: 60) * (Curve.Wander(r, Round, 5) + 1) * 1.6;
        // Levelled before the floats are mixed in, so that their gains are set against a known
        // loudness of wind.
        sound = sound.Normalized();
        for (int i = 0; i < 9; i++)
            sound.Mix(Clink(r, r.Pitch(1500, 2700), fade: 0.4), at: r.Range(0, Round), gain: r.Range(0.08, 0.22));
        return sound;
    }

    static Signal Ratchet(Rng r)
    {
        var sound = Motor(r, 0.5, Curve.Glide((0, 90), (0.25, 170), (0.5, 80))) * Curve.Soft((0, 0), (0.08, 0.3), (0.5, 0));
        // Six clicks, each 60 Hz higher, from 0.01 s to 0.285 s; the closing blow comes at 0.38 s,
        // clear of them.
        for (int i = 0; i < 6; i++) sound.Mix(Steel(r, 1000 + i * 60, fade: 0.03, hard: 0.7), at: 0.01 + i * 0.055, gain: 0.35);
        return (sound + (Steel(r, 420, fade: 0.25) * 0.7 + Clink(r, 1760, fade: 0.3) * 0.15).After(0.38)).In(Space.Air, 0.15);
    }

    /// <summary>The glass ticks and sings as it heats, then slumps.</summary>
    static Signal Melt(Rng r)
    {
        var swell = Curve.Soft((0, 0), (1, 1), (2.8, 0.8), (4.4, 0));
        // The pitch holds A5 until 1.1 s, just past the peak of the swell, then sinks to D4 while
        // the level dies away.
        var song = Osc.Fm(4.4, Curve.Glide((0, A5), (1.1, A5), (4.4, D4)), ratio: 2, depth: 0.5) * swell * 0.12;
        var sound = song + Sizzle(r, 4.4, swell) * 0.5 + Noise.Brown(r, 4.4).BandPass(140, q: 0.8).Normalized() * swell * 0.4;
        // The ticks start within the first 1.2 s, and the bubbles only after that, so heating and
        // slumping stay apart.
        for (int i = 0; i < 8; i++) sound.Mix(Clink(r, r.Pitch(1400, 3200), fade: 0.1), at: r.Range(0.02, 1.2), gain: 0.3);
        return (sound + Bubbles(r, 2, count: 10).After(1.2)).In(Space.Shed, 0.2);
    }

    static Signal GlassPuddleSpread(Rng r) =>
        (Bubbles(r, 2.4, count: 22) + Sizzle(r, 2.6, Curve.Hit(0.2, 2.6)) * 0.4).In(Space.Air, 0.15);
}
