namespace Tarnwel;

// Marks on the disk: the player has finished the tutorial once, and a slot's last party ended in death. The first one changes
// nothing in play; the second one spares him the tutorial in that slot's next party.
public static partial class SaveGame
{
    public static bool TutorialEverPassed => File.Exists(TutorialMark);

    /// <summary>True if a new party in this slot begins with the tutorial.</summary>
    public static bool TutorialDue
    {
        get
        {
            ReadArgs();
            return !debugRun && !GameConfig.Snapshot && !File.Exists(DiedMarkOf(Slot));
        }
    }

    /// <summary>Notes for good that the player has been through the tutorial.</summary>
    public static void TutorialPassed()
    {
        ReadArgs();
        if (debugRun || GameConfig.Snapshot || TutorialEverPassed) return;
        TryMark(() => WriteMark(TutorialMark), "не записать метку " + TUTORIAL_MARK);
    }

    /// <summary>Notes that the party in this slot has been lost, so that the next one there has no tutorial.</summary>
    public static void SlotDied()
    {
        ReadArgs();
        if (debugRun || GameConfig.Snapshot || IsGuest) return;
        TryMark(() =>
        {
            WriteMark(DiedMarkOf(Slot));
            Log.Info($"Обучение: слот {Slot} опустел гибелью — следующая партия в нём без обучения");
        }, "не записать метку гибели слота");
    }

    /// <summary>Takes back SlotDied when the slot is emptied or its next party saved: new ones begin with the tutorial again.</summary>
    public static void ClearDied(int slot) => TryMark(() =>
    {
        if (!File.Exists(DiedMarkOf(slot))) return;
        File.Delete(DiedMarkOf(slot));
        Log.Info($"Обучение: слот {slot} стёрт игроком — следующая партия в нём с обучением");
    }, "не снять метку гибели слота");

    static void WriteMark(string file) => SafeFile.Write(file, PlayerClock.Text(PlayerClock.TO_SECONDS));

    static void TryMark(Action work, string failure)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            Log.Warn($"Обучение: {failure} — {e.Message}");
        }
    }
}
