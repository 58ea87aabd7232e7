using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

/// <summary>
/// As the shipped settings have it, a deposit costs 3 grams, digging takes 20 seconds for ore and 30 for a crystal, and a crystal
/// holds 12 grams.
/// </summary>
public class DepositTests
{
    [Fact]
    public void OreIsPaidDugFetchedAndGrowsAgain()
    {
        using var drive = new Drive("--peace");
        var party = drive.Party;
        var ore = party.World.OreNodes.MaxBy(ore => Math.Abs(ore.X));
        Assert.Equal(3, WalkUpAndPay(drive, ore, () => ore.Ordered), 0.02f);

        Assert.InRange(Dig(ore.Dig), 19.5f, 20.5f);
        Assert.True(ore.HaulReady && !ore.Ordered);
        ore.Reserved = true;
        Assert.False(ore.HaulReady);
        ore.Hauled();

        // The ore fills up again for a second, and then the stone over it grows for another.
        GameConfig.I.resources.ironRegen = GameConfig.I.resources.ironGrow = 1;
        party.Seconds(1.5f);
        Assert.False(ore.Diggable || ore.CanAccept());
        party.Seconds(1);
        Assert.Equal((true, 3f), (ore.CanAccept(), ore.Owed));
    }

    [Fact]
    public void ACrystalGivesWhatItHoldsAndNoMore()
    {
        using var drive = new Drive("--peace");
        var party = drive.Party;
        var rock = party.World.Rocks.Where(r => !r.Starter).MaxBy(drive.RoomAround);
        Assert.Equal(3, WalkUpAndPay(drive, rock, () => rock.Ordered), 0.02f);
        Assert.InRange(Dig(rock.Dig), 29.5f, 30.5f);
        Assert.Equal((10f, 2f, 0f), (rock.Drain(10), rock.Drain(10), rock.Drain(10)));
        Assert.Equal(Rock.Phase.Spent, rock.State);
        GameConfig.I.resources.crystalRegen = GameConfig.I.resources.crystalGrow = 0.5f;
        party.Seconds(1.2f);
        Assert.Equal((true, false), (rock.CanAccept(), rock.CanSupply()));
    }

    /// <summary>A new player's first crystal is open from the start, except in the tutorial, and never grows again.</summary>
    [Theory]
    [InlineData("--peace")]
    [InlineData("--tutorial")]
    public void TheFirstCrystalVanishesWhenItIsSpent(string key)
    {
        using var party = new Party("--seed=5", key);
        party.Frames(5);
        var first = party.World.StarterRock;
        if (first.Diggable)
        {
            first.PlantBeacon();
            party.Seconds(1);
            while (!first.Dig(1)) { }
        }
        Assert.True(first.HasAntenna() && first.CanSupply());
        party.World.hero.X = first.X;
        party.Seconds(1);
        Assert.True(first.AntennaLight.Enabled);
        first.Drain(100);
        party.Frames(2);
        Assert.Equal((false, null), (first.AntennaLight.Enabled, first.Object.Find("beacon")));
        // It lies spent for 20 seconds, and then fades.
        party.Seconds(19);
        Assert.True(first.Lives());
        party.Seconds(3);
        Assert.False(first.Lives());
        Assert.Null(party.World.StarterRock);
    }

    /// <summary>A saved deposit that makes no sense becomes one that does.</summary>
    [Fact]
    public void BadRecordsAreMended()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var rock = party.World.Rocks.First(r => !r.Starter);
        rock.Restore(new() { state = (int)Rock.Phase.Open, ordered = true, charge = 900, paid = -4, tagged = true });
        Assert.Equal((false, 12f, 3f), (rock.Ordered, rock.ChargeLeft, rock.Owed));
        var ore = party.World.MakeOreNode(2400, variant: 1);
        ore.Restore(new() { state = 77, ordered = true, digT = 5 });
        Assert.Equal((OreNode.Phase.Grow, false, 1f), (ore.State, ore.Ordered, ore.DugK));
    }

    /// <summary>
    /// The hero throws his beacon by himself when he comes near, and beams. Returns the grams that it cost him.
    /// </summary>
    static float WalkUpAndPay(Drive drive, Entity deposit, Func<bool> paid)
    {
        const float PURSE = 5;
        var hero = drive.Hero;
        int way = Maths.Side(deposit.X);
        hero.X = deposit.X - way * (GameConfig.I.beam.beaconThrow + 100);
        drive.For(1);
        Assert.False(deposit.CanAccept());
        for (int i = 0; i < 100 && way * (deposit.X - hero.X) > 60; i++) drive.For(0.1f, way);
        drive.For(1.5f);
        Assert.True(deposit.CanAccept(), "No beacon has landed.");
        hero.Energy = PURSE;
        for (int i = 0; i < 200 && !paid(); i++) drive.For(0.1f, beam: true);
        Assert.True(paid(), $"The beam goes to {hero.Candidate}.");
        drive.For(0.1f);
        return PURSE - hero.Energy;
    }

    /// <summary>Returns the seconds for which one miner has to dig.</summary>
    static float Dig(Func<float, bool> dig)
    {
        float t = 0;
        while (!dig(0.25f)) t += 0.25f;
        return t;
    }
}
