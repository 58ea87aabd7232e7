namespace Tarnwel;

/// <summary>The northern lights, which hold creatures in awe.</summary>
[NotSaved("северное сияние: поднятая партия начинается без него")]
public sealed partial class Aurora : Component
{
    /// <summary>It starts within this share of the night.</summary>
    const float LATEST_START = 0.3f;

    /// <summary>Darkness of the sky at which it begins to show, and at which it has its full strength.</summary>
    const float DARK_FROM = 0.3f, DARK_FULL = 0.8f;

    const float FAINT = 0.001f, LEAST_FADE = 0.1f;

    public static Aurora I;

    public bool On;

    /// <summary>It is due, and waits for calm weather.</summary>
    bool pending;

    bool wasNight, wasBlood, awed, demo;
    float age, life, strength, seed;

    /// <summary>Seconds into the night at which it is due; below 0 for not tonight.</summary>
    float startAt = -1;
    int lastDay = -10;

    /// <summary>How much of it the view sees; and that times this night's strength.</summary>
    float seen, now;

    static AuroraCfg Cfg => GameConfig.I.aurora;

    /// <summary>It is on or about to be, and needs an open sky.</summary>
    public bool WantsClear => pending || On;

    /// <summary>Creatures stand and look.</summary>
    public static bool Awe => I.Lives() && I.awed;

    public static void Create(Camera cam)
    {
        if (!I.Lives()) new SceneObject("Aurora", cam.Object) { LocalPosition = default, LocalZ = QUAD_Z }.Add<Aurora>();
    }

    /// <summary>
    /// The world's light with the curtains' colour in it. Light is added linearly, so only a share of it is taken: more would
    /// turn the night into day.
    /// </summary>
    public Color Light(Color lit)
    {
        const float MOST = 1.5f, LINEAR = 0.3f;
        if (now <= FAINT) return lit;
        float share = Maths.Clamp01(Cfg.light) * Math.Min(now, MOST) * LINEAR;
        return (lit + ColorField.ToColor(Cfg.lightColor) * share).WithAlpha(lit.A);
    }

    public void Begin() => pending |= !On;

    /// <summary>It fades out from now on.</summary>
    public void End()
    {
        pending = false;
        if (On) age = Math.Max(age, life - Cfg.fadeOut);
    }

    protected override void OnWake()
    {
        I = this;
        Enabled = BuildQuad();
        demo = LaunchKeys.Has("--aurora");
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        if (demo) Demonstrate(w);
        if (w.IsNight) Schedule(w);
        else if (wasNight) pending = false;
        (wasNight, wasBlood) = (w.IsNight, w.IsNight && w.BloodNight);
        if (pending && !On && (Weather.I.Alive()?.Calm ?? true)) Ignite(w);

        float fade = Ease.Smooth(Burn(Time.Delta));
        seen = fade * Maths.Share(DARK_FROM, DARK_FULL, LightCore.GroundDark) * LightCore.Air * World.LandSeen;
        now = seen * strength;

        // The colour of the light depends on where a view looks, so what changes play goes by the clock's darkness.
        HoldInAwe(w, fade * Maths.Share(DARK_FROM, DARK_FULL, 1 - w.Daylight));
        Draw(w.ViewCam);
    }

    void Schedule(World w)
    {
        if (!wasNight) startAt = Rolls(w) ? Dice.Range(0, LATEST_START * World.NightLength) : -1;
        if (w.BloodNight && !wasBlood)
        {
            (pending, startAt) = (false, -1);
            if (On) life = Math.Min(life, age + Math.Max(Cfg.fadeOut, LEAST_FADE));
        }
        if (startAt >= 0 && w.CycleT >= startAt && !On) (pending, startAt) = (true, -1);
    }

    /// <summary>Never in the first nights, in a red one, or in two in a row.</summary>
    bool Rolls(World w) =>
        !BackdropForge.On && !w.BloodNight && w.Day > Maths.RoundInt(Cfg.quietDays) && w.Day - lastDay != 1 && Cfg.everyDays > 0
        && Dice.value < 1 / Math.Max(Cfg.everyDays - 1, 1);

    void Ignite(World w)
    {
        (pending, On, lastDay, age) = (false, true, w.Day, 0);
        life = World.NightLength * Dice.Range(Math.Min(Cfg.lastMin, Cfg.lastMax), Math.Max(Cfg.lastMin, Cfg.lastMax));
        strength = Math.Max(0, Cfg.strength * (1 + Dice.Range(-Cfg.strengthSpread, Cfg.strengthSpread)));
        seed = Vary(0, 10);
        Log.Info(FormattableString.Invariant($"Северное сияние: сила {strength:F2}, {life:F0} с"));
    }

    /// <summary>Returns how far it has faded in.</summary>
    float Burn(float dt)
    {
        if (On) On = (age += dt) < life;
        return On ? Math.Min(age / Math.Max(Cfg.fadeIn, LEAST_FADE), (life - age) / Math.Max(Cfg.fadeOut, LEAST_FADE)) : 0;
    }

    /// <summary>Once spellbound, they stay so until the last of it is gone; then they do what they do at dawn.</summary>
    void HoldInAwe(World w, float bright)
    {
        if (bright >= Math.Clamp(Cfg.aweAt, 0.05f, 1)) awed = true;
        if (!awed || bright > FAINT) return;
        awed = false;
        if (!w.IsNight || w.PolygonOpen) return;
        foreach (var enemy in w.Enemies.ToArray())
            if (enemy.Lives()) enemy.Dawn();
    }
}
