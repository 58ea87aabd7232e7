namespace Tarnwel;

/// <summary>Decides which hologram teaches the player what now.</summary>
public sealed partial class SecretHints : Component
{
    /// <summary>Where holograms and emotes of a seat begin; false for an empty walker.</summary>
    /// <param name="band">The sorting order there.</param>
    [Unbuilt]
    public static bool Anchor(Protagonist walker, int seat, out Vector2 point, out int band)
    {
        (point, band) = (default, 0);
        return false;
    }

    /// <summary>Puts a hologram over a walker that is only shown.</summary>
    [Unbuilt] public static void Show(Protagonist figure, HintHolo.Kind kind) { }
}
