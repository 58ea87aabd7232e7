namespace Tarnwel;

/// <summary>The pause and main menu.</summary>
public sealed partial class ReleaseMenu : Component;
