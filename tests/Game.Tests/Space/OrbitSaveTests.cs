using Tarnwel;
using static Tarnwel.PlatformVisit;

namespace Game.Tests.Space;

/// <summary>A party that leaves the game on its way from the launch to the next land comes back to where it was.</summary>
public class OrbitSaveTests
{
    const string OVER_DESERT = "over the desert", DEPARTURE = "departure";

    static string SaveFile => Path.Combine(Folders.Persistent, "party.json");

    static Party Start(params string[] keys) => new(["--seed=3", "--peace", "--save=" + SaveFile, .. keys]);

    static string Copy(string moment) => Path.Combine(Folders.Persistent, moment + ".json");

    [Fact]
    public void WhoIsSavedOnTheStationGoesOnThereAndHisRocketFollowsHimDown()
    {
        (string Moment, string Land)[] saves =
            [("gangway", "wastes"), ("shaft", "wastes"), (OVER_DESERT, "desert"), (DEPARTURE, "desert")];
        using (var party = Start("--liftoff", "--ribbons=0")) SaveOnTheWay(party);
        foreach (var (moment, land) in saves)
        {
            File.Copy(Copy(moment), SaveFile, overwrite: true);
            using var party = Start();
            GoHome(party, land);
            var w = party.World;
            // The rocket lands once a player is near enough to see its tower.
            Astronaut.I.X = w.Launch.X + 200;
            party.Until(() => w.RocketBuild.IsReady && !RocketLanding.Active, 60, moment);
            Assert.Equal((land, false), (w.RocketAt, World.TimeHeld));
        }
    }

    /// <summary>
    /// Two players come to the station by rocket, or wake up there after their deaths. One of them is always where the game
    /// wouldn't save by itself.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TwoWhoAreSavedOnTheStationBothGoOnThere(bool died)
    {
        using (var party = died ? Start("--coop") : Start("--coop", "--platform"))
        {
            var (first, second) = (new Visitor(party), new Visitor(party, seat: 1));
            if (!died)
            {
                first.ClimbDown();
                second.Await(State.Gangway);
            }
            else
            {
                party.Frames(10);
                party.World.PlatformVisited = true;
                Respawn.Begin(party.World, seat: 0, direct: false);
                first.Await(State.Dome);
                Respawn.Begin(party.World, seat: 1, direct: false);
                second.Await(State.SuitUp);
            }
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start("--coop"))
        {
            Visitor[] both = [new(party), new(party, seat: 1)];
            both[0].Await(died ? State.Free : State.Gangway);
            if (both[0].Visit.Now == State.Gangway) both[0].ClimbDown();
            foreach (var who in both) who.BoardPod();
            both[0].Launch();
            party.Until(() => Astronaut.Out && Astronaut.Second.IsOut, 90);
            Assert.False(World.TimeHeld);
        }
        // Who plays on alone finds no skull on the globe for a partner who isn't there.
        using (var party = Start()) Assert.Null(party.World.DeathAt[1]);
    }

    /// <summary>The pod has dropped, and is still in its shaft.</summary>
    [Fact]
    public void WhoWokeWhileHisPartnerWentDownAloneIsStillOnTheStationAfterALoad()
    {
        using (var party = Start("--coop"))
        {
            var (first, second) = (new Visitor(party), new Visitor(party, seat: 1));
            party.Frames(10);
            party.World.PlatformVisited = true;
            RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
            first.BoardPod();
            first.Press(GameInput.Command.Down);
            Respawn.Begin(party.World, seat: 1, direct: false);
            second.Await(State.WakeWait);
            first.Hold(GameInput.Command.Down);
            first.Await(State.Dropped);
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start("--coop")) party.Until(static () => SeatOn(1), 5);
    }

    /// <summary>In a loaded world's first frames the player's walker stands on the ground, where a raid may be.</summary>
    [Fact]
    public void NothingHitsTheWalkerOfWhoWasSavedOnTheStation()
    {
        using (var party = Start("--platform"))
        {
            new Visitor(party).ClimbDown();
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start())
        {
            bool hit = false;
            party.Until(() =>
            {
                hit |= party.World.hero.HitByEnemy(grams: 1);
                return Current.Lives();
            }, 5);
            Assert.False(hit);
        }
    }

