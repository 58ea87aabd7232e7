namespace Tarnwel.Art;

/// <summary>
/// One frame of a walker, in layers that have an outline of their own: the legs behind the hull, the hull, the legs before it.
/// The game draws the whole picture and, to tint them by their heat, what is seen of the legs once more on top.
/// </summary>
sealed class WalkerLayers(Canvas size)
{
    public readonly Canvas Far = size.Layer(), Hull = size.Layer(), Near = size.Layer();

    /// <summary>Pixels by which the nose has sunk or risen; the tail does the opposite.</summary>
    public float Pitch;

    /// <summary>The column around which the hull nods.</summary>
    public int Middle;

    /// <summary>How far the body has moved from its rest, which the game must know of what rides on it.</summary>
    public (int X, int Y) Moved;

    int Rise(int x) => (int)MathF.Round(Pitch * (x - Moved.X - Middle) / 20f);

    void Finish()
    {
        foreach (var layer in (Canvas[])[Far, Hull, Near]) layer.Outline();
    }

    public void Whole(Canvas c)
    {
        Finish();
        c.Lay(Far);
        c.Lay(Hull, Rise);
        c.Lay(Near);
        c.Joints.AddRange([.. Near.Joints, .. Far.Joints]);
        c.Moved = Moved;
    }

    public void Legs(Canvas c)
    {
        Finish();
        c.Lay(Far);
        c.Clear(Hull, Rise);
        c.Lay(Near);
    }
}

/// <summary>How large the frames of a walker are, and how they are painted.</summary>
sealed record WalkerStrips(string Prefix, int Width, int Height)
{
    (int, int) Foot => (Width / 2, 2);

    /// <summary>The sheets of one movement: the whole picture, and its legs alone.</summary>
    public Sheet[] Of(string act, int frames, Action<WalkerLayers, int> paint) =>
    [
        Make($"{Prefix}_{act}", frames, (c, i) => Layers(c, i, paint).Whole(c)),
        Make($"{Prefix}_legs_{act}", frames, (c, i) => Layers(c, i, paint).Legs(c)),
    ];

    public Sheet Make(string name, int frames, Action<Canvas, int> paint) => new(name, Width, Height, frames, Foot, paint, outlined: false);

    static WalkerLayers Layers(Canvas size, int frame, Action<WalkerLayers, int> paint)
    {
        var layers = new WalkerLayers(size);
        paint(layers, frame);
        return layers;
    }
}
