using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>A list of corners on the graphics card. Every four make one quad.</summary>
sealed unsafe class QuadBuffer
{
    /// <summary>The two triangles of a quad, as indices of its four corners.</summary>
    static ReadOnlySpan<uint> TRIANGLES => [0, 1, 2, 0, 2, 3];

    /// <summary>Handle of the index list that all buffers share: 0 1 2, 0 2 3, 4 5 6, …; 0 before it is made.</summary>
    static uint indices;

    /// <summary>Number of quads that <see cref="indices"/> is long enough for.</summary>
    static int indexed;

    /// <summary>Handles of the vertex array and of the buffer that holds the corners; 0 before they are made.</summary>
    uint array, vertices;

    /// <summary>Number of corners that the buffer has room for.</summary>
    int room;

    public void Send(ReadOnlySpan<DrawnCorner> corners)
    {
        if (array == 0) Make();
        Gl.UseVertices(array);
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

    /// <summary>Draws some of the quads.</summary>
    /// <param name="first">Index of their first corner.</param>
    /// <param name="count">Number of their corners.</param>
    public void Draw(int first, int count)
    {
        // Four corners make two triangles, which take six indices.
        int firstIndex = first / 4 * 6, indexCount = count / 4 * 6;
        Gl.UseVertices(array);
        Gl.Api.DrawElements(
            PrimitiveType.Triangles, (uint)indexCount, DrawElementsType.UnsignedInt, (void*)(firstIndex * sizeof(uint)));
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
        Gl.UseVertices(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);

        // The fields of DrawnCorner: position, colour, and texture coordinates with layer and smoothness.
        Attribute(0, floats: 2, before: 0);
        Attribute(1, floats: 4, before: 2);
        Attribute(2, floats: 4, before: 6);

        void Attribute(uint at, int floats, int before)
        {
            uint step = (uint)sizeof(DrawnCorner);
            gl.EnableVertexAttribArray(at);
            gl.VertexAttribPointer(
                at, floats, VertexAttribPointerType.Float, normalized: false, step, (void*)(before * sizeof(float)));
        }
    }

    /// <summary>
    /// Makes the shared index list long enough. It is sent part by part, without a copy of the whole. A vertex array must be
    /// bound: the card finds the list only through that.
    /// </summary>
    /// <param name="quads">Number of quads that are to be drawn.</param>
    static void Index(int quads)
    {
        const int PART = 256;
        if (quads <= indexed) return;
        indexed = (Math.Max(quads, Math.Max(1024, indexed * 2)) + PART - 1) / PART * PART;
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
