using Tarnwel;
using Life = Tarnwel.Protagonist.Life;

namespace Game.Tests.Hero;

/// <summary>
/// A player who leaves the game while his hero falls, crawls, lies or dies finds him there again: it neither saves him nor costs
/// him anything.
/// </summary>
public class SavedDeathTests
{
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "death.json");

    static World W => World.I;

    static void Fall(Drive drive, Protagonist who)
    {
        who.X = W.HomeX + 700;
        who.Energy = 0;
        Assert.True(who.HitByEnemy(1));
        drive.Until(() => who.Status == Life.Crawling);
        drive.For(0.5f);
    }

    static void Come(Drive drive, string to)
    {
        var hero = drive.Hero;
        if (to == "on foot")
        {
            hero.X = W.HomeX + 700;
            AstroEscape.ExitWalker(W);
            drive.Until(() => Astronaut.Out);
            Assert.True(Astronaut.I.HitByEnemy(1));
            drive.For(1);
            return;
        }
        if (to is "bursting" or "flying")
        {
            (hero.X, hero.Energy) = (W.HomeX + 700, 0);
            hero.HitByEnemy(1);
            drive.For(to == "flying" ? 2 : 1);
            Assert.Equal(Life.Falling, hero.Status);
            return;
        }
        Fall(drive, hero);
        if (to == "crawling") return;
        hero.HitByEnemy(1);
        drive.For(1);
        if (to == "waking") drive.Until(() => hero.IsWhole);
    }

    /// <param name="after">number of bodies left in the end; null if the party is over</param>
    [Theory]
    [InlineData("bursting", 3, 3)]
    [InlineData("flying",   3, 3)]
    [InlineData("crawling", 0, 0)]
    [InlineData("hit",      3, 2)]
    [InlineData("waking",   3, 2)]
    [InlineData("on foot",  1, 0)]
    [InlineData("on foot",  0, null)]
    [InlineData("hit",      0, null)]
    public void LeavingTheGameUndoesNoDeathAndCausesNone(string moment, int bodies, int? after)
    {
        float x;
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            W.SpareBodies = bodies;
            Come(drive, moment);
            x = drive.Hero.X;
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            var hero = drive.Hero;
            if (moment is "bursting" or "flying" or "crawling")
            {
                Assert.Equal(moment == "bursting" ? Life.Falling : Life.Crawling, hero.Status);
                drive.Until(() => hero.Status == Life.Crawling);
                Assert.Equal(moment == "bursting", drive.Party.Said.Exists(line => line.Contains("первый взрыв")));
                Assert.InRange(hero.X, W.HomeX + 495, x + 1);
                drive.For(1, -1);
                Assert.True(hero.X < x - 10);
            }
            else if (after == null) drive.Until(() => W.GameOver);
            else drive.Until(() => hero.IsWhole && Respawn.Reviving(seat: 0));
            drive.For(10);
            Assert.Equal((after ?? 0, after == null), (W.SpareBodies, W.GameOver));
        }
    }

    /// <summary>The hero isn't put back where he died.</summary>
    [Fact]
    public void WhoFallsInThePodIsAtTheBaseAfterwards()
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            Come(drive, "waking");
            drive.Until(() => ShuttleDrop.Active);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace")) Assert.Equal((W.HomeX, true), (drive.Hero.X, drive.Hero.Machine));
    }

    /// <summary>The walker is whole at once after the load, and the base must not be ready for the next wreck as well.</summary>
    [Fact]
    public void LeavingDuringARebuildDoesNotSpareTheBaseItsWait()
    {
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            (drive.Hero.X, drive.Hero.Energy) = (W.HomeX + 60, 0);
            Assert.True(drive.Hero.HitByEnemy(1));
            drive.Until(() => drive.Hero.Status == Life.Rebuilding, axis: -1);
            Assert.True(W.Hq.Ready && W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace")) Assert.Equal((true, false), (drive.Hero.IsWhole, W.Hq.Ready));
    }

    /// <summary>Who lay and waited for his partner comes back without him, or with him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartnersGramsStillPayForALyingWreck(bool together)
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(2);
            W.SpareBodies = 0;
            Fall(drive, drive.Hero);
            drive.Hero.HitByEnemy(1);
            drive.For(1);
            Seat.Second.Hero.Energy = 5;
            Assert.Single(HeroWreckMast.All).Charge(1);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive([SaveKey, "--peace", .. together ? ["--coop"] : Array.Empty<string>()]))
        {
            drive.For(5);
            Assert.Equal((together, false, Life.Crawling), (drive.Hero.Lying, W.GameOver, drive.Hero.Status));
            if (together) Assert.Equal(2, Assert.Single(HeroWreckMast.All).Owed);
            else Assert.Equal(3, W.secondRecord.hero.energy);
        }
    }

    /// <summary>The second player, who was dying, comes again out of the base in a body that is taken for him.</summary>
    [Fact]
    public void ADyingSecondPlayerStillCostsABody()
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(2);
            Fall(drive, Seat.Second.Hero);
            Seat.Second.Hero.HitByEnemy(1);
            drive.For(1);
            Assert.Equal((Life.Dead, 3), (Seat.Second.Hero.Status, W.SpareBodies));
            Assert.True(W.WriteSave());
        }
        using (new Drive(SaveKey, "--peace"))
        {
            W.JoinSecond();
            Assert.Equal(2, W.SpareBodies);
        }
    }

    /// <summary>
    /// The ground stood still when the party was saved. The partner, who comes in with it, is there for the first time or wakes,
    /// too, and doesn't have to wait until the first player has had enough of the platform.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartnerOfOneWhoWakesInSpaceIsFree(bool bothWake)
    {
        using (var drive = new Drive([SaveKey, "--peace", .. bothWake ? ["--coop"] : Array.Empty<string>()]))
        {
            drive.For(2);
            W.PlatformVisited = true;
            Fall(drive, drive.Hero);
            if (bothWake) Fall(drive, Seat.Second.Hero);
            drive.Hero.HitByEnemy(1);
            if (bothWake) Seat.Second.Hero.HitByEnemy(1);
            drive.Until(() => World.TimeHeld);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            float from = Seat.Second.Hero.X;
            GameInput.Second.Fed = new() { Axis = 127 };
            drive.For(8);
            Assert.True(PlatformVisit.SeatOn(seat: 0));
            if (bothWake) Assert.True(PlatformVisit.SeatOn(seat: 1));
            else Assert.True(Seat.Second.Hero.X > from + 50);
        }
    }
}
