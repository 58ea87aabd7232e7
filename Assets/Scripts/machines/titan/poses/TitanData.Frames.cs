namespace Tarnwel;

// Written by "dotnet run --project tools/art -- tables".
public static partial class TitanData
{
    /// <summary>
    /// Pixels that the titan has walked as its legs are painted, by frame of setting off. TitanRig's travel really moves it.
    /// </summary>
    public static readonly float[] StartLegs =
    [
        0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 11, 12, 14,
    ];

    /// <summary>Pixels by which the whole titan is moved ahead, for each frame of a stomp; below 0: back.</summary>
    public static readonly float[] StompBody =
    [
        0, 0, -1, -2, -4, -5, -6, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -6, -6, -5, -5, -5, -4, -4, -3,
        -2, -2, -2, -1, -1, 0, 0, 0, 0, 0, 0,
    ];

    /// <summary>Pixels by which the gun is ahead of its place at rest, for each frame.</summary>
    public static readonly float[] IdleGunX =
    [
        0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
    ];

    /// <summary>Pixels by which the gun is above its place at rest, for each frame.</summary>
    public static readonly float[] IdleGunY =
    [
        0, 0, 0, 0, 0, 0, 0, 0, 0, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 0,
    ];

    /// <summary>Pixels by which the gun is ahead of its place at rest, for each frame.</summary>
    public static readonly float[] StartGunX =
    [
        0, 0, 0, 0, -1, -1, -1, -1, -2, -2, -3, -3, -4, -4, -4, -5, -5, -6, -6, -6, -6, -7, -7, -7,
    ];

    /// <summary>Pixels by which the gun is above its place at rest, for each frame.</summary>
    public static readonly float[] StartGunY =
    [
        0, 0, 0, 0, 0, 0, -1, -1, -1, -1, -2, -2, -2, -2, -2, -3, -3, -3, -3, -4, -4, -4, -4, -4,
    ];

    /// <summary>Pixels by which the gun is ahead of its place at rest, for each frame.</summary>
    public static readonly float[] WalkGunX =
    [
        -13, -13, -13, -13, -13, -13, -12, -12, -12, -12, -12, -11, -11, -11, -11, -10, -10, -10, -9, -9, -9, -9, -8, -8,
        -8, -8, -8, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -7, -8, -8, -8, -8, -8, -9, -9, -9, -9, -10, -10, -10, -11, -11,
        -11, -11, -12, -12, -12, -12, -12, -13, -13, -13, -13, -13,
    ];

    /// <summary>Pixels by which the gun is above its place at rest, for each frame.</summary>
    public static readonly float[] WalkGunY =
    [
        -4, -5, -6, -7, -7, -7, -8, -8, -8, -8, -8, -8, -8, -7, -7, -7, -6, -6, -6, -5, -5, -5, -4, -4, -4, -4, -3, -3, -3,
        -3, -3, -3, -4, -5, -6, -7, -7, -7, -8, -8, -8, -8, -8, -8, -8, -7, -7, -7, -6, -6, -6, -5, -5, -5, -4, -4, -4, -4,
        -3, -3, -3, -3, -3, -3,
    ];

    /// <summary>Pixels by which the gun is ahead of its place at rest, for each frame.</summary>
    public static readonly float[] StompGunX =
    [
        0, 0, 0, 0, 0, 0, 0, -1, -1, -1, -1, -1, -1, -1, -1, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0,
        0, 0, 0, 0, 0, 0,
    ];

    /// <summary>Pixels by which the gun is above its place at rest, for each frame.</summary>
    public static readonly float[] StompGunY =
    [
        0, 0, 0, 0, 0, 1, 1, 1, 3, 3, 3, 3, 4, 4, 4, 4, 4, 3, 3, 1, 1, -1, -6, -10, -13, -13, -12, -12, -10, -9, -8, -6, -5,
        -4, -3, -1, -1, 0, 0, 0,
    ];

    /// <summary>
    /// Pixels by which the gun is ahead of its place at rest, by stop point of the walk and frame of the stop.
    /// </summary>
    public static readonly float[][] StopGunX =
    [
        [
            -13, -13, -13, -13, -12, -12, -11, -11, -10, -10, -9, -8, -8, -7, -6, -5, -5, -4, -3, -3, -2, -2, -1, -1, 0, 0,
            0, 0,
        ],
        [
            -10, -10, -10, -10, -9, -9, -9, -8, -8, -7, -7, -6, -6, -5, -5, -4, -4, -3, -3, -2, -2, -1, -1, -1, 0, 0, 0, 0,
        ],
        [
            -7, -7, -7, -7, -7, -6, -6, -6, -6, -5, -5, -4, -4, -4, -3, -3, -3, -2, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0,
        ],
        [
            -10, -10, -10, -10, -9, -9, -9, -8, -8, -7, -7, -6, -6, -5, -5, -4, -4, -3, -3, -2, -2, -1, -1, -1, 0, 0, 0, 0,
        ],
    ];

    /// <summary>Pixels by which the gun is above its place at rest, by stop point of the walk and frame of the stop.</summary>
    public static readonly float[][] StopGunY =
    [
        [
            -4, -4, -4, -4, -4, -4, -3, -3, -3, -3, -3, -3, -2, -2, -2, -2, -1, -1, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0,
        ],
        [
            -6, -6, -6, -6, -6, -5, -5, -5, -5, -4, -4, -4, -3, -3, -3, -3, -2, -2, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0,
        ],
        [
            -4, -4, -4, -4, -4, -4, -3, -3, -3, -3, -3, -3, -2, -2, -2, -2, -1, -1, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0,
        ],
        [
            -6, -6, -6, -6, -6, -5, -5, -5, -5, -4, -4, -4, -3, -3, -3, -3, -2, -2, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0,
        ],
    ];

    /// <summary>Frames in which the feet land in a stop, by stop point of the walk.</summary>
    public static readonly int[][] StopLand =
    [
        [
            11, 24,
        ],
        [
            11, 24,
        ],
        [
            11, 24,
        ],
        [
            11, 24,
        ],
    ];
}
