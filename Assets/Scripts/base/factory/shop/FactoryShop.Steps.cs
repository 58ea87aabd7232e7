namespace Tarnwel;

// Steps from part to part. A step that is asked for while the parts still move waits for them, and makes them hurry.
public partial class FactoryShop
{
    /// <summary>Seconds of a slide to the next part.</summary>
    const float SLIDE = 0.42f;

    /// <summary>Greatest value of <see cref="rush"/>.</summary>
    const float RUSH_MAX = 2;

    /// <summary>Seconds that each row has slid, at least SLIDE for one at rest; and the change of its index, −1 or 1.</summary>
    readonly float[] slideT = [1, 1, 1];
    readonly int[] slideDir = new int[ROWS];

    /// <summary>How many times faster than usual the parts move.</summary>
    float rush = 1;

    /// <summary>The step that waits: its row, −1 for none, and its direction as in Step.</summary>
    int queueRow = -1, queueDir;

    /// <summary>Whether all parts stand still: no row slides, and no part is still rising.</summary>
    public bool Settled => !Busy;

    bool Busy
    {
        get
        {
            for (int row = 0; row < ROWS; row++)
                if (Sliding(row) || RiseAt(row) < 1) return true;
            return false;
        }
    }

    bool Sliding(int row) => slideT[row] < SLIDE;

    protected override bool CanStep(int row, int dir)
    {
        if (row is < 0 or >= ROWS || Wraps) return true;
        int to = RowIndex(row) - dir;
        return to >= 0 && to < RowTotal(row);
    }

    /// <summary>
    /// Steps a row. dir: the side to which its parts slide. −1 (left) brings the part with the next higher index to the middle.
    /// </summary>
    public override void Step(int row, int dir)
    {
        if (row is < 0 or >= ROWS || !CanStep(row, dir)) return;
        if (!Busy)
        {
            Launch(row, -dir);
            return;
        }
        (queueRow, queueDir) = (row, dir);
        rush = Math.Min(2 * rush, RUSH_MAX);
    }

    /// <summary>
    /// Begins a slide to the next part. move: 1 for the part with the next higher index, −1 for the one before.
    /// </summary>
    void Launch(int row, int move)
    {
        if (IsLocal) Sfx.Ui("factory_swipe");
        (slideT[row], slideDir[row]) = (0, move);
        if (row == ROW_BODY) bodyIndex = Pick(bodyIndex + move, SelectedHead.Bodies.Count);
        else if (row == ROW_CHASSIS) chassisIndex = Pick(chassisIndex + move, SelectedHead.Chassis.Count);
        else
        {
            (riseT, riseAll) = (0, false);
            headIndex = Pick(headIndex + move, RobotParts.Heads.Count);
            PickParts(bodyIndex, chassisIndex);
        }
        Rebuild(row);
        Refresh();
    }

    /// <summary>Stops all sliding, pulling and waiting steps, so that the next visit begins at rest.</summary>
    void Rest()
    {
        Array.Fill(slideT, SLIDE);
        (rush, queueRow) = (1, -1);
        (dragRow, dragOff, dragHeld) = (-1, 0, false);
    }

    /// <summary>Moves the slides on, and begins the waiting step once all have ended. dt: seconds, times "rush".</summary>
    void TickSlides(float dt)
    {
        for (int row = 0; row < ROWS; row++)
            if (Sliding(row)) slideT[row] = Math.Min(slideT[row] + dt, SLIDE);
        if (Busy) return;
        if (queueRow < 0) rush = 1;
        else TakeWaitingStep();
    }

    protected override void TakeWaitingStep()
    {
        int row = queueRow;
        queueRow = -1;
        if (row >= 0 && CanStep(row, queueDir)) Launch(row, -queueDir);
    }
}
