/*
 * Follows the rocket from paid workshop bays, through the heavy drone that carries three parts to
 * the tower, to the launch. Most tests get finished parts from WithPartsReady, change one
 * circumstance such as distance, a second player or a save, and end in AssertOneWholeRocket, which
 * waits for the build and inspects its result. The drone sleeps until a player is near the base,
 * so tests that start far away check this first. Boarding and launching are left to the helpers of
 * RocketDockTests.
 */
using Game.Tests.Base;
using Game.Tests.Hero;
using Tarnwel;

namespace Game.Tests.Space;

/// <summary>From the workshops to the launch.</summary>
public class RocketAssemblyTests
{
    /// <summary>Seconds within which all parts are on the tower. Part 0 is the engine, 1 the cabin, and 2 the nose.</summary>
    const float WHOLE_BUILD = 900;

    /// <summary>
    /// The theory passes only the names, and the test looks up the condition. Fetching is the part
    /// the drone is after, Carrying the one on its ropes, and Placed counts those on the tower.
    /// </summary>
    static readonly Dictionary<string, Func<RocketAssembly, HeavyDrone, bool>> MOMENTS = new()
    {
        ["engine in the air"]  = (build, drone) => build.Carrying == 0 && drone.Vel.Length() > 60,
        ["ropes on the cabin"] = (build, drone) => build.Fetching == 1 && drone.RopesSet,
        ["nose at the tower"]  = (build, drone) => build.Carrying == 2 && Math.Abs(drone.Pos.X - build.AxisX) < 60,
        ["last weld"]          = (build, _) => build.Placed == 3,
    };

    public static TheoryData<string> Moments => [.. MOMENTS.Keys];

    static Party WithPartsReady(params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", .. keys]);
        var w = party.World;
        w.RushRocketParts();
        // All three must lie ready in their workshops before a test goes on, so the drone's work
        // starts from the same point.
        party.Until(() => Enumerable.Range(0, 3).All(w.RocketBuild.PartReady), 300);
        return party;
    }

    static void AssertOneWholeRocket(Party party)
    {
        var w = party.World;
        party.Until(() => w.RocketBuild.IsReady && w.RocketDrone.Parked, WHOLE_BUILD);
        Assert.InRange(w.RocketDrone.Pos.X - w.Hq.X, -2, 2);
        var parts = w.Stage.GetAll<SpriteRenderer>()
            .Where(r => r.Object.Name.StartsWith("starship_", StringComparison.Ordinal)).ToList();
        Assert.All(parts, static part => Assert.True(part.Enabled));
        // The engine's foot, the cabin's and the nose's.
        Assert.Equal([new(w.RocketBuild.AxisX, 0), new(w.RocketBuild.AxisX, 68), new Vector2(w.RocketBuild.AxisX, 144)],
            parts.Select(r => r.Object.Position));
        // The workshops must have given up their parts; one that is still ready would mean that
        // the rocket was built from a copy.
        Assert.DoesNotContain(Enumerable.Range(0, 3), w.RocketBuild.PartReady);
    }

    [Fact]
    public void SixPaidBaysEndInOrbit()
    {
        using var drive = new Drive("--peace");
        var (party, w) = (drive.Party, drive.Party.World);
        PartWorkshopTests.Staff(w.RocketHive);
        PartWorkshopTests.Staff(w.RocketCarousel);
        SmelterTests.BringMiners();
        Assert.Equal(6, HivePay.All.Count);
        foreach (var bay in HivePay.All)
        {
            // Filled up for each bay, so that eight seconds of beaming never fail for want of
            // energy.
            drive.Hero.Energy = drive.Hero.MaxEnergy;
            EnergyTests.BeamAt(drive, bay, seconds: 8);
        }
        party.Until(() => Enumerable.Range(0, 3).All(w.RocketBuild.PartReady), 300);
        // Puts him at the base, where his presence wakes the drone.
        drive.Hero.X = w.Hq.X;
        AssertOneWholeRocket(party);

        RocketDockTests.RideUp(party);
        RocketDockTests.WalkIn(party);
        RocketDockTests.Launch(party);
        party.Until(() => RocketFlight.I.Now == RocketFlight.Stage.Landed, 45);
    }

