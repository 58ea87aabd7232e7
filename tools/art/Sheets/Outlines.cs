namespace Tarnwel.Art;

static class Outlines
{
    /// <summary>An outline in the material's shadow instead of ink.</summary>
    public static void SoftOutline(this Canvas c)
    {
        var body = c.Layer();
        body.Lay(c);
        c.Outline();
        c.Repaint((x, y, ramp) =>
        {
            if (!body.Has(new(x, y))) c.Brighten(x, y, by: 1);
            return ramp;
        });
    }
}
