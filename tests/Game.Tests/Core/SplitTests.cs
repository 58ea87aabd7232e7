using Tarnwel;

namespace Game.Tests.Core;

public class SplitTests
{
    static readonly Vector2 SCREEN = new(1280, 720);

    /// <summary>Where both views show what they look at, once everything has settled.</summary>
    [Theory]
    [InlineData(200,   0,   440, 360,  840, 360)]   // one picture
    [InlineData(-200,  0,   840, 360,  440, 360)]
    [InlineData(330,   0,   320, 360,  960, 360)]   // just apart: side by side
    [InlineData(-330,  0,   960, 360,  320, 360)]
    [InlineData(2000,  0,   640, 540,  640, 180)]   // far apart: the first above
    [InlineData(-2000, 0,   640, 540,  640, 180)]
    [InlineData(0,     100, 640, 540,  640, 180)]   // one of them flies
    public void EachPlayerHasHisPlaceOnTheScreen(float apart, float lift, float x0, float y0, float x1, float y1)
    {
        using var stage = new ViewStage();
        var world = stage.World;
        stage.Join(apart);
        World.CamLift = lift;
        stage.Seconds(8);
        Assert.Equal(new Vector2(x0, y0), Place(world, 0), Close);
        Assert.Equal(new Vector2(x1, y1), Place(world, 1), Close);
    }

    static bool Close(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 12;

    /// <summary>Place on the screen of the point that the view would show in the middle of its own screen.</summary>
    static Vector2 Place(World world, int i)
    {
        var view = world.views[i];
        var screen = view.Cam.ToScreen(new(view.soloX, view.camBaseY + world.LiftOf(i) + view.partDy));
        return new(screen.X, screen.Y);
    }

    [Fact]
    public void NobodyLeavesHisHalfAndNothingJumpsWhilePlayersPassEachOther()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        var second = stage.Join(-1600);
        stage.Seconds(8);
        var before = (Place(world, 0), Place(world, 1));
        stage.Seconds(16, () =>
        {
            if (second.X < 1600) second.Walk(240);
            var (first, other) = (Seen(world, 0, stage.First), Seen(world, 1, second));
            var share = new World.ScreenSplit(world.views[0], world.views[1], SCREEN.X / SCREEN.Y);
            if (share.Cut)
            {
                var normal = share.Normal(world.views[1].firstLeft);
                Assert.True(Vector2.Dot(normal, first - SCREEN / 2) < 0, $"the first player left his half at {second.X}");
                Assert.True(Vector2.Dot(normal, other - SCREEN / 2) > 0, $"the second player left his half at {second.X}");
            }
            Assert.InRange(first.X, 0, SCREEN.X);
            Assert.InRange(other.X, 0, SCREEN.X);
            var now = (Place(world, 0), Place(world, 1));
            Assert.InRange(Vector2.Distance(now.Item1, before.Item1) + Vector2.Distance(now.Item2, before.Item2), 0, 60);
            before = now;
        });
    }

    /// <summary>Place on the screen at which a view shows a walker.</summary>
    static Vector2 Seen(World world, int i, Walker walker)
    {
        var at = world.views[i].Cam.ToScreen(walker.Pos);
        return new(at.X, at.Y);
    }

    /// <summary>The first player stands at an end of the map in the titan, and his partner walks away from him.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void WhoeverIsAtTheEndOfTheMapStaysInThePicture(int side)
    {
        const float TITAN_HALF = 100;
        using var stage = new ViewStage();
        var (world, first) = (stage.World, stage.First);
        first.X = side < 0 ? World.WorldLo : World.WorldHi;
        var second = stage.Join(first.X);
        world.SetSeatZoom(0, ZoomCore.Titan, GameConfig.I.camera.titanZoom);
        stage.Seconds(8);
        stage.Seconds(15, () =>
        {
            second.Walk(-100 * side);
            Assert.InRange(Seen(world, 0, first).X, TITAN_HALF, SCREEN.X - TITAN_HALF);
        });
    }

