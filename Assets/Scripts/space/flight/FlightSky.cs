namespace Tarnwel;

/// <summary>
/// The sky as seen in flight: a square in front of a view's camera, painted by a shader. One part lies behind the planets and
/// holds air and stars, the other in front of them: the clouds and, from high up, the globe below.
/// </summary>
[NotSaved("небо полёта: живёт вместе с полётом")]
public sealed class FlightSky : Component
{
    /// <summary>Altitudes in pixels between which this sky takes over from the sky of the ground.</summary>
    public const float FROM = 250, FULL = 1300;

    /// <summary>Growth of <see cref="drift"/> per second.</summary>
    const float WIND = 14;

    /// <summary>Share of the view's height by which the sun is seen lower from high up, like the horizon.</summary>
    const float SUN_DROP = 0.26f;

    /// <summary>Altitudes in pixels between which the sun sinks by SUN_DROP.</summary>
    const float DROP_FROM = 900, DROP_FULL = 7000;

    /// <summary>Sorting orders of the part with air and stars, and of the part with the clouds.</summary>
    const int BACK_ORDER = -100, TOP_ORDER = -96;

    /// <summary>Numbers by which the shader knows the two parts.</summary>
    const int BACK_PART = 1, TOP_PART = 2;

    /// <summary>
    /// Distance from the camera. It is nearer than the ground's sky and its stars, which have the same sorting order.
    /// </summary>
    const float DEPTH = 10;

    /// <summary>Pixels by which the square is larger than the view, so that no gap shows at the edges.</summary>
    const float OVERLAP = 2;

    /// <summary>Opacity up to which this sky isn't drawn.</summary>
    const float UNSEEN = 0.001f;

    static readonly int AltId = Shaders.Id("_Alt"), WeightId = Shaders.Id("_Weight"), DriftId = Shaders.Id("_Drift");
    static readonly int SunXId = Shaders.Id("_SunX"), SunDropId = Shaders.Id("_SunDrop");
    static readonly int NightId = Shaders.Id("_Night"), CloudId = Shaders.Id("_Cloud");
    static readonly int TopId = Shaders.Id("_Top"), MidId = Shaders.Id("_Mid"), BotId = Shaders.Id("_Bot");
    static readonly int BlueId = Shaders.Id("_Blue"), RedKId = Shaders.Id("_RedK");
    static readonly int StarShiftId = Shaders.Id("_StarShift"), PlanetHId = Shaders.Id("_PlanetH");
    static readonly int ViewHId = Shaders.Id("_ViewH"), ViewWId = Shaders.Id("_ViewW"), AspectId = Shaders.Id("_Aspect");
    static readonly int HalfUpId = Shaders.Id("_HalfUp");
    static readonly int SpinId = Shaders.Id("_Spin"), GlobeNId = Shaders.Id("_GlobeN"), GlobeLookId = Shaders.Id("_GlobeLook");
    static readonly int GlobeOxyId = Shaders.Id("_GlobeOxy");
    static readonly int GlobeBlueId = Shaders.Id("_GlobeBlue"), GlobeAcidId = Shaders.Id("_GlobeAcid");

    [Party] static readonly List<FlightSky> all = [];

    /// <summary>The view that is drawn next, or −1 while only one is ever drawn.</summary>
    [Party] static int viewing = -1;

    Material mat;

    /// <summary>The part with air and stars, and the part with the clouds.</summary>
    SpriteRenderer sr, top;
    Camera cam;
    int seat;

    /// <summary>How far the clouds have drifted. The shader gives each layer its own speed.</summary>
    float drift;

    /// <summary>How far the sun is lowered, in heights of the view.</summary>
    float sunDrop;

    /// <summary>Opacity of this sky over that of the ground.</summary>
    float weight;

    /// <summary>Whether the flight is high enough for this sky to show.</summary>
    bool lit;

    public static FlightSky Create(Camera cam, int seat)
    {
        if (!cam.Lives()) return null;
        if (Assets.Load<Material>("Materials/FlightSky") is not { } material)
        {
            Log.Error("Небо полёта: нет материала Materials/FlightSky");
            return null;
        }
        var sky = new SceneObject("flight_sky", cam.Object) { LocalPosition = default, LocalZ = DEPTH }.Add<FlightSky>();
        (sky.cam, sky.seat, sky.mat) = (cam, seat, new(material));
        sky.Build();
        all.Add(sky);
        return sky;
    }

    /// <summary>Tells all skies which view is drawn next.</summary>
    public static void ForView(int i, bool split)
    {
        viewing = split ? i : -1;
        foreach (var sky in all) sky.Gate();
    }

