/*
 * Builds a piece with only a full version out of six passages. Sway lays the same guitar, bass and
 * drum patterns under every passage but the ending, and the calls chained to it add tunes and held
 * chords. Join must follow Lead, as it copies the tune that Lead has stored.
 */
using static Tarnwel.Sound.Music.Notation;
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// A caravan: on A, with a flat second and a wide step after it. The dulcimer trembles like hot air over the frame drum.
/// </summary>
public static class Dunes
{
    const string Caravan =
        "A4:.5 Bb4 C#5:1 E5 C#5:.5 D5 | E5:.5 F5 E5 D5 C#5:2 | D5:.5 F5 D5:1 Bb4 D5 | C#5:.5 Bb4 A4:2 -:1 | " +
        "G4:.5 Bb4 D5:1 G5 F5:.5 E5 | D5:1.5 E5:.5 D5:1 Bb4 | F5:.5 E5 D5:1 D5:.5 C#5 Bb4:1 | A4:3 -:1";
    const string Mirage =
        "A5:3 G5:.5 F5 | F5:.5 E5 D5:3 | G5:1.5 A5:.5 Bb5:1 G5 | A5:3 -:1 | " +
        "D6:2 A5:1 F5 | Bb5:1.5 A5:.5 F5:2 | G5:1 F5:.5 E5 D5:1 Bb4 | C#5:1 E5:2 -:1";

    static readonly Harmony CaravanChords = Harmony.Of(barBeats: 4, "A | A | Bb | A | Gm | Gm | Bb | A");
    static readonly Harmony MirageChords = Harmony.Of(barBeats: 4, "Dm | Dm | Gm | A | Dm | Bb | Gm | A");

    /// <summary>
    /// In "passing" the flute gets its own Melody through Play, since Join would copy the notes
    /// that Rolled returned. The scale starts with A because ScoreCheck compares it with the root
    /// of the last chord.
    /// </summary>
    public static Piece Piece => new Piece("roads", "dunes", Tempo: 100, Scale: "A Bb C# D E F G") { Room = Camp }.Song(
        Sway("far off", Harmony.Of(barBeats: 4, "A | A | Bb | A")),
        Sway("caravan", CaravanChords).Lead(Dulcimer, Rolled(Melody(Caravan), step: 0.125, from: 2), force: 0.85),
        Bells(Sway("nearer", CaravanChords)).Lead(Fiddle, Caravan, force: 0.8).Join(Picked, force: 0.6, transpose: -12),
        Sway("mirage", MirageChords).Lead(Flute, Mirage, force: 0.8).Play(Bellows, MirageChords.Held(), force: 0.6),
        Bells(Sway("passing", CaravanChords)).Lead(Dulcimer, Rolled(Melody(Caravan), step: 0.125, from: 2), force: 0.85)
            .Play(Flute, Melody(Caravan, transpose: 12), force: 0.5),
        RoadEnding.Of(barBeats: 4, "Bb | A", Dulcimer, "F5:.5 E5 D5:1 D5:.5 C#5 Bb4:1 | A4:4"));

    /// <summary>
    /// The slap pattern fills two bars (32 signs of a quarter beat), the others one.
    /// </summary>
    static Passage Sway(string name, Harmony chords) => new Passage(name, chords)
        .Play(Guitar, chords.Arpeggio(voices: "02.20.31", step: 0.5, ring: 0.5), force: 0.8)
        .Play(GutBass, chords.WalkingBass(degrees: "1--.1-5.", step: 0.5), force: 0.7)
        .Hit(FrameDrum, "X...x...", step: 0.5, force: 0.8)
        .Hit(Slap, "..x...x.....x.oo..x...x...o.x.o.", step: 0.25, force: 0.9);

    /// <summary>
    /// Adds to the passage it is given and returns that same one.
    /// </summary>
    static Passage Bells(Passage passage) => passage.Hit(Jingles, "xoxo", step: 0.5, force: 0.8);
}
