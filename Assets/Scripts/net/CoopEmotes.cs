namespace Tarnwel;

/// <summary>Emotes that the two players send each other from a fan above the walker.</summary>
public sealed partial class CoopEmotes : Component
{
    [Unbuilt] public static void Step(World w) { }
}
