namespace Tarnwel;

// Memory planks, also those that lie outdoors, and the lab's tills offer themselves to the hero's beam; the nearest wins, and
// learns it in the next tick.
public static partial class Secrets
{
    /// <summary>Called every tick by each of these things that the beam of this seat's hero could go to.</summary>
    /// <param name="dist">Pixels from the hero to the thing.</param>
    public static void Offer(object who, float dist, int seat)
    {
        ref var report = ref Now(seat);
        if (report.Offer == null || dist < report.OfferDist) (report.Offer, report.OfferDist) = (who, dist);
    }

    /// <summary>Returns the thing that the seat's hero would act on now; null for none, and while his walker has no beam.</summary>
    public static object Chosen(int seat) =>
        Prev(seat).Offer is { } offer && ParkedWalker.WalkerOf(seat) is not { Offline: true } ? offer : null;

    /// <summary>Returns the pixels from the hero to the chosen thing; means nothing while Chosen is null.</summary>
    public static float ChosenDist(int seat) => Prev(seat).OfferDist;

    /// <summary>Whether the hero's beam has such a thing to go to; this is not about the other player.</summary>
    public static bool Partner(int seat) => Chosen(seat) != null;
}
