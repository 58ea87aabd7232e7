namespace Tarnwel;

/// <summary>The heart of the base: a tree that grows under a glass dome and in the end sets the world's oxygen free.</summary>
public sealed partial class TreeCore : Component
{
    public enum Stage
    {
        Ruined,
        Fixing,
        NeedPlanter,
        Planting,
        NeedDome,
        Building,
        NeedWater,
        Watering,
        NeedHarvest,
        Harvesting,
        Growing,
        Opening,
        Open,
        Uprooting,
    }
}
