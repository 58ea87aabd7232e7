namespace Tarnwel;

// Getting somewhere: machines gather speed, brake before they are there, and slip on ice.
public partial class Robot
{
    /// <summary>Pixels per second squared: gathering speed, turning round, and braking.</summary>
    const float ACCEL = 240, TURN_ACCEL = 170, COAST = 300;

    /// <summary>
    /// ARRIVE: pixels from the goal at which the robot has arrived. ICE_STOP: on ice, or hovering, it must also be slower than this.
    /// </summary>
    const float ARRIVE = 3.5f, ICE_STOP = 8;

    /// <summary>Pixels per second up to which a robot's chassis rests, and it looks where it wants to go, not where it slides.</summary>
    const float REST_SPEED = 4;

    /// <summary>Lowest usual speed in pixels per second: with a 0 in the settings' file, no robot would ever do its work.</summary>
    const float LEAST_SPEED = 5;

    /// <summary>Braking of a robot that is only to stand, as a multiple of its speed per second.</summary>
    const float HALT = 6;

    /// <summary>Pixels per second that the robot can do with its chassis on this ground.</summary>
    public float speed;

    /// <summary>Speed in pixels per second, above 0 to the right.</summary>
    float vx;
    int facing = 1;

    /// <summary>Whether the chassis is animated in this frame; on ice or loose sand it may hardly get the robot anywhere.</summary>
    public bool moving;

    /// <summary>
    /// iceSpin: pixels per second at which wheels or legs turn on ice, −1 elsewhere. iceDue: bits of ice that are due to fly up;
    /// whole ones do.
    /// </summary>
    float iceSpin = -1, iceDue;

    /// <summary>
    /// True from when a robot on ice slides away from its goal until it arrives somewhere: it brakes early then. This outlasts a
    /// new goal, or two robots that slide past their tasks and are given each other's would do so for ever.
    /// </summary>
    bool iceWise;

    public int Facing => facing;
    public float Vx => vx;
    bool Hovers => Gait == "hover";

    /// <summary>True once the robot has driven or braked in this frame.</summary>
    bool drove;

    /// <summary>Pixels per second that the robot can do once no sand holds it: one that stands sinks in, and is slow at first.</summary>
    float FreeSpeed => Math.Max(Cfg.speed, LEAST_SPEED) * GameConfig.I.gait.RobotSpeedOf(Gait);

    /// <summary>Works out the robot's speed from the settings, its chassis and the ground.</summary>
    void Pace() => speed = FreeSpeed * sand.SpeedK;

    /// <summary>Moves the robot towards x for a frame; returns true once it has arrived.</summary>
    bool MoveTo(float x, float dt)
    {
        int n = World.Slices(dt);
        float want = facing;
        bool there = false;
        drove = true;
        for (int i = 0; i < n; i++) there = Roll(x, dt / n, ref want);
        if (there) return true;
        bool spins = vx * want < 0 && iceSpin > Math.Abs(vx) + 1;
        facing = Maths.Side(Math.Abs(vx) <= REST_SPEED || spins ? want : vx);
        moving = sand.Churn(Math.Max(Math.Max(Math.Abs(vx), iceSpin), 0)) > REST_SPEED;
        if (iceSpin >= 0) Ice.Spray(ref iceDue, dt, X, HALF_W, iceSpin, vx, -facing, Band + 6);
        GroundFx(dt, want);
        return false;
    }

    /// <summary>
    /// Moves the robot towards x for a part of a frame; returns true once it has arrived. want: direction of the goal, −1 or 1.
    /// </summary>
    bool Roll(float x, float dt, ref float want)
    {
        if (Gliding) return Glide(x, dt, ref want);
        float brake = chassis.CoastK * COAST, grip = Grip(brake), left = x - X;
        bool ice = grip < 1;
        if (Math.Abs(left) <= ARRIVE && (!ice || Math.Abs(vx) < ICE_STOP))
        {
            vx = Maths.Toward(vx, 0, brake * grip * dt);
            iceSpin = ice ? Ice.Spin(grip, vx, goal: 0, speed) : -1;
            iceWise = false;
            return true;
        }
        want = left > 0 ? 1 : -1;
        if (ice && vx * want < 0) iceWise = true;

        float from = X, goalSpeed = 0, brakingPath = vx * vx / (2 * Math.Max(1, iceWise ? brake * grip : brake));
        if (brakingPath >= Math.Abs(left) && (!ice || vx * want > 0)) vx = Maths.Toward(vx, 0, brake * grip * dt);
        else
        {
            goalSpeed = Weather.Slow * speed * want * Hurry();
            float rate = vx * want >= 0 ? ACCEL * chassis.AccelK : TURN_ACCEL * chassis.TurnK;
            vx = Maths.Toward(vx, goalSpeed, grip * rate * dt);
        }
        iceSpin = ice ? Ice.Spin(grip, vx, goalSpeed, speed) : -1;
        X += vx * dt;
        StayInWorld(from);
        return false;
    }

    /// <summary>Like <see cref="Ice.Grip"/>. Up on the tree's plinth there is no ice: a gardener would slide off its rim.</summary>
    float Grip(float brake) => Aloft ? 1 : Ice.Grip(Gait, speed, brake);

    /// <summary>Brakes the robot for a frame.</summary>
    void Halt(float dt)
    {
        float from = X;
        drove = true;
        if (Gliding) EaseSpeed(goal: 0, dt);
        else
        {
            float brake = HALT * speed, grip = Grip(brake);
            vx = Maths.Toward(vx, 0, grip * brake * dt);
            iceSpin = grip < 1 ? Ice.Spin(grip, vx, goal: 0, speed) : -1;
        }
        X += vx * dt;
        StayInWorld(from);
    }

    /// <summary>Takes the last speed off a robot that stays where it is, to shoot or to wait.</summary>
    void Rest(float dt)
    {
        if (Gliding) EaseSpeed(goal: 0, dt);
        else vx = Maths.Toward(vx, 0, chassis.CoastK * COAST * dt);
    }

    /// <summary>Keeps the robot on the map, out of blockades and out of the sea.</summary>
    void StayInWorld(float from)
    {
        float allowed = ReachableX(from, X);
        if (allowed == X) return;
        X = allowed;
        vx = 0;
    }

    /// <summary>Returns how far the robot gets on its way to x: not off the map, into a blockade or into the sea.</summary>
    float ReachableX(float from, float x) => World.I.Alive() is { } w
        ? Water.Hold(from, Blockade.HoldUnit(w.ClampMap(x)), Hovers, Water.ROBOT_SHORE_KEEP)
        : x;
}
