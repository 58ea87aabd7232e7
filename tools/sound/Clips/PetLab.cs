using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>How a pet is got: the dune that holds it, the twin couriers, and the lab with a jar and tills for planks.</summary>
public static class PetLab
{
    public static Family Family => new Family("petlab", loudness: -24)
        .Add("pet_trap_blow", decibels: -7, Gust, variations: 3)
        .Add("pet_trap_free", -8, PetTrapFree)
        .Add("twins_engine", -17, Jet)
        .Add("twins_land", -14, TwinsLand, variations: 2)
        .Add("twins_liftoff", -12, TwinsLiftoff, variations: 2)
        .Add("twins_winch", -17, Winch)
        .Add("twins_sleep", -14, TwinsSleep)
        .Add("lab_gate_open", -12, r => Gate(r, fromHz: 120, toHz: 190))
        .Add("lab_gate_close", -12, r => Gate(r, fromHz: 180, toHz: 105))
        .Add("lab_plank_in", -11, r => Till(r, D5, A5))
        .Add("lab_plank_out", -11, r => Till(r, A5, E5))
        .Add("lab_bank_settle", -11, PlanksInJar, variations: 3)
        .Add("plank_give", -11, Crumble);

    static Curve Swell(double seconds) => Curve.Soft((0, 0), (seconds * 0.25, 1), (seconds * 0.7, 0.8), (seconds, 0));

    /// <summary>A motor that goes from one pitch to another.</summary>
    static Signal Drive(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to))) * Swell(seconds);

    static Signal Notes(double every, double fade, params double[] notes)
    {
        var sound = Signal.Silence(every * notes.Length + 2 * fade);
        for (int i = 0; i < notes.Length; i++) sound.Mix(EnergyTone(notes[i], fade), i * every, gain: 1);
        return sound;
    }

    static Signal Gust(Rng r) =>
        (Hiss(r, 0.9, hz: 800, Curve.Hit(0.12, 0.9))
        + Hiss(r, 1.1, hz: 2600, Curve.Hit(0.25, 1.1)) * 0.4
        + Grit(r, 1.4, perSecond: 1100, low: 900, high: 5500, Curve.Hit(0.3, 1.4)) * 0.5).In(Space.Air, 0.12);

    static Signal Jet(Rng r)
    {
        const double loopTime = 3;
        var air = Noise.Pink(r, loopTime, loop: true);
        var flame = air.BandPass(520, q: 0.8) * (Curve.Wander(r, loopTime, 42) * 0.3 + 1) + air.BandPass(2100, q: 1.2) * 0.4;
        return flame.HighPass(90).LowPass(6000) + Osc.Sine(loopTime, hz: 1174, loop: true) * 0.006;
    }

    static Signal Winch(Rng r)
    {
        const double loopTime = 2;
        const int clicks = 16;
        var sound = Motor(r, loopTime, hz: 220, loop: true) * 0.4;
        for (int i = 0; i < clicks; i++)
            sound.Mix(Steel(r, i % 2 == 0 ? 1250 : 1080, fade: 0.03, hard: 0.6), at: 0.05 + i * loopTime / clicks, gain: 0.3);
        return sound;
    }

    /// <summary>The gate's leaves run on rubber, and water stirs behind them.</summary>
    static Signal Gate(Rng r, double fromHz, double toHz) =>
        (Hiss(r, 0.4, hz: 1900, Curve.Hit(0.02, 0.4)) * 0.35
        + Drive(r, 0.62, fromHz, toHz) * 0.5
        + Thud(r, 90, fade: 0.14).After(0.6) * 0.7
        + Bubble(420, seconds: 0.09).After(0.68) * 0.25
        + Bubble(560, seconds: 0.07).After(0.79) * 0.2).In(Space.Shed, 0.15);

    /// <summary>A till takes a plank or gives one out: a clack, and two notes.</summary>
    static Signal Till(Rng r, double first, double second) =>
        (Steel(r, 700, fade: 0.05, hard: 0.7) * 0.5
        + Thud(r, 150, fade: 0.06) * 0.5
        + Notes(every: 0.1, fade: 0.35, first, second).After(0.04) * 0.5).In(Space.Shed, 0.2);

    /// <summary>A knock on thick glass, and planks that clink ever more faintly.</summary>
    static Signal PlanksInJar(Rng r)
    {
        var sound = Signal.Silence(1) + Thud(r, 140, fade: 0.1) * 0.6 + Steel(r, 1320, fade: 0.35, hard: 0.8) * 0.4;
        for (int i = 1; i < 6; i++)
            sound.Mix(Steel(r, r.Pitch(1500, 2300), fade: 0.07, hard: 0.7), i * 0.09 + r.Range(0, 0.03), gain: 0.35 - i * 0.05);
        return sound.In(Space.Shed, 0.2);
    }

    /// <summary>A plank leaves the backpack: it falls into pixels, which tinkle down the scale.</summary>
    static Signal Crumble(Rng r)
    {
        double[] notes = [D6, A5, G5, E5, D5];
        var sound = Signal.Silence(1.4);
        // Two neighbouring notes take turns; after every four strokes both move one note down.
        for (int i = 0; i < 14; i++)
            sound.Mix(EnergyTone(notes[Math.Min(i / 4 + i % 2, 4)], fade: 0.25), i * 0.05, gain: r.Range(0.14, 0.26));
        return sound.In(Space.Shed, 0.25);
    }

    static Signal PetTrapFree(Rng r) =>
        (Thud(r, 130, fade: 0.14)
        + Grit(r, 0.7, perSecond: 900, low: 700, high: 4500, Curve.Hit(0.02, 0.7)) * 0.6
        + Notes(every: 0.09, fade: 0.6, D5, G5, A5, D6).After(0.12) * 0.5).In(Space.Air, 0.2);

    static Signal TwinsLand(Rng r) =>
        (Thud(r, 170, fade: 0.08)
        + Steel(r, r.Pitch(620, 760), fade: 0.09) * 0.4
        + Hiss(r, 0.3, hz: 2400, Curve.Hit(0.02, 0.3)) * 0.25).In(Space.Air, 0.12);

    static Signal TwinsLiftoff(Rng r) =>
        (Thud(r, 110, fade: 0.14) * 0.7
        + Hiss(r, 1.4, hz: 1300, Swell(1.4)) * 0.6
        + Drive(r, 1.4, 160, 520) * 0.4).In(Space.Air, 0.15);

    static Signal TwinsSleep(Rng r) =>
        (Drive(r, 1.1, 340, 60) * 0.3 + Notes(every: 0.26, fade: 0.7, A5, G5, D5).After(0.1) * 0.5).In(Space.Air, 0.2);
}
