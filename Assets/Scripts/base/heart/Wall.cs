namespace Tarnwel;

/// <summary>A place for a wall: empty, being built, standing in one of three tiers, or in ruins.</summary>
public sealed partial class Wall : Entity
{
    public const float HALF_W = 12;

    /// <summary>−1 left of the base, 1 right of it.</summary>
    public int Side = 1;

    /// <summary>Its place in the row of its side, from the base outwards.</summary>
    public int Slot;

    /// <summary>The tier that stands, 0 for none.</summary>
    public int Level;

    /// <summary>The next tier is ordered.</summary>
    public bool Pending;

    /// <summary>Grams paid for the next tier.</summary>
    public float Paid;
    public float Hp;
    public float Progress;

    /// <summary>The tier whose rubble lies here.</summary>
    public int Ruin;

    [Unbuilt] public static float Cost(int level) => 0;
    [Unbuilt] public static float MaxHp(int level) => 0;

    /// <summary>Stops creatures.</summary>
    [Unbuilt] public bool Solid => false;
    [Unbuilt] public bool Damaged => false;
    [Unbuilt] public bool Ruined => false;

    /// <summary>The place can be used: no lair lies between it and the base.</summary>
    [Unbuilt] public bool Open => false;
    [Unbuilt] public bool IsActive => false;
    [Unbuilt] public float TopY => 0;

    [Unbuilt] public void Init(int side, int slot, float x) => (Side, Slot, X) = (side, slot, x);

    /// <summary>Orders the next tier; false when there is none or one is ordered already.</summary>
    [Unbuilt] public bool Order() => false;

    /// <summary>One builder's frame of work; true when the tier is finished.</summary>
    [Unbuilt] public bool Build(float delta) => false;

    /// <summary>True when it is whole.</summary>
    [Unbuilt] public bool Repair(float delta) => false;
    public Crew Builders => Robot.CrewOf(Robot.Claim.WallBuild, this, 2);
    [Unbuilt] public bool BuilderAtWork => false;
    public Robot Repairer => Robot.HolderOf(Robot.Claim.WallRepair, this);
    [Unbuilt] public void ReleaseCrew() { }

    [Unbuilt] public void Damage(float n) { }

    /// <summary>A scratch that can be heard.</summary>
    [Unbuilt] public void Claw(float n) { }

    [Unbuilt] public WallSave Capture() => new();
    [Unbuilt] public void Restore(WallSave s) { }
}
