namespace Tarnwel;

// What a pet does in a frame: find its goal, decide on a speed, move, pass doors, show itself.
public abstract partial class Pet
{
    /// <summary>Pixels per second below which an owner stands still, and below which a pet does.</summary>
    const float STILL = 1, AT_REST = 0.5f;

    /// <summary>Pixels from an energy dome's edge within which a pet waits, if the dome keeps it from its owner.</summary>
    const float DOME_SLACK = 3;

    /// <summary>Pixels that a pet keeps from a room's walls.</summary>
    const float WALL_GAP = 12;

    /// <summary>Stiffness of the spring that holds a pet at its height.</summary>
    const float HOVER_K = 14;

    /// <summary>Damping with which that spring just doesn't overshoot: 2 √HOVER_K.</summary>
    const float HOVER_DAMPING = 7.483315f;

    /// <summary>Seconds for which the pet follows its owner, or followed him the last time.</summary>
    float apart;
    float lastOwnerVx;

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w || !Spr.Lives() || Seated) return;
        float dt = Time.Delta;
        int slices = World.Slices(dt);
        for (int i = 0; i < slices && !Seated; i++)
            if (!Move(w, dt / slices)) return;
        Present();
        Draw(dt);
        After(dt);
    }

    /// <summary>Moves the pet on and lets it do its job; returns false if it has nowhere to be.</summary>
    bool Move(World w, float dt)
    {
        if (!FindGoal(w, dt, out var goal)) return false;
        float ownerWas = lastOwnerVx;
        lastOwnerVx = goal.Speed;

        float speed = 0;
        if (Jumping) Perch(dt, goal.Home, goal.Perch);
        else speed = Decide(w, goal, ownerWas, dt);
        vx = Jumping ? 0 : Maths.Toward(vx, speed, Cfg.accel * dt);
        X = NearestReachable(w, X + vx * dt);
        PassDoor(goal, dt);
        Turn();
        if (!Jumping) Hover(dt);
        return true;
    }

    /// <summary>Returns the place nearest to x that the pet can reach: on the map, and between the walls of its room.</summary>
    float NearestReachable(World w, float x)
    {
        x = w.ClampToStage(x);
        return room is { Placed: true } ? Math.Max(room.Lo + WALL_GAP, Math.Min(x, room.Hi - WALL_GAP)) : x;
    }

    /// <summary>Changes the pet's state where needed; returns the speed that the pet wants.</summary>
    /// <param name="ownerWas">The owner's speed a step ago, in pixels per second.</param>
    float Decide(World w, in Goal goal, float ownerWas, float dt)
    {
        if (State != Mode.Follow && MustFollow(goal))
        {
            if (OnTask) DropTask();
            Go(Mode.Follow);
        }
        bool stoppedOrTurned = Math.Abs(ownerWas) >= STILL && (Still(goal) || Maths.Side(ownerWas) != Maths.Side(goal.Speed));
        if (stoppedOrTurned && AtLarge(goal) && !OnTask && Near(goal)) Seek(w, goal.X);

        switch (State)
        {
            case Mode.Stand: Idle(w, goal, dt); return 0;
            case Mode.Follow: return Follow(w, goal, dt);
            case Mode.ToTask: return WalkToTask();
            case Mode.Work: return Labour(w, goal, dt);
            default: return 0;
        }
    }

    /// <summary>Whether the pet is on the street with its owner, where it may take a job.</summary>
    bool AtLarge(in Goal goal) => goal is { Errand: Errand.Follow or Errand.Wait, InPlace: true, Domed: false } && !InRoom;
    static bool Still(in Goal goal) => Math.Abs(goal.Speed) < STILL;
    bool Near(in Goal goal) => Math.Abs(goal.X - X) <= FollowGap;

    /// <summary>
    /// Pixels from its goal beyond which a pet without a job sets off. More than KeepGap, or a pet that has caught up
    /// would set off again.
    /// </summary>
    float FollowGap => Math.Max(Cfg.followGap, KeepGap + ARRIVE);

    bool MustFollow(in Goal goal)
    {
        float far = Math.Abs(goal.X - X), leash = OnTask ? Math.Max(FollowGap, Cfg.taskRadius + TaskReach) : FollowGap;
        return goal.Home || !goal.InPlace || far > leash || goal.Domed && (OnTask || far > DOME_SLACK);
    }

    void Seek(World w, float ownerX)
    {
        if (!FindTask(w, ownerX, Cfg.taskRadius, out float stand, out int lookTo)) return;
        (standX, taskFace) = (stand, lookTo);
        Go(Mode.ToTask);
    }

    void SeekNowAndThen(World w, in Goal goal, float dt)
    {
        if (SeekEvery <= 0 || !AtLarge(goal) || (seekT -= dt) > 0) return;
        seekT = SeekEvery;
        Seek(w, goal.X);
    }

    void SeekAtRest(World w, in Goal goal)
    {
        if (State == Mode.Stand && Still(goal) && AtLarge(goal)) Seek(w, goal.X);
    }

    void Idle(World w, in Goal goal, float dt)
    {
        SeekNowAndThen(w, goal, dt);
        if (State != Mode.Stand || (idleT -= dt) > 0 || look.Fidget.Length == 0) return;
        fidget = Dice.Range(0, look.Fidget.Length);
        Go(Mode.Fidget);
    }

    float Follow(World w, in Goal goal, float dt)
    {
        apart += dt;
        float speed = FollowSpeed(w, goal.X, goal.Speed, goal.Gap);
        if ((Still(goal) || SeekOnMove) && Near(goal)) SeekNowAndThen(w, goal, dt);
        if (speed != 0 || State != Mode.Follow || !goal.InPlace) return speed;

        if (goal.Home)
        {
            JumpUp(goal.Perch);
            return 0;
        }
        Go(apart >= Cfg.joyAfter && !goal.Domed ? Mode.Joy : Mode.Stand);
        SeekAtRest(w, goal);
        return 0;
    }

    float WalkToTask()
    {
        TaskMoved(ref standX, ref taskFace);
        float d = standX - X;
        if (!AtTask(d)) return Maths.Side(d) * Math.Min(TaskSpeed, Brake(Math.Abs(d)));
        face = taskFace;
        Go(Mode.Work);
        return 0;
    }

    float Labour(World w, in Goal goal, float dt)
    {
        float speed = WorkPace();
        if (!Work(dt)) return speed;
        Go(Mode.Stand);
        SeekAtRest(w, goal);
        return speed;
    }

    void Turn()
    {
        if (State == Mode.Work) face = taskFace;
        else if (State is (Mode.Stand or Mode.Follow) && LookAt is var wish and not 0) face = wish;
        else if (Math.Abs(vx) > AT_REST) face = Maths.Side(vx);
    }

    void Hover(float dt)
    {
        hoverV += dt * ((HoverWant - hoverNow) * HOVER_K - hoverV * HOVER_DAMPING);
        hoverNow += dt * hoverV;
    }
}
