/*
 * Builds the sounds of a rocket flight from noise, tones and struck metal. Family pairs each clip
 * name with a level and a recipe, a function that takes the random source r and returns a Signal;
 * a lambda stands where the recipe needs more than r. A recipe sums layers that start together
 * unless After or Mix places them later. The one-shot methods then put the whole sum in one Space,
 * so that their layers share a room, while the loops Countdown and Coast leave their beds dry.
 * Fire and Wreck serve several clips, and the class keeps no state.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Flight;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The rocket from its countdown through the ribbons of pollen to a landing, or to its wreck.</summary>
public static class RocketVoyage
{
    /// <summary>
    /// Wreck is listed twice: a main blast of 3 seconds over 38 Hz, and a secondary one of 1.4
    /// seconds whose low pitch is drawn inside the lambda, so that each call of the recipe draws
    /// its own. The three layers of rocket_entry are each given the same 5 seconds; change them
    /// together, or one stops before the others.
    /// </summary>
    public static Family Family => new Family("voyage", loudness: -20)
        .Add("rocket_countdown", decibels: -9, Countdown)
        .Add("rocket_ignite", -3, Ignite)
        .Add("rocket_liftoff", 0, Liftoff)
        .Add("rocket_boom", -3, SonicBoom)
        .Add("rocket_cutoff", -7, RocketCutoff)
        .Add("rocket_coast_hum", -13, Coast)
        .Add("rocket_rcs", -12, Thrusters, variations: 3)
        .Add("rocket_deck_touch", -4, RocketDeckTouch)
        .Add("rocket_entry", -5, r => Roar(r, 5, low: 105, high: 620) + Rattle(r, 5) * 0.35 + Crackle(r, 5, perSecond: 160) * 0.4)
        .Add("rocket_touchdown", -2, RocketTouchdown)
        .Add("ribbon_stick", -6, Stick)
        .Add("ribbon_burn", -3, RibbonBurn)
        .Add("ribbon_tear", -9, RibbonTear, variations: 3)
        .Add("rocket_seam_pop", -8, RocketSeamPop, variations: 4)
        .Add("rocket_wreck_blast", 0, r => Wreck(r, 3, low: 38))
        .Add("rocket_wreck_secondary", -4, r => Wreck(r, 1.4, r.Pitch(52, 66)), variations: 2)
        .Add("rocket_debris_deck", -16, RocketDebrisDeck, variations: 5);

    /// <summary>A rush of flame that grows duller or brighter.</summary>
    /// <param name="from">Highest frequency in hertz that is heard at the beginning; to: the one at the end.</param>
    static Signal Fire(Rng r, Curve level, double seconds, double from, double to) =>
        (Noise.Pink(r, seconds).LowPass(Curve.Glide((0, from), (seconds, to)))
        * (Curve.Wander(r, seconds, (int)(seconds * 24) + 3) * 0.35 + 1) * 2.5).Drive(1.6).HighPass(34) * level;

    /// <summary>Pumps, boiling fuel, and a pip each second.</summary>
    static Signal Countdown(Rng r)
    {
        // The pump's tone must fit the loop in whole cycles for the ends to meet: 73.5 Hz times 4
        // seconds is 294.
        const double loopTime = 4;
        var sound = Motor(r, loopTime, hz: 73.5, loop: true) * 0.3
            + Noise.White(r, loopTime, loop: true).BandPass(2300, q: 0.9) * (Curve.Wander(r, loopTime, 9) * 0.08 + 0.16);
        // The pips fall at 0.15, 1.15, 2.15 and 3.15, so the step across the seam is one second
        // too (0.85 + 0.15). A loopTime that isn't whole would break that beat.
        for (int second = 0; second < loopTime; second++)
            sound.Mix(EnergyTone(A5, fade: 0.3).In(Space.Valley, 0.25), second + 0.15, gain: 0.4);
        return sound;
    }

    /// <summary>The igniters spit, the fire catches, and the pumps wind up.</summary>
    static Signal Ignite(Rng r) =>
        (Grit(r, 0.4, perSecond: 400, low: 2000, high: 6000, Curve.Hit(0.005, 0.4))
        + Blast(r, fade: 1.3, bright: 3600, low: 50).After(0.06)
        + Fire(r, Curve.Soft((0, 0), (0.5, 0.5), (3, 0)), 3, from: 500, to: 1500)
        + Motor(r, 3, Curve.Glide((0, 50), (3, 330))) * Curve.Soft((0, 0), (1.8, 0.25), (3, 0))).In(Space.Valley, 0.25);

    /// <summary>
    /// The blast strikes first, then the flame takes over: full at 0.7 seconds, gone at 5, while
    /// its ceiling sinks from 2200 to 260 Hz. The last point of its level curve must match the 5
    /// passed as its length, or the fire is cut off or fades too soon.
    /// </summary>
    static Signal Liftoff(Rng r) =>
        (Blast(r, fade: 2.2, bright: 2600, low: 36)
        + Steel(r, 96, fade: 1.4, hard: 0.4) * 0.3
        + Fire(r, Curve.Soft((0, 0), (0.7, 1), (2, 0.8), (5, 0)), 5, from: 2200, to: 260)
        + Grit(r, 4, perSecond: 380, low: 500, high: 3600, Curve.Soft((0, 0), (1, 1), (4, 0))) * 0.6).In(Space.Valley, 0.35);

    /// <summary>The cabin's fans in D, and the hull that ticks as it cools.</summary>
    static Signal Coast(Rng r)
    {
        // Six seconds hold whole cycles of each steady tone (441, 882 and 1320) and three swells
        // of the half-hertz wave. Keep that so when changing the time or a pitch.
        const double loopTime = 6;
        var hum = Osc.Sine(loopTime, hz: 73.5, loop: true) * 0.2
            + Osc.Sine(loopTime, hz: 147, loop: true) * 0.08
            + Osc.Sine(loopTime, hz: 220, loop: true) * (Curve.Wave(0.5, 0.02) + 0.04)
            + Noise.Pink(r, loopTime, loop: true).BandPass(480, q: 1.2) * 0.35;
        // Steps of 0.5 to 1.3 seconds give 5 to 12 ticks, at uneven times so that they don't form
        // a beat.
        for (double t = 0.3; t < loopTime; t += r.Range(0.5, 1.3))
            hum.Mix(Steel(r, r.Pitch(700, 1500), fade: 0.1, hard: 0.5), t, gain: r.Range(0.03, 0.1));
        return hum;
    }

    static Signal Thrusters(Rng r)
    {
        var sound = Steel(r, 640, fade: 0.06) * 0.3
            + Hiss(r, 1.1, hz: r.Near(1900, 0.1), Curve.Soft((0, 0), (0.03, 0.5), (0.8, 0.35), (1.1, 0)));
        // The first puff comes at once, and four or five fit in. The last starts before 0.8 and
        // lasts 0.14, so it is over by 0.94, while the hiss beneath still runs to 1.1.
        for (double t = 0; t < 0.8; t += r.Range(0.16, 0.26))
            sound.Mix(Hiss(r, 0.14, hz: 1300, Curve.Hit(0.005, 0.14)), t, gain: 0.8);
        return sound.In(Space.Shed, 0.12);
    }

    /// <summary>A wet blow, and something tough that stretches until the fire comes.</summary>
    static Signal Stick(Rng r) =>
        (Thud(r, 70, fade: 0.35)
        + Squelch(r, 0.45, from: 900, to: 260)
        + Throat(r, 1.15, Curve.Glide((0, 42), (1.15, 120)), Curve.Glide((0, 0.1), (1.15, 0.6)), rough: 0.8, size: 1.6)
            * Curve.Soft((0, 0), (0.3, 0.5), (1.05, 0.9), (1.15, 0))).In(Space.Shed, 0.2);

    /// <summary>A blast, and plates that tear in it.</summary>
    static Signal Wreck(Rng r, double seconds, double low)
    {
        // The thud follows the blast's size: the main wreck gets 38 * 1.2 = 45.6 Hz and a fade of
        // one second.
        var sound = Blast(r, seconds, bright: 4600, low) + Thud(r, low * 1.2, seconds / 3) * 0.8;
        // Plates tear only in the first half, where their gain sinks from about 0.4 to 0.2. Three
        // seconds give 8 to 30 plates, 1.4 seconds give 4 to 14.
        for (double t = 0.02; t < seconds / 2; t += r.Range(0.05, 0.2))
            sound.Mix(Steel(r, r.Pitch(140, 900), fade: 0.6, hard: 0.9), t, gain: 0.4 * (1 - t / seconds));
        return sound.In(Space.Hall, 0.25);
    }

    /// <summary>Two bangs, one right after the other.</summary>
    static Signal SonicBoom(Rng r) =>
        (Blast(r, fade: 0.3, bright: 5200, low: 60)
        + Blast(r, fade: 1.6, bright: 2600, low: 42).After(0.09)).In(Space.Valley, 0.35);

    /// <summary>
    /// The flame is gone after 0.9 seconds but the pumps take 1.9 to run down, so they are left
    /// alone at the end.
    /// </summary>
    static Signal RocketCutoff(Rng r) =>
        (Thud(r, 62, fade: 0.4)
        + Fire(r, Curve.Hit(0.01, 0.9), 0.9, from: 900, to: 120) * 0.7
        + Motor(r, 1.9, Curve.Glide((0, 310), (1.9, 34))) * Curve.Hit(0.02, 1.9) * 0.45).In(Space.Shed, 0.2);

    static Signal RocketDeckTouch(Rng r) =>
        (Thud(r, 50, fade: 0.6)
        + Steel(r, 118, fade: 1.6, hard: 0.6) * 0.7
        + Steel(r, 260, fade: 0.5).After(0.1) * 0.3
        + Hiss(r, 0.9, hz: 1500, Curve.Hit(0.08, 0.9)).After(0.2) * 0.2).In(Space.Shed, 0.25);

    /// <summary>
    /// Unlike the deck landing, this one rings in the valley and throws up grit; the late hiss
    /// swells slowly, to its peak half a second after the blow.
    /// </summary>
    static Signal RocketTouchdown(Rng r) =>
        (Thud(r, 44, fade: 0.9)
        + Steel(r, 104, fade: 1.2, hard: 0.6) * 0.5
        + Grit(r, 1.6, perSecond: 900, low: 180, high: 2000, Curve.Hit(0.05, 1.6)) * 0.5
        + Hiss(r, 2, hz: 1700, Curve.Soft((0, 0), (0.3, 0.2), (2, 0))).After(0.2)).In(Space.Valley, 0.25);

    /// <summary>
    /// The crackle's curve starts at 0.4 instead of 0, so it is there from the first moment, before
    /// the flame has risen. Its 0.7 applies to the grit alone.
    /// </summary>
    static Signal RibbonBurn(Rng r) =>
        (Blast(r, fade: 0.7, bright: 3000, low: 66) * 0.6
        + Squelch(r, 0.3, from: 500, to: 1700) * 0.5
        + Fire(r, Curve.Soft((0, 0), (0.25, 1), (1.2, 0.6), (3.6, 0)), 3.6, from: 2400, to: 420)
        + Grit(r, 3.6, perSecond: 420, low: 1200, high: 5200, Curve.Soft((0, 0.4), (0.5, 1), (3.6, 0)))
            * 0.7).In(Space.Hall, 0.25);

    static Signal RibbonTear(Rng r) =>
        (Squelch(r, 0.4, r.Near(420, 0.15), to: 1900)
        + Thud(r, 110, fade: 0.14) * 0.5
        + Grit(r, 0.5, perSecond: 900, low: 900, high: 3800, Curve.Hit(0.04, 0.5)) * 0.6).In(Space.Shed, 0.2);

    static Signal RocketSeamPop(Rng r) =>
        (Blast(r, fade: 0.3, bright: 4800, r.Pitch(85, 130))
        + Steel(r, r.Pitch(420, 760), fade: 0.3, hard: 0.9) * 0.5
        + Hiss(r, 0.45, hz: 2400, Curve.Hit(0.02, 0.45)) * 0.35).In(Space.Shed, 0.15);

    /// <summary>
    /// A piece hits and bounces: the second knock comes 0.06 to 0.11 seconds later, shorter and at
    /// about a third of the level.
    /// </summary>
    static Signal RocketDebrisDeck(Rng r) =>
        (Steel(r, r.Pitch(300, 900), fade: 0.3, hard: 0.75)
        + Steel(r, r.Pitch(700, 1300), fade: 0.12).After(r.Range(0.06, 0.11)) * 0.35).In(Space.Shed, 0.2);
}
