namespace Tarnwel;

/// <summary>How near a body's picture comes to the walls of a secret room.</summary>
public static partial class SecretWalls;
