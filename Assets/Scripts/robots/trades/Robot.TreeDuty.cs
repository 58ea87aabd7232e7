namespace Tarnwel;

// A robot's line in the tree's debug text: what it does there, and whether it gets on with it.
public partial class Robot
{
    /// <summary>Pixels from its place within which a robot counts as having arrived.</summary>
    const float AT_PLACE = 4.5f;

    /// <summary>Whether the robot works on the tree's plinth or dome, or is on its way to the lift, on it, or up there.</summary>
    public bool TreeBusy => jobPlinth != null || jobDome != null || jobSweep != null || domeBuild != null ||
        visit is not (Visit.None or Visit.Away);

    /// <summary>Describes what the robot does. The debug text lists only those that are busy at the tree.</summary>
    public string TreeDuty()
    {
        if (World.I.Alive() is not { } w) return "";
        var (what, at) = TreeWork(w);
        return what + " · " + TreeState(w, at);
    }

    /// <summary>Returns the robot's task, and the place where that is done; NaN without a place.</summary>
    (string What, float At) TreeWork(World w)
    {
        if (jobPlinth.Lives()) return ("постамент, место " + plinthSlot, jobPlinth.WorkX(plinthSlot));
        if (jobDome.Lives()) return ("трещины колбы", jobDome.WeldStandX(domeSide));
        if (jobSweep.Lives()) return ("осколки, заход " + (jobSweep.SweepSlot + 1), jobSweep.SweepStandX(jobSweep.SweepSlot));
        if (domeBuild.Lives()) return ("колба, место " + domeBuildSlot, domeBuild.DomeWorkX(domeBuildSlot));
        var tree = w.Tree.Alive();
        return visit switch
        {
            Visit.None when JobRepair.Lives() => ("чинит стену @" + Maths.RoundInt(JobRepair.X), JobRepair.X),
            Visit.None when JobWall.Lives() => ("кладёт стену @" + Maths.RoundInt(JobWall.X), JobWall.X),
            Visit.None => (GroundWork(tree), float.NaN),
            Visit.ToLift when tree == null => ("едет к лифту", float.NaN),
            Visit.ToLift when HoldsLift(tree) => ("едет к лифту", tree.LiftX),
            Visit.ToLift => ("ждёт очереди к лифту у стоянки", GardenHome(w)),
            Visit.OnLift => ("поднимается на лифте", float.NaN),
            Visit.ToDoor => ("едет по венцу к двери", float.NaN),
            Visit.Inside => ("под колбой", float.NaN),
            Visit.Leaving => ("уходит по венцу к лифту", float.NaN),
            Visit.Down => ("спускается на лифте", float.NaN),
            _ => ("уходит к стоянке", float.NaN),
        };
    }

    string GroundWork(TreeCore tree)
    {
        if (JobRuin != null) return "снимает разруху со здания";
        if (JobOrbFix.Lives() || JobLab.Lives() || JobHeap.Lives() || JobOrbDig.Lives()) return "занят у турели";
        return Gardener && tree != null && tree.Needs(Job) ? "позван к дереву" : "свободен";
    }

    string TreeState(World w, float at)
    {
        string held = HoldWord;
        if (held != "" && held != SCARED_WORD) return held;
        if (working) return "работает";
        float toGo = Math.Abs(at - X);
        if (domeBuild is { DomeWaits: true } && toGo <= AT_PLACE) return "ждёт, пока лейка выйдет из колбы";
        bool hasGroundJob = !float.IsNaN(at) && visit == Visit.None;
        float range = Cfg.builderFleeRange;
        if (hasGroundJob && (Threat(w, at, range, homeward: false) ?? Threat(w, X, range, homeward: false)) is { } foe)
            return $"бежит от твари {foe.GetType().Name} @{Maths.RoundInt(foe.X)}";
        if (toGo > AT_PLACE) return $"едет, до места {Maths.RoundInt(toGo)} пикс";
        return moving ? "едет" : "стоит";
    }
}
