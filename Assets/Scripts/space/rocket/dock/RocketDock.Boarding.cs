namespace Tarnwel;

// What a walker does on the ground, on the gangway, and on his way out of the hangar.
public partial class RocketDock
{
    /// <summary>
    /// Pixels from the lift's middle within which a walker stands on the lift, and beyond which it has left it.
    /// </summary>
    const float ON_LIFT = 14, LEFT_LIFT = 24;

    /// <summary>Pixels from the lift's middle to the start of the gangway.</summary>
    const float DECK_CLEAR = 43;

    /// <summary>Pixels from the lift's middle within which a walker on the gangway is back on the lift.</summary>
    const float BACK_ON_LIFT = 2;

    /// <summary>Pixels from the gangway's end at which a walker no longer calls the lift.</summary>
    const float GIVES_UP = 8;

    /// <summary>
    /// The lift goes up by itself after STAND seconds in which its walker was slower than STILL pixels per second.
    /// </summary>
    const float STAND = 0.6f, STILL = 4;

    /// <summary>A rising lift takes one more rider while it is at least this far down; 1 is the ground.</summary>
    const float JOIN_U = 0.93f;

    /// <summary>Place at which a walker who leaves the hangar stops, in pixels from the rocket's axis.</summary>
    const float OUT_X = -71;

    /// <summary>Whether the lift was at the top when the empty walker was last sent towards it.</summary>
    bool homeAtTop;

    void StepRider(Rider r, float dt)
    {
        switch (r.R)
        {
            case Ride.Ground when r.H == homeBound:
                homeBound = null;
                r.Ground();
                r.H.GoHome(homeGate);
                Log.Info("Ракета: пустой шагоход второго съехал и идёт к главной базе");
                break;
            case Ride.Leaving when r.H.CutsceneArrived:
                r.H.EndCutscene();
                (r.R, r.OffLift) = (Ride.Top, true);
                Log.Info("Ракета: шагоход вышел из ангара на мостик");
                break;
            case Ride.Top: StepTop(r); break;
            case Ride.Ground: StepGround(r, dt); break;
        }
    }

    void StepGround(Rider r, float dt)
    {
        bool here = World.InWorld(r.SeatNo);
        r.Armed |= !here || FromLift(r) > RocketGear.LIFT_HALF;
        if (here && OverLift(r) && liftU >= JOIN_U && AnyRides(Ride.Rising) && !AnyRides(Ride.Lowering))
        {
            r.Mount(Ride.Rising);
            Log.Info("Ракета: лифт поднимает и второго");
            return;
        }
        bool on = here && r.Waits && FromLift(r) <= ON_LIFT;
        r.StandT = on && Math.Abs(r.H.Vx) < STILL ? r.StandT + dt : 0;
        if (!on || r.StandT < STAND && !r.Ctl.EnterPressed()) return;
        if (Ridden || liftU < 1)
        {
            if (LiftFree && !NeededAtTop) liftCall = DOWN;
            return;
        }
        r.Ctl.EatEnter();
        liftCall = 0;
        foreach (var rider in riders)
            if (OverLift(rider)) rider.Mount(Ride.Rising);
        Log.Info("Ракета: лифт поднимает шагоход");
    }

    bool OverLift(Rider r) => r.Waits && FromLift(r) < RocketGear.LIFT_HALF;

    void StepTop(Rider r)
    {
        float fromLift = r.H.X - LiftX;
        if (r.H != homeBound) r.ShowBody(!Through(r));
        r.OffLift |= fromLift > LEFT_LIFT;
        r.WantDown &= fromLift <= DECK_CLEAR + GIVES_UP;
        if (RingFull) return;
        if (r.H == homeBound) LeadHome(r);
        else if (!WaitsAtTop) r.WantDown |= r.OffLift && fromLift <= DECK_CLEAR + 1 && r.Ctl.Held(GameInput.Command.Left);

        if (WaitsAtTop && r.OffLift && fromLift <= BACK_ON_LIFT) Lower(r);
        else if (r.WantDown && LiftFree && !WaitsAtTop) liftCall = UP;
    }

    /// <summary>Leads an empty walker onto the lift, or to the end of the gangway while the lift is away.</summary>
    void LeadHome(Rider r)
    {
        if (!r.H.InCutscene || homeAtTop != WaitsAtTop) r.H.BeginCutscene(WaitsAtTop ? LiftX : LiftX + DECK_CLEAR, -1);
        (homeAtTop, r.OffLift) = (WaitsAtTop, true);
        r.WantDown |= !WaitsAtTop;
    }

    void Lower(Rider r)
    {
        r.Mount(Ride.Lowering);
        r.H.BeginCutscene(LiftX, r.H.Facing);
        foreach (var other in riders)
            if (other is { R: Ride.Top, Aboard: false, Pulling: false, H.InCutscene: false } && other.H.X < LiftX + DECK_CLEAR)
                other.Mount(Ride.Lowering);
        RefreshClip();
        Log.Info("Ракета: лифт опускает шагоход");
    }

    /// <summary>Lets those who have come back in the rocket walk out one by one.</summary>
    void LetNextOut()
    {
        if (RingFull || AnyRides(Ride.Leaving) || Array.Find(riders, static r => r.Aboard && r.H.Lives()) is not { } r) return;
        r.ShowBody(true);
        r.H.Hold(false);
        (r.H.X, r.H.Facing) = (Axis + INSIDE_X, -1);
        r.H.BeginCutscene(Axis + OUT_X, -1);
        (r.Aboard, r.R, r.TopLeft, r.StepY) = (false, Ride.Leaving, LiftX, RocketGear.FLOOR);
        RefreshClip();
        Log.Info("Ракета: шагоход выходит из ангара");
    }
}
