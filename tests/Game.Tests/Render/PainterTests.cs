using Tarnwel;

namespace Game.Tests.Render;

public sealed class PainterTests : IDisposable
{
    readonly Painter painter;
    readonly Camera eye;

    public PainterTests()
    {
        App.Begin(["-batchmode"]);
        GameConfig.Load();
        Painter.I = painter = new Painter(parent: null, lit: null, Assets.Load<Material>("Materials/SpriteUnlit"));
        eye = painter.Eye = new SceneObject("eye").Add<Camera>();
        eye.HalfHeight = 100;
    }

    public void Dispose()
    {
        Painter.I = null;
        App.End();
    }

    SpriteRenderer[] Shown => [.. Scenes.All<SpriteRenderer>().Where(r => r.Object.ActiveInTree)];

    [Fact]
    public void WhatAFallingViewArrivesAtIsPaintedInTheSameFrame()
    {
        const float STEP = 400;
        for (int i = 0; i < 4; i++)
        {
            eye.Object.Position = new(0, -STEP * i);
            painter.Refocus();
            var shown = Frame(() => painter.Rect(new(0, -STEP * (i + 1)), new(5, 5), Color.White, 0));
            // How fast the view falls is only known from the second frame on.
            Assert.Equal(i > 0, shown.Length > 0);
        }
    }

    /// <summary>Paints one frame and returns what is shown in it.</summary>
    SpriteRenderer[] Frame(Action paint)
    {
        App.Frame();
        painter.BeginFrame();
        paint();
        painter.EndFrame();
        return Shown;
    }

    void Rects(int count)
    {
        for (int i = 0; i < count; i++) painter.Rect(default, Vector2.One, Color.White, i);
    }

    [Fact]
    public void AFrameShowsWhatWasAskedForInIt()
    {
        Assert.Equal(600, Frame(() => Rects(600)).Length);
        Assert.Equal(600 + Painter.SPARE_PER_FRAME, painter.Pool);
        Assert.Equal(3, Frame(() => painter.PixelLine(new(0.5f, 0.5f), new(2.9f, 1), Color.White, 0)).Length);
        // Drawn counts the shapes of the frame before.
        Assert.Equal(600, painter.Drawn);
        Assert.Empty(Frame(() => painter.Line(new(1, 1), new(1, 1), 5, Color.White, 0)));
        Assert.Equal(3, painter.Drawn);
        Assert.Equal(600 + Painter.SPARE_PER_FRAME, painter.Pool);
    }

