namespace Tarnwel.Engine;

/// <summary>The corners that a graphic keeps until it changes: four to a piece, all with one texture.</summary>
sealed class UiShape
{
    UiVertex[] corners = [];

    public Texture? Texture;

    /// <summary>Number of corners, not of pieces.</summary>
    public int Count { get; private set; }
    public Span<UiVertex> Corners => corners.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        Texture = null;
    }

    public void Add(Rect area, Rect uv, Vector4 color)
    {
        Add(new Vector2(area.X, area.Top), new(area.Right, area.Top), new(area.Right, area.Y), new(area.X, area.Y), uv, color);
    }

    /// <summary>Corners clockwise from the upper left, as <see cref="TextLayout.Corners"/> has them.</summary>
    public void Add(Vector2 a, Vector2 b, Vector2 c, Vector2 d, Rect uv, Vector4 color)
    {
        Reserve(4);
        corners[Count++] = new(a, new(uv.X, uv.Top), color);
        corners[Count++] = new(b, new(uv.Right, uv.Top), color);
        corners[Count++] = new(c, new(uv.Right, uv.Y), color);
        corners[Count++] = new(d, new(uv.X, uv.Y), color);
    }

    /// <summary>Puts moved copies in one colour behind what is there.</summary>
    /// <param name="usesAlpha">Whether a copy's alpha is the colour's times that of what it copies. Otherwise it is the colour's.</param>
    public void AddBehind(ReadOnlySpan<Vector2> offsets, Vector4 color, bool usesAlpha)
    {
        int own = Count;
        Reserve(own * offsets.Length);
        corners.AsSpan(0, own).CopyTo(corners.AsSpan(own * offsets.Length));
        Count = own * (offsets.Length + 1);
        Span<UiVertex> front = corners.AsSpan(own * offsets.Length, own);
        for (int copy = 0; copy < offsets.Length; copy++)
            for (int i = 0; i < own; i++)
            {
                UiVertex corner = front[i];
                corner.Position += offsets[copy];
                corner.Color = usesAlpha ? color with { W = color.W * corner.Color.W } : color;
                corners[copy * own + i] = corner;
            }
    }

    /// <summary>Makes room at once for this many corners that are about to come.</summary>
    public void Reserve(int more)
    {
        if (Count + more > corners.Length) Array.Resize(ref corners, Math.Max(Count + more, corners.Length * 2));
    }
}
