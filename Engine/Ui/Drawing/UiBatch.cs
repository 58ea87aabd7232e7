using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>
/// A corner as the graphics card gets it. The layer is that of the shared pages; smooth is 1 where texels blend.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
struct DrawnCorner
{
    public Vector2 Position;
    public Vector4 Color;
    public Vector2 Uv;
    public float Layer, Smooth;
}

/// <summary>Pieces that go to the graphics card in one call.</summary>
/// <param name="Own">the texture, unless it is drawn from the shared pages</param>
/// <param name="MaskDepth">how many shape masks cut it</param>
/// <param name="First">index of its first corner in the batch</param>
/// <param name="Count">number of its corners, four to a piece</param>
record struct UiRun(Material Material, Texture? Own, int MaskDepth, MaskStep Step, int First, int Count);

/// <summary>
/// The corners of a canvas, four to a piece, on the screen and cut by its clip areas. Filled when something has changed;
/// otherwise only drawn again.
/// </summary>
sealed class UiBatch
{
    /// <summary>Corners that a piece can have after it was cut: its own four, and one for each side of the clip area.</summary>
    const int MOST_CORNERS = 4 + ClipAreas.MOST_CORNERS;

    static readonly Material plain = new("Interface", Shader.Plain);

    readonly List<UiRun> runs = [];

    /// <summary>The textures that are shown, with the places on the shared pages that the corners were made for.</summary>
    readonly Dictionary<Texture, PagePlace> textures = [];

    /// <summary>The sprites and textures that are shown.</summary>
    readonly List<Destroyable> sources = [];
    readonly QuadBuffer buffer = new();
    DrawnCorner[] corners = new DrawnCorner[256];
    int count;

    /// <summary>Whether the graphics card has the corners as they are now.</summary>
    bool sent;

    public ReadOnlySpan<DrawnCorner> Corners => corners.AsSpan(0, count);

    /// <summary>True if something shown was destroyed, or its texture moved on the shared pages, onto them or away.</summary>
    public bool Outdated
    {
        get
        {
            foreach (Destroyable source in sources)
                if (source.gone) return true;
            foreach (var (texture, place) in textures)
                if (texture.gone || PlaceOf(texture) != place) return true;
            return false;
        }
    }

    /// <summary>A texture's place on the shared pages, where it is put if need be; the default if it can't lie there.</summary>
    static PagePlace PlaceOf(Texture texture) => Gl.Ready && texture.OnPages(out PagePlace place) ? place : default;

    public void Clear()
    {
        runs.Clear();
        textures.Clear();
        sources.Clear();
        count = 0;
        sent = false;
    }

    public void Fill(UiPlan plan)
    {
        Clear();
        foreach (ref readonly PlacedGraphic at in plan.Graphics)
        {
            if (at.Step == MaskStep.End && DropEmptyMask(at.MaskDepth)) continue;
            Graphic g = at.Graphic;
            if (g.Source is { gone: false } source) sources.Add(source);
            Color tint = Maths.ToLinear(g.Tint);
            var color = new Vector4(tint.R, tint.G, tint.B, tint.A * at.Alpha);
            bool shownMask = at.Step == MaskStep.Begin && g.Object.Get<ShapeMask>() is { ShowGraphic: true };
            bool seen = at.Step == MaskStep.None || shownMask;
            if (seen && color.W > 0)
                Add(g.Shape, at.ToScreen, color, g.Material.Alive(), plan.Clips, at.Clip, at.MaskDepth);
            if (at.Step != MaskStep.None)
                Add(g.Shape, at.ToScreen, Vector4.One, material: null, plan.Clips, at.Clip, at.MaskDepth, at.Step);
        }
    }

    /// <summary>
    /// Removes the last mask if nothing was drawn inside it, and returns whether it did so. Masks may be as large as the screen.
    /// </summary>
    bool DropEmptyMask(int depth)
    {
        if (runs is not [.., { Step: MaskStep.Begin } last] || last.MaskDepth != depth) return false;
        count = last.First;
        runs.RemoveAt(runs.Count - 1);
        return true;
    }

    /// <param name="color">a factor on the shape's own colours</param>
    /// <param name="clip">index of the clip area; −1 for none</param>
    public void Add(
        UiShape shape, in Matrix3x2 toScreen, Vector4 color, Material? material,
        ClipAreas? clips = null, int clip = -1, int maskDepth = 0, MaskStep step = MaskStep.None)
    {
        if (shape.Count == 0 || !shape.Texture.Lives()) return;
        material ??= plain;
        PictureSpot spot = Locate(shape.Texture, material);
        BeginRun(material, spot.Shared ? null : shape.Texture, maskDepth, step);
        int before = count;
        Span<UiVertex> piece = stackalloc UiVertex[4];
        Span<UiVertex> from = shape.Corners;
        for (int i = 0; i < from.Length; i += 4)
        {
            for (int c = 0; c < 4; c++)
            {
                piece[c] = from[i + c];
                piece[c].Position = Vector2.Transform(piece[c].Position, toScreen);
                piece[c].Color *= color;
            }
            if (material == plain && step == MaskStep.None && IsClear(piece)) continue;
            if (clip < 0) Put(piece, spot);
            else PutClipped(piece, clips!, clip, spot);
        }
        CollectionsMarshal.AsSpan(runs)[^1].Count += count - before;
        if (runs[^1].Count == 0) runs.RemoveAt(runs.Count - 1);
    }

