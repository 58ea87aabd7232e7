using System.Runtime.InteropServices;

namespace Tarnwel.Engine;

/// <summary>Shape masks draw themselves into the stencil before what they cut, and out of it afterwards.</summary>
enum MaskStep : byte { None, Begin, End }

/// <summary>A graphic with all that its place in the tree decides: where it lies, what cuts it, how much it has faded.</summary>
struct PlacedGraphic
{
    public Graphic Graphic;
    public Matrix3x2 ToScreen;

    /// <summary>The upright rectangle around the graphic, in screen pixels.</summary>
    public Rect Bounds;

    /// <summary>Opacity that the groups above leave to the graphic, 0 to 1. The graphic's colour has its own besides.</summary>
    public float Alpha;

    /// <summary>Index of the clip area within the canvas; −1 for none.</summary>
    public int Clip;

    /// <summary>Index within the plan of the nearest shape mask around it; −1 for none.</summary>
    public int Mask;

    /// <summary>Number of shape masks that cut the graphic.</summary>
    public int MaskDepth;
    public MaskStep Step;

    /// <summary>Whether the groups above let the pointer hit the graphic.</summary>
    public bool Catches;
}

/// <summary>
/// All graphics of one canvas, back to front. The list is rebuilt only when something moved, came or went, or when a group or a
/// mask changed; otherwise neither drawing nor the pointer looks at the tree.
/// </summary>
sealed class UiPlan
{
    /// <summary>How often in a row a batch is filled in, at most, while fonts rebuild or move their textures.</summary>
    const int MOST_TRIES = 3;

    /// <summary>What the objects above a graphic decide for it; the members are those of <see cref="PlacedGraphic"/>.</summary>
    record struct Above(float Alpha, bool Catches, int Clip, int Mask, int MaskDepth);

    readonly List<PlacedGraphic> graphics = [];
    readonly ClipAreas clips = new();
    bool snaps;

    /// <summary>True if something looks different since the last drawing.</summary>
    public bool Changed = true;

    public ClipAreas Clips => clips;
    public ReadOnlySpan<PlacedGraphic> Graphics => CollectionsMarshal.AsSpan(graphics);

    /// <summary>What the graphics card needs; made on the first drawing.</summary>
    public UiBatch? Batch { get; private set; }

    /// <summary>The batch, filled in again if something looks different.</summary>
    public UiBatch FreshBatch()
    {
        Batch ??= new();

        // New letters can make a font rebuild or move its texture, and so outdate what was just filled in.
        for (int tries = 0; (Changed || Batch.Outdated) && tries < MOST_TRIES; tries++)
        {
            Changed = false;
            Batch.Fill(this);
        }
        return Batch;
    }

    public void Free()
    {
        Batch?.Free();
        Batch = null;
    }

    public void Make(UiObject root)
    {
        Changed = true;
        graphics.Clear();
        clips.Clear();
        if (!root.ActiveInTree) return;
        snaps = root.canvas!.PixelPerfect;
        var above = new Above(Alpha: 1, Catches: true, Clip: -1, Mask: -1, MaskDepth: 0);
        for (SceneObject? o = root.Parent; o != null; o = o.Parent) Fade(o, ref above);
        Visit(root, above);
    }

    void Visit(SceneObject o, Above above)
    {
        if (!o.Active) return;
        Fade(o, ref above);
        int clip = -1, mask = -1;
        Span<Vector2> corners = stackalloc Vector2[4];
        foreach (Component c in o.components)
        {
            if (!c.Enabled) continue;
            if (c is Graphic g) Add(g, above);
            else if (c is ClipMask clipMask) clip = clips.Add(above.Clip, clipMask.Corners(corners));
        }
        if (o.Get<ShapeMask>() is { Enabled: true } && graphics.Count > 0 && graphics[^1].Graphic.Object == o) mask = BeginMask();

        Above below = above;
        if (clip >= 0) below.Clip = clip;
        if (mask >= 0) below = below with { Mask = mask, MaskDepth = above.MaskDepth + 1 };
        foreach (SceneObject child in o.Children)
            if (child is not UiObject { canvas: { } inner } || inner.Enabled && !inner.DrawnApart) Visit(child, below);
        if (mask >= 0) graphics.Add(graphics[mask] with { Step = MaskStep.End });
    }

    static void Fade(SceneObject o, ref Above above)
    {
        if (o.Get<UiGroup>() is not { Enabled: true } group) return;
        above.Alpha *= group.Alpha;
        above.Catches &= group.CatchesPointer;
    }

    void Add(Graphic g, in Above above)
    {
        ref readonly Placement at = ref g.Object.World;
        Span<Vector2> corners = stackalloc Vector2[4];
        g.Box.Corners(corners);
        var toScreen = new Matrix3x2(at.RightX, at.RightY, at.UpX, at.UpY, (float)at.X, (float)at.Y);
        bool upright = at.RightY == 0 && at.UpX == 0 || at.RightX == 0 && at.UpY == 0;

        // Positions halfway between two pixels all go up, or the lines of a list would stand at uneven distances.
        if (upright && g.WantsWholePixels)
            toScreen.Translation = new(MathF.Floor(toScreen.M31 + 0.5f), MathF.Floor(toScreen.M32 + 0.5f));
        else if (upright && snaps) toScreen.Translation += new Vector2(ToWhole(corners[0].X), ToWhole(corners[0].Y));
        graphics.Add(new()
        {
            Graphic = g,
            ToScreen = toScreen,
            Bounds = ClipAreas.BoundsOf(corners),
            Alpha = above.Alpha,
            Clip = above.Clip,
            Mask = above.Mask,
            MaskDepth = above.MaskDepth,
            Catches = above.Catches,
        });
    }

    /// <summary>
    /// How far an edge must move to lie on a whole pixel. Edges halfway between two pixels all go the same way, or parts of one
    /// figure would drift apart. The thousandth is for edges that rounding errors have left just below halfway.
    /// </summary>
    static float ToWhole(float edge) => MathF.Floor(edge + 0.501f) - edge;

    int BeginMask()
    {
        graphics[^1] = graphics[^1] with { Step = MaskStep.Begin };
        return graphics.Count - 1;
    }

    /// <summary>Adds what the pointer finds at a point of the screen, front to back.</summary>
    public void CollectHits(Vector2 screen, List<Graphic> hits, bool onlyFirst)
    {
        for (int i = graphics.Count - 1; i >= 0; i--)
        {
            ref PlacedGraphic at = ref CollectionsMarshal.AsSpan(graphics)[i];
            if (!at.Catches || at.Step == MaskStep.End || !at.Bounds.Contains(screen)) continue;
            if (!at.Graphic.CatchesPointer || !at.Graphic.Lives() || !Shows(at, screen)) continue;
            hits.Add(at.Graphic);
            if (onlyFirst) return;
        }
    }

    /// <summary>Whether a graphic covers a point of the screen and isn't clipped or masked away there.</summary>
    bool Shows(in PlacedGraphic at, Vector2 screen)
    {
        if (!at.Graphic.Box.Contains(screen)) return false;
        if (at.Clip >= 0 && !clips.Contains(at.Clip, screen)) return false;
        for (int mask = at.Mask; mask >= 0; mask = graphics[mask].Mask)
            if (!graphics[mask].Graphic.Covers(screen)) return false;
        return true;
    }
}
