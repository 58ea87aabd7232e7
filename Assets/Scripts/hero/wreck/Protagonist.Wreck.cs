namespace Tarnwel;

// Without energy a hit breaks the walker. It shakes, blows up, and what is left of it crawls home on one arm, to be rebuilt.
// This file holds what all of that shares, and how it begins.
public partial class Protagonist
{
    /// <summary>Speed at which a hit's flash fades, in whole flashes per second.</summary>
    const float HIT_FADE = 4;

    /// <summary>Pixels from <see cref="World.HomeX"/> within which a wreck is rebuilt where no headquarters stands.</summary>
    const float DOCK_PLAYGROUND = 30;

    /// <summary>Seconds that the walker has been in its present state of life.</summary>
    float lifeT;

    /// <summary>Whether the hull has flown off its legs.</summary>
    bool torn;

    /// <summary>Shares from 0 to 1: how white a hit has made the wreck, and how much of the wreck is to be seen.</summary>
    float hitFlash, fade = 1;

    /// <summary>Repairs, fills and cools the walker, for test stands.</summary>
    public void Restore()
    {
        if (!IsWhole) Rebuild(World.I);
        Energy = MaxEnergy;
        invuln = 0;
        CoolDown();
    }

    /// <summary>Whether a test stand is open that has no headquarters of its own.</summary>
    static bool OnPlayground(World w) => !w.NoStandOpen && !World.On(w.Stage, w.Hq);

    /// <summary>Returns the place to which the wreck crawls and where it is rebuilt.</summary>
    static float BaseX(World w) => OnPlayground(w) || !w.Hq.Lives() ? w.HomeX : w.Hq.X;

    /// <summary>Returns the distance in pixels from BaseX at which the base takes the wreck in.</summary>
    static float DockReach(World w) => OnPlayground(w) || !w.Hq.Lives() ? DOCK_PLAYGROUND : Hq.HALF_W;

    /// <summary>Returns the base's gate; null where the walker is rebuilt in the open.</summary>
    static Hq BaseGate(World w) => OnPlayground(w) ? null : w.Hq.Alive();

    /// <summary>Breaks the walker, with sound and sparks.</summary>
    void Collapse()
    {
        Sfx.Cut(this, "hero_boost");
        Sfx.At("hero_fall", X);
        ReleaseGate();
        EndCutscene();
        SkipLeave();
        // While its pilot sits in the titan, the walker stays held: once rebuilt, it goes on following the titan.
        if (!PilotAway) (Held, AutoTo) = (false, float.NaN);
        EnsureWreck();
        Enter(Life.Falling);
        torn = landed = false;
        wreckShift = fallV = armSwap = headGlow = primePhase = primeSparkT = 0;
        crawlU = crawlVel = dragPush = dragShake = wreckOut = 0;
        fade = appear = 1;
        fallFrom = fallY = Drawing.HullBottom + rig.Bobbed + Math.Max(Pos.Y, 0);
        if (!Grabbed) Vx = 0;
        CoolDown();
        BeamOff();
        beamReach = 0;
        shieldT = float.PositiveInfinity;
        sand.Reset();
        TwisterHop = default;
        Object.Position = new(X, 0);
        HideWreck();
        World.I.Sparks(Pos + new Vector2(0, fallY + 12));
    }

    void Enter(Life status)
    {
        Status = status;
        lifeT = 0;
    }

    /// <summary>Runs a frame of a walker that isn't whole.</summary>
    void Downed(float dt, World w)
    {
        lifeT += dt;
        InvulnTick(dt);
        hitFlash = Maths.Toward(hitFlash, 0, HIT_FADE * dt);
        BeamOff();
        beamReach = 0;
        switch (Status)
        {
            case Life.Falling: Fall(dt, w); break;
            case Life.Crawling: Crawl(dt, w); break;
            case Life.Docking: Dock(dt, w); break;
            case Life.Rebuilding: RebuildTick(dt, w); break;
            case Life.Dead: DeadTick(dt, w); break;
        }
        UpdateAntennaLight();
    }
}
