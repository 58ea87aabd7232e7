namespace Tarnwel;

/// <summary>The oxygen that the tree has set free.</summary>
[Serializable]
public sealed class AirSave
{
    public bool freed;

    /// <summary>
    /// level: how blue the sky is where good air has arrived, 0 to 1. from: x from which that air spreads to both sides.
    /// </summary>
    public float level, from;

    /// <summary>Seconds for which the good air has been spreading.</summary>
    [AnySize] public float run;

    /// <summary>forced: a cheat decides whether the air is good. forcedOn: what it has decided.</summary>
    public bool forced, forcedOn;
}
