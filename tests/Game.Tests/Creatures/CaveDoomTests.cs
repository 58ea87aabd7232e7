/*
 * Checks how a felled cave turns the sol's sky and night red, how that state is saved, and how the
 * signs near the caves react to players. Each test opens a Party from start keys, steps it with
 * Frames or Seconds, and sets CycleT just short of a phase's end to bring on dusk or dawn. Where a
 * save is tested, the first Party is disposed in its own block before a second one opens with the
 * same "--save" key, so what the second shows has come through the file.
 */
using Tarnwel;

namespace Game.Tests.Creatures;

public class CaveDoomTests
{
    /// <summary>
    /// The blow of 1e9 fells the cave whatever its hit points. The wait lasts a second longer than
    /// redDayIn, and by then BloodSun must be above 0.99.
    /// </summary>
    [Fact]
    public void ACaveFelledByDayBringsALargerRedNight()
    {
        using var party = new Party("--seed=5", "--bossright", "--day=3");
        party.Frames(5);
        var world = party.World;
        // Read before the blow, so that a larger count afterwards can only come from raids added
        // since.
        int planned = world.schedule.Count;
        Assert.False(world.BloodToday);
        world.Caves[0].Damage(1e9f, side: 1, who: null);
        party.Seconds(GameConfig.I.rifts.redDayIn + 1);
        Assert.True(world.BloodToday && world.PollenFalling && world.schedule.Count > planned && world.BloodSun > 0.99f);

        // CaptureCaveDoom has to store today's DifficultyIndex and the X of the felled cave, whose
        // pollen is falling.
        var saved = new WorldSave { night = world.IsNight };
        world.CaptureCaveDoom(saved);
        Assert.Equal((world.DifficultyIndex, world.Caves[0].X), (saved.raid.caveBloodSol, saved.caves.pollenX));
    }

    [Fact]
    public void ByNightOnlyTheLookChangesAndTheNextSolIsRed()
    {
        using var party = new Party("--seed=5", "--bossright", "--day=3");
        party.Frames(5);
        var world = party.World;
        // Puts the clock a hundredth of a second before dusk, so the night has begun when the cave
        // falls.
        world.CycleT = World.DayLength - 0.01f;
        party.Seconds(1);
        // Counted after dusk: the blow must leave this night's raids at exactly this number and
        // put off the rest to tomorrow.
        int planned = world.schedule.Count;
        world.Caves[0].Damage(1e9f, side: 1, who: null);
        Assert.Equal((true, true, true, planned), (world.BloodNight, world.BloodDecor, world.BloodTomorrow, world.schedule.Count));
    }

    /// <summary>The tree releases no oxygen on the day of a red night, so none may be announced that doesn't come.</summary>
    [Fact]
    public void ACaveFelledTodayPutsOffTheRedSkyOfTomorrow()
    {
        using var party = new Party("--seed=5", "--bossright", "--day=6");
        party.Frames(5);
        var world = party.World;
        // The loop tries seeds until the sky is foretold red for next + 1 but not for next. One
        // dawn later next is today, so the red sky is then due tomorrow.
        int next = world.DifficultyIndex + 1, last = world.LastBloodSol, seed = 1;
        // The sky is to turn red in the sol after the next one.
        while (!RaidPlan.Foretell(seed, next + 1, last) || RaidPlan.Foretell(seed, next, last)) seed++;
        world.Reseed(seed);
        ToDawn();
        Assert.True(world.SkyRedTomorrow);
        world.Caves[0].Damage(1e9f, side: 1, who: null);
        // The blow makes today red and must withdraw the forecast in the same moment, before
        // another frame runs.
        Assert.Equal((true, false), (world.BloodToday, world.SkyRedTomorrow));
        ToDawn();
        Assert.False(world.SkyRedToday || world.BloodToday);

        // Goes through dusk and then dawn. The frames in between are needed: the world has to turn
        // to night before CycleT can be set against NightLength.
        void ToDawn()
        {
            world.CycleT = World.DayLength - 0.01f;
            party.Frames(2);
            world.CycleT = World.NightLength - 0.01f;
            party.Frames(2);
        }
    }

    /// <summary>In space the sky's clock runs on: who comes down from a red night may find the same sol's day again.</summary>
    [Fact]
    public void ASecondRedNightInOneSolIsStillRedAfterALoad()
    {
        // Both parties get this same key, so the second loads what the first wrote.
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--day=3", "--peace", save))
        {
            party.Frames(5);
            var world = party.World;
            int sol = world.DifficultyIndex;
            world.Caves[0].Damage(1e9f, side: 1, who: null);
            world.CycleT = World.DayLength - 0.01f;
            party.Frames(2);
            Assert.True(world.BloodNight);
            // Time is held while the clock is turned back from night to the tenth second of a day.
            // DifficultyIndex must not move, so the sol is still the one that had its red night.
            world.HoldTime(on: true);
            party.Frames(2);
            (world.IsNight, world.CycleT) = (false, 10);
            world.HoldTime(on: false);
            party.Frames(2);
            Assert.Equal((sol, false, false), (world.DifficultyIndex, world.IsNight, world.BloodToday));
            // Caves[0] has already fallen, so the cave at the other end of the list takes the
            // second blow.
            world.Caves[^1].Damage(1e9f, side: -1, who: null);
            Assert.True(world.BloodToday);
            Assert.True(world.WriteSave());
            PlayerFiles.Finish();
        }
        using var again = new Party(save);
        Assert.True(again.World.BloodToday);
    }

