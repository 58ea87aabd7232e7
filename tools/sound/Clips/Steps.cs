using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// Steps of the players' walkers, the colossus and astronauts, and the walkers' joints (…_legs, tracks_drive). They are heard
/// more often than anything else, so they are dull and short, and have many variants.
/// </summary>
public static class Steps
{
    public static Family Family => new Family("steps", loudness: -22)
        .Add("hero_walk", decibels: -10, Boot, variations: 6)
        .Add("spider_step", -12, Claw, variations: 6)
        .Add("tracks_walk", -14, Links, variations: 6)
        .Add("colossus_step", -4, r => (Fall(r, 44, 1, SteelPad) + Thud(r, 38, fade: 0.5)).In(Space.Valley, 0.1), variations: 3)
        .Add("hero_legs", -21, r => Joint(r, r.Range(0.2, 0.26), from: 150, to: 290), variations: 4)
        .Add("spider_legs", -22, r => Joint(r, r.Range(0.13, 0.18), from: 240, to: 430), variations: 4)
        .Add("tracks_drive", -21, r => Joint(r, r.Range(0.2, 0.25), from: 120, to: 165), variations: 4)
        .Add("astro_walker_step", -16, BootOnHull, variations: 4)
        .Add("astro_ladder_step", -15, AstroLadderStep, variations: 4)
        .Add("astro_ladder_land", -13, r => (Thud(r, 120, fade: 0.14) + Soil(r, 0.7)).In(Space.Air, 0.12), variations: 3);

    /// <summary>The walker's heavy foot on dry ground: the heel drops, the sole rolls, the leg settles into its joint.</summary>
    static Signal Boot(Rng r) =>
        (Fall(r, 60, r.Range(0.9, 1.1), Soil)
        + Steel(r, 240, fade: 0.12, hard: 0.25).After(0.05) * 0.12).LowPass(5200).In(Space.Air, 0.12);

    /// <summary>A pointed foot that sinks in, and sand that runs back into the hole.</summary>
    static Signal Claw(Rng r)
    {
        var sink = Thud(r, 74, fade: 0.15) * 0.7 + Sand(r, 1);
        var back = Grit(r, 0.2, perSecond: 1500, low: 900, high: 3000, Curve.Soft((0, 0), (0.05, 0.5), (0.2, 0)));
        return (sink + back.After(r.Range(0.07, 0.1))).LowPass(4800).In(Space.Air, 0.1);
    }

    /// <summary>A few links of a track are laid down, and the ground packs under them.</summary>
    static Signal Links(Rng r)
    {
        var sound = Packed(r, 0.8) + Thud(r, 66, fade: 0.18) * 0.6;
        for (int i = 0; i < 3; i++)
            sound += (Steel(r, r.Pitch(230, 330), fade: 0.08, hard: 0.3) * r.Range(0.1, 0.2)).After(i * 0.055 + r.Range(0, 0.02));
        return sound.LowPass(4200).In(Space.Air, 0.1);
    }

    /// <summary>Heel, then toe.</summary>
    static Signal Fall(Rng r, double hz, double force, Func<Rng, double, Signal> ground)
    {
        hz = r.Near(hz, 0.08);
        // Small loudspeakers leave out the deep tone; the one above it still tells the weight.
        var heel = Thud(r, hz, fade: 0.2) * 0.8 + Thud(r, hz * 2.2, fade: 0.11) * 0.5 + ground(r, 0.8);
        var toe = Thud(r, hz * 1.4, fade: 0.1) * 0.3 + ground(r, 0.5);
        return (heel + toe.After(r.Range(0.055, 0.085))) * force;
    }

    static Signal Soil(Rng r, double force) =>
        Grit(r, 0.16, perSecond: 1100, low: 300, high: 2300, Curve.Hit(0.006, 0.22) * (1.1 * force))
        + Noise.Pink(r, 0.13).BandPass(r.Pitch(340, 540), q: 0.8) * Curve.Hit(0.005, 0.13) * (2 * force);

    static Signal Sand(Rng r, double force) =>
        Grit(r, 0.2, perSecond: 3200, low: 900, high: 3600, Curve.Hit(0.018, 0.24) * (0.8 * force))
        + Noise.Pink(r, 0.2).BandPass(Curve.Glide((0, r.Pitch(700, 950)), (0.18, r.Pitch(1500, 2100))), q: 0.9)
            * Curve.Hit(0.02, 0.2) * (2 * force);

    /// <summary>Packed ground gives way in many small jerks.</summary>
    static Signal Packed(Rng r, double force)
    {
        double rate = r.Range(80, 110);
        var jerks = Osc.Saw(0.22, Curve.Glide((0, rate * 1.4), (0.22, rate * 0.8))) * -0.5 + Noise.White(r, 0.22) * 0.05;
        var pressed = Noise.Pink(r, 0.22) * (jerks.LowPass(700) + Noise.Pink(r, 0.22) * 0.5);
        var creak = pressed.BandPass(Curve.Glide((0, r.Pitch(500, 700)), (0.2, r.Pitch(900, 1300))), q: 1);
        return (creak * 7 + Grit(r, 0.22, perSecond: 1300, low: 400, high: 2400, amount: 1)) * Curve.Hit(0.02, 0.24) * force;
    }

    static Signal SteelPad(Rng r, double force) =>
        Steel(r, 196, fade: 0.5, 0.45 + 0.2 * force) * force
        + Steel(r, 540, fade: 0.2, hard: 0.7) * (0.3 * force)
        + Grit(r, 0.08, perSecond: 500, low: 1200, high: 4200, Curve.Hit(0.003, 0.08) * 0.4);

    /// <summary>A geared joint turns a little way and stops; oil is pressed through its valve.</summary>
    /// <param name="from">Pitch of its motor in Hz at first; it glides to "to" and falls a little at the end.</param>
    static Signal Joint(Rng r, double seconds, double from, double to)
    {
        var speed = Curve.Glide((0, r.Near(from, 0.08)), (seconds * 0.6, r.Near(to, 0.08)), (seconds, to * 0.8));
        var turn = Motor(r, seconds, speed) * Curve.Soft((0, 0), (seconds * 0.25, 1), (seconds, 0));
        var valve = Hiss(r, 0.1, hz: 1100, Curve.Soft((0, 0), (0.03, 0.5), (0.1, 0)));
        return (turn
            + valve.After(seconds * 0.5)
            + Steel(r, 350, fade: 0.06, hard: 0.25).After(seconds * 0.85) * 0.12).LowPass(2600).In(Space.Air, 0.08);
    }

    /// <summary>A pilot's boot on the hull of his walker, as he climbs down.</summary>
    static Signal BootOnHull(Rng r) =>
        (Steel(r, 480, fade: 0.16, hard: 0.3) * 0.5 + Thud(r, 190, fade: 0.08) * 0.6).In(Space.Air, 0.1);

    static Signal AstroLadderStep(Rng r) =>
        (Steel(r, 620, fade: 0.3, hard: 0.4) * 0.5 + Thud(r, 170, fade: 0.1) * 0.5).In(Space.Air, 0.15);
}
