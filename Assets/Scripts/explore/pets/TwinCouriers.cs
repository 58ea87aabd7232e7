namespace Tarnwel;

/// <summary>Two small couriers that carry a freed pet to the lab.</summary>
public sealed partial class TwinCouriers : Entity
{
    [Unbuilt] public static TwinCouriers Spawn(World w, IPetTrap trap) => null;
}
