namespace Tarnwel;

// What a walker does on the ground, on the gangway, and on his way out of the hangar. Of a rider, H is the walker, and R tells
// where it is.
public partial class RocketDock
{
    /// <summary>
    /// Pixels from the lift's middle within which a walker stands on the lift, and beyond which it has left it.
    /// </summary>
    const float ON_LIFT = 14, LEFT_LIFT = 24;

    /// <summary>Pixels from the lift's middle to the gangway's end, where a walker waits while the lift is away.</summary>
    const float DECK_CLEAR = 43;

    /// <summary>Pixels from the lift's middle within which a walker on the gangway is back on the lift.</summary>
    const float BACK_ON_LIFT = 2;

    /// <summary>Pixels from the gangway's end towards the rocket beyond which a walker no longer calls the lift.</summary>
    const float GIVES_UP = 8;

    /// <summary>Seconds for which a walker must stand still on the lift until it goes up by itself.</summary>
    const float STAND = 0.6f;

    /// <summary>Pixels per second below which a walker stands still.</summary>
    const float STILL = 4;

    /// <summary>A rising lift takes on one more rider while it is at least this far down; 1 is the ground.</summary>
    const float JOIN_U = 0.93f;

    /// <summary>Place at which a walker who leaves the hangar stops, in pixels from the rocket's axis.</summary>
    const float OUT_X = -71;

    /// <summary>Whether the lift was at the top when the empty walker was last sent towards it; null before it is sent.</summary>
    bool? homeAtTop;

    /// <summary>Does what a rider's walker needs where it is in the boarding.</summary>
    void StepRider(Rider rider, float dt)
    {
        switch (rider.R)
        {
            case Ride.Ground when rider.H == homeBound: WalkHome(rider); break;
            case Ride.Leaving when rider.H.CutsceneArrived:
                rider.H.EndCutscene();
                (rider.R, rider.OffLift) = (Ride.Top, true);
                Log.Info("Ракета: шагоход вышел из ангара на мостик");
                break;
            case Ride.Top: StepTop(rider); break;
            case Ride.Ground: StepGround(rider, dt); break;
        }
    }

    /// <summary>Sends the empty walker, which is down again, home to its base.</summary>
    void WalkHome(Rider rider)
    {
        homeBound = null;
        rider.PutOnGround();
        rider.H.GoHome(homeGate);
        Log.Info("Ракета: пустой шагоход второго съехал и идёт к главной базе");
    }

    /// <summary>Lets a walker on the ground board the lift, or calls the lift for it.</summary>
    void StepGround(Rider rider, float dt)
    {
        // After a ride down, the lift takes a walker up again only once it has stepped off or gone indoors.
        rider.Armed |= !rider.Outside || FromLift(rider) > RocketGear.LIFT_HALF;
        if (OverLift(rider) && liftU >= JOIN_U && AnyRides(Ride.Rising) && !AnyRides(Ride.Lowering))
        {
            rider.Mount(Ride.Rising);
            Log.Info("Ракета: лифт поднимает и второго");
            return;
        }
        bool on = rider.Waits && FromLift(rider) <= ON_LIFT;
        // Whoever uses his beam there, as to repair his wrecked partner, isn't waiting for the lift.
        rider.StandT = on && Math.Abs(rider.H.Vx) < STILL && rider.H.BeamDir == 0 ? rider.StandT + dt : 0;
        if (!on || rider.StandT < STAND && !rider.H.AsksIn) return;
        if (Ridden || liftU < 1)
        {
            if (LiftFree && !NeededAtTop) liftCall = DOWN;
            return;
        }
        rider.Ctl.EatEnter();
        liftCall = 0;
        foreach (var boarding in riders)
            if (OverLift(boarding)) boarding.Mount(Ride.Rising);
        Log.Info("Ракета: лифт поднимает шагоход");
    }

    /// <summary>Whether a player's walker stands on the lift, which takes it up now when he presses up.</summary>
    public static bool TakesUp(int seat) =>
        RiderOf(seat) is { Waits: true } rider && I.state == State.Open && !I.Ridden && I.liftU >= 1 && I.FromLift(rider) <= ON_LIFT;

    /// <summary>Whether the middle of a waiting walker is over the lift.</summary>
    bool OverLift(Rider rider) => rider.Waits && FromLift(rider) < RocketGear.LIFT_HALF;

    /// <summary>Lets a walker at the top go back to the lift, and calls the lift for it.</summary>
    void StepTop(Rider rider)
    {
        float towardRocket = rider.H.X - LiftX;
        if (rider.H != homeBound) rider.ShowBody(!IsBehindWall(rider));
        rider.OffLift |= towardRocket > LEFT_LIFT;
        rider.WantDown &= towardRocket <= DECK_CLEAR + GIVES_UP;
        if (RingFull) return;
        if (rider.H == homeBound) LeadHome(rider);
        else if (!WaitsAtTop && rider.OffLift && towardRocket <= DECK_CLEAR + 1)
            rider.WantDown |= rider.Ctl.Held(GameInput.Command.Left);

        if (WaitsAtTop && rider.OffLift && towardRocket <= BACK_ON_LIFT) Lower(rider);
        else if (rider.WantDown && LiftFree && !WaitsAtTop) liftCall = UP;
    }

    /// <summary>Leads an empty walker onto the lift, or to the end of the gangway while the lift is away.</summary>
    void LeadHome(Rider rider)
    {
        if (!rider.H.InCutscene || homeAtTop != WaitsAtTop)
            rider.H.BeginCutscene(WaitsAtTop ? LiftX : LiftX + DECK_CLEAR, faceAt: -1);
        (homeAtTop, rider.OffLift) = (WaitsAtTop, true);
        rider.WantDown |= !WaitsAtTop;
    }

    /// <summary>Sends the lift down with a walker, and with the other one if that is on the lift too.</summary>
    void Lower(Rider rider)
    {
        rider.Mount(Ride.Lowering);
        rider.H.BeginCutscene(LiftX, rider.H.Facing);
        foreach (var other in riders)
            if (other is { R: Ride.Top, Aboard: false, Pulling: false, H.InCutscene: false } && other.H.X < LiftX + DECK_CLEAR)
                other.Mount(Ride.Lowering);
        HideBehindWall();
        Log.Info("Ракета: лифт опускает шагоход");
    }

    /// <summary>Lets those who have come back in the rocket walk out one by one.</summary>
    void LetNextOut()
    {
        if (RingFull || AnyRides(Ride.Leaving)) return;
        if (Array.Find(riders, static inside => inside.Aboard && inside.H.Lives()) is not { } rider) return;
        rider.ShowBody(on: true);
        rider.H.Hold(on: false);
        (rider.H.X, rider.H.Facing) = (Axis + INSIDE_X, -1);
        rider.H.BeginCutscene(Axis + OUT_X, faceAt: -1);
        (rider.Aboard, rider.R, rider.TopLeft, rider.StepY) = (false, Ride.Leaving, LiftX, RocketGear.FLOOR);
        HideBehindWall();
        Log.Info("Ракета: шагоход выходит из ангара");
    }
}
