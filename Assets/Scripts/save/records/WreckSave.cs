namespace Tarnwel;

/// <summary>A broken robot that waits for energy.</summary>
[Serializable]
public sealed class WreckSave
{
    /// <summary>World x of the wreck; for one that is being thrown, where it will come to rest.</summary>
    public float x;

    /// <summary>The broken robot's <see cref="Robot.Role"/>.</summary>
    public int job;

    /// <summary>Grams of repair paid so far.</summary>
    public float repaired;

    /// <summary>True for the miner's wreck that was laid for a base without iron, so that the party can go on.</summary>
    public bool guard;

    /// <summary>The robot that lies there; null if it isn't known.</summary>
    public RobotSave robot;
}
