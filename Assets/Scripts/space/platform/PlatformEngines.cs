namespace Tarnwel;

/// <summary>
/// Two engines that slide out of the platform's ends and burn while it flies to another biome. They are only for show.
/// </summary>
public sealed class PlatformEngines
{
    /// <summary>Random seed of the first engine's flame. The second engine has the next one.</summary>
    const int FIRST_SEED = 61;

    /// <summary>Pixels from an engine's foot point to the mouth of its nozzle, sideways and upwards.</summary>
    const float EXIT_DX = 81, EXIT_UP = 17.5f;

    /// <summary>Pixels from the deck down to the nozzles.</summary>
    const float AXIS_BELOW = 28;

    /// <summary>
    /// Pixels that a nozzle's mouth lies inside the platform's end when the engine is stowed and when it is out.
    /// </summary>
    const float EXIT_IN = 140, EXIT_OUT = -8;

    /// <summary>Seconds that an engine takes to slide out.</summary>
    const float SLIDE_T = 1.4f;

    /// <summary>Share of the slide from which the nozzle's bell unfolds.</summary>
    const float BELL_FROM = 0.65f;

    /// <summary>Swing of <see cref="Ease.OutBack"/>: the slide goes 3% too far before it comes to rest.</summary>
    const float SWING = 0.9f;

    /// <summary>Pixels: the nozzle's width, and half the height of the hull's end around it, which stops gas that flows back.</summary>
    const float NOZZLE_W = 24, BELLY_HALF = 48;

    /// <summary>Pixels of room that a flame has before its picture ends.</summary>
    const float FLAME_ROOM = 300;

    /// <summary>Whether the engines should be out.</summary>
    public bool Out;

    /// <summary>Thrust of each engine, from 0 to 1.</summary>
    public readonly float[] Power = new float[2];

    readonly OrbitalPlatform platform;
    readonly SceneObject root;
    readonly SpriteRenderer[] sr = new SpriteRenderer[2];
    readonly DroneJet[] jets = new DroneJet[2];
    readonly MotionSound[] slideSound = [new(), new()];
    readonly Sprite[] frames = Tex.Frames("platform_engine");
    readonly int jetOrder;

    /// <summary>How far the engines have slid out: 0 stowed, 1 out.</summary>
    float slide;

    public PlatformEngines(OrbitalPlatform platform, SceneObject parent, int order)
    {
        (this.platform, root, jetOrder) = (platform, new("platform_engines", parent), order + 1);
        for (int e = 0; e < sr.Length; e++)
            sr[e] = root.AddSprite("platform_engine" + e, World.LitMaterial, order - 1, shown: false);
        OrbitView.Add(root);
    }

    /// <summary>Whether the engines are all the way out, or all the way in.</summary>
    public bool Ready => slide >= 1;
    public bool Hidden => slide <= 0;

    /// <summary>Returns the side to which an engine points, −1 or 1. Engine 0 is at the left end.</summary>
    static int Facing(int e) => e == 0 ? -1 : 1;

    public void Tick(float dt)
    {
        slide = Maths.Toward(slide, Out ? 1 : 0, dt / SLIDE_T);
        for (int e = 0; e < sr.Length; e++)
        {
            var exit = Exit(e, Ease.OutBack(slide, SWING));
            Show(sr[e], exit, Facing(e));
            slideSound[e].Watch(slide, exit.X, "station_engine_out", "station_engine_in", y: exit.Y);
            Jet(e, exit, Facing(e), dt);
        }
    }

    public void Destroy() => root.Alive()?.Discard();

    /// <summary>Returns the place of a nozzle's mouth when the engine is out by the share k.</summary>
    Vector2 Exit(int e, float k)
    {
        float inside = Maths.Lerp(EXIT_IN, EXIT_OUT, k);
        return new(platform.Left + (Facing(e) < 0 ? inside : OrbitalPlatform.W - inside), platform.DeckY - AXIS_BELOW);
    }

    void Show(SpriteRenderer engine, Vector2 exit, int facing)
    {
        engine.Enabled = !Hidden && frames is { Length: > 0 };
        if (!engine.Enabled) return;
        engine.Sprite = Tex.PickShare(frames, Maths.Share(BELL_FROM, 1, slide));
        engine.FlipX = facing < 0;
        engine.Object.Position = exit - new Vector2(EXIT_DX * facing, EXIT_UP);
    }

    void Jet(int e, Vector2 at, int facing, float dt)
    {
        if (jets[e] == null)
        {
            if (Power[e] <= 0) return;
            jets[e] = DroneJet.Create(root, jetOrder, FIRST_SEED + e, Look());
            jets[e].FreeBelow = FLAME_ROOM;
            OrbitView.Add(jets[e].Object);
        }
        var jet = jets[e];
        jet.Object.Active = Power[e] > 0 || !Hidden;
        if (!jet.Object.Active) return;
        (jet.Turn, jet.Pivot, jet.Power) = (facing, at, Power[e]);
        // The flame is simulated as if it pointed down, with the hull above it. Only its picture is turned.
        jet.Nozzles(left: at.X, right: at.X, at.Y, NOZZLE_W);
        jet.Floor(float.NegativeInfinity);
        jet.Belly(at.Y, at.X - BELLY_HALF, at.X + BELLY_HALF);
        jet.Tick(dt);
    }

    static DroneJet.Look Look() =>
        new() { Speed = 0.85f, Rate = 0.6f, Core = 0.9f, CoreWidth = 0.85f, Smoke = 0.35f, PuffSize = 0.8f, Haze = 0, Shake = 0 };
}
