using Game.Tests.Space;
using Tarnwel;
using Life = Tarnwel.Protagonist.Life;

namespace Game.Tests.Hero;

/// <summary>
/// A player who leaves the game while his hero falls, crawls, lies or dies finds him there again: leaving neither saves him nor
/// costs him anything.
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

    /// <param name="bodies">number of spare bodies when the hero is hit</param>
    /// <param name="after">number of them in the end; null if the party is over</param>
    [Theory]
    [InlineData("shaking",  3, 3)]
    [InlineData("thrown",   3, 3)]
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
            Reach(drive, moment);
            x = drive.Hero.X;
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            var hero = drive.Hero;
            if (moment is "shaking" or "thrown" or "crawling")
            {
                // Only a walker that hadn't blown up before the save does so now.
                bool blowsUp = moment == "shaking";
                Assert.Equal(blowsUp ? Life.Falling : Life.Crawling, hero.Status);
                if (blowsUp) Assert.True(hero.Picture.FlipX, "The walker has turned round.");
                drive.Until(() => hero.Status == Life.Crawling);
                Assert.Equal(blowsUp, drive.Party.Said.Exists(line => line.Contains("первый взрыв")));

                // The blast throws the hull towards the base.
                Assert.InRange(hero.X, W.HomeX + FAR - GameConfig.I.protagonist.tossDist - 5, x + 1);
                drive.For(1, axis: -1);
                Assert.True(hero.X < x - 10);
            }
            else if (after == null) drive.Until(() => W.GameOver);
            else drive.Until(() => hero.IsWhole && Respawn.Reviving(seat: 0));
            drive.For(10);
            Assert.Equal((after ?? 0, after == null), (W.SpareBodies, W.GameOver));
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

    /// <summary>Breaks the first player's walker, so that it lies there until his partner has paid for its repair.</summary>
    static void BreakForGood(Drive drive)
    {
        drive.For(2);
        W.SpareBodies = 0;
        KnockDown(drive, drive.Hero);
        drive.Hero.HitByEnemy(grams: 1);
        drive.For(1);
    }

    /// <summary>
    /// The repair of the first player's wreck is partly paid when the party is saved. With his partner back in the game the rest
    /// is still owed; without the partner it is taken from the partner's grams.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePartnersGramsStillPayForALyingWreck(bool together)
    {
        const int PARTNER_HAS = 5, PAID = 1;
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            BreakForGood(drive);
            Seat.Second.Hero.Energy = PARTNER_HAS;
            Assert.Single(HeroWreckMast.All).Charge(PAID);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive([SaveKey, "--peace", .. together ? ["--coop"] : Array.Empty<string>()]))
        {
            drive.For(5);
            Assert.Equal((together, false, Life.Crawling), (drive.Hero.Lying, W.GameOver, drive.Hero.Status));
            float rest = HeroWreckMast.Price - PAID;
            if (together) Assert.Equal(rest, Assert.Single(HeroWreckMast.All).Owed);
            else Assert.Equal(PARTNER_HAS - rest, W.secondRecord.hero.energy);
        }
    }

    /// <summary>
    /// Creatures pass by a wreck that lies, but not by one that crawls. Without his partner the first player couldn't survive their
    /// hit, so after a load he waits until they are gone.
    /// </summary>
    [Fact]
    public void AWreckWithoutItsPartnerGetsUpOnceTheCreaturesHaveGoneBy()
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            BreakForGood(drive);
            W.SpawnEnemy(new() { Breed = new(AlienParts.Boogie), Side = 1 });
            drive.For(6);
            Assert.Single(W.Enemies).X = drive.Hero.X + 90;
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace"))
        {
            drive.For(5);
            Assert.True(drive.Hero.Lying && drive.Hero.Repairing);
            drive.Until(() => !drive.Hero.Lying);
            Assert.All(W.Enemies, enemy => Assert.True(Math.Abs(enemy.X - drive.Hero.X) > 400));
            Assert.Equal((Life.Crawling, false), (drive.Hero.Status, W.GameOver));
        }
    }

    /// <summary>The second player, who was dying, comes again out of the base in a body that is taken for him.</summary>
    [Fact]
    public void ADyingSecondPlayerStillCostsABody()
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(2);
            KnockDown(drive, Seat.Second.Hero);
            Seat.Second.Hero.HitByEnemy(grams: 1);
            drive.For(1);
            Assert.Equal((Life.Dead, 3), (Seat.Second.Hero.Status, W.SpareBodies));
            Assert.True(W.WriteSave());
        }
        using (new Drive(SaveKey, "--peace"))
        {
            // The statistics count the bodies that a party has used up. Without a window the game keeps none by itself.
            Assert.Empty(GameStats.Sessions);
            GameStats.current = new();
            W.JoinSecond();
            Assert.Equal((2, 1), (W.SpareBodies, GameStats.Spent(GameStats.current)));
        }
    }

    /// <summary>
    /// Two pilots are killed on foot one after the other. The first of them takes the last spare body. Since he is coming back,
    /// the other one needs none and falls in a pod. That holds after a load, too.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TwoPilotsWhoDieOnFootShareTheLastBodyAfterALoadToo(int first)
    {
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(2);
            W.SpareBodies = 1;
            for (int seat = 0; seat < Seat.MAX; seat++)
            {
                float x = W.HomeX + FAR + 100 * seat;
                AstroEscape.ResumeAt(W, x, walkerFace: -1, astroX: x + 40, seat, hangar: false);
            }
            drive.For(1);
            foreach (int seat in (int[])[first, 1 - first])
            {
                Assert.True(Astronaut.Of(seat).HitByEnemy(grams: 1));
                drive.For(0.5f);
            }
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            drive.For(5);
            Assert.Equal((false, 0), (W.GameOver, W.SpareBodies));
            Assert.Equal((true, true), (PlatformVisit.SeatOn(first), ShuttleDrop.Of(1 - first).Lives()));
        }
    }

    /// <summary>
    /// The first player wakes on the orbital platform, and time on the ground stands still when the party is saved. After the
    /// load his partner can move at once: on the ground if he has just joined, on the platform if he had lost his body too.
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
            KnockDown(drive, drive.Hero);
            if (bothWake) KnockDown(drive, Seat.Second.Hero);
            drive.Hero.HitByEnemy(grams: 1);
            if (bothWake) Seat.Second.Hero.HitByEnemy(grams: 1);
            drive.Until(() => World.TimeHeld);
            Assert.True(W.WriteSave());
        }
        using (var drive = new Drive(SaveKey, "--peace", "--coop"))
        {
            float from = Seat.Second.Hero.X;
            // He holds the stick to the right.
            GameInput.Second.Fed = new() { Axis = 127 };
            drive.For(8);
            Assert.True(PlatformVisit.SeatOn(seat: 0));
            if (bothWake) Assert.True(PlatformVisit.SeatOn(seat: 1) && PlatformVisit.Of(0).X != PlatformVisit.Of(1).X);
            else Assert.True(Seat.Second.Hero.X > from + 50);
        }
    }
}
