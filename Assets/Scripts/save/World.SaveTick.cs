namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The morning's save waits until nothing is in flight.</summary>
    bool morningOwed;

    /// <summary>The save that a launch key wants at a set time is written.</summary>
    bool saveAtDone;

    void SaveTick()
    {
        if (morningOwed && Settled) MorningSave();
        if (saveAtDone || !(Time.SinceSceneLoad >= SaveGame.WriteAt)) return;
        saveAtDone = true;
        if (WriteSave() && hud.Lives()) hud.ShowSaved();
    }
}
