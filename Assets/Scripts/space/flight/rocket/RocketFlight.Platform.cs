namespace Tarnwel;

// What follows the touch on the platform's pad: the inspection, the visit, and the start of the pod's fall.
public partial class RocketFlight
{
    /// <summary>Seconds from the touch to the inspection, and in which the rocket dips into the pad and comes up again.</summary>
    const float SETTLE = 1.4f, DIP_TIME = 0.5f;

    /// <summary>Pixels by which the rocket would dip into the pad if it didn't calm meanwhile. It dips about half as deep.</summary>
    const float DIP = 2;

    /// <summary>Pixels per second squared by which the pod speeds up.</summary>
    const float DROP_ACC = 210;

    /// <summary>The growth that the rocket catches in the ribbons of pollen; null if none were left at its launch.</summary>
    public RocketBlight Blight;

    /// <summary>Whether the tower below has sent up its rocket, and so must stand empty when the pod has landed.</summary>
    bool byRocket;

    /// <summary>Whether the station has begun to inspect the rocket, and whether it has judged it.</summary>
    bool scanStarted, inspected;

    /// <summary>Whether the rocket was found sick, and whether the station has begun to throw it off.</summary>
    bool doomed, ejecting;

    /// <summary>Pixels per second at which the pod falls.</summary>
    float podV;

    /// <summary>Whether the player is on his visit to the platform, whatever he does there.</summary>
    public bool Walking => stage == Stage.Visit && visit.Lives();

    /// <summary>Whether the station has found the rocket sick, and so throws it off.</summary>
    public bool Doomed => doomed;

    /// <summary>True from the countdown until the station has judged the rocket.</summary>
    public bool OnWayUp => stage < Stage.Visit && !inspected;

    /// <summary>Whether a ribbon of pollen has burnt on the way up.</summary>
    public bool RibbonBurnt => burnt;

    /// <summary>
    /// Whether <see cref="Platform"/> has put the rocket on the pad, and the visit begins in the next frame. A menu that opens
    /// with the world can put that off, and a save must know of the rocket meanwhile.
    /// </summary>
    public bool PassedInspection => stage == Stage.Landed && inspected && !doomed;

    /// <summary>Lets the rocket come to rest on the pad, and begins the visit once it is inspected.</summary>
    void Settle()
    {
        float k = Maths.Clamp01(stageT / DIP_TIME);
        (landK, body.Y) = (1, platform.PadTop - DIP * (1 - k) * Maths.Sin(MathF.PI * k));
        if (stageT <= SETTLE || !inspected && !Inspect()) return;
        visit = PlatformVisit.Begin(Object, body, platform);
        visit.Sealed = doomed;
        platform.Station.Alarm(doomed);
        if (RocketDock.SeatAboard(1)) FollowLead();
        PlatformWarlord.I.Alive()?.Attach(visit);
        Go(Stage.Visit);
    }

    /// <summary>Lets the station inspect the rocket; returns true when the verdict is in.</summary>
    bool Inspect()
    {
        var station = platform.Station;
        if (!scanStarted && station.Holding)
        {
            scanStarted = true;
            station.Scan(body, Blight);
            Log.Info("Станция досмотра: скан");
        }
        if (!scanStarted || !station.Scanned) return false;
        (inspected, doomed) = (true, station.Sick);
        Log.Info(doomed ? "Станция досмотра: заражена — тревога" : "Станция досмотра: чистая, одобрена");
        if (doomed) return true;
        Achievements.Grant("rocket_cleared", Achievements.ANYBODY);
        GameStats.Mark("rocket_clean");
        (w.RocketApproved, w.RocketAt) = (true, "");
        return true;
    }

    /// <summary>Waits for the visit's end: the station throws off a sick rocket, and the visitor leaves in the pod.</summary>
    void AwaitVisitEnd()
    {
        if (!visit.Lives()) return;
        if (doomed && !ejecting && visit.SealedDone && !platform.Station.Shaking)
        {
            ejecting = true;
            platform.Station.Eject(body);
            Achievements.Grant("rocket_rejected", Achievements.ANYBODY);
            Log.Info("Станция досмотра: бросок заражённой ракеты");
        }
        if (!visit.ShuttleGone || !visit.bay.Free) return;
        (zoomFrom, podV, podCam0) = (visit.Zoom, 0, w.LiftOf(seat) - visit.bay.PodY);
        Go(Stage.Shuttle);
        Log.Info("Взлёт ракеты: челнок пошёл вниз, ракета остаётся на платформе");
    }

    void DropPod(float dt)
    {
        var bay = visit.bay;
        podV += DROP_ACC * dt;
        float way = bay.PodY - CRUISE_Y;
        bay.Fall += Math.Min(podV * dt, way);
        FlightCore.LoopSound(FlightCore.FallOwner(seat), "shuttle_fall", gain: 1, seat);
        (view.Alt, view.Rate) = (bay.PodY - CRUISE_Y + FlightCore.TOP, -podV);
        if (podV * dt >= way) HandPodOver(bay);
    }

    /// <summary>
    /// Leaves the platform behind when the pod reaches the cruise height. The pod goes on with this flight's view.
    /// </summary>
    void HandPodOver(ShuttleBay bay)
    {
        var (eye, order, both) = (view, body.Order, ShuttleTwo);
        bay.HidePod();
        if (both && Of(seat: 1) is { } second && second != this && second.visit == SecondVisit) second.EndScene();
        view = null;
        // A partner who stays up here still sees the rocket on the pad.
        if (!both && RocketStays && Of(1 - seat) is { Walking: true } partner) partner.body.Root.Active = true;
        EndScene();
        float lift = ShowingPod(CRUISE_Y, CRUISE_Y + PodLift(ZOOM_FLIGHT));
        ShuttleDrop.Continue(bay.PodX, podV, lift, order, resetTower: byRocket, seat, eye.Alt, flight: eye);
        if (both) ShuttleDrop.Of(seat)?.TakeSecond();
    }

    /// <summary>Clears the pad for a second player who is still on the platform, when the rocket that stood there flies home.</summary>
    public static void ClearPad()
    {
        if (Of(seat: 1) is not { Walking: true } partner) return;
        partner.body.Root.Active = false;
        partner.platform.Station.LetGo();
    }
}
