namespace Tarnwel;

// What the dock does for flights, for landings, and for a second player who comes or goes.
public partial class RocketDock
{
    /// <summary>Pixels left of the lift at which a launch key puts the hero.</summary>
    const float DEMO_FROM = 150;

    /// <summary>Makes the rocket ready, and puts the hero in front of it. This is for a launch key.</summary>
    public static void Demo()
    {
        if (!I.Lives() || !I.w.hero.Lives()) return;
        if (!I.asm.IsReady) I.asm.ForceReady();
        (I.w.hero.X, I.w.hero.Facing) = (I.LiftX - DEMO_FROM, 1);
        I.w.SnapCamera(I.w.hero.X, zoom: false);
    }

    /// <summary>Sends the second player's empty walker home to this base; returns false if it isn't up here or on the lift.</summary>
    public static bool SendHome(Protagonist h, Hq gate)
    {
        if (RiderOf(1) is not { Aboard: false, R: not Ride.Ground } rider || rider.H != h || !gate.Lives()) return false;
        (I.homeBound, I.homeGate, I.homeAtTop, rider.Pulling) = (h, gate, null, false);

        // Deep in the hangar it was hidden, and nobody would show it again.
        rider.ShowBody(on: true);
        return true;
    }

    /// <summary>Stops a walker's way home, because its player is back; returns false if it wasn't on its way.</summary>
    public static bool Reclaim(Protagonist h)
    {
        if (!I.Lives() || !h.Lives() || I.homeBound != h) return false;
        I.homeBound = null;
        if (I.riders[1].R == Ride.Top) h.EndCutscene();
        return true;
    }

    /// <summary>
    /// Puts a player's walker back on the ground, because he goes up to space without it: nothing would bring it down.
    /// </summary>
    public static void LeaveBehind(int seat)
    {
        if (RiderOf(seat) is not { Aboard: false, R: not Ride.Ground } rider || !rider.H.Lives()) return;
        rider.ShowBody(on: true);
        rider.PutOnGround();
        rider.Reset();
        I.HideBehindWall();
    }

    /// <summary>
    /// Puts a player aboard who has joined during the launch or the flight, or who was in space when the party was saved.
    /// </summary>
    public void TakeAboard(int seat)
    {
        SyncRiders();
        if (riders[seat] is { Aboard: false } rider && rider.H.Lives()) PutAboard(rider);
    }

    /// <summary>Puts all riders aboard at once, for a flight that begins without the boarding.</summary>
    public void Board()
    {
        SyncRiders();
        // The first player flies in any case, so he can't stay on the ground on foot or as a wreck, as his partner can.
        w.SeatPilot(seat: 0);
        if (w.hero.Alive() is { IsWhole: false } wreck) wreck.Reborn();
        foreach (var rider in riders.Where(TakesPart))
        {
            // The titan would go on obeying its pilot after his return, and the colossus would keep his walker.
            TitanField.I.Alive()?.CheatLeave(rider.SeatNo);
            ColossusField.CheatLeave(rider.H);
            PutAboard(rider);
        }
        Shut();
        state = State.Away;
    }

    /// <summary>Called when the rocket takes off with everybody aboard.</summary>
    public void Departed() => (camTaken, state) = (false, State.Away);

    /// <summary>Opens the hangar for those in it. Called when the rocket has landed on the tower.</summary>
    public void Arrive()
    {
        SyncRiders();
        foreach (var rider in riders.Where(static inside => inside.Aboard && inside.H.Lives()))
        {
            w.ClearDeath(rider.SeatNo);
            PutAboard(rider);
            state = State.Arriving;
        }
        if (state != State.Arriving) return;
        EnsureGear();
        SetLift(0);   // at the top
        Log.Info("Ракета: прилетела, открываю ангар");
    }

    /// <summary>Puts the first rider back on the ground, to which he has come by shuttle.</summary>
    /// <param name="resetTower">Whether he left a rocket on the platform, so that the tower begins a new one.</param>
    public void ShuttleLanded(float x, bool resetTower)
    {
        SyncRiders();
        StepOut(riders[0], x);
        if (resetTower)
        {
            Shut();
            asm.Reset();
        }
        else
        {
            // The second player may be up here. Otherwise the gear folds by itself.
            if (state == State.Away) state = State.Closing;
            if (gear != null) HideBehindWall();
        }
        if (resetTower && riders[0].H.Lives()) Log.Info("Ракета: осталась на платформе, вышка пуста; герой спустился на челноке");
    }

    /// <summary>Puts the second player back on the ground at x, where his shuttle has landed.</summary>
    public void ShuttleLandedSecond(float x) => StepOut(riders[1], x);

    /// <summary>Puts a rider's walker at x, and its pilot out of it; he isn't seen yet.</summary>
    static void StepOut(Rider rider, float x)
    {
        rider.Reset();
        if (!rider.H.Lives()) return;
        (rider.H.HidePack, rider.H.Object.Position) = (false, new(x, 0));
        Astronaut.Of(rider.SeatNo).Alive()?.Enter();
    }
}
