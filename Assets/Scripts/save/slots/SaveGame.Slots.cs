using System.Globalization;

namespace Tarnwel;

// Which slot is in play, and the party that each slot goes on with.
public static partial class SaveGame
{
    /// <summary>Number of the slot in play; 0 until it was asked for.</summary>
    [Lasting(Because.PROGRAM)] static int slot;

    /// <summary>The slot in play, from 1. Setting it also writes the number to a file, for the next run.</summary>
    public static int Slot
    {
        get
        {
            ReadArgs();
            if (slot == 0) slot = ReadSlot();
            return slot;
        }
        set
        {
            ReadArgs();
            FinishSaving();
            slot = Math.Clamp(value, 1, SLOTS);
            string text = slot.ToString(CultureInfo.InvariantCulture);
            Try(() => PlayerFiles.Write(InData(SLOT_FILE), text), "не записать номер слота");
        }
    }

    static int ReadSlot() =>
        int.TryParse(TextOf(InData(SLOT_FILE)), CultureInfo.InvariantCulture, out int n) && n is >= 1 and <= SLOTS ? n : 1;

    /// <summary>Makes the next world play a slot.</summary>
    public static void PlaySlot(int slot)
    {
        Slot = slot;
        LoadOnce = true;
    }

    /// <summary>Id that a slot's file names as the party to go on with; empty without that file. The party may be missing.</summary>
    public static string ContinueOf(int slot)
    {
        FinishSaving();
        return TextOf(ContinueFileOf(slot));
    }

    /// <summary>Like ContinueOf, for the slot in play. Setting it writes the file, or deletes it if the id is empty.</summary>
    public static string ContinueId
    {
        get
        {
            WipeOld();
            return ContinueOf(Slot);
        }
        set => SetContinue(Slot, value);
    }

    public static void SetContinue(int slot, string id)
    {
        string file = ContinueFileOf(slot);
        Try(() =>
        {
            if (string.IsNullOrEmpty(id)) Delete(file);
            else PlayerFiles.Write(file, id);
        }, "не записать " + file);
    }

    /// <summary>
    /// Id of the party that a slot goes on with; empty if there is none. Asking can change files: the first time in a run it
    /// tidies up the folder, and a party that was copied here from another slot gets an id of its own.
    /// </summary>
    public static string SlotParty(int slot)
    {
        WipeOld();
        if (Enabled) SplitFromTwin(slot);
        string id = ContinueOf(slot);
        return IsValidId(id) && File.Exists(Path.Combine(SlotDir(slot), id + PARTY)) ? id : "";
    }

    /// <summary>Ids of the parties with which the slots go on.</summary>
    public static HashSet<string> SlotParties
    {
        get
        {
            var parties = new HashSet<string>();
            for (int n = 1; n <= SLOTS; n++)
                if (SlotParty(n) is not "" and var id) parties.Add(id);
            return parties;
        }
    }

    /// <summary>Reads a short text file; empty if that fails.</summary>
    static string TextOf(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllText(file).Trim() : "";
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>Does some work with files; returns false if it fails. That costs a warning in the log, never the game.</summary>
    static bool Try(Action work, string failure)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e)
        {
            Log.Warn($"Сохранение: {failure} — {e.Message}");
            return false;
        }
    }
}
