using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>The program's only window, made with SDL.</summary>
static unsafe class Window
{
    public static SDL_Window* Handle { get; private set; }
    public static bool IsOpen => Handle != null;

    public static bool HasFocus => (SDL_GetWindowFlags(Handle) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    /// <summary>Size of the picture in pixels, which can be finer than the system's units.</summary>
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;

    /// <summary>
    /// The smallest size, in the system's units, to which the player can drag the window: below it menus don't fit. The program may
    /// still ask for less.
    /// </summary>
    const int LEAST_WIDTH = 640, LEAST_HEIGHT = 360;

    /// <summary>Opens the window. Its size is in the system's units, which can be coarser than pixels.</summary>
    /// <param name="fits">whether the window shrinks to fit a small screen</param>
    public static bool Open(int width, int height, bool fits)
    {
        const SDL_WindowFlags FLAGS = SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        Handle = SDL_CreateWindow(App.Product, width, height, FLAGS);
        if (!IsOpen) return false;
        LimitDragging(width, height);
        if (fits) FitIn(width, height);
        Measure();
        return true;
    }

    static void LimitDragging(int width, int height) =>
        SDL_SetWindowMinimumSize(Handle, Math.Min(width, LEAST_WIDTH), Math.Min(height, LEAST_HEIGHT));

    public static void Close()
    {
        if (IsOpen) SDL_DestroyWindow(Handle);
        Handle = null;
    }

    /// <summary>Reads the window's size in pixels, and adapts the interface to it.</summary>
    public static void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(Handle, &width, &height)) (Width, Height) = (width, height);
        Canvas.FollowScreen();
    }

    public static WindowMode Mode
    {
        get
        {
            var flags = SDL_GetWindowFlags(Handle);
            if ((flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0)
                return SDL_GetWindowFullscreenMode(Handle) == null ? WindowMode.Borderless : WindowMode.Exclusive;
            return (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? WindowMode.Maximized : WindowMode.Window;
        }
    }

    /// <summary>Changes mode and size (in pixels), and waits for the system: the next reader finds the new values.</summary>
    public static void Change(int width, int height, WindowMode mode)
    {
        if (mode is WindowMode.Borderless or WindowMode.Exclusive)
        {
            const float DESKTOPS_RATE = 0;
            SDL_DisplayMode closest;
            var exclusive = mode == WindowMode.Exclusive
                && SDL_GetClosestFullscreenDisplayMode(
                    DisplayId, width, height, DESKTOPS_RATE, include_high_density_modes: true, &closest);
            SDL_SetWindowFullscreenMode(Handle, exclusive ? &closest : null);
            SDL_SetWindowFullscreen(Handle, true);
        }
        else
        {
            bool filled = Mode is WindowMode.Borderless or WindowMode.Exclusive;
            SDL_SetWindowFullscreen(Handle, false);
            SDL_SyncWindow(Handle);
            if (mode == WindowMode.Maximized) SDL_MaximizeWindow(Handle);
            else
            {
                SDL_RestoreWindow(Handle);
                var fineness = Math.Max(SDL_GetWindowPixelDensity(Handle), 0.01f);
                LimitDragging((int)(width / fineness), (int)(height / fineness));
                SDL_SetWindowSize(Handle, (int)(width / fineness), (int)(height / fineness));
                SDL_SyncWindow(Handle);
                if (filled) FitIn((int)(width / fineness), (int)(height / fineness));
            }
        }
        SDL_SyncWindow(Handle);
        Measure();
    }

    /// <summary>
    /// Moves and shrinks the window so that it lies between the desktop's panels. All numbers are in the system's units.
    /// </summary>
    static void FitIn(int width, int height)
    {
        SDL_Rect room;
        int top, left, bottom, right, x, y;
        if (!SDL_GetDisplayUsableBounds(DisplayId, &room)) return;
        if (!SDL_GetWindowBordersSize(Handle, &top, &left, &bottom, &right)) top = left = bottom = right = 0;
        (width, height) = (Math.Min(width, room.w - left - right), Math.Min(height, room.h - top - bottom));
        SDL_SetWindowSize(Handle, width, height);
        SDL_GetWindowPosition(Handle, &x, &y);
        SDL_SetWindowPosition(Handle,
            Math.Clamp(x, room.x + left, room.x + room.w - right - width),
            Math.Clamp(y, room.y + top, room.y + room.h - bottom - height));
        SDL_SyncWindow(Handle);
    }

    /// <summary>The display that the window is on, or the main one while there is no window.</summary>
    public static SDL_DisplayID DisplayId => IsOpen ? SDL_GetDisplayForWindow(Handle) : SDL_GetPrimaryDisplay();
}
