using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// Two workshops that make parts of the rocket: the hive buzzes and crackles, the carousel (cent_) whirls and rings like a
/// fairground.
/// </summary>
public static class RocketShops
{
    public static Family Family => new Family("rocketshops", loudness: -24)
        .Add("hive_gate_open", decibels: -11, r => Run(r, 1.6, from: 120, to: 165, stop: 380))
        .Add("hive_gate_close", -11, r => Run(r, 1.6, from: 160, to: 115, stop: 260))
        .Add("hive_grab", -11, Grab, variations: 2)
        .Add("hive_raise", -12, r => Run(r, 2, from: 140, to: 220, stop: 520))
        .Add("hive_melt", -12, Melt)
        .Add("hive_print", -13, Print)
        .Add("hive_arm", -17, r => Motor(r, 3.2, Curve.Wave(1.875, 34) + Curve.Wave(0.625, 18) + 210, loop: true))
        .Add("hive_throw", -19, HiveThrow, variations: 3)
        .Add("hive_node", -23, Node, variations: NodeNotes.Length)
        .Add("hive_print_spark", -21, Spark, variations: 4)
        // The rocket's nose is finished. The welding is hive_print_spark.
        .Add("hive_seam", -7, r => Done(r, D5, A5, D6))
        .Add("hive_lid_open", -8, r => Heavy(r, 2.4, from: 58, to: 84))
        .Add("hive_lid_close", -8, r => Heavy(r, 2.4, from: 82, to: 55))
        .Add("hive_lift_move", -11, r => Hydraulic(r, 1.1, 70))
        .Add("hive_lift_stop", -9, Stop, variations: 3)
        // A robot floats up from its pad, goes over to the disk, and stands still there.
        .Add("cent_pad_up", -12, Levitate)
        .Add("cent_slide", -15, r => Run(r, 1.5, from: 180, to: 200, stop: 640))
        .Add("cent_pad_down", -12, Step, variations: 2)
        .Add("cent_glass_down", -12, r => Run(r, 1.6, from: 200, to: 140, stop: 900))
        .Add("cent_glass_up", -13, r => Hydraulic(r, 1.6, 130))
        .Add("cent_spin", -10, Spin)
        .Add("cent_burst", -5, Burst)
        .Add("cent_vortex", -11, Vortex)
        .Add("cent_potter", -13, Organ)
        .Add("cent_seam_spark", -22, Spark, variations: 4)
        .Add("cent_done", -7, r => Done(r, G4, D5, G5))
        .Add("cent_spin_down", -11, r => Motor(r, 2.6, Curve.Glide((0, 125), (2.6, 28))) * Curve.Soft((0, 0), (0.1, 1), (2.6, 0)))
        .Add("cent_shutter_open", -9, r => Heavy(r, 1.6, from: 74, to: 104))
        .Add("cent_shutter_close", -9, r => Heavy(r, 1.6, from: 100, to: 70))
        .Add("cent_rise_move", -11, r => Hydraulic(r, 3, 62))
        .Add("cent_rise_stop", -8, Stop, variations: 2);

    /// <summary>Notes of the atoms that settle on the frame, in the order in which they are played.</summary>
    static readonly double[] NodeNotes = [D6, A5 * 2, E5 * 2, D6 * 2, A5, G5 * 2];

    static Curve Swell(double seconds) => Curve.Soft((0, 0), (0.15, 1), (seconds - 0.25, 0.9), (seconds, 0));

    /// <summary>A light drive that goes from one speed to another and meets its stop.</summary>
    /// <param name="stop">Pitch of the steel that it meets, in hertz.</param>
    static Signal Run(Rng r, double seconds, double from, double to, double stop)
    {
        var drive = Motor(r, seconds, Curve.Glide((0, from), (seconds, to))) * 0.5
            + Noise.Pink(r, seconds).BandPass(6 * to, q: 2) * 0.4;
        var end = Steel(r, stop, fade: 0.2) * 0.4 + Thud(r, 120, fade: 0.1) * 0.3;
        return (drive * Swell(seconds) + end.After(seconds - 0.06)).In(Space.Shed, 0.12);
    }

