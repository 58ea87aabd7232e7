namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The biome's backpack workshop; null if it has none.</summary>
    public PackWorkshop Workshop;
}
