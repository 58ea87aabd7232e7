using Tarnwel;

namespace Game.Tests.Base;

public sealed class FenceTests : IDisposable
{
    readonly Party party = new("--seed=5", "--peace");
    readonly Wall wall;

    public FenceTests() => wall = party.World.Walls.First(wall => wall.Side > 0 && wall.Open);

    public void Dispose() => party.Dispose();

    void StandWall(float distance) => (wall.X, wall.Level, wall.Hp) = (party.World.Hq.X + distance, 1, Wall.MaxHp(1));

    List<SpriteRenderer> Layers(string name) =>
        [.. party.World.fence.Object.GetAll<SpriteRenderer>().Where(sr => sr.Enabled && sr.Object.Name == name)];

    float[] Pylons => [.. Layers("fence_pylon").Select(sr => sr.Object.Position.X - party.World.Hq.X).Order()];
    float Footing => Layers("fence_base").Sum(sr => sr.TiledSize.X);

    /// <summary>
    /// The strands end 12 pixels before the wall, and are at least 20 pixels long. A pylon stands every 100 pixels and at their
    /// end, and the footing ends 8 pixels farther, under the last pylon. A pylon is 9 pixels wide, and its place is its middle.
    /// </summary>
    [Theory]
    [InlineData(31,  0,   new float[0])]
    [InlineData(32,  28,  new[] { 4.5f, 23.5f })]
    [InlineData(250, 246, new[] { 4.5f, 104.5f, 204.5f, 241.5f })]
    public void ItRunsUpToTheOutermostWall(float distance, float footing, float[] pylons)
    {
        StandWall(distance);
        party.Seconds(4);
        Assert.Equal(pylons, Pylons);
        Assert.Equal((footing, footing > 0), (Footing, Layers("fence_strand").Count > 0));
    }

    [Fact]
    public void LinksRiseAndFallOneAfterTheOtherAndGoOnAfterALoad()
    {
        var fence = party.World.fence;

        // Of the four links to there, each begins 0.4 seconds after the one before it.
        StandWall(412);
        party.Seconds(1);
        Assert.Equal(3, fence.sides[1].Segs.Count);
        party.Seconds(3);

        StandWall(162);
        party.Seconds(0.8f);
        var before = Pylons;
        fence.Restore(Json.Read<FenceSave>(Json.Write(fence.Capture())));
        party.Frames();
        Assert.Equal([false, false, true, true], fence.sides[1].Segs.Select(seg => seg.Falling));
        Assert.Equal(before, Pylons);
        party.Seconds(3);
        Assert.Equal([4.5f, 104.5f, 153.5f], Pylons);

        wall.Level = 0;
        party.Seconds(4);

        // All that is left are the two hidden posts that wait beside each secret room's door.
        var left = fence.Object.GetAll<SpriteRenderer>();
        Assert.Equal((2 * Secrets.Doors.Count, false), (left.Length, left.Any(sr => sr.Enabled)));
    }

    [Fact]
    public void ADoorGetsAGapBetweenTwoPostsForAsLongAsItIsThere()
    {
        StandWall(262);
        float home = party.World.Hq.X;
        Secrets.Doors.Add(new Door(home + 90, home + 130, DoorOrder: 1));
        party.World.SnapFence();
        party.Frames();
        Assert.Equal([4.5f, 87.5f, 133.5f, 204.5f, 253.5f], Pylons);

        // The posts are 46 pixels apart and 9 wide.
        Assert.Equal(258 - (46 - 9), Footing);

        // They stand on 83 to 92 and on 129 to 138; strands reach a pixel behind them at most.
        Assert.DoesNotContain(Layers("fence_strand"), sr => sr.Bounds.Right > home + 84 && sr.Bounds.X < home + 137);

        Secrets.Doors.Clear();
        party.Frames();
        Assert.Equal([4.5f, 104.5f, 204.5f, 253.5f], Pylons);
        Assert.Equal(258, Footing);
    }

    sealed record Door(float DoorX0, float DoorX1, int DoorOrder) : Secrets.IDoor;
}
