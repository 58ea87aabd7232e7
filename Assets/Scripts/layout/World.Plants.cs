/*
 * Stubs for growing acid plants and cocoons; they place nothing yet.
 */
namespace Tarnwel;

// Acid plants and cocoons.
public sealed partial class World
{
    [Unbuilt] public AcidPlant MakeAcidPlant(float x, int variant) => null;
    /// <summary>
    /// Returns NaN, which equals nothing, itself included: test with float.IsNaN.
    /// </summary>
    [Unbuilt] public float AcidPlantSpot(bool unseen, List<(float lo, float hi)> busy) => float.NaN;
    [Unbuilt] public void GrowAcidPlants(bool atStart) { }
    [Unbuilt] public void GrowCocoons(bool atStart) { }
}
