using Game.Tests.Hero;
using Tarnwel;
using static Tarnwel.PackWorkshop;

namespace Game.Tests.Base;

/// <summary>
/// The workshop that prints a larger backpack. Launch keys bring the hero there: "--workshop" to one that still sleeps,
/// "--workshopready" to one with a backpack ready, "--workshophand" so near that its arm begins to change his backpack.
/// </summary>
public class PackWorkshopTests
{
    /// <summary>Seconds within which the arm has changed a hero's backpack.</summary>
    const float HANDOVER_SECONDS = 90;

    static World World => World.I;
    static PackWorkshop Workshop => World.Workshop;
    static EnergyDome Dome => Scenes.First<EnergyDome>();
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");

    static bool Shown(string layer) => Workshop.Object.Find(layer).Get<SpriteRenderer>().Enabled;

    /// <summary>Which parts are printed, as in "rv-": r is the rim, v the cover, c the core.</summary>
    static string Parts() =>
        $"{(Shown("part_rim") ? 'r' : '-')}{(Shown("part_cover") ? 'v' : '-')}{(Shown("part_core") ? 'c' : '-')}";

    static void UntilSpent(Party party) => party.Until(() => Workshop.State == Phase.Spent, HANDOVER_SECONDS);

    /// <summary>Begins a party of two. The second player's walker has come out of the base already.</summary>
    static Party WithPartner(string key, out Protagonist second)
    {
        var party = new Party("--seed=5", key, "--peace", "--coop");
        second = Seat.Second.Hero;
        // The key has brought both to the workshop, but he is to come there later.
        second.X = World.HomeX;
        party.Seconds(1);
        second.SkipLeave();
        return party;
    }

    [Theory]
    [InlineData(3, "r-- rv- rvc")]
    [InlineData(2, "r-- rvc")]
    [InlineData(1, "rv-")]
    public void ItWakesForAHeroAndPrintsByTheDawns(int days, string partsBySol)
    {
        using var drive = new Drive("--workshop", "--peace");
        GameConfig.I.pack.workshopDays = days;
        drive.For(1);
        Assert.Equal((Phase.Asleep, true), (Workshop.State, Shown("pw_sand")));

        float slowest = 1;
        drive.For(2.5f, axis: 1, each: () => slowest = Math.Min(slowest, SlowMotion.Factor));
        Assert.Equal(GameConfig.I.pack.workshopSlow, slowest, 0.01f);
        drive.For(6);
        Assert.Equal((1, false), (SlowMotion.Factor, Shown("pw_sand")));

        drive.Hero.X = 0;
        foreach (string parts in partsBySol.Split(' '))
        {
            drive.For(6);
            Assert.Equal((Phase.Printing, parts), (Workshop.State, Parts()));
            World.Day++;
            World.CycleT = 0;
        }
        drive.For(0.1f);
        Assert.Equal((Phase.Ready, "rvc"), (Workshop.State, Parts()));
    }

    /// <summary>The sky over the platform may have gone round to an earlier hour of the same sol.</summary>
    [Fact]
    public void TheFirstPartGoesOnGrowingWhenTheHeroComesBackFromSpaceAtAnEarlierHour()
    {
        using var drive = new Drive("--workshop", "--peace");
        World.CycleT = World.DayLength / 2;
        drive.Hero.X = Workshop.X;
        drive.Until(() => Workshop.State == Phase.Printing);
        World.CycleT = World.DayLength / 4;
        drive.For(1);
        Workshop.Section(out float before);
        drive.For(5);
        Workshop.Section(out float after);
        Assert.True(after > before && before > 0);
    }

