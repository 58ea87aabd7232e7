/*
 * Builds the clips of three enemies from a small set of shared layers. Clack is the base: it cuts
 * noise to a click before the narrow filter, so the filter rings on after the click, and adds a
 * thud at 0.3 of the pitch. Rattle scatters Clacks over a fall, and Patter spreads them over a
 * loop. Swell shapes both Sand and Drill, so a change to it is heard in several gimlet clips and
 * in the grapple's hoot. The loops, Patter and GimletDig, last one Round and are given no room.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>Three enemies with dry voices: the grapple of wood, the chain of bones, and the gimlet in its sand.</summary>
public static class Raiders
{
    /// <summary>Seconds in one round of a loop.</summary>
    const double Round = 2.4;

    /// <summary>
    /// The getter builds a new Family at each read. Clips that differ only in numbers share a
    /// method: chain_crawl and chain_climb are both Patter, with 44 and 30 steps.
    /// </summary>
    public static Family Family => new Family("raiders", loudness: -20)
        .Add("grapple_throw", decibels: -5, GrappleThrow, variations: 2)
        .Add("die_grapple", -7, DieGrapple, variations: 2)
        .Add("chain_crawl", -18, r => Patter(r, steps: 44, 900))
        .Add("chain_climb", -15, r => Patter(r, steps: 30, 620))
        .Add("chain_bite", -10, ChainBite, variations: 4)
        .Add("chain_knock", -10, r => (Clack(r, 1000) + Rattle(r, 0.35, count: 6, 1200) * 0.6).In(Space.Air, 0.12), variations: 4)
        .Add("chain_split", -7, ChainSplit, variations: 3)
        .Add("chain_regrow", -13, r => Squelch(r, 0.55, from: 240, to: 1000) + Clack(r, 760).After(0.6) * 0.5, variations: 3)
        .Add("die_chain", -9, r => (Rattle(r, 0.7, count: 16, 750) + Crunch(r, 0.6) * 0.5).In(Space.Air, 0.15), variations: 3)
        .Add("gimlet_dig", -17, GimletDig)
        .Add("gimlet_rise", -9, GimletRise, variations: 3)
        .Add("gimlet_form", -13, r => Drill(r, 0.28, from: 90, to: 260) + Clack(r, 1100).After(0.18) * 0.4, variations: 2)
        .Add("gimlet_hop", -14, GimletHop, variations: 3)
        .Add("gimlet_dive", -11, r => Drill(r, 0.4, from: 240, to: 90) * 0.5 + Sand(r, 0.7), variations: 3)
        .Add("gimlet_alert", -11, GimletAlert, variations: 2)
        .Add("gimlet_strike", -8, GimletStrike, variations: 3)
        .Add("die_gimlet", -8, DieGimlet, variations: 3);

    /// <summary>
    /// Peaks at a quarter of the length and is silent at both ends, so a layer multiplied by it
    /// starts and stops without a click.
    /// </summary>
    static Curve Swell(double length) => Curve.Soft((0, 0), (length * 0.25, 1), (length, 0));

    /// <summary>
    /// Pitch and loudness both peak at 70% of the length. In GrappleThrow that is 0.35 of 0.5
    /// seconds, shortly before the impact at 0.45.
    /// </summary>
    static Signal Whoosh(Rng r, double length) =>
        Noise.Pink(r, length).BandPass(Curve.Glide((0, 300), (length * 0.7, 1500), (length, 600)), q: 1.4)
        * Curve.Soft((0, 0), (length * 0.7, 1.6), (length, 0));

    static Signal Sand(Rng r, double length) => Grit(r, length, perSecond: 1600, low: 250, high: 2600, Swell(length));

    static Signal Crunch(Rng r, double length) => Grit(r, length, perSecond: 700, low: 500, high: 2800, Curve.Hit(0.004, length));

    static Signal Drill(Rng r, double length, double from, double to) =>
        Motor(r, length, Curve.Glide((0, from), (length, to))) * Swell(length);

    /// <summary>One hollow bone against another.</summary>
    static Signal Clack(Rng r, double hz) =>
        (Noise.Pink(r, 0.07) * Curve.Hit(0.001, 0.02)).BandPass(hz * r.Range(0.85, 1.15), q: 9) * 6
        + Thud(r, hz * 0.3, fade: 0.04) * 0.3;

    /// <summary>Bones that fall: many at first, then fewer and softer.</summary>
    static Signal Rattle(Rng r, double length, int count, double hz)
    {
        // A bone may start right at the end of length; the extra 0.2 seconds holds its 0.07
        // seconds of noise.
        var all = Signal.Silence(length + 0.2);
        for (int i = 0; i < count; i++)
        {
            // The random share is capped at (i + 1) / count, which crowds the starts toward the
            // beginning. With count 6 and length 0.35, the first bone falls within 0.058 seconds
            // and the last anywhere in the 0.35. The same share lowers the gain, from 1 at the
            // start to 0.3 at the end.
            double share = r.Next() * (i + 1) / count;
            all.Mix(Clack(r, hz * r.Range(0.7, 1.5)), share * length, gain: 1 - 0.7 * share);
        }
        return all;
    }

    /// <summary>Many little feet; "steps" is their number in one round of the loop.</summary>
    static Signal Patter(Rng r, int steps, double hz)
    {
        var ground = Grit(r, Round, perSecond: 300, low: 400, high: 2200, amount: 0.25, loop: true);
        // Each step lands in the first half of its own slot, so steps keep their order and none
        // starts past the loop's end. With 44 steps a slot is about 0.055 seconds, and the last
        // start comes before 2.38 of 2.4.
        for (int i = 0; i < steps; i++)
            ground.Mix(Clack(r, hz * r.Range(0.8, 1.4)), (i + r.Range(0, 0.5)) * Round / steps, gain: r.Range(0.3, 0.8));
        return ground;
    }

    /// <summary>Sand parts around a smooth body.</summary>
    static Signal GimletRise(Rng r) =>
        (Sand(r, 0.55)
        + Thud(r, 90, fade: 0.2).After(0.12)
        + Squelch(r, 0.25, from: 300, to: 900).After(0.2) * 0.5).In(Space.Air, 0.12);

    static Signal GrappleThrow(Rng r) =>
        (Whoosh(r, 0.5) + (Thud(r, 85, fade: 0.3) + Rattle(r, 0.35, count: 9, 330)).After(0.45)).In(Space.Air, 0.2);

    /// <summary>A dead trunk splits and creaks, hoots once more behind its owl's mask, and falls to pieces.</summary>
    static Signal DieGrapple(Rng r)
    {
        var wood = (Clack(r, 420) + Clack(r, 260).After(0.03) + Thud(r, 150, fade: 0.1) + Crunch(r, 0.3)) * 1.6;
        double step = 0.014;
        // The creak slows down: the first gap is 0.014 seconds and each one after it is 2 to 10%
        // longer. At 6% that makes about 26 clacks before 0.95, when the fall begins.
        for (double t = 0.12; t < 0.95; t += step, step *= r.Range(1.02, 1.1)) wood.Mix(Clack(r, 520), t, gain: 0.25);
        var hoot = Throat(r, 0.5, Curve.Glide((0, 340), (0.12, 390), (0.5, 250)), mouth: 0.05, rough: 0.1) * Swell(0.5);
        var fall = Thud(r, 80, fade: 0.3) + Rattle(r, 0.7, count: 18, 360);
        return (wood + hoot.After(0.3) * 0.8 + fall.After(0.95) * 0.7).In(Space.Air, 0.2);
    }

    static Signal ChainBite(Rng r) => (Clack(r, 700) + Thud(r, 140, fade: 0.1) * 0.7 + Crunch(r, 0.25)).In(Space.Air, 0.1);

    static Signal ChainSplit(Rng r) =>
        (Crunch(r, 0.2) + Squelch(r, 0.2, from: 1200, to: 300) * 0.6 + Rattle(r, 0.6, count: 12, 850)).In(Space.Air, 0.15);

    /// <summary>
    /// 3 / Round makes the level swell exactly three times a loop, between 0.4 and 1, so it meets
    /// itself at the seam even if Round changes.
    /// </summary>
    static Signal GimletDig(Rng r) =>
        Grit(r, Round, perSecond: 900, low: 150, high: 1300, Curve.Wave(3 / Round, 0.3) + 0.7, loop: true);

    /// <summary>
    /// The squelch ends at 0.14 and the landing comes at 0.26; the gap between them is the time in
    /// the air.
    /// </summary>
    static Signal GimletHop(Rng r) =>
        Squelch(r, 0.14, from: 260, to: 800) + (Thud(r, 115, fade: 0.1) + Sand(r, 0.18) * 0.5).After(0.26);

    static Signal GimletAlert(Rng r) =>
        Throat(r, 0.22, Curve.Glide((0, 420), (0.22, 760)), mouth: 0.8, rough: 0.3) * Curve.Hit(0.02, 0.22);

    static Signal GimletStrike(Rng r) =>
        (Drill(r, 0.32, from: 330, to: 210) + Crunch(r, 0.3) + Steel(r, 820, fade: 0.12, hard: 0.6) * 0.3).In(Space.Air, 0.1);

    /// <summary>
    /// The drill runs down from 280 to 50 and outlasts the squelch, so the motor is the last thing
    /// heard.
    /// </summary>
    static Signal DieGimlet(Rng r) =>
        (Squelch(r, 0.3, from: 1500, to: 240)
        + Thud(r, 90, fade: 0.2)
        + Drill(r, 0.7, from: 280, to: 50) * 0.6).In(Space.Air, 0.12);
}
