using Tarnwel;

namespace Game.Tests.Campaign;

/// <summary>
/// Somebody who plays a party on from its file, without a window. His pack is always full and no raid comes; whatever else the
/// journey asks for, he does by his controls.
/// </summary>
sealed class Pilot : Player
{
    /// <summary>Deposits of iron that he orders at a time.</summary>
    const int ORDERS = 3;

    readonly Party party;

    public Pilot(string file, params string[] keys)
    {
        SitDown();
        party = new([.. keys, "--peace", "--save=" + file]);
        Watch = () =>
        {
            if (Hero.Energy < 1) Fetch(Hero.MaxEnergy);
        };
        Wait(0.5f);
    }

    public override Party Party => party;

    readonly System.Diagnostics.Stopwatch clk = System.Diagnostics.Stopwatch.StartNew();
    double last;
    public void Mark(string what)
    {
        Console.WriteLine($"Campaign:    mark {what} {WorldTime.Now - last:0} s in {clk.Elapsed.TotalSeconds:0.0}");
        last = WorldTime.Now; clk.Restart();
    }

    public override void Fetch(float grams) => Hero.Energy = Hero.MaxEnergy;

    public int Count(Robot.Role job) => World.Robots.Count(robot => robot.Job == job);

    /// <summary>Buys robots until so many have this job.</summary>
    public void Staff(Robot.Role job, int count)
    {
        while (Count(job) < count)
        {
            Mark("-");
            Mine();
            Mark("mine");
            Buy(job);
            Mark("buy " + job);
        }
    }

    /// <summary>Sees to it that the factory gets iron for another robot.</summary>
    void Mine()
    {
        var factory = World.Factory;
        if (factory.CaptureLoaded || factory.Belt.HasOre) return;
        if (!World.OreNodes.Exists(ore => ore.Ordered && ore.Diggable))
            foreach (var ore in World.OreNodes.FindAll(ore => ore.Diggable).OrderBy(ore => Math.Abs(ore.X - factory.X)).Take(ORDERS))
                Pay(ore, () => ore.Ordered);
        Until(() => factory.CaptureLoaded || factory.Belt.HasOre, 200);
    }

    public override void Dispose() => party.Dispose();
}
