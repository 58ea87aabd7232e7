using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>A list of corners on the graphics card. Every four make one quad.</summary>
sealed unsafe class QuadBuffer
{
    /// <summary>The two triangles of a piece, by its corners.</summary>
    static ReadOnlySpan<uint> TRIANGLES => [0, 1, 2, 0, 2, 3];

    static uint indices;

    /// <summary>Number of quads that the shared list of corners reaches for.</summary>
    static int indexed;

    uint array, vertices;

    /// <summary>Number of corners that the buffer has room for.</summary>
    int room;

    public void Send(ReadOnlySpan<DrawnCorner> corners)
    {
        if (array == 0) Make();
        Gl.Vertices(array);
        Index(corners.Length / 4);
        GL gl = Gl.Api;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        if (corners.Length > room) room = Math.Max(corners.Length, room * 2);
        // New room each time: the card may still be drawing from the old.
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(room * sizeof(DrawnCorner)), null, BufferUsageARB.DynamicDraw);
        fixed (DrawnCorner* data = corners)
            gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, (nuint)(corners.Length * sizeof(DrawnCorner)), data);
        Counters.UploadedBytes += corners.Length * sizeof(DrawnCorner);
    }

    public void Draw(int first, int count)
    {
        Gl.Vertices(array);
        Gl.Api.DrawElements(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedInt, (void*)(first / 4 * 6 * sizeof(uint)));
        Counters.Draws++;
        Counters.Vertices += count;
    }

    public void Free()
    {
        if (array == 0 || !Gl.Ready) return;
        Gl.DeleteVertices(array);
        Gl.Api.DeleteBuffer(vertices);
        (array, vertices, room) = (0, 0, 0);
    }

    void Make()
    {
        GL gl = Gl.Api;
        array = gl.GenVertexArray();
        vertices = gl.GenBuffer();
        if (indices == 0) indices = gl.GenBuffer();
        Gl.Vertices(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        Attribute(0, 2, 0);
        Attribute(1, 4, 2);
        Attribute(2, 4, 6);

        void Attribute(uint at, int floats, int after)
        {
            gl.EnableVertexAttribArray(at);
            gl.VertexAttribPointer(at, floats, VertexAttribPointerType.Float, false, (uint)sizeof(DrawnCorner), (void*)(after * sizeof(float)));
        }
    }

    /// <summary>
    /// All buffers share one list of corners: 0 1 2, 0 2 3, 4 5 6, … It is sent part by part, which needs no memory here.
    /// </summary>
    static void Index(int pieces)
    {
        const int PART = 256;
        if (pieces <= indexed) return;
        indexed = (Math.Max(pieces, Math.Max(1024, indexed * 2)) + PART - 1) / PART * PART;
        uint* part = stackalloc uint[PART * 6];
        const int BYTES = PART * 6 * sizeof(uint);
        Gl.Api.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(indexed / PART * BYTES), null, BufferUsageARB.StaticDraw);
        for (int first = 0; first < indexed; first += PART)
        {
            for (int i = 0; i < PART * 6; i++) part[i] = (uint)(first + i / 6) * 4 + TRIANGLES[i % 6];
            Gl.Api.BufferSubData(BufferTargetARB.ElementArrayBuffer, first / PART * BYTES, BYTES, part);
        }
    }
}
