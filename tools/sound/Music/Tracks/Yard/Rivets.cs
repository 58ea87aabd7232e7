/*
 * Composes a piece in bars of 3.5 beats, or seven half-beat steps, in two arrangements. Limp is
 * the ground for every passage, and Running adds a shaker to it. Hammer and Sparks each fill eight
 * bars with chords to match. Round gets a loop that ends with Last and a whole version that goes
 * on to Tight.
 */
using static Tarnwel.Sound.Music.Notation;
using static Tarnwel.Sound.Music.YardBand;

namespace Tarnwel.Sound.Music;

/// <summary>Seven rivets to a plate: seven eighths to the bar, as 2 + 2 + 3, in A minor with a raised sixth.</summary>
public static class Rivets
{
    /// <summary>
    /// The first bar adds up as .5 + .5, then 1, then 3 x .5, which is the 2 + 2 + 3 grouping in
    /// eighths.
    /// </summary>
    const string Hammer =
        "A4:.5 A4 E5:1 D5:.5 C5 B4 | C5:1 A4 E4:1.5 | F#4:.5 A4 D5:1 F#5:.5 E5 D5 | E5:2 -:1.5 | " +
        "G5:.5 G5 E5:1 C5:.5 D5 E5 | D5:1 B4 G4:1.5 | A4:.5 B4 A4:1 F#4:.5 G4 B4 | A4:1 -:2.5";
    const string Sparks =
        "B5:2 G5:1.5 | A5:1 F#5 D5:1.5 | E5:1 G5 C6:1.5 | B5:2 -:1.5 | " +
        "G5:1 B5 E5:1.5 | F#5:1 A5 D5:1.5 | E5:1 D5 C5:1.5 | B4:2 -:1.5";

    static readonly Harmony HammerChords = Harmony.Of(3.5, "Am | Am | D/A | Am | C | G | D | Am");
    static readonly Harmony SparkChords = Harmony.Of(3.5, "Em | D | C | G | Em | D | Am | Em");

    public static Piece Piece => new Piece("yard", "rivets", Tempo: 132, Scale: "A B C D E F# G") { Room = Porch }
        .Round(loop: [First(), Doubled(), Flying(), Last()], whole: [First(), Rolling(), Flying(), Last(), Tight()]);

    static Passage First() => Limp("first", HammerChords).Lead(Marimba, Hammer, force: 0.9);

    static Passage Doubled() => Running(Limp("doubled", HammerChords)).Lead(Marimba, Hammer, force: 0.85)
        .Join(Kalimba, force: 0.6, transpose: 12);

    static Passage Flying() => Running(Limp("flying", SparkChords)).Lead(Vibes, Sparks, force: 0.9).SecondVoice(Whistle, force: 0.45);

    /// <summary>
    /// Here Lead is given notes, since Rolled works on a melody and not on text. The drop of an
    /// octave therefore goes to Melody.
    /// </summary>
    static Passage Rolling() => Limp("rolling", SparkChords)
        .Lead(Marimba, Rolled(Melody(Sparks, transpose: -12), step: 0.25, from: 1.5), force: 0.9)
        .Play(Shimmer, SparkChords.Held(), force: 0.7);

    static Passage Last() => Running(Limp("last", HammerChords)).Lead(Marimba, Hammer, force: 0.9)
        .Join(Whistle, force: 0.6, transpose: 12).RestAtEnd(1.5);

    /// <summary>
    /// A step lasts a whole bar, so the shimmer is silent over D and strikes on Am. It is added
    /// after RestAtEnd, where Last ends its chain with that call; keep the order.
    /// </summary>
    static Passage Tight()
    {
        var chords = Harmony.Of(3.5, "D | Am");
        return Limp("tight", chords).Lead(Marimba, "A4:.5 B4 D5:1 F#5:.5 G5 B5 | A5:3.5", force: 0.95).RestAtEnd(3)
            .Play(Shimmer, chords.Struck(".X", step: 3.5, ring: 3.5), force: 0.9);
    }

    /// <summary>
    /// Crate and woodblock mark the groups between them: steps 1 and 5 on the crate, step 3 on the
    /// wood. The woodblock also sounds on the last step, with the bass's 8.
    /// </summary>
    static Passage Limp(string name, Harmony chords) => new Passage(name, chords)
        .Play(UprightBass, chords.WalkingBass(degrees: "1.1.5-8", step: 0.5), force: 0.8)
        .Play(Mallets, chords.Arpeggio(voices: "1324134", step: 0.5, ring: 0.5), force: 0.85)
        .Hit(Crate, "X...x..", step: 0.5, force: 0.75)
        .Hit(Woodblock, "..x...o", step: 0.5, force: 0.8);

    /// <summary>
    /// The capitals and the x fall on steps 1, 3 and 5, the starts of the three groups.
    /// </summary>
    static Passage Running(Passage passage) => passage.Hit(Shaker, "XoxoXoo", step: 0.5, force: 0.8);
}
