namespace Tarnwel;

/// <summary>The edges of a wreck part's picture, unmirrored, from the middle of its lower edge.</summary>
sealed class WreckShape
{
    /// <summary>Share of a part's height below which its edge can scrape.</summary>
    const float LOW_SHARE = 0.4f;

    /// <summary>Pixels below which an edge touches the ground.</summary>
    const float TOUCHES = 3;

    /// <summary>Height of the topmost pixel in each column of the picture, from its left end on; −1 for an empty column.</summary>
    public readonly int[] Top;

    /// <summary>Points of the lower edge from left to right; never empty.</summary>
    public readonly List<Vector2> Low = [];

    /// <summary>Left and right end of what lies on the ground.</summary>
    public readonly (float Lo, float Hi) Sole;

    /// <param name="half">Half the part's width in pixels.</param>
    public WreckShape(Sprite picture, float half)
    {
        int wide = 0, high = 0;
        var pixels = picture.Lives() ? Tex.Pixels(picture, out wide, out high) : null;
        Top = new int[pixels == null ? 0 : wide];
        for (int x = 0; x < Top.Length; x++)
        {
            Top[x] = -1;
            for (int y = 0; y < high; y++)
            {
                if (pixels[y * wide + x].A == 0) continue;
                if (Top[x] < 0 && y < LOW_SHARE * high) Low.Add(new(x - half, y));
                Top[x] = y;
            }
        }
        var sole = Low.FindAll(static point => point.Y < TOUCHES);
        Sole = sole.Count > 0 ? (sole[0].X, sole[^1].X) : (-0.8f * half, 0.8f * half);
        if (Low.Count == 0) Low.Add(default);
    }
}
