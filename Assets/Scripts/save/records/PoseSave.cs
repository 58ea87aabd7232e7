namespace Tarnwel;

/// <summary>What a robot's picture is in the middle of. It goes on after a load, and play doesn't depend on it.</summary>
[Serializable]
public sealed class PoseSave
{
    /// <summary>Seconds since the robot began to stretch, or to look around; 0 if it does neither.</summary>
    [Within(0, 60)] public float stretch, look;

    /// <summary>Share of its way that the chassis has folded; 0 if it isn't folding.</summary>
    [Within(0, 1)] public float fold;

    /// <summary>Seconds since the robot began to turn to the side that it faces; 0 if it doesn't turn.</summary>
    [Within(0, 60)] public float turn;

    /// <summary>Number of the frame that a held tool has got to; 0 at rest.</summary>
    [Within(0, 100)] public int tool;
}
