using Tarnwel;
using Rules = Tarnwel.Layout;

namespace Game.Tests.Layout;

/// <summary>Which things may stand in front of which, and how the large ones share the stretches between the caves.</summary>
public class RulesTests
{
    const string WALL = "стена", FACTORY = "завод";

    static Rules.Bulk House(float x, float y = 0, float width = 100) => At(x, Rules.Bulk.Of("дом", new Rect(0, y, width, 80)));

    static Rules.Bulk At(float x, Rules.Bulk shape)
    {
        shape.Offset = x;
        return shape;
    }

    [Fact]
    public void ASilhouetteKnowsItsLowestPixels()
    {
        // The shape's third box lies below the ground, and doesn't count.
        var shape = Rules.Bulk.Of("навес", new(-10.5f, 20, 5, 10), new(2, -10, 3, 40), new(50, -9, 9, 9));
        Assert.Equal((-11f, 5f, 30f), (shape.LocalLo, shape.LocalHi, shape.Top));
        Assert.True(shape.Hides(Rules.WindowOf("", lo: 3, hi: 4, height: 1)));
        Assert.False(shape.Hides(Rules.WindowOf("", lo: -20, hi: -12, height: 20)));
        Assert.True(shape.Hides(Rules.WindowOf("", lo: -20, hi: -12, height: 21)));
        Assert.Equal(0, Rules.Bulk.Of("яма", new Rect(0, -9, 9, 9)).Width);
    }

    /// <summary>The house reaches from 100 to 200. Five pixels on each side of a window stay free, too.</summary>
    /// <param name="left">left edge of the window, which is 64 high</param>
    /// <param name="sole">height at which the house begins</param>
    [Theory]
    [InlineData(195,  0,  WALL,    false)]
    [InlineData(195,  64, WALL,    true)]
    [InlineData(205.5f, 0, WALL,   true)]
    [InlineData(195,  0,  FACTORY, true)]
    public void AHouseHidesNoWindowButThoseItMayStandBehind(float left, float sole, string title, bool fits)
    {
        var house = House(100, sole);
        house.Behind = [FACTORY];
        var window = Rules.WindowOf(title, lo: left, hi: left + 20, height: 64);
        Assert.Equal(fits, Rules.Fits(house, [window], []));
        Assert.Equal(fits ? null : $"{title}@{left + 10}", Rules.Blocker(house, [window]));
    }

    /// <summary>Both things are 100 pixels wide. Houses may lap by 40, and a prop keeps 12 pixels away.</summary>
    [Theory]
    [InlineData(60,  false, false, true)]
    [InlineData(59,  false, false, false)]
    [InlineData(111, true,  false, false)]
    [InlineData(112, true,  false, true)]
    [InlineData(111, true,  true,  false)]
    public void HousesLapALittleAndPropsKeepApart(float x, bool prop, bool otherProp, bool fits)
    {
        var (one, other) = (House(x), House(0));
        (one.Prop, one.Building, other.Prop, other.Building) = (prop, !prop, otherProp, !otherProp);
        Assert.Equal(fits, Rules.Fits(one, [], [other]));
    }

    [Fact]
    public void FreeGroundIsCutAtTheBordersOfDistricts()
    {
        using var party = new Party("--seed=5", "--caves=1");
        float cave = World.CAVE_X, rift = Rules.Rift;
        var key = Rules.WindowOf(WALL, lo: -cave - 600, hi: -cave - 580, height: 64);
        // Five pixels on each side of the wall stay free, too. Houses may lap the one in the middle by 40 on each side, which
        // leaves nothing of it to keep free. Loose things may be hidden, so they don't count.
        Assert.Equal(
            [(cave - 500, cave - rift), (cave - rift, cave + rift), (cave + rift, cave + 575), (cave + 605, cave + 700)],
            Rules.FreeSpans(side: -1, [key, key with { Loose = true, Lo = -9000, Hi = 0 }], [House(-cave, width: 80)],
                cave - 500, cave + 700));
    }

