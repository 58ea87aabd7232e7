using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The titan takes its pilot in and lets him out. Each clip is as long as its motion in the scene.</summary>
public static class TitanCabin
{
    public static Family Family => new Family("titan_cabin", loudness: -18)
        .Add("titan_board", decibels: -9, Kneel)
        .Add("titan_stand", -8, TitanStand)
        .Add("titan_canopy_open", -12, CanopyOpen)
        .Add("titan_canopy_close", -12, CanopyClose)
        .Add("titan_arm_up", -13, r => (Move(r, 2.4, from: 80, to: 135) + Clunk(r, 85).After(2.35) * 0.5).In(Space.Air, 0.15))
        .Add("titan_arm_down", -13, r => (Move(r, 2.4, from: 135, to: 80) + Clunk(r, 75).After(2.35) * 0.5).In(Space.Air, 0.15))
        .Add("titan_eject", -9, WreckedEmpty);

    /// <summary>A large motor and the gears behind it. Its hum glides from one pitch to another, in hertz.</summary>
    static Signal Move(Rng r, double seconds, double from, double to)
    {
        var level = Curve.Soft((0, 0), (0.2, 1), (seconds - 0.3, 0.9), (seconds, 0));
        var hz = Curve.Glide((0, from), (seconds, to));
        return (Motor(r, seconds, hz) + Motor(r, seconds, hz * 2.52) * 0.3) * level
            + Grit(r, seconds, perSecond: 60, low: 300, high: 1400, level * 0.25);
    }

    static Signal Clunk(Rng r, double hz) => Thud(r, hz, fade: 0.25) + Steel(r, hz * 2, fade: 0.5, hard: 0.45) * 0.5;

    /// <summary>The titan goes down on its knees, before its pilot gets in or out.</summary>
    static Signal Kneel(Rng r) =>
        (Move(r, 3, from: 95, to: 48)
        + Hiss(r, 2.6, hz: 1500, Curve.Hit(0.15, 2.6)) * 0.5
        + Clunk(r, 52).After(2.9)).In(Space.Air, 0.2);

    /// <summary>The lock opens, air gets out, and the canopy rises.</summary>
    static Signal CanopyOpen(Rng r) =>
        (Clunk(r, 120) * 0.5
        + Hiss(r, 0.8, hz: 2600, Curve.Hit(0.01, 0.8))
        + Move(r, 1.1, from: 150, to: 220).After(0.1) * 0.6).In(Space.Air, 0.15);

    /// <summary>The canopy sinks into its lock and is sealed.</summary>
    static Signal CanopyClose(Rng r) =>
        (Move(r, 1.2, from: 220, to: 150) * 0.6
        + (Clunk(r, 110) * 0.7 + Hiss(r, 0.4, hz: 3000, Curve.Hit(0.02, 0.35)) * 0.5).After(1.15)).In(Space.Air, 0.15);

    /// <summary>The titan rises from its knees, with its pilot on board.</summary>
    static Signal TitanStand(Rng r) =>
        (Move(r, 2.9, from: 44, to: 105)
        + EnergyTone(D4 / 2, fade: 1.4) * 0.4
        + EnergyTone(A4 / 2, fade: 1.6).After(0.35) * 0.35).In(Space.Air, 0.2);

    /// <summary>A titan without a pilot at its controls is wrecked.</summary>
    static Signal WreckedEmpty(Rng r) =>
        (Blast(r, fade: 0.25, bright: 5000, low: 80) * 0.6
        + Clunk(r, 140)
        + Hiss(r, 0.7, hz: 1900, Curve.Hit(0.01, 0.7))).In(Space.Air, 0.2);
}