    /// <summary>A roof that is unlatched and rolls on its rails.</summary>
    static Signal Heavy(Rng r, double seconds, double from, double to)
    {
        var roll = Motor(r, seconds, Curve.Glide((0, from), (seconds, to))) * 0.5
            + Grit(r, seconds, perSecond: 160, low: 250, high: 1300, amount: 0.5) * 0.5;
        var latch = Steel(r, 300, fade: 0.25, hard: 0.7) * 0.5 + Hiss(r, 0.7, hz: 1500, Curve.Hit(0.02, 0.7)) * 0.3;
        var end = Thud(r, 62, fade: 0.35) + Steel(r, 170, fade: 0.45) * 0.4;
        return (latch + roll * Swell(seconds) + end.After(seconds - 0.05)).In(Space.Shed, 0.2);
    }

    static Signal Hydraulic(Rng r, double seconds, double hz) =>
        (Motor(r, seconds, Curve.Glide((0, hz), (seconds, 1.3 * hz))) * Swell(seconds)
        + Hiss(r, seconds, hz: 1100, Swell(seconds)) * 0.25).In(Space.Shed, 0.15);

    /// <summary>A heavy lift locks at the end of its way.</summary>
    static Signal Stop(Rng r) =>
        (Thud(r, r.Near(66, 0.06), fade: 0.28)
        + Steel(r, 210, fade: 0.35, hard: 0.6) * 0.5
        + Hiss(r, 0.5, hz: 1400, Curve.Hit(0.03, 0.5)) * 0.2).In(Space.Shed, 0.18);

    static Signal Step(Rng r) =>
        (Thud(r, 110, fade: 0.14) + Steel(r, 410, fade: 0.25) * 0.5 + EnergyTone(A4, fade: 0.4) * 0.25).In(Space.Shed, 0.12);

    static Signal Grab(Rng r)
    {
        var reach = Motor(r, 0.6, Curve.Glide((0, 190), (0.6, 280))) * Swell(0.6) * 0.4;
        var pincers = Steel(r, 540, fade: 0.12, hard: 0.7).After(0.55) * 0.6
            + Steel(r, 400, fade: 0.2, hard: 0.6).After(0.64) * 0.7;
        return (reach + pincers).In(Space.Shed, 0.12);
    }

    static Signal Spark(Rng r) => Grit(r, 0.22, perSecond: 2200, low: 1800, high: 6000, Curve.Hit(0.01, 0.22)).HighPass(600);

    /// <summary>A swarm of saws a hair apart, over something that boils.</summary>
    static Signal Melt(Rng r)
    {
        const double seconds = 4;
        var sound = Grit(r, seconds, perSecond: 500, low: 1200, high: 5000, amount: 0.4, loop: true) * 0.5;
        foreach (double hz in (double[])[146, 147.25, 148.5, 220])
        {
            var wing = Osc.Saw(seconds, Curve.Wave(1.25, 2) + hz, loop: true).BandPass(Curve.Wave(0.5, 200) + 650, q: 1.2);
            sound.Mix(wing, at: r.Next() * seconds, gain: 0.16);
        }
        for (int i = 0; i < 26; i++)
            sound.Mix(Bubble(r.Pitch(200, 600), seconds: r.Range(0.05, 0.11)), at: r.Next() * seconds, gain: r.Range(0.1, 0.35));
        return sound;
    }

    /// <summary>Two arcs that sweep to and fro, and a tick for each of the eight rows per second.</summary>
    static Signal Print(Rng r)
    {
        const double seconds = 4;
        var sweep = Curve.Wave(0.5, 0.25) + 0.7;
        var sound = Grit(r, seconds, perSecond: 900, low: 1400, high: 6000, sweep, loop: true) * 0.6
            + Osc.Saw(seconds, hz: 110, loop: true).BandPass(Curve.Wave(0.5, 300) + 1000, q: 1.5) * 0.25;
        for (int i = 0; i < 8 * seconds; i++)
            sound.Mix(Steel(r, i % 2 == 0 ? 820 : 700, fade: 0.04, hard: 0.4), i / 8.0, gain: 0.12);
        return sound;
    }

