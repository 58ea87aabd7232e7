using Tarnwel;

namespace Game.Tests.Layout;

public class MapEdgeTests
{
    /// <param name="boss">The side of its den: −1 left, 1 right; 0 counts as right.</param>
    /// <param name="seeLeft">How many pixels the camera may look past the map's end, likewise on the right.</param>
    /// <param name="inLeft">How many pixels the end's picture reaches into the map, likewise on the right.</param>
    [Theory]
    [InlineData("wastes",    1,  "crags",     "rift",  180, 330, 90,  127)]
    [InlineData("wastes",    -1, "rift",      "rocks", 330, 180, 127, 90)]
    [InlineData("desert",    -1, "salt",      "dunes", 238, 180, 105, 247)]
    [InlineData("desert",    0,  "dunes",     "salt",  180, 238, 197, 105)]
    [InlineData("megapolis", 1,  "megapolis", "heart", 180, 600, 90,  90)]
    public void ABossTakesTheEndOfItsSide(string biome, int boss, string left, string right, float seeLeft, float seeRight,
        float inLeft, float inRight)
    {
        using var party = new Party("--seed=5", "--biome=" + biome, boss < 0 ? "--bossleft" : "--bossright");
        party.Frames(3);
        World.BossSide = boss;
        Assert.Equal(new MapEdge.Map(left, right), MapEdge.Current);
        Assert.Equal((seeLeft, seeRight), (MapEdge.ViewPast(side: -1), MapEdge.ViewPast(side: 1)));
        Assert.Equal((inLeft, inRight), (MapEdge.InsetOf(side: -1), MapEdge.InsetOf(side: 1)));
    }

    [Fact]
    public void TheDunesStandBehindTheSaltDenAndMeetTheMapsEnd()
    {
        using var party = new Party("--seed=5", "--biome=desert", "--bossleft");
        party.Frames(3);
        var edges = party.World.Stage.GetAll<MapEdge>(true).Select(edge => edge.Object.Children[0]).ToArray();
        Assert.Equal(2, edges.Length);
        var (left, right) = (edges[0].Get<SpriteRenderer>().Bounds, edges[1].Get<SpriteRenderer>().Bounds);
        // Pixels from the middle to the front of a walker at the map's end, and from there back to where each picture begins.
        const float HERO_FRONT = 18, SALT_INSET = 123, DUNES_INSET = 265;
        Assert.Equal(-(World.HalfOf(side: -1) + HERO_FRONT - SALT_INSET), left.Right, 1f);
        Assert.Equal(World.HalfOf(side: 1) + HERO_FRONT - DUNES_INSET, right.X, 1f);
    }

    [Fact]
    public void AWalkerStopsAtTheMapsEnd()
    {
        using var party = new Party("--seed=5");
        party.Frames(3);
        var world = party.World;
        float end = World.HalfOf(side: -1);
        Assert.Equal((-end, World.WorldHi, 12f), (world.HoldX(-end - 40), world.HoldX(99999), world.HoldX(12)));
        // Until a new hero sits in his walker, mounds keep him near the headquarters.
        world.IntroWall = true;
        Assert.Equal(world.Hq.X + GameConfig.I.game.introWall, world.HoldX(99999));
    }

    [Theory]
    [InlineData("heart", "nowhere", "Край карты: «главная тварь» на эту сторону не годится", "Край карты: нет вида «nowhere» в MapEdge.Kinds")]
    public void AWrongEndIsReportedOnceAndTheWorldStands(string left, string right, params string[] said)
    {
        var card = Biomes.ByKey("winter");
        var edges = card.Edges;
        card.Edges = new(left, right);
        try
        {
            using var party = new Party("--seed=5", "--biome=winter");
            party.Frames(20);
            Assert.Equal(said, party.TakeErrors());
        }
        finally { card.Edges = edges; }
    }
}