    [Fact]
    public void WhenTheHeroComesHomeTheRocketIsBuiltAndHeCanLaunchIt()
    {
        using var party = WithPartsReady("--at=400");
        // 400 pixels from the base he is too far off to wake the drone.
        var (w, build) = (party.World, party.World.RocketBuild);
        party.Seconds(3);
        Assert.False(build.Woke);

        // He drives home without a boost.
        GameInput.First.Fed = new() { Axis = -127 };
        party.Until(() => build.Woke, 6);
        GameInput.First.Fed = new();
        // Waking the drone slows the game down; this must be over when the rocket stands.
        party.Until(() => SlowMotion.Factor < 0.5f, 1);
        AssertOneWholeRocket(party);
        Assert.False(SlowMotion.Active);

        RocketDockTests.RideUp(party);
        RocketDockTests.WalkIn(party);
        RocketDockTests.Launch(party);
    }

    [Fact]
    public void TheSecondPlayerWakesTheDroneWhileTheFirstIsFarAway()
    {
        using var party = WithPartsReady("--at=1200");
        var w = party.World;
        party.Seconds(1);
        Assert.False(w.RocketBuild.Woke);
        w.JoinSecond(keyHalves: true);
        // Only he is moved to the base. The first stays where he was too far away to wake the
        // drone a moment ago.
        Seat.Second.Hero.X = w.Hq.X;
        party.Until(() => w.RocketBuild.Woke, 1);
    }

    /// <summary>The drone arrives 75 pixels above its place over the smelter's engine.</summary>
    [Fact]
    public void TheDroneSinksGentlyToTheEngineWhichStaysOnItsDock()
    {
        using var party = WithPartsReady();
        var (smelter, drone) = (party.World.RocketSmelter, party.World.RocketDrone);
        float EngineY() => party.World.Stage.Find("starship_eng").Position.Y;
        party.Until(() => smelter.pick == Smelter.Pick.Wait, 120);
        var (lastY, dockY) = (drone.Pos.Y, EngineY());
        // Both limits hold for each check on the way: the drone may sink 1.5 pixels or rise 1, and
        // the engine may be lifted by up to 3 from its dock but hardly sink.
        party.Until(() =>
        {
            Assert.InRange(lastY - drone.Pos.Y, -1, 1.5f);
            lastY = drone.Pos.Y;
            Assert.InRange(EngineY() - dockY, -0.1f, 3);
            return smelter.pick == Smelter.Pick.Away;
        }, 60);
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public void APartySavedOnTheWayEndsWithTheSameRocket(string moment)
    {
        string save = "--save=" + Path.Combine(Folders.Persistent, "party.json");
        using (var party = WithPartsReady(save))
        {
            var w = party.World;
            // Stops in the middle of the work, so the save holds a drone that is flying, roping or
            // welding.
            party.Until(() => MOMENTS[moment](w.RocketBuild, w.RocketDrone), WHOLE_BUILD, moment);
            Assert.True(w.WriteSave());
        }
        // The parts are not rushed again here: what is missing has to come from the save.
        using (var party = new Party("--peace", save)) AssertOneWholeRocket(party);
    }

    [Fact]
    public void ADroneWithAPartFromASaveGoesHomeWhenADeveloperFinishesTheRocket()
    {
        using var party = new Party("--seed=5", "--peace");
        var build = party.World.RocketBuild;
        build.Restore(n: 0, woke: true, carrying: 0, hang: 60);
        party.Seconds(10);
        // Makes sure that the drone still has the engine on its ropes when the rocket is finished
        // without it. It then has to lose the part and park, or the rocket would have two engines.
        Assert.Equal(0, build.Carrying);
        RocketDock.Demo();
        AssertOneWholeRocket(party);
    }
}
