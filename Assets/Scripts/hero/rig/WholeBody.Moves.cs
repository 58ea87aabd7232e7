namespace Tarnwel;

// How a walker that is drawn as a whole walks, comes to rest, and starts again.
public sealed partial class WholeBody
{
    /// <summary>Rolling: its owner has stopped, and the walker, even one on legs, still finishes its step.</summary>
    enum State { Idle, Walk, Rolling, Stopping, Starting }

    /// <summary>Part of a frame by which a count may fall short of the next whole frame and still have reached it.</summary>
    const float HAIR = 0.0001f;

    /// <summary>Pixels per second at which a picture that is ahead settles back to its owner.</summary>
    const float SETTLES = 8;

    State state;

    /// <summary>Frames of the walk that have gone by, and the count at which a rolling walker comes to rest.</summary>
    float walkT, rollTo;

    /// <summary>Frames of the start that have gone by.</summary>
    float startT;

    /// <summary>Index of the starting animation that plays, and of the stopping one.</summary>
    int startAt, stopAt;

    /// <summary>Time at which the stop or the rest began; below 0 for never.</summary>
    float since = -1;

    /// <summary>Time of the last Walk or Idle, below 0 before the first; and the walk's frames per second when it last walked.</summary>
    float lastClock = -1, lastFps;

    /// <summary>Pixels by which the shown idle frame raises the body. The starting animation is chosen to fit.</summary>
    int shownIdleDy;

    /// <summary>
    /// Pixels by which the picture is ahead of its owner, who has stopped before the last step is done. The picture finishes the
    /// step and then settles back. It is never ahead by more than the way of StopEvery frames, or a player who taps the keys would
    /// leave his picture behind. Below 0 after he has turned round.
    /// </summary>
    float ahead;

    int Ahead => Maths.RoundInt(ahead);

    public void Walk(float dt, float fps, float clock)
    {
        lastClock = clock;
        lastFps = Math.Max(fps, 1);
        Settle(dt);
        switch (state)
        {
            case State.Idle:
                state = State.Starting;
                startT = 0;
                startAt = shownIdleDy >= 1 ? 0 : shownIdleDy == 0 ? 1 : 2;
                ShowStart();
                break;
            case State.Starting:
                startT += dt * fps;
                ShowStart();
                break;
            case State.Walk:
                walkT += dt * fps;
                ShowWalk();
                break;
            default:
                if (state == State.Stopping) walkT = stopAt * Sheet.StopEvery;
                state = State.Walk;
                ShowWalk();
                break;
        }
        LookAround(clock);
    }

    public void Idle(float clock)
    {
        float dt = lastClock < 0 ? 0 : Math.Max(clock - lastClock, 0);
        lastClock = clock;
        if (state is State.Walk or State.Starting) BeginRolling();
        else if (state != State.Rolling) Settle(dt);
        if (state == State.Rolling) Roll(dt, clock);
        if (state == State.Stopping) Stop(clock);
        if (state == State.Idle) Rest(clock);
        LookAround(clock);
    }

    /// <summary>Lets the walker rest at once, however it moved before.</summary>
    public void SnapIdle(float clock)
    {
        state = State.Idle;
        walkT = ahead = 0;
        since = lastClock = clock;
        Rest(clock);
        StopLookingAround(clock);
    }

    /// <summary>Shows frame k of stepping on the spot, as the walker does while the base's gate lets it out.</summary>
    public void Tap(Sprite body, Sprite[] legs, int k, int dy, int dx)
    {
        state = State.Idle;
        Step = 0;
        ahead = 0;
        Show(body, legs ?? [], k, dy, Sheet.JointsIdle, dx);
    }

    void BeginRolling()
    {
        if (state == State.Starting) walkT = startT + Sheet.StartFrom;
        rollTo = MathF.Ceiling(walkT / Sheet.StopEvery - HAIR) * Sheet.StopEvery;
        state = State.Rolling;
    }

    void Roll(float dt, float clock)
    {
        int before = (int)(walkT + HAIR);
        walkT = Math.Min(rollTo, walkT + dt * Math.Max(lastFps, Sheet.StopFps));
        float framePx = Sheet.Stride / Sheet.Walk;
        ahead = Math.Min(ahead + ((int)(walkT + HAIR) - before) * framePx, Sheet.StopEvery * framePx);
        if (walkT < rollTo - HAIR)
        {
            ShowWalk();
            return;
        }
        state = State.Stopping;
        since = clock;
        stopAt = Maths.Repeat(Maths.RoundInt(rollTo), Sheet.Walk) / Sheet.StopEvery % Sheet.StopReal.Length;
    }

    void Settle(float dt) => ahead = Maths.Toward(ahead, 0, SETTLES * dt);

    void Stop(float clock)
    {
        int i = (int)((clock - since) * Sheet.StopFps);
        if (i >= Sheet.StopReal[stopAt])
        {
            state = State.Idle;
            since = clock;
            return;
        }
        Step = 0;
        Show(Frame(stop[stopAt], i), stopL[stopAt], i, Sheet.StopDy[stopAt][i], Sheet.JointsStop[stopAt], 0);
    }

    void Rest(float clock)
    {
        if (since < 0) since = clock;
        Step = 0;
        int k = Maths.Repeat((int)((clock - since) * Sheet.IdleFps), Sheet.Idle);
        shownIdleDy = Sheet.IdleDy[k];
        Show(Frame(idle, k), idleL, k, shownIdleDy, Sheet.JointsIdle, 0);
    }

    void ShowStart()
    {
        int i = (int)startT;
        if (i >= Sheet.StartLen)
        {
            state = State.Walk;
            walkT = startT - Sheet.StartLen + Sheet.StartTo;
            ShowWalk();
            return;
        }
        Step = Sheet.StartFrom + i;
        Show(Frame(start[startAt], i), startL[startAt], i, Sheet.StartDy[startAt][i], Sheet.JointsStart[startAt], 0);
    }

    void ShowWalk()
    {
        int k = Maths.Repeat((int)walkT, Sheet.Walk);
        Step = k;
        Show(Frame(walk, k), walkL, k, Sheet.WalkDy[k], Sheet.JointsWalk, 0);
    }
}
