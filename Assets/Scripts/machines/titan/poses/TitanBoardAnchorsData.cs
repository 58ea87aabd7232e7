namespace Tarnwel;

/// <summary>
/// The points of damage in the frames of the boarding scene: five on the far leg, three on the torso, five on the near leg.
/// </summary>
public static class TitanBoardAnchorsData
{
    public const int Points = 13;

    /// <summary>Pixels ahead of the titan's axis, and above the ground.</summary>
    public static readonly float[] X = Held(TitanKneelData.X), Y = Held(TitanKneelData.Y);

    /// <summary>Once it kneels, none of the points moves.</summary>
    static float[] Held(float[] kneeling) =>
    [
        .. Enumerable.Range(0, BoardingData.TitanFrames * Points)
            .Select(i => kneeling[i < kneeling.Length ? i : kneeling.Length - Points + i % Points]),
    ];
}
