namespace Tarnwel;

// Turrets, their orbs (the eyes that sit on them and fire), and the iron that turrets wait for.
public sealed partial class World
{
    public Turret TurretOf(int side) => Turrets.Find(turret => turret.Lives() && turret.Side == side);

    public TurretOrb MakeOrb(float x, Turret owner)
    {
        var orb = Under<TurretOrb>(Stage);
        orb.Init(x, owner);
        Orbs.Add(orb);
        return orb;
    }

    NextOrb NextOrb => field ??= new(this);

    /// <summary>Whether the next orb waits for a place where nobody looks.</summary>
    public bool orbWaiting => NextOrb.orbWaiting;

    /// <summary>Lays the next orb when the last one has taken its seat, except on a test stand.</summary>
    public void OrbSeated() => NextOrb.OrbSeated();

    /// <summary>Lays the next orb if a turret still lacks one.</summary>
    /// <param name="unseen">Whether to wait for a place where nobody looks.</param>
    /// <returns>False if an orb is due, but has no place and doesn't wait for one.</returns>
    public bool SpawnNextOrb(bool unseen) => NextOrb.SpawnNextOrb(unseen);

    /// <summary>Called after every load: lays the next orb unseen if one is due.</summary>
    internal void ResumeOrb() => NextOrb.ResumeOrb();

    IronQueue IronQueue => field ??= new();
    public void RequestIron(Turret t) => IronQueue.RequestIron(t);

    /// <summary>Whether a turret waits for iron from the drone.</summary>
    public bool HasIronRequest => IronQueue.HasIronRequest;

    /// <summary>Returns the turret that has waited longest for iron, and strikes it off the queue; null if none waits.</summary>
    public Turret TakeIronRequest() => IronQueue.TakeIronRequest();
}
