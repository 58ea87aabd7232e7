namespace Tarnwel;

/// <summary>Writes what happens in a party into the run's log, for finding faults that nobody watched.</summary>
public static partial class GameTrace
{
    /// <summary>
    /// Whether the developer has switched the trace off in the settings window. Every configuration that is loaded later in the
    /// run takes its switch from here, so that it doesn't turn the trace on again.
    /// </summary>
    [Lasting(Because.TOOL)] public static bool Muted;

    /// <summary>Whether the trace is written. In the players' mode it always is.</summary>
    public static bool On => GameConfig.Loaded && (ReleaseMode.On || GameConfig.I.game.TraceOn);

    /// <summary>Writes an event into the log. Both texts are in Russian.</summary>
    /// <param name="kind">Names the thing to which it happened.</param>
    public static void Ev(string kind, string text)
    {
        if (On) RunLog.Line($"ev {kind}: {text}");
    }

    /// <summary>Rounds a number for the log.</summary>
    public static int R(float v) => Maths.RoundInt(v);

    [OnStart(SceneStart.After)]
    static void Start()
    {
        var ticker = new SceneObject("GameTrace");
        ticker.Keep();
        ticker.Add<Ticker>();
    }

    /// <summary>Logs snapshots of the world's state, by real time, so that they go on while the game is paused.</summary>
    [NotSaved("ведёт подробный журнал")]
    sealed class Ticker : Component
    {
        /// <summary>Minimum seconds between two snapshots, whatever the settings say.</summary>
        const float LEAST_GAP = 0.1f;

        /// <summary>Seconds until the next snapshot.</summary>
        float t;
        bool snapFailed;

        protected override void OnFrame()
        {
            // Muted no longer agrees with the switch in the settings.
            if (GameConfig.Loaded && Muted == GameConfig.I.game.TraceOn)
            {
                Muted = !Muted;
                Log.Info(Muted ? "Подробный журнал: автор выключил" : "Подробный журнал: автор включил");
            }
            if (!On || (t -= Time.RealDelta) > 0) return;
            t = Math.Max(GameConfig.I.game.traceEvery, LEAST_GAP);
            try { Snap(); }
            catch (Exception error)
            {
                if (!snapFailed)
                    Log.Warn($"Журнал: снимок не снят — {error.GetType().Name}: {error.Message}\n{error.StackTrace}");
                snapFailed = true;
            }
        }
    }
}
