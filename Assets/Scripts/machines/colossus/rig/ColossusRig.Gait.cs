using static Tarnwel.ColossusData;

namespace Tarnwel;

// How the colossus sets off, walks either way, and stops. It can only stop from four frames of its walk, the stop poses.
public partial class ColossusRig
{
    /// <summary>What the legs do. Back: set off backward, which is a stop, played in reverse.</summary>
    public enum State { Idle, Start, Back, Walk, Stop }

    /// <summary>Highest pixels per second without the jets, forward and backward.</summary>
    public const float SPEED = 160, BACK_SPEED = 80;

    /// <summary>Pixels per second squared at which the colossus gathers speed.</summary>
    const float ACCEL = 320;

    /// <summary>Minimum pixels per second while the colossus brakes, and its first ones when it walks backward.</summary>
    const float STOP_MIN = 40;

    /// <summary>Pixels per second at the end of setting off forward.</summary>
    const float START_SPEED = 120;

    /// <summary>Pixels covered in one frame of the walk.</summary>
    public const float Step = (float)Stride / ColossusData.Walk;

    State state;

    /// <summary>
    /// t: seconds since the colossus began to set off or to stop. walkF: place in the walk cycle, in frames. speed: pixels per
    /// second of the walk. travel: pixels covered in setting off forward.
    /// </summary>
    float t, walkF, speed, travel;

    /// <summary>
    /// back: the colossus walks backward. braking: nobody steers that way any more, and it walks on to its next stop pose.
    /// </summary>
    bool back, braking;

    /// <summary>Index of the way to stop that plays.</summary>
    int stop;

    public State Gait => state;

    int Way => back ? -1 : 1;

    /// <summary>
    /// Called when the world let the machine move less than it wanted: the legs go back by the rest, so that they don't slide.
    /// Not while it brakes: it would never reach its stop pose, and could never walk away again.
    /// </summary>
    public void Held(float wanted, float got)
    {
        if (state != State.Walk || braking || Maths.Near(wanted, got)) return;
        walkF = Maths.Repeat(walkF - Way * Math.Abs(wanted - got) / Step, ColossusData.Walk);
        shown = NearestWalkFrame % ColossusData.Walk;
        ShowWalk();
        DrawLegs();
    }

    /// <param name="lastShown">Frame that counts as shown already, so that no foot lands in it; −1 to begin with frame 0.</param>
    void Enter(State next, int lastShown) => (state, t, shown) = (next, 0, lastShown);

    /// <summary>
    /// Moves the legs as the pilot steers (wish, −1 to 1), and returns the pixels that the colossus walks in this frame. Both are
    /// positive in the direction that it faces.
    /// </summary>
    float Advance(float wish, float dt)
    {
        switch (state)
        {
            case State.Idle when wish > 0:
                travel = 0;
                Enter(State.Start, lastShown: -1);
                return StartUp(dt: 0);
            case State.Idle when wish < 0:
                stop = BackStop;
                Enter(State.Back, lastShown: StopLen);
                Unstop(dt: 0);
                break;
            case State.Idle: ShowIdle(); break;
            case State.Start: return StartUp(dt);
            case State.Back: Unstop(dt); break;
            case State.Walk: return Walk(wish * Way > 0, dt);
            case State.Stop: Settle(dt); break;
        }
        return 0;
    }

    float StartUp(float dt)
    {
        t += dt;
        float share = Math.Min(1, t * StartFps / StartLen), before = travel;
        travel = StartD * Ease.InCubic(share);
        if (share >= 1) BeginWalk(backward: false, StartAt, lastShown: StartAt - 1, START_SPEED);
        else
        {
            int k = Math.Min((int)(t * StartFps), StartLen - 1);
            Lands(StartLand, StartLandLeg, k);
            ShowLane(start, StartHip, k, StartDip[k], StartLegs[k] - travel);
        }
        return travel - before;
    }

    /// <summary>Sets off backward: plays a stop in reverse, and then walks.</summary>
    void Unstop(float dt)
    {
        t += dt;
        int k = StopLen - 1 - (int)(t * StopFps);
        Rises(StopRise[stop], StopRiseLeg[stop], Math.Max(k, 0));
        if (k >= 0) ShowLane(stops[stop], StopHip[stop], k, StopDip[stop][k], legsAt: 0);
        else BeginWalk(backward: true, stop * StopEvery, lastShown: stop * StopEvery, STOP_MIN);
    }

    void BeginWalk(bool backward, int frame, int lastShown, float pace)
    {
        Enter(State.Walk, lastShown);
        (back, braking, walkF, speed, lastLeg) = (backward, false, frame, pace, -1);
        ShowWalk();
    }

    float Walk(bool go, float dt)
    {
        // HAIR: right at a stop pose, rounding must not add the way to the next one. LONGEST: pixels between two stop poses.
        const float HAIR = 0.0001f, LONGEST = StopEvery * Step;
        float top = back ? BACK_SPEED : SPEED;
        braking = !go;
        if (go) speed = Math.Min(top, speed + ACCEL * dt);
        else
        {
            int pose = StopEvery * (back ? Maths.FloorInt(walkF / StopEvery + HAIR) : Maths.CeilInt(walkF / StopEvery - HAIR));
            float toPose = Step * Math.Abs(pose - walkF);
            speed = Math.Max(STOP_MIN, Math.Min(speed, top * MathF.Sqrt(toPose / LONGEST)));
            if (speed * dt >= toPose)
            {
                StopAt(pose % ColossusData.Walk);
                return toPose * Way;
            }
        }
        walkF = Maths.Repeat(walkF + speed * dt * Way / Step, ColossusData.Walk);
        ShowWalk();
        return speed * dt * Way;
    }

    void StopAt(int frame)
    {
        (walkF, stop) = (frame, frame / StopEvery);
        ShowWalk();
        Enter(State.Stop, lastShown: -1);
    }

    /// <summary>Plays the movement that leads from a stop pose to standing.</summary>
    void Settle(float dt)
    {
        t += dt;
        int k = (int)(t * StopFps);
        if (k >= StopLen)
        {
            state = State.Idle;
            ShowIdle();
            return;
        }
        Lands(StopLand[stop], StopLandLeg[stop], k);
        ShowLane(stops[stop], StopHip[stop], k, StopDip[stop][k], legsAt: 0);
    }
}
