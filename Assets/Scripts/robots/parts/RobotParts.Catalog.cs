namespace Tarnwel;

public static partial class RobotParts
{
    [Lasting(Because.CATALOG)]
    public static readonly List<Part> WorkBodies =
    [
        new() { Title = "Строитель", Sheet = "body_worker_hammer", Job = Robot.Role.Builder, Mount = 15 },
        new() { Title = "Шахтёр", Sheet = "body_worker_drill", Job = Robot.Role.Miner, Mount = 15 },
        new() { Title = "Ремонтник", Sheet = "body_worker_welder", Job = Robot.Role.Repairman, Mount = 15 },
    ];

    [Lasting(Because.CATALOG)]
    public static readonly List<Part> GardenBodies =
    [
        new() { Title = "Лопата", Sheet = "body_garden_spade", Job = Robot.Role.Planter, Mount = 23 },
        new() { Title = "Лейка", Sheet = "body_garden_can", Job = Robot.Role.Waterer, Mount = 15 },
        new() { Title = "Щупальца", Sheet = "body_garden_tentacles", Job = Robot.Role.Harvester, Mount = 15 },
    ];

    [Lasting(Because.CATALOG)]
    public static readonly List<Part> WarBodies =
    [
        // The machine gun's burst, interval and damage set its damage per second; real bursts have at least that many shots, but
        // weaker ones. A laser's damage is per second.
        Armed("Пулемёт", "body_soldier_mg", Weapon.MachineGun, burst: 4, range: 110, interval: 1.1f, damage: 1),
        Armed("Ракеты", "body_soldier_rocket", Weapon.Rockets, burst: 1, range: 230, interval: 1.6f, damage: 6),
        Armed("Лазер", "body_soldier_laser", Weapon.Laser, burst: 1, range: 330, interval: 0, damage: 0.8f),
    ];

    [Lasting(Because.CATALOG)]
    public static readonly List<Part> WorkChassis =
    [
        // Title, sheet, mount, accel, turn, coast, stride, gait: see Part.
        // Wheels make half a turn per stride. Strides under 16 slide at full speed, as camera.stepFpsCap holds the frames back.
        Moving("Ноги", "chassis_biped", 19, 1.15f, 1.1f, 1.3f, 24, "legs"),
        Moving("Паук", "chassis_hexapod", 14, 1.3f, 1.25f, 1.45f, 16, "spider"),
        Moving("Гусеницы", "chassis_worker_tracks", 17, 0.8f, 0.7f, 0.9f, 16, TRACKS),
        Moving("Ховер", "chassis_worker_hover", 18, 1.1f, 0.75f, 0.3f, 0, "hover"),
        Moving("Колёса", "chassis_worker_wheels", 18, 0.75f, 0.4f, 0.45f, MathF.PI * 6, "wheels"),
    ];

    [Lasting(Because.CATALOG)]
    public static readonly List<Part> GardenChassis =
    [
        Moving("Ноги", "chassis_garden_legs", 20, 1.15f, 1.1f, 1.3f, 24, "legs"),
        Moving("Паучье", "chassis_garden_spider", 11, 1.35f, 1.3f, 1.5f, 16, "spider"),
        Moving("Гусеницы", "chassis_garden_tracks", 13, 0.8f, 0.7f, 0.9f, 16, TRACKS),
        Moving("Подушка", "chassis_garden_hover", 9, 1.1f, 0.75f, 0.3f, 0, "hover"),
        Moving("Колёсное", "chassis_garden_wheels", 10, 0.85f, 0.5f, 0.55f, MathF.PI * 5, "wheels"),
    ];

    [Lasting(Because.CATALOG)]
    public static readonly List<Part> WarChassis =
    [
        Moving("Ноги", "chassis_chicken", 21, 1, 1, 1, 24, "legs"),
        Moving("Паук", "chassis_soldier_spider", 14, 1, 1, 1, 16, "spider"),
        Moving("Гусеницы", "chassis_tracks", 16, 1, 1, 1, 16, TRACKS),
        Moving("Ховер", "chassis_jet", 18, 1, 1, 1, 0, "hover"),
        Moving("Колёса", "chassis_soldier_wheels", 17, 1, 1, 1, MathF.PI * 5, "wheels"),
    ];

    /// <summary>
    /// The heads in the order in which players are offered them. Their points: the lamp, the visor that builders and repairmen beam
    /// from, the tubes of a miner's darts (Salvo), and the row of pixels that glows in fear.
    /// </summary>
    [Lasting(Because.CATALOG)]
    public static readonly List<Head> Heads =
    [
        new()
        {
            Title = "Рабочий", Sheet = "head_worker", Bodies = WorkBodies, Chassis = WorkChassis,
            Lamp = new(-2, 14), Visor = new(7, 7), Salvo = new(-4, 13), Fear = new(-2, 5), FearW = 10,
        },
        new()
        {
            Title = "Военный", Sheet = "head_soldier", Job = Robot.Role.Gunner, Bodies = WarBodies, Chassis = WarChassis,
        },
        new()
        {
            Title = "Садовник", Sheet = "head_gardener", Bodies = GardenBodies, Chassis = GardenChassis,
            Lamp = new(-4, 14), Fear = new(-2, 5), FearW = 11,
        },
    ];

    static Part Armed(string title, string sheet, Weapon arm, int burst, float range, float interval, float damage) => new()
    {
        Title = title, Sheet = sheet, Job = Robot.Role.Gunner, Mount = 22,
        Arm = arm, Burst = burst, Range = range, Interval = interval, Damage = damage,
    };

    static Part Moving(
        string title, string sheet, int mount, float accel, float turn, float coast, float stride, string gait) => new()
    {
        Title = title, Sheet = sheet, Mount = mount,
        AccelK = accel, TurnK = turn, CoastK = coast, Stride = stride, Gait = gait,
    };
}
