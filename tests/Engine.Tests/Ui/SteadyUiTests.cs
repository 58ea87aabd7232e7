/*
 * Checks that drawing the UI again and again stays cheap and still shows the right picture.
 * BuildWindow fills a canvas with many buttons and texts, and BytesOf draws it repeatedly into an
 * off-screen target while measuring managed allocations. The upload test uses the same loop but
 * watches a counter of bytes sent. The last two tests draw by themselves and read the pixels back.
 * Whatever touches the graphics card runs inside Card.Run.
 */
namespace Tarnwel.Engine.Tests;

public sealed class SteadyUiTests : IDisposable
{
    readonly Hand hand = new();
    public void Dispose() => hand.Dispose();

    Label[] BuildWindow()
    {
        var labels = new Label[250];
        for (int i = 0; i < labels.Length; i++)
        {
            // Five columns and fifty rows: number 7 stands in column 2 and row 1, at (400, 14).
            UiObject row = hand.Box("row", i % 5 * 200, i / 5 * 14, 190, 13);
            row.Add<Button>();
            labels[i] = new UiObject("text", row).Add<Label>();
            labels[i].Box.Stretch();
            labels[i].Text = $"Строка {i}";
        }
        return labels;
    }

    /// <summary>
    /// Draws ten frames, each after a change. Returns the bytes allocated in the best of them, since the first ones make room.
    /// </summary>
    static long BytesOf(Action change)
    {
        long best = long.MaxValue;
        Card.Run(() =>
        {
            var target = new RenderTexture(Display.Width, Display.Height, depth: true);
            for (int i = 0; i < 10; i++)
            {
                Gl.DrawInto(target);
                // The counter covers this thread alone, so work elsewhere does not disturb it.
                // Binding the target comes before the reading and is not counted, but the change
                // itself is.
                long before = GC.GetAllocatedBytesForCurrentThread();
                change();
                UiRenderer.Draw();
                best = Math.Min(best, GC.GetAllocatedBytesForCurrentThread() - before);
            }
            target.DiscardNow();
        });
        return best;
    }

    [Fact]
    public void AnOpenWindowAllocatesNothing()
    {
        Label[] labels = BuildWindow();
        int step = 0;
        Assert.Equal(0, BytesOf(() => { }));
        // The scale alternates between 1.01 and 1, so every frame brings a real change. A constant
        // value would be no change after the first frame. The lambdas are created before the
        // measuring starts and do not count.
        Assert.Equal(0, BytesOf(() => hand.Canvas.Object.Children[0].Scale = new(1 + ++step % 2 * 0.01f)));
        Assert.Equal(0, BytesOf(() => labels[7].Color = new(1, 1, 1, ++step % 7 / 7f)));
        Assert.Equal(0, BytesOf(() => labels[9].Box.Place = new(++step % 5, 0)));
    }

    [Fact]
    public void WhatDidNotChangeIsSentOnce()
    {
        Label[] labels = BuildWindow();
        Canvas.Make("other", order: 1);
        // The first run sends everything once, and only after it can the counter be expected to
        // stand still.
        BytesOf(() => { });
        long sent = Counters.UploadedBytes;
        BytesOf(() => { });
        Assert.Equal(sent, Counters.UploadedBytes);
        // This shows that the counter does react to a change, without which the equality above
        // would prove little.
        labels[3].Text = "Другая";
        BytesOf(() => { });
        Assert.True(Counters.UploadedBytes > sent);
    }

    /// <summary>The font's picture leaves the shared pages while the texts are drawn, and others take its place there.</summary>
    [Fact]
    public void TextsStayAsTheyAreWhenManyNewLettersCameAtOnce()
    {
        for (int i = 0; i < 20; i++)
        {
            Label label = hand.Box("text", i * 20, 0, 20, 20, catches: false).Add<Label>();
            // Twenty different letters, from А to У, so that each label needs a glyph of its own.
            label.Text = ((char)('А' + i)).ToString();
        }
        Card.Run(() =>
        {
            var target = new RenderTexture(Display.Width, Display.Height, depth: true);
            Color32[] Drawn()
            {
                // ReadInto makes it as large as the target.
                var seen = new Texture(1, 1);
                Gl.DrawInto(target);
                // Clearing keeps the earlier picture from showing through, which could hide
                // letters missing from the second one.
                Gl.Api.Clear(Silk.NET.OpenGL.ClearBufferMask.ColorBufferBit);
                UiRenderer.Draw();
                Assert.True(target.ReadInto(seen));
                return seen.Pixels.ToArray();
            }

            Color32[] first = Drawn();
            // Two empty pictures would be equal too, so some bright pixels must be there first.
            Assert.Contains(first, static pixel => pixel.R > 200);
            // Pictures of 64, 128, 256 and 512 pixels a side crowd the shared pages, and each must
            // find a place there.
            for (int size = 64; size <= 512; size *= 2)
                Assert.True(Texture.Painted("other", size, size, static (_, _) => new(255, 0, 0)).OnPages(out _));
            Assert.Equal(first, Drawn());
            target.DiscardNow();
        });
    }

    [Fact]
    public void APicturePaintedAnewInEveryFrameGoesOnChanging()
    {
        var film = new Texture(8, 8);
        UiObject screen = hand.Box("film", 0, 0, 8, 8, catches: false);
        screen.Add<RawImage>().Texture = film;
        Card.Run(() =>
        {
            var target = new RenderTexture(Display.Width, Display.Height, depth: true);
            // ReadInto makes it as large as the target.
            var seen = new Texture(1, 1);
            for (int frame = 0; frame < 20; frame++)
            {
                hand.Stage.Frames();
                // The highest value is 19 × 10 = 190, which fits a byte, and no two frames share a
                // colour, so a picture left over from the previous frame is noticed.
                var color = new Color32((byte)(frame * 10), 200, 100);
                film.Pixels.Fill(color);
                film.Apply();
                Gl.DrawInto(target);
                UiRenderer.Draw();
                Assert.True(target.ReadInto(seen));
                // The pixel lies inside the film's 8 × 8 area. The frame number is in both tuples
                // just to appear in the message of a failure.
                Assert.Equal((frame, color), (frame, seen[4, 4]));
            }
            target.DiscardNow();
        });
    }
}
