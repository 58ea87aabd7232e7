namespace Tarnwel;

/// <summary>How a sound's pitch climbs when it repeats quickly.</summary>
[Serializable]
public sealed class PitchWalkCfg
{
    public string id;
    public bool on;

    /// <summary>Semitones for each repeat.</summary>
    public float step = 0.5f;

    /// <summary>+1 climbs, -1 sinks.</summary>
    public int dir = 1;

    /// <summary>Takes any pitch within <see cref="randStep"/> semitones instead of climbing.</summary>
    public bool rand;
    public float randStep = 3;

    /// <summary>After this many seconds of silence the walk starts again.</summary>
    public float gap = 10;
}
