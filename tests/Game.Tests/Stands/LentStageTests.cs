/*
 * Checks that the world can lend its play to a temporary stage and get the running party back
 * unharmed. A test brings a game into some state, calls LendStage with a name and a roster, and
 * usually places the hero with BringHero before time passes on the stand. TakeStageBack then
 * closes the stand, and the state is compared with the one before. While a stand is open,
 * world.Stage and the world's lists point at the lent ones, so the helpers that build things
 * through them fill the stand and not the party.
 */
using Game.Tests.Base;
using Game.Tests.Explore;
using Game.Tests.Machines;
using Game.Tests.Ui;
using Tarnwel;

namespace Game.Tests.Stands;

public class LentStageTests
{
    /// <summary>After a stand was open for two nights, was wiped and closed, the world saves an unchanged party.</summary>
    [Theory]
    [InlineData("--seed=3")]
    [InlineData("--seed=4", "--biome=desert")]
    public void TheWorldComesBackFromAStandAsItWas(params string[] keys)
    {
        using var party = new Party(keys);
        party.World.hero.GivePlanks(1);
        party.Seconds(3);
        var world = party.World;
        // One roster serves both rounds, so closing a stand has to leave it empty. A wall left
        // over from the first round would fail the exact comparison in LiveOnIt.
        var lists = new World.Roster();
        // The second round starts from the world that the first one gave back, which also shows
        // leftovers that hurt only the next stand.
        for (int round = 0; round < 2; round++)
        {
            string before = Saved(world);
            var (heroAt, day) = (world.hero.Pos, world.Day);
            string things = Things(world);

            var stage = world.LendStage("Stand", lists);
            // The party's own stage is switched off, not destroyed. The same stage must be active
            // again at the end of the round.
            Assert.False(world.MainStage.Active);
            world.BringHero(120);
            // A second call moves a hero who is on the stand already: he ends at 300, not at 420,
            // and his object hangs under the lent stage.
            world.BringHero(300);
            Assert.Equal((300f, stage), (world.hero.X, world.hero.Object.Parent));
            LiveOnIt(world, lists);

            // Wiping empties the roster but keeps the stand open, so LiveOnIt can build on it
            // again without another LendStage.
            Assert.True(world.WipeStage());
            Assert.Empty(lists.Walls);
            world.BringHero(10);
            LiveOnIt(world, lists);
            // Each LiveOnIt lasts a little longer than one day and one night, so two of them move
            // the calendar on by two.
            Assert.Equal(day + 2, world.Day);

            // The second call finds no stand, and changes nothing.
            world.TakeStageBack();
            world.TakeStageBack();
            Assert.Equal(before, Saved(world));
            Assert.Equal(heroAt, world.hero.Pos);
            Assert.Empty(lists.Walls);

            // Frames pass before the objects are checked: the closed stage has to be gone, and the
            // party's own things must be the same by name.
            party.Frames();
            Assert.False(stage.Lives());
            Assert.Equal(things, Things(world));
            Assert.True(world.MainStage.ActiveInTree);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWasOnFootOrUnderTheGroundDrivesHisWalkerOnAStand(bool foot)
    {
        using var party = new Party("--seed=3", "--peace");
        var (world, hero) = (party.World, party.World.hero);
        party.Seconds(1);
        if (foot) AstroEscape.ExitWalker(world);
        else OutpostTrip.Begin(world.MakeOutpost(hero.X, side: 1, built: true), hero);
        // The stand has to come while he is really out or under the ground. Lending it during the
        // way there would test another state.
        party.Until(() => foot ? Astronaut.Out : OutpostTrip.Of(seat: 0).Doing == OutpostTrip.Step.Under, 10);
        world.LendStage("Stand", new());
        world.BringHero(100);
        party.Seconds(1);
        Assert.Equal((true, true), (hero.Steered, hero.Picture.Enabled));
    }

    /// <summary>In a room his picture lies in front of everything on the street.</summary>
    /// <param name="foot">Whether he is in the room on foot. A stand puts him into his walker, which waits outside.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWasInASecretRoomStandsAmongAStandsThingsAndThenGoesBack(bool foot)
    {
        using var v = new Explorer("--secret");
        var (world, room) = (v.World, Scenes.First<SecretCabin>().Guests);
        // The walker is put 400 to the right of the door and the man on foot at the door itself.
        // The last check finds the walker by that distance.
        if (foot) AstroEscape.ResumeAt(world, room.DoorX + 400, walkerFace: 1, room.DoorX, seat: 0, hangar: false);
        v.Party.Frames(2);
        v.PassDoor(room);
        Assert.True(room.Inside[0]);
        world.LendStage("Stand", new());
        v.Party.Seconds(1);
        world.BringHero(100);
        v.Party.Seconds(1);
        // The pattern also holds when he has no sorting group at all; only an enabled one would
        // keep him in front of the stand's things.
        Assert.False(v.Hero.Object.Get<SortingGroup>() is { Enabled: true });
        world.TakeStageBack();
        v.Party.Seconds(1);
        // Who came in his walker is back inside, at the door (true, 0). Who came on foot is no
        // longer inside, and his walker stands where it waited (false, 400).
        Assert.Equal((!foot, foot ? 400 : 0), (room.Inside[0], Maths.RoundInt(v.Hero.X - room.DoorX)));
    }

    /// <summary>The gate is open for the wreck that goes in, and then for the new walker that is about to come out.</summary>
    [Theory]
    [InlineData(Protagonist.Life.Docking)]
    [InlineData(Protagonist.Life.Rebuilding)]
    public void TheBaseShutsItsGateAfterAStandHasRepairedTheWalkerForWhichItWasOpen(Protagonist.Life status)
    {
        using var party = new Party("--seed=5", "--peace", "--wreck", "--at=0");
        var world = party.World;
        // Both conditions must hold at once, so that the base is in the middle of receiving when
        // the stand interrupts it.
        party.Until(() => world.hero.Status == status && world.Hq.Receiving, 60);
        world.LendStage("Stand", new());
        world.BringHero(40);
        // The walker becomes whole on the stand. After the return the base has nobody left to wait
        // for, and its gate must still come down to exactly 0.
        party.Until(() => world.hero.IsWhole, 30);
        party.Seconds(1);
        world.TakeStageBack();
        party.Seconds(2);
        Assert.Equal((true, 0), (world.hero.IsWhole, world.Hq.gate));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoWasInTheTitanOrASceneDrivesHisWalkerOnAStandAndThenGoesBack(bool titan)
    {
        using var party = new Party("--seed=5", "--peace", titan ? "--at=400" : "--workshophand");
        var (world, hero) = (party.World, party.World.hero);
        party.Seconds(5);
        if (titan)
        {
            TitanField.Spawn(world, hero.X + 60);
            TitanField.I.SeatPilot(0);
            party.Seconds(1);
        }
        // Checks the starting point: each case has just one of the two states, the seat in the
        // titan or the scene. The same pair is expected after the return.
        Assert.Equal((titan, !titan), (TitanField.SeatIn(0), hero.InCutscene));
        world.LendStage("Stand", new());
        world.BringHero(100);
        party.Seconds(1);
        Assert.True(hero.Steered);
        world.TakeStageBack();
        party.Seconds(1);
        Assert.Equal((titan, !titan), (TitanField.SeatIn(0), hero.InCutscene));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoIsClimbingIntoTheTitanDrivesHisWalkerOnAStandAndAfterwards(bool onFoot)
    {
        using var party = new Party("--seed=5", "--peace", "--titan");
        var (world, ride) = (party.World, new TitanRide(party));
        party.Frames(5);
        if (onFoot)
        {
            AstroEscape.ResumeAt(world, TitanField.I.X + 500, walkerFace: -1, TitanField.I.X, seat: 0, hangar: false);
            party.Frames(5);
            ride.PressUp();
        }
        else ride.BeginBoarding();
        // Long enough for the boarding to have begun and short enough for it to be still going on;
        // the next check makes sure of that.
        party.Seconds(onFoot ? 0.5f : 5);
        Assert.True(TitanField.Busy);
        world.LendStage("Stand", new());
        world.BringHero(100);
        party.Seconds(1);
        Assert.True(world.hero.Steered);
        world.TakeStageBack();
        party.Seconds(20);
        // Unlike a pilot who already had his seat, a climber ends up driving his walker, and the
        // titan must not stay busy with a boarding that nobody finishes.
        Assert.Equal((true, false), (world.hero.Steered, TitanField.Busy));
    }

    /// <summary>The keys move the view along the empty ground, and a titan takes it along.</summary>
    [Theory]
    [InlineData(Sandbox.Preset.Empty)]
    [InlineData(Sandbox.Preset.Titan)]
    public void TwoPlayersCanLookAroundOnAStand(Sandbox.Preset stand)
    {
        using var desk = new MenuDesk("--polygon", "--coop");
        var world = World.I;
        // The inspector cuts the screen for the two players. The next stand shows one whole picture again.
        world.Sandbox.Show(Sandbox.Preset.Yard);
        Cheats.Inspect = true;
        desk.Party.Until(() => world.CutTurned, 5);
        Cheats.Inspect = false;
        world.Sandbox.Show(stand);
        desk.Party.Seconds(1);
        world.Titans.SitNow();
        desk.Party.Seconds(2);
        float from = Camera.Main.Object.Position.X;
        desk.Hold(Key.Right, 4);
        // The lower bound shows that four seconds of the key move the view, the upper one that it
        // doesn't leap away.
        Assert.InRange(Camera.Main.Object.Position.X, from + 100, from + 2000);
        Assert.False(world.CutTurned);
    }

    [Fact]
    public void WorkshopsRestWhileAStandIsOpen()
    {
        using var party = new Party("--seed=5", "--peace");
        var (world, hive) = (party.World, party.World.RocketHive);
        PartWorkshopTests.Begin(hive);
        party.Until(() => hive.Started, 20);
        world.LendStage("Stand", new());
        // Twice the length of the hive's first stage, so a hive that went on working would have
        // left it by now.
        party.Seconds(20);
        world.TakeStageBack();
        // The hive is still in its first stage, which takes only ten seconds of play.
        Assert.Equal(Hive.Stage.Atoms, hive.stage);
        Assert.All(world.Robots, static robot => Assert.True(robot.Lives()));
    }

    [Fact]
    public void TheHiddenBaseIsSilentWhileAStandIsOpen()
    {
        using var party = new Party("--seed=5", "--peace");
        // A sound that still plays but has faded to 0.1 or less counts as silence, hence the four
        // seconds before each check.
        static bool Hums() => Tarnwel.Engine.Audio.Sounding.Any(static s => s.Clip.Name == "bg_base" && s.Volume > 0.1f);
        party.Seconds(4);
        // Without the hum at the start, the silence on the stand would prove nothing.
        Assert.True(Hums());
        party.World.LendStage("Stand", new());
        party.World.BringHero(0);
        party.Seconds(4);
        Assert.False(Hums());
        party.World.TakeStageBack();
        party.Seconds(4);
        Assert.True(Hums());
    }

    /// <summary>The stand is recorded, and put up again on another stage where a wall and two creatures stand already.</summary>
    [Fact]
    public void AStandIsPutUpAgainFromItsRecord()
    {
        using var party = new Party("--seed=3");
        party.Seconds(1);
        var world = party.World;
        world.LendStage("First", new());
        // Gives walls at 100, 300 and 500 with slots and levels 0, 1, 2 and hp 0, 5, 10, so
        // mixed-up rows would show in the record.
        for (int i = 0; i < 3; i++) BuildWall(world, 100 + 200 * i).Restore(new() { side = 1, slot = i, level = i, hp = 5 * i });
        world.MakeOreNode(-100, variant: 2);
        world.MakeAnnex(-300, cost: 2, hostEdge: -324).Energy = 1.5f;
        world.MakeOrb(-500, owner: null);
        world.LayWreck(-700, Robot.Role.Miner);
        world.ResumeEnemy(new() { kind = nameof(Grapple), side = 1, x = 900, hp = 2 });
        world.SpawnUnit(side: 1, 40, RobotParts.WorkerHead, RobotParts.BodyFor(Robot.Role.Miner), RobotParts.DefaultChassis);
        (world.Day, world.IsNight, world.CycleT) = (4, true, 12);
        List<float> walls = [], annexes = [];
        // Besides the record, the call fills the two lists with the positions of walls and
        // annexes. ResumeStand needs all three together.
        var kept = world.CaptureStand(walls, annexes);
        Assert.Equal([100, 300, 500], walls);
        Assert.Equal([-300], annexes);
        world.TakeStageBack();
        party.Frames();

        world.LendStage("Second", new());
        // This wall and the two creatures below must give way to the record: afterwards only the
        // three recorded walls are left, and one creature is reported.
        BuildWall(world, 0);
        for (int i = 0; i < 2; i++) world.ResumeEnemy(new() { kind = nameof(Grapple), side = -1, x = -900, hp = 2 });
        // The record goes through its text form and back, so a value that JSON loses would be
        // missing from the stand.
        world.ResumeStand(Json.Read<SaveData>(Json.Write(kept)), walls, annexes);
        Assert.Equal([100, 300, 500], world.Walls.Select(wall => wall.X));
        var again = world.CaptureStand(null, null);
        // The stamp differs from one capture to the next; with it made equal, the whole texts can
        // be compared.
        again.stamp = kept.stamp;
        Assert.Equal(Json.Write(kept, pretty: true), Json.Write(again, pretty: true));
        Assert.Contains("Полигон: площадка поднята — стен 3, залежей 1, турелей 0, машин 1, тварей 1", party.Said);
    }

    static Wall BuildWall(World world, float x)
    {
        var wall = new SceneObject("Wall", world.Stage).Add<Wall>();
        wall.Init(side: 1, slot: 0, x);
        world.Walls.Add(wall);
        return wall;
    }

    /// <summary>A day and a night with a wall, rain, no animals, and a hero who is worse off afterwards.</summary>
    static void LiveOnIt(World world, World.Roster lists)
    {
        // Also requires that the roster was empty before, as it must hold this one wall and
        // nothing else.
        Assert.Equal([BuildWall(world, 200)], lists.Walls);
        new SceneObject("Hq", world.Stage).Add<Hq>().Init(900);
        World.Under<OreShard>(world.Stage).Init(new(150, 0), default);
        // Ore that lies on a stand stays out of the party's save.
        Assert.Empty(world.Capture().shards);
        // Half-second steps over a full day and night, plus one second to get safely past the turn
        // of the day.
        for (float t = 0; t < World.DayLength + World.NightLength + 1; t += 0.5f) world.UpdateTime(0.5f);
        world.fauna.Restore(new());
        world.weather.Restore(new() { rain = 1, wet = 1 });
        (world.hero.Energy, world.ShotsFired) = (0.5f, 77);
        DemiseSmoke.Puff(DemiseSmoke.Kind.Coal, new(300, 20), r: 4, grow: 9, life: 2, alpha: 1, rise: 30, drift: 0, order: 0);
        // The smoke has to be on the current stage. Single fails if smoke from before a wipe is
        // still there beside the new one.
        Assert.Equal(1, world.Stage.GetAll<WarlordSmoke>().Single().Alive);
    }

    /// <summary>The names of all things in the world, sorted: the animals may stand in another order.</summary>
    internal static string Things(World world) =>
        string.Join(' ', world.MainStage.GetAll<Entity>(true).Select(static thing => thing.Object.Name).Order());

    /// <summary>
    /// The stamp and the two time counters are blanked, because they may differ between two saves
    /// of the same state. Whatever else differs shows up as text.
    /// </summary>
    internal static string Saved(World world)
    {
        var party = world.Capture();
        party.stamp = "";
        (party.world.played, party.world.statsTime) = (0, 0);
        return Json.Write(party, pretty: true);
    }
}
