namespace Tarnwel;

/// <summary>Clears the ground where parts of a titan come down.</summary>
public sealed partial class WreckGuard : Component;
