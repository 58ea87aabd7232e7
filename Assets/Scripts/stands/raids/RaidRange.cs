namespace Tarnwel;

/// <summary>The test stand for night raids.</summary>
public sealed partial class RaidRange : Component
{
    /// <summary>The stand is open and plays as if for two players.</summary>
    [Unbuilt] public static bool Pair => false;
}
