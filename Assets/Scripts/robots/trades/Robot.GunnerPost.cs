namespace Tarnwel;

// Where a gunner waits: at the wall in an alarm, else in a row behind it, and now and then on a walk.
public partial class Robot
{
    /// <summary>Pixels between two gunners in the row.</summary>
    const float POST_STEP = 14;

    /// <summary>Share of its own offset (postOff) by which a gunner stands beside its place in the row.</summary>
    const float POST_JITTER = 0.25f;

    /// <summary>Pixels by which a gunner shifts its feet now and then.</summary>
    const float POST_MILL = 6;

    /// <summary>Pixels that a gunner's reach must go beyond the wall.</summary>
    const float POST_REACH = 40;

    /// <summary>Minimum pixels from a gunner in the row to the middle of the outermost wall.</summary>
    const float WALL_GAP = 34;

    /// <summary>
    /// Sorts the gunners of a row, the lowest first: the robot's number in the order of making, or a random one after a walk. In
    /// an alarm it spreads them out behind the wall.
    /// </summary>
    public float LineKey { get; private set; }

    /// <summary>True while the gunner walks about behind the lines.</summary>
    public bool Strolling { get; private set; }

    /// <summary>Maximum pixels behind a wall at which the gunner may stand.</summary>
    public float WallReach => Math.Max(0, Reach - POST_REACH);

    /// <summary>musterT: seconds of alarm left. idleT: seconds until the gunner shifts its feet.</summary>
    float musterT, idleT;

    /// <summary>Pixels by which the gunner stands aside since it last shifted its feet.</summary>
    float postDrift;

    /// <summary>Index of the place that the gunner keeps in its row, −1 for none yet, and the side of that row.</summary>
    int postRank = -1, postRankSide;

    /// <summary>Seconds until the gunner moves to its new place in the row; NaN while it has the right one.</summary>
    float rankWait = float.NaN;

    /// <summary>True once the gunner has reached the end of its walk.</summary>
    bool strollThere;

    /// <summary>Pixels from the row's first place to the walk's end; seconds left there, and until the gunner turns round.</summary>
    float strollDepth, strollLook, strollTurn;

    /// <summary>
    /// Renews or counts down the gunner's alarm; returns whether it lasts. It ends a while after the threat is gone, for each
    /// gunner at his own time, so that they leave the wall one by one.
    /// </summary>
    bool KeepAlarm(float dt, World w)
    {
        if (HoldFire || !w.WallThreat(Side)) musterT = Math.Max(0, musterT - dt);
        // 1 to 1.5 times the set seconds, depending on the gunner's own offset.
        else musterT = Math.Max(dt, Cfg.musterCalm * ((postOff + POST_SPREAD) * 0.5f / (2 * POST_SPREAD) + 1));
        return musterT > 0;
    }

    /// <summary>Goes to the gunner's place at the wall in an alarm, otherwise to its place in the row.</summary>
    /// <param name="muster">World x of the place at the wall; NaN without an alarm.</param>
    /// <param name="atBase">Whether the row stands by the headquarters, as no wall is left on this side.</param>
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
        // The last gunner of a long row must still reach beyond the wall.
        back = Math.Min(back, Math.Max(0, Reach - World.BEHIND_WALL - POST_REACH - POST_MILL)) * Side;
        // By the headquarters the row runs outwards from its first place, behind a wall it runs inwards.
        float goal = w.GunnerPost(Side) + (atBase ? back : postDrift - back), wall = w.OuterWallX(Side);
        if (wall > 0) goal = Side < 0 ? Math.Max(goal, WALL_GAP - wall) : Math.Min(goal, wall - WALL_GAP);
        if (MoveTo(goal, dt) && atBase) facing = Side;
    }

    /// <summary>
    /// Returns the index of the gunner's place in the row. When somebody leaves or joins, the others move one after another.
    /// </summary>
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

    /// <summary>Sends the gunner for a walk towards the base, where it looks around; does nothing in an alarm.</summary>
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

    /// <summary>Ends the walk; the gunner gets a random place in the row.</summary>
    void EndStroll()
    {
        Strolling = false;
        LineKey = Dice.Range(0f, lineCount + 1f);
        postRank = -1;
    }
}
