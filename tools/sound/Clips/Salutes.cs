/*
 * Mixes fireworks from short layers of noise, tone and blast; Family gives each clip its level and
 * recipe, and each recipe ends in the open Air or the echoing Valley.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>Fireworks: a hollow pop, a thin whistle, a burst that wakes the cliffs, and crackling.</summary>
public static class Salutes
{
    public static Family Family => new Family("salutes", loudness: -20)
        .Add("salute_launch", decibels: -14, SaluteLaunch, variations: 2)
        .Add("salute_whistle", -21, Whistle, variations: 3)
        .Add("salute_burst", -10, r => Blast(r, fade: 0.55, bright: 3800, low: 75).In(Space.Valley, 0.35), variations: 3)
        .Add("salute_crackle", -18, SaluteCrackle, variations: 3)
        .Add("salute_last", -6, SaluteLast);

    static Signal Whistle(Rng r)
    {
        const double seconds = 1.2;
        // The pitch climbs while a tremble of 1.2%, 17 times a second, rides on it: about 24 Hz
        // either way at 2000 Hz.
        var hz = Curve.Glide((0, r.Near(1300, 0.12)), (seconds, r.Near(2500, 0.1))) * (Curve.Wave(17, 0.012) + 1);
        // The tone and the noise filter share one curve, so the hiss stays on the whistle's pitch.
        var tone = Osc.Sine(seconds, hz) * 0.5 + Noise.White(r, seconds).BandPass(hz, q: 9);
        return (tone * Curve.Soft((0, 0), (0.12, 1), (0.6, 0.6), (seconds, 0))).In(Space.Air, 0.2);
    }

    static Signal SaluteLaunch(Rng r) =>
        (Thud(r, 170, fade: 0.12) + Hiss(r, 0.35, hz: 2400, Curve.Hit(0.01, 0.33)) * 0.5).In(Space.Air, 0.2);

    static Signal SaluteCrackle(Rng r) =>
        Grit(r, 1.5, perSecond: 260, low: 1400, high: 5200, Curve.Soft((0, 0), (0.2, 1), (1.5, 0))).In(Space.Air, 0.3);

    /// <summary>
    /// A second, brighter blast follows after 0.16 seconds; the 0.5 halves only that one.
    /// </summary>
    static Signal SaluteLast(Rng r) =>
        (Blast(r, fade: 1.2, bright: 2600, low: 48)
        + Blast(r, fade: 0.5, bright: 4200, low: 80).After(0.16) * 0.5).In(Space.Valley, 0.45);
}
