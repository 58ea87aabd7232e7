using Tarnwel.Sound.Synth;

namespace Tarnwel.Sound.Music;

/// <summary>
/// A track on paper. Its clips are its full version and, where it has them, an intro and a loop. Any class may offer one as a
/// public static property: the recorder finds it by that alone. The game plays it if MusicData lists it.
/// </summary>
/// <param name="Pack">Soundtrack to which the piece belongs.</param>
/// <param name="Tempo">Beats per minute.</param>
/// <param name="Scale">The notes of its key, the home note first.</param>
public sealed record Piece(string Pack, string Name, double Tempo, string Scale)
{
    public Passage[] Intro { get; init; } = [];
    public Passage[] Loop { get; init; } = [];
    public Passage[] Whole { get; init; } = [];

    public Space Room { get; init; } = Space.Hall;

    /// <summary>Beats by which off-beat eighth notes come late.</summary>
    public double Swing { get; init; }

    /// <summary>Name of another piece whose tune it takes up on purpose.</summary>
    public string? Quotes { get; init; }

    public IEnumerable<Passage> Passages => Intro.Concat(Loop).Concat(Whole).DistinctBy(p => p.Name);

    /// <summary>
    /// A piece with an intro and a loop; its full version plays both, and an ending. Intro and loop must end with one and the same
    /// passage, whose last notes still ring when the loop begins.
    /// </summary>
    public Piece Suite(Passage[] intro, Passage[] loop, Passage ending) =>
        this with { Intro = intro, Loop = loop, Whole = [.. intro, .. loop, ending] };

    /// <summary>A piece without an intro: its loop begins from silence, so it must also end in a pause.</summary>
    public Piece Round(Passage[] loop, Passage[] whole) => this with { Loop = loop, Whole = whole };

    /// <summary>A piece that has only its full version.</summary>
    public Piece Song(params Passage[] whole) => this with { Whole = whole };
}
