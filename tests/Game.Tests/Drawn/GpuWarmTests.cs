/*
 * Checks that shaders are made ready at moments when a delay doesn't show. The first test puts
 * materials off and follows the number left through play, a pause and a loading; the second counts
 * compiled shaders around the first robot and firework.
 */
using Tarnwel;

namespace Game.Tests.Drawn;

public class GpuWarmTests
{
    [Fact]
    public void ShadersThatWerePutOffWaitForAPauseOrTheNextLoading()
    {
        const int PAUSED_FRAMES = 300;
        using var window = new WindowParty(["--seed=5"]);
        GpuWarm.PutOff(Assets.LoadAll<Material>("Materials"));
        int left = GpuWarm.Left;
        // One is used up by the pause, and at least one must remain for CatchUp.
        Assert.True(left > 1);
        window.Draws = true;

        window.Party.Frames(3);
        Assert.Equal(left, GpuWarm.Left);

        // During a pause they are made ready one at a time.
        Halt.Paused = true;
        // Stops at the first change, so a step that took two at once would be noticed.
        for (int i = 0; i < PAUSED_FRAMES && GpuWarm.Left == left; i++) window.Party.Frames();
        Assert.Equal(left - 1, GpuWarm.Left);

        Assert.False(GpuWarm.CatchUp(newParty: true), "A new party can do without what it doesn't show.");
        Assert.Equal(left - 1, GpuWarm.Left);
        // Each call does a part of the work and returns true while there is more.
        while (GpuWarm.CatchUp(newParty: false)) { }
        Assert.Equal((0, false), (GpuWarm.Left, GpuWarm.Staged));
    }

    /// <summary>Robots carry lights of a kind that no building has.</summary>
    [Fact]
    public void NoShaderIsCompiledWhenTheFirstRobotAndTheFirstFireworkAreSeen()
    {
        using var window = new WindowParty(["--seed=5", "--night"], drawsBoot: true);
        window.Draws = true;
        window.Party.Frames(3);
        int compiled = Counters.CompiledShaders;

        var hero = window.World.hero;
        window.World.SpawnFor(Robot.Role.Gunner, side: 1, hero.X);
        Fireworks.LaunchShow(hero.Pos);
        window.Party.Frames(10);

        Assert.Equal(compiled, Counters.CompiledShaders);
    }
}
