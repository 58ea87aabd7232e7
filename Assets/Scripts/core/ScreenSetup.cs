using System.Globalization;

namespace Tarnwel;

/// <summary>Applies the display settings, and writes into them what the player changes on the window itself.</summary>
public static class ScreenSetup
{
    /// <summary>Size of the window during a benchmark, in pixels.</summary>
    const int BENCH_W = 1920, BENCH_H = 1080;

    /// <summary>Frames per second that every phone can show.</summary>
    const int USUAL_HZ = 60;

    /// <summary>Numbers of the window's modes in the settings.</summary>
    const int WINDOW = 0, BORDERLESS = 1, EXCLUSIVE = 2;

    /// <summary>The mode last asked for and the one last seen; −1 before the first frame.</summary>
    [Lasting(Because.PROGRAM)] static int mode = -1;
    [Lasting(Because.PROGRAM)] static int shown = -1;

    /// <summary>Counts three frames down once the window has left full screen. Nothing depends on it so far.</summary>
    [Lasting(Because.PROGRAM)] static int maximizeIn;

    /// <summary>The window's size that a launch key or a benchmark forces; (0, 0) if the settings decide.</summary>
    [Lasting(Because.LAUNCH_KEY)] static (int W, int H) forced;

    /// <summary>Whether <see cref="Tick"/> has already given the window that size.</summary>
    [Lasting(Because.ONCE)] static bool forcedSet;

    /// <summary>The last result of <see cref="MeasureHz"/>; 0 before the first.</summary>
    [Lasting(Because.ONCE)] static int phoneHz;

    /// <summary>Whether the game fills the whole display, exclusively or as a window without borders.</summary>
    public static bool Full => Display.Mode is WindowMode.Borderless or WindowMode.Exclusive;

    /// <summary>The highest frame rate that the phone's display offers, but at least USUAL_HZ.</summary>
    public static int PhoneHz => phoneHz > 0 ? phoneHz : phoneHz = MeasureHz();

    /// <summary>Only starts the countdown of maximizeIn: no window is maximized so far.</summary>
    public static void MaximizeSoon() => maximizeIn = 3;

    [OnStart(SceneStart.Before)]
    static void ForceAtStart()
    {
        forced = ForcedSize(App.Args, Display.CurrentMode);
        if (forced.W > 0 && !App.Batch) Display.Resize(forced.W, forced.H, WindowMode.Window);
    }

    /// <summary>The window's size as a launch key gives it, or that of a benchmark; (0, 0) for none.</summary>
    public static (int W, int H) ForcedSize(string[] args, DisplayMode display)
    {
        const string KEY = "--screen=";
        foreach (string arg in args)
        {
            if (!arg.StartsWith(KEY, StringComparison.Ordinal)) continue;
            string[] sides = arg[KEY.Length..].ToLowerInvariant().Replace('×', 'x').Split('x');
            if (sides.Length == 2 && Pixels(sides[0]) is > 0 and var w && Pixels(sides[1]) is > 0 and var h) return (w, h);
        }
        if (!args.Contains("--bench")) return (0, 0);
        return display.Width >= BENCH_W && display.Height >= BENCH_H ? (BENCH_W, BENCH_H) : (display.Width, display.Height);
    }

    static int Pixels(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int n) ? n : 0;

    public static void Tick()
    {
        if (App.Batch) return;
        MobileView.Tick();
        SetRates();
        if (forced.W >= 1) ForceOnce();
        else FollowMode();
    }

    static void SetRates()
    {
        var game = GameConfig.I.game;
        bool vsync = game.vsync > 0.5f && !Bench.Running && !Lockstep.On;
        if (Display.VSync != (vsync ? 1 : 0)) Display.VSync = vsync ? 1 : 0;
        int rate = Lockstep.On ? Lockstep.FRAME_RATE : WantedRate(vsync);
        if (Display.TargetRate != rate) Display.TargetRate = rate;
        // Whoever plays by a pad touches neither keys nor mouse, and the system would take him for gone.
        bool awake = App.Android || !ReleaseMenu.IsOpen;
        if (Display.NeverSleeps != awake) Display.NeverSleeps = awake;
        FramePace.Off = !ReleaseMode.On && game.framePace <= 0.5f;
    }

