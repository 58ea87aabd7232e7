using System.Globalization;
using System.Text;
using InputTick = Tarnwel.GameInput.InputTick;

namespace Tarnwel;

/// <summary>
/// Records both players' input to a file, or plays such a file back. That repeats the run exactly if the game is started with the
/// seed and the launch keys that the file names. Even while it records, the game takes its input from the tape's ticks, not
/// from the devices. Runs right after DiceClock, which counts the tick, and before anybody reads input.
/// </summary>
[RunOrder(-31990)]
[NotSaved("лента ввода: живёт в своём файле")]
public sealed partial class InputTape : Component
{
    public enum Mode { Off, Record, Replay }

    const string RECORD = "--record=", REPLAY = "--replay=", SEED = "--seed=", END = "end=";

    [Lasting(Because.LAUNCH_KEY)] public static Mode Kind;
    [Lasting(Because.LAUNCH_KEY)] static string path;

    StreamWriter writer;
    List<Change> tape = [];

    /// <summary>Index of the first change that hasn't happened yet.</summary>
    int next;

    /// <summary>For each player the current input.</summary>
    readonly InputTick[] last = new InputTick[Seat.MAX];

    /// <summary>For each player whether a tick of his has been recorded yet.</summary>
    readonly bool[] had = new bool[Seat.MAX];

    /// <summary>
    /// File for the world's fingerprints while recording, with which those of a replay can be compared; null otherwise.
    /// </summary>
    public static string PrintsPath => Kind == Mode.Record ? path + ".prints" : null;

    /// <summary>Reads a launch key; returns false when it is none of the tape's.</summary>
    public static bool Key(string a)
    {
        var kind = a.StartsWith(RECORD) ? Mode.Record : a.StartsWith(REPLAY) ? Mode.Replay : Mode.Off;
        if (kind == Mode.Off) return false;
        (Kind, path) = (kind, a[(a.IndexOf('=') + 1)..]);
        return true;
    }

    public static void Attach(SceneObject world)
    {
        if (Kind != Mode.Off && world.Get<InputTape>() == null) world.Add<InputTape>().Open();
    }

    void Open()
    {
        GameInput.FeedPauseReset();
        try
        {
            if (Kind == Mode.Record) Begin();
            else Read();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Error($"Лента ввода: {path} не открыть: {error.Message}");
            Enabled = false;
        }
    }

    void Begin()
    {
        // Each line is written at once, so that the tape of a run that crashes isn't lost.
        writer = new(path, append: false) { NewLine = "\n", AutoFlush = true };
        Write("# лента ввода Tarnwel 1");
        Write($"seed={World.Seed}");
        var keys = App.Args.Where(static key => key.StartsWith("--") && !key.StartsWith(RECORD) && !key.StartsWith(SEED));
        Write("keys=" + string.Join(' ', keys));
        Log.Info("Лента ввода: запись в " + path);
    }

    /// <summary>Writes a line of the tape. A full disk ends the tape, but not the game that takes its input from here.</summary>
    void Write(string line)
    {
        try { writer?.WriteLine(line); }
        catch (IOException error)
        {
            Log.Error($"Лента ввода: {path} не дописать: {error.Message}");
            writer = null;
        }
    }

    void Read()
    {
        string[] lines = File.ReadAllLines(path);
        tape = [.. lines.Select(Change.Parse).OfType<Change>()];
        Log.Info($"Лента ввода: повтор {path}, строк {tape.Count}");
        int lost = lines.Count(static line => !Change.IsRemark(line)) - tape.Count;
        if (lost > 0) Log.Warn($"Лента ввода: строк не понять: {lost} — повтор разойдётся с записью");
        bool ended = lines.Any(static line => line.StartsWith(END));
        if (!ended) Log.Warn("Лента ввода: запись оборвана — дальше держится последний ввод");
    }

    protected override void OnFrame()
    {
        if (Kind == Mode.Record) Record();
        else Play();
        (GameInput.First.Fed, GameInput.Second.Fed) = (last[0], last[1]);
        GameInput.Feeding = true;
        GameInput.FeedPause(last[0], last[1]);
        // A menu that has opened in this tick stops time before anybody moves.
        Halt.Apply();
    }

    void Record()
    {
        for (int seat = 0; seat < Seat.MAX; seat++)
        {
            var input = Seat.All[seat].Input;
            var tick = input.On ? input.Sample() : default;
            tick.Wish = ScreenWishes.Take(seat);
            if (!had[seat] || tick != last[seat]) Write(Line(Dice.Tick, seat, tick));
            (last[seat], had[seat]) = (tick, true);
        }
    }

    void Play()
    {
        for (; next < tape.Count && tape[next].Tick <= Dice.Tick; next++)
            if (tape[next].Seat is 0 or 1) last[tape[next].Seat] = tape[next].Input;
    }

    protected override void OnGone()
    {
        Write($"{END}{Dice.Tick}");
        writer?.Dispose();
        GameInput.First.Fed = GameInput.Second.Fed = null;
        GameInput.Feeding = false;
        GameInput.FeedPauseReset();
    }

    /// <summary>Writes a line that <see cref="Change.Parse"/> reads. The input's Wish is a part of Pressed and Firm.</summary>
    public static string Line(int tick, int seat, InputTick input)
    {
        int boost = input.Boost ? 1 : 0;
        return string.Create(CultureInfo.InvariantCulture,
            $"{tick} {seat} {input.Held} {input.Pressed} {input.Firm} {input.Axis} {boost}");
    }
}
