namespace Tarnwel;

/// <summary>Mounds of earth beside the first landing, which hold the hero for a while.</summary>
public sealed partial class IntroMounds : Component;