    /// <summary>The second player was out of his walker when the rocket set off, so the first one flew alone.</summary>
    [Fact]
    public void WhoHasStayedOnTheGroundIsStillThereAfterALoad()
    {
        using (var party = Start("--coop"))
        {
            party.Seconds(3);
            var stays = Seat.Second.Hero;
            stays.Vacate();
            RocketFlight.Platform();
            stays.Board(x: 400, face: 1);
            new Visitor(party).ClimbDown();
            Assert.True(party.World.WriteSave());
        }
        using (var party = Start("--coop"))
        {
            new Visitor(party).Await(State.Gangway);
            Assert.Equal((false, true, 400), (SeatOn(1), Seat.Second.Hero.Steered, Seat.Second.Hero.X));
        }
    }

    /// <summary>The partner leaves the game and comes in again, and in the next run he isn't there at all.</summary>
    [Fact]
    public void TheGroundWaitsForALostHeroWhosePartnerHasLeftIt()
    {
        using (var party = Start("--coop"))
        {
            var w = party.World;
            party.Frames(10);
            w.PlatformVisited = true;
            Respawn.Begin(w, seat: 0, direct: false);
            new Visitor(party).Await(State.Dome);
            Assert.True(!World.TimeHeld && w.WriteSave());
            w.LeaveSecond();
            Assert.True(World.TimeHeld);

            // The second player comes in on the station.
            w.JoinSecond();
            Assert.True(PlatformVisit.SeatOn(1) && World.TimeHeld);
        }
        using (var party = Start())
        {
            var me = new Visitor(party);
            me.Await(State.Free);
            Assert.True(World.TimeHeld);
            me.BoardPod();
            me.Launch();
            party.Until(() => ShuttleDrop.Active, 30);
            Assert.True(party.World.WriteSave());
            party.Until(() => Astronaut.Out, 90);
            Assert.False(World.TimeHeld);
        }
        // The hero was saved in his fall, and no skull may lie on the globe for him any more.
        using (var party = Start()) Assert.All(party.World.DeathAt, biome => Assert.True(string.IsNullOrEmpty(biome)));
    }

    /// <summary>While a pod waits in its shaft the land below stands still, and only the sky goes on from day to night.</summary>
    [Fact]
    public void NightfallInTheSkyChangesNothingInTheSaveOfALandThatStandsStill()
    {
        using var party = Start();
        party.Frames(10);
        var (w, me) = (party.World, new Visitor(party));
        w.Caves[0].Wake();
        RocketFlight.ResumeDeck(seat: 0, x: float.NaN);
        me.BoardPod();
        me.Press(GameInput.Command.Down);
        party.Until(() => w.spaceHold, 10);
        SaveData byDay = Saved();
        w.CycleT = World.DayLength;
        party.Until(() => w.IsNight, 1);
        SaveData byNight = Saved();
        byNight.world.played = byDay.world.played;
        Assert.Empty(Save.RoundTripTests.Differences(byDay, byNight, "record"));

        SaveData Saved()
        {
            Assert.True(w.WriteSave());
            return SaveGame.ReadFile(SaveFile);
        }
    }

    /// <summary>
    /// Who was the guest in another player's party comes back to the main menu. His own party is loaded below it, and no time has
    /// passed there yet.
    /// </summary>
    [Fact]
    public void WhoLeavesFromTheMainMenuStaysOnTheStation()
    {
        using (var party = Start("--platform"))
        {
            new Visitor(party).ClimbDown();
            Assert.True(party.World.WriteSave());
        }
        ReleaseMenu.MainNext = true;
        using (var party = Start())
        {
            party.Seconds(1);
            Assert.True(ReleaseMenu.IsOpen && party.World.WriteSave());
        }
        ReleaseMenu.MainNext = false;
        using (var party = Start()) new Visitor(party).Await(State.Gangway);
    }

    static void SaveOnTheWay(Party party)
    {
        var (me, journey) = (new Visitor(party), new Journey(party));
        void Save(string moment)
        {
            Assert.True(party.World.WriteSave());
            File.Move(SaveFile, Copy(moment));
        }
        me.Await(State.Gangway, 90);
        Save("gangway");
        me.ClimbDown();
        me.BoardPod();
        me.Press(GameInput.Command.Down);
        journey.AwaitGlobe();
        Save("shaft");
        journey.Choose("desert");
        Save(OVER_DESERT);

        // The game saves by itself before it leaves for another land.
        party.Until(() => File.Exists(SaveFile), 30);
        File.Move(SaveFile, Copy(DEPARTURE));
    }

    static void GoHome(Party party, string land)
    {
        var (me, journey) = (new Visitor(party), new Journey(party));
        me.ClimbDown();
        me.BoardPod();
        me.Press(GameInput.Command.Down);
        journey.AwaitGlobe();
        journey.Confirm(State.Prep);
        if (land != Biomes.Current.Key) journey.Arrive();
        journey.Land();
        Assert.Equal(land, Biomes.Current.Key);
    }
}
