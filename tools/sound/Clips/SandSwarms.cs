/*
 * Builds the "sand_swarms" family of clips by giving each name a level and a recipe that turns a
 * random source into a Signal. Short recipes stand in the list itself; longer ones are methods
 * that add up the layers Swish, Pour, Salt, Wings and Moan, with steel, thuds and grains from
 * Matter. Lengths are in seconds and pitches in hertz, and a layer's curves must span the same
 * length as its sound. Reading Family builds the whole list anew.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The desert's fleas, its rays (saltwing) and its whales: dry, and full of sand.</summary>
public static class SandSwarms
{
    public static Family Family => new Family("sand_swarms", loudness: -20)
        .Add("sandflea_dive", decibels: -18, r => Scrabble(r, 0.45, from: 2600, to: 700), variations: 3)
        .Add("sandflea_emerge", -17, r => Scrabble(r, 0.4, from: 800, to: 3200) + Chirp(r, 0.08).After(0.3) * 0.3, variations: 3)
        .Add("sandflea_hop", -16, r => Thud(r, 240, fade: 0.05) * 0.6 + Chirp(r, 0.11), variations: 4)
        .Add("die_sandfleas", -12, Crack, variations: 4)
        .Add("saltwing_fly", -21, SaltwingFly)
        // The ray draws back its sting to strike.
        .Add("saltwing_wind", -14, r => Swish(r, 0.26, from: 700, to: 3400), variations: 3)
        .Add("saltwing_sting", -9, SaltwingSting, variations: 3)
        .Add("die_saltwing", -8, DieSaltwing, variations: 2)
        .Add("sandwhale_fly", -17, r => Wings(r, loopTime: 3.4, beats: 2, hz: 210))
        .Add("sandwhale_dig", -10, r => Pour(r, 1.1) + Moan(r, 1, from: 70, to: 104) * 0.5, variations: 2)
        .Add("sandwhale_throw", -7, SandwhaleThrow, variations: 2)
        .Add("die_sandwhale", -4, DieSandwhale, variations: 2);

    /// <summary>Small legs in loose sand, on their way down or up.</summary>
    static Signal Scrabble(Rng r, double length, double from, double to) =>
        Swish(r, length, from, to) * 0.5
        + Grit(r, length, perSecond: 500, low: 900, high: 4200, Curve.Soft((0, 0), (length * 0.3, 1), (length, 0)));

    /// <summary>
    /// The starting pitch is drawn anew for each call, so variations of a hop differ even though
    /// all of them rise to 3000.
    /// </summary>
    static Signal Chirp(Rng r, double length) => Squelch(r, length, r.Range(900, 1200), to: 3000);

    static Signal Crack(Rng r) =>
        (Grit(r, 0.1, perSecond: 1100, low: 1200, high: 4500, Curve.Hit(0.003, 0.1))
        + Thud(r, 190, fade: 0.07)
        + Squelch(r, 0.16, from: 1700, to: 500)).In(Space.Air, 0.1);

    static Signal Salt(Rng r, double length) => Grit(r, length, perSecond: 420, low: 2600, high: 7500, Curve.Hit(0.004, length));

    /// <summary>
    /// The flow is thickest at 40% of its length: a pour of 2 seconds peaks at 0.8.
    /// </summary>
    static Signal Pour(Rng r, double length) =>
        Grit(r, length, perSecond: 2200, low: 400, high: 3000, Curve.Soft((0, 0), (length * 0.4, 1), (length, 0)));

    /// <summary>
    /// The pitch of the band glides over the whole length while loudness peaks at 55% and is zero
    /// at both ends, so the noise neither starts nor stops with a click.
    /// </summary>
    static Signal Swish(Rng r, double length, double from, double to) =>
        Noise.Pink(r, length).BandPass(Curve.Glide((0, from), (length, to)), q: 1.3)
        * Curve.Soft((0, 0), (length * 0.55, 1), (length, 0));

    /// <summary>Wings that beat: "beats" times in a loop of "loopTime" seconds.</summary>
    static Signal Wings(Rng r, double loopTime, int beats, double hz) =>
        Noise.Pink(r, loopTime, loop: true).BandPass(Curve.Wave(beats / loopTime, hz * 0.4) + hz, q: 1.2)
        * (Curve.Wave(beats / loopTime, 0.4) + 0.55);

    static Signal Moan(Rng r, double length, double from, double to)
    {
        // One curve serves twice, as the effort of the throat and as the loudness of the result,
        // so both peak at 30% of the length.
        var swell = Curve.Soft((0, 0), (length * 0.3, 1), (length, 0));
        return (Throat(r, length, Curve.Glide((0, from), (length, to)), swell * 0.6, rough: 0.2, size: 1.4)
            * swell).LowPass(1400).HighPass(40);
    }

    /// <summary>
    /// Both layers must last 2.4 seconds and loop, or they would drift apart. Four beats in that
    /// time give about 1.67 a second.
    /// </summary>
    static Signal SaltwingFly(Rng r) =>
        Wings(r, loopTime: 2.4, beats: 4, hz: 900) + Grit(r, 2.4, perSecond: 70, low: 3000, high: 7000, amount: 0.12, loop: true);

    static Signal SaltwingSting(Rng r) =>
        (Steel(r, 1700, fade: 0.09, hard: 0.8) * 0.5 + Thud(r, 160, fade: 0.09) + Salt(r, 0.25)).In(Space.Air, 0.12);

    static Signal DieSaltwing(Rng r) =>
        (Squelch(r, 0.3, from: 1700, to: 320) + Salt(r, 0.8) + Thud(r, 100, fade: 0.16)).In(Space.Air, 0.15);

    static Signal SandwhaleThrow(Rng r) =>
        (Swish(r, 0.4, from: 220, to: 1300) + Thud(r, 66, fade: 0.3) + Pour(r, 0.5) * 0.4).In(Space.Air, 0.2);

    /// <summary>
    /// Moan and sand share 2 seconds, but the moan peaks at 0.6 and the sand at 0.8.
    /// </summary>
    static Signal DieSandwhale(Rng r) =>
        (Moan(r, 2, from: 150, to: 55) + Thud(r, 55, fade: 0.5) + Pour(r, 2) * 0.6).In(Space.Valley, 0.35);
}
