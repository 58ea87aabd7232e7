namespace Tarnwel;

// A rocket that the platform's station finds sick is thrown off, and bursts beyond the edge of the view that follows a player on
// the platform. For that moment the view shows both.
public partial class RocketFlight
{
    /// <summary>Pixels from the pad's middle within which a player's view turns to the burst.</summary>
    const float WATCH_REACH = 220;

    /// <summary>Seconds in which the view goes over to where the rocket will burst, or back from there.</summary>
    const float BURST_CAM_T = 1.6f;

    /// <summary>Seconds from the burst until the view goes back.</summary>
    const float BURST_STAY = 1.8f;

    /// <summary>Seconds since the burst; 0 before it.</summary>
    float sinceBurst;

    void WatchEjection(float dt)
    {
        if (!ejecting || !Walking) return;
        if (platform.Station.Gone) sinceBurst += dt;
        WatchBurst(visit, dt);
        if (SecondVisit is { } second) WatchBurst(second, dt);
    }

    /// <summary>Turns a player's view to the burst: already while the rocket still flies off.</summary>
    void WatchBurst(PlatformVisit stay, float dt)
    {
        bool watching = sinceBurst < BURST_STAY && Math.Abs(stay.X - platform.PadX) < WATCH_REACH;
        stay.BurstK = Maths.Toward(stay.BurstK, watching ? 1 : 0, dt / BURST_CAM_T);
    }
}
