namespace Tarnwel;

// Things inside a room offer themselves to the hero's beam; the nearest wins, and learns it in the next tick.
public static partial class Secrets
{
    public static void Offer(object who, float dist, int seat)
    {
        ref var report = ref Now(seat);
        if (report.Offer == null || dist < report.OfferDist) (report.Offer, report.OfferDist) = (who, dist);
    }

    /// <summary>Returns the thing that the seat's hero would act on now; null for none.</summary>
    public static object Chosen(int seat) =>
        Prev(seat).Offer is { } offer && ParkedWalker.WalkerOf(seat) is not { Offline: true } ? offer : null;

    /// <summary>Returns the distance to the chosen thing. Nothing farther away draws the beam.</summary>
    public static float ChosenDist(int seat) => Prev(seat).OfferDist;

    /// <summary>Whether the hero's beam has something to go to inside the room.</summary>
    public static bool Partner(int seat) => Chosen(seat) != null;
}
