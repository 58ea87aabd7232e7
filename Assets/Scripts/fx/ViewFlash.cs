namespace Tarnwel;

/// <summary>A flash that dazzles: one colour over the whole of every view.</summary>
public static class ViewFlash
{
    /// <summary>Opacity up to which nothing is drawn.</summary>
    const float FAINTEST = 0.003f;

    /// <summary>Pixels by which a flash reaches beyond the view's edges, so that a shake uncovers nothing.</summary>
    const float MARGIN = 20;

    /// <summary>Arguments of the running call of Cover, for its lambda: capturing them would allocate memory.</summary>
    [Lasting(Because.SCRATCH)] static (Painter Painter, Color Color, int Order) cover;

    /// <summary>Covers all views for this frame.</summary>
    public static void Cover(Color color, int order) => Cover(Painter.I, color, order);

    public static void Cover(Painter painter, Color color, int order)
    {
        if (color.A <= FAINTEST || painter == null) return;
        cover = (painter, color, order);
        World.EachView(static (seat, view) => Cover(cover.Painter, seat, view, cover.Color, cover.Order));
    }

    /// <summary>
    /// Covers a seat's view for this frame, but nothing that hides the street in it: a room, the factory's screen, or the murk below
    /// portals.
    /// </summary>
    public static void Cover(Painter painter, int seat, Camera view, Color color, int order)
    {
        // A pause would hold the flash on the screen.
        if (color.A <= FAINTEST || Fx.Dt <= 0) return;
        var half = new Vector2(view.HalfWidth + MARGIN, view.HalfHeight + MARGIN);
        var corner = view.Object.Position - half;
        // Painter.Cover lies in front of everything, also of what hides the street.
        if (Secrets.Covered(seat)) painter.Rect(corner, 2 * half, color, order, unlit: true);
        else painter.Cover(corner, 2 * half, color, order);
    }
}
