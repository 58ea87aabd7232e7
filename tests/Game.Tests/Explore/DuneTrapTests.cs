/*
 * Checks how pets buried in the sand are freed, fetched by couriers and brought into the lab, also
 * across saves. Steering is fed straight into the first player's input and holds until it is
 * replaced, so each run ends by feeding an empty one. Tests that are not about digging restore a
 * trap with no layers left, which frees its pet without any runs.
 */
using Tarnwel;
using Phase = Tarnwel.TwinCouriers.Phase;

namespace Game.Tests.Explore;

public class DuneTrapTests
{
    /// <summary>Drives over the sand under which a pet lies. Each boosted run blows one layer off.</summary>
    static void RunThrough(Explorer v, DuneTrap trap, int way, bool boost)
    {
        // Multiplying by the direction lets one comparison serve both ways. For a trap at 1000 and
        // way -1, he starts at 1140 and the run ends once he is below 960.
        v.Stand(trap.X - way * 140);
        GameInput.First.Fed = new() { Axis = (sbyte)(way * 127), Boost = boost };
        v.Party.Until(() => (v.Hero.X - trap.X) * way > 40, 6);
        GameInput.First.Fed = new();
        // A layer is not taken off at the moment of crossing, so the callers can read the count
        // only after this pause.
        v.Party.Seconds(1.5f);
    }

    [Fact]
    public void ThreeRunsFreeAPetAndTheTwinsCarryItToTheLab()
    {
        using var v = new Explorer("--biome=desert", "--pettrap");
        var (trap, lab, miner) = (v.World.PetTrapOf("miner"), v.World.petLab, PetHall.Index("miner"));
        Assert.Equal(140, Math.Abs(trap.X - v.Hero.X), 1.0);
        RunThrough(v, trap, 1, boost: false);
        // Crossing without boost must leave all three layers.
        Assert.Equal(3, trap.Left);
        foreach (var (way, layers) in ((int, int)[])[(1, 2), (-1, 1), (1, 0)])
        {
            RunThrough(v, trap, way, boost: true);
            Assert.Equal((layers, layers == 0), (trap.Left, trap.Free));
        }
        v.Party.Until(() => trap.Taken, 25);
        v.Party.Seconds(25);
        // Long after the pet was taken it is still not in the hall, since the hero has stayed away
        // from the lab.
        Assert.Equal((false, false), (PetHall.Home(miner), lab.TwinsHome));

        // The couriers bring the pet in only when a player is there to see it, and then nobody can pass the lab's door.
        v.PassDoor(lab.Inside.Guests);
        // He tried the door just now, and still being outside shows that it was shut to him.
        Assert.Equal((true, false, 0), (lab.Busy, Secrets.HeroInside, lab.GateOpen));
        v.Party.Until(() => PetHall.Home(miner), 25);
        v.Party.Until(() => lab.TwinsHome, 30);
        v.PassDoor(lab.Inside.Guests);
        Assert.True(Secrets.HeroInside);
    }

    [Fact]
    public void ARunCountsEvenIfSavedBeforeTheSandHasSettled()
    {
        using var v = new Explorer("--biome=desert", "--pettrap");
        var trap = v.World.PetTrapOf("miner");
        v.Stand(trap.X - 140);
        GameInput.First.Fed = new() { Axis = 127, Boost = true };
        v.Party.Until(() => v.Hero.X > trap.X, 6);
        GameInput.First.Fed = new();
        Assert.Equal(3, trap.Left);
        // The layer still counts as there in play, but the captured state already leaves it out,
        // so restoring it gives 2 instead of 3.
        trap.Restore(trap.Capture());
        Assert.Equal(2, trap.Left);
    }

    /// <summary>The couriers shut the lab's door only until the pet is in.</summary>
    [Fact]
    public void ThePetComesForWhoeverIsOutsideWhileHisPartnerIsInTheHall()
    {
        using var v = new Explorer("--biome=desert", "--coop");
        var (trap, lab) = (v.World.petTraps[0], v.World.petLab);
        v.Party.Seconds(6);
        v.PassDoor(lab.Inside.Guests);
        // The second player waits near the lab, so somebody outside can see the pet come while the
        // first is in the hall.
        v.Stand(lab.X - 100, seat: 1);
        trap.Restore(new() { left = 0 });
        v.Party.Until(() => trap.Home, 60);
        Assert.True(Secrets.HeroInside);
        v.PassDoor(lab.Inside.Guests);
        Assert.False(Secrets.HeroInside);
    }

    [Fact]
    public void PetsThatASaveHoldsOnTheirRopesArriveOneAfterTheOther()
    {
        // Three parties share one save. Each is closed before the next starts: the first saves the
        // pets on their ropes, the second brings them home, and the third checks what was kept.
        using (var v = new Explorer("--biome=desert", Explorer.SaveKey))
        {
            foreach (var trap in v.World.petTraps) trap.Restore(new() { left = 0 });
            v.Party.Until(() => Scenes.All<TwinCouriers>().All(twins => twins.State >= Phase.Spool), 25);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
        {
            v.Stand(v.World.petLab.X - 100);
            // The checks run at each poll, so a second pair of couriers fails the test while it is
            // there and not only at the end.
            v.Party.Until(() =>
            {
                var here = Scenes.All<TwinCouriers>().Where(twins => twins.State != Phase.Away).ToArray();
                Assert.InRange(here.Length, 0, 1);
                // The couriers of the first pet don't fall asleep where those of the second would have to land.
                Assert.DoesNotContain(here, twins => twins.State > Phase.MakeWay && v.World.petTraps.Exists(trap => !trap.Home));
                return v.World.petTraps.TrueForAll(trap => trap.Home) && v.World.petLab.TwinsHome;
            }, 100);
            Assert.True(v.World.WriteSave());
        }
        using (var v = new Explorer(Explorer.SaveKey))
            Assert.Equal((null, true), (Scenes.First<TwinCouriers>(), PetHall.Home(PetHall.Index("flame"))));
    }

    [Theory]
    [InlineData("desert")]
    [InlineData("winter")]
    public void ABiomesPetsLieOnOppositeSidesBehindTheFirstCave(string biome)
    {
        using var party = new Party("--seed=9", "--biome=" + biome);
        var traps = party.World.petTraps;
        Assert.Equal(Biomes.Current.Pets, traps.Select(trap => trap.Kind.Key));
        // The product is negative only if the two lie on different sides of 0, as -3 and 4 do.
        Assert.True(traps[0].X * traps[1].X < 0 && traps.TrueForAll(trap => Math.Abs(trap.X) > World.CaveAt(1)));
    }
}
