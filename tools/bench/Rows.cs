using Tarnwel;

namespace Bench;

/// <summary>What is measured, and what it should come to.</summary>
static class Rows
{
    const double MEGABYTE = 1 << 20;

    /// <summary>Megabytes by which the heap of the very same world differs from one look to the next.</summary>
    const double HEAP_NOISE = 1;

    /// <summary>Frames in a second of the game.</summary>
    const int SECOND = 60;

    /// <param name="Aim">What the figure should come to at most, or with AtLeast at least; NaN when none is set.</param>
    /// <param name="AtLeast">Whether more is better.</param>
    public readonly record struct Figure(string What, double Aim = double.NaN, bool AtLeast = false)
    {
        public string Verdict(double figure) =>
            double.IsNaN(Aim) ? "" : (AtLeast ? figure >= Aim : figure <= Aim) ? "reached" : "missed";
    }

    /// <param name="Runs">How often it is played; of each figure the best one counts.</param>
    /// <param name="Play">Plays it once; returns its figures.</param>
    public sealed record Row(string Name, int Runs, Func<double[]> Play, params Figure[] Figures);

    /// <summary>Most frames bring nothing new; whatever is painted and sent in each of them must not cost memory.</summary>
    static readonly Figure usualBytes = new("bytes allocated in the median frame", 0);

    public static readonly Row[] All =
    [
        new("boot",    5, Boot,    new("MB after the boot without a window", 350), new("seconds of work until then")),
        Start.Row,
        new("reloads", 1, Reloads, new("more objects after 30 reloads", 0), new("more assets", 0), new("more MB", HEAP_NOISE)),
        new("hours",   1, Hours.Play, new("more objects that stay after two more hours of play", 0), new("more assets", 0),
                                   new("more MB", HEAP_NOISE)),
        new("quiet",   5, Quiet,   new("times real time on a quiet day without a window", 50, AtLeast: true),
                                   usualBytes, new("bytes on average, with the creatures that come at dusk", 5)),
        new("raid",    5, Raid,    new("times real time in a blood raid on sol 12 without a window", 25, AtLeast: true),
                                   usualBytes, new("bytes on average", 500)),
        new("storm",   3, Storm,   new("ms a frame: a full base, blood raid, storm and the first save on sol 30", 2),
                                   new("ms in the slowest frame", 8), new("bytes allocated in the median frame"),
                                   new("bytes on average"),
                                   new("ms for the hash of this world that two machines compare", 2)),
        new("boss",    3, Boss,    new("ms a frame: titan, warlord and a squad against the salt den's boss", 4),
                                   new("ms in the slowest frame"), usualBytes, new("bytes on average", 500)),
        new("snow",    3, Snow,    new("ms a frame: a blizzard on full snow cover, beyond those of a calm day", 1.5),
                                   usualBytes, new("bytes on average", 5)),
        new("sky",     3, Sky,     usualBytes, new("bytes on average, with sun shafts, clouds, birds and water", 5)),
        new("crowd",   3, Crowd.Play, new("ms a frame: 10,000 moving sprites of 300 sheets"), new("ms under 200 lamps")),
        .. Shown.All,
    ];

    /// <summary>Starts the game with launch keys and plays its first second. Nothing is really drawn, even in a window.</summary>
    internal static void Begin(params string[] keys)
    {
        Open(keys, shown: false);
        // The frame counter gets a bar for each second by the clock, so on a busy machine a row would cost more memory.
        GameConfig.I.game.fpsOn = 0;
    }

    /// <summary>Like Begin, but what a window shows is really drawn, unless shown is false.</summary>
    internal static void Open(string[] keys, bool shown = true)
    {
        // What a row changes in the settings holds for this run, but isn't written to the project's files.
        GameConfig.Frozen = true;
        World.DefineScene();
        if (!App.Begin(keys)) throw new InvalidOperationException("No window can be opened.");
        if (!App.Batch && !shown) UndrawnWindow.TakeOver();
        Time.ForcedDelta = 1f / SECOND;
        while (BootLoop.Running) App.Frame();
        Frames(SECOND);
    }

    static void Frames(int count)
    {
        for (int i = 0; i < count; i++) App.Frame();
    }

    static double[] Boot()
    {
        Begin("-batchmode", "--seed=5");
        return [Environment.WorkingSet / MEGABYTE, Environment.CpuUsage.TotalTime.TotalSeconds];
    }

