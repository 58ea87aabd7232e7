namespace Tarnwel;

/// <summary>How a sound's pitch changes from one repeat to the next.</summary>
[Serializable]
public sealed class PitchWalkCfg
{
    public string id;
    public bool on;

    /// <summary>Semitones by which each repeat differs from the last.</summary>
    public float step = 0.5f;

    /// <summary>Direction of the pitch: 1 climbs, −1 sinks.</summary>
    public int dir = 1;

    /// <summary>
    /// Whether each repeat takes a random pitch within <see cref="randStep"/> semitones instead of the next step.
    /// </summary>
    public bool rand;
    public float randStep = 3;

    /// <summary>Seconds of silence after which the walk starts again.</summary>
    public float gap = 10;
}
