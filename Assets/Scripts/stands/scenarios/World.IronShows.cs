namespace Tarnwel;

// Launch keys that show what miners dig, and a base that has nothing left to dig with.
public partial class World
{
    void ShowDeposits()
    {
        const float BESIDE_NODE = 140, BESIDE_ROCK = 60;
        if (nodeDemo && Factory.Lives() && OreNodes.MinBy(ore => Math.Abs(ore.X - Factory.X)) is { } nearest)
            PutHero(nearest.X + BESIDE_NODE);
        if (ironPileDemo) IronPileDemo();
        if (windPileDemo) WindPileDemo();
        if (starterDemo && StarterRock.Lives() && Hq.Lives())
        {
            PutHero(StarterRock.X + (Hq.X >= StarterRock.X ? BESIDE_ROCK : -BESIDE_ROCK));
            hero.Energy = 0;
        }
    }

    /// <summary>Takes the hero's energy or his walker from him, or the base's iron.</summary>
    void ShowPlights()
    {
        const float FROM_HOME = 260;
        if (wreckDemo && Hq.Lives())
        {
            PutHero(Hq.X + FROM_HOME);
            hero.Energy = 0;
            // A blow wrecks a walker without energy.
            hero.HitByEnemy(grams: 1);
        }
        if (emptyStart) hero.Energy = 0;
        if (stuckDemo && Factory.Lives() && Factory.Belt.Lives()) StuckSetup();
    }

    /// <summary>Takes all iron from belt and factory, and the base's wrecks of miners, which could be mended to dig some.</summary>
    void StuckSetup()
    {
        while (Factory.Belt.TakeBack()) { }
        Factory.loaded = false;
        foreach (var wreck in Wrecks.FindAll(wreck => wreck.Job == Robot.Role.Miner && OnBase(wreck.X)))
        {
            Wrecks.Remove(wreck);
            wreck.Object.Discard();
        }
        IronChanged();
    }
}
