namespace Tarnwel;

// A rocket that the platform's station finds sick is thrown off, and bursts beyond the edge of the view that follows a player on
// the platform. For that moment the view shows both.
public partial class RocketFlight
{
    /// <summary>
    /// Pixels from the pad's middle: BURST_ASIDE to the burst on its right, WATCH_REACH within which a player's view turns to it.
    /// </summary>
    const float BURST_ASIDE = 330, WATCH_REACH = 220;

    /// <summary>How far the view zooms out for the burst: above 1 it shows more than usual.</summary>
    const float ZOOM_BURST = 1.15f;

    /// <summary>Seconds in which the view goes over to the burst or back, and for which it stays after it.</summary>
    const float BURST_CAM_T = 1.6f, BURST_STAY = 1.8f;

    /// <summary>How far the view has gone over to the burst, 0 to 1.</summary>
    float burstK;

    /// <summary>Seconds since the burst; 0 before it.</summary>
    float sinceBurst;

    // Zoom and middle (world x) of the view while the player walks on the platform.
    float VisitorZoom => Maths.Smooth(visit.Zoom, ZOOM_BURST, burstK);
    float VisitorX => Maths.Smooth(visit.CamX, (visit.X + platform.PadX + BURST_ASIDE) / 2, burstK);

    void WatchEjection(float dt)
    {
        if (!ejecting || !Walking) return;
        if (platform.Station.Gone) sinceBurst += dt;
        bool watching = sinceBurst < BURST_STAY && Math.Abs(visit.X - platform.PadX) < WATCH_REACH;
        burstK = Maths.Toward(burstK, watching ? 1 : 0, dt / BURST_CAM_T);
    }
}
