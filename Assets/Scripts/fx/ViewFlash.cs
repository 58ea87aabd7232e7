namespace Tarnwel;

/// <summary>A flash that dazzles: one colour over the whole of every view.</summary>
public static class ViewFlash
{
    const float FAINTEST = 0.003f;

    /// <summary>Pixels beyond the view's edges, so that a shake uncovers nothing.</summary>
    const float MARGIN = 20;

    [Lasting(Because.SCRATCH)] static (Color Color, int Order) cover;

    /// <summary>Covers the views for this frame.</summary>
    public static void Cover(Color color, int order)
    {
        if (color.A <= FAINTEST || Painter.I == null) return;
        cover = (color, order);
        World.EachView(static (_, view) =>
        {
            var half = new Vector2(view.HalfWidth + MARGIN, view.HalfHeight + MARGIN);
            Painter.I.Rect(view.Object.Position - half, 2 * half, cover.Color, cover.Order, unlit: true);
        });
    }
}
