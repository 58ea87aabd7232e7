namespace Tarnwel;

// Runs the scenes that launch keys ask for and that play by themselves.
public partial class World
{
    /// <summary>Whether the run logs how the world fares.</summary>
    internal bool simLog;

    // Whether launch keys ask for the tree's last burst: finalDemo at all, payDemo by paying. finalWait: seconds to it once the
    // plinth is whole.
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

    /// <summary>Repairs the tree's plinth, and some seconds later lets the tree release its last burst of oxygen.</summary>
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
