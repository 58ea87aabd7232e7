/*
 * Checks the geometry and colours that a canvas plans to draw after changes to images, masks and
 * groups. The tests place boxes through the shared Hand, then ask the canvas's plan for a fresh
 * batch of corners. Drawn reduces that batch to its bounds and a count of rectangles, while the
 * tests on area and fading read the corners themselves. The count matters as much as the bounds,
 * since it shows which parts were sliced, tiled or dropped.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>What canvases hand to the graphics card, looked at without one.</summary>
public sealed class ShapeTests : IDisposable
{
    readonly Hand hand = new();
    public void Dispose() => hand.Dispose();

    /// <summary>The rectangle around all that is drawn, and of how many rectangles (each with four corners) it consists.</summary>
    (Rect Bounds, int Pieces) Drawn()
    {
        ReadOnlySpan<DrawnCorner> corners = hand.Canvas.Plan.FreshBatch().Corners;
        // Without this, an empty batch would fail at corners[0]. The default result has zero
        // pieces, which the tests on hidden parts rely on.
        if (corners.Length == 0) return default;
        Vector2 low = corners[0].Position, high = low;
        foreach (DrawnCorner c in corners) (low, high) = (Vector2.Min(low, c.Position), Vector2.Max(high, c.Position));
        return (Rect.Between(low.X, low.Y, high.X, high.Y), corners.Length / 4);
    }

    /// <summary>
    /// The plate is twice as wide as high, and its borders of 4 leave a middle of 16 × 4. The
    /// expected shapes below follow from both.
    /// </summary>
    static Sprite Plate() => new(new Texture(24, 12), new(0, 0, 24, 12), new(0.5f), pixelsPerUnit: 100, border: new(4, 4, 4, 4));

    [Fact]
    public void ImagesTakeTheShapeOfTheirKind()
    {
        var image = hand.Box("image", 10, 10, 100, 100).Get<Image>()!;
        image.Color = Color.White;
        Assert.Equal((new Rect(10, 10, 100, 100), 1), Drawn());
        image.Sprite = Plate();
        image.KeepAspect = true;
        // At 2 to 1, a width of 100 allows a height of 50.
        Assert.Equal((new Rect(10, 10, 100, 50), 1), Drawn());
        image.Kind = ImageKind.Sliced;
        // Slicing gives four corners, four edges and a middle. It fills the whole box although
        // KeepAspect is still on.
        Assert.Equal((new Rect(10, 10, 100, 100), 9), Drawn());
        // 92 / 16 = 5.75 needs 6 columns, the last one cut, and 92 / 4 gives 23 rows. Corners,
        // edges and middle make 4 + 12 + 46 + 138 = 200 pieces.
        image.Kind = ImageKind.Tiled;
        // 92 wide and high between the borders, in tiles of 16 × 4.
        Assert.Equal((new Rect(10, 10, 100, 100), 4 + 2 * 6 + 2 * 23 + 6 * 23), Drawn());
        (image.Kind, image.KeepAspect, image.Fill, image.FillFrom) = (ImageKind.Filled, false, 0.25f, FillFrom.Right);
        // A quarter of 100 is 25, and filled from the right it begins at 10 + 75 = 85.
        Assert.Equal((new Rect(85, 10, 25, 100), 1), Drawn());
    }

    [Fact]
    public void APictureKeepsToItsBoxWhenOnlyThePivotChanges()
    {
        UiObject box = hand.Box("image", 10, 10, 100, 40);
        box.Get<Image>()!.Color = Color.White;
        Assert.Equal((new Rect(10, 10, 100, 40), 1), Drawn());
        box.Pivot = new(1, 0.5f);
        // The pivot's place stays at (10, 10) while the box moves around it, by its full width to
        // the left and half its height down.
        Assert.Equal((new Rect(-90, -10, 100, 40), 1), Drawn());
    }

    [Fact]
    public void WhatIsGoneIsNotDrawn()
    {
        var image = hand.Box("image", 0, 0, 10, 10).Get<Image>()!;
        (image.Color, image.Sprite) = (Color.White, Plate());
        var raw = hand.Box("raw", 50, 50, 10, 10, catches: false).Add<RawImage>();
        raw.Texture = new(4, 4);
        Assert.Equal(2, Drawn().Pieces);
        image.Sprite.DiscardNow();
        Assert.Equal((new Rect(50, 50, 10, 10), 1), Drawn());
        raw.Texture.DiscardNow();
        Assert.Equal(0, Drawn().Pieces);
        // A discarded sprite hides the image, but no sprite at all means a plain coloured
        // rectangle, so one piece comes back.
        image.Sprite = null;
        Assert.Equal(1, Drawn().Pieces);
        image.Object.Active = false;
        Assert.Equal(0, Drawn().Pieces);
    }

    [Fact]
    public void ClippedPartsEndAtTheEdge()
    {
        UiObject view = hand.Box("view", 100, 100, 100, 100, catches: false);
        view.Add<ClipMask>();
        // Of these rows, 60 wide in a view of 100, the first lies wholly outside.
        foreach (int x in (int[])[-300, -50, 20, 90]) hand.Box("row", x, 10, 60, 20, view).Get<Image>()!.Color = Color.White;
        // On the screen the remaining rows span 50 to 110, 120 to 180 and 190 to 250, and are cut
        // to the view's 100 to 200.
        Assert.Equal((new Rect(100, 110, 100, 20), 3), Drawn());
        view.Size = new(40, 100);
        // The view now ends at 140, so the row that starts at 190 drops out too.
        Assert.Equal((new Rect(100, 110, 40, 20), 2), Drawn());
        view.Get<ClipMask>()!.Enabled = false;
        Assert.Equal((new Rect(-200, 110, 450, 20), 4), Drawn());
    }

    /// <summary>The inner mask lies diagonally off the outer one, or has shrunk to a point amid the picture.</summary>
    [Theory]
    [InlineData(200, 200, 50, 50)]
    [InlineData(-200, 200, 50, 50)]
    [InlineData(-200, -200, 50, 50)]
    [InlineData(40, 40, 0, 0)]
    public void NothingShowsThroughAnEmptyMask(int x, int y, int w, int h)
    {
        UiObject outer = hand.Box("outer", 300, 300, 100, 100, catches: false);
        UiObject inner = hand.Box("inner", x, y, w, h, outer, catches: false);
        hand.Box("picture", -500, -500, 1000, 1000, inner).Get<Image>()!.Color = Color.White;
        outer.Add<ClipMask>();
        inner.Add<ClipMask>();
        Assert.Equal(0, Drawn().Pieces);
        // A turned mask has slanted edges, and clipping along those must come out empty as well.
        inner.LocalAngle = 45;
        Assert.Equal(0, Drawn().Pieces);
    }

    [Fact]
    public void MaskStandingOnItsCornerInsideAnotherLeavesAnOctagon()
    {
        UiObject outer = hand.Box("outer", 100, 100, 100, 100, catches: false);
        UiObject inner = hand.Box("inner", 0, 0, 100, 100, outer, catches: false);
        hand.Box("picture", -200, -200, 500, 500, inner).Get<Image>()!.Color = Color.White;
        outer.Add<ClipMask>();
        inner.Add<ClipMask>();
        // Pivot and place together put the inner mask's centre on that of the outer one, so that
        // the turn cuts all four corners equally.
        inner.Pivot = new(0.5f, 0.5f);
        inner.Place = new(50, 50);
        inner.LocalAngle = 45;

        ReadOnlySpan<DrawnCorner> corners = hand.Canvas.Plan.FreshBatch().Corners;
        float area = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            // Every four corners form a closed ring, so the last one is joined to the first of its
            // own rectangle, not to the next. Summing the cross products gives the signed area,
            // and Abs below accepts either direction.
            Vector2 a = corners[i].Position, b = corners[i % 4 == 3 ? i - 3 : i + 1].Position;
            area += (a.X * b.Y - a.Y * b.X) / 2;
        }
        // The turned mask cuts a triangle off each corner of the outer one. This is its side along the edge.
        float cutOff = 100 - 50 * MathF.Sqrt(2);
        // Four right triangles with sides of 29.29 take away 2 × 29.29² ≈ 1716, which leaves about
        // 8284.
        Assert.Equal(100 * 100 - 2 * cutOff * cutOff, Math.Abs(area), 1f);
    }

    [Fact]
    public void GroupsFadeAllThatTheyHold()
    {
        UiObject outer = hand.Box("outer", 0, 0, 50, 50, catches: false), inner = hand.Box("inner", 0, 0, 50, 50, outer);
        inner.Get<Image>()!.Color = new(1, 1, 1, 0.5f);
        outer.Add<UiGroup>().Alpha = 0.5f;
        inner.Add<UiGroup>().Alpha = 0.5f;
        // The image's own alpha is multiplied by that of both groups: 0.5 × 0.5 × 0.5. Powers of
        // two are exact in floats, so no tolerance is needed.
        Assert.Equal(0.125f, hand.Canvas.Plan.FreshBatch().Corners[0].Color.W);
        outer.Get<UiGroup>()!.Alpha = 1;
        Assert.Equal(0.25f, hand.Canvas.Plan.FreshBatch().Corners[0].Color.W);
    }
}
