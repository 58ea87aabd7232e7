namespace Tarnwel;

/// <summary>
/// The colossus's geometry and the frames of its gait; its sheets are painted by these numbers. Lengths are pixels, x counts
/// the way that it faces. Legs 0 and 1 are the near ones, hind and fore; 2 and 3 the far ones.
/// </summary>
public static partial class ColossusData
{
    public const string Prefix = "colossus";
    public const int Legs = 4, Height = 329, BodyLeft = -185, BodyBottom = 148;

    public static readonly int[] HipX = [-100, 80, -60, 124];
    public static readonly bool[] Near = [true, true, false, false];

    /// <summary>
    /// Frames of a walk cycle, the way covered in it, the sheets that it is cut into, and the hip's column in them.
    /// </summary>
    public const int Walk = 128, Stride = 256, WalkParts = 8, WalkPart = 16, WalkHipNear = 130, WalkHipFar = 130;

    /// <summary>Frames by which each leg is ahead in the cycle.</summary>
    public static readonly int[] Shift = [0, 32, 64, 96];

    static readonly int[] stepDip =
        [-3, -3, -4, -4, -4, -4, -4, -4, -4, -3, -3, -3, -3, -2, -2, -2, -2, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 0, -1, -2, -2, -3];

    /// <summary>How far the body has sunk in each frame.</summary>
    public static readonly int[] WalkDip = [.. stepDip, .. stepDip, .. stepDip, .. stepDip];

    /// <summary>The frames in which a foot lands and whose it is: walking forward, and walking backward.</summary>
    public static readonly int[] WalkLand = [0, 32, 64, 96], WalkLandLeg = [0, 3, 2, 1], WalkLift = [15, 47, 79, 111],
        WalkLiftLeg = [2, 1, 0, 3];

    /// <summary>
    /// Stopping: from every StopEvery-th frame of the walk, StopLen frames lead to standing. Number BackStop of these strips,
    /// played backward, is the start of the backward walk.
    /// </summary>
    public const int StopEvery = 32, StopLen = 30, StopFps = 30, BackStop = 2;

    static readonly int[] settleDip =
        [-3, -3, -3, -3, -3, -3, -3, -3, -2, -2, -2, -2, -4, -6, -4, -1, -1, -1, -1, -1, -1, -1, 0, 0, 0, 0, -1, -4, -3, 0];

    /// <summary>
    /// By lane: the dips, each leg's hip column, the landings with their legs, and the landings when played backward.
    /// </summary>
    public static readonly int[][]
        StopDip     = [settleDip,         settleDip,          settleDip,          settleDip],
        StopHip     = [[69, 68, 102, 83], [68, 100, 83, 36],  [101, 83, 37, 37],  [83, 68, 37, 100]],
        StopLand    = [[12, 12, 26, 26],  [12, 12, 26, 26],   [12, 12, 26],       [12, 12, 26]],
        StopLandLeg = [[0, 3, 1, 2],      [1, 2, 0, 3],       [1, 2, 0],          [0, 3, 1]],
        StopRise    = [[13, 13, 0],       [13, 13, 0],        [13, 0],            [13, 0]],
        StopRiseLeg = [[2, 1, 0],         [3, 0, 1],          [0, 2],             [1, 3]];

    /// <summary>Setting off covers this way, and ends in this frame of the walk.</summary>
    public const int StartLen = 32, StartFps = 40, StartD = 32, StartAt = 64;

    /// <summary>StartLegs is the part of the way that is already drawn into the legs.</summary>
    public static readonly int[]
        StartLegs = [0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 12, 14, 15, 17, 19, 21, 24, 26, 29],
        StartDip = [.. Enumerable.Range(0, StartLen).Select(f => f < 9 ? 0 : f < 16 ? -1 : f < 24 ? -2 : -3)],
        StartHip = [97, 83, 42, 39], StartLand = [15], StartLandLeg = [3];

    /// <summary>
    /// The lift: its axis, the hull's underside, the raised deck's top, its thickness and half width, the first rider's spot.
    /// </summary>
    public const int LiftX = -8, Belly = 148, Recess = 156, Slab = 8, Half = 40, WalkerX = -14;
    public const int ShaftLeft = -49, ShaftBottom = 148, BeaconLeft = -59, BeaconBottom = 149;
    public const int CoilLeft = -27, CoilTop = 157, CoilFrames = 149;

    /// <summary>The bottoms of the deck and its lips count from the deck's top.</summary>
    public const int DeckLeft = -48, DeckBottom = -8, LipsLeft = -65, LipsBottom = -12, LipFrames = 20;
    public const float LipFrom = -0.08f, LipTo = 1;

    /// <summary>
    /// The lift's two posts hang from the anchor and have Stages stages; each is Seg pixels long, and stays Lap pixels inside the
    /// one above.
    /// </summary>
    public static readonly int[] Posts = [-38, 22];
    public const int PostLeft = -8, PostBottom = -1, Stages = 5, Anchor = 204, Seg = 44, Lap = 4;

    /// <summary>
    /// The ring's sheet has its steps of filling, a dark frame, the bare ring, and the sign from its middle alone.
    /// </summary>
    public const int RingLeft = 18, RingBottom = 161, RingSteps = 49, RingBare = 50, RingTank = 51, GlyphX = 5, GlyphY = 6;
    public const int ShutterFrames = 16, ShutterLeft = 15, ShutterBottom = 158;

    /// <summary>The gun charges up to the frame of the shot; from there each frame lasts GunFrame seconds.</summary>
    public const int GunFrames = 111, GunPart = 21, GunParts = 6, GunShot = 76, GunLeft = -72, GunBottom = 214;
    public const int MuzzleX = 308, MuzzleY = 268;
    public const float GunFrame = 0.08f;

    /// <summary>How strong the bolt is in the first frames of the shot.</summary>
    public static readonly float[] Bolt = [1, 1, 0.6f, 0.3f];

    /// <summary>The four gauges of the boost, and the three nozzles at the stern.</summary>
    public static readonly int[] BatX = [-100, -88, -76, -64];
    public const int BatBottom = 220, BatH = 14, NozzleX = -173, NozzleY = 189, NozzleGap = 24;
    public const float NozzleR = 11.2f;
}
