namespace Tarnwel.Art;

/// <summary>
/// One frame of a walker, in layers that have an outline of their own: the legs behind the hull, the hull, the legs in front of
/// it. The game draws the whole picture and, to tint them by their heat, what is seen of the legs once more on top.
/// </summary>
sealed class WalkerLayers(Canvas size)
{
    public readonly Canvas Far = size.Layer(), Hull = size.Layer(), Near = size.Layer();

    /// <summary>Pixels by which the hull is raised 20 columns ahead of Middle, and lowered 20 columns behind it.</summary>
    public float Pitch;

    /// <summary>The column around which the hull nods.</summary>
    public int Middle;

    /// <summary>Pixels by which the body has moved from its rest. The game moves whatever rides on it by as much.</summary>
    public (int X, int Y) Moved;

    /// <summary>Pixels by which the nod raises a column of the hull.</summary>
    int Rise(int x) => (int)MathF.Round(Pitch * (x - Moved.X - Middle) / 20f);

    void OutlineEach()
    {
        foreach (var layer in (Canvas[])[Far, Hull, Near]) layer.Outline();
    }

    public void PaintAll(Canvas c)
    {
        OutlineEach();
        c.Lay(Far);
        c.Lay(Hull, Rise);
        c.Lay(Near);
        c.Joints.AddRange([.. Near.Joints, .. Far.Joints]);
        c.Moved = Moved;
    }

    /// <summary>Paints only what is seen of the legs: the hull leaves a hole in those behind it.</summary>
    public void PaintLegs(Canvas c)
    {
        OutlineEach();
        c.Lay(Far);
        c.ClearUnder(Hull, Rise);
        c.Lay(Near);
    }
}

/// <summary>How large the frames of a walker are, and how they are painted.</summary>
sealed record WalkerStrips(string Prefix, int Width, int Height)
{
    (int, int) Foot => (Width / 2, 2);

    /// <summary>
    /// The movements that each walker has: the walk, breathing at rest, steps in place (tap), a start from the top, the middle and
    /// the bottom of a breath, and a stop from every few frames of the walk.
    /// </summary>
    /// <param name="start">Pose gets where in the breath it starts (0 top, 1 middle, 2 bottom), and the start's frame.</param>
    /// <param name="stop">Pose gets a number n and the stop's frame. Stop n begins at the walk's frame n · Every.</param>
    public IEnumerable<Sheet> Moves<T>(Action<WalkerLayers, T> paint, (int Frames, Func<int, T> Pose) walk,
        (int Frames, Func<int, T> Pose) idle, (int Frames, Func<int, T> Pose) tap,
        (int Frames, Func<int, int, T> Pose) start, (int Every, int Frames, Func<int, int, T> Pose) stop)
    {
        IEnumerable<Sheet> Strip(string act, int frames, Func<int, T> pose) =>
        [
            Make($"{Prefix}_{act}", frames, (c, i) => Layers(c, pose(i)).PaintAll(c)),
            Make($"{Prefix}_legs_{act}", frames, (c, i) => Layers(c, pose(i)).PaintLegs(c)),
        ];

        WalkerLayers Layers(Canvas size, T pose)
        {
            var layers = new WalkerLayers(size);
            paint(layers, pose);
            return layers;
        }

        return
        [
            .. Strip("walk", walk.Frames, walk.Pose),
            .. Strip("idle", idle.Frames, idle.Pose),
            .. Strip("tap", tap.Frames, tap.Pose),
            .. new[] { "up", "mid", "down" }.SelectMany((name, from) =>
                Strip($"start_{name}", start.Frames, i => start.Pose(from, i))),
            .. Enumerable.Range(0, walk.Frames / stop.Every).SelectMany(n =>
                Strip($"stop_{n * stop.Every:00}", stop.Frames, i => stop.Pose(n, i))),
        ];
    }

    public Sheet Make(string name, int frames, Action<Canvas, int> paint) =>
        new(name, Width, Height, frames, Foot, paint, outlined: false);
}
