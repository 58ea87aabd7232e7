using System.Runtime.InteropServices;

namespace Tarnwel.Runner;

/// <summary>A keyboard of the window system: to the game its keys are like those of a real one.</summary>
/// <param name="screen">Name of the screen, as in DISPLAY.</param>
sealed class Keys(string screen) : IDisposable
{
    /// <summary>The keys that tests press, with the window system's own numbers.</summary>
    public enum Key
    {
        Return = 0xff0d, Escape = 0xff1b, Left = 0xff51, Up = 0xff52, Right = 0xff53, Down = 0xff54, Shift = 0xffe1,
    }

    readonly nint display = XOpenDisplay(screen) is var opened and not 0
        ? opened
        : throw new IOException($"The screen {screen} takes no keys.");

    public void Press(Key key) => Send(key, 1);
    public void Release(Key key) => Send(key, 0);

    public void Hold(Key key, double seconds)
    {
        Press(key);
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        Release(key);
    }

    void Send(Key key, int down)
    {
        XTestFakeKeyEvent(display, XKeysymToKeycode(display, (nuint)key), down, 0);
        XFlush(display);
    }

    public void Dispose() => XCloseDisplay(display);

    [DllImport("libX11.so.6")] static extern nint XOpenDisplay(string name);
    [DllImport("libX11.so.6")] static extern byte XKeysymToKeycode(nint display, nuint symbol);
    [DllImport("libX11.so.6")] static extern int XFlush(nint display);
    [DllImport("libX11.so.6")] static extern int XCloseDisplay(nint display);
    [DllImport("libXtst.so.6")] static extern int XTestFakeKeyEvent(nint display, uint key, int down, nuint delay);
}
