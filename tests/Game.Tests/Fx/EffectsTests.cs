using Game.Tests.Core;
using Tarnwel;

namespace Game.Tests.Fx;

public sealed class EffectsTests : IDisposable
{
    readonly ViewStage stage = new();

    public EffectsTests() => Painter.I = new Painter(parent: null, lit: null, Assets.Load<Material>("Materials/SpriteUnlit"));

    public void Dispose()
    {
        Painter.I = null;
        stage.Dispose();
    }

    /// <summary>Plays a frame, and returns the places of all that is painted in it.</summary>
    Vector2[] Painted()
    {
        Painter.I.BeginFrame();
        stage.Frames(1);
        Painter.I.EndFrame();
        var shapes = Scenes.All<SpriteRenderer>().Where(r => r.Object.Name == "prim" && r.Object.ActiveInTree);
        return [.. shapes.Select(r => r.Bounds.Center)];
    }

    [Fact]
    public void NewMotesTakeThePlaceOfTheOldest()
    {
        for (int i = 0; i <= Motes.MAX; i++) Motes.Emit(new(i / 100f, 0), default, life: 1, Color.White, size: 1);
        Motes.Emit(default, default, life: 0, Color.White, size: 1);    // without a life it takes nobody's place
        Painted();
        var left = Painted();
        Assert.Equal(Motes.MAX, left.Length);
        Assert.DoesNotContain(left, at => at.X < 0.005f);
    }

