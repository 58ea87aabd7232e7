namespace Tarnwel;

/// <summary>The slots and the files of the parties. A slot goes on with the party that its mark names.</summary>
public static partial class SaveGame
{
    public const int SLOTS = 3;

    /// <summary>The developer keys that the party began with.</summary>
    [Party] public static string Origin = "";

    /// <summary>The next world takes up the party.</summary>
    [Lasting("переход между мирами: читает следующий подъём")] public static bool LoadOnce;

    /// <summary>A file that the next world reads in place of the party's.</summary>
    [Lasting("переход между мирами: читает следующий подъём")] public static string ReadOnce;

    /// <summary>Parties are saved in this run.</summary>
    [Unbuilt] public static bool Enabled => false;

    /// <summary>There is a party to go on with.</summary>
    [Unbuilt] public static bool Exists => false;
    [Unbuilt] public static bool DebugRun => false;

    /// <summary>A launch key names the file to save to.</summary>
    [Unbuilt] public static bool Probe => false;

    /// <summary>Seconds after the start at which a launch key wants a save.</summary>
    [Unbuilt] public static float WriteAt => float.NaN;

    /// <summary>The slot in play, from 1.</summary>
    [Unbuilt] public static int Slot { get => 1; set { } }
    [Unbuilt] public static void PlaySlot(int n) { }

    /// <summary>The party in play goes on in another slot.</summary>
    [Unbuilt] public static void Adopt(int n) { }

    [Unbuilt] public static SaveData Read() => null;
    [Unbuilt] public static SaveData ReadFile(string path) => null;
    [Unbuilt] public static bool Write(SaveData data, string path = null) => false;

    /// <summary>Goes on with this party from the next world on.</summary>
    [Unbuilt] public static void LoadParty(string id) { }
    [Unbuilt] public static void Erase() { }

    /// <summary>Empties a slot, 0 being the one in play. Its party stays in the statistics.</summary>
    [Unbuilt] public static void EraseByPlayer(int slot) { }
    [Unbuilt] public static void SlotDied() { }
    [Unbuilt] public static void TutorialPassed() { }
}
