namespace Tarnwel;

/// <summary>The northern lights, which hold creatures in awe.</summary>
[NotSaved("северное сияние: поднятая партия начинается без него")]
public sealed partial class Aurora : Component
{
    /// <summary>Share of the night by which the northern lights are due. Bad weather can delay them.</summary>
    const float LATEST_START = 0.3f;

    /// <summary>Darkness of the sky at which the lights begin to show, and at which they have their full strength.</summary>
    const float DARK_FROM = 0.3f, DARK_FULL = 0.8f;

    /// <summary>Strength below which the lights can't be seen.</summary>
    const float FAINT = 0.001f;

    /// <summary>Shortest fade in seconds, whatever the settings say.</summary>
    const float LEAST_FADE = 0.1f;

    public static Aurora I;

    /// <summary>
    /// True while the lights burn, also if nobody sees them. Those that outlast their night burn on by day, and keep that sol's
    /// sky clear.
    /// </summary>
    public bool On;

    /// <summary>True while the lights are due but wait for a clear sky: Weather.Calm, whatever the wind does.</summary>
    bool pending;

    /// <summary>Whether it was night, and a blood night, in the last frame.</summary>
    bool wasNight, wasBlood;

    /// <summary>True while creatures stand spellbound.</summary>
    bool awed;

    /// <summary>True if a launch key asks for the lights, until they have been called.</summary>
    bool demo;

    /// <summary>Seconds since the lights began, and seconds for which they last.</summary>
    float age, life;

    /// <summary>Brightness of this night's lights: that of the settings, give or take a little.</summary>
    float strength;

    /// <summary>Random number that gives each night's curtains another shape.</summary>
    float seed;

    /// <summary>Seconds into the night at which the lights will be due; negative if they won't, or were already.</summary>
    float startAt = -1;

    /// <summary>Sol on which the lights last began; long ago before the first time.</summary>
    int lastDay = -10;

    /// <summary>Share of the lights' brightness that is left by their fade and by the sky's darkness, 0 to 1.</summary>
    float shine;

    /// <summary>Share of the lights' brightness that reaches the player who sees most of them, 0 to 1.</summary>
    float seen;

    /// <summary>Brightness that tints the world: seen times this night's strength.</summary>
    float now;

    static AuroraCfg Cfg => GameConfig.I.aurora;

    /// <summary>Share of the lights that the current view shows: none from space, or where the far land has sunk away.</summary>
    static float Open => LightCore.Air * World.LandSeen;

    /// <summary>True while the lights are on or due: both need an open sky.</summary>
    public bool WantsClear => pending || On;

    /// <summary>True while creatures stand still and look at the lights.</summary>
    public static bool Awe => I.Lives() && I.awed;

    public static void Create(Camera cam)
    {
        if (!I.Lives()) new SceneObject("Aurora", cam.Object) { LocalPosition = default, LocalZ = QUAD_Z }.Add<Aurora>();
    }

    /// <summary>
    /// The world's light with the curtains' colour in it. Light is added linearly, so only a share of it is taken: more would
    /// turn the night into day.
    /// </summary>
    /// <param name="lit">The world's light without the curtains.</param>
    public Color Light(Color lit)
    {
        const float MOST = 1.5f, LINEAR = 0.3f;
        if (now <= FAINT) return lit;
        float share = Maths.Clamp01(Cfg.light) * Math.Min(now, MOST) * LINEAR;
        return (lit + ColorField.ToColor(Cfg.lightColor) * share).WithAlpha(lit.A);
    }

    /// <summary>Asks for an aurora. It begins as soon as the sky is clear.</summary>
    public void Begin() => pending |= !On;

    /// <summary>Lets the lights fade out from now on.</summary>
    public void End()
    {
        pending = false;
        float share = Math.Min(age / Math.Max(Cfg.fadeIn, LEAST_FADE), 1);
        life = Math.Min(life, age + share * Math.Max(Cfg.fadeOut, LEAST_FADE));
    }

