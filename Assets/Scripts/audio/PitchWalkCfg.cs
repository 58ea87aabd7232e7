namespace Tarnwel;

/// <summary>How a sound's pitch changes from one repeat to the next.</summary>
[Serializable]
public sealed class PitchWalkCfg
{
    /// <summary>Id of the sound.</summary>
    public string id;

    /// <summary>Whether the pitch changes at all.</summary>
    public bool on;

    /// <summary>
    /// Semitones by which each repeat differs from the last. Past an octave, the pitch starts again from the sound's own.
    /// </summary>
    public float step = 0.5f;

    /// <summary>Direction of the pitch: 1 climbs, −1 sinks.</summary>
    public int dir = 1;

    /// <summary>
    /// Whether each repeat is shifted at random instead, by up to <see cref="randStep"/> semitones up or down.
    /// </summary>
    public bool rand;
    public float randStep = 3;

    /// <summary>Seconds of silence after which the walk starts again.</summary>
    public float gap = 10;
}
