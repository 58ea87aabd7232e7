using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// Ore, crystal, and turrets that are dug out: a beacon lands, the dig is paid, the ground gives way, the belt moves on.
/// </summary>
public static class Deposits
{
    public static Family Family => new Family("deposits", loudness: -20)
        .Add("beacon_land", decibels: -14, BeaconLands, variations: 2)
        .Add("heap_call", -12, HeapCall)
        .Add("heap_start", -12, HeapStart, variations: 2)
        .Add("heap_done", -8, Opened, variations: 2)
        .Add("conveyor", -16, Step);

    /// <summary>The rock splits, its halves fall, and small stones run after them.</summary>
    static Signal Opened(Rng r)
    {
        var crack = Noise.White(r, 0.12).BandPass(1700, q: 0.7) * Curve.Hit(0.0008, 0.1) * 0.9 + Thud(r, 70, fade: 0.3);
        var fall = Thud(r, 88, fade: 0.2).After(0.28) * 0.8 + Thud(r, 76, fade: 0.22).After(0.42) * 0.6;
        return (crack
            + fall
            + Grit(r, 1.1, perSecond: 800, low: 220, high: 2000, Curve.Soft((0, 0.2), (0.35, 1), (1.1, 0)))).In(Space.Air, 0.2);
    }

    /// <summary>The belt runs on by one plate, which takes it 1.6 seconds (Conveyor.FEED_TIME), and locks.</summary>
    static Signal Step(Rng r)
    {
        const double seconds = 1.6;
        var speed = Curve.Glide((0, 60), (0.2, 130), (seconds - 0.15, 130), (seconds, 70));
        var run = Motor(r, seconds, speed) * Curve.Soft((0, 0), (0.12, 0.5), (seconds - 0.1, 0.5), (seconds, 0));
        for (double t = 0.1; t < seconds - 0.1; t += 0.26) run.Mix(Steel(r, 410, fade: 0.08, hard: 0.4), t, gain: 0.25);
        return (run
            + (Steel(r, 240, fade: 0.3, hard: 0.6) * 0.6 + Thud(r, 110, fade: 0.1)).After(seconds - 0.02)).In(Space.Air, 0.12);
    }

    /// <summary>The beacon, a small steel case, meets the ground and gives a tone.</summary>
    static Signal BeaconLands(Rng r) =>
        (Thud(r, 140, fade: 0.1) * 0.7
        + Steel(r, 620, fade: 0.2, hard: 0.6) * 0.5
        + EnergyTone(A5, fade: 0.12, glint: 0.2).After(0.16) * 0.35).In(Space.Air, 0.15);

    /// <summary>The first blow of a dig.</summary>
    static Signal HeapStart(Rng r) =>
        (Thud(r, 95, fade: 0.16)
        + Steel(r, 540, fade: 0.2, hard: 0.8) * 0.5
        + Grit(r, 0.5, perSecond: 700, low: 300, high: 2200, Curve.Hit(0.01, 0.45))).In(Space.Air, 0.15);

    /// <summary>A dig is paid, and calls for robots.</summary>
    static Signal HeapCall(Rng r) =>
        (EnergyTone(D5, fade: 0.3) + EnergyTone(A5, fade: 0.45).After(0.13) + Steel(r, 300, fade: 0.2, hard: 0.3) * 0.3)
        .In(Space.Air, 0.25);
}
