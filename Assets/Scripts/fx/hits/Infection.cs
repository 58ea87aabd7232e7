namespace Tarnwel;

/// <summary>Only creatures may show the creatures' violet.</summary>
public static class Infection
{
    /// <summary>Counts as a creature, for showing effects.</summary>
    public static readonly object Showcase = new();

    [Unbuilt] public static bool Allow(object owner, string effect) => true;
}
