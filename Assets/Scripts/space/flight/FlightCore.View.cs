namespace Tarnwel;

// How a player's view follows what flies.
public sealed partial class FlightCore
{
    /// <summary>Seconds that the view lags behind.</summary>
    const float FOLLOW = 0.18f;

    /// <summary>A step of more pixels than this in one frame is a jump, not speed.</summary>
    const float LEAD_JUMP = 200;

    /// <summary>How quickly the lead learns the target's speed, per second.</summary>
    const float LEAD_RATE = 12;

    /// <summary>The share of the target's height that the view looks at.</summary>
    const float AIM = 0.42f;

    /// <summary>
    /// A soft change of the camera lasts at least TAKE_LEAST seconds. At first the view lags by the change's length divided by
    /// TAKE_LAGS.
    /// </summary>
    const float TAKE_LEAST = 0.2f, TAKE_LAGS = 3.2f;

    /// <summary>Value of takeT when no soft change is under way.</summary>
    const float NO_TAKE = 999;

    const int VEIL_ORDER = 19;

    /// <summary>Whether the view runs ahead by the target's speed, which makes up for its lag.</summary>
    public bool Lead;

    /// <summary>How far lead and settling are switched off, 0 to 1.</summary>
    public float Hold;

    /// <summary>Whether the view follows without lag.</summary>
    public bool Tight;

    /// <summary>Pixels per second at which the view rises.</summary>
    float liftV;

    /// <summary>The target's height in the last frame, and its smoothed speed in pixels per second.</summary>
    float leadY = float.NaN, leadV;

    /// <summary>Seconds since the last soft change of the camera began.</summary>
    float takeT = NO_TAKE;

    public float LiftV => liftV;

    /// <summary>Follows a target that is h pixels tall and has its foot at y. Called once a frame.</summary>
    /// <param name="zoom">How far the view zooms out: 2 shows twice as much in each direction as 1, the usual view.</param>
    /// <param name="settle">Lift toward which the view is pulled.</param>
    /// <param name="settleK">How strongly the view is pulled there, 0 to 1.</param>
    /// <param name="least">The least lift toward which the view moves.</param>
    public void Camera(float dt, float y, float h, float zoom, float settle, float settleK, float least = 0)
    {
        float goal = LiftOnto(y + LeadOf(y, dt), h, zoom);
        goal = Math.Max(Maths.Lerp(goal, settle, Ease.Smooth(settleK) * (1 - Hold)), least);

        float take = Math.Max(GameConfig.I.camera.swapTime, TAKE_LEAST);
        float lag = takeT < take ? Maths.Smooth(take / TAKE_LAGS, FOLLOW, takeT / take) : FOLLOW;
        takeT += dt;
        if (Tight) Pin(dt, goal, zoom);
        else Show(Maths.Damp(w.LiftOf(seat), goal, ref liftV, lag, dt), zoom);
    }

    /// <summary>Lets the view move over to the target slowly.</summary>
    public void SoftTake() => takeT = 0;

    /// <summary>Goes on from where another view was, and at its speed.</summary>
    public void Adopt(float lift, float v, float zoom)
    {
        (liftV, takeT) = (v, NO_TAKE);
        Show(lift, zoom);
    }

    /// <summary>Puts the view exactly at this lift.</summary>
    public void Pin(float dt, float lift, float zoom)
    {
        if (dt > 0) liftV = (lift - w.LiftOf(seat)) / dt;
        Show(lift, zoom);
    }

    public void Retarget(World.ICamTarget t)
    {
        (target, Hold, Lead, Tight) = (t, 0, false, false);
        w.SetViewTarget(seat, target);
    }

    /// <summary>Shows a target at once that is h pixels tall and has its foot at (x, y).</summary>
    public void SnapCamera(float x, float y, float h, float zoom)
    {
        Adopt(LiftOnto(y, h, zoom), v: 0, zoom);
        if (seat == 0) w.SnapCamera(x, zoom: true);
        else w.SnapSecondView(x);
    }

    /// <summary>Makes a black veil over the whole screen, clear at first.</summary>
    public static Image Veil(SceneObject parent)
    {
        var canvas = Canvas.Make("flight_veil", VEIL_ORDER, parent);
        var black = new UiObject("black", canvas.Object);
        black.Stretch();
        var veil = black.Add<Image>();
        veil.Color = Color.Black.WithAlpha(0);
        veil.CatchesPointer = false;
        return veil;
    }

    /// <summary>Returns the lift of a view that looks at a target of height h whose foot is at y.</summary>
    static float LiftOnto(float y, float h, float zoom) => Math.Max(0, AIM * h + y - World.CAMERA_Y * zoom);

    /// <summary>Returns the pixels by which the view runs ahead of a target at height y.</summary>
    float LeadOf(float y, float dt)
    {
        float step = y - leadY;
        leadY = y;
        if (!Lead) leadV = 0;
        else if (dt > 0) leadV = Maths.Lerp(leadV, Math.Abs(step) <= LEAD_JUMP ? step / dt : 0, Ease.Approach(LEAD_RATE * dt));
        return leadV * FOLLOW * (1 - Hold);
    }

    void Show(float lift, float zoom)
    {
        w.SetFlightZoom(seat, zoom);
        w.SetLift(seat, lift);
        w.SetViewTarget(seat, target);
    }
}
