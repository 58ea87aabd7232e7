namespace Tarnwel;

// Shapes of the boss's body and of the hole in the rock from which it looks. X is pixels into the rock, Y pixels above the
// ground. The art tool paints the lair by them, too.
public static partial class RiftArt
{
    /// <summary>Width and height in pixels of the rock's sheets.</summary>
    public const int BW = 600, BH = 470;

    /// <summary>Column of the rock's sheets, counted into the rock, on which the boss's object stands: there X is 0.</summary>
    public const int PAD = 40;

    /// <summary>The outline of the opening in the rock.</summary>
    public static readonly Vector2[] MAW =
    [
        new(98, 0), new(103, 26), new(97, 58), new(106, 92), new(114, 124), new(127, 154), new(144, 180), new(162, 200),
        new(180, 210), new(194, 202), new(205, 180), new(213, 150), new(219, 118), new(225, 84), new(232, 48), new(236, 18),
        new(241, 0),
    ];

    /// <summary>Middle and radii of the eye.</summary>
    public static readonly Vector2 EYE_AT = new(168, 134), EYE_R = new(22, 17);

    /// <summary>Root of the arm.</summary>
    public static readonly Vector2 ROOT_AT = new(190, 52);

    /// <summary>The point around which the sack breathes.</summary>
    public static readonly Vector2 SACK_C = new(168, 92);

    /// <summary>The soft lumps that add up to the sack: middle (D pixels into the rock, Up above the ground) and radii.</summary>
    public static readonly (float D, float Up, float Rx, float Ry)[] BLOBS =
    [
        (168, 112, 46, 34), (132, 82, 30, 38), (206, 86, 30, 40), (168, 52, 46, 34), (126, 30, 28, 32), (212, 30, 26, 34),
        (146, 150, 26, 22), (192, 154, 26, 22), (160, 172, 16, 12), (182, 176, 14, 10), (120, 124, 18, 24),
        (218, 126, 16, 26), (184, 46, 30, 24), (176, 56, 26, 16),
    ];
}
