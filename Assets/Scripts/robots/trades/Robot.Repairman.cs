namespace Tarnwel;

// Repairmen mend walls, buildings and the plinth of the tree with the torch.
public partial class Robot
{
    /// <summary>Index of the spot at a ruined building where the robot works; Decay.SpotX wraps it around.</summary>
    int ruinSpot;

    /// <summary>Seconds of work until the robot goes to the next spot.</summary>
    float ruinSpotT;

    /// <summary>Does the first task that there is. The method of a task returns false if there is nothing to do.</summary>
    void RepairJob(float dt, World w)
    {
        if (JobCall != null && Afraid(w, JobCall.X))
        {
            Retreat(dt, w);
            return;
        }
        if (CallJob(dt) || WallRepair(dt, w) || DomeJob(dt, w) || TitanJob(dt, w) || SweepJob(dt, w) || PlinthJob(dt, w) ||
            OrbFixJob(dt, w) || DigJob(dt, w) || RuinWork(dt, w)) return;
        LoiterWithoutWork(dt, w);
    }

    bool WallRepair(float dt, World w)
    {
        if (JobRepair == null) return false;
        if (JobRepair.Alive() is not { Damaged: true } wall)
        {
            Drop(Claim.WallRepair);
            return false;
        }
        if (Afraid(w, wall.X)) Retreat(dt, w);
        else if (MoveTo(wall.X - wall.Side * WORK_STAND, dt))
        {
            siteStarted = working = true;
            facing = wall.Side;
            if (wall.Repair(dt)) Drop(Claim.WallRepair);
        }
        return true;
    }

    bool PlinthJob(float dt, World w)
    {
        if (jobPlinth == null) return false;
        if (jobPlinth.Alive() is not { NeedsFix: true } plinth)
        {
            Drop(Claim.Plinth);
            return false;
        }
        if (Afraid(w, plinth.X)) Retreat(dt, w);
        else if (MoveTo(plinth.WorkX(plinthSlot), dt))
        {
            siteStarted = working = true;
            FaceTo(plinth.X);
            plinth.Repair(dt);
        }
        return plinth.NeedsFix;
    }

    /// <summary>Repairs a ruined building, going from spot to spot along its front.</summary>
    bool RuinWork(float dt, World w)
    {
        if (JobRuin == null) return false;
        if (JobRuin.Whole)
        {
            Drop(Claim.Ruin);
            return false;
        }
        var ruin = JobRuin;
        if (Afraid(w, ruin.X)) Retreat(dt, w);
        else if (MoveTo(ruin.SpotX(ruinSpot), dt))
        {
            facing = ruin.SpotFacing(ruinSpot);
            siteStarted = working = true;
            ruinSpotT -= dt;
            if (ruinSpotT <= 0)
            {
                ruinSpot++;
                ruinSpotT = Dice.Range(RUIN_SPOT_MIN, RUIN_SPOT_MAX);
            }
            if (ruin.Mend(dt, TorchTip)) Drop(Claim.Ruin);
        }
        return true;
    }
}
