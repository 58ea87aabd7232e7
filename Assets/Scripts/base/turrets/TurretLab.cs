namespace Tarnwel;

/// <summary>A buried laboratory that holds a part for a turret's printer.</summary>
public sealed partial class TurretLab : Entity
{
    public enum Phase { Buried, Clearing, Clear }

    public const float HALF = 52;

    [Unbuilt] public Phase State { get; private set; }

    /// <summary>Which of its two looks it has, 1 or 2.</summary>
    [Unbuilt] public int Kind { get; private set; }
    [Unbuilt] public Turret Owner { get; private set; }

    /// <summary>None once it is taken away.</summary>
    [Unbuilt] public TurretPart Part { get; private set; }

    [Unbuilt] public void Init(float x, int kind, Turret owner) => X = x;

    /// <summary>A beacon has landed on it.</summary>
    [Unbuilt] public bool Tagged => true;
    [Unbuilt] public void PlantBeacon(Protagonist by = null) { }
    [Unbuilt] public bool NeedsClear => false;
    public Robot Fixer => Robot.HolderOf(Robot.Claim.Lab, this);
    [Unbuilt] public Vector2 DigAim => default;

    /// <summary>A robot's frame of work; true when it is done.</summary>
    [Unbuilt] public bool Clear(float dt) => false;
    [Unbuilt] public void DebugClear() { }

    [Unbuilt] public TurretLabSave Capture() => new();
    [Unbuilt] public void Restore(TurretLabSave s) { }
}
