namespace Tarnwel;

public partial class World
{
    /// <summary>The seat whose hero would beam to this thing, −1 for none.</summary>
    [Unbuilt] public int BeamChooser(Entity e) => -1;
    [Unbuilt] public bool BeamHeldBy(Entity e) => false;
}
