using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>What robots move on, at their usual pace. Dozens are about at once, so all of it is dull and low.</summary>
public static class Chassis
{
    /// <summary>Seconds of a loop.</summary>
    const double Round = 2;

    /// <summary>Factors for the pitch of each trade's robots: gardeners are light, soldiers heavy.</summary>
    const double Garden = 1.3, Worker = 1, Soldier = 0.75;

    public static Family Family => new Family("chassis", loudness: -27)
        .Add("robot_biped", decibels: -13, r => Legs(r, Worker))
        .Add("robot_garden_legs", -14, r => Legs(r, Garden))
        .Add("robot_chicken", -12, r => Legs(r, Soldier))
        .Add("robot_hexapod", -14, r => Claws(r, Worker))
        .Add("robot_garden_spider", -15, r => Claws(r, Garden))
        .Add("robot_soldier_spider", -13, r => Claws(r, Soldier))
        .Add("robot_worker_tracks", -13, r => Tracks(r, Worker))
        .Add("robot_garden_tracks", -14, r => Tracks(r, Garden))
        .Add("robot_tracks", -12, r => Tracks(r, Soldier))
        .Add("robot_worker_wheels", -14, r => Wheels(r, Worker))
        .Add("robot_garden_wheels", -15, r => Wheels(r, Garden))
        .Add("robot_soldier_wheels", -13, r => Wheels(r, Soldier))
        .Add("robot_worker_hover", -14, r => Cushion(r, Worker))
        .Add("robot_garden_hover", -16, r => Cushion(r, Garden))
        .Add("robot_jet", -14, r => Cushion(r, Soldier));

    /// <summary>Tin boots, four steps per second, and a small joint that turns for each.</summary>
    static Signal Legs(Rng r, double pitch)
    {
        const int steps = 8;
        var walk = Motor(r, Round, hz: 165 * pitch, loop: true) * (Curve.Wave(steps / Round, 0.09) + 0.11);
        for (int i = 0; i < steps; i++)
        {
            double at = i * Round / steps + r.Range(0, 0.012);
            walk.Mix(Thud(r, 120 * pitch, fade: 0.09), at, gain: r.Range(0.4, 0.55));
            walk.Mix(Steel(r, 390 * pitch, fade: 0.07, hard: 0.25), at, gain: r.Range(0.1, 0.18));
            walk.Mix(Grit(r, 0.09, perSecond: 900, low: 400, high: 2200, Curve.Hit(0.004, 0.1)), at + 0.02, gain: 0.5);
        }
        return walk.LowPass(3400);
    }

    /// <summary>Many pointed feet, never quite together.</summary>
    static Signal Claws(Rng r, double pitch)
    {
        const int steps = 22;
        var walk = Motor(r, Round, hz: 240 * pitch, loop: true) * 0.06;
        for (int i = 0; i < steps; i++)
        {
            double at = i * Round / steps + r.Range(0, 0.03);
            walk.Mix(Steel(r, r.Pitch(480, 680) * pitch, fade: 0.045, hard: 0.3), at, gain: r.Range(0.1, 0.25));
            walk.Mix(Thud(r, 210 * pitch, fade: 0.045), at, gain: r.Range(0.2, 0.35));
        }
        return walk.LowPass(3800);
    }

    /// <summary>Links fall on packed ground under a slow motor.</summary>
    static Signal Tracks(Rng r, double pitch)
    {
        const int links = 24;
        var roll = Motor(r, Round, hz: 92 * pitch, loop: true) * 0.3
            + Grit(r, Round, perSecond: 700, low: 300, high: 1900, Curve.Wander(r, Round, 12) * 0.3 + 0.5, loop: true);
        for (int i = 0; i < links; i++)
            roll.Mix(
                Steel(r, r.Pitch(230, 330) * pitch, fade: 0.06, hard: 0.25), i * Round / links + r.Range(0, 0.01),
                gain: r.Range(0.1, 0.2));
        return roll.LowPass(3000);
    }

    /// <summary>Gravel under rubber, and an even hum.</summary>
    static Signal Wheels(Rng r, double pitch) =>
        (Motor(r, Round, hz: 138 * pitch, loop: true) * 0.35
        + Noise.Pink(r, Round, loop: true).BandPass(420 * pitch, q: 0.8) * (Curve.Wander(r, Round, 9) * 0.25 + 0.7)
        + Grit(r, Round, perSecond: 260, low: 500, high: 2400, amount: 0.6, loop: true)).LowPass(2800);

    /// <summary>A fan presses air into a skirt that flutters.</summary>
    static Signal Cushion(Rng r, double pitch) =>
        (Motor(r, Round, hz: 205 * pitch, loop: true) * 0.2
        + Noise.Pink(r, Round, loop: true).BandPass(640 * pitch, q: 0.7) * (Curve.Wave(13, 0.18) + 0.8)).LowPass(3200);
}
