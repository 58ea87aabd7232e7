/*
 * Composes a quick four-beat reel. Trot is the base of bass and strumming, Gallop is Trot with
 * drum and jingles, and Chase is Gallop with the Run tune already on it. Breather stands outside
 * that chain and drops both strumming and percussion, so a change to Trot reaches everything but
 * Breather and the RoadEnding.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>Running through the wood: a quick reel in B minor. The fiddle leads and the others try to keep up.</summary>
public static class Thicket
{
    /// <summary>
    /// Four half beats between two whole ones fill the first bar: 1 + 4 x .5 + 1 = 4. The ending in
    /// Piece repeats the last two bars, with B4 held for four beats in place of three and a rest.
    /// </summary>
    const string Run =
        "B4:1 F#5:.5 B4 D5 B4 F#5:1 | E5:.5 D5 C#5 D5 B4:1 F#4 | A4:1 E5:.5 A4 C#5 A4 E5:1 | F#5:.5 E5 D5 E5 C#5:1 A4 | " +
        "B4:1 F#5:.5 B4 D5 F#5 B5:1 | B5:.5 A5 G5 F#5 G5:1 D5 | E5:.5 F#5 E5 D5 C#5:1 A4 | B4:3 -:1";
    const string Clearing =
        "A5:1.5 F#5:.5 D5:1 F#5 | A5:.5 B5 A5 G5 F#5:2 | G5:1.5 D5:.5 B4:1 D5 | F#5:.5 G5 F#5 E5 D5:2 | " +
        "E5:1 G5 B5 G5 | F#5:1 D5:.5 C#5 B4:2 | D5:.5 E5 D5 B4 G4:1 B4 | C#5:3 -:1";

    static readonly Harmony RunChords = Harmony.Of(4, "Bm | Bm | A | A | Bm | G | A | Bm");
    static readonly Harmony ClearingChords = Harmony.Of(4, "D | D | G | D | Em | Bm | G | F#m");

    public static Piece Piece => new Piece("roads", "thicket", Tempo: 164, Scale: "B C# D E F# G A") { Room = Camp, Swing = 0.04 }.Song(
        Trot("edge", Harmony.Of(4, "Bm | Bm | G | A")),
        Trot("run", RunChords).Lead(Fiddle, Run, force: 0.8),
        Chase(),
        Gallop("clearing", ClearingChords).Lead(Flute, Clearing, force: 0.85),
        Breather(),
        Trot("brook", RunChords).Lead(Dulcimer, Run, force: 0.75),
        Gallop("sunlight", ClearingChords).Lead(Fiddle, Clearing, force: 0.85).SecondVoice(Squeezebox, force: 0.6),
        Chase(),
        RoadEnding.Of(4, "A | Bm", Fiddle, "E5:.5 F#5 E5 D5 C#5:1 A4 | B4:4"));

    /// <summary>
    /// Piece calls this twice, and each call builds a passage of the same name.
    /// </summary>
    static Passage Chase() => Gallop("chase", RunChords).Lead(Fiddle, Run, force: 0.8).Join(Picked, force: 0.6, transpose: -12);

    static Passage Breather() => new Passage("breather", ClearingChords)
        .Lead(Picked, Clearing, force: 0.85, transpose: -12)
        .Play(Bellows, ClearingChords.Held(), force: 0.7)
        .Play(GutBass, ClearingChords.Bass(), force: 0.7);

    /// <summary>
    /// With steps of one beat the bass sounds on beats one and three. The strum answers on two and
    /// four, with one more stroke half a beat after four.
    /// </summary>
    static Passage Trot(string name, Harmony chords) => new Passage(name, chords)
        .Play(GutBass, chords.WalkingBass(degrees: "1.5.", step: 1), force: 0.85)
        .Play(Strummed, chords.Struck("..x...xo", step: 0.5, ring: 0.6, spread: 0.025), force: 1.1);

    static Passage Gallop(string name, Harmony chords) =>
        Trot(name, chords).Hit(FrameDrum, "X.oox.oo", step: 0.5, force: 0.6).Hit(Jingles, ".x", step: 1, force: 0.9);
}