    [Fact]
    public void WhatOneBurstNeededIsGivenUpLater()
    {
        Frame(() => Rects(3000));
        void Play(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                painter.BeginFrame();
                painter.EndFrame();
            }
        }
        // The burst itself still counts for the first minute.
        Play(Painter.SHRINK_EVERY);
        Assert.Equal(3000 + Painter.SPARE_PER_FRAME, painter.Pool);
        // Some 2500 renderers are too many. Each frame destroys 24 of them.
        Play(Painter.SHRINK_EVERY + 200);
        Assert.Empty(Frame(static () => { }));
        Assert.Equal((Painter.SPARE, Painter.SPARE), (painter.Pool, Scenes.All<SpriteRenderer>(inactiveToo: true).Length));
    }

    [Fact]
    public void ShapesLieWhereTheyWereAskedFor()
    {
        var boxes = Frame(() =>
        {
            painter.Rect(new(10, 10), new(-4, 6), Color.White, 0);
            painter.Line(new(0, 0), new(0, 8), 2, Color.White, 0);
            painter.Ramp(new(0, 0), new(8, 0), 2, Color.White, 0);
            painter.PixelSoft(new(3.7f, -0.2f), radius: 0.4f, Color.White, 0);
            painter.Haze(new(1, 1), radiusX: 3, radiusY: 2, Color.White, 0);
        }).Select(r => r.Bounds).ToArray();
        Rect[] wanted = [new(6, 10, 4, 6), new(-1, 0, 2, 8), new(0, -1, 8, 2), new(2, -2, 3, 3), new(-2, -1, 6, 4)];
        Assert.Equal(wanted.Length, boxes.Length);
        for (int i = 0; i < wanted.Length; i++)
        {
            Assert.Equal(wanted[i].X, boxes[i].X, 0.001);
            Assert.Equal(wanted[i].Y, boxes[i].Y, 0.001);
            Assert.Equal(wanted[i].Right, boxes[i].Right, 0.001);
            Assert.Equal(wanted[i].Top, boxes[i].Top, 0.001);
        }
    }

    [Fact]
    public void WhatNoCameraSeesIsLeftOut()
    {
        float edge = 100 * eye.Aspect + Painter.VIEW_MARGIN;
        void Boxes()
        {
            painter.Rect(new(edge + 5, 0), new(-5, 1), Color.White, 0);
            painter.Rect(new(edge + 5, 0), new(-4, 1), Color.White, 0);
            painter.Rect(new(1000, 0), Vector2.One, Color.White, 0);
        }
        Assert.Single(Frame(Boxes));

        var watch = new SceneObject("watch") { Position = new(1000, 0) }.Add<Camera>();
        watch.HalfHeight = 10;
        // A camera that the painter doesn't know may look anywhere, so nothing is left out.
        Assert.Equal(3, Frame(Boxes).Length);
        Assert.Equal(2, painter.Culled);
        painter.Watch.Add(watch);
        Assert.Equal(2, Frame(Boxes).Length);
        watch.Object.DiscardNow();
        Assert.Single(Frame(Boxes));
        // Nor is anything left out while the player's own camera is off.
        eye.Enabled = false;
        Assert.Equal(3, Frame(Boxes).Length);
    }

    [Theory]
    [InlineData(0, "0")]
    [InlineData(-5, "-5")]
    [InlineData(1270, "1270")]
    [InlineData(int.MinValue, "-2147483648")]
    public void NumbersFillTheirWidth(int value, string glyphs)
    {
        var dots = Frame(() => Digits.DrawCentered(value, 0, 2, Color.White, 0)).Select(r => r.Bounds).ToArray();
        // Each glyph is three dots wide, with a gap of one.
        float width = (glyphs.Length * 4 - 1) * Digits.PIX;
        Assert.Equal(width, Digits.Width(value));
        Assert.Equal(-width / 2, dots.Min(d => d.X), 0.01);
        Assert.Equal(width / 2, dots.Max(d => d.Right), 0.01);
        Assert.Equal(2, dots.Min(d => d.Y), 0.01);
    }

    [Fact]
    public void AThousandDotsAreOneMesh()
    {
        var batch = new DotBatch(parent: null, "dots", 5);
        var shown = Scenes.First<MeshRenderer>();
        var mesh = shown.Mesh;
        foreach (int dots in (int[])[1, 1025, 2, 0])
        {
            batch.Begin();
            for (int i = 0; i < dots; i++) batch.Put(x: i, y: 0, w: 2, h: -3, new(1, 2, 3));
            batch.End();
            Assert.Equal(dots > 0, shown.Enabled);
            if (dots == 0) continue;
            Assert.Equal((6 * dots, 4 * dots), (shown.Mesh.IndexCount, shown.Mesh.VertexCount));
            // The bounds have a pixel of room on each side.
            Assert.Equal(new(-1, -4, dots + 3, 5), shown.Mesh.Bounds);
        }
        batch.Destroy();
        App.Frame();
        Assert.False(shown.Lives());
        Assert.False(mesh.Lives());
    }

    [Fact]
    public void LampsSpellSosComeInFourSizesAndHaveOneGlowWhileSteady()
    {
        const float DOT_SECONDS = 0.09f;
        string said = string.Concat(Enumerable.Range(0, 34).Select(i =>
            Blinker.Sos((i + 0.5f) * DOT_SECONDS, seed: 0) == 1 ? '#' : '.'));
        Assert.Equal("#.#.#...###.###.###...#.#.#.......", said);

        // The lamp's own pixels lie three layers above the one that it is given, and the light around it two.
        int Pixels(int height, bool steady, bool sos) =>
            Frame(() => Blinker.Draw(new(1.5f, 0), layer: 10, Blinker.MINER, height, seed: 0, call: false, fade: 1, steady, sos))
                .Count(r => r.Order == 10 + 3);
        // Lamps are 2, 3, 4 or 6 pixels high and have 4, 7, 14 or 24 dots; any other height is drawn as one of them.
        Assert.Equal([4, 4, 7, 14, 24, 24, 24], ((int[])[0, 2, 3, 4, 5, 6, 9]).Select(h => Pixels(h, steady: false, sos: false)));
        // A steady lamp has the same glow if it is also asked to send SOS.
        var glows = Frame(() =>
        {
            foreach (bool sos in (bool[])[false, true])
                Blinker.Draw(default, layer: 0, Blinker.MINER, height: 4, seed: 0, call: false, steady: true, sos: sos);
        }).Where(r => r.Order == 2).Select(r => r.Bounds).ToArray();
        Assert.Equal(2, glows.Length);
        Assert.Equal(glows[0], glows[1]);
    }
}
