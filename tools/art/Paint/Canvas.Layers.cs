namespace Tarnwel.Art;

// A picture can be put together from layers, each with an outline of its own.
sealed partial class Canvas
{
    /// <summary>Places of the walker's joints that glow in the heat, in the order in which the game lists them.</summary>
    public List<Vector2> Joints { get; } = [];

    /// <summary>Pixels by which a walker's body has moved from its rest.</summary>
    public (int X, int Y) Moved { get; set; }

    /// <summary>An empty layer of the same size and foot point.</summary>
    public Canvas Layer() => new(width, height, footX, footY, loops) { Thawed = Thawed };

    /// <summary>Lays a layer of the same size on top.</summary>
    /// <param name="rise">Returns the pixels by which a column is raised, given its x from the foot point. Lamps stay.</param>
    public void Lay(Canvas layer, Func<int, int>? rise = null)
    {
        Under(layer, rise, (from, to) => (ramps[to], tones[to]) = (layer.ramps[from], layer.tones[from]));
        Lamps.AddRange(layer.Lamps);
    }

    /// <summary>Lays a picture of any size on top, with its foot point at a place.</summary>
    public void Lay(Canvas picture, Vector2 at)
    {
        for (int i = 0; i < picture.ramps.Length; i++)
            if (picture.ramps[i] is { } ramp)
                Dot(i % picture.Width - picture.Foot.X + at.X, i / picture.Width - picture.Foot.Y + at.Y, ramp, picture.tones[i]);
        Lamps.AddRange(picture.Lamps.Select(l => l with { At = l.At + at }));
    }

    /// <summary>Becomes a copy of a frame of the same size whose foot point lies elsewhere.</summary>
    public void CopyFrom(Canvas other)
    {
        other.ramps.CopyTo(ramps, 0);
        other.tones.CopyTo(tones, 0);
        Lamps.AddRange(other.Lamps.Select(l => l with { At = l.At + new Vector2(other.Foot.X - footX, other.Foot.Y - footY) }));
    }

    (int X, int Y) Foot => (footX, footY);

    /// <summary>Takes away what a layer of the same size would hide if it were laid on top.</summary>
    public void ClearUnder(Canvas layer, Func<int, int>? rise = null) => Under(layer, rise, (_, to) => ramps[to] = null);

    /// <summary>Visits what a layer covers: the cell in the layer, and the one that it hides here.</summary>
    void Under(Canvas layer, Func<int, int>? rise, Action<int, int> each)
    {
        for (int i = 0; i < ramps.Length; i++)
        {
            int x = i % width - footX, y = i / width - footY;
            if (layer.ramps[i] != null && Index(x, y + (rise?.Invoke(x) ?? 0)) is >= 0 and var to) each(i, to);
        }
    }

    /// <summary>Turns all that is painted into one material, and keeps its tones.</summary>
    public void Repaint(Ramp ramp)
    {
        for (int i = 0; i < ramps.Length; i++)
            if (ramps[i] != null) ramps[i] = ramp;
    }

    /// <summary>The mirrored picture. Its foot point must lie in the middle.</summary>
    public Canvas Mirrored()
    {
        var other = Layer();
        for (int i = 0; i < ramps.Length; i++)
        {
            int to = i - i % width + width - 1 - i % width;
            (other.ramps[to], other.tones[to]) = (ramps[i], tones[i]);
        }
        other.Lamps.AddRange(Lamps.Select(l => l with { At = new(-l.At.X, l.At.Y) }));
        return other;
    }
}
