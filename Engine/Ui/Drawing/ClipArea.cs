using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// A convex part of the screen outside which nothing is shown. Mostly an upright rectangle; a turned mask gives a polygon,
/// whose corners lie in <see cref="ClipAreas"/>, counter-clockwise.
/// </summary>
record struct ClipArea(Rect Bounds, int First, int Count)
{
    public readonly bool Upright => Count == 0;
}

/// <summary>All clip areas of one canvas.</summary>
sealed class ClipAreas
{
    /// <summary>Maximum number of corners of an area. Turned areas within each other have more than four.</summary>
    public const int MOST_CORNERS = 64;

    readonly List<ClipArea> areas = [];
    readonly List<Vector2> corners = [];

    public ClipArea this[int index] => areas[index];

    public void Clear()
    {
        areas.Clear();
        corners.Clear();
    }

    /// <summary>
    /// Adds the area between four corners, cut down to the part within an earlier area unless that is −1. Returns its index.
    /// </summary>
    public int Add(int within, ReadOnlySpan<Vector2> four)
    {
        if (IsUpright(four) && (within < 0 || areas[within].Upright))
        {
            Rect bounds = BoundsOf(four);
            areas.Add(new(within < 0 ? bounds : Common(bounds, areas[within].Bounds), First: 0, Count: 0));
            return areas.Count - 1;
        }
        Span<UiVertex> shape = stackalloc UiVertex[MOST_CORNERS];
        int count = four.Length;
        for (int i = 0; i < count; i++) shape[i].Position = four[i];
        if (TurnsRight(four)) shape[..count].Reverse();
        if (within >= 0) count = Cut(shape, count, within);
        int first = corners.Count;
        foreach (ref readonly UiVertex corner in shape[..count]) corners.Add(corner.Position);
        areas.Add(count == 0 ? default : new(BoundsOf(CollectionsMarshal.AsSpan(corners)[first..]), first, count));
        return areas.Count - 1;
    }

    /// <summary>Cuts a convex shape down to the part within an area. It can gain a corner for each of the area's sides.</summary>
    /// <param name="shape">The corners, with room for more.</param>
    /// <param name="count">Number of corners in use.</param>
    /// <returns>Number of corners after the cut.</returns>
    public int Cut(Span<UiVertex> shape, int count, int index)
    {
        // An empty area has no sides that could cut anything.
        if (areas[index].Bounds is { W: <= 0 } or { H: <= 0 }) return 0;
        Span<Vector2> area = stackalloc Vector2[MOST_CORNERS];
        Span<UiVertex> cut = stackalloc UiVertex[shape.Length];
        int sides = CornersOf(index, area);
        for (int i = 0; i < sides && count > 0; i++)
        {
            count = CutBySide(shape[..count], area[i], area[(i + 1) % sides], cut);
            cut[..count].CopyTo(shape);
        }
        return count;
    }

    int CornersOf(int index, Span<Vector2> into)
    {
        ClipArea area = areas[index];
        if (!area.Upright)
        {
            for (int i = 0; i < area.Count; i++) into[i] = corners[area.First + i];
            return area.Count;
        }
        Rect r = area.Bounds;
        (into[0], into[1], into[2], into[3]) = (r.Min, new(r.Right, r.Y), r.Max, new(r.X, r.Top));
        return 4;
    }

    public bool Contains(int index, Vector2 point)
    {
        ClipArea area = areas[index];
        if (!area.Bounds.Contains(point)) return false;
        for (int i = 0; i < area.Count; i++)
            if (Contour.SideOf(corners[area.First + i], corners[area.First + (i + 1) % area.Count], point) < 0) return false;
        return true;
    }

    /// <summary>Keeps what lies to the left of the line from a to b; returns the number of corners left.</summary>
    static int CutBySide(ReadOnlySpan<UiVertex> shape, Vector2 a, Vector2 b, Span<UiVertex> into)
    {
        int count = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            ref readonly UiVertex from = ref shape[i], to = ref shape[(i + 1) % shape.Length];
            float start = Contour.SideOf(a, b, from.Position), end = Contour.SideOf(a, b, to.Position);
            if (start >= 0 && count < into.Length) into[count++] = from;
            if (start >= 0 != end >= 0 && count < into.Length) into[count++] = UiVertex.Lerp(from, to, start / (start - end));
        }
        return count;
    }

    static bool TurnsRight(ReadOnlySpan<Vector2> shape) => Contour.SideOf(shape[0], shape[1], shape[2]) < 0;

    static bool IsUpright(ReadOnlySpan<Vector2> c) =>
        c[0].X == c[1].X && c[1].Y == c[2].Y && c[2].X == c[3].X && c[3].Y == c[0].Y
        || c[0].Y == c[1].Y && c[1].X == c[2].X && c[2].Y == c[3].Y && c[3].X == c[0].X;

    public static Rect BoundsOf(ReadOnlySpan<Vector2> points)
    {
        Vector2 low = points[0], high = points[0];
        foreach (Vector2 p in points) (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>The part that two rectangles share.</summary>
    public static Rect Common(Rect a, Rect b)
    {
        float left = Math.Max(a.X, b.X), bottom = Math.Max(a.Y, b.Y);
        float right = Math.Min(a.Right, b.Right), top = Math.Min(a.Top, b.Top);
        return new(left, bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }
}
