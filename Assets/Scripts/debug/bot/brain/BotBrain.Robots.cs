namespace Tarnwel;

// Counts the robots that there are, and those that the bot still has to buy. Its roster tells how many it wants of each role, and
// from which sol on. A "surplus" here is what is wanted on top of the roster, not what there is too much of.
public sealed partial class BotBrain
{
    /// <summary>Number of gunners that must be left at home before the bot sends a squad out.</summary>
    const int HOME_GUARD = 6;

    /// <summary>Additional gunners that are wanted before and during a blood night or an eclipse.</summary>
    const int RED_GUARD = 4;

    /// <summary>Additional robots that are wanted while a workshop still has to make its part of the rocket.</summary>
    const int WORKSHOP_CREW = 2;

    static IEnumerable<Robot> Robots => W.Robots.Where(r => r.Lives());
    static int SquadSize => Maths.RoundInt(GameConfig.I.warlord.squad);

    /// <summary>Number of robots of a role that no creature or building holds. Gunners in a squad count too.</summary>
    static int FreeRobots(Robot.Role role) => Robots.Count(r => r.Job == role && !r.Grabbed);

    /// <summary>Number of gunners that are in no squad and that no creature or building holds.</summary>
    static int FreeGunners() => Robots.Count(r => IsGuard(r) && !r.Grabbed);
    static int GunnersOnSide(int side) => Robots.Count(r => IsGuard(r) && (r.X - HomeX) * side > 0);

    /// <summary>Whether a robot is a gunner without a squad.</summary>
    static bool IsGuard(Robot r) => r.Job == Robot.Role.Gunner && !r.Squad.Lives();

    /// <summary>Returns the warlord who leads a squad of gunners at present; null if none does.</summary>
    static Warlord SquadOut() => Robots.FirstOrDefault(r => r.Squad.Lives())?.Squad;

    /// <summary>Returns world x of the squad's robot that is nearest to the base; the warlord's own x without robots.</summary>
    static float SquadRear(Warlord warlord) => Robots.Where(r => r.Squad == warlord).MinBy(r => FromHome(r.X))?.X ?? warlord.X;

    /// <summary>Returns how many robots of a role the roster asks for by today.</summary>
    int RosterWant(Robot.Role role) =>
        roster.Where(line => line.Job == role && line.From <= W.Day).Select(line => line.Count).DefaultIfEmpty().Max();

    /// <summary>Returns how many robots are lacking of the role that lacks most; 0, and gunners as the role, if none are.</summary>
    int RobotsLacking(out Robot.Role job)
    {
        int most = 0;
        job = Robot.Role.Gunner;
        foreach (var line in roster)
        {
            if (W.Day < line.From || JobLocked(line.Job)) continue;
            int lacking = line.Count + FactorySurplus(line.Job) + WarSurplus(line.Job) - FreeRobots(line.Job);
            if (lacking > most) (most, job) = (lacking, line.Job);
        }
        return most;
    }

    /// <summary>Number of robots of a role that a workshop still needs for its part of the rocket, in addition to the roster.</summary>
    static int FactorySurplus(Robot.Role role)
    {
        bool waits = role switch
        {
            Robot.Role.Repairman => W.RocketCarousel.Lives() && !CabinMade,
            Robot.Role.Miner => W.RocketSmelter.Lives() && !EngineMade,
            Robot.Role.Builder => W.RocketHive.Lives() && !FairingMade,
            _ => false,
        };
        return waits && W.Day > 1 ? WORKSHOP_CREW : 0;
    }

    /// <summary>Number of robots of a role that are wanted for blood nights and for squads, in addition to the roster.</summary>
    static int WarSurplus(Robot.Role role) =>
        role != Robot.Role.Gunner ? 0 : (RedSoon ? RED_GUARD : 0) + (Warlord.All.Count > 0 ? WarSurplusCaves() : 0);

    /// <summary>Number of gunners that are wanted for a squad; 0 when no cave is left to attack.</summary>
    static int WarSurplusCaves() => W.Caves.Exists(cave => cave.Lives() && cave.Alive) ? SquadSize : 0;

    /// <summary>Whether some body turns this head into a robot of a role. The factory may still keep the head locked.</summary>
    static bool HeadHas(RobotParts.Head head, Robot.Role job) => head.Bodies.Any(body => RobotParts.JobOf(head, body) == job);

    /// <summary>Whether the factory can make a robot of a role with this head now.</summary>
    static bool HeadOpen(RobotParts.Head head, Robot.Role job) => HeadHas(head, job) && !FactoryShop.Locked(head);
    static bool JobLocked(Robot.Role job) => !RobotParts.Heads.Exists(head => HeadOpen(head, job));
}
