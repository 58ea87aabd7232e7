namespace Tarnwel;

/// <summary>
/// The light model. Once a frame it bends the sky's light by weather, eclipse, space and dark places, says how dark it is, and
/// gives the light to the world.
/// </summary>
public static partial class LightCore
{
    /// <summary>Brightness of the darkest places when the setting for it is 1.</summary>
    const float GLOOM_BASE = 0.82f;

    /// <summary>Minimum difference in brightness between white light and a usual night.</summary>
    const float NIGHT_FLOOR = 0.05f;

    /// <summary>Share of the light that a closed cover of clouds takes away.</summary>
    const float CLOUD_SHADE = 0.35f;

    /// <summary>Largest share of the light that may come from above.</summary>
    const float MOST_SKY = 0.6f;

    /// <summary>Tints of the light in full dust, and in a full blizzard, which turns it grey first.</summary>
    static readonly Color DUST_SUN = new(1.15f, 0.82f, 0.42f), BLIZZARD = new(0.95f, 0.99f, 1.06f);
    static readonly Color SPACE_LIT = new(0.95f, 0.95f, 0.97f);

    /// <summary>How dark it is where this machine's player is, 0 to 1. Of two at one screen, the first counts.</summary>
    [Party] public static float Darkness { get; private set; }

    /// <summary>How dark the open sky is, 0 to 1, with the light that the aurora and space add.</summary>
    [Party] public static float SkyDark { get; private set; }

    /// <summary>
    /// How dark the open sky is, 0 to 1, without the light of the aurora and of space. By this the aurora appears.
    /// </summary>
    [Party] public static float GroundDark { get; private set; }

    /// <summary>Colour of the light in this frame where this machine's player is.</summary>
    [Party] public static Color Lit { get; private set; } = Color.White;

    /// <summary>Like Lit, but for the view that is placed or drawn now.</summary>
    [Party] public static Color LitNow = Color.White;

    /// <summary>Strongest channel of the colour of <see cref="LitNow"/>.</summary>
    public static float Ambient => Strongest(LitNow);

    /// <summary>How far the light has turned to that of a blood night, 0 to 1, with a smooth start and end.</summary>
    [Party] public static float Blood { get; private set; }

    /// <summary>Like Blood, but at a steady pace.</summary>
    [Party] static float bloodRun;

    /// <summary>Share of the current view that is space, 0 to 1.</summary>
    [Party] public static float SpaceK;

    /// <summary>The frame's light before any space was mixed in.</summary>
    [Party] static Color litAir = Color.White;

    /// <summary>True if the state of the light is written to the log.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Probe;

    static GameConfig.LightCfg Cfg => GameConfig.I.light;

    /// <summary>1 in the open air, 0 in space.</summary>
    public static float Air => 1 - Maths.Clamp01(SpaceK);

    /// <summary>How dark it is at this place, 0 to 1, whichever view is drawn now.</summary>
    public static float Dark(float x) => Maths.Clamp01(Math.Max(SkyDark, Gloom.At(x)));

    /// <summary>How strongly lamps at this place shine, 0 to 1: little by day, fully in the dark.</summary>
    public static float LightK(float x) => Maths.Lerp(Maths.Clamp01(Cfg.lampDay), 1, Dark(x));

    /// <summary>How dark the place around a hero is; a lit secret room isn't.</summary>
    static float PlaceDark(int seat, float x) =>
        Gloom.At(x) * (1 - Maths.Clamp01(Secrets.SeatEnter(seat))) * (1 - Maths.Clamp01(World.SpaceOf(seat)));

    /// <summary>The world's light at midnight.</summary>
    /// <param name="blood">From 0, a usual night, to 1, a blood night.</param>
    public static Color Night(float blood) => SkyGradients.NightLight(blood);

    /// <summary>Forgets the last world's light. All that is marked [Party] has been put back already.</summary>
    public static void Begin() => (global, sky) = (null, null);

    /// <summary>Turns the light towards that of a blood night, or back.</summary>
    public static void Bleed(bool blood, float dt)
    {
        float target = blood ? 1 : 0, fade = Math.Max(Cfg.bloodFade, 0);
        bloodRun = fade < 0.01f ? target : Maths.Toward(bloodRun, target, Math.Max(dt, 0) / fade);
        Blood = Ease.Smooth(bloodRun);
    }

