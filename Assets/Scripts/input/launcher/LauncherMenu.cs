namespace Tarnwel;

/// <summary>The developers' panel from which the game restarts with other launch keys.</summary>
public sealed partial class LauncherMenu : Component;
