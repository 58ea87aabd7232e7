using Tarnwel;

namespace Game.Tests.Core;

public class FollowTests
{
    [Fact]
    public void AfterATurnTheViewBringsTheWalkerBackWaitsAndRunsAhead()
    {
        using var stage = new ViewStage();
        var camera = GameConfig.I.camera;
        stage.Seconds(camera.leadDelay + camera.leadTime + 3, () => stage.First.Walk(speed: 50));
        Assert.Equal(camera.lookAhead, stage.Ahead, 0.5);

        stage.Seconds(camera.leadDelay, () => stage.First.Walk(speed: -50));
        Assert.Equal(0, stage.Ahead, 4.0);
        stage.Seconds(camera.leadTime + 3, () => stage.First.Walk(speed: -50));
        Assert.Equal(-camera.lookAhead, stage.Ahead, 0.5);
    }

    [Theory]
    [InlineData("boards")]
    [InlineData("boards and the machine is destroyed")]
    [InlineData("is carried over")]
    [InlineData("falls and crawls")]
    public void WhateverHappensToThePilotTheViewGlides(string what)
    {
        using var stage = new ViewStage();
        var world = stage.World;
        var machine = new SceneObject("machine") { Position = new(900, 0) }.Add<Machine>();
        float last = world.camX, fastest = 0;

        void Watch()
        {
            fastest = Math.Max(fastest, Math.Abs(world.camX - last));
            last = world.camX;
        }

        stage.Seconds(1, Watch);
        if (what == "is carried over")
            stage.Seconds(2, () =>
            {
                Watch();
                world.ClaimTransfer(focusX: 0, remain: float.NaN, destZoomOut: float.NaN, seat: 0);
            });
        if (what == "falls and crawls") stage.First.Status = Protagonist.Life.Crawling;
        else world.SetViewTarget(seat: 0, machine);
        stage.Seconds(15, Watch);
        if (what != "falls and crawls") Assert.Equal(machine.CamX + GameConfig.I.camera.lookAhead, world.camX, 1.0);
        if (what == "boards and the machine is destroyed")
        {
            machine.Object.DiscardNow();
            stage.Seconds(15, Watch);
            Assert.Equal(stage.First.X + GameConfig.I.camera.lookAhead, world.camX, 1.0);
            Assert.Null(World.CamTarget);
        }
        // The machine is 900 pixels away. Even at its fastest the view would need a second for that.
        Assert.InRange(fastest, 0, 900 / 60f);
    }

