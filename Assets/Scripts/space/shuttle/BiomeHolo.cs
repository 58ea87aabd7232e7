namespace Tarnwel;

/// <summary>The hologram on which the players pick where to land.</summary>
public sealed partial class BiomeHolo
{
    /// <summary>The biome that the station hangs above.</summary>
    [Unbuilt] public static BiomeCard Above => Biomes.Current;
}
