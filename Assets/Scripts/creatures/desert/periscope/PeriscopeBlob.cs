namespace Tarnwel;

/// <summary>
/// The body of a <see cref="Periscope"/>: a heap of wobbling lumps, which the under-ground shader melts into one.
/// </summary>
public sealed partial class PeriscopeBlob : Component
{
    /// <summary>Size of the canvas in pixels. It hangs from its top centre.</summary>
    const int TW = 240, TH = 178;

    /// <summary>Number of lumps for which the shader has room.</summary>
    const int LUMPS_MAX = 24;

    /// <summary>
    /// A lump's field reaches REACH radii. EDGE is its value at one radius, (1 − 1 / REACH²)². Under the ground the shader draws
    /// the outline at a fifth of that, a little farther out, so that the lumps melt together more.
    /// </summary>
    const float REACH = 1.22f, EDGE = 0.10767431f;

    /// <summary>Depth in pixels from which the body rises.</summary>
    const float RISE_FROM = 190;

    /// <summary>Seconds in which the body rises and sinks.</summary>
    const float RISE_TIME = 2.5f, SINK_TIME = 2.2f;

    /// <summary>How often per second the lumps sway, and how often they shudder.</summary>
    const float SWAY_HZ = 0.45f, SHUDDER_HZ = 7;

    /// <summary>Pixels by which lumps move when the body shudders, crawls and strikes.</summary>
    const float SHUDDER = 2.5f, RIPPLE = 2.5f, JOLT = 5;

    /// <summary>Share of the full speed from which earth breaks loose behind the body.</summary>
    const float MOVES = 0.15f;

    /// <summary>Pixels from a lump back to where that earth is.</summary>
    const float BEHIND = 16;
    const float TAU = 2 * Maths.PI;

    static readonly int LUMP_A = Shaders.Id("_LumpA"), LUMP_B = Shaders.Id("_LumpB"), LUMP_C = Shaders.Id("_LumpC"),
        CANVAS = Shaders.Id("_Canvas"), COUNT = Shaders.Id("_Lumps"), BLOB = Shaders.Id("_Blob");

    /// <summary>Set when the periscope, dead or alive, goes for good: the body sinks from then on, and is Gone in the end.</summary>
    public bool Sinking;

    /// <summary>How swollen the body is, and how fast it crawls, from 0 to 1.</summary>
    public float Charge, Motion;

    /// <summary>Direction in which the body crawls: −1 left, 1 right.</summary>
    public int Dir = 1;

    /// <summary>The middles and radii of the lumps just now.</summary>
    readonly Vector2[] at = new Vector2[LUMPS_MAX];
    readonly float[] rad = new float[LUMPS_MAX];

    // What these three hold is told in SpriteUnder.glsl.
    readonly Vector4[] lumpA = new Vector4[LUMPS_MAX], lumpB = new Vector4[LUMPS_MAX], lumpC = new Vector4[LUMPS_MAX];
    SpriteRenderer sr;

    /// <summary>Radians by which the swaying has advanced, and its pace as a multiple of the usual one.</summary>
    float clock, rate = 1;

    /// <summary>How far the body has risen, how much it shudders as it sinks, and how much a strike still jolts it: 0 to 1.</summary>
    float risen, shudder, jolt;

    /// <summary>Seconds that the shudder's clock has run.</summary>
    float shudderT;

    /// <summary>Motion, smoothed.</summary>
    float motion;

    public bool Gone => Sinking && risen <= 0;

    public static PeriscopeBlob Make(SceneObject parent, int seed)
    {
        var blob = new SceneObject("blob", parent) { LocalPosition = new(0, -RISE_FROM) }.Add<PeriscopeBlob>();
        blob.Build(seed);
        return blob;
    }

    /// <summary>Jolts the body upwards, as the periscope strikes.</summary>
    public void Kick() => jolt = 1;

    public void Tick(float dt)
    {
        motion += Ease.Approach(3 * dt) * (Maths.Clamp01(Motion) - motion);
        jolt = Math.Max(0, jolt - 3 * dt);
        rate += Ease.Approach(4 * dt) * ((1 + 1.5f * Charge) * (1 + motion) - rate);
        clock += rate * dt * SWAY_HZ * TAU;
        risen = Maths.Clamp01(risen + (Sinking ? -dt / SINK_TIME : dt / RISE_TIME));
        shudder = Maths.Toward(shudder, Sinking ? risen : 0, 4 * dt);
        shudderT += dt;
        Object.LocalPosition = new(0, -RISE_FROM * Ease.InCubic(1 - risen));
        UnderLook.Tick();
        if (!sr.Seen) return;

        for (int i = 0; i < lumps.Count; i++) Sway(i, lumps[i]);
        sr.Values.Set(LUMP_A, lumpA);
        sr.Values.Set(LUMP_B, lumpB);
        sr.Values.Set(LUMP_C, lumpC);
        sr.Values.Set(COUNT, lumps.Count);
        sr.Values.Set(CANVAS, new Vector4(TW, TH, clock, EDGE));
        DrawWhiskers();
        if (motion < MOVES) return;
        var lump = at[SharedRandom.Range(0, lumps.Count)];
        UnderLook.Crumble(Object.Position + lump - new Vector2(Dir * BEHIND, 0), Dir, dt);
    }

    void Sway(int i, Lump lump)
    {
        float swell = 1 + 0.12f * Charge, own = lump.Phase + lump.Freq * clock;
        float shake = lump.Phase * 0.35f + shudderT * SHUDDER_HZ * TAU;
        float wave = Maths.Sin(lump.At.Y * 0.05f + clock * 1.3f + lump.At.X * 0.04f * Dir);
        float nearTop = Maths.Clamp01((lump.At.Y + LOWERED) / 60 + 1);
        float aside = swell * lump.At.X + motion * RIPPLE * wave * Dir;
        var place = new Vector2(aside, lump.At.Y + nearTop * JOLT * jolt);
        var sway = lump.Amp * new Vector2(Maths.Sin(own), 0.8f * Maths.Cos(1.13f * own));
        var tremor = shudder * SHUDDER * new Vector2(Maths.Sin(shake), 0.4f * Maths.Sin(1.3f * shake + 1));
        at[i] = place + sway + tremor;
        rad[i] = swell * lump.R * (1 + 0.06f * Maths.Sin(1.7f * own));
        Pack(i, lump, own);
    }

    /// <summary>Writes a lump as the shader wants it. The shader skips lumps of radius 0.</summary>
    void Pack(int i, Lump lump, float t)
    {
        float r = rad[i] < 0.5f ? 0 : rad[i], squash = 1 + lump.Squash * Maths.Sin(0.6f * t);
        lumpA[i] = new(at[i], REACH * r * REACH * r, 0.85f * r);
        lumpB[i] = new(Maths.Direction(lump.Turn + 0.4f * Maths.Sin(0.37f * t)), 1 / squash, squash);
        lumpC[i] = new(1 - lump.Pear, 1 + 0.6f * lump.Pear, 0, 0);
    }
}
