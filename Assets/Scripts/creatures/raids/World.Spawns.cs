namespace Tarnwel;

// Lets creatures out: tonight's crowd one by one, and those that hunt heroes, robots and the tree.
public sealed partial class World
{
    /// <summary>The greatest number of creatures that come out in one frame, so that the frame doesn't take too long.</summary>
    const int OUT_AT_ONCE = 64;

    void UpdateSpawns(float delta)
    {
        WatchDifficulty();
        if (LayoutScreen.Holds || BackdropForge.On || RaidRange.Holds) return;
        if (!IsNight) RespawnCalm = false;
        if (!RespawnCalm)
        {
            if (ZeroSol) ZeroSolWakes();
            else TickHunters(delta);
        }
        fauna?.Tick(delta);
    }

    /// <summary>Plans tonight's raid again if the difficulty has changed since, as when a second player has come in.</summary>
    void WatchDifficulty()
    {
        float now = GameConfig.I.hardness.DifficultyK;
        if (now != raidDifficulty && RaidPlanned)
            ReplanNight(duskHold: crowd.WaitsForDusk, $"Сложность ×{now:0.##}");
    }

    /// <summary>Sends out tonight's crowd, and the creatures that come besides it.</summary>
    void TickHunters(float delta)
    {
        RefreshLeads();
        if (RaidPlanned && raidOut < schedule.Count) LetOut();

        CaveProwl(delta);
        if (SaltRock.I.Lives() && !RaidRange.On) SaltRock.I.Prowl(delta, this);
        RearHunt(delta);
        SmashDemo(delta);
        DroneDemo(delta);
        TurretDemo();
        // The tree's thief.
        Raid();
    }

    /// <summary>Lets out those of tonight's crowd whose time has come.</summary>
    void LetOut()
    {
        float clock = RaidClock;
        for (int n = 0; n < OUT_AT_ONCE && raidOut < schedule.Count && schedule[raidOut].At <= clock; n++)
        {
            var exit = TakeNext();
            if (!Cheats.Peace && (!RaidRange.On || exit.Side == RaidRange.ActiveSide)) SpawnEnemy(exit);
            if (raidOut == 1) Log.Info($"Ночь {Day}: толпа полезла на {clock:0.00} с от заката");
            if (raidOut == schedule.Count)
                Log.Info($"Ночь {Day}: толпа вылезла к {clock:0.00} с от заката — " +
                    $"слева {crowd.CrowdOut(side: -1)}, справа {crowd.CrowdOut(side: 1)}; {crowd.CrowdKinds()}");
        }
    }
}
