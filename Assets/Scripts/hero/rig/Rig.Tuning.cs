namespace Tarnwel;

// What owners set after dressing the rig.
public sealed partial class Rig
{
    /// <summary>Runs on real time.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Lifts the whole rig.</summary>
    public Vector2 Raise;

    /// <summary>A toss that passes.</summary>
    public Vector2 Hop;

    /// <summary>The lift at which the rig stands on the ground.</summary>
    public float GroundRaise;

    /// <summary>Pixels between two bobs; 0 to bob by frames.</summary>
    public float BobEvery;

    /// <summary>The ground that one walk cycle covers.</summary>
    public float StridePx;
    public float HoverLift = 1;

    /// <summary>The chassis never folds or sways.</summary>
    public bool StillChassis;

    /// <summary>How far a part slides when the rig is assembled before the player's eyes.</summary>
    public float SlideDist;

    /// <summary>The visor changes without fading.</summary>
    public bool InstantVisor;

    // Dust and shimmering air under a hovering chassis; −1 for the usual ones.
    public int HazeLayer = -1;
    public float DustAt = -1, DustShift;
    public float HazeRise = 6, HazeHalf = -1;
    public float FlameAlpha = 1;

    /// <summary>Sideways shifts, one for each pose or frame of a turn.</summary>
    public float[] LookShift, TurnAxis, BodyTurnShift;

    /// <summary>−1 for both kinds of idle episode, 0 to rest only, 1 to look around only.</summary>
    public int EpisodeKind = -1;

    /// <summary>Seconds between idle episodes; below 0 they are drawn.</summary>
    public float RestPause = -1;

    /// <summary>How far the body is stowed away, from 0 to 1.</summary>
    public float Stow;

    /// <summary>Holds a pose of the head, or a frame of a turn; −1 for none.</summary>
    public int ForceLook = -1, ForceTurn = -1, ForceBodyTurn = -1;

    /// <summary>Faces this side without turning; 0 for none.</summary>
    public int ForceSide;
}
