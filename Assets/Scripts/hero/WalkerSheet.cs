namespace Tarnwel;

/// <summary>
/// What a kind of walker is drawn from, and where its parts are: in pixels from its foot, with x along its facing.
/// </summary>
public sealed partial class WalkerSheet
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

    public int Walk;

    /// <summary>The ground that one cycle covers.</summary>
    public float Stride;
    public int Idle;
    public float IdleFps;

    /// <summary>The walk can come to rest at every frame of this many.</summary>
    public int StopEvery;
    public float StopFps;

    /// <summary>How many frames each of the stops has.</summary>
    public int[] StopReal;

    public Vector2 Visor, Jet, Halo, PilotHead;
    public Vector2 HoloPoint;
    public float MastFoot;
    public float HullX, HullBottom, HullH, HullW;
}
