namespace Tarnwel;

// No pet flies in the rocket. It waits in the next biome's hangar, beside its owner's walker, until its owner sits in a walker
// again.
public static partial class PetHall
{
    /// <summary>Notes in the party's record, before a flight, at which walker each pet will wait.</summary>
    public static void Depart(World w, SaveData d)
    {
        var pets = d.pets;
        pets.wait = [];
        // The record counts players from 1, with 0 for nobody.
        for (int i = 0; i < Count; i++)
            pets.wait.Add(Exists(i) ? HeroOf(w, pets.owner.ElementAtOrDefault(i) - 1)?.Kind.Id ?? "" : "");
    }

    /// <summary>Returns whether a pet waits in an open hangar, and where.</summary>
    /// <param name="slotX">World x of the walker's bay at which it waits.</param>
    public static bool WaitAt(int i, out SecretGuests room, out float slotX)
    {
        (room, slotX) = (null, 0);
        if (i is < 0 or >= Count || places[i].wait == null || HangarOf(World.I) is not { } hangar) return false;
        (room, slotX) = (hangar.Guests, WaitSlot(hangar, World.I, i, Owner(i)));
        return true;
    }

    /// <summary>
    /// Lets a pet wait on; returns false when the wait has just ended: its owner steers his walker, or nobody owns the pet, or
    /// the headquarters' hangar isn't open. While there is no headquarters at all, nothing is decided and the pet waits on.
    /// </summary>
    /// <param name="s">Seat of the pet's owner; −1 for nobody.</param>
    /// <param name="body">What the owner moves now, his walker or himself on foot.</param>
    /// <param name="pet">The pet; null if it isn't in the world yet.</param>
    static bool KeepWaiting(World w, int i, int s, PlayerBody body, Pet pet)
    {
        if (!w.Hq.Lives()) return true;
        ref var place = ref places[i];
        var hangar = HangarOf(w);
        // In a new world's first frames his walker stands on the ground, though he is still to come down from space.
        bool aboard = w.Opened && HeroOf(w, s) is { Steered: true } hero && body == hero;
        if (s < 0 || hangar == null || aboard)
        {
            Tell($"«{Keys[i]}» больше не ждёт в ангаре — " + (aboard ? "хозяин сел в шагоход" : "ангара нет"));
            place.wait = null;
            return false;
        }

        // Without its owner the pet leaves the world, but its wait goes on.
        if (BodyOf(w, s) == null) Recall(i);
        else if (pet == null)
        {
            (place.pending, place.live) = (false, Spawn(i, w, WaitSlot(hangar, w, i, s), s));
            place.live.WaitIn(hangar.Guests);
            Tell($"«{Keys[i]}» ждёт хозяина в ангаре у шагохода «{place.wait.Id}»");
        }
        return true;
    }

    static SecretHangar HangarOf(World w) => w.Alive()?.Hq.Alive()?.Hangar.Alive() is { OpenNow: true } hangar ? hangar : null;

    static Protagonist HeroOf(World w, int seat) => (seat switch { 0 => w.hero, 1 => Seat.Second.Hero, _ => null }).Alive();

    /// <summary>
    /// Returns the x of the bay at which a pet waits: that of the walker that its owner had before the flight or, if the hangar
    /// lacks it, of the one that he has now.
    /// </summary>
    static float WaitSlot(SecretHangar h, World w, int i, int s) =>
        h.SlotX(h.Holds(places[i].wait) ? places[i].wait : HeroOf(w, s)?.Kind ?? places[i].wait);
}
