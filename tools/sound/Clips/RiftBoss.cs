/*
 * Builds the boss's clips around Growl, which joins two throats, and adds flesh, moving air and
 * stones from Squelch, Rush, Drag and Grit. The hits are summed first, then levelled and driven,
 * and put in a room last, so that the echo itself isn't distorted. Breath, Rub, Boil and Charge
 * are loops: they get no room, and their layers must share one length. Their wave rates and tones
 * must also turn a whole number of times in that length. Rush here is the class's own and hides
 * any imported method of that name.
 */
using Tarnwel.Sound.Synth;
using static Tarnwel.Sound.Clips.Matter;

namespace Tarnwel.Sound.Clips;

/// <summary>
/// The eye in the rock: a throat as large as a cave, tons of wet flesh, and the mountain that comes down on it.
/// </summary>
public static class RiftBoss
{
    /// <summary>How many times larger than a man's its throat is.</summary>
    const double Vast = 2.6;

    /// <summary>
    /// The levels are set against each other: the slam, at 0, is the top of the family and the
    /// puddle, at -17, the bottom. Whether a clip loops is settled in its method, not in this list.
    /// </summary>
    public static Family Family => new Family("rift_boss", loudness: -18)
        .Add("rift_breath", decibels: -13, Breath)
        .Add("rift_eye_open", -4, RiftEyeOpen)
        .Add("rift_eye_close", -11, RiftEyeClose)
        .Add("rift_hurt", -12, RiftHurt, variations: 4)
        .Add("rift_arm_out", -6, RiftArmOut, variations: 2)
        .Add("rift_arm_in", -11, RiftArmIn)
        .Add("rift_windup", -7, RiftWindup, variations: 3)
        .Add("rift_feint", -9, ArmHangs, variations: 2)
        .Add("rift_sweep", -5, r => (Rush(r, 0.5, from: 300, to: 1300) + Drag(r, 0.55) * 1.4).In(Space.Air, 0.25), variations: 2)
        .Add("rift_slam", 0, Slam, variations: 3)
        .Add("rift_rub", -16, Rub)
        .Add("rift_boil", -15, Boil)
        .Add("rift_charge", -10, Charge)
        .Add("rift_spit", -5, RiftSpit, variations: 3)
        .Add("rift_spit_hit", -8, RiftSpitHit, variations: 2)
        .Add("rift_spit_pop", -8, RiftSpitPop, variations: 3)
        .Add("rift_puddle", -17, RiftPuddle, variations: 3)
        .Add("rift_blast", -3, RiftBlast, variations: 4)
        .Add("rift_seal_rumble", -3, Rumble)
        .Add("rift_seal_rock", -8, RiftSealRock, variations: 5);

    /// <summary>
    /// A growl whose pitch goes from the first through the second to the third, while the mouth opens and shuts.
    /// </summary>
    static Signal Growl(Rng r, double seconds, double from, double through, double to)
    {
        // The first two pitches vary by chance around the values given, while the last is hit
        // exactly. The middle one is reached at 40% of the time.
        var hz = Curve.Glide((0, r.Near(from, 0.08)), (seconds * 0.4, r.Near(through, 0.08)), (seconds, to));
        var swell = Curve.Soft((0, 0), (seconds * 0.3, 1), (seconds * 0.7, 0.8), (seconds, 0));
        // The swell works twice, as the mouth's opening and as the loudness. Normalized must come
        // before the second use: it evens out the throats' level, and the swell then brings both
        // ends down to silence. The second throat is half as large, 1.41 times higher and quieter,
        // which roughens the first.
        return (Throat(r, seconds, hz, swell, rough: 0.9, Vast)
            + Throat(r, seconds, hz * 1.41, swell, rough: 1, Vast / 2) * 0.4).Normalized().HighPass(30) * swell;
    }

    /// <summary>Air that something heavy moves.</summary>
    static Signal Rush(Rng r, double seconds, double from, double to) =>
        Noise.Pink(r, seconds).BandPass(Curve.Glide((0, from), (seconds, to)), q: 1.3)
        * Curve.Soft((0, 0), (seconds * 0.65, 3), (seconds, 0));

    static Signal Drag(Rng r, double seconds) =>
        Grit(r, seconds, perSecond: 1500, low: 180, high: 2000, Curve.Soft((0, 0), (seconds * 0.6, 1), (seconds, 0)));

