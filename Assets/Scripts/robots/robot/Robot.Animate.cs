namespace Tarnwel;

// How a robot's body moves with what it does.
public partial class Robot
{
    /// <summary>Frames per second of a walk without strides, such as a hovering robot's.</summary>
    internal const float WALK_FPS = 9;

    /// <summary>Seconds for which a piece of work is shown on a test stand.</summary>
    const float DEMO_TIME = 7;

    /// <summary>
    /// Seconds for which a gunner stands ready after a shot, before he passes the time again: longer than from rocket to rocket.
    /// </summary>
    const float READY_TIME = 2;

    /// <summary>Seconds for which the gunner still stands ready.</summary>
    float readyT;

    /// <summary>demoT: seconds left of the piece of work that the robot shows. demoStep: index of that piece.</summary>
    float demoT;
    int demoStep;

    Rig.Tool WorkTool => ToolOf(Job);
    float WorkFps => WorkFpsOf(Job);
    public bool AtWork => working;

    /// <summary>Number of pieces that the robot's work has: a planter digs and then sows.</summary>
    int ActionCount => Job == Role.Planter ? 2 : 1;

    void Animate(float dt, World w)
    {
        if (demoT > 0)
        {
            (moving, working) = (false, true);
            demoT -= dt;
        }
        readyT = firing ? READY_TIME : readyT - dt;
        rig.Facing = facing;
        rig.Stretches = idles ? StretchDue : null;
        rig.LookTime = idles ? LookTime : float.PositiveInfinity;
        rig.Unfold(dt, beaming && Job == Role.Builder);
        // Gunners shoot and repairmen weld on their way, too.
        if (moving) rig.Walk(dt, Backwards ? -WalkFps : WalkFps);
        else if (firing) rig.Fire();
        else if (salvoing || readyT > 0 || working && (beaming || mending || !rig.Folded)) rig.Brace();
        else if (working)
        {
            rig.Work(dt, WorkFps, WorkTool);
            WorkEffects(dt, w);
        }
        else rig.Idle(live: true);
    }

    /// <summary>Whether the robot goes one way and looks the other, as a warlord's gunners do who shoot on their way.</summary>
    bool Backwards => iceSpin < 0 && vx * facing < -REST_SPEED;

    /// <summary>Frames per second of the walk. On ice and in sand the legs go faster than the robot.</summary>
    float WalkFps => iceSpin >= 0 ? StepsFor(iceSpin) : StepsFor(sand.Churn(Math.Abs(vx)));

    /// <summary>Returns the frames per second of a walk at this speed, so that the feet don't slide.</summary>
    float StepsFor(float pace)
    {
        float stride = Stride;
        return stride > 0 && rig.WalkCycle > 0 ? World.CapStepFps(pace * rig.WalkCycle / stride) : WALK_FPS;
    }

    void WorkEffects(float dt, World w)
    {
        switch (Job)
        {
            case Role.Builder: HammerSparks(w); break;
            case Role.Miner:
                DrillSparks(dt, w);
                Sfx.Hold(this, "mine_dig", X);
                break;
            case Role.Repairman:
                WeldSparks(w, dt);
                Sfx.Hold(this, "weld", X);
                break;
            case Role.Planter: SowRays(dt, w); break;
            case Role.Waterer when rig.WorkHeld:
                WaterSpray(dt, w);
                WaterJet(w);
                Sfx.Hold(this, "water_pour", X);
                break;
            case Role.Harvester: Sfx.Hold(this, "harvest_crown", X); break;
        }
    }

    /// <summary>Shows the next piece of the robot's work for a few seconds.</summary>
    public void ShowAction()
    {
        (chore, demoT) = (0, DEMO_TIME);
        demoStep = (demoStep + 1) % ActionCount;
    }

    /// <summary>Called by the building that takes the robot in. The robot stands on the ground then, even in a twister.</summary>
    public void GoInside()
    {
        Grabbed = Sheltered = true;
        TwisterHop = default;
        PuppetIdle(facing);
    }

    /// <summary>Shows the robot walking; the caller moves it.</summary>
    public void PuppetWalk(float dt, float speed, float dir)
    {
        rig.Facing = facing = Maths.Side(dir);
        rig.Walk(dt, StepsFor(Math.Abs(speed)));
    }

    public void PuppetIdle(float dir)
    {
        rig.Facing = facing = Maths.Side(dir);
        rig.Idle(live: true);
    }
}
