using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>
/// Lets the game save when the X server ends, as it does at a logout. Its library would otherwise end the program on the spot.
/// </summary>
static unsafe partial class XServer
{
    /// <summary>Called once SDL has connected to a display, and again with false before it leaves.</summary>
    public static void Watch(bool on)
    {
        if (SDL_GetCurrentVideoDriver() == "x11") XSetIOErrorHandler(on ? &Lost : null);
    }

    /// <summary>Called in the middle of whatever needed the display. The program ends as soon as this returns.</summary>
    [UnmanagedCallersOnly]
    static int Lost(nint display)
    {
        App.EndInFrame();
        return 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);
}
