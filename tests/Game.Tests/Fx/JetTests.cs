using System.Reflection;
using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Fx;

public class JetTests
{
    const float STEP = 1 / 60f, HEIGHT = 60;
    static readonly Rect ANYWHERE = new(-1000, -1000, 2000, 2000);

    static DroneJet Jet(World w, float power, float x = 0)
    {
        var jet = DroneJet.Create(w.Stage, Entity.ORDER_SHOT, seed: 3);
        jet.Nozzles(x - 16, x + 16, HEIGHT, width: 18);
        jet.Floor(0, float.NegativeInfinity, float.PositiveInfinity);
        jet.Power = power;
        return jet;
    }

    static void Burn(DroneJet jet, float seconds)
    {
        for (int i = 0; i < Maths.RoundInt(seconds / STEP); i++) jet.Tick(STEP);
    }

    [Fact]
    public void FlameSpreadsAlongTheFloorAndFlowsAroundASolid()
    {
        using var party = new Party("--seed=5");
        var jet = Jet(party.World, 1);
        var block = new Rect(-26, 0, 52, 26);
        Burn(jet, 1);
        Assert.True(jet.FlameIn(block, hot: 0.3f) > 200 && jet.FlameIn(new(60, 0, 100, 30), hot: 0) > 50);
        Assert.Equal(0, jet.FlameIn(new(-300, -40, 600, 40), hot: 0));

        // A solid 60 pixels wide and 30 high, which covers the block.
        var mask = new bool[70 * 40];
        for (int i = 0; i < mask.Length; i++) mask[i] = i % 70 is >= 5 and < 65 && i / 70 < 30;
        jet.AddSolid(new(mask, 70, 40) { At = (-35, 0) });
        Burn(jet, 2);
        Assert.Equal(0, jet.FlameIn(block, hot: 0));
        Assert.True(jet.FlameIn(new(35, 0, 100, 60), hot: 0) > 50);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Burn(jet, 1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    /// <summary>A flame scorches creatures, so it may depend on nothing but its seed and its time.</summary>
    [Fact]
    public void TheFlameIsTheSameAtAnyFrameRate()
    {
        using var party = new Party("--seed=5");
        DroneJet quick = Jet(party.World, 0.4f), slow = Jet(party.World, 0.4f);
        Burn(quick, 2);
        for (int i = 0; i < 60; i++) slow.Tick(2 * STEP);
        for (int x = -60; x < 60; x += 20)
            Assert.Equal(quick.FlameIn(new(x, 0, 20, 60), hot: 0.3f), slow.FlameIn(new(x, 0, 20, 60), hot: 0.3f));
    }

    /// <summary>Near the ground the flame of a rocket no longer moves along with it.</summary>
    [Fact]
    public void ASinkingCraftDoesNotFallIntoItsFlame()
    {
        const float SPEED = 200;
        using var party = new Party("--seed=5");
        var jet = Jet(party.World, 0.8f);
        jet.Carry = new(0, -SPEED);
        for (int i = 0; i < 120; i++)
        {
            float y = 1000 - SPEED * STEP * i;
            jet.Nozzles(-16, 16, y, width: 18);
            // The flame moves along with the craft for one second.
            jet.Ride = i < 60 ? 1 : 0;
            jet.Tick(STEP);
            Assert.InRange(jet.FlameIn(new(-100, y + 10, 200, 200), hot: 0.3f), 0, 20);
        }
    }

    /// <param name="before">the engine's power until now</param>
    /// <param name="power">its power from now on; below 0.2 it is starved and only sputters</param>
    /// <param name="seconds">how long it is watched</param>
    /// <param name="bursts">seconds at which much hot flame bursts out at once</param>
    [Theory]
    [InlineData(0.6f, 0, 4, new[] { 0.45f, 0.9f, 1.55f })]
    [InlineData(0.6f, 0.1f, 2, new[] { 0.45f, 0.9f, 1.55f })]
    [InlineData(0, 0.1f, 1.2f, new[] { 0.9f })]
    [InlineData(0, 0, 2, new float[0])]
    public void AStoppedEnginePopsAndAStarvedOneCoughs(float before, float power, float seconds, float[] bursts)
    {
        using var party = new Party("--seed=5");
        var jet = Jet(party.World, before);
        Burn(jet, 1);
        jet.Power = power;
        var seen = new List<float>();
        for (float t = 0; t < seconds; t += STEP)
        {
            int hot = jet.FlameIn(ANYWHERE, hot: 0.8f);
            jet.Tick(STEP);
            if (jet.FlameIn(ANYWHERE, hot: 0.8f) > hot + 20) seen.Add(t);
        }
        Assert.Equal(bursts, seen, (a, b) => Math.Abs(a - b) < 2 * STEP);
    }

    [Fact]
    public void FlameIsDrawnAgainAfterItsRenderTexturesWereLost()
    {
        using var window = new WindowParty(["--seed=5"]);
        var jet = Jet(window.World, 1);
        var canvas = (RenderTexture)jet.Object.Find("fire").Get<SpriteRenderer>().Sprite.Texture;
        Assert.True(JetGpu.Ready);
        foreach (var field in typeof(JetGpu).GetFields(BindingFlags.Static | BindingFlags.NonPublic))
            (field.GetValue(null) as RenderTexture)?.DiscardNow();
        jet.Tick(0.1f);
        Assert.InRange(canvas.Read(new(0, 0, DroneJet.W, DroneJet.H)).Count(p => p.A == 255), 500, 5000);
    }

    /// <summary>A rocket's flame in thin air is wide at once, while its particles are still few and close together.</summary>
    [Fact]
    public void AFlameThatIsJustLitHasNoStraightSides()
    {
        using var window = new WindowParty(["--seed=5"]);
        var jet = DroneJet.Create(window.World.Stage, Entity.ORDER_SHOT, seed: 3, new() { CoreWidth = 1.5f });
        jet.Nozzles3(-20, 0, 20, HEIGHT, width: 26);
        jet.Floor(0);
        jet.Power = 0.8f;
        jet.Tick(0.1f);
        var canvas = (RenderTexture)jet.Object.Find("fire").Get<SpriteRenderer>().Sprite.Texture;
        var picture = canvas.Read(new(0, 0, DroneJet.W, DroneJet.H));
        int[] columns = [.. Enumerable.Range(0, DroneJet.W)
            .Select(x => Enumerable.Range(0, DroneJet.H).Count(y => picture[x + DroneJet.W * y].A > 60)).Where(rows => rows > 0)];
        Assert.InRange(columns.Length, 80, 250);
        Assert.InRange(Math.Max(columns[0], columns[^1]), 1, 20);
    }

    [Fact]
    public void SmokeIsCappedStaysBehindAClimbingFieldAndEnds()
    {
        using var party = new Party("--seed=5");
        var smoke = new SceneObject("smoke", party.World.Stage).Add<WarlordSmoke>();
        smoke.Init(0, 0, width: 360, height: 160, order: 0);
        foreach (float y in (float[])[5, 15])
            smoke.Add(new(0, y), v: default, life: 1, size: 3, drag: 0, rise: 0, jit: 0, amt: 1);
        // The smoke's field climbs by 30 whole pixels. The lower puff is then more than 20 below it, and is removed.
        smoke.SlideTo(30.9f);
        smoke.SlideTo(0);
        Assert.Equal((1, 30f), (smoke.Alive, smoke.Object.Position.Y));
        smoke.Impact(x: 0, ground: 30);
        smoke.Impact(x: 0, ground: 30);
        Assert.Equal(WarlordSmoke.CAP, smoke.Alive);
        party.Until(() => smoke.Alive == 0, 3.5f);
    }
}
