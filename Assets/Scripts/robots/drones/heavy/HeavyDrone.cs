namespace Tarnwel;

/// <summary>
/// The large cargo drone, with four ropes under it. It lives on the upper deck of the headquarters. Its owner calls Tick.
/// </summary>
public sealed partial class HeavyDrone : Component
{
    /// <summary>
    /// Spool: the engines start. Down: sinks to its target. Settle: landed, with the engines running. Cut: they stop. Manual: its
    /// owner moves it. Hold: hovers.
    /// </summary>
    public enum Phase { Parked, Spool, Fly, Down, Settle, Cut, Manual, Hold }

    /// <summary>Height of the home pad above the ground, in pixels.</summary>
    internal const float PAD_TOP = 140;

    /// <summary>Half the width of the home pad, in pixels.</summary>
    internal const float PAD_HALF = 80;

    /// <summary>Power of the jets, from 0 to 1, that carries the drone's weight.</summary>
    const float HOVER = 0.62f;

    /// <summary>The least power of the jets in flight.</summary>
    const float FLY_MIN = 0.5f;

    /// <summary>Power below which the jets give no thrust.</summary>
    const float LIT = 0.2f;

    /// <summary>Longest time step in seconds: a longer frame counts as this much.</summary>
    const float LONGEST_STEP = 0.1f;

    /// <summary>Seconds in which the bobbing of a flight comes and goes.</summary>
    const float AIR_FADE = 1.2f;

    /// <summary>Power above which the engines are heard.</summary>
    const float AUDIBLE = 0.05f;

    /// <summary>Pixels above a surface from which on the drone counts as in the air.</summary>
    const float OFF_THE_GROUND = 0.5f;

    /// <summary>X of the home pad's middle, and the height of the ground, taken to be flat.</summary>
    float homeX, groundY;

    /// <summary>Seconds since the current phase began.</summary>
    float phaseT;

    /// <summary>Seconds since the drone was made.</summary>
    float clock;
    Phase phase;
    Vector2 pos, vel;

    /// <summary>Sideways acceleration in pixels per second squared that is asked of the jets.</summary>
    float push;

    /// <summary>Strength of the bobbing: 0 on the ground, 1 in the air.</summary>
    float air;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;

    /// <summary>Place of the drone's feet.</summary>
    public Vector2 Pos => pos;
    public Vector2 Vel => vel;

    /// <summary>Power of the jets, from 0 to 1.</summary>
    public float Power { get; private set; }
    public float Ground => groundY;
    public Vector2 PadSpot => new(homeX, groundY + PAD_TOP);

    public bool Parked => phase == Phase.Parked;

    /// <summary>Whether the drone, or the cargo under it, has landed, even if the engines still run. False once they start again.</summary>
    public bool Landed => phase is Phase.Parked or Phase.Settle or Phase.Cut;
    public bool Hovering => phase == Phase.Hold;

    /// <summary>
    /// True unless the drone is parked or moved by its owner: also while it hovers, or stops its engines. It can be Free all the
    /// same.
    /// </summary>
    public bool Busy => phase is not (Phase.Parked or Phase.Manual);

    /// <summary>Whether the drone can take cargo: it has none, and its ropes are in. Not the opposite of Busy.</summary>
    public bool Free => !HasCargo && RopesIn && phase != Phase.Manual;

    public static HeavyDrone Create(SceneObject parent, float homeX, float groundY, int order, int jetOrder)
    {
        var drone = new SceneObject("heavy_drone", parent).Add<HeavyDrone>();
        (drone.homeX, drone.groundY) = (homeX, groundY);
        drone.pos = drone.PadSpot;
        drone.BuildPictures(order, jetOrder);
        drone.Draw(dt: 0);
        return drone;
    }

    /// <summary>Puts the drone at a saved place: parked at home, hovering anywhere else.</summary>
    public void Resume(Vector2 at)
    {
        bool home = Vector2.Distance(at, PadSpot) < 1;
        (pos, hover, vel) = (at, at, default);
        (Power, air) = home ? (0, 0) : (HOVER, 1);
        Enter(home ? Phase.Parked : Phase.Hold);
        Draw(dt: 0);
    }

    /// <summary>
    /// Moves the drone for this frame as its owner wants. After the last call it stays where it is, even in the air, until it
    /// gets an order.
    /// </summary>
    public void Manual(Vector2 at, float power, float dt)
    {
        if (dt > 0) vel = (at - pos) / dt;
        (pos, Power, push, phase) = (at, power, 0, Phase.Manual);
    }

    public void Tick(float dt)
    {
        dt = Math.Min(dt, LONGEST_STEP);
        phaseT += dt;
        clock += dt;
        Scorch(dt);
        if (Power > AUDIBLE) Sfx.Hold(this, "heavy_drone_engine", pos.X, Maths.Clamp01(Power));
        switch (phase)
        {
            case Phase.Parked: Park(dt); break;
            case Phase.Spool: Spool(dt); break;
            case Phase.Fly or Phase.Down: Pilot(dt); break;
            case Phase.Settle: Settle(dt); break;
            case Phase.Cut: Cut(dt); break;
            case Phase.Hold: Hover(dt); break;
        }
        air = Maths.Toward(air, pos.Y > SurfaceAt(pos.X) + OFF_THE_GROUND ? 1 : 0, dt / AIR_FADE);
        Draw(dt);
    }

    void Enter(Phase next) => (phase, phaseT) = (next, 0);
}
