namespace Tarnwel;

/// <summary>
/// A mesh of rectangles that is filled again each frame. Each rectangle brings eight numbers for its material, which finds
/// them in channel0 and channel1.
/// </summary>
public sealed class QuadMesh
{
    /// <summary>Number of rectangles that there is room for at first.</summary>
    const int FIRST = 64;

    readonly Mesh mesh;
    Vector3[] corners = [];
    Vector4[] firsts = [], seconds = [];

    /// <summary>Number of corners that are in use.</summary>
    int used;

    public QuadMesh(SceneObject owner, string name) => OwnedAssets.Hold(owner, mesh = new() { Name = name });

    public void Begin() => used = 0;

    public void Add(RectInt r, Vector4 first, Vector4 second = default)
    {
        if (used == corners.Length) Grow();
        corners[used] = new(r.X, r.Y, 0);
        corners[used + 1] = new(r.Right, r.Y, 0);
        corners[used + 2] = new(r.Right, r.Top, 0);
        corners[used + 3] = new(r.X, r.Top, 0);
        for (int end = used + 4; used < end; used++) (firsts[used], seconds[used]) = (first, second);
    }

    public Mesh End()
    {
        mesh.SetPositions(corners.AsSpan(0, used));
        mesh.SetUv(0, firsts.AsSpan(0, used));
        mesh.SetUv(1, seconds.AsSpan(0, used));
        mesh.IndexCount = used / 4 * 6;
        return mesh;
    }

    void Grow()
    {
        int had = corners.Length / 4, quads = Math.Max(2 * had, FIRST);
        Array.Resize(ref corners, 4 * quads);
        Array.Resize(ref firsts, 4 * quads);
        Array.Resize(ref seconds, 4 * quads);
        mesh.SetQuads(quads);
    }
}
