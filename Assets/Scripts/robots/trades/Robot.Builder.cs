namespace Tarnwel;

// Builders raise walls and the dome, pull the titan's wreck home, melt the piles that close the training pen, and go to the
// workshop that calls them.
public partial class Robot
{
    /// <summary>Pixels from a wall at which its builders and repairmen stand.</summary>
    internal const float WORK_STAND = 24;

    /// <summary>Seconds that a builder of the dome hammers, and then beams, by turns.</summary>
    const float DOME_HAMMER = 3, DOME_BEAM = 5;

    /// <summary>How far the beam must be open, 0 to 1, for a pile to collapse.</summary>
    const float BEAM_BITES = 0.9f;

    /// <summary>Seconds for which the robot has worked at the dome without a break.</summary>
    float domeT;

    /// <summary>World x from which the robot melts a pile.</summary>
    float blockadeStand;

    /// <summary>True while the robot works on a pile that closes the way.</summary>
    public bool OnBlockade => jobBlockade.Lives() && siteStarted;

    /// <summary>Does the first task that there is. The method of a task returns false if there is nothing to do.</summary>
    void BuilderJob(float dt, World w)
    {
        if (JobCall != null && Threatened(w))
        {
            Retreat(dt, w);
            return;
        }
        if (CallJob(dt) || DomeBuild(dt, w) || HaulJob(dt, w) || BlockadeJob(dt, w)) return;
        if (JobWall == null) LoiterWithoutWork(dt, w);
        else if (!JobWall.Lives() || !JobWall.Pending) Drop(Claim.WallBuild);
        else if (Threatened(w)) Retreat(dt, w);
        else BuildWall(dt);
    }

    void BuildWall(float dt)
    {
        var wall = JobWall;
        // The first builder stands inside the wall and the second outside, unless a pile lies there. Both look at the wall.
        int side = jobSlot == 0 || Blockade.Behind(wall).Lives() ? wall.Side : -wall.Side;
        if (!MoveTo(wall.X - side * WORK_STAND, dt)) return;
        facing = side;
        siteStarted = working = true;
        if (wall.Build(dt)) Drop(Claim.WallBuild);
    }

    /// <summary>
    /// Goes to the place to which a workshop has called the robot; the workshop then takes it in. Returns false without a call.
    /// </summary>
    bool CallJob(float dt)
    {
        if (JobCall == null) return false;
        if (!JobCall.Live)
        {
            Drop(Claim.Call);
            return false;
        }
        if (MoveTo(JobCall.X, dt)) siteStarted = true;
        return true;
    }

    bool DomeBuild(float dt, World w)
    {
        if (domeBuild == null) return false;
        if (domeBuild.Alive() is not { NeedsDome: true } tree)
        {
            Drop(Claim.Dome);
            return false;
        }
        bool rises = false;
        if (Threatened(w)) Retreat(dt, w);
        else if (MoveTo(tree.DomeWorkX(domeBuildSlot), dt))
        {
            FaceTo(tree.X);
            rises = tree.RaiseDome(dt);
        }
        if (!rises)
        {
            domeT = 0;
            return true;
        }
        siteStarted = working = true;
        domeT += dt;
        beaming = domeT % (DOME_HAMMER + DOME_BEAM) >= DOME_HAMMER;
        return true;
    }

    bool BlockadeJob(float dt, World w)
    {
        if (jobBlockade == null) return false;
        var pile = jobBlockade;
        if (!pile.Lives() || pile.Gone || pile.Falling && pile.BeamPoint == null)
        {
            Drop(Claim.Blockade);
            return false;
        }
        // A robot that a creature has carried off walks back first; its beam would reach the pile from anywhere.
        if (Math.Abs(blockadeStand - X) > KNOCKED_AWAY) siteStarted = false;
        if (!siteStarted)
        {
            if (Threatened(w))
            {
                Retreat(dt, w);
                return true;
            }
            if (!MoveTo(blockadeStand, dt)) return true;
        }
        siteStarted = beaming = true;
        FaceTo(pile.Inner);
        if (!pile.Falling && beamOpen >= BEAM_BITES) pile.Fall();
        return true;
    }

    void DropBlockade()
    {
        jobBlockade = null;
        beaming = false;
    }
}
