namespace Tarnwel;

// The launch: in the hangar the players hold a key until the ring is full. Then the gear folds and the flight begins. Of a
// rider, H is the walker, and R tells where it is.
public partial class RocketDock
{
    /// <summary>
    /// Place of those aboard, in pixels to the right of the rocket's axis. Nearer to the inner wall than HALF they wouldn't count
    /// as inside (IsBehindWall), and the rocket would never start.
    /// </summary>
    const float INSIDE_X = 18;

    /// <summary>Half a walker's width in pixels.</summary>
    const float HALF = 34;

    /// <summary>Pixels by which the view rises.</summary>
    const float CAM_LIFT = 44.52f;

    /// <summary>Smoothing time of the view's rise, as a share of the seconds of a camera change.</summary>
    const float CAM_SHARE = 1 / 3.2f;

    /// <summary>Minimum seconds of a camera change.</summary>
    const float QUICKEST_SWAP = 0.2f;

    /// <summary>Whether the view has gone over to the rocket.</summary>
    bool camTaken;

    /// <summary>Pixels per second at which that view rises.</summary>
    float camLiftV;

    public float CamX => Axis;
    public float CamVx => 0;
    public int CamFace => 0;

    /// <summary>Has no effect, since the view widens with CamVx, which is 0.</summary>
    public float CamTop => 1;

    /// <summary>True once the launch ring has been full: the rocket will fly, and nobody gets off any more.</summary>
    bool RingFull => hatch is { Committed: true };

    /// <summary>Whether half of a rider's walker has passed the hangar's inner wall.</summary>
    bool AtHatch(Rider rider) => rider.Aboard || rider.R == Ride.Top && rider.H.X >= Axis + RocketGear.NICHE_IN;

    /// <summary>Whether all of a rider's walker has passed the hangar's inner wall.</summary>
    bool IsBehindWall(Rider rider) => rider.Aboard || rider.R == Ride.Top && rider.H.X - HALF >= Axis + RocketGear.NICHE_IN;

    /// <summary>Fills the ring while all who take part are at the hatch and one of them holds a key.</summary>
    void StepLaunch(float dt)
    {
        bool anyAt = false, allAt = true, holding = false, inside = true;
        foreach (var rider in riders)
        {
            if (!TakesPart(rider))
            {
                // Only a second player who isn't there at all may be missing.
                allAt &= rider.SeatNo > 0 && !Seat.Two;
                continue;
            }
            bool at = AtHatch(rider);
            (anyAt, allAt, inside) = (anyAt || at, allAt && at, inside && IsBehindWall(rider));
            holding |= at && (rider.Ctl.Held(GameInput.Command.Up) || rider.Ctl.Held(GameInput.Command.Action));
        }
        if (!AnyRides(Ride.Top)) return;
        foreach (var rider in riders)
            if (TakesPart(rider) && rider is { R: Ride.Top, Aboard: false }) PullIn(rider, allAt && holding);
        if (RingFull && !camTaken) TakeCamera();
        LiftCamera(dt);
        bool blinked = hatch.Tick(dt, ready: anyAt, held: allAt && holding, waiting: anyAt && !allAt);
        if (blinked && allAt && inside && !riders[0].Pulling && !riders[1].Pulling) CloseUp();
    }

    /// <summary>Walks a rider all the way in while the key is held. Once the ring is full he stays there.</summary>
    void PullIn(Rider rider, bool held)
    {
        if (!rider.H.InCutscene && (RingFull || held && !IsBehindWall(rider)))
        {
            rider.Pulling = !IsBehindWall(rider);
            rider.H.BeginCutscene(rider.Pulling ? Axis + INSIDE_X : rider.H.X, faceAt: 1);
        }
        if (!rider.Pulling || !rider.H.CutsceneArrived) return;
        rider.Pulling = false;
        if (!RingFull) rider.H.EndCutscene();
    }

    /// <summary>Puts all who take part aboard, and begins to fold the gear.</summary>
    void CloseUp()
    {
        hatch.Reset();
        foreach (var rider in riders.Where(TakesPart))
        {
            rider.Ctl.Eat(GameInput.Command.Up);
            rider.Ctl.Eat(GameInput.Command.Action);
            PutAboard(rider);
        }
        state = State.Launching;
        Log.Info("Ракета: шагоход внутри — взлёт" + (riders[1].Aboard ? " (оба)" : ""));
    }

    void PutAboard(Rider rider)
    {
        rider.H.EndCutscene();
        // A walker that is still coming out of the base would be set free at the end of that, and walk about unseen.
        rider.H.SkipLeave();
        rider.H.Hold(on: true);
        rider.ShowBody(on: false);
        (rider.H.X, rider.Aboard, rider.Pulling) = (Axis + INSIDE_X, true, false);
    }

    /// <summary>Folds the gear in, and then starts the flight.</summary>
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
        if (TakesPart(riders[1])) w.SetViewTarget(seat: 1, this);
        RocketFlight.PrewarmSmoke();
    }

    void LiftCamera(float dt)
    {
        if (!camTaken) return;
        float time = Math.Max(GameConfig.I.camera.swapTime, QUICKEST_SWAP) * CAM_SHARE;
        World.CamLift = Maths.Damp(World.CamLift, CAM_LIFT, ref camLiftV, time, dt);
        if (TakesPart(riders[1])) w.SetLift(seat: 1, World.CamLift);
    }
}
