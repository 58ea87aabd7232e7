namespace Tarnwel;

// How the titan stands, sets off, walks and stops. It turns round and never backs away. When steering ends, it walks on to the
// next stop point of the walk.
public partial class TitanRig
{
    /// <summary>What the titan does. StompUp is a whole stomp: the leg's lift, its blow, and the recovery.</summary>
    public enum Motion { Idle, Start, Walk, Stop, StompUp }

    /// <summary>Pixels per second of the walk.</summary>
    const float SPEED = 80;

    /// <summary>Minimum pixels per second while the titan brakes.</summary>
    const float STOP_MIN = 30;

    /// <summary>Seconds that the player must go on steering after a turn on the spot before the titan sets off.</summary>
    const float TURN_HOLD = 0.2f;

    /// <summary>Seconds of setting off.</summary>
    const float START_TIME = 0.6f;

    /// <summary>Pixels covered in one frame of the walk.</summary>
    public const float Step = (float)TitanData.Stride / TitanData.Walk;

    /// <summary>
    /// t: seconds in this state. idleT: seconds of standing untouched. turnHold: seconds still to wait after a turn.
    /// </summary>
    float t, idleT, turnHold;

    /// <summary>
    /// travel: pixels covered in setting off. turnShift: pixels that Drive still has to return for a turn.
    /// </summary>
    float travel, turnShift;

    /// <summary>walkF: place in the walk cycle, in frames. speed: pixels per second.</summary>
    float walkF, speed;

    /// <summary>stop: index of the stop that plays. shown: frame of a walk or stop that was shown last, −1 for none.</summary>
    int stop, shown = -1;
    /// <summary>True in each frame without steering, even while the titan stands.</summary>
    bool braking;

    public Motion State { get; private set; }
    public bool Standing => State == Motion.Idle;
    public bool Walking => State is Motion.Start or Motion.Walk;

    /// <summary>Progress of the walk cycle, 0 to 1; −1 when the titan stands, sets off, stops or stomps.</summary>
    public float WalkPhase => State == Motion.Walk ? Maths.Clamp01(walkF / TitanData.Walk % 1) : -1;

    /// <summary>Frame of the walk cycle; −1 like WalkPhase.</summary>
    public int WalkFrame => State == Motion.Walk ? NearestWalkFrame % TitanData.Walk : -1;

    int NearestWalkFrame => Maths.FloorInt(walkF + 0.5f);

    /// <summary>
    /// Frame of the next stop point, or of the one at which the titan is just now. 0.0001 is taken off so that a rounding
    /// error there doesn't lead on to the next one.
    /// </summary>
    int NextStopFrame => Maths.CeilInt(walkF / TitanData.StopEvery - 0.0001f) * TitanData.StopEvery;

    /// <summary>Returns the pixels that the titan would still cover if steering ended now.</summary>
    public float StopDistance() => State switch
    {
        Motion.Walk => (NextStopFrame - walkF) * Step,
        Motion.Start => TitanData.StartD - travel,
        _ => 0,
    };

    /// <summary>Turns the titan to a side. Its x moves, so that the middle of its stance stays where it is.</summary>
    public void Turn(float dir)
    {
        int facing = dir >= 0 ? 1 : -1;
        if (facing == Facing) return;
        turnShift += Facing * 2 * STANCE_X;
        Facing = facing;
    }

    /// <summary>
    /// Called when the world let the titan move less than it wanted: the legs go back by the rest, so that they don't slide. Not
    /// while it brakes: it would never reach its stop point, and never stand again.
    /// </summary>
    public void Held(float wanted, float got)
    {
        if (State != Motion.Walk || braking || Maths.Near(wanted, got)) return;
        walkF = Maths.Repeat(walkF - Math.Abs(wanted - got) / Step, TitanData.Walk);
        ShowWalk();
    }

    void Enter(Motion state) => (State, t) = (state, 0);

    /// <summary>Obeys the steering (axis, −1 to 1) for a frame; returns how many pixels the titan wants to move.</summary>
    float Move(float axis, float dt)
    {
        if (axis != 0 && State is Motion.Start or Motion.Walk or Motion.Stop) Turn(axis);
        braking = axis == 0;
        switch (State)
        {
            case Motion.Idle when axis != 0: return Rouse(axis, dt);
            case Motion.Start: return SetOff(dt);
            case Motion.Walk: return axis != 0 ? Advance((speed = SPEED) * dt) : Brake(dt);
            case Motion.Idle: Rest(dt); break;
            case Motion.Stop: Settle(dt); break;
            case Motion.StompUp: StompStep(dt); break;
        }
        return 0;
    }

    void Rest(float dt)
    {
        (t, idleT, turnHold) = (t + dt, idleT + dt, 0);
        if (StompWanted && idleT >= Math.Max(0, GameConfig.I.titan.stompPause)) BeginStomp();
        else ShowIdle();
    }

    /// <summary>Answers to steering while the titan stands: it turns round first, and only then sets off.</summary>
    float Rouse(float axis, float dt)
    {
        idleT = t = travel = 0;
        if (Maths.Side(axis) != Facing)
        {
            Turn(axis);
            turnHold = TURN_HOLD;
        }
        else if (turnHold > 0) turnHold -= dt;
        else
        {
            Enter(Motion.Start);
            return SetOff(dt: 0);
        }
        ShowIdle();
        return 0;
    }

    float SetOff(float dt)
    {
        t += dt;
        float share = Math.Min(1, t / START_TIME), before = travel;
        travel = TitanData.StartD * Ease.InCubic(share);
        if (share < 1) ShowStart(Math.Min(TitanData.StartLen - 1, (int)(share * TitanData.StartLen)));
        else
        {
            (State, shown, walkF, speed, lastFootfall) = (Motion.Walk, TitanData.StartAt - 1, TitanData.StartAt, SPEED, -1);
            ShowWalk();
        }
        return (travel - before) * Facing;
    }

    float Advance(float way)
    {
        walkF = Maths.Repeat(walkF + way / Step, TitanData.Walk);
        ShowWalk();
        return way * Facing;
    }

    float Brake(float dt)
    {
        const float LONGEST = TitanData.StopEvery * Step;
        float left = Math.Max(0, StopDistance());
        speed = Math.Min(speed, Math.Max(STOP_MIN, SPEED * MathF.Sqrt(left / LONGEST)));
        if (speed * dt < left) return Advance(speed * dt);

        int frame = NextStopFrame % TitanData.Walk;
        (walkF, stop) = (frame, frame / TitanData.StopEvery);
        ShowWalk();
        Enter(Motion.Stop);
        shown = -1;
        return left * Facing;
    }

    /// <summary>Plays the movement that leads from the last step to standing.</summary>
    void Settle(float dt)
    {
        t += dt;
        int frame = (int)(t * TitanData.StopFps);
        if (frame >= TitanData.StopLen)
        {
            Enter(Motion.Idle);
            ShowIdle();
            return;
        }
        foreach (int landing in TitanData.StopLand[stop])
            if (shown < landing && landing <= frame) Thud(STOP_STOMP);
        shown = frame;
        Show(stops[stop], frame, TitanData.StopGunX[stop][frame], TitanData.StopGunY[stop][frame], legs: 0);
    }
}
