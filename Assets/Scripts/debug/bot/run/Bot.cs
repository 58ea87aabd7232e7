using System.Diagnostics;

namespace Tarnwel;

/// <summary>
/// The project's play-tester: it plays the first seat through a virtual device, as a person would, and writes a report.
/// This class runs its eyes, brain and hands, for as long as the world lives.
/// </summary>
[NotSaved("бот: приходит с ключом запуска")]
public sealed partial class Bot : Component
{
    /// <summary>Check: the hands prove that the game hears them.</summary>
    enum Phase { Check, Play, Done }

    /// <summary>Frames after which the bot plays even if its hands haven't proved that the game hears them.</summary>
    const int CHECK_FRAMES = 40;

    /// <summary>The most seconds that a frame counts for the hands, so that a long one doesn't jerk the stick.</summary>
    const float LONGEST_STEP = 0.1f;

    public static bool Requested => LaunchKeys.Has("--bot");

    public BotChronicle Chronicle { get; private set; }

    readonly Stopwatch clock = Stopwatch.StartNew();

    /// <summary>Whether the game has a window at all, full screen or not.</summary>
    readonly bool windowed = !App.Batch;
    BotHands hands;
    BotEyes eyes;
    BotBrain brain;
    Phase phase;
    int checkFrames;

    /// <summary>The brain's last failure; empty if it has had none.</summary>
    string lastError = "";

    protected override void OnFrame()
    {
        if (closeAt > 0 && Time.SinceStart >= closeAt)
        {
            closeAt = -1;
            App.Quit();
            return;
        }
        if (World.I.Alive() is not { } w || phase == Phase.Done) return;
        if (windowed) WatchHuman();
        float dt = Math.Min(Time.RealDelta, LONGEST_STEP), now = (float)Time.Now;
        if (phase == Phase.Check) CheckHands(dt);
        else if (!EndsEarly(w, now)) Play(w, dt, now);
    }

    void CheckHands(float dt)
    {
        hands.Axis = 1;
        hands.Apply(dt);
        if (!hands.Checked)
        {
            if (++checkFrames <= CHECK_FRAMES) return;
            Chronicle.Event("hands", "самопроверка рук не закончилась — играю как есть");
        }
        if (hands.Note != "") Chronicle.Event("hands", hands.Note);
        Chronicle.R.hands = hands.Kind.ToString().ToLowerInvariant();
        (hands.Axis, phase) = (0, Phase.Play);
    }

    void Play(World w, float dt, float now)
    {
        eyes.Look(w, now);
        if (!takeover)
        {
            TickBrain(Time.Delta > 0 ? Time.Delta : dt, now);
            hands.Apply(dt);
        }
        Chronicle.Tick(w, now, takeover ? "руль у человека" : brain.Doing);
        Watchdog(w, now);
        Ends(w);
    }

    void TickBrain(float dt, float now)
    {
        try { brain.Tick(dt, now); }
        catch (Exception error)
        {
            (hands.Axis, hands.Beam, hands.Boost) = (0, false, false);
            string message = $"{error.GetType().Name}: {error.Message}";
            if (message == lastError) return;
            lastError = message;
            Chronicle.Event("error", "ошибка в голове бота — отпустил клавиши: " + message, BotChronicle.HeroX);
            Log.Exception(error);
        }
    }
}