    static double[] Reloads()
    {
        Begin("-batchmode", "--seed=5");
        Reload(5);
        double[] before = Census();
        Reload(30);
        return Growth(before);
    }

    static void Reload(int times)
    {
        for (int i = 0; i < times; i++)
        {
            Scenes.Reload();
            Frames(SECOND);
        }
    }

    /// <summary>Objects, assets, megabytes.</summary>
    internal static double[] Census()
    {
        for (int i = 0; i < 2; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        return [Scenes.Objects().Count, Scenes.LoadedAssets<Asset>().Length, GC.GetTotalMemory(true) / MEGABYTE];
    }

    static double[] Growth(double[] before) => [.. Census().Zip(before, (now, then) => now - then)];

    static double[] Quiet()
    {
        Begin("-batchmode", "--seed=5");
        return Speed(180 * SECOND);
    }

    static double[] Raid()
    {
        Begin("-batchmode", "--seed=5", "--gather", "--bloodnight", "--day=12");
        // A game with a window does this while it boots.
        World.I.WarmDeaths();
        // With the hero's death the raid would end, and a rebirth would be measured in its place.
        Cheats.InfiniteEnergy = true;
        Frames(10 * SECOND);
        return Speed(60 * SECOND);
    }

    /// <summary>How many times as fast as real time, and the median and the mean of the bytes in a frame.</summary>
    static double[] Speed(int frames)
    {
        var bytes = new double[frames];
        double from = Measure.SecondsWorked;
        for (int i = 0; i < frames; i++) bytes[i] = Measure.Bytes(App.Frame);
        return [frames / (double)SECOND / (Measure.SecondsWorked - from), Measure.Median(bytes), bytes.Average()];
    }

    static double[] Storm()
    {
        Begin("--seed=5", "--gather", "--bloodnight", "--storm", "--day=30", "--saveat=8",
            "--save=" + Path.Combine(Folders.Persistent, "bench.json"));
        // The save that --saveat wants falls into the measured frames.
        Frames(5 * SECOND);
        double[] own = Own(5 * SECOND);
        // A network game takes a hash every second, so most of them run code that has long been compiled for speed.
        const int EARLIER_HASHES = 60;
        for (int i = 0; i < EARLIER_HASHES; i++)
        {
            World.I.WorldHash(tick: -1);
            Frames(5);
        }
        double[] hashes = [.. Enumerable.Range(0, 5).Select(static _ => Measure.Milliseconds(static () => World.I.WorldHash(tick: -1)))];
        return [.. own, Measure.Median(hashes)];
    }

    static double[] Boss()
    {
        // The boss rises soon after his claws have died.
        const int CLAWS_DIE_AFTER = 2;
        string party = Path.Combine(Folders.Persistent, "bench.json");
        File.Copy(Path.Combine(Folders.Streaming, "bench_save.json"), party);
        Begin("--save=" + party, "--load");
        World.I.BenchBoss(CLAWS_DIE_AFTER);
        World.I.BenchBossDrive();
        Frames((CLAWS_DIE_AFTER + 2) * SECOND);
        return Own(5 * SECOND);
    }

    static double[] Snow()
    {
        Begin("--seed=5", "--biome=winter", "--peace");
        Frames(30 * SECOND);
        double calm = Own(5 * SECOND)[0];
        GameConfig.I.snow.start = GameConfig.I.snow.layer;
        Scenes.Reload();
        Frames(SECOND);
        var weather = World.I.weather;
        weather.Force(Weather.Phase.Blizzard, Weather.RainKind.Water);
        Frames(30 * SECOND);
        double[] blizzard = Own(5 * SECOND);
        return [blizzard[0] - calm, .. blizzard[2..]];
    }

    static double[] Sky()
    {
        Begin("--seed=5", "--biome=islands", "--peace", "--birds");
        Frames(30 * SECOND);
        return Own(10 * SECOND)[2..];
    }

    /// <summary>
    /// What the game and the engine do in a frame, without the graphics driver: milliseconds of the median and of the slowest
    /// frame, and the median and the mean of the bytes.
    /// </summary>
    static double[] Own(int frames)
    {
        double[] all = new double[frames], bytes = new double[frames];
        for (int i = 0; i < frames; i++) bytes[i] = Measure.Bytes(() => all[i] = Measure.Milliseconds(App.Frame));
        return [Measure.Median(all), all.Max(), Measure.Median(bytes), bytes.Average()];
    }
}
