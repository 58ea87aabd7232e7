using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>Corners on their way to the graphics card, four to a piece.</summary>
sealed class Corners
{
    /// <summary>Large enough from the start for a crowded scene, so that it seldom grows while someone plays.</summary>
    DrawnCorner[] all = new DrawnCorner[16384];

    public int Count { get; private set; }
    public ReadOnlySpan<DrawnCorner> All => all.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Adds a piece and returns its corners, which the caller must fill.</summary>
    public Span<DrawnCorner> Next()
    {
        if (Count + 4 > all.Length) Array.Resize(ref all, all.Length * 2);
        Count += 4;
        return all.AsSpan(Count - 4, 4);
    }

    /// <summary>Removes the last corners again.</summary>
    public void Drop(int count) => Count -= count;

    /// <summary>Whether two stretches of corners, which begin at these indexes, are equal.</summary>
    public bool Same(int first, int second, int count) =>
        MemoryMarshal.AsBytes(all.AsSpan(first, count)).SequenceEqual(MemoryMarshal.AsBytes(all.AsSpan(second, count)));

    /// <summary>
    /// Adds the part of a piece that lies within a box. The piece must not be turned; the places of both are relative to the eye.
    /// </summary>
    public void AddPart(ReadOnlySpan<DrawnCorner> piece, in WorldBox part)
    {
        // The first corner lies opposite the third.
        DrawnCorner a = piece[0], b = piece[2];
        Vector2 low = Vector2.Min(a.Position, b.Position), high = Vector2.Max(a.Position, b.Position);
        Vector2 from = Vector2.Max(low, new((float)part.Left, (float)part.Bottom));
        Vector2 to = Vector2.Min(high, new((float)part.Right, (float)part.Top));
        if (from.X >= to.X || from.Y >= to.Y) return;
        var step = (b.Uv - a.Uv) / (b.Position - a.Position);
        var four = Next();
        for (int i = 0; i < 4; i++)
        {
            four[i] = a;
            var at = four[i].Position = new(i is 0 or 3 ? from.X : to.X, i < 2 ? from.Y : to.Y);
            four[i].Uv = a.Uv + (at - a.Position) * step;
        }
    }

    /// <summary>Copies a piece from another list; returns its first corner.</summary>
    public ref readonly DrawnCorner Copy(Corners from, int first)
    {
        var four = Next();
        from.all.AsSpan(first, 4).CopyTo(four);
        return ref four[0];
    }
}