    /// <summary>Both look the same way, and each view runs ahead of its player.</summary>
    [Theory]
    [InlineData(60)]    // in one picture
    [InlineData(150)]
    [InlineData(250)]   // as the line turns
    [InlineData(2000)]
    public void OnAnUprightScreenNeitherPlayerIsLeftBehindByHisView(float apart)
    {
        const float UPRIGHT = 0.625f, WALKER_HALF = 25;
        using var stage = new ViewStage();
        Walker[] walkers = [stage.First, stage.Join(apart)];
        stage.Seconds(10, () =>
        {
            foreach (var view in stage.World.views)
                if (view.Cam.Lives()) view.Cam.Aspect = UPRIGHT;
        });
        for (int i = 0; i < walkers.Length; i++)
        {
            var eye = stage.World.views[i].Cam;
            Assert.InRange(Math.Abs(walkers[i].X - eye.Object.Position.X), 0, eye.HalfWidth - WALKER_HALF);
        }
    }

    /// <summary>
    /// He comes from the titan's left, and his walker goes to its right by itself. It stands there for 20 seconds while he climbs.
    /// </summary>
    /// <param name="partner">Place of the other player; NaN without one.</param>
    [Theory]
    [InlineData(0.5625f, 1,    float.NaN)]   // an upright window
    [InlineData(1.7778f, 0.7f, 300)]         // half a screen, in the closest view
    public void WhoeverBoardsTheTitanSeesHisWalkerBesideIt(float aspect, float scale, float partner)
    {
        const float TITAN = 10, WALKER = 170;
        using var stage = new ViewStage();
        var world = stage.World;
        (world.cam.Aspect, GameConfig.I.game.viewScale) = (aspect, scale);
        if (!float.IsNaN(partner)) stage.Join(partner);
        stage.Seconds(4);
        stage.First.X = WALKER;
        stage.Seconds(5, () => world.ClaimTransfer((TITAN + WALKER) / 2, float.NaN, float.NaN, seat: 0));
        Assert.InRange(Seen(world, 0, stage.First).X, 0, world.Views > 1 ? SCREEN.X / 2 : SCREEN.X);
    }

    /// <summary>Both are on foot, far apart, and have chosen the closest view.</summary>
    [Fact]
    public void HalfAScreenShowsTheGroundBelowAPlayersFeet()
    {
        const float SOIL = 100;
        using var stage = new ViewStage();
        var second = stage.Join(2000);
        stage.Frames(1);
        GameConfig.I.game.viewScale = 0.7f;
        for (int seat = 0; seat < 2; seat++) stage.World.SetSeatZoom(seat, ZoomCore.Astro, GameConfig.I.camera.astroZoom);
        stage.Seconds(8);
        Assert.InRange(Seen(stage.World, 0, stage.First).Y, SCREEN.Y / 2 + SOIL, SCREEN.Y);
        Assert.InRange(Seen(stage.World, 1, second).Y, SOIL, SCREEN.Y / 2);
    }

