using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The desert's fleas, rays and whales: dry, and full of sand.</summary>
public static class SandSwarms
{
    public static Family Family => new Family("sand_swarms", -20)
        .Add("sandflea_dive", -18, r => Scrabble(r, 0.45, 2600, 700), 3)
        .Add("sandflea_emerge", -17, r => Scrabble(r, 0.4, 800, 3200) + Chirp(r, 0.08).After(0.3) * 0.3, 3)
        .Add("sandflea_hop", -16, r => Thud(r, 240, 0.05) * 0.6 + Chirp(r, 0.11), 4)
        .Add("die_sandfleas", -12, Crack, 4)
        .Add("saltwing_fly", -21, r => Wings(r, round: 2.4, beats: 4, hz: 900) + Grit(r, 2.4, 70, 3000, 7000, 0.12, loop: true))
        .Add("saltwing_wind", -14, r => Swish(r, 0.26, 700, 3400), 3)
        .Add("saltwing_sting", -9, r => (Steel(r, 1700, 0.09, 0.8) * 0.5 + Thud(r, 160, 0.09) + Salt(r, 0.25)).In(Space.Air, 0.12), 3)
        .Add("die_saltwing", -8, r => (Squelch(r, 0.3, 1700, 320) + Salt(r, 0.8) + Thud(r, 100, 0.16)).In(Space.Air, 0.15), 2)
        .Add("sandwhale_fly", -17, r => Wings(r, round: 3.4, beats: 2, hz: 210))
        .Add("sandwhale_dig", -10, r => Pour(r, 1.1) + Moan(r, 1, 70, 104) * 0.5, 2)
        .Add("sandwhale_throw", -7, r => (Swish(r, 0.4, 220, 1300) + Thud(r, 66, 0.3) + Pour(r, 0.5) * 0.4).In(Space.Air, 0.2), 2)
        .Add("die_sandwhale", -4, r => (Moan(r, 2, 150, 55) + Thud(r, 55, 0.5) + Pour(r, 2) * 0.6).In(Space.Valley, 0.35), 2);

    /// <summary>Small legs in loose sand, on their way down or up.</summary>
    static Signal Scrabble(Rng r, double length, double from, double to) =>
        Swish(r, length, from, to) * 0.5 + Grit(r, length, 500, 900, 4200, Curve.Soft((0, 0), (length * 0.3, 1), (length, 0)));

    static Signal Chirp(Rng r, double length) => Squelch(r, length, r.Range(900, 1200), 3000);

    static Signal Crack(Rng r) =>
        (Grit(r, 0.1, 1100, 1200, 4500, Curve.Hit(0.003, 0.1)) + Thud(r, 190, 0.07) + Squelch(r, 0.16, 1700, 500)).In(Space.Air, 0.1);

    static Signal Salt(Rng r, double length) => Grit(r, length, 420, 2600, 7500, Curve.Hit(0.004, length));

    static Signal Pour(Rng r, double length) =>
        Grit(r, length, 2200, 400, 3000, Curve.Soft((0, 0), (length * 0.4, 1), (length, 0)));

    static Signal Swish(Rng r, double length, double from, double to) =>
        Noise.Pink(r, length).BandPass(Curve.Glide((0, from), (length, to)), 1.3) * Curve.Soft((0, 0), (length * 0.55, 1), (length, 0));

    /// <summary>Beating wings; beats: their number in a loop of "round" seconds.</summary>
    static Signal Wings(Rng r, double round, int beats, double hz) =>
        Noise.Pink(r, round, loop: true).BandPass(Curve.Wave(beats / round, hz * 0.4) + hz, 1.2) *
        (Curve.Wave(beats / round, 0.4) + 0.55);

    static Signal Moan(Rng r, double length, double from, double to)
    {
        var swell = Curve.Soft((0, 0), (length * 0.3, 1), (length, 0));
        return (Throat(r, length, Curve.Glide((0, from), (length, to)), swell * 0.6, 0.2, 1.4) * swell).LowPass(1400).HighPass(40);
    }
}
