namespace Tarnwel;

/// <summary>The turret yard's buttons.</summary>
public sealed partial class TurretYardPanel : Component
{
    [Unbuilt] public void Init(TurretYard yard) { }
}
