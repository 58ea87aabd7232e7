namespace Tarnwel;

// The creatures that come at night: planned at dawn, let out one by one. A side whose nearest caves have fallen is farther
// off, so its crowd leaves by day to be at the walls in the night.
public sealed partial class World
{
    /// <summary>
    /// Seconds until the first overdue creature comes out, between two overdue ones, and between two that were put off until
    /// dusk.
    /// </summary>
    const float LATE_FIRST = 1.5f, LATE_GAP = 0.45f, DUSK_GAP = 0.25f;

    /// <summary>Pixels per second up to which a crowd counts as standing still.</summary>
    const float NO_SPEED = 0.01f;

    /// <summary>Seconds up to which two leads count as equal.</summary>
    const float SAME_LEAD = 0.01f;

    /// <summary>The raid of tonight.</summary>
    public RaidPlan.Night raid = RaidPlan.Empty();

    /// <summary>The creatures of the raid in the order in which they come out.</summary>
    public List<RaidPlan.Exit> schedule = [];

    /// <summary>The <see cref="DifficultyIndex"/> for which the schedule was made; −1 before the first.</summary>
    public int scheduleDay = -1;

    /// <summary>Whether tonight's raid has been planned.</summary>
    bool RaidPlanned => scheduleDay == DifficultyIndex;

    /// <summary>The <see cref="GameConfig.DifficultyCfg.DifficultyK"/> for which the schedule was made.</summary>
    float raidDifficulty;

    public static readonly IComparer<RaidPlan.Exit> ByAt = Comparer<RaidPlan.Exit>.Create(static (a, b) => a.At.CompareTo(b.At));

    /// <summary>Number of creatures of the schedule that have come out or were left out. They stand at its beginning.</summary>
    public int raidOut;

    /// <summary>Seconds before dusk at which the left and the right side begin; −1 for a side that begins after dusk.</summary>
    public float[] raidLead = [-1, -1];

    /// <summary>
    /// The left and the right outer wall's distance from the middle, and <see cref="FrontCave"/>, when the leads were last checked.
    /// </summary>
    readonly float[] leadWall = [float.NaN, float.NaN], leadLair = [float.NaN, float.NaN];

    /// <summary>Written to saves and restored from them; nothing else reads it.</summary>
    public float spawnTimer;

    /// <summary>Seed of all raids in this biome.</summary>
    public int RaidSeed { get; private set; }

    /// <summary>Seconds since dusk, below 0 before it.</summary>
    public float RaidClock => IsNight ? CycleT : CycleT - DayLength;

    public void Reseed(int seed)
    {
        RaidSeed = seed;
        Log.Info("Набеги: зерно " + seed);
    }

    /// <summary>Plans the night's raid from the start, as if no creature had come out yet.</summary>
    public void PlanRaid()
    {
        RollRaid();
        raidOut = 0;
        crowd.Forget();
    }

    /// <summary>Chooses at random, from the raid's seed, what comes tonight and when.</summary>
    void RollRaid()
    {
        raid = RaidPlan.Plan(RaidPlan.Reopen(RaidPlan.Mix(RaidSeed, DifficultyIndex), DifficultyIndex, BloodToday));
        (raidLead[0], raidLead[1]) = (RaidLead(side: -1), RaidLead(side: 1));
        schedule = RaidPlan.Schedule(raid, raidLead[0], raidLead[1], DayLength);
        (scheduleDay, raidDifficulty) = (DifficultyIndex, GameConfig.I.hardness.DifficultyK);
    }

    /// <summary>
    /// Plans the night again. Creatures that are out already don't come out twice, but no longer count as raiders.
    /// </summary>
    /// <param name="duskHold">Whether creatures that are due by day wait until dusk.</param>
    public void ReplanNight(bool duskHold, string why)
    {
        RollRaid();
        PutFirst(crowd.cameOut);
        crowd.ForgetRaiders();

        bool waits = duskHold && !IsNight;
        crowd.OutBeforeWait = waits ? crowd.cameOut.Count : -1;
        int moved = waits ? WaitForDusk() : QueueLate();

        string red = BloodToday || BloodNight ? " — кровавый" : "";
        string late = moved < 1 ? "" : IsNight ? $", опоздавших {moved} — с этого мига" : $", ранних {moved} — с закатом";
        Log.Info($"{why}: план ночи {Day}{red}, тварей {schedule.Count}, уже вышло {raidOut}{late}");
    }

