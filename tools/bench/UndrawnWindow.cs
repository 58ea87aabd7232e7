using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// The window with a driver that ignores all orders to draw and to send pictures: what is left of a frame is the work of the
/// game and the engine.
/// </summary>
sealed unsafe class UndrawnWindow(Host window) : Host
{
    /// <summary>Beginnings of the names of the driver's functions that do nothing here.</summary>
    static readonly string[] ignored = ["glDraw", "glClear", "glTex", "glCopyTex", "glBlit", "glFlush", "glFinish", "glGenerateMipmap"];

    /// <summary>Puts itself in the place of the open window, until the process ends.</summary>
    public static void TakeOver()
    {
        Gl.Start(name => ignored.Any(name.StartsWith) ? (nint)(delegate* unmanaged<void>)&Ignore : SDL.SDL3.SDL_GL_GetProcAddress(name));
        Current = new UndrawnWindow(Current);
    }

    [UnmanagedCallersOnly]
    static void Ignore() { }

    public override bool Open() => window.Open();

    /// <summary>Nobody plays; a window that loses the focus would pause the game.</summary>
    public override void Pump() => Devices.BeginFrame();
    public override void Render() => window.Render();
    public override void Present() { }
    public override void Close() => window.Close();
}