    [Fact]
    public void RuinsStandInBlocksThatHideNothing()
    {
        using var party = new Party("--seed=5", "--caves=2");
        var (windows, taken) = (party.World.LayoutKeys(), party.World.LandmarkBulks());
        float edge = Math.Min(party.World.LayoutEdgeOf(side: -1), party.World.LayoutEdgeOf(side: 1));
        for (int seed = 1; seed <= 10; seed++)
        {
            SharedRandom.Seed(seed);
            var houses = Rules.PlaceBackdrops(House, windows, taken, edge);
            Assert.True(houses.Count > 10, $"{houses.Count} houses");
            Assert.All(houses, house => Assert.True(Rules.Fits(house.Bulk, windows, taken)));
            Assert.All(houses, house => Assert.InRange(Math.Abs(house.X), GameConfig.I.layout.baseGap, edge));
            foreach (var block in houses.GroupBy(house => house.Block))
            {
                Rules.Spot[] row = [.. block];
                Assert.InRange(row.Length, 2, 4);
                Assert.Equal(Enumerable.Range(0, row.Length), row.Select(house => house.Depth).Order());
                for (int i = 1; i < row.Length; i++)
                {
                    Assert.False(row[i].Kind == "spire" && row[i - 1].Kind == "spire");
                    var (a, b) = (row[i - 1].Bulk, row[i].Bulk);

                    // Neighbours overlap by a share of the narrower one, or leave a slit between them.
                    float overlap = GameConfig.I.layout.lapMax * Math.Min(a.Width, b.Width);
                    Assert.InRange(Rules.Apart(a.Lo, a.Hi, b.Lo, b.Hi), -overlap - 1, GameConfig.I.layout.slitMax);
                }
            }
        }

        static Rules.Bulk House(string kind, int seed) => kind == "spire"
            ? Rules.Bulk.Of(kind, new Rect(-40, 0, 80 + seed % 40, 300))
            : Rules.Bulk.Of(kind, new Rect(-110, 0, 200 + seed % 60, 140));
    }

    /// <param name="widths">Pixels of each thing in the row; each band needs 20 more in front of its first one.</param>
    /// <param name="lengths">Pixels of each band of ground that the caves cut off, from the base outwards.</param>
    /// <param name="arena">Pixels that the last thing needs behind it.</param>
    /// <param name="firstStays">Whether the first thing must stand in the first band.</param>
    /// <param name="outer">Index of a thing that must stand in one of the two outer bands; −1 for none.</param>
    /// <param name="cuts">Index of each band's first thing, and the end of the last band; empty if nothing fits.</param>
    [Theory]
    // The way to share wins whose fullest band is the least full, and of equal ones the first.
    [InlineData("100 100",     "300 300",     0,   false, -1, "0 1 2")]
    [InlineData("",            "300 300",     0,   false, -1, "0 0 0")]
    [InlineData("100 100 100", "90 90 500",   0,   false, -1, "0 0 0 3")]
    // A first thing that stays, an open ground behind the last one, and one that belongs far out.
    [InlineData("250 50",      "300 900",     0,   true,  -1, "0 1 2")]
    [InlineData("100 100",     "500 300",     250, false, -1, "0 2 2")]
    [InlineData("200 10 10",   "300 300 300", 0,   false, 0,  "0 0 1 3")]
    // Only the last band may overflow.
    [InlineData("900",         "300 300",     0,   false, -1, "0 0 1")]
    [InlineData("900",         "300 300",     0,   true,  -1, "")]
    public void ARowIsSharedOutEvenly(string widths, string lengths, float arena, bool firstStays, int outer, string cuts)
    {
        var split = new BandSplit(Numbers(widths), Numbers(lengths), start: 20, arena, firstStays, outer);
        Assert.Equal(cuts, string.Join(' ', split.Best() ?? []));

        static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(float.Parse)];
    }

    [Fact]
    public void EveryThingOfTheWorldHasAPassport()
    {
        var things = typeof(World).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Entity)) && !type.IsAbstract);
        Assert.Equal("", string.Join(' ', things.Where(type => Rules.Find(type) == null).Select(type => type.Name)));
    }
}
