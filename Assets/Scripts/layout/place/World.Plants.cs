namespace Tarnwel;

// New acid plants grow at every dawn until there are enough; cocoons hang around living caves.
public sealed partial class World
{
    public AcidPlant MakeAcidPlant(float x, int variant)
    {
        var plant = Under<AcidPlant>(Stage);
        plant.Init(x, variant);
        ReserveKey(plant);
        return plant;
    }
}
