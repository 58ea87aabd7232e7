namespace Tarnwel;

// Runs the scenes that launch keys ask for and that play by themselves.
public partial class World
{
    /// <summary>Whether the run logs how the world fares.</summary>
    internal bool simLog;

    /// <summary>finalDemo: a launch key asks for the tree's release of oxygen. payDemo: that must first be paid for.</summary>
    bool finalDemo, payDemo;

    /// <summary>finalWait: seconds from the plinth's repair to the skip in FinalDemo. finalT: how many have passed.</summary>
    float finalWait = 1, finalT;

    /// <summary>
    /// treeDemo: the hero starts beside the tree, whose plinth is paid for. hintSpadeDemo: the plinth is repaired already.
    /// </summary>
    bool treeDemo, hintSpadeDemo;

    /// <summary>
    /// Seconds of play, which tell CoopDieTick when to act. They go on in the next world of the run, so that a flight doesn't
    /// repeat what has happened; but machines that play together begin anew, to agree on them.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)] static float coopKeysT;

    /// <summary>Runs in every frame, also while a test stand is open.</summary>
    void TickDemos(float dt)
    {
        if (boomDemo) BoomDemo(dt);
        if (nukeDemo) NukeDemo(dt);
        if (hurtLoop > 0) HurtLoop(dt);
        if (crawlersDemo) CrawlersDemo(dt);
    }

    /// <summary>Doesn't run while a test stand is open.</summary>
    void TickScenarios(float dt)
    {
        if (!squashDemo)
        {
            if (demo) DemoAutopilot(dt);
            else if (Soak.On) Soak.I.Patrol(this, dt);
        }
        else SquashDemo(dt);
        if (acidFruitDemo == AcidShow.TEST) AcidFruitTest(dt);
        CoopDieTick(coopKeysT += dt);
        if (simLog) SimReport(dt);
    }

    /// <summary>Repairs the tree's plinth, and some seconds later skips ahead to the day on which the tree releases its oxygen.</summary>
    void FinalDemo(float dt)
    {
        if (!finalDemo || !worldTree.Lives() || !worldTree.Plinth.Lives()) return;
        if (!worldTree.Plinth.Ready) worldTree.Plinth.FixNow();
        if (!worldTree.Plinth.Ready) return;
        finalT += dt;
        if (finalT <= finalWait) return;
        finalDemo = false;
        // Seconds before the release: 50 for robots to gather at the tree, 80 for a player to pay the last 2 grams; −1 is the
        // start of that day.
        worldTree.BurstOxygen(toNoon: gatherDemo ? 50 : payDemo ? 80 : -1, unpaid: payDemo ? 2 : 0);
    }
}
