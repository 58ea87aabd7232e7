using Tarnwel;
using Life = Tarnwel.Protagonist.Life;

namespace Game.Tests.Hero;

/// <summary>
/// Two play, and there is no spare body left: a player whose wreck is hit lies there, and the other can raise him for 3 grams.
/// </summary>
public sealed class LyingTests : IDisposable
{
    readonly Drive drive = new("--coop", "--peace");
    Protagonist First => drive.Hero;
    static Protagonist Second => Seat.Second.Hero;

    public LyingTests()
    {
        drive.For(2);
        drive.Party.World.SpareBodies = 0;
    }

    public void Dispose() => drive.Dispose();

    /// <summary>Hits a walker far from the base, and waits until its wreck begins to crawl.</summary>
    void Break(Protagonist who)
    {
        who.X = drive.Party.World.HomeX + 700;
        who.DebugHit();
        for (float t = 0; t < 8 && who.Status != Life.Crawling; t += 0.1f) drive.For(0.1f);
        drive.For(0.5f);
    }

    /// <summary>Hits a walker and then its crawling wreck, which lies where it is from then on.</summary>
    void Lay(Protagonist who)
    {
        Break(who);
        who.DebugHit();
    }

    /// <summary>Hits both in one moment: the one who dies still gets the last spare body, so the other one lies.</summary>
    void LayBeside(Protagonist dying, Protagonist who)
    {
        drive.Party.World.SpareBodies = 1;
        Break(dying);
        Break(who);
        dying.DebugHit();
        who.DebugHit();
        Assert.Equal((Life.Dead, true), (dying.Status, who.Lying));
    }

