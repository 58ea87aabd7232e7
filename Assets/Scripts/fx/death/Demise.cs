namespace Tarnwel;

/// <summary>
/// Shows how a creature falls apart when it dies, by what killed it: bullets shoot it to pieces, an explosion tears it, a laser
/// or fire burns it away. Its pictures become meshes in which every piece and particle is described once. The material's shader
/// moves them; this class only tells it the time.
/// </summary>
public sealed partial class Demise : Component
{
    /// <summary>Width and height in pixels of a body that has effects of the usual size.</summary>
    const float REF_SIZE = 40;

    /// <summary>Minimum and maximum size of effects, as multiples of the usual one.</summary>
    const float SCALE_MIN = 0.15f, SCALE_MAX = 1.3f;

    /// <summary>Opacity up to which a picture counts as hidden.</summary>
    const float NO_INK = 0.01f;

    /// <summary>Maximum number of deaths that are shown at once.</summary>
    const int MAX_LIVE = 18;

    /// <summary>Downward pull on all that flies off, in pixels per second squared.</summary>
    const float GRAVITY = 330;

    public static readonly Color32[]
        BLOOD = [new(132, 12, 74), new(206, 24, 112), new(255, 58, 148), new(255, 150, 208)],
        FIRE = [new(255, 244, 170), new(255, 176, 60), new(232, 96, 36), new(150, 44, 30)],
        ASH = [new(52, 44, 58), new(74, 66, 80), new(104, 96, 108)];
    static readonly Color32 CHAR = new(26, 18, 22);

    /// <summary>Number of deaths that are shown now.</summary>
    [Party] static int live;
    [Lasting(Because.ASSET)] static Material source;
    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> scratch = [];

    /// <summary>
    /// Buffers for the pixels of a body's pictures. Most bodies have one picture, no larger than the first buffer.
    /// </summary>
    [Lasting(Because.SCRATCH)] static Color32[][] pixelBuffers = [new Color32[100 * 100]];

    readonly List<Material> mats = [];
    readonly List<Mesh> meshes = [];
    Harm harm;

    /// <summary>Seconds since the death began, and seconds that it lasts.</summary>
    float clock, life;

    /// <summary>Size of the effects, as a multiple of the usual one.</summary>
    float scale = 1;

    /// <summary>Pixels from the ground up to the body.</summary>
    float drop;

    /// <summary>Second at which a burning body reaches the ground; 0 for one that falls to pieces.</summary>
    float landAt;

    /// <summary>The box around the body, and the place where it was hit.</summary>
    Rect body;
    Vector2 hit;

    /// <summary>Highest sorting order of the body's pictures, and their sorting layer.</summary>
    int order;
    string layer;

    /// <summary>The material that all deaths copy; null if the graphics card can't draw it.</summary>
    public static Material Source()
    {
        if (!source.Lives()) source = Assets.Load<Material>("Materials/Demise");
        return source.Lives() && source.Supported ? source : null;
    }

    /// <param name="hitAt">Place of the wound. Like the creature itself, it is given as if the ground were at height 0.</param>
    /// <param name="floor">Real height of the ground, by which all is then shown lower: over the sea it is below 0.</param>
    public static void Play(SceneObject creature, Harm harm, Vector2 hitAt, float floor)
    {
        if (!MayPlay()) return;
        Layers(creature, scratch);
        if (scratch.Count > 0) Begin(harm, hitAt, floor);
    }

    public static void Play(SpriteRenderer sr, Harm harm, Vector2 hitAt)
    {
        if (!MayPlay() || !sr.Lives() || !sr.Sprite.Lives() || !sr.Enabled) return;
        scratch.Clear();
        scratch.Add(sr);
        Begin(harm, hitAt);
    }

    /// <summary>Lists a body's visible pictures of the usual lit material; parts that glow have another one.</summary>
    public static void Layers(SceneObject body, List<SpriteRenderer> into)
    {
        into.Clear();
        foreach (var r in body.GetAll<SpriteRenderer>())
            if (r.Enabled && r.Sprite.Lives() && r.Material == World.LitMaterial && r.Color.A > NO_INK) into.Add(r);
    }

