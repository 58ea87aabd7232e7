namespace Tarnwel;

/// <summary>
/// Draws a dust storm: haze along the ground, sheets of murk and running sand over the whole view, and what flies in it.
/// </summary>
public sealed partial class Duststorm : Component
{
    const int MAX_VIEWS = 2;

    /// <summary>Different pictures of streaks, and of scraps.</summary>
    const int KINDS = 4;

    /// <summary>Strength of dust below which there is none to see.</summary>
    const float TRACE = 0.01f;

    /// <summary>How far grass bends in full wind, as a multiple of calm weather.</summary>
    const float GRASS_MAX = 2.5f;

    /// <summary>Change of the grass's bending per second, as a multiple of calm weather.</summary>
    const float GRASS_LERP = 1.2f;

    /// <summary>Seconds between two reports in a simulation's log.</summary>
    const float SIM_GAP = 30;

    /// <summary>Colour of the dust in a biome that names none of its own.</summary>
    static readonly Color VEIL = new(0.62f, 0.55f, 0.42f, 1);

    public static Duststorm I;

    /// <summary>What each view shows.</summary>
    readonly ViewFrame[] frames = new ViewFrame[MAX_VIEWS];

    /// <summary>Number of views.</summary>
    int nv = 1;

    /// <summary>The largest share of the storm that any view sees, 0 to 1: a flight leaves the storm below.</summary>
    float seen = 1;

    /// <summary>
    /// Colours of the dust in this biome and of its grains, and the tint of pictures that bring their own colours. In an eclipse
    /// all are redder.
    /// </summary>
    Color veil = VEIL, grit = VEIL, pictureTint = Color.White;

    /// <summary>Layer of the dust in front of the street: that of the one view that sees the street, or 0 for all views.</summary>
    int frontLayer;

    /// <summary>True while no view shows the street.</summary>
    bool frontHide;

    bool simLog;
    float simT;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    /// <summary>Whether dust of this strength has twisters and crackles.</summary>
    static bool Thick(float dust) => dust > TRACE && dust >= Maths.Clamp01(Cfg.twisterFrom);

    protected override void OnWake()
    {
        I = this;
        root = new("dust", Object);
        for (int i = 0; i < KINDS; i++) (streakArt[i], scrapArt[i]) = (Tex.One($"dust_streak_{i}"), Tex.Frames($"debris_{i}"));
        (puffArt, devilArt, tumblerArt) = (Tex.Frames("dust_puff"), Tex.Frames("dust_devil"), Tex.Frames("tumbler"));
        (devilWait, tumblerWait) = (Vary(4, 12), Vary(6, 18));
        simLog = LaunchKeys.Has("--sim");
        if (LaunchKeys.OfWorld.Contains("--twister")) farWait = nearWait = 1;
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    public void Tick(float delta)
    {
        if (Weather.I.Alive() is not { } weather || World.I.Alive() is not { } world || Painter.I is not { } painter) return;
        float dt = Math.Max(delta, 0), wind = weather.WindNow;
        seen = World.MostAir * world.RainShareHeard();
        float dust = Maths.Clamp01(weather.Dust) * seen, murk = Maths.Clamp01(weather.Murk) * seen;
        frontLayer = Secrets.StreetFront(out frontHide);
        FindColors(weather);
        FindViews(world);

        if (dust > TRACE) Sfx.Hold(this, "wind", world.WeatherX, dust);
        GroundDecor.WindK = Maths.Toward(GroundDecor.WindK, Maths.Lerp(1, GRASS_MAX, Math.Abs(wind)), GRASS_LERP * dt);

        // What the steps share. wind: −1 to 1, positive to the right. gust: factor on the speed of what flies. dust: strength of
        // the storm, 0 to 1. murk: how much the wave of murk that passes now hides, 0 to 1.
        float gust = 1 + 0.6f * Math.Abs(weather.Gust);
        Veil(world, wind, dust, murk, dt);
        Front(world, wind, gust, dust, murk, dt);
        Twisters(world, wind, dust, dt);
        DrySparks(world, painter, dust, murk, dt);
        Drifts(world, painter, wind, dust, dt);

        used = 0;
        Streaks(world, wind, gust, dust, murk, dt);
        int streaked = used;
        Puffs(wind, dust, dt);
        int puffed = used;
        Devils(wind, dust, dt);
        int whirled = used;
        Tumblers(wind, dust, dt);
        int tumbled = used;
        Scraps(wind, gust, dust, dt);
        int flown = used;
        Orbit();
        pool.HideFrom(used);
        if (!simLog || (simT += delta) < SIM_GAP) return;
        simT -= SIM_GAP;
        string counts = $"{streaked}/{puffed - streaked}/{whirled - puffed}/{tumbled - whirled}/{flown - tumbled}";
        Log.Info(FormattableString.Invariant($"dust={counts} windK={GroundDecor.WindK:F2} Dust={dust:F2} wind={wind:F2}"));
    }

    void FindColors(Weather weather)
    {
        Color soil = Biomes.Current.Soil?.Dust ?? VEIL;
        veil = weather.Dusty(soil);
        grit = weather.Dusty(new(Math.Min(1.07f * soil.R, 1), Math.Min(1.06f * soil.G, 1), Math.Min(1.05f * soil.B, 1), 0.75f));
        pictureTint = weather.Dusty(Color.White);
    }

    void FindViews(World world)
    {
        nv = world.ViewFrames(frames);
        if (nv > 0) return;
        nv = 1;
        frames[0] = new(world.CameraX, 0, world.ViewHalf, World.SCREEN_H / 2);
    }
}
