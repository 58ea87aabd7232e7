using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Base;

public class CaravanTests
{
    /// <summary>A party in the desert, without raids.</summary>
    static Drive Desert(params string[] keys)
    {
        var drive = new Drive(["--biome=desert", "--peace", .. keys]);
        drive.For(0.1f);
        return drive;
    }

    /// <summary>Beams at a camel until it has taken all that it takes, or has given all its gold.</summary>
    static void Beam(Drive drive, Camel camel)
    {
        drive.ClearAround(camel);
        drive.Hero.X = camel.X - 10;
        drive.For(3);
        Assert.Same(camel, drive.Hero.Candidate);
        for (int i = 0; i < 150 && !camel.Done; i++) drive.For(0.1f, beam: true);
        drive.For(0.1f);
        Assert.True(camel.Done, $"It holds {camel.Deposit} g and {camel.Gold} g of gold.");
    }

    [Fact]
    public void TheFirstCamelComesAtTheSecondNoonAndSixGramsComeBackAsNine()
    {
        using var drive = Desert();
        var (party, w, caravan) = (drive.Party, drive.Party.World, drive.Party.World.Caravan);
        var camel = Assert.Single(caravan.Camels);
        int day = w.Day;
        party.Until(() => camel.Alpha > 0, 400);
        Assert.Equal(caravan.OasisR, camel.X, 1f);
        drive.Hero.X = caravan.SlotX(0) - 200;
        party.Until(() => !caravan.Away, 400);
        Assert.Equal((day + 1, 0, caravan.SlotX(0)), (w.Day, caravan.Trips, camel.X));
        Assert.Equal(World.DayLength / 2, w.CycleT, 0.5f);

        drive.For(3);
        // With nobody beside it, the camel neither kneels nor takes anything.
        Assert.Equal((Camel.Pose.Stand, 0), (camel.Now, camel.Charge(1)));
        drive.Hero.Energy = 7;
        Beam(drive, camel);
        Assert.Equal(1, drive.Hero.Energy, 0.01f);

        party.Until(() => caravan.Away, 2);

        // Each trip takes a whole sol.
        float departure = w.SolNow;
        party.Until(() => !caravan.Away, 400);
        Assert.Equal(1, w.SolNow - departure, 0.002f);
        drive.Hero.Energy = 0;
        Beam(drive, camel);
        Assert.Equal(9, drive.Hero.Energy, 0.01f);

        // The empty trip fetches a second camel, which nobody sees on the way out.
        party.Until(() => caravan.Away, 2);
        drive.For(10);
        Assert.Equal([1, 0], caravan.Camels.Select(c => c.Alpha));
        party.Until(() => !caravan.Away, 400);
        Assert.All(caravan.Camels, c => Assert.Equal((1, 0, false), (c.Alpha, c.Gold, c.Done)));
    }

    [Fact]
    public void CamelsKneelFromTheRearOneByOne()
    {
        using var drive = Desert("--caravan=trip");
        var caravan = drive.Party.World.Caravan;
        drive.Party.Until(() => caravan.Unloading, 300);
        // With the key "--caravan=trip" time has run faster until now.
        Assert.Equal(1, Cheats.TimeScale);
        for (int i = 2; i >= 0; i--, drive.For(0.5f))
        {
            drive.Party.Until(() => caravan.Camels[i].Now != Camel.Pose.Stand, 0.3f);
            Assert.Equal(i, caravan.Camels.Count(c => c.Now == Camel.Pose.Stand));
        }
    }

    /// <summary>
    /// The beam keeps to what it met first, so it matters from which side the hero comes. At these bases the charge station or a
    /// vein of crystal stands where camels could rest, and robots have broken there.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    public void AHeroChoosesEachCamelByWhereHeStands(int seed)
    {
        using var party = new Party("--seed=" + seed, "--biome=desert", "--peace", "--caravan");
        var (w, caravan) = (party.World, party.World.Caravan);
        w.Station.Energy = ChargeStation.Capacity;
        Entity[] things = [.. caravan.Camels, .. caravan.Camels.Select(camel => w.UnearthWreck(camel.X, Robot.Role.Builder))];
        AssertChosenFromBothSides(party, things);
    }