    /// <summary>Takes the next creature off the schedule; from now on it counts as one that has come out.</summary>
    RaidPlan.Exit TakeNext()
    {
        var exit = schedule[raidOut++];
        crowd.cameOut.Add(exit.Order);
        return exit;
    }

    /// <summary>
    /// Puts the creatures that have come out at the beginning of a new schedule. By their times alone others may come before
    /// them, as a wall or a cave of either side may have changed since.
    /// </summary>
    /// <param name="numbers">their <see cref="RaidPlan.Exit.Order"/></param>
    void PutFirst(IEnumerable<int> numbers)
    {
        var byNumber = schedule.ToDictionary(exit => exit.Order);
        var first = numbers.Distinct().Where(byNumber.ContainsKey).Select(number => byNumber[number]).ToArray();
        schedule = [.. first, .. schedule.Except(first)];
        raidOut = first.Length;
    }

    /// <summary>Puts off until dusk all who would come out by day. Returns their number.</summary>
    int WaitForDusk()
    {
        // Seconds after dusk at which the crowd may begin. Whoever is due right then needn't wait.
        float first = Math.Max(0, GameConfig.I.rifts.firstSpawnDelay);
        return PutOff(due: MathF.BitDecrement(first), first, DUSK_GAP);
    }

    /// <summary>Lets all who should be out already come soon, but one by one. Returns their number.</summary>
    int QueueLate() => PutOff(RaidClock, RaidClock + LATE_FIRST, LATE_GAP);

    /// <summary>
    /// Lets the creatures that are due by a time come out later, one after the other. Returns their number.
    /// </summary>
    int PutOff(float due, float first, float gap)
    {
        int moved = 0;
        foreach (var exit in schedule.Skip(raidOut))
            if (exit.At <= due) exit.At = first + moved++ * gap;
        SortPending();
        return moved;
    }

    void SortPending()
    {
        var pending = schedule.Skip(raidOut).OrderBy(exit => exit, ByAt).ToArray();
        for (int i = 0; i < pending.Length; i++) schedule[raidOut + i] = pending[i];
    }

    /// <summary>If an outer wall or a cave has changed, updates how long before dusk its side begins.</summary>
    public void RefreshLeads()
    {
        if (RaidRange.On || !RaidPlanned) return;
        // On the sol that a fallen cave has made red, everybody may have been put off until dusk, which a new lead would undo.
        if (scheduleDay == caveBloodSol) return;
        for (int side = -1; side <= 1; side += 2)
        {
            int i = side < 0 ? 0 : 1;
            float wall = OuterWallX(side), cave = FrontCave(side);
            if (wall.Equals(leadWall[i]) && cave.Equals(leadLair[i])) continue;
            (leadWall[i], leadLair[i]) = (wall, cave);
            if (SideOut(side)) continue;
            float lead = RaidLead(side);
            if (Math.Abs(lead - raidLead[i]) < SAME_LEAD) continue;
            Log.Info($"Ночь {Day}{SideName(side)}: стена или логово сменились — " +
                $"срок выхода {raidLead[i]:0} → {lead:0} с до заката");
            raidLead[i] = lead;
            ShiftSide(side, lead);
        }
    }

    /// <summary>Whether a creature of tonight's raid has come out on that side.</summary>
    bool SideOut(int side)
    {
        for (int i = 0; i < raidOut; i++)
            if (schedule[i].Side == side) return true;
        return false;
    }

    /// <summary>
    /// Lets a side's first creature come out "lead" seconds before dusk, and the others as long after it as planned; −1 puts all
    /// back to their times of the night. Breeds that always come early aren't moved.
    /// </summary>
    void ShiftSide(int side, float lead)
    {
        var pending = schedule.Skip(raidOut).Where(exit => exit.Side == side && !exit.Breed.Early).ToArray();
        if (pending.Length == 0) return;
        float first = pending.Min(exit => exit.Base);
        float shift = lead >= 0 ? Math.Min(0, -lead - first) : 0;
        float late = RaidClock - (first + shift);
        if (late > 0) shift += late + LATE_FIRST;
        foreach (var exit in pending) exit.At = exit.Base + shift;
        SortPending();
    }