    [Fact]
    public void ACaveThatWasWokenYesterdaySleepsInThePartyThatTheMorningHasSaved()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--peace", save))
        {
            // Turns on the save at dawn. The test never calls WriteSave, so the second party can
            // only load what the morning wrote.
            GameConfig.I.game.saveMorning = 1;
            party.Frames(3);
            var world = party.World;
            // Woken on day 1. After the dawn below, the loaded party must be on day 2 with this
            // cave inactive.
            world.Caves[0].Wake();
            world.CycleT = World.DayLength - 0.01f;
            party.Frames(2);
            world.CycleT = World.NightLength - 0.01f;
            party.Frames(2);
            PlayerFiles.Finish();
        }
        using var again = new Party(save);
        Assert.Equal((2, false), (again.World.Day, again.World.Caves[0].Active));
    }

    [Fact]
    public void ASignLightsForWhoTurnsBackAndDiesWhenPassed()
    {
        using var party = new Party("--seed=5");
        party.Frames(5);
        var world = party.World;
        // The sign is made for side 1, so its cave must lie at a positive X.
        var cave = world.Caves.First(one => one.X > 0);
        // As far beyond the cave as the planner sets a sign.
        CaveSign.Create(world.Stage, side: 1, cave, cave.X + 106);
        var sign = CaveSign.Of(side: 1);
        // Coming near and going away again counts as one visit. The check at the top of the loop
        // sees a dark sign after 0, 1 and 2 visits; the third lights it.
        for (int i = 0; i < 3; i++)
        {
            Assert.Equal(CaveSign.State.Dark, sign.Now);
            Go(cave.X - 200);    // near enough to see the cave
            Go(cave.X - 500);    // far enough to have turned back
        }
        Assert.Equal((3, CaveSign.State.Lit), (sign.Visits, sign.Now));

        // The hero waits on the cave's near side, and his partner drives past the sign.
        Go(cave.X - 50);
        world.JoinSecond(keyHalves: true);
        Seat.Second.Hero.SkipLeave();
        // Only the partner is past the sign. The hero stands 50 pixels short of the cave, which
        // shows that either player can set it off.
        Seat.Second.Hero.X = sign.X + 20;
        party.Frames(2);
        Assert.Equal(CaveSign.State.Blowing, sign.Now);
        party.Seconds(3);
        Assert.Equal(CaveSign.State.Dead, sign.Now);

        void Go(float x)
        {
            world.hero.X = x;
            party.Frames(2);
        }
    }

    /// <summary>Whoever drives past a sign puts out all signs for good. A lit one bursts, an unlit one stays whole.</summary>
    [Theory]
    [InlineData(0, CaveSign.State.Dark, "cave_sign_right")]
    [InlineData(3, CaveSign.State.Lit, "cave_sign_right_dead")]
    public void ASignThatIsOutLooksTheSameAfterALoad(int visits, CaveSign.State state, string sheet)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--tutorial", "--peace", save))
        {
            party.Frames(3);
            foreach (var pile in Blockade.All) pile.Clear();
            // Sets the visits and the state directly, in place of three drives to the cave and
            // back.
            CaveSign.Restore(side: 1, visits, state);
            party.World.hero.X = CaveSign.Of(side: 1).X + 20;
            party.Seconds(3);
            Assert.Equal((CaveSign.State.Dead, sheet), Sign());
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party(save);
        Assert.Equal((CaveSign.State.Dead, sheet), Sign());

        // Looks the sign up anew at each call, so it reads the sign of whichever party is open.
        static (CaveSign.State, string) Sign() =>
            (CaveSign.Of(side: 1).Now, CaveSign.Of(side: 1).Spr.Sprite.Texture.Name);
    }

    /// <summary>The sign would otherwise stand in the middle of the outpost's camp.</summary>
    [Fact]
    public void ASignMakesWayForTheOutpostOnItsCave()
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = new Party("--seed=5", "--tutorial", "--peace", save))
        {
            party.Frames(3);
            CaveSign.Restore(side: 1, visits: 3, CaveSign.State.Lit);
            // A blow of MaxHp fells the cave. The sign on its side must then vanish within 30
            // seconds, while the one on the left stays and is dead.
            party.World.Caves.First(one => one.X == World.CaveAt(1)).Damage(Cave.MaxHp, side: -1, who: null);
            party.Until(() => CaveSign.Of(side: 1) == null, 30);
            Assert.Equal(CaveSign.State.Dead, CaveSign.Of(side: -1).Now);
            Assert.True(party.World.WriteSave());
        }
        using var again = new Party(save);
        again.Frames(2);
        // After the load just the left sign may exist; the removed one must not be made again.
        Assert.Equal(-1, Assert.Single(CaveSign.All).Side);
    }
}
