namespace Tarnwel;

/// <summary>
/// Finds the thing under a point of the world: the smallest picture that covers it, or else the nearest thing within reach.
/// </summary>
public struct PointPick(Vector2 at, float reach)
{
    /// <summary>Pixels above a thing's foot at which it is looked for.</summary>
    const float BODY = 12;

    /// <summary>Pixels from the point to the thing that was found; at first the reach.</summary>
    float near = reach;

    public Entity Found { get; private set; }

    /// <summary>Square pixels of the picture that covers the point; infinite while none does.</summary>
    public float Area { get; private set; } = float.PositiveInfinity;

    /// <summary>Considers a thing: it is taken if it fits better than those before.</summary>
    public void Consider(Entity thing)
    {
        if (thing.IsOn()) Consider(thing, Inspector.Bounds(thing, out var box) ? box : null);
    }

    /// <param name="box">Bounds of its picture; null if it shows nothing.</param>
    public void Consider(Entity thing, Rect? box)
    {
        if (!thing.IsOn()) return;
        if (box is { } picture && picture.Covers(at))
        {
            float area = picture.W * picture.H;
            bool hidden = float.IsFinite(Area) && InFront(Found, thing), first = InFront(thing, Found);
            if (!hidden && (first || area < Area)) (Found, Area) = (thing, area);
            return;
        }
        float away = Vector2.Distance(new(thing.X, thing.Pos.Y + BODY), at);
        if (!float.IsInfinity(Area) || away >= near) return;
        (Found, near) = (thing, away);
    }

    /// <summary>Creatures and robots stand in front of walls, though many of them are larger.</summary>
    static bool InFront(Entity one, Entity other) => one is Robot or Enemy && other is Wall;

    /// <summary>Marks the point under the mouse with a dot in a pulsing halo.</summary>
    public static void Mark(Vector2 at, Color dot, Color halo)
    {
        const float HALO_R = 7, PULSE = 5;
        var pixel = Maths.Round(at);
        float pulse = Maths.Sin((float)(PULSE * Time.RealNow % (2 * Maths.PI)));
        Painter.I?.Glow(pixel, HALO_R * (0.8f + 0.2f * pulse), halo, Entity.ORDER_OVERLAY);
        Painter.I?.Rect(pixel, new(2), dot, Entity.ORDER_OVERLAY, unlit: true);
    }
}
