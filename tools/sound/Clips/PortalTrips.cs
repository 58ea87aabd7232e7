/*
 * Makes the clips of a portal trip by summing tones, noise and thuds, most of them then set in a
 * room. Burrow and Heart are the loops: both last LOOP seconds and skip the room. Their steady
 * tones must fit whole cycles into LOOP or the seam clicks: 73.5 Hz gives 294 cycles in 4 seconds
 * and 111.5 Hz gives 446, while Burrow's filter wave of 0.75 Hz turns three times. A change to
 * LOOP therefore means checking each of those rates again.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;
using static Tarnwel.Sound.Clips.Outposts;

namespace Tarnwel.Sound.Clips;

/// <summary>A trip through a portal is heard from inside: the portal's notes, wet and muffled by the soil.</summary>
public static class PortalTrips
{
    /// <summary>Seconds of each loop.</summary>
    const double LOOP = 4;

    public static Family Family => new Family("outpost_trip", loudness: -20)
        .Add("outpost_trip_merge", decibels: -10, OutpostTripMerge)
        .Add("outpost_trip_dive", -8, OutpostTripDive)
        .Add("outpost_trip_clot", -14, Burrow)
        .Add("outpost_trip_warn", -11, Heart)
        .Add("outpost_trip_lost", -8, r => (SinkingTone(1.8).Drive(2) * 0.6 + Thud(r, 44, fade: 1.2)).LowPass(900).In(Space.Valley, 0.3))
        .Add("outpost_trip_rise", -10, OutpostTripRise)
        .Add("outpost_trip_fail", -11, OutpostTripFail)
        .Add("outpost_trip_hit", -4, HeroBurstsOut)
        .Add("outpost_trip_form", -12, OutpostTripForm, variations: 4);

    /// <summary>A signal that breaks up: scraps of tone, twenty a second.</summary>
    static Signal Stutter(Rng r, double seconds)
    {
        const double SCRAP = 0.05;
        // The loop below may start a scrap just short of the end, so one extra SCRAP of silence
        // leaves room for it to finish.
        var sound = Signal.Silence(seconds + SCRAP);
        for (double at = 0; at < seconds; at += SCRAP)
            sound.Mix(Osc.Fm(SCRAP, r.Pitch(220, 1400), ratio: 2, depth: 3) * Curve.Hit(0.002, SCRAP), at, gain: r.Range(0.3, 1));
        return sound;
    }

    /// <summary>The field's hum, with soil that streams past: the walker, melted into a clot, travels under the ground.</summary>
    static Signal Burrow(Rng r) =>
        (Osc.Sine(LOOP, hz: 73.5, loop: true)
            + Osc.Sine(LOOP, hz: 110, loop: true) * 0.5
            + Osc.Sine(LOOP, hz: 111.5, loop: true) * 0.5) * 0.25
        + Noise.Pink(r, LOOP, loop: true).BandPass(Curve.Wave(0.75, 90) + 260, q: 1.5) * 2
        + Grit(r, LOOP, perSecond: 500, low: 200, high: 1100, amount: 1, loop: true) * 0.6;

    /// <summary>A racing heart under two dissonant notes.</summary>
    static Signal Heart(Rng r)
    {
        const double BEAT = 0.5;
        // Both tones close on the 4-second loop, with 2349 and 2489 cycles; that is why they sit
        // slightly off the tempered D5 and E flat.
        var sound = (Osc.Sine(LOOP, hz: 587.25, loop: true) + Osc.Sine(LOOP, hz: 622.25, loop: true)) * 0.03;
        // Eight beats start from 0.02 to 3.52, and the last soft thud falls at 3.69, so it has
        // 0.31 seconds to fade before the seam.
        for (double at = 0.02; at < LOOP; at += BEAT)
        {
            sound.Mix(Thud(r, 74, fade: 0.16), at, gain: 1);
            sound.Mix(Thud(r, 62, fade: 0.16), at + 0.17, gain: 0.7);
        }
        return sound;
    }

    static Signal OutpostTripMerge(Rng r) =>
        (SinkingTone(1) * 0.6 + Stutter(r, 0.75) * 0.5 + Squelch(r, 0.9, from: 1400, to: 300)).In(Space.Air, 0.2);

    static Signal OutpostTripDive(Rng r) =>
        Thud(r, 58, fade: 0.5) + Bubble(150, seconds: 0.16) * 0.7 + Rush(r, 0.8, from: 1200, to: 140, peak: 0.08) * 2;

    /// <summary>
    /// D4 / 4 to D5 is a climb of three octaves in 0.3 seconds.
    /// </summary>
    static Signal OutpostTripRise(Rng r) =>
        Rush(r, 0.3, from: 200, to: 2600, peak: 0.12) * 3
        + Osc.Sine(0.3, Curve.Glide((0, D4 / 4), (0.3, D5))) * Curve.Soft((0, 0), (0.12, 0.5), (0.3, 0));

    /// <summary>
    /// Each note lies lower than the one before: A3, then about a semitone less (0.94), then about
    /// a semitone above D3 (1.06).
    /// </summary>
    static Signal OutpostTripFail(Rng r) =>
        (EnergyTone(A4 / 2, fade: 0.5)
        + EnergyTone(A4 / 2 * 0.94, fade: 0.5).After(0.2)
        + EnergyTone(D4 / 2 * 1.06, fade: 1.1).After(0.42)
        + Squelch(r, 0.4, from: 700, to: 220) * 0.6).In(Space.Air, 0.2);

    /// <summary>
    /// The grit peaks at 0.9, well after the blast, so the soil is heard coming down again.
    /// </summary>
    static Signal HeroBurstsOut(Rng r) =>
        (Blast(r, fade: 0.6, bright: 2600, low: 52)
        + Zap(r, 0.3) * 0.4
        + EnergyTone(D5, fade: 1) * 0.25
        + Grit(
            r, 1.5, perSecond: 320, low: 250, high: 2400,
            Curve.Soft((0, 0), (0.5, 0.3), (0.9, 0.6), (1.5, 0)))).In(Space.Valley, 0.25);

    static Signal OutpostTripForm(Rng r) => (Stutter(r, 0.3) * 0.6 + Squelch(r, 0.4, from: 400, to: 1300)).In(Space.Air, 0.15);
}
