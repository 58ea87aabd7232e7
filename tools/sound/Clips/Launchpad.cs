using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The heavy drone with its ropes, the legs and clamps that hold it on a workshop, and all that moves on the rocket before its
/// flight.
/// </summary>
public static class Launchpad
{
    // The knob is a winch at the gangway's end, and the hatch covers the launch panel. The gangway comes out once the knob has
    // risen. The mast goes down once the knob has unfolded, and up once the lift has folded. The silence at the start of their
    // clips is that wait: see RISE_SHARE and UNPACK_SHARE in the game's RocketGear, and GANG_TIME and MAST_TIME in RocketDock.
    public static Family Family => new Family("launchpad", loudness: -22)
        .Add("heavy_drone_engine", decibels: -5, Turbines)
        .Add("drone_preflight", -9, Preflight)
        .Add("drone_start", -3, Ignition)
        // The hiss of the engines as they stop.
        .Add("drone_purge", -9, DronePurge)
        .Add("cargo_shot", -11, CargoShot, variations: 3)
        .Add("cargo_latch", -10, r => Clunk(r, r.Pitch(380, 470), fade: 0.3), variations: 3)
        .Add("cargo_release", -10, CargoRelease)
        .Add("cargo_reel", -14, r => Run(r, 1.6, from: 420, to: 190).In(Space.Air, 0.12))
        // The pad for the drone on the hive, and on the carousel.
        .Add("hive_legs", -11, r => Travel(r, 1.6, from: 80, to: 112))
        .Add("hive_clamp", -8, r => Run(r, 0.55, from: 170, to: 240) * 0.4 + Clunk(r, 230, fade: 0.45).After(0.55))
        .Add("hive_clamp_off", -10, r => Clunk(r, 290, fade: 0.25) + Run(r, 0.55, from: 240, to: 160).After(0.05) * 0.4)
        .Add("rocket_dock", -7, TowerClamp, variations: 3)
        .Add("rocket_gate_open", -9, r => Hiss(r, 0.6, hz: 1700, Curve.Hit(0.01, 0.6)) * 0.4 + Shutter(r, from: 96, to: 124))
        .Add("rocket_gate_close", -9, RocketGateClose)
        .Add("rocket_gangway_out", -11, r => Travel(r, 1.1, from: 105, to: 150).After(0.48))
        .Add("rocket_gangway_in", -11, r => Travel(r, 1.1, from: 150, to: 105))
        .Add("rocket_mast_down", -11, r => Telescope(r, first: 340, last: 210).After(0.84))
        .Add("rocket_mast_up", -11, r => Telescope(r, first: 210, last: 340).After(0.56))
        .Add("rocket_knob_up", -15, r => Travel(r, 0.45, from: 260, to: 370))
        .Add("rocket_knob_down", -15, r => Travel(r, 0.45, from: 370, to: 260))
        .Add("rocket_knob_unpack", -14, r => Clunk(r, 640, fade: 0.1) * 0.6 + Travel(r, 0.75, from: 300, to: 220))
        .Add("rocket_knob_pack", -14, r => Travel(r, 0.75, from: 220, to: 300))
        .Add("rocket_lift_out", -12, r => Travel(r, 0.55, from: 150, to: 215) + EnergyTone(A5, fade: 0.6).After(0.62) * 0.12)
        .Add("rocket_lift_in", -12, r => Travel(r, 0.55, from: 215, to: 150))
        .Add("rocket_lift_move", -13, RocketLiftMove)
        .Add("rocket_lift_stop", -11, r => Clunk(r, 200, fade: 0.35))
        .Add("rocket_hatch_open", -14, r => Run(r, 0.7, from: 280, to: 390) * 0.5 + EnergyTone(D5, fade: 0.5).After(0.6) * 0.35)
        .Add("rocket_hatch_close", -15, r => Travel(r, 0.75, from: 390, to: 280))
        .Add("rocket_launch_charge", -12, RocketLaunchCharge)
        .Add("rocket_launch_ready", -6, Ready);

