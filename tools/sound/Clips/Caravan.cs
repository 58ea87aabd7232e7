/*
 * Builds the caravan's five sounds from noise, tones and struck steel. Family pairs each name with
 * a level and the method that makes the sound, and each read of it sets up a new Family. Bell,
 * Pad, Slosh and Groan are shared parts, so a change to one is heard in more than one clip. Walk
 * and Spring are loops and go without In; the other clips play once and pass through it as a
 * finished sum.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The camels of the caravan: soft feet, brass bells, sand in their glass humps. Also the spring of the oasis that they walk to.
/// </summary>
public static class Caravan
{
    public static Family Family => new Family("caravan", loudness: -20)
        .Add("caravan_depart", decibels: -11, Depart)
        .Add("camel_walk", -20, Walk)
        .Add("camel_kneel", -14, Kneel, variations: 2)
        .Add("camel_rise", -14, Rise, variations: 2)
        .Add("oasis_spring", -22, Spring);

    static Signal Bell(Rng r, double hz) => EnergyTone(hz, fade: 0.45, glint: 1) * 0.6 + Steel(r, hz * 2, fade: 0.25, hard: 0.7) * 0.25;
    static Signal Pad(Rng r) =>
        Thud(r, 85, fade: 0.1) * 0.6 + Grit(r, 0.2, perSecond: 1400, low: 500, high: 2600, Curve.Hit(0.02, 0.18));
    static Signal Slosh(Rng r) => Grit(r, 1.1, perSecond: 2200, low: 2500, high: 6500, Curve.Soft((0, 0), (0.4, 0.35), (1.1, 0)));

    /// <summary>
    /// Only the start of the pitch varies by chance; the groan ends on the given one. Normalized
    /// comes before the last curve, so that this curve sets the loudness, whatever the throat gave.
    /// </summary>
    static Signal Groan(Rng r, double seconds, double from, double to)
    {
        var pitch = Curve.Glide((0, r.Near(from, 0.08)), (seconds, to));
        var mouth = Curve.Soft((0, 0.1), (seconds / 3, 0.7), (seconds, 0));
        return Throat(r, seconds, pitch, mouth, rough: 0.7, size: 1.3).Normalized()
            * Curve.Soft((0, 0), (0.1, 0.6), (seconds * 0.6, 0.5), (seconds, 0));
    }

    static Signal Depart(Rng r) =>
        (Groan(r, 0.9, from: 105, to: 135)
        + Bell(r, D5).After(0.3)
        + Bell(r, A5).After(0.52)
        + Bell(r, G5).After(0.8) * 0.8
        + Bell(r, E5).After(1.05) * 0.6).In(Space.Air, 0.25);

    /// <summary>Four strides of 0.8 seconds, and a bell on every other.</summary>
    static Signal Walk(Rng r)
    {
        var loop = Signal.Silence(3.2, loop: true);
        // Mix changes the loop itself, so its result can be dropped here. Eight steps 0.4 seconds
        // apart fill the 3.2 seconds.
        for (int i = 0; i < 8; i++) loop.Mix(Pad(r), at: 0.4 * i + r.Range(0.02, 0.05), i % 2 == 0 ? 1 : 0.7);
        // The bells are half a loop apart, so the gap across the seam is the same: 1.75 + 1.6 =
        // 3.2 + 0.15.
        return loop.Mix(Bell(r, A5), at: 0.15, gain: 0.16).Mix(Bell(r, G5), at: 1.75, gain: 0.12);
    }

    /// <summary>The knees come down, then the belly.</summary>
    static Signal Kneel(Rng r) =>
        (Groan(r, 0.7, from: 125, to: 85)
        + Pad(r).After(0.55)
        + Thud(r, 62, fade: 0.25).After(1) * 0.8
        + Slosh(r).After(0.3)
        + Bell(r, E5).After(0.58) * 0.25).In(Space.Air, 0.15);

    static Signal Rise(Rng r) =>
        (Groan(r, 0.6, from: 90, to: 130)
        + Pad(r).After(0.5)
        + Pad(r).After(1)
        + Slosh(r).After(0.1)
        + Bell(r, A5).After(1.02) * 0.3).In(Space.Air, 0.15);

    static Signal Spring(Rng r)
    {
        const double seconds = 6;
        var water = Noise.Pink(r, seconds, loop: true).BandPass(1500, q: 0.9) * 0.3;
        // About 43 bubbles a second. Squaring the chance value keeps most of them faint: 0.5 gives
        // a gain of 0.075, 0.9 gives 0.24.
        for (int i = 0; i < 260; i++)
            water.Mix(
                Bubble(r.Pitch(450, 2200), seconds: r.Range(0.015, 0.06)), at: r.Next() * seconds,
                gain: 0.3 * Math.Pow(r.Next(), 2));
        return water;
    }
}
