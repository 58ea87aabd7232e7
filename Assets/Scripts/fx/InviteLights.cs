namespace Tarnwel;

/// <summary>Lights that run along paths on a thing and invite the player to come.</summary>
public static partial class InviteLights
{
    /// <summary>Call it in every frame in which the thing invites; without calls its lights go out.</summary>
    /// <param name="key">Whose lights they are.</param>
    /// <param name="paths">Start and end of each, from the origin.</param>
    [Unbuilt] public static void Draw(object key, Vector2 origin, Vector2[][] paths, bool flip, int order) { }
    [Unbuilt] public static void Quench(object key, float fade) { }
    [Unbuilt] public static void Tick() { }
}
