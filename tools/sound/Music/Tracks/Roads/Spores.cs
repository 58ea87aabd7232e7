/*
 * Composes a song in bars of five beats. Hop supplies strumming, bass and slaps for most passages,
 * Patter adds drum and jingles to a passage, and Glowing is built apart, with its own bass and
 * drum and no strumming. Piece puts them in order and hands the last two bars to RoadEnding.
 */
using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>
/// Rain among mushrooms: five beats to the bar, in G minor with a raised sixth. The flute hops from cap to cap.
/// </summary>
public static class Spores
{
    /// <summary>
    /// A bare dash is a rest and keeps the running length too, so bar one is four half beats and
    /// three whole ones: 2 + 3 = 5.
    /// </summary>
    const string Drops =
        "G4:.5 - Bb4 - D5:1 G5 F5 | E5:1.5 C5 -:2 | G4:.5 - Bb4 - D5:1 Bb5 A5 | G5:1.5 E5 -:2 | " +
        "F5:.5 G5 F5:1 D5 Bb4 D5 | C5:.5 D5 C5:1 A4 F4 A4 | G4:1.5 C5 E5:1 C5 | D5:1.5 G4 -:2";
    const string Glow =
        "A4:3 D5:1 F5 | E5:3 C5:2 | D5:3 F5:1 Bb5 | A5:4 -:1 | Bb5:1.5 A5 G5:2 | F5:1.5 E5 D5:2 | E5:1 G5 E5 C5:2 | D5:4 -:1";

    static readonly Harmony DropChords = Harmony.Of(5, "Gm | C | Gm | C | Bb | F | C | Gm");
    static readonly Harmony GlowChords = Harmony.Of(5, "Dm | Am | Bb | F | Gm | Dm | C | Dsus4");

    public static Piece Piece => new Piece("roads", "spores", Tempo: 126, Scale: "G A Bb C D E F") { Room = Camp }.Song(
        Hop("drizzle", Harmony.Of(5, "Gm | C | Gm | C")),
        Hop("drops", DropChords).Lead(Flute, Drops, force: 0.85),
        Patter(Hop("puddles", DropChords)).Lead(Picked, Drops, force: 0.85).SecondVoice(Squeezebox, force: 0.5),
        Glowing(),
        Patter(Hop("shower", DropChords)).Lead(Flute, Drops, force: 0.8).Join(Dulcimer, force: 0.6, transpose: 12),
        RoadEnding.Of(5, "C | Gm", Flute, "G4:.5 - C5 - E5:1 G5 A5 | G5:5"));

    /// <summary>
    /// Bass and drum both sound on beats one and four, which splits the bar 3 + 2 as many bars of
    /// Glow do.
    /// </summary>
    static Passage Glowing() => new Passage("glow", GlowChords)
        .Lead(Squeezebox, Glow, force: 0.75)
        .Play(Dulcimer, GlowChords.Arpeggio(voices: "57867.867.", step: 0.5, ring: 0.5), force: 0.45)
        .Play(GutBass, GlowChords.WalkingBass(degrees: "1--5-", step: 1), force: 0.7)
        .Hit(FrameDrum, "x..o.", step: 1, force: 0.7);

    /// <summary>
    /// Ten steps of half a beat make the bar. The bass enters on steps 1, 4 and 7, that is 0, 1.5
    /// and 3 beats in.
    /// </summary>
    static Passage Hop(string name, Harmony chords) => new Passage(name, chords)
        .Play(Strummed, chords.Struck(".x..x...x.", step: 0.5, ring: 0.3, spread: 0.015), force: 1.2)
        .Play(GutBass, chords.WalkingBass(degrees: "1-.8-.5-..", step: 0.5), force: 0.8)
        .Hit(Slap, "..o..o..xo", step: 0.5);

    /// <summary>
    /// The drum strikes on the same three steps as the bass in Hop, so move both together.
    /// </summary>
    static Passage Patter(Passage passage) => passage.Hit(FrameDrum, "X..x..x...", step: 0.5, force: 0.65)
        .Hit(Jingles, "....x", step: 1);
}
