namespace Tarnwel;

/// <summary>What the window does with the whole run, and how others open it.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>Opens on the unit designer.</summary>
    [Unbuilt] public void OpenForge() { }

    /// <summary>Opens on this sound in the sound designer.</summary>
    [Unbuilt] public void OpenSound(string id) { }

    [Unbuilt] public void Restart() { }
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

    /// <summary>Changes something about the music, and has it saved.</summary>
    [Unbuilt] public void MusicSet(Action change) { }

    /// <summary>Builds the page with the music board anew.</summary>
    [Unbuilt] public void MusicRebuild() { }
}
