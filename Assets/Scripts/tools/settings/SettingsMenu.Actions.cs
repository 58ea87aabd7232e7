namespace Tarnwel;

/// <summary>The buttons of the window's head.</summary>
public sealed partial class SettingsMenu
{
    [Unbuilt] public void SaveNow() { }
    [Unbuilt] public void LoadSave() { }

    /// <summary>Loads the party with this id at once.</summary>
    public void LoadParty(string id)
    {
        Lockstep.Stop();
        SaveGame.LoadParty(id);
        Halt.Paused = false;
        Halt.Reset();
        Scenes.Reload();
    }

    [Unbuilt] public void ToPauseMenu() { }
    [Unbuilt] public void ToggleFps() { }

    [Unbuilt] public void ToggleMusic() { }

    /// <summary>Changes something about the music, and has it saved.</summary>
    [Unbuilt] public void MusicSet(Action change) { }

    /// <summary>Builds the page with the music board anew.</summary>
    [Unbuilt] public void MusicRebuild() { }
}
