namespace Tarnwel;

/// <summary>
/// How the sheets of the spider are laid out: in pixels from its foot, looking right. <see cref="WalkerSheet"/> explains the
/// values.
/// </summary>
public static partial class SpiderWalkerData
{
    public const string Prefix = "spider_walker";

    public const int Walk = 48;
    public const float Stride = 48;
    public const int Idle = 64;
    public const float IdleFps = 12;

    public const int StopEvery = 6;
    public const float StopFps = 40;

    public const int StartFrom = 36, StartTo = 24, StartLen = 36;

    public const float HipY = 14;

    /// <summary>Frames of the walk in which the outer toes land, the two in front first, and where each does (x).</summary>
    public static readonly int[] LandFrame = [42, 20, 46, 24];
    public static readonly float[] LandX = [44, 38, -14, -18];
}
