namespace Tarnwel;

/// <summary>
/// A turret: found as a heap, dug out as a printer that lacks a part, and raised tier by tier. It walks with the outermost
/// wall.
/// </summary>
public sealed partial class Turret : Entity
{
    public enum Phase { Heap, Opening, Idle, Printing, Ready, Folding, Driving, Unfolding, Digging, Sealed }

    [Unbuilt] public Phase State { get; private set; }

    /// <summary>−1 left of the base, 1 right of it.</summary>
    [Unbuilt] public int Side { get; private set; }
    [Unbuilt] public int Tiers { get; private set; }

    /// <summary>The eye that sits on it.</summary>
    [Unbuilt] public TurretOrb Orb { get; private set; }

    /// <summary>Stays where a stand puts it.</summary>
    public bool Rooted;

    [Unbuilt] public void Init(float x, int side) => X = x;

    /// <summary>It can shoot.</summary>
    [Unbuilt] public bool Armed => false;
    [Unbuilt] public bool MastDone => false;

    /// <summary>A beacon has landed on the heap.</summary>
    [Unbuilt] public bool Tagged => true;
    [Unbuilt] public bool NeedsDig => false;
    [Unbuilt] public float DugK => 0;
    public Robot Fixer => Robot.HolderOf(Robot.Claim.Heap, this);
    [Unbuilt] public Vector2 DigAim => default;

    /// <summary>A robot's frame of work; true when it is done.</summary>
    [Unbuilt] public bool Dig(float dt) => false;

    /// <summary>The drone that brings it something.</summary>
    public Drone Courier;

    [Unbuilt] public bool WantsPart => false;

    /// <summary>Takes the part that the drone let fall from there.</summary>
    [Unbuilt] public void TakePart(Vector2 at, Vector2 from) { }

    [Unbuilt] public bool WantsIron => false;
    [Unbuilt] public float IronDropY => 0;
    [Unbuilt] public void TakeIron() { }

    [Unbuilt] public void TakeOrb(TurretOrb orb) { }
    [Unbuilt] public void LoseOrb() { }

    [Unbuilt] public TurretSave Capture() => new();
    [Unbuilt] public void Restore(TurretSave s) { }
}
