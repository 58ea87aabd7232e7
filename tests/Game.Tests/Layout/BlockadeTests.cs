using Tarnwel;

namespace Game.Tests.Layout;

public class BlockadeTests
{
    /// <summary>The pixels that a pile shows.</summary>
    static Color32[] Shown(Blockade pile) => Tex.Sheet(pile.Object.Find("sprite").Get<SpriteRenderer>().Sprite.Texture);
    static int Mass(Blockade pile) => Shown(pile).Count(px => px.A > 0);

    /// <summary>A hero stops 12 pixels from the pile's face, which is at 500, a robot 14.</summary>
    /// <param name="side">On which side of its face the pile lies; the hero and the robot come from the other.</param>
    /// <param name="x">Where both want to go; hero, robot: how far they get.</param>
    [Theory]
    [InlineData(-1, 480, 512, 514)]
    [InlineData(-1, 520, 520, 520)]
    [InlineData(1, 520, 488, 486)]
    public void AStandingPileHoldsHeroAndRobotsAndAFallingOneNobody(int side, float x, float hero, float robot)
    {
        using var party = new Party("--seed=5");
        var pile = Blockade.Create(party.World.Stage, side, 500);
        Assert.Equal((hero, robot), (Blockade.HoldHero(x), Blockade.HoldUnit(x)));
        pile.Fall();
        Assert.Equal((x, x), (Blockade.HoldHero(x), Blockade.HoldUnit(x)));
    }

    [Fact]
    public void APileWithoutItsPicturesIsNotThere()
    {
        using var party = new Party("--seed=5");
        Assert.Null(Blockade.Create(party.World.Stage, side: 1, inner: 500, "no_such_pile"));
        Assert.Single(party.TakeErrors());
        Assert.Equal(900, Blockade.HoldHero(900));
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void APileSinksUnderTheBeamsFrontAndMeltsToNothing(int side)
    {
        using var party = new Party("--seed=5");
        var pile = Blockade.Create(party.World.Stage, side, side * 500);
        int whole = Mass(pile);
        pile.Fall();
        party.Seconds(0.1f);
        Assert.InRange(Mass(pile), 0.95 * whole, whole);

        // The pile comes loose from the top down. The builder's beam follows that front, and ends when it finds nothing more.
        for (float y = float.MaxValue; pile.BeamAim is { } aim; party.Frames())
            Assert.InRange(aim.Y, 0, y = Math.Min(y, aim.Y));
        Assert.InRange(Mass(pile), 0.3 * whole, 0.7 * whole);

        // The heap melts for 7 seconds, and 0.8 seconds later its last dust is gone.
        party.Seconds(7.4f);
        Assert.Equal((0, false), (Mass(pile), pile.Gone));
        party.Seconds(0.6f);
        Assert.True(pile.Gone);
    }

    [Fact]
    public void StandingPilesAndAHologramCostNoMemory()
    {
        using var party = new Party("--seed=5", "--blockade");
        SecretHints.Show(party.World.hero, HintHolo.Kind.Walk);
        party.Seconds(5);
        long Cost()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            party.Frames(20);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The painter's pool still grows whenever more clods than ever roll down the piles at once.
        Assert.Contains(0, Enumerable.Range(0, 20).Select(_ => Cost()));
    }

    [Fact]
    public void TwoMachinesWithDifferentVisualChanceSeeTheSameCollapseAndThrowTheSameDice()
    {
        static (Color32[] Pixels, string World) Melted(int visual)
        {
            using var party = new Party("--seed=5", "--blockade=fall");
            party.Seconds(1);
            SharedRandom.Seed(visual);
            party.Seconds(10);
            return (Shown(Blockade.All[0]), party.Picture());
        }
        var (one, other) = (Melted(1), Melted(2));
        Assert.Contains(one.Pixels, px => px.A > 0);
        Assert.Equal(one.Pixels, other.Pixels);
        Assert.Equal(one.World, other.World);
    }
}
