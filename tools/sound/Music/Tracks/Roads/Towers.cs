/*
 * Composes a four-beat tango. Dip gives the halting accompaniment, Stride the even one, and
 * Remembered a middle section with its own tune, chords and bass. Piece plays Tango over the first
 * two in different instruments and octaves, then ends with RoadEnding. It sets its own room, made
 * from the band's Camp.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>A dance hall on an empty floor of the dead city: a tango in D minor for squeezebox and fiddle.</summary>
public static class Towers
{
    /// <summary>
    /// A closing dash keeps the length before it, so the last bar is 2 + 2 beats. G#5 and C#5 are
    /// outside Scale on purpose of the tune: the latter is the third of A7.
    /// </summary>
    const string Tango =
        "-:.5 A4 D5 F5 A5:1.5 G#5:.5 | A5:.5 G5 E5:3 | -:.5 A4 C#5 E5 G5:1.5 F#5:.5 | G5:.5 F5 D5:3 | " +
        "-:.5 D5 F#5 A5 C6:1.5 A5:.5 | Bb5:1.5 G5:.5 D5:2 | F5:1.5 D5:.5 E5:1 C#5 | D5:2 -";
    const string Lights =
        "Bb4:1.5 D5:.5 F5:2 | E5:1 G5 Bb5:2 | A5:1.5 E5:.5 C5:2 | D5:3 -:1 | " +
        "G4:1.5 Bb4:.5 D5:2 | C#5:1 E5 G5:2 | F5:1 E5:.5 D5 A4:2 | E5:1 C#5 A4 -";

    static readonly Harmony TangoChords = Harmony.Of(barBeats: 4, "Dm | A7/C# | A7 | Dm | D7 | Gm | Dm/A A7 | Dm");
    /// <summary>
    /// The final A7 leads to Dm, the first chord of the passage that follows.
    /// </summary>
    static readonly Harmony LightChords = Harmony.Of(4, "Gm7 | C7 | Fmaj7 | Bb | Em7b5 | A7 | Dm | A7");

    /// <summary>
    /// The with expression makes a changed copy: Camp stays as it is for the other songs, and
    /// settings not named here carry over from it.
    /// </summary>
    static readonly Synth.Space Ballroom = Camp with { Size = 1.5, Decay = 2.3 };

    public static Piece Piece => new Piece("roads", "towers", Tempo: 104, Scale: "D E F G A Bb C") { Room = Ballroom }.Song(
        Dip("stairs", Harmony.Of(4, "Dm | C | Bb | A7")),
        Dip("tango", TangoChords).Lead(Squeezebox, Tango, force: 0.8, transpose: -12),
        Dip("partner", TangoChords).Lead(Fiddle, Tango, force: 0.8).SecondVoice(Squeezebox, force: 0.5)
            .Hit(Slap, "...ox.x.", step: 0.5),
        Remembered(),
        Stride("last dance", TangoChords).Lead(Squeezebox, Tango, force: 0.85).Join(Fiddle, force: 0.6, transpose: -12),
        RoadEnding.Of(4, "Gm A7 | Dm", Squeezebox, "Bb4:.5 A4 G4 F4 E4:1 C#4 | D4:4"));

    static Passage Remembered() => new Passage("lights", LightChords)
        .Lead(Picked, Lights, force: 0.9)
        .Play(Bellows, LightChords.Held(), force: 0.7)
        .Play(GutBass, LightChords.WalkingBass(degrees: "1--5--8-", step: 0.5), force: 0.7);

    /// <summary>The tango's halting step, on a plucked bass and strummed chords.</summary>
    static Passage Dip(string name, Harmony chords) => new Passage(name, chords)
        .Play(GutBass, chords.WalkingBass(degrees: "1--58.5.", step: 0.5), force: 0.8)
        .Play(Strummed, chords.Struck("x..ox.x.", step: 0.5, ring: 0.4, spread: 0.012));

    /// <summary>An even step on every beat, with squeezebox and drum.</summary>
    static Passage Stride(string name, Harmony chords) => new Passage(name, chords)
        .Play(GutBass, chords.WalkingBass(degrees: "1.5.1.5.", step: 0.5), force: 0.85)
        .Play(Strummed, chords.Struck("X.x.X.xo", step: 0.5, ring: 0.4, spread: 0.012), force: 0.9)
        .Play(Bellows, chords.Struck("X.x.", step: 0.5, ring: 0.3))
        .Hit(FrameDrum, "x......o", step: 0.5, force: 0.8);
}
