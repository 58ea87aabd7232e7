using Tarnwel;

namespace Game.Tests.Hero;

public class PackSaddleTests
{
    /// <summary>The backpack is shown in every frame, and behind the walker at the end of each way.</summary>
    [Theory]
    [InlineData("legs")]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void TheBackpackRidesOnEveryWalker(string kind)
    {
        using var drive = new Drive("--walker=" + kind);
        var hero = drive.Hero;
        foreach (int way in (int[])[1, -1])
        {
            drive.For(1.5f, way, each: () => Assert.True(hero.PackShown));
            Assert.Equal(way, hero.pack.Facing);
            Assert.InRange((hero.PackCenter.X - hero.X) * way, -22, -4);
        }
    }
}
