namespace Tarnwel;

/// <summary>
/// The numbers that tie the titan's sheets to the code. Lengths are pixels. Places are counted from the ground below the titan's
/// middle, and their x the way that it faces.
/// </summary>
public static partial class TitanData
{
    public const string Prefix = "titan";

    /// <summary>Frames of standing, and how many are shown per second.</summary>
    public const int Idle = 32, IdleFps = 16;

    /// <summary>Frames of a walk cycle, and pixels that the titan gets ahead in one cycle.</summary>
    public const int Walk = 64, Stride = 128;

    /// <summary>Frames of the walk from one place where a stop can begin to the next.</summary>
    public const int StopEvery = 16;

    /// <summary>Frames of a stop, and how many are shown per second.</summary>
    public const int StopLen = 28, StopFps = 40;

    /// <summary>Frame with which the walk goes on once the titan has set off.</summary>
    public const int StartAt = 32;

    /// <summary>Frames of setting off, and pixels that the titan gets ahead meanwhile.</summary>
    public const int StartLen = 24, StartD = 16;

    /// <summary>
    /// A stomp: frames in which the leg rises, in which it comes down, and in which the body gets over the blow.
    /// </summary>
    public const int StompLift = 16, StompSlam = 6, StompRec = 18;

    /// <summary>Frames in which the titan folds up, and how many are shown per second.</summary>
    public const int FoldLen = 48, FoldFps = 40;

    /// <summary>The cannon's mouth.</summary>
    public const float MuzzleX = 122, MuzzleY = 105;

    /// <summary>The port through which the cannon throws out cartridge cases.</summary>
    public const float PortX = 46, PortY = 101;

    /// <summary>The tip of the front foot.</summary>
    public const float ToeX = 53;

    /// <summary>Heights of the layers' pivots. Far is the titan's side away from the viewer, Near the one towards him.</summary>
    public const float FarBottom = 81, FarLegBottom = 0, TorsoBottom = 71, NearLegBottom = 0, NearBottom = 79, GunBottom = 82,
        FistBottom = 88;

    /// <summary>
    /// Heights of the pivots in a stomp, and while the titan folds up, of the layers far, far leg, torso, near leg and near.
    /// </summary>
    public static readonly float[] StompBottom = [80, 0, 66, 0, 74], FoldBottom = [77, 0, 76, 0, 76];
}
