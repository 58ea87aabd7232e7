namespace Tarnwel;

/// <summary>The marks beyond which a hero can't walk inside a secret room, and the file that holds them.</summary>
public static partial class SecretStops;
