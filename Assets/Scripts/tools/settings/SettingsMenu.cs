namespace Tarnwel;

/// <summary>The developers' window on every value of the game, and the home of the widgets that all tools share.</summary>
public sealed partial class SettingsMenu : Component;
