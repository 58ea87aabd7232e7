namespace Tarnwel;

// What flights, landings and a second player who comes or goes ask of the dock.
public partial class RocketDock
{
    /// <summary>Pixels left of the lift at which a launch key puts the hero.</summary>
    const float DEMO_FROM = 150;

    /// <summary>The rocket stands ready, and the hero before it.</summary>
    public static void Demo()
    {
        if (!I.Lives() || !I.w.hero.Lives()) return;
        if (!I.asm.IsReady) I.asm.ForceReady();
        (I.w.hero.X, I.w.hero.Facing) = (I.LiftX - DEMO_FROM, 1);
        I.w.SnapCamera(I.w.hero.X, zoom: false);
    }

    /// <summary>An empty walker on the lift goes home through this gate.</summary>
    public static bool SendHome(Protagonist h, Hq gate)
    {
        if (RiderOf(1) is not { Aboard: false, R: not Ride.Ground } r || r.H != h || !gate.Lives()) return false;
        (I.homeBound, I.homeGate) = (h, gate);

        // Deep in the hangar it was hidden, and nobody would show it again.
        r.ShowBody(true);
        return true;
    }

    /// <summary>Its player is back.</summary>
    public static bool Reclaim(Protagonist h)
    {
        if (!I.Lives() || !h.Lives() || I.homeBound != h) return false;
        I.homeBound = null;
        if (I.riders[1].R == Ride.Top) h.EndCutscene();
        return true;
    }

    /// <summary>For a player who joins during the launch.</summary>
    public void TakeAboard(int seat)
    {
        SyncRiders();
        if (RiderOf(seat) is { Aboard: false } r && r.H.Lives()) PutAboard(r);
    }

    /// <summary>A flight begins without the boarding.</summary>
    public void Board()
    {
        SyncRiders();
        foreach (var r in riders.Where(In)) PutAboard(r);
        Shut();
        state = State.Away;
    }

    public void Departed() => (camTaken, state) = (false, State.Away);

    /// <summary>The rocket has landed on the tower: the hangar opens for those in it.</summary>
    public void Arrive()
    {
        SyncRiders();
        foreach (var r in riders.Where(r => r.Aboard && r.H.Lives()))
        {
            w.ClearDeath(r.SeatNo);
            PutAboard(r);
            state = State.Arriving;
        }
        if (state != State.Arriving) return;
        NeedGear();
        SetLift(0);
        Log.Info("Ракета: прилетела, открываю ангар");
    }

    /// <summary>The first rider is back on the ground.</summary>
    /// <param name="resetTower">The rocket has stayed on the platform.</param>
    public void ShuttleLanded(float x, bool resetTower)
    {
        SyncRiders();
        StepOut(riders[0], x);
        if (resetTower)
        {
            Shut();
            asm.Reset();
        }
        else if (gear != null || state == State.Away)
        {
            gear?.Unclip();
            state = State.Closing;
        }
        if (riders[0].H.Lives()) Log.Info("Ракета: осталась на платформе, вышка пуста; герой спустился на челноке");
    }

    public void ShuttleLandedSecond(float x) => StepOut(riders[1], x);

    /// <summary>The pilot comes on foot; his walker stays behind.</summary>
    static void StepOut(Rider r, float x)
    {
        r.Reset();
        if (!r.H.Lives()) return;
        (r.H.HidePack, r.H.Object.Position) = (false, new(x, 0));
        Astronaut.Of(r.SeatNo).Alive()?.Enter();
    }
}
