namespace Tarnwel;

// Sky and land: what they are made of, and where a view sees them.
public sealed partial class World
{
    internal LandPlanes Land => field ??= new(this);

    // What others ask the world about its land; LandPlanes explains each.
    public List<LandPlanes.Layer> layers => Land.layers;
    public SpriteRenderer groundLayer => Land.groundLayer;
    public SpriteRenderer foreLayer => Land.foreLayer;
    public SpriteRenderer foreFillSr => Land.foreFillSr;
    public static float NearFoot => I.Lives() ? I.Land.NearFoot : 0;
    public static float LandSeen => I.Lives() ? I.Land.LandSeen : 1;

    /// <summary>Pixels that a plane sinks below a view that rises by lift: the farther it is, the fewer.</summary>
    public static float PlaneDrop(float scroll, float lift) => LandPlanes.PlaneDrop(scroll, lift);
    public void SortRidge(string layer) => Land.SortRidge(layer);
    public bool BehindFarPlans(float x, float y) => Land.BehindFarPlans(x, y);

    /// <summary>Windows that are lit at night in the planes and the far places.</summary>
    public readonly CityWindows Windows = new();

    /// <summary>The grass that spreads from the tree.</summary>
    public readonly Meadow Meadow = new();

    /// <summary>What grows and lies along the ground's edge.</summary>
    public GroundDecor decor;

    /// <summary>The sky is one large rectangle with a material of its own.</summary>
    public Material skyMat;
    public SpriteRenderer skySr;

    /// <summary>The object of skySr: as large as the view, and put in front of each camera that draws.</summary>
    public SceneObject sky;

    /// <summary>The ringed planet, and the other one, which crosses the sky by night.</summary>
    public SceneObject saturn => ringedPlanet.saturnSpr?.Object;
    public SceneObject planet => planetSpr?.Object;

    /// <summary>
    /// Whether the sky's editor hides the three far planes and their haze, for a look at the sky. The ground stays, and in the
    /// players' game this has no effect.
    /// </summary>
    [Lasting(Because.TOOL)]
    public static bool HideParallax;
    internal static bool ParallaxHidden => HideParallax && !ReleaseMode.On;

    MorningFog MorningFog => field ??= new(this);
    ShootingStars ShootingStars => field ??= new(this);

    /// <summary>How thick the morning fog is, 0 to 1.</summary>
    public float fogK => MorningFog.fogK;

    public void BuildGround()
    {
        Land.BuildGround();
        decor = new(BiomeRoot, Biomes.Current.Decor);
        Land.BuildRidge();
        Water.Sync(BiomeRoot, groundLayer);
    }

    /// <summary>Puts ground, planes and far places where the current view sees them. Called for each camera that draws.</summary>
    public void PlaceLayers()
    {
        float cx = V.Cam.Object.Position.X;
        PlaceScenery(cx);
        Land.PlaceLayers();
        PlaceLocations(cx);
    }

    /// <summary>Places what has planes of its own. The planner's screen sees each of them from its own middle.</summary>
    void PlaceLocations(float cx)
    {
        bool held = LayoutScreen.Holds;
        if (forest.Lives()) forest.Place(held ? forest.X : cx);
        if (derelict.Lives()) derelict.Place(held ? derelict.X : cx);
        if (glassworks.Lives()) glassworks.Place(held ? glassworks.X : cx);
        if (oracleDunes.Lives()) oracleDunes.Place(held ? oracleDunes.X : cx);
        if (TitanShaft.I.Lives()) TitanShaft.I.PlaceApron(held ? TitanShaft.I.X : cx);
    }

    /// <summary>How bright a colour in linear light looks.</summary>
    public static float LinLuma(Color lin) => 0.2126f * lin.R + 0.7152f * lin.G + 0.0722f * lin.B;

    /// <summary>Height in pixels whose sky the current view shows.</summary>
    public float ViewSkyLift => vi != 0 ? V.skyLift : SkyLift;

    /// <summary>Gets both ends (world x) of the stretch that only the second view shows. Returns false if there is none.</summary>
    /// <param name="half">
    /// Half the width of the first view, and the pixels that count beyond its edge. As many count beyond the second view's edges,
    /// even if that view is wider.
    /// </param>
    public bool SecondSpan(float half, out float lo, out float hi)
    {
        lo = hi = 0;
        if (Second2 is not { } second || views[0].Cam.Alive() is not { } first) return false;
        float x = first.Object.Position.X, other = second.Object.Position.X, wide = half + second.HalfWidth - first.HalfWidth;
        lo = other < x ? other - wide : Math.Max(other - wide, x + half);
        hi = other < x ? Math.Min(other + wide, x - half) : other + wide;
        return hi > lo;
    }
}
