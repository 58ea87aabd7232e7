using Tarnwel;

namespace Game.Tests.Robots;

public class SalvoTests
{
    /// <summary>Notes when darts go off in it, and breaks at one of them.</summary>
    sealed class Heap : Component, MinerSalvo.ITarget
    {
        public readonly List<float> Blasts = [];
        public int BreaksAt;

        public Vector2 SalvoHit() => new(60, 8);
        public Color SalvoDust => Color.White;
        public Color[] SalvoClods => null;

        public bool SalvoBlast(Vector2 at)
        {
            Blasts.Add(WorldTime.Now);
            return Blasts.Count == BreaksAt;
        }
    }

    /// <summary>Fires for a second, which is one volley; its miner is gone, so the salvo goes with its last dart.</summary>
    static Heap Volley(Party party, int breaksAt = 0, bool vanishes = false)
    {
        var heap = new SceneObject("heap").Add<Heap>();
        heap.BreaksAt = breaksAt;
        (GameConfig.I.resources.salvoStagger, GameConfig.I.resources.salvoFuseJitter) = (0, 0);
        var salvo = MinerSalvo.Make(by: null);
        for (int i = 0; i < 60; i++)
        {
            salvo.Fire(new(0, 30), heap);
            party.Frames();
        }
        if (vanishes) heap.Object.Discard();
        party.Until(() => !salvo.Lives(), 10);
        return heap;
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 7)]
    [InlineData(40, 12)]
    public void EveryDartGoesOffByItself(int rockets, int darts)
    {
        using var party = new Party("--seed=5");
        GameConfig.I.resources.salvoRockets = rockets;
        var blasts = Volley(party).Blasts;
        Assert.Equal(darts, blasts.Count);
        Assert.All(blasts.Zip(blasts.Skip(1)), pair => Assert.True(pair.Second - pair.First >= MinerSalvo.BLAST_GAP - 0.001f));
    }

    [Fact]
    public void WhenThePileBreaksAllThatStickGoOffAtOnce()
    {
        using var party = new Party("--seed=5");
        var blasts = Volley(party, breaksAt: 2).Blasts;
        Assert.Equal((7, 2), (blasts.Count, blasts.Distinct().Count()));
    }

    [Fact]
    public void APileThatIsGoneHearsOfNoBlast()
    {
        using var party = new Party("--seed=5");
        Assert.Empty(Volley(party, vanishes: true).Blasts);
        Assert.Equal(7, MinerSalvo.Blasts);
    }
}
