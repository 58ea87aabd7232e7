namespace Tarnwel;

/// <summary>The fitting stand's buttons.</summary>
public sealed partial class TurretFitPanel : Component
{
    [Unbuilt] public void Init(TurretFit fit) { }
}
