namespace Tarnwel;

// Ways onto the platform other than a launch: a save, a new body, a second player who joins there, a launch key, a cheat.
public partial class RocketFlight
{
    /// <summary>Lets a player wake in a cryo pod. If that can't be, he is left without a flight.</summary>
    /// <param name="drop">Whether he then goes straight down by shuttle.</param>
    public static void Wake(int pod, bool drop, int seat)
    {
        if (seat == 0 && RocketLanding.Active || MakeAtRest(seat) is not { } flight) return;
        flight.BeginVisit(PlatformVisit.Wake(flight.Object, flight.body, flight.platform, pod, drop, seat));
        Log.Info("Возрождение: пробуждение на орбитальной платформе");
    }

    /// <summary>Puts a seat's player on the deck at x, or at the lounge's door if x is NaN.</summary>
    public static bool ResumeDeck(int seat, float x)
    {
        if (seat is not (0 or 1) || !Astronaut.Of(seat).Lives() || MakeAtRest(seat) is not { } flight) return false;
        LeaveGround(seat);
        flight.BeginVisit(PlatformVisit.Resume(flight.Object, flight.body, flight.platform, x, seat));
        if (seat == 0) flight.FadeIn();
        Log.Info($"Подъём записи: место {seat + 1} на орбитальной платформе, x={flight.visit.X:0}");
        return true;
    }

    /// <summary>Brings back the first player of a party that was saved on the platform.</summary>
    public static void Resume(bool byRocket, float x)
    {
        if (byRocket)
        {
            // Only he goes aboard: a second player who was up here too is on the deck by now, and any other stays on the ground.
            RocketDock.I.Alive()?.TakeAboard(seat: 0);
            Platform();
        }
        else if (!RocketLanding.Active && World.I.Lives() && World.I.hero.Lives()) ResumeDeck(seat: 0, x);
    }

    /// <summary>Puts the rocket on the platform's pad at once, without an inspection.</summary>
    public static void Platform()
    {
        if (LeaveTower() is not { } flight) return;
        flight.w.RocketBuild.ReleaseClamps();
        flight.StandOnPad();
        flight.platform.GrabNow();
        (flight.inspected, flight.stage, flight.stageT) = (true, Stage.Landed, SETTLE);
        flight.view.SnapCamera(flight.body.X, flight.body.Y, RocketBody.H, ZOOM_STILL);
        flight.w.SetLift(seat: 0, DECK_Y);
        flight.FadeIn();
        Log.Info("Взлёт ракеты: сразу на платформе");
    }

    /// <summary>
    /// For the launch key --holo: puts the first player on the deck without a rocket. His visit then takes him to the shuttle's
    /// hologram at once.
    /// </summary>
    public static void HoloStart()
    {
        if (!ResumeDeck(seat: 0, float.NaN)) return;
        World.I.PlatformVisited = true;
        Log.Info("Ключ --holo: сразу в челноке, без ракеты");
    }

    /// <summary>Whether the player is on the platform, and does nothing there that a save can't hold.</summary>
    public bool Resting => Walking && Respawn.Of(seat) == null && visit.Resting(out _);

    /// <summary>For a player on the platform: whether the party's rocket stands on the pad, and will stay there.</summary>
    public bool RocketStays => byRocket && !doomed && body.Root.Active;

    /// <summary>
    /// Starts the first player's flight and empties the tower. If he isn't aboard yet, all riders are put aboard first.
    /// </summary>
    static RocketFlight LeaveTower()
    {
        var w = World.I;
        if (RocketLanding.Active || Active || !HasTower(w)) return null;
        if (!w.RocketBuild.IsReady) w.RocketBuild.ForceReady();
        if (RocketDock.I.Alive() is { } dock)
        {
            if (!RocketDock.HeroAboard) dock.Board();
            dock.Departed();
        }
        PackWorkshop.OnLiftoff(w);
        w.RocketAt = "";
        var flight = Make(seat: 0);
        flight.byRocket = true;
        w.RocketBuild.HideRocket();
        return flight;
    }

    /// <summary>Takes a player's pilot out of his walker, for the platform, and hides the walker on the ground.</summary>
    static void LeaveGround(int seat)
    {
        Respawn.Away(seat);
        ParkedWalker.Hide(seat);
        Astronaut.Of(seat).Enter();
    }

    /// <summary>Makes a flight that is on the platform already, with no rocket on the pad.</summary>
    static RocketFlight MakeAtRest(int seat)
    {
        var flight = Make(seat);
        flight?.body.Root.Active = false;
        flight?.StandOnPad();
        return flight;
    }

    void StandOnPad()
    {
        AcquirePlatform(DECK_Y);
        (body.X, body.Y, view.Alt, landK) = (platform.PadX, platform.PadTop, DECK_ALT, 1);
        view.Sky();
    }

    void BeginVisit(PlatformVisit made)
    {
        visit = made;
        Go(Stage.Visit);
        SnapToVisitor();
    }
}
