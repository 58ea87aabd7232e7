using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The titan's steps and stomps, and the switch of its floodlights.</summary>
public static class GiantSteps
{
    // titan_stomp is a plain step. In a stomp the foot is lifted, slams down, and the titan straightens up.
    public static Family Family => new Family("giant_steps", loudness: -18)
        .Add("titan_stomp", decibels: -7, Step, variations: 4)
        .Add("titan_stomp_lift", -11, r => Heave(r, 1.2, from: 55, to: 150).In(Space.Air, 0.15))
        .Add("titan_stomp_slam", -1, Slam, variations: 2)
        .Add("titan_stomp_settle", -13, r => Heave(r, 0.6, from: 120, to: 60).After(0.15).In(Space.Air, 0.15))
        .Add("titan_lights", -11, Floodlight);

    /// <summary>A stomp's blow: a heavy step, and earth that flies.</summary>
    static Signal Slam(Rng r)
    {
        var earth = Curve.Soft((0, 1), (0.3, 0.5), (0.9, 0));
        return (Footfall(r, r.Range(36, 42), 1.1)
            + Grit(r, 0.9, perSecond: 900, low: 160, high: 1700, earth) * 0.6).Drive(1.6).In(Space.Valley, 0.3);
    }

    /// <summary>A step: the ground thuds, the plates ring, and a piston lets off its air.</summary>
    static Signal Footfall(Rng r, double pitch, double seconds) =>
        Thud(r, pitch, seconds) * 1.4
        + Thud(r, pitch * 2.1, seconds * 0.4) * 0.6
        + Steel(r, pitch * 2.6, seconds, hard: 0.4).After(0.02) * 0.35
        + Grit(r, seconds * 0.6, perSecond: 500, low: 200, high: 1500, Curve.Hit(0.01, seconds * 0.6)) * 0.3
        + Hiss(r, 0.3, hz: 1800, Curve.Hit(0.04, 0.28)).After(seconds * 0.4) * 0.08;

    /// <summary>Gears under load, from one pitch to another.</summary>
    public static Signal Heave(Rng r, double seconds, double from, double to)
    {
        var swell = Curve.Soft((0, 0), (seconds * 0.25, 1), (seconds * 0.8, 0.8), (seconds, 0));
        return Motor(r, seconds, Curve.Glide((0, from), (seconds, to))) * swell + Hiss(r, seconds, hz: 1400, swell) * 0.15;
    }

    /// <summary>A large switch is thrown, and the lamp hums up.</summary>
    static Signal Floodlight(Rng r) =>
        (Thud(r, 85, fade: 0.18)
        + Steel(r, 310, fade: 0.3, hard: 0.6) * 0.5
        + Heave(r, 0.7, from: 98, to: 147).After(0.06) * 0.3).HighPass(45).In(Space.Shed, 0.2);

    static Signal Step(Rng r) =>
        Footfall(r, r.Range(50, 58), 0.65).HighPass(36).Drive(3).HighPass(20).In(Space.Valley, 0.12);
}
