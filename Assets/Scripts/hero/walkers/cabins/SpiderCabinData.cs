namespace Tarnwel;

/// <summary>
/// How the pilot gets out of the spider and in again, frame by frame. The lid first comes out of the shell, then slides up
/// along it on its arm.
/// </summary>
public static partial class SpiderCabinData
{
    public const float Fps = 40;

    /// <summary>Frames in which the spider taps its feet once. Nothing reads this number.</summary>
    public const int TapFrames = 32;

    /// <summary>Number of the frame from which the pilot is on his own and the lid closes.</summary>
    public const int ExitFree = 237;

    /// <summary>Pixels in front of the spider's middle at which the pilot begins to climb in.</summary>
    public const float Foot = 38;

    /// <summary>Place of the arm that carries the lid: pixels in front of the spider's middle and above the ground.</summary>
    public const float LidArmX = 14, LidArmY = 14;

    /// <summary>
    /// Places where the pilot sits, stands inside, steps on the rim, and lands: pixels in front of the spider's middle and above
    /// the ground.
    /// </summary>
    static readonly Vector2 seat = new(9, 16), inside = new(8, 21), rim = new(15, 20), ground = new(34.04f, 0);

    /// <summary>
    /// Numbers of the pilot's drawings from which he sits, gets up, climbs over the rim, jumps, lands, stands and walks.
    /// </summary>
    const int SITS = 0, UP = 1, OVER = 21, JUMPS = 61, LANDS = 85, STANDS = 100, WALKS = 101;

    // The rows give frames from and to, the pilot's drawings from and to, and his places from and to. From frame "over" until
    // frame "until" he is drawn in front of the lid; a row without "over" draws him behind it. "mirror" turns him to the spider.
    public static readonly SpiderCabinTable
        Exit = new SpiderCabinTable(length: 323)
            .Lid(16, 96, opens: true).Lid(237, 311, opens: false)
            .Pilot(0, 104, SITS, SITS, seat, seat)
            .Pilot(104, 136, UP, OVER, inside, inside)
            .Pilot(136, 181, OVER, JUMPS, inside, rim, over: 136)
            .Pilot(181, 190, JUMPS, JUMPS + 8, rim, rim, over: 0)
            .Pilot(190, 216, JUMPS + 8, LANDS, rim, ground, over: 0, arc: 7)
            .Pilot(216, 223, LANDS, STANDS, ground, ground, over: 0)
            .Walk(223, 237, ground.X, ground.X + 7, mirror: false),
        Board = new SpiderCabinTable(length: 260)
            .Lid(4, 64, opens: true).Lid(160, 244, opens: false)
            .Pilot(0, 38, STANDS, STANDS, new(38.1f, 0), new(38.1f, 0), over: 0, mirror: true)
            .Walk(38, 46, 38.1f, ground.X, mirror: true)
            .Pilot(46, 56, STANDS, LANDS, ground, ground, over: 0, mirror: true)
            .Pilot(56, 80, LANDS - 1, JUMPS + 8, ground, rim, over: 0, mirror: true, arc: 9)
            .Pilot(80, 86, JUMPS + 8, JUMPS, rim, rim, over: 0, mirror: true)
            .Pilot(86, 128, JUMPS - 1, OVER, rim, inside, over: 0, until: 128, mirror: true)
            .Pilot(128, 144, OVER - 1, UP, inside, inside)
            .Pilot(144, 260, SITS, SITS, seat, seat);

    /// <summary>Returns the pilot's drawing in a frame of his walk: there are eight, and each is shown for five frames.</summary>
    internal static int WalkPose(int frame) => WALKS + frame / 5 % 8;
}
