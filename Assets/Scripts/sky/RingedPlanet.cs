namespace Tarnwel;

/// <summary>The planet with rings that hangs in the upper right of the sky. By day the bright air nearly hides it.</summary>
public sealed class RingedPlanet
{
    const int ORDER = -99;

    /// <summary>
    /// Pixels, on a screen 720 pixels high: from the planet to the right edge of the view, and from the view's middle up to the
    /// planet. It hangs lower in half a screen.
    /// </summary>
    const float RIGHT = 280, UP = 220;

    /// <summary>Distance from the camera.</summary>
    const float DEPTH = 25;

    /// <summary>
    /// Daylight from which on the bright air hides the planet, and the share of its opacity that broad daylight takes.
    /// </summary>
    const float DAY_FROM = 0.4f, DAY_HIDES = 0.92f;

    static readonly int AirId = Shaders.Id("_Air"), SkyTexId = Shaders.Id("_SkyTex"), RealSkyId = Shaders.Id("_RealSky");
    static readonly int SkyPlaceId = Shaders.Id("_SkyPlace");
    static readonly int RingedId = Shaders.Id("_Ringed"), RingedPlaceId = Shaders.Id("_RingedPlace");

    // The values of the sky's material that the planet takes over, so that it shows the sky in front of it.
    static readonly int[] SKY_BODY_FLOATS =
    [
        .. new[]
        {
            "_Daylight", "_Cloud", "_Oxygen", "_RedK", "_Horizon", "_OxyX", "_OxyR", "_OxyEdge", "_Eclipse", "_Dust", "_Flash",
        }.Select(Shaders.Id),
    ];

    static readonly int[] SKY_BODY_VECTORS =
    [
        .. new[]
        {
            "_SkyTop", "_SkyMid", "_SkyBot", "_BlueTop", "_BlueMid", "_BlueBot", "_RedTop", "_RedMid", "_RedBot", "_View",
            "_EclipseCol",
        }.Select(Shaders.Id),
    ];

    public SpriteRenderer saturnSpr { get; private set; }

    public void Build(SceneObject eye, Material unlit)
    {
        saturnSpr = eye.AddSprite("Saturn", SaturnMaterial(unlit), ORDER, Tex.One("saturn"));
        OrbitView.Body(saturnSpr.Object);
        Shaders.Values.Set(RingedId, Tex.Raw("saturn"));
    }

    static Material SaturnMaterial(Material unlit)
    {
        if (Assets.Load<Material>("Materials/SkyBody") is { } body) return new(body, "SkyBody Saturn");
        Log.Error("Сатурн: нет материала Materials/SkyBody — планета без дымки");
        return unlit;
    }

    /// <summary>Puts the planet where the world's current view sees it.</summary>
    public void Place(World w)
    {
        if (!saturnSpr.Lives()) return;
        var (view, planet) = (w.V, saturnSpr.Object);
        float size = Math.Max(Maths.Round(GameConfig.I.sky.saturnSize), 1);
        planet.Scale = new(size / view.camZoom, size / view.camZoom);
        float up = view.SeenHeight * UP / view.camZoom;
        planet.LocalPosition = new(view.Cam.HalfWidth - RIGHT / view.camZoom, up - view.skyOffY);
        planet.LocalZ = DEPTH;
        HideStars();
        // On a flight the planet shows its own colours, whatever the sky over the ground looks like.
        float space = Math.Max(LightCore.SpaceK, FlightSky.Cover(view.Index));
        float day = (1 - space) * Ease.Smooth((w.Daylight - DAY_FROM) / (1 - DAY_FROM));
        saturnSpr.Color = Color.White.WithAlpha(w.OpenSky * (1 - DAY_HIDES * day));

        var material = saturnSpr.Material;
        // Without a material of its own the planet wears the one that all unlit sprites share, which must stay as it is.
        if (!w.skyMat.Lives() || material == World.UnlitMaterial) return;
        SkyBodyFrom(material, w.skyMat);
        var airPicture = SkyReal.AirShown;
        if (airPicture.Lives()) material.Values.Set(SkyTexId, airPicture);
        var (corner, whole) = (w.sky.Position - w.sky.Scale / 2, w.sky.Scale);
        material.Values.Set(SkyPlaceId, new Vector4(corner, 1 / whole.X, 1 / whole.Y));
        material.Values.Set(RealSkyId, airPicture.Lives() ? 1 : 0);

        // First how much of the view is space, last how strongly the air colours the planet.
        material.Values.Set(AirId, new Vector4(space, 0, 0, (1 - space) * Maths.Clamp01(GameConfig.I.sky.saturnAir)));
    }

    /// <summary>Tells the stars where the planet hangs, so that none shines through it.</summary>
    void HideStars()
    {
        var box = saturnSpr.Bounds;
        Shaders.Values.Set(RingedPlaceId, new Vector4(box.X, box.Y, 1 / box.W, 1 / box.H));
    }

    /// <summary>Copies the sky's values into the planet's material.</summary>
    static void SkyBodyFrom(Material body, Material sky)
    {
        foreach (int id in SKY_BODY_FLOATS) body.Values.Set(id, sky.Values.Float(id));
        foreach (int id in SKY_BODY_VECTORS) body.Values.Set(id, sky.Values.Vector(id));
    }
}
