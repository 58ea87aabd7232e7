/*
 * Composes a slow four-beat song. Picking lays down guitar and bass, Hooves adds a sparse drum and
 * jingles to a finished passage, and Piece adds the tunes before RoadEnding closes. Dust and
 * Horizon each match a row of eight chords.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Level land and a long way: E minor with a raised sixth. A picked guitar, and a squeezebox that takes its time.
/// </summary>
public static class Wastes
{
    /// <summary>
    /// The rest in front delays the tune by a beat: 1 + .5 + .5 + 2 = 4. The ending in Piece
    /// borrows the third bar, over the same A chord.
    /// </summary>
    const string Dust =
        "-:1 B4:.5 D5 E5:2 | D5:.5 B4 G4:3 | -:1 A4:.5 B4 C#5:1 A4 | B4:3 -:1 | " +
        "-:1 D5:.5 E5 G5:2 | F#5:.5 E5 D5:2 A4:1 | B4:1.5 A4:.5 F#4:1 D4 | E4:3 -:1";
    const string Horizon =
        "E5:1.5 F#5:.5 A5:2 | G5:1 F#5:.5 E5 B4:2 | C#5:1.5 E5:.5 A5:1 E5 | F#5:3 -:1 | " +
        "G5:1.5 A5:.5 B5:2 | A5:1 F#5:.5 E5 D5:2 | E5:1 C#5 A4:2 | B4:3 -:1";

    static readonly Harmony DustChords = Harmony.Of(4, "Em | G | A | Em | G | D | Bm | Em");
    /// <summary>
    /// In the last bar E falls to D as Bsus4 gives way to Bm, before "evening" starts on Em.
    /// </summary>
    static readonly Harmony HorizonChords = Harmony.Of(4, "A | Em | A | Bm | G | D | A | Bsus4 Bm");

    public static Piece Piece => new Piece("roads", "wastes", Tempo: 72, Scale: "E F# G A B C# D") { Room = Camp, Swing = 0.06 }.Song(
        Picking("setting out", Harmony.Of(4, "Em | A")),
        Picking("dust", DustChords).Lead(Picked, Dust, force: 0.85),
        Hooves(Picking("horizon", HorizonChords)).Lead(Flute, Horizon, force: 0.75)
            .Play(Bellows, HorizonChords.Held(), force: 0.55),
        Hooves(Picking("evening", DustChords)).Lead(Squeezebox, Dust, force: 0.8).SecondVoice(Fiddle, force: 0.45),
        RoadEnding.Of(4, "A | Em", Picked, "-:1 A4:.5 B4 C#5:1 A4 | E4:4"));

    /// <summary>
    /// Each guitar note rings for 1.5 beats but the next comes after .5, so about three sound at
    /// once.
    /// </summary>
    static Passage Picking(string name, Harmony chords) => new Passage(name, chords)
        .Play(Guitar, chords.Arpeggio(voices: "03140324", step: 0.5, ring: 1.5), force: 0.7)
        .Play(GutBass, chords.WalkingBass(degrees: "1--5", step: 1), force: 0.65);

    static Passage Hooves(Passage passage) => passage.Hit(FrameDrum, "x..o....", step: 0.5, force: 0.8)
        .Hit(Jingles, "....x...", step: 0.5, force: 0.7);
}
