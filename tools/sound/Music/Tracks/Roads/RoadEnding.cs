using static Tarnwel.Sound.Music.RoadBand;

namespace Tarnwel.Sound.Music;

/// <summary>How the travellers end a song: slower, the last words of the tune over chords that are struck once and left to ring.</summary>
public static class RoadEnding
{
    public static Passage Of(double barBeats, string chordText, Instrument lead, string tune)
    {
        var chords = Harmony.Of(barBeats, chordText);
        return new Passage("ending", chords) { BeatStretch = 1.2 }
            .Lead(lead, tune, force: 0.7)
            // Each chord's four notes begin one after another.
            .Play(Strummed, chords.Held().Select((note, i) => note with { Beat = note.Beat + i % 4 * 0.08 }), force: 0.8)
            .Play(GutBass, chords.Bass(), force: 0.7);
    }
}