    protected override void OnWake()
    {
        I = this;
        Enabled = BuildQuad();
        demo = LaunchKeys.OfWorld.Contains("--aurora");
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w) return;
        if (demo) Demonstrate(w);

        // While time on the ground is held, the sky in space may turn on, but creatures stand still, and the lights with them.
        bool held = World.TimeHeld;
        if (!held) Follow(w);

        float fade = Ease.Smooth(Burn(held ? 0 : Time.Delta));
        shine = fade * Maths.Share(DARK_FROM, DARK_FULL, LightCore.GroundDark);
        seen = shine * Math.Max(Open, Seat.Two ? 1 - World.SpaceOf(seat: 1) : 0);
        now = seen * strength;

        // The colour of the light depends on where a view looks, so what changes play goes by the clock's darkness.
        if (!held) HoldInAwe(w, fade * Maths.Share(DARK_FROM, DARK_FULL, 1 - w.Daylight));
        Draw(w.ViewCam);
    }

    /// <summary>Follows the night, and lights the sky once the lights are due and nothing covers it.</summary>
    void Follow(World w)
    {
        if (w.IsNight) Schedule(w);
        else if (wasNight) pending = false;
        (wasNight, wasBlood) = (w.IsNight, w.IsNight && w.BloodNight);
        if (pending && !On && (Weather.I.Alive()?.Calm ?? true)) Ignite(w);
    }

    /// <summary>
    /// Decides at nightfall whether and at what time the lights are due tonight. Once they are due, they wait for a clear sky.
    /// </summary>
    void Schedule(World w)
    {
        if (!wasNight)
        {
            startAt = RollTonight(w) ? Dice.Range(0, LATEST_START * World.NightLength) : -1;
            // A party that is loaded later in the night has missed them.
            if (startAt < w.CycleT) startAt = -1;
        }
        if (w.BloodNight && !wasBlood)
        {
            startAt = -1;
            End();
        }
        if (startAt < 0 || w.CycleT < startAt || On) return;
        // Lights whose time the clock has leapt over are missed.
        pending |= w.CycleT - startAt < Fog.LEAP;
        startAt = -1;
    }

    /// <summary>
    /// Decides at random whether there are lights tonight: never in the first nights, in a blood night, or in two in a row.
    /// </summary>
    bool RollTonight(World w)
    {
        if (BackdropForge.On || w.BloodNight || w.Day <= Maths.RoundInt(Cfg.quietDays)) return false;
        // The night after the lights never has any, so the others need better odds.
        return w.Day - lastDay != 1 && Cfg.everyDays > 0 && Dice.value < 1 / Math.Max(Cfg.everyDays - 1, 1);
    }

    void Ignite(World w)
    {
        (pending, On, lastDay, age) = (false, true, w.Day, 0);
        life = World.NightLength * Dice.Range(Math.Min(Cfg.lastMin, Cfg.lastMax), Math.Max(Cfg.lastMin, Cfg.lastMax));
        strength = Math.Max(0, Cfg.strength * (1 + Dice.Range(-Cfg.strengthSpread, Cfg.strengthSpread)));
        seed = Vary(0, 10);
        Log.Info(FormattableString.Invariant($"Северное сияние: сила {strength:F2}, {life:F0} с"));
    }

    /// <summary>Moves the lights' age on. Returns their fade, which rises to 1 at first and falls to 0 at the end.</summary>
    float Burn(float dt)
    {
        if (!On) return 0;
        age += dt;
        On = age < life;
        return On ? Math.Min(age / Math.Max(Cfg.fadeIn, LEAST_FADE), (life - age) / Math.Max(Cfg.fadeOut, LEAST_FADE)) : 0;
    }

    /// <summary>
    /// Holds creatures spellbound from when the lights are bright until the last of them is gone. Then the creatures do what they
    /// do at dawn.
    /// </summary>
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
