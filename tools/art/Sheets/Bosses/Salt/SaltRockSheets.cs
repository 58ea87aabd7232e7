namespace Tarnwel.Art;

/// <summary>
/// The parts of the salt den, each cut out alone and laid on shelves. The game finds them there by a table: after a change to
/// them, run "dotnet run --project tools/art -- tables".
/// </summary>
static class SaltRockSheets
{
    /// <summary>A part, the box of its ink in the den, and where that box lies on the sheet.</summary>
    /// <param name="Prism">The crystal that the part is; null for rubble and crust.</param>
    public sealed record Cut(SaltPrism? Prism, Canvas Picture, int X, int Y, int W, int H)
    {
        public (int X, int Y) PlaceOnSheet { get; set; }
    }

    /// <summary>Size of the sheet.</summary>
    const int Wide = 1024, High = 640;

    /// <summary>Pixels between two parts on the sheet.</summary>
    const int Gap = 2;

    public static readonly Sheet Right = Of("salt_rock", left: false), Left = Of("salt_rock_l", left: true);

    static Sheet Of(string name, bool left) => new(name, Wide, High, frames: 1, foot: (0, 0), (c, _) =>
    {
        foreach (var cut in Cuts(left))
            for (int i = 0; i < cut.W * cut.H; i++)
                if (cut.Picture.Cell(cut.X + i % cut.W, cut.Y + i / cut.W, out int tone) is { } ramp)
                    c.Dot(cut.PlaceOnSheet.X + i % cut.W, cut.PlaceOnSheet.Y + i / cut.W, ramp, tone);
    }, outlined: false);

    /// <summary>Cuts out the parts, from back to front, and finds each a place on the sheet.</summary>
    public static Cut[] Cuts(bool left)
    {
        Cut[] cuts = [.. new SaltCrown(left).Parts().Select(CutOut)];
        int x = 0, y = 0, shelf = 0;
        foreach (var cut in cuts.OrderByDescending(cut => cut.H))
        {
            if (x + cut.W > Wide) (x, y, shelf) = (0, y + shelf + Gap, 0);
            (cut.PlaceOnSheet, x, shelf) = ((x, y), x + cut.W + Gap, Math.Max(shelf, cut.H));
        }
        return y + shelf <= High ? cuts : throw new InvalidOperationException($"The salt den needs a sheet {y + shelf} high.");
    }

    static Cut CutOut(SaltCrown.Part part)
    {
        var c = new Canvas(SaltCrown.Width, SaltCrown.Height, footX: 0, footY: 0);
        part.Paint(c);
        int left = c.Width, low = c.Height, right = 0, top = 0;
        for (int y = 0; y < c.Height; y++)
            for (int x = 0; x < c.Width; x++)
                if (c.Cell(x, y, out _) != null)
                    (left, low, right, top) = (Math.Min(left, x), Math.Min(low, y), Math.Max(right, x + 1), y + 1);
        return new(part.Prism, c, left, low, right - left, top - low);
    }
}
