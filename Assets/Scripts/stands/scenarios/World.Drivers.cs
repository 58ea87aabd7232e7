namespace Tarnwel;

// Scenes that launch keys ask for play themselves.
public partial class World
{
    /// <summary>The run reports how the world fares.</summary>
    internal bool simLog;

    // The tree's last burst, for launch keys: as a gathering or by paying, finalWait seconds after the plinth is whole.
    bool finalDemo, payDemo;
    float finalWait = 1;

    bool treeDemo, hintSpadeDemo;

    /// <summary>Seconds since the tests for two players began.</summary>
    float coopKeysT;

    float finalT;

    void TickDemos(float dt)
    {
        if (boomDemo) BoomDemo(dt);
        if (nukeDemo) NukeDemo(dt);
        if (hurtLoop > 0) HurtLoop(dt);
        if (crawlersDemo) CrawlersDemo(dt);
    }

    void TickScenarios(float dt)
    {
        if (!squashDemo)
        {
            if (demo) DemoAutopilot(dt);
            else if (Soak.On) Soak.I.Patrol(this, dt);
        }
        else SquashDemo(dt);
        if (acidFruitDemo == 2) AcidFruitTest(dt);
        if (simLog) SimReport(dt);
        else
        {
            coopKeysT += dt;
            CoopDieTick(coopKeysT);
        }
    }

    /// <summary>The tree's last burst of oxygen, some seconds after its plinth is whole.</summary>
    void FinalDemo(float dt)
    {
        if (!finalDemo || !worldTree.Lives() || !worldTree.Plinth.Lives()) return;
        if (!worldTree.Plinth.Ready) worldTree.Plinth.FixNow();
        if (!worldTree.Plinth.Ready) return;
        finalT += dt;
        if (finalT <= finalWait) return;
        finalDemo = false;
        worldTree.BurstOxygen(gatherDemo ? 50 : payDemo ? 80 : -1, payDemo ? 2 : 0);
    }
}
