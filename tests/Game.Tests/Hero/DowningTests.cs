using Game.Tests.Space;
using Tarnwel;
using Life = Tarnwel.Protagonist.Life;

namespace Game.Tests.Hero;

/// <summary>The hero is hit, falls apart, crawls home and is rebuilt, or dies and comes back.</summary>
public sealed class DowningTests : IDisposable
{
    readonly Drive drive = new();
    Protagonist Hero => drive.Hero;
    World World => drive.Party.World;

    public void Dispose() => drive.Dispose();

    /// <summary>Hits one after the other, in the same moment, each with its grams: a claw "c", a thorn "t", a shaking "s".</summary>
    [Theory]
    [InlineData(5, "c0.99 c0.99", 3.02f, false)]     // scratches don't protect from each other
    [InlineData(5, "c1 c1 t1 s1", 4,     false)]     // a real hit does
    [InlineData(5, "t0.7 c1",     4.3f,  false)]
    [InlineData(5, "s1 s1",       3,     false)]
    [InlineData(5, "c9",          0,     false)]
    [InlineData(1, "c1 t1",       0,     false)]
    [InlineData(1, "c1 c1",       0,     true)]      // without energy nothing protects
    [InlineData(0, "t1",          0,     false)]     // thorns never break it
    [InlineData(0, "s1",          0,     true)]
    public void AHitCostsEnergyAndThenTheWalker(float energy, string hits, float left, bool falls)
    {
        Hero.Energy = energy;
        foreach (string hit in hits.Split(' '))
        {
            float grams = float.Parse(hit[1..], System.Globalization.CultureInfo.InvariantCulture);
            if (hit[0] == 'c') Hero.HitByEnemy(grams);
            else if (hit[0] == 't') Hero.Lashed(grams, Hero.X - 5, knock: 30);
            else Hero.Shaken(grams);
        }
        Assert.Equal((left, falls), (Hero.Energy, !Hero.IsWhole));
    }

    void Fall(float at)
    {
        Hero.X = at;
        Hero.Energy = 0;
        Assert.True(Hero.HitByEnemy(grams: 1));
        Assert.False(Hero.HitByEnemy(grams: 1));
        for (float t = 0; t < 8 && Hero.Status == Life.Falling; t += 0.1f) drive.For(0.1f);
    }

    void Until(Life status, float seconds, float axis = 0)
    {
        for (float t = 0; t < seconds && Hero.Status != status; t += 0.1f) drive.For(0.1f, axis);
        Assert.Equal(status, Hero.Status);
    }

    /// <summary>The blast throws the wreck toward the base, and it crawls the rest: from either side, as every kind of walker.</summary>
    [Theory]
    [InlineData(600,  "legs")]
    [InlineData(-600, "spider")]
    [InlineData(-160, "tracks")]
    [InlineData(20,   "legs")]
    public void TheWreckGetsHome(float from, string kind)
    {
        Hero.SetKind(Array.Find(WalkerKind.All, k => k.Id == kind));
        float home = World.HomeX, side = MathF.Sign(from);
        TwisterToss.Sweep(Hero.X, half: 1);
        Fall(home + from);
        // The blast throws it 200 pixels, but no nearer than half of the reach in which the base takes it in.
        float left = Math.Abs(Hero.X - home);
        Assert.Equal(Math.Abs(from) - Math.Clamp(Math.Abs(from) - Hq.HALF_W / 2, 0, 200), left, 6f);
        Until(Life.Docking, 20, -side);
        Until(Life.Whole, 20);
        Assert.Equal(home, Hero.X, 1f);
        Assert.Equal(GameConfig.I.beam.startEnergy, Hero.Energy);

        // The twister that threw the old walker up has nothing to do with the new one.
        drive.For(1, each: () => Assert.Equal(0, Hero.Pos.Y));
        drive.For(1, axis: 1);
        Assert.True(Hero.X > home + 50);
        Assert.DoesNotContain(Scenes.All<HeroScrap>(), scrap => scrap.Lives());
    }

    /// <summary>Half a pixel is too little for another stride, and the player can no longer steer the wreck there.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(-0.5f)]
    public void AWreckHalfAPixelFromTheGateIsTakenIn(float off)
    {
        Fall(World.HomeX);
        Hero.X = World.HomeX + off;
        Until(Life.Whole, 20);
    }

    /// <summary>On a slow computer the player needn't hold the key for longer.</summary>
    [Fact]
    public void TheWreckCrawlsAsFastInLongFrames()
    {
        Fall(World.HomeX + 1500);
        float[] ways = [.. new[] { 1 / 60f, 0.1f, 0.3f }.Select(step =>
        {
            float from = Hero.X;
            Time.ForcedDelta = step;
            GameInput.First.Fed = new() { Axis = 127 };
            drive.Party.Frames((int)MathF.Round(6 / step));
            return Hero.X - from;
        })];
        // A way may differ by a stride, which is 21 pixels.
        Assert.All(ways, way => Assert.Equal(6 * Protagonist.CrawlPace, way, 22f));
    }

    /// <summary>The view may move in a pause once the player changes its size, but the broken walker mustn't shake it.</summary>
    [Fact]
    public void APauseStopsTheShudderOfABrokenWalker()
    {
        Hero.DebugHit();
        drive.For(1);
        Halt.Paused = true;
        drive.For(0.1f);
        GameConfig.I.game.viewScale = 0.7f;
        drive.For(5);
        var view = World.ViewCamera(0).Object;
        var at = view.Position;
        drive.For(0.1f);
        Assert.Equal(at, view.Position);
    }

    /// <summary>The base takes nobody in while it cools down, and the wreck stays in its player's hands.</summary>
    [Fact]
    public void TheBaseNeedsAWhileBetweenTwoWrecks()
    {
        GameConfig.I.protagonist.reviveCooldown = 8;
        World.Hq.StartCooldown();
        float home = World.HomeX;
        Fall(home + 60);
        drive.For(1, axis: 1);
        Assert.Equal(Life.Crawling, Hero.Status);
        Assert.True(Hero.X > home + 70);
        drive.For(1, axis: -1);
        Until(Life.Docking, 5);
    }

    /// <summary>Three bodies are spent one by one; without any the party ends.</summary>
    [Fact]
    public void ADeadHeroComesBackWhileThereAreBodies()
    {
        for (int left = 2; left >= 0; left--)
        {
            Fall(World.HomeX + 700);
            // A wreck that has just begun to crawl is safe for a moment.
            Hero.HitByEnemy(grams: 1);
            Assert.Equal(Life.Crawling, Hero.Status);
            drive.For(0.3f);
            Hero.HitByEnemy(grams: 1);
            Assert.Equal(Life.Dead, Hero.Status);
            Until(Life.Whole, 6);
            Landing.Board(drive);
            Assert.Equal((left, false, false), (World.SpareBodies, Respawn.Reviving(seat: 0), World.GameOver));
            float from = Hero.X;
            drive.For(1, axis: 1);
            Assert.True(Hero.X > from + 50);
        }
        Fall(World.HomeX + 700);
        drive.For(0.3f);
        Hero.HitByEnemy(grams: 1);
        // A lone player's wreck lies for 2.2 seconds, and then burns out before the party ends.
        Assert.True(Hero.lying);
        drive.For(2.3f);
        Assert.Equal((Life.Dead, false), (Hero.Status, World.GameOver));
        drive.For(5);
        Assert.True(World.GameOver);
    }
}
