using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>Corners on their way to the graphics card, four to a piece.</summary>
sealed class Corners
{
    /// <summary>Has room for a busy night from the start, so that it seldom grows while someone plays.</summary>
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

    /// <summary>Copies a piece from another list.</summary>
    public ref readonly DrawnCorner Copy(Corners from, int at)
    {
        var four = Next();
        from.all.AsSpan(at, 4).CopyTo(four);
        return ref four[0];
    }
}
