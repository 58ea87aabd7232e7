namespace Tarnwel;

// The biome that the party is in: a landscape with its own creatures and weather.
public sealed partial class World
{
    /// <summary>Number of this world's biome, from 1: the <see cref="BiomeCard.Number"/> on its card.</summary>
    [Party] public static int Biome = 1;

    /// <summary>This biome's place in the order in which the party first came to its biomes, from 1.</summary>
    [Party] public static int BiomeVisit = 1;
}
