namespace Tarnwel;

// The second player's view while he sits in what the first one flies, or walks on the orbital platform.
public partial class World
{
    /// <summary>Rate per second at which the second view rises or sinks to its player while he walks on the orbital platform.</summary>
    const float RIDE_SPEED = 6;

    /// <summary>Whether the last call of <see cref="RideAlong"/> moved the second view.</summary>
    bool riding;

    /// <summary>Whether the second player is on the first one's flight: in the rocket, out on the platform, or in the pod.</summary>
    public bool SecondRides =>
        Seat.Two && (SecondInRocket || RocketFlight.I is { SecondCarried: true } || ShuttleDrop.I is { Carries: true });

    /// <summary>Whether the second view shows just what the first one does: its player is aboard, not out on the platform.</summary>
    bool SecondLooksAlong => !views[1].gone && SecondRides && RocketFlight.I?.SecondVisit is not { Out: true };

    static bool SecondInRocket => RocketDock.SeatAboard(1) && (RocketDock.HeroAboard || RocketDock.Committed);

    /// <summary>
    /// Lets the second view follow its player on the platform, or go with the first view while he sits in what the first player
    /// flies. Called once a frame, and when he gets into a falling pod.
    /// </summary>
    public void RideAlong()
    {
        var second = views[1];
        if (second.gone) return;
        var visit = Seat.Two ? RocketFlight.I.Alive()?.SecondVisit.Alive() : null;
        if (visit is { Out: true })
        {
            second.target = visit;
            second.lift = Maths.Lerp(second.lift, RocketFlight.I.SecondLift, Ease.Approach(RIDE_SPEED * RealClock.Dt));
            second.ownZoom = visit.Zoom;
        }
        else if (SecondRides)
        {
            second.target = CamTarget;
            second.lift = CamLift;
            second.ownZoom = ZoomCore.Base;
        }
        else
        {
            // Whoever stays on the platform when the first player's pod leaves has a flight of his own, which leads his view.
            if (riding && RocketFlight.Of(seat: 1) == null) GroundSecondView();
            riding = false;
            return;
        }
        riding = true;
        SetSecondSky(SkyLift, LightCore.SpaceK, Shaders.Values.Float(LimbGlobalId), FlightCore.RayAir);
    }

    /// <summary>Brings the second view back to the ground and to its player's walker. The player himself isn't moved.</summary>
    void GroundSecondView()
    {
        var second = views[1];
        riding = false;
        if (second.target == CamTarget || second.target is PlatformVisit) second.target = null;
        second.lift = second.ownZoom = 0;
        // −1: the planet's edge isn't in view, and the air is that on the ground.
        SetSecondSky(skyLift: 0, space: 0, limb: -1, rayAir: -1);
    }
}
