namespace Tarnwel;

/// <summary>
/// The colossus's geometry and the frames of its gait; its sheets are painted by these numbers. Lengths are pixels. x counts from
/// the machine's middle in the direction that it faces, y from the ground up, unless a comment says otherwise. Legs 0 and 1 are the
/// near ones, hind and fore; 2 and 3 the far ones.
/// </summary>
public static partial class ColossusData
{
    public const string Prefix = "colossus";
    public const int Legs = 4;

    /// <summary>Height of the whole machine in pixels, and the lower left corner of its body.</summary>
    public const int Height = 329, BodyLeft = -185, BodyBottom = 148;

    /// <summary>Place of each leg's hip.</summary>
    public static readonly int[] HipX = [-100, 80, -60, 124];

    /// <summary>Whether each leg is on the side of the viewer.</summary>
    public static readonly bool[] Near = [true, true, false, false];

    /// <summary>Frames of a walk cycle, and pixels covered in it.</summary>
    public const int Walk = 128, Stride = 256;

    /// <summary>Number of sheets into which the cycle is cut, and frames of each.</summary>
    public const int WalkParts = 8, WalkPart = 16;

    /// <summary>Column of the hip in the sheets of near and of far legs.</summary>
    public const int WalkHipNear = 130, WalkHipFar = 130;

    /// <summary>Frames by which each leg is ahead in the cycle.</summary>
    public static readonly int[] Shift = [0, 32, 64, 96];

    /// <summary>Height of the body in each frame of a step, compared with standing: 0 or less.</summary>
    static readonly int[] stepDip =
        [-3, -3, -4, -4, -4, -4, -4, -4, -4, -3, -3, -3, -3, -2, -2, -2, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 0, -1, -2, -2, -3];

    /// <summary>Height of the body in each frame of the walk: 0 or less.</summary>
    public static readonly int[] WalkDip = [.. stepDip, .. stepDip, .. stepDip, .. stepDip];

    /// <summary>Frames of the walk in which a foot lands, and the leg to which it belongs.</summary>
    public static readonly int[] WalkLand = [0, 32, 64, 96], WalkLandLeg = [0, 3, 2, 1];

    /// <summary>
    /// Frames in which a foot lifts off, and the leg to which it belongs. When the colossus walks backwards, it lands in them.
    /// </summary>
    public static readonly int[] WalkLift = [15, 47, 79, 111], WalkLiftLeg = [2, 1, 0, 3];

    /// <summary>
    /// Stopping: from every StopEvery-th frame of the walk, StopLen frames lead to standing. Number BackStop of these strips,
    /// played backward, is the start of the backward walk.
    /// </summary>
    public const int StopEvery = 32, StopLen = 30, StopFps = 30, BackStop = 2;

    /// <summary>Height of the body in each frame of a stop.</summary>
    static readonly int[] settleDip =
        [-3, -3, -3, -3, -3, -3, -3, -3, -2, -2, -2, -2, -4, -6, -4, -1, -1, -1, -1, -1, -1, -1, 0, 0, 0, 0, -1, -4, -3, 0];

    /// <summary>
    /// For each of the four ways to stop: heights of the body, each leg's hip column, frames in which a foot lands with their
    /// legs (Land), and frames in which one lands when the stop is played backward (Rise).
    /// </summary>
    public static readonly int[][]
        StopDip     = [settleDip,         settleDip,          settleDip,          settleDip],
        StopHip     = [[69, 68, 102, 83], [68, 100, 83, 36],  [101, 83, 37, 37],  [83, 68, 37, 100]],
        StopLand    = [[12, 12, 26, 26],  [12, 12, 26, 26],   [12, 12, 26],       [12, 12, 26]],
        StopLandLeg = [[0, 3, 1, 2],      [1, 2, 0, 3],       [1, 2, 0],          [0, 3, 1]],
        StopRise    = [[13, 13, 0],       [13, 13, 0],        [13, 0],            [13, 0]],
        StopRiseLeg = [[2, 1, 0],         [3, 0, 1],          [0, 2],             [1, 3]];

    /// <summary>Frames of setting off, and how many are shown per second.</summary>
    public const int StartLen = 32, StartFps = 40;

    /// <summary>Pixels covered while the colossus sets off.</summary>
    public const int StartD = 32;

    /// <summary>Frame of the walk with which the colossus goes on after setting off.</summary>
    public const int StartAt = 64;

