namespace Tarnwel;

/// <summary>
/// The heart of the base: a tree that grows under a glass dome and in the end sets the world's oxygen free.
/// </summary>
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

    public const int TOP_LEVEL = 5;

    [Unbuilt] public Stage At { get; private set; }
    [Unbuilt] public int Level { get; private set; }
    [Unbuilt] public Plinth Plinth { get; private set; }

    /// <summary>The place of its plinth.</summary>
    [Unbuilt] public float X => 0;

    /// <summary>Grams in the tree's store.</summary>
    public float Energy;
    [Unbuilt] public int Capacity => 0;

    /// <summary>How far it has grown after the release, 0 to 1.</summary>
    public float freeGrow;

    /// <summary>The middle of its crown, and how far leaves reach from there.</summary>
    [Unbuilt] public Vector2 CrownAt => default;
    [Unbuilt] public Vector2 CrownSpread => default;

    [Unbuilt] public bool Planted => false;

    /// <summary>The dome is gone for good.</summary>
    [Unbuilt] public bool Freed => false;

    /// <summary>The day after it has grown a level, animals come to look.</summary>
    [Unbuilt] public bool CallsHerd => false;

    /// <summary>How dry it is, 0 to 1.</summary>
    [Unbuilt] public float Wither { get; private set; }

    [Unbuilt] public Weed Weed { get; private set; }
    [Unbuilt] public bool WeedAlive => false;

    [Unbuilt] public void Init(float x) { }
    [Unbuilt] public TreeSave Capture() => new();
    [Unbuilt] public void Restore(TreeSave s) { }
}
