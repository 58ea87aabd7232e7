using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The robot factory: a heavy gate, and an arm with feelings.</summary>
public static class RobotFactory
{
    public static Family Family => new Family("works", loudness: -24)
        .Add("factory_gate", decibels: -8, Gate)
        .Add("gate_jam", -8, Jam, variations: 2)
        .Add("factory_swipe", -12, Swipe, variations: 3)
        .Add("arm_move", -14, Move, variations: 3)
        .Add("arm_grab", -11, Grab, variations: 3)
        .Add("arm_scrape", -14, Scrape, variations: 2)
        .Add("arm_dismay", -13, Dismay)
        .Add("arm_sigh", -13, Sigh);

    /// <summary>A lock falls open, the bars run up, and the hall behind them wakes.</summary>
    static Signal Gate(Rng r)
    {
        const double run = 2.7;
        var speed = Curve.Glide((0, 60), (0.5, 130), (run - 0.3, 130), (run, 60));
        var chain = Motor(r, run, speed) * Curve.Soft((0, 0), (0.2, 0.5), (run - 0.2, 0.5), (run, 0));
        var sound = Signal.Silence(run + 0.8)
            .Mix(Steel(r, 210, fade: 0.4, hard: 0.6) * 0.7 + Thud(r, 80, fade: 0.25), at: 0, gain: 1)
            .Mix(chain, at: 0.12, gain: 0.8);
        for (double t = 0.3; t < run; t += 0.14) sound.Mix(Steel(r, 520, fade: 0.05, hard: 0.3), t, gain: 0.14);
        sound.Mix(Thud(r, 75, fade: 0.3) + Steel(r, 240, fade: 0.35) * 0.4, run, gain: 0.7);
        return (sound + EnergyTone(D5, fade: 0.8).After(0.2) * 0.3 + EnergyTone(A5, fade: 1).After(0.35) * 0.3).In(Space.Shed, 0.25);
    }

    /// <summary>Two tugs against the bolt, the second without much hope.</summary>
    static Signal Jam(Rng r)
    {
        Signal Tug() =>
            Motor(r, 0.12, Curve.Glide((0, 70), (0.1, 150), (0.12, 40))) * Curve.Hit(0.01, 0.14) * 0.6
            + (Steel(r, 230, fade: 0.22, hard: 0.7) * 0.7 + Thud(r, 90, fade: 0.14)).After(0.09);
        return (Tug() + Tug().After(0.42) * 0.7).In(Space.Shed, 0.2);
    }

    /// <summary>A part runs along its rail and clicks into its place.</summary>
    static Signal Swipe(Rng r)
    {
        var rail = Noise.Pink(r, 0.3).BandPass(Curve.Glide((0, 700), (0.2, 2100), (0.3, 1300)), q: 1.4)
            * Curve.Soft((0, 0), (0.1, 0.7), (0.3, 0));
        var motor = Motor(r, 0.3, Curve.Glide((0, 130), (0.3, 260))) * Curve.Soft((0, 0), (0.08, 0.3), (0.3, 0));
        return (rail + motor + Steel(r, 760, fade: 0.06, hard: 0.4).After(0.27) * 0.5).In(Space.Air, 0.1);
    }

    static Signal Move(Rng r)
    {
        double seconds = r.Range(0.65, 0.8);
        var speed = Curve.Glide((0, 90), (seconds * 0.4, 210), (seconds, 120));
        var motor = Motor(r, seconds, speed) * Curve.Soft((0, 0), (0.1, 0.8), (seconds - 0.1, 0.6), (seconds, 0));
        return (motor + Steel(r, 480, fade: 0.08, hard: 0.3) * 0.3).In(Space.Air, 0.1);
    }

    /// <summary>Three strokes over an empty plate of the ore's belt, in time with the arm's (FactoryArm.SCRAPE_TIME).</summary>
    static Signal Scrape(Rng r)
    {
        var sound = Signal.Silence(0.9);
        for (int i = 0; i < 3; i++)
        {
            var stroke = Noise.White(r, 0.24).BandPass(Curve.Glide((0, 1500), (0.24, 2700)), q: 5)
                * Curve.Soft((0, 0), (0.08, 1), (0.24, 0));
            sound.Mix(stroke * 0.7 + Steel(r, 640, fade: 0.14, hard: 0.3) * 0.3, i * 0.267, gain: 0.8);
        }
        return sound.LowPass(4200).In(Space.Air, 0.1);
    }

    /// <summary>Two falling notes: the arm has found nothing.</summary>
    static Signal Dismay(Rng r) =>
        (EnergyTone(G4, fade: 0.22, glint: 0.3)
        + EnergyTone(E4, fade: 0.45, glint: 0.2).After(0.2)
        + Steel(r, 420, fade: 0.08, hard: 0.2).After(0.2) * 0.3).In(Space.Air, 0.15);

    /// <summary>Air leaves the pistons, and the motor's pitch sinks with the claw.</summary>
    static Signal Sigh(Rng r) =>
        (Hiss(r, 1.1, hz: 900, Curve.Soft((0, 0), (0.15, 0.5), (1.1, 0)))
        + Motor(r, 1.5, Curve.Glide((0, 130), (1.5, 62))) * Curve.Soft((0, 0), (0.2, 0.35), (1.5, 0))).In(Space.Air, 0.15);

    /// <summary>Steel fingers close around rusty iron.</summary>
    static Signal Grab(Rng r) =>
        (Steel(r, 360, fade: 0.25, hard: 0.7) * 0.7
        + Thud(r, 120, fade: 0.12) * 0.6
        + Grit(r, 0.2, perSecond: 400, low: 900, high: 3200, Curve.Hit(0.003, 0.2)) * 0.5).In(Space.Shed, 0.12);
}
