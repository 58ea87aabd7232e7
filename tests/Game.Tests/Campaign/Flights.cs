using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Campaign;

/// <summary>The rocket: built, flown up, judged by the station; and the pod that brings its pilot down.</summary>
static class Flights
{
    const int BAYS = 6;

    /// <summary>Seconds that the workshops, the drone and the tower take at most.</summary>
    const float BUILD = 1300;

    /// <summary>Each workshop uses up two robots of its trade; one of each stays for the base.</summary>
    public static void BuildRocket(Pilot pilot)
    {
        const int CREW = 3;
        var w = pilot.World;
        foreach (var job in (Robot.Role[])[Miner, Builder, Repairman]) pilot.Staff(job, CREW);
        Entity[] bays = [.. HivePay.All.Union<Entity>(w.RocketSmelter.bays.Select(static bay => bay.Pay))];
        Assert.Equal(BAYS, bays.Length);
        foreach (var bay in bays.OrderBy(static bay => bay.X)) pilot.Pay(bay, () => !bay.CanAccept());
        pilot.Mark("bays");
        pilot.WalkTo(w.Hq.X);
        pilot.Until(() => w.RocketBuild.IsReady && w.RocketDrone.Parked, BUILD);
        pilot.Mark("tower");
    }

    /// <summary>Up to the station, which finds the rocket sick and throws it off; then down to a biome by pod.</summary>
    public static void FlyInVain(Pilot pilot, string biome)
    {
        int ribbons = pilot.World.RibbonsLeft;
        Ascend(pilot);
        pilot.Until(() => OrbitalPlatform.Shared is { Station.Gone: true }, 120);
        Assert.Equal((ribbons - 1, false), (pilot.World.RibbonsLeft, pilot.World.RocketApproved));
        Descend(pilot, biome);
    }

    static void Ascend(Pilot pilot)
    {
        RocketDockTests.RideUp(pilot.Party);
        RocketDockTests.WalkIn(pilot.Party);
        RocketDockTests.Launch(pilot.Party);
    }

    static void Descend(Pilot pilot, string biome)
    {
        var (me, journey) = (new Visitor(pilot.Party), new Journey(pilot.Party));
        me.Await(PlatformVisit.State.Free, 60);
        me.BoardPod();
        me.Press(GameInput.Command.Down);
        if (biome == Biomes.Current.Key)
        {
            journey.AwaitGlobe();
            journey.Confirm(PlatformVisit.State.Prep);
        }
        else
        {
            journey.Choose(biome);
            journey.Arrive();
        }
        journey.Land();
        Assert.Equal(biome, Biomes.Current.Key);
        GameInput.First.Fed = null;
        pilot.Board();
    }
}
