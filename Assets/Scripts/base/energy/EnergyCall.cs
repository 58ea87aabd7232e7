namespace Tarnwel;

/// <summary>
/// The sign "pour energy in here": blue chevrons over the thing that wants it. They light up one after the other, downwards.
/// </summary>
public static class EnergyCall
{
    /// <summary>Number of chevrons, and half the width of one in pixels.</summary>
    const int CHEVRONS = 3, HALF = 3;

    /// <summary>Pixels from one chevron to the next.</summary>
    const float STEP = 6;

    /// <summary>Seconds in which the light runs through all chevrons once.</summary>
    const float PERIOD = 1.5f;

    /// <summary>Share of the time of one run by which a chevron lights up later than the one above it.</summary>
    const float LAG = 0.2f;

    /// <summary>Share of the time of one run in which a lit chevron fades.</summary>
    const float TAIL = 0.55f;

    /// <summary>Colours of the chevrons, dim and lit, and of the dark edge that sets them off from a bright sky.</summary>
    static readonly Color DEEP = new(0, 0.64f, 1), HOT = new(0.6f, 0.94f, 1), EDGE = new(0, 0.16f, 0.42f);

    /// <param name="at">Where the lowest chevron points while the thing's mast is in. A rising mast lifts the sign.</param>
    /// <param name="order">Sorting order of the sign's glow and dark edge; the chevrons themselves are one above.</param>
    public static void Draw(Entity thing, Vector2 at, int order)
    {
        if (Painter.I is not { } p) return;
        at.Y += thing.AntennaExtent();
        float t = Maths.Repeat(WorldTime.Now, PERIOD) / PERIOD;
        for (int i = 0; i < CHEVRONS; i++)
        {
            float late = Maths.Repeat(t - i * LAG, 1), lit = late < TAIL ? 1 - Ease.Smooth(late / TAIL) : 0;
            var tip = Maths.Round(at + new Vector2(0, (CHEVRONS - 1 - i) * STEP));
            p.GlowLight(tip + new Vector2(0.5f, 1), 9, Entity.ENERGY.WithAlpha(0.15f + 0.6f * lit), order);
            float alpha = 0.55f + 0.45f * lit;
            for (int x = -HALF - 1; x <= HALF + 1; x++)
                p.Rect(tip + new Vector2(x, Math.Abs(x) - 1), new(1, 4), EDGE.WithAlpha(alpha), order, unlit: true);
            var color = Color.Lerp(DEEP, HOT, lit).WithAlpha(alpha);
            for (int x = -HALF; x <= HALF; x++)
                p.Rect(tip + new Vector2(x, Math.Abs(x)), new(1, 2), color, order + 1, unlit: true);
        }
    }
}