    /// <summary>Pixels per second: with which the stone is thrown down, and with which it jumps up from the ground.</summary>
    [Theory]
    [InlineData(100, 30)]
    [InlineData(20,  0)]    // too slow to jump again
    public void AStoneBouncesAndComesToRest(float thrown, float jumps)
    {
        Motes.Emit(new(0, 10), new(40, -thrown), life: 10, Color.White, size: 1, floor: 0.5f);
        var path = new List<Vector2>();
        // Until one frame after the stone has met the ground, which lies at 0.5.
        while (path.Count < 3 || path[^2].Y > 0.51f) path.Add(Painted().SingleOrDefault(new Vector2(0, 10)));
        Assert.Equal(jumps, (path[^1].Y - path[^2].Y) * 60, 0.1f);
        // The ground takes half of the 40 pixels per second along it. A stone that no longer jumps slows down further.
        Assert.InRange((path[^1].X - path[^2].X) * 60, 15, 20.1f);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void ADistressFlareClimbsAsHighAtAnyNumberOfFrames(int perSecond)
    {
        Time.ForcedDelta = 1f / perSecond;
        var flare = SosFlare.Launch(new(0, 20), seat: 0, order: 0);
        for (int left = 3 * perSecond; left > 0 && flare.EdgeNow <= 0; left--) Painted();
        Assert.Equal(GameConfig.I.coop.flareHeight, flare.BurstAt.Y, 4f);
    }

    /// <summary>A burning wreck or titan feeds its fire once a frame, in which the flames may rise by many pixels.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    public void AFireIsAsLargeAtFewFramesPerSecond(int perSecond)
    {
        Assert.InRange(Flames(perSecond) / Flames(60), 0.85f, 1.15f);

        static float Flames(int perSecond)
        {
            var fire = TitanFire.Make(parent: null, order: 0, width: 60, height: 100);
            fire.Follow(0);
            int lit = 0;
            for (int frame = 0; frame < 6 * perSecond; frame++)
            {
                fire.Heat(new(0, 10), half: 4, k: 25);
                fire.Tick(1f / perSecond, visible: true);
                var picture = fire.Object.Find("flames").Get<SpriteRenderer>().Sprite.Texture;
                if (frame >= 2 * perSecond) lit += picture.Pixels.ToArray().Count(pixel => pixel.A > 0);
            }
            return lit / (4f * perSecond);
        }
    }

    /// <summary>A rocket's flame is made of motes that live as briefly.</summary>
    [Theory]
    [InlineData(10,  1)]
    [InlineData(240, 16)]
    public void AShortLivedMoteIsSeenAtAnyNumberOfFrames(int perSecond, int frames)
    {
        Motes.Emit(default, default, life: 0.07f, Color.White, size: 1);
        Time.ForcedDelta = 1f / perSecond;
        int seen = 0;
        for (int i = 0; i < perSecond; i++) seen += Painted().Length;
        Assert.Equal(frames, seen);
    }

    [Fact]
    public void WithoutAPainterMotesWait()
    {
        var painter = Painter.I;
        Motes.Emit(default, default, life: 0.1f, Color.White, size: 1);
        Painter.I = null;
        stage.Frames(60);
        Painter.I = painter;
        Painted();
        Assert.Single(Painted());
    }

    [Fact]
    public void APuffIsEatenAwayBeforeItVanishes()
    {
        Motes.Emit(default, default, life: 1, Color.White, size: 20, Motes.Look.Puff);
        var pixels = new List<int>();
        while (Painted().Length > 0)
        {
            var shown = Scenes.All<SpriteRenderer>().Single(r => r.Object.Name == "prim" && r.Object.ActiveInTree);
            pixels.Add(Tex.ReadAlpha(shown.Sprite, out _, out _).Count(alpha => alpha > 0));
        }
        Assert.InRange(pixels[^1], 1, pixels[0] / 10);
    }

    [Theory]
    [InlineData(true,  false, "burst_0")]
    [InlineData(false, false, "burst_bot_0")]
    [InlineData(true,  true,  null)]    // a small one only throws dots
    public void OnlyCreaturesBurstInTheirColours(bool creature, bool tiny, string shown)
    {
        var puff = new SceneObject("puff").Add<Puff>();
        puff.InitCreature(default, tiny, creature ? Infection.Showcase : stage.First);
        Assert.Equal(shown, puff.Object.GetAll<SpriteRenderer>().SingleOrDefault()?.Sprite.Name);
    }

    [Theory]
    [InlineData(3, true,  2)]    // two smaller ones fly on from the ground
    [InlineData(1, true,  1)]    // there is room for one of them
    [InlineData(3, false, 0)]
    public void ASparkMaySplashOnTheGround(int room, bool splash, int after)
    {
        var sparks = new PixelSparks(parent: null, "spark", room, order: 0, PixelSparks.Paint(),
            PixelSparks.Pixel(new(0.5f, 0.5f)), steps: [Color.White, Color.Black], at: [0.5f], gravity: 100, drag: 0);
        int Flying() => Scenes.All<SpriteRenderer>().Count(r => r.Object.Name == "spark" && r.Enabled);
        sparks.Emit(new(0, 2), new(5, -30), 1, big: true, splash);
        sparks.Step(0.04f);
        Assert.Equal(1, Flying());
        for (int i = 0; i < 4; i++) sparks.Step(0.02f);
        Assert.Equal(after, Flying());
        for (int i = 0; i < 60; i++) sparks.Step(0.02f);
        Assert.Equal(0, Flying());
    }

    /// <summary>It is day, and a dark wood lies from x 0 to 1000.</summary>
    [Theory]
    [InlineData(-500, false)]
    [InlineData(500,  true)]
    public void RingsOfLightShowWhereItIsDark(float x, bool seen)
    {
        Gloom.Add(stage.First, 0, 1000, () => 1);
        Painter.I.BeginFrame();
        Flash.Rings(new(x, 20), radius: 20, Color.White, order: 0);
        Painter.I.EndFrame();
        Assert.Equal(seen, Scenes.All<SpriteRenderer>().Any(r => r.Object.Name == "prim" && r.Object.ActiveInTree));
    }

    /// <summary>What starts each effect, by the name of the scene object that plays it.</summary>
    static readonly Dictionary<string, Action<World>> effects = new()
    {
        ["Puff"] = w => w.Puff(default, tiny: false, owner: null),
        ["Smoke"] = w => w.MachinePuff(default, big: false),
        ["GroundPuff"] = w => w.GroundPuff(default),
        ["Sparks"] = w => w.HotSparks(default),
        ["ScrapeDust"] = w => w.DragDust(default, dir: 1, strength: 0.5f),
        ["Sow"] = w => w.SowRay(new(0, 30), ground: 0, order: 0),
        ["Spray"] = w => w.WaterSpray(default, dir: -1, strength: 1, order: 0),
        ["Vapor"] = w => w.CreatureVapor(default, tiny: false, 20),
    };
    public static TheoryData<string> Effects => [.. effects.Keys];

    [Theory]
    [MemberData(nameof(Effects))]
    public void AnEffectIsSeenAndGoesByItself(string name)
    {
        effects[name](stage.World);
        Painted();
        Assert.NotEmpty(Painted());
        for (int i = 0; i < 240; i++) Painted();
        Assert.Empty(Painted());
        Assert.DoesNotContain(Scenes.Objects(), o => o.Name == name && o.Active);
    }
}
