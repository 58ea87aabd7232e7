namespace Tarnwel;

/// <summary>
/// The eight places for pets, numbered as in Keys: which pet is home, who owns it, and where it waits.
/// </summary>
public static partial class PetHall
{
    public const int Count = 8;

    public static readonly string[] Keys = ["miner", "repair", "rocket", "bank", "aurora", "doctor", "wave", "flame"];

    /// <summary>The pets' names for players, in the order of Keys.</summary>
    public static readonly string[] Names =
        ["Шахтёрчик", "Паяшка", "Пулька", "Жмотик", "Сияшка", "Пилюлька", "Пихалка", "Подпалыч"];

    /// <summary>What is known of one place in this party. Owners are counted from 1; 0 is nobody.</summary>
    struct Place
    {
        /// <summary>Whether the pet has been brought to the lab. It stays true while the pet is out with its owner.</summary>
        public bool home;

        /// <summary>Planks on its pedestal.</summary>
        public int paid;
        public int owner;
        public Pet live;

        /// <summary>Whether the pet is bought and has still to come down from its pedestal.</summary>
        public bool pending;

        /// <summary>Whether a plank is on its way out of the pedestal.</summary>
        public bool pulling;

        /// <summary>
        /// Who owns the pet again if the player who takes that plank back has no room for it, counted like the owner: whoever had
        /// it, or has paid the rest since.
        /// </summary>
        public int former;

        /// <summary>The walker at which the pet waits in the hangar after a flight; null if it doesn't wait.</summary>
        public WalkerKind wait;
    }

    /// <summary>The places, numbered as in Keys; the list Places has the order of the pedestals.</summary>
    [Party] static readonly Place[] places = new Place[Count];

    /// <summary>Returns a pet's number in Keys, or −1 for an unknown key.</summary>
    public static int Index(string key) => Array.IndexOf(Keys, key);

    /// <summary>Returns a pet's shown name, or the key itself if it is unknown.</summary>
    public static string Name(string key) => Index(key) is var i and >= 0 ? Names[i] : key;

    /// <summary>Whether there is a pet for this place in the game.</summary>
    public static bool Exists(int i) => PetKind.Of(Keys[i]) != null;

    /// <summary>Whether the pet has been brought to the lab. It stays true while the pet is out with its owner.</summary>
    public static bool Home(int i) => places[i].home;

    /// <summary>Returns the player who owns a pet, or −1 for nobody.</summary>
    public static int Owner(int i) => places[i].owner - 1;
    public static bool Bought(int i) => Owner(i) >= 0;

    /// <summary>Whether the pet is bought and has still to come down from its pedestal.</summary>
    public static bool Pending(int i) => places[i].pending;

    /// <summary>Returns the pet itself, or null while it isn't in the world.</summary>
    public static Pet Live(int i) => places[i].live.Alive();

    /// <summary>Returns the number in Keys of a player's pet other than "except", or −1 for none.</summary>
    public static int OwnedBy(int seat, int except)
    {
        for (int i = 0; i < Count; i++)
            if (i != except && Owner(i) == seat) return i;
        return -1;
    }

    /// <summary>Called when a freed pet has reached the lab.</summary>
    public static void Deliver(string key)
    {
        if (Index(key) is var i and >= 0) places[i].home = true;
    }

    static void Tell(string what) => Log.Info("Лаборатория: " + what);
}
