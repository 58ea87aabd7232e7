namespace Tarnwel;

/// <summary>
/// The points of damage in each of the titan's drawings for the boarding scenes, not in each frame of a scene: five on the far
/// leg, three on the torso, five on the near leg.
/// </summary>
public static class TitanBoardAnchorsData
{
    public const int Points = 13;

    /// <summary>
    /// Places of the points, one drawing after the other: pixels ahead of the titan's middle, and above the ground.
    /// </summary>
    public static readonly float[] X = Held(TitanKneelData.X), Y = Held(TitanKneelData.Y);

    /// <summary>Repeats the last pose of the kneeling titan for the other drawings, in which the points don't move.</summary>
    static float[] Held(float[] kneeling) =>
    [
        .. Enumerable.Range(0, BoardingData.TitanFrames * Points)
            .Select(i => kneeling[i < kneeling.Length ? i : kneeling.Length - Points + i % Points]),
    ];
}
