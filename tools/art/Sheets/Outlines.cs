namespace Tarnwel.Art;

static class Outlines
{
    /// <summary>Draws an outline in the material's shadow tone instead of ink.</summary>
    public static void SoftOutline(this Canvas c)
    {
        var body = c.Layer();
        body.Lay(c);
        c.Outline();
        // Repaint only visits each painted pixel here: the outline turns brighter, and no ramp changes.
        c.Repaint((x, y, ramp) =>
        {
            if (!body.Has(new(x, y))) c.Brighten(x, y, by: 1);
            return ramp;
        });
    }
}
