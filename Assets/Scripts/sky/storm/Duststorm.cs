namespace Tarnwel;

/// <summary>Draws a dust storm: haze along the ground, sheets of murk and running sand over the whole view, and what flies in it.</summary>
public sealed partial class Duststorm : Component
{
    const int MAX_VIEWS = 2;

    /// <summary>Less dust isn't seen.</summary>
    const float TRACE = 0.01f;

    /// <summary>How far grass bends in a storm, and how quickly it follows the wind.</summary>
    const float GRASS_MAX = 2.5f, GRASS_LERP = 1.2f;

    static readonly Color VEIL = new(0.62f, 0.55f, 0.42f, 1);

    public static Duststorm I;

    /// <summary>Middle, half width and half height of each view.</summary>
    readonly Vector4[] frames = new Vector4[MAX_VIEWS];
    int nv = 1;

    /// <summary>The dust's colour here, redder after an eclipse.</summary>
    Color veil = VEIL;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    protected override void OnWake() => I = this;

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    public void Tick(float delta)
    {
        if (Weather.I.Alive() is not { } weather || World.I.Alive() is not { } world || Painter.I is not { } painter) return;
        float dt = Math.Max(delta, 0), wind = weather.WindNow;
        float dust = Maths.Clamp01(weather.Dust) * LightCore.Air, murk = Maths.Clamp01(weather.Murk) * LightCore.Air;
        veil = weather.Dusty(Biomes.Current.Soil is { } soil ? soil.Dust : VEIL);
        FindViews(world);

        if (dust > TRACE) Sfx.Hold(this, "wind", world.ViewX, dust);
        GroundDecor.WindK = Maths.Toward(GroundDecor.WindK, Maths.Lerp(1, GRASS_MAX, Math.Abs(wind)), GRASS_LERP * dt);
        Veil(world, painter, wind, dust, murk, dt);
        Front(world, wind, 1 + 0.6f * Math.Abs(weather.Gust), dust, murk, dt);
    }

    void FindViews(World world)
    {
        nv = world.ViewFrames(frames);
        if (nv > 0) return;
        nv = 1;
        frames[0] = new(world.CameraX, 0, world.ViewHalf, World.SCREEN_H / 2);
    }

    /// <summary>Streaks that cling to the screen follow this view.</summary>
    [Unbuilt] public void ViewShift(float camX) { }
}
