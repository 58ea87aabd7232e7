namespace Tarnwel;

// How a machine turns round, through frames drawn for it. Only the turn to the left is drawn; the other is mirrored. A machine
// without such frames flips at once.
public sealed partial class Rig
{
    const string SMOOTH_KEY = "robot_smooth_turn";

    /// <summary>Minimum seconds of a turn, whatever the settings say.</summary>
    const float SHORTEST_TURN = 0.05f;

    /// <summary>The stored choice of smooth turns: 1 for on, 0 for off, −1 until it is read.</summary>
    [Lasting(Because.SETTING)]
    static int smoothTurn = -1;

    /// <summary>Side that the machine faced in the last frame, and the one from which it turns: −1 left, 1 right.</summary>
    int lastFace = 1, turnFrom = 1;

    /// <summary>Time at which the turn began.</summary>
    float turnAt = NEVER;

    /// <summary>False until the machine has faced any side with its present parts.</summary>
    bool turnSeen;

    /// <summary>True in a turn to the right, whose drawings are mirrored.</summary>
    bool turnMirror;

    /// <summary>True while drawings of the turning body are shown.</summary>
    bool bodyTurning;

    /// <summary>Pixels by which the drawing of the turn is shifted sideways.</summary>
    float chassisTurnX, bodyTurnX;

    /// <summary>How far the drawn body looks to the right: 1 or −1 at rest, and 0 in the middle of a turn.</summary>
    public float BodySide { get; private set; } = 1;

    /// <summary>The chassis' drawing in the turn that goes on; null without one.</summary>
    Sprite turnFrame;

    /// <summary>Whether machines turn round in frames instead of at once.</summary>
    public static bool SmoothTurn
    {
        get => (smoothTurn < 0 ? smoothTurn = Prefs.Int(SMOOTH_KEY, 1) : smoothTurn) == 1;
        set
        {
            smoothTurn = value ? 1 : 0;
            Prefs.Set(SMOOTH_KEY, smoothTurn);
            Prefs.Save();
        }
    }

    /// <summary>Number of steps in a whole turn; 0 for a machine without frames for it.</summary>
    public int TurnLen => Math.Max(chassisTurn?.Length ?? 0, bodyTurn?.Length ?? 0);

    /// <summary>Returns the frame of the chassis' sheet for a step of the turn; −1 without a turn or a sheet.</summary>
    public int ChassisTurnFrame(int step) => step < 0 || chassisTurn == null ? -1 : TurnIndex(step, chassisTurn.Length);

    /// <summary>Finds the frame for a step of the turn. A shorter sheet is looked up in the middle of each step.</summary>
    int TurnIndex(int step, int frames) => Math.Clamp(frames * (2 * step + 1) / (2 * Math.Max(TurnLen, 1)), 0, frames - 1);

    void ForgetTurn()
    {
        turnAt = NEVER;
        turnSeen = false;
    }

    /// <summary>
    /// Chooses the side to which the picture faces. Returns the step of the turn; −1 when the machine isn't turning.
    /// </summary>
    int TurnStep(float now)
    {
        int face = Maths.Side(Facing);
        VisFacing = face;
        turnMirror = false;
        if (ForceSide != 0)
        {
            VisFacing = ForceSide;
            return StayTurned(face);
        }
        if (ForceBodyTurn >= 0 && ForceBodyTurn < (bodyTurn?.Length ?? 0)) return HoldTurn(ForceBodyTurn, bodyTurn.Length);
        if (ForceTurn >= 0 && ForceTurn < (chassisTurn?.Length ?? 0)) return HoldTurn(ForceTurn, chassisTurn.Length);
        if (TurnLen == 0 || !SmoothTurn) return StayTurned(face);

        float turnTime = Math.Max(UnitFit.TurnFrameTime() * TurnLen, SHORTEST_TURN);
        if (turnSeen && face != lastFace) BeginTurn(now, turnTime);
        lastFace = face;
        turnSeen = true;
        if (turnAt == NEVER) return -1;

        float progress = (now - turnAt) / turnTime;
        if (progress >= 1)
        {
            turnAt = NEVER;
            return -1;
        }
        int step = Math.Clamp((int)(progress * TurnLen), 0, TurnLen - 1);
        turnMirror = turnFrom < 0;
        VisFacing = step < TurnLen / 2 ? turnFrom : face;
        return step;
    }

    /// <summary>Ends any turn; the next one starts from this side. Returns −1, as TurnStep does without a turn.</summary>
    int StayTurned(int face)
    {
        lastFace = face;
        turnSeen = true;
        turnAt = NEVER;
        return -1;
    }

    /// <summary>Holds the turn at a frame of a sheet that has "frames" of them; returns the step that shows this frame.</summary>
    int HoldTurn(int frame, int frames)
    {
        int step = Math.Min(TurnLen - 1, (2 * frame + 1) * TurnLen / (2 * frames));
        VisFacing = step < TurnLen / 2 ? 1 : -1;
        return step;
    }

    /// <summary>Begins a turn. A machine that turns back halfway goes on from where it is.</summary>
    void BeginTurn(float now, float turnTime)
    {
        float done = Maths.Clamp01((now - turnAt) / turnTime);
        turnFrom = lastFace;
        turnAt = now - turnTime * (1 - done);
    }

    void ApplyTurn(int step)
    {
        bodyTurning = step >= 0 && bodyTurn != null;
        turnFrame = null;
        chassisTurnX = bodyTurnX = 0;
        BodySide = Maths.Side(VisFacing);
        if (step < 0) return;
        if (chassisTurn != null)
        {
            int i = TurnIndex(step, chassisTurn.Length);
            turnFrame = chassisTurn[i];
            chassisTurnX = TurnShift(TurnAxis, i);
        }
        if (!bodyTurning) return;
        int k = TurnIndex(step, bodyTurn.Length);
        bodyFrame = bodyTurn[k];
        bodyTurnX = TurnShift(BodyTurnShift, k);
        BodySide = (turnMirror ? -1 : 1) * (1 - 2 * (k + 1f) / (bodyTurn.Length + 1));
        headFrame = null;
    }

    float TurnShift(float[] shifts, int i)
    {
        float shift = shifts != null && i < shifts.Length ? shifts[i] : 0;
        return turnMirror ? -shift : shift;
    }

    void Flip()
    {
        bool left = VisFacing < 0;
        chassis.FlipX = turnFrame != null ? turnMirror : left;
        if (turnFrame != null) chassis.Sprite = turnFrame;
        body.FlipX = bodyTurning ? turnMirror : left;
        head.FlipX = left;
    }
}
