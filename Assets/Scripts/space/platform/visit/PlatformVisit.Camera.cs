namespace Tarnwel;

// Tells the player's view what to follow, and how closely.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds in which the view closes in on the visitor, and in which it goes down to the hologram.</summary>
    const float ZOOM_TIME = 1.2f, HOLO_CAM_T = 4.05f;

    /// <summary>
    /// Seconds for which the view stays on the pad after the rocket throws the visitor out, and in which it then catches up.
    /// </summary>
    const float THROW_CAM_DELAY = 0.3f, THROW_CAM_BLEND = 1.4f;

    /// <summary>Zoom while the visitor wakes, and while the station flies: below 1 the view is closer than usual.</summary>
    const float WAKE_ZOOM = 0.5f, FLIGHT_ZOOM = StationFlight.ZOOM;

    /// <summary>Pixels that the view shows at least to each side of a waking visitor.</summary>
    const float WAKE_ASIDE = 25;

    /// <summary>Half the visitor's height in pixels.</summary>
    const float HALF_HEIGHT = 8.5f;

    /// <summary>How far the zoom has changed from the rocket's to the deck's, 0 to 1.</summary>
    float zoomK;

    /// <summary>How far the view has gone down to the hologram, 0 to 1.</summary>
    float camK;

    /// <summary>Seconds since the visitor was thrown out of the rocket; at first as if that were long over.</summary>
    float throwCamT = THROW_CAM_DELAY + THROW_CAM_BLEND;

    /// <summary>The height at which the visitor's feet were last drawn; NaN before that.</summary>
    float feetY = float.NaN;

    public float PlatformMidX => platform.Lives() ? platform.PadX - OrbitalPlatform.PAD_X + OrbitalPlatform.W / 2 : x;

    public float CamX
    {
        get
        {
            float near = wakePod >= 0 ? Maths.Smooth(x, WakeMidX, wakeK)
                : platform.Lives() ? Maths.Smooth(platform.PadX, x, (throwCamT - THROW_CAM_DELAY) / THROW_CAM_BLEND) : x;
            return Maths.Lerp(near, PlatformMidX, StationFlight.ViewK);
        }
    }

    /// <summary>
    /// World x that the view looks at while the visitor wakes: the room's middle, or nearer to him in a window so narrow that it
    /// would cut him off.
    /// </summary>
    float WakeMidX
    {
        get
        {
            float reach = Math.Max(World.I.ViewHalfOf(seat) - WAKE_ASIDE, 0);
            return Math.Clamp(Cryo.MidX, x - reach, x + reach);
        }
    }

    public float CamVx => vx * (1 - wakeK);
    public int CamFace => OnDeck ? face : 0;

    /// <summary>Speed at which the view is widest, in pixels per second: any step widens it all the way.</summary>
    public float CamTop => 1;
    public float CamMidY => (float.IsNaN(feetY) ? y : feetY) + HALF_HEIGHT;

    /// <summary>How far the view has gone down to the hologram.</summary>
    public float CamDropK => Ease.Smooth(camK);

    public float Zoom
    {
        get
        {
            float near = Maths.Smooth(Maths.Smooth(1, GameConfig.I.camera.astroZoom, zoomK), WAKE_ZOOM, wakeK);
            return Maths.Lerp(near, FLIGHT_ZOOM, StationFlight.ViewK);
        }
    }

    /// <summary>Puts the view down at the hologram at once.</summary>
    public void SettleCam() => camK = 1;

    void ResetThrowCamera() => throwCamT = 0;

    void MoveCamera(float dt)
    {
        if (state is not (State.Opening or State.Aboard or State.Shaken)) throwCamT += dt;
        zoomK = Maths.Toward(zoomK, state is State.Opening or State.Emerge or State.Shaken ? 0 : 1, dt / ZOOM_TIME);

        // While the second player sits in the pod, his view follows the first one's. If he went down alone, it stays down there.
        if (Follows) camK = Maths.Toward(camK, InPod ? lead.camK : Lowered ? 1 : 0, dt / HOLO_CAM_T);
    }
}
