/*
 * Composes a four-beat piece in two arrangements. Groove lays down bass, mallets, shaker and
 * crate, and Busy adds a woodblock to a passage. First and Answered play Work, Whistled and
 * Hammered play Call, and Together returns to Work in both lists. Only the whole version ends with
 * Done.
 */
using static Tarnwel.Sound.Music.YardBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The morning shift: G major with a light swing. The marimba sets to work, and somebody whistles across the yard.
/// </summary>
public static class Shift
{
    /// <summary>
    /// The dash in bar one keeps the half beat: six halves and a whole make 4. Done repeats bar
    /// seven and then holds G5 for four beats.
    /// </summary>
    const string Work =
        "D5:.5 B4 D5 G5 - F#5 G5:1 | E5:.5 G5 E5 C5 D5:1 B4 | C5:.5 E5 A4:1 F#4:.5 A4 D5:1 | B4:1.5 A4:.5 G4:1 - | " +
        "B4:.5 G4 B4 E5 - D5 E5:1 | G5:1 E5:.5 C5 E5:1 G5 | A5:.5 G5 E5 C5 D5:1 F#5 | G5:1.5 -:2.5";
    const string Call =
        "E5:1.5 G5:.5 E5:1 C5 | D5:1.5 F#5:.5 A5:2 | B5:1.5 A5:.5 F#5:1 D5 | E5:3 -:1 | " +
        "E5:1.5 G5:.5 C6:1 B5:.5 A5 | G5:1.5 D5:.5 B4:2 | C#5:1 E5 G5 E5 | F#5:1 E5:.5 D5 C5:1 -";

    static readonly Harmony WorkChords = Harmony.Of(4, "G | C G | Am D | G | Em | C | Am D7 | G");
    /// <summary>
    /// A7 carries the C#5 of the tune's seventh bar, which Scale lacks. D7 then leads to G, where
    /// Together starts.
    /// </summary>
    static readonly Harmony CallChords = Harmony.Of(4, "C | D | Bm | Em | C | G/B | A7 | D7");

    public static Piece Piece => new Piece("yard", "shift", Tempo: 104, Scale: "G A B C D E F#") { Room = Porch, Swing = 0.08 }
        .Round(loop: [First(), Whistled(), Together()], whole: [Answered(), Hammered(), Together(), Done()]);

    static Passage First() => Groove("first", WorkChords).Lead(Marimba, Work, force: 0.85);

    static Passage Whistled() =>
        Busy(Groove("whistled", CallChords)).Lead(Whistle, Call, force: 0.8).Play(Shimmer, CallChords.Held(), force: 0.6);

    static Passage Together() =>
        Busy(Groove("together", WorkChords)).Lead(Marimba, Work, force: 0.9).Join(Whistle, force: 0.6).SecondVoice(Kalimba, force: 0.6)
        .RestAtEnd(1);

    static Passage Answered() => Groove("answered", WorkChords).Lead(Kalimba, Work, force: 0.85);

    static Passage Hammered() => Busy(Groove("hammered", CallChords)).Lead(Vibes, Call, force: 0.85).SecondVoice(Marimba, force: 0.7);

    /// <summary>
    /// The shimmer waits out the first bar and strikes on G6. It joins after RestAtEnd, unlike the
    /// groove and the tune, so mind the order when adding parts.
    /// </summary>
    static Passage Done()
    {
        var chords = Harmony.Of(4, "Am D7 | G6");
        return Groove("done", chords).Lead(Marimba, "A5:.5 G5 E5 C5 D5:1 F#5 | G5:4", force: 0.9).RestAtEnd(3.5)
            .Play(Shimmer, chords.Struck(".X", step: 4, ring: 4, spread: 0.08), force: 0.9);
    }

    /// <summary>
    /// The crate falls on beats one and three, together with the root in the bass. The shaker's two
    /// steps cover a single beat.
    /// </summary>
    static Passage Groove(string name, Harmony chords) => new Passage(name, chords)
        .Play(UprightBass, chords.WalkingBass(degrees: "1-..1-5.", step: 0.5), force: 0.8)
        .Play(Mallets, chords.Struck("..x..o.o", step: 0.5, ring: 0.5))
        .Hit(Shaker, "xo", step: 0.5, force: 0.8)
        .Hit(Crate, "X...x...", step: 0.5, force: 0.6);

    /// <summary>
    /// Sixteen half-beat steps run over two bars, with the extra o only in the second. The passages
    /// given to it have eight bars, so the pattern comes out even.
    /// </summary>
    static Passage Busy(Passage passage) => passage.Hit(Woodblock, "..x...x...x..ox.", step: 0.5, force: 0.8);
}
