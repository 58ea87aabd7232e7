namespace Tarnwel;

/// <summary>Draws the rain and makes it heard.</summary>
public sealed partial class Rain : Component
{
    /// <summary>Maximum number of splashes, puffs of steam, drops on stones and glints that may start in one frame.</summary>
    const int SPLASH_BURST = 8, STEAM_BURST = 4, WASH_BURST = 12, GLINT_BURST = 3;

    /// <summary>Pixels per second squared at which splashed droplets fall back.</summary>
    const float GRAVITY = 320;

    /// <summary>
    /// Sounds of ever stronger rain, with the strength at which each one begins, is full, starts to fade and is gone.
    /// Rain is never stronger than 1, so the last one stays.
    /// </summary>
    static readonly (string Sound, float From, float Full, float Fades, float Gone)[] VOICES =
    [
        ("rain_onset", 0.15f, 0.22f, 0.34f, 0.72f),
        ("rain_first", 0.26f, 0.44f, 0.58f, 0.8f),
        ("rain_early", 0.52f, 0.64f, 0.76f, 0.88f),
        ("rain",       0.7f,  0.82f, 0.9f,  1),
        ("rain_heavy", 0.86f, 0.97f, 2,     3),
    ];

    public static Rain I;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    protected override void OnWake()
    {
        I = this;
        BuildLayers();
        BuildSplashes();
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    public void Tick(float dt)
    {
        if (dt <= 0 || Weather.I.Alive() is not { } weather) return;
        if (World.I.Alive() is not { } world || Camera.Main is not { } eye) return;
        float force = weather.Rain * World.MostAir * world.RainShareHeard();
        foreach (var voice in VOICES) Sound(voice, force, world.WeatherX);

        force = Maths.Clamp01(force);
        var view = new Sight(world, world.ViewX, world.ViewHalf);
        DrawLayers(weather, world, eye, force, dt);
        DrawSplashes(weather, view, force, dt);
        if (weather.Kind == Weather.RainKind.Acid) Steam(view, force, dt);
        WashStones(weather, view, dt);
        AddGlints(weather, view, dt);
    }

    void Sound((string Sound, float From, float Full, float Fades, float Gone) voice, float force, float x)
    {
        float begun = (force - voice.From) / (voice.Full - voice.From), left = (voice.Gone - force) / (voice.Gone - voice.Fades);
        float gain = Maths.Clamp01(Math.Min(begun, left));
        if (gain > 0.01f) Sfx.Hold(this, voice.Sound, x, gain);
    }

    /// <summary>Turns the strength of rain or snow, 0 to 1, into how thick it looks: that rises slowly, then ever faster.</summary>
    public static float Rise(float k)
    {
        const float CURVE = 4.5f;
        return (Maths.Exp(CURVE * Maths.Clamp01(k)) - 1) / (Maths.Exp(CURVE) - 1);
    }

    /// <summary>What the views show of the ground. X and Half are the first view's middle and half its width.</summary>
    readonly record struct Sight(World World, float X, float Half)
    {
        /// <summary>Ground in sight, as a multiple of one view: more with two views.</summary>
        public float ViewWidths => World.ViewSpread(Half);

        public float RandomX() => World.RandomViewX(X, Half);
        public bool Sees(Entity e) => e.Lives() && World.InViews(e.X, X, Half);
    }

    /// <summary>Adds to what is due, and returns how many of it start in this frame: "burst" at most.</summary>
    static int CountDue(ref float sum, float more, int burst)
    {
        sum += more;
        int n = Math.Min((int)sum, burst);
        sum = Math.Min(sum - n, burst);
        return n;
    }
}
