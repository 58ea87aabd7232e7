using Tarnwel;

namespace Game.Tests.Base;

/// <summary>A party that has lost all it had can always get up again by what the base gives it.</summary>
public class PovertyTests
{
    sealed class Beggar : Player
    {
        public Beggar(params string[] keys)
        {
            SitDown();
            Party = new(keys);
        }

        public override Party Party { get; }
        public override void Dispose() => Party.Dispose();

        /// <summary>Leaves the player a wrecked walker and no spare body, gram, robot, fallen robot or iron.</summary>
        public void LoseAll()
        {
            var (w, factory) = (World, World.Factory);
            Until(() => factory.HasMaterial && !factory.Belt.Feeding, 20);
            while (factory.Belt.TakeBack()) { }
            factory.SpendMaterial();
            foreach (var wreck in w.Wrecks) wreck.Object.Discard();
            w.Wrecks.Clear();
            (w.SpareBodies, w.Station.Energy, Hero.Energy) = (0, 0, 0);
            Hero.DebugHit();
        }
    }

    [Theory]
    [InlineData("--tutorial")]
    [InlineData("--biome=wastes")]
    [InlineData("--biome=desert")]
    [InlineData("--biome=winter")]
    [InlineData("--biome=islands")]
    [InlineData("--biome=megapolis")]
    public void WhoeverHasNothingLeftSoonBuysABuilder(string key)
    {
        using var beggar = new Beggar("--seed=11", "--peace", key);
        var w = beggar.World;
        beggar.LoseAll();
        Assert.Empty(w.Robots);
        beggar.Until(() => beggar.Hero.IsWhole, 60, Player.Towards(beggar.Hero.X, w.Hq.X));
        beggar.Until(() => w.guardWreck.Lives(), 5);
        beggar.Pay(w.guardWreck, () => w.Robots.Count == 1);
        beggar.Pay(w.FactoryOre, () => w.FactoryOre.Ordered);
        beggar.Until(() => w.Factory.HasMaterial, 120);
        beggar.Buy(Robot.Role.Builder);
    }
}