    [Theory]
    [InlineData("legs")]
    [InlineData("spider")]
    [InlineData("tracks")]
    public void TheHeroDrivesOffWithALargerPackAndAllThatHeCarried(string walker)
    {
        using var drive = new Drive("--workshopready", "--peace", "--walker=" + walker, "--packplanks=1");
        var hero = drive.Hero;
        float held = hero.MaxEnergy, grams = hero.Energy;
        drive.For(5, axis: 1);
        Assert.True(hero.InCutscene && Dome.IsUp);
        Assert.Equal(Workshop.X + GameConfig.I.pack.workshopPackAt, hero.PackCenter.X, 12f);

        UntilSpent(drive.Party);
        float stood = hero.X;
        drive.For(2, axis: -1);
        Assert.Equal(("Горб 1", 1, "---"), (hero.PackShape.Title, hero.PackPlanks, Parts()));
        Assert.Equal(grams, hero.pack.Energy, 0.01f);
        Assert.True(hero.MaxEnergy > held && hero.PackShown && hero.X < stood - 50 && Dome.IsDown);
        drive.For(20);
        Assert.False(World.Stage.Find("old_pack").Lives());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(7)]
    public void NothingLargeStandsInFrontOfIt(int seed)
    {
        using var party = new Party("--seed=" + seed);
        var large = Scenes.All<Entity>().Where(thing => thing is IronPile or TurretLab or Cave or Rock or OreNode);
        Assert.DoesNotContain(large, thing => Math.Abs(thing.X - Workshop.X) < PackWorkshopKit.Width / 2);
    }

    [Fact]
    public void AHeroWithoutAPackGetsOne()
    {
        using var party = new Party("--seed=5", "--workshophand", "--peace");
        World.hero.pack.Destroy();
        World.hero.pack = null;
        UntilSpent(party);
        Assert.Equal(("Горб 1", false), (World.hero.pack.Shape.Title, World.hero.InCutscene));
    }

    /// <param name="swapped">Whether the arm has taken his old backpack already.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhenTheSecondPlayerLeavesInTheMiddleThePackWaitsForTheFirst(bool swapped)
    {
        using var party = new Party("--seed=5", "--workshopready", "--peace", "--coop");
        party.Seconds(1);
        var second = Seat.Second.Hero;
        second.X = Workshop.X;
        party.Seconds(8);
        Assert.True(second.InCutscene);
        if (swapped) party.Until(() => second.HidePack, HANDOVER_SECONDS);
        second.Energy = 2.5f;
        World.LeaveSecond();
        Assert.Equal(2.5f, World.parkedGrams);
        party.Seconds(2);
        Assert.Equal((Phase.Ready, true, "rvc"), (Workshop.State, Dome.IsDown, Parts()));

        World.hero.X = Workshop.X;
        UntilSpent(party);
        Assert.Equal("Горб 1", World.hero.PackShape.Title);
    }

    /// <summary>The plank has just left his old backpack, and the new one hasn't made room for it yet.</summary>
    [Fact]
    public void APlankInTheAirIsNotLostWhenTheSecondPlayerLeaves()
    {
        using var party = WithPartner("--workshopready", out var second);
        second.X = Workshop.X;
        second.GivePlanks(2);
        party.Until(() => Scenes.All<MemoryPlank>().Any(static plank => plank.Pouring), HANDOVER_SECONDS);
        World.LeaveSecond();
        party.Seconds(2);
        Assert.Equal(2, World.PlankBank + LostPlanks.All.Sum(static row => row.Count));
    }

    [Fact]
    public void TheOtherHeroWaitsUnderTheDomeAndGetsTheSamePack()
    {
        using var party = WithPartner("--workshophand", out var second);
        second.X = Workshop.X - 100;
        party.Seconds(1);
        Assert.True(second.InCutscene);
        UntilSpent(party);
        Assert.Equal(("Горб 1", false), (second.PackShape.Title, second.InCutscene));
    }

    /// <summary>He is held as soon as he comes under the dome, and can't defend himself there.</summary>
    [Fact]
    public void NothingBehindTheGlassReachesTheOtherHeroWhoIsHeldUnderTheDome()
    {
        using var party = WithPartner("--workshophand", out var second);
        (second.X, second.Energy) = (Workshop.X - 165, 3);
        // The gimlet reaches farthest.
        foreach (var kind in (RaidKind[])[BeastParts.Frog, BeastParts.Brooder, BeastParts.Gimlet])
            World.Hatch(kind.Make(), side: Maths.Side(Workshop.X)).X = Workshop.X - 350;
        UntilSpent(party);
        Assert.Equal((true, 3), (second.IsWhole, second.Energy));
    }

