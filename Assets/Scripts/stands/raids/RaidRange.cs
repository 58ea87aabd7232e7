namespace Tarnwel;

/// <summary>The test stand for night raids.</summary>
public sealed partial class RaidRange : Component
{
    /// <summary>The stand has the whole world for itself.</summary>
    [Lasting("ключ запуска")] public static bool On;

    /// <summary>The stand is open and plays as if for two players.</summary>
    [Unbuilt] public static bool Pair => false;
}
