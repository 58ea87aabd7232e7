namespace Tarnwel;

// The world's daylight, and what stands in its sky: a ringed planet, and by night another one with moons around it.
public partial class World
{
    public Clouds clouds;
    public SkyBirds birds;

    readonly RingedPlanet ringedPlanet = new();
    readonly NightPlanet nightPlanet = new();

    /// <summary>The planet that crosses the sky by night, and the red veil over it on blood nights.</summary>
    public SpriteRenderer planetSpr => nightPlanet.planetSpr;
    public SpriteRenderer planetBlood => nightPlanet.Veil?.planetBlood;

    /// <summary>Moves the moons once a frame, however many views ask. Returns their position on the orbit, 0 to 1.</summary>
    /// <param name="night">Share of the night that is over.</param>
    public float MoonTurn(float night) => nightPlanet.MoonTurn(night);

    /// <summary>Returns a point on an arc of a circle from one end over the top to the other.</summary>
    /// <param name="t">Progress along the arc, 0 to 1.</param>
    /// <param name="a">Horizontal distance of both ends from the middle.</param>
    /// <param name="yEnd">Height of both ends, measured from the same point as yTop, the height of the arc's top.</param>
    public static Vector2 PlanetArc(float t, float a, float yEnd, float yTop) => NightPlanet.PlanetArc(t, a, yEnd, yTop);

    /// <summary>Daylight that belongs to the time of day, less in an eclipse; 0 to 1.</summary>
    public float DaylightTarget()
    {
        if (!IsNight) return (1 - Dusk()) * (Eclipse.I.Alive()?.DayK ?? 1);
        float lead = Math.Max(GameConfig.I.light.dawnLead, 0), left = NightLength - CycleT;
        return lead > 0.01f && left < lead ? Ease.Smooth(1 - left / lead) : 0;
    }

    /// <summary>
    /// Sets eclipse, daylight and red tints at once to what belongs to the time of day, without a fade. The mist of a dawn goes;
    /// it comes again if the clock runs on from there.
    /// </summary>
    public void SettleLight()
    {
        MoveEclipse();
        Daylight = DaylightTarget();
        LightCore.SettleBlood(IsNight && BloodNight);
        RedSky.Settle();
        MorningFog.Clear();
    }

    /// <summary>Works out how far an eclipse has come at the present time of day.</summary>
    void MoveEclipse() => Eclipse.I.Alive()?.Frame(this, Aspect, SCREEN_H / BaseZoom);

    /// <summary>Puts the broken planet of an eclipse where the current view sees it.</summary>
    /// <param name="step">True once a frame: the pollen that falls from it also moves on.</param>
    void PlaceEclipse(bool step)
    {
        if (!Eclipse.I.Lives()) return;
        var eye = V.Cam.Object;
        Eclipse.I.Place(new(eye.Position.X, eye.Position.Y - V.skyOffY, eye.Z), V.Cam.HalfWidth, V.Cam.HalfHeight,
            SunDrop(V), Math.Max(BaseZoom / Math.Max(V.camZoom, 0.01f), 0.05f), step);
    }

    /// <summary>Puts sky and planets where the current view sees them.</summary>
    public void PlaceSky()
    {
        if (!V.Cam.Lives()) return;
        float high = V.Cam.HalfHeight, wide = V.Cam.HalfWidth;
        if (sky.Lives()) sky.Scale = new(2 * wide + 2, 2 * high + 2);
        ringedPlanet.Place(this);
        nightPlanet.Place(this);
    }

    /// <summary>Share of the planets that is seen through clouds and dust; a trace of them always is.</summary>
    internal float OpenSky =>
        weather.Lives() ? 1 - 0.9f * (1 - LightCore.SpaceK) * Maths.Clamp01(Math.Max(weather.Cloud, weather.Dust)) : 1;

    SkyNumbers SkyNumbers => field ??= new(this);
    void UpdateVisuals() => SkyNumbers.UpdateVisuals();

    /// <summary>
    /// World x of the place whose darkness a seat's view shows: that from which its player hears. NaN without a player.
    /// </summary>
    public float GloomXOf(int seat) => PlayerOf(seat).Lives() ? EarXOf(seat) : float.NaN;

    /// <summary>Colours ground, water, haze and far land for the light that a view is drawn in.</summary>
    /// <param name="dark">How dark it is where the view's player is, 0 to 1.</param>
    public void TintLand(Color lit, float dark)
    {
        LightCore.TintGround(this, lit, dark, Land.groundTinted);
        SkyNumbers.TintFarLand(lit);
        Water.Lighten(lit);
        UnderLook.Lighten(lit);
    }
}
