namespace Tarnwel;

// What each role does with its tool.
public partial class Robot
{
    /// <summary>What a robot does for the base; a Citizen has no trade. The last three are the gardeners.</summary>
    public enum Role { Citizen, Builder, Gunner, Miner, Repairman, Planter, Waterer, Harvester }

    /// <summary>Frames per second of work: usual, welding and planting.</summary>
    const float WORK_FPS = 7, WELD_FPS = 4.5f, PLANT_FPS = 3.85f;

    /// <summary>
    /// Places where tools touch what they work on, in pixels from the place where the body sits, unless the fit book (UnitFit)
    /// has others for a unit. Of the old drawings only the drill uses its place here; their other tools have theirs in
    /// Robot.Points.cs.
    /// </summary>
    static readonly Vector2 DRILL_TIP = new(25, 6), WELD_TIP = new(19, 5), HAMMER_TIP = new(22.5f, 7.5f), SPOUT_TIP = new(26, 12);

    public bool Gardener => IsGardener(Job);
    static bool IsGardener(Role job) => job is Role.Planter or Role.Waterer or Role.Harvester;

    public static Rig.Tool ToolOf(Role job) => job switch
    {
        Role.Builder => Rig.Tool.Swing,
        Role.Repairman or Role.Planter => Rig.Tool.Circle,
        Role.Waterer => Rig.Tool.Hold,
        _ => Rig.Tool.Push,
    };

    /// <summary>Returns the frames per second of a role's work.</summary>
    public static float WorkFpsOf(Role job) => job switch
    {
        Role.Repairman => WELD_FPS,
        Role.Planter => PLANT_FPS,
        _ => WORK_FPS,
    };

    /// <summary>Whether a role works with a beam from the visor.</summary>
    public static bool UsesVisor(Role job) => job is Role.Builder or Role.Repairman;

    /// <summary>
    /// Whether a role's tool has a tip. With the old drawings, the unit designer can move only the drill's.
    /// </summary>
    public static bool HasToolPoint(Role job) => job is Role.Builder or Role.Miner or Role.Repairman or Role.Waterer;

    public static Vector2 ToolPointDefault(Role job) => job switch
    {
        Role.Builder => HAMMER_TIP,
        Role.Repairman => WELD_TIP,
        Role.Waterer => SPOUT_TIP,
        _ => DRILL_TIP,
    };

    public void SetRole(Role r)
    {
        DropJobs("новое ремесло");
        Job = r;
        hasTarget = false;
        if (r == Role.Gunner && World.I.Lives()) Side = World.I.WeakerSide();
        ApplyRoleVisual();
    }

    /// <summary>Name of the robot's kind in the statistics.</summary>
    public string StatsWho
    {
        get
        {
            string who = Job switch
            {
                Role.Builder => "builder",
                Role.Gunner => "gunner",
                Role.Miner => "miner",
                Role.Repairman => "repairman",
                Role.Planter => "planter",
                Role.Waterer => "waterer",
                Role.Harvester => "harvester",
                _ => "idle",
            };
            string weapon = body.Arm switch
            {
                RobotParts.Weapon.MachineGun => ",machine_gun",
                RobotParts.Weapon.Rockets => ",rockets",
                RobotParts.Weapon.Laser => ",laser",
                _ => "",
            };
            return (Squad.Lives() ? "squad," : "") + "robot_" + who + weapon;
        }
    }
}
