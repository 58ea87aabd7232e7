namespace Tarnwel;

// The ground right beside the base, robots that rise from repaired wrecks, and the tank at the factory's wall.
public sealed partial class World
{
    /// <summary>Pixels beside the headquarters without houses in the background. Wrecks may lie close together there.</summary>
    public static float BaseWreckReach => Math.Max(0, GameConfig.I.layout.baseGap);

    internal bool NearBase(float x) => Math.Abs(x - HqX) <= BaseWreckReach;

    /// <summary>Lets a repaired wreck get up as the robot that it was, or else as a worker with the given body.</summary>
    public void RaiseWreck(Wreck wreck, RobotParts.Part body)
    {
        Wrecks.Remove(wreck);
        var who = wreck.Who;
        var head = who == null ? null : RobotParts.Heads.FirstOrDefault(known => known.Sheet == who.head);
        var chassis = head == null ? null : PartBySheet(head, who.chassis, body: false);
        var own = head == null ? null : PartBySheet(head, who.body, body: true);
        if (chassis == null || own == null)
        {
            if (who != null)
                Log.Warn($"Обломок: робот из неизвестных частей {who.head}/{who.body}/{who.chassis} " +
                    "встанет рабочим своего корпуса");
            head = RobotParts.WorkerHead;
            (own, chassis) = (body, head.Chassis[Dice.Range(0, head.Chassis.Count)]);
        }
        int side = who is { side: < 0 } ? -1 : 1;
        var robot = SpawnRobot(side, wreck.X, RobotParts.JobOf(head, own));
        Sfx.At("robot_arrive", wreck.X);
        robot.Assemble(head, own, chassis);
        robot.Arrive();
        wreck.Crumble();
        if (simLog) Log.Info($"обломок: починен @{Whole(wreck.X)} — встаёт {own.Sheet}/{chassis.Sheet}");
    }

    /// <param name="cost">Grams that a robot costs: with them the tank is full.</param>
    /// <param name="hostEdge">World x of the building's wall into which the annex's cables run.</param>
    public Annex MakeAnnex(float x, float cost, float hostEdge)
    {
        var annex = Under<Annex>(Stage);
        annex.Init(x, cost, hostEdge);
        Annexes.Add(annex);
        return annex;
    }
}
