namespace Tarnwel;

// What a saved party's pens, caves, warlords, robots and creatures get back once the world stands.
public sealed partial class World
{
    /// <summary>Minimum hit points of a cave that was saved damaged, but standing.</summary>
    const float LEAST_CAVE_HP = 0.01f;

    [Lasting(Because.CATALOG)] static Type[] enemyClasses;

    public void ResumePen(WorldSave record) => TrainingPen.Restore(record.training);

    public void ResumeWarlords(WorldSave record)
    {
        var lords = record.warlords;
        warlordSides = lords.sides;
        for (int side = -1; side <= 1; side += 2)
        {
            if (!WarlordArrived(side)) continue;
            int bit = SideBit(side);
            Warlord.Restore(side, side < 0 ? lords.paidLeft : lords.paidRight, (lords.bossFear & bit) != 0,
                (lords.parade & bit) != 0, lords.runs.Find(run => run.side == side));
        }
    }

    internal void ResumeCaves(CavesSave saved)
    {
        foreach (var cave in Caves)
        {
            if (saved.dead.Exists(x => Math.Abs(x - cave.X) <= SAME_SPOT)) cave.SetFallen();
            if (!cave.Alive) continue;
            if (saved.awake.Exists(x => Math.Abs(x - cave.X) <= SAME_SPOT)) cave.Wake();
            int hurt = saved.hurtX.FindIndex(x => Math.Abs(x - cave.X) <= SAME_SPOT);
            if (hurt >= 0 && hurt < saved.hurtHp.Count) cave.Hp = Math.Max(saved.hurtHp[hurt], LEAST_CAVE_HP);
            if (hurt >= 0 && hurt < saved.hurtPause.Count) cave.DefendPause = Maths.Clamp01(saved.hurtPause[hurt]);
        }
        if (saved.denAwake) BossDen?.Wake();
    }

    public void ResumeRobot(RobotSave s)
    {
        MendParts(s);
        var head = RobotParts.Heads.FirstOrDefault(h => h.Sheet == s.head) ?? RobotParts.WorkerHead;
        var body = PartBySheet(head, s.body, body: true);
        var chassis = PartBySheet(head, s.chassis, body: false);
        if (body == null || chassis == null)
        {
            Log.Warn($"Сохранение: робот из неизвестных частей {s.head}/{s.body}/{s.chassis} пропущен");
            return;
        }
        float x = Robot.BoundX(s.x, s.camp);
        int side = Maths.Side(s.side);
        (s.citizen ? SpawnRobot(side, x, Robot.Role.Citizen) : SpawnUnit(side, x, head, body, chassis)).Restore(s);
    }

    /// <summary>
    /// Replaces an unknown body or chassis, as from a damaged file, with the first that goes with the robot's head. With an unknown
    /// head the record stays as it is.
    /// </summary>
    internal static void MendParts(RobotSave s)
    {
        var head = RobotParts.Heads.Find(h => h.Sheet == s.head);
        if (head == null) return;
        if (PartBySheet(head, s.body, body: true) == null) s.body = head.Bodies[0].Sheet;
        if (PartBySheet(head, s.chassis, body: false) == null) s.chassis = head.Chassis[0].Sheet;
    }

    public void ResumeEnemy(EnemySave s)
    {
        enemyClasses ??= [.. typeof(Enemy).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Enemy)) && !t.IsAbstract)];
        if (Array.Find(enemyClasses, t => t.Name == s.kind) is not { } kind)
        {
            Log.Warn($"Сохранение: неизвестная тварь «{s.kind}» пропущена");
            return;
        }
        var enemy = (Enemy)new SceneObject(s.kind, Stage).Add(kind);
        enemy.ForceParts(s.parts);
        enemy.Init(Maths.Side(s.side));
        Enemies.Add(enemy);
        enemy.Restore(s);
        if (!s.stray) CountRaider(enemy);
    }

    /// <summary>Seconds that the party has been played; guessed from the day for older files.</summary>
    public float PlayedOf(WorldSave record) => record.played > 0 ? record.played
        : (DayLength + NightLength) * Math.Max(0, record.day - 1) + (record.night ? DayLength : 0) + Math.Max(0, record.cycleT);
}
