namespace Tarnwel;

/// <summary>
/// What a kind of walker is drawn from, and where its parts are: in pixels from its foot, with x along its facing.
/// </summary>
public sealed class WalkerSheet
{
    /// <summary>Beginning of the names of the walker's sheets.</summary>
    public string Prefix;

    /// <summary>Name of the sheet of the empty walker.</summary>
    public string Board;

    /// <summary>Name of the sheet of the ladder; null for a walker without one.</summary>
    public string Ladder;

    /// <summary>Names of the sheets of its steps in place, as it appears in a gate: the whole walker, and its legs alone.</summary>
    public string Tap, TapLegs;

    /// <summary>Pixels by which it stands further ahead after these steps, and by which its hull dips in each of them.</summary>
    public int TapAhead, TapDip;

    /// <summary>Side to which the empty walker looks on its sheet: −1 is left, 1 is right.</summary>
    public int BoardFace = 1;

    /// <summary>Paths of lights that invite a pilot in.</summary>
    public Vector2[][] Invite;

    /// <summary>Beginning of the names of the sheets of the wreck.</summary>
    public string Wreck;

    /// <summary>
    /// Names of the sheets of the arm on which the wreck crawls, and of its growing out; CrawlGrow is null if it only fades in.
    /// </summary>
    public string CrawlArm, CrawlGrow;

    /// <summary>Name of the sheet of the wreck's hatch, which opens; null for none.</summary>
    public string HatchStrip;

    /// <summary>Name of the sheet of the leg that is left standing; null for none.</summary>
    public string WreckStand;

    /// <summary>
    /// Name of the sheet of the pieces that fly off; null if only the far leg does. Then for each piece: where it comes
    /// from, how many pixels it flies (forward above 0), how many degrees it turns on the way, and the height at which its middle
    /// comes to lie.
    /// </summary>
    public string WreckBits;
    public float[] BitX, BitY, BitFly, BitSpin, BitRest;

    /// <summary>Number of frames in the walk cycle.</summary>
    public int Walk;

    /// <summary>Pixels of ground that one walk cycle covers.</summary>
    public float Stride;

    /// <summary>Number of frames at rest.</summary>
    public int Idle;
    public float IdleFps;

    /// <summary>The walker can come to rest in the frames 0, StopEvery, 2 × StopEvery and so on of its walk.</summary>
    public int StopEvery;
    public float StopFps;

    /// <summary>
    /// The start has StartLen frames. They count as frames of the walk from StartFrom on; afterwards the walk goes on at StartTo.
    /// </summary>
    public int StartFrom, StartTo, StartLen;

    /// <summary>Pixels by which the body is raised in each frame; below 0 it is lowered.</summary>
    public int[] WalkDy, IdleDy;

    /// <summary>
    /// Number of frames that are played of each stop, an animation in which the walker comes to rest. Its sheet may hold more.
    /// </summary>
    public int[] StopReal;

    /// <summary>Like WalkDy, for each of the stops and starts.</summary>
    public int[][] StopDy, StartDy;

    /// <summary>Places of the joints that glow when the walker is hot: four a frame, x and y of each.</summary>
    public sbyte[] JointsWalk, JointsIdle;
    public sbyte[][] JointsStop, JointsStart;

    /// <summary>Height of the hips, which glow on a hot walker; on tracks, of the rear wheels.</summary>
    public float HipY;

    /// <summary>
    /// Places of the headlight, close to the painted lamp and not on the pilot's glass, and of the jets' nozzle, whose x
    /// counts backwards.
    /// </summary>
    public Vector2 Visor, Jet;

    /// <summary>Whether the jets are drawn in front of the body, and the legs with them.</summary>
    public bool JetOverBody;

    /// <summary>
    /// Middle of the light around the walker, and the point at which the drawing of the pilot's helmet is put: (0, 0) if that is
    /// drawn in its place on the walker.
    /// </summary>
    public Vector2 Halo, PilotHead;

    /// <summary>Place just under the walker's roof from which the cone rises that carries a hint as a hologram.</summary>
    public Vector2 HoloPoint;

    /// <summary>Height at which a glider, a flying creature that drinks energy, sits on the walker, clear of the pilot.</summary>
    public float Perch;

    /// <summary>Height of the antenna's foot when the walker has no backpack.</summary>
    public float MastFoot;

    /// <summary>The hull: its middle, its lower edge, its height and its width.</summary>
    public float HullX, HullBottom, HullH, HullW;

    /// <summary>Where the far leg flies off when the walker blows up, unless it has WreckBits.</summary>
    public Vector2 FarLeg;

    /// <summary>Place of the hatch out of which the wreck's arm grows.</summary>
    public Vector2 Hatch;

    /// <summary>Foot of the mast on the wreck. Unlike the others it counts from the hull's rear, and down from its top.</summary>
    public Vector2 WreckMast;
}
