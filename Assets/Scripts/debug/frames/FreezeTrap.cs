namespace Tarnwel;

/// <summary>Reports frames that took too long, and what held them up.</summary>
public sealed partial class FreezeTrap : Component
{
    /// <summary>Notes what took at least a millisecond since SpotStart, for the report.</summary>
    [Unbuilt] public static long SpotStart() => 0;
    [Unbuilt] public static void Spot(string what, long from) { }

    /// <summary>Time that is known to be spent, so that it isn't reported as a freeze.</summary>
    [Unbuilt] public static void Own(string what, double ms) { }

    /// <summary>A sheet was loaded in the middle of the game.</summary>
    [Unbuilt] public static void Loaded(string sheet) { }
}
