namespace Tarnwel;

// What happens in a frame, in its order.
public partial class World
{
    const string BODY_PHASE = "ход: ";

    /// <summary>The steps with which every frame begins. The profiler counts a nameless one towards the next named one.</summary>
    [Lasting(Because.CATALOG)]
    static readonly FrameStep[] OPENING = FrameStep.List(BODY_PHASE,
        ("ScreenSetup.Tick", (_, _) => ScreenSetup.Tick()),
        ("FramePace.Tick", (_, _) => FramePace.Tick()),
        ("GameInput.TickCursor", (w, _) => GameInput.TickCursor(w.SettingsOpen || w.GaitOpen || LayoutScreen.Holds)),
        ("Painter.I.BeginFrame", (_, _) => Painter.I.BeginFrame()),
        ("GroundJolt.Tick", (_, _) => GroundJolt.Tick()),
        ("Trace", (w, _) => w.Trace(Time.Delta)),
        ("OpenDebugScreens", (w, _) => w.OpenDebugScreens()),
        ("Atmosphere", (w, _) => w.Atmosphere(Time.Delta)),
        (null, (w, _) => w.TickDemos(Time.Delta)),
        ("TickFactories", (w, _) => w.TickFactories(Time.Delta)),
        ("TickRocketBuild", (w, _) => w.TickRocketBuild(Time.Delta)),
        (null, (w, _) => w.Hotkeys.TickKeys()),
        (null, (w, _) => w.FactoryGate.TickGate()),
        ("GameInput.Follow", (_, _) => GameInput.Follow()),
        (null, (w, _) => { if (w.SlowMotionMayTick) SlowMotion.Tick(RealClock.Dt); }),
        ("Halt.Apply", (_, _) => Halt.Apply()),
        (null, (w, _) => w.TickWeather()),
        (null, (w, _) => w.FinalDemo(Time.Delta)));

    /// <summary>The steps that follow while the party is played and time runs.</summary>
    [Lasting(Because.CATALOG)]
    static readonly FrameStep[] PLAY = FrameStep.List(BODY_PHASE,
        (null, (w, _) => w.BeamCandidate = w.FindBeamTarget(w.Protagonist)),
        ("SecondCandidate", (w, _) => w.SecondCandidate(live: true)),
        (null, (w, dt) => w.TickStats(dt)),
        ("UpdateTime", (w, dt) => w.UpdateTime(dt)),
        ("UpdateSpawns", (w, dt) => w.UpdateSpawns(dt)),
        (null, (w, dt) => w.GuardMiner(dt)),
        ("TutorialTick", (w, dt) => w.TrainingPen.TutorialTick(dt)),
        ("WarlordWatch", (w, dt) => w.WarlordWatch(dt)),
        (null, (_, dt) => ColossusField.I?.Tick(dt)),
        ("Meadow.Tick", (w, dt) => w.Meadow.Tick(w, dt)),
        ("SaveTick", (w, _) => w.SaveTick()),
        ("BalanceGunners", (w, dt) => w.BalanceGunners(dt)),
        ("StrollGunners", (w, dt) => w.StrollGunners(dt)),
        ("UpdateCamera", (w, dt) => w.UpdateCamera(dt)),
        (null, (w, _) => w.PerfLog.Perf()),
        (null, (w, _) => { if (w.blinkDemo) w.BlinkDemo(); }),
        ("fence.Tick", (w, dt) => w.fence?.Tick(dt)));

    /// <summary>The last steps of every frame before those of LATE (World.Late.cs).</summary>
    [Lasting(Because.CATALOG)]
    static readonly FrameStep[] SHOW = FrameStep.List(BODY_PHASE,
        ("UpdateLayers", (w, _) => w.UpdateLayers()),
        ("UpdateVisuals", (w, _) => w.UpdateVisuals()),
        ("DrawRuler", (w, _) => w.DrawRuler()));

    void UpdateBody()
    {
        FrameStep.Run(OPENING, this, Time.Delta);
        if (TickStand(Time.Delta)) Show();
        else TickGame(Time.Delta);
    }

    bool SlowMotionMayTick =>
        !ScreenStopsWorld && (GameInput.Feeding ? !GameInput.FedPause : !SettingsOpen && !GaitOpen && !Veiled && !Halt.Paused);

    void TickGame(float dt)
    {
        TickScenarios(dt);
        if (GameOver)
        {
            AimNobody();
            UpdateCamera(dt);
            Show();
            if (hud.Lives() && hud.RestartArmed && NewPartyAsked) StartAnew();
            return;
        }
        SpaceTime(dt);
        FrameProf.Mem(BODY_PHASE + "SpaceTime");
        if (TimeHeld)
        {
            AimNobody();
            UpdateCamera(dt);
        }
        else FrameStep.Run(PLAY, this, dt);
        Show();
    }

    /// <summary>
    /// Counts for statistics and achievements. A world that another one is about to replace counts nothing: the card of an
    /// achievement would go with it, unseen.
    /// </summary>
    void TickStats(float dt)
    {
        if (!StatsHere || FreshPass || Departing) return;
        GameStats.Tick(dt, ZeroSol ? 0 : Day);
        Achievements.Tick(dt);
    }

    void Show() => FrameStep.Run(SHOW, this, Time.Delta);

    /// <summary>Takes away what the players' beams would go to.</summary>
    void AimNobody()
    {
        BeamCandidate = null;
        SecondCandidate(live: false);
    }

    /// <summary>Looks for what the second player's beam would go to; with live = false, clears it.</summary>
    void SecondCandidate(bool live)
    {
        var second = Seat.Second.Hero;
        if (second.Lives()) second.Candidate = live ? FindBeamTarget(second) : null;
    }

    void StartAnew()
    {
        hud.PressRestart();
        if (loadScreen.Lives()) loadScreen.Dim(Scenes.Reload);
        else Scenes.Reload();
    }
}
