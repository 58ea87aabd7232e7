/*
 * Builds the "titan_shaft" family, from code pad and hatches to lift, repair, falling parts and
 * background loops. Family ties each name to a level and a recipe; the recipes share Clank for
 * things that strike, Drive and Running for motion that starts and brakes, and Arc for welding and
 * charge. Sequences such as PadOut, Digits and Chime start from a silent Signal of fixed length
 * and mix events into it at computed times, so a change of count or spacing must still fit that
 * length. Several timings follow motions in the scene and must change along with them.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>How the titan is got: the code pads, the lids and the lift of its shaft, its parts, and their repair.</summary>
public static class TitanShaft
{
    /// <summary>
    /// Lids are numbered from light to heavy: a higher number means a longer travel and a lower
    /// pitch, both in opening and closing. In the chimes, doubling a note raises it an octave, so
    /// A4 * 2 is A5 and the "pad_ok" notes rise all the way.
    /// </summary>
    public static Family Family => new Family("titan_shaft", loudness: -18)
        .Add("titan_pad_out", decibels: -13, PadOut)
        .Add("titan_pad_digits", -17, Digits)
        .Add("titan_pad_bad", -14, Refusal)
        .Add("titan_pad_ok", -12, r => Chime([D5, A4 * 2, G4 * 2, E4 * 4], apart: 0.11, fade: 0.9))
        .Add("titan_pad_charge", -13, Charge)
        .Add("titan_pad_unlock", -8, r => (Clank(r, 150) + Clank(r, 95).After(0.16) + Air(r, 0.7).After(0.25)).In(Space.Air, 0.2))
        .Add("titan_hatch_open_1", -10, r => Lid(r, 1.8, 150))
        .Add("titan_hatch_open_2", -8, r => Lid(r, 2.4, 105))
        .Add("titan_hatch_open_3", -5, r => Lid(r, 3.6, 68))
        .Add("titan_hatch_close_1", -11, r => Lid(r, 0.8, 160))
        .Add("titan_hatch_close_2", -10, r => Lid(r, 1, 115))
        .Add("titan_hatch_close_3", -8, r => Lid(r, 1.4, 78))
        .Add("titan_raise", -11, Lift)
        .Add("titan_rising", -7, Horn)
        .Add("titan_raise_done", -5, r => (Clank(r, 62) + Clank(r, 110).After(0.22) * 0.5).In(Space.Valley, 0.25))
        .Add("titan_lift_ready", -12, r => (Air(r, 0.8) + Clank(r, 210) * 0.5).In(Space.Air, 0.18))
        .Add("titan_arm_unfold", -9, TitanUnfolds)
        .Add("titan_repair", -15, Welding)
        .Add("titan_repair_flash", -16, TitanRepairFlash, variations: 3)
        .Add("titan_repair_quake", -9, TitanRepairQuake, variations: 3)
        .Add("titan_ready", -9, r => Chime([D4, A4, G4, E4, D5], apart: 0.22, fade: 1.6))
        .Add("titan_tip", -9, PartTips, variations: 2)
        .Add("titan_thud", -5, PartHitsBottom, variations: 2)
        .Add("titan_parts_fall", -9, r => (Clank(r, r.Pitch(75, 150)) + Earth(r, 0.6)).In(Space.Air, 0.2), variations: 4)
        .Add("titan_wreck_whoosh", -10, Whoosh)
        .Add("titan_wreck_burn", -16, TitanWreckBurn)
        .Add("haul_scrape", -16, HaulScrape)
        .Add("bg_titan_shaft", -20, r => Draught(r, 98, q: 9) + Osc.Sine(8, hz: 49, loop: true) * 0.03)
        .Add("bg_institute", -21, BgInstitute);

    /// <summary>A heavy thing meets its stop.</summary>
    static Signal Clank(Rng r, double hz) =>
        Steel(r, hz, fade: 0.25 + 45 / hz, hard: 0.6) + Thud(r, 35 + hz / 4, fade: 0.3) * 0.9;

    /// <summary>
    /// The fade is as long as the sound itself, so a longer release also dies away more slowly.
    /// </summary>
    static Signal Air(Rng r, double seconds) => Hiss(r, seconds, hz: 2100, Curve.Hit(0.02, seconds)) * 0.5;

    static Signal Earth(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 700, low: 250, high: 2400, Curve.Hit(0.02, seconds)) * 0.6;

    /// <summary>A motor that starts, runs and brakes.</summary>
    static Signal Drive(Rng r, double seconds, double hz) =>
        Motor(r, seconds, Curve.Soft((0, hz * 0.4), (seconds / 2, hz), (seconds, hz * 0.45))) * Running(seconds) * 0.6;

    /// <summary>Loudness of something that starts, runs and brakes.</summary>
    static Curve Running(double seconds) => Curve.Soft((0, 0), (seconds * 0.25, 0.8), (seconds * 0.6, 1), (seconds, 0));

    /// <summary>
    /// A lid is unlatched, grinds along its rails for some seconds, and strikes. TitanHatch.Lids.cs has the same seconds.
    /// </summary>
    static Signal Lid(Rng r, double seconds, double hz)
    {
        // Normalized before Running is applied, since the level of a ringing plate varies with its
        // random body and pitch.
        var grind = Noise.Pink(r, seconds).Ring(Body.Plate(r, hz * 1.5, fade: 0.12)).Normalized() * Running(seconds) * 0.5;
        // Grit takes its loudness as an argument, so the curve goes in here and not as a factor
        // afterwards.
        var dirt = Grit(r, seconds, perSecond: 500, low: 250, high: 2200, Running(seconds) * 0.35);
        // Clank rings longer the lower it is, by 0.25 + 45 / hz: the third lid at 68 rings for
        // about 0.91 seconds, the first at 150 for 0.55.
        var stop = Clank(r, hz) + Air(r, 0.8).After(0.1) * 0.6;
        // The latch is a quiet clank at 2.2 times the lid's pitch. The stop starts when the travel
        // ends, so the clip outlasts "seconds" by the ring of the steel.
        return (Clank(r, hz * 2.2) * 0.3 + Drive(r, seconds, hz) + grind + dirt + stop.After(seconds)).In(Space.Valley, 0.18);
    }

    /// <summary>The winders, and the links of the chain, which knock as they run over them.</summary>
    static Signal Lift(Rng r)
    {
        // Half a cycle a second makes 2 whole waves in the 4 seconds, so the motor's pitch meets
        // itself at the seam.
        var sound = Motor(r, 4, Curve.Wave(0.5, 2) + 62, loop: true) * 0.7
            + Noise.Pink(r, 4, loop: true).BandPass(95, q: 0.9) * 2;
        // Twelve knocks a third of a second apart fill the loop exactly: the last falls at 3.67
        // and the next would fall at 4, its start. An even count keeps strong and weak knocks
        // alternating across the seam. The divisor must stay 3.0, as whole-number division would
        // pile the knocks up in threes.
        for (int i = 0; i < 12; i++)
            sound.Mix(Steel(r, r.Near(170, 0.05), fade: 0.2, hard: 0.4), i / 3.0, i % 2 == 0 ? 0.3 : 0.18);
        return sound;
    }

    static Signal Horn(Rng r)
    {
        const double seconds = 2.6;
        // Drives both loudness and filter below, so the horn grows brighter as it swells.
        var level = Curve.Soft((0, 0), (0.35, 1), (1.8, 0.85), (seconds, 0));
        // The note starts 7% flat, is in tune at 0.4 seconds and sags by 1.5% at the end. Both
        // reeds share the bend, which keeps the fifth between them pure.
        var bend = Curve.Soft((0, 0.93), (0.4, 1), (seconds, 0.985));
        var reeds = Osc.Saw(seconds, bend * (D4 / 4)) + Osc.Saw(seconds, bend * (A4 / 4)) * 0.6;
        // The cutoff runs from 200 in silence to 1000 at full level.
        return (reeds.LowPass(level * 800 + 200, q: 1.4) * level).HighPass(35).In(Space.Valley, 0.35);
    }

    /// <summary>Posts, casing and shutters, each in its beat (CodePad.DEPLOY times BEAT_STEP).</summary>
    static Signal PadOut(Rng r)
    {
        var sound = Signal.Silence(1.2);
        // Beats start at 0, 0.324 and 0.648 seconds, each higher than the last: the motor at 380,
        // 500 and 620. The steel clicks 0.15 seconds into a run of 0.18, just as the motor stops.
        for (int beat = 0; beat < 3; beat++)
            sound.Mix(
                Drive(r, 0.18, 380 + 120 * beat) + Steel(r, 420 + 170 * beat, fade: 0.12, hard: 0.7).After(0.15) * 0.6,
                beat * 0.324);
        return sound.In(Space.Air, 0.12);
    }

    /// <summary>The glyphs rattle, and settle one by one, as fast as CodePad shows them.</summary>
    static Signal Digits(Rng r)
    {
        var sound = Signal.Silence(1.9);
        // The rattle of 35 ticks, with a high D6 on every third, has its last tick at 1.53
        // seconds, shortly before the last glyph settles.
        for (int i = 0; i < 35; i++) sound.Mix(EnergyTone(i % 3 == 0 ? D6 : A4 * 2, fade: 0.03), i * 0.045, gain: 0.25);
        // Counting from 1 puts the settling notes at 0.4, 0.8, 1.2 and 1.6 seconds; the last fades
        // out at 1.74, inside the 1.9 of the clip.
        for (int i = 1; i <= 4; i++) sound.Mix(EnergyTone(D5, fade: 0.14), i * 0.4, gain: 1);
        return sound.In(Space.Air, 0.1);
    }

    /// <summary>A buzz each time that the wrong code lights up (CodePad.BLINK and RED_BLINK).</summary>
    static Signal Refusal(Rng r)
    {
        var sound = Signal.Silence(1.7);
        // Two saws 6 hertz apart beat against each other, which makes the buzz rough.
        var buzz = (Osc.Saw(0.16, hz: 110) + Osc.Saw(0.16, hz: 116)).LowPass(1300)
            * Curve.Soft((0, 0), (0.01, 1), (0.13, 1), (0.16, 0));
        // The same buzz is mixed in five times. It lasts 0.16 of every 0.32 seconds, so sound and
        // pause are equal, and the gain falls from 1 to 0.44.
        for (int i = 0; i < 5; i++) sound.Mix(buzz, i * 0.32, gain: 1 - i * 0.14);
        return sound.HighPass(60).In(Space.Air, 0.12);
    }

    /// <summary>
    /// Each note gets its full fade: five notes 0.22 apart with a fade of 1.6 need 2.48 seconds,
    /// and the clip has 2.7. An empty list gives only silence.
    /// </summary>
    static Signal Chime(double[] notes, double apart, double fade)
    {
        var sound = Signal.Silence(notes.Length * apart + fade);
        for (int i = 0; i < notes.Length; i++) sound.Mix(EnergyTone(notes[i], fade), i * apart, gain: 1);
        return sound.In(Space.Air, 0.25);
    }

    /// <summary>Energy runs down into the ground.</summary>
    static Signal Charge(Rng r)
    {
        // Three octaves down, from D5 to D4 / 4, with the arc lasting as long as the fall.
        var fall = Osc.Fm(1.4, Curve.Glide((0, D5), (1.4, D4 / 4)), ratio: 2, depth: 1.2) * 0.6 + Arc(r, 1.4, loop: false) * 0.3;
        return (fall * Running(1.4)).In(Space.Air, 0.2);
    }

    /// <summary>
    /// The loop flag goes to both layers, since a loop needs both to join at the seam.
    /// </summary>
    static Signal Arc(Rng r, double seconds, bool loop) =>
        Osc.Fm(seconds, hz: 100, ratio: 7, depth: 5, loop).HighPass(600) * 0.25
        + Grit(r, seconds, perSecond: 900, low: 1300, high: 6000, amount: 1, loop);

    /// <summary>Torches, wrenches and hammers, heard through the lids.</summary>
    static Signal Welding(Rng r)
    {
        // The waves make 3 and 2 whole cycles in 6 seconds. Written as 1 / 3, the second rate
        // would be a whole-number division and give 0.
        var sound = Arc(r, 6, loop: true) * (Curve.Wave(0.5, 0.25) + 0.4)
            + Motor(r, 6, Curve.Wave(1 / 3.0, 12) + 90, loop: true) * 0.25;
        // The last blow starts by 5.25 seconds and fades for 0.3, so none is cut by the seam. The
        // low-pass dulls the blows as the lids would.
        for (int i = 0; i < 11; i++)
            sound.Mix(Steel(r, r.Pitch(160, 420), fade: 0.3, hard: 0.6).LowPass(1800), i * 0.5 + r.Range(0, 0.25), gain: 0.45);
        return sound;
    }

    /// <summary>A part of the titan tips over the shaft's edge: its steel creaks, and it drops.</summary>
    static Signal PartTips(Rng r)
    {
        // The creak drops about an octave while it trembles in proportion to its pitch.
        var hz = Curve.Glide((0, r.Near(95, 0.1)), (0.7, 48)) * (Curve.Wander(r, 0.7, 20) * 0.08 + 1);
        var creak = Osc.Saw(0.7, hz).Ring(Body.Plate(r, 170, fade: 0.2)).Normalized() * Running(0.7);
        return (creak * 0.7 + Clank(r, 160) * 0.4 + Earth(r, 0.8)).In(Space.Shed, 0.25);
    }

    static Signal Whoosh(Rng r)
    {
        // Seven times a second the wind dips to 0.3 of its strength, as the wreck turns over.
        var tumble = Curve.Wave(7, 0.35) + 0.65;
        var wind = Noise.Pink(r, 1.5).BandPass(Curve.Glide((0, 900), (0.6, 380), (1.5, 700)), q: 1.3);
        return (wind * tumble * Running(1.5) * 3).In(Space.Air, 0.2);
    }

    /// <summary>Wind in a hollow place.</summary>
    static Signal Draught(Rng r, double hz, double q) =>
        Noise.Pink(r, 8, loop: true).BandPass(Curve.Wave(0.125, hz * 0.12) + hz, q) * (Curve.Wave(0.25, 0.5) + 2);

    /// <summary>The whole titan, which came up folded, stands up.</summary>
    static Signal TitanUnfolds(Rng r) =>
        (Drive(r, 1.2, 170) + Clank(r, 190).After(0.55) * 0.5 + Clank(r, 120).After(1.15)).In(Space.Air, 0.2);

    static Signal TitanRepairFlash(Rng r) => (Arc(r, 0.3, loop: false) * Curve.Hit(0.004, 0.3)).In(Space.Shed, 0.2);

    /// <summary>
    /// Only the clank is muffled; the earth keeps its bright grains, and the high-pass then trims
    /// both.
    /// </summary>
    static Signal TitanRepairQuake(Rng r) =>
        (Clank(r, r.Pitch(55, 80)).LowPass(700) + Earth(r, 0.7)).HighPass(40).In(Space.Valley, 0.2);

    /// <summary>A part of the titan hits the bottom of the shaft.</summary>
    static Signal PartHitsBottom(Rng r) =>
        (Clank(r, r.Pitch(48, 60)).LowPass(900) + Clank(r, 90).LowPass(600).After(0.3) * 0.35).In(Space.Valley, 0.45);

    /// <summary>
    /// Fewer and lower grains than in TitanFight's Fire make this an older, calmer blaze; its wave
    /// closes after 3 cycles.
    /// </summary>
    static Signal TitanWreckBurn(Rng r) =>
        Noise.Pink(r, 4, loop: true).BandPass(Curve.Wave(0.75, 50) + 190, q: 0.6)
        + Grit(r, 4, perSecond: 45, low: 500, high: 4200, amount: 1.4, loop: true);

    /// <summary>
    /// The two waves close after 6 and 9 cycles in 3 seconds.
    /// </summary>
    static Signal HaulScrape(Rng r) =>
        Noise.Pink(r, 3, loop: true).BandPass(Curve.Wave(2, 60) + 240, q: 1.6) * 1.5
        + Grit(r, 3, perSecond: 900, low: 220, high: 2100, Curve.Wave(3, 0.25) + 0.7, loop: true);

    /// <summary>
    /// Draught has a fixed loop of 8 seconds, so the hum beside it must last 8 as well. The q of 3
    /// lets through a wider band than the 9 of the shaft and sounds less like a note.
    /// </summary>
    static Signal BgInstitute(Rng r) =>
        Draught(r, 330, q: 3) + Osc.Fm(8, hz: 110, ratio: 2, Curve.Wave(0.25, 0.3) + 0.6, loop: true) * 0.035;
}