    /// <summary>Frames per second at which the game aims; −1 for no limit.</summary>
    static int WantedRate(bool vsync)
    {
        float cap = GameConfig.I.game.frameCap, phoneCap = GameConfig.I.mobile.frameCap;
        if (!ReleaseMode.On && !vsync && cap >= 1 && !Bench.Running) return Maths.RoundInt(cap);
        if (!App.Android) return -1;
        return phoneCap >= 1 ? Maths.RoundInt(phoneCap) : PhoneHz;
    }

    static void ForceOnce()
    {
        if (forcedSet) return;
        forcedSet = true;
        Log.Info($"Экран: ключ --screen — окно {forced.W}×{forced.H}");
        Display.Resize(forced.W, forced.H, WindowMode.Window);
    }

    static void FollowMode()
    {
        int now = Of(Display.Mode), want = Math.Clamp(Maths.RoundInt(GameConfig.I.game.screenMode), WINDOW, EXCLUSIVE);
        if (now == WINDOW && maximizeIn > 0) maximizeIn--;
        if (mode < 0)
        {
            Log.Info($"Экран: первый кадр — в настройках {Name(want)}, на экране {Name(now)} {Display.Width}×{Display.Height}");
            (mode, shown) = (want, now);
            if (now != want) Apply(want, now);
            else if (now != WINDOW) FitNative(now);
            return;
        }
        bool fromOutside = now != shown && Adopted(now, want);
        if (fromOutside || want == mode) return;
        mode = want;
        if (now != want) Apply(want, now);
    }

    /// <summary>
    /// Called when the window's mode has changed. If the settings ask for another, writes the new one into them and returns true.
    /// </summary>
    static bool Adopted(int now, int want)
    {
        if (now == WINDOW && maximizeIn == 0) MaximizeSoon();
        Log.Info($"Экран: на экране сменилось {Name(shown)} → {Name(now)}, в настройках {Name(want)}");
        shown = now;
        if (now == want) return false;
        Keep(now);
        return true;
    }

    static void Keep(int chosen)
    {
        GameConfig.I.game.screenMode = mode = chosen;
        UserPrefs.Save();
    }

    static void Apply(int want, int now)
    {
        if (want == EXCLUSIVE) FillDisplay(WindowMode.Exclusive);
        else if (want == BORDERLESS && now == EXCLUSIVE) FillDisplay(WindowMode.Borderless);
        else CheatBar.ToggleFullscreen();
    }

    static void FillDisplay(WindowMode how) => Display.Resize(Display.DesktopMode.Width, Display.DesktopMode.Height, how);

    static void FitNative(int now)
    {
        var native = Display.DesktopMode;
        if (native.Width <= 0 || native.Height <= 0 || (native.Width, native.Height) == (Display.Width, Display.Height)) return;
        string actual = $"{Display.Width}×{Display.Height}", possible = $"{native.Width}×{native.Height}";
        Log.Info($"Экран: на весь экран {actual}, а дисплей {possible} — ставлю родное разрешение");
        FillDisplay(now == EXCLUSIVE ? WindowMode.Exclusive : WindowMode.Borderless);
    }

    /// <summary>
    /// Switches full screen on or off while no script runs, as the world is being built or waits for a friend over the network.
    /// </summary>
    public static void FlipWithoutScripts()
    {
        int chosen = Full ? WINDOW : BORDERLESS;
        CheatBar.ToggleFullscreen();
        if (mode >= 0) mode = shown = chosen;
        GameConfig.I.game.screenMode = chosen;
        UserPrefs.Save();
    }

    static int Of(WindowMode m) => m switch
    {
        WindowMode.Window or WindowMode.Maximized => WINDOW,
        WindowMode.Exclusive => EXCLUSIVE,
        _ => BORDERLESS,
    };

    static string Name(int m) => m switch { WINDOW => "окно", BORDERLESS => "без рамок", _ => "весь экран" };

    static int MeasureHz()
    {
        double best = Display.CurrentMode.Rate;
        foreach (var offered in Display.OfferedModes) best = Math.Max(best, offered.Rate);
        int rate = Math.Max((int)Math.Round(best), USUAL_HZ);
        Log.Info($"Экран телефона: самая высокая частота {rate} Гц, предел кадров по ней");
        return rate;
    }
}
