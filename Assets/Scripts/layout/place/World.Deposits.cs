namespace Tarnwel;

// Makes deposits of ore and crystal. DepositPlaces and NoviceDeposits choose where they stand.
public sealed partial class World
{
    /// <summary>Pixels between two places that are tried.</summary>
    internal const float DEPOSIT_STEP = 8;

    /// <summary>Pixels within which two deposits of ore count as neighbours.</summary>
    const float PAIR_REACH_ORE = 64;

    /// <summary>The iron that a new base has beside its factory; null in a biome from a save.</summary>
    public OreNode FactoryOre { get; internal set; }

    /// <summary>The crystal beside a new base; null once it is used up.</summary>
    public Rock StarterRock => Rocks.Find(static rock => rock.Lives() && rock.Starter);

    public OreNode MakeOreNode(float x, int variant)
    {
        var ore = Under<OreNode>(Stage);
        ore.Init(x, variant);
        OreNodes.Add(ore);
        return ore;
    }

    public Rock MakeRock(float x)
    {
        var rock = Under<Rock>(Stage);
        rock.Init(x);
        Rocks.Add(rock);
        return rock;
    }

    /// <summary>Picks a look for ore at x, but never that of its neighbour.</summary>
    public int OreVariant(float x)
    {
        OreNode nearest = null;
        float least = PAIR_REACH_ORE;
        foreach (var ore in OreNodes)
            if (ore.Lives() && Math.Abs(ore.X - x) < least) (nearest, least) = (ore, Math.Abs(ore.X - x));
        return nearest == null ? SharedRandom.Range(0, OreNode.VARIANTS) : (nearest.Variant + 1) % OreNode.VARIANTS;
    }

    /// <summary>Pixels from a cave to the outer edge of the farthest place for a cocoon.</summary>
    internal static float CocoonRing => CocoonNear + COCOON_HALF;
}
