namespace Tarnwel;

/// <summary>The test stand where a part is fitted into the turret's printer.</summary>
public sealed partial class TurretFit : Component, IStand
{
    [Unbuilt] public bool IsOpen { get; private set; }

    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Open() { }
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Tick(float dt) { }
}
