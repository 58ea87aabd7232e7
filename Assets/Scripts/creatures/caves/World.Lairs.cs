namespace Tarnwel;

// Where creatures are at home. Distances are from the middle of the map.
public sealed partial class World
{
    /// <summary>Pixels from the middle to the lairs of the garden, a test stand.</summary>
    const float GARDEN_LAIR = 590;

    /// <summary>Pixels up to which two places count as one.</summary>
    internal const float SAME_SPOT = 1;

    /// <summary>All caves and their ruins. Some objects may be gone.</summary>
    public readonly List<Cave> Caves = [];

    /// <summary>True on these four test stands; false on all others, such as the parade.</summary>
    public bool OnStand => PolygonOpen || GardenOpen || TurretYardOpen || SandboxOpen;

    /// <summary>Distance of the farthest living cave that stands between a place and the base; NaN if there is none.</summary>
    public float DenBehind(float x)
    {
        float den = float.NaN;
        foreach (var cave in Caves)
        {
            if (!cave.Lives() || !cave.Alive || SideOf(cave.X) != SideOf(x)) continue;
            float d = Math.Abs(cave.X);
            if (d < Math.Abs(x) && (float.IsNaN(den) || d > den)) den = d;
        }
        return den;
    }

    /// <summary>Like DenBehind, but NaN on a test stand.</summary>
    public float RearDen(float x) => OnStand ? float.NaN : DenBehind(x);

    /// <summary>
    /// Whether creatures come from a side: from a living cave or, on the boss's side, from his den or the end of the map.
    /// </summary>
    public bool HasLair(int side) => !float.IsNaN(FrontCave(side));

    /// <summary>Whether the creatures of a side have no lair left to flee to.</summary>
    public bool Homeless(int side) => !OnStand && !HasLair(side);

    /// <summary>World x of the nearest place from which a side's creatures come; NaN if none do.</summary>
    public float LairX(int side) => side * (GardenOpen ? GARDEN_LAIR : FrontCave(side));

    /// <summary>Returns the cave or ruin of a side at this distance from the middle; null if there is none.</summary>
    internal Cave CaveOf(int side, float at)
    {
        foreach (var cave in Caves)
            if (cave.Lives() && SideOf(cave.X) == side && Math.Abs(Math.Abs(cave.X) - at) <= SAME_SPOT) return cave;
        return null;
    }
}
