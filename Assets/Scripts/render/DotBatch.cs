namespace Tarnwel;

/// <summary>
/// Draws very many small coloured boxes in one go, such as snow, pollen or sparks. Their owner adds them again in each frame,
/// between <see cref="Begin"/> and <see cref="End"/>.
/// </summary>
public sealed class DotBatch
{
    readonly SceneObject holder;
    readonly Mesh mesh;
    readonly MeshRenderer renderer;
    Vector3[] corners = [];
    Color32[] colors = [];
    readonly int firstCapacity;

    /// <summary>Number of boxes in this frame, and number that there is room for.</summary>
    int used, capacity;

    /// <summary>Edges of the rectangle around all boxes.</summary>
    float minX, maxX, minY, maxY;

    /// <param name="inOrbit">Whether the boxes are seen from orbit too.</param>
    /// <param name="room">Number of boxes for which memory is reserved with the first one.</param>
    public DotBatch(SceneObject parent, string name, int order, string material = "Materials/SpriteUnlit", bool inOrbit = true,
        int room = 128)
    {
        firstCapacity = room;
        holder = new SceneObject(name, parent) { Position = Vector2.Zero };
        mesh = new Mesh { Name = name };
        var shared = Assets.Load<Material>(material);
        var mat = shared != null ? new Material(shared, name) { MainTexture = Texture.White } : null;
        renderer = holder.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.Material = mat;
        renderer.Order = order;
        renderer.Enabled = false;
        OwnedAssets.Hold(holder, mesh, mat);
        if (inOrbit) OrbitView.Add(holder);
    }

    public void Begin()
    {
        used = 0;
        minX = minY = float.PositiveInfinity;
        maxX = maxY = float.NegativeInfinity;
    }

    /// <summary>Adds a box whose lower left corner is at x, y.</summary>
    public void Put(float x, float y, float w, float h, Color32 c)
    {
        if (used == capacity) Grow();
        int corner = 4 * used++;
        float right = x + w, top = y + h;
        corners[corner] = new(x, y, 0);
        corners[corner + 1] = new(x, top, 0);
        corners[corner + 2] = new(right, top, 0);
        corners[corner + 3] = new(right, y, 0);
        colors[corner] = colors[corner + 1] = colors[corner + 2] = colors[corner + 3] = c;
        minX = Math.Min(minX, Math.Min(x, right));
        maxX = Math.Max(maxX, Math.Max(x, right));
        minY = Math.Min(minY, Math.Min(y, top));
        maxY = Math.Max(maxY, Math.Max(y, top));
    }

    /// <summary>A box whose colour turns into another towards its top.</summary>
    public void Put(float x, float y, float w, float h, Color32 below, Color32 above)
    {
        Put(x, y, w, h, below);
        colors[4 * used - 3] = colors[4 * used - 2] = above;
    }

    public void End()
    {
        if (!renderer.Lives()) return;
        renderer.Enabled = used > 0;
        if (used == 0) return;
        mesh.SetPositions(corners.AsSpan(0, 4 * used));
        mesh.SetColors(colors.AsSpan(0, 4 * used));
        mesh.IndexCount = 6 * used;
        mesh.Bounds = Rect.Between(minX - 1, minY - 1, maxX + 1, maxY + 1);
    }

    /// <summary>Reserves the first memory now, and not with the first box.</summary>
    public void Reserve()
    {
        if (capacity == 0) Grow();
    }

    public void Destroy() => holder.Discard();

    /// <summary>Makes room for more boxes. The triangles don't change from frame to frame, so they are sent only here.</summary>
    void Grow()
    {
        capacity = Math.Max(2 * capacity, firstCapacity);
        Array.Resize(ref corners, 4 * capacity);
        Array.Resize(ref colors, 4 * capacity);
        mesh.SetQuads(capacity);
        // This way the mesh makes room for all boxes at once, instead of little by little.
        mesh.SetPositions(corners);
        mesh.SetColors(colors);
    }
}
