namespace Tarnwel;

// The whole base comes together when the tree opens, in a hurry if it must, and goes home again before night.
public partial class Robot
{
    /// <summary>Seconds before the release by which they want to be there.</summary>
    const float GATHER_SPARE = 2.5f;
    const float GATHER_SHUFFLE = 9;

    /// <summary>For this part of the way they keep up their rush, then they ease off.</summary>
    const float FESTIVE_HOLD = 0.7f;

    /// <summary>Pixels from home at which the rush is over.</summary>
    const float HOME_NEAR = 8;

    /// <summary>It goes to the tree or stands there.</summary>
    bool gatherGo;
    float gatherSpot = float.NaN, gatherRush = 1, gatherRun, gatherHome;

    /// <summary>How it stands there: a step to and fro, a glance aside.</summary>
    float gatherOff, gatherLook, gatherShuffle;
    bool glancing;

    /// <summary>The rush home: how much faster, how long the way, where to, and the seconds left for it.</summary>
    float homeRush = 1, homeRun, homeTo, homeLeft;

    /// <summary>From a save: where it was before a gathering, and where a rush home led.</summary>
    float keptHome = float.NaN, homeDue = float.NaN;

    static float GatherRushMax => Math.Max(1, GameConfig.I.tree.oxyGatherRush);

    public bool Gathered => gatherGo;

    /// <summary>Where it was before is still kept.</summary>
    public bool GatherKept => !float.IsNaN(keptHome);

    /// <summary>Seconds that it needs for a way, at its pace or in a rush.</summary>
    public float GatherWalk(float dist) => dist / Math.Max(1, speed) + GATHER_SPARE;
    public float GatherDash(float dist) => dist / Math.Max(1, speed * FestiveMean(GatherRushMax)) + GATHER_SPARE;

    static float FestiveMean(float rush) => FESTIVE_HOLD * rush + (1 - FESTIVE_HOLD) * (rush + 1) / 2;

    static float FestiveAt(float rush, float done) =>
        done <= FESTIVE_HOLD ? rush : rush + (1 - rush) * Ease.Smooth((done - FESTIVE_HOLD) / (1 - FESTIVE_HOLD));

    /// <summary>The haste with which a way of this length takes this time.</summary>
    float RushFor(float run, float time)
    {
        float early = (1 - FESTIVE_HOLD) / 2;
        float rush = (run / Math.Max(1, speed) / Math.Max(0.5f, time) - early) / (1 - early);
        return Math.Clamp(rush, 1, GatherRushMax);
    }

    /// <summary>How much faster than usual it goes.</summary>
    float Hurry()
    {
        if (gatherGo && gatherRush > 1 && !float.IsNaN(gatherSpot))
            return FestiveAt(gatherRush, Done(gatherSpot + gatherOff, gatherRun));
        return homeRush > 1 ? FestiveAt(homeRush, Done(homeTo, homeRun)) : 1;
    }

    float Done(float to, float run) => 1 - Math.Min(1, Math.Abs(to - X) / run);

    bool Gather(float dt, World w)
    {
        TickHomeRush(dt, w);
        var tree = w.Tree.Alive();
        if (GatherKept && tree is { GatherReady: false }) return false;
        if (tree is not { Gathering: true } || !gatherGo && !tree.InParade(this))
        {
            EndGathering(w);
            return false;
        }
        if (visit is not (Visit.None or Visit.Away)) return false;
        if (float.IsNaN(gatherSpot)) gatherSpot = tree.GatherSpot(this);
        if (!gatherGo && !SetOff(w, tree.GatherLeft)) return false;
        if (MoveTo(gatherSpot + gatherOff, dt))
        {
            Halt(dt);
            LookOn(dt, tree.X, ref gatherLook, ref gatherShuffle, ref gatherOff, ref glancing);
        }
        return true;
    }

    void EndGathering(World w)
    {
        if (gatherGo) StartHomeRush(gatherHome, w);
        else if (GatherKept) StartHomeRush(keptHome, w);
        (keptHome, gatherRush, gatherGo, gatherSpot) = (float.NaN, 1, false, float.NaN);
    }

    bool SetOff(World w, float left)
    {
        float run = Math.Abs(gatherSpot - X);
        if (w.IsNight || left > GatherWalk(run)) return false;
        gatherGo = true;
        gatherRush = RushFor(run, left - GATHER_SPARE);
        gatherRun = Math.Max(1, run);
        gatherHome = GatherKept ? keptHome : X;
        (keptHome, homeRush) = (float.NaN, 1);
        gatherLook = Dice.Range(1.5f, 4f);
        gatherShuffle = Dice.Range(2f, 5f);
        (gatherOff, glancing) = (0, false);
        return true;
    }

    /// <summary>Watches something, but not like a statue.</summary>
    void LookOn(float dt, float at, ref float look, ref float shuffle, ref float off, ref bool aside)
    {
        look -= dt;
        if (look <= 0)
        {
            aside = !aside;
            look = aside ? Dice.Range(0.5f, 1.2f) : Dice.Range(2.5f, 6f);
        }
        FaceTo(at);
        if (aside) facing = -facing;
        shuffle -= dt;
        if (shuffle > 0) return;
        shuffle = Dice.Range(3f, 7f);
        off = Dice.Range(-GATHER_SHUFFLE, GATHER_SHUFFLE);
    }

    /// <summary>It only goes faster; where to is decided as always.</summary>
    void StartHomeRush(float to, World w)
    {
        homeTo = to;
        homeRun = Math.Max(1, Math.Abs(to - X));
        homeRush = RushFor(homeRun, w.IsNight ? 0 : w.ToSunset - GATHER_SPARE);
        homeLeft = GatherWalk(homeRun);
    }

    void TickHomeRush(float dt, World w)
    {
        if (!float.IsNaN(homeDue))
        {
            StartHomeRush(homeDue, w);
            homeDue = float.NaN;
        }
        if (homeRush <= 1) return;
        homeLeft -= dt;
        if (homeLeft <= 0 || Math.Abs(homeTo - X) <= HOME_NEAR) homeRush = 1;
    }
}
