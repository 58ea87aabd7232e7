namespace Tarnwel.Art;

/// <summary>
/// Makes sheets for both ends of the map, since the rift boss may stand at either, and the light always falls from the left.
/// </summary>
static class RiftEnds
{
    /// <summary>
    /// The sheet for the right end and that for the left. The painter gets the frame and the side: 1 for the right end, −1 for
    /// the left.
    /// </summary>
    public static Sheet[] Both(string name, int width, int height, int frames, Action<Canvas, int, int> painter) =>
    [
        new(name, width, height, frames, foot: (width / 2, 0), (c, frame) => painter(c, frame, 1), outlined: false),
        new(name + "_l", width, height, frames, foot: (width / 2, 0), (c, frame) => painter(c, frame, -1), outlined: false),
    ];

    /// <summary>
    /// A model whose X runs into the rock, turned as it stands at one end of the map. middle: the model's X in the middle of the
    /// sheet.
    /// </summary>
    public static BossRelief Facing(BossRelief model, int middle, int side, Canvas sheet)
    {
        var turned = new BossRelief(-sheet.Width / 2, sheet.Width, sheet.Height);
        turned.Each(new(-sheet.Width / 2, 0), new(sheet.Width / 2, sheet.Height), (p, _) => model[middle + p.X * side, p.Y]);
        return turned;
    }

    /// <summary>Lays a picture down with the middle of its lower edge at (x, y).</summary>
    public static void Copy(Canvas from, Canvas to, int x, int y)
    {
        for (int row = 0; row < from.Height; row++)
            for (int column = 0; column < from.Width; column++)
                if (from.Cell(column, row, out int tone) is { } ramp) to.Dot(x + column - from.Width / 2, y + row, ramp, tone);
    }
}
