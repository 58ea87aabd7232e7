using System.Text.Json.Serialization;

namespace Tarnwel.Sound.Output;

/// <summary>
/// What a developer put into one variant of a sound: a recording by the sound's own recipe, or a copied one; whole, or a piece
/// of it.
/// </summary>
/// <param name="Id">The sound's name in the game.</param>
/// <param name="V">The variant's number, from 1.</param>
sealed record Choice(string Id, int V)
{
    /// <summary>Counts up with every change of the variant's recording.</summary>
    public int Gen { get; init; }

    /// <summary>Number from which the recipe's random numbers follow; 0 gives the recording that it makes by default.</summary>
    public int Seed { get; init; }

    /// <summary>Title that the sound designer shows for the variant.</summary>
    public string Name { get; init; } = "";

    /// <summary>The ends of the piece, in seconds; both 0 for the whole.</summary>
    public double A { get; init; }
    public double B { get; init; }

    /// <summary>Whether the recording was copied from the designer's playlist, not made by the recipe.</summary>
    public bool Copied { get; init; }

    [JsonIgnore] public string File => $"{Id}_{V}";
    [JsonIgnore] public string Key => $"{Id}#{V}";
}
