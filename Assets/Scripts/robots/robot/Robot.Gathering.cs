namespace Tarnwel;

// Robots who can be there in time gather to watch the tree release its oxygen, in a hurry if they must, and go home before night.
public partial class Robot
{
    /// <summary>Seconds before the tree's release by which the robots want to be there.</summary>
    const float GATHER_SPARE = 2.5f;

    /// <summary>Maximum pixels, to each side of its place, by which a robot steps to and fro while it watches.</summary>
    const float GATHER_SHUFFLE = 9;

    /// <summary>Share of the way for which robots keep up their haste; then they ease off.</summary>
    const float FESTIVE_HOLD = 0.7f;

    /// <summary>Pixels from home at which a robot stops hurrying.</summary>
    const float HOME_NEAR = 8;

    /// <summary>True while the robot goes to the tree for the release, or stands there.</summary>
    bool gatherGo;

    /// <summary>
    /// gatherSpot: world x at which the robot will watch; NaN until the tree has chosen it. gatherRush: multiple of the usual speed
    /// at the start of the way there. gatherRun: pixels of that way. gatherHome: world x at which the robot set off.
    /// </summary>
    float gatherSpot = float.NaN, gatherRush = 1, gatherRun, gatherHome;

    /// <summary>
    /// While the robot watches. gatherOff: pixels beside gatherSpot, positive to the right. gatherLook: seconds until it looks
    /// aside or back again. gatherShuffle: seconds until its next step to and fro.
    /// </summary>
    float gatherOff, gatherLook, gatherShuffle;

    /// <summary>True while the robot looks aside.</summary>
    bool glancing;

    /// <summary>
    /// The way home. homeRush: multiple of the usual speed at its start; 1 while the robot doesn't hurry home. homeRun: pixels of
    /// the whole way. homeTo: world x of its end. homeLeft: seconds after which the robot stops hurrying, wherever it is.
    /// </summary>
    float homeRush = 1, homeRun, homeTo, homeLeft;

    /// <summary>
    /// From a saved party. keptHome: world x at which the robot had set off for a gathering that was still on. homeDue: where it was
    /// hurrying home to, until the first frame takes that up. NaN if there is none.
    /// </summary>
    float keptHome = float.NaN, homeDue = float.NaN;

    /// <summary>Greatest multiple of its usual speed at which a robot hurries to the tree or home.</summary>
    static float GatherRushMax => Math.Max(1, GameConfig.I.tree.oxyGatherRush);

    /// <summary>Whether the robot has set off for the release, or is there already.</summary>
    public bool Gathered => gatherGo;

    /// <summary>True for a robot that was saved at a gathering, until it joins that again or sets off home.</summary>
    public bool GatherKept => !float.IsNaN(keptHome);

    /// <summary>Returns the seconds that the robot needs for a distance at its usual speed, and GATHER_SPARE more.</summary>
    public float GatherWalk(float dist) => dist / Math.Max(1, FreeSpeed) + GATHER_SPARE;

    /// <summary>Returns the seconds that the robot needs for a distance in the greatest haste, and GATHER_SPARE more.</summary>
    public float GatherDash(float dist) => dist / Math.Max(1, FreeSpeed * FestiveMean(GatherRushMax)) + GATHER_SPARE;

    /// <summary>Mean speed over a hurried way, as a multiple of the usual. rush: the multiple at its beginning.</summary>
    static float FestiveMean(float rush) => FESTIVE_HOLD * rush + (1 - FESTIVE_HOLD) * (rush + 1) / 2;

    /// <summary>Speed on a hurried way when this share of it is done, as a multiple of the usual.</summary>
    static float FestiveAt(float rush, float done) =>
        done <= FESTIVE_HOLD ? rush : rush + (1 - rush) * Ease.Smooth((done - FESTIVE_HOLD) / (1 - FESTIVE_HOLD));

    /// <summary>
    /// Returns the multiple of the usual speed at which a robot must begin a way of "run" pixels to make it in "time" seconds,
    /// between 1 and GatherRushMax.
    /// </summary>
    float RushFor(float run, float time)
    {
        // FestiveMean, solved for its rush.
        float constant = (1 - FESTIVE_HOLD) / 2;
        float rush = (run / Math.Max(1, FreeSpeed) / Math.Max(0.5f, time) - constant) / (1 - constant);
        return Math.Clamp(rush, 1, GatherRushMax);
    }

    /// <summary>Returns the factor by which its haste speeds the robot up now; 1 without any.</summary>
    float Hurry()
    {
        if (gatherGo && gatherRush > 1 && !float.IsNaN(gatherSpot))
            return FestiveAt(gatherRush, Done(gatherSpot + gatherOff, gatherRun));
        return homeRush > 1 ? FestiveAt(homeRush, Done(homeTo, homeRun)) : 1;
    }

    /// <summary>Share that the robot has done of a way of "run" pixels that ends at world x "to".</summary>
    float Done(float to, float run) => 1 - Math.Min(1, Math.Abs(to - X) / run);

    /// <summary>Goes to the tree for the release, or watches it there; returns false when it isn't time for that.</summary>
    bool Gather(float dt, World w)
    {
        TickHomeRush(dt, w);
        var tree = w.Tree.Alive();
        // After a load the tree first has to find out whether its gathering goes on. Meanwhile nothing may send the robot home.
        if (GatherKept && tree is { GatherReady: false }) return false;
        // A gunner who is out with a warlord stays with him.
        if (tree is not { Gathering: true } || Squad.Lives() || !gatherGo && !tree.InParade(this))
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

    /// <summary>Sets off if it is time.</summary>
    /// <param name="left">Seconds until the release.</param>
    bool SetOff(World w, float left)
    {
        float run = Math.Abs(gatherSpot - X);
        if (w.IsNight || left > GatherWalk(run)) return false;
        CeaseFire();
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

    /// <summary>
    /// Looks at world x "at", with a glance aside and a step to and fro now and then. look, shuffle, off and aside are the watcher's
    /// gatherLook, gatherShuffle, gatherOff and glancing, or what it has like them for a rocket's launch.
    /// </summary>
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

    /// <summary>Makes the robot hurry for a while. Where it goes is decided elsewhere, as always.</summary>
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
