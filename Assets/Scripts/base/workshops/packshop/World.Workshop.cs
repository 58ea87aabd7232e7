namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The biome's backpack workshop, or none.</summary>
    public PackWorkshop Workshop;
}
