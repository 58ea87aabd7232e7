/*
 * Builds a piece with only a full version out of six passages in bars of three beats. Hush lays
 * guitar and bass under every passage but the ending, and the calls chained to it add the rest.
 * SecondVoice and Join must follow Lead, as they read the tune it has stored.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>The first rime: a slow 3/4 tune in A minor, high on the dulcimer, with sleigh bells far away and no drum.</summary>
public static class Frost
{
    /// <summary>
    /// Opens both tunes with 12 beats; each tail adds 12, which makes the 24 of eight bars that
    /// Lead demands.
    /// </summary>
    const string Flakes = "E6:1 C6:.5 B5 A5:1 | B5:2 E5:1 | A5:1 C6:.5 A5 E5:1 | G5:3 | ";
    const string Falling = Flakes + "F5:1 A5:.5 F5 D5:1 | E5:1 A5 C6 | D6:1.5 B5:.5 F5:1 | G#5:2 -:1";
    const string Settled = Flakes + "F5:1 A5:.5 F5 D6:1 | C6:1 A5 E5 | D5:1 G#5 B5 | A5:2 -:1";
    const string Stove =
        "C5:1 F5 A5 | B5:2 G5:1 | E5:1 G5 C6 | A5:2 -:1 | A5:1.5 G5:.5 F5:1 | D5:1.5 E5:.5 F5:1 | G5:1 E5 C5 | B4:2 -:1";

    static readonly Harmony FallingChords = Harmony.Of(3, "Am | Em/G | Fmaj7 | C | Dm | Am/C | Bm7b5 | E");
    static readonly Harmony SettledChords = Harmony.Of(3, "Am | Em/G | Fmaj7 | C | Dm | Am/E | E7 | Am");
    static readonly Harmony StoveChords = Harmony.Of(3, "F | G | C | Am | Dm7 | G7 | C | E7");

    /// <summary>
    /// In "night" the stored tune is already an octave down, so Join's 12 brings the dulcimer back
    /// to the written pitch: E6, E5, E6.
    /// </summary>
    public static Piece Piece => new Piece("roads", "frost", Tempo: 80, Scale: "A B C D E F G")
    {
        Room = Camp with { Decay = 2.8 },
    }.Song(
        Hush("cold", Harmony.Of(3, "Am | Fmaj7 | Am | Esus4")).Hit(Jingles, "xooo........", step: 0.25, force: 0.8),
        Hush("falling", FallingChords).Lead(Dulcimer, Falling, force: 0.7),
        Hush("settled", SettledChords).Lead(Dulcimer, Settled, force: 0.7).SecondVoice(Flute, force: 0.45, transpose: -12),
        Hush("stove", StoveChords).Lead(Fiddle, Stove, force: 0.75, transpose: -12)
            .Play(Bellows, StoveChords.Held(), force: 0.55),
        Hush("night", SettledChords).Lead(Flute, Settled, force: 0.7, transpose: -12).Join(Dulcimer, force: 0.7, transpose: 12)
            .Hit(Jingles, "x.o.o.", step: 0.5, force: 0.7),
        RoadEnding.Of(3, "Dm | Am", Dulcimer, "D6:1 A5 F5 | E5:3"));

    /// <summary>
    /// Notes overlap: the one on beat 2 rings until beat 4, into the next bar.
    /// </summary>
    static Passage Hush(string name, Harmony chords) => new Passage(name, chords)
        .Play(Guitar, chords.Arpeggio(voices: "024.3.", step: 0.5, ring: 2), force: 0.65)
        .Play(GutBass, chords.Bass(), force: 0.5);
}
