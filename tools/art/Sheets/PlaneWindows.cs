namespace Tarnwel.Art;

/// <summary>What still burns in a far plane, alone: the game lights it at night.</summary>
static class PlaneWindows
{
    public static Sheet Of(Sheet plane) => new(plane.Name + "_windows", plane.Width, plane.Height, 1, (0, 0), (c, _) =>
    {
        var whole = plane.Paint()[0];
        for (int y = 0; y < plane.Height; y++)
            for (int x = 0; x < plane.Width; x++)
                if (whole.Cell(x, y, out int tone) is { Kind: Kind.Lamp } ramp) c.Dot(x, y, ramp, tone);
    }, true);
}
