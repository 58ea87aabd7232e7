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

    /// <summary>
    /// Each computer of a network game throws the walker up in its own way. The grains must still lie alike on both, since that
    /// decides whether another grain fits in.
    /// </summary>
    [Fact]
    public void ATwisterDoesNotShakeTheGrains() => Assert.Equal(Grains(hops: false), Grains(hops: true));

    /// <summary>Returns where the grains lie after a walk through the desert, to and fro.</summary>
    /// <param name="hops">Whether a twister touches the walker again and again.</param>
    static List<Vector2> Grains(bool hops)
    {
        using var drive = new Drive("--peace", "--biome=desert");
        var hero = drive.Hero;
        hero.X = World.I.HomeX + 700;
        // The backpack isn't full, so that its grains can move.
        hero.Energy = 5.4f;
        drive.For(2);
        for (int i = 0; i < 25 * 60; i++)
        {
            if (hops && i % 70 == 5) hero.TwisterHop.Touch();
            drive.For(1 / 60f, axis: i / 50 % 3 - 1, boost: i / 90 % 3 == 0);
        }
        return [.. hero.pack.Sim.Grains.Select(grain => grain.P)];
    }
}
