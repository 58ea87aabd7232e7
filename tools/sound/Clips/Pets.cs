/*
 * Builds the clips of four pets from noises, tones and a synthetic throat, and lists them by name
 * in one Family. The voices rest on Squeak: Cheer plays it twice for joy, and Whimper loops it for
 * a trapped pet, with pitch and roughness telling the pets apart. Chimes gives melodies and Chord
 * gives steady hums. Loops differ in length here, so layers that are added to one must be given
 * its length, and their waves must fit it in whole cycles.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The pets that mine, throw flames, make northern lights and heal: small throats, and a tool each. A pet follows its owner all
/// day, so its hum is only just heard through the music.
/// </summary>
public static class Pets
{
    /// <summary>
    /// Recipes that name their argument _ draw no random numbers. The stuck clips add each pet's
    /// own noise to Whimper, whose calls end at 1.05 seconds of 2.8; an addition has to start after
    /// that and fade before the loop comes round.
    /// </summary>
    public static Family Family => new Family("pets", loudness: -24)
        .Add("pet_miner_step", decibels: -26, PetMinerStep, variations: 4)
        .Add("pet_miner_drill", -17, PetMinerDrill)
        .Add("pet_miner_tap", -17, Taps)
        .Add("pet_miner_shake", -18, PetMinerShake)
        .Add("pet_miner_joy", -13, r => Cheer(r, 620, rough: 0.15), variations: 2)
        .Add("pet_miner_stuck", -16, PetMinerStuck)
        .Add("pet_flame_hover", -25, r => Roar(r, 1500, flicker: 0.1))
        .Add("pet_flame_fire", -11, PetFlameFire)
        .Add("pet_flame_sneeze", -15, Sneeze, variations: 2)
        .Add("pet_flame_ring", -18, PetFlameRing)
        .Add("pet_flame_joy", -13, r => Cheer(r, 380, rough: 0.5), variations: 2)
        .Add("pet_flame_stuck", -16, r =>
            Whimper(r, 340, rough: 0.55).Mix(Hiss(r, 0.4, hz: 900, Curve.Hit(0.02, 0.4)), at: 1.6, gain: 0.5))
        .Add("pet_aurora_float", -20, _ => Chord(294, 440))
        .Add("pet_aurora_drip", -28, r => Bubble(r.Pitch(900, 1500), seconds: 0.05).In(Space.Air, 0.1), variations: 4)
        .Add("pet_aurora_puff", -12, PetAuroraPuff)
        .Add("pet_aurora_shake", -18, PetAuroraShake)
        .Add("pet_aurora_yawn", -18, PetAuroraYawn)
        .Add("pet_aurora_joy", -13, PetAuroraJoy, variations: 2)
        .Add("pet_aurora_stuck", -16, r => Whimper(r, 720, rough: 0.03).Mix(Chimes(apart: 0.2, A5, E5), at: 1.4, gain: 0.15))
        .Add("pet_aurora_cloud", -12, _ => Chimes(apart: 0.07, D5, E5, G5, A5, D6).In(Space.Hall, 0.4))
        .Add("pet_aurora_cloud_hum", -20, _ => Chord(294, 440, 587, 659, 880))
        .Add("pet_aurora_cloud_fade", -15, _ => Chimes(apart: 0.28, D6, A5, G5, E5, D5).In(Space.Hall, 0.5))
        .Add("pet_doctor_buzz", -21, PetDoctorBuzz)
        .Add("pet_doctor_beam", -19, _ => Chord(587, 880, 1175) * (Curve.Wave(8, 0.3) + 0.7))
        .Add("pet_doctor_cured", -12, _ => Chimes(apart: 0.09, D5, A5, D6).In(Space.Air, 0.2))
        .Add("pet_doctor_ecg", -20, _ => Osc.Sine(0.11, A5) * Curve.Soft((0, 0), (0.01, 1), (0.08, 1), (0.11, 0)))
        .Add("pet_doctor_bubble", -20, PetDoctorBubble)
        .Add("pet_doctor_pop", -17, PetDoctorPop, variations: 2)
        .Add("pet_doctor_joy", -13, r => Cheer(r, 880, rough: 0.35), variations: 2)
        .Add("pet_doctor_stuck", -17, PetDoctorStuck);

    /// <summary>Loudness that rises to 1 and falls back to 0.</summary>
    static Curve Swell(double seconds) => Curve.Soft((0, 0), (seconds * 0.4, 1), (seconds, 0));

    /// <summary>
    /// Swell serves twice: scaled to 0.7 it drives the throat, and at full height it shapes the
    /// loudness, so the call starts and ends in silence.
    /// </summary>
    static Signal Squeak(Rng r, double seconds, double from, double to, double rough) =>
        Throat(r, seconds, Curve.Glide((0, from), (seconds, to)), Swell(seconds) * 0.7, rough, size: 0.6) * Swell(seconds);

    /// <summary>Two rising calls, one with each hop of a happy pet.</summary>
    static Signal Cheer(Rng r, double hz, double rough)
    {
        // Drawn once and used for both calls, so that the interval between them stays the same
        // while the whole cheer shifts.
        hz = r.Near(hz, 0.06);
        // At 620 Hz the first call rises from 620 to 930, and the second from about 694 to 1240.
        // The second waits until 0.48, which leaves a rest of 0.28 seconds.
        return (Squeak(r, 0.2, hz, hz * 1.5, rough) + Squeak(r, 0.3, hz * 1.12, hz * 2, rough).After(0.48)).In(Space.Air, 0.12);
    }

    /// <summary>Two falling calls and a long wait, in a loop, of a pet that is stuck in a trap.</summary>
    static Signal Whimper(Rng r, double hz, double rough) =>
        Signal.Silence(2.8, loop: true).Mix(Squeak(r, 0.3, hz * 1.3, hz, rough), at: 0.1)
        .Mix(Squeak(r, 0.5, hz * 1.4, hz * 0.85, rough), at: 0.55);

    /// <summary>The miner knocks three times on its helmet's lamp, which comes back on.</summary>
    static Signal Taps(Rng r)
    {
        // The lamp's note comes 0.02 seconds after the last knock, so it seems to be caused by it.
        var sound = EnergyTone(A5, fade: 0.3).After(1.02) * 0.3;
        foreach (double at in (double[])[0.33, 0.67, 1]) sound.Mix(Steel(r, 1050, fade: 0.09, hard: 0.6), at);
        return sound.In(Space.Air, 0.1);
    }

    /// <summary>
    /// The beat moves between 0.1 and 1, so the air never cuts out fully. Swell silences both ends,
    /// so the rate needn't fit the 0.9 seconds.
    /// </summary>
    static Signal Flutter(Rng r, double perSecond, double hz) =>
        Hiss(r, 0.9, hz, Swell(0.9)) * (Curve.Wave(perSecond, 0.45) + 0.55);

    /// <summary>
    /// A rising breath of 0.42 seconds, a short pause, then at 0.5 a falling squeak together with a
    /// sharp hiss.
    /// </summary>
    static Signal Sneeze(Rng r) =>
        (Squeak(r, 0.42, from: 330, to: 560, rough: 0.3) * 0.4
        + (Squeak(r, 0.14, from: 620, to: 300, rough: 0.6)
            + Hiss(r, 0.3, hz: 2800, Curve.Hit(0.006, 0.3))).After(0.5)).In(Space.Air, 0.12);

    /// <summary>
    /// In 2 seconds the two flickers complete 22 and 35 cycles, so the seam stays hidden, yet their
    /// sum doesn't repeat sooner. They take off at most 1.5 times flicker: at 0.35 the level stays
    /// above 0.47. Keep flicker below two thirds, or the level can pass through zero.
    /// </summary>
    static Signal Roar(Rng r, double hz, double flicker) =>
        Noise.Pink(r, 2, loop: true).BandPass(hz, q: 0.5) * (Curve.Wave(11, flicker) + Curve.Wave(17.5, flicker / 2) + 1);

    /// <summary>
    /// Note i starts at i times apart, so five notes 0.28 apart have their last start at 1.12.
    /// Aggregate has no seed and throws when no note is given.
    /// </summary>
    static Signal Chimes(double apart, params double[] notes) =>
        notes.Select((hz, i) => EnergyTone(hz, fade: 0.8).After(i * apart)).Aggregate((a, b) => a + b);

    /// <summary>A loop in which each of these frequencies, in whole hertz, beats slowly against a twin.</summary>
    static Signal Chord(params int[] notes) =>
        notes.Select(
            (hz, i) => (Osc.Sine(4, hz, loop: true) + Osc.Sine(4, hz + 0.25 * (i + 1), loop: true) * 0.5) * (1.0 / (i + 1)))
        .Aggregate((a, b) => a + b);

    static Signal PetMinerStep(Rng r) =>
        Thud(r, 210, fade: 0.05) * 0.5 + Grit(r, 0.07, perSecond: 900, low: 900, high: 4200, Curve.Hit(0.004, 0.07));

    /// <summary>
    /// The pitch swings three times between 251 and 269 Hz within the loop of one second.
    /// </summary>
    static Signal PetMinerDrill(Rng r) =>
        Motor(r, 1, Curve.Wave(3, 9) + 260, loop: true) * 0.5
        + Grit(r, 1, perSecond: 900, low: 700, high: 5200, amount: 0.8, loop: true);

    /// <summary>
    /// The two clinks fall at one and two thirds of the flutter's 0.9 seconds.
    /// </summary>
    static Signal PetMinerShake(Rng r) =>
        Flutter(r, perSecond: 8, 900) + Steel(r, 1250, fade: 0.06).After(0.3) * 0.2 + Steel(r, 1250, fade: 0.08).After(0.6) * 0.2;

    /// <summary>
    /// The motor runs down from 1.5 to 2 seconds, inside the silence that Whimper leaves.
    /// </summary>
    static Signal PetMinerStuck(Rng r) =>
        Whimper(r, 560, rough: 0.2).Mix(Motor(r, 0.5, Curve.Glide((0, 280), (0.5, 120))) * Swell(0.5), at: 1.5, gain: 0.5);

    /// <summary>
    /// Only the roar goes through Drive; the grains are added afterwards and stay crisp. Their 2
    /// seconds must match the length of Roar's loop.
    /// </summary>
    static Signal PetFlameFire(Rng r) =>
        Roar(r, 900, flicker: 0.35).Drive(1.6) + Grit(r, 2, perSecond: 160, low: 1400, high: 6000, amount: 0.6, loop: true);

    /// <summary>The pet draws a breath and blows a ring of smoke.</summary>
    static Signal PetFlameRing(Rng r) =>
        Hiss(r, 0.45, hz: 1300, Swell(0.45)) * 0.2
        + (Bubble(190, seconds: 0.12) + Hiss(r, 0.9, hz: 700, Curve.Hit(0.03, 0.9)) * 0.6).After(0.65);

    static Signal PetAuroraPuff(Rng r) =>
        (Hiss(r, 0.6, hz: 1100, Curve.Hit(0.02, 0.6)) + Chimes(apart: 0.06, D5, G5, A5) * 0.4).In(Space.Air, 0.2);

    /// <summary>
    /// The last chime starts at 0.61 and rings on after the flutter has ended.
    /// </summary>
    static Signal PetAuroraShake(Rng r) =>
        Flutter(r, perSecond: 7, 2400) + Chimes(apart: 0.09, A5, D6, G5, D6, A5).After(0.25) * 0.12;

    /// <summary>
    /// Calls Throat itself because Squeak can only glide between two pitches, and a yawn rises and
    /// then falls. The pitch peaks at 0.5, close to the loudness at 0.56.
    /// </summary>
    static Signal PetAuroraYawn(Rng r) =>
        Throat(r, 1.4, Curve.Glide((0, 520), (0.5, 760), (1.4, 390)), Swell(1.4), rough: 0.05, size: 0.6) * Swell(1.4);

    /// <summary>
    /// The chimes start at 0.2, 0.32 and 0.44, in the rest between the two calls of Cheer.
    /// </summary>
    static Signal PetAuroraJoy(Rng r) => Cheer(r, 760, rough: 0.03) + Chimes(apart: 0.12, G5, A5, D6).After(0.2) * 0.2;

    /// <summary>
    /// The argument is unused but lets the method serve as a recipe. In 2 seconds the pitch wavers
    /// 3 times and the wings beat 48 times, both whole numbers.
    /// </summary>
    static Signal PetDoctorBuzz(Rng _) =>
        Osc.Fm(2, Curve.Wave(1.5, 4) + 196, ratio: 1, depth: 2.2, loop: true).HighPass(120) * (Curve.Wave(24, 0.3) + 0.7);

    /// <summary>
    /// The sine climbs beneath the squelch for the same 0.9 seconds, and After delays both by 0.2.
    /// </summary>
    static Signal PetDoctorBubble(Rng r) =>
        (Squelch(r, 0.9, from: 420, to: 1300) + Osc.Sine(0.9, Curve.Glide((0, 380), (0.9, 820))) * Swell(0.9) * 0.4).After(0.2);

    static Signal PetDoctorPop(Rng r) =>
        Bubble(r.Near(1100, 0.1), seconds: 0.04) + Hiss(r, 0.05, hz: 3200, Curve.Hit(0.002, 0.04)) * 0.4;

    /// <summary>
    /// The groan rises to 290 Hz and sinks again between 1.3 and 2.1 seconds, within Whimper's
    /// wait.
    /// </summary>
    static Signal PetDoctorStuck(Rng r) =>
        Whimper(r, 820, rough: 0.35)
        .Mix(Osc.Saw(0.8, Curve.Glide((0, 180), (0.5, 290), (0.8, 170))).LowPass(1200) * Swell(0.8), at: 1.3, gain: 0.25);
}
