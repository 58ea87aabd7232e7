using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine.Tests;

public sealed class HostTests
{
    /// <summary>The start-up hooks that have run, each with the number of scenes that had been loaded by then.</summary>
    static readonly List<string> hooks = [];
    static int loads;

    [OnStart(SceneStart.Before)]
    static void BeforeTheScene()
    {
        hooks.Add("before " + loads);
        Scenes.Loaded += () => loads++;
    }

    [OnStart(SceneStart.After)]
    static void AfterTheScene() => hooks.Add("after " + loads);

    [Fact]
    public void HooksRunOnceInAProgramAroundItsFirstScene()
    {
        hooks.Clear();
        loads = 0;
        new Stage().Dispose();
        new Stage().Dispose();
        Assert.Equal(["before 0", "after 1"], hooks);
    }

    /// <param name="told">Whether the system reports the loudspeakers; a sound server that starts later doesn't.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public unsafe void LoudspeakersThatArePluggedInLaterAreHeard(bool told)
    {
        static void Use(string driver) =>
            SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);
        // There is no driver of this name, as if no loudspeaker were there. "dummy" is one that nobody hears.
        Use("none");
        Audio.Start();
        Assert.False(SoundDevice.IsOpen);
        Use("dummy");
        var host = new WindowHost();
        try
        {
            var plugged = new SDL_Event { adevice = new() { type = SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED } };
            if (told) SDL_PushEvent(&plugged);
            host.Pump();
            Assert.Equal(told, SoundDevice.IsOpen);
            Assert.True(SpinWait.SpinUntil(() => { host.Pump(); return SoundDevice.IsOpen; }, TimeSpan.FromMinutes(1)));
        }
        finally
        {
            Audio.Stop();
            host.Close();
        }
    }

    /// <summary>Characters cost more than keys: a console shows its screen keyboard for them, and Chinese is composed of them.</summary>
    [Fact]
    public unsafe void KeysBecomeCharactersOnlyForAListener()
    {
        static void Listen(char letter) { }
        var host = new WindowHost();
        try
        {
            Assert.True(Window.Open(320, 200, fits: false), SDL_GetError());
            bool Typing()
            {
                var focus = new SDL_Event
                {
                    window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED, windowID = SDL_GetWindowID(Window.Handle) },
                };
                SDL_PushEvent(&focus);
                host.Pump();
                return SDL_TextInputActive(Window.Handle);
            }
            Assert.False(Typing());
            Devices.Typed += Listen;
            Assert.True(Typing());
            Devices.Typed -= Listen;
            Assert.False(Typing());
        }
        finally
        {
            Devices.Typed -= Listen;
            host.Close();
        }
    }

    [Fact]
    public void AListenerMayLogAgainOrFail()
    {
        var heard = new List<(string Message, bool Stack, LogLevel Level)>();
        void Hear(string message, string stack, LogLevel level)
        {
            heard.Add((message, stack.Contains(nameof(AListenerMayLogAgainOrFail)), level));
            if (message == "a") Log.Warn("b");
            if (message == "c") throw new InvalidOperationException("not the logger's trouble");
        }
        Log.Written += Hear;
        Log.Info("a");
        Log.Error("c");
        Log.KeepStacks(LogLevel.Info, keep: true);
        Log.Info("d");
        Log.KeepStacks(LogLevel.Info, keep: false);
        Log.Written -= Hear;
        Assert.Equal(
            [
                ("a", false, LogLevel.Info), ("b", false, LogLevel.Warning),
                ("c", true, LogLevel.Error), ("d", true, LogLevel.Info),
            ],
            heard);
    }

    [Fact]
    public void AChildsLastLinesArriveBeforeItsEnd()
    {
        // The shell knows the last argument as $0. It has to arrive just as it is, with its quotes and its star.
        var (lines, errors) = (new List<string>(), new List<string>());
        using var child = Desktop.Start("sh", ["-c", "echo \"$0 $TASTE\"; pwd; echo ой >&2; seq 2000; exit 7", "a b;'c\" *"], "/",
            new Dictionary<string, string> { ["TASTE"] = "соль" }, lines.Add, errors.Add);
        Assert.True(child.WaitForEnd(20_000));
        Assert.Equal(["a b;'c\" * соль", "/", "1"], lines[..3]);
        Assert.Equal((2002, "2000", "ой", 7), (lines.Count, lines[^1], errors.Single(), child.ExitCode));
    }

    [Fact]
    public void NobodyWaitsForWhatAChildLeavesBehind()
    {
        var lines = new List<string>();
        using var child = Desktop.Start("sh", ["-c", "sleep 60 & echo $!"], output: lines.Add);
        Assert.True(child.WaitForEnd(-1));
        using var left = System.Diagnostics.Process.GetProcessById(int.Parse(lines.Single()));
        left.Kill();
    }

    [Fact]
    public void AChildThatHangsIsEndedWithItsOwnChildren()
    {
        var lines = new List<string>();
        using var child = Desktop.Start("sh", ["-c", "sleep 60 & echo $!; wait"], output: lines.Add);
        Assert.True(SpinWait.SpinUntil(() => lines.Count > 0, 60_000));
        Assert.False(child.WaitForEnd(0));
        child.Kill();
        Assert.True(child.WaitForEnd(20_000));
        // A dead process may stay listed for a while, but without a command line.
        Assert.False(File.Exists($"/proc/{lines.Single()}/cmdline") && File.ReadAllText($"/proc/{lines.Single()}/cmdline") != "");
        Assert.Null(Desktop.Start("no such program", []));
    }

    [Fact]
    public void ScriptsAreTimedByTypeWhenAsked()
    {
        using var stage = new Stage(() => new SceneObject("a").Add<Slow>());
        Counters.MeasuresScripts = true;
        stage.Frames(2);
        Counters.MeasuresScripts = false;
        var marker = Counters.Markers.Single(m => m.Name == "Engine.Tests!::Slow.OnFrame() [Invoke]");
        Assert.InRange(marker.Nanoseconds, 2_000_000, 2_000_000_000);
        Assert.InRange(Counters.LastFrame.CpuMs, 2, 2000);
        stage.Frames();
        Assert.Equal(0, marker.Nanoseconds);
    }

    sealed class Slow : Component
    {
        protected internal override void OnFrame() => Thread.Sleep(2);
    }

    /// <summary>Sends a signal by the shell's own command: not every system has a program for that.</summary>
    static void Signal(string name, string process) => Desktop.Start("sh", ["-c", $"kill -{name} {process}"]);

    /// <summary>
    /// A signal to end is like a click on the window's cross: code that has something to finish is called. At a logout, and when a
    /// terminal closes, another signal comes meanwhile.
    /// </summary>
    [Theory]
    [InlineData("TERM")]
    [InlineData("INT")]
    [InlineData("HUP")]
    public void ASignalEndsTheProgramInOrder(string signal)
    {
        static void Send(string name) => Signal(name, $"{Environment.ProcessId}");
        bool mayFinish = false;
        int hangups = 0;
        // Listeners are asked from the last to the first.
        using var listener = PosixSignalRegistration.Create(PosixSignal.SIGHUP, context =>
        {
            mayFinish = context.Cancel;
            context.Cancel = true;
            hangups++;
        });
        int told = 0;
        App.Quitting += () =>
        {
            told++;
            Send("HUP");
            // A hangup signal that came after this test would end its process.
            SpinWait.SpinUntil(() => hangups == (signal == "HUP" ? 2 : 1), 60_000);
        };
        Scenes.Define(0, () => Send(signal));
        Assert.Equal((0, 1, true), (App.Run(["-batchmode"]), told, mayFinish));
    }

    /// <summary>An X server ends at a logout, or crashes. Its library then ends all programs that it showed.</summary>
    [Fact]
    public void AProgramSavesWhenItsScreenIsGone()
    {
        const string ON_A_SCREEN = """
            exec 3< <(exec Xvfb -displayfd 1 -nolisten tcp 2> /dev/null)
            server=$!
            read -r screen <&3
            DISPLAY=:$screen SDL_VIDEODRIVER=x11 exec "$@" $server
            """;
        string log = Path.Combine(Folders.Persistent, "log");
        Directory.CreateDirectory(Folders.Persistent);
        string[] program = ["dotnet", typeof(Shown).Assembly.Location, Worker.RUN, typeof(Shown).FullName, log];
        using var child = Desktop.Start("bash", ["-c", ON_A_SCREEN, "", .. program]);
        Assert.True(child.WaitForEnd(60_000));
        Assert.Equal(["saved", "told"], File.ReadAllLines(log));
    }

    /// <summary>A program in a window that ends its own X server.</summary>
    static class Shown
    {
        public static void Run(string[] args)
        {
            App.Closing = () =>
            {
                File.AppendAllLines(args[0], ["saved"]);
                return true;
            };
            App.Quitting += () => File.AppendAllLines(args[0], ["told"]);
            Scenes.Define(0, () => Signal("TERM", args[1]));
            App.Run([]);
        }
    }
}