    /// <summary>Creatures can't hurt one who lies: they would only go on to the base.</summary>
    [Fact]
    public void NoCaveSendsCreaturesAfterOneWhoLiesNearItWhileHisPartnerIsDead()
    {
        LayBeside(dying: Second, who: First);
        var world = drive.Party.World;
        var cave = world.Caves.Where(static cave => cave.X > 0).MinBy(static cave => cave.X);
        cave.Wake();
        First.X = cave.X - 90;
        drive.For(5);
        Assert.Equal((true, true, false), (First.Lying, cave.Active, world.IsNight));
        Assert.DoesNotContain(world.Enemies, static enemy => !enemy.OwnerSaves);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartnerPaysAndTheWreckCrawlsOn(bool second)
    {
        var who = second ? Second : First;
        int band = who.Band;
        Lay(who);
        drive.For(5);
        Assert.Equal((true, Life.Crawling, Entity.BAND_LYING), (who.Lying, who.Status, who.Band));
        var mast = Assert.Single(HeroWreckMast.All);
        Assert.Equal(2, mast.Charge(2));

        // Once it is paid in full, a repair takes less than four seconds.
        drive.For(4);
        Assert.True(who.Lying);
        Assert.Equal(1, mast.Charge(5));
        drive.For(4);
        Assert.Equal((false, Life.Crawling, band), (who.Lying, who.Status, who.Band));
        Assert.Empty(HeroWreckMast.All);

        float from = who.X;
        who.DebugHit();
        Assert.True(who.Lying);
        Assert.Equal(from, who.X);
    }

    /// <summary>Another mast stands right beside the wreck's usual one, and the beam keeps to the one that it meets first.</summary>
    /// <param name="side">Side from which the partner comes.</param>
    /// <param name="robot">Whether that mast is a broken robot's, and not a rock's.</param>
    /// <param name="heap">Whether broken robots lie all around, who are paid for first.</param>
    [Theory]
    [InlineData(-1, false, false)]
    [InlineData(1, false, false)]
    [InlineData(-1, true, false)]
    [InlineData(1, true, false)]
    [InlineData(-1, false, true)]
    [InlineData(1, false, true)]
    public void ThePartnerCanPayForAWreckThatLiesAtAnotherMast(int side, bool robot, bool heap)
    {
        Lay(First);
        var usual = Assert.Single(HeroWreckMast.All);
        var w = drive.Party.World;
        Entity other = robot ? w.LayWreck(First.X, Robot.Role.Builder) : w.Rocks[0];
        other.X = World.MastTop(usual).X - other.AntennaFoot().X + 6 * side;
        usual.Charge(99);
        drive.Until(() => !First.Lying);

        Wreck[] around = heap ? [.. Enumerable.Range(-4, 9).Select(i => w.LayWreck(First.X + 13 * i, Robot.Role.Builder))] : [];
        First.DebugHit();
        foreach (var wreck in around) wreck.Object.Discard();
        var mast = Assert.Single(HeroWreckMast.All);
        List<Entity> met = [];
        for (float way = 200; way >= -40; way -= 5)
        {
            Second.X = First.X + side * way;
            drive.Party.Frames(2);
            met.Add(Second.Candidate);
        }
        Assert.Contains(mast, met);
        Assert.Contains(other, met);
    }

    /// <summary>The wreck is hit when it has half faded into the base's gate. It must be opaque again as it lies there.</summary>
    [Fact]
    public void AWreckThatIsHitWhileTheBaseTakesItInCanBeSeen()
    {
        First.X = drive.Party.World.HomeX + 60;
        First.DebugHit();
        var hull = First.Object.GetAll<SpriteRenderer>(inactiveToo: true).First(part => part.Object.Name == "torso");
        drive.Until(() => First.Status == Life.Docking && hull.Color.A < 0.5f);
        First.DebugHit();
        drive.For(1);
        Assert.Equal((true, 1), (First.Lying, hull.Color.A));
    }

    [Fact]
    public void NothingIsLeftOfAWreckWhosePlayerLeaves()
    {
        Second.X = drive.Party.World.HomeX + 700;
        Second.DebugHit();
        drive.Until(() => Second.Status == Life.Crawling);
        Assert.NotEmpty(Scenes.All<HeroScrap>());
        drive.Party.World.LeaveSecond();
        drive.For(1);
        Assert.Empty(Scenes.All<HeroScrap>());
    }

    /// <param name="saved">whether the party was left as he lay, and went on without him</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesWhileHeLiesComesAgainWithoutCostToHisPartner(bool saved)
    {
        var w = drive.Party.World;
        Lay(Second);
        float carried = First.Energy = First.MaxEnergy;
        var record = w.Capture().secondSeat;
        w.LeaveSecond();
        drive.For(3);
        if (saved) w.ResumeSecond(record);
        w.JoinSecond();
        drive.For(2);
        // He gets a new walker with its usual energy.
        Assert.Equal((carried, true, GameConfig.I.beam.startEnergy), (First.Energy, Second.IsWhole, Second.Energy));
    }

    [Fact]
    public void WhoeverComesInWhileTheFirstOneDiesAloneCannotSaveTheParty()
    {
        var w = drive.Party.World;
        w.LeaveSecond();
        drive.For(2);
        Lay(First);
        drive.For(1);
        w.JoinSecond();
        drive.For(0.5f);
        Assert.True(First.Lying);
        Assert.Empty(HeroWreckMast.All);
        drive.For(7);
        Assert.True(w.GameOver);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartyEndsWhenThePartnerOfOneWhoLiesLeavesEvenIfTheRepairIsPaid(bool paid)
    {
        Lay(First);
        drive.For(1);
        if (paid) Assert.Single(HeroWreckMast.All).Charge(99);
        drive.For(0.5f);
        Assert.Equal(paid, First.Repairing);
        drive.Party.World.LeaveSecond();
        Assert.True(drive.Party.World.GameOver);
    }

    /// <summary>
    /// The dying guest would get the last spare body, but leaves it to the host, who had no say in the parting and is repaired.
    /// </summary>
    [Fact]
    public void AHostWhoLiesKeepsHisPartyWhenTheLineBreaksWhileHisGuestDies()
    {
        var w = drive.Party.World;
        LayBeside(dying: Second, First);
        w.LeaveSecond(cutOff: true);
        drive.For(8);
        Assert.Equal((false, false, Life.Crawling, 1), (w.GameOver, First.Lying, First.Status, w.SpareBodies));
    }

    /// <summary>
    /// Creatures pass by a wreck that lies, but not by one that crawls. A host whose line broke is alone and couldn't survive
    /// their hit, so he waits until they are gone.
    /// </summary>
    [Fact]
    public void AWreckThatWasCutOffFromItsPartnerGetsUpOnceTheCreaturesHaveGoneBy()
    {
        var w = drive.Party.World;
        Lay(First);
        w.SpawnEnemy(new() { Breed = new(AlienParts.Boogie), Side = 1 });
        drive.For(6);
        Assert.Single(w.Enemies).X = First.X + 90;
        w.LeaveSecond(cutOff: true);
        drive.For(5);
        Assert.True(First.Lying && First.Repairing);
        drive.Until(() => !First.Lying);
        Assert.All(w.Enemies, enemy => Assert.True(Math.Abs(enemy.X - First.X) > 400));
        Assert.Equal((Life.Crawling, false), (First.Status, w.GameOver));
    }

    /// <summary>While the first player wakes in orbit, the biome goes on and is drawn as long as the second one is there.</summary>
    [Fact]
    public void WhoLiesSeesTheBaseWhileHisPartnerWakesInOrbit()
    {
        LayBeside(dying: First, Second);
        drive.Until(static () => Respawn.HeroAway);
        drive.For(1);
        Assert.Equal((false, true), (World.TimeHeld, Second.Object.ActiveInTree));
        drive.Party.World.LeaveSecond();
        Assert.True(World.TimeHeld);
    }

    [Fact]
    public void APartyThatIsLostWhileTheOtherOneWakesInOrbitOffersANewOne()
    {
        var w = drive.Party.World;
        (w.SpareBodies, w.PlatformVisited) = (1, true);
        Lay(Second);
        Assert.Equal(Life.Dead, Second.Status);
        Lay(First);
        Assert.True(First.Lying);
        drive.Until(static () => Respawn.SecondAway);
        w.LeaveSecond();
        Assert.True(w.GameOver);
        drive.Until(() => w.hud.RestartArmed);
    }

    /// <summary>No spare body is left, but his partner was still up when he was killed.</summary>
    [Fact]
    public void WhoIsKilledOnFootComesAgainAlthoughHisPartnerLeavesMeanwhile()
    {
        var w = drive.Party.World;
        AstroEscape.ExitWalker(w);
        drive.Until(() => Astronaut.Out);
        Assert.True(Astronaut.I.HitByEnemy(grams: 1));
        drive.For(1);
        w.LeaveSecond();
        drive.For(10);
        Assert.False(w.GameOver);
        drive.Until(static () => Astronaut.Out);
    }

    /// <summary>The first player dies on foot, and the second one's wreck, which nobody can raise any more, burns out.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartyEndsWhenBothDieEvenIfOneLeavesMeanwhile(bool leaves)
    {
        var w = drive.Party.World;
        Lay(Second);
        AstroEscape.ExitWalker(w);
        drive.Until(() => Astronaut.Out);
        Assert.True(Astronaut.I.HitByEnemy(grams: 1));
        drive.Until(() => Second.Status == Life.Dead);
        Assert.False(w.GameOver);
        if (leaves) w.LeaveSecond();
        drive.For(10);
        Assert.True(w.GameOver);
    }

    [Fact]
    public void WhenBothAreDownThePartyEnds()
    {
        Lay(First);
        Lay(Second);
        Assert.Equal((true, Life.Dead), (First.Lying, Second.Status));

        // Once the second player's death is over, the first one's wreck dies too. The party ends when that has burnt out.
        drive.For(4);
        Assert.Equal((Life.Dead, false), (First.Status, drive.Party.World.GameOver));
        drive.For(6);
        Assert.True(drive.Party.World.GameOver);
    }
}
