namespace Tarnwel;

/// <summary>Which world is to be laid out next.</summary>
public sealed partial class LayoutScreen
{
    /// <summary>The seed of this layout: the stand's own, or the one from the launch keys, or a new one.</summary>
    [Unbuilt] public static int TakeSeed(int fromArgs) => fromArgs;

    /// <summary>Begins with the biome and the visit that the launch keys gave.</summary>
    [Unbuilt] public static void SeedPick(int biome, int visit, bool given) { }
    [Unbuilt] public static int PickBiome => 1;
    [Unbuilt] public static int PickVisit => 1;

    /// <summary>As if the titan's code had been found.</summary>
    [Unbuilt] public static bool PickCode => false;
    [Unbuilt] public static bool TutorialPick => false;
}
