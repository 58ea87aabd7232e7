using System.Buffers;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// One list of a mesh, such as its positions or colours, here and on the graphics card. A shorter list keeps the memory of a longer one.
/// </summary>
internal sealed unsafe class MeshStream(BufferTargetARB target)
{
    byte[] data = [];
    uint buffer;

    /// <summary>Bytes of memory on the card, and bytes from its start that are up to date.</summary>
    int room, good;
    bool isSealed;

    /// <summary>How many elements were last set, and the bytes of each.</summary>
    public int Count { get; private set; }
    public int Size { get; private set; }

    /// <summary>Number of elements, including those left over from a longer list that was set before.</summary>
    public int Kept { get; private set; }

    public ReadOnlySpan<T> As<T>() where T : unmanaged => MemoryMarshal.Cast<byte, T>(data.AsSpan(0, Count * Size));

    public void Set<T>(ReadOnlySpan<T> values) where T : unmanaged => values.CopyTo(RoomFor<T>(values.Length));

    /// <summary>Returns room for count elements, which the caller fills.</summary>
    public Span<T> RoomFor<T>(int count) where T : unmanaged
    {
        if (Size != sizeof(T))
        {
            Clear();
            Size = sizeof(T);
        }
        int length = count * Size;
        if (data.Length < length) Grow(length);
        Count = count;
        Kept = Math.Max(Kept, Count);
        if (length > 0) good = 0;
        return MemoryMarshal.Cast<byte, T>(data.AsSpan(0, length));
    }

    /// <summary>
    /// Makes room for more. The memory is borrowed from a common pool, since meshes of short effects come and go.
    /// </summary>
    void Grow(int length)
    {
        byte[] larger = ArrayPool<byte>.Shared.Rent(Math.Max(length, data.Length * 2));
        data.CopyTo(larger, 0);
        GiveBack();
        data = larger;
    }

    void GiveBack()
    {
        if (data.Length > 0) ArrayPool<byte>.Shared.Return(data);
        data = [];
    }

    /// <summary>Binds the buffer, and sends the first elements if they have changed.</summary>
    public void Refresh(int elements)
    {
        if (buffer == 0) buffer = Gl.Api.GenBuffer();
        Gl.Api.BindBuffer(target, buffer);
        int wanted = Math.Min(elements, Kept) * Size;
        if (good >= wanted) return;
        // A new piece of memory spares waiting for draws that still read the old one.
        Gl.Api.BufferData(target, (nuint)(room = Math.Max(room, data.Length)), null, BufferUsageARB.DynamicDraw);
        fixed (byte* bytes = data) Gl.Api.BufferSubData(target, 0, (nuint)wanted, bytes);
        Counters.UploadedBytes += wanted;
        good = wanted;
        if (isSealed) GiveBack();
    }

    /// <summary>
    /// Declares that nothing changes until the list is cleared. Its memory here is then given back once the graphics card has a
    /// copy; without a graphics card, at once.
    /// </summary>
    public void Seal()
    {
        isSealed = true;
        if (!Gl.Ready) GiveBack();
    }

    public void Clear()
    {
        (Count, Kept, good) = (0, 0, 0);
        if (isSealed) GiveBack();
        isSealed = false;
    }

    public void Free()
    {
        if (buffer != 0 && Gl.Ready) Gl.Api.DeleteBuffer(buffer);
        (buffer, room) = (0, 0);
        GiveBack();
        Clear();
    }
}
