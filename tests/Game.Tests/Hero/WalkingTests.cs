using Tarnwel;

namespace Game.Tests.Hero;

public class WalkingTests
{
    /// <summary>
    /// The walker gains its cruise of 100 pixels per second in 0.08 seconds, and loses it as fast. What a boost has added to that
    /// wears off by 165 a second, or by 195 while the stick is pushed the other way.
    /// Half a push of the stick is 63 of 127 steps, a little less than half the cruise.
    /// </summary>
    [Theory]
    [InlineData(0,   1,  0.05f, 62.5f)]
    [InlineData(0,   1,  1,     100)]
    [InlineData(0,   .5, 1,     49.6f)]
    [InlineData(100, 0,  0.1f,  0)]
    [InlineData(90,  -1, 0.1f,  -35)]
    [InlineData(210, 1,  0.3f,  160.5f)]
    [InlineData(210, 0,  0.3f,  160.5f)]
    [InlineData(210, 0,  1,     0)]
    [InlineData(210, -1, 0.3f,  151.5f)]
    public void SpeedFollowsTheStick(float before, float axis, float seconds, float after)
    {
        using var drive = new Drive();
        drive.Hero.Vx = before;
        drive.For(seconds, axis);
        Assert.Equal(after, drive.Hero.Vx, 0.5f);
    }

    /// <summary>A walker that has sunk in digs itself out on the way, also while a scene leads it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void SandDoesNotHoldItUpForLong(bool scene)
    {
        using var drive = new Drive("--biome=desert", "--walker=legs", "--peace");
        var hero = drive.Hero;
        hero.X = drive.EmptyGround();
        drive.For(30);
        float cruise = hero.Kind.Move.Cruise * GameConfig.I.gait.SpeedOf(hero.Kind.Id), deep = hero.Pos.Y, to = hero.X + 200;
        Assert.True(deep < -1 && hero.CruiseSpeed < cruise / 2);
        if (scene) hero.BeginCutscene(to, faceAt: 1);
        else
        {
            hero.Hold(on: true);
            hero.AutoTo = to;
        }
        drive.For(8);
        Assert.Equal((0, cruise), (hero.Pos.Y, hero.CruiseSpeed));
        Assert.Equal(to, hero.X, 1f);
    }

    [Theory]
    [InlineData("islands", "--straits=900:200")]    // water 900 pixels from the base, 200 wide
    [InlineData("islands", "--at=edge")]
    [InlineData("winter",  "--at=edge")]
    public void WhereTheWayEndsItStandsAndDoesNotTreadOnTheSpot(string biome, string place)
    {
        using var drive = new Drive("--biome=" + biome, "--walker=legs", "--peace", place);
        var legs = drive.Hero.Object.GetAll<SpriteRenderer>().First(r => r.Object.Name == "legs");
        int way = Maths.Side(drive.Hero.X);
        drive.For(9, way);
        drive.For(1, way, each: () => Assert.Contains("_idle_", legs.Sprite.Name));

        // Its wreck is thrown towards the base, crawls back to where the way ends, and lies still there as well.
        float end = drive.Hero.X;
        drive.Hero.DebugHit();
        drive.Until(() => Math.Abs(drive.Hero.X - end) < 2 && drive.Hero.Status == Protagonist.Life.Crawling, way);
        drive.For(1, way);
        float seen = drive.Hero.CrawlCamX;
        drive.For(1, way, each: () => Assert.Equal(seen, drive.Hero.CrawlCamX, 0.01f));
    }

    [Fact]
    public void TheSameTicksGiveTheSamePath()
    {
        static string Path()
        {
            using var drive = new Drive();
            var path = new List<float>();
            for (int i = 0; i < 60; i++)
                drive.For(0.2f, i % 5 * 0.4f - 0.7f, boost: i % 7 < 3, () => path.Add(drive.Hero.X));
            return string.Join(' ', path.Select(x => x.ToString("R")));
        }

        Assert.Equal(Path(), Path());
    }

    /// <summary>Some edge of a foot is always where it was a moment ago, judging by the pixels that touch the ground.</summary>
    [Theory]
    [InlineData("legs", 1)]
    [InlineData("legs", -1)]
    [InlineData("spider", 1)]
    public void FeetThatStandDontSlide(string kind, int way)
    {
        const int MOMENT = 3;
        using var drive = new Drive("--walker=" + kind);
        drive.For(1, way);
        var legs = drive.Hero.Object.GetAll<SpriteRenderer>().First(r => r.Object.Name == "legs");
        var edges = new List<float[]>();
        drive.For(2, way, each: () => edges.Add([.. Toes(legs, drive.Hero.X, way)]));
        for (int i = MOMENT; i < edges.Count; i++)
            Assert.Contains(edges[i], now => edges[i - MOMENT].Any(before => Math.Abs(now - before) < 1));
    }

    /// <summary>The lowest row in which soles are flat.</summary>
    const int GROUND_ROW = 1;

    /// <summary>Returns the world x of every place where a sole on the ground ends towards the front.</summary>
    static IEnumerable<float> Toes(SpriteRenderer legs, float x, int way)
    {
        var px = Tex.Pixels(legs.Sprite, out int w, out _);
        int row = GROUND_ROW * w;
        for (int i = 1; i <= w; i++)
            if (px[row + i - 1].A > 0 && (i == w || px[row + i].A == 0)) yield return x + way * (i - legs.Sprite.PivotPixels.X);
    }

    sealed class Walked : WalkerKind
    {
        public readonly List<int> Frames = [];
        public override string Id => "legs";
        public override WalkerSheet Sheet => Legs.Sheet;
        public override WalkerCabin NewCabin(SceneObject root, int glass) => Legs.NewCabin(root, glass);
        public override void Passed(Protagonist hero, int frame, float k, int back, bool boost) => Frames.Add(frame);
    }

    /// <summary>Each frame of the walk is reported once, also when the game's frames last longer.</summary>
    [Fact]
    public void EveryStepIsHeardOnce()
    {
        using var drive = new Drive();
        var kind = new Walked();
        drive.Hero.SetKind(kind);
        drive.For(4, 1, boost: true);
        // The game itself has had 240 frames meanwhile, so many of them had to report two.
        Assert.True(kind.Frames.Count > 400);
        for (int i = 1; i < kind.Frames.Count; i++) Assert.Equal((kind.Frames[i - 1] + 1) % kind.Sheet.Walk, kind.Frames[i]);
    }

    [Fact]
    public void WalkingMakesNoGarbage()
    {
        using var drive = new Drive();
        GameConfig.I.resources.solarRate = 0;    // the station's first chime would load its clip
        drive.For(5, 1, boost: true);
        drive.For(4);    // the beacons that he has thrown on the way come to rest
        drive.For(2, -1);    // lists grow to their size the first time
        drive.For(2, 0);
        drive.For(2, 1);
        drive.For(2, 0);
        long most = 0;
        int pool = Painter.I.Pool;
        drive.For(2, -1, each: Measure);
        drive.For(2, 0, each: Measure);
        Assert.Equal(0, most);

        // The painter's pool grows when more comes into view than ever before; that is kept, and no garbage.
        void Measure()
        {
            if (Painter.I.Pool == pool) most = Math.Max(most, Counters.LastFrame.AllocatedBytes);
            pool = Painter.I.Pool;
        }
    }
}
