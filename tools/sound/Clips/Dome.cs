using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The tree's dome and the machine below it: thick glass that rings low, and slow old hydraulics.</summary>
public static class Dome
{
    public static Family Family => new Family("dome", -20)
        .Add("dome_crack", -8, Crack, 4)
        .Add("dome_shatter", -2, Shatter, 2)
        .Add("dome_door", -11, Door, 2)
        .Add("plinth_lift", -14, Lift);

    /// <summary>A thick pane that is struck: few modes, far apart.</summary>
    static Signal Pane(Rng r, double hz, double fade)
    {
        var blow = Noise.White(r, 0.003).HighPass(1200) * Curve.Hit(0.0005, 0.004);
        return blow.Cut(fade).Ring(Body.Plate(r, hz, fade, 9, 0.9)).HighPass(hz * 0.8).Full();
    }

    /// <summary>It snaps, and the crack runs on for a moment.</summary>
    static Signal Crack(Rng r)
    {
        var snap = Noise.White(r, 0.03).BandPass(3400, 0.7) * Curve.Hit(0.0005, 0.03);
        var runs = Grit(r, 0.5, 260, 1800, 6500, Curve.Soft((0, 1), (0.16, 0.5), (0.5, 0)));
        return (snap + Pane(r, r.Near(820, 0.1), 0.7) * 0.5 + runs * 0.8 + Thud(r, 150, 0.1) * 0.3).In(Space.Air, 0.18);
    }

    /// <summary>The dome falls in: a blow, a curtain of glass, and single shards that dance on the deck.</summary>
    static Signal Shatter(Rng r)
    {
        var sound = Thud(r, 70, 0.35) + Noise.White(r, 0.12).BandPass(2600, 0.5) * Curve.Hit(0.0007, 0.12) * 1.4;
        sound += Grit(r, 2.2, 1500, 1500, 7500, Curve.Soft((0, 0.8), (0.12, 1.3), (0.9, 0.4), (2.2, 0)));
        for (int i = 0; i < 34; i++)
            sound += (Pane(r, r.Pitch(700, 3600), r.Range(0.15, 0.5)) * r.Range(0.05, 0.3)).After(0.04 + 1.9 * r.Next() * r.Next());
        return sound.In(Space.Valley, 0.2);
    }

    /// <summary>A cutter goes round in the glass, and the piece slides aside.</summary>
    static Signal Door(Rng r)
    {
        const double seconds = 0.9;
        var round = Curve.Soft((0, 0), (0.1, 1), (0.6, 0.8), (seconds, 0));
        var sings = Osc.Fm(seconds, Curve.Glide((0, 740), (0.6, 880), (seconds, 587)), 1.5, 0.7) * round * 0.35;
        return (sings + Hiss(r, seconds, 2100, round) * 0.5 + Motor(r, seconds, Curve.Glide((0, 60), (0.4, 130), (seconds, 70))) * round * 0.4
            + Pane(r, 620, 0.5).After(0.6) * 0.25).In(Space.Shed, 0.12);
    }

    /// <summary>Held for as long as the lift moves.</summary>
    static Signal Lift(Rng r)
    {
        const double round = 2;
        var pump = Motor(r, round, Curve.Wave(0.5, 4) + 74, loop: true);
        return pump + Noise.Pink(r, round, loop: true).BandPass(Curve.Wave(1, 160) + 900, 2) * 0.35 + Osc.Sine(round, 147, loop: true) * 0.15;
    }
}
