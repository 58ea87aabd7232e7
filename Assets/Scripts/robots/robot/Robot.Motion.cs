namespace Tarnwel;

// Getting somewhere: machines gather speed, brake before they are there, and slip on ice.
public partial class Robot
{
    const float ACCEL = 240, TURN_ACCEL = 170, COAST = 300;

    /// <summary>
    /// ARRIVE: pixels from the goal at which the robot has arrived. ICE_STOP: on ice it must also be slower than this.
    /// </summary>
    const float ARRIVE = 3.5f, ICE_STOP = 8;

    /// <summary>Slower than this it looks where it wants to go, not where it slides.</summary>
    const float SLIDES = 4;

    /// <summary>How hard it brakes when it is only to stand, in its own speed a second.</summary>
    const float HALT = 6;

    /// <summary>Its pace as set for all robots, and what its chassis makes of that on this ground.</summary>
    float baseSpeed = 48;
    public float speed = 48;

    /// <summary>Its speed as it moves, to the right above 0.</summary>
    public float vx;
    public int facing = 1;
    public bool moving;

    /// <summary>How fast its wheels or legs turn on ice, −1 off it; and where it is going there.</summary>
    float iceSpin = -1, iceGoal = float.NaN, iceDue;

    /// <summary>It has slid past its goal and brakes early from now on.</summary>
    bool iceWise;

    public int Facing => facing;
    public float Vx => vx;
    bool Hovers => Gait == "hover";

    /// <summary>What becomes of its speed on this ground.</summary>
    void Pace() => speed = baseSpeed * GameConfig.I.gait.RobotSpeedOf(Gait) * sand.SpeedK;

    /// <summary>A frame of the way there; true once it has arrived.</summary>
    bool MoveTo(float x, float dt)
    {
        int n = World.Slices(dt);
        float want = facing;
        bool there = false;
        for (int i = 0; i < n; i++) there = Roll(x, dt / n, ref want);
        if (there) return true;
        bool spins = vx * want < 0 && iceSpin > Math.Abs(vx) + 1;
        facing = Maths.Side(Math.Abs(vx) <= SLIDES || spins ? want : vx);
        moving = sand.Churn(Math.Max(Math.Max(Math.Abs(vx), iceSpin), 0)) > SLIDES;
        if (iceSpin >= 0) Ice.Spray(ref iceDue, dt, X, HALF_W, iceSpin, vx, -facing, Band + 6);
        GroundFx(dt, want);
        return false;
    }

    bool Roll(float x, float dt, ref float want)
    {
        if (Gliding) return Glide(x, dt, ref want);
        float brake = chassis.CoastK * COAST, grip = Ice.Grip(Gait, speed, brake), left = x - X;
        bool ice = grip < 1;
        if (ice && !(Math.Abs(x - iceGoal) <= ARRIVE)) (iceGoal, iceWise) = (x, false);
        if (Math.Abs(left) <= ARRIVE && (!ice || Math.Abs(vx) < ICE_STOP))
        {
            vx = Maths.Toward(vx, 0, brake * grip * dt);
            iceSpin = ice ? Ice.Spin(grip, vx, 0, speed) : -1;
            iceWise = false;
            return true;
        }
        want = left > 0 ? 1 : -1;
        if (ice && vx * want < 0) iceWise = true;

        float from = X, goal = 0, stops = vx * vx / (2 * Math.Max(1, iceWise ? brake * grip : brake));
        if (stops >= Math.Abs(left) && (!ice || vx * want > 0)) vx = Maths.Toward(vx, 0, brake * grip * dt);
        else
        {
            goal = Weather.Slow * speed * want * Hurry();
            float rate = vx * want >= 0 ? ACCEL * chassis.AccelK : TURN_ACCEL * chassis.TurnK;
            vx = Maths.Toward(vx, goal, grip * rate * dt);
        }
        iceSpin = ice ? Ice.Spin(grip, vx, goal, speed) : -1;
        X += vx * dt;
        StayInWorld(from);
        return false;
    }

    /// <summary>Brakes where it is.</summary>
    void Halt(float dt)
    {
        float from = X;
        if (Gliding) EaseSpeed(0, dt);
        else
        {
            float brake = HALT * speed, grip = Ice.Grip(Gait, speed, brake);
            vx = Maths.Toward(vx, 0, grip * brake * dt);
            iceSpin = grip < 1 ? Ice.Spin(grip, vx, 0, speed) : -1;
        }
        X += vx * dt;
        StayInWorld(from);
    }

    /// <summary>Neither off the map nor through a pile nor into the sea.</summary>
    void StayInWorld(float from)
    {
        if (World.I.Alive() is not { } w) return;
        float to = Blockade.HoldUnit(w.ClampMap(X));
        float allowed = Water.Hold(from, to, Hovers, Water.ROBOT_SHORE_KEEP);
        if (allowed == X) return;
        X = allowed;
        vx = 0;
    }
}
