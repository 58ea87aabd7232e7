namespace Tarnwel;

// What a machine's owner can set after dressing the rig.
public sealed partial class Rig
{
    /// <summary>Whether the rig runs on real time, and so also while the game is paused.</summary>
    public bool Unscaled { get; set; }

    /// <summary>Pixels by which the whole rig is shifted.</summary>
    public Vector2 Raise;

    /// <summary>The Y of <see cref="Raise"/> with which the rig stands on the ground; with more it is in the air.</summary>
    public float GroundRaise;

    /// <summary>Pixels of walking between two bobs of the body; 0 to bob by frames.</summary>
    public float BobEvery;

    /// <summary>Pixels of ground that one walk cycle covers.</summary>
    public float StridePx;

    /// <summary>The most pixels by which body and head float up more than a hovering chassis.</summary>
    public float HoverLift = 1;

    /// <summary>Whether the chassis never folds, moves at rest or floats up and down.</summary>
    public bool StillChassis;

    /// <summary>Pixels by which parts slide onto the rig. Nothing reads it: the factory's screen slides them by itself.</summary>
    public float SlideDist;

    /// <summary>Whether the visor changes without fading.</summary>
    public bool InstantVisor;

    /// <summary>
    /// View layer of the shimmering air under a hovering chassis, which then also shows high in the air; −1 for the usual one.
    /// </summary>
    public int HazeLayer = -1;

    /// <summary>
    /// Pixels from the middle at which a hovering chassis raises dust, −1 for the usual ones; and pixels by which dust and
    /// shimmering air are shifted ahead.
    /// </summary>
    public float DustAt = -1, DustShift;

    /// <summary>Height of the shimmering air in pixels, 0 for no such air; and half its width, −1 for the usual one.</summary>
    public float HazeRise = 6, HazeHalf = -1;

    /// <summary>Factor on the opacity of the flame below.</summary>
    public float FlameAlpha = 1;

    /// <summary>
    /// Pixels by which parts are shifted sideways. LookShift: the head, for each pose of looking around. TurnAxis, BodyTurnShift:
    /// the chassis and the body, for each frame of a turn.
    /// </summary>
    public float[] LookShift, TurnAxis, BodyTurnShift;

    /// <summary>−1 for both kinds of idle episode, 0 to stretch only, 1 to look around only.</summary>
    public int EpisodeKind = -1;

    /// <summary>Whether the machine is to stretch now; null to leave that to chance.</summary>
    public bool? Stretches;

    /// <summary>Seconds for which the machine has time to look around. It doesn't begin if that takes longer.</summary>
    public float LookTime = float.PositiveInfinity;

    /// <summary>
    /// Seconds between idle episodes. Below 0 the first comes at a random time, and the others as often as the settings say.
    /// </summary>
    public float RestPause = -1;

    /// <summary>How far a body has put its own arm away, from 0 to 1: a planter digs and sows with longer ones.</summary>
    public float Stow;

    /// <summary>
    /// Number of the pose or frame to hold, of the head, of the chassis' turn and of the body's turn; −1 for none.
    /// </summary>
    public int ForceLook = -1, ForceTurn = -1, ForceBodyTurn = -1;

    /// <summary>Side to face without turning, −1 or 1; 0 for none.</summary>
    public int ForceSide;
}
