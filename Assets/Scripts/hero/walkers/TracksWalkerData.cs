namespace Tarnwel;

/// <summary>
/// How the sheets of the walker on tracks are laid out: in pixels from its foot, looking right. <see cref="WalkerSheet"/>
/// explains the values.
/// </summary>
public static class TracksWalkerData
{
    public const string Prefix = "tracks_walker";

    public const int Walk = 8;
    public const float Stride = 24;
    public const int Idle = 16;
    public const float IdleFps = 8;

    public const int StopEvery = 1;
    public const float StopFps = 30;

    public const int StartFrom = 0, StartTo = 4, StartLen = 12;

    public const float HipY = 14;

    /// <summary>X at which the tracks throw up dirt.</summary>
    public const float TrackBack = -17;

    /// <summary>Where the pilot sits in the cabin.</summary>
    public static readonly Vector2 Seat = new(5.5f, 30);

    /// <summary>
    /// The pilot's way out: his height standing on the seat, where he lands, and how far his jump arches above a straight line.
    /// </summary>
    public const float StandY = 35, LandX = 45, JumpH = 28;

    public static readonly int[]
        WalkDy = [0, 0, 1, 1, 0, 0, 1, 1],
        IdleDy = [0, 0, 0, 0, 1, 1, 0, 0, 0, 0, 0, 0, 1, 1, 0, 0];

    public static readonly int[] StopReal = [.. Enumerable.Repeat(10, Walk)];
    public static readonly int[][] StopDy = [.. Enumerable.Repeat<int[]>([0, -1, -1, -1, 0, 0, 1, 0, 0, 0], Walk)];

    /// <summary>The first start begins at the top of the engine's shiver, the other two at its rest.</summary>
    public static readonly int[][] StartDy =
    [
        [1, 0, -1, -1, 0, 1, 1, 0, 0, 0, 1, 1],
        [0, 0, -1, -1, 0, 1, 1, 0, 0, 0, 1, 1],
        [0, 0, -1, -1, 0, 1, 1, 0, 0, 0, 1, 1],
    ];

    /// <summary>Tracks have no joints: here these are places on the rear wheels, which stay where they are.</summary>
    public static readonly sbyte[] JointsWalk = Joints(Walk), JointsIdle = Joints(Idle);
    public static readonly sbyte[][]
        JointsStop = [.. Enumerable.Repeat(Joints(10), Walk)],
        JointsStart = [.. Enumerable.Repeat(Joints(StartLen), 3)];

    static sbyte[] Joints(int frames) =>
        [.. Enumerable.Repeat<sbyte[]>([-14, 22, -17, 5, -11, 23, -14, 6], frames).SelectMany(f => f)];
}
