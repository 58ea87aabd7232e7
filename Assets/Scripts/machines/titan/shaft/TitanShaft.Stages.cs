namespace Tarnwel;

// What the shaft waits for in each of its stages.
public partial class TitanShaft
{
    /// <summary>Name under which the shaft asks for slow motion.</summary>
    const string SLOW = "shaft";

    readonly ShaftRepairFx repair = new();

    /// <summary>True if a hero was near the code pad in the last frame.</summary>
    bool near;

    /// <summary>Seconds until a falling part hits the bottom; negative while none falls.</summary>
    float thudT = -1;

    /// <summary>True once the world has been slowed for this titan, when its pilot first came near.</summary>
    bool slowDone;

    /// <summary>True from when the shaft slows the world for a pilot until it lets the speed come back.</summary>
    bool slowing;

    /// <summary>True while the shaft itself isn't slowed: from when it slows the world until the speed is wholly back.</summary>
    bool slowOwn;

    /// <summary>Called when a part begins to tip over the edge.</summary>
    public void FallStarted() => thudT = Math.Max(Cfg.wreckFallTime, 0.05f);

    /// <summary>Called when a part has fallen out of sight.</summary>
    public void TakePart(string what)
    {
        PartsIn++;
        Log.Info($"Шахта Титана: внутри обломок {what}, всего {PartsIn}");
    }

    protected override void OnFrame()
    {
        if (!w.Lives()) return;
        ReadyMeet();
        float dt = slowOwn ? SlowMotion.Unslowed(Time.Delta) : Time.Delta;
        switch (State)
        {
            case Stage.Locked: WatchPad(); break;
            case Stage.Collect when PartsIn >= PARTS && !Hatch.Busy: BeginRepair(); break;
            case Stage.Repair: Repair(dt); break;
            case Stage.Ready when Hatch.IsClosed && HeroAway(X) < NEAR: BeginRise(); break;
            case Stage.Rising when !Hatch.Busy: HandOver(); break;
        }
        if (thudT >= 0 && (thudT -= dt) <= 0) Thud();
        Hatch.Tick(dt);
        if (State is Stage.Repair or Stage.Ready) ShaftRepairFx.LoadBar(X, State == Stage.Ready ? 1 : RepairT / RepairTime);
        WreckStrips(Time.Delta);
        repair.TickSparks(dt);
    }

    /// <summary>Returns the nearest walker, however far off; the first player's while all are away.</summary>
    Protagonist HeroNear(float x) => w.ProtagonistNear(x).Alive() ?? w.hero.Alive();

    /// <summary>Returns the pixels to the nearest walker; infinity while its player is in the factory's screen.</summary>
    float HeroAway(float x) => HeroNear(x) is { } hero && !w.ScreenHas(hero) ? Math.Abs(hero.X - x) : float.PositiveInfinity;

    void WatchPad()
    {
        bool was = near;
        near = HeroAway(PadX) < NEAR;

        // One player may wait here while the other finds the code. The code opens the shaft for both.
        if (near && (!was || TitanKey.Found)) pad.Approach();
        pad.Tick(Time.Delta);
        if (pad.Folded) Unlock();
    }

    void Unlock()
    {
        EnsureTitanBody();
        (State, Hatch.HoldTitan) = (Stage.Collect, true);
        Hatch.Play();
    }

    void BeginRepair()
    {
        Hatch.Close();
        (State, RepairT, finaleT) = (Stage.Repair, 0, 0);
        Log.Info("Шахта Титана: все обломки внутри — ремонт");
    }

    void Repair(float dt)
    {
        RepairT += dt;
        if (Hatch.IsClosed) repair.Tick(w, this, X, dt);
        if (RepairT < RepairTime) return;
        (State, Built) = (Stage.Ready, true);
        if (w.StatsHere) GameStats.Mark("titan_built");
        Sfx.At("titan_ready", X);
        Log.Info("Шахта Титана: Титан готов, ждёт героя");
    }

    void BeginRise()
    {
        (State, Hatch.HoldTitan) = (Stage.Rising, false);
        Hatch.Play();
        Sfx.At("titan_rising", X);
    }

    void Thud()
    {
        const int DUSTS = 6;
        thudT = -1;
        Sfx.At("titan_thud", X);
        if (Cfg.wreckThud > 0) w.Shake(Cfg.wreckThud, time: 0.4f, X, swell: false);
        for (int i = 0; i < DUSTS; i++) w.DragDust(new(X + Vary(-MOUTH_HALF, MOUTH_HALF), 2), SharedRandom.Side, strength: 0.8f);
        GameTrace.Ev("шахта", $"обломок ударился о дно, внутри {PartsIn}");
    }

    /// <summary>Slows the world down, once for each titan, when its pilot comes to fetch it.</summary>
    void ReadyMeet()
    {
        if (slowing && (State is not (Stage.Ready or Stage.Rising) || HeroAway(X) > Cfg.shaftSlowReach || !SlowMotion.Holding))
        {
            slowing = false;
            SlowMotion.Release(SLOW);
        }
        if (!slowing && !SlowMotion.Active) slowOwn = false;
        if (slowDone || State != Stage.Ready || Cfg.shaftSlow >= 1) return;
        if (HeroAway(X) >= Cfg.shaftSlowReach || HeroNear(X).InCutscene) return;
        slowDone = slowing = slowOwn = true;
        SlowMotion.Begin(SLOW, Cfg.shaftSlow, Cfg.shaftSlowIn, Cfg.shaftSlowHold, Cfg.shaftSlowOut);
        Log.Info(FormattableString.Invariant(
            $"Шахта Титана: Титан ждёт пилота — время ×{Cfg.shaftSlow:0.##}, шахта своим ходом (сол {w.Day})"));
    }
}
