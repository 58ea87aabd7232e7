using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The backpack workshop: three small machines in a tent, and an arm that wants oil.</summary>
public static class PackShop
{
    /// <summary>
    /// Seconds of a stroke of the game's press (PackWorkshop.STROKE_TIME), and until its ram hits: almost STROKE_DOWN of that time.
    /// </summary>
    const double STROKE = 2.2, HIT = 0.75;

    public static Family Family => new Family("packshop", loudness: -24)
        .Add("bg_workshop", decibels: -17, Tent)
        .Add("workshop_wake", -7, Wake)
        .Add("workshop_flash_forge", -8, r => Jolt(r, hz: 80, D4) + Crackle(r, 0.6, Curve.Hit(0.005, 0.6)) * 0.8)
        .Add("workshop_flash_press", -7, r => Jolt(r, hz: 68, A4) + Hiss(r, 0.7, hz: 1300, Curve.Hit(0.02, 0.7)) * 0.4)
        .Add("workshop_flash_flask", -7, r => Jolt(r, hz: 95, D5) + Bubbles(r, 0.7, count: 12, loop: false) * 0.4)
        .Add("workshop_work_forge", -15, Forge)
        .Add("workshop_work_press", -14, Press)
        .Add("workshop_work_flask", -16, r => Bubbles(r, 3.6, count: 34, loop: true) + Osc.Sine(3.6, D4 / 2, loop: true) * 0.05)
        .Add("workshop_arm_move", -15, r => Motor(r, 2, Curve.Wave(1, 6) + 150, loop: true))
        .Add("workshop_arm_creak", -14, Creak)
        .Add("workshop_claw", -12, WorkshopClaw, variations: 3)
        .Add("workshop_hatch", -13, Hatch)
        .Add("workshop_bake", -8, r => Stamp(r).In(Space.Shed, 0.15), variations: 2)
        .Add("workshop_core_melt", -12, Melt)
        .Add("workshop_old_drop", -11, Drop, variations: 2)
        .Add("workshop_pour", -13, Pour);

    /// <summary>Canvas that breathes in the wind, and a buckle that taps its pole.</summary>
    static Signal Tent(Rng r)
    {
        const double seconds = 8;
        var flutter = Curve.Wave(5.5, 0.25) + Curve.Wave(0.375, 0.3) + 0.6;
        var sound = Noise.Pink(r, seconds, loop: true).BandPass(Curve.Wave(0.25, 90) + 320, q: 0.8) * flutter;
        foreach (double at in (double[])[1.1, 1.45, 4.9, 6.6]) sound.Mix(Steel(r, 690, fade: 0.25, hard: 0.2), at, gain: 0.05);
        return sound;
    }

    /// <summary>A relay, a dynamo that runs up, and the lights slamming on.</summary>
    static Signal Wake(Rng r)
    {
        // The second at which the game's lights come on: its WAKE_TIME times SLAM.
        const double slam = 1.95;
        var dynamo = Motor(r, 3.2, Curve.Glide((0, 34), (slam, 147), (3.2, 147)))
            * Curve.Soft((0, 0), (0.6, 0.2), (slam, 0.55), (3.2, 0));
        var lights = Thud(r, 60, fade: 0.5)
            + Steel(r, 190, fade: 0.6, hard: 0.7) * 0.5
            + Grit(r, 1.1, perSecond: 500, low: 1500, high: 5000, Curve.Hit(0.1, 1.1)) * 0.4;
        var chord = EnergyTone(D5, fade: 1).After(0.35) + EnergyTone(A5, fade: 1).After(0.52) + EnergyTone(D6, fade: 1.2).After(0.69) * 0.6;
        return (Steel(r, 620, fade: 0.07, hard: 0.6) * 0.4 + dynamo + (lights + chord * 0.25).After(slam)).In(Space.Shed, 0.2);
    }

    /// <summary>A machine that a charge jolts while the workshop wakes: a thump of this frequency, and a note.</summary>
    static Signal Jolt(Rng r, double hz, double note) =>
        (Thud(r, hz, fade: 0.25)
        + Steel(r, hz * 3, fade: 0.3, hard: 0.6) * 0.5
        + EnergyTone(note, fade: 0.6) * 0.35).In(Space.Shed, 0.18);

    static Signal Crackle(Rng r, double seconds, Curve amount, bool loop = false) =>
        Grit(r, seconds, perSecond: 900, low: 1400, high: 6000, amount, loop);

