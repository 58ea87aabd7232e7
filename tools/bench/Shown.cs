using System.Diagnostics;
using SDL;
using Tarnwel;

namespace Bench;

/// <summary>
/// Frames as a player sees them on a machine without a graphics card, in a window of 1280 × 720. They take all its cores, so
/// their times by the clock mean something only while nothing else runs; the processors' work changes less.
/// </summary>
static class Shown
{
    /// <summary>Frames in a second of the game.</summary>
    const int SECOND = 60;

    /// <summary>Least number of robots that defend the base in the raid.</summary>
    const int ROBOTS = 40;

    /// <summary>The aim: milliseconds that a frame may take at sixty a second.</summary>
    const double SMOOTH = 16;

    static readonly Random random = new(5);

    public static readonly Rows.Row[] All =
    [
        Row("the base at night", static () => Begin("--night")),
        Row("a day in the wastes", static () => Begin()),
        Row("a day in the desert", static () => Begin("--biome=desert")),
        Row("a day in winter", static () => Begin("--biome=winter")),
        Row("a day on the islands", static () => Begin("--biome=islands")),
        Row("a day in the megapolis", static () => Begin("--biome=megapolis")),
        Row("a blood raid in a storm with forty robots", Raid),
        Row("two players, each with a half of the view", Two),
    ];

    static Rows.Row Row(string what, Action begin) => new("shown", Runs: 3, () => Play(begin),
        new($"ms a frame: {what}", SMOOTH), new("ms in the slowest frame", SMOOTH), new("ms of work by all processors"));

    static double[] Play(Action begin)
    {
        const int FRAMES = 5 * SECOND;
        SDL3.SDL_setenv_unsafe("LIBGL_ALWAYS_SOFTWARE", "1", 1);
        begin();
        for (int i = 0; i < 3 * SECOND; i++) App.Frame();   // not measured: much is made at first sight

        var all = new double[FRAMES];
        var before = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < FRAMES; i++)
        {
            long from = Stopwatch.GetTimestamp();
            App.Frame();
            all[i] = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
        }
        double work = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / FRAMES;
        return [Measure.Median(all), all.Max(), work];
    }

    static void Begin(params string[] keys)
    {
        Rows.Open(["--seed=5", "--screen=1280x720", .. keys]);
        (GameConfig.I.game.vsync, GameConfig.I.game.frameCap, GameConfig.I.game.framePace) = (0, 0, 0);
    }

    /// <summary>Begins a raid with all robots around the hero.</summary>
    static void Raid()
    {
        Begin("--gather", "--bloodnight", "--storm", "--day=30");
        var world = World.I;
        Cheats.InfiniteEnergy = true;
        foreach (var robot in world.Robots) robot.X = world.hero.X + random.Next(-300, 300);
        while (world.Robots.Count < ROBOTS) world.SpawnFor(Robot.Role.Gunner, side: 1, world.hero.X + random.Next(-300, 300));
    }

    static void Two()
    {
        const float APART = 1500;
        Begin("--coop");
        Seat.Second.Hero.X = World.I.hero.X + APART;
        World.I.SnapSecondView(Seat.Second.Hero.X);
    }
}
