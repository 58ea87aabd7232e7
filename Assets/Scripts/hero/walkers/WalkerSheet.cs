namespace Tarnwel;

/// <summary>
/// What a kind of walker is drawn from, and where its parts are: in pixels from its foot, with x along its facing.
/// </summary>
public sealed class WalkerSheet
{
    /// <summary>Begins the names of its sheets.</summary>
    public string Prefix;

    /// <summary>The empty walker.</summary>
    public string Board;
    public string Ladder;

    /// <summary>Stepping in place.</summary>
    public string Tap, TapLegs;

    /// <summary>Where the empty walker looks on its sheet.</summary>
    public int BoardFace = 1;

    /// <summary>Paths of lights that invite a pilot in.</summary>
    public Vector2[][] Invite;

    /// <summary>Begins the names of the sheets of its wreck.</summary>
    public string Wreck;

    /// <summary>The arm on which the wreck crawls, and how it grows out.</summary>
    public string CrawlArm, CrawlGrow;
    public string HatchStrip;

    /// <summary>The leg that is left standing.</summary>
    public string WreckStand;

    /// <summary>The pieces that fly off: where from, how fast they fly and spin, and how high they lie in the end.</summary>
    public string WreckBits;
    public float[] BitX, BitY, BitFly, BitSpin, BitRest;

    public int Walk;

    /// <summary>The ground that one cycle covers.</summary>
    public float Stride;
    public int Idle;
    public float IdleFps;

    /// <summary>The walk can come to rest at every frame of this many.</summary>
    public int StopEvery;
    public float StopFps;

    /// <summary>A start counts as steps of the walk from the first number, and the walk goes on at the second.</summary>
    public int StartFrom, StartTo, StartLen;

    /// <summary>By how much the body is raised in each frame.</summary>
    public int[] WalkDy, IdleDy;

    /// <summary>How many frames each of the stops has.</summary>
    public int[] StopReal;
    public int[][] StopDy, StartDy;

    /// <summary>The joints that glow when it is hot: four a frame, x and y of each.</summary>
    public sbyte[] JointsWalk, JointsIdle;
    public sbyte[][] JointsStop, JointsStart;

    public float HipY;
    public Vector2 Visor, Jet;

    /// <summary>The jets are before the body, and the legs with them.</summary>
    public bool JetOverBody;
    public Vector2 Halo, PilotHead;

    /// <summary>Where the cone of a hologram begins, just under the roof.</summary>
    public Vector2 HoloPoint;

    /// <summary>The height at which a glider sits on it, clear of the pilot.</summary>
    public float Perch;

    /// <summary>The mast's foot without a backpack.</summary>
    public float MastFoot;
    public float HullX, HullBottom, HullH, HullW;

    /// <summary>Places on the wreck.</summary>
    public Vector2 FarLeg, Hatch, WreckMast;
}
