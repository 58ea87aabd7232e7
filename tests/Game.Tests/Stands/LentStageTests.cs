using Tarnwel;

namespace Game.Tests.Stands;

public class LentStageTests
{
    /// <summary>A stand that opens, is lived on for two nights, wiped, and closed: the world saves the same party as before.</summary>
    [Theory]
    [InlineData("--seed=3")]
    [InlineData("--seed=4", "--biome=desert")]
    public void TheWorldComesBackFromAStandAsItWas(params string[] keys)
    {
        using var party = new Party(keys);
        party.Seconds(3);
        var world = party.World;
        var lists = new World.Roster();
        for (int round = 0; round < 2; round++)
        {
            string before = Saved(world);
            var (heroAt, day) = (world.hero.Pos, world.Day);
            string things = Things(world);

            var stage = world.LendStage("Stand", lists);
            Assert.False(world.MainStage.Active);
            world.BringHero(120);
            world.BringHero(300);
            Assert.Equal((300f, stage), (world.hero.X, world.hero.Object.Parent));
            LiveOnIt(world, lists);

            Assert.True(world.WipeStage());
            Assert.Empty(lists.Walls);
            world.BringHero(10);
            LiveOnIt(world, lists);
            Assert.Equal(day + 2, world.Day);

            world.TakeStageBack();
            world.TakeStageBack();
            Assert.Equal(before, Saved(world));
            Assert.Equal(heroAt, world.hero.Pos);
            Assert.Empty(lists.Walls);

            party.Frames();
            Assert.False(stage.Lives());
            Assert.Equal(things, Things(world));
            Assert.True(world.MainStage.ActiveInTree);
        }
    }

    /// <summary>A day and a night with a wall, animals, rain and a hero who is worse off afterwards.</summary>
    static void LiveOnIt(World world, World.Roster lists)
    {
        var wall = new SceneObject("Wall", world.Stage).Add<Wall>();
        wall.Init(1, 0, 200);
        world.Walls.Add(wall);
        Assert.Equal([wall], lists.Walls);
        for (float t = 0; t < World.DayLength + World.NightLength + 1; t += 0.5f) world.UpdateTime(0.5f);
        world.fauna.Restore(new());
        world.weather.Restore(new() { rain = 1, wet = 1 });
        (world.hero.Energy, world.ShotsFired) = (0.5f, 77);
    }

    /// <summary>The animals may stand in another order.</summary>
    static string Things(World world) =>
        string.Join(' ', world.MainStage.GetAll<Entity>(true).Select(static thing => thing.Object.Name).Order());

    static string Saved(World world)
    {
        var party = world.Capture();
        party.stamp = "";
        (party.world.played, party.world.statsTime) = (0, 0);
        return Json.Write(party, pretty: true);
    }
}
