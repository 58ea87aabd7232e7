namespace Tarnwel;

/// <summary>The backpack stand's buttons.</summary>
public sealed partial class PackStandPanel : Component
{
    [Unbuilt] public void Init(PackStand stand) { }
}