    /// <summary>The first is on foot, and his partner opens the factory's screen beside him.</summary>
    [Fact]
    public void APictureThatIsDividedForOneSceneJumpsForNobody()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        stage.Join(60);
        world.SetSeatZoom(seat: 0, ZoomCore.Astro, GameConfig.I.camera.astroZoom);
        stage.Seconds(4);
        var eye = world.views[0].Cam;
        float half = eye.HalfHeight, x = world.ViewX;
        world.HoldApart(seat: 1, on: true);
        stage.Seconds(2, () =>
        {
            Assert.InRange(eye.HalfHeight / half, 0.97f, 1.03f);
            Assert.InRange(world.ViewX - x, -5, 5);
            (half, x) = (eye.HalfHeight, world.ViewX);
        });
    }

    /// <summary>The second comes out of a room, say, and runs past the first while the line between them turns away.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void WhoeverPassesHisPartnerAsTheLineGoesSeesNoJump(int way)
    {
        using var stage = new ViewStage();
        var world = stage.World;
        var second = stage.Join(-60 * way);
        world.HoldApart(seat: 1, on: true);
        stage.Seconds(4);
        world.HoldApart(seat: 1, on: false);
        float x = world.ViewX;
        stage.Seconds(1.5f, () =>
        {
            second.Walk(240 * way);
            Assert.InRange(world.ViewX - x, -12, 12);
            x = world.ViewX;
        });
    }

    /// <summary>The second comes out of a room, say, and both run past each other while the line between them turns away.</summary>
    [Fact]
    public void WhoeverRunsFarPastHisPartnerAsTheLineGoesIsSeenInHisHalf()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        var second = stage.Join(-60);
        world.HoldApart(seat: 1, on: true);
        stage.Seconds(4);
        world.HoldApart(seat: 1, on: false);
        stage.Seconds(1.2f, () =>
        {
            stage.First.Walk(-200);
            second.Walk(200);
        });
        stage.Seconds(2);
        Assert.True(world.views[1].firstLeft);
    }

    /// <summary>
    /// The first flies down to the right of the second. At few frames a second, the line between them turns far in each frame.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(20)]
    public void WhoeverComesDownBesideHisPartnerGetsTheHalfOnHisSide(int framesPerSecond)
    {
        using var stage = new ViewStage();
        Time.ForcedDelta = 1f / framesPerSecond;
        stage.Join(-330);
        World.CamLift = 100;
        stage.Seconds(8);
        World.CamLift = 0;
        stage.Seconds(8);
        Assert.True(Seen(stage.World, 0, stage.First).X > SCREEN.X / 2);
        Assert.False(stage.World.views[1].firstLeft);
    }

    /// <summary>The first player's own place on the screen moves only smoothly meanwhile.</summary>
    /// <param name="lift">Pixels above the ground at which the second player leaves.</param>
    [Theory]
    [InlineData(400,  0)]
    [InlineData(3000, 0)]
    [InlineData(400,  5000)]
    public void TheSecondViewGoesAwayWithItsPlayer(float apart, float lift)
    {
        using var stage = new ViewStage();
        var world = stage.World;
        stage.Join(apart);
        stage.Frames(1);
        world.SetLift(seat: 1, lift);
        stage.Seconds(3);
        Assert.Equal(2, world.Views);
        world.KeepSecondView();
        // A view whose player has left can't be lifted any more.
        world.SetLift(seat: 1, 500);
        Seat.Second.Hero.Object.DiscardNow();
        var last = Seen(world, 0, stage.First);
        float fastest = 0;
        stage.Seconds(5, () =>
        {
            var now = Seen(world, 0, stage.First);
            fastest = Math.Max(fastest, Vector2.Distance(now, last));
            last = now;
        });
        Assert.Equal(1, world.Views);
        Assert.Equal(world.camX, world.ViewX);
        Assert.InRange(fastest, 0.1f, 20);
    }

    /// <summary>As in the menu: the game stands still from his coming to his leaving.</summary>
    [Fact]
    public void WhoeverLeavesBeforeHisViewWasEverShownDividesNoScreen()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        world.GlideSecondIn();
        stage.Join(2000);
        world.OpenSecondView();
        world.KeepSecondView();
        Seat.Second.Hero.Object.DiscardNow();
        stage.Frames(1);
        Assert.Equal(1, world.Views);
    }

    /// <summary>A party goes on whose first player was saved in orbit. He gets there only after the second one has come in.</summary>
    [Fact]
    public void BehindTheLoadScreenTheSecondViewStaysOnTheGroundWithItsPlayer()
    {
        using var stage = new ViewStage();
        stage.ShowLoadScreen();
        stage.World.GlideSecondIn();
        var second = stage.Join(100);
        stage.Frames(1);
        World.CamLift = 5000;
        stage.Frames(1);
        Assert.InRange(Seen(stage.World, 1, second).Y, 0, SCREEN.Y / 2);
    }

    /// <summary>Whoever fired the flare sees a red flood, and the other a glow at the screen edge towards it.</summary>
    [Theory]
    [InlineData(-3000, 0)]
    [InlineData(3000,  1280)]
    public void ADistressFlareLightsUpBothPlayersScreens(float x, float edge)
    {
        using var stage = new ViewStage();
        stage.Join(0);
        var flare = SosFlare.Launch(new(x, 0), seat: 0, Entity.ORDER_SHOT);
        for (int i = 0; i < 180 && flare.EdgeNow < 0.9f; i++) stage.Frames(1);
        var canvas = Scenes.All<Canvas>().Single(canvas => canvas.Object.Name == "SosGlow").Object;
        UiObject[] parts = [.. new[] { "half0", "half1", "glow0", "glow1" }.Select(name => (UiObject)canvas.Find(name))];
        Assert.Equal([true, false, false, true], Lit());
        Assert.Equal(edge, parts[3].Position.X);

        stage.Seconds(GameConfig.I.coop.flareFade + 0.2f);
        Assert.DoesNotContain(true, Lit());

        bool[] Lit() => [parts[0].Active, parts[1].Active, parts[2].Get<Image>().Enabled, parts[3].Get<Image>().Enabled];
    }

    /// <summary>The first player's view doesn't shake when the other's walker, far away, is hit and then broken.</summary>
    [Fact]
    public void BlowsAreFeltOnlyNearThem()
    {
        using var drive = new Hero.Drive("--coop", "--peace");
        var (views, second) = (drive.Party.World.views, Seat.Second.Hero);
        (second.X, second.Energy) = (drive.Hero.X + 3000, 1);
        drive.For(4);
        for (int blow = 0; blow < 2; blow++)
        {
            Assert.True(second.HitByEnemy(grams: 1));
            drive.For(0.1f);
            Assert.Equal((false, true), (views[0].shakeLeft > 0, views[1].shakeLeft > 0));
            drive.For(0.5f);
        }
    }

    /// <summary>High up, only its rider feels the burning pod. Near the ground it also shakes his partner, far away.</summary>
    [Fact]
    public void AFallingPodShakesEverybodyOnceItIsNearTheGround()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(1);
        var w = party.World;
        w.hero.X = w.Hq.X + 3000;
        Respawn.Begin(w, seat: 1, direct: true);
        party.Until(() => ShuttleDrop.Of(seat: 1) is { Falling: true }, 20);
        bool[] high = [false, false], low = [false, false];
        while (ShuttleDrop.Of(seat: 1) is { Falling: true })
        {
            party.Frames();
            var felt = w.LiftOf(seat: 1) > World.SCREEN_H ? high : low;
            for (int i = 0; i < 2; i++) felt[i] |= w.views[i].shakeLeft > 0;
        }
        Assert.Equal([false, true, true, true], [.. high, .. low]);
    }

    /// <summary>The partner is out on foot, so the rocket leaves without him.</summary>
    [Fact]
    public void AClimbingRocketShakesEverybodyWhereverHeIs()
    {
        using var party = new Party("--seed=5", "--peace", "--coop");
        party.Seconds(1);
        Seat.Second.Hero.X = party.World.Launch.X + 3000;
        AstroEscape.ExitInHangar(party.World, seat: 1);
        party.Seconds(5);
        RocketFlight.Demo();
        bool[] felt = [false, false];
        party.Until(() =>
        {
            for (int i = 0; i < 2; i++) felt[i] |= party.World.views[i].shakeLeft > 0;
            return World.CamLift > World.SCREEN_H;
        }, 40);
        Assert.Equal([true, true], felt);
    }
}
