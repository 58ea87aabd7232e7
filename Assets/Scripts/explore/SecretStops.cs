namespace Tarnwel;

/// <summary>The marks beyond which a hero can't walk inside a secret room, and the file that holds them.</summary>
public static partial class SecretStops
{
    /// <summary>Lets a developer move the marks by hand.</summary>
    [Unbuilt] public static void Tick(World w) { }
}
