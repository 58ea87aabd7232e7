using Tarnwel;

namespace Game.Tests.Robots;

public class SalvoTests
{
    /// <summary>Darts of a salvo in the settings that ship.</summary>
    const int DARTS = 7;

    /// <summary>A pile that notes when darts go off in it, and breaks at one of them.</summary>
    sealed class Heap : Component, MinerSalvo.ITarget
    {
        public readonly List<float> Blasts = [];

        /// <summary>Number of the blast at which it breaks, from 1; 0 if none breaks it.</summary>
        public int BreaksAt;

        public Vector2 SalvoHit() => new(60, 8);
        public Color SalvoDust => Color.White;
        public Color[] SalvoClods => null;
        public bool SalvoDone => BreaksAt > 0 && Blasts.Count >= BreaksAt;

        public bool SalvoBlast(Vector2 at)
        {
            Blasts.Add(WorldTime.Now);
            return Blasts.Count == BreaksAt;
        }
    }

    /// <summary>Fires a volley for each miner. The miners are gone, so their salvos vanish with the last dart.</summary>
    /// <param name="vanishes">Whether the pile is removed before the first dart goes off.</param>
    static Heap Volley(Party party, int miners = 1, int breaksAt = 0, bool vanishes = false)
    {
        var heap = new SceneObject("heap").Add<Heap>();
        heap.BreaksAt = breaksAt;
        (GameConfig.I.resources.salvoStagger, GameConfig.I.resources.salvoFuseJitter) = (0, 0);
        MinerSalvo[] salvos = [.. Enumerable.Range(0, miners).Select(_ => MinerSalvo.Make(by: null))];
        // A second is long enough for one volley, and too short for the next.
        for (int i = 0; i < 60; i++)
        {
            foreach (var salvo in salvos) salvo.Fire(new(0, 30), shownFrom: default, heap);
            party.Frames();
        }
        if (vanishes) heap.Object.Discard();
        party.Until(() => !Array.Exists(salvos, salvo => salvo.Lives()), 10);
        return heap;
    }

    /// <summary>A salvo has 1 to 12 darts, whatever the settings say.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(7, 7)]
    [InlineData(40, 12)]
    public void DartsGoOffOneAfterAnother(int rockets, int darts)
    {
        using var party = new Party("--seed=5");
        GameConfig.I.resources.salvoRockets = rockets;
        var blasts = Volley(party).Blasts;
        Assert.Equal(darts, blasts.Count);
        Assert.All(blasts.Zip(blasts.Skip(1)), pair => Assert.True(pair.Second - pair.First >= MinerSalvo.BLAST_GAP - 0.001f));
    }

    /// <summary>Otherwise they would hang in the air where the pile was.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhenThePileBreaksAllMinersDartsInItGoOffAtOnce(int miners)
    {
        using var party = new Party("--seed=5");
        var blasts = Volley(party, miners, breaksAt: 2).Blasts;
        Assert.Equal(DARTS * miners, blasts.Count);
        Assert.InRange(blasts[^1] - blasts[1], 0, 0.02f);
    }

    [Fact]
    public void APileThatIsGoneHearsOfNoBlast()
    {
        using var party = new Party("--seed=5");
        Assert.Empty(Volley(party, vanishes: true).Blasts);
        Assert.Equal(DARTS, MinerSalvo.Blasts);
    }
}
