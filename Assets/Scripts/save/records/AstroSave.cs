namespace Tarnwel;

/// <summary>A pilot on foot and the walker that he left.</summary>
[Serializable]
public sealed class AstroSave
{
    /// <summary>World x of the empty walker; NaN if its pilot sits in a machine, is in orbit or is dead.</summary>
    public float walkerX = float.NaN;

    /// <summary>Side to which the walker looks, −1 or 1.</summary>
    public int walkerFace = -1;

    /// <summary>Where the pilot stands; NaN whenever walkerX is.</summary>
    public float x = float.NaN;

    /// <summary>True if the walker stands in the hangar, a secret room.</summary>
    public bool hangar;

    /// <summary>True if the empty walker comes to its pilot by itself.</summary>
    public bool seek;
}
