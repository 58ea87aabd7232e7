/*
 * Tests the rocket's smelter through its run and through the flight that takes the engine away.
 * Tests of the run start a party, bring a miner to each bay, pay the bays and wait for a stage.
 * Tests of the flight skip all that: they restore a smelter that is ready and follow Pickup
 * through the steps of Pick. Saves pass from one party to the next through the file named in Keys.
 */
using System.Numerics;
using Game.Tests.Hero;
using Tarnwel;
using static Tarnwel.Smelter;

namespace Game.Tests.Base;

public class SmelterTests
{
    /// <summary>The most seconds that a run of the smelter and a flight of the drone may take.</summary>
    const float RUN_SECONDS = 150, FLIGHT_SECONDS = 120;

    /// <summary>
    /// Looked up at each use, so the same name means the new party's world after a save has been
    /// resumed.
    /// </summary>
    static World World => World.I;
    static Smelter Smelter => World.RocketSmelter;
    static int Miners => World.Robots.Count(robot => robot.Job == Robot.Role.Miner);
    static string SaveKey => "--save=" + Path.Combine(Folders.Persistent, "party.json");
    static string[] Keys => ["--seed=5", "--peace", SaveKey];

    /// <summary>
    /// Puts one miner 60 to the right of each bay's Order.X. The chassis is picked by the bay's
    /// index.
    /// </summary>
    internal static void BringMiners()
    {
        var body = RobotParts.BodyFor(Robot.Role.Miner);
        foreach (var bay in Smelter.bays)
            World.SpawnUnit(Maths.Side(Smelter.X), bay.Order.X + 60, RobotParts.WorkerHead, body, RobotParts.WorkChassis[bay.I]);
    }

    /// <summary>
    /// Restores a state with nothing but the engine set, so a test of the flight need not wait for
    /// a run.
    /// </summary>
    static void MakeEngine() => Smelter.Restore(new() { ready = true });

    [Fact]
    public void TwoPaidBaysTurnTwoMinersIntoAnEngine()
    {
        using var drive = new Drive(Keys);
        var party = drive.Party;
        // The statistics hold no session yet. The next line switches them on with an empty record,
        // in which the engine must be found at the end.
        Assert.Empty(GameStats.Sessions);
        (GameConfig.I.game.statsOn, GameStats.current) = (1, new());
        int others = Miners;
        BringMiners();
        foreach (var bay in Smelter.bays)
        {
            // The hero is given just the price before each bay, so the second does not depend on
            // what the first left him.
            drive.Hero.Energy = Cfg.dipCost;
            EnergyTests.BeamAt(drive, bay.Pay, seconds: 8);
            Assert.NotEqual(BayStage.Idle, bay.Stage);
        }
        party.Until(() => Smelter.Started, 30);
        // The bays still know their miners after the start, but not one layer of them may be drawn
        // any more.
        Assert.All(Smelter.bays, bay => Assert.DoesNotContain(bay.Who.Object.GetAll<SpriteRenderer>(), layer => layer.Enabled));

        // When the second bay is Gone both miners have melted, and the six seconds let the lava
        // finish rising.
        party.Until(() => Smelter.bays[1].Stage == BayStage.Gone, RUN_SECONDS);
        party.Seconds(6);
        Assert.Equal(others, Miners);
        // Two melted miners have raised the lava.
        Assert.Equal(33.2f, Smelter.lv.Level, 0.05f);

        party.Until(() => Smelter.Ready, RUN_SECONDS);
        Assert.Equal(LavaBath.FIRST_LEVEL, Smelter.lv.Level, 0.05f);

        // The engine's two cast rings.
        Assert.True(Smelter.p1.Full && Smelter.p2.Full);
        Assert.True(GameStats.Has(GameStats.Current, "rocket_engine"));
        // The engine is seen in the picture of the smelter's arms, with its foot 12 pixels up.
        var engine = Tex.Pixels(Tex.One("starship_eng"), out int w, out int h);
        var seen = Smelter.fcv;
        // Pixels lie row by row, so an index is column plus row times width. The engine's middle
        // column, in its fourth row from the top, is compared with the dock's column 12 rows
        // higher: with an h of 40, row 36 of the engine must equal row 48 of the arms' picture.
        Assert.Equal(engine[w / 2 + (h - 4) * w], seen.Px[seen.Col(SmelterHallData.DOCK) + (12 + h - 4) * seen.W]);
        Assert.All(Smelter.bays, bay => Assert.False(bay.Pay.CanAccept()));
    }

