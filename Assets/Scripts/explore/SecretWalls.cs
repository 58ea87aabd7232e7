namespace Tarnwel;

/// <summary>How near a body's picture comes to the walls of a secret room.</summary>
public static partial class SecretWalls
{
    /// <summary>Measures a walker's outline during the boot.</summary>
    [Unbuilt] public static void Warm(WalkerKind kind) { }
    [Unbuilt] public static void WarmAstronaut() { }
}
