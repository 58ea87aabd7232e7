namespace Tarnwel;

/// <summary>The belt with folded warlords in the platform's hull.</summary>
[NotSaved("лента воевод: живёт вместе с платформой")]
public sealed partial class WarlordBelt : Component
{
    [Unbuilt] public static void Attach(OrbitalPlatform platform, int order, int warlordOrder) { }

    /// <summary>Puts a saved warlord back onto the deck.</summary>
    [Unbuilt] public static void RestoreNow(OrbitalPlatform platform, float x) { }
}
