/*
 * Builds the sounds of a wrecked walker, from the arm that comes off to the explosion of the hull.
 * Family lists the clips with their levels, and each recipe layers noise, thuds and steel. Clank
 * is the heavy metal blow in both arm clips and in the explosion; Crackle serves the flare's burst
 * and the smouldering fire. Two clips are timed to the game's own constants, which are repeated
 * here as plain numbers, so a change on one side has to be made on the other.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>A walker that lies wrecked: its arm, its flare, and its end.</summary>
public static class Distress
{
    public static Family Family => new Family("distress", loudness: -20)
        .Add("lying_arm_off", decibels: -6, LyingArmOff)
        .Add("lying_arm_back", -9, ArmBack)
        .Add("coop_flare_launch", -8, r => (Thud(r, 150, fade: 0.12) + Whistle(r)).In(Space.Air, 0.2), variations: 2)
        .Add("coop_flare_burst", -6, CoopFlareBurst, variations: 2)
        .Add("coop_wreck_smolder", -9, Smoulder)
        .Add("coop_wreck_boom", -2, Boom);

    static Signal Clank(Rng r, double hz) => Steel(r, hz, fade: 0.3, hard: 0.5) + Thud(r, 80, fade: 0.15);
    static Signal Crackle(Rng r, double seconds, Curve amount) => Grit(r, seconds, perSecond: 110, low: 1400, high: 5200, amount);

    /// <summary>
    /// The narrow band (q 5) lets the noise be heard as a pitch, which climbs fast for 0.3 seconds
    /// and then slowly.
    /// </summary>
    static Signal Whistle(Rng r) =>
        Noise.White(r, 1.1).BandPass(Curve.Glide((0, 900), (0.3, 2600), (1.1, 3400)), q: 5)
        * Curve.Soft((0, 0), (0.08, 1.4), (0.35, 0.8), (1.1, 0));

    /// <summary>Energy hums upward for as long as the arm flies (Protagonist.ARM_LIFT_TIME), and the joint snaps shut.</summary>
    static Signal ArmBack(Rng r)
    {
        // Glide, fade and the closing clank all hang on this number, so they stay together when it
        // changes.
        const double flight = 2.4;
        // The hum rises by one octave, and is silent just as the clank begins.
        var hum = Osc.Fm(flight, Curve.Glide((0, D4 / 2), (flight, D4)), ratio: 2, Curve.Wave(7, 0.4) + 0.8)
            * Curve.Soft((0, 0), (0.4, 0.15), (flight - 0.1, 0.25), (flight, 0));
        return (hum + (Clank(r, 420) + EnergyTone(D5, fade: 0.7) * 0.4).After(flight)).In(Space.Air, 0.15);
    }

    /// <summary>Fire swells and plates tick, up to the blast (WreckBurn.D_SMOLDER).</summary>
    static Signal Smoulder(Rng r)
    {
        // One curve drives both fire and crackle, so they peak together at 1.35 seconds.
        var swell = Curve.Soft((0, 0), (0.3, 0.4), (1.35, 1), (1.7, 0));
        var fire = Noise.Pink(r, 1.7).BandPass(Curve.Glide((0, 260), (1.4, 900)), q: 0.9) * swell + Crackle(r, 1.7, swell) * 0.6;
        // The ticks fall at 0.3, 0.52 and so on to 1.18, all before that peak.
        for (int i = 0; i < 5; i++) fire.Mix(Steel(r, r.Pitch(300, 900), fade: 0.15, hard: 0.3), at: 0.3 + 0.22 * i, gain: 0.12);
        return fire;
    }

    /// <summary>The blast, glass that rains down, and the hull that sinks into ash.</summary>
    static Signal Boom(Rng r)
    {
        var boom = Blast(r, fade: 1.1, bright: 3400, low: 60)
            + Grit(r, 2.8, perSecond: 700, low: 180, high: 1500, Curve.Soft((0, 0), (0.5, 0.1), (1.2, 0.45), (2.8, 0)));
        // Splinters and clank are mixed in before In, so that they share the blast's echo.
        for (int i = 0; i < 16; i++)
            boom.Mix(Steel(r, r.Pitch(2200, 5200), fade: 0.14, hard: 0.7), at: r.Range(0.02, 1.1), gain: r.Range(0.04, 0.14));
        return boom.Mix(Clank(r, 260), at: 0.9, gain: 0.3).In(Space.Valley, 0.3);
    }

    static Signal LyingArmOff(Rng r) =>
        (Steel(r, 310, fade: 0.5, hard: 0.8) + Thud(r, 90, fade: 0.2) + Clank(r, 220).After(0.45) * 0.7).In(Space.Air, 0.15);

    static Signal CoopFlareBurst(Rng r) =>
        (Blast(r, fade: 0.35, bright: 4800, low: 130) + Crackle(r, 1.6, Curve.Hit(0.1, 1.6)) * 0.5).In(Space.Valley, 0.45);
}
