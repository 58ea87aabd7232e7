namespace Tarnwel;

// The second player on the way.
public partial class RocketFlight
{
    [Unbuilt] public PlatformVisit SecondVisit => null;

    /// <summary>How high the second player's view flies while it follows the first.</summary>
    [Unbuilt] public float SecondLift => 0;

    /// <summary>The pod falls and has room.</summary>
    [Unbuilt] public bool CanCarrySecond => false;
    [Unbuilt] public void CarrySecond() { }

    /// <summary>The second player is in the rocket now.</summary>
    [Unbuilt] public void TakeSecond() { }

    [Unbuilt] public static bool SeatIntoPod(int seat) => false;

    /// <summary>The seat is on the platform; its cryo room has this door.</summary>
    [Unbuilt]
    public static bool SeatOnPlatform(int seat, out float door)
    {
        door = 0;
        return false;
    }
}