    /// <summary>Returns the size of the effects on a body of this size, as a multiple of the usual one.</summary>
    public static float Scale(float w, float h) =>
        Math.Clamp(Maths.Sqrt(Math.Max(w, 1) * Math.Max(h, 1)) / REF_SIZE, SCALE_MIN, SCALE_MAX);

    /// <summary>A random colour for a drop of blood, mostly one of the two middle tones.</summary>
    public static Color32 AnyBlood()
    {
        float tone = SharedRandom.Value;
        return BLOOD[tone < 0.25f ? 0 : tone < 0.65f ? 1 : tone < 0.92f ? 2 : 3];
    }

    static bool MayPlay() => World.I.Lives() && World.I.Stage.Lives() && live < MAX_LIVE && Source() != null;

    static void Begin(Harm harm, Vector2 hitAt, float floor = 0)
    {
        long from = FreezeTrap.SpotStart();
        ground = floor;
        var place = new SceneObject("Demise " + harm, World.I.Stage) { Position = new(0, floor) };
        place.Add<Demise>().BuildBody(scratch, harm, hitAt);
        FreezeTrap.Spot($"общая смерть, постройка ({harm}, слоёв {scratch.Count})", from);
    }

    void BuildBody(List<SpriteRenderer> layers, Harm kind, Vector2 hitAt)
    {
        live++;
        FindWalls();
        (harm, hit) = (kind, hitAt);
        var frames = new List<Frame>();
        body = layers[0].Bounds;
        if (pixelBuffers.Length < layers.Count) Array.Resize(ref pixelBuffers, layers.Count);
        foreach (var r in layers)
        {
            ref var buffer = ref pixelBuffers[frames.Count];
            buffer ??= [];
            frames.Add(new(r, ref buffer));
            var box = r.Bounds;
            body = Rect.Between(
                Math.Min(body.X, box.X), Math.Min(body.Y, box.Y), Math.Max(body.Right, box.Right), Math.Max(body.Top, box.Top));
            (order, layer) = (Math.Max(order, r.Order), r.SortingLayer);
        }
        // Clear rows below the body don't count.
        float lowest = Tex.InkBottom(layers);
        drop = Math.Max(float.IsNaN(lowest) ? body.Y : lowest, 0);
        scale = Scale(body.W, body.H);

        var parts = Builder.Begin();
        if (harm == Harm.Fire) Fire(frames, parts);
        else if (harm == Harm.Laser) Laser(frames, parts);
        else if (harm == Harm.Bullet) Bullets(frames, parts);
        else Blast(frames, parts);
        if (parts.Count > 0) Show(parts.Bake("demise parts"), New(frames[0]), order + 1);
    }

    /// <summary>Turns a number of things for a usual body into the number for this one.</summary>
    int N(float n) => Math.Max(1, Maths.RoundInt(scale * n));

    /// <summary>Turns a speed for a usual body into the speed for this one.</summary>
    float V(float v) => Maths.Sqrt(scale) * v;

    /// <summary>Turns a size for a usual body into the size for this one.</summary>
    float S(float v) => scale * v;

    /// <summary>
    /// Makes a material for one mesh from a picture of the body. Particles get one too, though they show nothing of it: for a
    /// material without a picture some drivers would compile the shader again.
    /// </summary>
    Material New(Frame f)
    {
        var m = new Material(Source());
        m.Values.Set("_Gravity", GRAVITY);
        m.Values.Set("_Seed", Vary(1, 90));
        m.MainTexture = f.Tex;
        m.Values.Set("_TexSize", new Vector4(f.Tex.Width, f.Tex.Height, 0, 0));
        m.Values.Set("_Rect", new Vector4(f.Rect.X, f.Rect.Y, f.Rect.Right, f.Rect.Top));
        mats.Add(m);
        return m;
    }

    void Show(Mesh mesh, Material m, int sortingOrder)
    {
        meshes.Add(mesh);
        var drawn = new SceneObject("demise mesh", Object).Add<MeshRenderer>();
        (drawn.Mesh, drawn.Material, drawn.SortingLayer, drawn.Order) = (mesh, m, layer, sortingOrder);
    }

    protected override void OnGone()
    {
        live = Math.Max(live - 1, 0);
        foreach (var m in mats) m.Discard();
        foreach (var mesh in meshes) Builder.GiveBack(mesh);
    }
}