    /// <summary>A walker is held like this while its pilot sits in the titan.</summary>
    [Fact]
    public void AnEmptyWalkerAtTheWorkshopKeepsNoPackFromTheOtherHero()
    {
        using var party = WithPartner("--workshopready", out var second);
        second.Hold(on: true);
        second.X = Workshop.X;
        party.Frames(3);
        Assert.Equal(Phase.Ready, Workshop.State);
        World.hero.X = Workshop.X - 60;
        party.Frames(3);
        Assert.Equal((Phase.Handing, true), (Workshop.State, World.hero.InCutscene));
    }

    /// <summary>A walker is held like this while its pilot sits in the titan, or while it comes out of a portal.</summary>
    [Fact]
    public void AWalkerThatItsPlayerDoesNotSteerPassesUnderTheDome()
    {
        using var party = WithPartner("--workshophand", out var second);
        second.Hold(on: true);
        second.X = Workshop.X - 100;
        party.Seconds(1);
        Assert.Equal((true, false), (World.hero.InCutscene, second.InCutscene));
        second.Hold(on: false);
        party.Frames(2);
        Assert.True(second.InCutscene);
    }

    /// <param name="worn">Size of the backpack that he comes with, from 0.</param>
    /// <param name="swapped">Whether the arm has taken it already.</param>
    /// <param name="ends">Name of the one that he leaves with.</param>
    [Theory]
    [InlineData(0, false, "Горб 1")]
    [InlineData(0, true,  "Горб 1")]
    [InlineData(2, false, "Горб 3")]
    [InlineData(2, true,  "Горб 3")]
    public void APartySavedInTheMiddleGetsOneUpgradeAndKeepsItsPlanks(int worn, bool swapped, string ends)
    {
        using (var party = new Party("--seed=5", "--workshophand", "--peace", "--packplanks=1", "--pack=" + worn, SaveKey))
        {
            party.Seconds(8);
            if (swapped) party.Until(() => World.hero.HidePack, HANDOVER_SECONDS);
            Assert.True(World.WriteSave());
        }
        using (var party = new Party("--seed=5", "--peace", SaveKey))
        {
            UntilSpent(party);
            party.Seconds(1);
            Assert.Equal((ends, 1), (World.hero.PackShape.Title, World.hero.PackPlanks));
        }
    }

    /// <summary>
    /// Whichever player is being served, both end up with one and the same kind of backpack, and a plank stays with its owner.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TwoPlayersWhoSaveInTheMiddleGetOneUpgradeEach(int served)
    {
        using (var party = new Party("--seed=5", "--workshopready", "--peace", "--coop", SaveKey))
        {
            party.Seconds(1);
            var (hero, other) = served == 0 ? (World.hero, Seat.Second.Hero) : (Seat.Second.Hero, World.hero);
            (hero.X, other.X) = (Workshop.X, Workshop.X - 900);
            hero.GivePlanks(1);
            party.Until(() => hero.HidePack, HANDOVER_SECONDS);
            Assert.True(World.WriteSave());
        }
        using (var party = new Party("--seed=5", "--peace", "--coop", SaveKey))
        {
            party.Seconds(1);
            Assert.Equal((Phase.Spent, "Горб 1", "Горб 1"),
                (Workshop.State, World.hero.PackShape.Title, Seat.Second.Hero.PackShape.Title));
            Assert.Equal(served == 0 ? (1, 0) : (0, 1), (World.hero.PackPlanks, Seat.Second.Hero.PackPlanks));
        }
    }

    [Theory]
    [InlineData(0, Phase.Spent)]
    [InlineData(1, Phase.Asleep)]
    public void NobodyLiftsOffWithTheSmallestPack(int worn, Phase after)
    {
        using var party = new Party("--seed=5", "--pack=" + worn);
        OnLiftoff(World);
        Assert.Equal(("Горб 1", after), (World.hero.PackShape.Title, Workshop.State));

        // Time slows down where somebody first meets a workshop that can still do something for him.
        World.hero.X = Workshop.X;
        party.Seconds(1);
        Assert.Equal(after == Phase.Spent, SlowMotion.Factor == 1);
    }

