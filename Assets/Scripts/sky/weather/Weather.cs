namespace Tarnwel;

/// <summary>What weather each sol brings, and how strong it is now. All it decides goes by the dice; others draw it.</summary>
public sealed partial class Weather : Component
{
    // The numbers are in saves.
    public enum Phase { Clear, Overcast, Rain, Storm, Hurricane, Snow, SnowStorm, Blizzard }

    public enum RainKind { Water, Acid, Blood }

    public static readonly Color
        WATER = new(0.72f, 0.81f, 0.90f, 1),
        ACID = new(0.76f, 0.88f, 0.34f, 1),
        BLOOD = new(0.72f, 0.27f, 0.20f, 1);

    public static Weather I;

    /// <summary>The sky stays clear.</summary>
    [Party] public static bool HoldClear;

    public Phase Now;
    public RainKind Kind;

    /// <summary>How strong each kind of weather is, 0 to 1.</summary>
    public float Cloud, Rain, Storm, Snow, Blizzard, Dust;

    /// <summary>How red the dust is.</summary>
    public float DustBlood;

    /// <summary>Glittering ice in still air, and rime on things and the side it grows on.</summary>
    public float Diamond, Rime, RimeSide = -1;

    /// <summary>Waves of murk inside a storm.</summary>
    public float Murk;

    /// <summary>The steady wind, blowing to the right when positive, and what a gust adds.</summary>
    public float Wind, Gust;

    /// <summary>How calm it is.</summary>
    public float Lull;

    /// <summary>How wet the ground is; on wet stone digging goes faster.</summary>
    public float Wet;
    public bool Wetstone;

    /// <summary>How bright lightning makes the sky.</summary>
    public float Flash;

    /// <summary>What daylight reaches the ground.</summary>
    public float Sunlight = 1;
    public Color RainColor = WATER;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    /// <summary>Nothing covers the sky and nothing falls from it.</summary>
    public bool Calm => Cloud < 0.05f && Rain < 0.02f && Storm < 0.02f && Dust < 0.02f && Snow < 0.02f && Blizzard < 0.02f;

    protected override void OnWake() => I = this;

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    /// <param name="dt">0 while the world's time stands still.</param>
    public void Tick(float dt)
    {
        if (Held && AuroraClears) Force(Phase.Clear, RainKind.Water);
        var world = World.I;
        if (dt <= 0 || !world.Lives()) return;

        Schedule(world, dt);
        PlanFog(world);
        MoveChannels(world, dt);
        Lulls(world, dt);
        Winds(dt);
        Gusts(dt);
        MurkWaves(dt);
        Soak(dt);
        DiamondDust(world, dt);
        GrowRime(dt);
        Bolts(world, dt);
        Rumbles(world, dt);
        Flashes(dt);
        Tint(world, dt);
        if (Sheltering) Fauna.I.Alive()?.Leave();
    }
}