    /// <summary>
    /// Setting off. StartLegs: pixels that the colossus has walked as its legs are painted. ColossusRig's travel really moves it,
    /// and the legs are shifted by the difference. StartDip: height of the body in each frame. The rest is as for a stop.
    /// </summary>
    public static readonly int[]
        StartLegs = [0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 15, 17, 19, 21, 24, 26, 29],
        StartDip = [.. Enumerable.Range(0, StartLen).Select(f => f < 9 ? 0 : f < 16 ? -1 : f < 24 ? -2 : -3)],
        StartHip = [97, 83, 42, 39], StartLand = [15], StartLandLeg = [3];

    /// <summary>Middle of the lift whose deck takes the riders up into the hull.</summary>
    public const int LiftX = -8;

    /// <summary>Height of the hull's underside, and of the raised deck's top.</summary>
    public const int Belly = 148, Recess = 156;

    /// <summary>The deck's thickness, and half its width.</summary>
    public const int Slab = 8, Half = 40;

    /// <summary>Place of the first rider on the deck, also counted from the machine's middle.</summary>
    public const int WalkerX = -14;

    /// <summary>Lower left corners of the lift's shaft, and of the picture with its two warning lamps.</summary>
    public const int ShaftLeft = -49, ShaftBottom = 148, BeaconLeft = -59, BeaconBottom = 149;

    /// <summary>Left edge, top and number of frames of the cable.</summary>
    public const int CoilLeft = -27, CoilTop = 157, CoilFrames = 149;

    /// <summary>Lower left corners of the deck and of its ramps; the bottoms count from the deck's top.</summary>
    public const int DeckLeft = -48, DeckBottom = -8, LipsLeft = -65, LipsBottom = -12;

    /// <summary>Frames of the ramps.</summary>
    public const int LipFrames = 20;

    /// <summary>How far the ramps are up in their first and in their last frame: 0 slopes down by 30°, 1 is upright.</summary>
    public const float LipFrom = -0.08f, LipTo = 1;

    /// <summary>Places of the two posts on which the lift hangs.</summary>
    public static readonly int[] Posts = [-38, 22];

    /// <summary>Lower left corner of a post's picture, counted from the post's place and its lower end.</summary>
    public const int PostLeft = -8, PostBottom = -1;

    /// <summary>
    /// Number of a post's pieces, which slide out of each other, the length of each, and how much of it stays inside the one
    /// above.
    /// </summary>
    public const int Stages = 5, Seg = 44, Lap = 4;

    /// <summary>Height at which the posts hang.</summary>
    public const int Anchor = 204;

    /// <summary>Lower left corner of the ring that fills while the riders hold a key.</summary>
    public const int RingLeft = 18, RingBottom = 161;

    /// <summary>
    /// RingSteps: number of frames in which the ring fills, the first of its sheet. RingBare: the frame of the empty ring without
    /// the little colossus in its middle. RingColossus: the frame of that colossus alone.
    /// </summary>
    public const int RingSteps = 49, RingBare = 50, RingColossus = 51;

    /// <summary>Place of the sign for waiting players: pixels from the left and from the upper edge of the ring's picture.</summary>
    public const int GlyphX = 5, GlyphY = 6;

    /// <summary>Frames and lower left corner of the shutter over the ring.</summary>
    public const int ShutterFrames = 16, ShutterLeft = 15, ShutterBottom = 158;

    /// <summary>Frames of the gun, number of sheets into which they are cut, and frames of each but the last.</summary>
    public const int GunFrames = 111, GunParts = 6, GunPart = 21;

    /// <summary>Frame of the shot. The gun charges up to it.</summary>
    public const int GunShot = 76;

    /// <summary>Lower left corner of the gun.</summary>
    public const int GunLeft = -72, GunBottom = 214;

    /// <summary>Place of the gun's mouth.</summary>
    public const int MuzzleX = 308, MuzzleY = 268;

    /// <summary>Seconds that each frame after the shot lasts.</summary>
    public const float GunFrame = 0.08f;

    /// <summary>Opacity of the bolt in the first frames of the shot.</summary>
    public static readonly float[] Bolt = [1, 1, 0.6f, 0.3f];

    /// <summary>Places of the four gauges of the boost, each of which is one pixel wide.</summary>
    public static readonly int[] BatX = [-100, -88, -76, -64];

    /// <summary>Bottom and height of the gauges.</summary>
    public const int BatBottom = 220, BatH = 14;

    /// <summary>The middle one of the three jets at the stern, and the distance to the others.</summary>
    public const int NozzleX = -173, NozzleY = 189, NozzleGap = 24;

    /// <summary>Radius of a jet's nozzle.</summary>
    public const float NozzleR = 11.2f;
}
