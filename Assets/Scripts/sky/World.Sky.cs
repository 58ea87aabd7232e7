namespace Tarnwel;

// The world's daylight, and what stands in its sky: a ringed planet by day, by night another one with moons around it.
public partial class World
{
    /// <summary>Screen pixels for each of its sheet's.</summary>
    const float PLANET_SIZE = 2;

    /// <summary>Where the night's planet rises and sets, and how far up and aside its way leads, as shares of the view.</summary>
    const float PLANET_LOW = -87, PLANET_TOP = 0.5f, PLANET_WIDE = 0.85f;

    const float SATURN_RIGHT = 280, SATURN_UP = 220, SATURN_Z = 25, PLANET_Z = 26;

    static readonly int AirId = Shaders.Id("_Air"), SkyTexId = Shaders.Id("_SkyTex"), RealSkyId = Shaders.Id("_RealSky");

    public Clouds clouds;
    public SkyBirds birds;

    public SpriteRenderer saturnSpr, planetSpr;

    /// <summary>One round of the planet's moons.</summary>
    public Sprite[] planetFrames = [];

    PlanetBlood bloodVeil;
    public SpriteRenderer planetBlood => bloodVeil?.planetBlood;

    // How far the moons are on their way, at what share of the night they were there, and in which frame they last moved.
    float moonTurn, moonNightWas = -1;
    int moonFrame = -1;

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

    /// <summary>The broken planet goes where the current view sees it.</summary>
    /// <param name="step">Its way goes on too; once a frame.</param>
    void PlaceEclipse(bool step)
    {
        if (!Eclipse.I.Lives()) return;
        var eye = V.Cam.Object;
        Eclipse.I.Place(new(eye.Position.X, eye.Position.Y - V.skyOffY, eye.Z), V.Cam.HalfWidth, V.Cam.HalfHeight,
            Math.Max(BaseZoom / Math.Max(V.camZoom, 0.01f), 0.05f), step);
    }

    /// <summary>Sky and planets go where the current view sees them.</summary>
    public void PlaceSky()
    {
        if (!V.Cam.Lives()) return;
        float high = V.Cam.HalfHeight, wide = V.Cam.HalfWidth;
        if (sky.Lives()) sky.Scale = new(2 * wide + 2, 2 * high + 2);
        if (saturnSpr.Lives()) PlaceSaturn(wide);
        if (planetSpr.Lives()) PlacePlanet(wide, high);
    }

    /// <summary>How much of the planets is seen through clouds and dust; a trace of them always is.</summary>
    float OpenSky => weather.Lives() ? 1 - 0.9f * (1 - LightCore.SpaceK) * Maths.Clamp01(Math.Max(weather.Cloud, weather.Dust)) : 1;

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

    void PlacePlanet(float wide, float high)
    {
        if (planetSpr.Enabled != IsNight) planetSpr.Enabled = IsNight;
        if (!IsNight)
        {
            bloodVeil?.Hide();
            return;
        }
        float size = PLANET_SIZE / camZoom;
        planet.Scale = new(size, size);
        var at = PlanetArc(NightPart, PLANET_WIDE * wide, PlanetEnd(size, high), PLANET_TOP * high);
        planet.LocalPosition = new(at.X, at.Y - V.skyOffY);
        planet.LocalZ = PLANET_Z;
        planetSpr.Color = Color.White.WithAlpha(OpenSky);

        float turn = MoonTurn(NightPart);
        if (planetFrames.Length == 0) return;
        int frame = Maths.Repeat((int)(turn * planetFrames.Length), planetFrames.Length);
        planetSpr.Sprite = planetFrames[frame];
        bloodVeil?.Show(frame, OpenSky);
    }

    /// <summary>From space the planet doesn't set at the horizon but sinks out of the view.</summary>
    float PlanetEnd(float size, float high)
    {
        if (LightCore.SpaceK <= 0 || !planetSpr.Sprite.Lives()) return PLANET_LOW;
        float tall = Math.Max(planetSpr.Sprite.Bounds.H, bloodVeil?.Height ?? 0);
        float below = V.skyOffY - high - size * tall - 2;
        return Maths.Lerp(PLANET_LOW, Math.Min(below, PLANET_LOW), LightCore.SpaceK);
    }

    /// <summary>A way on a circle from one end over the top to the other, always at the same pace.</summary>
    /// <param name="t">0 to 1.</param>
    /// <param name="a">How far aside the ends are.</param>
    public static Vector2 PlanetArc(float t, float a, float yEnd, float yTop)
    {
        a = Math.Max(a, 1);
        float rise = Math.Max(yTop - yEnd, 1), radius = (a * a + rise * rise) / (2 * rise), middle = yTop - radius;
        float turn = (2 * Maths.Clamp01(t) - 1) * Maths.Atan2(a, yEnd - middle);
        return new(radius * Maths.Sin(turn), middle + radius * Maths.Cos(turn));
    }

    /// <summary>How far the moons have gone along their way, 0 to 1. It moves once a frame, however many views ask.</summary>
    /// <param name="night">How much of the night is over.</param>
    public float MoonTurn(float night)
    {
        if (moonFrame == Time.Frame) return moonTurn;
        moonFrame = Time.Frame;
        float speed = Math.Max(GameConfig.I.light.moonTurns, 0.05f);
        if (moonNightWas < 0) moonTurn = speed * night;
        else moonTurn = Maths.Repeat(moonTurn + speed * MoonStep(night), 1);
        moonNightWas = night;
        return moonTurn;
    }

    /// <summary>They go on while the clock is held.</summary>
    float MoonStep(float night)
    {
        if (TimeHeld) return Time.Delta / Math.Max(NightLength, 1);
        return night >= moonNightWas ? night - moonNightWas : night;
    }
}
