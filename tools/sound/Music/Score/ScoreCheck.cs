namespace Tarnwel.Sound.Music;

/// <summary>Reads a piece as a teacher would: key, voice leading, line, ending, and whether its tune is its own.</summary>
public static class ScoreCheck
{
    /// <summary>Steps from note to note, in a row, that two tunes must have in common to count as the same.</summary>
    const int Borrowed = 8;

    /// <summary>Notes of the blips by which energy, robots and menus are heard while the music plays.</summary>
    static readonly int[] Blips = Classes("D E G A");

    public static IEnumerable<string> Faults(Piece piece, IEnumerable<Piece> all)
    {
        int[] scale = Classes(piece.Scale);
        if (Blips.Except(scale).Any()) yield return "its key lacks D, E, G or A";
        if (piece.Whole[^1].Harmony.Chords[^1].Tones[0] != scale[0]) yield return "it doesn't end on its keynote";
        foreach (var passage in piece.Passages)
        {
            var voicings = passage.Harmony.Voicings;
            if (voicings.Zip(voicings.Skip(1), Harmony.Parallels).Any(count => count > 0))
                yield return $"{passage.Name}: parallels";
            foreach (string fault in LineFaults(passage, scale)) yield return $"{passage.Name}: {fault}";
        }
        foreach (var other in all.Where(o => o.Name != piece.Name && o.Name != piece.Quotes && o.Quotes != piece.Name))
            if (Runs(piece).Intersect(Runs(other)).Any()) yield return $"its tune is also in {other.Name}";
    }

    /// <summary>Key, metre, tempo, the tune's range and widest leap, and how many chords and rhythms of a bar it has.</summary>
    public static string Describe(Piece piece)
    {
        var tunes = piece.Passages.Where(p => p.Tune.Count > 1).ToList();
        var pitches = tunes.SelectMany(p => p.Tune).Select(n => n.Pitch).ToList();
        double bar = piece.Whole[0].Harmony.BarBeats;
        int leap = tunes.SelectMany(p => Steps(p.Tune)).Max(Math.Abs);
        int chords = piece.Passages.SelectMany(p => p.Harmony.Chords).DistinctBy(c => c.Name).Count();
        int rhythms = tunes.SelectMany(p => p.Tune.GroupBy(n => (int)(n.Beat / bar), n => n.Beat % bar))
            .DistinctBy(beats => string.Join(' ', beats)).Count();
        return $"{piece.Name,-11}{piece.Scale,-20}{bar,4} beats at {piece.Tempo,3}, tune {pitches.Min()}-{pitches.Max()}, " +
            $"leap {leap}, {chords} chords, {rhythms} rhythms";
    }

    /// <summary>
    /// A note outside its chord must be short, or at least a whole tone away from the chord's notes, or go on by a whole tone at
    /// most. If it is outside the key too, it must go on by a semitone.
    /// </summary>
    static IEnumerable<string> LineFaults(Passage passage, int[] scale)
    {
        var tune = passage.Tune;
        for (int i = 0; i < tune.Count; i++)
        {
            var (note, chord) = (tune[i], passage.Harmony.At(tune[i].Beat));
            if (chord.Holds(note.Pitch)) continue;
            int step = i + 1 < tune.Count ? Math.Abs(tune[i + 1].Pitch - note.Pitch) : int.MaxValue;
            bool rubs = chord.Holds(note.Pitch - 1) || chord.Holds(note.Pitch + 1);
            string where = $"{note.Pitch} over {chord.Name} at beat {note.Beat}";
            if (!scale.Contains(note.Pitch % 12) && step != 1) yield return where + " is outside the key";
            else if (rubs && note.Length >= 1 && step > 2) yield return where + " is left hanging";
        }
    }

    /// <summary>Each row of steps in the piece's tunes that is long enough to count as borrowed.</summary>
    static IEnumerable<string> Runs(Piece piece) =>
        from passage in piece.Passages
        let steps = Steps(passage.Tune).Where(step => step != 0).ToArray()
        from i in Enumerable.Range(0, Math.Max(0, steps.Length - Borrowed + 1))
        select string.Join(' ', steps[i..(i + Borrowed)]);

    static IEnumerable<int> Steps(List<Note> tune) => tune.Zip(tune.Skip(1), (a, b) => b.Pitch - a.Pitch);

    /// <summary>Returns the notes' places in the octave, from 0 for C to 11 for B.</summary>
    static int[] Classes(string names) => [.. names.Split(' ').Select(Notation.PitchClass)];
}
