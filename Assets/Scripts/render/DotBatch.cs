namespace Tarnwel;

/// <summary>
/// Draws very many small coloured boxes in one go: swarms, pollen, drips. Their owner adds them again in each frame, between
/// <see cref="Begin"/> and <see cref="End"/>.
/// </summary>
public sealed class DotBatch
{
    readonly SceneObject go;
    readonly Mesh mesh;
    readonly MeshRenderer mr;
    Vector3[] vtx = [];
    Color32[] col = [];
    readonly int room;
    int used, cap;
    float minX, maxX, minY, maxY;

    /// <param name="inOrbit">Whether the boxes are seen from orbit too.</param>
    /// <param name="room">Number of boxes for which memory is reserved with the first one.</param>
    public DotBatch(SceneObject parent, string name, int order, string material = "Materials/SpriteUnlit", bool inOrbit = true,
        int room = 128)
    {
        this.room = room;
        go = new SceneObject(name, parent) { Position = Vector2.Zero };
        mesh = new Mesh { Name = name };
        var shared = Assets.Load<Material>(material);
        var mat = shared != null ? new Material(shared, name) { MainTexture = Texture.White } : null;
        mr = go.Add<MeshRenderer>();
        mr.Mesh = mesh;
        mr.Material = mat;
        mr.Order = order;
        mr.Enabled = false;
        OwnedAssets.Hold(go, mesh, mat);
        if (inOrbit) OrbitView.Add(go);
    }

    public void Begin()
    {
        used = 0;
        minX = minY = float.PositiveInfinity;
        maxX = maxY = float.NegativeInfinity;
    }

    public void Put(float x, float y, float w, float h, Color32 c)
    {
        if (used == cap) Grow();
        int v = 4 * used++;
        float right = x + w, top = y + h;
        vtx[v] = new(x, y, 0);
        vtx[v + 1] = new(x, top, 0);
        vtx[v + 2] = new(right, top, 0);
        vtx[v + 3] = new(right, y, 0);
        col[v] = col[v + 1] = col[v + 2] = col[v + 3] = c;
        minX = Math.Min(minX, Math.Min(x, right));
        maxX = Math.Max(maxX, Math.Max(x, right));
        minY = Math.Min(minY, Math.Min(y, top));
        maxY = Math.Max(maxY, Math.Max(y, top));
    }

    /// <summary>A box whose colour turns into another towards its top.</summary>
    public void Put(float x, float y, float w, float h, Color32 below, Color32 above)
    {
        Put(x, y, w, h, below);
        col[4 * used - 3] = col[4 * used - 2] = above;
    }

    public void End()
    {
        if (!mr.Lives()) return;
        mr.Enabled = used > 0;
        if (used == 0) return;
        mesh.SetPositions(vtx.AsSpan(0, 4 * used));
        mesh.SetColors(col.AsSpan(0, 4 * used));
        mesh.IndexCount = 6 * used;
        mesh.Bounds = Rect.Between(minX - 1, minY - 1, maxX + 1, maxY + 1);
    }

    public void Destroy() => go.Discard();

    /// <summary>Makes room for more boxes. The triangles don't change from frame to frame, so they are sent only here.</summary>
    void Grow()
    {
        cap = Math.Max(2 * cap, room);
        Array.Resize(ref vtx, 4 * cap);
        Array.Resize(ref col, 4 * cap);
        mesh.SetQuads(cap);
        // So the mesh makes room for all boxes too, instead of by and by.
        mesh.SetPositions(vtx);
        mesh.SetColors(col);
    }
}
