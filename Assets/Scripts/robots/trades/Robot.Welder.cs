namespace Tarnwel;

// What repairmen weld, and what they melt away, from afar with the beam of their visor.
public partial class Robot
{
    /// <summary>Pixels from a buried thing, or from an orb, at which the robot welds.</summary>
    const float DIG_STAND = 54;

    /// <summary>Pixels from its place beside an orb within which the robot welds: the orb's turret may roll on.</summary>
    const float ORB_REACH = 16;

    /// <summary>Pixels by which the beam strays where it welds; a negative value stands for the usual sway.</summary>
    const float MEND_WOBBLE = 1.5f, PLAIN_SWAY = -1;

    /// <summary>Pixels past the titan's middle at which a repairman changes to the other side.</summary>
    const float TITAN_SIDE_FLIP = 8;

    /// <summary>Sides of the dome and of the titan on which the robot works, −1 or 1.</summary>
    int domeSide, titanSide;

    /// <summary>Index of the heap of shards from the tree's broken dome that the robot melts; −1 for none.</summary>
    int sweepSlot = -1;

    /// <summary>Random part of the place beside the titan, −1 to 1.</summary>
    float titanJitter;

    /// <summary>True once the robot has begun to melt shards.</summary>
    bool sweepBegun;

    bool DomeJob(float dt, World w)
    {
        if (jobDome == null)
        {
            if (w.Tree.Alive() is not { DomeCracked: true } cracked) return false;
            TakeCracks(cracked);
        }
        if (jobDome.Alive() is not { DomeCracked: true } tree)
        {
            jobDome = null;
            siteStarted = false;
            return false;
        }
        if (Afraid(w, tree.X)) Retreat(dt, w);
        else if (MoveTo(tree.MendStandX(domeSide), dt))
        {
            siteStarted = true;
            facing = -domeSide;
            tree.MendDome(dt);
            WeldAt(tree.MendAim(domeSide), MEND_WOBBLE);
        }
        return true;
    }

    /// <summary>Welds the titan, also while it walks, as long as it stays within reach.</summary>
    bool TitanJob(float dt, World w)
    {
        if (jobTitan == null) return false;
        if (jobTitan.Alive() is not { NeedsMend: true } titan)
        {
            jobTitan = null;
            siteStarted = false;
            return false;
        }
        if (Afraid(w, titan.X))
        {
            Retreat(dt, w);
            return true;
        }
        if ((X - titan.X) * titanSide < -TITAN_SIDE_FLIP) titanSide = -titanSide;
        float stand = TitanStandInside(w, titan.MendStandX(titanSide, TitanSlot(w), titanJitter));
        if (MoveTo(stand, dt)) facing = -titanSide;
        bool looksAway = facing == titanSide;
        if (looksAway || Math.Abs(X - stand) > Math.Max(ARRIVE, GameConfig.I.titan.mendReach)) return true;
        siteStarted = true;
        titan.Mend(dt);
        WeldAt(titan.MendAim, MEND_WOBBLE);
        return true;
    }

    /// <summary>Returns the robot's index among those who weld the titan from the same side.</summary>
    int TitanSlot(World w)
    {
        int slot = 0;
        foreach (var robot in w.Robots)
        {
            if (robot == this) break;
            if (robot.Lives() && robot.jobTitan == jobTitan && robot.titanSide == titanSide) slot++;
        }
        return slot;
    }

    /// <summary>Moves a place beside the titan to the outermost wall if it lies outside.</summary>
    static float TitanStandInside(World w, float x)
    {
        int side = x >= w.HomeX ? 1 : -1;
        float wall = w.OuterWallX(side);
        return wall > 0 && wall < Math.Abs(x) ? wall * side : x;
    }

    bool SweepJob(float dt, World w)
    {
        if (jobSweep == null) return false;
        if (jobSweep.Alive() is not { NeedsSweep: true } tree)
        {
            jobSweep = null;
            siteStarted = false;
            sweepSlot = -1;
            return false;
        }
        if (Afraid(w, tree.X))
        {
            sweepBegun = false;
            Retreat(dt, w);
            return true;
        }
        sweepSlot = tree.SweepSlot;
        if (!MoveTo(tree.SweepStandX(sweepSlot), dt))
        {
            if (sweepBegun) tree.HoldSweep();
            return true;
        }
        var at = tree.SweepPoint(sweepSlot);
        siteStarted = sweepBegun = true;
        FaceTo(at.X);
        tree.Sweep(dt);
        WeldAt(at, PLAIN_SWAY);
        return true;
    }

    bool OrbFixJob(float dt, World w)
    {
        if (JobOrbFix == null) return false;
        if (JobOrbFix.Alive() is not { NeedsFix: true } orb)
        {
            Drop(Claim.OrbFix);
            return false;
        }
        if (Afraid(w, orb.X))
        {
            Retreat(dt, w);
            return true;
        }
        float stand = orb.X - DIG_STAND;
        MoveTo(stand, dt);
        if (Math.Abs(X - stand) > ORB_REACH) return true;
        // Beside a rolling turret the robot arrives again and again, but never stops.
        moving = Math.Abs(vx) > REST_SPEED;
        siteStarted = true;
        FaceTo(orb.X);
        WeldAt(orb.Middle, MEND_WOBBLE);
        if (orb.Fix(dt)) Drop(Claim.OrbFix);
        return true;
    }

    /// <summary>Melts away the rubble of a laboratory, or the sand over a turret's printer or an orb.</summary>
    bool DigJob(float dt, World w)
    {
        var claim = JobLab != null ? Claim.Lab : JobHeap != null ? Claim.Heap : Claim.OrbDig;
        if (held[(int)claim] is not Entity site) return false;
        if (!site.Lives() || !(JobLab?.NeedsClear ?? JobHeap?.NeedsDig ?? JobOrbDig.NeedsDig))
        {
            Drop(claim);
            return false;
        }
        float at = site.X;
        if (Afraid(w, at)) Retreat(dt, w);
        else if (MoveTo(at >= X ? at - DIG_STAND : at + DIG_STAND, dt))
        {
            siteStarted = true;
            FaceTo(at);
            WeldAt(JobLab?.DigAim ?? JobHeap?.DigAim ?? JobOrbDig.DigAim, PLAIN_SWAY);
            if (JobLab?.Clear(dt) ?? JobHeap?.Dig(dt) ?? JobOrbDig.Dig(dt)) Drop(claim);
        }
        return true;
    }

    void WeldAt(Vector2 at, float wobble)
    {
        working = mending = true;
        WeldBeam(Painter.Unraised(at), wobble);
    }
}
