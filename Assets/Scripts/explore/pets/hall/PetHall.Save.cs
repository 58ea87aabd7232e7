namespace Tarnwel;

// Saves and restores the hall. The pets themselves are not saved: the hall makes new ones beside their owners. Owners are counted
// from 1, and 0 is nobody; pets are paid for in planks; "wait" is the walker at which a pet waits in the hangar.
public static partial class PetHall
{
    /// <summary>
    /// Returns the hall's record. A plank on its way out is saved as if it had never left, so its pet has its former owner.
    /// </summary>
    public static PetHallSave Capture()
    {
        var s = new PetHallSave();
        for (int i = 0; i < Count; i++)
        {
            var place = places[i];
            int paid = PlanksOn(i);
            int owner = place is { owner: 0, pulling: true } && paid >= Price(i) ? place.former : place.owner;
            s.home.Add(place.home);
            s.paid.Add(paid);
            s.owner.Add(owner);
            s.wait.Add(owner > 0 ? place.wait?.Id ?? "" : "");
        }
        return s;
    }

    /// <param name="s">The saved hall; null for an empty one.</param>
    public static void Restore(PetHallSave s)
    {
        for (int i = 0; i < Count; i++)
        {
            Recall(i);
            int paid = Math.Max(s?.paid.ElementAtOrDefault(i) ?? 0, 0), owner = s?.owner.ElementAtOrDefault(i) ?? 0;
            bool home = s?.home.ElementAtOrDefault(i) ?? false;
            // A damaged file may lack "home" or "paid": both are worked out from the other values then.
            places[i] = new()
            {
                home = home || paid > 0 || owner > 0 || World.I.Alive()?.PetTrapOf(Keys[i]) is { Home: true },
                paid = owner > 0 ? Math.Max(paid, Price(i)) : paid,
                owner = Math.Clamp(owner, 0, Seat.MAX),
            };
            BankRest(i);
            if (!Bought(i) || s.wait.ElementAtOrDefault(i) is not { Length: > 0 } id) continue;
            places[i].wait = Array.Find(WalkerKind.All, kind => kind.Id == id);
            if (places[i].wait == null) Log.Error($"Запись: питомец «{Keys[i]}» ждёт у шагохода «{id}», такого вида нет");
        }
    }

    /// <summary>
    /// Sends the planks that lie on a pedestal beyond the pet's price to the plank bank: the price may have gone down since the
    /// save. If nobody owns a pet that is paid in full, one more plank goes there: the player who pays it again gets the pet.
    /// </summary>
    static void BankRest(int i)
    {
        int rest = Paid(i) - Price(i) + (Bought(i) ? 0 : 1);
        if (rest <= 0 || !World.I.Lives()) return;
        places[i].paid -= rest;
        World.I.BankOverflow(rest, $"лишние на постаменте «{Keys[i]}»");
    }
}
