using System.Text.Json.Serialization;

namespace Tarnwel.Sound.Output;

/// <summary>A sound whose clips are not to be as its recipes make them.</summary>
/// <param name="Variants">Those that the game plays, from the lowest number on.</param>
/// <param name="Gens">Which recording of each they are.</param>
/// <param name="Shapes">The knobs of each.</param>
/// <param name="Volume">In percent.</param>
sealed record Decision(string Id, int[] Variants, int[] Gens, SoundShape.Knobs[] Shapes, SoundShape.Knobs Bus, int Volume, bool Loop)
{
    [JsonIgnore] public IEnumerable<string> Clips => Variants.Select((_, i) => Studio.NameOf(Id, i + 1));
}
