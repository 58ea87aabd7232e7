namespace Tarnwel;

/// <summary>Edits change the live configuration at once; its file follows.</summary>
public sealed partial class SettingsMenu
{
    /// <summary>What a new configuration holds, to tell which values were changed.</summary>
    readonly GameConfig defaults = new();

    /// <summary>Some edits aren't in the file yet.</summary>
    bool dirty;

    /// <summary>The configuration as it was when it was first asked for.</summary>
    [Unbuilt] public static GameConfig Launched => null;

    [Unbuilt] void Save() { }

    /// <summary>A value was changed by something other than its row.</summary>
    [Unbuilt] public void ConfigTouched() { }

    [Unbuilt] public void SaveNow() { }
}
