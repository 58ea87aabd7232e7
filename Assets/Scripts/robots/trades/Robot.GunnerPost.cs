namespace Tarnwel;

// Where a gunner waits: at the wall in an alarm, else in a row behind it, and now and then on a walk.
public partial class Robot
{
    const float POST_STEP = 14, POST_JITTER = 0.25f, POST_MILL = 6, POST_REACH = 40;

    /// <summary>The row ends this far within reach of what is outside, and no gunner stands nearer to the wall.</summary>
    const float ROW_END = 38, WALL_GAP = 34;

    /// <summary>Its place in the row of gunners goes by this.</summary>
    public float LineKey { get; private set; }

    /// <summary>It walks about behind the lines.</summary>
    public bool Strolling { get; private set; }

    /// <summary>How far behind a wall it may stand.</summary>
    public float WallReach => Math.Max(0, Reach - POST_REACH);

    /// <summary>Seconds of alarm left, and until it shifts its feet in the row.</summary>
    float musterT, idleT;
    float postDrift;

    /// <summary>Its place in the row and the side that this is on; it takes its time to move up.</summary>
    int postRank = -1, postRankSide;
    float rankWait = float.NaN;

    bool strollThere;
    float strollDepth, strollLook, strollTurn;

    /// <summary>The alarm outlasts its cause, and not for all alike, so that they leave the wall one by one.</summary>
    bool Alarmed(float dt, World w)
    {
        if (HoldFire || !w.WallThreat(Side)) musterT = Math.Max(0, musterT - dt);
        else musterT = Math.Max(dt, Cfg.musterCalm * ((postOff + POST_SPREAD) * 0.5f / (2 * POST_SPREAD) + 1));
        return musterT > 0;
    }

    void StandInRow(float dt, World w, float muster, bool atBase)
    {
        burstLeft = 0;
        if (HoldGround) return;
        if (!float.IsNaN(muster))
        {
            if (MoveTo(muster, dt)) facing = Side;
            return;
        }
        idleT -= dt;
        if (idleT <= 0)
        {
            idleT = Dice.Range(2.5f, 6f);
            postDrift = Dice.Range(-POST_MILL, POST_MILL);
        }
        float back = QueueRank(w, dt) * POST_STEP + postOff * POST_JITTER;
        back = Math.Min(back, Math.Max(0, Reach - ROW_END - POST_REACH - POST_MILL)) * Side;
        float goal = w.GunnerPost(Side) + (atBase ? back : postDrift - back), wall = w.OuterWallX(Side);
        if (wall > 0) goal = Side < 0 ? Math.Max(goal, WALL_GAP - wall) : Math.Min(goal, wall - WALL_GAP);
        if (MoveTo(goal, dt) && atBase) facing = Side;
    }

    /// <summary>When somebody leaves, the others move up one after another.</summary>
    int QueueRank(World w, float dt)
    {
        int rank = w.GunnerRank(this);
        if (postRank >= 0 && postRankSide == Side && rank != postRank)
        {
            if (float.IsNaN(rankWait)) rankWait = Dice.Range(Cfg.lineShiftMin, Math.Max(Cfg.lineShiftMin, Cfg.lineShiftMax));
            rankWait -= dt;
            if (rankWait > 0) return postRank;
        }
        (postRank, postRankSide, rankWait) = (rank, Side, float.NaN);
        return rank;
    }

    /// <summary>Goes for a walk inside and looks around there.</summary>
    public void BeginStroll()
    {
        if (musterT > 0) return;
        (Strolling, strollThere) = (true, false);
        strollDepth = Dice.Range(100f, 150f);
        strollLook = Dice.Range(3f, 5.5f);
        strollTurn = Dice.Range(0.5f, 1.2f);
    }

    void Stroll(float dt, World w)
    {
        if (!strollThere)
        {
            strollThere = MoveTo(w.GunnerPost(Side) - strollDepth * Side, dt);
            return;
        }
        strollLook -= dt;
        strollTurn -= dt;
        if (strollTurn <= 0)
        {
            facing = -facing;
            strollTurn = Dice.Range(0.7f, 1.6f);
        }
        if (strollLook <= 0) EndStroll();
    }

    /// <summary>Falls in again, at any place in the row.</summary>
    void EndStroll()
    {
        Strolling = false;
        LineKey = Dice.Range(0f, lineCount + 1f);
        postRank = -1;
    }
}
