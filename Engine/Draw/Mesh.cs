using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>Triangles made in code and changed as often as one likes; buffers are kept between uploads.</summary>
public sealed unsafe class Mesh : Asset
{
    /// <summary>Numbers by which shaders know the colours and the first channel of texture coordinates.</summary>
    const int COLOR = 1, FIRST_CHANNEL = 2;

    /// <summary>Channels of texture coordinates that a mesh may have.</summary>
    const int CHANNELS = 5;

    readonly MeshStream positions = new(BufferTargetARB.ArrayBuffer), indices = new(BufferTargetARB.ElementArrayBuffer);

    /// <summary>
    /// Colours and texture coordinates, by the numbers that shaders know them by; null where the mesh has none.
    /// </summary>
    readonly MeshStream?[] others = new MeshStream?[FIRST_CHANNEL + CHANNELS];

    /// <summary>
    /// Bytes of an element in each of these lists, as the card was last told; 0 for a list that it doesn't read. Index 0 stands
    /// for the positions.
    /// </summary>
    readonly int[] described = new int[FIRST_CHANNEL + CHANNELS];

    /// <summary>OpenGL's number of the vertex array; 0 until the mesh is first drawn.</summary>
    uint array;

    public void SetPositions(ReadOnlySpan<Vector3> values) => positions.Set(values);

    /// <summary>
    /// Sets the colours of the first vertices; the others keep theirs from earlier calls. If some have none, as when a list
    /// shorter than the positions is set after Clear, the whole mesh is white.
    /// </summary>
    public void SetColors(ReadOnlySpan<Color32> values) => Other(COLOR).Set(values);
    public void SetColors(ReadOnlySpan<Vector4> values) => Other(COLOR).Set(values);

    /// <summary>Texture coordinates of one of five channels, 2 or 4 numbers each.</summary>
    public void SetUv(int channel, ReadOnlySpan<Vector2> values) => Other(Channel(channel)).Set(values);
    public void SetUv(int channel, ReadOnlySpan<Vector4> values) => Other(Channel(channel)).Set(values);

    public void SetIndices(ReadOnlySpan<ushort> values)
    {
        indices.Set(values);
        IndexCount = values.Length;
    }

    public void SetIndices(ReadOnlySpan<int> values)
    {
        indices.Set(values);
        IndexCount = values.Length;
    }

    /// <summary>Sets triangles for count rectangles. Each takes the next four positions, in the order around it.</summary>
    public void SetQuads(int count)
    {
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        var triangles = indices.RoomFor<int>(6 * count);
        for (int i = 0, first = 0; i < triangles.Length; first += 4)
            foreach (int corner in corners) triangles[i++] = first + corner;
        IndexCount = triangles.Length;
    }

    /// <summary>Number of indices that are drawn, from the first on. The others are kept, and can be drawn again.</summary>
    public int IndexCount { get; set => field = Math.Clamp(value, 0, indices.Count); }
    public int VertexCount => positions.Count;

    /// <summary>
    /// Rectangle in local units by which cameras decide whether the mesh is in view. New positions don't change it: set it, or call
    /// MeasureBounds.
    /// </summary>
    public Rect Bounds { get; set; }

    public void MeasureBounds()
    {
        if (VertexCount == 0)
        {
            Bounds = default;
            return;
        }
        Vector3 low = new(float.PositiveInfinity), high = -low;
        foreach (var p in positions.As<Vector3>()) (low, high) = (Vector3.Min(low, p), Vector3.Max(high, p));
        Bounds = Rect.Between(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Empties the mesh but keeps its memory.</summary>
    public void Clear()
    {
        positions.Clear();
        indices.Clear();
        foreach (var stream in others) stream?.Clear();
        IndexCount = 0;
    }

    /// <summary>
    /// Declares that the mesh won't change until it is cleared; nor may <see cref="IndexCount"/> grow. Once it has been drawn,
    /// the graphics card holds the only copy, and other meshes get its memory.
    /// </summary>
    public void Seal()
    {
        positions.Seal();
        indices.Seal();
        foreach (var stream in others) stream?.Seal();
    }

    /// <summary>A square from (0, 0) to (1, 1).</summary>
    public static Mesh UnitQuad { get; } = MakeUnitQuad();

    static Mesh MakeUnitQuad()
    {
        var quad = new Mesh { Name = "unit quad", Bounds = new(0, 0, 1, 1) };
        quad.SetPositions([new(0, 0, 0), new(1, 0, 0), new(1, 1, 0), new(0, 1, 0)]);
        quad.SetUv(0, [new Vector2(0, 0), new(1, 0), new(1, 1), new(0, 1)]);
        quad.SetQuads(1);
        return quad;
    }

    static int Channel(int channel) =>
        channel is >= 0 and < CHANNELS
            ? FIRST_CHANNEL + channel
            : throw new ArgumentOutOfRangeException(nameof(channel), "A mesh has channels 0 to 4.");

    MeshStream Other(int place) => others[place] ??= new(BufferTargetARB.ArrayBuffer);

    /// <summary>Draws with the program that is in use.</summary>
    internal void Draw()
    {
        if (IndexCount == 0 || VertexCount == 0) return;
        if (array == 0) array = Gl.Api.GenVertexArray();
        Gl.UseVertices(array);
        Refresh(0, positions);
        for (int i = COLOR; i < others.Length; i++) Refresh(i, others[i]);
        if (described[COLOR] == 0) Gl.Api.VertexAttrib4(COLOR, 1f, 1f, 1f, 1f);
        indices.Refresh(IndexCount);
        Gl.Api.DrawElements(PrimitiveType.Triangles, (uint)IndexCount,
            indices.Size == 2 ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt, null);
        Counters.Draws++;
        Counters.Vertices += VertexCount;
    }

    /// <summary>Sends a list to the graphics card if it has changed, and tells the card how to read it.</summary>
    void Refresh(int place, MeshStream? stream)
    {
        // A stream shorter than the positions would be read past its end.
        int size = stream is null || stream.Kept < VertexCount ? 0 : stream.Size;
        if (size != 0) stream!.Refresh(VertexCount);
        if (described[place] == size) return;
        described[place] = size;
        var gl = Gl.Api;
        if (size == 0) gl.DisableVertexAttribArray((uint)place);
        else gl.EnableVertexAttribArray((uint)place);
        // Elements of four bytes are colours, all others are floats.
        if (size == 4) gl.VertexAttribPointer((uint)place, 4, VertexAttribPointerType.UnsignedByte, normalized: true, 4, null);
        else if (size != 0)
            gl.VertexAttribPointer((uint)place, size / 4, VertexAttribPointerType.Float, normalized: false, (uint)size, null);
    }

    internal override void Destroy()
    {
        positions.Free();
        indices.Free();
        foreach (var stream in others) stream?.Free();
        Gl.DeleteVertices(array);
        array = 0;
        base.Destroy();
    }
}
