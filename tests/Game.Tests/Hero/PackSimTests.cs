using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>Grains in the cavities of all backpacks.</summary>
public class PackSimTests
{
    const float FRAME = 1 / 60f;

    /// <summary>PIXEL: blunt grains that never turn. TUMBLE: square ones that do.</summary>
    static readonly PackSim.Tuning PIXEL = new(Gravity: 320, Friction: 0.3f, WallFriction: 0.3f, Bounce: 0.2f, Drag: 0.4f,
        Scatter: 0.4f, Round: 0.75f, Free: false), TUMBLE = PIXEL with { Free = true };

    static PackSim.Tuning Look(bool free) => free ? TUMBLE : PIXEL;

    static void Run(PackSim sim, float seconds, PackSim.Tuning tuning)
    {
        for (int i = 0; i < (int)MathF.Round(seconds / FRAME); i++) sim.Step(FRAME, tuning);
    }

    public static TheoryData<int, bool> ShapesAndLooks
    {
        get
        {
            var all = new TheoryData<int, bool>();
            for (int i = 0; i < PackShape.Tests.Length; i++)
            {
                all.Add(i, false);
                all.Add(i, true);
            }
            return all;
        }
    }

    /// <summary>
    /// Grains are poured in one by one until the heap reaches the throat; by then most of the backpack's grains must be inside.
    /// Then they are thrown about: none may leak out or end up inside another.
    /// </summary>
    [Theory]
    [MemberData(nameof(ShapesAndLooks))]
    public void AFullBackpackHoldsItsGrains(int shape, bool free)
    {
        var sim = new PackSim(PackShape.Tests[shape], seed: 3);
        for (int i = 0; i < 3600 && !(sim.Asleep && !sim.Slot(out _)); i++)
        {
            if (sim.Slot(out var at)) sim.Drop(at);
            sim.Step(FRAME, Look(free));
        }
        // Stacked in rows, as many grains go in as there is room for.
        int full = sim.Count, holds = new PackSim(PackShape.Tests[shape], seed: 1).Stack(999);
        Assert.InRange(full, holds * 0.7f, holds * 1.3f);
        for (int i = 0; i < 12; i++)
        {
            sim.Kick(new(i % 2 == 0 ? 90 : -90, 55));
            Run(sim, 0.2f, Look(free));
        }
        Run(sim, 5, Look(free));
        Assert.True(sim.Asleep);
        Assert.Equal(full, sim.Count);
        Assert.False(sim.Squeezed);
        // A grain's middle is 1 pixel from the wall that it touches; the pressure may push it a little into that.
        Assert.All(sim.Grains, g => Assert.True(sim.Sdf(g.P.X, g.P.Y) < -0.6f, $"{g.P} is in the wall"));
    }

    [Fact]
    public void TheSameSeedGivesTheSameHeap()
    {
        static string Heap(int seed)
        {
            var sim = new PackSim(PackShape.Tests[2], seed);
            sim.Stack(12);
            for (int i = 0; i < 10; i++)
            {
                sim.Kick(new(40 - 9 * i, 30));
                Run(sim, 0.1f, Look(i > 4));
            }
            return string.Join(' ', sim.Grains.Select(g => $"{g.P.X:R} {g.P.Y:R} {g.A:R}"));
        }

        Assert.Equal(Heap(4), Heap(4));
        Assert.NotEqual(Heap(4), Heap(5));
    }

    [Fact]
    public void StillGrainsSleepUntilSomethingHappens()
    {
        var sim = new PackSim(PackShape.Tests[0], seed: 1);
        sim.Stack(4);
        Run(sim, 3, PIXEL);
        Assert.True(sim.Asleep);
        // Below 1.5 pixels per second no grain feels a kick.
        sim.Kick(new(1.2f, 0.8f));
        Assert.True(sim.Asleep);
        sim.Kick(new(1.5f, 0));
        Assert.Equal((false, 1.5f), (sim.Asleep, sim.Grains[0].V.X));
        Run(sim, 3, PIXEL);
        sim.Remove(sim.Lowest());
        Assert.False(sim.Asleep);
    }

    /// <summary>Two grains in one place have a second to part by themselves. Then one of them is put somewhere else.</summary>
    [Fact]
    public void SqueezedGrainsAreMovedApart()
    {
        var sim = new PackSim(PackShape.Tests[3], seed: 1);
        sim.Stack(6);
        Run(sim, 2, PIXEL);
        sim.Grains[1].P = sim.Grains[0].P + new Vector2(0.1f, 0.1f);
        // Removes nothing, but measures the heap again.
        sim.Remove(null);
        Assert.True(sim.Squeezed && sim.Asleep);
        Run(sim, 0.9f, PIXEL);
        Assert.True(sim.Squeezed);
        Run(sim, 0.2f, PIXEL);
        Assert.Equal((false, 6), (sim.Squeezed, sim.Count));
    }

    [Theory]
    [InlineData(null,     "Горб 1")]
    [InlineData("Мини",   "Горб 1")]
    [InlineData("чужой",  "Горб 1")]
    [InlineData("Горб 2", "Горб 3")]
    [InlineData("Горб 5", "Горб 5")]
    public void AnUpgradeGivesTheNextBackpack(string worn, string next) =>
        Assert.Equal(next, PackShape.Upgrade(worn == null ? null : new(
            worn, topWidth: 4, bottomWidth: 7, height: 10, bottomRound: 3.5f, topRound: 0.8f, shell: 2, inlet: 2)).Title);

    /// <summary>Width, the middles of throat and nozzle from the left, and the height of the point that sits on the saddle.</summary>
    [Fact]
    public void ShapesHaveTheirMeasures() => Assert.Equal(
        [(7, 3.5f, 3.5f, 6), (8, 5, 6, 6), (10, 6, 8, 8), (11, 7, 8, 9), (11, 7, 8, 12), (12, 8, 9, 13)],
        PackShape.Tests.Select(s => (s.Width, s.ThroatX, s.NozzleX, s.Pivot.Y)));
}
