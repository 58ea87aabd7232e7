namespace Tarnwel;

// Walking: the player's will becomes speed, speed becomes place, and the legs follow.
public partial class Protagonist
{
    /// <summary>Pixels per second below which the walker stands.</summary>
    const float MOVING = 0.01f;

    /// <summary>Pixels per second above which a walker skids when its player turns back.</summary>
    const float SKID_SPEED = 20;

    /// <summary>Frames per second at which the legs of a skidding walker move.</summary>
    const float SKID_FPS = 2.5f;

    /// <summary>Half the walker's width on the ground, in pixels.</summary>
    const float SAND_HALF_W = 14;

    /// <summary>Pixels or grams at which counting ends, because a player who has done so much needs no lessons.</summary>
    internal const float OLD_HAND = 1_000_000;

    /// <summary>Pixels in front of a moving walker within which it treads on small creatures.</summary>
    const float TREAD = 25;

    readonly SandSink sand = new();

    /// <summary>Pixels per second at which the legs go on ice; −1 elsewhere.</summary>
    float iceSpin = -1;

    /// <summary>Bits of ice that are due to fly up from the legs; whole ones do.</summary>
    float iceDue;
    readonly List<SpriteRenderer> gritLayers = [];

    /// <summary>Speed that the walker keeps up here and now without boosting, with storm and sand.</summary>
    float cruise;

    /// <summary>
    /// Whether a place on the ground is under the feet of the walker as it moves. At few frames per second a boosting one goes
    /// farther in a frame than it treads; then the place may also lie behind it already.
    /// </summary>
    public bool RunsOver(float x)
    {
        float ahead = (x - X) * Maths.Side(Vx), leapt = Math.Abs(Vx) * Time.Delta - TREAD;
        return ahead <= TREAD && ahead >= -Math.Max(0, leapt);
    }

    bool InSecret => Secrets.SeatEnter(SeatNo) > 0;

    /// <summary>
    /// Whether the walker treads on a floor without sand, ice or dust: in a room, on the rocket's lift, gangway or hangar floor, or
    /// on the colossus's lowered lift.
    /// </summary>
    bool OnHardFloor => InSecret || RocketDock.Carries(SeatNo) || ColossusRig.Footing(X) > 0;

    void Walk(float dt, World world)
    {
        float axis = Halt.WorldPaused ? 0 : Ctl.Axis(withMouse: true, through: false);
        // A press of the boost throws the walker the way it faces, so it turns first: both keys may go down in one frame.
        if (axis != 0) Facing = MathF.Sign(axis);
        UpdateBoost(dt, axis, input: true);
        float steer = Boosting && axis != 0 ? MathF.Sign(axis) : axis;
        float pace = Weather.WindPaceOf(SeatNo, steer == 0 ? Facing : steer);
        cruise = pace * CruiseSpeed * Weather.SlowOf(SeatNo);

        Speed(dt, steer, pace);
        Advance(dt, world);
        StepInSand(dt, steer);
        PlaceOnGround();

        rig.Facing = Facing;
        BlowGrit(dt);
        AimLamp(VisorAt);
        MoveLegs(dt, steer);
        if (dt > 0) WholeSteps(Math.Abs(Vx), Maths.Clamp01(Math.Abs(Vx) / Math.Max(cruise, 1)));
    }

    /// <summary>Puts a walker that has moved at the height of what it treads on.</summary>
    void PlaceOnGround()
    {
        // A secret room may reach below the colossus.
        float footing = InSecret ? 0 : ColossusRig.Footing(X);
        Object.Position = new(X, footing - sand.Depth);
    }

    /// <summary>Brings the walker's speed nearer to where the player wants it.</summary>
    void Speed(float dt, float steer, float pace)
    {
        // Move.Grip is the seconds up to cruising speed; Ice.Grip is the share of the usual power that ice leaves.
        float brake = cruise / Kind.Move.Grip;
        float grip = OnHardFloor ? 1 : Ice.Grip(Kind.Id, cruise, brake);
        var (goal, rate) = Goal(steer, pace, brake);
        Vx = Maths.Toward(Vx, goal, dt * grip * rate);
        iceSpin = grip < 1 ? Ice.Spin(grip, Vx, goal, cruise) : -1;
    }

