/*
 * Composes a song in bars of three beats, each counted as six half-beat steps. Rock builds the
 * guitar and bass, Waves adds drum and jingles to a passage, and Piece sets the two tunes over
 * them with changing instruments. Oars belongs with OarChords and Gulls with GullChords, eight
 * bars apiece.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>A boat between islands: it rocks in six-eight time, in D major with a flat seventh.</summary>
public static class Isles
{
    /// <summary>
    /// Bar three shows the count: .5 + .5 + .5 + 1 + .5 = 3 beats, since B4 and D5 keep the half
    /// beat of the note before.
    /// </summary>
    const string Oars =
        "F#5:1 A5:.5 F#5:1 D5:.5 | E5:1 G5:.5 E5:1.5 | D5:.5 B4 D5 G5:1 B5:.5 | A5:2.5 -:.5 | " +
        "B5:1 A5:.5 F#5:1 D5:.5 | G5:1 E5:.5 C5:1.5 | E5:.5 D5 C5 A4:1 C5:.5 | D5:2.5 -:.5";
    const string Gulls =
        "B4:1.5 G5 | F#5:1 E5:.5 D5:1.5 | G4:1.5 E5 | D5:1 B4:.5 F#4:1.5 | " +
        "G4:.5 C5 E5 G5:1.5 | G5:.5 D5 B4 D5:1.5 | C5:1 E5:.5 G5:1 E5:.5 | A5:2.5 -:.5";

    static readonly Harmony OarChords = Harmony.Of(barBeats: 3, "D | C | G | D | Bm | C | Am | D");
    /// <summary>
    /// The bass steps down G, F#, E over the first three bars. The last chord has D where a plain A
    /// chord needs C#, a note that Scale lacks.
    /// </summary>
    static readonly Harmony GullChords = Harmony.Of(barBeats: 3, "G | D/F# | Em | Bm | C | G | Am7 | Asus4");

    public static Piece Piece => new Piece("roads", "isles", Tempo: 90, Scale: "D E F# G A B C") { Room = Camp }.Song(
        Rock("shore", Harmony.Of(barBeats: 3, "D | C/D | D | C/D")),
        Rock("oars", OarChords).Lead(Flute, Oars, force: 0.75),
        Waves(Rock("open water", OarChords)).Lead(Dulcimer, Oars, force: 0.8).SecondVoice(Flute, force: 0.5),
        Rock("gulls", GullChords).Lead(Fiddle, Gulls, force: 0.75).Play(Bellows, GullChords.Held(), force: 0.55),
        Waves(Rock("wind", GullChords)).Lead(Flute, Gulls, force: 0.8).SecondVoice(Fiddle, force: 0.55),
        Waves(Rock("landing", OarChords)).Lead(Flute, Oars, force: 0.75).Join(Squeezebox, force: 0.7, transpose: -12),
        RoadEnding.Of(barBeats: 3, "C | D", Flute, "G5:1 E5:.5 C5:1 E5:.5 | D5:3"));

    /// <summary>Guitar and bass, which rock like a boat.</summary>
    static Passage Rock(string name, Harmony chords) => new Passage(name, chords)
        .Play(Guitar, chords.Arpeggio(voices: "013432", step: 0.5, ring: 1.5), force: 0.75)
        .Play(GutBass, chords.WalkingBass(degrees: "15", step: 1.5), force: 0.65);

    /// <summary>
    /// Six steps of half a beat fill the bar. The first jingle falls on step four, the start of the
    /// bar's second half, where the bass plays its fifth.
    /// </summary>
    static Passage Waves(Passage passage) => passage.Hit(FrameDrum, "x....o", step: 0.5, force: 0.8)
        .Hit(Jingles, "...x.o", step: 0.5, force: 0.8);
}
