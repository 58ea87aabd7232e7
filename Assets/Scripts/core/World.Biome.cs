namespace Tarnwel;

/// <summary>Where the party is.</summary>
public sealed partial class World
{
    /// <summary>The number of this world's card in <see cref="Biomes.All"/>.</summary>
    [Party] public static int Biome = 1;
}
