namespace Tarnwel;

/// <summary>The explosion of a rocket.</summary>
public sealed partial class RocketBlast : Component
{
    /// <param name="extras">With dust, sparks and smoke.</param>
    [Unbuilt] public static void Play(Vector2 at, bool onCreature, bool ground, float size = 1, bool extras = true) { }
}
