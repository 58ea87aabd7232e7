namespace Tarnwel;

/// <summary>A flash that dazzles: one colour over the whole of every view.</summary>
public static class ViewFlash
{
    /// <summary>Opacity up to which nothing is drawn.</summary>
    const float FAINTEST = 0.003f;

    /// <summary>Pixels by which a flash reaches beyond the view's edges, so that a shake uncovers nothing.</summary>
    const float MARGIN = 20;

    /// <summary>The present flash, here for the loop over the views.</summary>
    [Lasting(Because.SCRATCH)] static (Painter Painter, Color Color, int Order) cover;

    /// <summary>Covers all views for this frame.</summary>
    public static void Cover(Color color, int order) => Cover(Painter.I, color, order);

    public static void Cover(Painter painter, Color color, int order)
    {
        if (color.A <= FAINTEST || painter == null) return;
        cover = (painter, color, order);
        World.EachView(static (_, view) => Cover(cover.Painter, view, cover.Color, cover.Order));
    }

    /// <summary>Covers one view for this frame.</summary>
    public static void Cover(Painter painter, Camera view, Color color, int order)
    {
        if (color.A <= FAINTEST) return;
        var half = new Vector2(view.HalfWidth + MARGIN, view.HalfHeight + MARGIN);
        painter.Rect(view.Object.Position - half, 2 * half, color, order, unlit: true);
    }
}
