using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The smelter: a gas burner, thick lava, a heavy crane, and four quick arms that print and weld.</summary>
public static class Smelter
{
    /// <summary>Seconds in which the gate moves, and in which the crane's boom swings and runs out (Smelter.Timeline).</summary>
    const double GATE = 2.4, BOOM = 4.2;

    public static Family Family => new Family("smelter", loudness: -24)
        // Lasts while the arms carry a robot to its pedestal.
        .Add("smelt_grab", decibels: -15, r => Motor(r, 2, Curve.Wave(0.5, 18) + 132, loop: true))
        .Add("smelt_set", -10, r => (Thud(r, 92, 0.22) + Steel(r, 310, 0.35, hard: 0.4) * 0.6).In(Space.Air, 0.12), variations: 2)
        .Add("smelt_burn", -14, Burner)
        .Add("smelt_lava", -14, SmeltLava)
        .Add("smelt_trolley", -13, Trolley)
        .Add("smelt_head_grab", -13, r => Servo(r, 0.65, from: 170, to: 250).In(Space.Shed, 0.1))
        .Add("smelt_head_click", -11, SmeltHeadClick, variations: 2)
        .Add("smelt_boom", -11, CraneBoom)
        .Add("smelt_gate_open", -10, GateOpen)
        .Add("smelt_gate_close", -8, GateClose)
        .Add("smelt_splash", -7, Splash, variations: 2)
        .Add("smelt_melt", -11, r => Sizzle(r, 4, grains: 1500) + Blubs(r, 4, count: 46, low: 180, high: 520) * 0.35)
        .Add("smelt_drink", -11, SmeltDrink)
        .Add("smelt_weld", -12, Tack, variations: 4)
        .Add("smelt_seam", -12, r => Sizzle(r, 3, grains: 1800) + Buzz(3, 98) * 0.35)
        .Add("smelt_print", -15, Printer)
        .Add("smelt_done", -7, Done);

    /// <summary>Gas that roars and flutters under the bath of lava.</summary>
    static Signal Burner(Rng r)
    {
        const double seconds = 6;
        var flutter = Curve.Wave(7.5, 0.1) + Curve.Wave(11, 0.08) + Curve.Wave(0.5, 0.1) + 0.8;
        return Noise.Pink(r, seconds, loop: true).BandPass(Curve.Wave(1 / 3.0, 40) + 240, q: 0.6) * flutter
            + Noise.White(r, seconds, loop: true).BandPass(1700, q: 1.2) * 0.035;
    }

    /// <summary>A loop of slow, thick bubbles.</summary>
    static Signal Blubs(Rng r, double seconds, int count, double low, double high)
    {
        var sound = Signal.Silence(seconds, loop: true);
        for (int i = 0; i < count; i++)
            sound.Mix(Bubble(r.Pitch(low, high), seconds: r.Range(0.1, 0.26)), at: r.Next() * seconds, gain: r.Range(0.25, 0.9));
        return sound;
    }

    static Signal Sizzle(Rng r, double seconds, double grains) =>
        Grit(r, seconds, grains, low: 1300, high: 6000, Curve.Wave(1, 0.2) + 0.7, loop: true)
        + Noise.White(r, seconds, loop: true).BandPass(2900, q: 1) * 0.1;

    static Signal Buzz(double seconds, double hz) =>
        Osc.Saw(seconds, hz, loop: true).BandPass(800, q: 1.2) * (Curve.Wave(10, 0.15) + 0.5);

