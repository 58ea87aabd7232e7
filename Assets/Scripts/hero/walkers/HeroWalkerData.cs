namespace Tarnwel;

/// <summary>
/// How the sheets of the walker on legs are laid out: in pixels from its foot, looking right. <see cref="WalkerSheet"/> explains
/// the values.
/// </summary>
public static partial class HeroWalkerData
{
    public const string Prefix = "hero_walker";

    public const int Walk = 72;
    public const float Stride = 72;
    public const int Idle = 32;
    public const float IdleFps = 12;

    public const int StopEvery = 6;
    public const float StopFps = 40;

    public const int StartFrom = 17, StartTo = 36, StartLen = 19;

    public const float HipY = 35;

    /// <summary>Pilot and PilotPoses aren't used: the game places the pilot by WalkerSheet.PilotHead.</summary>
    public static readonly Vector2 Visor = new(20, 42), Jet = new(17, 44), Pilot = new(2, 52);
    public const int PilotPoses = 3;

    /// <summary>The hull: its middle, its lower edge, and its size.</summary>
    public const float HullX = 7, HullBottom = 30, HullH = 28, HullW = 52;

    public static readonly Vector2 FarLeg = new(12.5f, 20), Hatch = new(9, 41);
    public const int HatchFrames = 8;

    /// <summary>Pixels from the walker's place forward to the ball of the near and of the far boot as it lands.</summary>
    public const float LandNear = 15, LandFar = 22;
}
