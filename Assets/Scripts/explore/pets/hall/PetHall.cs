namespace Tarnwel;

/// <summary>The eight places for pets: which is home, who owns it, and where it waits.</summary>
public static partial class PetHall
{
    public const int Count = 8;

    public static readonly string[] Keys = ["miner", "repair", "rocket", "bank", "aurora", "doctor", "wave", "flame"];
    public static readonly string[] Names =
        ["Шахтёрчик", "Паяшка", "Пулька", "Жмотик", "Сияшка", "Пилюлька", "Пихалка", "Подпалыч"];

    /// <summary>What is known of one place in this party. Owners are counted from 1; 0 is nobody.</summary>
    struct Place
    {
        public bool home;

        /// <summary>Planks on its pedestal.</summary>
        public int paid;
        public int owner;
        public Pet live;

        /// <summary>It is bought, and has still to come down from its pedestal.</summary>
        public bool pending;

        /// <summary>A plank is on its way out of the pedestal; former owned the pet until then.</summary>
        public bool pulling;
        public int former;

        /// <summary>The walker at which it waits in the hangar, and whether its owner has been on foot since.</summary>
        public WalkerKind wait;
        public bool sawAstro;
    }

    [Party] static readonly Place[] places = new Place[Count];

    /// <summary>The pet's place, −1 for a key that is none of these.</summary>
    public static int Index(string key) => Array.IndexOf(Keys, key);

    /// <summary>The shown name; the key itself when it is none of these.</summary>
    public static string Name(string key) => Index(key) is var i and >= 0 ? Names[i] : key;

    /// <summary>A pet for this place can be had at all.</summary>
    public static bool Exists(int i) => PetKind.Of(Keys[i]) != null;

    /// <summary>It has been brought to the lab.</summary>
    public static bool Home(int i) => places[i].home;

    /// <summary>The seat, −1 for nobody.</summary>
    public static int Owner(int i) => places[i].owner - 1;
    public static bool Bought(int i) => Owner(i) >= 0;
    public static bool Pending(int i) => places[i].pending;

    /// <summary>The pet itself, when it is in the world.</summary>
    public static Pet Live(int i) => places[i].live.Alive();

    /// <summary>The first other pet of this seat, −1 for none.</summary>
    public static int OwnedBy(int seat, int except)
    {
        for (int i = 0; i < Count; i++)
            if (i != except && Owner(i) == seat) return i;
        return -1;
    }

    /// <summary>A freed pet has reached the lab.</summary>
    public static void Deliver(string key)
    {
        if (Index(key) is var i and >= 0) places[i].home = true;
    }

    static void Tell(string what) => Log.Info("Лаборатория: " + what);
}
