namespace Tarnwel;

/// <summary>Lights that run along paths and invite the player to come.</summary>
public static partial class InviteLights;
