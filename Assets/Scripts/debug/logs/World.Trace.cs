using System.Text;

namespace Tarnwel;

public partial class World
{
    /// <summary>Whether a launch key asks for lines about the tree.</summary>
    bool traceTree;

    /// <summary>Seconds until the next line.</summary>
    float traceT;
    readonly StringBuilder traceLine = new();

    /// <summary>Logs a line about the tree and those who tend it, once a second.</summary>
    void Trace(float delta)
    {
        if (!traceTree) return;
        traceT -= delta;
        if (traceT > 0) return;
        traceT = 1;
        var line = traceLine.Clear().Append("tree=").Append(TreeReport());
        if (Tree is { } tree && tree.Lives())
            line.Append($" lawn{Meadow.Width:F0} wither{tree.Wither:F2} free{tree.freeGrow:F2} oxy{Oxygen:F2}");
        line.Append($" sky[x{OxygenFrom:F2} r{OxyFront:F2}] hour{CycleT / Math.Max(DayLength, 1):F2}{(IsNight ? 'N' : 'D')} ");
        line.Append(Tree.Lives() ? Tree.LiftReport() : "-");
        if (Tree.Lives() && Tree.GatherLeft > 0)
        {
            line.Append($" gather{Tree.GatherLeft:F1} go{Going()} crowd{Crowd()}/{Robots.Count}");
            if (Drone.Lives()) line.Append($" drone@{Maths.RoundInt(Drone.X)}");
        }
        line.Append($" enemies={Enemies.Count}");
        foreach (var robot in Robots)
            if (robot.Lives() && (robot.Gardener || robot.Job == Robot.Role.Builder)) line.Append(' ').Append(robot.Report());
        Log.Info(line.ToString());
    }
}
