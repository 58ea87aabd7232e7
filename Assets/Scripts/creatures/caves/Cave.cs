namespace Tarnwel;

/// <summary>
/// A den that creatures come from. By day it sleeps until something wakes it. When its last hit point is gone it falls in for
/// good.
/// </summary>
[NotSaved("павшие и раненые пещеры пишет мир по месту (World.Capture)")]
public sealed partial class Cave : Entity, ISiegeTarget
{
    /// <summary>Frames per second of the cave, and of the skin that covers its mouth while it sleeps.</summary>
    const float FPS = 3.5f, SLEEP_FPS = 6;

    /// <summary>Greatest brightness of the light in the cave's mouth, except for the flashes of waking.</summary>
    const float GLOW_POWER = 1.4f;

    /// <summary>Alpha up to which a picture is switched off.</summary>
    const float FAINTEST = 0.001f;

    /// <summary>Share of its light and breath that a cave loses on the way to its last hit point.</summary>
    const float FADE = 0.7f;
    static readonly Color FALLEN = new(0.55f, 0.52f, 0.6f);

    /// <summary>The middle of the open mouth on the den's picture, where it flashes as it wakes.</summary>
    static readonly Vector2 THROAT = new(0, 14);

    readonly CaveBreath breath = new(CaveBreath.Rift);
    Light2D glow;

    public static float MaxHp => Math.Max(1, GameConfig.I.rifts.caveHp);

    /// <summary>False for a ruin, and for a cave that the test stand for raids leaves out.</summary>
    public bool Alive { get; set; } = true;

    /// <summary>True for good from when the cave begins to fall in.</summary>
    public bool Falling { get; private set; }

    /// <summary>Hit points; −1 until the first hit.</summary>
    public float Hp = -1;
    public float HpNow => Hp < 0 ? MaxHp : Hp;
    public float MaxHpNow => MaxHp;

    /// <summary>Share of the hit points that is gone, 0 to 1. Elsewhere "a ruin" is a cave that has fallen in.</summary>
    float Ruin => Hp < 0 ? 0 : 1 - Maths.Clamp01(Hp / MaxHp);

    /// <summary>Whether the cave is awake. A ruin never is.</summary>
    public bool Active => Alive && breath.Active;

    /// <summary>Wakes the cave for the rest of the day.</summary>
    public void Wake()
    {
        if (Alive) breath.Wake();
    }

    protected override void OnFrame()
    {
        if (World.I is not { } w || !w.Lives()) return;
        float dt = Time.Delta;
        clock += dt;
        debris.Tick(dt, Pos.Y);
        if (Falling)
        {
            TickFall(dt, w);
            return;
        }
        breath.Alive = Alive;
        float wake = breath.Tick(dt, w, X, "cave_wake");
        if (breath.Active) Sfx.Hold(this, "cave_breath", X);
        float asleep = Ruin > 0 ? 0 : 1 - wake;
        ShowBody(dt);
        ShowSleep(dt, asleep);
        ShowRoots(dt, asleep);
        Defend(dt, w);
        Breathe(dt, w, wake);
    }

    void ShowBody(float dt)
    {
        float ruin = Ruin;
        if (ruin > 0 && ruinSheet != null)
        {
            SetSheet(ruinSheet);
            Frame = (int)(ruin * (ruinSheet.Length - 1));
            return;
        }
        Animate(dt, FPS);
        if (ruinSheet == null) Spr.Color = Color.Lerp(Color.White, FALLEN, ruin);
    }

    void Breathe(float dt, World w, float wake)
    {
        float inhale = CaveBreath.Inhale(WorldTime.Now), flash = breath.Flashes(dt, Pos + THROAT, Band + L_LIGHT);
        float k = wake * (1 - FADE * Ruin), dark = Maths.Clamp01(LightCore.Dark(X));
        glow.Intensity = GLOW_POWER * (flash + k * inhale * (0.35f + 0.65f * dark));
        breath.Halo(Pos, k * inhale * (0.3f + 0.7f * dark), inhale, Band + L_GEAR);
        DriftSpores(dt, w, 1 - FADE * Ruin);
    }

    void DriftSpores(float dt, World w, float rate) =>
        breath.Spores(dt, w, Pos, half: 18, tall: 26, toward: X > 0 ? -1 : 1, rate, Band + L_GEAR);
}
