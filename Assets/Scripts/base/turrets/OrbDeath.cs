namespace Tarnwel;

/// <summary>The end of a turret's eye: agony, a burst, and embers that fall to the floor.</summary>
public sealed partial class OrbDeath : Component
{
    /// <summary>What the last one looked like in numbers, for the test yard.</summary>
    [Party, Unbuilt] public static string LastReport { get; private set; }

    [Unbuilt] public static OrbDeath Spawn(Vector2 mid, float floor, int order, string sound) => null;
}
