using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The salt den: something very wet and deep inside something dry and brittle.</summary>
public static class SaltDen
{
    public static Family Family => new Family("salt_den", -20)
        .Add("bg_salt_den", -21, r => Rumble(r, 8, 70, 0.25) + Grit(r, 8, 5, 3500, 8000, 0.5, loop: true).In(Space.Valley, 0.5))
        .Add("salt_arm_crawl", -17,
            r => Rumble(r, 3, 130, 2) + Grit(r, 3, 700, 300, 1700, Curve.Wave(2, 0.3) + 0.6, loop: true) * 0.5)
        .Add("salt_arm_threat", -11, r => Thud(r, 62, 0.2) + Salt(r, 0.16).LowPass(2400) * 0.4, 3)
        .Add("salt_arm_strike", -3, Strike, 3)
        .Add("salt_arm_sink", -13, r => Squelch(r, 1.1, 700, 150) * 0.6 + Sand(r, 1.4, 0.5), 2)
        .Add("salt_arm_hit", -13, r => Chink(r, 0.14) + Salt(r, 0.14) + Squelch(r, 0.12, 1100, 400) * 0.4, 4)
        .Add("die_saltclaw", -3, r => (Shatter(r, 0.8) + Voice(r, 1.3, 210, 80, 0.15).After(0.06) * 0.8).In(Space.Valley, 0.3), 2)
        .Add("salt_stump_poke", -9, r => Thud(r, 58, 0.28) + Squelch(r, 0.4, 350, 1500).After(0.02) * 0.6, 3)
        .Add("salt_quake_rumble", -3, r => Rumble(r, 4, 58, 5.5) + Grit(r, 4, 160, 200, 5000, 0.25, loop: true))
        .Add("salt_ooze_roar", 0, Roar)
        .Add("salt_ooze_emerge", -6, r => Gurgle(r, 2.6, 22) + Squelch(r, 2.2, 140, 700) + Sand(r, 2.6, 1.2) * 0.5)
        .Add("salt_ooze_chew", -14,
            r => Squelch(r, 0.4, 700, 190) + (Salt(r, 0.22).LowPass(3000) + Thud(r, 85, 0.14)).After(0.36), 4)
        .Add("salt_ooze_wound", -7, r => Squelch(r, 0.35, 1200, 220) + Voice(r, 0.6, r.Range(95, 125), 62, 0.1).After(0.04), 4)
        .Add("salt_ooze_hole", -10, r => Bubble(r.Range(130, 190), 0.14) + Squelch(r, 0.45, 420, 1500).After(0.04) * 0.7, 3)
        .Add("salt_ooze_boil", -14, Boil)
        .Add("salt_crust_knock", -7, r => Shatter(r, 0.45).In(Space.Air, 0.15), 4)
        .Add("salt_crust_regrow", -17, r => Frost(r, 0.9), 3)
        .Add("salt_fog_inhale", -8, r => Breath(r, 0.42, 350, 1500, 0.34))
        .Add("salt_fog_exhale", -6, r => (Breath(r, 2, 2400, 600, 0.15) + Voice(r, 1.5, 58, 44, 0.2) * 0.5).In(Space.Air, 0.25))
        .Add("salt_ooze_freeze", -2, r => Voice(r, 0.9, 110, 420, 0.35) + Voice(r, 0.9, 58, 200, 0.35) * 0.8)
        .Add("salt_ooze_petrify", -7, r => (Frost(r, 1.9) + Voice(r, 1.7, 50, 36, 0.4).LowPass(300) * 0.5).In(Space.Air, 0.2))
        .Add("salt_ooze_crack", -5, Cracks)
        .Add("salt_ooze_burst", 0,
            r => (Blast(r, 1.6, 2600, 48) + Shatter(r, 2) + Squelch(r, 0.8, 1400, 160) * 0.6).In(Space.Valley, 0.4))
        .Add("salt_shards_land", -9, r => Scatter(r, 2.2, 46, _ => Chink(r, 0.12) + Thud(r, r.Range(140, 260), 0.05) * 0.4));

    static Signal Salt(Rng r, double length) => Grit(r, length, 600, 2200, 7500, Curve.Hit(0.003, length));

