namespace Tarnwel;

public sealed partial class Boom
{
    /// <summary>Scatters what is left of a body.</summary>
    [Unbuilt] public static void Spawn(Vector2 at, Kind kind, Component body, bool tiny = false) { }
}
