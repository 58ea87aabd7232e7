namespace Tarnwel;

// Acid plants, cocoons and what falls from the sky.
public sealed partial class World
{
    [Unbuilt] public AcidPlant MakeAcidPlant(float x, int variant) => null;
    [Unbuilt] public float AcidPlantSpot(bool unseen, List<(float lo, float hi)> busy) => float.NaN;
    [Unbuilt] public void GrowAcidPlants(bool atStart) { }
    [Unbuilt] public void GrowCocoons(bool atStart) { }

    /// <summary>Makes a satellite that holds the more, the farther out it fell.</summary>
    [Unbuilt] public void PlaceSatellite(float x) { }
}
