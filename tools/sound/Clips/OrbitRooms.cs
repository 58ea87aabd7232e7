using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;
using static Tarnwel.Sound.Clips.Orbit;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The quiet things of the orbital platform: its two rooms, which are a garden under a dome and the bay of the cryo pods, and the
/// small screen beside the shaft, the loader.
/// </summary>
public static class OrbitRooms
{
    public static Family Family => new Family("orbit_rooms", loudness: -22)
        // The door of either room.
        .Add("dome_door_open", decibels: -17, r => Hull(Puff(r, 0.35, 1700) * 0.7 + Run(r, 0.55, from: 150, to: 250)))
        .Add("dome_door_close", -17, r => Hull(Run(r, 0.55, from: 240, to: 150) + Thud(r, 120, fade: 0.12).After(0.56) * 0.7))
        .Add("dome_ambience", -22, Garden)
        .Add("cryo_ambience", -22, Cold)
        .Add("cryo_wake", -14, Waking)
        .Add("bench_sit", -20, r => Creak(r, from: 330, to: 250) * 0.6 + Thud(r, 130, fade: 0.1).After(0.4), variations: 2)
        .Add("bench_stand", -21, r => Creak(r, from: 250, to: 360), variations: 2)
        .Add("loader_plates_open", -18, r => Hull(Run(r, 0.7, from: 240, to: 380) + Clank(r, 520, fade: 0.1).After(0.68) * 0.4))
        .Add("loader_plates_close", -18, r =>
            Hull(Run(r, 0.55, from: 380, to: 240) + Clank(r, 380, fade: 0.14).After(0.54) * 0.7))
        .Add("loader_screen_on", -19, r => Thud(r, 140, fade: 0.07) + Whine(from: 300, to: 1760))
        .Add("loader_screen_off", -20, r => Thud(r, 110, fade: 0.06) + Whine(from: 1760, to: 200))
        // Static on the screen.
        .Add("loader_snow", -24, r => Hiss(r, 1, hz: 3400, Curve.Soft((0, 0), (0.03, 1), (0.6, 0.8), (1, 0))))
        .Add("loader_glyph", -23, r => EnergyTone(A5, fade: 0.06, glint: 0.6) + Puff(r, 0.03, 3000) * 0.5, variations: 3)
        .Add("loader_dot", -26, r => EnergyTone(D5, fade: 0.05, glint: 0.3))
        .Add("loader_bar", -23, LoaderBar)
        .Add("loader_done", -16, r => Chime(gap: 0.09, A4, D5, A5));

    static Signal Whine(double from, double to) =>
        Osc.Sine(0.25, Curve.Glide((0, from), (0.25, to))) * Curve.Hit(0.01, 0.25) * 0.4;

    static Signal Creak(Rng r, double from, double to) =>
        Osc.Pulse(0.4, Curve.Glide((0, from / 6), (0.4, to / 6)), width: 0.08).BandPass(r.Near(from * 2, 0.1), q: 5)
        * Curve.Soft((0, 0), (0.1, 1), (0.4, 0));

    /// <summary>Leaves in the draught of a fan, and water that drips to the roots.</summary>
    static Signal Garden(Rng r)
    {
        const double loopTime = 8;
        var air = Noise.Pink(r, loopTime, loop: true);
        var garden = air.BandPass(2600, q: 0.7) * (Curve.Wander(r, loopTime, 6) * 0.2 + 0.3)
            + air.LowPass(240).HighPass(50) * 0.5;
        for (double t = 0.4; t < loopTime; t += r.Range(0.7, 1.9))
            garden.Mix(Bubble(r.Pitch(700, 1300), seconds: 0.07).In(Space.Hall, 0.5), t, gain: r.Range(0.04, 0.1));
        return garden;
    }

    /// <summary>Coolers that hum, and the slow pulse of those who sleep.</summary>
    static Signal Cold(Rng r)
    {
        const double loopTime = 6;
        var room = Osc.Sine(loopTime, hz: 73.5, loop: true) * 0.2
            + Osc.Sine(loopTime, hz: 147, loop: true) * (Curve.Wave(0.5, 0.04) + 0.07)
            + Noise.Pink(r, loopTime, loop: true).BandPass(1100, q: 1.2) * 0.25;
        for (double t = 1; t < loopTime; t += 3) room.Mix(EnergyTone(E5, fade: 0.25, glint: 0.1).In(Space.Shed, 0.4), t, gain: 0.06);
        return room;
    }

    /// <summary>
    /// A sleeper leaves his pod, in time with the picture: beeps, heartbeats, draining brine, a chime, the lid, a spill, the fall.
    /// </summary>
    static Signal Waking(Rng r)
    {
        var wake = Signal.Silence(7.6);
        for (double t = 0; t < 2; t += 0.5) wake.Mix(EnergyTone(A4, fade: 0.12, glint: 0.2), t, gain: 0.25);
        for (double t = 2.1; t < 5; t += 0.7)
            wake.Mix(Thud(r, 62, fade: 0.14) + Thud(r, 54, fade: 0.16).After(0.17) * 0.7, t, gain: 0.9);
        for (double t = 1.6; t < 5.4; t += r.Range(0.03, t < 3.2 ? 0.3 : 0.1))
            wake.Mix(Bubble(r.Pitch(300, 900), seconds: 0.07), t, gain: 0.14);
        wake.Mix(Chime(gap: 0.1, D5, A5), at: 5.1, gain: 0.3);
        wake.Mix(Puff(r, 0.9, 2400) + Run(r, 0.7, from: 160, to: 280) * 0.5, at: 5.62, gain: 0.8);
        wake.Mix(Grit(r, 1.2, perSecond: 500, low: 700, high: 3200, Curve.Soft((0, 0), (0.2, 1), (1.2, 0))), at: 5.9, gain: 0.4);
        wake.Mix(Thud(r, 105, fade: 0.14), at: 6.85, gain: 0.8);
        return wake.In(Space.Shed, 0.2);
    }

    static Signal LoaderBar(Rng r) =>
        Osc.Sine(1, hz: 294, loop: true) * (Curve.Wave(16, 0.3) + 0.7) + Osc.Sine(1, hz: 588, loop: true) * 0.2;
}