    /// <summary>A small motor that runs for a while.</summary>
    static Signal Run(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to)))
        * Curve.Soft((0, 0), (0.06, 1), (seconds - 0.08, 0.8), (seconds, 0));

    static Signal Clunk(Rng r, double hz, double fade) =>
        (Steel(r, hz, fade, hard: 0.7) * 0.7 + Thud(r, hz / 3, fade / 2)).In(Space.Air, 0.15);

    /// <summary>A part that moves and meets its stop.</summary>
    static Signal Travel(Rng r, double seconds, double from, double to) =>
        Run(r, seconds, from, to) * 0.5 + Clunk(r, 2 * to, fade: 0.22).After(seconds - 0.03) * 0.7;

    /// <summary>Slats that rattle over a roller.</summary>
    static Signal Shutter(Rng r, double from, double to)
    {
        var sound = Travel(r, 1.1, from, to);
        for (double t = 0.1; t < 1; t += 0.11) sound.Mix(Steel(r, r.Pitch(420, 520), fade: 0.08, hard: 0.4), t, gain: 0.15);
        return sound;
    }

    /// <summary>Three sections that slide one after another, and knock as each ends. The last knock is that of Travel.</summary>
    static Signal Telescope(Rng r, double first, double last)
    {
        var sound = Travel(r, 1.4, first / 2, last / 2);
        for (int section = 1; section < 3; section++)
            sound.Mix(Steel(r, first + (last - first) * section / 3, fade: 0.15), at: 0.47 * section, gain: 0.35);
        return sound;
    }

    /// <summary>Two jets, whose turbines whine a little apart.</summary>
    static Signal Turbines(Rng r)
    {
        const double loopTime = 4;
        var air = Noise.Pink(r, loopTime, loop: true);
        var roar = air.BandPass(190, q: 0.6) * (Curve.Wander(r, loopTime, turns: 48) * 0.25 + 1) * 1.6
            + air.BandPass(1100, q: 0.8) * 0.7;
        var whine = Osc.Sine(loopTime, hz: 880, loop: true) + Osc.Sine(loopTime, hz: 883, loop: true) * 0.6;
        return roar.Drive(1.4).HighPass(40).LowPass(5500) + whine * 0.012;
    }

    /// <summary>Relays, a greeting, and the starter that winds up until the ignition.</summary>
    static Signal Preflight(Rng r)
    {
        var starter = Motor(r, 2.7, Curve.Glide((0, 30), (2.7, 260))) * Curve.Soft((0, 0), (0.5, 0.4), (2.4, 0.8), (2.7, 0));
        return (Clunk(r, 560, fade: 0.08) * 0.5
            + (EnergyTone(D5, fade: 0.3).After(0.2) + EnergyTone(A5, fade: 0.4).After(0.38)) * 0.25
            + starter).In(Space.Air, 0.15);
    }

    /// <summary>Three coughs, at the moments at which the game shakes the view (HeavyDrone.JOLT_AT).</summary>
    static Signal Ignition(Rng r)
    {
        var coughs = Blast(r, fade: 0.6, bright: 3200, low: 58)
            + Blast(r, fade: 0.5, bright: 3800, low: 66).After(0.4) * 0.8
            + Blast(r, fade: 0.9, bright: 4400, low: 74).After(0.85) * 0.65;
        return (coughs + Hiss(r, 2.2, hz: 1000, Curve.Soft((0, 0), (1.5, 0.3), (2.2, 0)))).In(Space.Valley, 0.2);
    }

    /// <summary>A heavy switch, the first three notes of the game's motif (Theme), and the first an octave up.</summary>
    static Signal Ready(Rng r) =>
        (Thud(r, 64, fade: 0.4)
        + Steel(r, 210, fade: 0.5) * 0.4
        + (EnergyTone(D5, fade: 0.8)
            + EnergyTone(A5, fade: 0.8).After(0.13)
            + EnergyTone(G5, fade: 0.8).After(0.26)
            + EnergyTone(D6, fade: 1.3).After(0.45))
            * 0.5).In(Space.Shed, 0.2);

    static Signal DronePurge(Rng r) =>
        (Hiss(r, 1.5, hz: 1500, Curve.Hit(0.03, 1.5))
        + Motor(r, 1.8, Curve.Glide((0, 290), (1.8, 40))) * Curve.Hit(0.02, 1.8) * 0.6).In(Space.Air, 0.2);

    static Signal CargoShot(Rng r) =>
        (Thud(r, r.Near(150, 0.1), fade: 0.09)
        + Hiss(r, 0.3, hz: 2600, Curve.Hit(0.004, 0.3)) * 0.5
        + Run(r, 0.35, from: 620, to: 380) * 0.25).In(Space.Air, 0.15);

    static Signal CargoRelease(Rng r) =>
        Clunk(r, 520, fade: 0.15) + Clunk(r, 430, fade: 0.2).After(0.05) + Hiss(r, 0.4, hz: 2200, Curve.Hit(0.01, 0.4)) * 0.4;

    /// <summary>A clamp of the launch tower takes the rocket, or lets it go.</summary>
    static Signal TowerClamp(Rng r) =>
        (Run(r, 0.33, from: 120, to: 150) * 0.3
        + (Thud(r, 58, fade: 0.4) + Steel(r, r.Pitch(150, 190), fade: 0.8, hard: 0.7) * 0.7).After(0.33)).In(Space.Valley, 0.2);

    static Signal RocketGateClose(Rng r) =>
        Shutter(r, from: 124, to: 92) + Hiss(r, 0.4, hz: 2100, Curve.Hit(0.02, 0.4)).After(1.15) * 0.3;

    static Signal RocketLiftMove(Rng r) =>
        Motor(r, 2, Curve.Wave(1, 3) + 110, loop: true)
        + Grit(r, 2, perSecond: 60, low: 500, high: 1800, amount: 1, loop: true) * 0.3;

    static Signal RocketLaunchCharge(Rng r) =>
        (Osc.Sine(2, hz: 294, loop: true) + Osc.Sine(2, hz: 440, loop: true) * 0.5 + Osc.Sine(2, hz: 147, loop: true) * 0.6)
        * (Curve.Wave(9, 0.2) + 0.8);
}
