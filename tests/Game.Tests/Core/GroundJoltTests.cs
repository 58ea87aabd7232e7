using Tarnwel;

namespace Game.Tests.Core;

public class GroundJoltTests
{
    /// <summary>A hop of 10 pixels with the usual length, and its bounce.</summary>
    [Theory]
    [InlineData(-0.1f, 0)]
    [InlineData(0.16f, 10)]
    [InlineData(0.3201f, 0)]
    [InlineData(0.4f,  3)]
    [InlineData(0.48f, -1)]   // over
    public void AHopEndsWithABounce(float t, float height) => Assert.Equal(height, GroundJolt.At(t, height: 10, hopTime: 0));

    /// <summary>
    /// An impact at 0 that is felt up to 520 pixels away. After 0.66 s things 350 pixels away are at the top of their hop.
    /// </summary>
    [Theory]
    [InlineData(-350, 0, 19)]
    [InlineData(-350, 0.3f, 19)] // comes back to the very same place
    [InlineData(100,  0, 0)]   // has come down again
    [InlineData(520,  0, 0)]   // too far away
    [InlineData(350,  2, 0)]   // in the air
    public void TheWaveLiftsThingsOnlyWhileTheyAreDrawn(float x, float y, float hop)
    {
        using var stage = new ViewStage();
        var robot = new SceneObject("robot") { Position = new(x, y) }.Add<Robot>();
        robot.Enabled = false;
        stage.World.Robots.Add(robot);
        WorldTime.Begin();
        GroundJolt.Hit(0, height: 100, reach: 520, push: 0, heroPush: 0, dir: 0);
        stage.Seconds(0.66f, WorldTime.Frame);
        GroundJolt.RaiseAll();
        Assert.Equal(y + hop, robot.Pos.Y);
        GroundJolt.LowerAll();
        Assert.Equal(new Vector2(x, y), robot.Pos);
    }
}
