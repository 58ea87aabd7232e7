/*
 * Builds the inspector's section of robots: a heading with a coloured count for each trade and,
 * while the section is unfolded, a row for each robot that leads to it. RobotList gathers the
 * living robots into a shared scratch list, sorts it and has RobotCounts make the heading from it.
 * JobInk colours both the rows and the counts.
 */
namespace Tarnwel;

// The list of robots, sorted by trade.
public static partial class Inspector
{
    /// <summary>Order in which trades are listed. Robots without a trade come last.</summary>
    [Lasting(Because.CATALOG)] static readonly Robot.Role[] ORDER_OF_JOBS =
    [
        Robot.Role.Builder, Robot.Role.Repairman, Robot.Role.Miner, Robot.Role.Planter, Robot.Role.Waterer, Robot.Role.Harvester,
        Robot.Role.Gunner, Robot.Role.Citizen,
    ];

    [Lasting(Because.SCRATCH)] static readonly List<Robot> robotList = [];

    static readonly Comparison<Robot> BY_JOB =
        (a, b) => a.Job == b.Job ? a.X.CompareTo(b.X) : JobOrder(a.Job).CompareTo(JobOrder(b.Job));

    /// <summary>
    /// Gives -1 for a role missing from ORDER_OF_JOBS, which would sort it before the builders, so
    /// a new role has to be added there.
    /// </summary>
    static int JobOrder(Robot.Role job) => Array.IndexOf(ORDER_OF_JOBS, job);

    static Color JobInk(Robot.Role job) => job switch
    {
        Robot.Role.Citizen => LINK,
        Robot.Role.Gunner => GUNNER_INK,
        _ => Blinker.ForJob(job),
    };

    static void RobotList(World w)
    {
        robotList.Clear();
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Hp > 0) robotList.Add(robot);
        robotList.Sort(BY_JOB);
        // Counted before the fold is checked, so a folded section still shows its numbers.
        Section(RobotCounts(robotList), robotsOpen, FOLD_ROBOTS);
        if (!robotsOpen) return;
        foreach (var robot in robotList)
            Row(TextPool.Of($"{Name(robot)} — {Doing(robot)}"), robot, icon: IconOf(robot), tint: JobInk(robot.Job));
    }

    /// <summary>
    /// The first state that holds wins, in the same order as in RobotCard, but neither the search
    /// for shelter nor the job's target is looked at.
    /// </summary>
    static string Doing(Robot robot) =>
        robot.Sheltered ? "стоит в фабрике"
        : robot.Grabbed ? "в лапах твари"
        : Foe(robot) != null ? "стреляет"
        : robot.InspectDoing is { Length: > 0 } job ? job
        : "свободен";

    /// <summary>Tells how many robots each trade has, in its colour. The three trades of gardeners are counted as one.</summary>
    static string RobotCounts(List<Robot> list)
    {
        int builders = 0, miners = 0, repairmen = 0, gardeners = 0, gunners = 0;
        foreach (var robot in list)
            switch (robot.Job)
            {
                case Robot.Role.Builder: builders++; break;
                case Robot.Role.Miner: miners++; break;
                case Robot.Role.Repairman: repairmen++; break;
                case Robot.Role.Gunner: gunners++; break;
                // Takes every role not named above, so 2 planters and 1 waterer give 3, shown in
                // the planter's colour. Citizens are left out.
                case not Robot.Role.Citizen: gardeners++; break;
            }
        string workers = TextPool.Of($"{Counted(Robot.Role.Builder, builders)}{Counted(Robot.Role.Miner, miners)}");
        string others = TextPool.Of($"{Counted(Robot.Role.Repairman, repairmen)}{Counted(Robot.Role.Planter, gardeners)}");
        return TextPool.Of($"Роботы ·{workers}{others}{Counted(Robot.Role.Gunner, gunners)}");
    }

    static string Counted(Robot.Role job, int count)
    {
        // Two hex digits for each channel, as the colour tag needs: GUNNER_INK gives FF5954. The
        // leading space separates the counts, which are joined without one.
        var ink = (Color32)JobInk(job);
        return TextPool.Of($" <color=#{ink.R:X2}{ink.G:X2}{ink.B:X2}>{count}</color>");
    }
}
