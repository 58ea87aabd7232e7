namespace Tarnwel;

/// <summary>The stars: where they are comes from a map, how they behave from the settings. They hang on the sky.</summary>
public static class StarSky
{
    /// <summary>Height of the sun, 0 to 1, below which some stars already show, and how visible they are when it sets.</summary>
    const float LOW_SUN = 0.6f, AT_SUNSET = 0.6f;

    static readonly int StarsId = Shaders.Id("_Stars"), TimeId = Shaders.Id("_StarTime"), ViewId = Shaders.Id("_StarView");
    static readonly int AllId = Shaders.Id("_StarA"), ShareId = Shaders.Id("_StarShare");
    static readonly int WarmId = Shaders.Id("_StarWarm"), ColdId = Shaders.Id("_StarCold");
    static readonly int GreenId = Shaders.Id("_StarGreen"), WhiteId = Shaders.Id("_StarWhite");
    static readonly int TwinkleId = Shaders.Id("_StarTw"), GhostId = Shaders.Id("_StarGh");
    static readonly int FlareId = Shaders.Id("_StarFl"), Flare2Id = Shaders.Id("_StarFl2"), Flare3Id = Shaders.Id("_StarFl3");
    static readonly int PolarId = Shaders.Id("_StarPolar"), Polar2Id = Shaders.Id("_StarPolar2");
    static readonly int PolarColId = Shaders.Id("_StarPolarCol"), RiverId = Shaders.Id("_StarRiver");

    /// <summary>The river of far suns, as it is in a clear night and in a red one.</summary>
    static readonly Color RIVER = new Color32(72, 96, 140), RED_RIVER = new Color32(214, 84, 112);

    static MeshRenderer field;

    /// <summary>Share of the stars' light that clouds and dust let through, 0 to 1.</summary>
    public static float Clear =>
        Weather.I.Alive() is { } weather ? (1 - Maths.Clamp01(weather.Cloud)) * (1 - Maths.Clamp01(weather.Dust)) : 1;

    /// <summary>Puts the stars on a new world's sky.</summary>
    public static void Hang(SceneObject sky, int order)
    {
        field = null;
        if (Tex.Raw("stars") is not { } map || Assets.Load<Material>("Materials/Stars") is not { } material) return;
        Shaders.Values.Set(StarsId, map);
        field = new SceneObject("Stars", sky) { LocalZ = -0.5f }.Add<MeshRenderer>();
        (field.Mesh, field.Material, field.Order, field.Enabled) = (StarMesh.Of(map), material, order, false);
        SunShafts.Clear(field.Object);   // lets the sun's rays through
        OrbitView.Sky(field.Object);
    }

    /// <summary>Hands the shaders the stars' settings and time. Called each frame.</summary>
    public static void Push()
    {
        var (s, values) = (GameConfig.I.sky, Shaders.Values);
        values.Set(TimeId, WorldTime.Now);
        if (World.I.Lives()) PlaceFor(World.I);

        // The livelier the sky, the more stars twinkle, vanish or flare, and the more often, strongly and briefly they do.
        float life = Math.Max(s.starLife, 0), often = Math.Max(life, 0.05f), strong = MathF.Sqrt(life);
        float lengthK = Math.Min(1 / MathF.Sqrt(Math.Max(life, 0.1f)), 3);
        values.Set(AllId, new Vector4(s.stars, s.starBright, s.starSize, s.tintWhite));
        values.Set(ShareId, new Vector4(s.warmShare, s.coldShare, s.greenShare, s.whiteShare));
        values.Set(WarmId, Packed(s.warmColor, s.tintWarm));
        values.Set(ColdId, Packed(s.coldColor, w: 0));
        values.Set(GreenId, Packed(s.greenColor, w: 0));
        values.Set(WhiteId, Packed(s.whiteColor, w: 0));
        float depth = Math.Min(strong * s.twDepth, 1);
        values.Set(TwinkleId, new Vector4(Share(s.twShare), s.twEvery / often, s.twTime * lengthK, depth));
        values.Set(GhostId, new Vector4(Share(s.ghShare), s.ghEvery / often, s.ghFade * lengthK, Math.Max(s.ghGone, 1)));
        values.Set(FlareId, new Vector4(Share(s.flShare), s.flEvery / often, s.flFrom, s.flRay));
        values.Set(Flare2Id, new Vector4(s.flUp * lengthK, s.flHold, s.flDown * lengthK, s.flRayPower * strong));
        values.Set(Flare3Id, new Vector4(s.flCore * strong, s.flHalo * strong, 0, 0));
        values.Set(PolarId, new Vector4(s.polarX, s.polarY, s.polarBright, s.polarSize));
        values.Set(Polar2Id, new Vector4(s.polarHalo, s.polarHaloSize, 0, 0));
        values.Set(PolarColId, Packed(s.polarColor, w: 0));
        values.Set(RiverId, (Vector4)Color.Lerp(RIVER, RED_RIVER, SkyGradients.RedK));

        float Share(float ofAll) => Math.Min(ofAll * life, 1);
    }

    /// <summary>
    /// Tells the shader how large the sky is, how far the current view has risen in it, and how visible the stars are there.
    /// </summary>
    public static void PlaceFor(World w)
    {
        float dusk = AT_SUNSET * (1 - Ease.Smooth(SkyGradients.SunHigh / LOW_SUN));
        float dark = Math.Max(Math.Max(1 - w.Daylight, dusk), LightCore.SpaceK);
        dark *= Clear;
        if (field.Lives()) field.Enabled = dark > 0.01f;
        float high = World.SCREEN_H / World.BaseZoom, up = World.SkyRise;
        var size = new Vector2(high * w.Aspect + 2, high + 2);
        StarMesh.Show(size, up);
        Shaders.Values.Set(ViewId, new Vector4(size, up, Maths.Clamp01(dark)));
    }

    /// <summary>Returns a colour of the settings (0xRRGGBB) with w, another setting, in place of its alpha.</summary>
    static Vector4 Packed(float color, float w) => ((Vector4)ColorField.ToColor(color)) with { W = w };
}
