namespace Tarnwel;

// Ore, crystal, iron heaps and plants.
public sealed partial class World
{
    /// <summary>The sol on which the wind brings the next heap.</summary>
    public int WindPileDue;

    /// <summary>A new player's iron beside the factory, or none.</summary>
    [Unbuilt] public OreNode FactoryOre => null;

    /// <summary>This world's heaps that grow again are laid.</summary>
    public bool renewPlaced;

    [Unbuilt] public OreNode MakeOreNode(float x, int variant) => null;
    [Unbuilt] public int OreVariant(float x) => 0;
    [Unbuilt] public float ForestOreX() => float.NaN;

    /// <summary>The first ore and the first crystal of a new player.</summary>
    [Unbuilt] public void PlaceNovices() { }
    public Rock StarterRock => Rocks.Find(static rock => rock.Lives() && rock.Starter);

    /// <summary>So many between each two caves.</summary>
    [Unbuilt] public void PlaceOrePerConst(int per) { }
    [Unbuilt] public void PlaceRocksPerConst(int per) { }

    [Unbuilt] public IronPile MakeIronPile(float x, IronPile.Kind kind) => null;
    [Unbuilt] public void PlaceRenewPiles() { }
    [Unbuilt] public void PlaceIronPiles() { }

    /// <summary>The place behind a cave where iron grows again.</summary>
    [Unbuilt] public float RenewPileSpot(int side, int k, Func<float, bool> ok = null) => float.NaN;
    [Unbuilt] public bool HasRenewPile(int side, int k) => false;

    /// <summary>The wind brings a heap; it may have to come where nobody looks.</summary>
    [Unbuilt] public bool PlaceWindPile(bool unseen) => false;
    [Unbuilt] public float WindPileSpot(int side, Func<float, bool> ok = null) => float.NaN;
    [Unbuilt] public bool WindPileStands() => false;
    [Unbuilt] public void NoteIronPileDug(IronPile pile) { }
    [Unbuilt] public void IronPileDemo() { }
    [Unbuilt] public void WindPileDemo() { }

    [Unbuilt] public AcidPlant MakeAcidPlant(float x, int variant) => null;
    [Unbuilt] public float AcidPlantSpot(bool unseen, List<(float lo, float hi)> busy) => float.NaN;
    [Unbuilt] public void GrowAcidPlants(bool atStart) { }
    [Unbuilt] public void GrowCocoons(bool atStart) { }

    /// <summary>Makes a satellite that holds the more, the farther out it fell.</summary>
    [Unbuilt] public void PlaceSatellite(float x) { }
}