    /// <summary>One splinter of crystal.</summary>
    static Signal Chink(Rng r, double fade) => Steel(r, r.Range(1900, 3900), fade, 0.9) * 0.4;

    /// <summary>Running sand, which is loudest after "peak" seconds.</summary>
    static Signal Sand(Rng r, double length, double peak) =>
        Grit(r, length, 2000, 400, 3200, Curve.Soft((0, 0), (peak, 1), (length, 0)));

    /// <summary>Salt that grows.</summary>
    static Signal Frost(Rng r, double length) =>
        Grit(r, length, 260, 2800, 9000, Curve.Soft((0, 0), (length * 0.75, 1), (length, 0)));

    /// <summary>Ground that heaves, in a number of heaves per second.</summary>
    static Signal Rumble(Rng r, double length, double hz, double heaves) =>
        Noise.Pink(r, length, loop: true).BandPass(hz, 1.1) * (Curve.Wave(heaves, 0.3) + 0.7) * 2.5;

    static Signal Breath(Rng r, double length, double from, double to, double peak) =>
        Noise.Pink(r, length).BandPass(Curve.Glide((0, from), (length, to)), 1.2) * Curve.Soft((0, 0), (peak, 2), (length, 0));

    static Signal Voice(Rng r, double length, double from, double to, double peak) =>
        (Throat(r, length, Curve.Glide((0, from), (length, to)), Curve.Soft((0, 0.2), (peak, 1), (length, 0.3)), 0.7, 1.5)
            * Curve.Soft((0, 0), (peak, 1), (length, 0))).HighPass(35);

    /// <summary>
    /// A number of small sounds within a time, more and more rarely. "one" gets each sound's moment, as a share of the time.
    /// </summary>
    static Signal Scatter(Rng r, double length, int count, Func<double, Signal> one)
    {
        var all = Signal.Silence(length + 0.4);
        for (int i = 0; i < count; i++)
        {
            double share = Math.Pow((i + r.Range(0.0, 1.0)) / count, 1.7);
            all.Mix(one(share), share * length, 1 - 0.8 * share);
        }
        return all;
    }

    static Signal Shatter(Rng r, double length) =>
        Thud(r, 105, 0.16) + Salt(r, length) + Scatter(r, length, (int)(length * 16), _ => Chink(r, 0.14));

    static Signal Gurgle(Rng r, double length, int bubbles) =>
        Scatter(r, length, bubbles, share => Bubble(r.Range(70, 150) * (1 + share), 0.16));

    static Signal Strike(Rng r) =>
        (Thud(r, 52, 0.45) * 1.3 + Breath(r, 0.2, 700, 4200, 0.08) * 0.5
            + Steel(r, r.Range(900, 1200), 0.5, 0.9).After(0.08) * 0.25
            + Sand(r, 0.9, 0.04)).In(Space.Air, 0.2);

    /// <summary>Three throats that don't agree, over the blow of the bursting den.</summary>
    static Signal Roar(Rng r) =>
        (Blast(r, 1.4, 900, 40) * 0.7 + Voice(r, 3.4, 66, 41, 0.7) + Voice(r, 3, 97, 59, 0.9) * 0.7
            + Voice(r, 2.2, 290, 140, 0.8).After(0.3) * 0.3).In(Space.Valley, 0.45);

    static Signal Boil(Rng r)
    {
        var boil = Grit(r, 3, 900, 2500, 7000, 0.3, loop: true);
        for (int i = 0; i < 44; i++) boil.Mix(Bubble(r.Range(160, 620), 0.07), r.Range(0, 3.0), r.Range(0.1, 0.4));
        return boil;
    }

    /// <summary>Cracks that come ever faster, up to the burst.</summary>
    static Signal Cracks(Rng r)
    {
        var cracks = Signal.Silence(1.4);
        for (int i = 0; i < 14; i++)
            cracks.Mix(Salt(r, 0.06) + Thud(r, 150 + 14 * i, 0.06) * 0.6 + Chink(r, 0.1), 1.08 * Math.Sqrt(i / 13.0),
                0.5 + i / 26.0);
        return cracks.In(Space.Air, 0.2);
    }
}
