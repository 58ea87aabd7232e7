/*
 * Builds the clips of the portal camp by adding and shaping signals, and lists them under their
 * names in one Family. Reading Family makes a fresh list, in which each entry pairs a name and a
 * level with a recipe that takes an Rng and returns a Signal. The larger recipes are methods, and
 * they share small parts such as Gear, Air, Crackle and Ratchet. Every loop here lasts LOOP
 * seconds, so loops can be layered without drifting apart. One-shots set their own lengths and
 * place later events with After or Mix.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The outposts, camps around a portal. The portal is energy gone wrong: energy's notes, low and beating. The drones that build
/// the camp are small, light and busy.
/// </summary>
public static class Outposts
{
    /// <summary>Seconds of each loop.</summary>
    const double LOOP = 4;

    /// <summary>
    /// Whatever repeats inside a loop has to complete whole cycles in LOOP seconds, or the seam is
    /// heard as a click or a jump. Field's 148.25 Hz, for example, gives 593 cycles in 4 seconds,
    /// and beats 5 times against its 147 Hz. Check this product when you change a frequency, a
    /// wave's rate or LOOP itself.
    /// </summary>
    public static Family Family => new Family("outpost", loudness: -20)
        .Add("bg_outpost", decibels: -22, BgOutpost)
        .Add("outpost_receiver_drain", -12, Gurgle)
        .Add("outpost_spikes", -12, OutpostSpikes, variations: 3)
        .Add("outpost_lamps", -13, Lamps)
        .Add("outpost_arc", -21, r => Osc.Fm(LOOP, hz: 110, ratio: 1, depth: 6, loop: true) * 0.06 + Crackle(r, perSecond: 700))
        .Add("outpost_arc_pop", -10, r => (Zap(r, 0.18) + Thud(r, 190, fade: 0.1)).In(Space.Air, 0.2))
        .Add("outpost_spike_bolt", -10, r => Zap(r, 0.26).In(Space.Air, 0.2), variations: 4)
        .Add("outpost_field_step", -12, r => Thud(r, 62, 0.3) + Rush(r, 0.36, from: 250, to: 900, peak: 0.1) * 2, variations: 3)
        .Add("outpost_open_done", -7, OutpostOpenDone)
        .Add("outpost_field", -16, Field)
        .Add("outpost_doze", -12, OutpostDoze)
        .Add("outpost_beacon_fall", -6, OutpostBeaconFall)
        .Add("outpost_beacon_impact", -1, OutpostBeaconImpact)
        .Add("outpost_beacon_debris", -12, OutpostBeaconDebris)
        .Add("outpost_beacon_dust", -15, r => Rush(r, 1.6, from: 900, to: 260, peak: 0.15))
        .Add("outpost_beacon_ramp", -13, OutpostBeaconRamp, variations: 2)
        .Add("outpost_beacon_fold", -13, OutpostBeaconFold)
        .Add("outpost_beacon_drill", -13, OutpostBeaconDrill)
        .Add("outpost_drone_out", -19, OutpostDroneOut, variations: 4)
        .Add("outpost_swarm", -20, Swarm)
        .Add("outpost_swarm_away", -12, OutpostSwarmAway)
        // Drones weld the frames of the buildings, and then their skins.
        .Add("outpost_frame", -21, r => Crackle(r, perSecond: 1100) + Air(r, 4200, level: 0.5))
        .Add("outpost_skin", -23, OutpostSkin)
        .Add("outpost_weld", -16, OutpostWeld, variations: 4)
        .Add("outpost_seams", -12, OutpostSeams)
        .Add("outpost_rope_shot", -23, r => Rush(r, 0.14, from: 3200, to: 1400, peak: 0.02), variations: 3)
        .Add("outpost_rope_latch", -21, r => Steel(r, r.Pitch(1100, 1500), fade: 0.08, hard: 0.7), variations: 3)
        .Add("outpost_rope_release", -23, r => Steel(r, 900, fade: 0.05) * 0.5 + Gear(r, 0.25, from: 500, to: 900), variations: 3)
        .Add("depot_crane_rail_out", -14, DepotCraneRailOut, variations: 3)
        .Add("depot_crane_rail_in", -15, DepotCraneRailIn, variations: 3)
        // Also while the beam sinks.
        .Add("depot_crane_beam_climb", -16, r => Motor(r, LOOP, hz: 120, loop: true) + Ratchet(r, perSecond: 16, hz: 700) * 0.4)
        .Add("depot_crane_beam_lock", -10, r => (Steel(r, 190, fade: 0.6, hard: 0.7) + Thud(r, 80, fade: 0.2)).In(Space.Air, 0.2))
        // The spinning balls of the crane's governor.
        .Add("depot_crane_gov", -25, r => Ratchet(r, perSecond: 20, hz: 1900))
        .Add("depot_crane_winch", -15, r => Motor(r, LOOP, hz: 82, loop: true) + Ratchet(r, perSecond: 7, hz: 420) * 0.4)
        .Add("depot_crane_stall", -13, DepotCraneStall)
        .Add("depot_crane_land", -7, DepotCraneLand);

    /// <summary>A motor that starts, runs and stops, while its pitch glides between two frequencies.</summary>
    static Signal Gear(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to)))
        * Curve.Soft((0, 0), (seconds * 0.2, 1), (seconds * 0.7, 1), (seconds, 0));

    /// <summary>A steady breath of air around a frequency.</summary>
    static Signal Air(Rng r, double hz, double level) => Noise.Pink(r, LOOP, loop: true).BandPass(hz, q: 1.2) * level;
    /// <summary>
    /// A band of grains whose density alone sets the character: 30 per second give about 120
    /// separate ticks in a loop, 700 or 1100 a dense sizzle.
    /// </summary>
    static Signal Crackle(Rng r, double perSecond) => Grit(r, LOOP, perSecond, low: 1600, high: 6000, amount: 1, loop: true);

    /// <summary>A tone of energy that dies away as it falls by two octaves.</summary>
    internal static Signal SinkingTone(double seconds) =>
        Osc.Sine(seconds, Curve.Glide((0, D4), (seconds, D4 / 4))) * Curve.Hit(0.02, seconds);

    /// <summary>An electric discharge.</summary>
    internal static Signal Zap(Rng r, double seconds) =>
        ((Osc.Saw(seconds, Curve.Glide((0, r.Pitch(1400, 2000)), (seconds, 160))) * 0.5
        + Noise.White(r, seconds).BandPass(3400, q: 0.7)) * Curve.Hit(0.002, seconds)).Drive(2);

    /// <summary>A loop of metal clicks at an even rate.</summary>
    static Signal Ratchet(Rng r, int perSecond, double hz)
    {
        // Mix changes this signal in place, which is why the loop below can ignore what it
        // returns.
        var sound = Signal.Silence(LOOP, loop: true);
        // The offset of 0.3 of a step keeps clicks off the seam without upsetting the beat. At 5
        // per second they fall at 0.06, 0.26 and so on up to 3.86, so the gap across the seam is
        // again 0.2 seconds. A whole number per second is needed for that.
        for (int i = 0; i < LOOP * perSecond; i++)
            sound.Mix(Steel(r, hz, fade: 0.05), (i + 0.3) / perSecond, gain: r.Range(0.5, 1));
        return sound;
    }

    /// <summary>Bubbles that get lower as the gauge empties.</summary>
    static Signal Gurgle(Rng r)
    {
        // The tone spans the whole clip: the last bubble starts at 1.04 and is over by 1.11,
        // before the tone ends at 1.3.
        var sound = SinkingTone(1.3) * 0.4;
        // Centre pitches step down by 28 Hz, from 620 to 256 for the last bubble, and Near
        // scatters each around its centre. More bubbles need a smaller step, since the centre
        // would reach zero after 22 of them.
        for (int i = 0; i < 14; i++)
            sound.Mix(Bubble(r.Near(620 - 28 * i, 0.15), seconds: 0.07), i * 0.08, gain: r.Range(0.4, 0.9));
        return sound;
    }

    /// <summary>Relays click one after the other while the portal's lamps light up.</summary>
    static Signal Lamps(Rng r)
    {
        double[] notes = [D4, E4, G4, A4, D5];
        // Long enough for the last lamp, which starts at 0.48 and fades over 0.55 seconds. Allow
        // another 0.12 for each note that is added.
        var sound = Signal.Silence(1.1);
        // Halving a note's frequency puts it an octave lower, so the lamps climb from D3 to D4.
        for (int i = 0; i < notes.Length; i++)
            sound.Mix(EnergyTone(notes[i] / 2, fade: 0.55) + Steel(r, 1200, fade: 0.03) * 0.4, i * 0.12);
        return sound.In(Space.Air, 0.2);
    }

    /// <summary>A low fifth whose notes beat, in a wind that turns.</summary>
    static Signal Field(Rng r) =>
        (Osc.Sine(LOOP, hz: 73.5, loop: true)
            + Osc.Sine(LOOP, hz: 110, loop: true) * 0.6
            + Osc.Sine(LOOP, hz: 147, loop: true) * 0.4
            + Osc.Sine(LOOP, hz: 148.25, loop: true) * 0.4) * 0.3
        + Noise.Pink(r, LOOP, loop: true).BandPass(Curve.Wave(0.5, 260) + 560, q: 3) * 2;

    /// <summary>Five small drones, each at its own wavering pitch.</summary>
    static Signal Swarm(Rng r)
    {
        var sound = Air(r, 2400, level: 1.2);
        // The drones centre on 290, 327, 364, 401 and 438 Hz and waver at 0.25 to 1.25 Hz, which
        // is one to five full swings in a loop. Different rates keep them from moving as one, and
        // whole swings let each close at the seam. The random draw gives each wave its own third
        // argument.
        for (int i = 0; i < 5; i++)
            sound += Osc.Saw(LOOP, Curve.Wave(0.25 * (i + 1), 14, r.Next()) + (290 + 37 * i), loop: true).BandPass(1000, q: 1.2) * 0.12;
        return sound;
    }

    static Signal BgOutpost(Rng r) =>
        Motor(r, LOOP, hz: 55, loop: true).LowPass(500) + Air(r, 500, level: 0.5) + Crackle(r, perSecond: 30) * 0.3;

    /// <summary>
    /// The clank starts at 0.48, just before the gear falls silent at 0.5, so the motion seems to
    /// end in it. Move the delay along with the gear's length.
    /// </summary>
    static Signal OutpostSpikes(Rng r) =>
        (Gear(r, 0.5, from: 130, to: 330) + Steel(r, 520, fade: 0.3, hard: 0.8).After(0.48)).In(Space.Air, 0.15);

    /// <summary>
    /// D3, A3 and E4 make two stacked fifths. The higher the note, the softer it is and the sooner
    /// it fades, which leaves the root to ring last.
    /// </summary>
    static Signal OutpostOpenDone(Rng r) =>
        (Thud(r, 46, fade: 0.9)
        + EnergyTone(D4 / 2, fade: 2.2)
        + EnergyTone(A4 / 2, fade: 2) * 0.7
        + EnergyTone(E4, fade: 1.8) * 0.4).In(Space.Valley, 0.3);

    /// <summary>
    /// The sinking tone is over at 1.2, about when the gear begins to fade at 1.26, and the latch
    /// at 1.75 closes the clip.
    /// </summary>
    static Signal OutpostDoze(Rng r) =>
        (Gear(r, 1.8, from: 260, to: 50) + SinkingTone(1.2) + Steel(r, 300, fade: 0.3).After(1.75) * 0.7).In(Space.Air, 0.15);

    /// <summary>
    /// Whistle and rush both swell until about 0.3 seconds and are cut off by 0.4, so the clip is
    /// loudest just before it stops.
    /// </summary>
    static Signal OutpostBeaconFall(Rng r) =>
        Osc.Sine(0.4, Curve.Glide((0, 3200), (0.4, 1300))) * Curve.Soft((0, 0), (0.3, 0.3), (0.4, 0))
        + Rush(r, 0.4, from: 4200, to: 900, peak: 0.31) * 3;

    /// <summary>
    /// The fades are staggered: the thud goes after 0.6 seconds, the blast after 1.1, and the steel
    /// rings on to 1.4.
    /// </summary>
    static Signal OutpostBeaconImpact(Rng r) =>
        (Blast(r, fade: 1.1, bright: 3000, low: 46)
        + Thud(r, 44, fade: 0.6)
        + Steel(r, 210, fade: 1.4, hard: 0.8) * 0.6).In(Space.Valley, 0.3);

    /// <summary>
    /// Loudness reaches only 0.4 at 0.3 seconds and peaks at 0.9, so the grains build up instead of
    /// starting with a hit.
    /// </summary>
    static Signal OutpostBeaconDebris(Rng r) =>
        Grit(r, 2, perSecond: 260, low: 250, high: 2200, Curve.Soft((0, 0), (0.3, 0.4), (0.9, 1), (2, 0)));

    static Signal OutpostBeaconRamp(Rng r) =>
        (Hiss(r, 0.3, hz: 2400, Curve.Hit(0.01, 0.3)) + Steel(r, 380, fade: 0.25).After(0.26)).In(Space.Air, 0.15);

    static Signal OutpostBeaconFold(Rng r) =>
        (Gear(r, 0.6, from: 320, to: 150) + Steel(r, 440, fade: 0.2).After(0.56) * 0.8).In(Space.Air, 0.15);

    /// <summary>
    /// The depth swings between 3 and 5 twice a second, which makes the drill growl. That is 8
    /// swings in a loop.
    /// </summary>
    static Signal OutpostBeaconDrill(Rng r) =>
        Osc.Fm(LOOP, hz: 75, ratio: 1, Curve.Wave(2, 1) + 4, loop: true) * 0.25
        + Grit(r, LOOP, perSecond: 1400, low: 200, high: 3000, amount: 1, loop: true)
        + Air(r, 600, level: 1);

    static Signal OutpostDroneOut(Rng r) =>
        Bubble(r.Pitch(420, 620), seconds: 0.08) + Hiss(r, 0.12, hz: 3000, Curve.Hit(0.004, 0.12));

    /// <summary>
    /// The rush outlasts the gear by 0.3 seconds, so the motors vanish first and moving air is
    /// left.
    /// </summary>
    static Signal OutpostSwarmAway(Rng r) =>
        (Gear(r, 4.5, from: 300, to: 900) * 0.5 + Rush(r, 4.8, from: 600, to: 3600, peak: 1.4) * 2).In(Space.Valley, 0.2);

    static Signal OutpostSkin(Rng r) =>
        Air(r, 1700, level: 1) * Curve.Wave(3, 0.5) + Air(r, 1700, level: 1) + Motor(r, LOOP, hz: 170, loop: true) * 0.2;

    static Signal OutpostWeld(Rng r) =>
        Steel(r, 340, fade: 0.25) * 0.7 + Grit(r, 0.5, perSecond: 1500, low: 1800, high: 6000, Curve.Hit(0.03, 0.9));

    /// <summary>
    /// The second note enters 0.15 seconds after the first, a fourth higher, and both have faded
    /// before the hiss ends.
    /// </summary>
    static Signal OutpostSeams(Rng r) =>
        (Hiss(r, 1.8, hz: 3200, Curve.Hit(0.08, 1.8))
        + EnergyTone(A4, fade: 0.9) * 0.4
        + EnergyTone(D5, fade: 1.3).After(0.15) * 0.4).In(Space.Air, 0.2);

    /// <summary>
    /// The steel strikes at 0.32, while the gear still fades until 0.36, so no gap opens between
    /// them.
    /// </summary>
    static Signal DepotCraneRailOut(Rng r) =>
        (Gear(r, 0.36, from: 110, to: 240) + Steel(r, 330, fade: 0.25).After(0.32)).In(Space.Air, 0.15);

    /// <summary>
    /// Mirrors DepotCraneRailOut: the gear glides down over the same range, and a dull thud
    /// replaces the ringing stop.
    /// </summary>
    static Signal DepotCraneRailIn(Rng r) =>
        (Gear(r, 0.35, from: 240, to: 110) + Thud(r, 110, fade: 0.15).After(0.32) * 0.6).In(Space.Air, 0.15);

    /// <summary>
    /// The motor labours between 39 and 57 Hz, five times a second. The ratchet clicks at the same
    /// rate, so each click falls at the same point of a swing; change both rates together.
    /// </summary>
    static Signal DepotCraneStall(Rng r) =>
        Motor(r, LOOP, Curve.Wave(5, 9) + 48, loop: true) + Air(r, 3000, level: 0.8) + Ratchet(r, perSecond: 5, hz: 230);

    /// <summary>
    /// All three layers start at once, and the grit, which peaks at 0.05 seconds, outlasts the thud
    /// and the steel.
    /// </summary>
    static Signal DepotCraneLand(Rng r) =>
        (Thud(r, 52, fade: 0.5)
        + Steel(r, 160, fade: 0.7) * 0.5
        + Grit(r, 0.8, perSecond: 700, low: 250, high: 2200, Curve.Hit(0.05, 0.8))).In(Space.Air, 0.2);
}