    /// <summary>
    /// Returns the speed that the walker strives for, and how quickly it changes. Up to cruise it starts and stops almost at once;
    /// what the boost has added dies away slowly, and has to be fought on turning round.
    /// </summary>
    /// <param name="steer">Where the player wants to go: −1 is left and 1 right, at full speed.</param>
    /// <param name="pace">The wind's factor on the speed.</param>
    /// <param name="brake">Pixels per second squared at which the walker starts and stops below cruise.</param>
    (float Goal, float Rate) Goal(float steer, float pace, float brake)
    {
        var move = Kind.Move;
        float speed = Math.Abs(Vx);
        bool fast = speed > cruise;
        if (steer == 0) return (0, fast ? move.Coast : brake);
        if (fast && steer * Vx < 0) return (steer * cruise, move.Turn);
        if (fast && (!Boosting || sand.Mired)) return (steer * cruise, move.Coast);
        if (!Boosting || speed < cruise || sand.Mired) return (steer * cruise, brake);
        return (steer * pace * TopSpeed * AcidTopK * Weather.SlowOf(SeatNo), boostAccel);
    }

    /// <summary>Factor on the top speed, which acid raises.</summary>
    float AcidTopK => 1 + (Math.Max(1, Boost.acidSpeed) - 1) * AcidBoost;

    /// <summary>Moves the walker by its speed. Where the way ends it stands, and doesn't tread on the spot.</summary>
    void Advance(float dt, World world)
    {
        float from = X, goal = from + dt * Vx;
        X = Wall * Vx > 0 ? from : Wade(world.HoldX(goal));
        Wall = 0;
        if (X == from && goal != from) (Vx, iceSpin) = (0, -1);
        float gone = Math.Abs(X - from);
        SelfPx = Math.Min(SelfPx + gone, OLD_HAND);
        if (Boosting) BoostPx = Math.Min(BoostPx + gone, OLD_HAND);
    }

    /// <summary>
    /// Returns the world x that the walker reaches on its way to a place: water stops it, as no kind flies yet.
    /// </summary>
    float Wade(float to) => Water.Hold(X, to, Kind.Flies, Water.ROBOT_SHORE_KEEP);

    /// <summary>
    /// Lets the walker sink into the sand, or tread itself free. Once free, it is at cruising speed at once if the player walks.
    /// </summary>
    void StepInSand(float dt, float steer)
    {
        if (OnHardFloor) sand.Reset();
        else sand.Step(dt, Math.Abs(Vx) > MOVING, GameConfig.I.gait.SinkOf(Kind.Id));
        if (steer == 0 || !sand.BrokeFree) return;
        Vx = Facing * Math.Max(Math.Abs(Vx), CruiseSpeed * Weather.SlowOf(SeatNo) * Weather.WindPaceOf(SeatNo, Facing));
    }

    /// <summary>
    /// Digs the walker out of the sand while a cutscene or AutoTo moves it. It doesn't sink while they let it stand.
    /// </summary>
    void DigOut(float dt)
    {
        if (!sand.Mired || Math.Abs(Vx) <= MOVING) return;
        float depth = sand.Depth;
        sand.Step(dt, moving: true, GameConfig.I.gait.SinkOf(Kind.Id));
        Object.Position += new Vector2(0, depth - sand.Depth);
        SandFx(dt);
    }

    void BlowGrit(float dt)
    {
        rig.Layers(gritLayers, legs: false);
        windGrit.Tick(dt, gritLayers, Pos, InSecret ? 0 : WindGrit.Strength, WindGrit.Side);
    }

    void MoveLegs(float dt, float steer)
    {
        float limp = Limp(dt), speed = Math.Abs(Vx);
        if (iceSpin >= 0)
        {
            if (Math.Max(iceSpin, speed) > MOVING) StepLegs(dt, limp * iceSpin * rig.WalkCycle / Drawing.Stride, skid: false);
            else StandStill();
            Ice.Spray(ref iceDue, dt, X, SAND_HALF_W, iceSpin, Vx, -Facing, Band + BAND - 1);
        }
        else if (speed > MOVING)
        {
            bool skid = Skidding(steer);
            StepLegs(dt, skid ? SKID_FPS : limp * StepFps(sand.Churn(speed)), skid);
        }
        else StandStill();
    }

    bool Skidding(float steer) => Math.Abs(Vx) > SKID_SPEED && steer * Vx < 0;

    /// <summary>Returns the frames per second with which the feet stay where they are put down.</summary>
    float StepFps(float speed) => World.CapStepFps(rig.WalkCycle * speed / Drawing.Stride, rig.WalkCycle);

    void StepLegs(float dt, float fps, bool skid)
    {
        rig.Walk(dt, fps);
        LimpStep(skid);
    }

    void StandStill()
    {
        rig.Idle(live: true);
        limpStep = -1;
    }

    void SandFx(float dt)
    {
        sand.Fx(dt, X, SAND_HALF_W, -Facing, Band + L_FRONT);
        if (Kind.Flies && !OnHardFloor) sand.Hover(dt, X, SAND_HALF_W, Math.Abs(Vx) / Math.Max(cruise, 1), -Facing, Band);
        sand.Ghost(rig.Low);
    }
}
