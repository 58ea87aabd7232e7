using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>Iron on its way: the miner's darts blast it loose, and the drone's claws take it and let it go.</summary>
public static class Mining
{
    public static Family Family => new Family("mining", loudness: -22)
        .Add("salvo_launch", decibels: -13, Volley, variations: 3)
        .Add("salvo_stick", -19, Stick, variations: 4)
        .Add("salvo_pop", -12, Pop, variations: 4)
        .Add("drone_grab", -14, Claws, variations: 3);

    /// <summary>Seven darts leave their tubes within half a second.</summary>
    static Signal Volley(Rng r)
    {
        var air = Hiss(r, 0.9, hz: 2400, Curve.Soft((0, 0), (0.2, 0.12), (0.9, 0)));
        for (int i = 0; i < 7; i++)
        {
            var dart = Thud(r, r.Range(210, 260), fade: 0.04) * 0.7
                + Hiss(r, 0.18, hz: r.Range(2600, 3800), Curve.Hit(0.006, 0.16));
            air.Mix(dart, i * 0.07 + r.Range(0, 0.02), gain: 0.6);
        }
        return air.In(Space.Air, 0.15);
    }

    /// <summary>A dart that sticks in the iron.</summary>
    static Signal Stick(Rng r) =>
        Thud(r, 190, fade: 0.05)
        + Steel(r, 1100, fade: 0.06, hard: 0.7) * 0.3
        + Grit(r, 0.12, perSecond: 400, low: 900, high: 3500, Curve.Hit(0.002, 0.1) * 0.5);

    /// <summary>A small charge, muffled by the pile, and the clods that come down.</summary>
    static Signal Pop(Rng r) =>
        (Blast(r, fade: 0.22, bright: 2600, low: 110)
        + Grit(r, 0.7, perSecond: 260, low: 400, high: 2400, Curve.Soft((0, 0.1), (0.25, 0.35), (0.7, 0)))).In(Space.Air, 0.15);

    /// <summary>A quick servo, and two claws that snap one after the other.</summary>
    static Signal Claws(Rng r)
    {
        var servo = Motor(r, 0.14, Curve.Glide((0, 260), (0.14, 380))) * Curve.Soft((0, 0), (0.04, 0.35), (0.14, 0));
        var snap = Steel(r, 640, fade: 0.12, hard: 0.8) * 0.6
            + Thud(r, 170, fade: 0.06) * 0.5
            + Steel(r, 560, fade: 0.16, hard: 0.7).After(0.04) * 0.5;
        return (servo + snap.After(0.08)).In(Space.Air, 0.12);
    }
}
