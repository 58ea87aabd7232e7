namespace Tarnwel;

// A robot's unfinished work is saved as the call for it, so that a loaded party calls its robots again.
public partial class TreeCore
{
    /// <summary>The last stage that is saved. A theft under way is not: the tree then stands as before it.</summary>
    const int LAST_STAGE = (int)Stage.Open;

    /// <summary>The stage in which the tree called for the robot that works now; any other stage as it is.</summary>
    static Stage Called(Stage at) => at switch
    {
        Stage.Planting => Stage.NeedPlanter,
        Stage.Watering => Stage.NeedWater,
        Stage.Harvesting => Stage.NeedHarvest,
        _ => at,
    };

    public TreeSave Capture()
    {
        // The stage's seconds aren't saved if the stage itself isn't, because a robot or a thief is at work.
        var at = Called(OwnStage);
        var s = new TreeSave
        {
            x = X, at = (int)at, level = Level, energy = Energy, stageT = at == At ? stageT : 0,
            domeLevel = DomeLevel, domeGrow = domeGrow, wear = Wear, swept = Swept, shards = Shards, mendT = mendT,
            raidCall = raidCall,
            oxyLet = oxyLet, openGo = openGo, openPaid = openPaid, openSpan = openSpan, openDay = openDay,
            gatherHold = gatherHold,
            grown = grown, freeGrow = freeGrow, gasFill = gasFill,
            marvelled = marvelled, marvelWaits = marvelWaits, grewOnSol = grewOnSol,
            wither = Wither, thirstT = thirstT, careWait = CareWaitToSave,
        };
        CaptureLost(s);
        CaptureWeed(s);
        if (!Plinth.Lives()) return s;
        s.plinthRazed = Plinth.Razed;
        (s.plinthEnergy, s.plinthFixed, s.plinthWant, s.plinthPaying) = (Plinth.Energy, Plinth.Fixed, Plinth.Want, Plinth.Paying);
        return s;
    }

    public void Restore(TreeSave s)
    {
        Level = Math.Clamp(s.level, 0, TOP_LEVEL);
        At = Called((Stage)Math.Clamp(s.at, 0, LAST_STAGE));
        stageT = Math.Max(0, s.stageT);
        RestoreDome(s);
        RestoreRelease(s);
        (grown, freeGrow) = (Maths.Clamp01(s.grown), Maths.Clamp01(s.freeGrow));
        (marvelled, marvelWaits, marvelT, grewOnSol) = (s.marvelled, s.marvelWaits, 0, s.grewOnSol);
        Wither = Maths.Clamp01(s.wither);
        thirstT = Math.Max(0, s.thirstT);
        RestoreCare(s.careWait);
        DropGuest();
        liftOut = liftUp = portalCut = 0;
        RestoreLost(s);
        Robot.ReleaseAll(Robot.Claim.Dome, this);
        if (Plinth.Lives()) Plinth.Restore(s.plinthEnergy, s.plinthFixed, s.plinthWant, s.plinthPaying, s.plinthRazed);
        Energy = Math.Clamp(s.energy, 0, Math.Max(0, Capacity));
        gasFill = Maths.Clamp01(s.gasFill);
        gasDry = GasDryWanted;
        RestoreWeed(s);
        Show();
    }

    void RestoreDome(TreeSave s)
    {
        domeGrow = Maths.Clamp01(s.domeGrow);
        DomeLevel = Math.Clamp(s.domeLevel, 0, TOP_LEVEL);
        // Older files have no wear, only the number of the picture of cracks.
        Wear = s.wear >= 0 ? Math.Min(s.wear, DomeHp) : FrameWear(Math.Clamp(s.cracks, 0, CRACK_FRAMES - 1));
        (Shards, Swept, raidCall, mendT) = (s.shards, Maths.Clamp01(s.swept), s.raidCall, Math.Max(0, s.mendT));
        domeWork = mendWork = sweepWork = domeWait = 0;
    }

    void RestoreRelease(TreeSave s)
    {
        (oxyLet, openGo, openPaid) = (s.oxyLet, s.openGo, s.openPaid);
        openDay = Math.Max(0, s.openDay);
        // The seconds until the release (openLeft) are counted anew from its day.
        (openLeft, openSpan, shakeT) = (float.MaxValue, Math.Max(0, s.openSpan), -1);
        gatherHold = Math.Max(0, s.gatherHold);
        // A store that was still emptying is empty after the load.
        (exhaleFrom, exhaleT, stockShow) = Exhaled ? (0, float.MaxValue, 0) : (0, 0, 1);
    }
}
