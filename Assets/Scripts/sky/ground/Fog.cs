namespace Tarnwel;

/// <summary>
/// Thick fog that lies over the ground now and then, one layer behind the machines and a thinner one in front of them.
/// </summary>
[NotSaved("туман: приходит по плану сола, начатый не пишется")]
public sealed partial class Fog : Component
{
    const int ORDER_BACK = 317, ORDER_FRONT = 7511;

    /// <summary>Share of the day that counts as its morning.</summary>
    public const float MORNING = 0.25f;

    public static Fog I;

    /// <summary>True if no fog comes by itself.</summary>
    [Party] public static bool Off;

    /// <summary>
    /// On: fog lies, comes or melts. The others tell of the last fog. Red: it is the red one of blood nights. Frost: it came while
    /// it was cold enough for snow.
    /// </summary>
    public bool On, Red, Frost;

    /// <summary>Strength of a morning's fog as it is seen, 0 to 1: none from space. 0 for other fog.</summary>
    public float MorningShow;

    /// <summary>Colour of a morning's fog.</summary>
    public Color MorningTint;

    /// <summary>True if the present fog began in the morning.</summary>
    bool morningFog;

    /// <summary>Seconds since the fog began, and seconds that it lasts.</summary>
    float age, life;

    /// <summary>Height of the fog in pixels, and its opacity.</summary>
    float height, density;

    /// <summary>Random number that gives each fog another shape.</summary>
    float seed;

    static FogCfg Cfg => GameConfig.I.fog;

    public static void Create()
    {
        if (!I.Lives()) new SceneObject("Fog").Add<Fog>();
    }

    protected override void OnWake()
    {
        I = this;
        foreach (string key in LaunchKeys.OfWorld)
            if (key == "--fog" || key.StartsWith("--fog=", StringComparison.Ordinal))
                asked = key == "--fog=red" ? Asked.Red : Asked.Fog;
        if (!BuildLayers()) Enabled = false;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } world) return;
        if (asked != Asked.None) Begin(asked == Asked.Red);
        asked = Asked.None;
        if (!World.TimeHeld) Drift(world);
        MorningShow = morningFog ? Strength * World.MostAir : 0;
        if (MorningShow > 0) MorningTint = Tint(world);
        Draw(world);
    }

    /// <summary>Lets fog come and melt. Like the weather that plans it, it waits while the world's time is held.</summary>
    void Drift(World world)
    {
        Schedule(world);
        if (!On) return;
        age += Time.Delta;
        On = age < life;
    }

    public void Begin(bool red)
    {
        On = true;
        Red = red;
        Frost = !red && Weather.Frosty;
        morningFog = !red && World.I.Alive() is { IsNight: false } world && world.CycleT < MORNING * World.DayLength;
        age = 0;
        if (Weather.I is { FogSol: { Life: > 0 } look })
            (life, height, density, seed) = (look.Life, look.Height, look.Density, look.Seed);
        else RollLook();
        string name = red ? "Туман красный" : "Туман";
        Log.Info(FormattableString.Invariant($"{name}: высота {height:0}, густота {density:0.00}, {life:0} с"));
    }

    /// <summary>Lets the fog start to melt.</summary>
    public void End() => age = Math.Max(age, life - Cfg.fadeOut);

    /// <summary>Chooses the fog's look at random when the weather hasn't planned it.</summary>
    void RollLook()
    {
        float usual = Math.Max(Cfg.height, 1);
        life = SharedRandom.Range(Cfg.lastMin, Cfg.lastMax);
        if (SharedRandom.Value < Cfg.tallChance) height = SharedRandom.Range(2 * usual, Cfg.tallMax);
        else height = usual * SharedRandom.Range(1 - Cfg.heightSpread, 1 + Cfg.heightSpread);
        density = Maths.Clamp01(Cfg.density + SharedRandom.Range(-Cfg.densitySpread, Cfg.densitySpread));
        seed = SharedRandom.Range(0f, 100f);
    }

    /// <summary>How far the fog has come or is still there, 0 to 1.</summary>
    public float Strength
    {
        get
        {
            if (!On) return 0;
            float come = age / Math.Max(Cfg.fadeIn, 0.1f), left = (life - age) / Math.Max(Cfg.fadeOut, 0.1f);
            return Ease.Smooth(Math.Min(come, left));
        }
    }

    /// <summary>Colour of the fog in the present light. Red fog glows by itself, so the night dims it less.</summary>
    Color Tint(World world)
    {
        var (night, color) = Red ? (Cfg.redNight, Cfg.redColor) : (Cfg.nightBright, Frost ? Cfg.frostColor : Cfg.color);
        return ColorField.ToColor(color) * Maths.Lerp(night, 1, world.Daylight);
    }
}
