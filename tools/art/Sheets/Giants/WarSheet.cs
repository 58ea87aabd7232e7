namespace Tarnwel.Art;

/// <summary>Layers of war machines, their yards and shafts: painted in the coordinates of the whole, and then cut out.</summary>
static class WarSheet
{
    /// <param name="box">What the frames show.</param>
    /// <param name="pivot">The point of the machine at which the game holds this layer.</param>
    /// <param name="midPixel">Whether it is held at the middle of the pivot's column of pixels, not at its left edge.</param>
    public static Sheet Of(string name, int frames, (int Left, int Low, int Right, int Top) box, (int X, int Y) pivot,
        Action<Canvas, int> paint, bool midPixel = false)
    {
        int wide = box.Right - box.Left, high = box.Top - box.Low;
        return new(name, wide, high, frames, foot: (pivot.X - box.Left, pivot.Y - box.Low), (c, frame) =>
        {
            var machine = new Canvas(wide, high, -box.Left, -box.Low);
            paint(machine, frame);
            c.CopyFrom(machine);
        }, outlined: false, midPixel: midPixel);
    }

    /// <summary>A layer that the game holds at the middle of its lower edge.</summary>
    public static Sheet Centred(string name, int frames, (int Left, int Low, int Right, int Top) box,
        Action<Canvas, int> paint) =>
        Of(name, frames, box, (box.Left + (box.Right - box.Left) / 2, box.Low), paint, midPixel: (box.Right - box.Left) % 2 == 1);
}
