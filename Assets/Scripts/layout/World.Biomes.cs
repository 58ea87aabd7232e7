namespace Tarnwel;

// Which biome the map is dressed as.
public sealed partial class World
{
    /// <summary>Chooses the biome of the world that wakes.</summary>
    [Unbuilt] public static void SetupBiome() { }

    /// <summary>Dresses a test stand as another biome.</summary>
    [Unbuilt] public void ShowBiome(int number) { }
    [Unbuilt] public void ReskinGround() { }

    /// <summary>Tries another sheet for the ground, none for the biome's own.</summary>
    [Unbuilt] public void TryGround(string sheet) { }
}
