namespace Tarnwel;

/// <summary>Switches that the configuration file remembers; off in the released game whatever it says.</summary>
public static partial class Cheats
{
    /// <summary>The developers' bar stays on the screen.</summary>
    [Unbuilt] public static bool Pinned { get => false; set { } }
    [Unbuilt] public static bool ShowBoost { get => false; set { } }
    [Unbuilt] public static bool InfiniteBoost { get => false; set { } }

    /// <summary>On the garden stand, plinths pay for themselves.</summary>
    [Unbuilt] public static bool AutoPay { get => false; set { } }

    /// <summary>A double press fills at once what the beam is aimed at.</summary>
    [Unbuilt] public static bool FastPay { get => false; set { } }

    /// <summary>The mouse can drag the walker.</summary>
    [Unbuilt] public static bool FastMove { get => false; set { } }
}
