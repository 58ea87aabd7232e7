using static System.FormattableString;

namespace Tarnwel;

/// <summary>Shows the end of a turret's orb: agony, a burst, and embers that fall to the floor. It harms nothing.</summary>
public sealed partial class OrbDeath : Component
{
    public const string SHEET = "turret_orb_perish", GLOW_SHEET = "turret_orb_perish_glow";

    /// <summary>Seconds until the orb goes still, and until it bursts.</summary>
    public const float STILL_AT = STILL_FRAME / FPS, BURST_AT = BURST_FRAME / FPS;

    /// <summary>Frames per second of the death.</summary>
    const float FPS = 20;

    /// <summary>Seconds after the burst at which everything is removed in any case.</summary>
    const float LONGEST = 30;

    /// <summary>Figures of the last orb's end, for a test on the firing range; null until it is over.</summary>
    [Party] public static string LastReport { get; private set; }

    Sprite[] frames, glowFrames;
    SpriteRenderer body, glow;

    /// <summary>Lights of the orb itself, and of the embers that lie on the ground.</summary>
    Light2D orbLight, bedLight;
    Vector2 mid;

    /// <summary>Sound of the burst; null for none.</summary>
    string sound;
    int order;

    /// <summary>Height of the ground, and seconds since the death began; −1 before it does.</summary>
    float floor, t = -1;

    static Painter P => Painter.I;
    float SinceBurst => t - BURST_AT;

    /// <summary>
    /// Returns the height at which pieces come to lie: on top of the snow, which is drawn behind them, or lower on a beach.
    /// </summary>
    float GroundAt(float x) => Fx.Preview ? floor : floor + Water.Floor(x) + SnowCore.Depth(x);

    public static OrbDeath Spawn(Vector2 mid, float floor, int order, string sound)
    {
        if (World.I.Alive() is not { } w) return null;
        var death = new SceneObject("OrbDeath", w.Stage.Alive() ?? w.Object) { Position = mid }.Add<OrbDeath>();
        death.sound = sound;
        death.Init(mid, floor, order);
        return death;
    }

    void Init(Vector2 at, float ground, int sortOrder)
    {
        (mid, floor, order, t, bedX, LastReport) = (at, ground, sortOrder, 0, at.X, null);
        (frames, glowFrames) = (Tex.Maybe(SHEET) ?? [], Tex.Maybe(GLOW_SHEET) ?? []);
        if (frames is [var first, ..])
        {
            var foot = new Vector2(0, -first.Rect.H / 2);
            body = Object.AddSprite("body", World.LitMaterial, order, first, foot);
            OrbSheen.Attach(body, SHEET);
            if (glowFrames is [var lit, ..]) glow = Object.AddSprite("glow", TurretOrb.GlowMaterial, order + 2, lit, foot);
        }
        orbLight = World.MakeLight(Object, default, intensity: 0, LIGHT, scale: 1.3f, managed: false);
        bedLight = World.MakeLight(Object, new(0, floor - mid.Y + BED_Y), intensity: 0, LIGHT, scale: 1.1f, managed: false);
    }

    protected override void OnFrame()
    {
        if (t < 0 || P == null) return;
        float dt = Fx.Dt;
        t += dt;
        bool playing = StepSheet();
        if (t < BURST_AT) Agony(dt);
        else Aftermath(dt);
        int left = StepBits(dt) + StepClouds(dt);
        StepBedLight(dt);
        if (SinceBurst > LONGEST || left == 0 && !playing && SinceBurst > Math.Max(GLOW_FADE, SMOKE_TIME)) Object.Discard();
    }

    bool StepSheet()
    {
        int n = (int)(t * FPS);
        bool playing = n < frames.Length;
        body?.Enabled = playing;
        glow?.Enabled = playing && n < glowFrames.Length;
        if (playing) body.Sprite = frames[n];
        if (glow is { Enabled: true }) glow.Sprite = glowFrames[n];
        return playing;
    }

    void Shake(float pixels, float seconds)
    {
        if (!Fx.Preview) World.I.Shake(pixels, seconds, mid.X, swell: false);
    }

    protected override void OnGone()
    {
        if (t < BURST_AT) return;
        LastReport = Invariant($"искр {SPARKS}, крошек {SHARDS}, кусков {CHUNKS}, огоньков {WISPS}; на грунт легло {landed}, ") +
            Invariant($"последний уголёк погас через {lastEmber:F1} с после разрыва, всё действо {t:F1} с");
    }
}
