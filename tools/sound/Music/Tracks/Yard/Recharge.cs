/*
 * Composes a slow four-beat piece in two arrangements. Strolling gives bass and shaker to Dozing,
 * Humming and Dreaming, and Full ends without it. Dozing and Humming carry the same tune and
 * chords in different colours: the loop uses the first, the whole piece the second. Dreaming
 * serves both lists, so a change to it is heard in either.
 */
using static Tarnwel.Sound.Music.YardBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Nothing to do until the battery is full: slow, swung sevenths in C major on the vibraphone, over a strolling bass.
/// </summary>
public static class Recharge
{
    /// <summary>
    /// Rest and notes share the opening half beat: 4 x .5 + 1 + 1 = 4. C#5 in bar six is the third
    /// of A7 and not in Scale.
    /// </summary>
    const string Doze =
        "-:.5 E5 G5 B5 A5:1 G5 | E5:1.5 C5:.5 E5:2 | -:.5 D5 F5 A5 G5:1 F5 | D5:1.5 B4:.5 D5:2 | " +
        "-:.5 G5 B5 D6 B5:1 G5 | A5:1 G5:.5 E5 C#5:2 | D5:.5 F5 A5:1 G5:.5 F5 D5:1 | C5:3 -:1";
    const string Dream =
        "A5:2 E5:1 F5 | Ab5:2 D5 | G5:1.5 E5:.5 B4:1 D5 | C5:3 -:1 | " +
        "F#5:1 A5 C6:1.5 A5:.5 | F5:1 A5 D5:2 | C5:1 D5 F5 B4 | C5:2 -";

    static readonly Harmony DozeChords = Harmony.Of(4, "Cmaj7 | Am7 | Dm7 | G7 | Em7 | A7 | Dm7 G7 | C6");
    /// <summary>
    /// The tune follows the chords out of Scale twice: Ab5 over Fm6 in bar two and F#5 over D7 in
    /// bar five.
    /// </summary>
    static readonly Harmony DreamChords = Harmony.Of(4, "Fmaj7 | Fm6 | Em7 | Am7 | D7 | Dm7 | G7sus4 G7 | C6");

    public static Piece Piece => new Piece("yard", "recharge", Tempo: 78, Scale: "C D E F G A B") { Room = Porch, Swing = 0.15 }
        .Round(loop: [Dozing(), Dreaming()], whole: [Humming(), Dreaming(), Full()]);

    static Passage Dozing() => Strolling("dozing", DozeChords, "1--51-5.")
        .Lead(Vibes, Doze, force: 0.8)
        .Play(Mallets, DozeChords.Struck("x..o....", step: 0.5, ring: 1), force: 0.9);

    static Passage Humming() => Strolling("humming", DozeChords, "1-5-1-3-")
        .Lead(Kalimba, Doze, force: 0.8)
        .Play(Shimmer, DozeChords.Struck("X...x...", step: 0.5, ring: 1.5, spread: 0.03), force: 0.8);

    /// <summary>
    /// The shimmer strikes every two beats and rings for two, so its chords join up. In Humming it
    /// rings for 1.5 and leaves a gap of half a beat.
    /// </summary>
    static Passage Dreaming() => Strolling("dreaming", DreamChords, "1-3-5-8-")
        .Lead(Whistle, Dream, force: 0.7).SecondVoice(Vibes, force: 0.5)
        .Play(Shimmer, DreamChords.Struck("X...x...", step: 0.5, ring: 2, spread: 0.03), force: 0.7)
        .Hit(Woodblock, "......o.", step: 0.5)
        .RestAtEnd(0.75);

    static Passage Full()
    {
        var chords = Harmony.Of(4, "Fm6 | Cmaj7");
        return new Passage("full", chords) { BeatStretch = 1.1 }
            .Lead(Vibes, "-:.5 D5 F5 Ab5 D6:2 | B5:.5 G5:3.5", force: 0.7)
            .Play(Shimmer, chords.Struck("X", step: 4, ring: 4, spread: 0.1), force: 0.8)
            .Play(UprightBass, chords.Bass(), force: 0.7);
    }

    /// <summary>
    /// The caller chooses the bass line, which needs eight half-beat steps to fill the bar.
    /// </summary>
    static Passage Strolling(string name, Harmony chords, string bass) => new Passage(name, chords)
        .Play(UprightBass, chords.WalkingBass(bass, step: 0.5), force: 0.7)
        .Hit(Shaker, "o.xoo.xo", step: 0.5, force: 0.9);
}
