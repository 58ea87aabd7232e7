using System.Runtime;
using SDL;
using static SDL.SDL3;

namespace Tarnwel.Engine;

/// <summary>A window with an OpenGL 3.3 context, the devices that belong to it, and the sound.</summary>
sealed unsafe class WindowHost : Host
{
    /// <summary>Why there is no display to open a window on; null if there is one.</summary>
    readonly string? noScreen;
    readonly FrameLimit limit = new();
    readonly GpuTimer gpuTimer = new();
    SDL_GLContextState* context;

    /// <summary>
    /// Connects to the display before the window opens, so that start-up hooks can choose the window's size by it.
    /// </summary>
    public WindowHost()
    {
        SDL_SetAppMetadata(App.Product, App.Version, App.Product.ToLowerInvariant());
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) noScreen = SDL_GetError();
        XServer.Watch(true);
    }

    public override bool Open()
    {
        if (noScreen != null) return Refuse("Игре не на чем показаться: экран не найден", noScreen);
        Ask(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        Ask(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        Ask(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        Ask(SDL_GLAttr.SDL_GL_FRAMEBUFFER_SRGB_CAPABLE, 1);
        Ask(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        if (!Display.Open() || (context = SDL_GL_CreateContext(Window.Handle)) == null)
            return Refuse("Игре нужна видеокарта с OpenGL 3.3", SDL_GetError());

        SDL_GL_MakeCurrent(Window.Handle, context);
        Machine.ReadGraphics(Function);
        Graphics.Start(Function);
        Display.Begin();
        if (!Window.HasFocus) ReportNoFocus();
        Audio.Start();

        // Memory is cleaned up in the background: a pause would be visible.
        GCSettings.LatencyMode = GCLatencyMode.SustainedLowLatency;
        return true;
    }

    /// <summary>
    /// Tells the first frame that another program has the focus. The system reports only changes, so for a window that opens
    /// behind others nothing would come; if this one gets the focus after all, that is reported later.
    /// </summary>
    static void ReportNoFocus()
    {
        var lost = new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } };
        SDL_PushEvent(&lost);
    }

    static nint Function(string name) => SDL_GL_GetProcAddress(name);
    static void Ask(SDL_GLAttr what, int value) => SDL_GL_SetAttribute(what, value);

    /// <summary>Tells the player why the game can't start, also if he sees no terminal.</summary>
    static bool Refuse(string what, string? why)
    {
        Log.Error($"{what} ({why}).");
        Window.Close();
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, App.Product, what + ".", null);
        return false;
    }

    /// <summary>
    /// Handles the system's events. Unless <see cref="App.RunInBackground"/> is on, waits here while the window lacks the focus.
    /// </summary>
    public override void Pump()
    {
        SystemDevices.UpdateTextInput();
        SoundDevice.Follow();
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
        if (!App.Focused && !App.RunInBackground) Rest();
        Devices.BeginFrame();
    }

    /// <summary>Handles events until the window has the focus, doesn't need it any more, or the program ends.</summary>
    void Rest()
    {
        SDL_Event e;
        while (!App.Focused && !App.RunInBackground && !App.Ending)
            if (SDL_WaitEventTimeout(&e, 100)) Take(e);
        Time.Resume();
    }

    void Take(in SDL_Event e)
    {
        Devices.Pump(e);
        // The window may have come to a display with another refresh rate.
        if (e.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST) limit.Restart();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: App.Close(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: App.SetFocus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: App.SetFocus(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Window.Measure(); break;

            // The first loudspeakers may be plugged in after the start.
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording: Audio.Start(); break;
        }
    }

    public override void Render()
    {
        var from = Time.Ticks;
        if (Counters.MeasuresGpu) gpuTimer.Time(Graphics.Render);
        else Graphics.Render();
        Counters.RenderMs = Counters.MsSince(from);
    }

    public override void Present()
    {
        var from = Time.Ticks;
        SDL_GL_SwapWindow(Window.Handle);
        limit.Wait();
        Counters.WaitMs = Counters.MsSince(from);
    }

    public override void Close()
    {
        XServer.Watch(false);
        if (context != null)
        {
            Audio.Stop();
            Graphics.Stop();
            SDL_GL_DestroyContext(context);
        }
        Window.Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