    /// <summary>The view begins at the player's walker, but he was saved in a machine far away.</summary>
    [Fact]
    public void BehindTheLoadScreenTheViewIsWithItsPlayerAtOnce()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        stage.ShowLoadScreen();
        var machine = new SceneObject("machine") { Position = new(900, 0) }.Add<Machine>();
        world.SetViewTarget(seat: 0, machine);
        world.SetSeatZoom(seat: 0, ZoomCore.Titan, zoom: 2);
        stage.Frames(1);
        Assert.Equal((machine.CamX, World.BaseZoom / 2), (world.camX, world.camZoom));
    }

    /// <summary>A party goes on that was saved while its wreck crawled far from the base.</summary>
    [Fact]
    public void TheViewOfAWreckThatCrawlsBeginsThere()
    {
        using var stage = new ViewStage();
        (stage.First.X, stage.First.Status) = (900, Protagonist.Life.Crawling);
        stage.World.SnapCamera(stage.First.X, zoom: true);
        stage.Frames(1);
        Assert.Equal(stage.First.X, stage.World.camX, 5.0);
    }

    [Fact]
    public void WhileThePilotIsCarriedTheViewStandsStill()
    {
        using var stage = new ViewStage();
        stage.Seconds(2, () => stage.First.Walk(speed: 50));
        float x = stage.World.camX, zoom = stage.World.camZoom;
        stage.Seconds(1, () =>
        {
            stage.First.Walk(speed: 200);
            stage.World.ClaimTransfer(stage.First.X, remain: 5, destZoomOut: 2, seat: 0);
        });
        Assert.Equal((x, zoom), (stage.World.camX, stage.World.camZoom));

        // In the last second of the change, the view already widens towards the next machine's zoom.
        stage.Seconds(1, () => stage.World.ClaimTransfer(stage.First.X, remain: 0.5f, destZoomOut: 2, seat: 0));
        Assert.Equal(x, stage.World.camX);
        Assert.InRange(stage.World.camZoom, 0.5f * zoom, 0.99f * zoom);
    }

    /// <summary>A player stands at the end of the map, opens the menu there, and fills his wide screen with the game.</summary>
    [Fact]
    public void AWindowThatIsWidenedInAPauseShowsNothingBeyondTheMap()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        stage.First.X = World.WorldHi;
        world.cam.Aspect = 1;
        stage.Seconds(8);
        float x = world.ViewX;
        Halt.Paused = true;
        stage.Frames(2);
        Assert.Equal(x, world.ViewX);
        world.cam.Aspect = 2;
        stage.Frames(1);
        Assert.Equal(world.ClampViewX(x, world.ViewHalf), world.ViewX);
        world.cam.Aspect = 1;
        stage.Frames(1);
        Assert.Equal(x, world.ViewX, 0.01);
    }

    /// <summary>With the usual settings a shake is felt in full up to 240 pixels from the view's middle, and less up to 400.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(240, 1)]
    [InlineData(320, 0.5f)]
    [InlineData(400, 0)]
    public void ShakesAreFeltNearby(float away, float felt)
    {
        using var stage = new ViewStage();
        stage.World.Shake(amp: 10, time: 1, away, swell: false);
        Assert.Equal(10 * felt, stage.World.V.shakeAmp, 0.001);
    }

    /// <summary>Shakes are compared by strength times the seconds left: after 0.4 s the first has 20 · 0.6 = 12.</summary>
    [Fact]
    public void WhatIsLeftOfAStrongerShakeWins()
    {
        using var stage = new ViewStage();
        stage.World.Shake(amp: 20, time: 1, swell: false);
        stage.Seconds(0.4f);
        Assert.False(stage.World.Shake(amp: 10, time: 1, swell: false));
        Assert.True(stage.World.Shake(amp: 13, time: 1, swell: false));
        stage.Seconds(1.1f);
        Assert.Equal(stage.World.camX, stage.World.ViewX);
    }

    [Fact]
    public void ThePlanesCoverTheViewWhereverItIs()
    {
        using var stage = new ViewStage();
        var world = stage.World;
        // Three planes of scenery in the distance, and the ground, which moves with the world.
        float[] scrolls = [0.06f, 0.15f, 0.4f, 1];
        for (int i = 0; i < scrolls.Length; i++)
        {
            var sprite = new Sprite(new Texture(300, 80), new(0, 0, 300, 80), new(0, 1));
            var plane = new SceneObject("plane").Add<SpriteRenderer>();
            plane.Sprite = sprite;
            world.layers.Add(new() { Sr = plane, Scroll = scrolls[i], Width = 300, Y = 60, Plane = i < 3 ? i : -1 });
        }
        foreach (float zoomOut in new[] { 0.25f, 1, 4 })
            for (float x = -5000; x < 5000; x += 777)
            {
                ZoomCore.SetManual(zoomOut);
                stage.First.X = x;
                world.SnapCamera(x, zoom: true);
                stage.Frames(1);
                world.PlaceLayers();
                foreach (var layer in world.layers)
                {
                    var box = layer.Sr.Bounds;
                    Assert.InRange(world.ViewX - world.ViewHalf, box.X, box.Right);
                    Assert.InRange(world.ViewX + world.ViewHalf, box.X, box.Right);
                }
            }
        ZoomCore.ClearManual();
    }
}
