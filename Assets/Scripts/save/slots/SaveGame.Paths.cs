namespace Tarnwel;

// A party's files are called after its id and lie in the folder of its slot: the party, its journal, its picture.
public static partial class SaveGame
{
    const string PARTY = ".json", JOURNAL = ".log", SHOT = ".png";

    /// <summary>This file holds the number of the slot in play.</summary>
    const string SLOT_FILE = "slot.txt";

    /// <summary>In a slot's folder, this file holds the id of the party with which the slot goes on.</summary>
    const string CONTINUE = "continue.txt";

    /// <summary>This file exists in a slot's folder if the slot's last party ended in death. Its text doesn't matter.</summary>
    const string DIED_MARK = "died.txt";

    /// <summary>This file exists once the player has finished the tutorial. Its text doesn't matter.</summary>
    const string TUTORIAL_MARK = "tutorial.done";

    static string InData(string name) => Path.Combine(Folders.Persistent, name);

    public static string SlotDir(int slot) => InData("save" + slot);
    static string ContinueFileOf(int slot) => Path.Combine(SlotDir(slot), CONTINUE);
    static string DiedMarkOf(int slot) => Path.Combine(SlotDir(slot), DIED_MARK);
    static string TutorialMark => InData(TUTORIAL_MARK);

    /// <summary>The file of the party in play, or the one that a launch key names; null while the party has no id.</summary>
    public static string FilePath
    {
        get
        {
            ReadArgs();
            return debugPath ?? PartyPath(GameStats.PartyId);
        }
    }

    public static string PartyPath(string id) => PathOf(id, PARTY);
    public static string ShotPath(string id) => PathOf(id, SHOT);
    public static string LogPath(string id) => PathOf(id, JOURNAL);
    public static bool HasParty(string id) => File.Exists(PartyPath(id));

    static string PathOf(string id, string ending) => IsValidId(id) ? Path.Combine(SlotDir(SlotOf(id)), id + ending) : null;

    /// <summary>
    /// Whether a text can be a party's id. Ids come from files, even from those of another player, and none may lead out of the
    /// slot's folder.
    /// </summary>
    public static bool IsValidId(string id) => !string.IsNullOrEmpty(id) && id.AsSpan().IndexOfAny("/\\:*?\"<>|\0") < 0;

    /// <summary>The slot in which a party's files lie; the slot in play for a party without files.</summary>
    public static int SlotOf(string id) => SlotFound(id) is > 0 and var found ? found : Slot;

    /// <summary>The slot in which a party's files lie; 0 for a party without files.</summary>
    public static int SlotFound(string id)
    {
        if (!IsValidId(id)) return 0;
        FinishSaving();
        for (int n = 1; n <= SLOTS; n++)
        {
            string path = Path.Combine(SlotDir(n), id);
            if (File.Exists(path + PARTY) || File.Exists(path + JOURNAL)) return n;
        }
        return 0;
    }
}
