namespace Tarnwel;

/// <summary>A broken robot that waits for energy.</summary>
[Serializable]
public sealed class WreckSave
{
    public float x;

    /// <summary>A <see cref="Robot.Role"/>.</summary>
    public int job;

    public float repaired;

    /// <summary>True for the wreck that a party without robots can always repair.</summary>
    public bool guard;

    /// <summary>The robot that lies there.</summary>
    public RobotSave robot;
}
