namespace Tarnwel;

// The second player on the way to the platform and back.
public partial class RocketFlight
{
    /// <summary>The second player's stay on the platform, which follows the first one's; null while there is none.</summary>
    public PlatformVisit SecondVisit => visit.Alive()?.Follower;

    /// <summary>
    /// Pixels by which the second player's view is lifted once he has got out of the rocket on the platform; DeckSettle works
    /// them out.
    /// </summary>
    public float SecondLift => !platform.Lives() || stage == Stage.Shuttle && ShuttleTwo
        ? World.CamLift : DeckSettle(SecondVisit, who: 1, SecondVisit?.Zoom ?? ZOOM_STILL);

    /// <summary>
    /// Whether the pod takes both players down. A second player who is still elsewhere on the platform takes the next one.
    /// </summary>
    public bool ShuttleTwo => SecondCarried || SecondVisit is { InShuttle: true };

    /// <summary>Whether a player sits in a pod that has dropped, but hasn't left the platform's shaft yet.</summary>
    public static bool InDroppedPod(int seat) =>
        Of(seat) is { visit.ShuttleGone: true } || seat == 1 && I is { visit.ShuttleGone: true, ShuttleTwo: true };

    /// <summary>Whether the second player has joined the pod while it was falling.</summary>
    public bool SecondCarried { get; private set; }

    /// <summary>Whether the pod falls and has room.</summary>
    public bool CanCarrySecond => seat == 0 && stage == Stage.Shuttle && !ShuttleTwo;

    public void CarrySecond() => SecondCarried = true;

    /// <summary>Empties the place in the pod of the second player, who has left the party.</summary>
    public void SecondLeft() => SecondCarried = false;

    /// <summary>Starts the stay of the second player, who is in the rocket now.</summary>
    public void TakeSecond()
    {
        if (visit.Lives() && byRocket && SecondVisit == null) FollowLead();
    }

    /// <summary>
    /// Puts the second player into the first one's pod if that has left the platform's deck, and is still in its shaft or has
    /// just dropped; returns whether it did.
    /// </summary>
    public static bool SeatIntoPod()
    {
        if (Of(seat: 1) is not { Walking: true } flight || !flight.visit.SitInPod()) return false;
        flight.SnapToVisitor();
        return true;
    }

    /// <summary>Ends the second player's stay on the platform: he falls to the ground in the first one's pod.</summary>
    public static void SecondIntoDrop()
    {
        if (Of(seat: 1) is not { Walking: true } flight || ShuttleDrop.I is not { } drop) return;
        flight.EndScene();
        drop.TakeSecond();
        Log.Info("Перелёт: второй — в том же челноке");
    }

    /// <summary>
    /// Shows a player the lower end of the pod's shaft, where a hologram offers the biomes, without the view's usual way down.
    /// </summary>
    public static void SettlePod(int seat)
    {
        if (Of(seat) is not { Walking: true } flight) return;
        flight.visit.SettleCam();
        flight.SnapToVisitor();
    }

    /// <summary>Returns whether a player is on the platform; "door" is the x of the cryo room's door, or 0 if he isn't.</summary>
    public static bool SeatOnPlatform(int seat, out float door)
    {
        bool there = Of(seat) is { Walking: true };
        door = there ? Of(seat).visit.CryoDoorX : 0;
        return there;
    }

    void FollowLead() => PlatformVisit.Follow(Object, body, platform, visit);
}
