using static Tarnwel.Sound.Music.BeaconBand;
using static Tarnwel.Sound.Music.Notation;

namespace Tarnwel.Sound.Music;

/// <summary>
/// A station that nobody has switched off: B minor over a sequencer in sixteenths, whose echo comes three of them later.
/// </summary>
public static class Callsign
{
    /// <summary>Bars by which the echo follows.</summary>
    const double Delay = 3.0 / 16;

    /// <summary>The station's call, tapped like Morse signs on two notes.</summary>
    const string Call = "B5:.25 B5 B5:.75 B5:.25 -:.5 F#5:.75 F#5:.25 -:1 | -:4";
    const string Message =
        "F#5:1.5 F#5:.5 B4:2 | -:1 D5:.5 E5 F#5:1 G5 | A5:1.5 F#5:.5 D5:2 | E5:3 -:1 | " +
        "F#5:1.5 F#5:.5 B5:2 | -:1 B5:.5 A5 G5:1 F#5 | G5:1.5 E5:.5 B4:1 D5 | C#5:3 -:1";
    const string Reply =
        "B4:.75 D5 G5:2.5 | C#5:.75 E5 A5:2.5 | A5:1 F#5 E5 C#5 | D5:3 -:1 | " +
        "G4:.75 B4 E5:2.5 | A4:.75 C#5 E5:1.5 G5:1 | F#5:2 A5:1 F#5 | B4:2 A#4";

    static readonly Harmony MessageChords = Harmony.Of(4, "Bm | Gmaj7 | D | A | Bm | Gmaj7 | Em7 | F#m7");
    static readonly Harmony ReplyChords = Harmony.Of(4, "G | A | F#m7 | Bm | Em7 | A | D | F#sus4 F#");

    public static Piece Piece => new Piece("beacon", "callsign", Tempo: 100, Scale: "B C# D E F# G A") { Room = Ether }
        .Round(loop: [Tuning(), Sent(), Answered(), Again(), Listening()], whole: [Tuning(), Sent(), Answered(), Again(), SignOff()]);

    static Passage Tuning()
    {
        var chords = Harmony.Of(4, "Bm | Bm | Gmaj7 | F#m7");
        return Sequence("tuning", chords, from: 0.6, to: 0.8).Play(Morse, Melody(Call)).Play(Morse, Melody(Call), bar: 2)
            .Play(Mains, chords.WalkingBass(degrees: "1--1--1.", step: 0.5), force: 0.7);
    }

    static Passage Sent() => Pulse(Sequence("sent", MessageChords, from: 0.7, to: 0.7), "X.......x.......")
        .Lead(Carrier, Message, force: 0.8);

    static Passage Answered() => Pulse(Sequence("answered", ReplyChords, from: 0.7, to: 0.9), "X...x...X...x...")
        .Lead(Carrier, Reply, force: 0.85)
        .Hit(Relay, "..x.", step: 0.5);

    static Passage Again() => Pulse(Sequence("again", MessageChords, from: 0.9, to: 0.65), "X.....x.X.......")
        .Lead(Carrier, Message, force: 0.85).SecondVoice(Carrier, force: 0.5)
        .Hit(Relay, "..x...x...x...xo", step: 0.5)
        .Play(Morse, Melody(Call), bar: 1).Play(Morse, Melody(Call), bar: 5);

    static Passage Listening()
    {
        var chords = Harmony.Of(4, "Bm | Bm");
        return Sequence("listening", chords, from: 0.65, to: 0.2).Play(Morse, Melody(Call)).Play(Mains, chords.Bass(), force: 0.7)
            .RestAtEnd(1.5);
    }

    static Passage SignOff()
    {
        var chords = Harmony.Of(4, "Gmaj7 | Em7 | Bm | Bm");
        return Sequence("sign off", chords, from: 0.75, to: 0.1)
            .Lead(Carrier, "D5:1.5 D5:.5 G4:2 | B4:1 D5 E5 C#5 | B4:4 | -:4", force: 0.65)
            .Play(Mains, chords.Bass().Swell(from: 0.7, to: 0.3))
            .Play(Morse, Melody(Call), force: 0.8, bar: 3);
    }

    /// <summary>The sequencer's sixteenths with their echo, over held chords.</summary>
    /// <param name="from">Loudness at the start; "to" is that at the end.</param>
    static Passage Sequence(string name, Harmony chords, double from, double to)
    {
        var steps = chords.Arpeggio(voices: "036.427.0354.826", step: 0.25, ring: 0.2).Swell(from, to)
            .ToList();
        return new Passage(name, chords).Play(Sequencer, steps).Play(Repeater, steps, force: 0.45, Delay)
            .Play(Valves, chords.Held(), force: 0.7);
    }

    /// <summary>Adds a bass and drums to a passage.</summary>
    /// <param name="kick">Pattern of the kick drum in sixteenths.</param>
    static Passage Pulse(Passage passage, string kick) => passage
        .Play(Mains, passage.Harmony.WalkingBass(degrees: "11811181", step: 0.5), force: 0.75)
        .Hit(Kick, kick, step: 0.25, force: 0.8)
        .Hit(Crackle, "o.x.o.xo", step: 0.25);
}
