using System.Runtime.CompilerServices;
using Tarnwel;

namespace Game.Tests.Campaign;

/// <summary>
/// Somebody who plays a party on from its file, without a window. His energy never runs out and no raid comes; whatever else the
/// journey asks for, he does by his controls.
/// </summary>
sealed class Pilot : Player
{
    /// <summary>Deposits of iron that he orders at a time.</summary>
    const int ORDERS = 3;

    /// <summary>How many times faster time runs while he only waits, or has a long way to go.</summary>
    const float FAST = 8;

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

    public override void Until(Func<bool> done, float seconds, Key held = Key.None,
        [CallerArgumentExpression(nameof(done))] string what = "")
    {
        if (held == Key.None || hurries) Skim(() => base.Until(done, seconds, held, what));
        else base.Until(done, seconds, held, what);
    }

    /// <summary>Plays something in which nothing depends on him at a faster pace.</summary>
    public static void Skim(Action play)
    {
        Cheats.TimeScale = FAST;
        play();
        Cheats.TimeScale = 1;
    }

    public override void WalkTo(float x)
    {
        const float FAR = 400, NEAR = 50;
        bool Within(float distance) => Math.Abs(Hero.X - x) < distance;

        hurries = true;
        if (!Within(FAR)) Until(() => Within(FAR), 300, Towards(Hero.X, x));
        hurries = false;

        // Out of a run he may roll past x, and must walk back.
        do base.WalkTo(x);
        while (!Within(NEAR));
    }

    /// <summary>Fills the backpack, whatever amount is asked for: his energy never runs out.</summary>
    public override void Fetch(float grams) => Hero.Energy = Hero.MaxEnergy;

    public int Count(Robot.Role job) => World.Robots.Count(robot => robot.Job == job);

    /// <summary>Buys robots until this number has the job.</summary>
    public void Staff(Robot.Role job, int count)
    {
        while (Count(job) < count)
        {
            Mine();
            Buy(job);
        }
    }

    /// <summary>Boards the walker, which from the second biome on waits in the hangar behind the headquarters' gate.</summary>
    public void TakeWalker()
    {
        var hangar = World.Hq.Hangar;
        Until(() => Astronaut.Out && !ShuttleDrop.Active, 60);
        if (hangar.OpenNow) PassGate();
        Board();
        if (hangar.Inside) PassGate();
    }

    void PassGate()
    {
        const float NEAR = 15;
        var (gate, inside) = (World.Hq.Hangar.Guests, World.Hq.Hangar.Inside);
        PlayerBody Me() => World.PlayerOf(seat: 0);
        Until(() => Math.Abs(Me().X - gate.DoorX) < NEAR, 30, Towards(Me().X, gate.DoorX));
        Wait(1);
        Press(Key.Up);
        Assert.NotEqual(inside, World.Hq.Hangar.Inside);
    }

    /// <summary>Sees to it that the factory gets iron for another robot.</summary>
    void Mine()
    {
        bool Iron() => World.Factory.CaptureLoaded || World.Factory.Belt.HasOre;
        while (!Iron())
        {
            if (!MinerFree) RaiseAMiner();
            if (!World.OreNodes.Exists(ore => ore.Ordered && ore.Diggable)) Order();
            // What a siege has left behind would frighten the miners off for good, and he has no gunners.
            foreach (var creature in World.Enemies.FindAll(static creature => creature is not SaltClaw)) creature.Perish();
            Until(() => Iron() || !MinerFree, 200);
        }
    }

    void Order()
    {
        var near = World.OreNodes.Where(Free).OrderBy(ore => Math.Abs(ore.X - World.Factory.X)).Take(ORDERS);
        foreach (var ore in near.ToArray())
            // A warlord may have come to it since.
            if (Free(ore)) Pay(ore, () => ore.Ordered);
    }

    /// <summary>Whether a miner can dig: one who stands in a workshop can't.</summary>
    bool MinerFree => World.Robots.Exists(static robot => robot.Job == Robot.Role.Miner && !robot.Sheltered);

    /// <summary>Raises a miner's wreck. Whoever has lost all miners finds one near the factory.</summary>
    void RaiseAMiner()
    {
        Wreck FallenMiner() => World.Wrecks.Find(static wreck => wreck.Job == Robot.Role.Miner);
        Until(() => FallenMiner() != null, 60);
        WalkTo(FallenMiner().X);
        // Another wreck in the same spot may keep the beam to itself, and is raised first.
        if (Hero.Candidate is Wreck other && other != FallenMiner()) Pay(other, () => !other.CanAccept());
        Pay(FallenMiner(), () => MinerFree);
    }

    /// <summary>Whether the beam can reach a deposit: a warlord takes it from whatever lies at his feet.</summary>
    static bool Free(OreNode ore) => ore.Diggable && !Warlord.All.Exists(lord => Math.Abs(lord.X - ore.X) < 100);

    public override void Dispose() => party.Dispose();
}
