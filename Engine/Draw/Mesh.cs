namespace Tarnwel.Engine;

/// <summary>Triangles made in code and changed as often as one likes; buffers are kept between uploads.</summary>
public sealed class Mesh : Asset
{
    public void SetPositions(ReadOnlySpan<Vector3> positions) { }
    public void SetColors(ReadOnlySpan<Color32> colors) { }
    public void SetColors(ReadOnlySpan<Vector4> colors) { }

    /// <summary>Texture coordinates of one of five channels, 2 or 4 numbers each.</summary>
    public void SetUv(int channel, ReadOnlySpan<Vector2> uv) { }
    public void SetUv(int channel, ReadOnlySpan<Vector4> uv) { }

    public void SetIndices(ReadOnlySpan<ushort> indices) { }
    public void SetIndices(ReadOnlySpan<int> indices) { }

    /// <summary>How many of the indices are drawn.</summary>
    public int IndexCount { get; set; }
    public int VertexCount => 0;

    /// <summary>In local units; all that decides whether it is seen.</summary>
    public Rect Bounds { get; set; }
    public void MeasureBounds() { }
    public void Clear() { }

    /// <summary>0..1 in both directions.</summary>
    public static Mesh UnitQuad { get; } = new();
}
