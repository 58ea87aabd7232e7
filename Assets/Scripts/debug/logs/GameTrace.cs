namespace Tarnwel;

/// <summary>The log of what happens in a party, for finding faults afterwards.</summary>
public static partial class GameTrace
{
    [Lasting("ключ запуска"), Unbuilt]
    public static bool Muted;
}
