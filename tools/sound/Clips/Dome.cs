using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The tree's dome and the plinth that carries it: thick old glass, and a lift that has seen better days.</summary>
public static class Dome
{
    public static Family Family => new Family("dome", loudness: -21)
        .Add("dome_crack", decibels: -8, Crack, variations: 4)
        .Add("dome_shatter", -3, Shatter, variations: 2)
        .Add("dome_door", -13, Door, variations: 2)
        .Add("plinth_lift", -16, Lift);

    /// <summary>A pane that is struck: few clear tones, far apart, the high ones gone at once.</summary>
    /// <param name="fade">Seconds in which its lowest tone fades.</param>
    /// <param name="hard">From 0 for a soft blow to 1 for a hard one.</param>
    static Signal Glass(Rng r, double hz, double fade, double hard = 0.5)
    {
        var knock = Noise.White(r, 0.003).LowPass(2500 + 5000 * hard) * Curve.Hit(0.0005, 0.004);
        double[] ratios = [1, 2.32, 4.25, 6.63];
        var modes = ratios.Select((ratio, i) => new Mode(r.Near(hz * ratio, 0.02), 1.0 / (1 + i * 1.3), fade / (1 + i)));
        return knock.WithLength(fade).Ring([.. modes]).Normalized();
    }

    /// <summary>A pane gives with a dull snap, and the crack creeps on through it.</summary>
    static Signal Crack(Rng r)
    {
        double length = r.Range(0.3, 0.5);
        var snap = Thud(r, 190, fade: 0.07) * 0.7
            + Glass(r, r.Pitch(620, 880), fade: 0.3, hard: 0.7) * 0.5
            + Noise.Pink(r, 0.03).BandPass(1900, q: 0.8) * Curve.Hit(0.0007, 0.03) * 1.5;
        var creep = Signal.Silence(length + 0.3);
        for (int i = 0; i < 14; i++)
            creep.Mix(Glass(r, r.Pitch(1100, 2600), fade: 0.06, hard: 0.4), length * r.Next(), gain: r.Range(0.04, 0.18));
        return (snap + creep.After(0.03)).LowPass(6000).In(Space.Air, 0.18);
    }

    /// <summary>The whole dome comes down: one blow, then panes, then splinters that settle.</summary>
    static Signal Shatter(Rng r)
    {
        var sound = Blast(r, fade: 0.5, bright: 3200, low: 60) * 0.5 + Thud(r, 75, fade: 0.35);
        for (int i = 0; i < 60; i++)
        {
            double t = 1.5 * r.Next() * r.Next();
            sound += (Glass(r, r.Pitch(420, 2400), fade: r.Range(0.08, 0.35), hard: 0.5)
                * (r.Range(0.06, 0.3) * (1 - t * 0.5))).After(t);
        }
        var splinters = Grit(r, 1.7, perSecond: 500, low: 1200, high: 3800, Curve.Soft((0, 0.3), (0.25, 0.9), (1.7, 0)));
        return (sound + splinters).LowPass(6500).In(Space.Valley, 0.25);
    }

    /// <summary>A rack climbs tooth by tooth.</summary>
    static Signal Lift(Rng r)
    {
        const double loopTime = 3;
        const int teeth = 18;
        var sound = Motor(r, loopTime, hz: 96, loop: true) * 0.6
            + Noise.Pink(r, loopTime, loop: true).BandPass(210, q: 0.8) * 0.3;
        for (int i = 0; i < teeth; i++)
        {
            var tooth = Steel(r, r.Near(280, 0.05), fade: 0.08, hard: 0.25) + Thud(r, 120, fade: 0.06) * 0.5;
            sound.Mix(tooth, i * loopTime / teeth, gain: r.Range(0.14, 0.22));
        }
        return sound.LowPass(3000);
    }

    /// <summary>A pane is drawn into its frame.</summary>
    static Signal Door(Rng r) =>
        (Hiss(r, 0.35, hz: 1200, Curve.Soft((0, 0), (0.05, 0.35), (0.35, 0)))
        + Motor(r, 0.5, Curve.Glide((0, 120), (0.3, 230), (0.5, 170))) * Curve.Soft((0, 0), (0.1, 0.6), (0.5, 0))
        + (Thud(r, 110, fade: 0.14) * 0.6 + Steel(r, 260, fade: 0.2, hard: 0.3) * 0.3).After(0.46)).In(Space.Shed, 0.15);
}
