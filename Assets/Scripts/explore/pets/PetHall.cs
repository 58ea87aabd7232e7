namespace Tarnwel;

/// <summary>The eight places for pets: which is home, who owns it, and where it waits.</summary>
public static partial class PetHall
{
    public const int Count = 8;

    public static readonly string[] Keys = ["miner", "repair", "rocket", "bank", "aurora", "doctor", "wave", "flame"];
    public static readonly string[] Names =
        ["Шахтёрчик", "Паяшка", "Пулька", "Жмотик", "Сияшка", "Пилюлька", "Пихалка", "Подпалыч"];

    /// <summary>The shown name; the key itself when it is none of these.</summary>
    public static string Name(string key) => Array.IndexOf(Keys, key) is var i and >= 0 ? Names[i] : key;

    /// <summary>A pet for this place can be had at all.</summary>
    public static bool Exists(int i) => PetKind.Of(Keys[i]) != null;

    /// <summary>A freed pet has reached the lab.</summary>
    [Unbuilt] public static void Deliver(string key) { }

    /// <summary>Each frame: pets follow, wait and return.</summary>
    [Unbuilt] public static void Keep(World w) { }

    /// <summary>Before a flight: notes at which walker each pet waits.</summary>
    [Unbuilt] public static void Depart(World w, SaveData d) { }

    [Unbuilt] public static PetHallSave Capture() => new();
    [Unbuilt] public static void Restore(PetHallSave s) { }
}
