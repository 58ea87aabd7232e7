/*
 * Composes the oracle's one-shot clips and its loops from the noises and tones of Matter and the
 * Clink of GlassRuin. Grind, Bells and Splinters are the layers that several clips share, shifted
 * with After and weighed against each other before the sum is placed in a Space. The loops take
 * their length from Round or Dunes, and the rates of their tones and waves are chosen to fit that
 * length.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.GlassRuin;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The sand oracle: stone that grinds, sand that runs, and a voice of deep bells.</summary>
public static class Oracle
{
    /// <summary>Seconds that a loop lasts before it begins again, and those of the loop of the singing dunes.</summary>
    const double Round = 4, Dunes = 12;

    /// <summary>
    /// The dunes, the rise, the pouring sand, the magic and the beam are loops; the other clips run
    /// once and die away.
    /// </summary>
    public static Family Family => new Family("oracle", loudness: -24)
        .Add("bg_oracle_dunes", decibels: -18, Singing)
        .Add("oracle_rise_start", -4, OracleRiseStart)
        .Add("oracle_rise", -5, OracleRise)
        .Add("oracle_eye_open", -8, r =>
            (Grind(r, 0.9) * 0.5 + Bells(apart: 0.22, fade: 2, D4, A4, G4).After(0.3)).In(Space.Hall, 0.3))
        .Add("oracle_flip", -9, OracleFlip)
        .Add("oracle_sand_pour", -23, Running)
        // The oracle begins to hand out a backpack.
        .Add("oracle_wake", -7, r => (Bells(apart: 1, fade: 2.4, D4, A4) + EnergyTone(D4 / 2, fade: 3) * 0.8).In(Space.Hall, 0.4))
        .Add("oracle_gaze", -11, Gaze)
        .Add("oracle_glass_burst", -5, OracleGlassBurst, variations: 3)
        .Add("oracle_shards_land", -14, r => Splinters(r, count: 20, seconds: 0.9).In(Space.Air, 0.15), variations: 3)
        .Add("oracle_magic", -13, Cloud)
        .Add("oracle_snap", -8, OracleSnap)
        .Add("oracle_beam", -15, OracleBeam)
        .Add("oracle_cool", -9, r => (Bells(apart: 0.5, fade: 2, A4, G4, E4, D4) + Grind(r, 1.8) * 0.25).In(Space.Hall, 0.35))
        .Add("oracle_apex_land", -9, OracleApexLand);

    /// <summary>Sand that runs.</summary>
    static Signal Running(Rng r) =>
        Grit(r, Round, perSecond: 1800, low: 2000, high: 7000, amount: 1, loop: true).Normalized();

    /// <summary>
    /// Swells until 40% of its time and then falls: 0.9 s of grinding peaks at 0.36 s. It is
    /// normalized, so the factor at the call alone sets its loudness.
    /// </summary>
    static Signal Grind(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 600, low: 140, high: 1100, Curve.Soft((0, 0), (seconds * 0.4, 1), (seconds, 0))).Normalized();

    /// <summary>
    /// Note i starts at i * apart: with apart 0.22, three notes begin at 0, 0.22 and 0.44 s and
    /// ring into each other when fade is longer. Pass at least one note, since Aggregate throws on
    /// an empty sequence.
    /// </summary>
    static Signal Bells(double apart, double fade, params double[] notes) =>
        notes.Select((note, i) => EnergyTone(note, fade).After(i * apart) * 0.5).Aggregate((a, b) => a + b);

    static Signal Splinters(Rng r, int count, double seconds)
    {
        // The extra 0.5 s leaves room for a splinter that starts at the very end to ring out.
        var sound = Signal.Silence(seconds + 0.5);
        // Squaring the draw crowds the splinters towards the start, as when glass bursts and the
        // last bits trickle: a draw of 0.5 over 0.9 s lands at 0.228 s, not in the middle.
        for (int i = 0; i < count; i++)
            sound.Mix(
                Clink(r, r.Pitch(1500, 4200), fade: 0.16), at: 0.003 + seconds * Math.Pow(r.Next(), 2), gain: r.Range(0.1, 0.35));
        return sound;
    }

    /// <summary>A tone that climbs until the glass gives way.</summary>
    static Signal Gaze(Rng r)
    {
        // The level peaks at 1.35 s, just before the pitch arrives at D6 at 1.4 s and stays there
        // for the fade.
        var level = Curve.Soft((0, 0), (0.3, 0.5), (1.35, 1), (1.7, 0));
        // The rising depth adds overtones, so the tone grows harsher as well as higher.
        var tone = Osc.Fm(1.7, Curve.Glide((0, A4), (1.4, D6), (1.7, D6)), ratio: 1.5, Curve.Line((0, 0.2), (1.7, 1.2)));
        return (tone * level * 0.4 + Splinters(r, count: 7, seconds: 0.9).After(0.4) * 0.6).In(Space.Hall, 0.2);
    }

    static Signal Cloud(Rng r)
    {
        double[] notes = [D5, A5, E5, G5, D6];
        // Both hums must complete whole cycles in Round or the loop clicks at its seam: 146.75 Hz
        // * 4 s is 587 cycles, and 220 Hz gives 880.
        var sound = Osc.Sine(Round, hz: 146.75, loop: true) * 0.2
            + Osc.Sine(Round, hz: 220, loop: true) * (Curve.Wave(0.5, 0.08) + 0.12);
        // Steps of 3 through five notes play D5, G5, A5, D6, E5 and then start over, so each note
        // sounds four times, one every 0.2 s.
        for (int i = 0; i < 20; i++) sound.Mix(EnergyTone(notes[i * 3 % 5], fade: 0.7), i * Round / 20, gain: r.Range(0.08, 0.2));
        return sound;
    }

    /// <summary>Sliding sand hums, under the wind that drives it.</summary>
    static Signal Singing(Rng r)
    {
        // One gust curve drives all the layers, so that hum, wind and sand rise and fall together.
        var (air, gust) = (Noise.Pink(r, Dunes, loop: true), Curve.Wander(r, Dunes, 5) * 0.4 + 0.6);
        // The gust also moves the wind's filter: at 1 it sits at 800 Hz, at 0.5 at 550 Hz. Sand
        // follows the gust squared, so at 0.5 it has only a quarter of its strength.
        return air.BandPass(98, q: 40).Normalized() * gust * 0.7
            + air.BandPass(gust * 500 + 300, q: 1.2).Normalized() * gust * 0.5
            + Grit(r, Dunes, perSecond: 700, low: 2000, high: 6000, gust * gust, loop: true).Normalized() * 0.12;
    }

    static Signal OracleRiseStart(Rng r) =>
        (Thud(r, 44, fade: 1.2)
        + Grit(r, 2, perSecond: 500, low: 150, high: 1500, Curve.Hit(0.3, 2)) * 0.6
        + EnergyTone(D4 / 2, fade: 2.2) * 0.3).In(Space.Valley, 0.3);

    /// <summary>
    /// Each layer is normalized by itself, so the factors 0.6 and 0.25 are true proportions. All
    /// last Round, and so repeat together.
    /// </summary>
    static Signal OracleRise(Rng r) =>
        Noise.Brown(r, Round, loop: true).BandPass(80, q: 1).Normalized() * (Curve.Wander(r, Round, 22) * 0.3 + 1)
        + Grit(r, Round, perSecond: 260, low: 120, high: 900, amount: 1, loop: true).Normalized() * 0.6
        + Running(r) * 0.25;

    /// <summary>An hourglass turns over.</summary>
    static Signal OracleFlip(Rng r) =>
        (Grind(r, 1) * 0.6 + (Thud(r, 95, fade: 0.2) + Clink(r, 1320, fade: 0.6) * 0.3).After(1)).In(Space.Air, 0.2);

    static Signal OracleGlassBurst(Rng r) =>
        (Hiss(r, 0.4, hz: 4200, Curve.Hit(0.003, 0.35)).Normalized() * 0.6
        + Thud(r, 140, fade: 0.12) * 0.6
        + Splinters(r, count: 26, seconds: 0.5)).In(Space.Air, 0.25);

    /// <summary>A piece of the new backpack snaps into place.</summary>
    static Signal OracleSnap(Rng r) =>
        (Steel(r, 520, fade: 0.12, hard: 0.8) * 0.7 + Bells(apart: 0.07, fade: 0.9, A5, D6)).In(Space.Hall, 0.25);

    /// <summary>
    /// The rates fit the loop: in 4 s the 4.25 Hz flicker makes 17 waves, the slow one 2, and the
    /// 293.75 Hz tone 1175 cycles.
    /// </summary>
    static Signal OracleBeam(Rng r) =>
        Osc.Fm(Round, hz: 220, ratio: 2, Curve.Wave(4.25, 0.4) + 0.7, loop: true)
        + Osc.Sine(Round, hz: 293.75, loop: true) * (Curve.Wave(0.5, 0.3) + 0.5);

    static Signal OracleApexLand(Rng r) =>
        (Thud(r, 85, fade: 0.3)
        + Steel(r, 196, fade: 0.8) * 0.4
        + Grit(r, 0.7, perSecond: 400, low: 700, high: 4000, Curve.Hit(0.03, 0.7)) * 0.4).In(Space.Air, 0.2);
}
