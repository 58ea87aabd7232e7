namespace Tarnwel;

/// <summary>The heads, bodies and chassis that robots are put together from.</summary>
public static partial class RobotParts
{
    public const string DEFAULT_HEAD = "head_worker";
    const string TRACKS = "tracks";

    /// <summary>Old names of sheets in saved parties, and their names today.</summary>
    [Lasting(Because.CATALOG)]
    static readonly Dictionary<string, string> Renamed = new() { ["chassis_hero_wheels"] = "chassis_worker_wheels" };

    public static Head WorkerHead => Heads[0];
    public static Head SoldierHead => Heads[1];
    public static Head GardenerHead => Heads[2];

    /// <summary>The usual body of a gunner, with a machine gun.</summary>
    public static Part WarBody => WarBodies[0];

    /// <summary>The usual chassis of a gunner: the first on tracks.</summary>
    public static Part WarChassis0 => WarChassis.First(part => part.Gait == TRACKS);
    public static Part DefaultBody => BodyFor(Robot.Role.Miner);
    public static Part DefaultChassis => WorkChassis[0];

    /// <summary>Returns the robot's role: the body's, or the head's if the body has none (Citizen).</summary>
    public static Robot.Role JobOf(Head head, Part body) => body.Job != Robot.Role.Citizen ? body.Job : head.Job;

    public static Part BodyFor(Robot.Role role) => WorkBodies.FirstOrDefault(part => part.Job == role) ?? WorkBodies[0];
    public static Part GardenBodyFor(Robot.Role role) => GardenBodies.FirstOrDefault(part => part.Job == role) ?? GardenBodies[0];

    /// <summary>Returns the name that a sheet has today.</summary>
    public static string Current(string sheet) => sheet != null && Renamed.TryGetValue(sheet, out string now) ? now : sheet;

    /// <summary>
    /// Returns the gait of the chassis with this sheet, by the name in <see cref="Part"/> or by that of the new drawing that is
    /// shown in its place; null for an unknown sheet.
    /// </summary>
    public static string GaitOf(string sheet) => WorkChassis.Concat(GardenChassis).Concat(WarChassis)
        .FirstOrDefault(part => part.Sheet == sheet || RobotLook.Sheet(part.Sheet) == sheet)?.Gait;
}
