namespace Tarnwel;

/// <summary>
/// The measures of the glassworks, in pixels from its middle and the ground. The art tool paints its pictures to them. Each
/// mirror has a cabinet, the box at its foot. A gram paid there is a click: the first wakes all mirrors, later ones turn its own.
/// </summary>
public static class GlassworksKit
{
    /// <summary>
    /// A picture on the far (0) or the middle (1) plane behind the ruin. Off: pixels from the ruin's middle to the picture's,
    /// while the camera looks at the ruin's middle.
    /// </summary>
    public readonly record struct Backdrop(int Plane, int Frame, float Off, bool Flip = false);

    /// <summary>Width of the ruin, and of a backdrop on the far plane and on the middle one.</summary>
    public const int Width = 1500, FarWidth = 240, MidWidth = 160;

    /// <summary>Left end, right end and top of the puzzle's area, which must stay in clear view.</summary>
    public const float KeyLo = -287, KeyHi = -35, KeyTop = 152;

    /// <summary>Half the width of the arch, and its height.</summary>
    public const int ArchW = 31, ArchH = 76;

    /// <summary>Frames of the sheets: a mirror's waking, a gear, the lens that heats up, the melting glass plug in the arch.</summary>
    public const int WakeN = 16, GearN = 8, HeatN = 16, MeltN = 48;

    /// <summary>Number of angles at which the turn sheet shows the arm.</summary>
    public const int TurnN = 37;

    /// <summary>The turn sheet's first angle and the step to the next, in radians from straight up, clockwise.</summary>
    public const float TurnA0 = 0.26f, TurnStep = 0.02f;

    /// <summary>Number of angles at which the box sheet shows the needle.</summary>
    public const int NeedleN = 52;

    /// <summary>
    /// The needle's first angle on the box sheet, the step to the next, and a dead needle's angle, in degrees clockwise from up.
    /// </summary>
    public const float NeedleA0 = -150, NeedleStep = 5, NeedleDroop = -135;

    /// <summary>For each position of a mirror the degrees to which its needle points.</summary>
    public static readonly float[] NeedlePos = [-90, -30, 30, 90];

    /// <summary>Pixels from a mirror's hinge to its face, and height of a cabinet.</summary>
    public const float Arm = 20.16f, BoxTop = 15;

    /// <summary>Number of positions that a mirror has, and index of the position that sends its ray into the lens.</summary>
    public const int Positions = 4, Target = 1;

    /// <summary>For each mirror the position in which it stands at first.</summary>
    public static readonly int[] Start = [2, 0, 2];

    /// <summary>For each cabinet the mirrors that its click turns.</summary>
    public static readonly int[][] Link = [[0], [1], [2]];

    /// <summary>For each cabinet the gear that it drives; −1 for none. None drives one now, so the gears stand still.</summary>
    public static readonly int[] Train = [-1, -1, -1];

    /// <summary>For each mirror its x, and the height of its picture's foot.</summary>
    public static readonly float[] MirrorX = [-250, -202, -154], MirrorLift = [82, 60, 38];

    /// <summary>For each mirror the hinge on which its arm turns: 0.5 pixels right of MirrorX, 28.5 above MirrorLift.</summary>
    public static readonly Vector2[] Hinge = [new(-249.5f, 110.5f), new(-201.5f, 88.5f), new(-153.5f, 66.5f)];

    /// <summary>For each cabinet its left edge, and the foot of its antenna (10.5 more), relative to its mirror's x.</summary>
    public static readonly float[] BoxLeft = [-19, 4, 10], BoxDx = [-8.5f, 14.5f, 20.5f];

    /// <summary>For each cabinet the middle of its dial, relative to its mirror's x: 5.5 pixels right of BoxLeft.</summary>
    public static readonly Vector2[] Dial = [new(-13.5f, 7.5f), new(9.5f, 7.5f), new(15.5f, 7.5f)];

    /// <summary>Places of the gears' pictures.</summary>
    public static readonly Vector2[] Gears = [new(-226, 81), new(-177, 58)];

    /// <summary>The lens's middle, and the places of the pictures of the lens and of the plug.</summary>
    public static readonly Vector2 Lens = new(-69.5f, 95.5f), LensSprite = new(-70, 83), Plug = new(-70, 0);

    /// <summary>
    /// For each mirror and position the angle of its arm, in radians from straight up, clockwise. The ray ends in the sky, in the
    /// lens, and in the last two positions on the ground.
    /// </summary>
    public static readonly float[][] PosAngle =
    [
        [0.652f, 0.753f, 0.855f, 0.956f],
        [0.533f, 0.7f,   0.808f, 0.931f],
        [0.395f, 0.581f, 0.716f, 0.849f],
    ];

    /// <summary>For each mirror and position the direction of its ray, in degrees counter-clockwise from the right.</summary>
    public static readonly float[][] PosDeg =
    [
        [1.491f,  -10.163f, -21.753f, -33.282f],
        [15.113f, -4.065f,  -16.398f, -30.511f],
        [30.82f,  9.518f,   -5.925f,  -21.153f],
    ];

    public static readonly Backdrop[] Pieces =
    [
        new(0, 3, -900), new(0, 2, -660), new(0, 0, -430), new(0, 6, -200), new(0, 4, 40), new(0, 1, 280, Flip: true),
        new(0, 5, 520), new(0, 7, 760), new(0, 3, 980, Flip: true),

        new(1, 2, -830), new(1, 4, -680), new(1, 0, -540), new(1, 5, -400, Flip: true), new(1, 7, -250), new(1, 3, -110),
        new(1, 6, 40, Flip: true), new(1, 1, 180), new(1, 4, 330, Flip: true), new(1, 2, 480, Flip: true), new(1, 0, 620),
        new(1, 5, 760), new(1, 7, 900, Flip: true),
    ];
}
