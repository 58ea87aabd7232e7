namespace Tarnwel;

/// <summary>The oxygen that the tree sets free.</summary>
[Serializable]
public sealed class AirSave
{
    /// <summary>True once the oxygen is free. From then on the air of the whole biome can be breathed.</summary>
    public bool freed;

    /// <summary>
    /// level: how blue the sky is where the blue front has passed, 0 to 1. from: world x at which that front and the thaw began.
    /// </summary>
    public float level, from;

    /// <summary>Seconds played in this biome since the oxygen was set free.</summary>
    [AnySize] public float run;

    /// <summary>forced: a cheat decides whether the air is good. forcedOn: what it has decided.</summary>
    public bool forced, forcedOn;
}
