namespace Tarnwel;

/// <summary>The eye that sits on a turret and fires. It lies buried somewhere and follows the hero home.</summary>
public sealed partial class TurretOrb : Entity
{
    public enum Phase { Buried, Digging, Dug, Rising, Escort, Home, Seating, Seated, Thrown, Wrecked, Lifting }

    [Unbuilt] public Phase State { get; private set; }
    [Unbuilt] public Turret Owner { get; private set; }
    [Unbuilt] public float Hp { get; private set; }
    [Unbuilt] public static float MaxHp => 0;

    /// <summary>Cracked: it sits there and can't fire.</summary>
    [Unbuilt] public bool Broken { get; private set; }

    [Unbuilt] public void Init(float x, Turret owner) => X = x;

    /// <summary>Still out where it was found.</summary>
    [Unbuilt] public bool Afield => false;
    [Unbuilt] public bool Airborne => false;
    [Unbuilt] public bool Seated => false;
    [Unbuilt] public bool Dying => false;

    /// <summary>What is thrown at it aims there.</summary>
    [Unbuilt] public Vector2 Middle => default;

    /// <summary>No hero brings a landed beacon; without a thrower the world's hero throws it.</summary>
    [Unbuilt] public void PlantBeacon(bool landed = false, Protagonist by = null) { }
    [Unbuilt] public bool NeedsDig => false;
    [Unbuilt] public float DugK => 0;
    public Robot Digger => Robot.HolderOf(Robot.Claim.OrbDig, this);
    [Unbuilt] public Vector2 DigAim => default;

    /// <summary>A robot's frame of work; true when it is done.</summary>
    [Unbuilt] public bool Dig(float dt) => false;

    [Unbuilt] public bool NeedsFix => false;
    public Robot Fixer => Robot.HolderOf(Robot.Claim.OrbFix, this);
    [Unbuilt] public bool Fix(float dt) => false;

    /// <summary>How often gliders have pecked it.</summary>
    [Unbuilt] public int Pecks { get; private set; }
    [Unbuilt] public void Pecked(Vector2 at, float dmg) { }
    [Unbuilt] public void Hit(float dmg) { }

    [Unbuilt] public TurretOrbSave Capture() => new();
    [Unbuilt] public void Restore(TurretOrbSave s) { }

    [Unbuilt] public void DebugOrder() { }
    [Unbuilt] public void DebugDug() { }
    [Unbuilt] public void DebugSeat() { }
    [Unbuilt] public string Report() => "";
}
