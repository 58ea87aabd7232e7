namespace Tarnwel;

// The saves that nobody has to ask for.
public sealed partial class World
{
    /// <summary>The morning's save waits until nothing is in flight.</summary>
    bool morningOwed;

    /// <summary>The save that a launch key wants at a set time is written.</summary>
    bool saveAtDone;

    void SaveTick()
    {
        SaveGame.Arrive();
        if (morningOwed && Settled) MorningSave();
        if (saveAtDone || !(Time.SinceSceneLoad >= SaveGame.WriteAt)) return;
        saveAtDone = true;
        SaveQuietly();
    }

    /// <summary>Each new sol begins with a save.</summary>
    public void MorningSave()
    {
        if (ZeroSol || GameConfig.I.game.saveMorning < 0.5f && !ReleaseMode.On) return;
        morningOwed = !Settled;
        if (!morningOwed) SaveQuietly();
    }

    /// <summary>Play goes on meanwhile.</summary>
    void SaveQuietly()
    {
        if (!SaveGame.Enabled || !CanSave) return;
        SaveGame.WriteInPlay(Capture(), () =>
        {
            if (hud.Lives()) hud.ShowSaved();
        });
    }
}
