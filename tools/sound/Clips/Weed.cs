/*
 * Synthesises the weed's clips from bubbles, squelches, hiss and a groaning throat. Family ties
 * names and levels to recipes, which share the helpers Groan and Bubbles. Writhe, Gulps and
 * Stretch are loops, so their waves and beats must fit the loop's length; the others play once and
 * fade out.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The weed by the tree's plinth: a wet stalk that gulps, stretches and bursts.</summary>
public static class Weed
{
    public static Family Family => new Family("weed", loudness: -20)
        .Add("weed_idle", decibels: -21, Writhe)
        .Add("weed_drink", -14, Gulps)
        .Add("weed_wilt", -15, WeedWilt)
        .Add("weed_swell", -12, Stretch)
        .Add("weed_prepop", -8, r => Groan(r, 0.72, from: 160, to: 620) * Curve.Soft((0, 0), (0.1, 0.4), (0.64, 1), (0.72, 0)))
        .Add("weed_pop", -4, Pop)
        .Add("weed_melt", -16, WeedMelt);

    /// <summary>
    /// The groan has no fade of its own, so both callers multiply it by a curve that starts and
    /// ends at 0.
    /// </summary>
    static Signal Groan(Rng r, double seconds, double from, double to) =>
        Throat(r, seconds, Curve.Glide((0, from), (seconds, to)), Curve.Soft((0, 0.2), (seconds, 0.6)), rough: 0.7, size: 0.8)
        .LowPass(3200);

    static Signal Bubbles(Rng r, double seconds, int count, double low, double high, bool loop = false)
    {
        // A bubble starts at least 0.1 s before the end and is given at most 0.09 s, so it fits
        // without crossing a loop's join. This needs "seconds" above 0.1.
        var all = Signal.Silence(seconds, loop);
        for (int i = 0; i < count; i++)
            all.Mix(
                Bubble(r.Pitch(low, high), seconds: r.Range(0.04, 0.09)), at: r.Range(0, seconds - 0.1), gain: r.Range(0.3, 1));
        return all;
    }

    /// <summary>Tendrils slide over each other, and the maw smacks now and then.</summary>
    static Signal Writhe(Rng r)
    {
        const double loopTime = 7;
        // The volume's wave makes two whole turns per loop, whatever loopTime is, and so meets
        // itself at the join.
        var slither = Noise.Pink(r, loopTime, loop: true).BandPass(Curve.Wander(r, loopTime, 9) * 400 + 900, q: 3)
            * (Curve.Wave(2 / loopTime, 0.12) + 0.16);
        // One smack falls in each of the first six seconds. The last is over by 6.4 s, clear of
        // the join at 7.
        for (int i = 0; i < 6; i++)
            slither.Mix(Squelch(r, r.Range(0.2, 0.4), r.Range(250, 400), r.Range(500, 800)), i + r.Next(), gain: 0.4);
        return slither;
    }

    static Signal Gulps(Rng r)
    {
        var gulps = Bubbles(r, 2.4, count: 14, low: 400, high: 900, loop: true) * 0.2;
        // Gulps start at 0.05, 0.65, 1.25 and 1.85 s. Four gaps of 0.6 s make up the loop's 2.4 s,
        // so the rhythm holds as it repeats.
        for (int i = 0; i < 4; i++)
            gulps.Mix(
                Squelch(r, 0.2, r.Near(520, 0.1), to: 190) * 0.7 + Bubble(r.Near(170, 0.1), seconds: 0.14).After(0.12),
                at: 0.05 + 0.6 * i);
        return gulps;
    }

    /// <summary>Skin creaks over rising juice; the game raises the pitch as the weed fills.</summary>
    static Signal Stretch(Rng r)
    {
        // The pitch wave makes three whole turns in 2 s and the filter's wave one, so both end
        // where they began.
        var creak = Osc.Pulse(2, Curve.Wave(1.5, 6) + 42, width: 0.1, loop: true).BandPass(Curve.Wave(0.5, 120) + 620, q: 5);

        // Shifted, so that the loop comes round between two creaks.
        return (Bubbles(r, 2, count: 26, low: 220, high: 640, loop: true) * 0.25).Mix(creak, at: 0.008);
    }

    /// <summary>The burst, and its juice raining down.</summary>
    static Signal Pop(Rng r)
    {
        var burst = Thud(r, 120, fade: 0.22) * 1.3
            + Squelch(r, 0.4, from: 1700, to: 240)
            + Hiss(r, 0.35, hz: 2400, Curve.Hit(0.004, 0.3)) * 0.5;
        // Only the burst is overdriven. The drops join afterwards, at 0.4 s, when the squelch is
        // over, and share its room.
        return (burst.Drive(1.6) + Bubbles(r, 1, count: 34, low: 500, high: 1900).After(0.4) * 0.14).In(Space.Air, 0.2);
    }

    static Signal WeedWilt(Rng r) =>
        Groan(r, 0.9, from: 170, to: 85) * Curve.Soft((0, 0), (0.15, 1), (0.9, 0))
        + Squelch(r, 0.3, from: 600, to: 200).After(0.5) * 0.4;

    /// <summary>
    /// The bubbles swell for 0.6 s and the hiss for 1 s; both then die away together at 5 s.
    /// </summary>
    static Signal WeedMelt(Rng r) =>
        Bubbles(r, 5, count: 40, low: 300, high: 1100) * Curve.Soft((0, 0), (0.6, 1), (5, 0))
        + Hiss(r, 5, hz: 3000, Curve.Soft((0, 0), (1, 0.08), (5, 0)));
}
