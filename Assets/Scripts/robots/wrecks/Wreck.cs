namespace Tarnwel;

/// <summary>A broken robot, waiting to be repaired.</summary>
public partial class Wreck : Entity
{
    /// <summary>The tool in the wreck's hand.</summary>
    public enum Repair { None, Wrench, Welder }

    /// <summary>Where a miner's drill lies, and where the torch's nozzle is.</summary>
    public static readonly Vector2 DRILL_AT = new(6, 0), NOZZLE = new(-19.5f, 5.5f);
    public static readonly Color TORCH_GLOW = new(0.43f, 0.84f, 0.97f);

    /// <summary>The role of the robot that lies there.</summary>
    [Unbuilt] public Robot.Role Job => default;

    /// <summary>The robot itself, when it is known.</summary>
    public RobotSave Who { get; private set; }

    /// <summary>Grams of repair paid so far.</summary>
    [Unbuilt] public float Repaired => 0;

    /// <summary>Where it will lie once it is no longer thrown.</summary>
    [Unbuilt] public float RestX => 0;

    public static float HalfFor(Robot.Role job) => job == Robot.Role.Repairman ? 30 : 22;
    [Unbuilt] public static Sprite DrillSprite() => null;

    [Unbuilt] public void Init(float x, RobotParts.Part body, Repair tool) { }
    [Unbuilt] public void Remember(RobotSave robot) { }
    [Unbuilt] public void RestoreRepaired(float grams) { }

    /// <summary>Rises out of the ground.</summary>
    [Unbuilt] public void Emerge() { }
    [Unbuilt] public void Toss(float dx, float height, float g) { }
    [Unbuilt] public void Crumble() { }

    [Unbuilt] public override bool HasAntenna() => false;
    [Unbuilt] public override Vector2 AntennaFoot() => default;
    [Unbuilt] public override float AntennaLen() => 0;
    [Unbuilt] public override bool CanAccept() => false;
    [Unbuilt] public override float Charge(float amount) => 0;
    [Unbuilt] public override float Owed => 0;
}
