namespace Tarnwel;

/// <summary>Draws the bolts that the weather throws: the bolt, its light on the land, sparks, and the mark it burns.</summary>
public sealed partial class Lightning : Component
{
    /// <summary>Number of different bolts, each with a sheet of pictures of its own; and most bolts at once.</summary>
    const int SHEETS = 4, MAX_BOLTS = 6;

    /// <summary>Seconds of the glow where a bolt hits.</summary>
    const float HALO_TIME = 0.4f;

    /// <summary>Radius in pixels of the glow where a bolt hits, and of its bright core.</summary>
    const float HALO_WIDE = 26, HALO_CORE = 9;

    /// <summary>Brightness of the light that a bolt throws on the land, and its reach in units of LIGHT_REACH.</summary>
    const float LIGHT_PEAK = 3.2f, LIGHT_SCALE = 2.4f;

    /// <summary>Seconds between two reports in a simulation's log.</summary>
    const float SIM_GAP = 30;

    static readonly Color
        BOLT = Color.White,
        BOLT_BLOOD = new(1, 0.6f, 0.52f, 1),
        HALO = new(1, 0.95f, 0.72f, 1),
        CORE = new(1, 1, 0.94f, 1),
        SPARK = new(1, 0.97f, 0.76f, 1),
        LIGHT = new(1, 0.97f, 0.88f, 1),
        LIGHT_BLOOD = new(1, 0.72f, 0.62f, 1);

    /// <summary>Seconds for which each picture of a bolt stays.</summary>
    static readonly float[] FRAME_HOLD = [0.055f, 0.055f, 0.055f, 0.055f, 0.055f, 0.055f, 0.11f, 0.11f];

    struct Bolt
    {
        public bool Live;
        public float Age;

        /// <summary>Place that the bolt hits.</summary>
        public Vector2 At;

        /// <summary>Index of its sheet.</summary>
        public int Sheet;
        public SpriteRenderer View;
    }

    public static Lightning I;

    readonly Bolt[] bolts = new Bolt[MAX_BOLTS];
    readonly Sprite[][] sheets = new Sprite[SHEETS][];
    Material unlit;

    /// <summary>The light that a bolt throws on the land.</summary>
    Light2D spot;

    /// <summary>The weather whose bolts are shown.</summary>
    Weather heard;
    bool simLog;
    float simT;

    /// <summary>Bolts shown so far.</summary>
    public int Shown { get; private set; }

    protected override void OnWake()
    {
        I = this;
        unlit = World.UnlitMaterial;
        for (int i = 0; i < SHEETS; i++) sheets[i] = Tex.Frames($"bolt_{i}");
        simLog = LaunchKeys.Has("--sim");
        heard = Weather.I;
        if (heard.Lives()) heard.Strike += OnStrike;
    }

    protected override void OnGone()
    {
        if (heard != null) heard.Strike -= OnStrike;
        if (I == this) I = null;
    }

    public void Tick(float dt)
    {
        if (Painter.I is not { } painter) return;
        foreach (ref var bolt in bolts.AsSpan())
            if (bolt.Live) Age(ref bolt, painter, dt);
        Shine();
        DrawScorches(painter, dt);
        AgeGlimmer(dt);

        if (!simLog || (simT += dt) < SIM_GAP) return;
        simT -= SIM_GAP;
        Log.Info($"bolts={Shown}");
    }

    void OnStrike(Vector2 at, Entity target)
    {
        bool blood = Weather.I is { Kind: Weather.RainKind.Blood }, land = !target.Lives() && !Water.Over(at.X);
        // Bolts are drawn in front of the snow, so they end on it.
        if (land) at = SnowCore.OnTop(at);
        ref var bolt = ref FreeSlot();
        if (!bolt.View.Lives()) bolt.View = Object.AddSprite("bolt", unlit, Entity.ORDER_SHOT, shown: false);
        (bolt.Live, bolt.Age, bolt.At, bolt.Sheet) = (true, 0, at, SharedRandom.Range(0, SHEETS));
        bolt.View.FlipX = SharedRandom.Value < 0.5f;
        bolt.View.Color = blood ? BOLT_BLOOD : BOLT;
        Shown++;
        Sparks(at);
        LightUp(at, blood ? LIGHT_BLOOD : LIGHT);
        if (!land) return;
        World.I.Alive()?.GroundPuff(at);
        Scorch(at.X);
    }

    /// <summary>Returns a free slot, or else that of the oldest bolt.</summary>
    ref Bolt FreeSlot()
    {
        int oldest = 0;
        for (int i = 0; i < MAX_BOLTS; i++)
        {
            if (!bolts[i].Live) return ref bolts[i];
            if (bolts[i].Age > bolts[oldest].Age) oldest = i;
        }
        return ref bolts[oldest];
    }

    void Age(ref Bolt bolt, Painter painter, float dt)
    {
        bolt.Age += dt;
        int frame = FrameAt(bolt.Age);
        bolt.Live = bolt.View.Enabled = frame < FRAME_HOLD.Length;
        if (!bolt.Live) return;
        var sheet = sheets[bolt.Sheet];
        bolt.View.Sprite = sheet.Length > 0 ? sheet[Math.Min(frame, sheet.Length - 1)] : null;
        bolt.View.Object.Position = bolt.At;

        float t = bolt.Age / HALO_TIME;
        if (t >= 1) return;
        float halo = Maths.Exp(-1.8f * t) * (1 - t) * Maths.Clamp01(bolt.Age / 0.035f), wide = 1 + 0.6f * t;
        painter.Glow(bolt.At, HALO_WIDE * wide, HALO.WithAlpha(0.5f * halo), Entity.ORDER_SHOT);
        painter.Glow(bolt.At, HALO_CORE * wide, CORE.WithAlpha(0.75f * halo), Entity.ORDER_SHOT);
    }

    /// <summary>Number of the picture that a bolt of this age shows; one more than the last when it is over.</summary>
    static int FrameAt(float age)
    {
        int frame = 0;
        for (; frame < FRAME_HOLD.Length && age >= FRAME_HOLD[frame]; frame++) age -= FRAME_HOLD[frame];
        return frame;
    }

    static void Sparks(Vector2 at)
    {
        for (int n = SharedRandom.Range(10, 21); n > 0; n--)
        {
            var way = Vector2.Normalize(new(SharedRandom.Range(-1f, 1f), SharedRandom.Range(0.1f, 1f)));
            Motes.Emit(at, way * SharedRandom.Range(45f, 135f), life: SharedRandom.Range(0.35f, 0.85f), SPARK,
                size: SharedRandom.Range(1f, 2f), accel: new(0, -190), drag: 0.5f, order: Entity.ORDER_SHOT, unlit: true,
                floor: 0);
        }
    }

    void LightUp(Vector2 at, Color color)
    {
        if (!spot.Lives()) spot = World.MakeLight(Object, default, intensity: 0, Color.White, LIGHT_SCALE, managed: false);
        spot.Color = color;
        spot.Object.Position = at;
        spot.Enabled = true;
    }

    void Shine()
    {
        if (!spot.Lives() || !spot.Enabled) return;
        float flash = Weather.I.Alive()?.Flash ?? 0;
        spot.Intensity = LIGHT_PEAK * flash;
        spot.Enabled = flash > 0.004f;
    }
}
