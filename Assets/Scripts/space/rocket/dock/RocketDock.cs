namespace Tarnwel;

/// <summary>
/// Takes the riders up into the rocket and starts it. The gear (a gangway and a lift) unfolds when a walker comes near; he rides
/// the lift, crosses the gangway, and holds a key in the hangar.
/// </summary>
[NotSaved("посадка в ракету: после загрузки шагоход стоит на земле, а лифт спускается заново")]
public sealed partial class RocketDock : Component, World.ICamTarget
{
    /// <summary>
    /// Shut to Closing: the gear unfolds for walkers that come near. Launching: it folds with the riders aboard. Away: the rocket
    /// has left the tower. Arriving: it has landed with riders aboard, and the gear unfolds to let them out.
    /// </summary>
    public enum State { Shut, Opening, Open, Closing, Launching, Away, Arriving }

    /// <summary>
    /// Pixels from the lift within which a walker opens the dock, and beyond which all must be for it to close at once.
    /// </summary>
    const float OPEN_REACH = 200, CLOSE_REACH = 340;

    /// <summary>Seconds after which a dock that nobody needs closes.</summary>
    const float CLOSE_WAIT = 2.5f;

    [Party] public static RocketDock I;

    readonly Rider[] riders = [new(0), new(1)];
    World w;
    RocketAssembly asm;
    State state;

    /// <summary>Seconds for which nobody has needed the open dock.</summary>
    float farT;

    public static bool HeroAboard => SeatAboard(0);
    public static bool HeroUp => SeatUp(0);

    /// <summary>Whether a player is in the rocket, or has flown off in it and isn't back on the ground yet.</summary>
    public static bool SeatAboard(int seat) => RiderOf(seat) is { Aboard: true };

    /// <summary>
    /// Whether a player is aboard, or on his way up or down: on the moving lift or the gangway. False on the lift while it stands
    /// on the ground.
    /// </summary>
    public static bool SeatUp(int seat) => RiderOf(seat) is { Up: true };

    /// <summary>Like SeatUp, but also true while a player's walker stands on the lift that is down on the ground.</summary>
    public static bool Carries(int seat) => RiderOf(seat) is { Up: true } or { StepY: > 0 };

    /// <summary>Height of the lift, the gangway or the hangar's floor under a player's walker; 0 on the ground.</summary>
    public static float HeightOf(int seat) => RiderOf(seat)?.StepY ?? 0;

    /// <summary>Whether the launch can't be stopped any more. False again once the rocket has left.</summary>
    public static bool Committed => I.Lives() && (I.state == State.Launching || I.state == State.Open && I.RingFull);
    public static bool RocketAway => I.Lives() && I.state == State.Away;

    /// <summary>World x of the rocket's axis, and of the lift's middle.</summary>
    float Axis => asm.AxisX;
    float LiftX => Axis + RocketGear.LIFT_X;

    public static void Create(World w, RocketAssembly asm)
    {
        I.Alive()?.Object.Discard();
        I = new SceneObject("RocketDock", w.Stage).Add<RocketDock>();
        (I.w, I.asm) = (w, asm);
    }

    static Rider RiderOf(int seat) => I.Lives() && seat is >= 0 and < Seat.MAX ? I.riders[seat] : null;

    protected override void OnFrame()
    {
        if (!w.Lives() || w != World.I || asm == null)
        {
            Object.Discard();
            return;
        }
        float dt = Time.Delta;
        if (dt > 0)
        {
            SyncRiders();
            Step(dt);
            // While somebody is at the top of the open dock, StepLaunch ticks the launch ring. Otherwise it empties here.
            if (state != State.Open || !AnyRides(Ride.Top)) hatch?.Tick(dt, ready: false, held: false, waiting: false);
            gear?.Place(Axis, y: 0);
        }
        DrawLiftLights();
    }

    protected override void OnGone()
    {
        gear?.Destroy();
        hatch?.Destroy();
        if (I == this) I = null;
    }

    void Step(float dt)
    {
        switch (state)
        {
            case State.Shut or State.Closing when Wanted: state = State.Opening; break;
            case State.Opening when Deploy(dt, withLift: true): Opened(); break;
            case State.Open: StepOpen(dt); break;
            case State.Closing when Stow(dt): Shut(); break;
            case State.Launching: FoldForLaunch(dt); break;
            case State.Arriving when Deploy(dt, withLift: false):
                Opened();
                Log.Info("Ракета: прилетела — ангар открыт");
                break;
        }
    }

    /// <summary>Whether a walker is near enough to open the dock.</summary>
    bool Wanted => CanOpen(riders[0]) || CanOpen(riders[1]);

    bool CanOpen(Rider rider)
    {
        if (!asm.IsReady || RocketFlight.Active || RocketLanding.Active) return false;
        return rider.Able && rider.Outside && FromLift(rider) < OPEN_REACH;
    }

    /// <summary>Pixels from a walker to the lift's middle; infinite without a walker.</summary>
    float FromLift(Rider rider) => rider.H.Lives() ? Math.Abs(rider.H.X - LiftX) : float.PositiveInfinity;

    void Opened()
    {
        (state, farT) = (State.Open, 0);
        foreach (var rider in riders) rider.StandT = 0;
    }

    void StepOpen(float dt)
    {
        LetNextOut();
        foreach (var rider in riders)
            if (rider.H.Lives() && !rider.Aboard) StepRider(rider, dt);
        StepLift(dt);
        StepLaunch(dt);
        if (state != State.Open) return;
        farT = Wanted || Array.Exists(riders, static rider => rider.Aboard || rider.R != Ride.Ground) ? 0 : farT + dt;
        bool allFar = Math.Min(FromLift(riders[0]), FromLift(riders[1])) > CLOSE_REACH;
        if (farT >= CLOSE_WAIT || farT > 0 && (allFar || !asm.IsReady)) state = State.Closing;
    }
}