    /// <summary>
    /// The arm's way depends on the place of the hero's back, and twisters come at other times on each computer of a network game.
    /// </summary>
    [Fact]
    public void ATwisterOverTheHeroDoesNotDelayTheArm()
    {
        int Frames(bool twister)
        {
            using var party = new Party("--seed=5", "--workshophand", "--peace");
            int frames = 0;
            party.Until(() =>
            {
                frames++;
                if (twister) TwisterToss.Sweep(World.hero.X, half: 1);
                return Workshop.State == Phase.Spent;
            }, HANDOVER_SECONDS);
            return frames;
        }

        Assert.Equal(Frames(twister: false), Frames(twister: true));
    }

    [Fact]
    public void TheDomeDrivesCreaturesOutAndKeepsThemThere()
    {
        using var party = new Party("--seed=5", "--workshopdome");
        party.Frames(2);
        // Names and pixels from the dome's middle: a creature on the left, a leech and an animal on the right.
        Assert.Matches(@"^\w+ -\d+, Leech \+\d+, зверь \w+ \+\d+$", Dome.Who());
        party.Until(Dome.Clear, 8);
        for (int i = 0; i < 600; i++)
        {
            party.Frames();
            Assert.Equal("", Dome.Who());
        }
        Assert.True(Dome.IsUp && World.Enemies.Count > 0);
    }

    [Fact]
    public void LeapsGoalsAndShotsEndAtTheGlassWhileItStands()
    {
        // Pixels: from a creature's middle to its front, and from the dome's middle to where such a creature stops.
        const float FRONT = 15, EDGE = 187;
        using var party = new Party("--seed=5", "--workshophand", "--peace");
        party.Frames(2);
        float x = Workshop.X;
        float Leap(float from, float to)
        {
            to += x;
            EnergyDome.Clip(x + from, ref to, FRONT);
            return to - x;
        }
        float Goal(float at, float wanted) => EnergyDome.Blocks(x + wanted, x + at, FRONT, out float edge) ? edge - x : wanted;

        Assert.Equal([-EDGE, EDGE, -200, 300], [Leap(-300, 300), Leap(300, 0), Leap(-300, -200), Leap(0, 300)]);
        Assert.Equal([-EDGE, -EDGE, -400, EDGE], [Goal(-250, 50), Goal(-250, 400), Goal(-250, -400), Goal(0, 10)]);
        // The glass is some 145 pixels high there.
        Assert.True(EnergyDome.Stops(new(x + 100, 140)) == Dome && EnergyDome.Stops(new(x + 100, 150)) == null);
        Dome.Lower();
        Assert.Equal((300, null), (Leap(-300, 300), EnergyDome.Stops(new(x, 10))));
    }

    /// <summary>One of two players is served, and the other, who has stood beside the dome, leaves.</summary>
    [Fact]
    public void APetAndAnOrbThatTheDomeHasPushedOutFollowTheirHeroAway()
    {
        using var party = new Party("--seed=5", "--peace", "--pet");
        party.Frames(5);
        var (hero, pet, orb) = (World.hero, Scenes.First<Pet>(), World.Orbs[0]);
        (hero.X, pet.X) = (2300, 2250);
        orb.Restore(new() { x = 2250, y = 70, state = (int)TurretOrb.Phase.Escort, hp = 40 });
        var dome = new SceneObject("dome", World.Stage) { Position = new(2200, 0) }.Add<EnergyDome>();
        dome.Init(halfWidth: 120, height: 146, sortingOrder: 0);
        dome.Raise();
        party.Seconds(6);
        hero.X += 400;
        foreach (Entity follower in (Entity[])[pet, orb]) party.Until(() => Math.Abs(hero.X - follower.X) < 70, 12);
    }
}