    /// <summary>Whether a piece is fully transparent: many rectangles are only there to catch the pointer.</summary>
    static bool IsClear(ReadOnlySpan<UiVertex> piece) =>
        piece[0].Color.W <= 0 && piece[1].Color.W <= 0 && piece[2].Color.W <= 0 && piece[3].Color.W <= 0;

    public void Draw()
    {
        if (count == 0) return;
        if (!sent) buffer.Send(Corners);
        sent = true;
        foreach (ref readonly UiRun run in CollectionsMarshal.AsSpan(runs))
        {
            UiStencil.Set(run.MaskDepth, run.Step);
            PictureFrom from = run.Own == null ? PictureFrom.SmoothPages : PictureFrom.Texture;
            Material material = run.Step == MaskStep.None ? run.Material : UiStencil.MaskMaterial;
            material.Use(pass: 0, from, run.Own).PutAt(Matrix4x4.Identity);
            buffer.Draw(run.First, run.Count);
        }
        UiStencil.Off();
    }

    public void Free() => buffer.Free();

    /// <summary>Where a texture lies on its shared page, as shares of the page; or, when not shared, the whole texture.</summary>
    readonly record struct PictureSpot(bool Shared, Vector2 Start, Vector2 Size, float Layer, float Smooth);

    PictureSpot Locate(Texture texture, Material material)
    {
        PagePlace place = default;
        bool onPages = Gl.Ready && texture.OnPages(out place);
        // The first place counts: a font's texture may leave the pages while texts with new letters are filled in.
        textures.TryAdd(texture, place);
        if (!onPages || !material.TakesPages) return new(Shared: false, Start: default, Vector2.One, Layer: 0, Smooth: 0);
        var start = new Vector2(place.X, place.Y) / Pages.SIZE;
        var size = new Vector2(texture.Width, texture.Height) / Pages.SIZE;
        return new(Shared: true, start, size, place.Layer, texture.Filter == Filtering.Point ? 0 : 1);
    }

    void BeginRun(Material material, Texture? own, int maskDepth, MaskStep step)
    {
        if (runs.Count > 0)
        {
            UiRun last = runs[^1];
            if (last.Material == material && last.Own == own && last.MaskDepth == maskDepth && last.Step == step) return;
        }
        runs.Add(new(material, own, maskDepth, step, count, Count: 0));
    }

    void Put(ReadOnlySpan<UiVertex> four, in PictureSpot spot)
    {
        if (count + 4 > corners.Length) Array.Resize(ref corners, corners.Length * 2);
        foreach (ref readonly UiVertex corner in four)
            corners[count++] = new()
            {
                Position = corner.Position,
                Color = corner.Color,
                Uv = spot.Start + corner.Uv * spot.Size,
                Layer = spot.Layer,
                Smooth = spot.Smooth,
            };
    }

    void PutClipped(ReadOnlySpan<UiVertex> piece, ClipAreas clips, int clip, in PictureSpot spot)
    {
        ClipArea area = clips[clip];
        Vector2 low = piece[0].Position, high = low;
        foreach (ref readonly UiVertex c in piece) (low, high) = (Vector2.Min(low, c.Position), Vector2.Max(high, c.Position));
        Rect bounds = area.Bounds;
        if (high.X <= bounds.X || high.Y <= bounds.Y || low.X >= bounds.Right || low.Y >= bounds.Top) return;
        if (area.Upright && low.X >= bounds.X && low.Y >= bounds.Y && high.X <= bounds.Right && high.Y <= bounds.Top)
        {
            Put(piece, spot);
            return;
        }
        Span<UiVertex> shape = stackalloc UiVertex[MOST_CORNERS];
        piece.CopyTo(shape);
        int left = clips.Cut(shape, piece.Length, clip);

        // The rest of the shape is drawn as a fan: pieces of four corners that all share the first corner.
        Span<UiVertex> four = stackalloc UiVertex[4];
        for (int i = 1; i + 1 < left; i += 2)
        {
            (four[0], four[1], four[2], four[3]) = (shape[0], shape[i], shape[i + 1], shape[Math.Min(i + 2, left - 1)]);
            Put(four, spot);
        }
    }
}
