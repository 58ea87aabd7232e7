using Game.Tests.Space;
using Tarnwel;
using Life = Tarnwel.Protagonist.Life;

namespace Game.Tests.Hero;

/// <summary>
/// What a player finds again who leaves the game while his hero falls, crawls, dies or wakes in a new body.
/// </summary>
public class SavedDeathTests
{
    /// <summary>Pixels from the base at which the hero is hit.</summary>
    const float FAR = 700;

    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "death.json");

    static World W => World.I;

    /// <summary>Hits a player until his walker has blown up and its hull crawls.</summary>
    static void KnockDown(Drive drive, Protagonist who)
    {
        who.X = W.HomeX + FAR;
        who.Energy = 0;
        Assert.True(who.HitByEnemy(grams: 1));
        drive.Until(() => who.Status == Life.Crawling);
        drive.For(0.5f);
    }

    /// <summary>
    /// Plays up to a moment of the hero's fall. A broken walker shakes ("shaking") until it blows up, and the blast throws its
    /// hull ("thrown"). The hull crawls ("crawling") until the next hit kills it ("hit"), and its owner wakes in a new body
    /// ("waking"). A pilot who is hit outside his walker ("on foot") dies at once.
    /// </summary>
    static void Reach(Drive drive, string moment)
    {
        var hero = drive.Hero;
        if (moment == "on foot")
        {
            hero.X = W.HomeX + FAR;
            AstroEscape.ExitWalker(W);
            drive.Until(() => Astronaut.Out);
            Assert.True(Astronaut.I.HitByEnemy(grams: 1));
            drive.For(1);
            return;
        }
        if (moment is "shaking" or "thrown")
        {
            (hero.X, hero.Energy, hero.Facing) = (W.HomeX + FAR, 0, -1);
            hero.HitByEnemy(grams: 1);
            drive.For(moment == "thrown" ? 2 : 1);
            Assert.Equal(Life.Falling, hero.Status);
            return;
        }
        KnockDown(drive, hero);
        if (moment == "crawling") return;
        hero.HitByEnemy(grams: 1);
        drive.For(1);
        if (moment == "waking") drive.Until(() => hero.IsWhole);
    }

    /// <summary>The broken walker isn't saved as it lies there: it breaks anew, and its hull crawls from there.</summary>
    [Theory]
    [InlineData("shaking")]
    [InlineData("thrown")]
    [InlineData("crawling")]
    public void ASavedWreckBreaksAnew(string moment)
    {
        float x;
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            W.SpareBodies = 0;
            Reach(drive, moment);
            x = drive.Hero.X;
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            Assert.Equal((Life.Falling, x), (drive.Hero.Status, drive.Hero.X));
            drive.Until(() => drive.Hero.Status == Life.Crawling);
            Assert.Contains(drive.Party.Said, static line => line.Contains("первый взрыв"));
            // The blast throws the hull towards the base.
            Assert.InRange(drive.Hero.X, W.HomeX, x - 10);
            Assert.Equal((0, false), (W.SpareBodies, W.GameOver));
        }
    }

    /// <summary>A dead hero's party stays as it was last saved, until he wakes in a new body.</summary>
    [Fact]
    public void APartyIsNotSavedWhileItsHeroIsDead()
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            Reach(drive, "hit");
            Assert.Equal((Life.Dead, false, false), (drive.Hero.Status, W.WriteSave(), SaveGame.Exists));
            drive.Until(() => drive.Hero.IsWhole);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace")) Assert.Equal((true, 2), (drive.Hero.Steered, W.SpareBodies));
    }

    [Fact]
    public void APilotWhoWasKilledOnFootIsSavedOnHisFeet()
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            Reach(drive, "on foot");
            Assert.True(AstroEscape.HeroDead && W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            drive.For(1);
            Assert.Equal((true, false, 3), (Astronaut.Out, AstroEscape.HeroDead, W.SpareBodies));
        }
    }

    /// <summary>The hero isn't put back where he died.</summary>
    /// <param name="byRocket">whether he has gone up by rocket; otherwise he has died</param>
    /// <param name="inShaft">whether the pod is still in the platform's shaft</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void WhoFallsInThePodIsAtTheBaseAfterwards(bool byRocket, bool inShaft)
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            if (byRocket)
            {
                var journey = new Journey(drive.Party);
                journey.Ascend();
                journey.AwaitGlobe();
                journey.Confirm(PlatformVisit.State.Prep);
            }
            else Reach(drive, "waking");
            drive.Until(() => ShuttleDrop.Active || inShaft && PlatformVisit.Current.ShuttleGone);
            Assert.Equal((!inShaft, true), (ShuttleDrop.Active, W.WriteSave()));
        }
        using (var drive = new Drive(SaveKey, "--peace")) Assert.Equal((W.HomeX, true), (drive.Hero.X, drive.Hero.Machine));
    }

    /// <summary>The base makes the next wreck wait after each rebuild, but a loaded party begins without a wait.</summary>
    [Fact]
    public void ALoadedBaseIsReadyForTheNextWreck()
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            (drive.Hero.X, drive.Hero.Energy) = (W.HomeX + 60, 0);
            Assert.True(drive.Hero.HitByEnemy(grams: 1));
            drive.Until(() => !W.Hq.Ready, axis: -1);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace")) Assert.True(drive.Hero.IsWhole && W.Hq.Ready);
    }

    /// <summary>He comes again out of the base, whether he left the party himself or it was saved as he died.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASecondPlayerWhoLeavesWhileHeDiesCostsNoBody(bool saved)
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(2);
            KnockDown(drive, Seat.Second.Hero);
            Seat.Second.Hero.HitByEnemy(grams: 1);
            drive.For(1);
            Assert.Equal((Life.Dead, 3), (Seat.Second.Hero.Status, W.SpareBodies));
            if (!saved) W.LeaveSecond();
            Assert.True(W.WriteSave());
        }
        using (new Drive(SaveKey, "--peace"))
        {
            W.JoinSecond();
            Assert.Equal((true, 3), (Seat.Second.Hero.IsWhole, W.SpareBodies));
        }
    }
}
