namespace Tarnwel;

/// <summary>What weather each sol brings, and how strong it is now.</summary>
public sealed partial class Weather : Component
{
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

    /// <summary>Lightning struck here, and hit this or nothing.</summary>
    [Unbuilt] public event Action<Vector2, Entity> Strike { add { } remove { } }

    /// <summary>Wind and gust together, -1 to 1.</summary>
    [Unbuilt] public float WindNow => 0;

    /// <summary>A storm makes everybody on foot slower.</summary>
    [Unbuilt] public static float Slow => 1;

    /// <summary>How fast the hero walks with or against the storm.</summary>
    [Unbuilt] public static float WindPace(float dir) => 1;
    [Unbuilt] public float DigPace => 1;

    /// <summary>Animals hide from a dust storm.</summary>
    [Unbuilt] public static bool Sheltering => false;

    /// <summary>Bolts fall.</summary>
    [Unbuilt] public bool Striking => false;

    [Unbuilt] public void Tick(float dt) { }

    /// <summary>A bolt at a chosen place.</summary>
    [Unbuilt] public void Zap(Vector2 at, Entity target) { }
    [Unbuilt] public WeatherSave Capture() => new();
    [Unbuilt] public void Restore(WeatherSave s) { }

    /// <summary>Everything is at once as strong as it is going to be.</summary>
    [Unbuilt] public void Settle() { }
    [Unbuilt] public string Report() => "";
}
