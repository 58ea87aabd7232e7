namespace Tarnwel;

// What a world that has just begun does for launch keys, and for flights that go on from an earlier world. Each wish comes true
// once; some wait until every thing has had its first frames.
public partial class World
{
    /// <summary>Frames after which every thing has had its first ones.</summary>
    const int SETTLED = 3;

    // Launch keys: tools that open, and scenes that begin.
    bool openShop, openMenu, openForge, openSkyForge, openInspect, openGait;
    bool liftoffDemo, touchdownDemo, platformDemo, coastDemo, boardDemo, respawnDemo;

    /// <summary>Whether this world begins with the drop from space even if its party isn't new.</summary>
    internal bool introForced;

    LayoutScreen layoutScreen;

    /// <summary>Where the first player stood on the orbital platform (x) if the party was saved there; else NaN.</summary>
    internal float aloftX = float.NaN;

    /// <summary>
    /// Whether time on the ground stood still when the party was saved, as it does until a hero who has died comes down again.
    /// </summary>
    internal bool respawnHoldResume;

    /// <summary>Frames since this world was built, counted up to <see cref="SETTLED"/>.</summary>
    int earthFrames;

    /// <summary>True until it is decided whether this world begins with the drop from space.</summary>
    bool introPending = true;

    /// <summary>True once every thing has had its first frames, and the opening of this world has begun.</summary>
    public bool Opened => !introPending;

    /// <summary>
    /// Called every frame, in the players' game too. Opens the tools and begins the scenes that launch keys ask for. Once the
    /// world has settled, it also finishes a new biome, goes on with a flight that was saved, or begins the drop from space.
    /// </summary>
    void OpenDebugScreens()
    {
        bool settled = earthFrames >= SETTLED;
        if (!settled) earthFrames++;

        if (Due(ref openShop)) OpenShopAtOnce();
        if (Due(ref openMenu) | Due(ref SettingsMenu.StaysOpen)) WithMenu(static m => m.Open());
        if (Due(ref openForge)) WithMenu(static m => m.OpenForge());
        if (Due(ref openSkyForge)) SkyForge.Toggle();
        if (Due(ref liftoffDemo)) RocketFlight.Demo();
        if (Due(ref boardDemo)) RocketDock.Demo();
        if (settled && !OpenSettled()) return;
        if (Due(ref openInspect)) Inspector.Open();
        if (Due(ref openGait)) gait = GaitStand.Raise(Object);
        if (LayoutScreen.Requested && !layoutScreen.Lives()) layoutScreen = LayoutScreen.Raise(this);
    }

    /// <summary>Returns whether something was wished for, and clears the wish.</summary>
    static bool Due(ref bool wish)
    {
        bool due = wish;
        wish = false;
        return due;
    }

    void OpenShopAtOnce()
    {
        // A party that was saved in space goes on there.
        if (FlightToGoOn) return;
        PutHero(FACTORY_X);
        Cheats.FreeBuilds = true;
        shop.Open(seat: 0);
    }

    /// <summary>
    /// Fulfils the wishes that need a settled world. Returns false if this world was made only to be saved, so that nothing more
    /// may begin in it.
    /// </summary>
    bool OpenSettled()
    {
        if (Due(ref touchdownDemo)) RocketLanding.Launch();
        if (Due(ref platformDemo))
        {
            if (PlatformVisit.HoloDemo) RocketFlight.HoloStart();
            else RocketFlight.Platform();
        }
        if (Due(ref coastDemo)) RocketFlight.ToRibbons();
        if (Due(ref respawnDemo))
        {
            UseBody();
            Respawn.Begin(this, seat: 0, direct: false);
        }
        if (newBiome != null)
        {
            FinishFresh();
            return false;
        }
        // A launch key may have put the hero into a machine down here.
        if (FlightToGoOn) LeaveMachine();
        if (coldDescent > 0) GoOnDescending();
        if (aloftResume > 0) GoOnFlying();
        if (!Due(ref introPending)) return true;
        if (IntroWanted) Intro.Begin(this);
        PauseBehindLoadScreen();
        return true;
    }

    void GoOnDescending()
    {
        bool resetTower = coldDescent == TO_EMPTY_TOWER;
        coldDescent = 0;
        CatchUpOnDuskOrDawn();
        if (FlightCover.Active && RocketFlight.ResumePrep(this, resetTower))
        {
            // A friend at another machine may have left while this world was built.
            BankAbsentSecond();
            Log.Info("Биом поднят из записи: подготовка челнока доигрывает на платформе");
            return;
        }
        if (FlightCover.I.Lives()) FlightCover.Abandon();
        PlatformVisit.SendWarlordAfter(this);
        BankAbsentSecond();
        ParkedWalker.Hide();
        Astronaut.I?.Enter();
        ShuttleDrop.FromSpace(this, resetTower);
        RocketFlight.SecondIntoDrop();
        Log.Info("Биом поднят из записи (--biomereload): спуск челноком продолжается");
    }

    void GoOnFlying()
    {
        bool byRocket = aloftResume == RocketRecord.ALOFT_WITH_ROCKET;
        aloftResume = 0;
        RocketFlight.Resume(byRocket, aloftX);
        SecondArrival.FollowIntoOrbit();
        // While the first player waits for a new body, time on the ground stands still, unless the second one is there. That one
        // may have been there when the party was saved, and be gone now.
        bool lost = respawnHoldResume || !string.IsNullOrEmpty(DeathAt[0]);
        if (lost && (!Seat.Two || SeatOffGround(1))) HoldForRespawn(on: true);
    }

    /// <summary>Whether the drop from space with which a new party begins is still to come, or goes on.</summary>
    bool IntroAhead => introPending ? IntroWanted : ShuttleDrop.I is { IntroFall: true };

    bool IntroWanted =>
        introForced || Fresh && !FreshPass && !App.Batch && !KeyLaunch && (ReleaseMode.On || GameConfig.I.game.skipIntro < 0.5f);
}
