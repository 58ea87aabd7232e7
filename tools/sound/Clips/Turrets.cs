/*
 * Synthesises a turret's sound clips by layering steel, grit, steam, motors and tones. Family is
 * the entry: it ties a clip's name and level to a recipe, either an inline lambda or a private
 * method below. Recipes add layers with +, scale them with *, and place them in time with After or
 * Mix. One-shots get a room as their last step, through Air or Space.Valley, while the loops stay
 * dry. The only state is in the Rng, so a new draw shifts the ones after it.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// A turret's printer, its orb, the tank into which it folds to move, and the hit of its bolt. The shot is in
/// <see cref="Defence"/>.
/// </summary>
public static class Turrets
{
    public static Family Family => new Family("turrets", loudness: -20)
        .Add("turret_part_drop", decibels: -12, r => Air(Clank(r, 420, fade: 0.5) + EnergyTone(D5, fade: 0.5).After(0.08) * 0.4))
        .Add("turret_part_melt", -12, r => Air(Sizzle(r, 1.4) + Notes(apart: 0.22, D4, A4, D5, A5).After(0.6) * 0.5))
        .Add("turret_antenna", -17, r => Air(Servo(r, 0.55, from: 240, to: 520) + Steel(r, 900, fade: 0.1).After(0.52) * 0.4))
        .Add("turret_iron_call", -12, r => Air(Notes(apart: 0.16, A5, E5, A5) + Steel(r, 300, fade: 0.2, hard: 0.3) * 0.3))
        .Add("turret_print_start", -11, TurretPrintStart)
        .Add("turret_forge", -20, Forge)
        .Add("turret_printhead", -23, r => Motor(r, 3.6, Curve.Wave(1 / 1.8, 60) + 260, loop: true).HighPass(300))
        .Add("turret_tier_done", -10, TurretTierDone)
        .Add("turret_printer_gone", -12, TurretPrinterGone)
        .Add("turret_hit", -6, BoltBursts, variations: 3)
        .Add("turret_orb_rise", -11, r => Air(Earth(r, 1) + Notes(apart: 0.3, D4, A4, D5, E5).After(0.5) * 0.6))
        .Add("turret_orb_hover", -24, Hover)
        .Add("turret_orb_land", -7, TurretOrbLand)
        .Add("turret_orb_hit", -11, TurretOrbHit, variations: 3)
        // At 0 hit points the orb goes dead in its seat. The next hit bursts it.
        .Add("turret_orb_break", -8, r => Air(Glass(r, 0.7) + Clank(r, 330, fade: 0.4) + Whine(0.9, D5, to: 70) * 0.4))
        .Add("turret_orb_perish", -3, TurretOrbPerish)
        .Add("turret_orb_fall", -9, r => Air(Thud(r, 70, 0.3) + Steel(r, 210, 0.4, hard: 0.3) * 0.4 + Earth(r, 0.5) * 0.7))
        .Add("turret_orb_fixed", -12, r => Air(Whine(0.5, from: 110, D5) * 0.3 + Notes(apart: 0.12, D5, G5, A5).After(0.4)))
        .Add("turret_folding", -17, r => Winch(r, 110))
        .Add("turret_unfolding", -17, r => Winch(r, 147))
        .Add("turret_to_tank", -11, TurretToTank)
        .Add("turret_to_tower", -11, TurretToTower)
        .Add("turret_roll", -11, EngineStarts)
        .Add("turret_drive", -16, Drive);

    static Signal Air(Signal s) => s.In(Space.Air, 0.18);

    /// <summary>A volume that rises in the first quarter and then dies away.</summary>
    static Curve Swell(double seconds) => Curve.Soft((0, 0), (seconds * 0.25, 1), (seconds, 0));
    /// <summary>
    /// The thud lies at 0.6 of the steel's pitch, but at most at 130 Hz, so that a high clank keeps
    /// its weight: 120 gives 72 Hz, while 420 would give 252 and gets 130.
    /// </summary>
    static Signal Clank(Rng r, double hz, double fade) => Steel(r, hz, fade) * 0.7 + Thud(r, Math.Min(hz * 0.6, 130), fade: 0.2);
    static Signal Steam(Rng r, double seconds) => Hiss(r, seconds, hz: 3200, Swell(seconds)) * 0.4;
    static Signal Earth(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 800, low: 200, high: 1800, Curve.Hit(0.03, seconds));
    static Signal Glass(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 260, low: 2500, high: 8000, Curve.Hit(0.002, seconds));
    static Signal Sizzle(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 500, low: 1800, high: 6500, Swell(seconds)) * 0.6 + Steam(r, seconds);
    static Signal Farewell() => Notes(apart: 0.4, D5, A4, G5 / 2, D4) * 0.5;

    /// <summary>
    /// The volume rises for 0.1 s and falls for 0.1 s, so a run must last longer than 0.2 s, or the
    /// curve's points fall out of order.
    /// </summary>
    static Signal Servo(Rng r, double seconds, double from, double to) =>
        Motor(r, seconds, Curve.Glide((0, from), (seconds, to)))
        * Curve.Soft((0, 0), (0.1, 0.5), (seconds - 0.1, 0.5), (seconds, 0));

    static Signal Whine(double seconds, double from, double to) =>
        Osc.Fm(seconds, Curve.Glide((0, from), (seconds, to)), ratio: 2.01, depth: 1.2) * Swell(seconds);

    /// <summary>
    /// Note i starts at i * apart and fades over 0.3 s more than the gap, so neighbours overlap:
    /// 0.22 gives starts at 0, 0.22, 0.44 and a fade of 0.52 s. At least one note is needed, as
    /// Aggregate without a seed throws on an empty sequence.
    /// </summary>
    static Signal Notes(double apart, params double[] notes) =>
        notes.Select((hz, i) => EnergyTone(hz, fade: 0.3 + apart).After(i * apart)).Aggregate((a, b) => a + b);

    /// <summary>
    /// A slow wave in a loop must make whole turns, or the filter jumps at the join: 1 Hz makes
    /// three in 3 s.
    /// </summary>
    static Signal Forge(Rng r) =>
        Noise.Brown(r, 3, loop: true).BandPass(Curve.Wave(1, 40) + 190, q: 0.8)
        + Grit(r, 3, perSecond: 90, low: 1500, high: 6000, amount: 0.4, loop: true);

    /// <summary>A fifth that beats slowly.</summary>
    static Signal Hover(Rng r) =>
        Osc.Sine(4, hz: 147, loop: true) * 0.5
        + Osc.Sine(4, hz: 148.5, loop: true) * 0.25
        + Osc.Sine(4, hz: 220, loop: true) * 0.25
        + Noise.Pink(r, 4, loop: true).BandPass(Curve.Wave(0.5, 200) + 900, q: 4) * 0.15;

    /// <summary>A motor, and a ratchet that clicks six times per second.</summary>
    static Signal Winch(Rng r, double hz)
    {
        var sound = Motor(r, 2, hz, loop: true) * 0.5;
        // Twelve clicks, from 0.05 to 1.88 s. The next round's first comes at 2.05 s, so the beat
        // of a sixth of a second runs on over the join.
        for (int i = 0; i < 12; i++) sound.Mix(Steel(r, hz * 4, fade: 0.06, hard: 0.7), (i + 0.3) / 6, gain: 0.3);
        return sound;
    }

    /// <summary>The engine coughs, each time at a higher pitch, and catches.</summary>
    static Signal EngineStarts(Rng r)
    {
        // The motor enters at 0.8 s, as the starter fades out, on the 110 Hz to which the starter
        // climbs. It sinks to 55 Hz, the pitch of the saw in Drive.
        var sound = Servo(r, 0.9, from: 60, to: 110) + (Motor(r, 1.2, Curve.Glide((0, 110), (1.2, 55))) * Swell(1.2)).After(0.8);
        // The coughs climb from 70 to 100 Hz, and the last falls at 0.9 s, just after the motor
        // has come in.
        for (int i = 0; i < 7; i++)
            sound.Mix(Thud(r, 70 + 5 * i, fade: 0.1) + Steel(r, 180, fade: 0.08) * 0.3, at: 0.15 * i, gain: 0.8);
        return Air(sound);
    }

    static Signal Drive(Rng r)
    {
        // This layer sets the loop's length, and the rest must fit it: in 2 s the 55 Hz saw makes
        // 110 whole waves, and its filter's 8 Hz wave sixteen.
        var sound = Grit(r, 2, perSecond: 400, low: 200, high: 1500, amount: 0.3, loop: true);
        // The motor comes half a wave late, so that the saw's edge doesn't fall on the loop's join.
        sound.Mix(Osc.Saw(2, hz: 55, loop: true).LowPass(Curve.Wave(8, 150) + 480, q: 1.5), at: 0.5 / 55, gain: 0.5);
        for (int i = 0; i < 16; i++) sound.Mix(Steel(r, r.Near(260, 0.15), fade: 0.06, hard: 0.4), (i + 0.3) / 8, gain: 0.22);
        return sound;
    }

    static Signal TurretPrintStart(Rng r) =>
        Air(Clank(r, 190, fade: 0.4) + Sizzle(r, 1.4).After(0.15) + Servo(r, 0.45, from: 120, to: 260) * 0.6);

    static Signal TurretTierDone(Rng r) =>
        Air(Clank(r, 140, fade: 0.6) + Notes(apart: 0.14, D5, A5).After(0.15) * 0.5 + Steam(r, 2).After(0.8));

    /// <summary>
    /// The sizzle starts 0.1 s before the servo ends at 1.6 s, and the farewell 0.1 s after, so no
    /// gap opens.
    /// </summary>
    static Signal TurretPrinterGone(Rng r) =>
        Air(Servo(r, 1.6, from: 300, to: 80) + Sizzle(r, 4).After(1.5) * 0.6 + Farewell().After(1.7));

    /// <summary>
    /// The overdrive comes before the room, so the echo carries the distorted blast but isn't
    /// distorted itself. This Drive is Signal's own, not the recipe above.
    /// </summary>
    static Signal BoltBursts(Rng r) =>
        (Blast(r, fade: 0.7, bright: 7000, low: 54) + Sizzle(r, 0.5) * 0.5).Drive(1.4).In(Space.Valley, 0.14);

    static Signal TurretOrbLand(Rng r) =>
        Air(Clank(r, 120, fade: 0.7) + Sizzle(r, 0.4) * 0.4 + Notes(apart: 0.1, D5, A5, 2 * D5).After(0.25) * 0.5);

    static Signal TurretOrbHit(Rng r) => Air(Steel(r, r.Near(520, 0.1), fade: 0.35, hard: 0.8) + Thud(r, 150, fade: 0.08) * 0.6);

    static Signal TurretOrbPerish(Rng r) =>
        (Blast(r, fade: 1.6, bright: 7500, low: 42) + Glass(r, 1.6) * 0.6 + Whine(1.4, A5, to: 50) * 0.2).In(Space.Valley, 0.3);

    /// <summary>
    /// The servo runs from 0.2 to 1.7 s, and the second clank marks its stop: if one changes, the
    /// other must move too.
    /// </summary>
    static Signal TurretToTank(Rng r) =>
        Air(Clank(r, 110, fade: 0.5) + Servo(r, 1.5, from: 200, to: 120).After(0.2) + Clank(r, 170, fade: 0.3).After(1.7));

    static Signal TurretToTower(Rng r) =>
        Air(Steam(r, 0.6) + Servo(r, 1.5, from: 120, to: 200).After(0.2) + Clank(r, 100, fade: 0.5).After(1.7));
}
