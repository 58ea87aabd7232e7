namespace Tarnwel;

// What machines, screens and tools ask of a seat's view.
public partial class World
{
    CamView SeatView(int seat) => views[Math.Clamp(seat, 0, 1)];

    /// <summary>Makes a seat's view follow something else than its player's walker; null brings it back to the walker.</summary>
    public void SetViewTarget(int seat, ICamTarget t)
    {
        if (seat < 1) CamTarget = t;
        else views[1].target = t;
    }

    public ICamTarget ViewTargetOf(int seat) => seat < 1 ? CamTarget : views[1].target;

    /// <summary>Brings the views that follow this target back to their players' walkers.</summary>
    public void ClearViewTarget(ICamTarget t)
    {
        if (CamTarget == t) CamTarget = null;
        if (views[1].target == t) views[1].target = null;
    }

    /// <summary>Tells the view that its pilot changes machines. Called every frame while that lasts.</summary>
    /// <param name="focusX">where the change happens; the view stands still meanwhile, but keeps this in sight</param>
    /// <param name="remain">seconds until he has changed; NaN if unknown</param>
    /// <param name="destZoomOut">the factor by which the next machine widens the view; 1 is the usual view, NaN if unknown</param>
    public void ClaimTransfer(float focusX, float remain, float destZoomOut, int seat)
    {
        var view = SeatView(seat);
        view.transferFrame = Time.ScriptFrame;
        (view.transferFocus, view.transferRemain, view.transferDest) = (focusX, remain, destZoomOut);
    }

    /// <summary>Keeps the view at this world x while a factory screen is open.</summary>
    public void EnterScreen(float x, int seat) => SeatView(seat).screenX = x;

    /// <summary>Makes the view this many pixels high while a factory screen is open; 0 leaves the usual zoom.</summary>
    public void ScreenFit(float viewH, int seat) => SeatView(seat).screenFitH = viewH;

    /// <summary>Forgets where a factory screen, which is now closed, wanted the seat's view.</summary>
    public void LeaveScreen(int seat)
    {
        var view = SeatView(seat);
        (view.screenX, view.screenFitH) = (0, 0);
    }

    /// <summary>Where an inspecting developer holds the first view (x); null if none does.</summary>
    public float? InspectAt { get => views[0].handAt; set => views[0].handAt = value; }

    /// <summary>True to put the first view at InspectAt at once, without a glide.</summary>
    public bool InspectSnap { get => views[0].handSnap; set => views[0].handSnap = value; }

    /// <summary>Like InspectAt and InspectSnap together, but for either player's view.</summary>
    public void InspectView(int seat, float? at, bool snap)
    {
        var view = SeatView(seat);
        if (view.Cam.Lives()) (view.handAt, view.handSnap) = (at, snap);
    }

    /// <summary>Returns the x at which a player's view would be if there were no other one; NaN if it isn't open.</summary>
    public float InspectViewX(int seat)
    {
        var view = SeatView(seat);
        if (!view.Cam.Lives()) return float.NaN;
        return Views > 1 ? Math.Clamp(view.soloX, -view.camSpanL, view.camSpanR) : view.camX;
    }

    /// <summary>
    /// Sets the factor by which a seat's machine widens its view. 0 brings back the zoom of the walker, the usual machine.
    /// </summary>
    /// <param name="key">Name of the machine. When the first seat's changes, the zoom set by hand is forgotten.</param>
    public void SetSeatZoom(int seat, string key, float zoom)
    {
        if (seat >= 1)
        {
            if (!views[1].gone) views[1].ownZoom = zoom;
        }
        else if (zoom > 0) ZoomCore.SetMode(key, zoom);
        else ZoomCore.SetMode(ZoomCore.Walker, zoomOut: 1);
    }

    public void SetFlightZoom(int seat, float zoom) => SetSeatZoom(seat, "flight", zoom);
}
