namespace Tarnwel;

// For each view an extra camera photographs what blocks the sun, and the rays are traced through that mask.
public sealed partial class SunShafts
{
    /// <summary>The radius of the sun's disc and of its soft edge, as shares of the view's height.</summary>
    const float DISK_FULL = 0.03f, DISK_FADE = 0.05f;

    /// <summary>Largest width and smallest side of the mask, in pixels.</summary>
    const int MASK_MAX = 2560, MASK_MIN = 8;

    /// <summary>The soft rays are traced into a picture that is this many times smaller than the mask.</summary>
    const int RAYS_COARSE = 2;

    /// <summary>
    /// Numbers of the shader's passes that trace the rays and that find out how the sun's disc is cut. The latter gets a picture
    /// of its own, since a vertex that read the mask would wait until all is drawn.
    /// </summary>
    const int TRACE_PASS = 1, CUT_PASS = 2;

    /// <summary>
    /// Pixels of the art by which a view may move after its rays were traced and still count as standing, or as moving slowly.
    /// </summary>
    const float HARDLY = 0.05f, SLOWLY = 2;

    /// <summary>Distance of the rays from the camera.</summary>
    const float QUAD_Z = 21;

    static readonly int SunId = Shaders.Id("_Sun"), MaskRectId = Shaders.Id("_MaskRect"), MaskedId = Shaders.Id("_Masked");
    static readonly int MaskId = Shaders.Id("_ShaftMask"), TracedId = Shaders.Id("_Traced"), CutId = Shaders.Id("_Cut");
    static readonly int TracedRectId = Shaders.Id("_TracedRect"), StrengthId = Shaders.Id("_Strength");

    /// <summary>The rays of one view, and the pictures from which they are made.</summary>
    sealed class Frame
    {
        /// <summary>In the world: the part of the view into which the sun's light falls, and the z of the rays.</summary>
        public Rect Lit;
        public float Z;

        /// <summary>In the world: the sun's middle and its two radii; the view's corner and size.</summary>
        public Vector4 Sun, Rect;

        public float Strength;

        /// <summary>Whether there are rays that a mask has cut. Without them the sun has a plain glow.</summary>
        public bool Masked;
        public RenderTexture Mask, Traced, Cut;

        /// <summary>
        /// The view's corner and size when its rays were last traced, and the lit part of it; zeros if there were none in the
        /// last frame.
        /// </summary>
        public Vector4 TracedRect;
        public Rect TracedLit;

        public void Release()
        {
            Mask.Alive()?.DiscardNow();
            Traced.Alive()?.DiscardNow();
            Cut.Alive()?.DiscardNow();
        }
    }

    readonly Frame[] frames = [new(), new()];
    readonly CommandList tracing = new();
    Camera maskEye;

    /// <summary>Shows the rays of this view.</summary>
    public void View(int i)
    {
        if (quad.Lives() && quad.Enabled) Apply(frames[i == 1 && eye2.Lives() ? 1 : 0]);
    }

    void Apply(Frame f)
    {
        (quad.Object.Position, quad.Object.LocalZ, quad.Object.Scale) = (f.Lit.Center, f.Z, f.Lit.Size);
        var values = mat.Values;
        values.Set(SunId, f.Sun);
        values.Set(MaskRectId, f.Rect);
        values.Set(TracedRectId, f.TracedRect);
        values.Set(MaskedId, f.Masked ? 1 : 0);
        values.Set(MaskId, f.Mask);
        values.Set(TracedId, f.Traced);
        values.Set(CutId, f.Cut);
        values.Set(StrengthId, f.Strength);
    }

    void BuildMaskEye()
    {
        maskEye = new SceneObject("SunShaftsMask", Object).Add<Camera>();
        (maskEye.Enabled, maskEye.ClearColor, maskEye.Depth, maskEye.ShapesOnly) = (false, Color.Clear, -100, true);
        maskEye.Mask = 1 << BLOCK_LAYER | 1 << SHAFT_ONLY;
    }

    /// <summary>Prepares a view's rays for this frame.</summary>
    /// <param name="sx">Share of the day that is over, which is also how far the sun has crossed the view.</param>
    void Take(World w, int view, Camera from, float sx, float strength)
    {
        var f = frames[view];
        f.Strength = strength * Air() * (1 - Secrets.ViewDim(view)) * (1 - AssemblyScreen.ViewDim(view));
        if (f.Strength < FAINT)
        {
            (f.TracedRect, f.Masked) = (default, false);
            return;
        }

        Vector2 at = from.Object.Position, half = new(from.HalfWidth, from.HalfHeight), sky = 2 * half + new Vector2(2);
        var sun = at + new Vector2(sx - 0.5f, 0.5f - Eclipse.Arc(sx) - w.SunDrop(w.views[view])) * sky;
        f.Sun = new(sun.X, sun.Y - w.SkyOffYOf(view), DISK_FULL * sky.Y, DISK_FADE * sky.Y);
        f.Rect = new(at - half, 2 * half.X, 2 * half.Y);
        (f.Lit, f.Z) = (Lit(f, from.SeenPart), from.Object.Z + QUAD_Z);
        if (f.Lit.W <= 0 || f.Lit.H <= 0)
        {
            (f.Strength, f.TracedRect, f.Masked) = (0, default, false);
            return;
        }
        // What stands in front of the sun moves little in a frame, so a view that stands still gets by with every second mask.
        // The rays are soft and stay in their place in the world, so a view that moves slowly traces them only every second time:
        // in the frames between those masks, so that no frame has the work of both.
        bool maskDue = (Time.Frame + view) % 2 == 0;
        float moved = f.Masked ? Moved(f) : float.PositiveInfinity;
        f.Masked = maskEye.Lives() && w.skySr.Seen && (!maskDue && moved < HARDLY || Mask(from, f));
        // A mask of another size begins without rays.
        if (f.Masked && (!maskDue || moved >= SLOWLY || f.TracedRect == default)) Trace(f);
    }

