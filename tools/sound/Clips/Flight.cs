using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The way between ground and orbit: the rocket's engine, and a pod from its silent fall to the last of its wreck. In Roar, Crackle
/// and Rattle the first number is the loop's length in seconds.
/// </summary>
public static class Flight
{
    public static Family Family => new Family("flight", loudness: -20)
        .Add("rocket_engine", decibels: -3, r => Roar(r, 5, low: 150, high: 700) + Crackle(r, 5, perSecond: 260) * 0.7)
        .Add("rocket_engine_space", -9, r => Roar(r, 5, low: 90, high: 220).LowPass(420) + Rattle(r, 5) * 0.12)
        .Add("shuttle_fall", -11, Fall)
        .Add("shuttle_entry", -5, r => Roar(r, 5, low: 120, high: 520) + Rattle(r, 5) * 0.3)
        .Add("shuttle_burn", -7, r => Roar(r, 4, low: 420, high: 1500) * 0.7 + Crackle(r, 4, perSecond: 420))
        .Add("shuttle_brake_ignite", -6, ShuttleBrakeIgnite)
        .Add("shuttle_brake", -7, r => Roar(r, 3, low: 330, high: 2100).Comb(D4, feedback: 0.35))
        .Add("shuttle_crash", 0, Crash)
        .Add("shuttle_smolder", -19, r => Crackle(r, 6, perSecond: 45) + Roar(r, 6, low: 260, high: 3200) * 0.12)
        .Add("shuttle_debris", -15, ShuttleDebris, variations: 4)
        .Add("shuttle_sparks", -19, Sparks, variations: 4)
        .Add("shuttle_crumble", -13, Crumble);

    /// <summary>Fire or air that rushes: a low band and a higher one, each with gusts of its own.</summary>
    internal static Signal Roar(Rng r, double loopTime, double low, double high)
    {
        var air = Noise.Pink(r, loopTime, loop: true);
        Curve Gusts(int perSecond, double depth) => Curve.Wander(r, loopTime, (int)(loopTime * perSecond)) * depth + 1;
        var bands = air.BandPass(low, q: 0.6) * Gusts(perSecond: 14, depth: 0.35) * 1.8
            + air.BandPass(Gusts(perSecond: 2, depth: 0.2) * high, q: 0.7) * Gusts(perSecond: 26, depth: 0.3);
        return bands.Drive(1.5).HighPass(38).LowPass(6000);
    }

    internal static Signal Crackle(Rng r, double loopTime, double perSecond) =>
        Grit(r, loopTime, perSecond, low: 700, high: 4600, amount: 1, loop: true);

    /// <summary>Loose plates that shake.</summary>
    internal static Signal Rattle(Rng r, double loopTime)
    {
        var plates = Signal.Silence(loopTime, loop: true);
        for (double t = 0; t < loopTime; t += r.Range(0.04, 0.13))
            plates.Mix(Steel(r, r.Pitch(170, 460), fade: 0.14, hard: 0.4), t, gain: r.Range(0.2, 1));
        return plates;
    }

    /// <summary>The pod hasn't reached the air yet: its hull hums in D, a thin wind begins, and the beacon calls.</summary>
    static Signal Fall(Rng r)
    {
        const double loopTime = 4;
        var hum = Osc.Sine(loopTime, hz: 73.5, loop: true) * 0.1
            + Osc.Sine(loopTime, hz: 110, loop: true) * (Curve.Wave(0.5, 0.03) + 0.05);
        var wind = Noise.Pink(r, loopTime, loop: true).BandPass(Curve.Wander(r, loopTime, 5) * 160 + 720, q: 3.5) * 1.4;
        var fall = hum + wind + Roar(r, loopTime, low: 110, high: 300) * 0.3;
        for (double t = 0.5; t < loopTime; t += 2) fall.Mix(EnergyTone(A5, fade: 0.5, glint: 0.2).In(Space.Hall, 0.5), t, gain: 0.07);
        return fall;
    }

    /// <summary>The blow, the hull that rings with it, and earth that comes down again.</summary>
    static Signal Crash(Rng r)
    {
        var blow = Blast(r, fade: 1.9, bright: 3400, low: 44)
            + Thud(r, 52, fade: 0.8) * 0.9
            + Steel(r, 132, fade: 1.5, hard: 0.8) * 0.55
            + Steel(r, 310, fade: 0.7, hard: 0.9).After(0.05) * 0.3;
        var earth = Grit(r, 2.6, perSecond: 1100, low: 180, high: 2400, Curve.Soft((0, 0.3), (0.7, 1), (2.6, 0))) * 0.6;
        return (blow
            + earth
            + Hiss(r, 1.6, hz: 2400, Curve.Soft((0, 0), (0.3, 0.12), (1.6, 0))).After(1.1)).In(Space.Valley, 0.3);
    }

    static Signal Sparks(Rng r)
    {
        var buzz = Osc.Pulse(0.2, hz: r.Near(110, 0.1), width: 0.1).BandPass(2400, q: 0.8)
            * (Curve.Wander(r, 0.2, 14) * 0.5 + 0.5)
            * Curve.Hit(0.003, 0.2);
        return (buzz * 0.6
            + Grit(r, 0.35, perSecond: 500, low: 2200, high: 6000, Curve.Hit(0.004, 0.35))).Normalized().Drive(2.5).In(Space.Air, 0.12);
    }

    /// <summary>
    /// Rust trickles for as long as the wreck takes to go (ShuttleDecayData.CRUMBLE to END), and the last plates give way in it.
    /// </summary>
    static Signal Crumble(Rng r)
    {
        const double seconds = 12;
        var rust = Grit(r, seconds, perSecond: 900, low: 400, high: 3600, Curve.Soft((0, 0), (1, 0.8), (5, 1), (seconds, 0)));
        for (double t = 0.1; t < seconds - 3; t += r.Range(0.6, 1.7))
            rust.Mix(
                Steel(r, r.Pitch(140, 380), fade: 0.4, hard: 0.25) * 0.5 + Thud(r, 96, fade: 0.14) * 0.4, t,
                gain: 1 - t / seconds);
        return rust.In(Space.Air, 0.2);
    }

    static Signal ShuttleBrakeIgnite(Rng r) =>
        (Blast(r, fade: 0.6, bright: 4200, low: 70) + Hiss(r, 0.7, hz: 1900, Curve.Hit(0.02, 0.7)) * 0.8).In(Space.Air, 0.2);

    static Signal ShuttleDebris(Rng r) =>
        (Steel(r, r.Pitch(380, 820), fade: 0.22, hard: 0.7) * 0.6 + Thud(r, 150, fade: 0.08)).In(Space.Air, 0.15);
}
