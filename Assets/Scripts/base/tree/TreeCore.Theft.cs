namespace Tarnwel;

// A grapple pulls the tree out in tugs. Killed in time, it lets the tree settle back; else the base has to begin again.
public partial class TreeCore
{
    /// <summary>A young tree rides higher on its thief.</summary>
    const float YOUNG_RISE = 15;

    /// <summary>Seconds for a tree that was nearly out, and for one that hardly moved.</summary>
    const float SETTLE_TIME = 1.1f, SETTLE_LEAST = 0.25f;

    Grapple puller;

    /// <summary>How far it leans, and where it comes to lie on the thief.</summary>
    float uproot, loadX = float.NaN, loadY = float.NaN;

    /// <summary>Shaken by the one who pulls.</summary>
    public float shake;

    /// <summary>The stage that it returns to.</summary>
    Stage rescueTo = Stage.NeedWater;

    /// <summary>The lean that it settles back from, −1 when it doesn't.</summary>
    float settleFrom = -1, settleT;

    public bool WorthStealing => At >= Stage.NeedDome && Level > 0 || LostOnGround;

    /// <summary>The tree is worth a theft: a grapple should come for it.</summary>
    public bool RaidCall => raidCall || huntCall;

    /// <summary>Answers one of the two calls: a grapple has come.</summary>
    public void RaidSent()
    {
        if (huntCall) huntCall = false;
        else raidCall = false;
    }

    /// <summary>Leans it by k; the place of the load isn't a number before it is loaded.</summary>
    public void Uproot(Grapple by, float k, float loadX, float loadY)
    {
        this.loadX = loadX;
        this.loadY = loadY + CarryRaise(Level);
        if (At == Stage.Open || Level < 1 && At != Stage.Uprooting) return;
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

    /// <summary>The one who pulled is dead.</summary>
    public void Rescue()
    {
        if (At != Stage.Uprooting || settleFrom >= 0) return;
        (shake, settleT, settleFrom) = (0, 0, uproot);
    }

    /// <summary>It leans as far as it is pulled, or settles back.</summary>
    void Pulled(float dt)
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

    /// <summary>The thief has it: nothing of the base's heart is left but a wreck.</summary>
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