    /// <summary>A workshop has finished its part of the rocket: a thud, some steam, and three rising tones.</summary>
    static Signal Done(Rng r, double low, double middle, double high) =>
        (Thud(r, 74, fade: 0.25) * 0.7
        + Hiss(r, 1.1, hz: 1500, Curve.Hit(0.04, 1.1)) * 0.25
        + (EnergyTone(low, fade: 1.1).After(0.1)
            + EnergyTone(middle, fade: 1.1).After(0.26)
            + EnergyTone(high, fade: 1.5).After(0.42)) * 0.45).In(Space.Shed, 0.25);

    static Signal Levitate(Rng r)
    {
        const double seconds = 2.4;
        var rising = Curve.Glide((0, D4), (seconds, A4));
        var field = (Osc.Sine(seconds, rising) + Osc.Sine(seconds, rising * 2.01) * 0.4) * (Curve.Wave(7, 0.25) + 0.7);
        return ((field * 0.5 + Noise.Pink(r, seconds).BandPass(rising * 5, q: 4) * 0.5) * Swell(seconds)).In(Space.Shed, 0.2);
    }

    /// <summary>A turning disk. The game raises the pitch with its speed.</summary>
    static Signal Spin(Rng r)
    {
        const double seconds = 2;
        var wind = Noise.Pink(r, seconds, loop: true).BandPass(Curve.Wave(4, 180) + 620, q: 1.4) * (Curve.Wave(4, 0.35) + 0.6);
        var sound = Motor(r, seconds, hz: 110, loop: true) * 0.45 + wind;
        for (int i = 0; i < 8; i++) sound.Mix(Thud(r, 90, fade: 0.07), i * seconds / 8, gain: 0.2);
        return sound;
    }

    static Signal Burst(Rng r) =>
        (Blast(r, fade: 0.7, bright: 3200, low: 70) * 0.7
        + Grit(r, 1.3, perSecond: 700, low: 2000, high: 6500, Curve.Hit(0.01, 1.3)) * 0.5
        + (EnergyTone(D6, fade: 1) + EnergyTone(A5, fade: 1.2).After(0.05)) * 0.25).In(Space.Shed, 0.3);

    static Signal Vortex(Rng r)
    {
        const double seconds = 3;
        var whirl = Noise.Pink(r, seconds, loop: true).BandPass(Curve.Wave(6, 500) + 1500, q: 3) * (Curve.Wave(6, 0.3) + 0.7);
        var chord = Osc.Sine(seconds, hz: 294, loop: true) + Osc.Sine(seconds, hz: 441, loop: true) * 0.6;
        return whirl
            + chord * (Curve.Wave(3, 0.03) + 0.07)
            + Grit(r, seconds, perSecond: 120, low: 3000, high: 6500, amount: 0.3, loop: true) * 0.3;
    }

    /// <summary>The carousel builds a cabin up row by row, like a potter, to a waltz.</summary>
    static Signal Organ(Rng r)
    {
        const double beat = 0.25;
        double[] tune = [D4, A4, D5, G4, D5, G5, E4, A4, E5, A4, E5, A5, D4, A4, D5, G4, D5, E5, A4, G5, E5, D5, A4, E5];
        var sound = Noise.Pink(r, tune.Length * beat, loop: true).BandPass(Curve.Wave(4, 120) + 480, q: 2) * 0.3;
        for (int i = 0; i < tune.Length; i++)
        {
            bool accented = i % 3 == 0;
            sound.Mix(EnergyTone(tune[i], fade: accented ? 0.6 : 0.3), i * beat, gain: accented ? 0.5 : 0.3);
        }
        return sound;
    }

    /// <summary>An atom settles on the frame.</summary>
    static Signal Node(Rng r, int which) => EnergyTone(NodeNotes[which], fade: 0.09, glint: r.Range(0.3, 0.8));

    /// <summary>The whoosh of an atom that an arm throws onto the part's frame.</summary>
    static Signal HiveThrow(Rng r) =>
        Noise.Pink(r, 0.22).BandPass(Curve.Glide((0, 900), (0.22, 2400)), q: 2) * Curve.Hit(0.05, 0.22);
}