    static Signal Bubbles(Rng r, double seconds, int count, bool loop)
    {
        var sound = Signal.Silence(seconds, loop);
        for (int i = 0; i < count; i++)
            sound.Mix(
                Bubble(r.Pitch(260, 820), seconds: r.Range(0.04, 0.1)), at: r.Next() * (loop ? seconds : seconds - 0.12),
                gain: r.Range(0.2, 0.8));
        return sound;
    }

    /// <summary>The arc swells and sinks as its head sways.</summary>
    static Signal Forge(Rng r)
    {
        var sway = Curve.Wave(0.5, 0.3) + 0.7;
        var arc = Osc.Saw(4, hz: 98, loop: true).BandPass(900, q: 1.2) * (Curve.Wave(10, 0.08) + 0.2) * sway;
        return Crackle(r, 4, sway, loop: true) + arc + Noise.Brown(r, 4, loop: true).BandPass(180, q: 0.8) * 0.3;
    }

    /// <summary>The press's ram, which hits and lets off steam.</summary>
    static Signal Stamp(Rng r) =>
        Thud(r, 66, fade: 0.3)
        + Steel(r, 220, fade: 0.35, hard: 0.5) * 0.5
        + Hiss(r, 1, hz: 1400, Curve.Soft((0, 0), (0.12, 0.3), (1, 0))).After(0.08);

    static Signal Press(Rng r)
    {
        var pump = Motor(r, 2 * STROKE, Curve.Wave(1 / STROKE, 14) + 75, loop: true) * 0.14;
        return pump.Mix(Stamp(r), HIT).Mix(Stamp(r), HIT + STROKE);
    }

    /// <summary>A dry joint that sticks and slips, faster and slower.</summary>
    static Signal Creak(Rng r)
    {
        const double seconds = 2;
        var rate = Curve.Wave(1.5, 24) + Curve.Wave(0.5, 14) + 88;
        var slip = Noise.White(r, 0.0012);
        var slips = Signal.Silence(seconds, loop: true);
        for (double t = 0; t < seconds; t += 1 / rate.At(t)) slips.Mix(slip, t, gain: r.Range(0.5, 1));
        return slips.BandPass(740, q: 14) + slips.BandPass(1230, q: 18) * 0.8 + slips.BandPass(2100, q: 16) * 0.4;
    }

    static Signal Hatch(Rng r)
    {
        var slide = Noise.Pink(r, 0.9).BandPass(Curve.Glide((0, 700), (0.9, 1200)), q: 2) + Motor(r, 0.9, hz: 190) * 0.35;
        var stop = Steel(r, 440, fade: 0.18, hard: 0.4) * 0.4 + Thud(r, 130, fade: 0.1) * 0.3;
        return (slide * Curve.Soft((0, 0), (0.3, 0.8), (0.9, 0)) + stop.After(0.86)).In(Space.Shed, 0.1);
    }

    /// <summary>Four falling notes, while the new backpack's core melts into it.</summary>
    static Signal Melt(Rng r) =>
        (EnergyTone(A5, fade: 0.7)
        + EnergyTone(G5, fade: 0.7).After(0.2)
        + EnergyTone(E5, fade: 0.8).After(0.4)
        + EnergyTone(D5, fade: 1).After(0.6)
        + Crackle(r, 1.2, Curve.Hit(0.2, 1.2)) * 0.3).In(Space.Air, 0.2);

    /// <summary>The old backpack hits the ground.</summary>
    static Signal Drop(Rng r) =>
        (Thud(r, 110, fade: 0.15)
        + Steel(r, 330, fade: 0.22, hard: 0.35) * 0.6
        + Grit(r, 0.3, perSecond: 400, low: 700, high: 2800, Curve.Hit(0.005, 0.3)) * 0.5).In(Space.Air, 0.1);

    /// <summary>Grains of energy that run over glass.</summary>
    static Signal Pour(Rng r)
    {
        const int grains = 36;
        const double seconds = 2.4;
        double[] notes = [D5, E5, G5, A5, D6];
        var sound = Grit(r, seconds, perSecond: 300, low: 2000, high: 5200, amount: 0.3, loop: true);
        for (int i = 0; i < grains; i++)
            sound.Mix(EnergyTone(notes[(int)(r.Next() * notes.Length)], fade: 0.22), i * seconds / grains, gain: r.Range(0.15, 0.4));
        return sound;
    }

    static Signal WorkshopClaw(Rng r) =>
        (Steel(r, 520, fade: 0.1, hard: 0.6) * 0.5 + Steel(r, 380, fade: 0.2).After(0.06) * 0.7).In(Space.Shed, 0.1);
}
