namespace Tarnwel;

// The world's daylight, and what stands in its sky: a ringed planet by day, by night another one with moons around it.
public partial class World
{
    /// <summary>Screen pixels from the ringed planet to the right edge of the view, and up to it from the middle.</summary>
    const float SATURN_RIGHT = 280, SATURN_UP = 220;

    /// <summary>Distance from the camera.</summary>
    const float SATURN_Z = 25;

    static readonly int AirId = Shaders.Id("_Air"), SkyTexId = Shaders.Id("_SkyTex"), RealSkyId = Shaders.Id("_RealSky");

    public Clouds clouds;
    public SkyBirds birds;

    public SpriteRenderer saturnSpr;

    readonly NightPlanet nightPlanet = new();
    public SpriteRenderer planetSpr => nightPlanet.planetSpr;
    public SpriteRenderer planetBlood => nightPlanet.Veil?.planetBlood;
    public float MoonTurn(float night) => nightPlanet.MoonTurn(night);
    public static Vector2 PlanetArc(float t, float a, float yEnd, float yTop) => NightPlanet.PlanetArc(t, a, yEnd, yTop);

    /// <summary>How light the clock wants it.</summary>
    public float DaylightTarget()
    {
        if (!IsNight) return (1 - Dusk()) * (Eclipse.I.Alive()?.DayK ?? 1);
        float lead = Math.Max(GameConfig.I.light.dawnLead, 0), left = NightLength - CycleT;
        return lead > 0.01f && left < lead ? Ease.Smooth(1 - left / lead) : 0;
    }

    /// <summary>Daylight and the blood tint are at once what the clock says.</summary>
    public void SettleLight()
    {
        Daylight = DaylightTarget();
        LightCore.SettleBlood(BloodNight);
    }

    /// <summary>Puts the broken planet of an eclipse where the current view sees it.</summary>
    /// <param name="step">True once a frame: the planet also moves on along its way.</param>
    void PlaceEclipse(bool step)
    {
        if (!Eclipse.I.Lives()) return;
        var eye = V.Cam.Object;
        Eclipse.I.Place(new(eye.Position.X, eye.Position.Y - V.skyOffY, eye.Z), V.Cam.HalfWidth, V.Cam.HalfHeight,
            Math.Max(BaseZoom / Math.Max(V.camZoom, 0.01f), 0.05f), step);
    }

    /// <summary>Puts sky and planets where the current view sees them.</summary>
    public void PlaceSky()
    {
        if (!V.Cam.Lives()) return;
        float high = V.Cam.HalfHeight, wide = V.Cam.HalfWidth;
        if (sky.Lives()) sky.Scale = new(2 * wide + 2, 2 * high + 2);
        if (saturnSpr.Lives()) PlaceSaturn(wide);
        nightPlanet.Place(this);
    }

    /// <summary>Share of the planets that is seen through clouds and dust; a trace of them always is.</summary>
    internal float OpenSky =>
        weather.Lives() ? 1 - 0.9f * (1 - LightCore.SpaceK) * Maths.Clamp01(Math.Max(weather.Cloud, weather.Dust)) : 1;

    void PlaceSaturn(float wide)
    {
        float size = Math.Max(Maths.Round(GameConfig.I.sky.saturnSize), 1);
        saturn.Scale = new(size / camZoom, size / camZoom);
        saturn.LocalPosition = new(wide - SATURN_RIGHT / camZoom, SATURN_UP / camZoom - V.skyOffY);
        saturn.LocalZ = SATURN_Z;
        saturnSpr.Color = Color.White.WithAlpha(OpenSky * (1 - 0.92f * Ease.Smooth((Daylight - 0.4f) / 0.6f)));

        var material = saturnSpr.Material;
        if (!skyMat.Lives() || material == skyMat) return;
        SkyBodyFrom(material, skyMat);
        var air = SkyReal.AirShown;
        if (air.Lives()) material.Values.Set(SkyTexId, air);
        material.Values.Set(RealSkyId, air.Lives() ? 1 : 0);
        material.Values.Set(AirId, new Vector4(0, 0, 0, Maths.Clamp01(GameConfig.I.sky.saturnAir)));
    }
}
