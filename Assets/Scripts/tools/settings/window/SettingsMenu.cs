namespace Tarnwel;

/// <summary>
/// The developers' window on every value of the game, its pages made from the configuration's own annotations.
/// It is also the home of the widgets that all tools share.
/// </summary>
public sealed partial class SettingsMenu : Component
{
    /// <summary>The backdrop over the whole screen; everything the window shows stands on it.</summary>
    UiObject root;
    UiObject winRect;

    public bool IsOpen { get; private set; }
    public UiObject Window => winRect;
    public static GameConfig Values => GameConfig.I;

    [Unbuilt] public void Init() { }

    [Unbuilt] public void Open() { }

    /// <summary>Closes only the topmost popup while one is open.</summary>
    [Unbuilt] public void Close() { }
    [Unbuilt] public void Toggle() { }
}
