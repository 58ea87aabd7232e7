namespace Tarnwel;

// What happens in a frame, in its order. The marks let the profiler tell the steps apart.
public partial class World
{
    void UpdateBody()
    {
        ScreenSetup.Tick();
        FrameProf.Mem("ход: ScreenSetup.Tick");
        FramePace.Tick();
        FrameProf.Mem("ход: FramePace.Tick");
        GameInput.TickCursor(SettingsOpen || GaitOpen || LayoutScreen.Holds);
        FrameProf.Mem("ход: GameInput.TickCursor");
        Painter.I.BeginFrame();
        FrameProf.Mem("ход: Painter.I.BeginFrame");
        GroundJolt.Tick();
        FrameProf.Mem("ход: GroundJolt.Tick");
        Trace(Time.Delta);
        FrameProf.Mem("ход: Trace");
        OpenDebugScreens();
        FrameProf.Mem("ход: OpenDebugScreens");
        Atmosphere(Time.Delta);
        FrameProf.Mem("ход: Atmosphere");
        TickDemos(Time.Delta);
        TickFactories(Time.Delta);
        FrameProf.Mem("ход: TickFactories");
        TickRocketBuild(Time.Delta);
        FrameProf.Mem("ход: TickRocketBuild");
        TickKeys();
        TickGate();
        if (SlowMotionRuns) SlowMotion.Tick(RealClock.Dt);
        Halt.Apply();
        FrameProf.Mem("ход: Halt.Apply");
        TickWeather();
        FinalDemo(Time.Delta);

        if (TickStand(Time.Delta)) Show();
        else TickGame(Time.Delta);
    }

    bool SlowMotionRuns =>
        !ScreenStopsWorld && (GameInput.Feeding ? !GameInput.FedPause : !SettingsOpen && !GaitOpen && !Veiled && !Halt.Paused);

    void TickGame(float dt)
    {
        TickScenarios(dt);
        if (GameOver)
        {
            AimNobody();
            UpdateCamera(dt);
            UpdateLayers();
            if (hud.Lives() && hud.RestartArmed && AnewAsked) StartAnew();
            return;
        }
        SpaceTime(dt);
        FrameProf.Mem("ход: SpaceTime");
        if (TimeHeld)
        {
            AimNobody();
            UpdateCamera(dt);
        }
        else TickPlay(dt);
        Show();
    }

    void TickPlay(float dt)
    {
        BeamCandidate = FindBeamTarget(Protagonist);
        SecondCandidate(true);
        FrameProf.Mem("ход: SecondCandidate");
        if (StatsHere)
        {
            GameStats.Tick(dt, ZeroSol ? 0 : Day);
            Achievements.Tick(dt);
        }
        UpdateTime(dt);
        FrameProf.Mem("ход: UpdateTime");
        UpdateSpawns(dt);
        FrameProf.Mem("ход: UpdateSpawns");
        GuardMiner(dt);
        TutorialTick(dt);
        FrameProf.Mem("ход: TutorialTick");
        WarlordWatch(dt);
        FrameProf.Mem("ход: WarlordWatch");
        ColossusField.I?.Tick(dt);
        Meadow.Tick(this, dt);
        FrameProf.Mem("ход: Meadow.Tick");
        SaveTick();
        FrameProf.Mem("ход: SaveTick");
        BalanceGunners(dt);
        FrameProf.Mem("ход: BalanceGunners");
        StrollGunners(dt);
        FrameProf.Mem("ход: StrollGunners");
        UpdateCamera(dt);
        FrameProf.Mem("ход: UpdateCamera");
        if (!float.IsNaN(perf)) Perf();
        if (blinkDemo) BlinkDemo();
        fence?.Tick(dt);
        FrameProf.Mem("ход: fence.Tick");
    }

    /// <summary>The end of every frame but those of a lost game.</summary>
    void Show()
    {
        UpdateLayers();
        FrameProf.Mem("ход: UpdateLayers");
        UpdateVisuals();
        FrameProf.Mem("ход: UpdateVisuals");
        DrawRuler();
        FrameProf.Mem("ход: DrawRuler");
    }

    void AimNobody()
    {
        BeamCandidate = null;
        SecondCandidate(false);
    }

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
