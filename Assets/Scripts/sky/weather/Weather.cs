namespace Tarnwel;

/// <summary>
/// Decides by the dice what weather each sol brings, and works out how strong it is now. Other classes draw it, such as Rain.
/// </summary>
public sealed partial class Weather : Component
{
    /// <summary>Storm: rain with lightning. Hurricane: a storm of dust. Saves hold the numbers, so keep their order.</summary>
    public enum Phase { Clear, Overcast, Rain, Storm, Hurricane, Snow, SnowStorm, Blizzard }

    /// <summary>What the rain is made of. Saves hold the numbers, so keep their order.</summary>
    public enum RainKind { Water, Acid, Blood }

    /// <summary>Colours of the kinds of rain.</summary>
    public static readonly Color
        WATER = new(0.72f, 0.81f, 0.90f, 1),
        ACID = new(0.76f, 0.88f, 0.34f, 1),
        BLOOD = new(0.72f, 0.27f, 0.20f, 1);

    public static Weather I;

    /// <summary>True if no weather comes by itself: the sky stays clear until a phase is forced.</summary>
    [Party] public static bool HoldClear;

    /// <summary>
    /// The present weather. Rain and snow are Overcast while they gather and fade; hurricanes and blizzards already have their
    /// own name then. The strengths below follow it slowly.
    /// </summary>
    public Phase Now;

    /// <summary>What falls if it rains.</summary>
    public RainKind Kind;

    /// <summary>
    /// How strong each kind of weather is, 0 to 1. Storm is the thunder alone, which also comes with snow or dust.
    /// </summary>
    public float Cloud, Rain, Storm, Snow, Blizzard, Dust;

    /// <summary>How red the dust is, 0 to 1.</summary>
    public float DustBlood;

    /// <summary>Strength of diamond dust, the glittering ice in still air, 0 to 1.</summary>
    public float Diamond;

    /// <summary>How much rime lies on things, 0 to 1.</summary>
    public float Rime;

    /// <summary>Side of things on which rime grows, from −1 (left) to 1 (right).</summary>
    public float RimeSide = -1;

    /// <summary>How much the present wave of murk hides inside a storm, 0 to 1.</summary>
    public float Murk;

    /// <summary>The steady wind, and a gust, of which half is added to it. Both −1 to 1: positive to the right.</summary>
    public float Wind, Gust;

    /// <summary>How calm it is, 0 to 1: in a lull no wind blows.</summary>
    public float Lull;

    /// <summary>How wet the ground is, 0 to 1.</summary>
    public float Wet;

    /// <summary>True while stone is wet: then digging goes faster.</summary>
    public bool Wetstone;

    /// <summary>How bright lightning makes the sky, 0 to 1.</summary>
    public float Flash;

    /// <summary>Daylight that reaches the ground through clouds and dust: 0 at night, up to 1 on a clear day.</summary>
    public float Sunlight = 1;

    /// <summary>Colour of the rain, which turns slowly into that of its kind.</summary>
    public Color RainColor = WATER;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    /// <summary>True while nothing covers the sky and nothing falls from it, whatever the wind does.</summary>
    public bool Calm => Cloud < 0.05f && Rain < 0.02f && Storm < 0.02f && Dust < 0.02f && Snow < 0.02f && Blizzard < 0.02f;

    protected override void OnWake() => I = this;

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    /// <param name="dt">0 while the world's time stands still.</param>
    public void Tick(float dt)
    {
        // Northern lights need an open sky, so they end weather that is forced.
        if (Held && AuroraClears) Force(Phase.Clear, RainKind.Water);
        var world = World.I;
        if (dt <= 0 || !world.Lives()) return;

        // In the first step of a loaded party: without this the dice would bring the same weather after each load and landing.
        if (FogSol.Day < 0 && world.Resumed) Dice.Stir(Maths.RoundInt(world.SolNow * World.SolLength));
        Schedule(world, dt);
        PlanFog(world);
        MoveChannels(world, dt);
        UpdateLulls(world, dt);
        UpdateWind(dt);
        UpdateGusts(dt);
        UpdateMurkWaves(dt);
        Soak(dt);
        UpdateDiamondDust(world, dt);
        GrowRime(dt);
        Bolts(world, dt);
        Rumbles(world, dt);
        Flashes(dt);
        Tint(world, dt);
        if (Sheltering) Fauna.I.Alive()?.Leave();
    }
}
