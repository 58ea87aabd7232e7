namespace Tarnwel.Art;

/// <summary>
/// The holograms of a builder and a repairman, in their own colours. The game shows them where such a robot is missing, and in
/// front of the factory that can make it. The gaps between their rows wander upwards.
/// </summary>
static class WorkerGhosts
{
    const int Wide = 64, High = 68;

    /// <summary>Frames of the loop, and rows from one gap to the next: a gap moves up by a row in each frame.</summary>
    const int Frames = 5;

    public static readonly Sheet
        Builder = Ghost("ghost_builder", "body_worker_hammer", "head_worker"),
        Repairman = Ghost("ghost_repairman", "body_worker_welder", "head_worker_repair");

    static Sheet Ghost(string name, string body, string head) => new(name, Wide, High, Frames, foot: (Wide / 2, 2), (c, frame) =>
    {
        foreach (var (part, up) in ((string, int)[])[("chassis_biped", 0), (body, 19), (head, 34)])
            Cast(c, Figure.SheetNamed(part), up, frame);
        Rim(c);
    }, outlined: false);

    /// <summary>Paints a part without this frame's gaps.</summary>
    /// <param name="up">Pixels from the ground to the part's foot point.</param>
    static void Cast(Canvas c, Sheet part, int up, int frame)
    {
        var picture = part[0];
        for (int x = 0; x < part.Width; x++)
            for (int y = 0; y < part.Height; y++)
            {
                int row = y - part.Foot.Y + up;
                if (picture.Cell(x, y, out int tone) is { } ramp && (row - frame + Frames) % Frames != 0)
                    c.Dot(x - part.Foot.X, row, ramp, tone);
            }
    }

    /// <summary>A thread of light along the worker's left and right edges.</summary>
    static void Rim(Canvas c)
    {
        var rim = c.Layer();
        for (int x = -Wide / 2; x < Wide / 2; x++)
            for (int y = -2; y < High - 2; y++)
                if (!c.Has(new(x, y)) && (c.Has(new(x - 1, y)) || c.Has(new(x + 1, y)))) rim.Dot(x, y, Ramp.Amber, Tone.Lit);
        c.Take(rim, (x, y) => rim.Has(new(x, y)));
    }
}
