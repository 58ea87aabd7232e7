/*
 * Synthesises the warlord's clips, from his fall and landing to his bugle calls and the ride on
 * the belt. Family names the clips and sets their levels; its recipes layer the primitives of
 * Matter with a few local voices: Earth, Joint, Tap, Rattle and Bugle. The room is chosen per
 * recipe, with Space.Shed for the hatch and belt. Tap and Bugle already include a room, so what is
 * chained after them works on the echo too. Levitate and WarlordBullet are loops, and their layers
 * must share one length.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>An old general of a machine: light steel legs, a bugle for a voice, and a great deal of earth.</summary>
public static class Warlord
{
    /// <summary>
    /// In the defeat, the low-pass follows the room that Bugle adds, so it dulls the echo as well
    /// as the notes.
    /// </summary>
    public static Family Family => new Family("warlord", loudness: -20)
        .Add("warlord_fall", decibels: -6, Fall)
        .Add("warlord_impact", -1, WarlordImpact)
        .Add("warlord_debris", -12, WarlordDebris)
        .Add("warlord_dust", -15, r => Rush(r, 1.8, from: 900, to: 260, peak: 0.15))
        // The streak of his fall sinks into the ground.
        .Add("warlord_trail_in", -11, r => Rush(r, 0.7, from: 3800, to: 420, peak: 0.35).In(Space.Valley, 0.15))
        .Add("warlord_stir", -15, r => Earth(r, 0.7, peak: 0.45) + Joint(r, 0.7, from: 60, to: 95).LowPass(500) * 0.6)
        .Add("warlord_leg_burst", -11, WarlordLegBurst, variations: 3)
        .Add("warlord_leg_open", -14, WarlordLegOpen, variations: 3)
        .Add("warlord_leg_plant", -14, r => (Tap(r) + Thud(r, 90, fade: 0.12) * 0.6).In(Space.Air, 0.1), variations: 3)
        .Add("warlord_squeeze", -12, Squeeze)
        .Add("warlord_pop", -7, WarlordPop)
        // His legs dangle in the air.
        .Add("warlord_limp", -18, r => Rattle(r, 0.6, clinks: 7))
        .Add("warlord_eye", -14, r => (EnergyTone(A4, fade: 0.2) + EnergyTone(D5, fade: 0.6).After(0.09)).In(Space.Air, 0.2))
        .Add("warlord_land", -9, WarlordLand)
        .Add("warlord_shake", -14, r => Rattle(r, 0.36, clinks: 9) + Earth(r, 0.7, peak: 0.2) * 0.5)
        .Add("warlord_step", -19, Tap, variations: 6)
        .Add("warlord_run", -18, r => Tap(r) + Steel(r, 1300, fade: 0.04, hard: 0.5) * 0.1, variations: 6)
        .Add("warlord_levitate", -20, Levitate)
        .Add("warlord_command", -9, r => Bugle(r, (D4, 0.13), (D4, 0.13), (G4, 0.26), (D4, 0.13), (G4, 0.13), (D5, 0.6)))
        .Add("warlord_defeat", -11, r => Bugle(r, (A4, 0.35), (G4, 0.35), (E4, 0.35), (D4, 1)).LowPass(1400))
        .Add("warlord_salute", -8, WarlordSalute)
        // A belt on the orbital platform lifts him, folded, to the deck.
        .Add("warlord_hatch_open", -15, WarlordHatchOpen)
        .Add("warlord_belt_rise", -16, r => Joint(r, 0.9, from: 110, to: 260).In(Space.Shed, 0.2))
        .Add("warlord_belt_done", -13, r => (Steel(r, 300, 0.2) * 0.7 + EnergyTone(A5, 0.5).After(0.04)).In(Space.Shed, 0.2))
        .Add("warlord_belt_turn", -18, WarlordBeltTurn)
        .Add("warlord_hatch_close", -15, WarlordHatchClose)
        .Add("warlord_dive", -11, WarlordDive)
        // He himself, as he falls beside the shuttle.
        .Add("warlord_bullet", -17, WarlordBullet);

    /// <summary>Earth that trickles and falls. It is loudest after "peak" seconds.</summary>
    static Signal Earth(Rng r, double seconds, double peak) =>
        Grit(r, seconds, perSecond: 1300, low: 250, high: 2400, Curve.Soft((0, 0), (peak, 1), (seconds, 0)));

    /// <summary>
    /// The corners of the volume are shares of the length, so the shape also holds for very short
    /// runs: one of 0.13 s is at full volume from 0.039 to 0.091 s.
    /// </summary>
    static Signal Joint(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to)))
        * Curve.Soft((0, 0), (seconds * 0.3, 1), (seconds * 0.7, 1), (seconds, 0));

    /// <summary>A pointed steel foot.</summary>
    static Signal Tap(Rng r) =>
        (Thud(r, 170, fade: 0.11) * 0.6
        + Steel(r, r.Pitch(620, 800), fade: 0.12, hard: 0.35) * 0.3
        + Earth(r, 0.14, peak: 0.01)).HighPass(90).In(Space.Air, 0.12);

    /// <summary>Loose joints and medals.</summary>
    static Signal Rattle(Rng r, double seconds, int clinks)
    {
        // The extra 0.15 s lets the last clink ring out.
        var sound = Signal.Silence(seconds + 0.15);
        // Each clink has its own slot and starts within the first 60% of it, so the rattle is
        // uneven but doesn't bunch up: 7 clinks in 0.6 s have slots of 86 ms and start at least 34
        // ms apart.
        for (int i = 0; i < clinks; i++)
            sound.Mix(
                Steel(r, r.Pitch(600, 1500), fade: 0.1, hard: 0.6), seconds * (i + r.Next() * 0.6) / clinks,
                gain: r.Range(0.4, 1));
        return sound;
    }

    /// <summary>The warlord's fall, loudest when he hits the ground after a third of a second.</summary>
    static Signal Fall(Rng r) =>
        Osc.Sine(0.4, Curve.Glide((0, 2600), (0.4, 900))) * Curve.Soft((0, 0), (0.3, 0.25), (0.4, 0))
        + Rush(r, 0.4, from: 3600, to: 700, peak: 0.31) * 3;

    /// <summary>Two seconds of motors under load, ever higher.</summary>
    static Signal Squeeze(Rng r) =>
        Motor(r, 2.05, Curve.Glide((0, 70), (1.2, 120), (2.05, 300))) * (Curve.Wander(r, 2.05, 30) * 0.4 + 0.7)
            * Curve.Soft((0, 0), (0.4, 0.4), (1.9, 1), (2.05, 0))
        + Earth(r, 2.05, peak: 1.8) * 0.7;

    /// <summary>A fifth that swells once a second, as the hovering warlord pulses (JELLY_FPS in Warlord.Hover.cs).</summary>
    static Signal Levitate(Rng r)
    {
        const double seconds = 4;
        // The pitches are multiples of 0.25 Hz, so that each makes whole waves in 4 s (588, 881
        // and 1173) and the loop joins without a click. Another length may need other pitches.
        var hum = Osc.Sine(seconds, hz: 147, loop: true)
            + Osc.Sine(seconds, hz: 220.25, loop: true) * 0.6
            + Osc.Sine(seconds, hz: 293.25, loop: true) * 0.35;
        var air = Noise.Pink(r, seconds, loop: true).BandPass(900, q: 1.5) * 1.2;
        var steady = hum * 0.4 + air;
        // The sine moves the volume between 0.6 and 1.4 times the steady sound, four times per
        // loop.
        return steady + steady * Osc.Sine(seconds, hz: 1, loop: true) * 0.4;
    }

    /// <summary>Each note is blown from below, and opens as it gets louder.</summary>
    static Signal Bugle(Rng r, params (double Hz, double Seconds)[] notes)
    {
        // The notes follow each other without gaps, so their lengths add up: the command's six
        // take 1.38 s, and 0.05 s is left over.
        var call = Signal.Silence(notes.Sum(note => note.Seconds) + 0.05);
        double at = 0;
        foreach (var (hz, seconds) in notes)
        {
            // One curve drives both volume and filter: full breath opens the low-pass to 2900 Hz,
            // and none closes it to 500. A note must last longer than about 0.043 s, or the point
            // at 70% would come before the one at 0.03 s.
            var breath = Curve.Soft((0, 0), (0.03, 1), (seconds * 0.7, 0.75), (seconds, 0));
            // The note starts 6% flat and is in tune after 0.04 s. The wander's last argument
            // grows with the length, 4 for 0.13 s and 17 for 1 s, so that long notes don't waver
            // more slowly.
            var pitch = Curve.Glide((0, hz * 0.94), (0.04, hz)) * (Curve.Wander(r, seconds, (int)(seconds * 14) + 3) * 0.005 + 1);
            call.Mix(Osc.Saw(seconds, pitch).LowPass(breath * 2400 + 500) * breath, at, gain: 0.5);
            at += seconds;
        }
        // A copy filtered around 1300 Hz is added to make the horn ring. The room comes last, over
        // the whole call, so that the echo of one note runs on under the next.
        return (call + call.BandPass(1300, q: 2)).In(Space.Valley, 0.2);
    }

    static Signal WarlordImpact(Rng r) =>
        (Blast(r, fade: 1.3, bright: 3200, low: 42)
        + Thud(r, 40, fade: 0.7)
        + Steel(r, 150, fade: 0.6, hard: 0.8) * 0.4).In(Space.Valley, 0.3);

    static Signal WarlordDebris(Rng r) =>
        Grit(r, 2.2, perSecond: 260, low: 250, high: 2200, Curve.Soft((0, 0), (0.3, 0.4), (0.9, 1), (2.2, 0)));

    static Signal WarlordLegBurst(Rng r) => (Thud(r, 95, fade: 0.14) + Earth(r, 0.45, peak: 0.02) * 1.4).In(Space.Air, 0.12);

    /// <summary>
    /// The steel rings at 0.08 s, while the joint is still at full volume, and so covers its stop.
    /// </summary>
    static Signal WarlordLegOpen(Rng r) =>
        (Joint(r, 0.13, from: 260, to: 620) * 0.6 + Steel(r, 880, fade: 0.16, hard: 0.8).After(0.08)).In(Space.Air, 0.12);

    static Signal WarlordPop(Rng r) =>
        (Bubble(190, seconds: 0.1) * 1.5 + Thud(r, 110, fade: 0.16) * 0.7 + Earth(r, 0.6, peak: 0.04)).In(Space.Air, 0.25);

    static Signal WarlordLand(Rng r) =>
        (Thud(r, 66, fade: 0.28) + Earth(r, 0.4, peak: 0.02) + Rattle(r, 0.25, clinks: 4) * 0.4).In(Space.Air, 0.15);

    /// <summary>
    /// The strike stays dry, and the bugle enters 0.12 s later with its own room.
    /// </summary>
    static Signal WarlordSalute(Rng r) =>
        Steel(r, 700, fade: 0.15, hard: 0.9) + Bugle(r, (D4, 0.16), (G4, 0.16), (A4, 0.16), (D5, 1)).After(0.12);

    static Signal WarlordHatchOpen(Rng r) =>
        (Hiss(r, 0.3, hz: 2200, Curve.Hit(0.01, 0.3)) + Joint(r, 0.3, from: 200, to: 330)).In(Space.Shed, 0.2);

    static Signal WarlordBeltTurn(Rng r) =>
        (Joint(r, 1.2, from: 85, to: 105) + Rattle(r, 1.1, clinks: 8) * 0.25).In(Space.Shed, 0.2);

    /// <summary>
    /// The opening's glide in reverse. The latch strikes at 0.28 s, just before the motor stops at
    /// 0.3 s.
    /// </summary>
    static Signal WarlordHatchClose(Rng r) =>
        (Joint(r, 0.3, from: 330, to: 200) + Steel(r, 260, fade: 0.2).After(0.28)).In(Space.Shed, 0.2);

    static Signal WarlordDive(Rng r) =>
        Steel(r, 420, fade: 0.2) * 0.6 + Bubble(260, seconds: 0.16) * 0.4 + Rush(r, 0.7, from: 600, to: 2600, peak: 0.4) * 1.5;

    /// <summary>
    /// Two separate draws of noise, equally long so that they loop together: a narrow band around
    /// 1900 Hz over a broader, weaker one around 700.
    /// </summary>
    static Signal WarlordBullet(Rng r) =>
        Noise.Pink(r, 3, loop: true).BandPass(1900, q: 5) + Noise.Pink(r, 3, loop: true).BandPass(700, q: 1) * 0.4;
}
