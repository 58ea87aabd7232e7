namespace Tarnwel;

// The saves that nobody has to ask for.
public sealed partial class World
{
    /// <summary>True while the morning's save waits until the world is Settled.</summary>
    bool morningOwed;

    /// <summary>True once the time has come at which a launch key wants a save.</summary>
    bool saveAtDone;

    /// <summary>Tells whether the disk has room for a party; null once that is known.</summary>
    Task<bool> roomTest;

    /// <summary>Finds out early whether the party can be saved at all, so that nobody plays a whole sol in vain.</summary>
    void TestDiskSpace() => roomTest = SaveGame.TestDiskSpace();

    void SaveTick()
    {
        SaveGame.FinishIfWritten();
        if (roomTest is { IsCompleted: true }) (SaveFailed, roomTest) = (SaveFailed || !roomTest.Result, null);
        if (morningOwed && Settled) MorningSave();
        if (saveAtDone || float.IsNaN(SaveGame.WriteAt) || Time.SinceSceneLoad < SaveGame.WriteAt) return;
        saveAtDone = true;
        SaveQuietly();
    }

    /// <summary>
    /// Saves the party at dawn, or once the world is Settled after it. Not before the first sol, nor if a developer has switched
    /// it off.
    /// </summary>
    public void MorningSave()
    {
        if (ZeroSol || GameConfig.I.game.saveMorning < 0.5f && !ReleaseMode.On) return;
        morningOwed = !Settled;
        if (!morningOwed) SaveQuietly();
    }

    /// <summary>Saves the party while play goes on.</summary>
    void SaveQuietly()
    {
        if (!SaveGame.Enabled || !CanSave) return;
        SaveGame.WriteInPlay(Capture(), then: () =>
        {
            SaveFailed = false;
            if (hud.Lives()) hud.ShowSaved();
        }, failed: () => SaveFailed = true);
    }
}
