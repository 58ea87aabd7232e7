using Tarnwel;

namespace Game.Tests.Base;

public class DepositTests
{
    [Fact]
    public void OreIsPaidDugFetchedAndGrowsAgain()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var ore = party.World.MakeOreNode(2400, 0);
        Assert.False(ore.CanAccept());
        ore.PlantBeacon();
        party.Seconds(1);
        Assert.Equal([1, 1, 1, 0], new[] { 1f, 1, 5, 5 }.Select(grams => ore.CanAccept() ? ore.Charge(grams) : 0));
        Assert.True(ore.Ordered);

        Assert.InRange(Dig(ore.Dig), 19.5f, 20.5f);
        Assert.True(ore.HaulReady && !ore.Ordered);
        ore.Reserved = true;
        Assert.False(ore.HaulReady);
        ore.Hauled();
        GameConfig.I.resources.ironRegen = GameConfig.I.resources.ironGrow = 1;
        party.Seconds(1.5f);
        Assert.False(ore.Diggable || ore.CanAccept());
        party.Seconds(1);
        Assert.Equal((true, 3f), (ore.CanAccept(), ore.Owed));
    }

    [Fact]
    public void ACrystalGivesWhatItHoldsAndNoMore()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var rock = party.World.Rocks.First(r => !r.Starter);
        rock.PlantBeacon();
        party.Seconds(1);
        Assert.Equal(3, rock.Charge(9));
        Assert.InRange(Dig(rock.Dig), 29.5f, 30.5f);
        Assert.Equal((10f, 2f, 0f), (rock.Drain(10), rock.Drain(10), rock.Drain(10)));
        Assert.Equal(Rock.Phase.Spent, rock.State);
        GameConfig.I.resources.crystalRegen = GameConfig.I.resources.crystalGrow = 0.5f;
        party.Seconds(1.2f);
        Assert.Equal((true, false), (rock.CanAccept(), rock.CanSupply()));
    }

    /// <summary>The first crystal of a new player is open from the start and goes for good.</summary>
    [Fact]
    public void TheFirstCrystalVanishesWhenItIsSpent()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var first = party.World.StarterRock;
        Assert.True(first.HasAntenna() && first.CanSupply());
        first.Drain(100);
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
        rock.Restore(new() { state = 2, ordered = true, charge = 900, paid = -4, tagged = true });
        Assert.Equal((false, 12f, 3f), (rock.Ordered, rock.ChargeLeft, rock.Owed));
        var ore = party.World.MakeOreNode(2400, 1);
        ore.Restore(new() { state = 77, ordered = true, digT = 5 });
        Assert.Equal((OreNode.Phase.Grow, false, 1f), (ore.State, ore.Ordered, ore.DugK));
    }

    static float Dig(Func<float, bool> dig)
    {
        float t = 0;
        while (!dig(0.25f)) t += 0.25f;
        return t;
    }
}
