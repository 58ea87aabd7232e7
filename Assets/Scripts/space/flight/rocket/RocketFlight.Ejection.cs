namespace Tarnwel;

// A rejected rocket bursts beyond the edge of the visitor's close view, so for that moment the view holds them both.
public partial class RocketFlight
{
    /// <summary>Pixels from the pad's middle to the burst, and how far from that middle the visitor may be to watch.</summary>
    const float BURST_ASIDE = 330, WATCH_REACH = 220;

    /// <summary>The zoom for it; seconds in which the view comes or goes, and that it stays after the burst.</summary>
    const float ZOOM_BURST = 1.15f, BURST_CAM_T = 1.6f, BURST_STAY = 1.8f;

    float burstK, sinceBurst;

    float VisitorZoom => Maths.Smooth(visit.Zoom, ZOOM_BURST, burstK);
    float VisitorX => Maths.Smooth(visit.CamX, (visit.X + platform.PadX + platform.Station.ThrowSide * BURST_ASIDE) / 2, burstK);

    void WatchEjection(float dt)
    {
        if (!ejecting || !Walking) return;
        if (platform.Station.Gone) sinceBurst += dt;
        bool watching = sinceBurst < BURST_STAY && Math.Abs(visit.X - platform.PadX) < WATCH_REACH;
        burstK = Maths.Toward(burstK, watching ? 1 : 0, dt / BURST_CAM_T);
    }
}
