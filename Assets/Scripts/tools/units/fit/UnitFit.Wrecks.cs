/*
 * Offers the wrecks as a single kit with one axis, whose options are the rows of REMAINS. Make
 * turns the picked row into a Shape, and Spawn puts that wreck into the world; both go by the
 * row's Arm to tell crawling wrecks from still ones. Head stays empty, so Shape.Whole is true.
 */
namespace Tarnwel;

// What is left of robots. They have no joints.
public static partial class UnitFit
{
    /// <param name="Arm">Weapon of a gunner's wreck, which still crawls; None for the others, which lie still.</param>
    readonly record struct Remains(string Title, string Sheet, RobotParts.Weapon Arm, Robot.Role Job);

    /// <summary>
    /// Titles and Pick both use this array, so a row's place is its option's index. Job matters
    /// only in rows whose Arm is None.
    /// </summary>
    static readonly Remains[] REMAINS =
    [
        new("Ракетчик",   "crawler_rocket", RobotParts.Weapon.Rockets,    Robot.Role.Gunner),
        new("Пулемётчик", "crawler_mg",     RobotParts.Weapon.MachineGun, Robot.Role.Gunner),
        new("Лазерщик",   "crawler_laser",  RobotParts.Weapon.Laser,      Robot.Role.Gunner),
        new("Строитель",  "wreck_builder",  RobotParts.Weapon.None,       Robot.Role.Builder),
        new("Шахтёр",     "wreck_miner",    RobotParts.Weapon.None,       Robot.Role.Miner),
        new("Ремонтник",  "wreck_repair",   RobotParts.Weapon.None,       Robot.Role.Repairman),
    ];

    static void BuildWrecks()
    {
        var kit = AddKit(MACHINES, "Обломки");
        var axis = kit.Body = kit.Add("Обломок", REMAINS.Select(static wreck => wreck.Title));
        kit.Make = () => WreckShape(axis.Pick(REMAINS));
        kit.Spawn = x =>
        {
            var (_, _, arm, job) = axis.Pick(REMAINS);
            if (arm != RobotParts.Weapon.None) World.I.Alive()?.ForgeCrawler(x, arm);
            else World.I.Alive()?.ForgeWreck(x, job);
        };
    }

    static Shape WreckShape(Remains wreck)
    {
        bool crawls = wreck.Arm != RobotParts.Weapon.None;
        if (crawls) return new() { Chassis = wreck.Sheet, Fps = 1, Aura = wreck.Sheet, AuraWeapon = wreck.Arm };
        // The miner's row gives Drill true and Torch false, the repairman's the reverse, the
        // builder's neither.
        return new()
        {
            Chassis = wreck.Sheet, Fps = Wreck.FLICKER_FPS, Flicker = true,
            Torch = wreck.Job == Robot.Role.Repairman, Drill = wreck.Job == Robot.Role.Miner,
        };
    }
}
