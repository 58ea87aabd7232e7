/*
 * Builds the sounds of the colossus, each from layers that are summed and then filtered or placed
 * in a room. Family ties the names to levels and recipes; the two steady boost loops are short
 * enough to stand there as lambdas. Loops need a whole number of turns of each hum and wave in
 * their length, or the seam would click. The clips that play once end with In, the loops do
 * without it. Shutter and drain borrow Heave from GiantSteps, so a change there reaches them too.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The colossus: its lift, the shutter over the ring that its riders fill, its gun and its jets.</summary>
public static class ColossusNoises
{
    public static Family Family => new Family("colossus", loudness: -18)
        .Add("colossus_lift", decibels: -14, ColossusLift)
        .Add("colossus_lift_ramp", -10, ColossusLiftRamp, variations: 2)
        .Add("colossus_shutter", -14, ColossusShutter)
        .Add("colossus_gun_charge", -6, Charge)
        .Add("colossus_gun_shot", 0, Shot)
        .Add("colossus_boost", -8, Ignition)
        .Add("colossus_boost_drain", -11, ColossusBoostDrain)
        .Add("colossus_boost_loop", -11, r => Noise.Pink(r, 3, loop: true).LowPass(420).HighPass(40) * (Curve.Wave(7, 0.15) + 1))
        .Add("colossus_boost_loop2", -17, r => Noise.White(r, 2, loop: true).BandPass(Curve.Wave(0.5, 250) + 1700, q: 0.9));

    /// <summary>
    /// The length is fixed at 2 seconds to match the loops of Charge and ColossusLift, which add it
    /// to their own; change all three together.
    /// </summary>
    static Signal Rattle(Rng r, double perSecond, double low, double high) =>
        Grit(r, 2, perSecond, low, high, amount: 0.3, loop: true);

    /// <summary>The coils hum on D and A; the game raises the pitch as the gun fills.</summary>
    static Signal Charge(Rng r) =>
        Osc.Fm(2, hz: 73.5, ratio: 2, Curve.Wave(6, 0.6) + 2.2, loop: true)
        + Osc.Fm(2, hz: 220, ratio: 2, Curve.Wave(3, 0.5) + 1, loop: true) * 0.35
        + Rattle(r, perSecond: 60, low: 2000, high: 6000);

    /// <summary>The blast and the bolt's own note, the barrel against its stop, and then steam.</summary>
    static Signal Shot(Rng r) =>
        ((Blast(r, fade: 2.2, bright: 6000, low: 30)
            + Thud(r, 34, fade: 1.4)
            + EnergyTone(147, fade: 1.2, glint: 0.8) * 0.5
            + Steel(r, 95, fade: 1).After(0.12) * 0.5).Drive(1.8)
        + Hiss(r, 1.9, hz: 2600, Curve.Soft((0, 0), (0.3, 1), (1.9, 0))).After(0.5) * 0.12).In(Space.Valley, 0.35);

    /// <summary>
    /// The rush peaks 0.2 seconds in, behind the blast, and has died away at 1.6.
    /// </summary>
    static Signal Ignition(Rng r) =>
        (Blast(r, fade: 0.5, bright: 2600, low: 48)
        + Noise.Pink(r, 1.6).LowPass(700).HighPass(40) * Curve.Soft((0, 0), (0.2, 1.6), (1, 1.3), (1.6, 0))).In(Space.Air, 0.15);

    /// <summary>
    /// The pitch sways about 74 Hz once a second, so the loop holds two full sways.
    /// </summary>
    static Signal ColossusLift(Rng r) =>
        Motor(r, 2, Curve.Wave(1, 3) + 74, loop: true) + Rattle(r, perSecond: 14, low: 500, high: 1400);

    static Signal ColossusLiftRamp(Rng r) =>
        (Thud(r, 70, fade: 0.25)
        + Steel(r, 170, fade: 0.5)
        + Steel(r, 196, fade: 0.3).After(0.09) * 0.4).HighPass(40).In(Space.Shed, 0.2);

    /// <summary>
    /// The steel strikes at 0.43, just before the heave ends at 0.45, so no gap opens between them.
    /// </summary>
    static Signal ColossusShutter(Rng r) =>
        (GiantSteps.Heave(r, 0.45, from: 190, to: 290) * 0.6 + Steel(r, 420, fade: 0.2).After(0.43)).In(Space.Shed, 0.15);

    /// <summary>
    /// The heave sinks by two octaves, from 180 to 45 Hz, and so stays just above the high-pass at
    /// 40.
    /// </summary>
    static Signal ColossusBoostDrain(Rng r) =>
        (Blast(r, fade: 0.25, bright: 1800, low: 60)
        + Blast(r, fade: 0.2, bright: 1200, low: 52).After(0.22) * 0.6
        + GiantSteps.Heave(r, 0.9, from: 180, to: 45) * 0.4).HighPass(40).In(Space.Air, 0.15);
}
