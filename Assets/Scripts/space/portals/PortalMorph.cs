namespace Tarnwel;

/// <summary>
/// Shows a change of looks: every pixel of one look flies to a pixel of the next. In a seep there is no next look: the old one
/// flows through the portal's slit and down into the ground.
/// </summary>
public sealed partial class PortalMorph : Component
{
    /// <summary>Minimum alpha of a pixel that takes part.</summary>
    const byte SOLID = 128;

    static readonly int T_ID = Shaders.Id("_T"), LIGHT_ID = Shaders.Id("_Light");
    static readonly int VIA_ID = Shaders.Id("_Via"), CLIP_ID = Shaders.Id("_Clip");
    static readonly Color STREAM_TOP = new Color32(252, 116, 162), STREAM_LOW = new Color32(142, 20, 74);

    /// <summary>
    /// A pixel of a look: its lower left corner relative to the look's x, its colour in linear light, and its picture's sorting
    /// order.
    /// </summary>
    readonly record struct Pixel(Vector2 At, Vector4 Tone, int Order = 0);

    /// <summary>The pixels of the old and of the new look.</summary>
    readonly List<Pixel> from = [], to = [];

    /// <summary>For each cell of the world the index of the pixel in it, while a look is captured.</summary>
    readonly Dictionary<(int X, int Y), int> cells = [];
    readonly Mesh mesh = new() { Name = "PortalMorph" };

    /// <summary>What draws the pixels; in a seep mrUnder draws those below the ground.</summary>
    MeshRenderer mr, mrUnder;

    /// <summary>
    /// World x at which the old and the new look stood when they were captured. A seep has no new look: both are alike then.
    /// </summary>
    float startX, shotX;

    /// <summary>Time at which the change began, by the trip's clock; −1 while there is none.</summary>
    float t0 = -1;

    /// <summary>Seconds that the change takes.</summary>
    float length;

    /// <summary>Whether the old look flows away through the slit.</summary>
    bool seep;

    /// <summary>The slit's place, relative to <see cref="startX"/>.</summary>
    Vector2 via;

    static GameConfig.OutpostCfg Cfg => GameConfig.I.outpost;

    public static PortalMorph Make(SceneObject parent)
    {
        var morph = new SceneObject("PortalMorph", parent).Add<PortalMorph>();
        OwnedAssets.Hold(morph.Object, morph.mesh);
        (morph.mr, morph.mrUnder) = (morph.MakeRenderer(morph.Object), morph.MakeRenderer(new("under", morph.Object)));
        return morph;
    }

    /// <summary>Captures the old look, which stands at x.</summary>
    public void TakeFrom(List<SpriteRenderer> layers, float x)
    {
        Capture(layers, startX = x, from);
        Stop();
    }

    /// <summary>Captures the new look, which stands at x, and begins the change.</summary>
    public void TakeTo(List<SpriteRenderer> layers, float x, float now, float seconds, int order)
    {
        Capture(layers, x, to);
        (seep, via, shotX) = (false, default, x);
        if (Start(now, seconds)) Dress(mr, layers[0].SortingLayer, order, clip: 0);
    }

    /// <summary>Lets the old look pour into the hole and run down like a root, "depth" pixels deep.</summary>
    public void Seep(Vector2 hole, float depth, float now, float seconds, int orderAbove, int orderUnder, string sortingLayer)
    {
        (seep, via, shotX) = (true, new(hole.X - startX, hole.Y), startX);
        LayStream(depth < 1 ? 0 : Maths.RoundInt(depth));
        if (!Start(now, seconds)) return;
        Dress(mr, sortingLayer, orderAbove, clip: 1);
        Dress(mrUnder, sortingLayer, orderUnder, clip: -1);
    }

    /// <summary>Shows the change as it is now. Called in every frame.</summary>
    /// <param name="x">World x to which the new look has walked.</param>
    public void Show(float now, float x, Color light)
    {
        if (t0 < 0) return;
        float done = (now - t0) / Math.Max(length, 0.01f);
        // Share of the change that is over, spread of the pixels' starts, pixels by which they stray, and way of the new look.
        var progress = new Vector4(Maths.Clamp01(done), Cfg.morphStagger, Cfg.morphArc, seep ? 0 : x - shotX);
        Feed(mr, progress, light);
        if (seep) Feed(mrUnder, progress, light);
        if (done >= 1) Stop();
    }

    public void Stop() => (t0, mr.Enabled, mrUnder.Enabled) = (-1, false, false);

    static void Feed(MeshRenderer renderer, Vector4 progress, Color light)
    {
        renderer.Values.Set(T_ID, progress);
        renderer.Values.Set(LIGHT_ID, light);
        renderer.Enabled = true;
    }

    MeshRenderer MakeRenderer(SceneObject on)
    {
        var renderer = on.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.Enabled) = (mesh, Assets.Load<Material>("Materials/PortalMorph"), false);
        return renderer;
    }

    /// <summary>Begins to show a change; returns false if there is nothing to show.</summary>
    bool Start(float now, float seconds)
    {
        Stop();
        if (mr.Material == null || from.Count == 0 || to.Count == 0 || seconds <= 0) return false;
        Build(shotX - startX);
        (Object.Position, t0, length) = (new(startX, 0), now, seconds);
        return true;
    }

    /// <param name="clip">1 shows what is above the ground, −1 what is below, 0 all.</param>
    void Dress(MeshRenderer renderer, string sortingLayer, int order, float clip)
    {
        (renderer.SortingLayer, renderer.Order) = (sortingLayer, order);
        renderer.Values.Set(VIA_ID, new Vector4(via.X, via.Y, seep ? 1 : 0, 0));
        renderer.Values.Set(CLIP_ID, clip);
    }
}
