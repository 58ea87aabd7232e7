using Game.Tests.Space;
using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Campaign;

/// <summary>The rocket: built, flown up, judged by the station; and the pod that brings its pilot down.</summary>
static class Flights
{
    /// <summary>Each workshop uses up two robots of its trade, and one that is on its way there may fall.</summary>
    public static void BuildRocket(Pilot pilot)
    {
        const int BAYS = 6, CREW = 2;
        // More seconds than the workshops and the drone take.
        const float BUILD = 1300;
        var (w, build) = (pilot.World, pilot.World.RocketBuild);
        (Robot.Role Job, Func<bool> Started)[] shops =
        [
            (Miner, () => w.RocketSmelter.Started),
            (Repairman, () => w.RocketCarousel.Started),
            (Builder, () => w.RocketHive.Started),
        ];
        void BuyMissing()
        {
            // Without a miner there is no iron for the others.
            pilot.Staff(Miner, w.RocketSmelter.Started ? 1 : CREW + 1);
            foreach (var (job, started) in shops) pilot.Staff(job, started() ? 0 : CREW);
        }
        bool Short() => !build.Woke && Array.Exists(shops, shop => !shop.Started() && pilot.Count(shop.Job) < CREW);

        BuyMissing();
        Assert.Equal(BAYS, HivePay.All.Count);
        foreach (var bay in HivePay.All.OrderBy(static bay => bay.X)) pilot.Pay(bay, () => !bay.CanAccept());
        do
        {
            BuyMissing();
            pilot.WalkTo(w.Hq.X);
            pilot.Until(() => build.IsReady && w.RocketDrone.Parked || Short(), BUILD);
        }
        while (!build.IsReady);
    }

    /// <summary>
    /// Flies up through the ribbons of pollen that are left. The lowest burns, and all of them make the rocket sick, so that the
    /// station throws it off. Then flies down to a biome by pod.
    /// </summary>
    public static void FlyInVain(Pilot pilot, string biome)
    {
        int ribbons = pilot.World.RibbonsLeft;
        Ascend(pilot);
        // Until the rocket that the station threw off has burst.
        pilot.Until(() => OrbitalPlatform.Shared is { Station.Gone: true }, 120);
        Assert.Equal((ribbons - 1, false), (pilot.World.RibbonsLeft, pilot.World.RocketApproved));
        Descend(pilot, biome);
    }

    /// <summary>
    /// Flies up when no ribbon is left to make the rocket sick, so that the station keeps it and sends it after its pilot. Then
    /// flies down to a biome by pod.
    /// </summary>
    public static void FlyApproved(Pilot pilot, string biome)
    {
        Assert.Equal(0, pilot.World.RibbonsLeft);
        Ascend(pilot);
        new Visitor(pilot.Party).ClimbDown();
        Assert.True(pilot.World.RocketApproved);
        Descend(pilot, biome);
    }

    /// <summary>The approved rocket comes down by itself, once its pilot is there to see it.</summary>
    public static void MeetTheRocket(Pilot pilot)
    {
        var w = pilot.World;
        pilot.WalkTo(w.Launch.X);
        pilot.Until(() => w.RocketBuild.IsReady && !RocketLanding.Active, 60);
    }

    static void Ascend(Pilot pilot)
    {
        RocketDockTests.RideUp(pilot.Party);
        RocketDockTests.WalkIn(pilot.Party);
        RocketDockTests.Launch(pilot.Party);
        pilot.Until(() => RocketFlight.I.Now == RocketFlight.Stage.Landed, 60);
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
        // Visitor and journey have fed the first player's input; the pilot uses his devices again.
        GameInput.First.Fed = null;
        pilot.TakeWalker();
    }
}
