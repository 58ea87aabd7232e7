using Tarnwel;
using static Tarnwel.Robot.Role;

namespace Game.Tests.Campaign;

/// <summary>The first base, and how each biome's air is set free.</summary>
static class FirstBase
{
    /// <summary>
    /// The tutorial: piles of rubble on both sides close the base in (the pen). Each falls once the wall beside it stands.
    /// </summary>
    public static void OpenThePen(Pilot pilot)
    {
        var w = pilot.World;
        pilot.Board();
        pilot.Buy(Builder);
        var rightWall = w.PenWalls[1];
        pilot.Pay(rightWall, () => rightWall.Pending);
        pilot.Until(() => Blockade.All.Exists(pile => pile.Falling), 120);
        pilot.Until(() => !w.TutorialRunning, 5);

        pilot.Buy(Miner);
        var ore = w.OreNodes.MinBy(ore => Math.Abs(ore.X - w.Factory.X));
        pilot.Pay(ore, () => ore.Ordered);
        pilot.Until(() => w.Drone.Carrying, 120);
        pilot.Buy(Gunner);
        pilot.Until(() => Blockade.All.TrueForAll(pile => pile.Gone), 120);
    }

    public static void FreeTheOxygen(Pilot pilot)
    {
        var (w, plinth) = (pilot.World, pilot.World.Plinth);
        pilot.Staff(Miner, 1);
        pilot.Staff(Builder, 1);
        pilot.Staff(Repairman, 1);

        // Nobody sells gardeners before there is a place for a tree.
        pilot.Pay(plinth.Taker, () => plinth.Paid);
        foreach (var job in (Robot.Role[])[Planter, Waterer, Harvester]) pilot.Staff(job, 1);
        while (!w.OxygenFreed)
        {
            pilot.Until(() => w.OxygenFreed || plinth.Taker.CanAccept(), 900);
            if (!w.OxygenFreed) pilot.Pay(plinth.Taker, () => !plinth.Taker.CanAccept());
        }
    }
}
