namespace Tarnwel;

/// <summary>
/// The developers' window on every value of the game, its pages made from the configuration's own annotations.
/// It is also the home of the widgets that all tools share.
/// </summary>
public sealed partial class SettingsMenu : Component
{
    [Unbuilt] public void Init() { }

    [Unbuilt] public bool IsOpen { get; private set; }
    [Unbuilt] public void Open() { }

    /// <summary>Closes only the topmost popup while one is open.</summary>
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Toggle() { }

    /// <summary>Opens on the unit designer.</summary>
    [Unbuilt] public void OpenForge() { }

    /// <summary>Opens on this sound in the sound designer.</summary>
    [Unbuilt] public void OpenSound(string id) { }
    [Unbuilt] public void OpenRobotAvatars() { }

    /// <summary>The effect designer's page is shown.</summary>
    [Unbuilt] public bool OnEffects => false;

    /// <summary>The side list shows which pages were changed; the effect designer calls this after its own changes.</summary>
    [Unbuilt] public void MarkEffects() { }
}
