using Game.Tests.Core;
using Tarnwel;

namespace Game.Tests.Sky;

public class OxygenTests
{
    [Fact]
    public void TheBlueFrontSpreadsFromTheTree()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        world.ReleaseOxygen(fromX: 0, show: true);
        Assert.Equal((true, 0f, 0f), (world.Breathable, world.AirBlue, world.FrameBlue));

        // Ten of the 15 seconds in which the sky turns blue. The front runs 100 pixels a second, and takes two to pass a place.
        for (int i = 0; i < 100; i++) world.Atmo(0.1f);
        Assert.Equal(1000, world.OxyFront, 0.1);
        Assert.Equal(2 / 3f, world.SkyWaveAt(-500), 0.001);
        Assert.Equal(1 / 3f, world.SkyWaveAt(900), 0.001);
        Assert.Equal(0, world.SkyWaveAt(1001));

        world.SnapCamera(900, zoom: true);
        Assert.InRange(world.FrameBlue, 0.2f, 0.45f);
        world.Atmo(400);
        Assert.True(world.SkyAllBlue);
        Assert.Equal(1, world.FrameBlue);
    }

    /// <summary>
    /// The first switch forces good air. The second asks for bad air, which there is anyway without a tree, so nothing is forced.
    /// </summary>
    [Fact]
    public void TheCheatEndsWhenItAsksForTheAirThatThereIs()
    {
        using var stage = new ViewStage();
        var said = new List<string>();
        void Hear(string line, string stack, LogLevel level) => said.Add(line);
        Log.Written += Hear;
        stage.World.ToggleOxygen();
        Assert.Equal((true, 1f, true), (stage.World.Breathable, stage.World.SkyBlueHere, stage.World.OxyForced));
        stage.World.ToggleOxygen();
        Log.Written -= Hear;
        Assert.Equal((false, false), (stage.World.Breathable, stage.World.OxyForced));
        Assert.Equal(["Кислород (чит): есть", "Кислород (чит): нет, как у дерева"], said);
    }
}
