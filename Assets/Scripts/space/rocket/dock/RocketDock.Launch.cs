namespace Tarnwel;

// The launch: in the hangar the players hold a key until the ring is full. Then the gear folds and the flight begins.
public partial class RocketDock
{
    /// <summary>Place of those aboard, in pixels to the right of the rocket's axis.</summary>
    const float INSIDE_X = 18;

    /// <summary>Half a walker's width in pixels.</summary>
    const float HALF = 34;

    /// <summary>Pixels by which the view rises.</summary>
    const float CAM_LIFT = 44.52f;

    /// <summary>Share of a camera change's time by which the view lags as it rises.</summary>
    const float CAM_SHARE = 1 / 3.2f;

    /// <summary>Least seconds of a camera change.</summary>
    const float QUICKEST_SWAP = 0.2f;

    bool camTaken;
    float camLiftV;

    public float CamX => Axis;
    public float CamVx => 0;
    public int CamFace => 0;
    public float CamTop => 1;

    bool RingFull => hatch is { Committed: true };

    bool AtHatch(Rider r) => r.Aboard || r.R == Ride.Top && r.H.X >= Axis + RocketGear.NICHE_IN;
    bool Through(Rider r) => r.Aboard || r.R == Ride.Top && r.H.X - HALF >= Axis + RocketGear.NICHE_IN;

    void StepLaunch(float dt)
    {
        bool anyAt = false, ready = true, holding = false, inside = true;
        foreach (var r in riders)
        {
            if (!In(r))
            {
                ready &= r.SeatNo > 0 && !Seat.Two;
                continue;
            }
            bool at = AtHatch(r);
            (anyAt, ready, inside) = (anyAt || at, ready && at, inside && Through(r));
            holding |= at && (r.Ctl.Held(GameInput.Command.Up) || r.Ctl.Held(GameInput.Command.Action));
        }
        if (!AnyRides(Ride.Top)) return;
        foreach (var r in riders)
            if (In(r) && r is { R: Ride.Top, Aboard: false }) PullIn(r, ready && holding);
        if (RingFull && !camTaken) TakeCamera();
        LiftCamera(dt);
        bool blinked = hatch.Tick(dt, anyAt, ready && holding, waiting: anyAt && !ready);
        if (blinked && ready && inside && !riders[0].Pulling && !riders[1].Pulling) CloseUp();
    }

    /// <summary>Walks a rider all the way in while the key is held. Once the ring is full he stays there.</summary>
    void PullIn(Rider r, bool held)
    {
        if (!r.H.InCutscene && (RingFull || held && !Through(r)))
        {
            r.Pulling = !Through(r);
            r.H.BeginCutscene(r.Pulling ? Axis + INSIDE_X : r.H.X, 1);
        }
        if (!r.Pulling || !r.H.CutsceneArrived) return;
        r.Pulling = false;
        if (!RingFull) r.H.EndCutscene();
    }

    void CloseUp()
    {
        hatch.Reset();
        foreach (var r in riders.Where(In))
        {
            r.Ctl.Eat(GameInput.Command.Up);
            r.Ctl.Eat(GameInput.Command.Action);
            PutAboard(r);
        }
        state = State.Launching;
        Log.Info("Ракета: шагоход внутри — взлёт" + (riders[1].Aboard ? " (оба)" : ""));
    }

    void PutAboard(Rider r)
    {
        r.H.EndCutscene();
        r.H.Hold(true);
        r.ShowBody(false);
        (r.H.X, r.Aboard, r.Pulling) = (Axis + INSIDE_X, true, false);
    }

    void FoldForLaunch(float dt)
    {
        LiftCamera(dt);
        if (!Stow(dt)) return;
        Shut();
        state = State.Away;
        RocketFlight.Launch();
    }

    void TakeCamera()
    {
        (camTaken, camLiftV, World.CamTarget) = (true, 0, this);
        if (In(riders[1])) w.SetViewTarget(1, this);
        RocketFlight.PrewarmSmoke();
    }

    void LiftCamera(float dt)
    {
        if (!camTaken) return;
        float time = Math.Max(GameConfig.I.camera.swapTime, QUICKEST_SWAP) * CAM_SHARE;
        World.CamLift = Maths.Damp(World.CamLift, CAM_LIFT, ref camLiftV, time, dt);
        if (In(riders[1])) w.SetLift(1, World.CamLift);
    }
}
