namespace Tarnwel;

// A grapple, a thieving creature, tugs the tree out. Killed in time, it lets the tree settle back; else it leaves a ruined plinth.
public partial class TreeCore
{
    /// <summary>Pixels by which a young tree rides higher on its thief.</summary>
    const float YOUNG_RISE = 15;

    /// <summary>
    /// Seconds in which a tree settles back into the ground: SETTLE_LEAST, and up to SETTLE_TIME more, by how far it was out.
    /// </summary>
    const float SETTLE_TIME = 1.1f, SETTLE_LEAST = 0.25f;

    Grapple puller;

    /// <summary>
    /// uproot: how far the tree is pulled out, 0 to 1. loadX, loadY: where it comes to lie on the thief, in pixels from its own
    /// place on the ground; NaN before that.
    /// </summary>
    float uproot, loadX = float.NaN, loadY = float.NaN;

    /// <summary>Pixels by which the thief's pulling shakes the tree.</summary>
    public float shake;

    /// <summary>The stage to which a rescued tree returns.</summary>
    Stage rescueTo = Stage.NeedWater;

    /// <summary>The tree's stage, or while a thief pulls at it, the one to which it returns.</summary>
    Stage OwnStage => At == Stage.Uprooting ? rescueTo : At;

    /// <summary>
    /// settleFrom: how far the tree was pulled out when it began to settle back, 0 to 1; −1 when it doesn't settle. settleT: how
    /// far the settling has come, 0 to 1.
    /// </summary>
    float settleFrom = -1, settleT;

    /// <summary>
    /// Whether thieves can pull a tree out here: it has grown a level, and its dome hasn't begun to come down for the release.
    /// </summary>
    public bool CanBeUprooted => At >= Stage.NeedDome && Level > 0 && !openGo && !Freed;

    /// <summary>Whether there is something for thieves: a rooted tree, or the remains of one.</summary>
    public bool WorthStealing => CanBeUprooted || LostOnGround;

    /// <summary>Whether a grapple should come for the tree or its remains.</summary>
    public bool RaidCall => raidCall || huntCall;

    /// <summary>
    /// Called when a grapple has come: ends the call for one that takes a tree's remains, or else that for one that takes the
    /// tree.
    /// </summary>
    public void RaidSent()
    {
        if (huntCall) huntCall = false;
        else raidCall = false;
    }

    /// <summary>
    /// Tells how far a thief has pulled the tree out: k is 0 while it is rooted, 1 when it is out. loadX and loadY are the place
    /// on the thief's back, in pixels from the tree's own place on the ground; NaN before the tree is loaded.
    /// </summary>
    public void Uproot(Grapple by, float k, float loadX, float loadY)
    {
        this.loadX = loadX;
        this.loadY = loadY + CarryRaise(Level);
        if (Freed || Level < 1 && At != Stage.Uprooting) return;
        puller = by;
        settleFrom = -1;
        if (At <= Stage.Planting) return;
        if (At != Stage.Uprooting)
        {
            rescueTo = At;
            Go(Stage.Uprooting);
        }
        uproot = Maths.Clamp01(k);
        ShowTilt();
    }

    static float CarryRaise(int level) => level == 1 ? YOUNG_RISE : 0;

    /// <summary>Lets the tree settle back, as the thief is dead or has lost hold of it.</summary>
    public void Rescue()
    {
        if (At != Stage.Uprooting || settleFrom >= 0) return;
        (shake, settleT, settleFrom) = (0, 0, uproot);
    }

    /// <summary>
    /// Shows the tree as far out as it is pulled. Once its thief has let go, it settles back and returns to the stage that it was in.
    /// </summary>
    void StepPull(float dt)
    {
        if (puller.Alive() is not { Pulls: true }) Rescue();
        if (settleFrom >= 0)
        {
            settleT = Math.Min(1, settleT + dt / (SETTLE_TIME * settleFrom + SETTLE_LEAST));
            uproot = settleFrom * (1 - Ease.Smooth(settleT));
            if (settleT >= 1)
            {
                (settleFrom, uproot) = (-1, 0);
                Go(rescueTo);
                Show();
                return;
            }
        }
        ShowTilt();
    }

    /// <summary>Gives the tree to the thief and leaves a ruined plinth without a dome.</summary>
    public void Carry(Grapple who)
    {
        if (who.Lives() && World.I.Lives() && World.I.StatsHere && this == World.I.worldTree) GameStats.Mark("tree_stolen");
        TakeAway(who);
        ShedLeaves();
        Ravage();
        DrawLost();
    }

    void Ravage()
    {
        Level = DomeLevel = openDay = 0;
        grown = freeGrow = Energy = Wither = uproot = 0;
        gasFill = domeGrow = Wear = Swept = openSpan = gatherHold = 0;
        Shards = openPaid = openGo = oxyLet = false;
        (gasDry, shakeT, openLeft) = (1, -1, float.MaxValue);
        if (Plinth.Lives()) Plinth.Ruin();
        Go(Stage.Ruined);
        Show();
    }
}