    static Signal Slam(Rng r)
    {
        // The blow is driven by itself before the stones are added, so this first drive leaves
        // them untouched.
        var blow = (Thud(r, 38, fade: 0.9) * 1.3
            + Thud(r, 84, fade: 0.25)
            + Squelch(r, 0.22, from: 1300, to: 260) * 0.9).Drive(2);
        // The stones start at 0.9 at once, to hit with the blow, sink to 0.3 and rise again to
        // 0.45 at 0.6 seconds as a second fall. Normalized before Drive keeps the amount of drive
        // the same however loud the random layers turn out.
        return (blow
            + Grit(
                r, 1.4, perSecond: 800, low: 220, high: 2600,
                Curve.Soft((0, 0.9), (0.25, 0.3), (0.6, 0.45), (1.4, 0)))).Normalized().Drive(1.8).HighPass(30)
            .In(Space.Valley, 0.35);
    }

    /// <summary>The spikes of the raised arm chatter.</summary>
    static Signal ArmHangs(Rng r)
    {
        var level = Curve.Soft((0, 0), (0.1, 1), (0.7, 1), (0.85, 0));
        var spikes = Grit(r, 0.85, perSecond: 1400, low: 700, high: 2600, level);
        // The same spikes are added to themselves times a sine, which gives spikes * (1 + sine):
        // the level swings between nothing and double, 23 times a second. Two separate Grit
        // signals would not cancel like this, so the variable must be reused.
        return (spikes
            + spikes * Osc.Sine(0.85, hz: 23)
            + Growl(r, 0.85, from: 84, through: 90, to: 96) * 0.5).In(Space.Air, 0.25);
    }

    static Signal Breath(Rng r)
    {
        // In the 4 seconds the loudness turns twice, between 0.1 and 1, for a breath in and a
        // breath out, while the filter turns once, so the two breaths differ in colour.
        var lungs = Noise.Pink(r, 4, loop: true).BandPass(Curve.Wave(0.25, 90) + 210, q: 2.2) * (Curve.Wave(0.5, 0.45) + 0.55);
        // The saw makes 31 * 4 = 124 whole cycles, and its level goes from 0 to 0.6 and back once,
        // so the snore is heard in only part of the loop.
        var snore = Osc.Saw(4, hz: 31, loop: true).BandPass(Curve.Wave(0.25, 40) + 130, q: 3) * (Curve.Wave(0.25, 0.3) + 0.3);
        return (lungs * 3 + snore).HighPass(30);
    }

    /// <summary>The arm rubs the wet eye.</summary>
    static Signal Rub(Rng r) =>
        Noise.Pink(r, 2.5, loop: true).BandPass(Curve.Wave(1.6, 260) + 560, q: 5) * (Curve.Wave(1.6, 1.6) + 1.8)
        + Bubbles(r, 2.5, perSecond: 24, low: 220, high: 700) * 0.4;

    /// <summary>The eye boils under a blue sky.</summary>
    static Signal Boil(Rng r) =>
        Bubbles(r, 4, perSecond: 55, low: 130, high: 1100) + Noise.White(r, 4, loop: true).BandPass(4600, q: 1.1) * 0.14;

    /// <summary>Two sour tones beat against each other over a gurgle.</summary>
    static Signal Charge(Rng r)
    {
        var whine = Osc.Fm(2, hz: 233, ratio: 1.5, Curve.Wave(7, 0.8) + 1.8, loop: true)
            + Osc.Fm(2, hz: 330, ratio: 0.5, depth: 1.4, loop: true) * 0.6;
        // All rates fit the 2 seconds: the tones make 466 and 660 cycles, the depth wave 14 and
        // this tremolo 22. The tremolo keeps the whine between 0.12 and 0.28, under the bubbles.
        return (whine * (Curve.Wave(11, 0.08) + 0.2) + Bubbles(r, 2, perSecond: 60, low: 260, high: 1500) * 0.7).HighPass(60);
    }

    /// <summary>
    /// A looping layer, so seconds must equal the length of the loop it joins: 2.5 in Rub, 4 in
    /// Boil, 2 in Charge.
    /// </summary>
    static Signal Bubbles(Rng r, double seconds, int perSecond, double low, double high)
    {
        var sound = Signal.Silence(seconds, loop: true);
        // The count is fixed and only the places are random: Rub gets 2.5 * 24 = 60 bubbles, which
        // may overlap or leave gaps.
        for (int i = 0; i < seconds * perSecond; i++)
            sound.Mix(Bubble(r.Pitch(low, high), seconds: r.Range(0.02, 0.07)), at: r.Next() * seconds, gain: r.Range(0.1, 0.5));
        return sound;
    }

