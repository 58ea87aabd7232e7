using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>The headquarters' shutter and the charge station.</summary>
public static class Headquarters
{
    /// <summary>Seconds that the shutter needs in the game: 1 / Hq.GATE_SPEED.</summary>
    const double Travel = 0.625;

    public static Family Family => new Family("home", loudness: -24)
        .Add("hq_gate_open", decibels: -9, r => Shutter(r, fromHz: 80, toHz: 170, landing: 0.45))
        .Add("hq_gate_close", -9, r => Shutter(r, fromHz: 160, toHz: 70, landing: 1))
        .Add("station_hum", -22, Hum);

    /// <summary>A latch, slats that rattle over a geared drum, and the stop at the end.</summary>
    /// <param name="fromHz">Hum of the drum's motor at first; toHz: at the end.</param>
    /// <param name="landing">Volume of the blow against the stop.</param>
    static Signal Shutter(Rng r, double fromHz, double toHz, double landing)
    {
        var drum = Motor(r, Travel, Curve.Glide((0, fromHz), (Travel, toHz)))
            * Curve.Soft((0, 0), (0.08, 0.6), (Travel - 0.1, 0.6), (Travel, 0));
        var sound = Signal.Silence(Travel + 0.7)
            .Mix(Steel(r, 260, fade: 0.2, hard: 0.6) * 0.5 + Thud(r, 90, fade: 0.15) * 0.5, at: 0, gain: 1);
        sound.Mix(drum, at: 0.03, gain: 0.8);
        for (double t = 0.08; t < Travel; t += 0.06) sound.Mix(Steel(r, 480, fade: 0.04, hard: 0.3), t, gain: 0.16);
        sound.Mix(Hiss(r, 0.4, hz: 1600, Curve.Soft((0, 0), (0.05, 1), (0.4, 0))), Travel, gain: 0.15);
        return sound.Mix(Thud(r, 66, fade: 0.3) + Steel(r, 190, fade: 0.35) * 0.45, Travel, landing).In(Space.Shed, 0.22);
    }

    /// <summary>A transformer on D and A that beats slowly.</summary>
    static Signal Hum(Rng r)
    {
        const double loopTime = 4;
        Signal Tone(double hz, double level) =>
            Osc.Saw(loopTime, hz, loop: true) * level + Osc.Saw(loopTime, hz + 0.25, loop: true) * (level * 0.4);
        var coil = (Tone(73.5, level: 0.3)
            + Tone(110, level: 0.16)
            + Tone(147, level: 0.12)).LowPass(Curve.Wave(0.25, 60) + 380, q: 1);
        return coil + Noise.Pink(r, loopTime, loop: true).BandPass(Curve.Wave(0.5, 200) + 2200, q: 5) * 0.03;
    }
}
