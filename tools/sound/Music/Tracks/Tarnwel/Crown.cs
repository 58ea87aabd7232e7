/*
 * Composes a suite in bars of three beats. Sway provides harp, pad and bass for the passages that
 * move, and each of these adds its own lead; Still is built without it because nothing should stir
 * after its single strike. Piece gives Suite an opening, a body and a close. Open and Shut share
 * their first five bars, and so do their chords, so an edit there touches both versions.
 */
using static Tarnwel.Sound.Music.Notation;
using static Tarnwel.Sound.Music.Orchestra;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The tree grows: G major in 3/4 time. The bow begins at the roots, the reed carries on, the strings spread out on top.
/// </summary>
public static class Crown
{
    /// <summary>
    /// The trailing bar line is needed: Open and Shut append their last three bars straight after
    /// it to reach eight.
    /// </summary>
    const string Trunk = "B3:2 D4:1 | A4:2 F#4:1 | G4:1 F#4 E4 | D4:2 -:1 | E4:1 G4 C5 | ";

    /// <summary>The tune with an end that wants to go on; Shut ends on the home note.</summary>
    const string Open = Trunk + "B4:1.5 A4:.5 G4:1 | E4:1 G4 C4 | D4:2 -:1";
    const string Shut = Trunk + "D5:1.5 B4:.5 G4:1 | A4:1.5 G4:.5 F#4:1 | G4:2 -:1";
    const string Leaves =
        "G5:1.5 F#5:.5 E5:1 | E5:1 G5 C5 | D5:1.5 C5:.5 B4:1 | A4:2 -:1 | B4:1 E5 G5 | A5:2 E5:1 | G5:1 E5 C5 | D5:1 F#5 A5";

    static readonly Harmony OpenChords = Harmony.Of(3, "G | D/F# | Em | Bm | C | G/B | Am7 | D");
    static readonly Harmony ShutChords = Harmony.Of(3, "G | D/F# | Em | Bm | C | G/D | D7 | G");
    static readonly Harmony LeafChords = Harmony.Of(3, "Em | C | G | D | Em | A/C# | C | D");

    /// <summary>
    /// Both lists end on Turn, whose D7sus4 pulls to G, the chord on which Roots begins. The body
    /// can therefore follow either the opening or itself.
    /// </summary>
    public static Piece Piece => new Piece("tarnwel", "crown", Tempo: 84, Scale: "G A B C D E F#")
        .Suite([Seed(), Turn()], [Roots(), Boughs(), Top(), Blossom(), Turn()], Still());

    static Passage Seed()
    {
        var chords = Harmony.Of(3, "G | C/G | G | Em");
        return Sway("seed", chords, force: 0.5).Lead(Glint, "B4:2 D5:1 | E5:3 | D5:2 G5:1 | B5:3", force: 0.7);
    }

    static Passage Roots() => Sway("roots", OpenChords, force: 0.5).Lead(BowedString, Open, force: 0.85);

    static Passage Boughs() => Sway("boughs", ShutChords, force: 0.55).Lead(Reed, Shut, force: 0.62, transpose: 12)
        .SecondVoice(BowedString, force: 0.55, transpose: -12);

    /// <summary>
    /// Melody turns the text into notes so that Swell can shape their force, which is why this Lead
    /// has no force of its own.
    /// </summary>
    static Passage Top() => Sway("top", LeafChords, force: 0.6)
        .Lead(Strings, Melody(Leaves).Swell(from: 0.7, to: 0.85)).SecondVoice(Horn, force: 0.45, transpose: -12)
        .Hit(HeartDrum, "x..", step: 1, force: 0.6);

    /// <summary>
    /// The piano rests on the first beat, where the drum strikes, and plays on the other two.
    /// </summary>
    static Passage Blossom() => Sway("blossom", ShutChords, force: 0.6)
        .Lead(Strings, Shut, force: 0.75, transpose: 12).Join(Horn, force: 0.7)
        .Play(FeltPiano, ShutChords.Arpeggio(voices: ".78", step: 1, ring: 1.5), force: 0.5)
        .Hit(HeartDrum, "x..", step: 1, force: 0.5);

    static Passage Turn() =>
        Sway("turn", Harmony.Of(3, "Cmaj7 | Am7 | D7sus4"), force: 0.5).Lead(FeltPiano, "E5:1 G5 B5 | C6:2 E5:1 | A5:3", force: 0.55);

    /// <summary>
    /// One stroke spans the whole bar of three beats. At tempo 84 these last 2.14 seconds, and
    /// stretched by 1.4 about 3.
    /// </summary>
    static Passage Still()
    {
        var chords = Harmony.Of(3, "G");
        return new Passage("still", chords) { BeatStretch = 1.4 }
            .Lead(FeltPiano, "G5:3", force: 0.55)
            .Play(Harp, chords.Struck("X", step: 3, ring: 3, spread: 0.2), force: 0.5)
            .Play(Pad, chords.Held(), force: 0.5)
            .Play(Bass, chords.Bass(), force: 0.5);
    }

    /// <summary>
    /// Six half-beat steps fill the bar, and force applies equally to the three instruments.
    /// </summary>
    static Passage Sway(string name, Harmony chords, double force) => new Passage(name, chords)
        .Play(Harp, chords.Arpeggio(voices: "023463", step: 0.5, ring: 1.5), force)
        .Play(Pad, chords.Held(), force)
        .Play(Bass, chords.Bass(), force);
}
