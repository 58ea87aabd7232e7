namespace Tarnwel;

/// <summary>How far a sound's pitch has walked.</summary>
public sealed partial class PitchWalkState
{
    public int n;
    public float last = -100;
    public float lastRand;

    /// <summary>Semitones for a repeat at this time.</summary>
    [Unbuilt] public float Next(PitchWalkCfg c, float now) => 0;
    [Unbuilt] public float NextRandom(float range) => 0;

    /// <summary>After how many sounds the walk starts again.</summary>
    [Unbuilt] public static int CycleLength(PitchWalkCfg c) => 0;
    [Unbuilt] public static float Ratio(float semis) => 1;
}