    /// <summary>Returns the seconds before dusk at which a side's crowd must leave a far cave; −1 when it needn't.</summary>
    float RaidLead(int side)
    {
        if (!FarSide(side)) return -1;
        float cave = FrontCave(side), path = Math.Max(0, cave - RaidTarget(side)), pace = RaidPlan.AverageSpeed(raid);
        if (pace <= NO_SPEED) return -1;
        float arrive = Maths.Clamp01(GameConfig.I.rifts.farArrive);
        float lead = Math.Min(path / pace - arrive * NightLength, DayLength - 1);
        if (lead <= 0) return -1;
        string wall = OuterWallX(side) is > 0 and var x ? $"{x * side:0}" : "нет — до базы";
        Log.Info($"Ночь {Day}{SideName(side)}: пещера {cave * side:0}, стена {wall}, путь {path:0}, скорость {pace:0.0} " +
            $"→ выход за {lead:0} с до заката (дойти к {arrive:0.##} ночи)");
        return lead;
    }

    static string SideName(int side) => side < 0 ? " слева" : " справа";

    /// <summary>Pixels from the middle at which the crowd meets the outermost wall, or the headquarters without one.</summary>
    float RaidTarget(int side)
    {
        float wall = OuterWallX(side);
        if (wall > 0) return wall + Wall.HALF_W;
        return Hq.Lives() ? Math.Abs(side * Hq.HALF_W + Hq.X) : 0;
    }

    /// <summary>Whether a side's creatures come from farther off than its first cave: from another one or the boss's den.</summary>
    public bool FarSide(int side) => FrontCave(side) > CaveAt(1) + SAME_SPOT;

    /// <summary>
    /// Seconds after dusk at which the crowd reaches a side's outer wall, or else the base; NaN if none comes there, and before
    /// tonight's raid is planned.
    /// </summary>
    public float CrowdArrive(int side)
    {
        if (!RaidPlanned) return float.NaN;
        float first = float.PositiveInfinity, pace = RaidPlan.AverageSpeed(raid), cave = FrontCave(side);
        foreach (var exit in schedule)
            if (exit.Side == side && !exit.Breed.Early) first = Math.Min(first, exit.At);
        bool comes = first < float.PositiveInfinity && pace > NO_SPEED;
        return comes ? first + Math.Max(0, cave - RaidTarget(side)) / pace : float.NaN;
    }

    /// <summary>Sets up a sol on the test stand for raids, and plans its night.</summary>
    /// <param name="lastBlood">The last sol before it that ended in a blood night; 0 for none.</param>
    /// <param name="dawn">Whether it begins at dawn, for a crowd that leaves by day, and not right before dusk.</param>
    public void RaidRangeArm(int sol, bool blood, int lastBlood, bool dawn)
    {
        foreach (var enemy in Enemies) enemy?.Object.Discard();
        Enemies.Clear();
        foreach (var shot in Scenes.All<LobbedShot>()) shot.Object.Discard();
        foreach (var shell in Scenes.All<SandShell>()) shell.Object.Discard();
        IsNight = BloodNight = BloodTomorrow = SkyRedTomorrow = false;
        Day = DifficultyIndex = Math.Max(1, sol);
        CycleT = dawn ? 0 : DayLength - SHORT_OF_END;
        LastBloodSol = lastBlood;
        BloodToday = SkyRedToday = blood;
        spawnTimer = 0;
        PlanRaid();
        SettleLight();
    }

    /// <summary>Puts up the base's whole fence at once, instead of link by link.</summary>
    public void SnapFence() => fence.Alive()?.Snap();

    /// <summary>Like <see cref="BaseFence.ReachOf"/>, but 0 without a fence.</summary>
    public float FenceReach(int side) => fence.Alive()?.ReachOf(side) ?? 0;
}
