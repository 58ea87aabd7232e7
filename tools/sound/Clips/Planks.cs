/*
 * Builds the plank clips in layers: a method makes a few signals with helpers such as those
 * imported from Matter, scales them with *, delays them with After, sums them, and puts the whole
 * sum into one room with In. Soil is a layer for the two tentacle clips and gets no room of its
 * own. Family ties clip names and levels to the methods, which it hands over without calling them.
 * Nothing is stored between clips; chance comes in only through the Rng, so an added or moved draw
 * changes the layers after it.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>Memory planks, and the three things that keep them: a cryo capsule, a tentacle and a glass bell.</summary>
public static class Planks
{
    public static Family Family => new Family("planks", loudness: -24)
        .Add("plank_get", decibels: -7, Dissolve)
        .Add("plank_cryo_rise", -10, CapsuleMoves)
        .Add("plank_cryo_thaw", -13, Thaw)
        .Add("plank_cryo_open", -11, CapsuleGlassMoves)
        .Add("plank_tentacle_in", -11, PlankTentacleIn, variations: 2)
        .Add("plank_tentacle_out", -11, PlankTentacleOut, variations: 2)
        .Add("plank_bell_flip", -13, PlankBellFlip)
        .Add("plank_bell_gears", -14, Gears);

    static Signal Soil(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 700, low: 300, high: 2600, Curve.Hit(0.04, seconds)) * 0.6;

    /// <summary>
    /// A plank falls into pixels, which tinkle up the scale; then come the first three notes of the game's motif (Theme).
    /// </summary>
    static Signal Dissolve(Rng r)
    {
        double[] notes = [D5, E5, G5, A5, D6];
        var sound = Signal.Silence(2.8);
        // Three-note runs start one note higher after every six steps: i = 0 to 2 gives D5, E5,
        // G5, and i = 6 to 8 gives E5, G5, A5. Min is needed at i = 20, where 3 + 2 would pass the
        // last index, 4. The last tone starts at 1.05, just before the motif.
        for (int i = 0; i < 22; i++)
            sound.Mix(EnergyTone(notes[Math.Min(i / 6 + i % 3, 4)], fade: 0.25), i * 0.05, gain: r.Range(0.12, 0.26));
        var motif = EnergyTone(D5, fade: 0.8).After(1.15) + EnergyTone(A5, fade: 0.8).After(1.33) + EnergyTone(G5, fade: 1.2).After(1.51);
        return (sound + motif * 0.55).In(Space.Shed, 0.25);
    }

    static Signal CapsuleMoves(Rng r)
    {
        var lift = Motor(r, 1.1, Curve.Glide((0, 60), (0.4, 130), (1.1, 90)))
            * Curve.Soft((0, 0), (0.15, 0.6), (0.8, 0.5), (1.1, 0));
        var breath = Hiss(r, 0.9, hz: 1700, Curve.Hit(0.03, 0.9)) * 0.4;
        // The motor runs from 0.4 to 1.5, so the thud at 1.35 lands while it is still dying away.
        return (Steel(r, 240, fade: 0.3, hard: 0.5) * 0.6
            + breath
            + lift.After(0.4)
            + Thud(r, 72, fade: 0.25).After(1.35) * 0.7).In(Space.Shed, 0.2);
    }

    /// <summary>Ice ticks, then drips.</summary>
    static Signal Thaw(Rng r)
    {
        var sound = Grit(r, 1.3, perSecond: 90, low: 2600, high: 8000, Curve.Hit(0.15, 1.3))
            + Hiss(r, 1.3, hz: 3400, Curve.Hit(0.3, 1.3)) * 0.2;
        foreach (double at in (double[])[0.45, 0.7, 0.84, 1.05])
            sound.Mix(Bubble(r.Pitch(700, 1300), seconds: 0.06), at, gain: 0.35);
        return sound.In(Space.Shed, 0.2);
    }

    /// <summary>The glass bell tips back, or down again.</summary>
    static Signal Gears(Rng r)
    {
        var sound = Motor(r, 1.8, Curve.Glide((0, 90), (0.8, 150), (1.8, 80)))
            * Curve.Soft((0, 0), (0.3, 0.2), (1.4, 0.2), (1.8, 0));
        // The 18 clicks swap between two pitches and end at 0.02 + 17 * 0.09 = 1.55, inside the
        // motor's 1.8 seconds.
        for (int i = 0; i < 18; i++)
            sound.Mix(Steel(r, i % 2 == 0 ? 1150 : 940, fade: 0.04, hard: 0.6), at: 0.02 + i * 0.09, gain: 0.4);
        return sound.In(Space.Shed, 0.15);
    }

    static Signal CapsuleGlassMoves(Rng r) =>
        (Steel(r, 540, fade: 0.12, hard: 0.6) * 0.5
        + Hiss(r, 0.7, hz: 2600, Curve.Hit(0.02, 0.7)) * 0.6
        + Thud(r, 110, fade: 0.15).After(0.62) * 0.5).In(Space.Shed, 0.2);

    static Signal PlankTentacleIn(Rng r) =>
        (Squelch(r, 0.35, from: 520, to: 170) + Thud(r, 70, fade: 0.2) * 0.7 + Soil(r, 1.2)).In(Space.Air, 0.1);

    /// <summary>
    /// The squelch rises here and falls in PlankTentacleIn, which is how the ear tells the two
    /// apart.
    /// </summary>
    static Signal PlankTentacleOut(Rng r) =>
        (Soil(r, 0.8) + Squelch(r, 0.5, from: 160, to: 560) + Bubble(330, seconds: 0.1).After(0.45) * 0.7).In(Space.Air, 0.1);

    /// <summary>The latch of the glass bell opens or shuts.</summary>
    static Signal PlankBellFlip(Rng r) =>
        (Steel(r, 880, fade: 0.08, hard: 0.7) * 0.6 + EnergyTone(A5, fade: 0.7, glint: 0.9).After(0.05) * 0.3).In(Space.Shed, 0.2);
}
