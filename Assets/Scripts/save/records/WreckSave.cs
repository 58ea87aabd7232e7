namespace Tarnwel;

/// <summary>A broken robot that waits for energy.</summary>
[Serializable]
public sealed class WreckSave
{
    public float x;

    /// <summary>A <see cref="Robot.Role"/>.</summary>
    public int job;

    public float repaired;

    /// <summary>The one that a party without robots can count on.</summary>
    public bool guard;

    /// <summary>Who lies there.</summary>
    public RobotSave robot;
}
