namespace Tarnwel;

/// <summary>
/// "--bench": plays one fixed party through a day at the base, a fight by night, a boss and two players, times the frames, and
/// writes and sends a report of what it found, the passport.
/// </summary>
[RunOrder(-32050), NotSaved("контрольный прогон")]   // before DiceClock, with which the game's frame begins
public sealed partial class Bench : Component
{
    /// <summary>Seconds of each step.</summary>
    const float SETTLE = 3, BASE_T = 16, NIGHT_T = 18, BOSS_T = 40, COOP_T = 15, RESULT_T = 5;

    /// <summary>Seconds for which the result waits longer if its upload isn't done.</summary>
    const float UPLOAD_T = 10;

    /// <summary>Seconds after which the hero turns round at the base, again and again.</summary>
    const float BASE_TURN = 3;

    /// <summary>Seconds into their steps at which the brawl begins, and at which the boss's claws die: soon after, he rises.</summary>
    const float BRAWL_AT = 2, BOSS_RISE = 14;

    /// <summary>Number of creatures and of robots in the brawl.</summary>
    const int BRAWL = 16, BRAWL_ROBOTS = 20;

    /// <summary>
    /// Frames that are left out because they carry the cost of a set-up: of a fight, and of the second player's arrival.
    /// </summary>
    const int SKIP_FIGHT = 2, SKIP_JOIN = 5;

    /// <summary>
    /// Wait: the world is being built. Settle: it runs, but isn't measured yet. Base to Coop are measured. Menu: the result has been
    /// shown, and the pause menu is open.
    /// </summary>
    enum Step { Wait, Settle, Base, Night, Boss, Coop, Result, Menu }

    /// <summary>Returns the time in real seconds. Tests have a clock of their own.</summary>
    internal Func<double> Clock = static () => Time.SinceStart;

    Step step;

    /// <summary>Real time of this frame, and that at which the step began.</summary>
    double now, stepAt;

    /// <summary>Whether the brawl has begun.</summary>
    bool brawled;

    double InStep => now - stepAt;

    [OnStart(SceneStart.After)]
    static void Boot()
    {
        if (!App.Batch && Asked) Begin();
    }

    internal static Bench Begin()
    {
        Running = App.RunInBackground = Counters.MeasuresGpu = true;
        var canvas = Canvas.Make("Bench", ORDER);
        canvas.CatchesPointer = false;
        canvas.Object.Keep();
        var bench = canvas.Object.Add<Bench>();
        bench.BuildOverlay();
        var screen = Display.CurrentMode;
        Log.Info($"Контрольный прогон: начат, ограничители кадров сняты; экран {screen.Width}×{screen.Height}, " +
            $"{screen.Rate:0} Гц, окно {Display.Width}×{Display.Height}");
        return bench;
    }

    protected override void OnFrame()
    {
        double lastFrame = now;
        now = Clock();
        var w = BootLoop.Running ? null : World.I.Alive();
        if (step == Step.Result) ShowResult();
        else if (step == Step.Menu && !ReleaseMenu.IsOpen) Object.Discard();
        if (w == null) return;
        FrameProf.StagePaused = step is > Step.Wait and < Step.Result && (Halt.Paused || Halt.TimeStopped);
        if (FrameProf.StagePaused)
        {
            Pause(now - lastFrame);
            return;
        }
        Sample(now - lastFrame, w);
        switch (step)
        {
            case Step.Wait: Go(Step.Settle); break;
            case Step.Settle: Settle(w); break;
            case Step.Base: PlayBase(w); break;
            case Step.Night: PlayNight(w); break;
            case Step.Boss or Step.Coop: PlayBoss(w); break;
        }
    }

    /// <summary>Lets the step last longer by a frame in which the game is paused, and leaves that frame out of the figures.</summary>
    void Pause(double seconds)
    {
        stepAt += seconds;
        if (runAt >= 0) runAt += seconds;
        skip = Math.Max(skip, 1);
        gcAt += Counters.Collections(0) - spikeGc;
        (allocAt, spikeGc) = (Counters.AllocatedBytes, Counters.Collections(0));
    }

    void Go(Step next) => (step, stepAt) = (next, now);

    /// <summary>Shows how long the step still lasts; returns true once it is over.</summary>
    bool Lasted(float seconds)
    {
        Say(cur?.title ?? "подготовка", seconds - InStep);
        return InStep >= seconds;
    }

    void Settle(World w)
    {
        if (!Lasted(SETTLE)) return;
        Fill();
        if (Snow) Weather.I.Alive()?.Force(Weather.Phase.Blizzard, Weather.RainKind.Water);
        w.BenchLawn();
        w.BenchHome(day: true);
        Open(Step.Base, "base_day", "База, день");
    }

    void PlayBase(World w)
    {
        w.BenchDrive((int)(InStep / BASE_TURN) % 2 == 0 ? 1 : -1, boost: false);
        if (!Lasted(BASE_T)) return;
        Close();
        w.BenchDrive(0, boost: false);
        w.BenchHome(day: false);
        w.BenchNight();
        Open(Step.Night, "night_fight", "Ночь, бой");
    }

    void PlayNight(World w)
    {
        if (!brawled && InStep >= BRAWL_AT)
        {
            (brawled, skip) = (true, SKIP_FIGHT);
            w.BenchBrawl(BRAWL, BRAWL_ROBOTS);
        }
        if (!Lasted(NIGHT_T)) return;
        Close();
        Open(Step.Boss, "boss", w.BenchBoss(BOSS_RISE) ? "Босс" : "Босс (босса нет)");
        skip = SKIP_FIGHT;
    }

    /// <summary>Plays the fight with the boss, and goes on with it when the second player has joined.</summary>
    void PlayBoss(World w)
    {
        w.BenchBossDrive();
        if (!Lasted(step == Step.Boss ? BOSS_T : COOP_T)) return;
        Close();
        if (step == Step.Boss && CoopOn)
        {
            w.JoinSecond(keyHalves: true);
            Open(Step.Coop, "coop", "Кооп");
            skip = SKIP_JOIN;
            return;
        }
        w.BenchFree();
        Finish();
        Go(Step.Result);
    }

    void ShowResult()
    {
        Tail(RESULT_T - InStep);
        if (InStep < RESULT_T + (uploading ? UPLOAD_T : 0)) return;
        if (!StayOpen)
        {
            App.Quit();
            return;
        }
        label.Text = resultText + sent;
        ReleaseMenu.OpenIfClosed(by: -1);
        Go(Step.Menu);
    }
}
