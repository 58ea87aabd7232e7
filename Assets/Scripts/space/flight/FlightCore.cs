namespace Tarnwel;

/// <summary>What all flights share: an altitude, and the view, the sky and the sounds that follow from it.</summary>
public sealed partial class FlightCore
{
    /// <summary>The altitude at the top of the sky, in pixels.</summary>
    public const float TOP = 9000;

    /// <summary>Altitudes in pixels between which the air runs out, and between which the sky turns into space.</summary>
    public const float AIR_THIN = 1800, AIR_END = 4300, SPACE_FROM = 2600, SPACE_TO = 6400;

    /// <summary>The altitude in pixels from which the planet's edge rises in the view: GLOBE_FROM in FlightSky.glsl.</summary>
    public const float LIMB_FROM = 5200;

    /// <summary>Heights of the planet's edge as shares of the view's: at LIMB_FROM, and at the top of the sky.</summary>
    public const float LIMB_LOW = -0.3f, LIMB_HIGH = 0.2f;

    /// <summary>Pixels of climb over which the sun's rays fade.</summary>
    const float RAY_FADE = 1500;

    /// <summary>
    /// RAY_SHUT: share of space in the sky at which the rays are gone. RAY_OPEN: how much smaller it is when they begin to fade.
    /// </summary>
    const float RAY_SHUT = 0.99f, RAY_OPEN = 0.3f;

    /// <summary>
    /// How much air there is in flight for the sun's rays to show in, 0 to 1. It is negative without a flight, when
    /// <see cref="LightCore.Air"/> counts. It holds for the first player's view, and for the second's while that is drawn.
    /// </summary>
    [Party] public static float RayAir = -1;

    /// <summary>
    /// Altitude in pixels: 0 on the ground, <see cref="TOP"/> at the top of the sky, and more up to the platform. Rate: its
    /// change in pixels per second.
    /// </summary>
    public float Alt, Rate;

    /// <summary>Whether the planet's edge is hidden.</summary>
    public bool HideLimb;

    readonly World w;
    readonly int seat;
    readonly FlightSky sky;

    /// <summary>The same sky in the second player's own view, while he flies along with the first.</summary>
    FlightSky secondSky;
    World.ICamTarget target;

    /// <summary>Lets the player's view follow the target. He can't give commands until <see cref="End"/>.</summary>
    /// <param name="order">Sorting order of the streaks.</param>
    public FlightCore(World w, World.ICamTarget target, int order, int seat)
    {
        (this.w, this.target, this.order, this.seat) = (w, target, order, seat);
        w.SetViewTarget(seat, target);
        Halt.Hold(HaltName, Halt.What.Input, seat);
        sky = FlightSky.Create(Eye, seat);
    }

    static SpaceCfg Cfg => GameConfig.I.space;

    /// <summary>Name under which the flight blocks its player's input.</summary>
    public string HaltName => seat == 0 ? "flight" : "flight" + seat;
    public Camera Eye => w.ViewCamera(seat);

    /// <summary>How much air there is, 0 to 1.</summary>
    public float Density => 1 - Between(AIR_THIN, AIR_END, Alt);

    /// <summary>How much of the sky is space, 0 to 1.</summary>
    public float Space => Between(SPACE_FROM, SPACE_TO, Alt);

    /// <summary>Returns how high the planet's edge stands in the view at an altitude.</summary>
    public static float Limb(float alt) => Maths.Lerp(LIMB_LOW, LIMB_HIGH, Between(LIMB_FROM, TOP, alt));

    /// <summary>Returns how much of the rain falls at an altitude, 0 to 1.</summary>
    public static float RainShare(float alt) => 1 - Between(Cfg.rainFadeFrom, Math.Max(Cfg.rainGone, Cfg.rainFadeFrom + 1), alt);

    static float Between(float from, float to, float alt) => Ease.Smooth(Maths.Share(from, to, alt));

    /// <summary>Gives the player's view the sky of the current altitude.</summary>
    public void Sky()
    {
        float rayAir = (1 - Ease.Smooth((Alt - Cfg.rayFrom) / RAY_FADE)) * Ease.Smooth((RAY_SHUT - Space) / RAY_OPEN);
        w.SetSkyLevel(seat, Math.Max(Alt, 0), Space, HideLimb ? -1 : Limb(Alt), rayAir);
        if (sky.Lives()) sky.Tick(Alt, Time.Delta);
    }

    /// <summary>Shows this sky in the second player's view too, or no longer.</summary>
    /// <param name="along">Whether he flies along with the first player and has no flight of his own.</param>
    public void ShowToSecondPlayer(bool along, float dt)
    {
        bool wanted = along && w.ViewsSplit;
        if (wanted && !secondSky.Lives()) secondSky = FlightSky.Create(w.ViewCamera(1), seat: 1);
        if (!secondSky.Lives()) return;
        secondSky.Object.Active = wanted;
        if (wanted) secondSky.Tick(Alt, dt);
    }

    /// <summary>Brings the view back to the ground, and gives the player his commands again.</summary>
    public void End()
    {
        if (sky.Lives()) sky.Object.Discard();
        secondSky.Alive()?.Object.Discard();
        ClearStreaks();

        // If a new world has been loaded, the view and the holds are now the new world's.
        if (World.I.Lives() && World.I != w) return;
        w.SetLift(seat, 0);
        w.SetSkyLevel(seat, skyLift: 0, space: 0, limb: -1, rayAir: -1);
        w.ClearViewTarget(target);
        w.SetFlightZoom(seat, 0);
        Halt.Release(HaltName);
    }
}
