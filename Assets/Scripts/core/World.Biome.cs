namespace Tarnwel;

// The biome that the party is in: a landscape with its own creatures and weather.
public sealed partial class World
{
    /// <summary>Number of this world's biome, from 1: the <see cref="BiomeCard.Number"/> on its card.</summary>
    [Party] public static int Biome = 1;

    /// <summary>Which biome of the party's journey this one is, from 1.</summary>
    [Party] public static int BiomeVisit = 1;
}