    static Signal Servo(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds * 0.6, to), (seconds, from)))
        * Curve.Soft((0, 0), (seconds * 0.2, 1), (seconds * 0.8, 0.9), (seconds, 0));

    /// <summary>Two pairs of wheels, which knock at each joint of the rail.</summary>
    static Signal Trolley(Rng r)
    {
        const double seconds = 2.4, joint = 0.6;
        var sound = Motor(r, seconds, hz: 95, loop: true) * 0.5 + Noise.Brown(r, seconds, loop: true).BandPass(190, q: 1) * 0.5;
        for (int i = 0; i < 4; i++)
            sound.Mix(Steel(r, 270, fade: 0.12, hard: 0.3), i * joint, gain: 0.35)
            .Mix(Steel(r, 240, fade: 0.12, hard: 0.3), i * joint + 0.17, gain: 0.25);
        return sound;
    }

    static Signal CraneBoom(Rng r) =>
        (Steel(r, 300, fade: 0.2) * 0.4
        + Servo(r, BOOM, from: 52, to: 84) * 0.6
        + Hiss(r, BOOM, hz: 900, Curve.Soft((0, 0), (0.8, 0.12), (BOOM, 0)))
        + (Thud(r, 80, fade: 0.25) * 0.6 + Steel(r, 180, fade: 0.6, hard: 0.4) * 0.4).After(BOOM - 0.1)).In(Space.Air, 0.15);

    /// <summary>The leaves of the gate move.</summary>
    static Signal Leaves(Rng r, double seconds) =>
        Servo(r, seconds, from: 48, to: 72) * 0.4
        + Noise.Pink(r, seconds).BandPass(430, q: 2.5) * Curve.Soft((0, 0), (seconds * 0.5, 0.9), (seconds, 0));

    static Signal GateOpen(Rng r) =>
        (Steel(r, 350, fade: 0.2, hard: 0.6) * 0.5
        + Hiss(r, 0.9, hz: 1500, Curve.Hit(0.05, 0.9)).After(0.5) * 0.5
        + Leaves(r, GATE - 0.7).After(0.7)
        + Thud(r, 90, fade: 0.2).After(GATE - 0.1) * 0.4).In(Space.Shed, 0.15);

    /// <summary>The leaves meet before the travel is over; then they are latched.</summary>
    static Signal GateClose(Rng r)
    {
        const double meet = 1.52;
        var slam = Thud(r, 58, fade: 0.45)
            + Steel(r, 150, fade: 0.8, hard: 0.6) * 0.7
            + Hiss(r, 0.9, hz: 1400, Curve.Hit(0.08, 0.9)) * 0.25;
        return (Leaves(r, meet + 0.1) + slam.After(meet) + Steel(r, 380, fade: 0.15).After(meet + 0.4) * 0.3).In(Space.Shed, 0.2);
    }

    static Signal Splash(Rng r) =>
        (Thud(r, 70, fade: 0.3) * 0.6
        + Squelch(r, 0.5, from: 420, to: 160)
        + Hiss(r, 1.6, hz: 2200, Curve.Hit(0.06, 1.6)) * 0.4
        + Grit(r, 1.4, perSecond: 700, low: 1300, high: 5500, Curve.Hit(0.05, 1.4)) * 0.5).In(Space.Shed, 0.18);

    static Signal Tack(Rng r) =>
        (Steel(r, 820, fade: 0.07, hard: 0.7) * 0.3
        + Grit(r, 0.32, perSecond: 2200, low: 1400, high: 6500, Curve.Hit(0.004, 0.32))
        + Osc.Saw(0.2, hz: 98).BandPass(1000, q: 1.2) * Curve.Hit(0.004, 0.2) * 0.6).In(Space.Air, 0.08);

    /// <summary>Two printing arms that move to and fro, out of step.</summary>
    static Signal Printer(Rng r)
    {
        const double seconds = 5;
        return Motor(r, seconds, Curve.Wave(1.6, 50) + D4, loop: true) * 0.4
            + Motor(r, seconds, Curve.Wave(1.2, 40) + A4 / 2, loop: true) * 0.4
            + Sizzle(r, seconds, grains: 350) * 0.45;
    }

    /// <summary>The steam is let off, and the workshop sings that it is done.</summary>
    static Signal Done(Rng r) =>
        (Hiss(r, 1.4, hz: 1200, Curve.Hit(0.08, 1.4)) * 0.25
        + EnergyTone(D4, fade: 1.2).After(0.3)
        + EnergyTone(A4, fade: 1.2).After(0.55)
        + EnergyTone(G4, fade: 1.2).After(0.8)
        + (EnergyTone(D5, fade: 2) + EnergyTone(A5, fade: 2) * 0.4).After(1.1)).In(Space.Valley, 0.18);

    static Signal SmeltLava(Rng r) =>
        Blubs(r, 6, count: 30, low: 70, high: 210) + Noise.Brown(r, 6, loop: true).BandPass(120, q: 0.9) * 0.25;

    static Signal SmeltHeadClick(Rng r) =>
        (Steel(r, 640, fade: 0.08, hard: 0.7) * 0.6 + Steel(r, 410, fade: 0.22).After(0.07)).In(Space.Shed, 0.12);

    /// <summary>A part that hangs in the bath draws up lava.</summary>
    static Signal SmeltDrink(Rng r) =>
        Blubs(r, 3, count: 44, low: 110, high: 330) + Buzz(3, D4 / 4) * 0.5 + Sizzle(r, 3, grains: 400) * 0.4;
}
