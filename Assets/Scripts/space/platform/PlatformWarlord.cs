namespace Tarnwel;

/// <summary>The warlord on the orbital platform. It may jump after the shuttle.</summary>
[NotSaved("воевода на платформе: его место пишет запись ракеты")]
public sealed partial class PlatformWarlord : Component
{
    public static PlatformWarlord I;

    /// <summary>Comes out of the belt and unfolds.</summary>
    [Unbuilt] public static PlatformWarlord Emerge(World w, OrbitalPlatform platform, float x, int order) => null;

    /// <summary>Stands where a save had it.</summary>
    [Unbuilt] public static PlatformWarlord Restore(World w, OrbitalPlatform platform, float x, int order) => null;

    /// <summary>Dives after the first seat's pod, if one is awaited on the ground.</summary>
    [Unbuilt] public static PlatformWarlord Chase(World w, int order) => null;

    /// <summary>Follows this visitor.</summary>
    [Unbuilt] public void Attach(PlatformVisit v) { }

    /// <summary>Where it stands; false while it falls.</summary>
    [Unbuilt]
    public bool OnDeck(out float deckX)
    {
        deckX = 0;
        return false;
    }
}
