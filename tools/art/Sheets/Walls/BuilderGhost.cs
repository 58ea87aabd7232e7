namespace Tarnwel.Art;

/// <summary>
/// The hologram of a builder with his hammer, in his own colours. It stands where hands are missing, and before the gate behind
/// which they are made. The gaps between its rows wander upwards.
/// </summary>
static class BuilderGhost
{
    const int Wide = 64, High = 68, Frames = 5;

    public static readonly Sheet Sheet = new("ghost_builder", Wide, High, Frames, (Wide / 2, 2), (c, frame) =>
    {
        foreach (var (name, up) in ((string, int)[])[("chassis_biped", 0), ("body_worker_hammer", 19), ("head_worker", 34)])
            Cast(c, Figure.Named(name), up, frame);
        Rim(c);
    }, outlined: false);

    static void Cast(Canvas c, Sheet part, int up, int frame)
    {
        var picture = part[0];
        for (int x = 0; x < part.Width; x++)
            for (int y = 0; y < part.Height; y++)
            {
                int row = y - part.Foot.Y + up;
                if (picture.Cell(x, y, out int tone) is { } ramp && (row - frame + Frames) % Frames != 0) c.Dot(x - part.Foot.X, row, ramp, tone);
            }
    }

    /// <summary>A thread of light around him.</summary>
    static void Rim(Canvas c)
    {
        var rim = c.Layer();
        for (int x = -Wide / 2; x < Wide / 2; x++)
            for (int y = -2; y < High - 2; y++)
                if (!c.Has(new(x, y)) && (c.Has(new(x - 1, y)) || c.Has(new(x + 1, y)))) rim.Dot(x, y, Ramp.Amber, Ramp.Lit);
        c.Take(rim, (x, y) => rim.Has(new(x, y)));
    }
}
