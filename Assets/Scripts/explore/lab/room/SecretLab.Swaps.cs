namespace Tarnwel;

// Pets are paid for with memory planks. A player who has a pet can pay for another with it: its planks cross the hall to the
// new pet's pedestal, and those left over go to the bank while that has room.
public sealed partial class SecretLab
{
    /// <summary>Seconds from one plank to the next.</summary>
    const float SWAP_STAGGER = 0.25f;

    /// <summary>A plank that crosses the hall.</summary>
    /// <param name="FromSlot">The place in the old pedestal's dock that the plank leaves.</param>
    /// <param name="To">The new pedestal; null for the bank.</param>
    /// <param name="ToSlot">The place in the new pedestal's dock, or the column in the bank's pile.</param>
    readonly record struct SwapFlight(Flight F, Ped From, int FromSlot, Ped To, int ToSlot);

    readonly List<SwapFlight> swaps = [];

    /// <summary>Whether planks are on their way to a pedestal.</summary>
    bool SwapInto(Ped ped)
    {
        foreach (var swap in swaps)
            if (swap.To == ped) return true;
        return false;
    }

    /// <summary>Whether planks are on their way to a pedestal or from it.</summary>
    bool SwapBusy(Ped ped)
    {
        foreach (var swap in swaps)
            if (swap.From == ped || swap.To == ped) return true;
        return false;
    }

    bool CanSwap(Protagonist payer, Ped wanted) =>
        PetHall.OwnedBy(payer.SeatNo, except: wanted.I) is var owned and >= 0 && PetHall.Paid(owned) > 0
        && PetHall.CanPay(wanted.I) && !peds[owned].Busy && !wanted.Busy && !SwapBusy(peds[owned]) && !SwapBusy(wanted);

    /// <summary>
    /// Exchanges one pet for another. All is booked at once, so a party that is saved meanwhile has the planks where they are
    /// going.
    /// </summary>
    void Swap(Protagonist payer, Ped wanted)
    {
        var from = peds[PetHall.OwnedBy(payer.SeatNo, except: wanted.I)];
        int needed = PetHall.SwapShare(from.I, wanted.I), paid = PetHall.Paid(from.I), sent = 0;
        for (; sent < paid && from.Dock.TopCart is var place and >= 0; sent++)
        {
            int to = sent < needed ? wanted.Dock.FreeCart : bank.NextColumn();
            if (sent < needed) wanted.Dock.Set(to, Cart.Arriving);
            else if (to == BankPile.NONE || World.I.PlankBank >= Bank.BANK_MAX) break;
            else World.I.BankPut();

            // The plank flies off once its dock has let go of it.
            float wait = SWAP_STAGGER * sent;
            from.Dock.PopAfter(place, wait);
            var flight = new Flight(this) { T = -wait - Dock.CART_POP, HomeStart = true, HomeEnd = true };
            swaps.Add(new(flight, from, place, sent < needed ? wanted : null, to));
        }
        PetHall.Swap(from.I, wanted.I, payer.SeatNo, extra: sent - needed);
    }

    void StepSwaps(float dt)
    {
        for (int i = swaps.Count - 1; i >= 0; i--)
        {
            var (flight, from, place, to, slot) = swaps[i];
            route.Clear();
            route.Add(from.Dock.Mouth(place));
            route.Arc(to?.Dock.Mouth(slot) ?? bank.Mouth);
            if (to == null) bank.WayDown(route, slot);
            if (!flight.Fly(dt)) continue;
            swaps.RemoveAt(i);
            from.Dock.Set(place, Cart.Empty);
            if (to == null) bank.Land(slot);
            else to.Dock.Set(slot, Cart.Dropping);
        }
    }
}
