/*
 * Checks where UI objects end up on the screen when their anchors, offsets, scale, angle or
 * content change. The tests build a canvas on their own stage, set properties, and read rectangles
 * or corners straight back without running a frame, so the results have to be right on demand.
 * Expected values are worked out by hand from the screen's size and the canvas factor. Rectangles
 * and offsets are in canvas units, while positions and corners are in pixels, so a factor of 2
 * doubles lengths between the two.
 */
namespace Tarnwel.Engine.Tests;

public sealed class RectangleTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for every test, so no test sees canvases of
    /// another, and Dispose clears the stage away afterwards.
    /// </summary>
    readonly Stage stage = new();
    public void Dispose() => stage.Dispose();

    static readonly Vector2 SCREEN = new(Display.Width, Display.Height);

    static Canvas Make(float factor = 1)
    {
        // With a fixed factor, one canvas unit is that many pixels, which keeps the expected
        // numbers easy to derive.
        var canvas = Canvas.Make("canvas", order: 0);
        (canvas.Scaling, canvas.Factor) = (CanvasScaling.Factor, factor);
        return canvas;
    }

    /// <summary>Corners in pixels of the screen, clockwise from the lower left.</summary>
    static Vector2[] CornersOf(UiObject o)
    {
        var corners = new Vector2[4];
        o.Corners(corners);
        return corners;
    }

    [Fact]
    public void AnchorsOffsetsPlaceAndSizeAreOneState()
    {
        var canvas = Make(2);
        var panel = new UiObject("panel", canvas.Object) { AnchorMin = new(0, 0), AnchorMax = new(1, 1), Pivot = new(0, 1) };
        panel.OffsetMin = new(10, 20);
        panel.OffsetMax = new(-30, -40);
        // At factor 2 the canvas has half as many units as the screen has pixels. The offsets take
        // 10 + 30 from the width and 20 + 40 from the height. The rectangle is relative to the
        // pivot in the upper left, so it starts at x 0 and reaches down by its whole height.
        Vector2 room = SCREEN / 2;
        Assert.Equal(new Rect(0, -(room.Y - 60), room.X - 40, room.Y - 60), panel.Rect);
        Assert.Equal(new(10, -40), panel.Place);
        Assert.Equal(new(-40, -60), panel.Size);
        // The pivot lies 10 units from the left and 40 below the top, which makes 20 and 80
        // pixels.
        Assert.Equal(new(20, SCREEN.Y - 80), panel.Position);

        var child = new UiObject("child", panel)
        {
            AnchorMin = new(1, 0), AnchorMax = new(1, 0), Pivot = new(1, 0), Size = new(50, 20), Place = new(-5, 5),
        };
        // The panel's right edge is 60 pixels in, and the child stands 5 units (10 pixels) further
        // in, hence 70. Its 50 units of width make 100 pixels, hence 170. Vertically it runs from
        // 40 + 10 = 50 to 50 + 40 = 90.
        float left = SCREEN.X - 170, right = SCREEN.X - 70;
        Assert.Equal([new(left, 50), new(left, 90), new(right, 90), new(right, 50)], CornersOf(child));

        // After a change to its parents the child is in its new place at once, without a frame in between.
        panel.OffsetMax = new(-130, -40);
        canvas.Factor = 1;
        Assert.Equal(new(SCREEN.X - 135, 25), child.Position);

        child.Position = new(300, 100);
        Assert.Equal(new(300, 100), child.Position);
        // The pivot is the lower right corner, so the box reaches left and up from (300, 100), and
        // x 301 is already outside.
        Assert.True(child.Contains(new(299, 101)));
        Assert.False(child.Contains(new(301, 101)));
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 1.5)]
    [InlineData(0.5, 1.7320508)]
    public void ScalingWithTheScreenMixesWidthAndHeight(float match, float expected)
    {
        var canvas = Canvas.Make("canvas", order: 0);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, match);
        // The screen is 2 times as wide and 1.5 times as high as this reference. Match 0 takes the
        // first ratio and 1 the second. Halfway the mix is geometric: √(2 × 1.5) = 1.732, not
        // 1.75.
        canvas.ReferenceSize = new(Display.Width / 2f, Display.Height / 1.5f);
        Assert.Equal(expected, canvas.ScaleFactor, 1e-4f);
        Assert.Equal(expected, canvas.Object.WorldScale.X, 1e-4f);
        Assert.Equal(expected, new UiObject("below", canvas.Object).Canvas!.ScaleFactor, 1e-4f);
    }

    [Fact]
    public void TurnedAndMirroredPartsKeepTheirCorners()
    {
        var canvas = Make();
        var sign = new UiObject("sign", canvas.Object) { Size = new(40, 20), LocalAngle = 90 };
        Vector2 middle = SCREEN / 2;
        // A quarter turn takes (x, y) to (-y, x), so the lower left corner (-20, -10) comes to
        // (10, -20).
        Vector2[] turned = [new(10, -20), new(-10, -20), new(-10, 20), new(10, 20)];
        Assert.Equal(turned.Select(corner => middle + corner), CornersOf(sign));
        sign.Scale = new(-1, 1);
        // Mirroring comes before turning: (-20, -10) becomes (20, -10), then (10, 20). TryLocal
        // goes the other way, from (5, 8) over (8, -5) to (-8, -5).
        Assert.Equal(middle + new Vector2(10, 20), CornersOf(sign)[0]);
        Assert.True(sign.TryLocal(middle + new Vector2(5, 8), out Vector2 local));
        Assert.Equal(new(-8, -5), local);
        // A width scaled to zero cannot be undone, so there is no local point to return.
        sign.Scale = new(0, 1);
        Assert.False(sign.TryLocal(middle, out _));
    }

    [Fact]
    public void StacksFollowTheirContentAtOnce()
    {
        var canvas = Make();
        // Anchored and pivoted at the top, the list grows downwards and its upper edge stays at
        // the top of the screen, from which the rows are measured below.
        var list = new UiObject("list", canvas.Object)
        {
            AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1), Pivot = new(0.5f, 1), Size = new(200, 0),
        };
        var stack = list.Add<VerticalStack>();
        const float SIDE = 4, BOTTOM = 6, TOP = 2, GAP = 5;
        (stack.Margins, stack.Spacing) = (new(SIDE, BOTTOM, SIDE, TOP), GAP);
        list.Add<FitToContent>();

        UiObject Row(float height)
        {
            var row = new UiObject("row", list);
            row.Add<StackItem>().PreferredHeight = height;
            return row;
        }

        UiObject first = Row(10), second = Row(20), third = Row(30);
        // The sum is 2 + 10 + 5 + 20 + 5 + 30 + 6 = 78, with gaps between rows but none at the
        // ends.
        Assert.Equal(TOP + 10 + GAP + 20 + GAP + 30 + BOTTOM, list.Rect.H);
        Assert.Equal(SCREEN.Y - TOP - 10 - GAP, CornersOf(second)[1].Y);
        Assert.Equal(200 - 2 * SIDE, second.Rect.W);

        // An inactive row gives up its gap as well as its height, which leaves 63.
        first.Active = false;
        Assert.Equal(TOP + 20 + GAP + 30 + BOTTOM, list.Rect.H);
        Assert.Equal(SCREEN.Y - TOP, CornersOf(second)[1].Y);
        third.Get<StackItem>()!.Ignored = true;
        // Put in front, the ignored row would show up as an extra gap if it still counted. The
        // result is 2 + 20 + 6 = 28.
        third.Index = 0;
        Assert.Equal(TOP + 20 + BOTTOM, list.Rect.H);
        second.DiscardNow();
        Assert.Equal(TOP + BOTTOM, list.Rect.H);
    }

    /// <summary>At another scale letters have other widths, so a text needs more room or breaks elsewhere.</summary>
    [Fact]
    public void ATextStillFitsItsBoxWhenTheScaleChanges()
    {
        Canvas canvas = Make();
        Label label = new UiObject("text", canvas.Object).Add<Label>();
        label.Text = "Слово и дело, и ещё одно";
        label.Object.Add<FitToContent>().Width = true;
        foreach (float factor in (float[])[1, 1.25f, 1.4f, 2, 0.8f])
        {
            canvas.Factor = factor;
            // Comparing with the height of a single word proves that the whole text stayed on one
            // line at this factor.
            Assert.Equal((label.PreferredWidth, label.HeightOf("Слово", width: 200)), (label.Box.Rect.W, label.Box.Rect.H));
        }
    }

    [Fact]
    public void ATextPushesWhatStandsBelowIt()
    {
        var canvas = Make();
        var list = new UiObject("list", canvas.Object) { Size = new(120, 300) };
        list.Add<VerticalStack>();
        var label = new UiObject("text", list).Add<Label>();
        var below = new UiObject("below", list);
        below.Add<StackItem>().PreferredHeight = 10;
        label.Text = "один";
        float oneLine = label.Box.Rect.H;
        Assert.Equal(label.HeightOf("один", 120), oneLine);
        label.Text = "один два три четыре пять шесть семь";
        Assert.True(label.Box.Rect.H >= 2 * oneLine);
        // Corner 0 is the lower left and corner 1 the upper left, so the row must begin just where
        // the grown text ends.
        Assert.Equal(CornersOf(label.Box)[0].Y, CornersOf(below)[1].Y, 0.001f);
    }
}
