using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>One kind of numbers of a mesh's vertices, here and on the graphics card. It grows and never shrinks.</summary>
internal sealed unsafe class MeshStream(BufferTargetARB target)
{
    byte[] data = [];
    uint buffer;

    /// <summary>In bytes: the memory on the card, how much of it holds good numbers, and what changed here since.</summary>
    int room, good, staleFrom = int.MaxValue, staleTo;

    /// <summary>How many elements were last set, and the bytes of each.</summary>
    public int Count { get; private set; }
    public int Size { get; private set; }

    /// <summary>How many there are when those left from before are counted too.</summary>
    public int Kept { get; private set; }

    public ReadOnlySpan<T> As<T>() where T : unmanaged => MemoryMarshal.Cast<byte, T>(data.AsSpan(0, Count * Size));

    public void Set<T>(ReadOnlySpan<T> values, int at) where T : unmanaged
    {
        if (Size != sizeof(T))
        {
            Clear();
            Size = sizeof(T);
        }
        int from = at * Size, to = from + values.Length * Size;
        if (data.Length < to) Grow(to);
        MemoryMarshal.AsBytes(values).CopyTo(data.AsSpan(from));
        Count = at == 0 ? values.Length : Math.Max(Count, at + values.Length);
        Kept = Math.Max(Kept, Count);
        if (to > from) (staleFrom, staleTo) = (Math.Min(staleFrom, from), Math.Max(staleTo, to));
    }

    /// <summary>Meshes of short effects come and go, so the memory is lent.</summary>
    void Grow(int to)
    {
        byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(to, data.Length * 2));
        data.CopyTo(larger, 0);
        GiveBack();
        data = larger;
    }

    void GiveBack()
    {
        if (data.Length > 0) ArrayPool<byte>.Shared.Return(data);
        data = [];
    }

    /// <summary>Binds the buffer and sends what changed of the first elements.</summary>
    public void Refresh(int elements)
    {
        if (buffer == 0) buffer = Gl.Api.GenBuffer();
        Gl.Api.BindBuffer(target, buffer);
        int wanted = Math.Min(elements, Kept) * Size;
        if (room < wanted || staleFrom == 0)
        {
            // A new piece of memory spares waiting for draws that still read the old one.
            Gl.Api.BufferData(target, (nuint)(room = Math.Max(room, data.Length)), null, BufferUsageARB.DynamicDraw);
            Send(0, wanted);
        }
        else if (staleTo > 0 || good < wanted) Send(Math.Min(staleFrom, good), wanted);
    }

    void Send(int from, int to)
    {
        (good, staleFrom, staleTo) = (to, int.MaxValue, 0);
        if (to <= from) return;
        fixed (byte* bytes = data) Gl.Api.BufferSubData(target, from, (nuint)(to - from), bytes + from);
        Counters.UploadedBytes += to - from;
    }

    public void Clear() => (Count, Kept, good, staleFrom, staleTo) = (0, 0, 0, int.MaxValue, 0);

    public void Free()
    {
        if (buffer != 0 && Gl.Ready) Gl.Api.DeleteBuffer(buffer);
        (buffer, room) = (0, 0);
        GiveBack();
        Clear();
    }
}
