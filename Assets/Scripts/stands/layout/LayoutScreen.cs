using System.Globalization;

namespace Tarnwel;

/// <summary>
/// Shows how the planner has laid a world out, one world after another: the whole map as a picture, with what is wrong on it.
/// Without a window it only judges a batch of worlds for the log.
/// </summary>
public sealed partial class LayoutScreen : Component
{
    /// <summary>Launch keys: one opens the screen, the other gives the number of worlds to judge without a window.</summary>
    const string KEY = "--layout", RUNS_KEY = "--layoutruns=";

    /// <summary>Name under which the screen keeps input from the game.</summary>
    const string HOLD = "layout";

    /// <summary>
    /// SETTLE: seconds until everything stands in its place and is judged. FREEZE: seconds until the picture is complete.
    /// </summary>
    const float SETTLE = 1, FREEZE = 1.6f;

    /// <summary>Number of frames that the cameras need to take a new picture of the world.</summary>
    const int RESHOOT = 3;

    /// <summary>Whether the launch key asked for this screen; null until somebody wants to know.</summary>
    [Lasting(Because.STAND)] static bool? requested;

    /// <summary>Whether the developer has left the screen for the game.</summary>
    [Lasting(Because.STAND)] static bool dismissed;

    /// <summary>Worlds still to be judged without a window, this one included.</summary>
    [Lasting(Because.STAND)] static int runsLeft;

    /// <summary>True while the layout screen is open and controls the world, the view and the keys.</summary>
    [Lasting(Because.STAND)] public static bool Holds;

    World world;

    /// <summary>Real seconds since the screen opened.</summary>
    float age;

    /// <summary>
    /// frames: frames since the screen opened; once the world has been judged, frames since then. reshoot: frames for which the
    /// picture is still to be taken again.
    /// </summary>
    int frames, reshoot;

    /// <summary>Whether SETTLE and FREEZE have passed: the world is judged, and the picture is complete.</summary>
    bool settled, frozen;

    /// <summary>The areas around things that must stay in clear view.</summary>
    List<Layout.Window> windows = [];

    /// <summary>Faults of the layout; null until the world has been checked.</summary>
    List<Layout.Trouble> troubles;

    /// <summary>Whether the launch key asked for this screen and nobody has left it for the game.</summary>
    public static bool Requested => (requested ??= ReadKeys()) && !dismissed;

    /// <summary>Whether there is a window to show the screen in.</summary>
    public static bool Windowed => !App.NoGraphics;

    /// <summary>Reads the launch keys, also the number of runs; returns whether they ask for this screen.</summary>
    static bool ReadKeys()
    {
        foreach (string key in App.Args)
            if (key.StartsWith(RUNS_KEY, StringComparison.Ordinal) &&
                int.TryParse(key.AsSpan(RUNS_KEY.Length), CultureInfo.InvariantCulture, out int runs))
                runsLeft = Math.Max(runs, 1);
        return App.Args.Contains(KEY);
    }

    /// <summary>Opens the screen for a world that has just been laid out; without a window it only judges that world.</summary>
    public static LayoutScreen Raise(World world)
    {
        if (!Windowed) return new SceneObject(nameof(LayoutScreen), world.Object).Add<LayoutScreen>().For(world);
        var screen = Canvas.Make(nameof(LayoutScreen), ORDER, world.Object).Object.Add<LayoutScreen>().For(world);
        MakeTargets();
        Holds = true;
        Halt.Hold(HOLD, Halt.What.Input | Halt.What.Keys);
        LoadView();
        screen.BuildUi();
        return screen;
    }

    LayoutScreen For(World laidOut)
    {
        world = laidOut;
        return this;
    }

    protected override void OnFrame()
    {
        // Left in this very frame: the world and its camera belong to the game again.
        if (Windowed && !Holds) return;
        age += RealClock.Dt;
        frames++;
        if (!settled && age >= SETTLE && frames > 2)
        {
            settled = true;
            frames = 0;
            Settle();
        }
        if (!Windowed) return;
        // In every frame, since the pause key, a window that closes and a return from another program end the pause.
        if (settled) Halt.Paused = true;
        if (settled && !frozen && age >= FREEZE && frames >= RESHOOT)
        {
            frozen = true;
            world.RunLayoutCamera(on: false);
            DumpIfAsked();
        }
        if (reshoot > 0 && frozen) world.RunLayoutCamera(--reshoot > 0);
        TickView(RealClock.Dt);
    }

    /// <summary>Judges the world. With a window it marks the faults on the map; without one it lays out the next world, or quits.</summary>
    void Settle()
    {
        troubles = world.LogLayout(out windows);
        if (!Windowed)
        {
            AuditInspector();
            if (runsLeft < 2) App.Quit();
            else
            {
                runsLeft--;
                Restart(World.Seed + 1);
            }
            return;
        }
        if (phase >= 0) world.ShowDayPhase(phase);
        world.ShowTurretGhosts(on: true);
        world.LayoutWalls(wallsShown);
        places = world.LayoutIcons();
        BuildMarks();
        Refresh();
    }

    /// <summary>Lays out a world again from the start, with this seed.</summary>
    static void Restart(int seed)
    {
        pending = seed;
        Holds = Halt.Paused = false;
        Halt.Reset();
        Scenes.Reload();
    }

    /// <summary>Closes the screen and plays on in this world.</summary>
    void ToGame()
    {
        dismissed = true;
        Holds = Halt.Paused = false;
        Halt.Release(HOLD);
        world.ReleaseLayoutCamera();
        world.DropWeedPreview();
        world.DropOraclePreview();
        world.CommitSeen();
        Object.Discard();
    }
}