    [Theory]
    [InlineData("calling")]
    [InlineData("placing")]
    [InlineData("one melted")]
    [InlineData("casting")]
    [InlineData("done")]
    public void ASaveAtAnyStageEndsInOneEngineForTwoMinersAndSixGrams(string moment)
    {
        int others;
        using (var party = new Party(Keys))
        {
            others = Miners;
            BringMiners();
            foreach (var bay in Smelter.bays) bay.Pay.Charge(Cfg.dipCost);
            // Each case stops the first party at another point of the run, and the save is written
            // there.
            party.Until(() => moment switch
            {
                "calling" => Smelter.bays[0].Stage == BayStage.Calling,
                "placing" => Smelter.bays[0] is { Stage: BayStage.Placing, T: > 2 },
                "one melted" => Smelter.bays[0].Stage == BayStage.Gone,
                "casting" => Smelter.p1.TouchedLava,
                _ => Smelter.Ready,
            }, 2 * RUN_SECONDS);
            Assert.True(World.WriteSave());
        }
        using var resumed = new Party(Keys);
        // Until the engine is done a save still has both miners, even if one has melted already.
        // Once it is done they are spent and stay away.
        Assert.Equal(moment == "done" ? others : others + 2, Miners);
        resumed.Until(() => Smelter.Ready, 2 * RUN_SECONDS);
        Assert.Equal(others, Miners);
        // With the miners back at their old number and no grams left in the bays, nothing was used
        // twice or left over.
        Assert.All(Smelter.bays, bay => Assert.Equal(0, bay.Pay.Energy));
    }

    /// <summary>
    /// A twister throws robots to heights that differ between the machines of a network game, and a run lasts longer for taller
    /// pictures.
    /// </summary>
    [Fact]
    public void ATwisterOverTheBaysLeavesTheMinersPicturesAsTheyAre()
    {
        // Runs a party until both bays have taken their miners' pictures, and returns these for
        // comparison.
        Color32[][] Pictures(bool twister)
        {
            using var party = new Party(Keys);
            // So slow a throw lasts until the smelter takes the miners.
            GameConfig.I.weather.twisterHopTime = 60;
            BringMiners();
            foreach (var bay in Smelter.bays) bay.Pay.Charge(Cfg.dipCost);
            party.Until(() =>
            {
                // The condition is evaluated again and again, so the twister keeps sweeping over
                // the bays for the whole wait.
                if (twister) TwisterToss.Sweep(Smelter.X, half: 600);
                return Array.TrueForAll(Smelter.bays, static bay => bay.Px != null);
            }, 30);
            return Array.ConvertAll(Smelter.bays, static bay => bay.Px);
        }

        // The arrays are compared pixel by pixel, not by reference.
        Assert.Equal(Pictures(twister: false), Pictures(twister: true));
    }

    [Theory]
    [InlineData(20, 130.8f)]
    [InlineData(30, 133.1f)]
    [InlineData(40, 135.3f)]
    public void ARunLastsLongerForTallerRobots(float rows, float seconds)
    {
        using var party = new Party(Keys);
        // The plan works out the end of the run beforehand, so no run is needed. Ten more rows for
        // both miners add about 2.3 seconds.
        Assert.Equal(seconds, new Plan(Smelter, [rows, rows]).End, 0.1f);
    }

