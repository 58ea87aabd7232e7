namespace Tarnwel;

/// <summary>The numbers that tie the titan's sheets to the code. Lengths are pixels; x counts the way that it faces.</summary>
public static partial class TitanData
{
    public const string Prefix = "titan";

    public const int Idle = 32, IdleFps = 16;

    /// <summary>Frames of a walk cycle, and the way covered in it.</summary>
    public const int Walk = 64, Stride = 128;

    /// <summary>
    /// Frames of the walk from one place where a stop can begin to the next, frames of a stop, and its frames per second.
    /// </summary>
    public const int StopEvery = 16, StopLen = 28, StopFps = 40;

    /// <summary>Setting off: the frame of the walk in which it ends, its own frames, and the pixels that it covers.</summary>
    public const int StartAt = 32, StartLen = 24, StartD = 16;

    /// <summary>Frames in which the leg rises, comes down, and the body gets over the blow.</summary>
    public const int StompLift = 16, StompSlam = 6, StompRec = 18;

    public const int FoldLen = 48, FoldFps = 40;

    /// <summary>The cannon's mouth and the port that throws out its casings, and the tip of the front foot.</summary>
    public const float MuzzleX = 122, MuzzleY = 105, PortX = 46, PortY = 101, ToeX = 53;

    /// <summary>The heights at which the layers are held.</summary>
    public const float FarBottom = 81, FarLegBottom = 0, TorsoBottom = 71, NearLegBottom = 0, NearBottom = 79, GunBottom = 82,
        FistBottom = 88;

    /// <summary>Lower edges of the five body layers in a stomp, and while the titan folds up.</summary>
    public static readonly float[] StompBottom = [80, 0, 66, 0, 74], FoldBottom = [77, 0, 76, 0, 76];
}
