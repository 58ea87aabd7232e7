namespace Tarnwel;

/// <summary>A short curtain of northern lights that a pet releases over creatures to hold them.</summary>
public sealed partial class AuroraCloud : Component
{
    [Unbuilt] public bool Gone => false;

    /// <summary>How far it has faded after holding.</summary>
    [Unbuilt] public float FadeK => 0;

    /// <param name="from">Where the pet releases it.</param>
    /// <param name="x">Where it goes.</param>
    [Unbuilt] public static AuroraCloud Spawn(World w, Vector2 from, float x, float width, float life, float baseY) => null;

    /// <summary>The creature stands under such a cloud and can't move.</summary>
    [Unbuilt] public static bool Holds(Enemy e) => false;
}