    /// <summary>The boom swings out, and then its sections run out: one sound lasts for both.</summary>
    [Fact]
    public void TheBoomIsHeardOnceEachTimeAlsoOnAFastScreen()
    {
        using var party = new Party([.. Keys, "--sfxlog"]);
        World.hero.X = Smelter.X;
        Time.ForcedDelta = 1 / 144f;
        Smelter.Launch();
        party.Until(() => Smelter.t > 7, RUN_SECONDS);
        // The log of sounds is read from the party's output. A second line would mean that the
        // boom's sound had started again between its two movements.
        Assert.Single(party.Said, static line => line.Contains("] smelt_boom"));
    }

    [Fact]
    public void ARunBegunByTheCheatGivesBackTheMinerThatWasInTheArms()
    {
        using var party = new Party(Keys);
        BringMiners();
        Smelter.bays[0].Pay.Charge(Cfg.dipCost);
        party.Until(() => Smelter.bays[0].Stage == BayStage.Placing, 30);
        // Kept before Rush, since the bay need not hold on to him afterwards.
        var miner = Smelter.bays[0].Who;
        Smelter.Rush();
        party.Frames(2);
        Assert.True(Smelter.Started);
        Assert.False(miner.Grabbed || miner.Sheltered);
        Assert.True(miner.Object.Find("body").Get<SpriteRenderer>().Enabled);
    }

    [Fact]
    public void TheArmsRopeTheEngineAndTheDroneSetsItDown()
    {
        using var party = new Party(Keys);
        var drone = World.RocketDrone;
        List<SpriteRenderer> delivered = [];
        Vector2 drop = new(Smelter.X + 600, 20);
        bool Fetch() => Smelter.Pickup(drone, drop.X, cargoLayer: 3135, groundLayer: 1700, drop.Y, delivered.Add);
        Assert.False(Fetch());
        MakeEngine();
        Assert.True(Fetch());

        party.Until(() => Smelter.pick == Pick.Test, FLIGHT_SECONDS);
        // With the ropes set, a save still has the engine at the smelter. Only when the cargo is
        // lifted does it leave the saved state.
        Assert.True(drone.RopesSet && Smelter.Capture([]).ready);
        party.Until(() => Smelter.CargoLifted, 5);
        Assert.False(Smelter.Capture([]).ready);
        party.Until(() => Smelter.pick == Pick.Reel, FLIGHT_SECONDS);
        party.Seconds(1);
        // The drone's flames still flow around the engine: hardly a particle is within its fins.
        Assert.InRange(drone.Jet.FlameIn(new(drop.X - 45, drop.Y + 40, 90, 30), hot: 0), 0, 5);
        party.Until(() => !Smelter.Started, FLIGHT_SECONDS);
        // Single also proves that the engine was delivered just once. It must lie exactly at the
        // drop, in the ground's sorting order.
        Assert.Equal((drop, 1700), (Assert.Single(delivered).Object.Position, delivered[0].Order));
        party.Until(() => drone.Parked, FLIGHT_SECONDS);
    }

    [Theory]
    [InlineData(Pick.Attach, true)]
    [InlineData(Pick.Away, true)]
    [InlineData(Pick.Reel, false)]
    public void ADroneThatVanishesLeavesOneEngine(Pick step, bool onTheDock)
    {
        using var party = new Party(Keys);
        MakeEngine();
        Smelter.Pickup(World.RocketDrone, Smelter.X + 600, cargoLayer: 3135, groundLayer: 1700, dropY: 0, delivered: null);
        party.Until(() => Smelter.pick == step, 2 * FLIGHT_SECONDS);
        World.RocketDrone.Object.Discard();
        party.Frames(3);
        // Up to Away the engine returns to the dock, and the smelter counts as started again. At
        // Reel it already stands on the ground and stays there as an object of the stage.
        Assert.Equal((onTheDock, onTheDock), (Smelter.Ready, Smelter.Started));
        Assert.Equal(!onTheDock, World.Stage.Find("starship_eng").Lives());
    }
}
