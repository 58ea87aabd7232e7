using System.Globalization;

namespace Tarnwel;

// The launch keys, and the conditions under which every run plays.
public sealed partial class Bot
{
    /// <summary>How many times faster the game runs without a window, unless a launch key says otherwise.</summary>
    const float BATCH_SPEED = 4;

    /// <summary>Limits of the speed that a launch key can set.</summary>
    const float SLOWEST = 0.25f, FASTEST = 40;

    /// <summary>Real seconds that a frame counts for without a window. The game's seconds are these times its speed.</summary>
    const float BATCH_STEP = 1f / 60;

    /// <summary>Number of runs that this program has begun. In a window every new world begins another.</summary>
    [Lasting(Because.PROGRAM)] static int runs;

    BotBrain.Level level = BotBrain.Level.Average;
    BotHands.Device device;

    /// <summary>Whether the bot also knows what hasn't been on its screen.</summary>
    bool seeAll;

    /// <summary>Files of the report and of the run's goals. batch: a label for the report; App.Batch is something else.</summary>
    string outPath = "", goalsPath = "", batch = "";

    /// <summary>The time scale, and the real minutes after which the run is cut off.</summary>
    float speed = App.Batch ? BATCH_SPEED : 1, minutes = 40;

    /// <summary>First sol on which the party may be saved for a person to go on with; 0 for never.</summary>
    int handoverSol;

    protected override void OnWake()
    {
        if (App.Ending)
        {
            phase = Phase.Done;
            return;
        }
        if (windowed) Object.Add<BotPackView>();
        ReadArgs();
        Prepare();
        (eyes, hands, Chronicle) = (new(seeAll), new(device), new(outPath, goalsPath));
        var report = Chronicle.R;
        (report.batch, report.seed, report.speed, report.seeAll) = (batch, World.Seed, speed, seeAll);
        report.device = device == BotHands.Device.Gamepad ? "gamepad" : "keyboard";
        report.level = level.ToString().ToLowerInvariant();
        brain = new(this, eyes, hands, level, World.Seed, Roster(Chronicle.Goals));
        Chronicle.Event("start", $"бот сел за пульт: {report.device}, {report.level}, зерно {report.seed}, ×{speed}");
        progressAt = (float)Time.Now;
        Chronicle.Write();
    }

    /// <summary>Returns the robots that the bot wants, as the file of goals lists them.</summary>
    public static List<BotBrain.RosterLine> Roster(BotChronicle.GoalFile file)
    {
        List<BotBrain.RosterLine> lines = [];
        foreach (var entry in file.roster)
        {
            if (Enum.TryParse(entry.job, ignoreCase: true, out Robot.Role job) && Enum.IsDefined(job))
                lines.Add(new(job, entry.count, Math.Max(entry.from, 1)));
            else Log.Warn($"Бот: в плане состава незнакомая работа «{entry.job}»");
        }
        return lines;
    }

    void ReadArgs()
    {
        foreach (string key in LaunchKeys.All)
        {
            int split = key.IndexOf('=') + 1;
            ReadKey(split > 0 ? key[..split] : key, key[split..]);
        }
        string root = GameConfig.Root ?? Environment.CurrentDirectory;
        if (goalsPath == "") goalsPath = Path.Combine(root, "tools", "bot_goals.json");
        runs++;
        if (outPath == "")
            outPath = Path.Combine(root, "reports", "runs", $"{BotChronicle.Clock("yyyyMMdd-HHmmss")}-{World.Seed}.json");
        else if (runs > 1) outPath = $"{Path.ChangeExtension(outPath, null)}-{runs}{Path.GetExtension(outPath)}";
    }

    void ReadKey(string name, string value)
    {
        bool numeric = float.TryParse(value, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number);
        switch (name)
        {
            case "--bot-device=":
                device = value == "gamepad" ? BotHands.Device.Gamepad
                    : value == "forced" ? BotHands.Device.Forced : BotHands.Device.Keyboard;
                break;
            case "--bot-level=":
                level = value == "perfect" ? BotBrain.Level.Perfect
                    : value == "novice" ? BotBrain.Level.Novice : BotBrain.Level.Average;
                break;
            case "--bot-handover=" when int.TryParse(value, out int sol): handoverSol = sol; break;
            case "--bot-speed=" when numeric: speed = Math.Clamp(number, SLOWEST, FASTEST); break;
            case "--bot-minutes=" when numeric: minutes = Math.Max(number, 1); break;
            case "--bot-out=": outPath = value; break;
            case "--bot-goals=": goalsPath = value; break;
            case "--bot-batch=": batch = value; break;
            case "--bot-see-all": seeAll = true; break;
        }
    }

    /// <summary>Sets up an honest game of normal difficulty, whatever is switched on. The settings file stays as it is.</summary>
    void Prepare()
    {
        GameConfig.Frozen = true;
        Cheats.InfiniteEnergy = Cheats.FreeBuilds = Cheats.Peace = Cheats.Ruler = Cheats.Tape = Cheats.Move = false;
        Halt.Paused = TreeCore.DebugForced = false;
        var (store, cfg) = (GameConfig.Store, GameConfig.I);
        store.boostFree = store.autoPay = store.fastPay = store.fastMove = false;
        (cfg.game.pauseUnfocused, cfg.tree.debug, cfg.game.hudOn, cfg.hardness.difficultyLevel) = (0, 0, 1, 1);
        App.RunInBackground = true;
        Cheats.TimeScale = Time.Scale = speed;
        if (!windowed) (Time.ForcedDelta, Display.VSync, Display.TargetRate) = (BATCH_STEP, 0, -1);
    }
}
