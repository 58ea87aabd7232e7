namespace Tarnwel.Sound.Music;

/// <summary>
/// Some bars of music: chords, and what each instrument plays over them. In a piece, passages of one name are taken for the same
/// music: its sound is made only once.
/// </summary>
public sealed class Passage(string name, Harmony harmony)
{
    public string Name => name;
    public Harmony Harmony => harmony;
    public Dictionary<Instrument, List<Note>> Parts { get; } = [];

    /// <summary>The line that one would sing along; empty where there is none.</summary>
    public List<Note> Tune { get; } = [];

    /// <summary>Length of its beats as a multiple of the piece's.</summary>
    public double BeatStretch { get; init; } = 1;

    /// <summary>Gives an instrument notes, louder or softer by a factor, that begin in a bar counted from 0.</summary>
    public Passage Play(Instrument instrument, IEnumerable<Note> notes, double force = 1, double bar = 0)
    {
        if (!Parts.TryGetValue(instrument, out var part)) Parts[instrument] = part = [];
        part.AddRange(Placed(notes, force, bar));
        return this;
    }

    /// <summary>Plays notes that belong to the tune.</summary>
    public Passage Lead(Instrument instrument, IEnumerable<Note> notes, double force = 1, double bar = 0)
    {
        Tune.AddRange(Placed(notes, force, bar));
        return Play(instrument, notes, force, bar);
    }

    /// <summary>A tune from the first bar to the last.</summary>
    public Passage Lead(Instrument instrument, string text, double force, int transpose = 0)
    {
        double beats = Notation.Words(text).Sum(w => w.Length);
        if (Math.Abs(beats - harmony.Beats) > 1e-9) throw new FormatException($"The tune of '{name}' has {beats} beats: {text}");
        return Lead(instrument, Notation.Melody(text, transpose), force);
    }

    /// <summary>Another instrument plays the tune too.</summary>
    public Passage Join(Instrument instrument, double force, int transpose = 0) =>
        Play(instrument, Tune.Select(n => n with { Pitch = n.Pitch + transpose }), force);

    /// <summary>Another instrument plays a second voice below the tune, but sits out notes shorter than a beat.</summary>
    public Passage SecondVoice(Instrument instrument, double force, int transpose = 0) =>
        Play(instrument, harmony.Below(Tune).Select(n => n with { Pitch = n.Pitch + transpose }), force);

    /// <summary>A drum's pattern, all the way through. Each sign (see Notation.Drums) lasts "step" beats.</summary>
    public Passage Hit(Instrument drum, string signs, double step, double force = 1) =>
        Play(drum, Notation.Drums(signs, bars: harmony.Beats / 4, step), force);

    /// <summary>
    /// Everybody who has notes by now lets go for the last beats. A loop without an intro ends so, as nothing may ring on into its start.
    /// </summary>
    public Passage RestAtEnd(double beats)
    {
        double end = harmony.Beats - beats;
        foreach (var part in Parts.Values)
        {
            part.RemoveAll(n => n.Beat >= end - 1e-6);
            for (int i = 0; i < part.Count; i++) part[i] = part[i] with { Length = Math.Min(part[i].Length, end - part[i].Beat) };
        }
        return this;
    }

    IEnumerable<Note> Placed(IEnumerable<Note> notes, double force, double bar) =>
        notes.Select(n => n with { Beat = n.Beat + bar * harmony.BarBeats, Force = n.Force * force });
}