    /// <summary>Pixels of the art by which the view or its lit part has moved since its rays were last traced.</summary>
    static float Moved(Frame f)
    {
        Rect then = f.TracedLit, now = f.Lit;
        var edges = new Vector4(then.X - now.X, then.Y - now.Y, then.Right - now.Right, then.Top - now.Top);
        return Math.Max(edges.Length(), Vector4.Distance(f.TracedRect, f.Rect));
    }

    /// <summary>
    /// Returns the shown part of the view that the shader's sunlight can reach: in the world, and widened to whole pixels of the
    /// art.
    /// </summary>
    /// <param name="window">The part of the view that the screen shows, 0..1.</param>
    Rect Lit(Frame f, Rect window)
    {
        // Height of the view for which the shader's lengths are given.
        const float USUAL_HEIGHT = 360;
        var values = mat.Values;
        float reach = Math.Max(values.Vector(SourceId).Z, Math.Max(values.Vector(RimId).Z, values.Vector(FlareId).Y));
        Vector2 sun = new(f.Sun.X, f.Sun.Y), corner = new(f.Rect.X, f.Rect.Y), size = new(f.Rect.Z, f.Rect.W);
        var around = new Vector2(reach * size.Y / USUAL_HEIGHT + 2);
        Vector2 low = corner + new Vector2(window.X, window.Y) * size;
        Vector2 high = corner + new Vector2(window.Right, window.Top) * size;
        low = Maths.Floor(Vector2.Max(low - Vector2.One, sun - around));
        high = Maths.Floor(Vector2.Min(high + Vector2.One, sun + around)) + Vector2.One;
        return Rect.Between(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>The lit part of the view with a margin, which the shader samples too; as shares of the view.</summary>
    /// <param name="toSun">Whether it reaches up to the sun, as the mask must: what stands on the way throws shadows.</param>
    static Rect Share(Frame f, bool toSun)
    {
        const float MARGIN = 24;
        Vector2 corner = new(f.Rect.X, f.Rect.Y), size = new(f.Rect.Z, f.Rect.W);
        Vector2 sun = new(f.Sun.X, f.Sun.Y), disc = new(f.Sun.W);
        Vector2 low = f.Lit.Center - f.Lit.Size / 2, high = low + f.Lit.Size;
        if (toSun) (low, high) = (Vector2.Min(low, sun - disc), Vector2.Max(high, sun + disc));
        low = Vector2.Clamp((low - corner - new Vector2(MARGIN)) / size, default, Vector2.One);
        high = Vector2.Clamp((high - corner + new Vector2(MARGIN)) / size, default, Vector2.One);
        return Rect.Between(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Photographs what blocks the sun in a view; returns false if that can't be done.</summary>
    bool Mask(Camera from, Frame f)
    {
        // What blocks the sun is pixels of the art, so more of them would show nothing.
        float scale = MobileView.Scale / Math.Max(from.PixelHeight / (2 * from.HalfHeight), 1);
        int width = Texels(scale * from.PixelWidth), height = Texels(scale * from.PixelHeight);
        if (width > MASK_MAX) (width, height) = (MASK_MAX, Texels(height * (float)MASK_MAX / width));
        if (!f.Mask.Lives() || f.Mask.Width != width || f.Mask.Height != height)
        {
            f.Release();
            f.TracedRect = default;
            f.Mask = new(width, height, PixelKind.Data) { Name = "SunShaftsMask", Filter = Filtering.Smooth };
            f.Cut = new(1, 1, PixelKind.Data16) { Name = "SunShaftsCut" };
            f.Traced =
                new(width / RAYS_COARSE, height / RAYS_COARSE, PixelKind.Data) { Name = "SunShafts", Filter = Filtering.Smooth };
        }
        var (place, seen) = (maskEye.Object, from.Object);
        (place.Position, place.LocalZ, place.Angle) = (seen.Position, seen.Z, seen.Angle);
        (maskEye.HalfHeight, maskEye.Aspect, maskEye.Near, maskEye.Far) = (from.HalfHeight, from.Aspect, from.Near, from.Far);
        (maskEye.Target, maskEye.SeenPart) = (f.Mask, Share(f, toSun: true));
        return maskEye.Render();

        static int Texels(float pixels) => Math.Max(Maths.RoundInt(pixels), MASK_MIN);
    }

    void Trace(Frame f)
    {
        (f.TracedRect, f.TracedLit) = (f.Rect, f.Lit);
        Apply(f);
        tracing.Clear();
        tracing.SetTarget(f.Cut);
        tracing.Fill(mat, CUT_PASS);
        tracing.SetTarget(f.Traced);
        tracing.Fill(mat, TRACE_PASS, part: Share(f, toSun: false));
        tracing.Run();
    }
}
