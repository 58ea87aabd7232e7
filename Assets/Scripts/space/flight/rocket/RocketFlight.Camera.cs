namespace Tarnwel;

// Where the player's view looks, and how closely: after the rocket, on the platform and after the pod.
public partial class RocketFlight
{
    /// <summary>What the view follows.</summary>
    enum Source { None, Rocket, Visitor, Pod }

    /// <summary>How far the view zooms out on the ground and in flight: 2 shows twice as much in each direction.</summary>
    const float ZOOM_STILL = 1, ZOOM_FLIGHT = 2;

    /// <summary>Altitude in pixels at which the view has gone from one zoom to the other.</summary>
    const float ZOOM_ALT = 1400;

    /// <summary>Seconds in which the view goes over to another subject, and in which the black veil lifts.</summary>
    const float CAM_SWITCH = 1.6f, VEIL_TIME = 0.9f;

    /// <summary>Pixels above the pod's foot: its middle, and what the view looks at while the pod falls.</summary>
    const float POD_MID = 32, POD_AIM = 26.88f;

    /// <summary>Pixels from the pod's foot up to the top edge of the view while the pod falls, at least.</summary>
    const float POD_ROOM = 68;

    /// <summary>
    /// At the hologram the view reaches HOLO_ABOVE pixels and the config's holoTopGap above the deck, or less, so that HOLO_BELOW
    /// pixels below the deck always fit in.
    /// </summary>
    const float HOLO_ABOVE = 41, HOLO_BELOW = 280;

    /// <summary>The share of the view above the deck while the station flies.</summary>
    const float FLIGHT_ABOVE = 0.2f;

    /// <summary>Seconds by which the zoom lags behind the coasting rocket's speed.</summary>
    const float ZOOM_SPEED_T = 0.5f;

    /// <summary>Seconds in which the view stops running ahead of the rocket.</summary>
    const float HOLD_EASE = 0.45f;

    /// <summary>Pixels in front of a ribbon of pollen over which the view closes in.</summary>
    const float ZOOM_AHEAD = 450;

    /// <summary>Share of the flight's zooming out that is left at the ribbon.</summary>
    const float ZOOM_STUCK = 0.08f;

    /// <summary>Height in pixels from which the view settles on the deck during the descent.</summary>
    const float DECK_CAM_H = 240;

    /// <summary>Zoom to the coasting rocket, and its change per second; NaN before the engine has stopped.</summary>
    float speedZoom = float.NaN, speedZoomV;

    /// <summary>How far the view has stopped running ahead of the rocket, 0 to 1.</summary>
    float holdK;

    Source camSrc;

    /// <summary>World x from which the view goes over to its subject, and the seconds since it set out.</summary>
    float camFrom, camSwitchT;

    /// <summary>World x at which the view looks.</summary>
    float camNow = float.NaN;

    /// <summary>Half the view's height in the last frame.</summary>
    float lastHalfHeight = float.NaN;

    /// <summary>How far the rocket has landed on the platform, 0 to 1.</summary>
    float landK;

    /// <summary>When the pod was let go: the zoom, and the pixels from the pod's foot up to the view's lift.</summary>
    float zoomFrom, podCam0;

    Image veil;

    /// <summary>Real seconds since the veil began to lift.</summary>
    float veilT;

    public float CamX => float.IsNaN(camNow) ? SourceX : camNow;
    public float CamVx => Walking ? visit.CamVx : 0;
    public int CamFace => Walking ? visit.CamFace : 0;

    /// <summary>Speed at which the view is widest, in pixels per second: any step of the visitor widens it all the way.</summary>
    public float CamTop => 1;

    Source Subject => Walking ? Source.Visitor : stage == Stage.Shuttle ? Source.Pod : Source.Rocket;
    float SourceX => Subject switch { Source.Visitor => visit.CamX, Source.Pod => visit.bay.PodX, _ => body?.X ?? axisX };
    float AltZoom => Maths.Smooth(ZOOM_STILL, ZOOM_FLIGHT, view.Alt / ZOOM_ALT);

    /// <summary>Pixels per second at which a flight raises this player's view; 0 without a flight.</summary>
    public static float CamLiftV(int seat) => Of(seat)?.view?.LiftV ?? 0;

    /// <summary>Moves the view on by a frame, with its sky and the streaks that rush past.</summary>
    void Watch(float dt)
    {
        Track(dt);
        LiftVeil();
        view.Sky();
        view.ShowToSecondPlayer(along: w.SecondRides && Of(seat: 1) == null, dt);
        view.Streaks(dt, stage == Stage.Ascent);
        if (stage == Stage.Shuttle) WatchPod(dt);
        else WatchRocket(dt);
    }

