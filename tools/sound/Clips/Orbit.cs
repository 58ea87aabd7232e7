/*
 * Makes the sounds of the platform, its hologram and the shuttle by layering short building blocks
 * at set delays. Clank, Puff and Run stand for blows, air and motors, and most machine clips pass
 * their finished sum through Hull, which dulls it and adds a room. Chime and Shimmer make the
 * brighter signals of the screens and the hologram, which stay outside Hull. Machines that run on
 * are loops of one to four seconds, whose tones and waves fit whole cycles into that time.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The orbital platform's machines. Most are heard through its steel, since there is no air outside.</summary>
public static class Orbit
{
    /// <summary>
    /// Each entry hands over a recipe rather than a finished sound. A recipe must accept an Rng
    /// even if it draws nothing from it, as holo_close and Siren do.
    /// </summary>
    public static Family Family => new Family("orbit", loudness: -21)
        .Add("station_arm_grab", decibels: -9, StationArmGrab, variations: 3)
        .Add("station_arm_shove", -6, StationArmShove)
        .Add("station_arm_fold", -12, r => Hull(Run(r, 0.8, from: 210, to: 120) + Clank(r, 220, fade: 0.3).After(0.74) * 0.6))
        .Add("station_mast_turn", -11, r => Motor(r, 2, hz: 62, loop: true) + Motor(r, 2, hz: 93, loop: true) * 0.4)
        .Add("station_shake", -8, RocketShakes, variations: 3)
        .Add("station_after_blast", -14, StationAfterBlast)
        .Add("station_cart", -18, StationCart)
        .Add("station_scan", -16, Scan)
        .Add("station_approve", -10, r => Chime(gap: 0.12, D5, G5, A5).In(Space.Hall, 0.35))
        .Add("station_alarm", -10, Siren)
        .Add("station_engine_out", -9, EngineSlidesOut)
        .Add("station_engine_in", -9, EngineSlidesIn)
        .Add("station_fly_start", -7, EngineStarts)
        .Add("station_thrust", -6, Thrust)
        .Add("station_fly_end", -9, StationFlyEnd)
        .Add("holo_open", -14, HoloOpen)
        .Add("holo_close", -15, r => (Shimmer(0.9, from: 440, to: 110) + Chime(gap: 0.1, D5, A4, D4) * 0.5).In(Space.Hall, 0.3))
        .Add("holo_turn", -17, r => Shimmer(0.2, from: 220, to: 330) + EnergyTone(A4, fade: 0.1, glint: 0.7) * 0.5)
        .Add("holo_pop", -17, r => Bubble(D5 / 2, seconds: 0.07) * 0.5 + EnergyTone(D5, fade: 0.35, glint: 0.4).After(0.03))
        .Add("astro_jet_burst", -11, r => Blast(r, fade: 0.3, bright: 3600, low: 120) * 0.6 + Puff(r, 0.45, 2100), variations: 2)
        .Add("shuttle_door_open", -15, r => Hull(Puff(r, 0.4, 2200) * 0.6 + Run(r, 0.65, from: 190, to: 310)))
        .Add("shuttle_door_close", -15, r => Hull(Run(r, 0.65, from: 300, to: 190) + Clank(r, 280, fade: 0.2).After(0.66) * 0.7))
        .Add("shuttle_shaft_gates", -9, ShuttleShaftGates)
        .Add("shuttle_release", -7, ShuttleRelease)
        .Add("shuttle_lift_move", -14, ShuttleLiftMove)
        .Add("shuttle_lift_stop", -11, r => Hull(Clank(r, 104, fade: 0.6) + Puff(r, 0.5, 1000).After(0.1) * 0.3))
        .Add("coop_pod_print", -16, r => Printer(r, 110, strokes: 4))
        .Add("coop_suit_print", -20, r => Printer(r, 220, strokes: 6));

    /// <summary>The sound as one hears it through the platform's steel.</summary>
    internal static Signal Hull(Signal s) => s.LowPass(4200).In(Space.Shed, 0.22);

    /// <summary>
    /// The thud lies below the steel and fades in 40% of its time, so a blow starts heavy and ends
    /// as a ring.
    /// </summary>
    internal static Signal Clank(Rng r, double hz, double fade) =>
        Thud(r, hz * 0.6, fade * 0.4) + Steel(r, hz, fade, hard: 0.5) * 0.6;

    /// <summary>
    /// Rises within 0.015 s whatever its length, so even a long puff begins sharply.
    /// </summary>
    internal static Signal Puff(Rng r, double seconds, double hz) => Hiss(r, seconds, hz, Curve.Hit(0.015, seconds));

    /// <summary>A motor that starts, goes from one pitch to another, and stops.</summary>
    internal static Signal Run(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to)))
        * Curve.Soft((0, 0), (seconds * 0.2, 0.6), (seconds * 0.8, 0.6), (seconds, 0));

    /// <summary>
    /// The last note rings for 0.8 s and the others for 0.3 s, which makes the phrase sound
    /// finished. With no notes the result is plain silence.
    /// </summary>
    internal static Signal Chime(double gap, params double[] notes)
    {
        // Leaves gap + 0.8 s after the start of the last note: three notes with a gap of 0.12
        // start at 0, 0.12 and 0.24 s in a signal of 1.16 s.
        var chime = Signal.Silence(gap * notes.Length + 0.8);
        for (int i = 0; i < notes.Length; i++)
            chime.Mix(EnergyTone(notes[i], i == notes.Length - 1 ? 0.8 : 0.3, glint: 0.3), gap * i, gain: 1);
        return chime;
    }

    /// <summary>Half a second of a rocket that knocks about in three claws.</summary>
    static Signal RocketShakes(Rng r)
    {
        var knocks = Signal.Silence(0.9);
        // The divisor must be 14.0, since whole-number division would put all seven knocks at 0.
        // They start from 0 to 0.43 s, and the rest of the 0.9 s lets them ring.
        for (int i = 0; i < 7; i++) knocks.Mix(Clank(r, r.Pitch(110, 320), fade: 0.22), i / 14.0, gain: r.Range(0.4, 1));
        return Hull(knocks);
    }

    /// <summary>The engines shake the whole deck.</summary>
    static Signal Thrust(Rng r) =>
        Noise.Pink(r, 4, loop: true).LowPass(420) * (Curve.Wave(7, 0.2) + 1.6)
        + Motor(r, 4, hz: 46, loop: true) * 0.35
        + Grit(r, 4, perSecond: 26, low: 200, high: 900, amount: 1, loop: true) * 0.25;

    /// <summary>Light that sings: a tone that glides with its third harmonic, flickering as the hologram does.</summary>
    static Signal Shimmer(double seconds, double from, double to) =>
        (Osc.Sine(seconds, Curve.Glide((0, from), (seconds, to)))
        + Osc.Sine(seconds, Curve.Glide((0, from * 3), (seconds, to * 3))) * 0.3) * (Curve.Wave(24, 0.2) + 0.5)
        * Curve.Soft((0, 0), (seconds * 0.3, 1), (seconds, 0));

    /// <summary>
    /// In 2 s the beam makes 587 cycles and the tone above it 880, with 24 flickers and 2 sweeps of
    /// the noise filter, so the end meets the start.
    /// </summary>
    static Signal Scan(Rng r)
    {
        const double loopTime = 2;
        var beam = Osc.Sine(loopTime, hz: 293.5, loop: true) * (Curve.Wave(12, 0.25) + 0.5)
            + Osc.Sine(loopTime, hz: 440, loop: true) * 0.25;
        return beam + Noise.Pink(r, loopTime, loop: true).BandPass(Curve.Wave(1, 700) + 2200, q: 6) * 1.2;
    }

    /// <summary>Two harsh tones in turn, a second for both.</summary>
    static Signal Siren(Rng r)
    {
        // The tones last 0.46 s and start at 0 and 0.5 s, so each is followed by a gap of 0.04 s
        // and neither crosses the loop's seam.
        var siren = Signal.Silence(1, loop: true);
        foreach (var (at, hz) in ((double, double)[])[(0, 587), (0.5, 440)])
            siren.Mix(
                Osc.Pulse(0.46, hz, width: 0.3).LowPass(2200) * Curve.Soft((0, 0), (0.03, 1), (0.38, 0.9), (0.46, 0)), at,
                gain: 1);
        return siren.In(Space.Shed, 0.3);
    }

    /// <summary>A head that runs to and fro several times per second, over the fizz of fresh matter.</summary>
    static Signal Printer(Rng r, double hz, double strokes) =>
        Motor(r, 2, hz, loop: true) * (Curve.Wave(strokes, 0.4) + 0.6)
        + Grit(r, 2, perSecond: 300, low: 2000, high: 5200, amount: 1, loop: true) * 0.3
        + Osc.Sine(2, hz * 4, loop: true) * 0.05;

    static Signal StationArmGrab(Rng r) => Hull(Clank(r, r.Pitch(150, 200), fade: 0.5) + Puff(r, 0.3, 1500).After(0.06) * 0.4);

    /// <summary>
    /// The air goes first and the blow lands 0.08 s later, while the motor is still climbing.
    /// </summary>
    static Signal StationArmShove(Rng r) =>
        Hull(Puff(r, 0.5, 900) + Clank(r, 96, fade: 0.8).After(0.08) + Run(r, 0.4, from: 90, to: 260) * 0.5);

    /// <summary>
    /// The two tones fall from A4 to D4 and pass through Hull with the air, so they sound as dull
    /// as the steel.
    /// </summary>
    static Signal StationAfterBlast(Rng r) =>
        Hull(Puff(r, 1.2, 700) * 0.6 + EnergyTone(A4, fade: 0.6).After(0.3) * 0.3 + EnergyTone(D4, fade: 1).After(0.55) * 0.3);

    static Signal StationCart(Rng r) =>
        Motor(r, 2, hz: 185, loop: true) + Grit(r, 2, perSecond: 22, low: 900, high: 2600, amount: 1, loop: true) * 0.3;

    /// <summary>
    /// The clank falls at 0.72 s, where Run begins to fade (80% of 0.9 s). If you change the run's
    /// length, move the clank and the second motor with it.
    /// </summary>
    static Signal EngineSlidesOut(Rng r) =>
        Hull(
            Run(r, 0.9, from: 55, to: 120)
            + Clank(r, 84, fade: 0.7).After(0.72)
            + Run(r, 0.5, from: 180, to: 260).After(0.9) * 0.4);

    /// <summary>
    /// Mirrors the way out: the short motor goes first, and the long one starts as it ends, at 0.5
    /// s. That one stops at 1.4 s, so the clank at 1.35 s covers its end.
    /// </summary>
    static Signal EngineSlidesIn(Rng r) =>
        Hull(
            Run(r, 0.5, from: 260, to: 180) * 0.4
            + Run(r, 0.9, from: 120, to: 55).After(0.5)
            + Clank(r, 72, fade: 0.7).After(1.35));

    /// <summary>
    /// The starter begins to fade at 1.12 s, and the blast takes over at 1.15 s, so no hole is
    /// heard between them.
    /// </summary>
    static Signal EngineStarts(Rng r) =>
        Hull(Run(r, 1.4, from: 40, to: 190) + Puff(r, 0.5, 800) * 0.4 + Blast(r, fade: 1.1, bright: 1400, low: 50).After(1.15));

    /// <summary>
    /// The chime is added outside Hull and so keeps its brightness over the muffled engine, which
    /// is still winding down when it enters at 0.7 s.
    /// </summary>
    static Signal StationFlyEnd(Rng r) =>
        Hull(Run(r, 1.3, from: 170, to: 38) + Puff(r, 0.9, 600) * 0.5) + Chime(gap: 0.16, A4, D5).After(0.7) * 0.25;

    /// <summary>
    /// The chime enters at 0.67 s, while the shimmer is fading towards its end at 0.9 s, so the
    /// light seems to turn into the notes.
    /// </summary>
    static Signal HoloOpen(Rng r) =>
        (Shimmer(0.9, from: 110, to: 440) + Chime(gap: 0.14, D4, A4, D5, E5).After(0.67) * 0.6).In(Space.Hall, 0.3);

    /// <summary>
    /// A lighter clank frees the gates, and the deeper one waits until 0.86 s, just after the motor
    /// has stopped at 0.85 s.
    /// </summary>
    static Signal ShuttleShaftGates(Rng r) =>
        Hull(Clank(r, 130, fade: 0.4) * 0.7 + Run(r, 0.85, from: 70, to: 115) + Clank(r, 92, fade: 0.8).After(0.86));

    /// <summary>
    /// The order tells the story: a high latch, air from 0.1 s, and the deep, long blow at 0.36 s
    /// as the weight comes free.
    /// </summary>
    static Signal ShuttleRelease(Rng r) =>
        Hull(Clank(r, 240, fade: 0.2) * 0.6 + Puff(r, 0.6, 1300).After(0.1) + Clank(r, 78, fade: 0.9).After(0.36));

    /// <summary>
    /// At 9 grains per second the grit is sparse enough to be heard as single ticks. The motor's 74
    /// Hz makes 222 cycles in the 3 s.
    /// </summary>
    static Signal ShuttleLiftMove(Rng r) =>
        Motor(r, 3, hz: 74, loop: true) + Grit(r, 3, perSecond: 9, low: 250, high: 900, amount: 1, loop: true) * 0.5;
}
