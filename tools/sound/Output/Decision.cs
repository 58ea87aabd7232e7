using System.Text.Json.Serialization;

namespace Tarnwel.Sound.Output;

/// <summary>
/// What was decided by ear about a sound: which of its variants the game plays, and how they are altered. Sounds that the game
/// plays just as their recipes make them need none.
/// </summary>
/// <param name="Variants">Numbers of the variants that the game plays, the lowest first.</param>
/// <param name="Gens">For each variant, which of its recordings was taken (<see cref="Choice.Gen"/>); 0: the recipe's.</param>
/// <param name="Shapes">For each variant, where the designer's knobs stand.</param>
/// <param name="Bus">The knobs of the bus that all sounds share; neutral for the interface's sounds.</param>
/// <param name="Volume">Loudness in percent of the recording's own.</param>
sealed record Decision(
    string Id, int[] Variants, int[] Gens, SoundShape.Knobs[] Shapes, SoundShape.Knobs Bus, int Volume, bool Loop)
{
    /// <summary>Names of the clips that the game gets. The variants that it plays are numbered anew from 1.</summary>
    [JsonIgnore] public IEnumerable<string> Clips => Variants.Select((_, i) => Studio.NameOf(Id, i + 1));
}
