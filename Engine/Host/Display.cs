using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>
/// The window and the display it is on. What can be set may also be set before the window opens. Without a window the picture
/// counts as 1280 by 720.
/// </summary>
public static unsafe class Display
{
    /// <summary>What <see cref="Resize"/> last asked for; null before.</summary>
    static (int Width, int Height, WindowMode Mode)? wanted;
    static int vsync = 1;
    static bool neverSleeps;

    /// <summary>Size of the window's picture in pixels.</summary>
    public static int Width => Window.Width;
    public static int Height => Window.Height;
    public static Vector2 Size => new(Width, Height);

    /// <summary>The window's present mode, even if the player or the system has changed it.</summary>
    public static WindowMode Mode
    {
        get => Window.IsOpen ? Window.Mode : wanted?.Mode ?? WindowMode.Window;
        set
        {
            if (value != Mode) Resize(Width, Height, value);
        }
    }

    /// <summary>The display's present mode.</summary>
    public static DisplayMode CurrentMode => Read(SDL_GetCurrentDisplayMode);

    /// <summary>The mode of the desktop, even while a program has switched the display to another one.</summary>
    public static DisplayMode DesktopMode => Read(SDL_GetDesktopDisplayMode);

    /// <summary>The modes that <see cref="WindowMode.Exclusive"/> can use, the largest first.</summary>
    public static IReadOnlyList<DisplayMode> OfferedModes
    {
        get
        {
            if (App.Batch) return [];
            using var modes = SDL_GetFullscreenDisplayModes(Window.DisplayId);
            if (modes == null) return [];
            var offered = new DisplayMode[modes.Count];
            for (var i = 0; i < offered.Length; i++) offered[i] = Read(modes[i]);
            return offered;
        }
    }

    /// <summary>Changes size and mode of the window at once. A borderless window always has the display's size.</summary>
    public static void Resize(int width, int height, WindowMode mode)
    {
        if (App.Batch) return;
        wanted = (width, height, mode);
        if (Window.IsOpen) Window.Change(width, height, mode);
    }

    /// <summary>Vertical sync: 1 to wait for the display after each frame, 0 not to wait.</summary>
    public static int VSync
    {
        get => vsync;
        set
        {
            vsync = value;
            if (Window.IsOpen) SDL_GL_SetSwapInterval(vsync);
        }
    }

    /// <summary>Limit in frames per second; −1 for none.</summary>
    public static int TargetRate { get; set; } = -1;

    /// <summary>The cameras' share of the window's resolution, 0..1; the interface stays sharp.</summary>
    public static float RenderScale { get; set; } = 1;

    /// <summary>True keeps the system from turning the screen off.</summary>
    public static bool NeverSleeps
    {
        get => neverSleeps;
        set
        {
            neverSleeps = value;
            if (!Window.IsOpen) return;
            if (neverSleeps) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    /// <summary>
    /// A copy of the finished picture with the interface, to be taken at the end of a frame; null without a window.
    /// </summary>
    public static Texture? Capture()
    {
        if (!Gl.Ready) return null;
        var picture = new Texture(Width, Height) { Name = "screen" };
        Gl.DrawInto(null);
        fixed (Color32* to = picture.Pixels)
            Gl.Api.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        foreach (ref var pixel in picture.Pixels) pixel.A = 255;
        picture.Apply();
        return picture;
    }

    /// <summary>
    /// Copies the picture into a target of the window's size, which stays on the graphics card: nothing waits for it.
    /// </summary>
    public static void CaptureInto(RenderTexture target)
    {
        if (!Gl.Ready) return;
        var before = Gl.Where;
        uint copy = target.Handle;
        Gl.DrawInto(null);
        Gl.Edit(TextureTarget.Texture2D, copy);
        Gl.Api.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0,
            (uint)Math.Min(Width, target.Width), (uint)Math.Min(Height, target.Height));
        Gl.GoBack(before);
    }

    internal static bool Open() => Window.Open(wanted?.Width ?? Width, wanted?.Height ?? Height, fits: wanted == null);

    /// <summary>Called when the window has just opened: applies the rest of what was asked for before.</summary>
    internal static void Begin()
    {
        if (wanted is { Mode: not WindowMode.Window } w) Window.Change(w.Width, w.Height, w.Mode);
        VSync = vsync;
        NeverSleeps = neverSleeps;
    }

    delegate SDL_DisplayMode* Ask(SDL_DisplayID display);

    static DisplayMode Read(Ask ask)
    {
        if (App.Batch) return default;
        var mode = ask(Window.DisplayId);
        return mode == null ? default : Read(*mode);
    }

    static DisplayMode Read(in SDL_DisplayMode mode) =>
        new(
            (int)(mode.w * mode.pixel_density), (int)(mode.h * mode.pixel_density),
            mode.refresh_rate_numerator, mode.refresh_rate_denominator);
}
