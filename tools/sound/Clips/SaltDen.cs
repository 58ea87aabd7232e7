/*
 * Builds the boss's sounds by laying wet layers (Squelch, Bubble, Throat) over dry ones (Grit,
 * Steel). Family ties each clip name to a level and a recipe that turns the random source r into a
 * Signal. Small helpers do the shared work: Salt, Chink, Sand and Frost make the crystal, Voice
 * the throat, Rumble the looping ground, and Scatter spreads many short sounds over time for
 * Shatter, Gurgle and the landing shards. Nothing is stored between calls. Times within a recipe
 * depend on each other, so a changed length often needs its peak or its delays changed too.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The boss in the salt den, an ooze, and its claws (salt_arm_): something very wet and deep inside something dry and brittle.
/// </summary>
public static class SaltDen
{
    /// <summary>
    /// A clip whose recipe needs only r names its method; the lambdas fix the lengths and pitches
    /// of helpers that take more, such as Frost at 0.9 seconds here and 1.9 in SaltOozePetrify.
    /// </summary>
    public static Family Family => new Family("salt_den", loudness: -20)
        .Add("bg_salt_den", decibels: -21, BgSaltDen)
        .Add("salt_arm_crawl", -17, SaltArmCrawl)
        .Add("salt_arm_threat", -11, r => Thud(r, 62, fade: 0.2) + Salt(r, 0.16).LowPass(2400) * 0.4, variations: 3)
        .Add("salt_arm_strike", -3, Strike, variations: 3)
        .Add("salt_arm_sink", -13, r => Squelch(r, 1.1, from: 700, to: 150) * 0.6 + Sand(r, 1.4, peak: 0.5), variations: 2)
        .Add("salt_arm_hit", -13, SaltArmHit, variations: 4)
        .Add("die_saltclaw", -3, DieSaltclaw, variations: 2)
        .Add("salt_stump_poke", -9, SaltStumpPoke, variations: 3)
        .Add("salt_quake_rumble", -3, SaltQuakeRumble)
        .Add("salt_ooze_roar", 0, Roar)
        .Add("salt_ooze_emerge", -6, SaltOozeEmerge)
        .Add("salt_ooze_chew", -14, SaltOozeChew, variations: 4)
        .Add("salt_ooze_wound", -7, SaltOozeWound, variations: 4)
        .Add("salt_ooze_hole", -10, SaltOozeHole, variations: 3)
        .Add("salt_ooze_boil", -14, Boil)
        .Add("salt_crust_knock", -7, r => Shatter(r, 0.45).In(Space.Air, 0.15), variations: 4)
        .Add("salt_crust_regrow", -17, r => Frost(r, 0.9), variations: 3)
        .Add("salt_fog_inhale", -8, r => Breath(r, 0.42, from: 350, to: 1500, peak: 0.34))
        .Add("salt_fog_exhale", -6, SaltFogExhale)
        .Add("salt_ooze_freeze", -2, SaltOozeFreeze)
        .Add("salt_ooze_petrify", -7, SaltOozePetrify)
        .Add("salt_ooze_crack", -5, Cracks)
        .Add("salt_ooze_burst", 0, SaltOozeBurst)
        .Add("salt_shards_land", -9, SaltShardsLand);

    /// <summary>
    /// The length goes to both the grit and its Hit curve, so the grains die away just as they end,
    /// however short the burst.
    /// </summary>
    static Signal Salt(Rng r, double length) => Grit(r, length, perSecond: 600, low: 2200, high: 7500, Curve.Hit(0.003, length));

    /// <summary>One splinter of crystal.</summary>
    static Signal Chink(Rng r, double fade) => Steel(r, r.Range(1900, 3900), fade, hard: 0.9) * 0.4;

    /// <summary>Running sand, which is loudest after "peak" seconds.</summary>
    static Signal Sand(Rng r, double length, double peak) =>
        Grit(r, length, perSecond: 2000, low: 400, high: 3200, Curve.Soft((0, 0), (peak, 1), (length, 0)));

    /// <summary>Salt that grows.</summary>
    static Signal Frost(Rng r, double length) =>
        Grit(r, length, perSecond: 260, low: 2800, high: 9000, Curve.Soft((0, 0), (length * 0.75, 1), (length, 0)));

    /// <summary>Ground that heaves, in a number of heaves per second.</summary>
    static Signal Rumble(Rng r, double length, double hz, double heaves) =>
        Noise.Pink(r, length, loop: true).BandPass(hz, q: 1.1) * (Curve.Wave(heaves, 0.3) + 0.7) * 2.5;

    /// <summary>
    /// The peak is a time in seconds and must lie between 0 and the length, to keep the curve's
    /// points in order. The level there is 2, not 1, which is why Strike halves it.
    /// </summary>
    static Signal Breath(Rng r, double length, double from, double to, double peak) =>
        Noise.Pink(r, length).BandPass(Curve.Glide((0, from), (length, to)), q: 1.2) * Curve.Soft((0, 0), (peak, 2), (length, 0));

    /// <summary>
    /// The pitch glides over the whole length, while mouth and loudness both turn at the peak, so
    /// the voice is loudest when the mouth is widest.
    /// </summary>
    static Signal Voice(Rng r, double length, double from, double to, double peak)
    {
        var mouth = Curve.Soft((0, 0.2), (peak, 1), (length, 0.3));
        var throat = Throat(r, length, Curve.Glide((0, from), (length, to)), mouth, rough: 0.7, size: 1.5);
        // The level starts and ends at 0, though the mouth never closes fully. The high-pass at 35
        // Hz lies just under the lowest pitch asked for here, the 36 Hz at the end of
        // SaltOozePetrify.
        return (throat * Curve.Soft((0, 0), (peak, 1), (length, 0))).HighPass(35);
    }

    /// <summary>
    /// A number of small sounds that come ever more rarely, and fainter. "one" makes each from its moment, a share of the length.
    /// </summary>
    static Signal Scatter(Rng r, double length, int count, Func<double, Signal> one)
    {
        // Each sound starts within the length; the extra 0.4 seconds leave the last ones room to
        // ring out.
        var all = Signal.Silence(length + 0.4);
        for (int i = 0; i < count; i++)
        {
            // Each sound gets its own slot, and the power widens the gaps towards the end. Halfway
            // through the count the share is 0.5^1.7, about 0.31, so half the sounds start in the
            // first 31% of the time; the gain there is about 0.75, and it sinks to 0.2 at the end.
            // With a count of 0 the loop is skipped and silence is returned.
            double share = Math.Pow((i + r.Range(0.0, 1.0)) / count, 1.7);
            all.Mix(one(share), share * length, gain: 1 - 0.8 * share);
        }
        return all;
    }

    /// <summary>
    /// Sixteen splinters per second, rounded down: 0.45 seconds give 7, 0.8 give 12, and 2 give 32.
    /// Below 1/16 of a second there are none.
    /// </summary>
    static Signal Shatter(Rng r, double length) =>
        Thud(r, 105, fade: 0.16) + Salt(r, length) + Scatter(r, length, (int)(length * 16), _ => Chink(r, fade: 0.14));

    /// <summary>
    /// The pitch climbs with the share, up to double at the end: a bubble drawn at 100 Hz sounds at
    /// 150 when its share is 0.5.
    /// </summary>
    static Signal Gurgle(Rng r, double length, int bubbles) =>
        Scatter(r, length, bubbles, share => Bubble(r.Range(70, 150) * (1 + share), seconds: 0.16));

    /// <summary>
    /// The steel enters at 0.08, just when the rushing breath peaks; move the two together.
    /// </summary>
    static Signal Strike(Rng r) =>
        (Thud(r, 52, fade: 0.45) * 1.3
        + Breath(r, 0.2, from: 700, to: 4200, peak: 0.08) * 0.5
        + Steel(r, r.Range(900, 1200), fade: 0.5, hard: 0.9).After(0.08) * 0.25
        + Sand(r, 0.9, peak: 0.04)).In(Space.Air, 0.2);

    /// <summary>Three throats that don't agree, over the blow of the bursting den.</summary>
    static Signal Roar(Rng r) =>
        (Blast(r, fade: 1.4, bright: 900, low: 40) * 0.7
        + Voice(r, 3.4, from: 66, to: 41, peak: 0.7)
        + Voice(r, 3, from: 97, to: 59, peak: 0.9) * 0.7
        + Voice(r, 2.2, from: 290, to: 140, peak: 0.8).After(0.3) * 0.3).In(Space.Valley, 0.45);

    static Signal Boil(Rng r)
    {
        var boil = Grit(r, 3, perSecond: 900, low: 2500, high: 7000, amount: 0.3, loop: true);
        // The bubbles' range of 3.0 repeats the length of the grit. Change both, or part of the
        // loop stays without bubbles.
        for (int i = 0; i < 44; i++)
            boil.Mix(Bubble(r.Range(160, 620), seconds: 0.07), at: r.Range(0, 3.0), gain: r.Range(0.1, 0.4));
        return boil;
    }

    /// <summary>Cracks that come ever faster, up to the burst.</summary>
    static Signal Cracks(Rng r)
    {
        var cracks = Signal.Silence(1.4);
        // The root crowds the cracks: the first gap is 0.30 seconds, the last only 0.04, and the
        // final crack falls at 1.08, which leaves 0.32 to ring. Pitch climbs from 150 to 332 Hz
        // and gain from 0.5 to 1. The divisor 13.0 is the last index, and must stay a double:
        // whole-number division would put all but the last crack at 0.
        for (int i = 0; i < 14; i++)
            cracks.Mix(
                Salt(r, 0.06) + Thud(r, 150 + 14 * i, fade: 0.06) * 0.6 + Chink(r, fade: 0.1), at: 1.08 * Math.Sqrt(i / 13.0),
                gain: 0.5 + i / 26.0);
        return cracks.In(Space.Air, 0.2);
    }

    /// <summary>
    /// Two slow heaves fill the eight seconds, so the loop closes evenly. Only the sparse grains
    /// echo in the valley; the rumble stays dry.
    /// </summary>
    static Signal BgSaltDen(Rng r) =>
        Rumble(r, 8, hz: 70, heaves: 0.25)
        + Grit(r, 8, perSecond: 5, low: 3500, high: 8000, amount: 0.5, loop: true).In(Space.Valley, 0.5);

    /// <summary>
    /// Ground and grit both swell twice a second, so the sand moves with each heave. Keep the two
    /// rates equal, and whole over the three seconds (six heaves).
    /// </summary>
    static Signal SaltArmCrawl(Rng r) =>
        Rumble(r, 3, hz: 130, heaves: 2)
        + Grit(r, 3, perSecond: 700, low: 300, high: 1700, Curve.Wave(2, 0.3) + 0.6, loop: true) * 0.5;

    static Signal SaltArmHit(Rng r) => Chink(r, fade: 0.14) + Salt(r, 0.14) + Squelch(r, 0.12, from: 1100, to: 400) * 0.4;

    static Signal DieSaltclaw(Rng r) =>
        (Shatter(r, 0.8) + Voice(r, 1.3, from: 210, to: 80, peak: 0.15).After(0.06) * 0.8).In(Space.Valley, 0.3);

    static Signal SaltStumpPoke(Rng r) => Thud(r, 58, fade: 0.28) + Squelch(r, 0.4, from: 350, to: 1500).After(0.02) * 0.6;

    /// <summary>
    /// 5.5 heaves per second give 22 in the four seconds, a whole number, as the loop needs.
    /// </summary>
    static Signal SaltQuakeRumble(Rng r) =>
        Rumble(r, 4, hz: 58, heaves: 5.5) + Grit(r, 4, perSecond: 160, low: 200, high: 5000, amount: 0.25, loop: true);

    static Signal SaltOozeEmerge(Rng r) =>
        Gurgle(r, 2.6, bubbles: 22) + Squelch(r, 2.2, from: 140, to: 700) + Sand(r, 2.6, peak: 1.2) * 0.5;

    /// <summary>
    /// The crunch starts at 0.36, as the 0.4-second squelch closes, so the bite follows the slobber
    /// with no gap.
    /// </summary>
    static Signal SaltOozeChew(Rng r) =>
        Squelch(r, 0.4, from: 700, to: 190) + (Salt(r, 0.22).LowPass(3000) + Thud(r, 85, fade: 0.14)).After(0.36);

    static Signal SaltOozeWound(Rng r) =>
        Squelch(r, 0.35, from: 1200, to: 220) + Voice(r, 0.6, r.Range(95, 125), to: 62, peak: 0.1).After(0.04);

    static Signal SaltOozeHole(Rng r) =>
        Bubble(r.Range(130, 190), seconds: 0.14) + Squelch(r, 0.45, from: 420, to: 1500).After(0.04) * 0.7;

    static Signal SaltFogExhale(Rng r) =>
        (Breath(r, 2, from: 2400, to: 600, peak: 0.15) + Voice(r, 1.5, from: 58, to: 44, peak: 0.2) * 0.5).In(Space.Air, 0.25);

    /// <summary>The killed ooze cries out. The game breaks this off after half a second, when the ooze is stiff.</summary>
    static Signal SaltOozeFreeze(Rng r) =>
        Voice(r, 0.9, from: 110, to: 420, peak: 0.35) + Voice(r, 0.9, from: 58, to: 200, peak: 0.35) * 0.8;

    /// <summary>
    /// The groan peaks at 0.4 seconds, and the salt only at 1.9 * 0.75 = 1.425, so the voice sinks
    /// away as the crust grows over it. The low-pass muffles the voice alone.
    /// </summary>
    static Signal SaltOozePetrify(Rng r) =>
        (Frost(r, 1.9) + Voice(r, 1.7, from: 50, to: 36, peak: 0.4).LowPass(300) * 0.5).In(Space.Air, 0.2);

    static Signal SaltOozeBurst(Rng r) =>
        (Blast(r, fade: 1.6, bright: 2600, low: 48)
        + Shatter(r, 2)
        + Squelch(r, 0.8, from: 1400, to: 160) * 0.6).In(Space.Valley, 0.4);

    /// <summary>
    /// Half of the 46 shards have started after about 0.68 of the 2.2 seconds; the rest trickle
    /// down. Each draws its own pitches, and only Scatter makes them fainter.
    /// </summary>
    static Signal SaltShardsLand(Rng r) =>
        Scatter(r, 2.2, count: 46, _ => Chink(r, fade: 0.12) + Thud(r, r.Range(140, 260), fade: 0.05) * 0.4);
}
