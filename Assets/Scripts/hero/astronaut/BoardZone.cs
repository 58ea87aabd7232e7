namespace Tarnwel;

/// <summary>Where a pilot is near enough to a machine to climb in.</summary>
public static partial class BoardZone
{
    /// <summary>Zones are to be outlined.</summary>
    [Unbuilt] public static bool Shown => false;

    /// <summary>What a picture covers.</summary>
    [Unbuilt] public static Rect? Of(SpriteRenderer picture) => null;

    /// <summary>They overlap sideways.</summary>
    [Unbuilt] public static bool Touch(Rect a, Rect? b) => false;

    /// <summary>From middle to middle.</summary>
    [Unbuilt] public static float Gap(Rect a, Rect b) => 0;
    [Unbuilt] public static void Draw(Rect? zone) { }
}