    static Signal Rumble(Rng r)
    {
        // One curve drives both the ground and the stones, so they swell and die together: full at
        // 0.9 seconds, gone at 7.
        var level = Curve.Soft((0, 0), (0.9, 1), (4.5, 0.6), (7, 0));
        var ground = Noise.Pink(r, 7).BandPass(80, q: 0.9) * (Curve.Wander(r, 7, 70) * 0.4 + 1) * level * 4;
        return (ground + Grit(r, 7, perSecond: 500, low: 160, high: 1800, level) * 0.7).HighPass(25).In(Space.Valley, 0.3);
    }

    static Signal RiftEyeOpen(Rng r) =>
        (Squelch(r, 0.7, from: 180, to: 900) * 0.7
        + Growl(r, 1.9, from: 34, through: 58, to: 41).After(0.25)).In(Space.Valley, 0.4);

    /// <summary>
    /// The growl only sinks, unlike the one in RiftEyeOpen, and the lids meet at 0.6, while it
    /// still sounds.
    /// </summary>
    static Signal RiftEyeClose(Rng r) =>
        (Growl(r, 1.3, from: 48, through: 42, to: 28) * 0.6
        + Squelch(r, 0.4, from: 700, to: 170).After(0.6)).In(Space.Valley, 0.25);

    static Signal RiftHurt(Rng r) =>
        (Squelch(r, 0.2, from: 620, to: 200)
        + Thud(r, 74, fade: 0.16) * 0.7
        + Growl(r, 0.36, from: 70, through: 98, to: 60) * 0.7).Normalized().Drive(2).HighPass(50).In(Space.Air, 0.2);

    static Signal RiftArmOut(Rng r) =>
        (Squelch(r, 0.42, from: 170, to: 1100)
        + Rush(r, 0.45, from: 260, to: 900)
        + Growl(r, 0.7, from: 46, through: 84, to: 66) * 0.7).In(Space.Valley, 0.25);

    static Signal RiftArmIn(Rng r) =>
        (Squelch(r, 1.1, from: 800, to: 150) + Drag(r, 1.1) * 0.4 + Thud(r, 56, fade: 0.25).After(1) * 0.4).In(Space.Air, 0.25);

    /// <summary>
    /// The growl ends at its highest pitch, 92, so the tension is left open for the blow that
    /// follows.
    /// </summary>
    static Signal RiftWindup(Rng r) =>
        (Growl(r, 0.8, from: 40, through: 56, to: 92) + Rush(r, 0.7, from: 160, to: 620) * 0.6).In(Space.Valley, 0.25);

    static Signal RiftSpit(Rng r) =>
        (Thud(r, 92, fade: 0.2)
        + Squelch(r, 0.3, from: 260, to: 1900) * 1.2
        + Rush(r, 0.4, from: 1700, to: 600) * 0.6).In(Space.Valley, 0.2);

    static Signal RiftSpitHit(Rng r) =>
        (Thud(r, 84, fade: 0.14) + Hiss(r, 0.8, hz: 4200, Curve.Hit(0.03, 0.8)) * 0.5).In(Space.Air, 0.15);

    /// <summary>
    /// Normalized fixes the level that goes into Drive, so the random bubble pitch doesn't change
    /// how hard the clip is driven.
    /// </summary>
    static Signal RiftSpitPop(Rng r) =>
        (Bubble(r.Near(130, 0.15), seconds: 0.08)
        + Squelch(r, 0.36, from: 1500, to: 300) * 1.2).Normalized().Drive(2).HighPass(70).In(Space.Air, 0.22);

    static Signal RiftPuddle(Rng r) =>
        (Squelch(r, 0.22, from: 700, to: 260) + Hiss(r, 0.6, hz: 5200, Curve.Hit(0.08, 0.6)) * 0.12).In(Space.Air, 0.1);

    /// <summary>
    /// The brightness is drawn before Blast runs and takes its own numbers from r, so each take
    /// gets a darker or brighter blast.
    /// </summary>
    static Signal RiftBlast(Rng r) =>
        (Blast(r, fade: 0.9, r.Pitch(1800, 4000), low: 42)
        + Squelch(r, 0.6, from: 1100, to: 180)
        + Growl(r, 0.9, from: 90, through: 130, to: 48) * 0.5).In(Space.Valley, 0.25);

    /// <summary>
    /// The random pitch of the thud, 56 to 92, makes each rock sound heavier or lighter; the strong
    /// drive then binds thud and stones into one crack.
    /// </summary>
    static Signal RiftSealRock(Rng r) =>
        (Thud(r, r.Pitch(56, 92), fade: 0.5)
        + Grit(r, 0.9, perSecond: 1400, low: 200, high: 2200, Curve.Hit(0.003, 0.9))
            * 1.3).Normalized().Drive(3.2).HighPass(35).In(Space.Valley, 0.2);
}
