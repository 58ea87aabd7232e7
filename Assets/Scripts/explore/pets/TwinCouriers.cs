namespace Tarnwel;

/// <summary>Two small couriers that carry a freed pet to the lab.</summary>
[NotSaved("курьеры: уехал ли с ними питомец, пишет его ловушка (DuneTrap.Capture)")]
public sealed partial class TwinCouriers : Entity
{
    [Unbuilt] public static TwinCouriers Spawn(World w, IPetTrap trap) => null;
}
