using Tarnwel;

namespace Game.Tests.Base;

public class ConveyorTests
{
    /// <summary>
    /// Three plates move from place 0 to place 2, the head. A step takes 1.6 seconds, and then it takes 0.9 until a new plate is
    /// there. At first one chunk of ore lies on place 0.
    /// </summary>
    [Fact]
    public void OreMovesToTheHeadPlateByPlate()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var belt = new SceneObject("belt", party.World.Stage).Add<Conveyor>();
        belt.Init(3000, Entity.BAND_BUILDING);
        belt.Restore([true]);
        Assert.Equal(2, belt.FreeSlot());
        party.Seconds(0.5f);
        Assert.Equal(-1, belt.PutOre(1));    // the belt is moving
        party.Seconds(1.4f);
        Assert.Equal([false, true, false], belt.Capture());
        Assert.Equal(2, belt.PutOre(0));    // place 0 has no plate yet, and the head is free
        Assert.Equal(-1, belt.PutOre(0));
        party.Seconds(1);
        Assert.Equal((0, 3), (belt.PutOre(1), belt.Count));    // place 1 is taken, 0 is free
        Assert.True(belt.TakeBack());
        Assert.Equal([true, true, false], belt.Capture());
    }

    /// <summary>
    /// The ruin fades in seven steps. The last half of one is spared, so that nobody mends what looks whole.
    /// </summary>
    [Fact]
    public void ARuinedBuildingIsMendedInItsTime()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var ruin = new Decay(party.World.Walls[0], "cave_ruin", order: 0, half: 50, ruin: 3);
        // A ruin of 3 counts as 1. There are five places to weld at, 0 to 4, and their numbers wrap around.
        Assert.Equal((1f, 2, 4, 0),
            (ruin.Ruin, ruin.NearestSpot(ruin.X), ruin.NearestSpot(ruin.SpotX(-1)), ruin.NearestSpot(ruin.SpotX(5))));
        float t = 0, whole = GameConfig.I.robots.buildingRepairTime;
        while (!ruin.Mend(0.1f, default)) t += 0.1f;
        Assert.InRange(t, whole * (1 - 0.6f / 7), whole * (1 - 0.4f / 7));
        Assert.Equal(0, ruin.Ruin);
    }

    /// <summary>From picture to picture, a ruin gains about the same number of pixels.</summary>
    [Theory]
    [InlineData("base_ruin")]
    [InlineData("factory_ruin")]
    [InlineData("hq_ruin")]
    [InlineData("reactor_ruin")]
    public void EachStepMendsAboutAsMuch(string sheet)
    {
        int[] ink = [.. Tex.Frames(sheet).Select(frame => Tex.Pixels(frame, out _, out _).Count(pixel => pixel.A > 0))];
        float even = ink[^1] / (ink.Length - 1f);
        for (int i = 1; i < ink.Length; i++) Assert.InRange(ink[i] - ink[i - 1], 0.6f * even, 1.4f * even);
    }
}
