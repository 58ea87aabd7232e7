/*
 * Builds the "titan_fight" family: each name gets a level and a recipe that makes its Signal from
 * a random source. Recipes add up oscillators, filtered noise and the blasts, steel and thuds of
 * Matter, then mostly finish with distortion, filters and a Space. Crackle is the shared electric
 * layer: Whine and TitanDischarge give it their own loudness curve, while Arcs gives it a sharp
 * hit for the shorter discharges. Fallout does the same service for falling earth. Order matters
 * in these chains, since a layer added after Drive stays undistorted.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The titan's weapons and its boost, its wounds and its death.</summary>
public static class TitanFight
{
    /// <summary>
    /// Whine serves two clips: the cannon's charge climbs three octaves in 1.4 seconds, from D4 / 4
    /// to D5, and the overload climbs five in 3.4, from D4 / 8 to D6.
    /// </summary>
    public static Family Family => new Family("titan_fight", loudness: -18)
        .Add("titan_cannon_charge", decibels: -9, r => Whine(r, 1.4, D4 / 4, D5))
        .Add("titan_cannon_shot", -3, CannonShot, variations: 2)
        .Add("titan_cannon_boom", -2, TitanCannonBoom, variations: 2)
        .Add("titan_rocket_launch", -9, Launch, variations: 3)
        .Add("titan_rocket_boom", -6, RocketBoom, variations: 4)
        .Add("titan_boost_loop", -13, Jets)
        .Add("titan_boost_drain", -11, BoostDrain)
        .Add("titan_hit", -8, Struck, variations: 4)
        .Add("titan_dmg_fire", -15, Fire)
        .Add("titan_dmg_arc", -16, r => Arcs(r, 0.22).In(Space.Air, 0.1), variations: 3)
        .Add("titan_dmg_flicker", -20, Flicker, variations: 3)
        .Add("titan_agony_groan", -5, Groan)
        .Add("titan_agony_pop", -8, AgonyPop, variations: 4)
        .Add("titan_overload", -6, r => Whine(r, 3.4, D4 / 8, D6))
        .Add("titan_beam_zap", -17, BeamFromCore, variations: 4)
        .Add("titan_discharge", -6, TitanDischarge)
        .Add("titan_core_collapse", -3, Collapse)
        .Add("titan_shockwave", -5, Shockwave)
        .Add("titan_wreck_pops", -9, Pops)
        .Add("titan_wreck_quake", -8, Quake);

    /// <summary>Energy that piles up: the pitch climbs while its throb quickens.</summary>
    static Signal Whine(Rng r, double seconds, double from, double to)
    {
        // Oscillators and filter all read this one curve, so they climb together.
        var hz = Curve.Glide((0, from), (seconds, to));
        // The saw runs an octave below the other tone. Its filter stands at hz * 4, the saw's
        // eighth harmonic, so its brightness keeps pace with the pitch instead of dulling as it
        // climbs.
        var coil = Osc.Fm(seconds, hz, ratio: 2.005, Curve.Line((0, 0.6), (seconds, 2.2))) * 0.5
            + Osc.Saw(seconds, hz * 0.5).LowPass(hz * 4, q: 2) * 0.5;
        // Used below as coil + coil * throb, this swings the loudness between 0.55 and 1.45 of the
        // coil, so the throb never silences it.
        var throb = Osc.Sine(seconds, Curve.Glide((0, 5), (seconds, 30))) * 0.45;
        // The last 0.05 seconds are a quick release. The length must stay well above that, or the
        // points of the curve would fall out of order.
        var level = Curve.Soft((0, 0), (seconds * 0.15, 0.4), (seconds - 0.05, 1), (seconds, 0));
        // Crackle gets the level as an argument because it shapes its own layers; multiplying it
        // by the level again would apply the curve twice.
        return ((coil + coil * throb) * level + Crackle(r, seconds, level * 0.25)).HighPass(30).In(Space.Air, 0.18);
    }

    /// <summary>The bolt leaves, the barrel kicks, and the breech throws its casing.</summary>
    static Signal CannonShot(Rng r)
    {
        // Most of the fall, from about 1500 to 260, takes 0.09 seconds and gives the crack; the
        // slow rest down to 55 gives the weight.
        var pitch = Curve.Glide((0, r.Near(1500, 0.08)), (0.09, 260), (0.7, 55));
        // The depth of modulation fades a little sooner than the loudness, so the bolt turns from
        // harsh to plain before it is gone.
        var bolt = Osc.Fm(0.7, pitch, ratio: 1.41, Curve.Hit(0.001, 0.5) * 3)
            * Curve.Hit(0.001, 0.6);
        var breech = Steel(r, 170, fade: 0.35, hard: 0.7) * 0.4 + Hiss(r, 0.4, hz: 2400, Curve.Hit(0.02, 0.4)) * 0.3;
        // Only bolt and blast are driven. The breech joins 0.3 seconds later, after the
        // distortion, and keeps its clear steel.
        return ((bolt + Blast(r, fade: 0.7, bright: 7500, low: 42)).Drive(1.6) + breech.After(0.3)).In(Space.Valley, 0.25);
    }

    static Signal Launch(Rng r)
    {
        // The band opens from 500 to about 1700 in a quarter of a second as the rocket lights,
        // then sinks to 900 as it draws away.
        var motor = Noise.Pink(r, 1).BandPass(Curve.Glide((0, 500), (0.25, r.Near(1700, 0.15)), (1, 900)), q: 1.1)
            * Curve.Hit(0.04, 1) * 3;
        return (Thud(r, 78, fade: 0.22) + Steel(r, 240, fade: 0.2, hard: 0.5) * 0.3 + motor).In(Space.Air, 0.22);
    }

    static Signal Jets(Rng r)
    {
        // Waves in a loop must complete whole cycles, or the seam is heard: here 3 a second for 2
        // seconds makes 6, and the ions' 4 a second makes 8.
        var roar = Noise.Pink(r, 2, loop: true).BandPass(Curve.Wave(3, 90) + 420, q: 0.7) * 2.4;
        var ions = Osc.Fm(2, hz: 147, ratio: 2, Curve.Wave(4, 0.4) + 1.2, loop: true) * 0.16;
        return roar + ions + Noise.White(r, 2, loop: true).BandPass(3400, q: 1.4) * 0.2;
    }

    /// <summary>
    /// The flutter of 1.25 a second closes after 5 cycles in the 4 seconds of the loop.
    /// </summary>
    static Signal Fire(Rng r) =>
        Noise.Pink(r, 4, loop: true).BandPass(Curve.Wave(1.25, 70) + 260, q: 0.6)
        + Grit(r, 4, perSecond: 110, low: 700, high: 5200, amount: 1.2, loop: true);

    /// <summary>Girders that bend: slow, rough tones rubbed through plates.</summary>
    static Signal Groan(Rng r)
    {
        const double seconds = 2.8;
        // The wander multiplies the glide instead of adding to it, so the tremble stays in
        // proportion as the pitch sinks from 92 to 36.
        var hz = Curve.Glide((0, 74), (0.9, 92), (seconds, 36)) * (Curve.Wander(r, seconds, 40) * 0.07 + 1);
        // How strongly a plate rings depends on its random body, so the result is normalized first
        // and shaped afterwards; the curve then decides the loudness.
        var rubbed = Osc.Saw(seconds, hz).Ring(Body.Plate(r, 120, fade: 0.3)).Normalized()
            * Curve.Soft((0, 0), (0.3, 1), (2, 0.8), (seconds, 0));
        var dying = Motor(r, seconds, Curve.Glide((0, 130), (seconds, 28))) * Curve.Hit(0.05, 3.4);
        return (rubbed + dying * 0.6 + Thud(r, 50, fade: 0.4)).In(Space.Valley, 0.25);
    }

    /// <summary>The core's note plunges to a rumble.</summary>
    static Signal Collapse(Rng r)
    {
        // Three octaves go by in the first 0.22 seconds, from D6 to D4 / 2; the remaining time
        // sinks to 30 hertz.
        var fall = Osc.Fm(1.8, Curve.Glide((0, D6), (0.22, D4 / 2), (1.8, 30)), ratio: 1, Curve.Hit(0.002, 1.2) * 2.5)
            * Curve.Hit(0.003, 2);
        // The high-pass comes after Drive, to take out what the distortion adds below 25 while the
        // final 30 hertz still passes.
        return (fall + Arcs(r, 0.7) * 0.7).Drive(1.8).HighPass(25).In(Space.Valley, 0.35);
    }

    /// <summary>What was left in the titan's magazines goes off, ever more rarely and softly.</summary>
    static Signal Pops(Rng r)
    {
        // Room for all eight pops: the last starts at 2.14 seconds at the latest.
        var sound = Signal.Silence(2.8);
        for (int i = 0; i < 8; i++)
        {
            var pop = Blast(r, fade: 0.3, r.Pitch(2500, 6000), r.Range(60, 85))
                + Steel(r, r.Pitch(160, 600), fade: 0.3, hard: 0.6) * 0.4;
            // Squaring i widens the gaps, from 0.042 seconds between the first two to 0.546
            // between the last two, before the random shift. Gain falls from 1 to 0.3.
            sound.Mix(pop, i * i * 0.042 + r.Range(0, 0.08), gain: 1 - i * 0.1);
        }
        return sound.In(Space.Valley, 0.2);
    }

    static Signal Arcs(Rng r, double seconds) => Crackle(r, seconds, Curve.Hit(0.003, seconds));

    /// <summary>
    /// The level shapes buzz and grains alike, so callers pass the finished loudness curve and need
    /// not shape the result.
    /// </summary>
    static Signal Crackle(Rng r, double seconds, Curve level)
    {
        // The count of wander points grows with the length, to flicker equally fast in short and
        // long clips: 1 second gives 93, and 0.75 gives 67 + 3 = 70. The 3 keeps very short clips
        // from having none.
        var buzz = Osc.Fm(seconds, hz: r.Near(150, 0.2), ratio: 7.3, depth: 5).HighPass(500)
            * (Curve.Wander(r, seconds, (int)(seconds * 90) + 3) * 0.5 + 0.5);
        return buzz * level * 0.35 + Grit(r, seconds, perSecond: 700, low: 1400, high: 6500, level);
    }

    /// <summary>Earth that comes down again.</summary>
    static Signal Fallout(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 600, low: 260, high: 2400, Curve.Soft((0, 0), (seconds * 0.3, 0.4), (seconds, 0)));

    /// <summary>One of the titan's rockets explodes, and earth comes down.</summary>
    static Signal RocketBoom(Rng r) =>
        (Blast(r, fade: r.Range(0.9, 1.2), r.Pitch(3500, 7000), r.Range(40, 52)) + Fallout(r, 1.2)).In(Space.Valley, 0.18);

    /// <summary>The boost has burnt out: its pump runs down.</summary>
    static Signal BoostDrain(Rng r) =>
        (Motor(r, 0.9, Curve.Glide((0, 240), (0.9, 45))) * Curve.Hit(0.01, 1.1)
        + Hiss(r, 0.9, hz: 1700, Curve.Hit(0.02, 0.8)) * 0.6
        + Thud(r, 70, fade: 0.2) * 0.5).In(Space.Air, 0.15);

    /// <summary>A blow on thick armour.</summary>
    static Signal Struck(Rng r) =>
        (Steel(r, r.Pitch(85, 130), fade: 0.7, hard: 0.6)
        + Steel(r, r.Pitch(300, 460), fade: 0.25, hard: 0.8) * 0.4
        + Thud(r, 62, fade: 0.25) * 0.8).Drive(1.5).In(Space.Air, 0.2);

    /// <summary>A loose contact.</summary>
    static Signal Flicker(Rng r) =>
        (Steel(r, 1300, fade: 0.04, hard: 0.8) * 0.15
        + Osc.Fm(0.2, hz: 700, ratio: 0.143, depth: 3)
            * Curve.Soft((0, 0), (0.01, 1), (0.1, 0.7), (0.2, 0))).HighPass(200).In(Space.Air, 0.1);

    /// <summary>Something small bursts inside the hull.</summary>
    static Signal AgonyPop(Rng r) =>
        (Blast(r, fade: 0.4, r.Pitch(3000, 6500), low: 66)
        + Steel(r, r.Pitch(130, 320), fade: 0.5, hard: 0.7) * 0.6).In(Space.Air, 0.22);

    /// <summary>A beam of light breaks out of the overloaded core.</summary>
    static Signal BeamFromCore(Rng r) =>
        (Osc.Fm(0.14, Curve.Glide((0, r.Pitch(2200, 3600)), (0.14, 420)), ratio: 1.41, depth: 2.5) * Curve.Hit(0.002, 0.12)
        + Arcs(r, 0.1) * 0.4).In(Space.Air, 0.2);

    /// <summary>A wall of air and dust rolls over the land.</summary>
    static Signal Shockwave(Rng r) =>
        (Noise.Pink(r, 2.2).LowPass(Curve.Glide((0, 2600), (2.2, 130))) * Curve.Hit(0.06, 2.2) * 3
        + Fallout(r, 2)).HighPass(28).In(Space.Valley, 0.35);

    /// <summary>The ground shakes while the wreck settles.</summary>
    static Signal Quake(Rng r) =>
        (Noise.Pink(r, 3).BandPass(90, q: 0.9) * (Curve.Wander(r, 3, 30) * 0.4 + 1) * Curve.Soft((0, 0), (0.3, 4), (3, 0))
        + Fallout(r, 2.8) * 0.6).In(Space.Valley, 0.2);

    /// <summary>
    /// The layers end one after another: the tone and the arcs are over in about a second, while
    /// the blast fades for 1.7.
    /// </summary>
    static Signal TitanCannonBoom(Rng r) =>
        (Blast(r, fade: 1.7, bright: 8000, low: 38) + Arcs(r, 1) * 0.9 + EnergyTone(D4 / 2, fade: 0.9) * 0.3).In(Space.Valley, 0.3);

    /// <summary>A ball of lightning in the core, just before the titan blows up.</summary>
    static Signal TitanDischarge(Rng r) =>
        (Crackle(r, 0.75, Curve.Soft((0, 0), (0.1, 0.4), (0.7, 1), (0.75, 0))) * 1.2).Drive(2).In(Space.Air, 0.2);
}
