namespace Tarnwel;

public sealed partial class World
{
    [Unbuilt] public Turret TurretOf(int side) => null;
    /// <summary>The next eye waits for its hour.</summary>
    public bool orbWaiting;

    [Unbuilt] public TurretOrb MakeOrb(float x, Turret owner) => null;

    /// <summary>Asks for the next eye once the last one has its turret. It may have to come where nobody looks.</summary>
    [Unbuilt] public bool SpawnNextOrb(bool unseen) => false;
    [Unbuilt] public bool LayNextOrb(bool unseen) => false;
    [Unbuilt] public void WaitOrb() { }
    [Unbuilt] public void ResumeOrb() { }
    [Unbuilt] public void OrbSeated(TurretOrb orb) { }

    /// <summary>Turrets that wait for iron, the first one first.</summary>
    [Unbuilt] public void RequestIron(Turret t) { }
    [Unbuilt] public bool HasIronRequest => false;
    [Unbuilt] public Turret TakeIronRequest() => null;
}