    void WatchRocket(float dt)
    {
        if (stage == Stage.Coast) FollowSpeed(dt);
        holdK = Maths.Toward(holdK, AtRibbon ? 1 : 0, dt / HOLD_EASE);
        (view.Hold, view.Lead) = (Ease.Smooth(holdK), stage is Stage.Ascent or Stage.Coast);

        float zoom = Walking ? visit.Zoom : Maths.Smooth(Weightless ? speedZoom : AltZoom, ZOOM_STILL, landK);
        float size = view.Eye.Alive()?.HalfHeight ?? 0;

        // After the station's flight the view stays tight until its size has all but come to rest.
        view.Tight = Walking && (StationFlight.ViewK > 0 || view.Tight && Math.Abs(size - lastHalfHeight) > dt);
        lastHalfHeight = size;
        float settleK = stage switch
        {
            < Stage.Descent => 0,
            Stage.Descent => 1 - Ease.Smooth((body.Y - platform.PadTop) / DECK_CAM_H),
            _ => landK,
        };
        float deckLift = platform.Lives() ? DeckSettle(visit.Alive(), seat, zoom) : 0;
        view.Camera(dt, body.Y, RocketBody.H, zoom, deckLift, settleK);
    }

    /// <summary>Zooms to the coasting rocket: the slower it is, and the nearer a ribbon is, the closer.</summary>
    void FollowSpeed(float dt)
    {
        if (float.IsNaN(speedZoom)) speedZoom = AltZoom;
        float goal = Maths.Smooth(ZOOM_STILL, AltZoom, vy / V_APPROACH), close = Maths.Lerp(ZOOM_STILL, AltZoom, ZOOM_STUCK);
        goal = Math.Min(goal, Maths.Smooth(close, goal, RibbonGap / ZOOM_AHEAD));
        speedZoom = Maths.Damp(speedZoom, goal, ref speedZoomV, ZOOM_SPEED_T, dt);
    }

    /// <summary>Follows the subject sideways, and goes over softly when it changes.</summary>
    void Track(float dt)
    {
        if (Subject != camSrc) (camFrom, camSwitchT, camSrc) = (CamX, camSrc == Source.None ? CAM_SWITCH : 0, Subject);
        camSwitchT += dt;
        camNow = Maths.Smooth(camFrom, SourceX, camSwitchT / CAM_SWITCH);
    }

    /// <summary>Begins with a black screen that clears.</summary>
    void FadeIn()
    {
        if (seat != World.OwnSeat) return;
        (veil, veilT) = (FlightCore.Veil(Object), 0);
        veil.Color = Color.Black;
    }

    void LiftVeil()
    {
        if (!veil.Lives()) return;
        veilT += Time.RealDelta;
        veil.Color = Color.Black.WithAlpha(1 - Ease.Smooth(veilT / VEIL_TIME));
        if (veilT >= VEIL_TIME) veil.Object.Parent.Discard();
    }

    /// <summary>
    /// Returns the pixels from the pod's foot up to the lift at which the view looks at the pod. They are negative, because the
    /// view's middle is CAMERA_Y times the zoom above its lift.
    /// </summary>
    static float PodLift(float zoom) => POD_AIM - World.CAMERA_Y * zoom;

    void WatchPod(float dt)
    {
        float podY = visit.bay.PodY, taken = Ease.Smoother(visit.bay.Fallen), zoom = Maths.Lerp(zoomFrom, AltZoom, taken);
        view.Pin(dt, ShowingPod(podY, podY + Maths.Lerp(podCam0, PodLift(zoom), taken)), zoom);
    }

    /// <summary>Returns "lift", or a higher one if the player's view, maybe half a screen, would cut off the pod's top.</summary>
    float ShowingPod(float podY, float lift) => Math.Max(lift, podY + POD_ROOM - w.TopOverLift(seat));

    /// <summary>
    /// Returns the lift of a player's view that keeps the deck in it, and the visitor on his ladder, in the shaft or at the
    /// hologram.
    /// </summary>
    float DeckSettle(PlatformVisit stay, int who, float zoom)
    {
        float deck = platform.DeckY;
        if (stay == null) return deck;
        float lift = stay.Out ? w.LiftFor(who, deck, stay.CamMidY) : deck;
        if (stay.InShuttle || stay.ShuttleGone)
        {
            float ontoPod = Math.Max(0, stay.bay.PodY + POD_MID - World.CAMERA_Y * zoom);
            lift = Maths.Lerp(lift, Math.Min(lift, ontoPod), stay.bay.LowK);
        }

        float top = w.TopOverLift(who), height = w.ViewHeight(who);
        float drop = top - Math.Min(HOLO_ABOVE + GameConfig.I.space.holoTopGap, height - HOLO_BELOW);
        drop = Maths.Lerp(drop, top - FLIGHT_ABOVE * height, StationFlight.ViewK);
        return Math.Min(lift, Math.Max(lift, deck) - stay.CamDropK * Math.Max(drop, 0));
    }

    void SnapToVisitor()
    {
        view.SnapCamera(visit.CamX, body.Y, RocketBody.H, visit.Zoom);
        w.SetLift(seat, DeckSettle(visit, seat, visit.Zoom));
    }
}