    /// <summary>Returns how far a player's flight lowers the sun, in heights of the view.</summary>
    public static float SunDrop(int seat)
    {
        foreach (var sky in all)
            if (sky.seat == seat && sky.lit) return sky.sunDrop;
        return 0;
    }

    /// <summary>Returns how far the sky of a player's flight covers that over the ground, 0 to 1.</summary>
    public static float Cover(int seat)
    {
        foreach (var sky in all)
            if (sky.seat == seat && sky.lit) return sky.weight;
        return 0;
    }

    public void Tick(float alt, float dt)
    {
        if (!cam.Lives() || !mat.Lives()) return;
        Fit();
        drift += WIND * dt;
        weight = Ease.Smooth(Maths.Share(FROM, FULL, alt));
        lit = weight > UNSEEN;
        Gate();
        sunDrop = SUN_DROP * Ease.Smooth(Maths.Share(DROP_FROM, DROP_FULL, alt));

        var (values, w) = (mat.Values, World.I.Alive());
        values.Set(AltId, alt);
        values.Set(WeightId, weight);
        values.Set(DriftId, drift);
        // By day, how far the sun has crossed the view, 0 to 1; −1 by night.
        values.Set(SunXId, w == null || w.IsNight ? -1 : w.CycleT / Math.Max(World.DayLength, 1));
        values.Set(SunDropId, w?.SunDrop(w.views[seat]) ?? sunDrop);
        values.Set(NightId, w == null ? 0 : 1 - w.Daylight);
        values.Set(TopId, SkyGradients.TopNow);
        values.Set(MidId, SkyGradients.MidNow);
        values.Set(BotId, SkyGradients.BotNow);
        // Green in a red sky would turn it brown, so that air counts as healed.
        values.Set(BlueId, Math.Max(SkyGradients.BlueK, SkyGradients.RedK));
        values.Set(RedKId, SkyGradients.RedK);
        values.Set(CloudId, Weather.I.Alive()?.Cloud ?? 0);
        values.Set(StarShiftId, PlanetGlobe.StarShift);
        // In spite of its name the height of the view, in pixels of the art at the base zoom.
        values.Set(PlanetHId, World.SCREEN_H / Math.Max(World.BaseZoom, 0.1f));
        Globe(values);
    }

    /// <summary>Tells the shader how the globe is turned and how its biomes look.</summary>
    static void Globe(MaterialValues values)
    {
        PlanetGlobe.Halos(out var blue, out var acid);
        values.Set(SpinId, PlanetGlobe.Spin);
        values.Set(GlobeNId, PlanetGlobe.Count);
        values.Set(GlobeLookId, PlanetGlobe.Looks());
        values.Set(GlobeOxyId, PlanetGlobe.Oxygen());
        values.Set(GlobeBlueId, blue);
        values.Set(GlobeAcidId, acid);
    }

    protected override void OnLate() => Fit();

    protected override void OnGone() => all.Remove(this);

    void Build()
    {
        var white = Sprite.Whole(Texture.Painted("flight_sky", 1, 1, [Color.White]), new(0.5f, 0.5f));
        OwnedAssets.Hold(Object, mat, white, white.Texture);
        mat.Values.Set("_Stars", Tex.Raw("stars"));
        sr = Object.Add<SpriteRenderer>();
        (sr.Sprite, sr.Material, sr.Order) = (white, mat, BACK_ORDER);
        top = Object.AddSprite("flight_sky_top", mat, TOP_ORDER, white);
        sr.Values.Set("_Part", BACK_PART);
        top.Values.Set("_Part", TOP_PART);
        OrbitView.Sky(Object);
        top.Object.Layer = Object.Layer;
        Gate();
    }

    /// <summary>Makes the square as large as the camera's view, and puts the horizon into the player's half of the screen.</summary>
    void Fit()
    {
        if (!cam.Lives()) return;
        float high = 2 * cam.HalfHeight, wide = high * cam.Aspect;
        Object.Scale = new(wide + OVERLAP, high + OVERLAP);
        mat.Values.Set(ViewHId, high);
        mat.Values.Set(ViewWId, wide);
        mat.Values.Set(AspectId, cam.Aspect);
        mat.Values.Set(HalfUpId, -(World.I.Alive()?.SkyOffYOf(seat) ?? 0) / Math.Max(high, 1));
    }

    /// <summary>Shows this sky only in its own player's view.</summary>
    void Gate()
    {
        // In a network game the host has two views but draws only the first, so nothing sets "viewing" there.
        int drawn = viewing < 0 ? World.OwnSeat : viewing;
        sr.Enabled = top.Enabled = lit && (drawn == seat || !World.I.Lives() || !World.I.ViewsSplit);
    }
}
