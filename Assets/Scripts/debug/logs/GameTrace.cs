namespace Tarnwel;

/// <summary>The log of what happens in a party, for finding faults afterwards.</summary>
public static partial class GameTrace
{
    /// <summary>The developer switched it off; a configuration that is loaded later in the run obeys.</summary>
    [Lasting(Because.TOOL)] public static bool Muted;

    [Unbuilt] public static bool On => false;

    /// <summary>Something happened to a thing of this kind, both in Russian.</summary>
    [Unbuilt] public static void Ev(string kind, string text) { }
}