    /// <summary>Switches to the light of a blood night, or back, without a fade.</summary>
    public static void SettleBlood(bool blood) => Blood = bloodRun = blood ? 1 : 0;

    /// <summary>Lights the world for this frame.</summary>
    /// <param name="sun">The light as the sky has it at this hour.</param>
    /// <param name="ground">Pictures of the ground, which take the light's colour.</param>
    public static Color Tick(World w, Color sun, List<SpriteRenderer> ground)
    {
        var weather = Weather.I.Alive();
        var lit = weather == null ? sun : Weathered(sun, weather);
        float darkened = Strongest(sun) / Math.Max(Strongest(lit), 0.01f);
        nightEyes = Maths.Lerp(1, darkened, WIDE_EYES * Maths.Clamp01(1 - w.Daylight));
        if (Eclipse.I.Lives()) lit = Eclipse.I.Light(lit, w.NightLight);
        GroundDark = DarknessOf(lit);
        if (Aurora.I.Lives()) lit = Aurora.I.Light(lit);
        litAir = new(Math.Min(lit.R, 1), Math.Min(lit.G, 1), Math.Min(lit.B, 1), lit.A);
        SkyDark = DarknessOf(Color.Lerp(litAir, SPACE_LIT, World.LeastSpace));

        float x = w.GloomXOf(World.OwnSeat);
        Darkness = DarkInView(x);
        Lit = LitNow = LitAt(x).WithAlpha(1);

        ShareOut(Lit);
        TintGround(w, Lit, Darkness, ground);
        DimManaged();
        Heroes();
        Floods();
        Masts();
        return Lit;
    }

    /// <summary>How dark it is at x in the view that is drawn now, 0 to 1.</summary>
    public static float DarkInView(float x) => Maths.Clamp01(Math.Max(SkyDark, Gloom.At(x) * Air));

    /// <summary>Returns the light of the view that is drawn now, with the gloom of the place where its player is.</summary>
    /// <param name="x">World x of the player; NaN for no gloom.</param>
    public static Color LitAt(float x) => LitAt(x, SpaceK);

    /// <param name="space">Share of space in the view, 0 to 1.</param>
    static Color LitAt(float x, float space)
    {
        float air = 1 - Maths.Clamp01(space), flash = Maths.Clamp01(0.8f * Lightning.OnLand) * air;
        return Color.Lerp(Gloomy(Color.Lerp(litAir, SPACE_LIT, space), Gloom.At(x) * air), Color.White, flash);
    }

    static Color Weathered(Color lit, Weather weather)
    {
        lit *= 1 - CLOUD_SHADE * weather.Cloud;
        float dust = Maths.Clamp01(weather.Dust);
        lit = Color.Lerp(lit, (lit * DUST_SUN).WithAlpha(1), dust);
        float snow = Maths.Clamp01(weather.Blizzard) * Maths.Clamp01(GameConfig.I.snow.blizzardGrey);
        float grey = 0.299f * lit.R + 0.587f * lit.G + 0.114f * lit.B;
        return Color.Lerp(lit, (BLIZZARD * grey).WithAlpha(1), snow);
    }

    /// <summary>Darkens the light for a dark place, which keeps some of the night's colour.</summary>
    static Color Gloomy(Color lit, float gloom)
    {
        if (gloom <= 0) return lit;
        var floor = Hue(Night(Blood)) * (Maths.Clamp01(Cfg.gloomFloor) * GLOOM_BASE);
        return Color.Lerp(lit, new(Math.Min(lit.R, floor.R), Math.Min(lit.G, floor.G), Math.Min(lit.B, floor.B), lit.A), gloom);
    }

    /// <summary>How dark a light is: 0 if it is white, 1 if it is no brighter than a usual night's.</summary>
    static float DarknessOf(Color lit)
    {
        float floor = Math.Max(1 - Strongest(Night(blood: 0)), NIGHT_FLOOR);
        return Maths.Clamp01((1 - Strongest(lit)) / floor);
    }

    static float Strongest(Color c) => Math.Max(c.R, Math.Max(c.G, c.B));

    /// <summary>The colour at full strength.</summary>
    static Color Hue(Color c) => Strongest(c) is > 0.001f and var most ? new(c.R / most, c.G / most, c.B / most) : Color.White;

    /// <summary>Makes the painted lamps follow their things. Call it after everything has moved.</summary>
    public static void Late()
    {
        SyncLamps();
        if (Probe) ProbeLog();
    }
}
