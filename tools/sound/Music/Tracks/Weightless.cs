/*
 * Composes a slow four-beat song with no percussion. Voices sets a held choir over a bass pedal,
 * and all passages but Stars start from it and add a lead. Stars has no tune, only glass, organ
 * and pedal. Piece plays the five in order, with the chords of Stars returning in reverse in Gone.
 */
using static Tarnwel.Sound.Music.OrbitBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The planet from above: F major with a raised fourth, which never quite comes down. Slow, and without a drum.
/// </summary>
public static class Weightless
{
    const string Drift =
        "A4:2 C5:1 E5 | D5:3 B4:1 | G4:2 B4:1 D5 | C5:3 -:1 | F5:2 A4:1 C5 | B4:2 D5 | E5:1.5 G5:.5 B4:2 | C5:3 -:1";
    /// <summary>
    /// The last D5 is held for four beats while the chord moves from Gsus4 to G; D belongs to both.
    /// </summary>
    const string Sunrise =
        "E5:1 A5:3 | A5:1 G5 F5 E5 | G5:2 E5:1 C5 | D5:3 -:1 | D5:1 F5:3 | E5:1 D5 C5 A4 | C5:2 E5 | D5:4";

    /// <summary>
    /// The closing C/E puts E in the bass, a half step below the F that starts Gone after Below.
    /// </summary>
    static readonly Harmony DriftChords = Harmony.Of(4, "Fmaj7 | G/F | Em7 | Am | Dm7 | G | Cmaj7 | C/E");
    static readonly Harmony SunriseChords = Harmony.Of(4, "Am | Fmaj7 | C | G | Dm7 | Am | Fmaj7 | Gsus4 G");

    public static Piece Piece => new Piece("orbit", "weightless", Tempo: 58, Scale: "F G A B C D E") { Room = Vault }
        .Song(Stars(), Adrift(), Rim(), Below(), Gone());

    /// <summary>
    /// Eight steps of one beat make the glass figure two bars long, so its second half sounds over
    /// the next chord. Over G/F the bass keeps its F.
    /// </summary>
    static Passage Stars()
    {
        var chords = Harmony.Of(4, "Fadd9 | G/F | Fadd9 | G/F");
        return new Passage("stars", chords)
            .Play(Glass, chords.Arpeggio(voices: "586.78.6", step: 1, ring: 1), force: 0.9)
            .Play(Organ, chords.Held().Swell(from: 0.6, to: 0.8))
            .Play(Pedal, chords.Bass(), force: 0.6);
    }

    static Passage Adrift() => Voices("adrift", DriftChords, force: 0.6).Lead(Soprano, Drift, force: 0.7);

    /// <summary>
    /// The organ swells from .5 to .9 over the held choir, and each glass note rings for two steps,
    /// into the next.
    /// </summary>
    static Passage Rim() => Voices("rim", SunriseChords, force: 0.75)
        .Lead(Soprano, Sunrise, force: 0.8).SecondVoice(Soprano, force: 0.45)
        .Play(Organ, SunriseChords.Held().Swell(from: 0.5, to: 0.9))
        .Play(Glass, SunriseChords.Arpeggio(voices: "5678.7.6", step: 0.5, ring: 1), force: 0.5);

    static Passage Below() => Voices("below", DriftChords, force: 0.6).Lead(Glass, Drift, force: 1, transpose: 12)
        .Join(Soprano, force: 0.45, transpose: -12);

    static Passage Gone() => Voices("gone", Harmony.Of(4, "G/F | Fadd9"), force: 0.5)
        .Lead(Glass, "D6:1 B5 G5:2 | A5:4", force: 0.8);

    /// <summary>A choir that holds the chords over a low organ: the ground for the other instruments.</summary>
    static Passage Voices(string name, Harmony chords, double force) =>
        new Passage(name, chords).Play(Choir, chords.Held(), force).Play(Pedal, chords.Bass(), force);
}
