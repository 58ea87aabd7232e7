/*
 * Composes a four-beat march as a suite. Feet adds the walking bass and percussion to a passage,
 * and Tread puts the chugging and the pad on top of that. Start and Hill call Feet directly
 * because they bring their own softer or swelling parts, while Halt uses neither. Piece hands
 * Suite an opening, a body and a closing bar.
 */
using static Tarnwel.Sound.Music.Orchestra;

namespace Tarnwel.Sound.Music;

/// <summary>
/// The walker on the march, in E minor: a foot on every other beat and a sigh of steam between. The view from a hill is in G major.
/// </summary>
public static class Strider
{
    /// <summary>
    /// The dotted figure fills the bar exactly: 1 + .75 + .25 + 1 + 1 = 4.
    /// </summary>
    const string March =
        "E4:1 B3:.75 E4:.25 G4:1 E4 | B4:1.5 A4:.5 G4:1 - | G4:1 E4:.75 G4:.25 C5:1 B4 | A4:3 -:1 | " +
        "B4:1 G4:.75 B4:.25 E5:1 D5 | D5:1.5 B4:.5 G4:1 - | A4:1 C5:.75 B4:.25 A4:1 E4 | F#4:3 -:1";
    const string View =
        "D5:2 B4:1 D5 | A5:2 F#5:1 D5 | E5:1.5 G5:.5 E5:1 C5 | D5:3 -:1 | " +
        "C5:1 E5 G5:2 | A5:1.5 G5:.5 E5:2 | E5:1 C5 A4 C5 | B4:2 D#5:1 F#5";

    static readonly Harmony MarchChords = Harmony.Of(4, "Em | Em | C | D | Em | G | Am | B");
    /// <summary>
    /// The bass walks down the scale for five bars: G, F#, E, D, C. D#5 in the last bar of View is
    /// the third of B7 and lies outside Scale.
    /// </summary>
    static readonly Harmony ViewChords = Harmony.Of(4, "G | D/F# | C/E | G/D | C | Am | F#m7b5 | B7");

    /// <summary>
    /// Turn closes both lists, and its B7 leads to the Em that opens Out.
    /// </summary>
    public static Piece Piece => new Piece("tarnwel", "strider", Tempo: 96, Scale: "E F# G A B C D")
        .Suite([Start(), Turn()], [Out(), Hill(), Onward(), Turn()], Halt());

    /// <summary>
    /// The chord is written out four times because each entry is one bar, which gives the swells
    /// four bars to grow in.
    /// </summary>
    static Passage Start()
    {
        var chords = Harmony.Of(4, "Em | Em | Em | Em");
        return Feet(new Passage("start", chords), force: 0.6)
            .Play(Chug, chords.Arpeggio(voices: "0.01", step: 0.5, ring: 0.4).Swell(from: 0.3, to: 0.7))
            .Play(Pad, chords.Held().Swell(from: 0.3, to: 0.6));
    }

    static Passage Out() => Tread("out", MarchChords, force: 0.75).Lead(Horn, March, force: 0.8);

    static Passage Hill() => Feet(new Passage("hill", ViewChords), force: 0.5)
        .Lead(Reed, View, force: 0.7).SecondVoice(BowedString, force: 0.6, transpose: -12)
        .Play(Harp, ViewChords.Arpeggio(voices: "02467642", step: 0.5, ring: 1), force: 0.55)
        .Play(Pad, ViewChords.Held(), force: 0.6);

    static Passage Onward() => Tread("onward", MarchChords, force: 0.85)
        .Lead(Strings, March, force: 0.8, transpose: 12).Join(Horn, force: 0.85, transpose: -12)
        .Hit(Rim, "....x..o....x.oo", step: 0.25, force: 0.7);

    static Passage Turn() =>
        Tread("turn", Harmony.Of(4, "Cmaj7 | B7"), force: 0.75)
            .Lead(Horn, "G4:1 E4:.75 G4:.25 B4:2 | A4:1 F#4 D#4 -", force: 0.75);

    static Passage Halt()
    {
        var chords = Harmony.Of(4, "Em");
        return new Passage("halt", chords) { BeatStretch = 1.3 }
            .Lead(Horn, "E4:4", force: 0.75)
            .Play(Pad, chords.Held(), force: 0.6)
            .Play(Bass, chords.Bass(), force: 0.7)
            .Hit(Drum, "X...", step: 1, force: 0.8)
            .Hit(Valve, "..X.", step: 1);
    }

    /// <summary>
    /// The factors keep the balance at any force: with .75 the chug gets .6, the pad .525 and,
    /// through Feet, the bass .6375.
    /// </summary>
    static Passage Tread(string name, Harmony chords, double force) => Feet(new Passage(name, chords), force)
        .Play(Chug, chords.Arpeggio(voices: "0..12.1.", step: 0.25, ring: 0.25), 0.8 * force)
        .Play(Pad, chords.Held(), 0.7 * force);

    /// <summary>
    /// The chords are read from the passage itself, so it must already carry its Harmony. Bass and
    /// drum step on beats one and three and the valve falls between them. The clank pattern is
    /// eight beats long, two bars, which suits passages with an even number of bars.
    /// </summary>
    static Passage Feet(Passage passage, double force) => passage
        .Play(Bass, passage.Harmony.WalkingBass(degrees: "1-5-", step: 1), 0.85 * force)
        .Hit(Drum, "X.x.", step: 1, 0.85 * force)
        .Hit(Clank, "..o...x.", step: 1, force)
        .Hit(Valve, "..x...xo", step: 0.5, force);
}