    /// <summary>At this base, the only room that was left for a broken miner is where camels rest.</summary>
    [Fact]
    public void AMinerThatLiesAmongTheCamelsFromTheStartIsChosenToo()
    {
        using var party = new Party("--seed=206", "--biome=desert", "--peace", "--caravan");
        var caravan = party.World.Caravan;
        var miner = Assert.Single(party.World.Wrecks, wreck => caravan.RestSpan.lo < wreck.X && wreck.X < caravan.RestSpan.hi);
        AssertChosenFromBothSides(party, [.. caravan.Camels, miner]);
    }

    /// <summary>The day board makes way for the camp. Otherwise the third camel would lie over the first crystal.</summary>
    [Fact]
    public void TheFirstCrystalIsChosenBesideLyingCamels()
    {
        using var party = new Party("--seed=913", "--biome=desert", "--peace", "--caravan");
        AssertChosenFromBothSides(party, [.. party.World.Caravan.Camels, party.World.StarterRock]);
    }

    /// <summary>In parties of earlier versions, camels rest right under the mast of the charge station or of the first crystal.</summary>
    /// <param name="left">Pixels from that thing to the camp, which lies to its left.</param>
    [Theory]
    [InlineData(66, true)]
    [InlineData(0, false)]
    public void ACampFromASaveMovesOffOtherMasts(float left, bool ofStation)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=40", "--biome=desert", "--caravan", save))
        {
            var w = party.World;
            w.Caravan.X = (ofStation ? w.Station.X : w.StarterRock.X) - left;
            Assert.True(w.WriteSave());
        }
        using var next = new Party("--peace", save);
        var (there, camels) = (next.World, next.World.Caravan.Camels);
        (there.hero.X, there.Station.Energy) = (there.Caravan.SlotX(1), ChargeStation.Capacity);
        AssertChosenFromBothSides(next, [.. camels, ofStation ? there.Station : there.StarterRock]);
    }

    static void AssertChosenFromBothSides(Party party, Entity[] things)
    {
        var w = party.World;
        party.Until(() => Array.TrueForAll(things, thing => thing.HasAntenna()), 10);
        for (int way = -1; way <= 1; way += 2)
        {
            HashSet<Entity> chosen = [];
            for (int x = -200; x <= 200; x++)
            {
                w.hero.X = w.Caravan.SlotX(1) + way * x;
                chosen.Add(w.hero.Candidate = w.FindBeamTarget(w.hero));
            }
            Assert.All(things, thing => Assert.Contains(thing, chosen));
        }
    }

    [Fact]
    public void ASkipOfTimeDoesNotMoveTheCaravan()
    {
        using var drive = Desert("--caravan");
        var w = drive.Party.World;
        foreach (var camel in w.Caravan.Camels) camel.Charge(1);
        drive.For(5);
        float x = w.Caravan.Camels[0].X;
        // Less than half a sol would count as a long frame.
        w.CycleT += 0.52f * Caravan.Cycle;
        drive.For(1);
        Assert.Equal(x - w.Caravan.Speed, w.Caravan.Camels[0].X, 2f);
    }

    [Fact]
    public void APlantedFootGoesBackAPixelWithEachFrameOfTheWalk()
    {
        using var party = new Party("--seed=5");
        // The camel faces left. In these frames the leftmost pixel on the ground belongs to the same foot.
        const int PLANTED = 5;
        int[] toes = [.. Tex.Frames("camel_walk")[..PLANTED].Select(frame =>
            Array.FindIndex(Tex.Pixels(frame, out _, out _), pixel => pixel.A > 0))];
        Assert.Equal(Enumerable.Range(toes[0], PLANTED), toes);
    }

    /// <summary>A full deposit is 41 grains, and a full load of gold 58. At most 32 a second come or go.</summary>
    [Fact]
    public void SandTricklesInAndOutToTheLastGrain()
    {
        using var party = new Party("--seed=5");
        var sand = new HumpSand();
        void Run(float seconds)
        {
            for (int i = 0; i < seconds * 60; i++) sand.Tick(1 / 60f, at: default, lean: 0, mast: new(0, 10), order: 0, alpha: 0);
        }

        sand.PourBlue(HumpSand.DepositGrains(1));
        Run(0.5f);
        Assert.InRange(sand.Blue, 8, 16);
        Run(3);
        Assert.Equal(41, sand.Blue);

        sand.TurnGold(HumpSand.ReturnGrains(1));
        Assert.Equal((0, 58), (sand.Blue, sand.GoldLeft));
        sand.DrainGold(want: 0);
        Run(1);
        Assert.InRange(sand.GoldLeft, 26, 27);
        Run(1);
        Assert.Equal(0, sand.GoldLeft);
    }
}
