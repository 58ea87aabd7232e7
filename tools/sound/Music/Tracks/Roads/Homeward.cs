/*
 * Composes a four-beat song as a Piece. Strum turns a name and a Harmony into a guitar and bass
 * passage, Stamp adds percussion to a passage it is given, and Piece lays the tunes on top and
 * closes with RoadEnding. Verse and Chorus fill eight bars each, as do the chords under them, so a
 * tune and its harmony must change length together.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The way back: a song with a chorus in D major, strummed. It ends on the daytime form of the game's motif (Theme).
/// </summary>
public static class Homeward
{
    /// <summary>
    /// A note without a length keeps the one before it: the first bar counts 1 + .5 + .5 + 1 + 1 =
    /// 4 beats.
    /// </summary>
    const string Verse =
        "F#4:1 F#4:.5 G4 A4:1 D5 | C#5:1.5 B4:.5 A4:2 | B4:1 B4:.5 C#5 D5:1 B4 | A4:3 -:1 | " +
        "D5:1 D5:.5 E5 F#5:1 D5 | C#5:1.5 A4:.5 F#4:2 | G4:1 B4 D5 B4 | A4:3 -:1";
    /// <summary>
    /// A#4 in the third bar lies outside Scale, but it is the third of the F#7 beneath it.
    /// </summary>
    const string Chorus =
        "D5:1.5 G5:2 F#5:.5 | E5:1 C#5 E5:2 | F#5:1.5 E5:.5 C#5:1 A#4 | B4:1 D5 F#5:2 | " +
        "G5:1.5 B5:2 A5:.5 | A5:1 F#5 D5:2 | E5:1 G5 E5 C#5 | D5:3 -:1";

    static readonly Harmony VerseChords = Harmony.Of(4, "D | F#m | G | D | Bm | F#m | Em7 | A");
    static readonly Harmony ChorusChords = Harmony.Of(4, "G | A | F#7 | Bm | G | D/A | Em7 A7 | D");

    public static Piece Piece => new Piece("roads", "homeward", Tempo: 88, Scale: "D E F# G A B C#") { Room = Camp }.Song(
        Strum("turning back", Harmony.Of(4, "D | G A")),
        Strum("verse", VerseChords).Lead(Squeezebox, Verse, force: 0.8),
        Stamp(Strum("chorus", ChorusChords)).Lead(Fiddle, Chorus, force: 0.8).Play(Bellows, ChorusChords.Held(), force: 0.55),
        Lamps(),
        Stamp(Strum("gate", ChorusChords)).Lead(Flute, Chorus, force: 0.8).Join(Squeezebox, force: 0.7, transpose: -12)
            .SecondVoice(Fiddle, force: 0.6),
        RoadEnding.Of(4, "D G | A D", Dulcimer, "D5:1.5 A5:.5 G5:2 | E5:2 F#5"));

    static Passage Lamps() => new Passage("lamps", VerseChords)
        .Lead(Dulcimer, Verse, force: 0.75, transpose: 12).SecondVoice(Flute, force: 0.45)
        .Play(Guitar, VerseChords.Arpeggio(voices: "0234", step: 0.5, ring: 1.5), force: 0.7)
        .Play(GutBass, VerseChords.Bass(), force: 0.65);

    /// <summary>
    /// Eight steps of half a beat make the four-beat bar for both patterns. A bar of another length
    /// would need new ones.
    /// </summary>
    static Passage Strum(string name, Harmony chords) => new Passage(name, chords)
        .Play(Strummed, chords.Struck("X.xo.oxo", step: 0.5, ring: 0.8, spread: 0.02), force: 0.85)
        .Play(GutBass, chords.WalkingBass(degrees: "1--11-5-", step: 0.5), force: 0.7);

    static Passage Stamp(Passage passage) =>
        passage.Hit(FrameDrum, "X...xo..", step: 0.5, force: 0.7).Hit(Jingles, ".x", step: 1).Hit(Slap, ".x", step: 1, force: 0.7);
}
