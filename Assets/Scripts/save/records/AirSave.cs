namespace Tarnwel;

/// <summary>The oxygen that the tree has set free.</summary>
[Serializable]
public sealed class AirSave
{
    public bool freed;
    public float level, from;
    [AnySize] public float run;
    public bool forced, forcedOn;
}
