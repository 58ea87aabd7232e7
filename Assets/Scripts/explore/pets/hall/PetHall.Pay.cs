namespace Tarnwel;

// A pet is bought plank by plank on its pedestal in the lab, and sold back plank by plank. i is its number in Keys, from 0 to 7.
// In "places", owner and former are seats counted from 1, and 0 is nobody.
public static partial class PetHall
{
    /// <summary>Minimum and maximum price of a pet in planks. The dock on its pedestal has no more places.</summary>
    public const int MIN_PRICE = 1, MAX_PRICE = LabInsideData.DockPlaces;

    /// <summary>
    /// Keys of the pets in the order of their pedestals in the lab. Everything else, "places" too, counts them as in Keys.
    /// </summary>
    public static readonly string[] Places = ["miner", "repair", "rocket", "bank", "flame", "aurora", "doctor", "wave"];

    /// <summary>Returns the number of a pet's pedestal: its index in Places.</summary>
    public static int PlaceOf(int i)
    {
        if (Array.IndexOf(Places, Keys[i]) is var at and >= 0) return at;
        Log.Error($"Лаборатория: питомца «{Keys[i]}» нет в PetHall.Places — стоит на месте {i}");
        return i;
    }

    /// <summary>Returns the number of planks that a pet costs.</summary>
    public static int Price(int i) => Math.Clamp(Maths.RoundInt(Keys[i] switch
    {
        "miner" => Pet.Cfg.priceMiner,
        "repair" => Pet.Cfg.priceRepair,
        "rocket" => Pet.Cfg.priceRocket,
        "bank" => Pet.Cfg.priceBank,
        "aurora" => Pet.Cfg.priceAurora,
        "doctor" => Pet.Cfg.priceDoctor,
        "wave" => Pet.Cfg.priceWave,
        _ => Pet.Cfg.priceFlame,
    }), MIN_PRICE, MAX_PRICE);

    /// <summary>Returns the number of planks that lie on a pet's pedestal.</summary>
    public static int Paid(int i) => places[i].paid;

    /// <summary>
    /// Whether a plank can be paid for a pet. A plank that is on its way out may come back, so nobody can pay in its place.
    /// </summary>
    public static bool CanPay(int i) => Home(i) && !Bought(i) && PlanksOn(i) < Price(i);

    /// <summary>Returns the planks on a pet's pedestal, with the one that is on its way out.</summary>
    static int PlanksOn(int i) => Paid(i) + (places[i].pulling ? 1 : 0);

    /// <summary>Puts a plank on the pedestal. The player who pays the last one owns the pet.</summary>
    public static void Pay(int i, int seat)
    {
        if (!CanPay(i)) return;
        places[i].paid++;
        Tell($"внесена планка за «{Keys[i]}», {Paid(i)} из {Price(i)}");
        if (places[i].pulling && PlanksOn(i) >= Price(i)) places[i].former = seat + 1;
        if (!Award(i, seat)) return;
        Achievements.Grant("first_pet", seat);
        Tell($"«{Keys[i]}» куплен, хозяин — место {seat}");
    }

    /// <summary>Gives a pet to a player if its price is met and nobody has it.</summary>
    static bool Award(int i, int seat)
    {
        if (Bought(i) || Paid(i) < Price(i)) return false;
        (places[i].owner, places[i].pending) = (seat + 1, Live(i) == null);
        return true;
    }

    public static bool CanRefund(int i) => Paid(i) > 0;

    /// <summary>Takes a plank from the pedestal, and the pet from its owner.</summary>
    public static void Refund(int i)
    {
        if (!CanRefund(i)) return;
        ref var place = ref places[i];
        if (Bought(i)) Tell($"за «{Keys[i]}» забрали планку — идёт на постамент");
        place.paid--;
        (place.pending, place.pulling, place.former, place.owner) = (false, true, place.owner, 0);
    }

    /// <summary>Called when the taker's backpack has room for the refunded plank, which then can't come back any more.</summary>
    public static void Taken(int i) => (places[i].pulling, places[i].former) = (false, 0);

    /// <summary>Puts the refunded plank back, because its taker had no room.</summary>
    public static void Unrefund(int i)
    {
        ref var place = ref places[i];
        if (place.paid < MAX_PRICE) place.paid++;
        if (place.former > 0 && Award(i, place.former - 1)) Achievements.Grant("first_pet", place.former - 1);
        Taken(i);
    }

    /// <summary>Returns how many planks of pet a would move to pet b.</summary>
    public static int SwapShare(int a, int b) => Math.Min(Paid(a), Math.Max(Price(b) - Paid(b), 0));

    /// <summary>Exchanges a player's pet a for pet b, which is his once its price is met; returns how many planks b gets.</summary>
    /// <param name="extra">More planks that leave pet a. The caller puts them into the bank.</param>
    public static int Swap(int a, int b, int seat, int extra)
    {
        int share = SwapShare(a, b);
        extra = Math.Clamp(extra, 0, Paid(a) - share);
        places[a].paid -= share + extra;
        places[b].paid += share;
        if (Owner(a) == seat) places[a].owner = 0;
        places[a].pending = false;
        Taken(a);
        Award(b, seat);
        Tell($"обмен «{Keys[a]}» → «{Keys[b]}»: {share} планок на постамент, {extra} в банк; "
            + $"«{Keys[b]}» {Paid(b)} из {Price(b)}");
        return share;
    }
}
