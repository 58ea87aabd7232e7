namespace Tarnwel.Sound.Music;

// Accompaniments that follow from the chords. A pattern runs on from chord to chord; each of its signs lasts "step" beats, and a
// note rings for "ring" beats.
public sealed partial class Harmony
{
    /// <summary>Long chords for pads.</summary>
    public List<Note> Held() => [.. Chords.SelectMany((c, i) => Voicings[i].Skip(1).Select(p => new Note(c.Beat, c.Length, p)))];

    /// <summary>The bass of each chord, for a share of the chord's length.</summary>
    public List<Note> Bass(double share = 1) => [.. Chords.Select((c, i) => new Note(c.Beat, c.Length * share, Voicings[i][0]))];

    /// <summary>
    /// Broken chords, a sign for each note: 0 is the bass an octave up, louder than the rest, 1 to 4 are the chord's voices, 5 to 8
    /// those an octave up; a dot rests.
    /// </summary>
    public List<Note> Arpeggio(string voices, double step, double ring) =>
    [
        .. from i in Steps(step)
           let sign = voices[i % voices.Length]
           where sign != '.'
           let voice = sign - '0'
           let voicing = Voicings[IndexAt(i * step)]
           let pitch = voice == 0 ? voicing[0] + 12 : voice <= 4 ? voicing[voice] : voicing[voice - 4] + 12
           select new Note(i * step, ring, pitch, voice == 0 ? 1 : 0.7)
    ];

    /// <summary>
    /// Whole chords, a sign for each stroke: X is loud, x softer, any other soft; a dot rests. The voices begin "spread" beats after
    /// each other, as under a strumming hand: from the lowest on a beat, from the highest between two.
    /// </summary>
    public List<Note> Struck(string signs, double step, double ring, double spread = 0) =>
    [
        .. from i in Steps(step)
           let sign = signs[i % signs.Length]
           where sign != '.'
           from k in Enumerable.Range(0, 4)
           let pitch = Voicings[IndexAt(i * step)][i * step % 1 == 0 ? 1 + k : 4 - k]
           select new Note(i * step + k * spread, ring, pitch, Notation.ForceOf(sign))
    ];

    /// <summary>
    /// A bass line: 1 is the bass, 8 its octave, 3 and 5 the chord's third and fifth; a dash holds, a dot rests.
    /// </summary>
    public List<Note> WalkingBass(string degrees, double step)
    {
        var line = new List<Note>();
        foreach (int i in Steps(step))
        {
            char sign = degrees[i % degrees.Length];
            if (sign == '-') line[^1] = line[^1] with { Length = line[^1].Length + step };
            else if (sign != '.') line.Add(new(i * step, step * 0.9, BassPitch(IndexAt(i * step), sign), sign == '1' ? 1 : 0.8));
        }
        return line;
    }

    /// <summary>
    /// A second voice for a tune: the chord's nearest third or sixth below, or else any of its tones. It rests under notes shorter
    /// than a beat.
    /// </summary>
    public List<Note> Below(IEnumerable<Note> tune) =>
    [
        .. from note in tune
           where note.Length >= 1
           let drop = ((int[])[3, 4, 8, 9, 5, 7, 6, 10]).First(d => At(note.Beat).Holds(note.Pitch - d))
           select note with { Pitch = note.Pitch - drop }
    ];

    IEnumerable<int> Steps(double step) => Enumerable.Range(0, (int)Math.Round(Beats / step));

    int BassPitch(int chord, char sign)
    {
        int bass = Voicings[chord][0];
        int[] tones = Chords[chord].Tones;
        int tone = sign == '3' ? tones[1] : tones.MinBy(t => Math.Abs((t - tones[0] + 12) % 12 - 7));
        return sign == '1' ? bass : sign == '8' ? bass + 12 : bass + (tone - bass % 12 + 12) % 12;
    }
}
