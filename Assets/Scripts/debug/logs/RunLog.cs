namespace Tarnwel;

/// <summary>The log of a run, and of the party that is played in it.</summary>
public static partial class RunLog
{
    /// <summary>From now on writes into the party's own journal.</summary>
    [Unbuilt] public static void Bind(string id, string what) { }

    /// <summary>The party moves to another slot, and its journal with it.</summary>
    [Unbuilt] public static void Relocate(string id, string to) { }
}
