namespace Tarnwel;

/// <summary>The planet that crosses the sky by night, with moons around it. On blood nights it wears a red veil.</summary>
public sealed class NightPlanet
{
    const int ORDER_PLANET = -98;

    /// <summary>Distance from the camera.</summary>
    const float PLANET_Z = 26;

    /// <summary>Pixels for each pixel of the planet's sheet, on a screen 720 pixels high.</summary>
    const float PLANET_SIZE = 2;

    /// <summary>Height at which the planet rises and sets, in pixels above the middle of the view.</summary>
    const float PLANET_LOW = -87;

    /// <summary>
    /// Highest point of the planet's path, as a share of the way from the middle of what the player sees to its upper edge.
    /// </summary>
    const float PLANET_TOP = 0.5f;

    /// <summary>How far aside the path begins and ends, as a share of half the view's width.</summary>
    const float PLANET_WIDE = 0.85f;

    /// <summary>
    /// Share of the night in which the planet appears, and again fades. On the ground hills hide it then, but not from a flight.
    /// </summary>
    const float TWILIGHT = 0.04f;

    public SpriteRenderer planetSpr { get; private set; }
    public PlanetBlood Veil { get; private set; }

    /// <summary>Frames of one full orbit of the moons around the planet.</summary>
    Sprite[] planetFrames = [];

    /// <summary>Position of the moons on their orbit, 0 to 1.</summary>
    float moonTurn;

    /// <summary>The share of the night that was over when the moons last moved; −1 before the first time.</summary>
    float moonNightWas = -1;

    /// <summary>Value of Time.Frame when the moons last moved.</summary>
    int moonFrame = -1;

    public void Build(SceneObject eye, Material unlit)
    {
        planetFrames = Tex.Frames("planet_spin");
        var material = Assets.Load<Material>("Materials/SkySprite") ?? unlit;
        planetSpr = eye.AddSprite("Planet", material, ORDER_PLANET, planetFrames.FirstOrDefault());
        Veil = new(planetSpr.Object, planetFrames, material);
        OrbitView.Body(planetSpr.Object);
    }

    /// <summary>Puts the planet where the world's current view sees it.</summary>
    public void Place(World w)
    {
        if (!planetSpr.Lives()) return;
        if (planetSpr.Enabled != w.IsNight) planetSpr.Enabled = w.IsNight;
        if (!w.IsNight)
        {
            Veil.Hide();
            return;
        }
        var view = w.V;
        float halfHigh = view.Cam.HalfHeight, size = PLANET_SIZE / view.camZoom;
        planetSpr.Object.Scale = new(size, size);
        float top = PLANET_TOP * view.SeenHeight * halfHigh;
        var at = PlanetArc(w.NightPart, PLANET_WIDE * view.Cam.HalfWidth, PlanetEnd(size, halfHigh, view.skyOffY), top);
        planetSpr.Object.LocalPosition = new(at.X, at.Y - view.skyOffY);
        planetSpr.Object.LocalZ = PLANET_Z;
        float shown = w.OpenSky * Ease.Smooth(Math.Min(w.NightPart, 1 - w.NightPart) / TWILIGHT);
        planetSpr.Color = Color.White.WithAlpha(shown);

        float turn = MoonTurn(w.NightPart);
        if (planetFrames.Length == 0) return;
        int frame = Maths.Repeat((int)(turn * planetFrames.Length), planetFrames.Length);
        planetSpr.Sprite = planetFrames[frame];
        Veil.Show(frame, shown);
    }

    /// <summary>Height at which the planet rises and sets. Seen from space that is below the view, as there is no horizon.</summary>
    /// <param name="skyOffY">Pixels by which the camera is raised to centre its half of a split screen.</param>
    float PlanetEnd(float size, float halfHigh, float skyOffY)
    {
        if (LightCore.SpaceK <= 0 || !planetSpr.Sprite.Lives()) return PLANET_LOW;
        float tall = Math.Max(planetSpr.Sprite.Bounds.H, Veil.Height);
        float below = skyOffY - halfHigh - size * tall - 2;
        return Maths.Lerp(PLANET_LOW, Math.Min(below, PLANET_LOW), LightCore.SpaceK);
    }

    /// <summary>A point on an arc of a circle from one end over the top to the other, passed at a steady pace.</summary>
    /// <param name="t">Progress along the arc, 0 to 1.</param>
    /// <param name="a">Horizontal distance of both ends from the middle.</param>
    public static Vector2 PlanetArc(float t, float a, float yEnd, float yTop)
    {
        a = Math.Max(a, 1);
        float rise = Math.Max(yTop - yEnd, 1), radius = (a * a + rise * rise) / (2 * rise), middle = yTop - radius;
        float turn = (2 * Maths.Clamp01(t) - 1) * Maths.Atan2(a, yEnd - middle);
        return new(radius * Maths.Sin(turn), middle + radius * Maths.Cos(turn));
    }

    /// <summary>Moves the moons once a frame, however many views ask. Returns their position on the orbit, 0 to 1.</summary>
    /// <param name="night">Share of the night that is over.</param>
    public float MoonTurn(float night)
    {
        if (moonFrame == Time.Frame) return moonTurn;
        moonFrame = Time.Frame;
        float orbitsPerNight = Math.Max(GameConfig.I.light.moonTurns, 0.05f);
        if (moonNightWas < 0) moonTurn = orbitsPerNight * night;
        else moonTurn = Maths.Repeat(moonTurn + orbitsPerNight * MoonStep(night), 1);
        moonNightWas = night;
        return moonTurn;
    }

    /// <summary>Share of a night by which the moons move on in this frame. They also do so while the clock is held.</summary>
    float MoonStep(float night)
    {
        if (World.TimeHeld) return Time.Delta / Math.Max(World.NightLength, 1);
        // A smaller share than before belongs to a new night.
        return night >= moonNightWas ? night - moonNightWas : night;
    }
}
