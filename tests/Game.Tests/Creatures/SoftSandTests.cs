/*
 * Checks how soft sand holds walkers and robots, and how a coat of sand clings to a robot.
 * Standing still for a while lets a body sink, which shows in its height and in enabled renderers
 * named "sand_ghost". The tests wait for that state, end it by driving, seizing or throwing, and
 * expect the ghosts to be gone shortly after. Firm ground serves as the comparison.
 */
using Game.Tests.Hero;
using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Creatures;

public class SoftSandTests
{
    [Theory]
    [InlineData("desert", 5)]
    [InlineData("wastes", 0)]
    public void AStandingWalkerSinksAndDigsItselfOut(string biome, float depth)
    {
        using var drive = new Drive("--peace", "--walker=legs", "--biome=" + biome);
        var hero = drive.Hero;
        float from = hero.X = drive.EmptyGround();
        drive.For(2);
        Assert.Equal(-depth, hero.Pos.Y);
        // The sunken parts of his walker show faintly through the sand.
        Assert.Equal(depth > 0, hero.Object.GetAll<SpriteRenderer>().Any(r => r.Enabled && r.Object.Name == "sand_ghost"));
        // He has stood for two seconds before this, long enough to sink to the full 5 pixels in
        // the desert.
        drive.For(1, axis: 1, boost: true);
        // Soft sand still holds him; on firm ground he is far away by now.
        Assert.Equal(depth > 0, hero.X - from < 30);
        // Counted with the boosted second he has now driven for 2.2 seconds, enough to be out and
        // back at cruising speed.
        drive.For(1.2f, axis: 1);
        Assert.Equal(0, hero.Pos.Y);
        Assert.True(hero.Vx >= hero.CruiseSpeed - 1);
        Assert.DoesNotContain(hero.Object.GetAll<SpriteRenderer>(), r => r.Enabled && r.Object.Name == "sand_ghost");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARobotThatIsSeizedOrThrownLeavesTheSandWithItsFeet(bool seized)
    {
        using var party = new Party("--seed=5", "--peace", "--biome=desert");
        party.Frames(5);
        var robot = party.World.SpawnFor(Robot.Role.Repairman, side: 1, 600);
        bool Sunk() => robot.Object.GetAll<SpriteRenderer>().Any(r => r.Enabled && r.Object.Name == "sand_ghost");
        // The robot must have sunk first, or the check at the end would pass without testing
        // anything.
        party.Until(Sunk, 60);
        if (seized) robot.Grabbed = true;
        else robot.Knock(dx: 30);
        // The ghosts are not expected to vanish in the very frame of the blow, so two frames go
        // by.
        party.Frames(2);
        Assert.False(Sunk());
    }

    [Fact]
    public void AWalkerInAShakersJawsLeavesTheSandWithItsFeet()
    {
        using var drive = new Drive("--peace", "--walker=legs", "--biome=desert");
        var hero = drive.Hero;
        hero.X = drive.EmptyGround();
        drive.For(2);
        LetOut<Shaker>(drive.Party.World, BeastParts.Shaker, hero.X + 10);
        // Being grabbed is not enough: his feet have to be above the ground before the sand must
        // let go of him.
        drive.Until(() => hero.Grabbed && hero.Pos.Y > 0);
        drive.For(0.1f);
        Assert.DoesNotContain(hero.Object.GetAll<SpriteRenderer>(), r => r.Enabled && r.Object.Name == "sand_ghost");
    }

    /// <summary>A coat of sand falls off after 2.5 seconds, or with its robot. It has 190 grains, some of which share a pixel.</summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0.5f)]
    public void ACoatFollowsItsRobotAndFallsOff(bool broken, float seconds)
    {
        using var party = Open();
        var robot = Bait(party.World, x: 2000, hp: 50);
        party.Frames(2);
        SandCoat.On(robot, robot.HeadCenter);
        var coat = Scenes.First<SandCoat>();
        float x = coat.Object.Position.X;
        robot.X += 20;
        party.Frames(6);
        Assert.Equal(x + 20, coat.Object.Position.X, 0.01f);
        // Counts the pixels that aren't transparent. 190 grains on pixels of their own would give
        // 190, and shared pixels give fewer.
        Assert.InRange(coat.Object.GetAll<SpriteRenderer>().First().Sprite.Texture.Pixels.ToArray().Count(px => px.A > 0), 40, 190);
        // Without its robot the coat must be gone after 0.5 seconds, well before the 2.5 after
        // which it falls off by itself.
        if (broken) robot.Object.Discard();
        party.Seconds(seconds);
        Assert.False(coat.Lives());
    }
}
