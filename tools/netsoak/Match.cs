using System.Text.Json;

namespace Tarnwel.NetSoak;

/// <summary>Starts a host, a guest and a relay between them, lets them play a scenario, and keeps what they said.</summary>
public sealed class Match
{
    /// <summary>
    /// PLAY: first argument of this program's processes that play one side each. DUMP_FILE: file into which a side writes its worlds.
    /// </summary>
    public const string PLAY = "play", DUMP_FILE = "dump.txt";

    /// <summary>
    /// Begins all complaints of the world's planner, mostly of things without room. The guest's own world is another each time,
    /// and some have too little room.
    /// </summary>
    const string PLANNER = "Разметчик";

    /// <summary>
    /// Begins the watchdog's warnings that a frame takes long, as it may on a busy machine. A game that really hangs is silent.
    /// </summary>
    const string SLOW = "Сторож: ";

    /// <summary>
    /// Milliseconds without a line from either side after which they count as hung, and that the guest gets for leaving.
    /// </summary>
    const int HUNG = 180_000, LEAVING = 2000;

    static readonly string[] NAMES = ["host", "guest"];

    /// <summary>Gives the software driver no threads of its own: on a busy machine they mostly wait for each other.</summary>
    static readonly Dictionary<string, string> ONE_THREAD = new() { ["LP_NUM_THREADS"] = "0" };

    readonly Scenario scenario;
    readonly string folder;
    readonly Action<string> tell;

    /// <summary>Milliseconds of the system's clock at which either side last wrote a line.</summary>
    long heardAt = Environment.TickCount64;

    /// <summary>The network's lines, and all errors, each beginning with "host: " or "guest: ".</summary>
    public readonly List<string> NetLines = [], Errors = [];
    public Tally Tally { get; private set; } = new();

    Match(Scenario scenario, string folder, Action<string> tell) =>
        (this.scenario, this.folder, this.tell) = (scenario, folder, tell);

    /// <param name="folder">Gets each side's files and log.</param>
    /// <param name="tell">Hears of progress and errors as they come, on several threads.</param>
    public static Match Play(Scenario scenario, string folder, Action<string> tell = null)
    {
        var match = new Match(scenario, folder, tell);
        match.Run();
        return match;
    }

    void Run()
    {
        int port = Relay.FreePort();
        using var relay = new Relay(port, scenario.Seed, scenario.GoodNet);
        using StreamWriter hostLog = LogOf(0), guestLog = LogOf(1);
        using ChildProcess host = Start(0, port, hostLog), guest = Start(1, relay.Port, guestLog);
        while (!host.WaitForEnd(1000) && Environment.TickCount64 - heardAt < HUNG) { }
        if (!host.Ended) Fail("host: hangs");
        else if (host.ExitCode != 0) Fail($"host: ended with code {host.ExitCode}");
        if (guest.WaitForEnd(LEAVING) && guest.ExitCode != 0) Fail($"guest: ended with code {guest.ExitCode}");
        foreach (var side in new[] { host, guest })
        {
            side.Kill();
            side.WaitForEnd(-1);
        }
        if (Tally.ticks < scenario.Seconds * 60 && scenario.GuestVanishesAt == 0) Fail($"host: played only {Tally.ticks} ticks");
    }

    string FolderOf(int seat) => Directory.CreateDirectory(Path.Combine(folder, NAMES[seat])).FullName;
    StreamWriter LogOf(int seat) => new(Path.Combine(FolderOf(seat), "log.txt")) { AutoFlush = true };

    ChildProcess Start(int seat, int port, StreamWriter log) => Desktop.Start("dotnet",
        [typeof(Match).Assembly.Location, PLAY, JsonSerializer.Serialize(scenario), $"{seat}", $"{port}", FolderOf(seat)],
        environment: ONE_THREAD, output: line => Hear(seat, line, log, error: false),
        errors: line => Hear(seat, line, log, error: true));

    void Hear(int seat, string line, StreamWriter log, bool error)
    {
        lock (NetLines)
        {
            log.WriteLine(line);
            heardAt = Environment.TickCount64;
            if (error && !line.StartsWith(PLANNER) && !line.StartsWith(SLOW)) Fail($"{NAMES[seat]}: {line}");
            else if (line.StartsWith("Сеть: ")) NetLines.Add($"{NAMES[seat]}: {line}");
            else if (seat == 0 && line.StartsWith(Player.TALLY))
            {
                Tally = Json.Read<Tally>(line[Player.TALLY.Length..]);
                tell?.Invoke(Tally.ToString());
            }
        }
    }

    void Fail(string what)
    {
        lock (NetLines) Errors.Add(what);
        tell?.Invoke(what);
    }

    /// <summary>All pairs of lines in which the two dumps differ, from the first shared world on.</summary>
    public IEnumerable<(string Host, string Guest)> Differences()
    {
        // Each process has its own clock, and its own world before the shared one.
        IEnumerable<string> Shared(int seat) => File.ReadLines(Path.Combine(FolderOf(seat), DUMP_FILE))
            .SkipWhile(static line => line != "#раунд 1").Where(static line => !line.Contains(" ~часы "));
        return Shared(0).Zip(Shared(1)).Where(static pair => pair.First != pair.Second);
    }
}
