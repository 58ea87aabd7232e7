using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// Two enemies that fight with sand: the roller, a dry, clicking beetle, and the periscope, an eye on a stalk, wet and deep.
/// </summary>
public static class SandRaiders
{
    public static Family Family => new Family("sand_raiders", loudness: -20)
        .Add("roller_roll", decibels: -19, r => Drag(r, 2, shoves: 2, hz: 190))
        .Add("roller_windup", -15, r => Chirr(r, 0.3, from: 1500, to: 2300) + Pour(r, 0.3, peak: 0.2) * 0.4, variations: 2)
        .Add("roller_ram", -8, r => (Thud(r, 78, 0.25) + Pour(r, 0.35, peak: 0.02) * 0.8).In(Space.Air, 0.12), variations: 3)
        .Add("roller_chip", -15, r => Thud(r, 170, fade: 0.07) * 0.5 + Pour(r, 0.2, peak: 0.01), variations: 4)
        .Add("roller_break", -8, BallBreaks, variations: 2)
        .Add("roller_mount", -14, RollerMount, variations: 2)
        .Add("die_roller", -8, RollerDies, variations: 2)
        .Add("periscope_crawl", -19, r => Drag(r, 4, shoves: 1, hz: 95))
        // Played only when it sets off. Its halt is silent.
        .Add("periscope_startstop", -17, r => Pour(r, 0.6, peak: 0.2).LowPass(1100) + Thud(r, 55, 0.35) * 0.3, variations: 2)
        .Add("periscope_charge", -10, PeriscopeCharge)
        .Add("periscope_strike", -6, PeriscopeStrike, variations: 3)
        .Add("periscope_hide", -12, r => Squelch(r, 0.5, from: 1000, to: 200) + Pour(r, 0.8, peak: 0.4) * 0.7, variations: 2)
        .Add("periscope_gloat", -9, Chuckle, variations: 2)
        .Add("periscope_death", -6, r => Voice(r, 0.95, from: 130, to: 520, peak: 0.8).In(Space.Air, 0.2))
        .Add("periscope_pop", -6, PeriscopePop)
        .Add("periscope_eye_splat", -11, r => Squelch(r, 0.3, from: 1200, to: 260) + Thud(r, 115, 0.12) * 0.6, variations: 2)
        // The lumps of sand that periscopes and sandwhales throw.
        .Add("periscope_land", -7, r => (Thud(r, 70, 0.3) + Pour(r, 0.9, peak: 0.03) * 1.2).In(Space.Air, 0.18), variations: 3);

    /// <summary>Running sand, which is loudest after "peak" seconds.</summary>
    static Signal Pour(Rng r, double seconds, double peak)
    {
        var level = Curve.Soft((0, 0), (peak, 1), (seconds, 0));
        return Grit(r, seconds, perSecond: 2200, low: 500, high: 3800, level) + Hiss(r, seconds, hz: 2400, level) * 0.15;
    }

    /// <summary>Something heavy that is shoved through sand, in a number of shoves per second.</summary>
    static Signal Drag(Rng r, double seconds, double shoves, double hz)
    {
        var shove = Curve.Wave(shoves, 0.3) + 0.7;
        return Noise.Pink(r, seconds, loop: true).BandPass(hz, q: 1.2) * shove * 2
            + Grit(r, seconds, perSecond: 900, hz * 2, hz * 12, shove, loop: true) * 0.6;
    }

    /// <summary>A leg drawn over a wing case.</summary>
    static Signal Chirr(Rng r, double seconds, double from, double to) =>
        Noise.White(r, seconds).BandPass(Curve.Glide((0, from), (seconds, to)), q: 7) * (Curve.Wave(r.Near(42, 0.1), 0.5) + 0.5)
        * Curve.Soft((0, 0), (seconds * 0.3, 3), (seconds, 0));

    /// <summary>The periscope's voice, which is loudest after "peak" seconds.</summary>
    static Signal Voice(Rng r, double seconds, double from, double to, double peak)
    {
        var mouth = Curve.Soft((0, 0.1), (peak, 0.9), (seconds, 0.3));
        return Throat(r, seconds, Curve.Glide((0, from), (seconds, to)), mouth, rough: 0.5, size: 1.2)
            * Curve.Soft((0, 0), (peak, 1), (seconds, 0));
    }

    /// <summary>A laugh from under the sand, in time with the bobbing eye: see GLOAT_EASE and GLOAT_LOOP in the game.</summary>
    static Signal Chuckle(Rng r)
    {
        var laugh = Signal.Silence(2.8);
        for (int i = 0; i < 6; i++)
        {
            double hz = r.Near(170 - 11 * i, 0.04);
            laugh.Mix(Voice(r, 0.24, hz, hz * 0.78, peak: 0.05), at: 0.35 + 0.4 * i, gain: 1 - 0.1 * i);
        }
        return laugh.LowPass(1500).In(Space.Air, 0.2);
    }

    /// <summary>A ball of sand falls apart, and its owner complains.</summary>
    static Signal BallBreaks(Rng r) =>
        (Thud(r, 95, fade: 0.2)
        + Pour(r, 0.8, peak: 0.04) * 1.3
        + Chirr(r, 0.3, from: 2600, to: 1700).After(0.2) * 0.4).In(Space.Air, 0.15);

    /// <summary>A shell cracks, and a last chirr runs down.</summary>
    static Signal RollerDies(Rng r) =>
        Grit(r, 0.15, perSecond: 900, low: 900, high: 3600, Curve.Hit(0.003, 0.15))
        + Squelch(r, 0.3, from: 1100, to: 300)
        + Chirr(r, 0.45, from: 2400, to: 900) * 0.5;

    static Signal RollerMount(Rng r) => Pour(r, 0.45, peak: 0.15) + Chirr(r, 0.16, from: 1700, to: 2100).After(0.25) * 0.5;

    static Signal PeriscopeCharge(Rng r) =>
        Voice(r, 1.4, from: 48, to: 96, peak: 1.25).LowPass(700) + Pour(r, 1.4, peak: 1.25) * 0.6;

    static Signal PeriscopeStrike(Rng r) =>
        (Thud(r, 66, fade: 0.35) + Squelch(r, 0.3, from: 240, to: 1300) * 0.7 + Pour(r, 0.7, peak: 0.05)).In(Space.Air, 0.2);

    /// <summary>The shot eye comes off its stalk.</summary>
    static Signal PeriscopePop(Rng r) =>
        (Bubble(240, seconds: 0.09) * 1.5 + Squelch(r, 0.35, from: 1600, to: 350).After(0.03) * 0.6).In(Space.Air, 0.2);
}
