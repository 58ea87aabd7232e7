/*
 * Tests the garden's plinth: when a price counts as paid, when its tap gives grams and how its arm
 * moves. Each test has its own Garden and calls FixNow before it looks at anything beyond the
 * first repair. Taker accepts grams for what the tree asks, while Giver supplies them from the
 * tree's store.
 */
using Tarnwel;

namespace Game.Tests.Base;

public class PlinthTests
{
    [Theory]
    [InlineData(0.004f, true)]
    [InlineData(0.006f, false)]
    public void APriceCountsAsPaidIfLessThanHalfAHundredthIsMissing(float missing, bool paid)
    {
        using var garden = new Garden();
        garden.Plinth.Energy = Plinth.FixCost - missing;
        Assert.Equal(paid, garden.Plinth.Paid);
        garden.Plinth.FixNow();

        // What the tree asks for is a second price; Payed tells whether that one is paid.
        garden.Plinth.Ask(cost: 4);
        garden.Plinth.Paying = 4 - missing;
        Assert.Equal((paid, !paid), (garden.Plinth.Payed, garden.Plinth.Taker.CanAccept()));
    }

    [Fact]
    public void TheTapOpensAtAWholeGramAndStaysOpenUntilNothingIsLeft()
    {
        using var garden = new Garden();
        garden.Plinth.FixNow();
        (float Store, bool Open)[] steps =
            [(0.9f, false), (1.2f, true), (0.9f, true), (0.02f, true), (0.01f, false), (0.9f, false), (1, true)];
        // The order matters, since the tap remembers: 0.9 is shut before 1.2 has opened it, open
        // afterwards, and shut again once 0.01 has closed it.
        foreach (var (store, open) in steps)
        {
            garden.Tree.Energy = store;
            Assert.Equal(open, garden.Plinth.Giver.CanSupply());
        }
        garden.Tree.Energy = 1.5f;
        // The drains run from left to right: of 1.5 grams the first gets 1, the second the
        // remaining 0.5 and the third nothing.
        Assert.Equal((1f, 0.5f, 0f), (garden.Plinth.Giver.Drain(1), garden.Plinth.Giver.Drain(1), garden.Plinth.Giver.Drain(1)));
        Assert.False(garden.Plinth.Giver.CanAccept() || garden.Plinth.Taker.CanSupply());
    }

    [Fact]
    public void AnArmComesOutForWorkAndGoesInAfterIt()
    {
        using var garden = new Garden();
        var arm = garden.Plinth.Taker;
        // Until the plinth is mended, the mast stands on the broken claw.
        Assert.Equal(new Vector2(-98, 17), arm.AntennaFoot());
        garden.Plinth.FixNow();
        garden.Tree.Showcase(level: 0);
        garden.Plinth.Ask(cost: 5);
        garden.Party.Seconds(1.3f);
        Assert.False(arm.FullyOut);
        garden.Party.Seconds(0.2f);
        Assert.True(arm.FullyOut);
        Assert.Equal(arm.CupAt, arm.Pos + arm.AntennaFoot());
        garden.Plinth.ClearAsk();
        garden.Party.Seconds(1.5f);
        Assert.False(arm.Spr.Enabled);
    }
}
