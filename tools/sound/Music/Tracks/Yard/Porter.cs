/*
 * Composes a waltz in two arrangements from shared passages. Steps gives the bass and mallets for
 * the Waltz tune, Climb has its own accompaniment for Uphill, and SetDown is a slower close. Round
 * receives both: loop ends with Helped and can go back to Alone, while whole starts with the
 * whistled version and finishes with SetDown.
 */
using static Tarnwel.Sound.Music.YardBand;

namespace Tarnwel.Sound.Music;

/// <summary>A small robot under a large load: a waltz in F major for the kalimba, which plods in the minor for a while.</summary>
public static class Porter
{
    /// <summary>
    /// Sixteen bars of three beats, the last of them all rest, to match the sixteen entries in
    /// WaltzChords. Eb5 in the tenth bar is outside Scale but is the seventh of F7.
    /// </summary>
    const string Waltz =
        "A4:1 C5 F5 | E5:.5 F5 C5:2 | D5:1 F5 D5 | C5:2 A4:1 | " +
        "Bb4:1 D5 G5 | E5:1.5 D5:.5 C5:1 | A4:1 Bb4:.5 C5 A4:1 | G4:2 -:1 | " +
        "A4:1 C5 F5 | A5:1.5 G5:.5 Eb5:1 | D5:1 F5 Bb5 | G5:2 D5:1 | C5:1 F5 A5 | G5:1.5 F5:.5 E5:1 | F5:3 | -:3";
    const string Uphill =
        "D5:2 F5:1 | E5:2 C5:1 | D5:.5 C5 Bb4:1 D5 | A4:3 | G4:.5 A4 Bb4:1 D5 | F5:2 A5:1 | G5:1 D5 B4 | C5:2 -:1";

    static readonly Harmony WaltzChords =
        Harmony.Of(3, "F | F/A | Bb | F | Gm | C7 | F | C | F | F7 | Bb | Gm | F/C | C7 | F | F");
    /// <summary>
    /// G7 brings the B natural that the tune plays in bar seven, and C7 leads back to F, where
    /// Helped begins.
    /// </summary>
    static readonly Harmony UphillChords = Harmony.Of(3, "Dm | Am | Bb | F | Gm | Dm | G7 | C7");

    public static Piece Piece => new Piece("yard", "porter", Tempo: 138, Scale: "F G A Bb C D E") { Room = Porch }
        .Round(loop: [Alone(), Climb(), Helped()], whole: [Whistled(), Climb(), Helped(), SetDown()]);

    static Passage Alone() => Steps("alone", WaltzChords).Lead(Kalimba, Waltz, force: 0.85);

    /// <summary>
    /// The woodblock pattern is six beats long, two bars: it taps on beats two and three of the
    /// first and is silent in the second.
    /// </summary>
    static Passage Whistled() => Steps("whistled", WaltzChords).Lead(Whistle, Waltz, force: 0.75, transpose: 12)
        .Hit(Woodblock, ".oo...", step: 1);

    static Passage Climb() => new Passage("climb", UphillChords)
        .Lead(Vibes, Uphill, force: 0.85)
        .Play(Mallets, UphillChords.Arpeggio(voices: "023432", step: 0.5, ring: 0.5), force: 0.9)
        .Play(UprightBass, UphillChords.WalkingBass(degrees: "1-5", step: 1), force: 0.75)
        .Hit(Crate, "x..", step: 1, force: 0.7);

    static Passage Helped() => Steps("helped", WaltzChords)
        .Lead(Kalimba, Waltz, force: 0.9).SecondVoice(Marimba, force: 0.65)
        .Play(Shimmer, WaltzChords.Held(), force: 0.5)
        .Hit(Shaker, "x.oox.", step: 0.5)
        .Hit(Crate, "x..", step: 1, force: 0.7)
        .RestAtEnd(1.5);

    /// <summary>
    /// The tune is taken from Waltz, bars 11, 14 and 15, over the same chords Bb, C7 and F.
    /// Stretching each beat by 1.25 lowers the pace from 138 to about 110 beats a minute.
    /// </summary>
    static Passage SetDown()
    {
        var chords = Harmony.Of(3, "Bb | C7 | F");
        return new Passage("set down", chords) { BeatStretch = 1.25 }
            .Lead(Kalimba, "D5:1 F5 Bb5 | G5:1.5 F5:.5 E5:1 | F5:3", force: 0.75)
            .Play(Shimmer, chords.Struck("X", step: 3, ring: 3, spread: 0.1), force: 0.8)
            .Play(UprightBass, chords.Bass(), force: 0.7);
    }

    /// <summary>The waltz's accompaniment: a plucked bass on the first beat, mallets on the other two.</summary>
    static Passage Steps(string name, Harmony chords) => new Passage(name, chords)
        .Play(UprightBass, chords.WalkingBass(degrees: "1-.", step: 1), force: 0.8)
        .Play(Mallets, chords.Struck(".xo", step: 1, ring: 1), force: 0.85);
}
