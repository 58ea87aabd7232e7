namespace Tarnwel;

/// <summary>
/// The large cargo drone, with four ropes under it. Its home is the headquarters' upper deck. Its owner calls its Tick.
/// </summary>
public sealed partial class HeavyDrone : Component
{
    public enum Phase { Parked, Spool, Fly, Down, Settle, Cut, Manual, Hold }

    /// <summary>The home pad, in pixels: its height above the ground and half its width.</summary>
    const float PAD_TOP = 140, PAD_HALF = 80;

    /// <summary>The power that carries its weight, the least that flies, and the least that pushes at all.</summary>
    const float HOVER = 0.62f, FLY_MIN = 0.5f, LIT = 0.2f;

    /// <summary>Seconds: the longest step, and the time in which the hover bob comes and goes.</summary>
    const float LONGEST_STEP = 0.1f, AIR_FADE = 1.2f;

    const float AUDIBLE = 0.05f, OFF_THE_GROUND = 0.5f;

    float homeX, groundY, phaseT, clock;
    Phase phase;
    Vector2 pos, vel;

    /// <summary>The sideways acceleration that is asked of the jets.</summary>
    float push;

    /// <summary>0 on the ground, 1 in the air.</summary>
    float air;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;

    /// <summary>Its feet.</summary>
    public Vector2 Pos => pos;
    public Vector2 Vel => vel;

    /// <summary>Power of the jets, from 0 to 1.</summary>
    public float Power { get; private set; }
    public float Ground => groundY;
    public Vector2 PadSpot => new(homeX, groundY + PAD_TOP);

    public bool Parked => phase == Phase.Parked;

    /// <summary>It stands, even if its engines still run.</summary>
    public bool Landed => phase is Phase.Parked or Phase.Settle or Phase.Cut;
    public bool Hovering => phase == Phase.Hold;

    /// <summary>Flies by itself.</summary>
    public bool Busy => phase is not (Phase.Parked or Phase.Manual);

    /// <summary>No cargo, and the ropes are in.</summary>
    public bool Free => !HasCargo && RopesIn && phase != Phase.Manual;

    public static HeavyDrone Create(SceneObject parent, float homeX, float groundY, int order, int jetOrder)
    {
        var drone = new SceneObject("heavy_drone", parent).Add<HeavyDrone>();
        (drone.homeX, drone.groundY) = (homeX, groundY);
        drone.pos = drone.PadSpot;
        drone.BuildPictures(order, jetOrder);
        drone.Draw(0);
        return drone;
    }

    /// <summary>Back at a saved place: parked at home, and hovering anywhere else.</summary>
    public void Resume(Vector2 at)
    {
        bool home = Vector2.Distance(at, PadSpot) < 1;
        (pos, hover, vel) = (at, at, default);
        (Power, air) = home ? (0, 0) : (HOVER, 1);
        Enter(home ? Phase.Parked : Phase.Hold);
        Draw(0);
    }

    /// <summary>Its owner moves it in this frame.</summary>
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
